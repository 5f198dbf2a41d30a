import { setTimeout as tunggu } from 'node:timers/promises';
import { giftBawaan } from '../sv-game/shared/aturan/papan-gift';
import { DAFTAR_TIM, type Tim } from '../sv-game/shared/tim';
import type { Klien } from './live-baris';

export { buatAcak } from '../sv-game/shared/acak';

export interface GiftTim {
  tim: Tim;
  gift: string;
  giftId?: string | number;
  koin: number;
}

/** The first gift of every place of a gift board. */
export const giftDariPapan = (papan: Record<Tim, readonly (readonly Omit<GiftTim, 'tim'>[])[]>): GiftTim[] =>
  DAFTAR_TIM.flatMap((tim) => papan[tim].map(([isi]) => ({ ...isi, tim })));

interface Streak {
  e: Record<string, unknown>;
  tim: Tim;
  unit: number;
  nama: string;
  repeat: number;
}

/**
 * Viewers who give gifts, by default those of the default board, as a reader reports them: some at once, others in streaks that are
 * reported again and again while they grow. It keeps what they have given.
 */
export function buatHujanGift(
  acak: () => number,
  penonton: number,
  daftar: readonly GiftTim[] = giftDariPapan(giftBawaan()),
  namai = (_tim: Tim, nomor: number) => `Penonton ${nomor}`,
) {
  const pilihan = daftar.toSorted((a, b) => a.koin - b.koin);
  const berjalan: Streak[] = [];
  const koin = new Map<string, number>();
  const banyak = { maju: 0, mundur: 0 };
  const koinTim = { maju: 0, mundur: 0 };
  const perHarga = { maju: new Map<number, number>(), mundur: new Map<number, number>() };
  let nomor = 0;

  function mulai(): Streak {
    const { gift, giftId, koin: unit, tim } = pilihan[Math.floor(acak() ** 3 * pilihan.length)];
    const nama = namai(tim, Math.floor(acak() * penonton));
    const user = { id: nama, handle: nama, name: nama };
    return { e: { t: 'gift', gift, giftId, unit, user }, tim, unit, nama, repeat: 0 };
  }

  function lapor(streak: Streak, tambahan: number, lain: Record<string, unknown>) {
    const { tim, unit, nama } = streak;
    streak.repeat += tambahan;
    banyak[tim] += tambahan;
    koinTim[tim] += tambahan * unit;
    perHarga[tim].set(unit, (perHarga[tim].get(unit) ?? 0) + tambahan);
    koin.set(nama, (koin.get(nama) ?? 0) + tambahan * unit);
    return { ...streak.e, ...lain, repeat: streak.repeat, msgId: `m${++nomor}` };
  }

  return {
    koin,
    banyak,
    koinTim,
    perHarga,
    jumlah: () => banyak.maju + banyak.mundur,
    /** The next report. */
    berikut() {
      const n = 1 + Math.floor(acak() * 3);
      if (berjalan.length > 0 && acak() < 0.5) {
        const i = Math.floor(acak() * berjalan.length);
        const end = acak() < 0.3;
        const [streak] = end ? berjalan.splice(i, 1) : [berjalan[i]];
        return lapor(streak, end ? 0 : n, { streak: true, end });
      }
      const baru = mulai();
      if (acak() < 0.5) return lapor(baru, n, { end: true });
      baru.e.groupId = `g${nomor}`;
      berjalan.push(baru);
      return lapor(baru, 1, { streak: true, end: false });
    },
  };
}

/** Five thousand in two minutes. */
export const GIFT_PER_DETIK = 5000 / 120;
/** However long a disturbance takes, a short rain has no more for it. */
const GIFT_PER_BABAK = 50;

/**
 * Lets gifts rain for as long as `selama` takes. What was not answered goes out again, as a reader does it.
 * `babakBaru` starts the next shower, so that none of the disturbances comes after the rain.
 */
export async function hujani(
  klien: Pick<Klien, 'acara'>,
  hujan: ReturnType<typeof buatHujanGift>,
  panjang: boolean,
  selama: (babakBaru: () => void) => Promise<void>,
) {
  let mulai = Date.now();
  let lalu = 0;
  let selesai = false;
  const jatah = () =>
    lalu + Math.min(((Date.now() - mulai) / 1000) * GIFT_PER_DETIK, panjang ? Infinity : GIFT_PER_BABAK);

  function babakBaru() {
    lalu = jatah();
    mulai = Date.now();
  }

  async function kirim() {
    let events: Record<string, unknown>[] = [];
    while (!selesai || events.length > 0) {
      while (!selesai && hujan.jumlah() < jatah()) events.push(hujan.berikut());
      if ((await klien.acara(...events).catch(() => null))?.status === 200) events = [];
      await tunggu(40);
    }
  }
  await Promise.all([kirim(), selama(babakBaru).finally(() => (selesai = true))]);
}
