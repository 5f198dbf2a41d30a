import { namaUji } from '../../../shared/aturan/penonton';
import type { TierLomba } from '../../../shared/lomba';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import { cabutJika } from '../cabut';
import type { GiftLomba } from '../inti';
import {
  type Hitungan,
  type KartuGiftLomba,
  type KartuMiniLomba,
  type PentasLomba,
  type PermintaanKartuLomba,
  perPentas,
} from '../pentas';
import { MAKS_SPLASH_PER_LANGKAH_LOMBA, TUNGGU_SPLASH_LOMBA } from '../tetapan';
import { antrekanBesar } from './antrean-besar';
import {
  bebanKartu,
  buatKartuMiniLomba,
  buatKartuSplashLomba,
  comboBerjalan,
  gabungKartuSplashLomba,
  jenisKartu,
} from './buat';
import { kartuTergusur } from './gerak';
import {
  type AntreTertahan,
  antreTertahanBaru,
  masihGiliranLain,
  menungguHasil,
  pergiSaatHasil,
  tahanMini,
  tahanPermintaan,
} from './tertahan';

/** The givers of one gift who get a small card. A slow frame brings many together. */
const PEMBERI_MAKS = 3;
/** Seconds between two new cards of a team and tier under load, for each level of it. */
const JEDA_KARTU: Readonly<Record<TierLomba, number>> = { 1: 0.12, 2: 0.35, 3: 0.6, 4: 0.6, 5: 0.6 };
/** Seconds without a like, and without a tier-1 gift, after which their counts start again. */
const JEDA_LIKE = 3;
export const JEDA_SPAM = 2;
/** Every so many frames the combos that have been idle for so many seconds are forgotten. */
const SAPU_TIAP = 120;
const COMBO_BASI = 4;

/** What a game does with a gift besides its card. */
export interface KaitKartu {
  saatLike(gift: GiftLomba): void;
  /** A real viewer gave a gift of tier 2 or more. */
  saatPemberi(nama: string, sisi: Tim): void;
}

function hitungRuntun(runtun: Hitungan, n: number, now: number, jeda: number) {
  runtun.n = now - runtun.t < jeda ? runtun.n + n : n;
  runtun.t = now;
}

function susunPermintaan(gift: GiftLomba, tier: TierLomba): PermintaanKartuLomba[] {
  const { akey, sisi, unit: meter, tunda, id: seq, t0: tAntre } = gift;
  const pemberi = Object.keys(gift.per);
  const maks = tier >= 4 ? pemberi.length : PEMBERI_MAKS;
  return pemberi.slice(0, maks).map((nama, i) => {
    const { n, ev } = gift.per[nama];
    const lain = i === maks - 1 ? pemberi.length - maks : 0;
    return { akey, sisi, tier, nama, n, meter, tunda, ev: ev || gift.ev, seq, tAntre, langkah: 0, lain };
  });
}

/** Shows every gift that the core accepts: tier 1 at once, the others through the queue, likes as a count. */
export function dengarGiftKartuLomba(pentas: PentasLomba, kait: KaitKartu) {
  const { keadaan } = pentas;
  pentas.konteks.inti.on('gift', ({ gift }) => {
    const { sisi, tier, n } = gift;
    // A held gift had its card when it arrived.
    if (gift.dariTunda) return;
    if (tier === 0) {
      hitungRuntun(keadaan.like[sisi], n, keadaan.now, JEDA_LIKE);
      kait.saatLike(gift);
    } else if (tier === 1) {
      for (const minta of susunPermintaan(gift, tier)) buatKartuMiniLomba(pentas, minta);
      hitungRuntun(keadaan.spam1[sisi], n, keadaan.now, JEDA_SPAM);
    } else {
      for (const minta of susunPermintaan(gift, tier)) {
        if (jenisKartu(minta) === 'besar') antrekanBesar(pentas, minta);
        else keadaan.splashAntre.push(minta);
        if (!namaUji(minta.nama)) kait.saatPemberi(minta.nama, sisi);
      }
    }
  });
}

/** The queue's work in one step. */
interface Giliran {
  pentas: PentasLomba;
  /** New cards so far. */
  baru: number;
  /** What the result keeps waiting. */
  tertahan: AntreTertahan;
}

/** True when the request is done with. */
function layani(minta: PermintaanKartuLomba, giliran: Giliran): boolean {
  const { pentas } = giliran;
  const { jatahSplash, now } = pentas.keadaan;
  if (menungguHasil(pentas, minta)) return tahanPermintaan(pentas, minta, giliran.tertahan);
  if (!comboBerjalan(pentas, minta)) {
    if (masihGiliranLain(pentas, minta)) return false;
    const besar = jenisKartu(minta) === 'besar';
    if (besar && kartuTergusur(pentas, minta)) return false;
    const beban = besar ? 1 : bebanKartu(pentas);
    const jatah = `${minta.sisi}|${minta.tier}`;
    const rapat = beban > 1 && now - (jatahSplash[jatah] ?? Number.NEGATIVE_INFINITY) < JEDA_KARTU[minta.tier] * beban;
    if (rapat) return gabungKartuSplashLomba(pentas, minta) !== null;
    if (giliran.baru < MAKS_SPLASH_PER_LANGKAH_LOMBA) {
      giliran.baru++;
      jatahSplash[jatah] = now;
    } else if (besar || ++minta.langkah <= TUNGGU_SPLASH_LOMBA) return false;
    else if (gabungKartuSplashLomba(pentas, minta)) return true;
  }
  buatKartuSplashLomba(pentas, minta);
  return true;
}

/** The highest tier is first, unless another has waited for so long. */
const MENYUSUL = 10;
const giliran = ({ tAntre, tier, utama }: PermintaanKartuLomba) =>
  utama ? Number.NEGATIVE_INFINITY : tAntre - MENYUSUL * tier;
const lebihDulu = (ini: PermintaanKartuLomba, itu: PermintaanKartuLomba) =>
  giliran(ini) - giliran(itu) || ini.seq - itu.seq;

/** True when the card's life is over. */
function menua(kartu: KartuGiftLomba | KartuMiniLomba, dt: number): boolean {
  kartu.t += dt;
  kartu.pop = Math.max(0, kartu.pop - 4 * dt);
  kartu.hidup = kartu.t < kartu.dur;
  return !kartu.hidup;
}

const sapuanDari = perPentas(() => ({ bingkai: 0 }));

function sapuCombo(pentas: PentasLomba) {
  const { combo, frameN, now } = pentas.keadaan;
  const terakhir = sapuanDari(pentas);
  // A step does not see every frame's number, and a visual reset counts from 0 again.
  if (Math.abs(frameN - terakhir.bingkai) < SAPU_TIAP) return;
  terakhir.bingkai = frameN;
  for (const kunci in combo) if (!combo[kunci].s.hidup || now - combo[kunci].akhir > COMBO_BASI) delete combo[kunci];
}

/** One step: serves the queue, the highest tier first, and ages all cards. */
export function langkahAntreanKartuLomba(pentas: PentasLomba, dt: number) {
  const { splashAntre, splash, mini } = pentas.keadaan;
  if (splashAntre.length > 0) {
    cabutJika(splashAntre.sort(lebihDulu), layani, { pentas, baru: 0, tertahan: antreTertahanBaru() });
  }
  pergiSaatHasil(pentas);
  cabutJika(splash, menua, dt);
  for (const sisi of DAFTAR_TIM) cabutJika(mini[sisi], menua, dt);
  tahanMini(pentas, dt);
  sapuCombo(pentas);
}
