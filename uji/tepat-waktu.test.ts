/*
 * Measures how late gifts take effect when one arrives every half second for an hour, in game
 * cores run without a page. Each row opens a core behind the same small interface: take an action,
 * step the time, tell the progress so far. The test first lets a single gift run out to learn its
 * worth, then reads from the growing total which gift has just been finished. This needs gifts of
 * equal worth, so the same Rose is sent throughout.
 */
import { expect, it } from 'vitest';
import { cariAturan } from '../layanan/live/daftar-game';
import { buatIntiDuaKubu } from '../sv-game/lomba/dua-kubu/inti';
import { buatIntiKualibelanga } from '../sv-game/lomba/kualibelanga/inti';
import { buatIntiPacu3 } from '../sv-game/lomba/pacu3/inti';
import { buatIntiPentoldaki } from '../sv-game/pentoldaki/inti';
import { type BusGift, buatBusGift } from '../sv-game/runtime/bus-gift';
import { keRekam, type Rekam } from '../sv-game/shared/bersih/saring';
import { masukanDariAksi } from '../sv-game/shared/dua-kubu';
import type { PesanAksi } from '../sv-game/shared/live/pesan';
import { METER_PER_KOIN } from '../sv-game/shared/tanjakan';
import { buatIntiTangga } from '../sv-game/tangga/inti/klasik';
import { buatIntiMelayang } from '../sv-game/tangga/inti/melayang';
import { buatInti as buatIntiTanjakan } from '../sv-game/tanjakan/inti/bantu-uji';
import { buatIntiZombi } from '../sv-game/zombi/inti';
import { bukaBendungan, bukaPacu } from './inti-sungai';

/** Seconds between two senders, and how many come in an hour. */
const SELANG = 0.5;
const BANYAK = 7200;
const ROSE = { gift: 'Rose', giftId: 5655, koin: 1 };

type Aksi = Pick<PesanAksi, 'kind' | 'koin' | 'km' | 'kg' | 'ev'> & { n: number; by: string };

/** A core without its page. */
interface Permainan {
  /** Steps a second. */
  hz: number;
  terima(aksi: Aksi): void;
  langkah(dt: number): void;
  /** How much the gifts have moved since the live began. Where none waits for another, how much has begun to move. */
  sudah(): number;
}

type Baris = [game: string, aturan: object, buka: (aturan: Rekam) => Permainan];

/**
 * Spreads an action over the positional arguments of the bus; km is not handed on.
 */
const keBus =
  (bus: BusGift) =>
  ({ kind, n, by, ev, koin, kg }: Aksi) =>
    bus.ingest(kind, n, by, ev, '', koin, kg);

const tangga = (versi: string, buat: typeof buatIntiTangga): Baris => [
  'tangga',
  { versi },
  (aturan) => {
    const { S, terimaGift, langkah } = buat({ aturan });
    return { hz: 60, terima: terimaGift, langkah, sudah: () => S.akun.alirNaik + S.akun.alirTurun };
  },
];

const lomba = (game: string, buat: typeof buatIntiKualibelanga | typeof buatIntiPacu3): Baris => [
  game,
  {},
  (aturan) => {
    const { S, terimaGift, langkah } = buat({ aturan });
    return { hz: 60, terima: terimaGift, langkah, sudah: () => S.akun.alirMaju + S.akun.alirMundur };
  },
];

const duaKubu = (game: string): Baris => [
  game,
  { cara: 'duakubu' },
  ({ duakubu }) => {
    const { S, terima, langkah } = buatIntiDuaKubu(keRekam(duakubu));
    const sudah = () => S.akun.alir.maju + S.akun.alir.mundur;
    return { hz: 60, terima: (aksi) => void terima(masukanDariAksi(aksi)), langkah, sudah };
  },
];

const GAME: Baris[] = [
  [
    'tanjakan',
    {},
    (aturan) => {
      const { inti, bus, main, S, G } = buatIntiTanjakan();
      inti.atur({ aturan });
      // Pushes of both directions count by their size, so a forward and a backward one do not
      // cancel out. Those set aside in S.bawa belong to the sum too.
      const belum = () =>
        [...S.pushes, ...(S.bawa?.pushes ?? [])].reduce((jumlah, { m }) => jumlah + Math.abs(m), 0) / G.FISIK;
      let sudah = 0;
      return {
        hz: 60,
        terima: keBus(bus),
        langkah(dt) {
          // Taken before the step, which may begin a new round. In such a step only the change in
          // waiting metres is added: 40 before and 40 after give 0, while 25 after give -15, so a
          // lost push pulls the total down.
          const { ronde, diterapkan } = S;
          const sebelum = belum();
          main(dt);
          // All pushes share the car's highest speed, and what they have not moved must go on in the next round.
          sudah += S.ronde === ronde ? METER_PER_KOIN * (S.diterapkan - diterapkan) : belum() - sebelum;
        },
        sudah: () => sudah,
      };
    },
  ],
  tangga('lama', buatIntiTangga),
  tangga('melayang', buatIntiMelayang),
  lomba('kualibelanga', buatIntiKualibelanga),
  lomba('pacu3', buatIntiPacu3),
  duaKubu('kualibelanga'),
  duaKubu('pacu3'),
  [
    'zombi',
    {},
    (aturan) => {
      const bus = buatBusGift();
      const inti = buatIntiZombi({ aturan });
      return {
        hz: 60,
        terima: keBus(bus),
        langkah(dt) {
          // The bus is emptied before the step, so a gift can act in the very step that follows
          // its arrival.
          inti.terima(bus.drain());
          inti.langkah(dt, { geser: 0, lompat: false, aktif: false });
          inti.kuras();
        },
        sudah: () => inti.S.mJalan,
      };
    },
  ],
  [
    'pentoldaki',
    {},
    (aturan) => {
      const bus = buatBusGift();
      const inti = buatIntiPentoldaki({ aturan });
      return {
        hz: 60,
        terima: keBus(bus),
        langkah(dt) {
          inti.terima(bus.drain());
          inti.langkah(dt);
          inti.kuras();
        },
        sudah: () => inti.S.akun.mJalan.maju + inti.S.akun.mJalan.mundur,
      };
    },
  ],
  [
    'bendungan',
    {},
    (aturan) => {
      const { bus, inti } = bukaBendungan(aturan);
      // The step function is called without its object, so it must not rely on "this".
      return { hz: 120, terima: keBus(bus), langkah: inti.step, sudah: () => inti.S.diterapkan };
    },
  ],
  [
    'pacu',
    {},
    (aturan) => {
      const { bus, inti } = bukaPacu(aturan);
      return { hz: 120, terima: keBus(bus), langkah: inti.step, sudah: () => inti.S.diterapkan };
    },
  ],
];

it.each(GAME)(
  '%s %j: of an hour of steady giving no gift acts a minute late, and nothing is lost',
  { timeout: 240_000 },
  (game, aturan, buka) => {
    // The row's rules go over the default settings and through the game's own cleaner, so the core
    // gets rules in the form that the settings message carries.
    const aturanGame = cariAturan(game);
    const setelan = keRekam(aturanGame?.bawaan());
    const cara = aturanGame?.main(
      aturanGame.bersihkan({ ...setelan, aturan: { ...keRekam(setelan.aturan), ...aturan } }),
    );
    const [atur] = cara?.pesanSetelan().flatMap((pesan) => (pesan.t === 'tn_atur' ? pesan.aturan : [])) ?? [];
    const aksi = cara?.gift(ROSE, cara.timGift(ROSE) || 'maju') ?? [];

    const { hz, terima, langkah, sudah } = buka(keRekam(atur));
    function jalan(detik: number) {
      for (let i = detik * hz; i > 0; i--) langkah(1 / hz);
    }
    // The names repeat after 500 senders. Fields of the action itself win over n and by, as they
    // are spread last.
    function kirim(nomor: number) {
      for (const satu of aksi) terima({ n: 1, by: `Penonton ${nomor % 500}`, ...satu });
    }

    jalan(20);
    kirim(0);
    jalan(30);
    // The worth of one gift, the measure for all that follows. Were it 0, the last division would
    // give NaN and the test would fail.
    const nilai = sudah();
    let selesai = 1;
    let terlama = 0;
    // After the last gift up to 599 more turns, about five minutes, are left for what is still
    // waiting.
    for (let i = 1; selesai <= BANYAK && i < BANYAK + 600; i++) {
      if (i <= BANYAK) kirim(i);
      jalan(SELANG);
      // The gift sent before the loop adds the 1. With a worth of 10, gift 3 is done once the
      // total passes 39.99; the 0.01 allows for rounding.
      while (selesai <= BANYAK && sudah() > nilai * (selesai + 1) - 0.01) {
        // Counted from the start of the turn that sent the gift to the end of this one: gift 5
        // done in turn 8 took 0.5 * (8 + 1 - 5) = 2 seconds.
        terlama = Math.max(terlama, SELANG * (i + 1 - selesai++));
      }
    }
    // Fails on a lost gift as on one counted twice. It also covers gifts that never finished,
    // which terlama does not include.
    expect(sudah() / nilai).toBeCloseTo(BANYAK + 1);
    expect(terlama).toBeLessThan(60);
  },
);
