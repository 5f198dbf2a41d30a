import { DUR_SPLASH_BESAR } from '../../../runtime/kanvas/dua-kubu/gift';
import type { Tim } from '../../../shared/tim';
import { cabutJika } from '../../mesin/cabut';
import type { PeristiwaGift } from '../inti';
import type { KeadaanSutradara, SplashDuaKubu } from './tipe';

/** Waiting splashes; a counter-hold may stand before them as one more. */
const MAKS_ANTRE = 4;
/** A splash on screen takes more of its gift for so long. */
const GABUNG_SPLASH = 1.5;
/** A counter-hold cuts a splash that has been seen for so long, unless it is nearly over. */
export const SELA_POTONG_SPLASH_DUAKUBU = 1.2;
const SISA_TAK_DIPOTONG = 0.6;
/** Whoever has waited for so long is next: in a fight with holds every gift is a counter-hold and would go before him. */
const MENUNGGU_MAKS = 10;
/** A cut splash comes back with the rest of its time and a little more. */
const ULANG = { tambah: 0.4, min: 1.8 };

/** What is sent after a race's end counts for the next, and gets a splash of its own. */
export const sama = (splash: SplashDuaKubu, { nama, tingkat, tim, tunda }: PeristiwaGift) =>
  splash.nama === nama && splash.tingkat === tingkat && splash.tim === tim && !splash.lalu && (splash.tunda || !tunda);

function tambah(splash: SplashDuaKubu, { n, meter }: PeristiwaGift) {
  splash.n += n;
  splash.meter += meter;
}

function keDepan(antre: SplashDuaKubu[], i: number) {
  antre[i].prioritas = true;
  antre.unshift(...antre.splice(i, 1));
}

/** A higher tier, or far more metres: the highest tier has no upper end. */
const jauhLebih = (ini: SplashDuaKubu, itu: SplashDuaKubu) =>
  ini.tingkat > itu.tingkat || (ini.tingkat === itu.tingkat && ini.meter > 2 * itu.meter);

/** A full line keeps its highest tiers; what it drops is counted as "+n penonton". */
function desak(antre: SplashDuaKubu[], baru: SplashDuaKubu) {
  let terendah = -1;
  for (const [i, satu] of antre.entries()) {
    if (!satu.prioritas && (terendah < 0 || jauhLebih(antre[terendah], satu))) terendah = i;
  }
  if (terendah >= 0 && jauhLebih(baru, antre[terendah])) {
    baru.lain = antre[terendah].lain + 1;
    antre[terendah] = baru;
  } else antre[antre.length - 1].lain++;
}

/** `balas`: the gift is a counter-hold. */
export function antrekanSplash(A: KeadaanSutradara, gift: PeristiwaGift, aksi: string, balas: boolean, now: number) {
  const { splash, antre } = A;
  if (splash && sama(splash, gift) && now - splash.t0 < GABUNG_SPLASH && !A.bekuSplash) {
    splash.prioritas ||= balas;
    return tambah(splash, gift);
  }
  const i = antre.findIndex((satu) => sama(satu, gift));
  if (i >= 0) {
    tambah(antre[i], gift);
    antre[i].terlihat = undefined;
    if (balas) keDepan(antre, i);
    return;
  }
  const { tim, nama, foto, tingkat, koin, n, meter, tahan, tunda } = gift;
  const isi = { tim, nama, foto, tingkat, koin, n, meter, tahan, tunda, aksi };
  const baru = { ...isi, lain: 0, prioritas: balas, t0: now, dur: DUR_SPLASH_BESAR };
  if (balas) dahulukan(antre, baru);
  else if (antre.length >= MAKS_ANTRE) desak(antre, baru);
  else antre.push(baru);
}

function dahulukan(antre: SplashDuaKubu[], splash: SplashDuaKubu) {
  antre.unshift(splash);
  if (antre.length <= MAKS_ANTRE + 1) return;
  // The last one goes, unless it is far bigger than the one before it.
  const terakhir = antre.length - 1;
  const [{ lain }] = antre.splice(jauhLebih(antre[terakhir], antre[terakhir - 1]) ? terakhir - 1 : terakhir, 1);
  antre[MAKS_ANTRE].lain += 1 + lain;
}

/** The splash of the hold that began a clash comes first. */
export function dahulukanAdu({ antre }: KeadaanSutradara, tim: Tim, nama: string) {
  const i = antre.findIndex((satu) => satu.tim === tim && satu.nama === nama && satu.tahan > 0);
  if (i >= 0) keDepan(antre, i);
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
}

function ambilBerikut(antre: SplashDuaKubu[], now: number): SplashDuaKubu | undefined {
  const terlama = Math.min(...antre.map(({ t0 }) => t0));
  const i = now - terlama > MENUNGGU_MAKS ? antre.findIndex(({ t0 }) => t0 === terlama) : 0;
  return antre.splice(i, 1)[0];
}

/** Gives the screen to the next in line when it is free, or to a counter-hold. */
export function majukanSplash(A: KeadaanSutradara, now: number, hapusTunda: boolean) {
  const lama = A.splash;
  const umur = lama ? now - lama.t0 : 0;
  const potong =
    lama &&
    !lama.prioritas &&
    A.antre[0]?.prioritas &&
    umur >= SELA_POTONG_SPLASH_DUAKUBU &&
    umur < lama.dur - SISA_TAK_DIPOTONG;
  if (lama && umur < lama.dur && !potong) return;
  const baru = (potong ? A.antre.shift() : ambilBerikut(A.antre, now)) ?? null;
  A.splash = baru;
  if (!baru) return;
  baru.t0 = now;
  if (hapusTunda) baru.tunda = false;
  // The clash banner and its splash are to be seen together.
  const { adu } = A;
  if (baru.prioritas && adu?.tim === baru.tim && now - adu.t0 < SELA_POTONG_SPLASH_DUAKUBU + ULANG.tambah) adu.t0 = now;
  if (potong) {
    const dur = Math.max(ULANG.min, lama.dur - umur + ULANG.tambah);
    A.antre.unshift({ ...lama, dur, ulang: true, terlihat: umur });
  }
}
