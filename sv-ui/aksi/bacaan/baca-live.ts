/*
 * Turns chat comments into queued speech, and gifts into reading tickets for their senders. For a
 * comment, the order is to decide, make room, queue, record, then sort by priority. Readings share
 * the run queue with other actions, so trimming and sorting touch only waiting items that carry
 * the reading id. Tickets and last reading times are kept in the bacaan record of the current live
 * notes.
 */
import { kiniMaju } from '../../inti/dasar/jam';
import { ambilKeadaan, ubahKeadaan } from '../../inti/toko';
import type { EventLive, ItemAntrean } from '../../inti/toko/keadaan';
import { antrekanAksi, ID_BACA_KOMENTAR } from '../antrean';
import { catatanLive } from '../jalan/catatan-live';
import { gameLive } from '../jalan/game-live';
import { tulisLogAksi } from '../log';
import { dokSuaraUntukGame } from '../per-game/suara-game';
import { bersihkanSetelanTts, bersihkanTeksBacaan } from '../suara/bicara';
import {
  berikanTiketBacaan,
  bersihkanSetelanBacaan,
  catatKomentarDibaca,
  langkahBacaKomentar,
  putuskanBacaKomentar,
} from './index';

// Comments that are read aloud wait in the run queue like other free runs.

const menungguDibaca = ({ actionId, state }: ItemAntrean): boolean =>
  actionId === ID_BACA_KOMENTAR && state === 'antre';

const prioritasBacaan = ({ action }: ItemAntrean): number => action.prioritas ?? 0;

const setelanSuaraLive = () => dokSuaraUntukGame(ambilKeadaan(), gameLive());

/** A gift buys its sender readings. */
export function beriTiketGift(e: EventLive): void {
  berikanTiketBacaan(bersihkanSetelanBacaan(setelanSuaraLive().komentar), catatanLive().bacaan, e, kiniMaju());
}

/** Who is read first is left out last. */
function buangBacaanTerlama(maks: number): void {
  const menunggu = ambilKeadaan().queue.filter(menungguDibaca);
  // The extra one makes room for the comment about to be queued: with 5 waiting and a limit of 5,
  // one has to go.
  const lebih = menunggu.length - maks + 1;
  if (lebih <= 0) return;
  // The sort is stable, so among equal priorities the one earliest in the queue goes first.
  // Priorities 1, 0, 0 with one too many lose the first 0.
  const buang = new Set(menunggu.toSorted((a, b) => prioritasBacaan(a) - prioritasBacaan(b)).slice(0, lebih));
  ubahKeadaan(({ queue }) => ({ queue: queue.filter((item) => !buang.has(item)) }));
  tulisLogAksi(`Baca komentar: ${lebih} komentar terlama dilewati (antrean bacaan maks ${maks})`, false);
}

/** Sorts the waiting readings by priority; everything else keeps its place. */
function urutkanBacaanPrioritas(): void {
  const { queue } = ambilKeadaan();
  const lama = queue.filter(menungguDibaca);
  const baru = lama.toSorted((a, b) => prioritasBacaan(b) - prioritasBacaan(a));
  // Leaves the state untouched when the order is already right.
  if (baru.every((item, i) => item === lama[i])) return;
  // Only the slots of waiting readings are refilled: action, reading 0, action, reading 2 becomes
  // action, reading 2, action, reading 0.
  ubahKeadaan({ queue: queue.map((item) => (menungguDibaca(item) ? baru.shift()! : item)) });
}

/** Queues the reading of a comment when the streamer's rules let it be read. */
export function antrekanBacaKomentar(e: EventLive): void {
  if (e.t === 'gift') beriTiketGift(e);
  if (e.t !== 'chat') return;
  const { docs, serius } = ambilKeadaan();
  const suara = setelanSuaraLive();
  const setelan = bersihkanSetelanBacaan(suara.komentar);
  const { bacaan } = catatanLive();
  const now = kiniMaju();

  const { aman, maks } = bersihkanSetelanTts(suara.tts);
  const words = docs.kontrol?.data?.moderasi?.words;
  const bersihkan = (teks: string) => bersihkanTeksBacaan(teks, { aman, maks, words });
  // The cleaned text only decides whether anything is left to say; the queued step carries the
  // comment as written.
  const putusan = putuskanBacaKomentar(setelan, e, bacaan, { now, serius: serius !== null, bersihkan });
  if (!putusan.baca) return;

  // Done only after the decision, so a refused comment pushes nobody out.
  buangBacaanTerlama(setelan.antre);
  const { prioritas } = putusan;
  const steps = [langkahBacaKomentar(setelan, putusan)];
  const aksi = { id: ID_BACA_KOMENTAR, name: 'Baca komentar', jalan: 'antre' as const, prioritas, steps };
  const by = e.user?.name || e.user?.handle || '';
  // Stops before recording, so a comment that wasn't queued costs the viewer neither a ticket nor
  // a wait.
  if (!antrekanAksi(aksi, { e, by, gift: 'komentar', sumber: 'gratis', host: false })) return;
  // Uses the same time as the decision, so a ticket that was valid then can't expire in between.
  catatKomentarDibaca(bacaan, putusan, e, now);
  if (prioritas) urutkanBacaanPrioritas();
}
