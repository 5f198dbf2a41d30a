import { TINGKAT_SPLASH } from '../../../../shared/dua-kubu';
import type { IntiDuaKubu, PeristiwaGift } from '../../../dua-kubu/inti';
import type { SutradaraDuaKubu } from '../../../dua-kubu/sutradara';
import { gabungKartu, kartuBaru } from '../../../dua-kubu/sutradara/kartu';
import { SELA_POTONG_SPLASH_DUAKUBU, sama } from '../../../dua-kubu/sutradara/splash';
import { hewanTingkatDuaKubuPacu3 } from '../hewan';

/** Seconds that a big gift may wait for its splash without being seen. */
const TUNGGU_MAKS = 1;
const MAKS_KARTU = 3;
const JEDA_KARTU = 0.25;

function tungguSplash(A: SutradaraDuaKubu, gift: PeristiwaGift): number {
  const { splash, antre } = A;
  if (A.bekuSplash) return Number.POSITIVE_INFINITY;
  let tunggu = 0;
  if (splash) {
    const umur = A.umur(splash);
    if (sama(splash, gift) && umur < splash.dur) return 0;
    const dipotong = antre[0]?.prioritas && !splash.prioritas && !splash.utama;
    tunggu = Math.max(0, (dipotong ? Math.min(splash.dur, SELA_POTONG_SPLASH_DUAKUBU) : splash.dur) - umur);
  }
  for (const satu of antre) {
    if (sama(satu, gift)) return tunggu;
    tunggu += satu.dur;
  }
  return Number.POSITIVE_INFINITY;
}

/** Gives a card to a big gift whose splash will not start soon. It has to listen after the director. */
export function buatAntreanKartuDuaKubuPacu3(inti: IntiDuaKubu, A: SutradaraDuaKubu) {
  let jumlah = 0;
  inti.on('gift', (gift) => {
    if (gift.gratis || gift.tingkat < TINGKAT_SPLASH || tungguSplash(A, gift) <= TUNGGU_MAKS) return;
    const daftar = A.kartu[gift.tim];
    if (gabungKartu(daftar, gift, inti.S.now, JEDA_KARTU)) return;
    if (daftar.push(kartuBaru(gift, hewanTingkatDuaKubuPacu3(gift.tingkat).nama, inti.S.now)) > MAKS_KARTU)
      daftar.shift();
    jumlah++;
  });
  return { jumlah: () => jumlah };
}
