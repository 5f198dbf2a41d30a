// The polished look. Each of its sprites is a file of its own.

import sharp from 'sharp';
import type { Titik } from '../../../../sv-game/runtime/kanvas/sprite/tipe';
import {
  IKON_MOBIL_POLES,
  LATAR_ZONA,
  LOGO_KOPDES,
  PROPERTI_ZONA,
} from '../../../../sv-game/tanjakan/kanvas/seni/zona';
import type { Produk } from '../../../aset/produk';
import { utuh } from '../../atlas/bingkai';
import { produkAtlas } from '../../atlas/produk';
import type { Bingkai, Lembar } from '../../atlas/tipe';
import { gambarTugas } from '../../gambar';
import { geser } from '../../kuas';
import { stiker, taruh } from '../../lapis';
import { produkGambar } from '../../produk';
import { buatTugas } from '../../susun';
import { LEMBAR_MOMEN } from './besar/momen';
import { pentaskan } from './besar/panggung';
import { LEMBAR_SPLASH } from './besar/splash';
import { type Benda, bingkaiBenda } from './poles/bangunan';
import { horegPoles, keretaKelinci, molen, tangkiRaya } from './poles/berat';
import { gerbang, jembatan, terowonganKeluar, terowonganMasuk } from './poles/jalan';
import { lukisLatar } from './poles/latar';
import { bajaj, kopdesPoles, mudik, taksiMogok, vanPoles } from './poles/mobil';
import { ANAK_PODIUM, lambangKoperasi, ledakan, semuaPendukung, TANDA, type Tim } from './poles/pentas';
import { barongsai, heli, ondelOndel, pesawatPenarik } from './poles/raksasa';
import { HUTAN, PANTAI } from './poles/zona/alam';
import { KAMPUNG, SAWAH } from './poles/zona/desa';
import { KOTA, PERABOT } from './poles/zona/kota';
import { PASAR } from './poles/zona/pasar';
import { bingkaiModel, letakkan, type Model, pindah } from './proyektor';

/**
 * The common scale of the models that go through `dariModel`; the others state their own.
 */
const K_POLES = 0.5556;
const TIM: readonly Tim[] = ['maju', 'mundur'];

/** `awalan` goes before a frame's key in its id, `jalur` in its file's name. */
const perBerkas = (awalan: string, jalur: string, grup: string, semua: readonly Bingkai[]): Lembar[] =>
  semua.map((satu) => ({
    ...utuh(`poles/${jalur}${satu.kunci}.webp`, satu),
    awalan: `poles.${awalan}.`,
    ciri: { grup },
  }));

const turun = (model: Model) => letakkan(model, { balik: true });

/**
 * A model's key becomes its frame's key, and `perBerkas` builds the file name from that: `bajaj`
 * ends up in `poles/game/maju-bajaj.webp`. Renaming a key therefore renames the file and the id.
 */
const dariModel = (k: number, model: Record<string, Model>) =>
  Object.entries(model).map(([kunci, satu]) => bingkaiModel(kunci, satu, k));

/**
 * `LEMBAR_BENDA` looks up the drawings here by zone and then by name, so the keys must match those
 * of `PROPERTI_ZONA`. A zone that is listed there but absent here throws as soon as the module
 * loads.
 */
const BENDA: Readonly<Record<string, Readonly<Record<string, Benda>>>> = {
  hutan: HUTAN,
  kampung: KAMPUNG,
  kota: KOTA,
  pantai: PANTAI,
  pasarmalam: PASAR,
  sawahteh: SAWAH,
  jalan: PERABOT,
};

/**
 * Each frame becomes a sheet of its own. The two aircraft are apart from the other 'maju' models
 * only because their scales differ from `K_POLES`.
 */
export const LEMBAR_POLES = [
  ...perBerkas(
    'maju',
    'game/maju-',
    'poles',
    dariModel(K_POLES, { kelinci: keretaKelinci(), bajaj: bajaj(), mudik: mudik(), barongsai: barongsai() }),
  ),
  ...perBerkas('maju', 'game/maju-', 'poles', [
    bingkaiModel('heli', heli(), 0.55),
    bingkaiModel('pesawat', pesawatPenarik(), 0.56),
  ]),
  ...perBerkas(
    'mundur',
    'game/mundur-',
    'poles',
    dariModel(K_POLES, { ondel: turun(ondelOndel()), mogok2: turun(taksiMogok()), molen: turun(molen()) }),
  ),
  ...perBerkas('pendukung', 'game/pendukung-', 'poles', TIM.flatMap(semuaPendukung)),
  ...perBerkas('podium', 'game/podium-', 'poles', ANAK_PODIUM),
  ...perBerkas('ui', 'game/ui-', 'poles', TANDA),
  ...perBerkas('t2', 't2/kendaraan/', 'polesT2', [
    bingkaiModel('tangkiraya', tangkiRaya(), 0.4491),
    bingkaiModel('kopdes', kopdesPoles(), 0.3046),
    bingkaiModel('mbg', vanPoles(), 0.3453, { sorot: true }),
    bingkaiModel('horeg', turun(horegPoles()), 0.504),
  ]),
];

/**
 * These ids begin with `poles.t2.`, as do those of the T2 vehicles, so a key must be unique across
 * both lists. The bridge is written out because its file, `jembatan-rangka`, isn't named after its
 * key `jembatan`, which `perBerkas` would take for granted.
 */
export const LEMBAR_JALAN = [
  ...perBerkas('t2', 't2/gerbang/', 'polesT2', [
    bingkaiModel('gerbang-start', gerbang(false), 0.7239),
    bingkaiModel('gerbang-finish', gerbang(true), 0.7098),
  ]),
  ...perBerkas('t2', 't2/jalan/', 'polesT2', [
    bingkaiModel('terowongan-masuk', terowonganMasuk(), 1.1231),
    bingkaiModel('terowongan-keluar', terowonganKeluar(), 0.953),
  ]),
  {
    ...utuh('poles/t2/jalan/jembatan-rangka.webp', bingkaiModel('jembatan', jembatan(), 1.0971)),
    awalan: 'poles.t2.',
    ciri: { grup: 'polesT2' },
  },
];

/**
 * The zone goes into both the id and the folder, but the folder has a `zona-` prefix for all
 * except 'jalan': `t2/benda/zona-hutan/` against `t2/benda/jalan/`.
 */
export const LEMBAR_BENDA = Object.entries(PROPERTI_ZONA).flatMap(([zona, daftar]) =>
  perBerkas(
    `t2.${zona}`,
    `t2/benda/${zona === 'jalan' ? zona : `zona-${zona}`}/`,
    'polesT2benda',
    daftar.map((satu) => bingkaiBenda(satu, BENDA[zona][satu.nama])),
  ),
);

/** The big pictures, which the 2D view shows too: it draws a world of its own and must not load this one's table. */
const LEMBAR_BESAR = [
  ...LEMBAR_SPLASH,
  ...LEMBAR_MOMEN,
  ...perBerkas('splash', 'game/splash-', 'polesSplash', TIM.map(ledakan)),
];

const barisLepas = (berkas: string, size: Titik, gambar: string) => ({
  path: `sv-game/tanjakan25/${berkas}`,
  size,
  layers: [gambar],
});
const lepas = (...isi: Parameters<typeof barisLepas>) => produkGambar(barisLepas(...isi));

/** The grounds hold the loading screen and are seen slanted and reduced, so they bear a harder compression. */
const MUTU_LATAR = 62;

/**
 * Starts from the usual product of a loose picture and replaces how it is encoded. `id` must be a
 * key of `LATAR_ZONA`; the list below passes exactly those.
 */
function produkLatar(id: string): Produk {
  const { b, w, h } = LATAR_ZONA[id];
  const baris = barisLepas(b, [w, h], lukisLatar(id));
  // The spread has to come first, so that the `resep` and `buat` below it win.
  return {
    ...produkGambar(baris),
    // The quality is part of the recipe, so that a change of `MUTU_LATAR` shows there even when
    // the drawing stays the same.
    resep: () => [buatTugas(baris), MUTU_LATAR],
    async buat() {
      // The pixels come raw, without a header, so sharp must be told their size and their four
      // channels. The task has to be drawn at exactly `w` by `h` for the rows to line up.
      const { data } = await gambarTugas(buatTugas(baris));
      return [
        await sharp(data, { raw: { width: w, height: h, channels: 4 } })
          .webp({ quality: MUTU_LATAR })
          .toBuffer(),
      ];
    },
  };
}

/**
 * Drawn once, as the module loads, from the van's parts alone; its anchors aren't needed. The icon
 * below shows it at half size.
 */
const ikonVan = pentaskan(pindah(vanPoles().bagian, { belok: 100 }), [20, 16, 364, 368]).gambar();

/**
 * There are two atlases so that the big pictures get a table of their own. The grounds, the logo
 * and the icon are loose files outside both tables. The logo is drawn round its own middle and is
 * moved by 128 to the centre of its 256 square.
 */
export const PRODUK = [
  ...produkAtlas({
    folder: 'tanjakan25',
    tabel: 'sv-game/tanjakan/kanvas/seni/poles.buatan.ts',
    lembar: [...LEMBAR_POLES, ...LEMBAR_JALAN, ...LEMBAR_BENDA],
  }),
  ...produkAtlas({
    folder: 'tanjakan25',
    tabel: 'sv-game/tanjakan/kanvas/seni/besar.buatan.ts',
    lembar: LEMBAR_BESAR,
  }),
  ...Object.keys(LATAR_ZONA).map(produkLatar),
  lepas(LOGO_KOPDES, [256, 256], geser(128, 128, lambangKoperasi())),
  lepas(IKON_MOBIL_POLES, [192, 192], stiker(taruh(ikonVan, { skala: 0.5 }), [4, '#FFFFFF'])),
];
