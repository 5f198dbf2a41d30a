import { lebihDariSemua } from '../../runtime/terbesar';
import { jadwalVisual } from '../efek-layar';
import { keadaanTangga as S } from '../keadaan';
import { LANGKAH_DT, SPLASH_TAMPIL_MAKS } from '../tetapan';
import type { KartuSplash } from '../tipe-visual';
import { tukarGiliran, tungguGiliran } from './giliran';
import { buatSplash, harusDisebut, komboHidup, type PermintaanSplash, tambahKeSplash } from './kartu';
import { ARUS_PADAT, masihTinggal } from './tetapan';

// Whether a gift gets a card of its own, waits for one, or is folded into a card that is already there.

/** The senders of one gift who get a request of their own. */
export const PENGIRIM_SPLASH_MAKS = 3;
const SPLASH_PER_LANGKAH = 2;
const TUNDA_SPLASH_MAKS = 6;
/** Under load, the seconds between two cards of a side and tier are these times the load's level. */
const JARAK_SPLASH_TIER: Readonly<Record<number, number>> = { 1: 0.12, 2: 0.35, 3: 0.6, 4: 0.6 };
const ARUS_SESAK = 300;
/** A long queue launches its senders faster than they can be read: for so many seconds the next ones join the card. */
const BACA_NAMA = 0.8;

const kunciJatah = ({ sisi, tier }: PermintaanSplash) => `${sisi}|${tier}`;
/** The oldest first. */
const kartuSesisi = ({ sisi }: PermintaanSplash) => S.splash.filter((kartu) => kartu.hidup && kartu.sisi === sisi);

function terlaluRapat(permintaan: PermintaanSplash): boolean {
  if (S.arus.length < ARUS_PADAT) return false;
  const beban = S.arus.length >= ARUS_SESAK ? 3 : 2;
  return S.now - (S.jatahSplash[kunciJatah(permintaan)] ?? -9) < JARAK_SPLASH_TIER[permintaan.tier] * beban - 1e-9;
}

const nomorGift = (id: number) => Math.floor(id / 10);

/** It gives more than the card tells of: under another's name it would be lost. */
const lebihBesar = ({ tangga, n }: PermintaanSplash, kartu: KartuSplash) =>
  lebihDariSemua(tangga * n, kartu.tanggaTotal);

/**
 * The card that the lane's launch before this one has only just opened. Who gave more, or paid where its sender did not,
 * needs a card of his own.
 */
function belumTerbaca(permintaan: PermintaanSplash): KartuSplash | undefined {
  const { id, akey, sinema, gratis } = permintaan;
  const terbaru = sinema ? undefined : S.splash.findLast((kartu) => kartu.hidup && kartu.akey === akey);
  if (!terbaru || nomorGift(terbaru.id) === nomorGift(id) || S.now - terbaru.lahir >= BACA_NAMA) return;
  return lebihBesar(permintaan, terbaru) || (terbaru.gratis && !gratis) ? undefined : terbaru;
}

/** Its side is full of cards that are no smaller. */
function tanpaTempat(permintaan: PermintaanSplash): boolean {
  const tinggal = kartuSesisi(permintaan).filter(masihTinggal);
  return tinggal.length >= SPLASH_TAMPIL_MAKS && tinggal.every(({ tier }) => permintaan.tier <= tier);
}

function lipat(kartu: KartuSplash, permintaan: PermintaanSplash): KartuSplash {
  tambahKeSplash(kartu, permintaan);
  return kartu;
}

function gabungKeSplash(permintaan: PermintaanSplash): KartuSplash | null {
  const sesisi = kartuSesisi(permintaan);
  const kartu =
    sesisi.findLast(({ akey, nama }) => akey === permintaan.akey && nama === permintaan.nama) ??
    sesisi.findLast(({ tier }) => tier === permintaan.tier) ??
    sesisi.at(-1);
  return kartu ? lipat(kartu, permintaan) : null;
}

function buka(permintaan: PermintaanSplash): KartuSplash {
  S.jatahSplash[kunciJatah(permintaan)] = S.now;
  S.splashFrame++;
  return buatSplash(permintaan);
}

/** Who gives much always gets a card of his own, and is also counted on that of the cutscene that he joins. */
function putuskanDisebut(permintaan: PermintaanSplash): KartuSplash | null {
  const { sinema, nama } = permintaan;
  const penuh = kartuSesisi(permintaan).find((kartu) => kartu.sinema === 'penuh');
  if (sinema === 'penuh' && !penuh) return buka(permintaan);
  const bersama = sinema && penuh && !lebihBesar(permintaan, penuh) ? penuh : null;
  if (bersama) {
    const semula = { ...bersama };
    tambahKeSplash(bersama, permintaan);
    if (bersama.nama === nama) {
      if (semula.nama !== nama) tukarGiliran(semula, permintaan);
      return bersama;
    }
  }
  return tungguGiliran(permintaan) ? bersama : buka(permintaan);
}

function tunda(permintaan: PermintaanSplash): KartuSplash | null {
  if (S.splashTunda >= TUNDA_SPLASH_MAKS) return gabungKeSplash(permintaan);
  S.splashTunda++;
  jadwalVisual(LANGKAH_DT / 2, () => bukaSplash(permintaan, true));
  return null;
}

function putuskan(permintaan: PermintaanSplash): KartuSplash | null {
  if (komboHidup(permintaan)) {
    S.splashFrame++;
    return buatSplash(permintaan);
  }
  if (harusDisebut(permintaan)) return putuskanDisebut(permintaan);
  const terbaru = belumTerbaca(permintaan);
  if (terbaru) return lipat(terbaru, permintaan);
  const sesak = terlaluRapat(permintaan) || (!permintaan.sinema && tanpaTempat(permintaan));
  const tumpangan = sesak && gabungKeSplash(permintaan);
  if (tumpangan) return tumpangan;
  return S.splashFrame >= SPLASH_PER_LANGKAH ? tunda(permintaan) : buka(permintaan);
}

/** Returns the card that shows the request, or null; then it may be tried again in the next step. */
export function bukaSplash(permintaan: PermintaanSplash, ulang = false): KartuSplash | null {
  if (ulang) S.splashTunda = Math.max(0, S.splashTunda - 1);
  permintaan.s = putuskan(permintaan);
  return permintaan.s;
}
