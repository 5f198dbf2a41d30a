/*
 * Keeps and draws short notices about viewers who joined a team. A join and the gift behind it
 * arrive separately and in either order, so each looks for the other by name within a short
 * window: catatGabung searches the remembered gifts, and catatGiftGabung fills in notices already
 * waiting. Both lists are bounded. Drawing also removes expired notices and hides the page's own
 * strip while any is left.
 */
import { ambilAvatar } from '../../../runtime/kanvas/dua-kubu/avatar';
import { EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import type { PesanTim } from '../../../runtime/sambungan/tipe';
import { fmtAngka } from '../../../shared/angka';
import type { Sisi } from '../../../shared/tangga/sisi';
import { PALET } from '../../gaya';
import { gambarDiLetak } from '../../hud/kanvas/kotak';
import { gambarPelat, masukKe } from '../../hud/pelat';
import { arahSisi, dibatasi, NAMA_SISI, PUTIH, potongNama, TANDA_SISI } from '../../hud/teks';
import { TANPA_NAMA } from '../../inti/keadaan-awal';
import type { DorongTangga } from '../../inti/tipe';
import { ruangAtas } from '../../kamera/layar';
import { keadaanTangga as S } from '../../keadaan';
import { type AksiLajurM, KATALOG_M } from '../../lajur';
import type { Ctx } from '../../seni/kanvas';
import { type OpsiTeksHias, teksHias } from '../../seni/teks';
import { TINGGI } from '../../tetapan';
import { gambarChipAvatar } from '../avatar';
import { keadaanMelayang as M } from '../keadaan';

export interface KabarGabung {
  nama: string;
  av?: string;
  sisi: Sisi;
  /** He joined by a gift, whose picture this is. */
  lewatGift: boolean;
  img: string;
  teks: string;
  /** The comment or the action by which he joined; a gift's may be told a moment later. */
  rincian: string;
  t: number;
}

export interface GiftTerakhir {
  aksi: Readonly<AksiLajurM>;
  tangga: number;
  t: number;
}

const [KABAR_MAKS, KABAR_TAMPIL, UMUR_KABAR] = [6, 2, 2.4];
const GIFT_MAKS = 300;
/** A gift and a join belong together within so many seconds. */
const JENDELA_GIFT = 1.5;
const [LEBAR_KABAR, TINGGI_KABAR] = [420, 38];
const RUPA = {
  naik: { isi: 'rgba(11,110,138,.96)', garis: PALET.naikTeks },
  turun: { isi: 'rgba(110,40,160,.96)', garis: '#E9B8FF' },
};
const TEKS: OpsiTeksHias = { huruf: 'teks', align: 'left', tebal: 3, maksW: 230 };
const RINCIAN: OpsiTeksHias = { align: 'left', tebal: 3 };

let stripDitutup = false;

/**
 * The absolute value also rejects a stamp from before the clock was set back, which would
 * otherwise lie in the future and pass as recent.
 */
const baruSaja = ({ t }: { t: number }) => Math.abs(S.now - t) <= JENDELA_GIFT;
const teksGift = ({ aksi, tangga }: GiftTerakhir) => `· ${aksi.nama} ${TANDA_SISI[aksi.sisi]}${fmtAngka(tangga)}`;

/** Announces a viewer who joined. `img` is his team's join gift, and `kata` the word by which it is joined. */
export function catatGabung({ nama: diberi, tim, av, cara }: NonNullable<PesanTim['baru']>, img = '', kata = '') {
  const nama = diberi || TANPA_NAMA;
  // Any team other than mundur counts as naik.
  const sisi = tim === 'mundur' ? 'turun' : 'naik';
  const lewatGift = cara === 'gift' || cara === 'donasi';
  const gift = M.giftGabung.get(nama);
  const teks = `${potongNama(nama, 12)} ${cara === 'pindah' ? 'pindah ke' : 'gabung'} Tim ${NAMA_SISI[sisi]}`;
  const kabar: KabarGabung = { nama, av, sisi, lewatGift, img: lewatGift ? img : '', teks, rincian: '', t: S.now };
  // A join by comment quotes its word, or the side's name when none was given, and does not look
  // for a gift.
  if (cara === 'komentar') kabar.rincian = `· komen "${kata || sisi}"`;
  else if (gift && baruSaja(gift)) kabar.rincian = teksGift(gift);
  M.kabarGabung.push(kabar);
  if (M.kabarGabung.length > KABAR_MAKS) M.kabarGabung.shift();
}

/** Notes each sender's gift for his join notice, whichever of the two comes first. */
export function catatGiftGabung({ km, unit, per }: Pick<DorongTangga, 'km' | 'unit' | 'per'>) {
  if (!km) return;
  for (const nama in per) {
    // The sender's own share: a unit of 2 given three times makes 6.
    const gift = { aksi: KATALOG_M[km], tangga: unit * per[nama].n, t: S.now };
    // Setting an existing key would leave it in its old place. Deleting it first moves the sender
    // to the end, so the map stays ordered by latest gift.
    M.giftGabung.delete(nama);
    M.giftGabung.set(nama, gift);
    for (const kabar of M.kabarGabung) {
      // Only an empty detail is filled, so a second gift within the window does not replace the
      // first.
      if (kabar.nama === nama && kabar.lewatGift && baruSaja(kabar)) kabar.rincian ||= teksGift(gift);
    }
  }
  // The keys come oldest first, so the senders who have been silent longest go, until 300 are
  // left.
  for (const terlama of M.giftGabung.keys()) {
    if (M.giftGabung.size <= GIFT_MAKS) break;
    M.giftGabung.delete(terlama);
  }
}

function gambarKabar(ctx: Ctx, { nama, av, sisi, img, teks, rincian }: KabarGabung, y: number, umur: number) {
  // Slides in from 460 pixels away in 0.28 seconds; the easing overshoots, so the notice passes
  // its place briefly and comes back.
  const geser = 460 * (1 - EASING.outBack(jepitSatu(umur / 0.28)));
  const tengah = TINGGI_KABAR / 2;
  // Fades during the last 0.3 seconds: at an age of 2.25 the opacity is 0.5.
  masukKe(ctx, 150 - arahSisi(sisi) * geser, y, 1, (UMUR_KABAR - umur) / 0.3);
  gambarPelat(ctx, 0, 0, LEBAR_KABAR, TINGGI_KABAR, tengah, RUPA[sisi].isi, 2.5, RUPA[sisi].garis);
  gambarChipAvatar(ctx, nama, av, 20, tengah, 28, PUTIH);
  let x = 48 + teksHias(ctx, teks, 40, tengah, 16, PUTIH, TEKS);
  const gambar = ambilAvatar(img);
  if (gambar) {
    ctx.drawImage(gambar, x, tengah - 12, 24, 24);
    x += 28;
  }
  // The detail gets what is left of the row. After a title 200 wide and a picture, x is 276, which
  // leaves 132.
  teksHias(ctx, rincian, x, tengah, 13, PALET.emasTerang, dibatasi(RINCIAN, LEBAR_KABAR - 12 - x));
  ctx.restore();
}

function gambarDaftar(ctx: Ctx, waktu: number) {
  for (let i = Math.max(0, M.kabarGabung.length - KABAR_TAMPIL); i < M.kabarGabung.length; i++) {
    // The newest notice has the lowest place and the one before it stands 44 higher, so a new
    // arrival pushes the older one up.
    const y = 0.162 * TINGGI + ruangAtas() - TINGGI_KABAR / 2 - 44 * (M.kabarGabung.length - 1 - i);
    gambarKabar(ctx, M.kabarGabung[i], y, waktu - M.kabarGabung[i].t);
  }
}

/** The page's join strip lies on the same spot. */
function tutupStrip(tutup: boolean) {
  // Called in every frame, but the page is touched only when the state changes.
  if (tutup === stripDitutup) return;
  stripDitutup = tutup;
  // Null removes the inline property, so the page's own style applies again.
  document.querySelector<HTMLElement>('.tg-cara')?.style.setProperty('visibility', tutup ? 'hidden' : null);
}

/** The newest two viewers who joined. Returns how many were drawn. */
export function gambarKabarGabung(ctx: Ctx, waktu: number): number {
  // Notices are added in order of time, so checking the first is enough to find all that have
  // expired.
  while (M.kabarGabung.length > 0 && waktu - M.kabarGabung[0].t > UMUR_KABAR) M.kabarGabung.shift();
  tutupStrip(M.kabarGabung.length > 0);
  if (M.kabarGabung.length > 0) gambarDiLetak(ctx, 'cara', gambarDaftar, waktu);
  return Math.min(KABAR_TAMPIL, M.kabarGabung.length);
}
