import { tanggaDariKoin } from '../sv-game/shared/tangga/aksi';
import type { VersiTangga } from '../sv-game/shared/tangga/aturan';
import type { Tim } from '../sv-game/shared/tim';
import type { PeganganTangga } from '../sv-game/tangga/game/halaman';
import type { BarisUji, Kiriman } from './baris-game';
import type { GiftTim } from './hujan-gift';

/** The steps that a team's gifts are worth by the built-in curve. */
export const tanggaTim = ({ perHarga }: Pick<Kiriman, 'perHarga'>, tim: Tim): number =>
  [...perHarga[tim]].reduce((jumlah, [koin, n]) => jumlah + n * tanggaDariKoin(koin), 0);

/** The row of a version of Undakan Langit. Each of its gifts must push by its own price. */
export const barisTangga = (versi: VersiTangga, gift: readonly GiftTim[]): BarisUji => ({
  game: 'tangga',
  query: `versi=${versi}`,
  setelan: (bawaan) => ({ ...bawaan, aturan: { ...bawaan.aturan, versi, jedaHasil: 10 } }),
  kata: { maju: 'naik', mundur: 'turun' },
  gift,
  folderAset: ['tangga', 'hadiah'],
  // A lane takes minutes over its queue, so the steps are counted as flowed or as still to come.
  hitung() {
    const { S, tertunda } = (SV as PeganganTangga).game;
    const { gift, terimaNaik, terimaTurun, alirNaik, alirTurun } = S.akun;
    const tangga = Math.round(alirNaik + alirTurun + tertunda());
    return { versi: S.versi, gift, diterima: [terimaNaik, terimaTurun], tangga };
  },
  harapan(kiriman) {
    const diterima = [tanggaTim(kiriman, 'maju'), tanggaTim(kiriman, 'mundur')];
    return { versi, gift: kiriman.banyak.maju + kiriman.banyak.mundur, diterima, tangga: diterima[0] + diterima[1] };
  },
  akhiri() {
    const { S, inti } = (SV as PeganganTangga).game;
    if (S.rayakan > 0) return;
    inti.setTembok(1, 0);
    inti.ke(-S.A.bawah);
    inti.terapkanGeser(-S.tembok[2].hp - 1);
  },
});
