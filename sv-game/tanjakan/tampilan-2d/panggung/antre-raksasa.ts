// Who flies in next: each team shows one giant at a time, the first of its own in the list.
import { antrekanGift } from '../../../runtime/terbesar';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';

export interface Raksasa {
  /** A tiered vehicle. */
  km: string;
  nama: string;
  av: string;
  n: number;
  meter: number;
  tim: Tim;
  /** Seconds shown; 0 while it waits behind another one of its team. */
  t: number;
  tunggu: number;
  tabrak: boolean;
}

export const LAMA_RAKSASA = 3.2;

/** So many wait behind a team's giant. Every gift has its signboard too. */
const ANTRE_MAKS = 6;
/** A giant that others wait for goes by so much faster; its name must still be read. */
const BURU = 1.4;

const meterRaksasa = ({ meter }: Raksasa) => meter;
const lebihKecil = (a: Raksasa, b: Raksasa) => (a.meter <= b.meter ? a : b);

/** True when it has a place, or joins one of its sender's. In a full line the smallest goes. */
export function tambahRaksasa(daftar: Raksasa[], baru: Raksasa): boolean {
  const ada = daftar.find(({ km, nama, t }) => km === baru.km && nama === baru.nama && t < 0.7 * LAMA_RAKSASA);
  if (ada) {
    ada.n += baru.n;
    ada.meter += baru.meter;
    return true;
  }
  const menunggu = daftar.filter(({ tim, t }) => tim === baru.tim && t === 0);
  const lain = daftar.filter((satu) => !menunggu.includes(satu));
  antrekanGift(menunggu, baru, meterRaksasa, ({ tunggu }) => tunggu);
  const terkecil = menunggu.length > ANTRE_MAKS ? menunggu.reduceRight(lebihKecil) : null;
  daftar.splice(0, daftar.length, ...lain, ...menunggu.filter((satu) => satu !== terkecil));
  return terkecil !== baru;
}

export function langkahRaksasa(daftar: Raksasa[], dt: number): void {
  for (const satu of daftar) if (satu.t === 0) satu.tunggu += dt;
  for (const tim of DAFTAR_TIM) {
    const i = daftar.findIndex((satu) => satu.tim === tim);
    if (i < 0) continue;
    const ditunggu = daftar.findLastIndex((satu) => satu.tim === tim) > i;
    daftar[i].t += ditunggu ? BURU * dt : dt;
    if (daftar[i].t >= LAMA_RAKSASA) daftar.splice(i, 1);
  }
}
