import { buatAcak } from '../../sv-game/shared/acak';
import type { DataPenonton, EventLive } from '../../sv-game/shared/live/event';
import { DAFTAR_TIM } from '../../sv-game/shared/tim';
import { DAFTAR_GIFT } from '../gift';

const NAMA = [
  'Sari',
  'Budi',
  'Ayu',
  'Joko',
  'Rina',
  'Dedi',
  'Wati',
  'Agus',
  'Putri',
  'Eko',
  'Lina',
  'Hadi',
  'Tono',
  'Mega',
];
const JULUKAN = ['Ceria', 'Gaspol', 'Santai', 'Bandung', 'Medan', 'Solo', 'Kece', 'Jago', 'Manis', 'Sultan', 'Subuh'];
const OBROLAN = ['gas terus kak!', 'hadir', 'semangat', 'wkwkwk', 'ayo dorong', 'keren'];

/** Weights of what viewers do in a busy live. */
const CAMPURAN: [EventLive['t'], number][] = [
  ['like', 64],
  ['chat', 22],
  ['gift', 5],
  ['join', 4],
  ['follow', 3],
  ['share', 1.8],
  ['donasi', 0.2],
  ['viewers', 0.5],
];

/** Every gift brings as many coins in all: a Rose comes a hundred times as often as a gift of 100 coins. */
const GIFT = DAFTAR_GIFT.map((gift) => [gift, 1 / gift.coin] as const);

/** Tells how many whole events have come due, however slow their pace is. */
export function buatTakaran() {
  let utang = 0;
  return (perDetik: number, ms: number) => {
    utang += (perDetik * ms) / 1000;
    const banyak = Math.floor(utang);
    utang -= banyak;
    return banyak;
  };
}

/**
 * A seeded stream of events as a busy live has them: many likes, cheap gifts in streaks, a rare big one. `kata` gives the
 * words with which viewers take part in the running game; a third of the comments are such.
 */
export function buatRamai(benih = 1, penonton = 500, kata: () => readonly string[] = () => DAFTAR_TIM) {
  let nomor = 0;
  const acak = buatAcak(benih);
  const pilih = <T>(daftar: readonly T[]) => daftar[Math.floor(acak() * daftar.length)];

  function siapa(): Partial<DataPenonton> {
    // A few viewers do most of the work.
    const i = Math.floor(acak() ** 2 * penonton);
    const name = `${NAMA[i % NAMA.length]} ${JULUKAN[Math.floor(i / NAMA.length) % JULUKAN.length]} ${i}`;
    return { id: `sim-${i}`, handle: `sim.${i}`, name, follower: i % 2 === 0, mod: i === 0 };
  }

  function timbang<T>(daftar: readonly (readonly [T, berat: number])[]): T {
    let sisa = acak() * daftar.reduce((n, [, berat]) => n + berat, 0);
    for (const [isi, berat] of daftar) {
      sisa -= berat;
      if (sisa < 0) return isi;
    }
    return daftar[0][0];
  }

  return function berikut(): EventLive {
    const t = timbang(CAMPURAN);
    if (t === 'viewers') return { t, count: penonton - Math.floor(acak() * 50) };
    const e = { t, user: siapa() as DataPenonton, msgId: `${benih}-${++nomor}` };
    if (t === 'like') return { ...e, count: 1 + Math.floor(acak() * 15) };
    if (t === 'chat') return { ...e, text: pilih(acak() < 1 / 3 ? kata() : OBROLAN) };
    if (t === 'donasi') return { ...e, rp: 5000 * (1 + Math.floor(acak() * 10)), text: 'semangat kak' };
    if (t !== 'gift') return e;
    const gift = timbang(GIFT);
    const repeat = gift.coin <= 10 ? 1 + Math.floor(acak() ** 3 * 20) : 1;
    return { ...e, gift: gift.name, giftId: Number(gift.id), img: gift.img, unit: gift.coin, repeat, end: true };
  };
}
