import {
  type Bentuk,
  bentuk,
  boolean,
  bulat,
  daftar,
  type Medan,
  opsional,
  pecahan,
  pilihan,
  teks,
} from '../bersih/bentuk';
import { adalahRekam, keRekam } from '../bersih/saring';
import { type DataPenonton, type EventLive, JENIS_EVENT, type JenisEvent } from './event';
import type { TabelDari } from './pesan';

const BANYAK = { min: 0, maks: 1_000_000_000 };

/** Any value in, a complete viewer out. */
export const PENONTON: Bentuk<DataPenonton> = bentuk({
  id: teks('', 64),
  handle: teks('', 64),
  name: teks('', 80),
  avatar: teks('', 600),
  lv: bulat(0, BANYAK),
  fans: bulat(0, BANYAK),
  fansName: teks('', 60),
  mod: boolean(false),
  sub: boolean(false),
  follower: boolean(false),
  rank: bulat(0, { min: 0, maks: 3 }),
  team: pilihan(['', 'maju', 'mundur'], ''),
});

const angka: Medan<number | undefined> = opsional(bulat(0, BANYAK));
const tulisan = (batas: number) => opsional(teks('', batas));
const benar = opsional(boolean(false));

/** What a reader of the live may tell of an event. */
export const MEDAN_PEMBACA: TabelDari<EventLive> = {
  gift: tulisan(60),
  giftId: angka,
  img: tulisan(600),
  repeat: angka,
  run: angka,
  unit: angka,
  koin: angka,
  streakId: tulisan(80),
  text: tulisan(1000),
  count: angka,
  rp: angka,
  rpAsli: angka,
  kode: tulisan(20),
  tts: benar,
  msgId: tulisan(80),
  groupId: tulisan(80),
  end: benar,
  streak: benar,
  at: opsional(pecahan(0, { min: 0, maks: 9e15 })),
  src: tulisan(20),
};

/** What the service adds to it. */
const MEDAN_LAYANAN: TabelDari<EventLive> = {
  ...MEDAN_PEMBACA,
  giftId: (masuk) => (typeof masuk === 'string' ? teks('', 60)(masuk) : angka(masuk)),
  // Coins of a whole streak, not of one gift.
  koin: opsional(bulat(0, { min: 0, maks: 1e12 })),
  komentar: tulisan(1000),
  status: tulisan(20),
  first: benar,
  alert: benar,
  actionId: tulisan(80),
  trId: tulisan(80),
};

export const jenisEvent = (masuk: unknown): JenisEvent | '' => pilihan(['', ...JENIS_EVENT], '')(keRekam(masuk).t);

/** The fields that the record has and the table knows. */
export function bacaMedan(masuk: unknown, medan: TabelDari<EventLive>): Partial<EventLive> {
  const rekam = keRekam(masuk);
  const hasil: Record<string, unknown> = {};
  for (const [nama, isi] of Object.entries(medan)) {
    const nilai = Object.hasOwn(rekam, nama) ? isi(rekam[nama]) : undefined;
    if (nilai !== undefined) hasil[nama] = nilai;
  }
  return hasil;
}

/** An event as the service sends it; null when it is none. */
export function bersihkanEventLayanan(masuk: unknown): EventLive | null {
  const t = jenisEvent(masuk);
  if (t === '') return null;
  const e: EventLive = { t, ...bacaMedan(masuk, MEDAN_LAYANAN) };
  const { user } = keRekam(masuk);
  if (!adalahRekam(user)) return e;
  e.user = PENONTON.bersihkan(user);
  // A viewer whose name was masked keeps the real one beside it.
  if (adalahRekam(user.asli)) {
    const { handle, name } = PENONTON.bersihkan(user.asli);
    e.user.asli = { handle, name };
  }
  return e;
}

const hitungan = bulat(0, { min: 0, maks: 1e15 });

/** One row of the gift feed. */
export const BARIS_FEED = bentuk({
  at: hitungan,
  src: teks(''),
  who: teks('', 80),
  handle: teks(''),
  gift: teks(''),
  repeat: hitungan,
  koin: hitungan,
  status: teks(''),
  fx: teks('', 200),
  flags: daftar((masuk) => teks('')(masuk) || null, 20),
});

export type BarisFeed = ReturnType<typeof BARIS_FEED.bersihkan>;
