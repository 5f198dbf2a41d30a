/*
 * Turns live events into short spoken texts and hands them to the phone host one at a time.
 * `bacakanEventHp` checks that this phone may read, builds the text from the account's settings
 * and puts it in a short queue, which a single sending loop empties. The queue and the memory of
 * what was read belong to one live session and start afresh when the session id changes.
 */
import { jepit } from '../../../../sv-game/shared/bersih/saring';
import {
  berikanTiketBacaan,
  bersihkanSetelanBacaan,
  buatKeadaanBacaan,
  catatKomentarDibaca,
  type KeadaanBacaan,
  namaPenontonBaca,
  putuskanBacaKomentar,
  type SetelanBacaan,
} from '../../../aksi/bacaan';
import { dokSuaraUntukGame } from '../../../aksi/per-game/suara-game';
import { bersihkanSetelanTts, bersihkanTeksBacaan, type SetelanTts } from '../../../aksi/suara/bicara';
import { hostHpDukung, modeHp } from '../../../host/info-hp';
import { kiniMaju } from '../../../inti/dasar/jam';
import { muatDok } from '../../../inti/dokumen';
import { ambilKeadaan } from '../../../inti/toko';
import type { EventLive, KeadaanAplikasi } from '../../../inti/toko/keadaan';
import { cekKendaliHp } from '../../../sambungan/live/sesi-hp';
import { GalatPonsel } from './galat';
import type { BacaanHp } from './kontrak';
import { cobaPanggilPonsel, panggilPonsel } from './panggil';

// The phone reads the live aloud with the account's rules and the phone host's voice.

const ANTRE_MAKS = 6;
/** A viewer's gift of one kind is read once in this time. */
const JEDA_GIFT_MS = 5000;
/**
 * One entry more empties the whole map, the newest included, so a gift may then be read again
 * before its 5 seconds are over.
 */
const GIFT_DIINGAT_MAKS = 300;
const JEDA_PENUH_MS = 1500;

export interface SetelanBacaHp {
  tts: SetelanTts;
  komentar: SetelanBacaan;
}

export interface KeadaanBacaHp {
  komentar: KeadaanBacaan;
  /** When each viewer's gifts were last read. */
  gift: Map<string, number>;
}

function setelanBacaHp(keadaan: Pick<KeadaanAplikasi, 'docs'>, game: string): SetelanBacaHp {
  const { tts, komentar } = dokSuaraUntukGame(keadaan, game);
  return { tts: bersihkanSetelanTts(tts), komentar: bersihkanSetelanBacaan(komentar) };
}

const buatKeadaanBacaHp = (): KeadaanBacaHp => ({ komentar: buatKeadaanBacaan(), gift: new Map() });

/** Semitones as the factor that the phone's voice takes. */
export const nadaBacaHp = (pitch = 0): number => jepit(2 ** (pitch / 12), 0.5, 2);

// ---------------------------------------------------------------- what is read

function teksGift(e: EventLive, kini: number, gift: Map<string, number>): string {
  const { id, handle, name } = e.user ?? {};
  // Viewers with no id, handle or name share the key "?", so their gifts of one kind count as one
  // viewer's.
  const kunci = `${id || handle || name || '?'}|${e.gift ?? ''}`;
  // A gift never seen gives an infinite distance and passes. Skipped gifts do not renew the time:
  // of gifts at 0, 3000 and 6000 ms, the first and the third are read.
  if (kini - (gift.get(kunci) ?? Number.NEGATIVE_INFINITY) < JEDA_GIFT_MS) return '';
  gift.set(kunci, kini);
  if (gift.size > GIFT_DIINGAT_MAKS) gift.clear();
  // The number is spoken from 2 on; a missing `repeat` counts as 1.
  const banyak = Math.floor(e.repeat ?? 1);
  return `${namaPenontonBaca(e.user)} kirim ${banyak > 1 ? `${banyak} ` : ''}${e.gift || 'gift'}`;
}

interface OpsiSusun {
  now: number;
  serius: boolean;
  /** The streamer's bad words. */
  words?: readonly string[];
}

/** The text to read for an event, "" for none. */
function susunBacaanHp(
  e: EventLive | null,
  { tts, komentar }: SetelanBacaHp,
  keadaan: KeadaanBacaHp,
  { now, serius, words }: OpsiSusun,
): string {
  if (!e || serius) return '';
  const bersihkan = (teks: string) => bersihkanTeksBacaan(teks, { aman: tts.aman, maks: tts.maks, words });
  switch (e.t) {
    case 'gift':
      // Comes before the check of `tts.aktif`, so a gift counts for the comment rules even when
      // gifts are not read aloud.
      berikanTiketBacaan(komentar, keadaan.komentar, e, now);
      return tts.aktif ? bersihkan(teksGift(e, now, keadaan.gift)) : '';
    case 'donasi': {
      if (!tts.aktif || e.tts !== true) return '';
      // A hashtag becomes a space, not nothing, so that the words around it do not run together.
      const isi = bersihkan((e.komentar ?? e.text ?? '').replace(/#\S*/g, ' '));
      return bersihkan(`${namaPenontonBaca(e.user)} donasi. ${isi}`);
    }
    case 'chat': {
      // `tts.aktif` is not asked here: whether a comment is read is decided by the comment
      // settings.
      const putusan = putuskanBacaKomentar(komentar, e, keadaan.komentar, { now, serius, bersihkan });
      if (!putusan.baca) return '';
      catatKomentarDibaca(keadaan.komentar, putusan, e, now);
      return bersihkan(putusan.teks);
    }
    default:
      return '';
  }
}

// ---------------------------------------------------------------- handing it to the host

let antrean: BacaanHp[] = [];
/**
 * Keeps a second loop from starting while one is waiting for the host, which would send texts side
 * by side.
 */
let mengirim = false;

async function kirimAntreanBacaHp(): Promise<void> {
  if (mengirim) return;
  mengirim = true;
  while (antrean.length > 0) {
    // Remembers which array the text came from. If the live ends or changes during the call,
    // `antrean` is a new array, and a text put back into the old one is never sent.
    const milik = antrean;
    const bacaan = milik.shift()!;
    try {
      await panggilPonsel('bacakan', bacaan);
    } catch (galat) {
      const kode = galat instanceof GalatPonsel ? galat.kode : '';
      if (kode === 'terlalu_besar') {
        // The host is full, so the text goes back to the front and is tried again after the pause.
        // With six newer ones already waiting it is dropped.
        if (milik.length < ANTRE_MAKS) milik.unshift(bacaan);
        await new Promise((selesai) => setTimeout(selesai, JEDA_PENUH_MS));
      } else if (kode === 'perintah_tidak_dikenal' || kode === 'tidak_ada') antrean = [];
    }
  }
  mengirim = false;
}

let sesiDibaca = '';
let keadaanBaca = buatKeadaanBacaHp();

/** Reads a live event aloud when this phone controls the live and the account's rules allow it. */
export function bacakanEventHp(e: EventLive): void {
  const keadaan = ambilKeadaan();
  if (!modeHp || !hostHpDukung('bacakan') || !cekKendaliHp(keadaan)) return;
  const { session, docs, live, serius } = keadaan;
  if (session!.id !== sesiDibaca) {
    sesiDibaca = session!.id;
    keadaanBaca = buatKeadaanBacaHp();
    antrean = [];
  }
  // Without the voice settings nothing can be decided, so the event is dropped, not kept for
  // later; loading is asked for so that later events can be read.
  if (!docs.suara?.data) {
    if (docs.suara?.state !== 'memuat') muatDok('suara');
    if (!docs.kontrol) muatDok('kontrol');
    return;
  }
  const setelan = setelanBacaHp(keadaan, live.game);
  const words = docs.kontrol?.data?.moderasi?.words;
  const teks = susunBacaanHp(e, setelan, keadaanBaca, { now: kiniMaju(), serius: serius !== null, words });
  if (!teks) return;
  const { rate, pitch, vol } = setelan.tts;
  // The host takes factors: a `pitch` of 12 semitones becomes 2, and a `vol` of 80 becomes 0.8.
  antrean.push({ teks, kecepatan: rate, nada: nadaBacaHp(pitch), volume: jepit(vol / 100, 0, 1) });
  if (antrean.length > ANTRE_MAKS) antrean.shift();
  // Not awaited. If a loop is already running, this returns at once and that loop picks up the new
  // text.
  kirimAntreanBacaHp();
}

/** The live is over. */
export function hentikanBacaanHp(): void {
  // A new array, not an emptied one, so that the sending loop can tell its text belongs to the
  // past.
  antrean = [];
  if (hostHpDukung('bacaBerhenti')) cobaPanggilPonsel('bacaBerhenti');
}
