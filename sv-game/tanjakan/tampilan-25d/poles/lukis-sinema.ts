import { jepitSatu, modulo } from '../../../runtime/kanvas/easing';
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { jepit } from '../../../shared/bersih/saring';
import { KENDARAAN_TINGKAT } from '../../../shared/tanjakan/kendaraan';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import { DAFTAR_TIM } from '../../../shared/tim';
import {
  EASING,
  type GayaTulisan,
  gambarAvatarCache,
  gambarBayangan,
  gambarCahaya,
  gambarIkonBesar,
  gambarKotakBulat,
  gambarSpriteTinggi,
  gambarTeksCache,
  gradienBulat,
  letakElemen,
  RENDER_25,
  SERU_TIM,
  teksMeter,
  ukurIkonBesar,
} from '../../kanvas';
import type { Host25 } from '../klasik/host';
import { BAYANG_IKON } from './kartu-sorot';
import { PUTIH, TANPA_NAMA, TEKS_POLOS } from './konteks';
import { hitungGoyang, hitungPoseSerbu, type TataSerbu, waktuTabrak } from './pose-serbu';
import type { EntriSinema, Sinema } from './sinema';

/** The shake after an impact: x and y on a screen 540 wide, a pair for each 0.04 s. */
const GETAR_TABRAK = [5, 0, -5, 3, 3, -5, -4, 4, 5, -2, -3, -4, 2, 5, -5, -1, 0, 0];
const LAMA_GETAR = 0.72;
const TINGKAT_GETAR = 8;
const LAMA_KILAT = 0.6;
const WAR: GayaTulisan = { garis: '#2A0A06', tebal: 6, rasio: 0.14 };
const METER: GayaTulisan = { garis: '#071007', tebal: 5, rasio: 0.1 / 0.62 };

const kilat = (hijau: number) =>
  gradienBulat([
    [0, 'rgba(255,248,210,0.95)'],
    [0.45, `rgba(255,${hijau},90,0.55)`],
    [1, 'rgba(255,160,60,0)'],
  ]);
const RUPA = {
  maju: { garis: '#E8FFEC', kilat: kilat(220), ledak: 'poles.splash.burst-maju', plat: WARNA_TIM.majuGelap },
  mundur: { garis: '#FFE3DF', kilat: kilat(150), ledak: 'poles.splash.burst-mundur', plat: WARNA_TIM.mundurGelap },
};

/** Where the widgets and the WAR bar end, as shares of the height: upright, then wide. */
const BAWAH_PANEL = [0.325, 0.24];
/** The same in drawing units, with what else stands there in this frame. */
let bawahPanel = 0;
/** Each team's words stay in its half of the screen. */
const LEBAR_KATA = 0.47;

const tata: TataSerbu = { arah: 1, W: 0, H: 0, lebar: 0, tinggi: 0, temu: 0, gy: 0 };
const titik = { x: 0, y: 0 };
const ikon = { skala: 1, putar: 0, sx: 1, sy: 1, bayang: BAYANG_IKON };
const teksPlat = hafalkan((nama: string, n: number) => `${nama || TANPA_NAMA}${n > 1 ? ` ×${n}` : ''}`, 20);

const sejakTabrak = ({ dur }: EntriSinema, t: number) => t - waktuTabrak(dur - 0.1);

const ukuranKata = () => Math.round(Math.min(0.13 * RENDER_25.W, 0.1 * RENDER_25.H, 100));

/** The giant rams the bumper of its team's side, between the panels and the road: the car stays in view. */
function susunTata({ tim }: EntriSinema, host: Host25) {
  const { W, H, proj } = RENDER_25;
  const { uk, x, y } = letakElemen('besar');
  const tegak = H >= W;
  tata.arah = tim === 'maju' ? 1 : -1;
  tata.W = W;
  tata.H = H;
  tata.lebar = (tegak ? 0.46 * W : Math.min(0.3 * W, 0.6 * H)) * uk;
  const dasar = Math.min(0.78 * H, proj.keLayar(host.u(), 0, 0, titik).y + 16);
  const ruang = dasar - bawahPanel - 1.7 * ukuranKata();
  tata.tinggi = Math.min(Math.max(0.12 * H, ruang) * uk, 1.05 * tata.lebar);
  tata.gy = dasar + y * H;
  host.jangkar(tim === 'maju' ? 'bemperBelakang' : 'bemperDepan', titik);
  // A car that stands near the edge is shown before it, rather than half of it beyond the edge.
  const tepi = 0.45 * tata.lebar + 0.05 * W;
  tata.temu = jepit(titik.x - tata.arah * 0.45 * tata.lebar, tepi, W - tepi) + x * W;
}

function gambarGarisLaju(ctx: Ctx, warna: string, t: number, kuat: number) {
  const { W, arah, tinggi, gy } = tata;
  const alfa = ctx.globalAlpha * kuat;
  ctx.save();
  ctx.strokeStyle = warna;
  ctx.lineCap = 'round';
  for (let i = 0, n = RENDER_25.kualitas === 'rendah' ? 8 : 20; i < n; i++) {
    const y = gy - tinggi * ((0.618 * i + 0.07) % 1);
    const panjang = W * (0.18 + 0.34 * ((0.37 * i) % 1));
    const fase = modulo(0.431 * i - t * (1.6 + 0.35 * (i % 5)) * arah, 1);
    const x = (arah > 0 ? 1 - fase : fase) * (W + panjang);
    ctx.globalAlpha = alfa * (0.22 + 0.4 * ((0.53 * i) % 1));
    ctx.lineWidth = 2 + 2 * (i % 3);
    ctx.beginPath();
    ctx.moveTo(x - arah * 0.3 * panjang, y);
    ctx.lineTo(x - arah * panjang, y);
    ctx.stroke();
  }
  ctx.restore();
}

function gambarRaksasa(ctx: Ctx, { km, tim, dur }: EntriSinema, t: number, sejak: number) {
  const { H, lebar, tinggi, gy } = tata;
  const nama = KENDARAAN_TINGKAT[km].ikon;
  const pose = hitungPoseSerbu(t, dur - 0.1, tata);
  const goyang = hitungGoyang(km, t, sejak);
  const ukuran = ukurIkonBesar(nama, lebar * pose.skala, tinggi * pose.skala);
  if (pose.laju > 0.02 && !RENDER_25.kurangGerak) gambarGarisLaju(ctx, RUPA[tim].garis, t, pose.laju);
  if (!ukuran) return;
  const x = pose.cx + goyang.dx * lebar;
  const pekat = 0.35 * jepitSatu(1 - (pose.gy - gy) / (0.6 * tinggi));
  if (pose.gy < H) gambarBayangan(ctx, x, Math.min(pose.gy, gy + 6), 0.9 * ukuran.lebar, 0.12 * ukuran.tinggi, pekat);
  ikon.skala = pose.skala;
  ikon.putar = pose.putar + goyang.putar;
  ikon.sx = pose.sx * goyang.sx;
  ikon.sy = pose.sy * goyang.sy;
  gambarIkonBesar(ctx, nama, tim, x, pose.gy + goyang.dy * ukuran.tinggi, lebar, tinggi, ikon);
}

function gambarKilat(ctx: Ctx, { tim }: EntriSinema, host: Host25, t: number, d: number) {
  const { x } = host.jangkar(tim === 'maju' ? 'bemperBelakang' : 'bemperDepan', titik);
  const mekar = EASING.outCubic(d);
  ctx.save();
  ctx.translate(x, tata.gy - 0.4 * tata.tinggi);
  ctx.globalAlpha *= 1 - d;
  gambarCahaya(ctx, RUPA[tim].kilat, 0, 0, tata.lebar * (0.25 + 0.55 * mekar));
  if (RENDER_25.kualitas !== 'rendah') ctx.rotate(2.2 * t);
  gambarSpriteTinggi(ctx, RUPA[tim].ledak, 0, 0, 0.95 * tata.lebar * (0.5 + 0.6 * mekar));
  ctx.restore();
}

/** Where a team's words stand in its half: sideways the panels take the outer part. */
const xKata = () => (0.5 - tata.arah * (tata.H >= tata.W ? 0.25 : 0.21) + letakElemen('besar').x) * tata.W;

/** Above the giant, but never on the panels: sideways a car that leads a long row stands at their height. */
function yKata() {
  const { tinggi, gy } = tata;
  const N = ukuranKata();
  return Math.max(bawahPanel + 0.6 * N, gy - tinggi - 1.2 * N);
}

/** "WAR!", and below it the metres from the impact on. */
function gambarJudul(ctx: Ctx, { tim, meter }: EntriSinema, t: number, sejak: number) {
  const { W, arah } = tata;
  const N = ukuranKata();
  const x = xKata();
  const y = yKata();
  if (t >= 0.2) {
    const s = 0.4 + 0.6 * EASING.outBack(jepitSatu((t - 0.2) / 0.28));
    ctx.save();
    ctx.transform(s, 0, 0, s, x, y);
    ctx.rotate(-0.06 * arah);
    gambarTeksCache(ctx, 'WAR!', 0, 0, N, '#FFE14A', WAR);
    ctx.restore();
  }
  if (sejak < 0) return;
  const s = 0.5 + 0.5 * EASING.outBack(jepitSatu(sejak / 0.3));
  ctx.save();
  ctx.transform(s, 0, 0, s, x, y + 0.85 * N);
  gambarTeksCache(ctx, teksMeter(tim, meter), 0, 0, 0.62 * N, SERU_TIM[tim], METER, LEBAR_KATA * W);
  ctx.restore();
}

function gambarPlat(ctx: Ctx, { tim, nama, av, n }: EntriSinema) {
  const { W, gy } = tata;
  const bawahKata = yKata() + 1.25 * ukuranKata();
  const teks = teksPlat(nama, n);
  const lebar = Math.min(LEBAR_KATA * W, 70 + 11 * teks.length);
  const x = xKata();
  const y = Math.max(gy + 24, bawahKata + 21);
  gambarKotakBulat(ctx, x - lebar / 2, y - 21, lebar, 42, 21, RUPA[tim].plat, 3, PUTIH);
  gambarAvatarCache(ctx, nama, av, x - lebar / 2 + 24, y, 17, 3);
  gambarTeksCache(ctx, teks, x + 14, y, 18, PUTIH, TEKS_POLOS, lebar - 62);
}

/** Saves the context and sets a running cinema's layout, opacity and shake; false when it shows nothing at t. */
function masuki(ctx: Ctx, sinema: EntriSinema, t: number, host: Host25, bertirai: boolean): boolean {
  const { W, H, kurangGerak } = RENDER_25;
  const { dur, km } = sinema;
  if (t < 0 || t > dur) return false;
  const sejak = sejakTabrak(sinema, t);
  const alfa = Math.min(EASING.outCubic(jepitSatu(t / 0.25)), jepitSatu((dur - t) / 0.3));
  susunTata(sinema, host);
  ctx.save();
  if (bertirai) {
    ctx.globalAlpha = 0.12 * alfa;
    ctx.fillStyle = '#0b0f1e';
    ctx.fillRect(0, 0, W, H);
  }
  ctx.globalAlpha = alfa;
  if (sejak >= 0 && sejak < LAMA_GETAR && KENDARAAN_TINGKAT[km].tingkat >= TINGKAT_GETAR && !kurangGerak) {
    const i = (2 * Math.floor(sejak / 0.04)) % GETAR_TABRAK.length;
    ctx.translate((GETAR_TABRAK[i] * W) / 540, (GETAR_TABRAK[i + 1] * W) / 540);
  }
  return true;
}

/** Each team's running cinema; neither giant covers the other's words, which stay below `tepi`. */
export function gambarSinema(ctx: Ctx, antre: Sinema['antre'], kini: number, host: Host25, tepi = 0): void {
  const { W, H } = RENDER_25;
  bawahPanel = Math.max(tepi, BAWAH_PANEL[H >= W ? 0 : 1] * H);
  for (const tim of DAFTAR_TIM) {
    const sinema = antre[tim].at(0);
    if (!sinema || !masuki(ctx, sinema, kini - sinema.mulai, host, true)) continue;
    const t = kini - sinema.mulai;
    const sejak = sejakTabrak(sinema, t);
    gambarRaksasa(ctx, sinema, t, sejak);
    if (sejak >= 0 && sejak < LAMA_KILAT) gambarKilat(ctx, sinema, host, t, sejak / LAMA_KILAT);
    ctx.restore();
    host.tembus(ctx);
  }
  for (const tim of DAFTAR_TIM) {
    const sinema = antre[tim].at(0);
    if (!sinema || !masuki(ctx, sinema, kini - sinema.mulai, host, false)) continue;
    const t = kini - sinema.mulai;
    gambarJudul(ctx, sinema, t, sejakTabrak(sinema, t));
    gambarPlat(ctx, sinema);
    ctx.restore();
  }
}
