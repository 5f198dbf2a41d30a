import { jepit, keRekam, saringReal } from '../bersih/saring';
import { KMJ_NYAMAN_MIN, RENTANG_KMJ_MAKS } from './pilihan';

/** The number when it is above 0, else nothing. */
export const positif = (nilai: unknown): number | undefined =>
  saringReal(nilai, 0, Number.POSITIVE_INFINITY, 0) || undefined;

export interface BatasLaju {
  /** Above it the screen scrolls held while distances stay true, km/h. */
  kmjNyaman: number;
  /** From it on car and pushers go straight and the VS panel shows; 0 = off. */
  kmjLurus: number;
  /** Highest real speed of gift pushes; push beyond it waits. */
  kmjMaks: number;
  mobilDiamKencang: boolean;
}

/** The speed limits, also out of older rules that named times and metres a second. */
export function bersihkanBatasLaju(masuk: unknown, bawaan: unknown = {}): BatasLaju {
  const r = keRekam(masuk);
  const b = keRekam(bawaan);
  const batas = (angka: number, min: number, maks: number) => Math.round(jepit(angka, min, maks));
  const dariMs = (ms: unknown) => (positif(ms) ?? Number.NaN) * 3.6 || undefined;

  const panjang = positif(r.panjangArena) ?? positif(b.panjangArena) ?? 1000;
  const tercepat = positif(r.waktuTercepat);
  const kmjMaks = batas(
    positif(r.kmjMaks) ?? (tercepat && (panjang / tercepat) * 3.6) ?? positif(b.kmjMaks) ?? 240,
    ...RENTANG_KMJ_MAKS,
  );
  const kmjNyaman = batas(
    positif(r.kmjNyaman) ?? dariMs(r.batasTampil1) ?? positif(b.kmjNyaman) ?? 100,
    KMJ_NYAMAN_MIN,
    kmjMaks,
  );

  const tanpaLurus = r.kmjLurus === undefined;
  function lurus(): number {
    if (r.kmjLurus === 0 || (tanpaLurus && r.batasTampil2 === 0)) return 0;
    const pilih = positif(r.kmjLurus) ?? dariMs(r.batasTampil2);
    if (pilih) return pilih;
    if ((tanpaLurus && r.mobilDiamKencang === false) || b.kmjLurus === 0) return 0;
    return positif(b.kmjLurus) ?? 180;
  }
  const kmj = lurus();
  const kmjLurus = kmj && batas(kmj, kmjNyaman, kmjMaks);
  return { kmjNyaman, kmjLurus, kmjMaks, mobilDiamKencang: kmjLurus > 0 };
}

export const ubahKmjKeMs = (kmj: unknown): number =>
  saringReal(kmj, Number.NEGATIVE_INFINITY, Number.POSITIVE_INFINITY, 0) / 3.6;

export const hitungLajuMaksMs = (aturan?: { kmjMaks?: number } | null): number => ubahKmjKeMs(aturan?.kmjMaks || 240);
