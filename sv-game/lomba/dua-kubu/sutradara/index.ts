import {
  DUR_BANNER_ADU,
  DUR_KABAR_GABUNG,
  DUR_KARTU_GIFT,
  DUR_TEKS_LEPAS,
} from '../../../runtime/kanvas/dua-kubu/gift';
import { jepit } from '../../../shared/bersih/saring';
import { DAFTAR_TIM, perTim, type Tim } from '../../../shared/tim';
import { cabutJika } from '../../mesin/cabut';
import type { IntiDuaKubu, PerTim } from '../inti';
import { sedangJeda } from '../inti/keadaan';
import { gabungKartu, kartuBaru } from './kartu';
import { ambilPotret, pakaiPotret } from './potret';
import { antrekanSplash, dahulukanAdu, majukanSplash, SELA_POTONG_SPLASH_DUAKUBU, tandaiSplashLalu } from './splash';
import type { OpsiSutradara, SutradaraDuaKubu } from './tipe';
import { catatTunda, kosongkanTunda } from './tunda';

export type * from './tipe';

const MAKS_KARTU_DUAKUBU = 3;
const JEDA_KARTU_DUAKUBU = 0.25;
/** A card's highlight fades by so much in a step. */
const PUDAR_POP = 0.08;
/** Join notices, release notices, and a side's metre pops. */
const MAKS_KABAR = 4;
const POP = { gabung: 0.3, umur: 1.6 };
const BANNER = { min: 3, maks: 6 };
export const HATI_DUAKUBU = { maks: 24, sekali: 8, jarak: 0.18, umur: 2.2 } as const;

/** One push, or all of a side that wait for the start under the name of the highest. */
interface Dorongan {
  tingkat: number;
  nama: string;
  dur: number;
  meter: number;
}

function sisipkan<T>(daftar: T[], isi: T, maks = MAKS_KABAR) {
  if (daftar.push(isi) > maks) daftar.shift();
}

const lebihTua = ({ t0 }: { t0: number }, batas: number) => t0 <= batas;

/** Decides what the screen shows of the core's events, and for how long. No list grows with the number of gifts. */
export function buatSutradaraDuaKubu(inti: IntiDuaKubu, opsi: OpsiSutradara = {}): SutradaraDuaKubu {
  const { S } = inti;
  const { aksiNama = () => '', prioritasBalas = false, bekuLuarLomba = false, kartuTungguSplash = false } = opsi;
  const { maksKartu: maks = 0, jedaKartu: jeda = 0, bannerSiap = 0 } = opsi;
  const maksKartu = Number.isInteger(maks) && maks >= 1 ? maks : MAKS_KARTU_DUAKUBU;
  const jedaKartu = jeda > 0 ? jeda : JEDA_KARTU_DUAKUBU;
  const bawaan: PerTim<Dorongan | null> = perTim(() => null);
  let tadi: number | null = null;

  const A: SutradaraDuaKubu = {
    kartu: perTim(() => []),
    splash: null,
    antre: [],
    tunda: { baris: [], lain: 0 },
    gabung: [],
    pop: perTim(() => []),
    aksi: perTim(() => null),
    lepas: [],
    adu: null,
    hati: [],
    nHati: 0,
    bekuSplash: false,
    bekuKartu: false,
    umur: (isi) => (isi ? S.now - isi.t0 : Number.POSITIVE_INFINITY),
    langkah,
    potret: () => ambilPotret(A, S.now),
    pulih: (tersimpan) => pakaiPotret(A, tersimpan, S.now),
  };

  function tampilkan(tim: Tim, { tingkat, nama, dur, meter }: Dorongan) {
    const banner = A.aksi[tim];
    if (tingkat > 0 && (!banner || A.umur(banner) > banner.dur || tingkat >= banner.tingkat)) {
      A.aksi[tim] = { tingkat, nama, t0: S.now, dur: jepit(dur, BANNER.min, BANNER.maks) };
    }
    if (meter <= 0) return;
    const pop = A.pop[tim].at(-1);
    if (pop && A.umur(pop) < POP.gabung) pop.meter += meter;
    else sisipkan(A.pop[tim], { meter, t0: S.now });
  }

  function bawa(tim: Tim, baru: Dorongan) {
    if (!bekuLuarLomba) return;
    const lama = bawaan[tim];
    const { tingkat, nama, dur } = lama && lama.tingkat > baru.tingkat ? lama : baru;
    bawaan[tim] = { tingkat, nama, dur, meter: baru.meter + (lama?.meter ?? 0) };
  }

  function tuakanSisi(tim: Tim, lewat: number) {
    for (const kartu of A.kartu[tim]) {
      if (A.bekuKartu) {
        kartu.t0 += lewat;
        kartu.tAkhir += lewat;
      }
      kartu.pop = Math.max(0, kartu.pop - PUDAR_POP);
    }
    cabutJika(A.kartu[tim], lebihTua, S.now - DUR_KARTU_GIFT);
    cabutJika(A.pop[tim], lebihTua, S.now - POP.umur);
    const banner = A.aksi[tim];
    if (banner && A.umur(banner) > banner.dur) A.aksi[tim] = null;
  }

  function langkah() {
    const { now } = S;
    const lewat = now - (tadi ?? now);
    tadi = now;
    A.bekuSplash = bekuLuarLomba && S.fase !== 'lomba';
    A.bekuKartu =
      (bekuLuarLomba && (sedangJeda(S) || (S.fase === 'siap' && S.faseT < bannerSiap))) ||
      (kartuTungguSplash && A.splash !== null && !A.bekuSplash);
    for (const tim of DAFTAR_TIM) tuakanSisi(tim, lewat);
    if (A.bekuSplash) for (const satu of A.antre) satu.t0 += lewat;
    if (!A.bekuSplash) majukanSplash(A, now, bekuLuarLomba, S.durasi - S.jam);
    else if (A.splash) {
      A.splash.terlihat ??= now - A.splash.t0;
      A.splash.t0 = now;
    }
    cabutJika(A.gabung, lebihTua, now - DUR_KABAR_GABUNG);
    cabutJika(A.lepas, lebihTua, now - DUR_TEKS_LEPAS);
    cabutJika(A.hati, lebihTua, now - HATI_DUAKUBU.umur);
    if (A.adu && A.umur(A.adu) > A.adu.dur) A.adu = null;
  }

  inti.on('gift', (gift) => {
    const { tim, tunda } = gift;
    const label = aksiNama(gift.tingkat, tim);
    if (gift.splash) {
      antrekanSplash(A, gift, label, prioritasBalas && gift.tahan > 0 && !tunda && inti.ditahan(tim), S.now);
    } else if (!gabungKartu(A.kartu[tim], gift, S.now, jedaKartu)) {
      sisipkan(A.kartu[tim], kartuBaru(gift, label, S.now), maksKartu);
    }
    if (tunda && !gift.gratis) catatTunda(A.tunda, gift, label);
    (tunda ? bawa : tampilkan)(tim, gift);
  });
  inti.on('like', ({ tim, nama, n, meter, tunda }) => {
    const banyak = Math.min(n, HATI_DUAKUBU.sekali, HATI_DUAKUBU.maks - A.hati.length);
    for (let k = 0; k < banyak; k++) A.hati.push({ tim, t0: S.now + k * HATI_DUAKUBU.jarak, i: A.nHati++ });
    (tunda ? bawa : tampilkan)(tim, { tingkat: 0, nama, dur: 0, meter });
  });
  inti.on('gabung', ({ tim, nama, foto, komen }) => sisipkan(A.gabung, { tim, nama, foto, komen, t0: S.now }));
  inti.on('lepas', ({ tim }) => sisipkan(A.lepas, { tim, t0: S.now }));
  inti.on('adu', ({ tim, nama }) => {
    A.adu = { tim, nama, t0: S.now, dur: DUR_BANNER_ADU };
    if (prioritasBalas) dahulukanAdu(A, tim, nama);
  });
  inti.on('siap', () => {
    if (bekuLuarLomba) tandaiSplashLalu(A);
    for (const tim of DAFTAR_TIM) {
      // The break has kept its cards, but those of the race that is over have been seen.
      if (bekuLuarLomba) cabutJika(A.kartu[tim], lebihTua, S.now - SELA_POTONG_SPLASH_DUAKUBU);
      A.pop[tim].length = 0;
      A.aksi[tim] = null;
    }
  });
  inti.on('reset', () => kosongkanTunda(A.tunda));
  inti.on('mulai', () => {
    kosongkanTunda(A.tunda);
    for (const tim of DAFTAR_TIM) {
      const dorongan = bawaan[tim];
      bawaan[tim] = null;
      if (dorongan) tampilkan(tim, dorongan);
    }
  });
  return A;
}
