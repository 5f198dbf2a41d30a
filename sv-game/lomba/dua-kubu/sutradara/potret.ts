import { DUR_SPLASH_BESAR } from '../../../runtime/kanvas/dua-kubu/gift';
import { jepitNilai, jepitNilaiBulat, pilihDari, potongTeks } from '../../../runtime/keadaan/jepit';
import { keDaftar, keRekam } from '../../../shared/bersih/saring';
import { JUMLAH_TINGKAT_DUAKUBU } from '../../../shared/dua-kubu';
import { DAFTAR_TIM } from '../../../shared/tim';
import { bersihkanFoto, bersihkanNama, sisiSah } from '../inti/keadaan';
import { MAKS_ANTRE, SELA_POTONG_SPLASH_DUAKUBU as TERBACA } from './splash';
import type { KartuDuaKubu, KeadaanSutradara, SplashDuaKubu } from './tipe';

// Who waits for his splash or card, or has not been read yet, for a page that is loaded anew.

const KARTU_MAKS = 3;
const BARIS_MAKS = 3;

export function ambilPotret({ splash, antre, kartu, tunda, bekuKartu }: KeadaanSutradara, now: number) {
  const terlihat = splash ? (splash.terlihat ?? now - splash.t0) : 0;
  // It has sounded, and needs no second cinema.
  const kini = splash && { ...splash, terlihat, ulang: true, berbunyi: true, prioritas: false, utama: false };
  const belum = DAFTAR_TIM.flatMap((tim) => kartu[tim].filter(({ lahir }) => bekuKartu || now - lahir < TERBACA));
  return {
    splash: [...(kini ? [kini] : []), ...antre].filter((satu) => (satu.terlihat ?? 0) < TERBACA),
    kartu: belum,
    tunda,
  };
}

function bacaGift(masuk: unknown, now: number) {
  const { tim, nama, foto, tingkat, n, meter, aksi, lain, t0 } = keRekam(masuk);
  if (!sisiSah(tim)) return null;
  return {
    tim,
    nama: bersihkanNama(nama) || 'penonton',
    foto: bersihkanFoto(foto),
    tingkat: jepitNilaiBulat(tingkat, 1, 1, JUMLAH_TINGKAT_DUAKUBU),
    n: jepitNilaiBulat(n, 1, 1),
    meter: jepitNilai(meter, 0, 0),
    aksi: potongTeks(aksi),
    lain: jepitNilaiBulat(lain, 0, 0),
    t0: jepitNilai(t0, now, 0, now),
  };
}

function bacaSplash(masuk: unknown, now: number): SplashDuaKubu[] {
  const gift = bacaGift(masuk, now);
  const { koin, tahan, dur, ...tanda } = keRekam(masuk);
  if (!gift) return [];
  return [
    {
      ...gift,
      koin: jepitNilaiBulat(koin, 1, 1),
      tahan: jepitNilai(tahan, 0, 0),
      dur: tanda.ulang === true ? TERBACA : jepitNilai(dur, DUR_SPLASH_BESAR, TERBACA, DUR_SPLASH_BESAR),
      tunda: tanda.tunda === true,
      prioritas: tanda.prioritas === true,
      utama: tanda.utama === true,
      ulang: tanda.ulang === true,
      lalu: tanda.lalu === true || undefined,
      berbunyi: tanda.berbunyi === true,
    },
  ];
}

function bacaKartu(masuk: unknown, now: number): KartuDuaKubu[] {
  const gift = bacaGift(masuk, now);
  const gratis = pilihDari(keRekam(masuk).gratis, ['follow', 'share'] as const, undefined);
  return gift ? [{ ...gift, gratis, t0: now, tAkhir: now, lahir: now, pop: 0 }] : [];
}

export function pakaiPotret(A: KeadaanSutradara, tersimpan: unknown, now: number) {
  const { splash, kartu, tunda } = keRekam(tersimpan);
  const { baris, lain } = keRekam(tunda);
  A.splash = null;
  const antre = keDaftar(splash).slice(0, MAKS_ANTRE + 1);
  A.antre.splice(0, A.antre.length, ...antre.flatMap((satu) => bacaSplash(satu, now)));
  const semua = keDaftar(kartu).slice(0, 2 * KARTU_MAKS);
  const terbaca = semua.flatMap((satu) => bacaKartu(satu, now));
  for (const tim of DAFTAR_TIM) A.kartu[tim].splice(0, KARTU_MAKS, ...terbaca.filter((satu) => satu.tim === tim));
  A.tunda.lain = jepitNilaiBulat(lain, 0, 0);
  A.tunda.baris.length = 0;
  for (const satu of keDaftar(baris).slice(0, BARIS_MAKS)) {
    const gift = bacaGift(satu, now);
    if (gift) A.tunda.baris.push(gift);
  }
}
