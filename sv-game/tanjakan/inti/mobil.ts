import { jepit } from '../../shared/bersih/saring';
import { FISIKA_MOBIL } from '../../shared/tanjakan/tabel';
import type { KeadaanMobil, Lintasan, RodaMobil } from '../tipe';

const F = FISIKA_MOBIL;

/** Hull points in body coordinates (along, up). */
const TITIK_BODI = [
  [-2.05, -0.25],
  [2.15, -0.2],
  [-1.7, 0.75],
  [1.15, 1.15],
  [-0.3, 1.25],
] as const;

/** Bound on each velocity component, m/s. */
const LAJU_MAKS_MOBIL = 85;
/** Where the start wall holds the car unless a win mode moves it, m. */
export const BATAS_START = 0.6;

const PUTAR_MAKS = 12;
/** Height of the body over the road, at rest on its springs. */
const TINGGI_DIAM = F.rodaR + 0.75 * F.pegasPanjang - F.pasangY;

/** What surrounds the car during a step. */
export interface LingkunganMobil extends Pick<Lintasan, 'h' | 'dh'> {
  /** Extra acceleration along x, m/s². */
  dorong: number;
  /** Engine and grip factors. */
  mesin: number;
  cengkeram: number;
  bensinAda: boolean;
  tembokAda: boolean;
  batasStart?: number;
  ujung: number;
  /** Top drive speed, m/s. */
  vMaks?: number;
}

export interface KendaliMobil {
  gas: boolean;
  rem: boolean;
}

/** A car at rest on its springs. */
export function buatMobilAwal({ h }: Pick<Lintasan, 'h'>, x = 3.4): KeadaanMobil {
  // The wheels stand under the car from the start: a push may measure its ends before the first step.
  const buatRoda = (lx: number): RodaMobil => ({
    lx,
    comp: 0,
    kontak: false,
    cx: x + lx,
    cy: h(x) + F.rodaR,
    putar: 0,
    selip: false,
    vt: 0,
  });
  return {
    x,
    y: h(x) + TINGGI_DIAM,
    a: 0,
    vx: 0,
    vy: 0,
    w: 0,
    roda: [buatRoda(-F.jarakRoda), buatRoda(F.jarakRoda)],
    kontak: 0,
    ditembok: false,
    terbalikT: 0,
    selipT: 0,
  };
}

/** World x of the car's rear and front ends, written into `hasil`. */
export function batasMobil(mobil: KeadaanMobil, hasil: [number, number] = [0, 0]): [number, number] {
  const c = Math.cos(mobil.a);
  const s = Math.sin(mobil.a);
  let belakang = Number.POSITIVE_INFINITY;
  let depan = Number.NEGATIVE_INFINITY;
  for (const [lx, ly] of TITIK_BODI) {
    const x = mobil.x + lx * c - ly * s;
    belakang = Math.min(belakang, x);
    depan = Math.max(depan, x);
  }
  for (const { cx } of mobil.roda) {
    belakang = Math.min(belakang, cx - F.rodaR);
    depan = Math.max(depan, cx + F.rodaR);
  }
  hasil[0] = belakang;
  hasil[1] = depan;
  return hasil;
}

// Sums of the running step; the step is the hot path and allocates nothing.
let gayaX = 0;
let gayaY = 0;
let torsi = 0;
const batas: [number, number] = [0, 0];

/** Adds a force that acts at an offset from the body's centre. */
function tambahGaya(fx: number, fy: number, rx: number, ry: number) {
  gayaX += fx;
  gayaY += fy;
  torsi += rx * fy - ry * fx;
}

/** Gap between the wheel and the road with the spring extended by k, across the road's slope. */
function celah({ h, dh }: LingkunganMobil, px: number, py: number, c: number, s: number, k: number) {
  const x = px + s * k;
  const miring = dh(x);
  return (py - c * k - h(x)) / Math.sqrt(1 + miring * miring) - F.rodaR;
}

/** The spring finds the road to 1/4096 of its travel. */
const TAKIK = F.pegasPanjang / 4096;

/** How far the wheel hangs below its mount; -1 when it does not reach the road. */
function cariUluran(env: LingkunganMobil, px: number, py: number, c: number, s: number) {
  let k: number = F.pegasPanjang;
  let sisa = celah(env, px, py, c, s, k);
  if (sisa > 0) return -1;
  let kLama = 0;
  let sisaLama = celah(env, px, py, c, s, 0);
  if (sisaLama <= 0) return 0;
  // The road is nearly straight over a spring's travel, so that a few secants find what a dozen halvings would.
  for (let i = 0; i < 4 && Math.abs(k - kLama) > 1e-7 && sisa !== sisaLama; i++) {
    const baru = k - (sisa * (k - kLama)) / (sisa - sisaLama);
    kLama = k;
    sisaLama = sisa;
    k = jepit(baru, 0, F.pegasPanjang);
    sisa = celah(env, px, py, c, s, k);
  }
  return (Math.min(4095, Math.floor(k / TAKIK)) + 0.5) * TAKIK;
}

function gayaPenggerak(vt: number, beban: number, mesinHidup: boolean, rem: boolean, env: LingkunganMobil) {
  if (!mesinHidup && !rem) {
    const laju = Math.abs(vt);
    return -Math.sign(vt) * F.gulir * beban * (laju < 0.2 ? laju / 0.2 : 1);
  }
  let gaya = 0;
  if (mesinHidup) {
    const pudar = env.vMaks === undefined ? 1 : jepit((env.vMaks - vt) / 1.5, -1, 1);
    gaya += ((F.dorongMesin * env.mesin) / 2) * pudar;
  }
  if (rem) gaya -= vt > 0.8 ? 4500 : 1800;
  return gaya;
}

function langkahRoda(
  mobil: KeadaanMobil,
  roda: RodaMobil,
  dt: number,
  c: number,
  s: number,
  mesinHidup: boolean,
  rem: boolean,
  env: LingkunganMobil,
) {
  const ox = roda.lx * c - F.pasangY * s;
  const oy = roda.lx * s + F.pasangY * c;
  const uluran = cariUluran(env, mobil.x + ox, mobil.y + oy, c, s);
  roda.kontak = uluran >= 0;
  const panjang = roda.kontak ? uluran : F.pegasPanjang;
  const comp = F.pegasPanjang - panjang;
  const lajuComp = (comp - roda.comp) / dt;
  roda.comp = comp;
  roda.cx = mobil.x + ox + s * panjang;
  roda.cy = mobil.y + oy - c * panjang;
  if (!roda.kontak) {
    if (mesinHidup) roda.putar += 26 * dt;
    roda.selip = false;
    return;
  }
  const pegas = Math.max(0, F.pegasK * comp + F.pegasRedam * lajuComp);
  tambahGaya(-s * pegas, c * pegas, ox, oy);
  const miring = env.dh(roda.cx);
  const tx = 1 / Math.sqrt(1 + miring * miring);
  const ty = miring * tx;
  const beban = pegas * Math.max(0.25, s * ty + c * tx);
  const rx = roda.cx + ty * F.rodaR - mobil.x;
  const ry = roda.cy - tx * F.rodaR - mobil.y;
  const vt = (mobil.vx - mobil.w * ry) * tx + (mobil.vy + mobil.w * rx) * ty;
  const cengkeram = F.gesek * env.cengkeram * beban;
  const mau = gayaPenggerak(vt, beban, mesinHidup, rem, env);
  roda.selip = Math.abs(mau) > cengkeram;
  const gaya = jepit(mau, -cengkeram, cengkeram);
  tambahGaya(tx * gaya, ty * gaya, rx, ry);
  roda.putar += ((vt + (roda.selip && mesinHidup ? 6 : 0)) / F.rodaR) * dt;
  roda.vt = vt;
}

/** The hull scrapes over ground that it sinks into. */
function langkahBodi(mobil: KeadaanMobil, c: number, s: number, env: LingkunganMobil) {
  for (const [lx, ly] of TITIK_BODI) {
    const rx = lx * c - ly * s;
    const ry = lx * s + ly * c;
    const px = mobil.x + rx;
    const turun = env.h(px) - (mobil.y + ry);
    if (turun <= 0) continue;
    const miring = env.dh(px);
    const tx = 1 / Math.sqrt(1 + miring * miring);
    const ty = miring * tx;
    const vx = mobil.vx - mobil.w * ry;
    const vy = mobil.vy + mobil.w * rx;
    const vt = vx * tx + vy * ty;
    const normal = Math.max(0, 260_000 * turun * tx - 14_000 * (vy * tx - vx * ty));
    const gesek = -Math.sign(vt) * Math.min(Math.abs(vt) * 6000, 0.7 * normal);
    tambahGaya(-ty * normal + tx * gesek, tx * normal + ty * gesek, rx, ry);
  }
}

function integrasikan(mobil: KeadaanMobil, dt: number) {
  mobil.vx = jepit(mobil.vx + (gayaX / F.massa) * dt, -LAJU_MAKS_MOBIL, LAJU_MAKS_MOBIL);
  mobil.vy = jepit(mobil.vy + (gayaY / F.massa) * dt, -LAJU_MAKS_MOBIL, LAJU_MAKS_MOBIL);
  mobil.w = jepit(mobil.w + (torsi / F.inersia) * dt, -PUTAR_MAKS, PUTAR_MAKS);
  mobil.x += mobil.vx * dt;
  mobil.y += mobil.vy * dt;
  mobil.a += mobil.w * dt;
}

/** The body follows the road under its wheels, or eases towards it in the air; it never spins freely. */
function ikutiJalan(mobil: KeadaanMobil, dt: number, { h }: LingkunganMobil) {
  const kiri = h(mobil.x - F.jarakRoda);
  const kanan = h(mobil.x + F.jarakRoda);
  const sudut = Math.atan2(kanan - kiri, 2 * F.jarakRoda);
  const diam = (kiri + kanan) / 2 + TINGGI_DIAM / Math.cos(sudut);
  if (mobil.kontak === 0 && mobil.y > diam + 0.08) mobil.a += (sudut - mobil.a) * Math.min(1, 5 * dt);
  else mobil.a = sudut;
  mobil.w = 0;
  mobil.vy = Math.min(mobil.vy, F.lompatMaks);
  if (mobil.y > diam + F.lompatTinggi) {
    mobil.y = diam + F.lompatTinggi;
    mobil.vy = Math.min(mobil.vy, 0);
  }
  const jalan = h(mobil.x);
  if (mobil.y < jalan - 0.4) {
    mobil.y = jalan + 1.2;
    mobil.vy = Math.max(mobil.vy, 0);
  }
}

function tahanUjung(mobil: KeadaanMobil, env: LingkunganMobil) {
  const [belakang, depan] = batasMobil(mobil, batas);
  const mulai = env.batasStart ?? BATAS_START;
  mobil.ditembok = env.tembokAda && belakang < mulai + 0.15;
  if (env.tembokAda && belakang < mulai) {
    mobil.x += mulai - belakang;
    if (mobil.vx < 0) mobil.vx *= -0.12;
  }
  if (depan > env.ujung) {
    mobil.x -= depan - env.ujung;
    if (mobil.vx > 0) mobil.vx *= -0.2;
  }
}

/** Sets a car upright that has lain on its roof for a while. */
function tegakkan(mobil: KeadaanMobil, dt: number, { h, dh }: LingkunganMobil) {
  const miring = Math.abs(Math.atan2(Math.sin(mobil.a), Math.cos(mobil.a)));
  const terbalik = miring > 1.7 && Math.abs(mobil.vx) < 3;
  mobil.terbalikT = terbalik ? mobil.terbalikT + dt : Math.max(0, mobil.terbalikT - 2 * dt);
  if (mobil.terbalikT <= 1.6) return false;
  mobil.terbalikT = 0;
  mobil.a = Math.atan(dh(mobil.x));
  mobil.y = h(mobil.x) + 2.2;
  mobil.vx = mobil.vy = mobil.w = 0;
  return true;
}

/** Moves the car on by one fixed step. */
export function langkahMobil(
  mobil: KeadaanMobil,
  dt: number,
  { gas, rem }: KendaliMobil,
  env: LingkunganMobil,
): 'diluruskan' | '' {
  const c = Math.cos(mobil.a);
  const s = Math.sin(mobil.a);
  const mesinHidup = gas && env.bensinAda;
  gayaX = env.dorong * F.massa;
  gayaY = -F.massa * F.gravitasi;
  torsi = 0;
  let kontak = 0;
  for (const roda of mobil.roda) {
    langkahRoda(mobil, roda, dt, c, s, mesinHidup, rem, env);
    if (roda.kontak) kontak++;
  }
  langkahBodi(mobil, c, s, env);
  if (kontak === 0) torsi += (Number(gas) - Number(rem)) * F.putarUdara;
  gayaX -= F.udara * mobil.vx * Math.abs(mobil.vx);
  gayaY -= 0.3 * F.udara * mobil.vy * Math.abs(mobil.vy);
  torsi -= 420 * mobil.w;
  integrasikan(mobil, dt);
  mobil.kontak = kontak;
  ikutiJalan(mobil, dt, env);
  tahanUjung(mobil, env);
  return tegakkan(mobil, dt, env) ? 'diluruskan' : '';
}
