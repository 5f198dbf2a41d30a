/*
 * Runs the zombie core with its action cards and event handler, while world, camera and sound do
 * nothing. Gifts go onto the bus; a step drains it into the core, advances the core, hands its
 * events to the handler and then updates the cards. The cards write into plain elements, from
 * which the names shown are read back. A potret holds the core's state and the unread cards, and
 * both are restored before the card elements are looked up.
 */
import { buatBusGift } from '../../../sv-game/runtime/bus-gift';
import { keRekam } from '../../../sv-game/shared/bersih/saring';
import { DAFTAR_TIM_ZOMBI, meterGiftZombi } from '../../../sv-game/shared/zombi';
import { lanjutkanJedaZombi } from '../../../sv-game/zombi/game/gift';
import { buatPenanganKejadian, type OpsiKejadian } from '../../../sv-game/zombi/game/kejadian';
import type { PentasZombi } from '../../../sv-game/zombi/game/tipe';
import { buatKartuAksiZombi } from '../../../sv-game/zombi/hud/kartu';
import { buatIntiZombi } from '../../../sv-game/zombi/inti';
import type { BarisMomen, Sebutan } from '../permainan';

/** Whatever is called of it does nothing, but for what `isi` has. */
const diam = <T>(isi: object = {}): T =>
  new Proxy(isi, { get: (punya, nama) => Reflect.get(punya, nama) ?? (() => undefined) }) as T;

/**
 * Holds what `bacaKartu` reads of a card, and the children through which it finds the texts.
 */
interface El {
  className: string;
  textContent: string;
  dataset: { keadaan: string };
  isi: El[];
  /** Another one each time it is shown anew. */
  kartu: object;
}

/** An element of an upright phone's page that knows what is written into it. */
function buatEl(): El {
  let keadaan = 'mati';
  const el = {
    isi: [] as El[],
    kartu: {},
    ...{ className: '', textContent: '', clientWidth: 390, clientHeight: 844, complete: true, naturalWidth: 1 },
    ...{ style: diam(), classList: diam() },
    dataset: {
      get keadaan() {
        return keadaan;
      },
      // A card's element is used again, so its identity is renewed when it goes to 'mati'. Other
      // states, 'keluar' among them, keep the identity of the current showing.
      set keadaan(baru) {
        keadaan = baru;
        if (baru === 'mati') el.kartu = {};
      },
    },
    appendChild(anak: El) {
      el.isi.push(anak);
      return anak;
    },
  };
  // The proxy has no set trap, so class names and texts written to it land in `el` and can be read
  // back. Any other member answers as a function that does nothing.
  return diam(el);
}

const HALAMAN = {
  document: { createElement: buatEl },
  // Has to be an ordinary function, as `new` refuses arrows and shorthand methods; the element it
  // returns becomes the result of `new`.
  Image: function Image() {
    return buatEl();
  },
  getComputedStyle: () => ({}),
  addEventListener() {},
};

/** Lets the cards find a page, and leaves none behind for other games. */
function diHalaman<T>(kerja: () => T): T {
  // Noted before the page is put in, so that `finally` can bring the former values back even after
  // an error.
  const luar = Object.fromEntries(Object.keys(HALAMAN).map((nama) => [nama, Reflect.get(globalThis, nama)]));
  Object.assign(globalThis, HALAMAN);
  try {
    return kerja();
  } finally {
    Object.assign(globalThis, luar);
  }
}

/**
 * Counts the element itself, too, and compares whole class names, so 'zb-petak' does not match a
 * longer name that begins with it.
 */
const cari = (el: El, kelas: string): El[] => [
  ...(el.className.split(' ').includes(kelas) ? [el] : []),
  ...el.isi.flatMap((anak) => cari(anak, kelas)),
];

/**
 * A card that is leaving no longer counts as shown. Its digits make the count, '×25' giving 25,
 * and a text without digits counts as 1.
 */
function bacaKartu(el: El): Sebutan[] {
  const { keadaan, jenis = 'pita' } = el.dataset as { keadaan: string; jenis?: string };
  const [siapa] = cari(el, 'zb-siapa');
  const [jumlah] = cari(el, 'zb-jumlah');
  // Likes have cards of another kind.
  if (!jumlah || keadaan === 'mati' || keadaan === 'keluar') return [];
  return [
    { tempat: jenis, kartu: el.kartu, nama: siapa.textContent, n: Number(jumlah.textContent.replace(/\D/g, '')) || 1 },
  ];
}

export const BARIS: BarisMomen = {
  game: 'zombi',
  buka(aturan, potret) {
    const bus = buatBusGift();
    const inti = buatIntiZombi({ aturan });
    const { S } = inti;
    const akar = buatEl();
    const splash = diHalaman(() => buatKartuAksiZombi(akar as never, { gambar: () => '/stiker.webp' }));
    // `mulai` has to answer with an object; other calls may answer undefined.
    const aksi = diam({ mulai: () => ({}) });
    const pentas = {
      ...{ S, splash, aksi: { lapar: aksi, kebun: aksi } },
      ...{ dunia: diam(), hud: diam(), kamera: diam(), pendukung: diam(), suara: null },
      avatar: diam({ dari: () => '' }),
    };
    const tangani = buatPenanganKejadian(pentas as unknown as PentasZombi, {
      ...{ lakon: diam(), kepulan: diam(), saatAkhir() {} },
      saatRonde: splash.akhiriJeda,
    } satisfies OpsiKejadian);
    const { S: lama, kartu: menunggu } = keRekam(potret);
    // When the core does not take the potret, neither the pause nor the waiting cards are
    // restored, so the cards cannot disagree with the state.
    if (inti.dariPotret(lama)) {
      diHalaman(() => {
        lanjutkanJedaZombi(pentas as unknown as PentasZombi);
        splash.pulih(menunggu);
      });
    }
    // Looked up once, after the HUD has made them. A later showing is told apart by its `kartu`
    // object, not by a new element.
    const kartu = ['zb-adegan', 'zb-petak'].flatMap((kelas) => cari(akar, kelas));
    const meter = (daftar: readonly { m: number }[]) => daftar.reduce((jumlah, { m }) => jumlah + m, 0);

    return {
      hz: 60,
      terima: ({ kind, n, by, ev, av, koin, kg }) => bus.ingest(kind, n, by, ev, av, koin, kg),
      langkah(dt) {
        inti.terima(bus.drain());
        // Nobody steers: the core moves by its gifts and its own rules alone.
        inti.langkah(dt, { geser: 0, lompat: false, aktif: false });
        diHalaman(() => {
          // Events come before the update, so cards they start are already moved on in this step.
          for (const kejadian of inti.kuras() ?? []) tangani(kejadian);
          splash.update(dt, S.fase === 'akhir' || S.fase === 'hasil');
        });
      },
      sebutan: () => kartu.flatMap(bacaKartu),
      diam: () => S.jeda > 0,
      potret: () => ({ S: inti.potret(), kartu: splash.belumDibaca() }),
      papan: () => ({
        ronde: S.ronde,
        nilai: Object.fromEntries(DAFTAR_TIM_ZOMBI.flatMap((tim) => [...S.mvp[tim]])),
      }),
      // Sums metres already in motion, those in the four queues and those of gifts still held
      // back, so waiting gifts count as well. With 20 in `mJalan`, 5 and 3 in the queues and 2
      // held gifts of 4 metres, it gives 20 + 8 + 8 = 36.
      gerak: () =>
        S.mJalan +
        [S.dorong, S.antreJeda, S.jedaTunggu, S.tundaDorong].reduce((jumlah, daftar) => jumlah + meter(daftar), 0) +
        S.tunda.reduce((jumlah, { n, koin }) => jumlah + n * meterGiftZombi(S.aturan, koin!), 0),
    };
  },
};
