/*
 * Builds a race's test row for the two-camp mode from the parts that the races share. One built-in
 * ladder supplies both the settings and the gift list, so the gifts sent match the ladder being
 * played.
 */
import type { PeganganDuaKubu } from '../sv-game/lomba/dua-kubu/halaman/jalankan';
import { aturanDuaKubuBawaan } from '../sv-game/shared/dua-kubu';
import { DAFTAR_TIM } from '../sv-game/shared/tim';
import type { BarisUji } from './baris-game';
import { meterTim } from './baris-lomba';

const { tangga } = aturanDuaKubuBawaan();

/** A race's row in the two-camp mode: the twenty gifts of the board, and the ledger against the coin curve. */
export const barisDuaKubu = (lomba: Pick<BarisUji, 'game' | 'kata' | 'folderAset'>): BarisUji => ({
  ...lomba,
  query: 'cara=duakubu',
  setelan: (bawaan) => ({
    ...bawaan,
    aturan: { ...bawaan.aturan, cara: 'duakubu', duakubu: { durasi: 60, jedaHasil: 3, tangga } },
  }),
  gift: DAFTAR_TIM.flatMap((tim) =>
    tangga.gift[tim].flat().map(({ gift, giftId, koin }) => ({ tim, gift, giftId: giftId || undefined, koin })),
  ),
  // Runs in the page, so the teams come from the game's own list, not from this module's import.
  hitung() {
    const { inti } = SV as PeganganDuaKubu;
    const { gift, kirim, alir, tertunda } = inti.akun();
    // Per team, what was received must equal what has flowed plus what is still pending.
    const selisih = [...inti.SISI.map((tim) => kirim[tim] - alir[tim] - tertunda[tim]), inti.selisihBuku()];
    return {
      gift,
      diterima: inti.SISI.map((tim) => Math.round(10 * kirim[tim])),
      seimbang: selisih.every((meter) => Math.abs(meter) < 1e-6),
    };
  },
  // The meters are compared by position, in tenths on both sides, so the team order here must
  // match the game's.
  harapan: (kiriman) => ({
    gift: kiriman.banyak.maju + kiriman.banyak.mundur,
    diterima: DAFTAR_TIM.map((tim) => meterTim(kiriman, tim)),
    seimbang: true,
  }),
  akhiri: () => void (SV as PeganganDuaKubu).inti.keSisa(0.1),
});
