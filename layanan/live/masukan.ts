import {
  type Bentuk,
  bentuk,
  boolean,
  bulat,
  type Medan,
  opsional,
  pecahan,
  pilihan,
  teks,
} from '../../sv-game/shared/bersih/bentuk';
import { keRekam } from '../../sv-game/shared/bersih/saring';
import { type DataPenonton, type EventLive, JENIS_EVENT } from '../../sv-game/shared/live/event';

const BANYAK = { min: 0, maks: 1_000_000_000 };

const PENONTON: Bentuk<DataPenonton> = bentuk({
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

/** The fields that each kind of event may bring; everything else is dropped. */
const MEDAN: Record<string, Medan<unknown>> = {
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

/** An event from a reader or the simulator, cleaned; null when it is none that a live can have. */
export function bersihkanEvent(masuk: unknown): EventLive | null {
  const rekam = keRekam(masuk);
  const t = pilihan(['', ...JENIS_EVENT], '')(rekam.t);
  if (t === '' || t === 'timer') return null;
  const e: EventLive = { t };
  for (const [nama, isi] of Object.entries(MEDAN)) {
    const nilai = Object.hasOwn(rekam, nama) ? isi(rekam[nama]) : undefined;
    if (nilai !== undefined) Object.assign(e, { [nama]: nilai });
  }
  if (t === 'viewers') return e;
  const user = PENONTON.bersihkan(rekam.user);
  user.id ||= user.handle || user.name;
  user.name ||= user.handle;
  // Without anybody who did it, an event can belong to no team and no board.
  return user.id ? { ...e, user } : null;
}
