/*
 * Builds the bench row of a race in the two-camp mode: scenes played in the page, the same core
 * run without one, and closing figures read from the open page. Scenes, rounds and core runs draw
 * on one list of gift actions, so they load the game with the same kinds.
 */
import type { Page } from 'playwright-core';
import type { PeganganDuaKubu } from '../../sv-game/lomba/dua-kubu/halaman/jalankan';
import { buatIntiDuaKubu, MAKS_ARUS_DUAKUBU, MAKS_PENDUKUNG_DUAKUBU } from '../../sv-game/lomba/dua-kubu/inti';
import { buatSutradaraDuaKubu } from '../../sv-game/lomba/dua-kubu/sutradara';
import { cleanTingkatDuaKubu, kindDuaKubu, masukanDariAksi } from '../../sv-game/shared/dua-kubu';
import { DAFTAR_TIM } from '../../sv-game/shared/tim';
import { palingBanyak, type Ukuran } from '../ukuran';
import type { AksiBench, BarisBench } from './baris-game';

const PENONTON = 20_000;
const SEMUA_AKSI = cleanTingkatDuaKubu().koin.flatMap((koin, i) =>
  DAFTAR_TIM.map((tim): AksiBench => [kindDuaKubu('gift', tim, i + 1), koin]),
);

/** Core and director, with a snapshot each second. */
const pemain = (giftPerDetik: number) => () => {
  // Core, director and both counters outlive a call, so a second call goes on from the step where
  // the first ended.
  const inti = buatIntiDuaKubu();
  const sutradara = buatSutradaraDuaKubu(inti, { prioritasBalas: true, bekuLuarLomba: true });
  let langkah = 0;
  let ke = 0;
  return (detik: number) => {
    for (const sampai = langkah + 60 * detik; langkah < sampai; langkah++) {
      // Gifts are owed by the step count, so fractions carry over. At 5,000 a second, step 0 gives
      // none, step 1 gives 84 (up to 83.3) and step 2 gives 83 (up to 166.7). At rate 0 the loop
      // never runs.
      for (; ke < (langkah * giftPerDetik) / 60; ke++) {
        const [kind, koin] = SEMUA_AKSI[ke % SEMUA_AKSI.length];
        // 7919 shares no factor with 20,000, so 20,000 gifts in a row come from as many different
        // viewers.
        inti.terima(masukanDariAksi({ kind, koin, by: `Penonton${(ke * 7919) % PENONTON}` }));
      }
      inti.langkah(1 / 60);
      sutradara.langkah();
      if (langkah % 60 === 0) JSON.stringify(inti.potret());
    }
  };
};

async function lain(hal: Page): Promise<Ukuran[]> {
  const { selisih, arus, entri } = await hal.evaluate(() => {
    const { inti } = SV as PeganganDuaKubu;
    const { arus, ukuran } = inti.S;
    return {
      selisih: Math.abs(inti.selisihBuku()),
      arus: Math.max(arus.maju.length, arus.mundur.length),
      entri: Math.max(ukuran.maju, ukuran.mundur),
    };
  });
  return [
    // Of some fifty million metres.
    palingBanyak('ledger difference after all scenes', 1e3 * selisih, 1, 'mm'),
    palingBanyak('streams of a side', arus, MAKS_ARUS_DUAKUBU, ''),
    palingBanyak(
      'supporters kept of a side',
      entri,
      MAKS_PENDUKUNG_DUAKUBU.simpan + MAKS_PENDUKUNG_DUAKUBU.longgar,
      '',
    ),
  ];
}

/** A race's row in the two-camp mode: both are held to the same bounds. */
export const barisDuaKubu = ({
  game,
  ...lomba
}: Pick<BarisBench, 'judul' | 'unduhan'> & { game: string }): BarisBench => ({
  ...lomba,
  query: `game=${game}&cara=duakubu&kualitas=sedang&demo=1&durasi=600`,
  fps: 60,
  // Page timers come only when the clock is moved by hand, so waiting without `maju` would never
  // end.
  async siapkan() {
    while (!globalThis.DK_SIAP) await jamTangan.maju(20);
  },
  adegan: [
    { nama: 'demo', ancang: 22, batas: { skrip: 4 } },
    {
      nama: '5,000 gifts a second',
      gift: { perDetik: 5000, aksi: SEMUA_AKSI, penonton: PENONTON },
      batas: { skrip: 4 },
    },
  ],
  ronde: { aksi: SEMUA_AKSI },
  inti: [
    { nama: 'at rest', buat: pemain(0), detik: 2000, batas: 1000 },
    { nama: 'under 5,000 gifts a second', buat: pemain(5000), detik: 20, batas: 5 },
  ],
  lain,
});
