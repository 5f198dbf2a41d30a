import { type PodiumPendukung, podiumTimDariPeta } from '../aturan/penonton';
import { adalahRekam, jepit, keRekam, potongAwal } from '../bersih/saring';
import type { Tim } from '../tim';
import type { TimZombi } from './aksi';

export interface MvpZombi {
  nama: string;
  koin: number;
  /** Whole metres. */
  m: number;
}

export interface HasilZombi {
  /** `lapar` when the door broke, `kebun` when the zombie fainted. */
  pemenang: TimZombi;
  ronde: number;
  /** The win counter after this round. */
  win: number;
  /** Seconds of the main phase. */
  waktu: number;
  mvp: Record<TimZombi, MvpZombi[]>;
  podium: Record<Tim, PodiumPendukung[]>;
  /** The win counter has reached its target. */
  juara: boolean;
}

/** A round's result as the service gets it. */
export type PesanHasilZombi = {
  t: 'tn_hasil';
  hasil: 'menang' | 'kalah';
  ronde: number;
  win: number;
  mvp: Record<Tim, Pick<MvpZombi, 'nama' | 'm'> | null>;
  podiumTim: Record<Tim, PodiumPendukung[]>;
};

export function pesanHasilZombi({ pemenang, ronde, win, mvp, podium }: HasilZombi): PesanHasilZombi {
  const teratas = ([pertama]: MvpZombi[]) => (pertama ? { nama: pertama.nama, m: pertama.m } : null);
  return {
    t: 'tn_hasil',
    hasil: pemenang === 'lapar' ? 'menang' : 'kalah',
    ronde,
    win,
    mvp: { maju: teratas(mvp.lapar), mundur: teratas(mvp.kebun) },
    podiumTim: podium,
  };
}

/** Only the game writes a result, so a numeric text is not a number here. */
const angka = (nilai: unknown, min: number, maks: number, bawaan = min) =>
  typeof nilai === 'number' && Number.isFinite(nilai) ? jepit(nilai, min, maks) : bawaan;

const bersihkanMvp = (daftar: unknown): MvpZombi[] =>
  (Array.isArray(daftar) ? daftar.filter(adalahRekam).slice(0, 3) : []).map(({ nama, koin, m }) => ({
    nama: typeof nama === 'string' ? potongAwal(nama, 60) : '',
    koin: angka(koin, 0, 1e9),
    m: Math.round(angka(m, 0, 1e9)),
  }));

export function bersihkanHasilZombi(masuk: unknown): HasilZombi | null {
  const { pemenang, ronde, win, waktu, mvp, podium, juara } = keRekam(masuk);
  if (pemenang !== 'lapar' && pemenang !== 'kebun') return null;
  return {
    pemenang,
    ronde: Math.round(angka(ronde, 1, 1e9)),
    win: Math.round(angka(win, -1e6, 1e6, 0)),
    waktu: angka(waktu, 0, 1e9),
    mvp: { lapar: bersihkanMvp(keRekam(mvp).lapar), kebun: bersihkanMvp(keRekam(mvp).kebun) },
    podium: podiumTimDariPeta(keRekam(podium)),
    juara: Boolean(juara),
  };
}
