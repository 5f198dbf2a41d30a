export const DAFTAR_LAGU_T2 = {
  menunggu: ['t2MusikMenunggu', 't2MusikMenunggu'],
  santai: ['t2MusikSantai1', 't2MusikSantai2'],
  tegang: ['t2MusikTegang1', 't2MusikTegang2'],
  war: ['t2MusikWar1', 't2MusikWar2'],
  akhir: ['t2MusikAkhir', 't2MusikAkhir'],
} as const;
export type KelompokMusik = keyof typeof DAFTAR_LAGU_T2;

/** What a frame tells the sound. */
export interface KeadaanSuara2d {
  fase: string;
  /** Blends 0 to 1: the fast mode and the war; and how far the car has come. */
  B?: number;
  war?: number;
  progres?: number;
  /** Seconds left on the timer, when one runs, and the length of its final countdown. */
  sisa?: number | null;
  akhirDetik?: number | null;
  zona?: string | null;
}

/** Seconds for which a calmer or tenser mood must last before the music follows. */
const TAHAN = 2.5;

export const sisaDetik = ({ sisa }: KeadaanSuara2d): number =>
  Number.isFinite(sisa) ? Number(sisa) : Number.POSITIVE_INFINITY;

function kelompokMusik(keadaan: KeadaanSuara2d): KelompokMusik {
  const { fase, B = 0, war = 0, progres = 0 } = keadaan;
  const sisa = sisaDetik(keadaan);
  if (fase !== 'main') return 'menunggu';
  if (sisa <= 10) return 'akhir';
  if (war > 0.5) return 'war';
  return B > 0.5 || progres >= 0.85 || sisa < 30 ? 'tegang' : 'santai';
}

export function buatPemilihKelompokMusik() {
  const giliran: Record<KelompokMusik, number> = { menunggu: 0, santai: 0, tegang: 0, war: 0, akhir: 0 };
  let kini: KelompokMusik | null = null;
  let calon: KelompokMusik | null = null;
  let lama = 0;

  /** True when the group has changed. */
  function langkah(keadaan: KeadaanSuara2d, dt: number): boolean {
    const mau = kelompokMusik(keadaan);
    lama = (mau === calon ? lama : 0) + dt;
    calon = mau;
    if (mau === kini || (kini && (mau === 'santai' || mau === 'tegang') && lama < TAHAN)) return false;
    kini = mau;
    return true;
  }

  return {
    langkah,
    /** The group's next track. */
    lagu: (kelompok: KelompokMusik): string => DAFTAR_LAGU_T2[kelompok][giliran[kelompok]++ % 2],
    get kelompok() {
      return kini;
    },
  };
}
