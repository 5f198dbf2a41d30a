// The pushers that stand in no row: the helicopter on its rope, and the cloud that rains on the car.
import { campur, jepitSatu } from '../../../runtime/kanvas/easing';
import { type Ctx, jalurLingkaran } from '../../../runtime/kanvas/jalur';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import {
  gambarBayangan,
  gambarSprite,
  infoGambar,
  isiBergaris,
  PERAN_25,
  PX_PER_M,
  RENDER_25,
  titikSprite,
} from '../../kanvas';
import { aturHujanAwan } from '../klasik/efek/hujan';
import { gambarTaliDerek, type Host25, jangkarTali } from '../klasik/host';
import { type AktorGambar, aturLabelDi, aturTitikLabel } from '../klasik/pendorong/aktor';
import type { KaitPendorong25 } from '../klasik/pendorong/jenis';
import { skalaSprite } from '../klasik/skala';

const V_HELI = -0.4;
const V_AWAN = 0.4;
const Z_AWAN = 8.5;

/**
 * Scratch points shared by the functions below to avoid new objects per frame. A later projection
 * overwrites them, so coordinates needed afterwards must be copied out first.
 */
const titik = { x: 0, y: 0 };
const atap = { x: 0, y: 0 };
const kait = { x: 0, y: 0 };
const ayun = { putar: 0 };
const CERMIN = { cermin: true };

/**
 * The one test for whether a pusher belongs here: its role must be marked `poles` and move as
 * 'heli' or 'cuaca'. The hooks treat null as "not ours".
 */
function caraKhusus({ kind }: AktorGambar) {
  const peran = PERAN_25[kind];
  return peran?.poles && (peran.cara === 'heli' || peran.cara === 'cuaca') ? peran.cara : null;
}

function ruas(ctx: Ctx, x0: number, y0: number, x1: number, y1: number) {
  ctx.moveTo(x0, y0);
  ctx.lineTo(x1, y1);
}

function gambarHeli(ctx: Ctx, a: AktorGambar, id: string, u: number, host: Host25) {
  const { proj, waktu } = RENDER_25;
  const { zoom } = proj;
  const z = a.z25 ?? 7;
  const skala = skalaSprite(id, 0.55) * zoom;
  proj.keLayar(u, V_HELI, 0, titik);
  // The ground shadow uses the projection at height 0 and must be drawn before `titik` is reused
  // for the helicopter itself.
  gambarBayangan(ctx, titik.x, titik.y, 3.6 * PX_PER_M * zoom, PX_PER_M * zoom, 0.16);
  const { x, y } = proj.keLayar(u, V_HELI, z, titik);
  // A swing of 0.04 rad, about 2.3° to either side, taking about 3.7 s.
  ayun.putar = 0.04 * Math.sin(1.7 * waktu);
  gambarSprite(ctx, id, x, y, skala, ayun);
  // The rope shows while pushing and runs from the sprite's lower hook to the anchor on the host's
  // car. `titik` now holds the hook, which is why x and y were copied out above.
  if (a.fase === 'dorong') {
    titikSprite(id, 'kaitBawah', x, y, skala, false, titik);
    gambarTaliDerek(ctx, titik.x, titik.y, jangkarTali(host, a.tim, kait), zoom, a.urut, a.tim);
  }
  if (titikSprite(id, 'rotor', x, y, skala, false, titik)) {
    // The blade is seen edge-on as a line whose half-length shrinks from 120 to 0 and back, about
    // 9.5 times a second. The lowered alpha is undone by the caller's restore.
    const r = 120 * zoom * Math.abs(Math.cos(30 * waktu));
    ctx.globalAlpha *= 0.55;
    ctx.beginPath();
    ruas(ctx, titik.x - r, titik.y, titik.x + r, titik.y);
    isiBergaris(ctx, '', 3 * zoom, WARNA_TIM.garis);
  }
  aturLabelDi(a, u, V_HELI, z + 2.4);
}

/**
 * Draws falling streaks, five streams aimed at the roof, and drops splashing off it. `y` is the
 * cloud's position after it has been moved down, so rain and cloud stay joined.
 */
function gambarHujan(ctx: Ctx, x: number, y: number, host: Host25) {
  const { waktu, kualitas } = RENDER_25;
  const { zoom } = RENDER_25.proj;
  const hemat = kualitas === 'rendah';
  // Alpha is set outright for each layer below, so the incoming value is kept as the base and put
  // back at the end.
  const alfa = ctx.globalAlpha;
  host.jangkar('atap', atap);
  const kiri = atap.x - 70 * zoom;
  // The rain reaches 70 zoomed units past the roof on the left and past the roof or front bumper,
  // whichever is further right.
  const lebar = Math.max(atap.x, host.jangkar('bemperDepan', kait).x) + 70 * zoom - kiri;
  ctx.beginPath();
  for (let i = 0; i < (hemat ? 10 : 26); i++) {
    // 53 and 100 share no factor, so the columns spread without repeating: 0, 0.53, 0.06, 0.59 of
    // the width. Being fixed per index, a streak does not jump sideways between frames.
    const px = kiri + (((53 * i) % 100) / 100) * lebar;
    // A fall takes 1 / 1.6 = 0.625 s and then starts again at the cloud; the 0.37 per index keeps
    // the streaks out of step.
    const py = campur(y, atap.y + 10 * zoom, (1.6 * waktu + 0.37 * i) % 1);
    ruas(ctx, px, py, px - 10 * zoom, py + 22 * zoom);
  }
  ctx.globalAlpha = 0.6 * alfa;
  isiBergaris(ctx, '', 2, '#BFD8FF');
  ctx.lineCap = 'round';
  for (let i = 0; i < 5; i++) {
    // The five streams are a fifth of a cycle apart. Each shows a piece 12% of the way long,
    // fading as it nears the roof.
    const f = (1.3 * waktu + 0.2 * i) % 1;
    const dx = atap.x + (i - 2) * 9 * zoom - (x - 40);
    const dy = atap.y - (y + 20);
    ctx.globalAlpha = 0.5 * alfa * (1 - 0.6 * f);
    ctx.beginPath();
    ruas(ctx, x - 40 + dx * f, y + 20 + dy * f, x - 40 + dx * (f + 0.12), y + 20 + dy * (f + 0.12));
    isiBergaris(ctx, '', 3 * zoom, '#E8F2FF');
  }
  ctx.globalAlpha = 0.7 * alfa;
  for (let i = 0; i < (hemat ? 3 : 6); i++) {
    // A splash drop rises by up to 14 zoomed units while its radius shrinks to 0, so the restart
    // of the cycle is not seen as a jump.
    const f = (2.2 * waktu + 0.29 * i) % 1;
    jalurLingkaran(ctx, atap.x + (i - 2.5) * 12 * zoom + 6 * f, atap.y - 14 * zoom * f, 2.2 * zoom * (1 - f));
    isiBergaris(ctx, '#DCEBFF', 0);
  }
  ctx.globalAlpha = alfa;
}

/**
 * Holds the cloud's top at 0.28 of the height on an upright screen and 0.11 on a wide one. With H
 * = 1000 upright and a top at 200, everything moves down by 80; a top already lower is left alone.
 */
function gambarAwan(ctx: Ctx, a: AktorGambar, id: string, u: number, host: Host25) {
  const { proj, W, H } = RENDER_25;
  const z = a.z25 ?? Z_AWAN;
  const skala = skalaSprite(id, 0.67) * proj.zoom * 1.7;
  const yLabel = proj.keLayar(u, V_AWAN, z + 2, titik).y;
  const { x, y } = proj.keLayar(u, V_AWAN, z, titik);
  // Kept below the page HUD's widgets.
  const turun = Math.max(0, (H >= W ? 0.28 : 0.11) * H - (y - (infoGambar(id)?.pivot[1] ?? 0) * skala));
  // The rain comes before the cloud, so that the cloud covers the streaks' upper ends.
  if (a.fase === 'dorong') gambarHujan(ctx, x, y + turun, host);
  gambarSprite(ctx, id, x, y + turun, skala, CERMIN);
  aturTitikLabel(a, x, yLabel + turun);
}

export const KAIT_KHUSUS = {
  gerak(a, _dt, host) {
    const cara = caraKhusus(a);
    // False leaves the movement to others, both for ordinary pushers and for departing ones, which
    // `pergi` moves.
    if (!cara || a.fase === 'pergi') return false;
    // Distance still to go, from 1 to 0 and slowing at the end. Halfway through the delay it is
    // 0.25, which puts the helicopter 6.5 further along and 2 higher. A delay of 0 skips the
    // division and counts as arrived.
    const jauh = a.fase === 'datang' && a.tunda > 0 ? (1 - jepitSatu(a.t / a.tunda)) ** 2 : 0;
    a.u25 = cara === 'heli' ? host.u() + 0.6 + 26 * jauh : host.depanU() + 3.5 + 14 * jauh;
    a.z25 = cara === 'heli' ? 7.2 + 8 * jauh + 0.25 * Math.sin(2.4 * RENDER_25.waktu) : Z_AWAN;
    return true;
  },
  pergi(a, dt) {
    const cara = caraKhusus(a);
    // A pusher that was never positioned has no `u25`, and adding to undefined would give NaN.
    if (cara && a.u25 !== undefined) a.u25 += (cara === 'heli' ? 6 : 3) * dt;
    if (cara === 'heli' && a.z25 !== undefined) a.z25 += 9 * dt;
    return cara !== null;
  },
  kontak(a, host) {
    const cara = caraKhusus(a);
    return cara && { u: host.depanU(), z: cara === 'heli' ? 1.2 : 2.2 };
  },
} satisfies KaitPendorong25;

export function gambarKhusus(ctx: Ctx, semua: readonly AktorGambar[], host: Host25): void {
  let hujan = false;
  for (const a of semua) {
    const cara = caraKhusus(a);
    // Skips pushers without a position yet and those that have finished.
    if (!cara || a.u25 === undefined || a.selesai) continue;
    hujan ||= cara === 'cuaca' && a.fase === 'dorong';
    ctx.save();
    ctx.globalAlpha *= a.alfa ?? 1;
    // Both painters change the alpha or path style freely; the save and restore around them keep
    // that from reaching the next pusher.
    (cara === 'heli' ? gambarHeli : gambarAwan)(ctx, a, PERAN_25[a.kind].peran ?? '', a.u25, host);
    ctx.restore();
  }
  // Set on each call, including to 0, so that the rain ends once no cloud is pushing.
  aturHujanAwan(hujan ? 0.8 : 0);
}
