import type { Page } from 'playwright-core';
import type { PeganganLomba } from '../../sv-game/lomba/mesin/halaman/jalankan';
import type { IntiLomba } from '../../sv-game/lomba/mesin/inti';
import { buatBusGift } from '../../sv-game/runtime/bus-gift';
import { NILAI_AKSI } from '../../sv-game/shared/lomba';
import { palingBanyak, palingSedikit, type Ukuran } from '../ukuran';
import type { AksiBench, BarisBench } from './baris-game';

/** What tells one classic race's row from the other's. */
interface Lomba {
  judul: string;
  game: string;
  penguji: 'KB_UJI' | 'PACU3_UJI';
  buatInti(): IntiLomba;
  banyakSeni: number;
  unduhan: BarisBench['unduhan'];
}

const SEMUA_AKSI = Object.entries(NILAI_AKSI).map(([kind, { koin }]): AksiBench => [kind, koin]);
const PENONTON = Array.from({ length: 500 }, (_, i) => `Penonton${i}`);

/** The core behind its gift bus, with a snapshot each second; gift after gift is another kind from another viewer. */
const pemain =
  ({ buatInti }: Lomba, giftPerDetik: number) =>
  () => {
    const bus = buatBusGift();
    const inti = buatInti();
    let langkah = 0;
    let ke = 0;
    return (detik: number) => {
      for (const sampai = langkah + 60 * detik; langkah < sampai; langkah++) {
        for (; ke < (langkah * giftPerDetik) / 60; ke++) {
          const [kind, koin] = SEMUA_AKSI[ke % SEMUA_AKSI.length];
          bus.ingest(kind, 1, PENONTON[(ke * 7919) % PENONTON.length], kind, '', koin);
        }
        for (const entri of bus.drain() ?? []) inti.terimaGift(entri);
        inti.langkah(1 / 60);
        if (langkah % 60 === 0) JSON.stringify(inti.potret());
      }
    };
  };

/** The art sets that are there once a quality has loaded. */
async function seniPada(hal: Page, { penguji, banyakSeni }: Lomba, kualitas: string): Promise<Ukuran> {
  const ada = await hal.evaluate(
    async ({ level, uji }) => {
      const { game } = SV as PeganganLomba;
      game.setKualitas(level);
      while (game.S.asetLaporan?.kualitas !== level) await jamTangan.maju(0);
      return Object.values(globalThis[uji].aset().seni).filter(Boolean).length;
    },
    { level: kualitas, uji: penguji },
  );
  return palingSedikit(`art sets at "${kualitas}"`, ada, banyakSeni, '');
}

async function lain(hal: Page, lomba: Lomba): Promise<Ukuran[]> {
  const { selisih, galat, tigaD } = await hal.evaluate(
    (uji) => ({
      selisih: Math.abs(globalThis[uji].akun().buku),
      galat: globalThis[uji].status().galat,
      tigaD: '__THREE__' in globalThis,
    }),
    lomba.penguji,
  );
  const hasil = [
    palingBanyak('ledger difference after all scenes', 1e6 * selisih, 1, 'µm'),
    palingBanyak('finishes with metres owed', galat, 0, ''),
    palingBanyak('3D libraries loaded', Number(tigaD), 0, ''),
  ];
  for (const kualitas of ['rendah', 'tinggi', 'sedang']) hasil.push(await seniPada(hal, lomba, kualitas));
  return hasil;
}

/** A classic race's row: both are held to the same bounds. */
export const barisLomba = (lomba: Lomba): BarisBench => ({
  judul: lomba.judul,
  query: `game=${lomba.game}&kualitas=sedang&demo=1`,
  fps: 60,
  // The demo's clock starts with its race, which waits for the loading screen.
  async siapkan() {
    while (document.querySelector('.lomba-muat:not([hidden])')) await jamTangan.maju(20);
    (SV as PeganganLomba).game.skenario.jalankanLomba();
  },
  adegan: [
    // The demo's seconds 20 to 29, with both big splashes of tier 4, and 62 to 71, with the clash.
    { nama: 'demo', ancang: 20, batas: { skrip: 4 } },
    { nama: 'demo, clash', ancang: 33, batas: { skrip: 4 } },
    // Within this bound the race keeps real time at its full frame rate.
    {
      nama: '5,000 gifts a second',
      mulai: () => (SV as PeganganLomba).game.rondeBaru(),
      gift: { perDetik: 5000, aksi: SEMUA_AKSI },
      batas: { skrip: 1000 / 60 },
    },
  ],
  ronde: { aksi: SEMUA_AKSI },
  unduhan: lomba.unduhan,
  inti: [
    { nama: 'at rest', buat: pemain(lomba, 0), detik: 2000, batas: 1000 },
    { nama: 'under 50 gifts a second', buat: pemain(lomba, 50), detik: 207, batas: 100 },
    { nama: 'under 5,000 gifts a second', buat: pemain(lomba, 5000), detik: 20, batas: 1 },
  ],
  lain: (hal) => lain(hal, lomba),
});
