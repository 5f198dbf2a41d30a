/*
 * Keeps a ledger of a live and makes up the events to fill it. The generator yields a stream with
 * gaps, repeats and wrong order; `catat` takes one event at a time and adds it to maps keyed by
 * viewer, gift or streak, so that its totals can serve as the expected ones. A ledger remembers
 * the messages and streaks it has seen, so one is needed for each live.
 */
import { DAFTAR_GIFT } from '../layanan/gift';
import type { EventLive } from '../sv-game/shared/live/event';

export interface Akun {
  id: string;
  nama: string;
  handle: string;
}

type Peta<T> = Map<string, T>;

/** Rupiah of a donation that count as one coin, until the streamer sets something else. */
const RP_KOIN = 100;

/** What one live has brought in, counted from its events alone. */
export function buatPembukuan() {
  // Coins of gifts only; those of donations go to `dukungan` alone.
  const pemberi: Peta<Akun & { koin: number; gifts: number }> = new Map();
  const donatur: Peta<Akun & { count: number; rp: number }> = new Map();
  /** The coins that a viewer's gifts and donations have counted for in the game. */
  const dukungan: Peta<number> = new Map();
  const gift: Peta<number> = new Map();
  const hitung = { gifts: 0, koin: 0, like: 0, komentar: 0, penontonPuncak: 0 };
  const dilihat = new Set<unknown>();
  // The highest `repeat` counted so far in each streak.
  const streak: Peta<number> = new Map();

  function catat({ t, msgId, groupId = '', user, unit = 0, repeat = 0, count = 0, rp = 0, ...e }: EventLive) {
    // A message that is delivered twice counts once.
    if (dilihat.has(msgId)) return;
    dilihat.add(msgId);
    if (t === 'like') hitung.like += count;
    if (t === 'chat') hitung.komentar++;
    if (t === 'viewers') hitung.penontonPuncak = Math.max(hitung.penontonPuncak, count);
    // Viewer counts come without a user and are done here.
    if (!user) return;
    const siapa = { id: user.id, nama: user.name, handle: user.handle };
    const dukung = (koin: number) => dukungan.set(user.id, (dukungan.get(user.id) ?? 0) + koin);
    if (t === 'donasi') {
      const lama = donatur.get(user.id);
      donatur.set(user.id, { ...siapa, count: (lama?.count ?? 0) + 1, rp: (lama?.rp ?? 0) + rp });
      // 10,000 rupiah add 100 coins.
      dukung(rp / RP_KOIN);
    }
    // `repeat` is the streak's running total, so only its growth counts: 3, 7 and a late 5 add 3,
    // 4 and nothing.
    const baru = t === 'gift' ? repeat - (streak.get(groupId) ?? 0) : 0;
    if (baru <= 0) return;
    // A gift without a group leaves no trace here, so the next one counts in full again.
    if (groupId) streak.set(groupId, repeat);
    const lama = pemberi.get(user.id);
    pemberi.set(user.id, { ...siapa, koin: (lama?.koin ?? 0) + baru * unit, gifts: (lama?.gifts ?? 0) + baru });
    dukung(baru * unit);
    gift.set(e.gift ?? '', (gift.get(e.gift ?? '') ?? 0) + baru);
    hitung.gifts += baru;
    hitung.koin += baru * unit;
  }
  return { pemberi, donatur, dukungan, gift, hitung, catat };
}

const GIFT = DAFTAR_GIFT.filter(({ coin }) => coin < 500);

/**
 * A stretch of a live as a reader reports it: viewers of few names, with streaks that are broken up, repeated, late and
 * out of order.
 */
export function buatBabak(acak: () => number, awalan: string, akun: (nomor: number) => Akun, banyak: number) {
  const antre: { tempat: number; e: EventLive }[] = [];
  let nomor = 0;
  const bulat = (n: number) => Math.floor(acak() * n);
  // An event moves back by up to 20 places: one from 10 with a shift of 18 lands behind one from
  // 12 with a shift of 3. An `msgId` in `e` replaces the numbered one.
  const taruh = (i: number, e: object) =>
    antre.push({ tempat: i + acak() * 20, e: { msgId: `${awalan}-${++nomor}`, ...e } as EventLive });
  for (let i = 0; i < banyak; i++) {
    const { id, nama: name, handle } = akun(bulat(30));
    const user = { id, name, handle };
    const nasib = acak();
    if (nasib < 0.2) taruh(i, { t: 'like', user, count: 1 + bulat(15) });
    else if (nasib < 0.35) taruh(i, { t: 'chat', user, text: ['maju', 'mundur', 'hadir'][bulat(3)] });
    else if (nasib < 0.4) taruh(i, { t: 'viewers', count: 100 + bulat(900) });
    else if (nasib < 0.5) taruh(i, { t: 'donasi', user, rp: 1000 * (1 + bulat(60)), text: 'semangat' });
    else {
      const { id: giftId, name: gift, coin: unit } = GIFT[bulat(GIFT.length)];
      const e = { t: 'gift', user, gift, giftId: Number(giftId), unit, streak: true, groupId: `${awalan}-g${i}` };
      const panjang = 1 + bulat(12);
      for (let repeat = 1; repeat <= panjang; repeat++) {
        const akhir = repeat === panjang;
        // Steps in between may be lost, but the last is always sent, so the ledger reaches
        // `panjang` in whatever order they arrive: 4, 1, 3 count as 4, 0, 0.
        if (!akhir && acak() < 0.4) continue;
        const msgId = `${e.groupId}-${repeat}`;
        // One step in five is sent twice under the same `msgId`, each copy at a place of its own.
        for (let kali = acak() < 0.2 ? 2 : 1; kali > 0; kali--) taruh(i, { ...e, repeat, end: akhir, msgId });
      }
    }
  }
  return antre.sort((a, b) => a.tempat - b.tempat).map(({ e }) => e);
}
