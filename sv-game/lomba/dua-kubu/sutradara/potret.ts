/*
 * Saves what viewers have not yet had time to read and puts it back after a reload. Saving drops
 * whatever was on screen long enough; restoring refills the existing lists in place and starts
 * with no splash showing, so the one that was cut off waits at the head of the line.
 */
import { DUR_SPLASH_BESAR } from '../../../runtime/kanvas/dua-kubu/gift';
import { isiDari } from '../../../runtime/keadaan/templat';
import { keDaftar, keRekam } from '../../../shared/bersih/saring';
import { DAFTAR_TIM } from '../../../shared/tim';
import type { JenisGratis } from '../inti';
import { bersihkanFoto, sisiSah } from '../inti/keadaan';
import { SELA_POTONG_SPLASH_DUAKUBU as TERBACA } from './splash';
import type { KeadaanSutradara } from './tipe';

// Who waits for his splash or card, or has not been read yet, for a page that is loaded anew.

const GIFT = { nama: 'penonton', foto: '', tingkat: 1, n: 1, meter: 0, aksi: '', lain: 0, t0: 0 };
const KARTU = { ...GIFT, gratis: null as JenisGratis | null };
const SPLASH = {
  ...{ ...GIFT, koin: 1, tahan: 0, dur: DUR_SPLASH_BESAR, tunda: false, prioritas: false },
  ...{ utama: false, ulang: false, lalu: false, berbunyi: false },
};

export function ambilPotret({ splash, antre, kartu, tunda, bekuKartu }: KeadaanSutradara, now: number) {
  // A frozen splash has its `t0` moved along with the clock, so its noted `terlihat` goes before
  // the difference.
  const terlihat = splash ? (splash.terlihat ?? now - splash.t0) : 0;
  // It has sounded, and needs no second cinema.
  const lagi = { terlihat, dur: TERBACA, ulang: true, berbunyi: true, prioritas: false, utama: false };
  // A splash seen for 1 s is kept, one seen for 2.5 s is not. Waiting splashes, cards and `tunda`
  // are passed on uncopied, so later changes to them show here too.
  return {
    splash: [...(splash ? [{ ...splash, ...lagi }] : []), ...antre].filter((satu) => (satu.terlihat ?? 0) < TERBACA),
    kartu: DAFTAR_TIM.flatMap((tim) => kartu[tim].filter(({ lahir }) => bekuKartu || now - lahir < TERBACA)),
    tunda,
  };
}

/**
 * An entry without a valid side is dropped, as it could not be placed.
 */
const baca = <T extends typeof GIFT>(contoh: T, daftar: unknown) =>
  keDaftar(daftar).flatMap((satu) => {
    const { tim } = keRekam(satu);
    const isi = isiDari(contoh, satu);
    return sisiSah(tim) ? [{ ...isi, tim, foto: bersihkanFoto(isi.foto) }] : [];
  });

export function pakaiPotret(A: KeadaanSutradara, tersimpan: unknown, now: number) {
  const { splash, kartu, tunda } = keRekam(tersimpan);
  const { baris, lain } = keRekam(tunda);
  A.splash = null;
  A.antre.splice(0, A.antre.length, ...baca(SPLASH, splash));
  for (const tim of DAFTAR_TIM) A.kartu[tim].length = 0;
  // Restored cards start their time anew. Null becomes undefined again, so that a further paid
  // gift can still join its card.
  for (const { gratis, ...isi } of baca(KARTU, kartu))
    A.kartu[isi.tim].push({ ...isi, gratis: gratis ?? undefined, t0: now, tAkhir: now, lahir: now, pop: 0 });
  A.tunda.lain = isiDari(0, lain);
  A.tunda.baris.splice(0, A.tunda.baris.length, ...baca(GIFT, baris));
}
