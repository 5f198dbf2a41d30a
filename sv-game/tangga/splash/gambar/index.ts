import type { PerSisi } from '../../../shared/tangga/sisi';
import { sisipkanUrut } from '../../hud/urut';
import { keadaanTangga as S } from '../../keadaan';
import { LAJUR_GIFT } from '../../seni/ikon';
import type { Ctx } from '../../seni/kanvas';
import { TABEL_GIFT } from '../../tabel-gift';
import { NAMA_DEMO, SPLASH_TAMPIL_MAKS } from '../../tetapan';
import type { KartuSplash } from '../../tipe-visual';
import { kartuBaru } from '../kartu';
import { tataSplash } from '../tata';
import { ARUS_PADAT, SKALA_TIER } from '../tetapan';
import { gambarJudul, gambarPercikAdu } from './judul';
import { gambarLatarSplash } from './latar';
import { gambarPapanNama, tumbuhPapan, type UbahanPapan } from './papan';
import { gambarSeniSplash } from './seni';

/** What a version changes about the cards. */
export interface UbahanSplash extends UbahanPapan {
  /** The most cards of a side that are drawn. */
  perSisi: number;
}

const TANPA_UBAHAN: UbahanSplash = { perSisi: SPLASH_TAMPIL_MAKS, judul: (judul) => judul, ruangAvatar: 0 };
const CINCIN_EMAS_MAKS = 2;

/** This frame's cards from back to front, and each side's main one. */
const tampil: KartuSplash[] = [];
const utama: PerSisi<KartuSplash | null> = { naik: null, turun: null };

const dariBelakang = (a: KartuSplash, b: KartuSplash) => b.urut - a.urut || a.tier - b.tier;

function pilihKartu(batas: number) {
  tampil.length = S.besarA = 0;
  utama.naik = utama.turun = null;
  for (const kartu of S.splash) if (kartu.hidup && kartu.urut < batas) sisipkanUrut(tampil, kartu, dariBelakang);
  for (const kartu of tampil) {
    utama[kartu.sisi] = kartu;
    if (kartu.skalaTier >= SKALA_TIER[3]) S.besarA = Math.max(S.besarA, tataSplash(kartu).a);
  }
}

/** The plate and light of a card behind the main one fade as the main card's plate grows. */
function bobot(kartu: KartuSplash): number {
  const depan = utama[kartu.sisi];
  return !depan || depan === kartu ? 1 : 1 - tumbuhPapan(depan);
}

const bobotCahaya = (kartu: KartuSplash) => bobot(kartu) * (utama.naik && utama.turun ? 0.62 : 1);

function gambarSemuaSeni(ctx: Ctx, waktu: number) {
  // The few golden rings go to the cards in front.
  let emas = 0;
  for (const kartu of tampil) if (kartu.emas) emas++;
  for (const kartu of tampil) gambarSeniSplash(ctx, kartu, kartu.emas && emas-- <= CINCIN_EMAS_MAKS, waktu);
}

/** The cards with their light, plates and titles. It sets `besarA`. */
export function gambarSplash(ctx: Ctx, waktu: number, ubahan = TANPA_UBAHAN) {
  pilihKartu(S.arus.length >= ARUS_PADAT ? 1 : ubahan.perSisi);
  if (tampil.length === 0) return;
  gambarLatarSplash(ctx, tampil, bobotCahaya, waktu);
  gambarSemuaSeni(ctx, waktu);
  gambarPercikAdu(ctx, waktu);
  for (const kartu of S.splash) if (tampil.includes(kartu)) gambarPapanNama(ctx, kartu, bobot(kartu), ubahan);
  gambarJudul(ctx, utama.naik, utama.turun, waktu);
}

/** Draws a card of every classic lane, so that no first gift finds a cache empty. Give it a context at opacity 0.01. */
export function splashDemo(ctx: Ctx) {
  for (const akey of LAJUR_GIFT) {
    const { sisi, tier, tangga } = TABEL_GIFT[akey];
    const kartu = kartuBaru({
      ...{ id: 0, akey, sisi, tier, tangga, nama: NAMA_DEMO[0], n: 2 },
      ...{ sinema: null, gratis: false, koin: 0 },
    });
    kartu.t = kartu.dur / 2;
    gambarLatarSplash(ctx, [kartu], () => 1, 0);
    for (const poseB of [false, true]) gambarSeniSplash(ctx, { ...kartu, poseB }, false, 0);
    gambarPapanNama(ctx, kartu, 1, TANPA_UBAHAN);
  }
}
