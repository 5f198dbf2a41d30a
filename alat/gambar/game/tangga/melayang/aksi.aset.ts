// The sheets of the twelve actions that only the melayang version has: their parts, icons and splash heroes.
import { produkAtlas } from '../../../atlas/produk';
import type { Lembar } from '../../../atlas/tipe';
import type { Aksi } from './baris';
import { BECAK } from './naik/becak';
import { ELANG } from './naik/elang';
import { KERETA } from './naik/kereta';
import { LAYANGAN } from './naik/layangan';
import { PELANGI } from './naik/pelangi';
import { PINISI } from './naik/pinisi';
import { BUTO } from './turun/buto';
import { EMBER } from './turun/ember';
import { GURITA } from './turun/gurita';
import { KERBAU } from './turun/kerbau';
import { PEROSOTAN } from './turun/perosotan';
import { PUYUH } from './turun/puyuh';

/**
 * Maps an action's id to its pictures. The id becomes part of the frame keys, so renaming one
 * renames its frames.
 */
type Tim = Readonly<Record<string, Aksi>>;

const NAIK: Tim = {
  layanganTarik: LAYANGAN,
  elangBondol: ELANG,
  becakTerbang: BECAK,
  jembatanPelangi: PELANGI,
  keretaAwan: KERETA,
  pinisiLangit: PINISI,
};

const TURUN: Tim = {
  emberTumpah: EMBER,
  kerbauDuduk: KERBAU,
  anginPuyuh: PUYUH,
  perosotanLicin: PEROSOTAN,
  guritaAwan: GURITA,
  butoIjo: BUTO,
};

/**
 * Puts the action's id before the part's own key, as in aksi.becakTerbang.baling-1, so that two
 * actions may use the same part name. kunci must follow the spread, or the bare key would win.
 */
const lembarBagian = (grup: string, tim: Tim): Lembar => ({
  berkas: `melayang/img/${grup}.webp`,
  ciri: { grup },
  bingkai: Object.entries(tim).flatMap(([id, { bagian }]) =>
    bagian.map((satu) => ({ ...satu, kunci: `aksi.${id}.${satu.kunci}` })),
  ),
});

/** A sheet with one frame of each action. */
const lembarWakil = (nama: string, grup: 'ikon' | 'pahlawan', tim: Tim): Lembar => ({
  berkas: `melayang/img/${nama}.webp`,
  ciri: { grup },
  bingkai: Object.entries(tim).map(([id, aksi]) => ({ ...aksi[grup], kunci: `${grup}.${id}` })),
});

/**
 * The icons of both teams share one sheet, so an id must not occur in both: the later would
 * replace the earlier there. The heroes are split over two files, yet both carry the group
 * pahlawan and keys of the form pahlawan.id.
 */
export const PRODUK = produkAtlas({
  folder: 'tangga',
  tabel: 'sv-game/tangga/melayang/bingkai-aksi.buatan.ts',
  lembar: [
    lembarBagian('aksi-naik', NAIK),
    lembarBagian('aksi-turun', TURUN),
    lembarWakil('ikon', 'ikon', { ...NAIK, ...TURUN }),
    lembarWakil('pahlawan', 'pahlawan', NAIK),
    lembarWakil('pahlawan-2', 'pahlawan', TURUN),
  ],
});
