// Plays from the tables: a step of the tune, chosen bars of it, and the festive phrase.
import { angklungZb, BERGEMA, basZb, dentingFraseZb, kendangZb, organZb, sulingZb, tikTinggiZb } from './alat-musik';
import type { SaluranZb } from './graf';
import { type LapisZb, TABEL_MUSIK_ZB } from './tabel-musik';

/** Seconds of a sixteenth. */
export const lamaKetukan = (tempo: number): number => 60 / tempo / 4;

/** One sixteenth of the tune, of `lama` seconds. */
export function mainKetukanMusikZb(v: SaluranZb, langkah: number, t: number, lama: number, lapis: LapisZb, g: number) {
  const { melodi, akor, bas } = TABEL_MUSIK_ZB.lagu[Math.floor(langkah / 16) % 16];
  const letak = langkah % 16;
  const nada = melodi.get(letak / 2);
  if (nada) sulingZb(v, t, nada.midi, 2 * nada.lama * lama * 0.94, 0.2 * g, BERGEMA);
  if (letak === 4 || letak === 12) angklungZb(v, t, akor, 3 * lama, 0.05 * g);
  if (letak === 0) angklungZb(v, t, akor, 2 * lama, 0.032 * g);
  for (const [pukulan, keras] of TABEL_MUSIK_ZB.kerasKendang) {
    if (TABEL_MUSIK_ZB.kendang[lapis][pukulan].includes(letak)) kendangZb(v, t, pukulan, keras * g);
  }
  if (lapis >= 1 || letak % 2 === 0) tikTinggiZb(v, t, (letak % 4 === 2 ? 0.05 : 0.028) * g);
  if (lapis >= 1 && (letak === 0 || letak === 8 || letak === 14)) {
    basZb(v, t, bas + (letak === 8 ? 7 : 0), (letak === 14 ? 2 : 4) * lama, 0.17 * g);
  }
}

/** The tune's opening and its first close, as bars from 0. */
export const BIRAMA_INTI: readonly number[] = [0, 1, 6, 7];

/** Chosen bars of the tune at a tempo of their own; gives their length. */
export function mainPotonganMusikZb(v: SaluranZb, t: number, birama: readonly number[], tempo: number, g: number) {
  const lama = lamaKetukan(tempo);
  for (const [urutan, nomor] of birama.entries()) {
    for (let k = 0; k < 16; k++) mainKetukanMusikZb(v, 16 * nomor + k, t + (16 * urutan + k) * lama, lama, 1, g);
  }
  return birama.length * 16 * lama;
}

const SEPERDELAPAN = 60 / 132 / 2;

/** The fairground organ, cut off after `lama` seconds and fading from `tahan` on. */
export function mainFraseMusikZb(v: SaluranZb, t: number, lama: number, g: number, tahan: number): void {
  for (let i = 0; i < 64 && i * SEPERDELAPAN < lama; i++) {
    const { melodi, akor, bas } = TABEL_MUSIK_ZB.frase[Math.floor(i / 8)];
    const letak = i % 8;
    const saat = t + i * SEPERDELAPAN;
    const keras = g * Math.min(1, Math.max(0.05, 1 - (i * SEPERDELAPAN - tahan) / (lama - tahan)));
    const nada = melodi.get(letak);
    if (nada) organZb(v, saat, nada.midi, 0.9 * nada.lama * SEPERDELAPAN, 0.1 * keras);
    if (nada && letak % 2 === 0) dentingFraseZb(v, saat, nada.midi + 12, 0.07 * keras);
    if (letak % 4 === 0) basZb(v, saat, bas + (letak === 4 ? 7 : 0), 1.6 * SEPERDELAPAN, 0.15 * keras);
    if (letak % 4 === 2) for (const midi of akor) organZb(v, saat, midi, 0.8 * SEPERDELAPAN, 0.03 * keras);
  }
}
