/*
 * Draws spectators that have already been placed, the bubbles that count the rest of a team, and
 * the dashed ropes to the host. Both exported functions take the result of a placement and leave
 * its list as it is; zoom and the running gifts come from the shared state. One options object and
 * one sorting list serve for all figures, so their contents hold only until the next figure or
 * frame.
 */
import { DAFTAR_SISI, type Sisi } from '../../../shared/tangga/sisi';
import { PALET } from '../../gaya';
import { masukKe } from '../../hud/pelat';
import { arahSisi, PUTIH } from '../../hud/teks';
import { sisipkanUrut } from '../../hud/urut';
import type { TitikGambar } from '../../jalur';
import { keadaanTangga as S } from '../../keadaan';
import { angkaHias, type RupaAngka } from '../../seni/angka';
import { type Ctx, isiJalur, jalurLingkaran } from '../../seni/kanvas';
import { type OpsiTeksHias, teksHias } from '../../seni/teks';
import { gambarPenonton, type OpsiPenonton, SKALA_PENONTON } from './sosok';
import type { GelembungTim, HasilRegu, PenontonTampil } from './tipe';

const POSE_PENONTON = ['berdiri', 'bersorak', 'berdiri', 'bersorak', 'berdiri'];
const RUPA = {
  naik: { gelembung: PALET.naik, tali: 'rgba(255,214,90,.95)' },
  turun: { gelembung: '#9149C8', tali: 'rgba(150,40,200,.9)' },
};
const POLA_TALI = [7, 4];
/** Where a rope ends, from the middle of the host's body. */
const JARI_TALI = 34;
const RUPA_JUMLAH: RupaAngka = { awalan: '+', akhiran: '', px: 20, warna: PUTIH };
const JUMLAH: OpsiTeksHias = { maksW: 32 };
const LAGI: OpsiTeksHias = { huruf: 'teks', tebal: 3 };

const opsi: OpsiPenonton = { tim: 'naik', nama: '', t: 0 };
const dariAtas: PenontonTampil[] = [];

const menurutY = (a: PenontonTampil, b: PenontonTampil) => a.y - b.y;

/**
 * `x`, `y` is the foot of the bubble: the circle's centre lies 20 zoomed pixels above it and the
 * caption 7 below.
 */
function gambarGelembung(ctx: Ctx, { tim, n, x, y }: GelembungTim) {
  const { zoom } = S;
  jalurLingkaran(ctx, x, y - 20 * zoom, 19 * zoom);
  isiJalur(ctx, RUPA[tim].gelembung, 3, PUTIH);
  masukKe(ctx, x, y - 20 * zoom, zoom);
  // Larger counts show as +999, which keeps the number to three digits inside the circle.
  angkaHias(ctx, Math.min(999, n), 0, 0, RUPA_JUMLAH, JUMLAH);
  ctx.restore();
  teksHias(ctx, 'lagi', x, y + 7 * zoom, 12, PUTIH, LAGI);
}

/** The spectators, who face the host, and the bubbles. The first `namaMaks` of a team have a name tag. */
export function gambarRegu(ctx: Ctx, { penonton, plus }: HasilRegu, t: number, host: TitikGambar, namaMaks: number) {
  // Sorted by y in a list of its own, so that figures lower on the screen are drawn later and
  // overlap those behind them.
  dariAtas.length = 0;
  for (const satu of penonton) sisipkanUrut(dariAtas, satu, menurutY);
  opsi.t = t;
  opsi.k = S.zoom * SKALA_PENONTON;
  for (const { nama, tim, i, x, y, awan, formasi, o } of dariAtas) {
    opsi.nama = nama;
    opsi.tim = tim;
    opsi.av = o.av;
    opsi.mahkota = o.mahkota;
    // Seconds since joining: with `gabung` 11.5 and `t` 12 this is 0.5. It stays undefined without
    // a join time or before it, and the figure is then drawn full-grown without a welcome.
    opsi.pop = o.gabung !== undefined && t >= o.gabung ? t - o.gabung : undefined;
    // Outside the formation the rank picks the pose, wrapping after five: rank 6 gets 'bersorak'.
    opsi.pose = formasi ? 'melompat' : POSE_PENONTON[i % POSE_PENONTON.length];
    opsi.cermin = x > host.x;
    opsi.awan = awan;
    opsi.fase = 1.3 * i;
    opsi.tanpaNama = i >= namaMaks;
    gambarPenonton(ctx, x, y, opsi);
  }
  for (const gelembung of plus) gambarGelembung(ctx, gelembung);
}

function mengirim(nama: string): boolean {
  for (const arus of S.arus) if (arus.nama === nama) return true;
  return false;
}

function adaYangMengirim(penonton: readonly PenontonTampil[], tim: Sisi): boolean {
  for (const satu of penonton) if (satu.tim === tim && mengirim(satu.nama)) return true;
  return false;
}

/**
 * Adds one rope to the open path, from the hand to a point on a circle round the host's body. At
 * equal height to the right of the host the angle is 0, so the rope runs from `x - 10` to `badan.x
 * + 34 * zoom`. The control point lies 18 below the middle, which makes the rope sag.
 */
function tambahTali(ctx: Ctx, { x, y }: TitikGambar, badan: TitikGambar) {
  const yTangan = y - 22 * S.zoom;
  const sudut = Math.atan2(yTangan - badan.y, x - badan.x);
  const xTangan = x - 10 * Math.cos(sudut);
  const xIkat = badan.x + JARI_TALI * S.zoom * Math.cos(sudut);
  const yIkat = badan.y + JARI_TALI * S.zoom * Math.sin(sudut);
  ctx.moveTo(xTangan, yTangan);
  ctx.quadraticCurveTo((xTangan + xIkat) / 2, (yTangan + yIkat) / 2 + 18, xIkat, yIkat);
}

/** Ropes to the host's body from the spectators whose gifts are running; a team's first always lends a hand. */
export function gambarTali(ctx: Ctx, { penonton }: HasilRegu, t: number, badan: TitikGambar, maks: number) {
  for (const tim of DAFTAR_SISI) {
    if (maks === 0 || !adaYangMengirim(penonton, tim)) continue;
    let sisa = maks;
    ctx.save();
    ctx.beginPath();
    for (const satu of penonton) {
      // The allowance is counted down last, so only spectators who qualify use it up. With `maks`
      // 2 and three who qualify, the first two in the list get ropes.
      if (satu.tim === tim && (satu.i === 0 || mengirim(satu.nama)) && sisa-- > 0) tambahTali(ctx, satu, badan);
    }
    ctx.setLineDash(POLA_TALI);
    // The dashes travel 40 pixels a second: from the hand to the host for 'naik', and the other
    // way for 'turun'.
    ctx.lineDashOffset = -40 * t * arahSisi(tim);
    ctx.lineCap = 'butt';
    ctx.lineWidth = 2.6;
    ctx.strokeStyle = RUPA[tim].tali;
    ctx.stroke();
    ctx.restore();
  }
}
