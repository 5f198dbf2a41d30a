import { PALET } from './gaya';
import { konteksTangga, keadaanTangga as S } from './keadaan';

// The small effects that every part of the presentation may ask for.

const PUTIH = '#FFFFFF';

/** Runs something after so many seconds of the engine's clock. */
export function jadwalVisual(tunda: number, fn: () => void) {
  S.acaraV.push({ t: S.now + tunda, fn });
}

const jatuhTempo = ({ t }: { t: number }) => t <= S.now + 1e-9;

/** What these events schedule waits for the next step, even without a delay. */
export function jalankanAcaraVisual() {
  if (!S.acaraV.some(jatuhTempo)) return;
  const kini = S.acaraV.filter(jatuhTempo).sort((a, b) => a.t - b.t);
  S.acaraV = S.acaraV.filter((acara) => !jatuhTempo(acara));
  for (const { fn } of kini) fn();
}

export function bunyiTangga(nama: string, gain?: number) {
  konteksTangga.suara?.bunyi(nama, gain);
}

export function guncang(kuat: number) {
  S.getar = Math.max(S.getar, konteksTangga.kurangGerak ? kuat * 0.5 : kuat);
}

/** Flashes the screen or its bottom band. Flashes in quick succession are damped, so that a flood does not strobe. */
export function kilatLayarTangga(kuat: number, warna = PUTIH, bawahSaja = false) {
  if (konteksTangga.kurangGerak) {
    S.kilat = Math.max(S.kilat, Math.min(0.15, kuat * 0.25));
    S.kilatWarna = warna === PUTIH ? PALET.emas : warna;
    return;
  }
  const beruntun = S.now - S.kilatT < 0.4 && kuat < 0.8;
  // A flash that is still running keeps its extent.
  S.kilatBawah = bawahSaja && (S.kilatBawah || S.kilat < 0.1);
  S.kilatT = S.now;
  S.kilat = Math.max(S.kilat, beruntun ? kuat * 0.35 : kuat);
  S.kilatWarna = warna;
}
