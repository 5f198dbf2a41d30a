import type { Kualitas } from './jembatan-aktif';

const SAMPEL_MS = 1_000;
const LAMBAT_MS = 10_000;
const BATAS_RENDAH = 30;

export interface Mutu {
  kualitas: Kualitas;
  /** Frame-rate cap; 0 means none. */
  batasFps: number;
}

/** One step down, or null at the bottom. */
function turun({ kualitas, batasFps }: Mutu): Mutu | null {
  if (kualitas === 'tinggi') return { kualitas: 'sedang', batasFps };
  if (batasFps > 0 && batasFps <= BATAS_RENDAH) return kualitas === 'sedang' ? { kualitas: 'rendah', batasFps } : null;
  return { kualitas: 'rendah', batasFps: BATAS_RENDAH };
}

const ambangLambat = (batasFps: number) => (batasFps === 0 || batasFps >= 60 ? 45 : 0.75 * batasFps);

export interface PengaturKualitas {
  mulai(): void;
  /** Forgets how long the game has been slow. */
  ulang(): void;
}

/** Lowers the quality when the phone has been too slow for the game for ten seconds. */
export function buatPengaturKualitas(opsi: {
  mutu(): Mutu;
  fps(): unknown;
  terlihat(): boolean;
  turunkan(mutu: Mutu): void;
}): PengaturKualitas {
  let jalan = false;
  let lambatSejak: number | null = null;

  function bacaFps() {
    try {
      return Number(opsi.fps());
    } catch {
      return 0;
    }
  }

  function periksa() {
    const fps = bacaFps();
    const mutu = opsi.mutu();
    if (!opsi.terlihat() || !(fps > 0 && fps < ambangLambat(mutu.batasFps))) {
      lambatSejak = null;
      return;
    }
    const kini = performance.now();
    lambatSejak ??= kini;
    if (kini - lambatSejak < LAMBAT_MS) return;
    lambatSejak = null;
    const baru = turun(mutu);
    if (baru) opsi.turunkan(baru);
  }

  return {
    mulai() {
      if (jalan) return;
      jalan = true;
      setInterval(periksa, SAMPEL_MS);
    },
    ulang() {
      lambatSejak = null;
    },
  };
}
