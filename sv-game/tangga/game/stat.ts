/*
 * Builds the text lines of the test panel from the shared game state, plus one number asked of the
 * core. `statUmum` takes a fresh snapshot on each call and puts every line together with the small
 * exported formatters, which hold the number formats in one place.
 */
import { fmtAngka } from '../../shared/angka';
import type { IntiTangga } from '../inti/tipe';
import { presetKualitas, keadaanTangga as S } from '../keadaan';
import type { BarisStat } from './tipe';

/** A line of the test panel, its label as wide as those above it. */
export const barisStat = (label: string, isi: string): string => label.padEnd(11) + isi;

/**
 * `desimal` sets the digits for both sides: `duaSisi(3.14, 0.5, 1)` gives "▲3.1 ▼0.5".
 */
export const duaSisi = (naik: number, turun: number, desimal = 0): string =>
  `▲${naik.toFixed(desimal)} ▼${turun.toFixed(desimal)}`;

/** "3.1/7.2": how far the running cutscene is. */
export const waktuSinema = ({ t, dur }: { t: number; dur: number }): string => `${t.toFixed(1)}/${dur.toFixed(1)}`;

/**
 * Rounded up, so a wall with 0.2 left still reads 1 and not 0.
 */
export const hpTembok = (): string => `${Math.ceil(S.tembok[1].hp)} / ${Math.ceil(S.tembok[2].hp)}`;

export function statUmum(inti: IntiTangga): BarisStat {
  const { laju, tangki, akun, sinema, hitung } = S;
  // Rounded before it is formatted, because the core's figure may hold a fraction.
  const diJalan = `di jalan ${fmtAngka(Math.round(inti.tertunda()))}`;
  return {
    tangga: barisStat('Tangga', `${Math.round(S.pos)} / ${S.A.puncak}  WIN ${S.win}  streak ${S.streak}`),
    arus: barisStat(
      'Arus',
      `${S.arus.length}  ${duaSisi(laju.naik, laju.turun, 1)} /dtk${S.adu.on ? '  ADU KUAT' : ''}`,
    ),
    tangki: barisStat('Tangki', `${duaSisi(tangki.naik, tangki.turun)}  (${diJalan})`),
    tembok: barisStat('Tembok', hpTembok() + (hitung.aktif ? `  hitung ${hitung.angka}` : '')),
    gift: barisStat('Gift', `${fmtAngka(akun.gift)}  ${duaSisi(akun.terimaNaik, akun.terimaTurun)}`),
    partikel: barisStat('Partikel', `${S.jumlahPartikel} / ${presetKualitas().partikel}  splash ${S.splash.length}`),
    sinema: barisStat('Cutscene', sinema ? `${waktuSinema(sinema)} dtk ×${S.sinemaN[sinema.sisi]}` : S.A.sinematik),
  };
}
