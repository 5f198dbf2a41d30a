import { bacaHp, simpanHp } from '../../host/simpanan-hp';
import { simpananLokal } from '../../inti/dasar/simpanan-lokal';
import { penyimpananSesi } from '../../kit/hp/sesi-masuk';

// What the first steps on this phone have settled. A leaf: the shell reads it before any screen is loaded.

/** The phone's set-up (permissions) is done. */
export const hpSudahSiap = (): boolean => bacaHp('siap') === '1';
export const tandaiHpSiap = (siap: boolean): void => simpanHp('siap', siap ? '1' : '');

/** Whether TikTok offers "Game seluler" on this phone, as the streamer answered. */
const JAWABAN_GAME_SELULER = ['ada', 'tidak', 'belum'] as const;
export type JawabanGameSeluler = (typeof JAWABAN_GAME_SELULER)[number];

export const jawabanGameSeluler = (): JawabanGameSeluler | '' =>
  JAWABAN_GAME_SELULER.find((satu) => satu === bacaHp('gameseluler')) ?? '';

export function simpanJawabanGameSeluler(jawaban: JawabanGameSeluler): void {
  if (JAWABAN_GAME_SELULER.includes(jawaban)) simpanHp('gameseluler', jawaban);
}

const KUNCI_LEWATI = 'sv_hp_lewati_tiktok';

/** The TikTok step was put off for this browsing session. */
export const tiktokDilewati = (): boolean => penyimpananSesi.get(KUNCI_LEWATI) === '1';
export const tandaiTiktokDilewati = (): void => penyimpananSesi.set(KUNCI_LEWATI, '1');

const KUNCI_PANDUAN_DIBACA = 'hpPanduanDibaca';

/** The help screen has been opened by somebody who was signed in. */
export const panduanDibaca = (): boolean => simpananLokal.get<unknown>(KUNCI_PANDUAN_DIBACA, false) === true;
export const tandaiPanduanDibaca = (): void => simpananLokal.set(KUNCI_PANDUAN_DIBACA, true);
