// The showcase's race. Nobody plays it: random surges decide.
import type { Acak } from '../../shared/acak';

export const LAJUR_PACU6 = [-12.5, -7.5, -2.5, 2.5, 7.5, 12.5];
export const PANJANG_LOMBA_PACU6 = 900;
const LAJU_PACU6 = 6.5;
const LAMA_HITUNG = 3;
const LAMA_HASIL = 7;

export const WARNA_PERAHU_PACU6 = [
  ['Jingga', '#ff7a1a', '#7a1d14', '#ffcf33', '#ff7a1a', '#ff8a1f', '#d7261e'],
  ['Biru', '#2f8cff', '#123a6e', '#ffd23f', '#d7261e', '#2a6fdb', '#2a6fdb'],
  ['Hijau', '#2fbf4f', '#14502a', '#ffe066', '#2fbf4f', '#34c759', '#ffe066'],
  ['Kuning', '#ffd23f', '#6b4a00', '#ffffff', '#ffd23f', '#ffd23f', '#8a5a00'],
  ['Ungu', '#9b5cff', '#3a1a6e', '#ffd23f', '#9b5cff', '#a06bff', '#ffd23f'],
  ['Merah Muda', '#ff4f9a', '#6e1240', '#ffffff', '#ff4f9a', '#ff5fa5', '#ffffff'],
].map(([nama, warna, dasar, motif, aksen, baju, ikat]) => ({ nama, warna, dasar, motif, aksen, baju, ikat }));

export interface KeadaanLombaPacu6 {
  fase: 'siap' | 'hitung' | 'main' | 'hasil';
  /** Seconds left of the countdown, and of the result. */
  t: number;
  hasilT: number;
  /** The clock of all motion. */
  waktu: number;
  /** The fleet's mean distance. */
  rata: number;
  /** For each boat, in metres: its lead, the surge that it still has to get, and its bow's distance. */
  gap: number[];
  dorong: number[];
  pos: number[];
  ronde: number;
  /** Boats by distance, the leader first: at the finish, and now. */
  hasil: number[] | null;
  urut: number[];
}

interface KaitBalap {
  onMulai(): void;
  /** The finishing order, or null when the result is over. */
  onHasil(urutan: number[] | null): void;
}

export function buatBalapPacu6({ onMulai, onHasil }: KaitBalap, acak: Acak = Math.random) {
  const nol = () => LAJUR_PACU6.map(() => 0);
  const S: KeadaanLombaPacu6 = {
    fase: 'siap',
    t: 0,
    hasilT: 0,
    waktu: 0,
    rata: 0,
    gap: nol(),
    dorong: nol(),
    pos: nol(),
    ronde: 1,
    hasil: null,
    urut: [...LAJUR_PACU6.keys()],
  };
  const { gap, dorong, pos } = S;
  const terjauhDulu = (a: number, b: number) => pos[b] - pos[a] || a - b;

  function mulaiRonde() {
    Object.assign(S, { fase: 'hitung', t: LAMA_HITUNG, rata: 0, hasil: null });
    for (const daftar of [gap, dorong, pos]) daftar.fill(0);
  }

  function hitung(dt: number) {
    S.t -= dt;
    if (S.t > 0) return;
    S.fase = 'main';
    onMulai();
  }

  function berlomba(dt: number) {
    S.rata += LAJU_PACU6 * dt;
    let tengah = 0;
    for (let k = 0; k < gap.length; k++) {
      if (acak() < 0.25 * dt) dorong[k] += 15 + 45 * acak();
      const d = Math.min(dorong[k], 30 * dt);
      dorong[k] -= d;
      gap[k] += (acak() - 0.5) * 6 * dt + d - 0.045 * gap[k] * dt;
      tengah += gap[k] / gap.length;
    }
    for (let k = 0; k < gap.length; k++) pos[k] = S.rata + 24 * Math.tanh((gap[k] - tengah) / 150);
    if (pos[S.urut.sort(terjauhDulu)[0]] < PANJANG_LOMBA_PACU6) return;
    Object.assign(S, { fase: 'hasil', hasilT: LAMA_HASIL, hasil: [...S.urut] });
    onHasil(S.hasil);
  }

  function hanyut(dt: number) {
    S.hasilT -= dt;
    for (let k = 0; k < pos.length; k++) pos[k] += 0.3 * LAJU_PACU6 * dt;
    if (S.hasilT > 0) return;
    S.ronde++;
    onHasil(null);
    mulaiRonde();
    S.urut.sort(terjauhDulu);
  }

  const LANGKAH = { hitung, main: berlomba, hasil: hanyut };

  function step(dt: number) {
    if (S.fase === 'siap') return;
    S.waktu += dt;
    LANGKAH[S.fase](dt);
  }

  return { S, step, mulaiRonde };
}
