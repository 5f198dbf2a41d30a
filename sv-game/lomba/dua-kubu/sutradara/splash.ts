import { DUR_SPLASH_BESAR } from '../../../runtime/kanvas/dua-kubu/gift';
import { lebihDariSemua, sudahLama } from '../../../runtime/terbesar';
import type { Tim } from '../../../shared/tim';
import { cabutJika } from '../../mesin/cabut';
import type { PeristiwaGift } from '../inti';
import type { KeadaanSutradara, SplashDuaKubu } from './tipe';

/** So many splashes wait at most. The last of them then comes within forty seconds. */
const MAKS_ANTRE = 12;
/** A splash on screen takes more of its gift for so long. */
const GABUNG_SPLASH = 1.5;
/** A counter-hold cuts a splash that has been there long enough to be read, unless it is nearly over or outdid all others. */
export const SELA_POTONG_SPLASH_DUAKUBU = 2.2;
const SISA_TAK_DIPOTONG = 0.6;
/** A cut splash comes back with the rest of its time and a little more. */
const ULANG = { tambah: 0.4, min: 2.2 };

/** What is sent after a race's end counts for the next, and gets a splash of its own. */
export const sama = (splash: SplashDuaKubu, { nama, tingkat, tim, tunda }: PeristiwaGift) =>
  splash.nama === nama && splash.tingkat === tingkat && splash.tim === tim && !splash.lalu && (splash.tunda || !tunda);

function tambah(splash: SplashDuaKubu, { koin, n, meter }: PeristiwaGift) {
  splash.koin = Math.max(splash.koin, koin);
  splash.n += n;
  splash.meter += meter;
}

/** What has been read may wait. */
const nilai = ({ terlihat = 0, meter }: SplashDuaKubu) => (terlihat < SELA_POTONG_SPLASH_DUAKUBU ? meter : 0);

/** Only who outdid all that waited stays before a counter-hold. */
function dahulukan(antre: SplashDuaKubu[], splash: SplashDuaKubu) {
  antre.splice(antre.indexOf(splash), 1);
  antre.splice(Number(antre[0]?.utama ?? false), 0, splash);
}

/** Makes room in a full line, first where a giver waits twice. Who is named no more is counted as "+n penonton". */
function pangkas(antre: SplashDuaKubu[]) {
  if (antre.length <= MAKS_ANTRE) return;
  const kembar = (satu: SplashDuaKubu) =>
    antre.some((lain) => lain !== satu && lain.nama === satu.nama && nilai(lain) >= nilai(satu));
  const bobot = (satu: SplashDuaKubu) => (kembar(satu) ? 0 : nilai(satu));
  const terkecil = antre.reduce((ini, itu) => (bobot(itu) <= bobot(ini) ? itu : ini));
  const hilang = bobot(terkecil) > 0;
  antre.splice(antre.indexOf(terkecil), 1);
  antre[antre.length - 1].lain += terkecil.lain + Number(hilang);
}

/** `balas`: the gift is a counter-hold. */
export function antrekanSplash(A: KeadaanSutradara, gift: PeristiwaGift, aksi: string, balas: boolean, now: number) {
  const { splash, antre } = A;
  if (splash && sama(splash, gift) && now - splash.t0 < GABUNG_SPLASH && !A.bekuSplash) {
    splash.prioritas ||= balas;
    return tambah(splash, gift);
  }
  let kini = antre.find((satu) => sama(satu, gift));
  if (kini) {
    tambah(kini, gift);
    kini.terlihat = undefined;
  } else {
    const { tim, nama, foto, tingkat, koin, n, meter, tahan, tunda } = gift;
    const isi = { tim, nama, foto, tingkat, koin, n, meter, tahan, tunda, aksi };
    kini = { ...isi, lain: 0, prioritas: false, t0: now, dur: DUR_SPLASH_BESAR };
    antre.push(kini);
  }
  kini.prioritas ||= balas;
  if (balas) dahulukan(antre, kini);
  const terbesar = antre.reduce((ini, itu) => (nilai(itu) > nilai(ini) ? itu : ini));
  const lain = antre.reduce((jumlah, satu) => jumlah + nilai(satu), -nilai(terbesar));
  if (antre.length > 1 && lebihDariSemua(nilai(terbesar), lain)) {
    for (const satu of antre) satu.utama = false;
    dahulukan(antre, terbesar);
    terbesar.utama = true;
  }
  pangkas(antre);
}

/** The splash of the hold that began a clash comes first. */
export function dahulukanAdu({ antre }: KeadaanSutradara, tim: Tim, nama: string) {
  const splash = antre.find((satu) => satu.tim === tim && satu.nama === nama && satu.tahan > 0);
  if (!splash) return;
  splash.prioritas = true;
  dahulukan(antre, splash);
}

/**
 * A race has ended. Its splashes that nobody has seen yet are shown in the next one, for a short time and marked, since
 * nothing of them runs there.
 */
export function tandaiSplashLalu(A: KeadaanSutradara) {
  const basi = ({ tunda, lalu, terlihat = 0 }: SplashDuaKubu) =>
    !tunda && (lalu || terlihat >= SELA_POTONG_SPLASH_DUAKUBU);
  if (A.splash && basi(A.splash)) A.splash = null;
  cabutJika(A.antre, basi, undefined);
  for (const splash of A.splash ? [A.splash, ...A.antre] : A.antre) {
    if (!splash.tunda) Object.assign(splash, { lalu: true, ulang: true, prioritas: false, dur: ULANG.min });
  }
  if (!A.splash || !A.antre[0]?.utama || !lebihDariSemua(A.antre[0].meter, A.splash.meter)) return;
  A.antre.splice(1, 0, A.splash);
  A.splash = null;
}

/**
 * Whoever has waited long is next: in a fight with holds every gift is a counter-hold and would go before him. Who outdid all
 * that waited may do so once.
 */
function ambilBerikut(antre: SplashDuaKubu[], now: number): SplashDuaKubu | undefined {
  if (antre.length > 1) {
    const terlama = antre.reduce((ini, itu) => (nilai(itu) > 0 && (itu.t0 < ini.t0 || nilai(ini) === 0) ? itu : ini));
    const [{ utama, nama }] = antre;
    const dahulu = utama && !terlama.didahului?.has(nama);
    if (sudahLama(now - terlama.t0) && !dahulu) return antre.splice(antre.indexOf(terlama), 1)[0];
  }
  return antre.shift();
}

/** A counter-hold cuts in, and so does a greater gift when the race's end would leave no time to read it. */
function menyela(lama: SplashDuaKubu, umur: number, berikut: SplashDuaKubu, sisaLomba: number): boolean {
  const sisa = lama.dur - umur;
  if (sisaLomba < sisa + SELA_POTONG_SPLASH_DUAKUBU && lebihDariSemua(nilai(berikut), lama.meter)) return true;
  if (!berikut.prioritas || lama.prioritas || lama.utama) return false;
  return umur >= SELA_POTONG_SPLASH_DUAKUBU && sisa > SISA_TAK_DIPOTONG;
}

/** Gives the screen to the next in line when it is free, or to one that may not wait. */
export function majukanSplash(A: KeadaanSutradara, now: number, hapusTunda: boolean, sisaLomba: number) {
  const lama = A.splash;
  const umur = lama ? now - lama.t0 : 0;
  const potong = lama && A.antre.length > 0 && menyela(lama, umur, A.antre[0], sisaLomba);
  if (lama && umur < lama.dur && !potong) return;
  const baru = (potong ? A.antre.shift() : ambilBerikut(A.antre, now)) ?? null;
  A.splash = baru;
  if (!baru) return;
  baru.t0 = now;
  for (const satu of A.antre) satu.didahului = new Set(satu.didahului).add(baru.nama);
  if (hapusTunda) baru.tunda = false;
  // The clash banner and its splash are to be seen together.
  const { adu } = A;
  if (baru.prioritas && adu?.tim === baru.tim && now - adu.t0 < SELA_POTONG_SPLASH_DUAKUBU + ULANG.tambah) adu.t0 = now;
  if (potong) {
    const dur = Math.max(ULANG.min, lama.dur - umur + ULANG.tambah);
    A.antre.unshift({ ...lama, t0: now, dur, ulang: true, utama: false, terlihat: umur });
  }
}
