// The spotlight cards' queue: two show, a few wait, and a sender's repeated gift joins its card.
import { campur, jepitSatu } from '../../../runtime/kanvas/easing';
import { antrekanGift } from '../../../runtime/terbesar';
import type { Tim } from '../../../shared/tim';

export interface KartuSorot {
  /** The tiered vehicle. */
  km: string;
  tim: Tim;
  nama: string;
  av: string;
  n: number;
  meter: number;
  besar: boolean;
}

export interface EntriSorot extends KartuSorot {
  /** Seconds for which it has waited. */
  tunggu: number;
  /** Seconds shown. A merge sets `t` back, but not `umur`. */
  t: number;
  umur: number;
  /** Place in the stack, 0 for the newest, and opacity there; -1 until it is laid out. */
  pos: number;
  op: number;
  /** 0 to 1: the pulse of a merge, the way in, and the fade at the end. */
  denyut: number;
  masuk: number;
  alfa: number;
}

/** Both lists have their oldest card first. */
export interface AntreSorot {
  aktif: EntriSorot[];
  tunggu: EntriSorot[];
}

const SOROT_AKTIF_MAKS = 2;
const SOROT_TUNGGU_MAKS = 6;
const OPASITAS_SOROT = [1, 0.72];
const LAMA_MASUK_SOROT = 0.32;
const LAMA_PUDAR_SOROT = 0.2;
const TAHAN_SOROT = 2.2;
const TAHAN_SOROT_BESAR = 3;
/** So long it takes to read a card, s. A full stack does not give way before. */
export const TERBACA = 2;
/** An older card is not held any longer by a merge, or one sender could keep it for good. */
const JENDELA_GABUNG_SOROT = 7;
const LAJU_SUSUN_SOROT = 12;

const meterSorot = ({ meter }: EntriSorot) => meter;
const lebihKecil = (a: EntriSorot, b: EntriSorot) => (b.meter < a.meter ? b : a);
const sisaHidup = ({ besar, t }: EntriSorot) =>
  LAMA_MASUK_SOROT + (besar ? TAHAN_SOROT_BESAR : TAHAN_SOROT) + LAMA_PUDAR_SOROT - t;

export const buatAntreSorot = (): AntreSorot => ({ aktif: [], tunggu: [] });

/** The card that tells of this sender's vehicle, or will when its turn comes. */
export function cariSorot({ aktif, tunggu }: AntreSorot, km: string, nama: string): EntriSorot | undefined {
  const sama = (kartu: KartuSorot) => kartu.km === km && kartu.nama === nama;
  return aktif.find(sama) ?? tunggu.find(sama);
}

/** In a full queue it takes the place of the smallest card that waits, unless it is smaller still. */
export function tambahSorot(antre: AntreSorot, kartu: KartuSorot): void {
  const ada = cariSorot(antre, kartu.km, kartu.nama);
  if (!ada) {
    const entri = { ...kartu, tunggu: 0, t: 0, umur: 0, pos: -1, op: 1, denyut: 0, masuk: 0, alfa: 1 };
    const { tunggu } = antre;
    const terkecil = tunggu.length < SOROT_TUNGGU_MAKS ? null : lebihKecil(tunggu.reduceRight(lebihKecil), entri);
    antrekanGift(tunggu, entri, meterSorot, (satu) => satu.tunggu);
    if (terkecil) tunggu.splice(tunggu.indexOf(terkecil), 1);
    return;
  }
  ada.n += kartu.n;
  ada.meter += kartu.meter;
  ada.besar ||= kartu.besar;
  ada.denyut = 1;
  if (ada.umur < JENDELA_GABUNG_SOROT) ada.t = Math.min(ada.t, LAMA_MASUK_SOROT + 0.5);
}

/** `perTim`: each team's cards stack for themselves. */
export function langkahSorot({ aktif, tunggu }: AntreSorot, dt: number, perTim = false): void {
  for (let i = aktif.length - 1; i >= 0; i--) {
    const kartu = aktif[i];
    kartu.t += dt;
    kartu.umur += dt;
    kartu.denyut = Math.max(0, kartu.denyut - 4 * dt);
    if (sisaHidup(kartu) <= 0) aktif.splice(i, 1);
  }
  for (const kartu of tunggu) kartu.tunggu += dt;
  for (let penuh = false; tunggu.length && !penuh; ) {
    penuh = aktif.length >= SOROT_AKTIF_MAKS;
    if (penuh && aktif[0].t < TERBACA) break;
    if (penuh) aktif.shift();
    aktif.push(...tunggu.splice(0, 1));
  }
  const urutan = { maju: 0, mundur: 0 };
  for (let i = aktif.length - 1; i >= 0; i--) {
    const kartu = aktif[i];
    const urut = perTim ? urutan[kartu.tim]++ : aktif.length - 1 - i;
    const f = kartu.pos < 0 ? 1 : Math.min(1, LAJU_SUSUN_SOROT * dt);
    kartu.pos = campur(kartu.pos, urut, f);
    kartu.op = campur(kartu.op, OPASITAS_SOROT[urut], f);
    kartu.masuk = Math.min(1, kartu.t / LAMA_MASUK_SOROT);
    kartu.alfa = jepitSatu(sisaHidup(kartu) / LAMA_PUDAR_SOROT);
  }
}
