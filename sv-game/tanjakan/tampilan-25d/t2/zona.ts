// Six zones from a village's morning to a city's night, and the light between them.
import { campur } from '../../../runtime/kanvas/easing';
import { ambilMilik, jepit } from '../../../shared/bersih/saring';
import { TEMA_LANGIT, type TemaLangit } from '../../../shared/tanjakan/tabel-25d';
import { ADEGAN_25 } from '../../kanvas';
import type { KelompokProperti } from '../../kanvas/seni/zona';
import type { ProfilJalan } from './profil';

export interface ZonaT2 {
  id: KelompokProperti;
  nama: string;
  /** Its ambience's cue. */
  suara: string;
  /** Tint as 0xRRGGBB, and its opacity. */
  lapis: readonly [number, number];
  gelap: number;
  /** The ground without its picture. */
  dasar: string;
  malam?: 1;
  /** In place of its picture's own pixels a metre. */
  pxm?: number;
}

// biome-ignore format: a table
export const ZONA_T2: readonly ZonaT2[] = [
  { id: 'kampung', nama: 'Kampung Pagi', suara: 'tnZonaKampung', lapis: [0xffd9a0, 0.12], gelap: 0, dasar: '#7DB24A' },
  { id: 'sawahteh', nama: 'Sawah & Kebun Teh', suara: 'tnZonaSawah', lapis: [0xfff1c8, 0.05], gelap: 0, dasar: '#8CC63F' },
  { id: 'hutan', nama: 'Hutan Gunung Berkabut', suara: 'tnZonaHutan', lapis: [0x9fc0c8, 0.2], gelap: 0.02, dasar: '#3E7A3A' },
  { id: 'pantai', nama: 'Pantai Sore', suara: 'tnZonaPantai', lapis: [0xff8a40, 0.26], gelap: 0.04, dasar: '#E8C27A' },
  { id: 'pasarmalam', nama: 'Pasar Malam', suara: 'tnZonaPasar', lapis: [0x6850e0, 0.48], gelap: 0.12, dasar: '#B5653A', malam: 1, pxm: 57 },
  { id: 'kota', nama: 'Kota Berlampu', suara: 'tnZonaKota', lapis: [0x5068f0, 0.46], gelap: 0.13, dasar: '#8F8C88', malam: 1 },
];

/** A zone's light is its own at its centre, and changes in so many steps to the next one's. */
const LANGKAH = 256;

export const temaRonde = (): Readonly<TemaLangit> => ambilMilik(TEMA_LANGIT, ADEGAN_25.temaKunci) ?? TEMA_LANGIT.rumput;

function campurTema(dasar: TemaLangit, f: number): TemaLangit {
  const a = ZONA_T2[Math.floor(f)];
  const b = ZONA_T2[Math.ceil(f)];
  const t = f % 1;
  const kanal = (geser: number) => Math.round(campur((a.lapis[0] >> geser) & 255, (b.lapis[0] >> geser) & 255, t));
  const warna = `#${[16, 8, 0].map((geser) => kanal(geser).toString(16).padStart(2, '0')).join('')}`;
  const malam = campur(a.malam ?? 0, b.malam ?? 0, t);
  return {
    ...dasar,
    nama: (t < 0.5 ? a : b).id,
    lapis: [warna, campur(a.lapis[1], b.lapis[1], t)],
    gelap: campur(a.gelap, b.gelap, t),
    malam,
    kabut: (malam > 0.5 ? TEMA_LANGIT.bulan : dasar).kabut,
  };
}

/** Gives the theme at a road position: the same record as long as the light is the same. */
export function buatTemaZona(): (profil: ProfilJalan, u: number) => TemaLangit {
  let kini: { dasar: TemaLangit; f: number; tema: TemaLangit } | undefined;
  return ({ zonaL }, u) => {
    const f = Math.round(jepit(u / zonaL - 0.5, 0, ZONA_T2.length - 1) * LANGKAH) / LANGKAH;
    const dasar = temaRonde();
    if (kini?.f !== f || kini.dasar !== dasar) kini = { dasar, f, tema: campurTema(dasar, f) };
    return kini.tema;
  };
}
