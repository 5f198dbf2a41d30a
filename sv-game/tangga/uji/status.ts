import { bulatkan } from '../../shared/bersih/saring';
import { keadaanTangga as S } from '../keadaan';

export const NAMA_PENGUJI = 'Penguji';

/** The test hooks tell their numbers with two decimals. */
export const dua = (nilai: number): number => bulatkan(nilai, 2);

/** What the test hooks of both versions tell of the round. */
export const statusRonde = () => ({
  ...{ pos: dua(S.pos), win: S.win, ronde: S.ronde, wall1: dua(S.tembok[1].hp), wall2: dua(S.tembok[2].hp) },
  ...{ countdown: S.hitung.aktif ? S.hitung.angka : null, fps: S.fps },
});
