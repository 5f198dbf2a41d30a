export interface PermintaanSuara {
  /** Seconds that must have passed since the key last started. */
  jeda: number;
  /** Seconds for which it counts as a voice. */
  lama: number;
  /** Passes the limit on all voices. */
  penting?: boolean;
  /** Voices of this key at most. */
  sekunci?: number;
}

export interface Penjaga {
  /** True when the sound may start at `kini`; it is then booked. */
  izinkan(kunci: string, kini: number, permintaan: PermintaanSuara): boolean;
}

/** Keeps a flood of gifts listenable: a gap between two starts of a sound, and `batas` ordinary voices at once. */
export function buatPenjaga(batas: number): Penjaga {
  const terakhir = new Map<string, number>();
  let berbunyi: { kunci: string; akhir: number }[] = [];
  return {
    izinkan(kunci, kini, { jeda, lama, penting, sekunci }) {
      if (kini - (terakhir.get(kunci) ?? Number.NEGATIVE_INFINITY) < jeda) return false;
      berbunyi = berbunyi.filter(({ akhir }) => akhir > kini);
      if (berbunyi.length >= batas && !penting) return false;
      if (sekunci && berbunyi.filter((suara) => suara.kunci === kunci).length >= sekunci) return false;
      terakhir.set(kunci, kini);
      berbunyi.push({ kunci, akhir: kini + lama });
      return true;
    },
  };
}
