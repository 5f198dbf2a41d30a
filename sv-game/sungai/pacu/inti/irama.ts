import { ambilMilik, jepit } from '../../../shared/bersih/saring';
import { type KesulitanPacu, TINGKAT_SULIT_PACU } from '../../../shared/pacu';

export type TombolIrama = 'kiri' | 'kanan' | 'lain';
export type NilaiIrama = 'sempurna' | 'pas' | 'meleset';

export interface KeadaanIrama extends Record<NilaiIrama, number> {
  kesulitan: KesulitanPacu;
  bpm: number;
  /** Factor on the tempo. */
  cepat: number;
  /** Beat k lies at k periods. */
  t: number;
  /** The last beat that was sounded. */
  ketukan: number;
  dinilai: Set<number>;
  combo: number;
  comboMaks: number;
  /** 0 to 1. */
  tenaga: number;
  jalan: boolean;
}

export interface NotIrama {
  k: number;
  /** Seconds to the beat, negative just after it. */
  dt: number;
  tombol: TombolIrama;
  sudah: boolean;
}

export interface OpsiIrama {
  /** The key is "" for a beat that passed without a press. */
  onNilai?(nilai: NilaiIrama, combo: number, k: number, tombol: TombolIrama | ''): void;
}

const NOL = { ketukan: -1, combo: 0, comboMaks: 0, tenaga: 0, sempurna: 0, pas: 0, meleset: 0 };

/** Judges the streamer's strokes against the drum. */
export function buatIramaPacu({ onNilai }: OpsiIrama = {}) {
  const I: KeadaanIrama = { kesulitan: 'sedang', bpm: 96, cepat: 1, t: 0, dinilai: new Set(), jalan: false, ...NOL };
  const daftarNot: NotIrama[] = [];
  /** The last beat that passed without a stroke, and what there was before it. */
  let lewat = { k: -1, combo: 0, tenaga: 0 };
  const tingkat = () => TINGKAT_SULIT_PACU[I.kesulitan] ?? TINGKAT_SULIT_PACU.sedang;
  const periode = () => 60 / (I.bpm * I.cepat);
  const harap = (k: number): TombolIrama => (k % 2 === 0 ? 'kiri' : 'kanan');

  /** The clock is scaled with the period: the drum goes on from the same point of the same beat. */
  function ubahTempo(bpm: number, cepat: number) {
    const sebelum = periode();
    I.bpm = bpm;
    I.cepat = cepat;
    I.t *= periode() / sebelum;
  }

  function nilai(hasil: NilaiIrama, k: number, tombol: TombolIrama | '') {
    const { bebas } = tingkat();
    I.dinilai.add(k);
    I[hasil]++;
    if (hasil === 'meleset') {
      if (!bebas) I.combo = 0;
      I.tenaga -= bebas ? 0.04 : 0.22;
    } else {
      I.comboMaks = Math.max(I.comboMaks, ++I.combo);
      I.tenaga += hasil === 'sempurna' ? 0.13 : 0.09;
    }
    I.tenaga = jepit(I.tenaga, 0, 1);
    onNilai?.(hasil, I.combo, k, tombol);
  }

  function step(dt: number) {
    if (!I.jalan) return;
    I.t += dt;
    const tutup = Math.floor((I.t - tingkat().jendela) / periode());
    for (let k = Math.max(0, tutup - 2); k <= tutup; k++) {
      if (I.dinilai.has(k)) continue;
      lewat = { k, combo: I.combo, tenaga: I.tenaga };
      nilai('meleset', k, '');
    }
    if (I.dinilai.size > 64) for (const k of I.dinilai) if (k < tutup - 8) I.dinilai.delete(k);
    I.tenaga = Math.max(0, I.tenaga - 0.03 * dt);
  }

  /** The drum's next stroke, once it is due within so many seconds. */
  function ketuk(dulu: number): { aksen: boolean; tunda: number } | null {
    const k = Math.floor((I.t + dulu) / periode());
    if (!I.jalan || k <= I.ketukan) return null;
    I.ketukan = k;
    return { aksen: k % 4 === 0, tunda: k * periode() - I.t };
  }

  /** Takes back a miss whose stroke was in time, but is only heard of now. */
  function batalkanLewat() {
    I.dinilai.delete(lewat.k);
    I.meleset--;
    Object.assign(I, { combo: lewat.combo, tenaga: lewat.tenaga });
    lewat.k = -1;
  }

  /** `susul`: seconds from the clock's last step to the stroke. */
  function tekan(tombol: TombolIrama, susul = 0) {
    const t = I.t + susul;
    const terdekat = Math.round(t / periode());
    if (!I.jalan || terdekat < 0) return;
    const k = Math.abs(terdekat);
    const { bebas, jendela } = tingkat();
    const selisih = Math.abs(t - k * periode());
    if (k === lewat.k && selisih <= jendela) batalkanLewat();
    const sudah = I.dinilai.has(k);
    if (sudah && bebas) return;
    if (sudah || selisih > jendela || (!bebas && tombol !== harap(k))) nilai('meleset', k, tombol);
    else nilai(selisih <= 0.4 * jendela ? 'sempurna' : 'pas', k, tombol);
  }

  /** The next notes, from the first whose window is still open. The list is the same one at every call. */
  function not(n = 5): readonly NotIrama[] {
    const { bebas, jendela } = tingkat();
    const pertama = Math.max(0, Math.ceil((I.t - jendela) / periode()));
    daftarNot.length = n;
    for (let i = 0; i < n; i++) {
      daftarNot[i] ??= { k: 0, dt: 0, tombol: 'lain', sudah: false };
      const satu = daftarNot[i];
      satu.k = pertama + i;
      satu.dt = satu.k * periode() - I.t;
      satu.tombol = bebas ? 'lain' : harap(satu.k);
      satu.sudah = I.dinilai.has(satu.k);
    }
    return daftarNot;
  }

  return {
    I,
    get k() {
      return tingkat();
    },
    step,
    ketuk,
    tekan,
    not,
    periode,
    harap,
    atur({ kesulitan, bpm }: { kesulitan?: KesulitanPacu; bpm?: number }) {
      if (kesulitan && ambilMilik(TINGKAT_SULIT_PACU, kesulitan)) I.kesulitan = kesulitan;
      if (bpm) ubahTempo(bpm, I.cepat);
    },
    cepat: (faktor: number) => ubahTempo(I.bpm, faktor),
    mulai() {
      Object.assign(I, NOL, { t: -1e-4, jalan: true });
      I.dinilai.clear();
      lewat.k = -1;
    },
    henti() {
      I.jalan = false;
    },
    /** One turn a beat. */
    fase: () => (I.t / periode()) * 2 * Math.PI,
    /** The streamer's speed on top, as a share of the base speed. */
    bonus: () => tingkat().bonus * I.tenaga,
  };
}

export type IramaPacu = ReturnType<typeof buatIramaPacu>;
