import { yBarAdu } from '../hud/tata';
import type { TitikGambar } from '../jalur';
import { keadaanTangga as S } from '../keadaan';
import { TINGGI, Y_SPLASH_SISI } from '../tetapan';
import type { KartuSplash } from '../tipe-visual';
import { tataSplash, Y_ATAS_SPLASH } from './tata';
import { masihTinggal } from './tetapan';
import { titikWajah } from './titik';

/** Two main cards that face each other. */
export interface PasanganDuel {
  naik: KartuSplash;
  turun: KartuSplash;
}

let pasangan: PasanganDuel | null = null;
const wajah = { x: 0, y: 0 };
const tengah = { x: 0, y: 0 };

const berduel = ({ hidup, duel }: KartuSplash) => hidup && duel > 0.5;

/** Some card stands in the duel's position, whether or not it has a rival yet. */
export const adaDuelKartu = (): boolean => S.splash.some(berduel);

export function pasanganDuel(): Readonly<PasanganDuel> | null {
  let naik: KartuSplash | undefined;
  let turun: KartuSplash | undefined;
  for (const kartu of S.splash) {
    if (kartu.urut !== 0 || kartu.duel <= 0.5 || !masihTinggal(kartu)) continue;
    if (kartu.sisi === 'naik') naik = kartu;
    else turun = kartu;
  }
  if (!naik || !turun) pasangan = null;
  else if (pasangan?.naik !== naik || pasangan.turun !== turun) pasangan = { naik, turun };
  return pasangan;
}

/** Where a spark of that radius lies between the two faces, clear of the duel bar and the plates. */
export function titikDuel({ naik, turun }: PasanganDuel, jari: number): Readonly<TitikGambar> {
  const { x, y } = titikWajah(tataSplash(naik), wajah);
  titikWajah(tataSplash(turun), wajah);
  const bawahBar = S.meterA > 0.02 ? yBarAdu() + 17 + 26 + 0.8 * jari : 0;
  const atasPapan = Y_SPLASH_SISI[0] * TINGGI - 38 - 34 - jari;
  tengah.x = (x + wajah.x) / 2;
  tengah.y = Math.min(atasPapan, Math.max(y + 20, wajah.y + 20, 0.68 * TINGGI, Y_ATAS_SPLASH + jari, bawahBar));
  return tengah;
}
