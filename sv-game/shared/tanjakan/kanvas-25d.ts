import { tabelKunci } from '../bersih/saring';
import type { Tim } from '../tim';
import { KENDARAAN_TINGKAT } from './kendaraan';
import { LABEL_AKSI_25D } from './tampilan-aksi';

export { AUDIO, GAMBAR, type Gambar25, type Isyarat25 } from './seni-25d';

/** Scene state that the canvas views and the HUD share. It is written in place, never replaced. */
export interface Adegan25 {
  /** A view draws the one countdown of start and finish hold; the HUD then shows none of its own. */
  hitungSeragam: boolean;
}
export const ADEGAN_25: Adegan25 = { hitungSeragam: false };

/** How the 2.5D look casts an action kind. */
export interface Peran25 {
  nama: string;
  tim: Tim;
  /** Path of its icon picture; tiered vehicles only. */
  ikon?: string;
  /** A tiered vehicle: its icon has a big variant. */
  poles?: true;
  /** The comic word of its splash card. */
  komik?: string;
}

const peran = (tim: Tim, komik?: string, nama?: string) => ({ tim, komik, nama });

const PERAN_DASAR: Record<string, ReturnType<typeof peran>> = {
  gokartKawan: peran('maju', 'TIN TIN!'),
  trukKawan: peran('maju', 'BEEP BEEP!'),
  buldoserKawan: peran('maju', 'TELOLET!'),
  roket: peran('maju', 'WUSS!'),
  jetKawan: peran('maju', 'NGUENG!'),
  gokartLawan: peran('mundur', 'TIN TIN!'),
  trukLawan: peran('mundur', 'GRUDUK!'),
  buldoserLawan: peran('mundur', 'GRAAK!'),
  tnt: peran('mundur', 'DUM DUM!'),
  jet: peran('mundur', 'BYUR!'),
  sapi: peran('mundur', 'MOOO!'),
  mobil: peran('mundur', 'TIN!'),
  badai: peran('mundur', 'WUSSH!'),
  kuras: peran('mundur', 'BOCOR!'),
  bensin: peran('maju', 'GLUG!'),
  winTambah: peran('maju'),
  winKurang: peran('mundur'),
  like: peran('mundur'),
  likeMaju: peran('maju'),
  likeMundur: peran('mundur'),
  nitro: peran('maju', undefined, 'Nitro'),
  perisai: peran('maju', undefined, 'Perisai'),
  tukang: peran('maju', undefined, 'Tukang Jalan'),
  lumpur: peran('mundur', undefined, 'Lumpur'),
};

const KOMIK_KENDARAAN: Record<string, string> = {
  ojol: 'TIN TIN!',
  pikapSayur: 'BEEP BEEP!',
  bajaj: 'NGEEENG!',
  busTelolet: 'TELOLET!',
  trukTangki: 'WUSS!',
  keretaKelinci: 'TUT TUT!',
  heliDerek: 'DUG DUG DUG!',
  barongsai: 'DONG CHENG!',
  konvoiMudik: 'TIN TIN TIN!',
  pesawatPenarik: 'NGUENG!',
  angkotNgetem: 'TIN TIN!',
  sapiLepas: 'MOOO!',
  trukSawit: 'GRUDUK!',
  ekskavator: 'GRAAK!',
  soundHajatan: 'DUM DUM!',
  banjirRob: 'BYUR!',
  mogokBeruntun: 'TIN TIN TIN!',
  hujanBadai: 'WUSSH!',
  trukMolen: 'GRUNG GRUNG!',
  ondelOndel: 'HALO!',
};

/** The 2.5D cast, base kinds and tiered vehicles. The views may exchange entries. */
export const PERAN_25: Record<string, Peran25> = tabelKunci<Peran25>({
  ...Object.fromEntries(
    Object.entries(PERAN_DASAR).map(([kind, { nama, tim, komik }]) => [
      kind,
      { nama: nama ?? LABEL_AKSI_25D[kind].label, tim, ...(komik && { komik }) },
    ]),
  ),
  ...Object.fromEntries(
    Object.values(KENDARAAN_TINGKAT).map(({ id, label, golongan, ikon }) => [
      id,
      {
        nama: label,
        tim: golongan,
        ikon: `tanjakan25/poles/ikon/${ikon}.webp`,
        poles: true,
        komik: KOMIK_KENDARAAN[id],
      },
    ]),
  ),
});

const arahTim = (tim: string) => (tim === 'mundur' ? 'kiri' : 'kanan');
/** The way each big tier icon faces: each team's icons face its own way. */
const HADAP_IKON = new Map(Object.values(KENDARAAN_TINGKAT).map(({ ikon, golongan }) => [ikon, arahTim(golongan)]));

/** Whether a big tier icon has to be mirrored to face its team's way. */
export const perluCermin = (ikon: string, tim: string): boolean =>
  (HADAP_IKON.get(ikon) ?? arahTim(tim)) !== arahTim(tim);
