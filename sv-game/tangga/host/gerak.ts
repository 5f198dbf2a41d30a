import { campur, halusSatu, jepitSatu } from '../../runtime/kanvas/easing';
import { bunyiTangga } from '../efek-layar';
import type { Arus } from '../inti/arus';
import { type PosisiJalur, posisiJalurBaru, proyeksiX, proyeksiY, X_PUSAT, Z_TENGAH } from '../jalur';
import { dasarTangga, konteksTangga, puncakTangga, keadaanTangga as S } from '../keadaan';
import { type OpsiSembur, semburPartikel } from '../partikel/sembur';
import { acakAntara, acakVisual } from '../seni/acak';
import { LEBAR_ANAK_TANGGA } from '../tetapan';
import { titikBaru } from './geometri';
import { langkahProperti } from './prop/langkah';
import { langkahPoseHost } from './rig/langkah';
import { arusTerkuat, netDorong } from './rig/pilih';

// The core moves the host in steps; this turns them into where and how he is drawn.

/** Steps a second at which he begins to glide up the middle, and at which he stops: sooner in a duel. */
const EKSPRES = { nyala: 18, padam: 10, padamAdu: 15, lamaMasuk: 0.28, lamaKeluar: 0.45 };
/** Radians that the ball rolls in one step. */
const GULING = LEBAR_ANAK_TANGGA / 24;
const LAJUR_BERGERAK = ['naik1', 'naik2', 'naik3', 'naik4', 'turun3', 'turun4'] as const;

// biome-ignore format: a line for the look, one for the flight
const PERCIK_TEMBOK: OpsiSembur = {
  j: 'percik', w: ['#FFE08A', '#FF9F1C', '#FFFFFF'], u0: 2, u1: 4, umur0: 0.2, umur1: 0.5,
  v0: 150, v1: 420, sudut: -1.6, sebar: 1.3, ay: 900,
};

const diJalur = posisiJalurBaru();
const diTembok = titikBaru();

const lebihBesar = (a: number, b: number) => (Math.abs(b) > Math.abs(a) ? b : a);
/** The share of the way to its target that a smoothed value goes in a tick. */
const susul = (laju: number, dt: number) => 1 - Math.exp(-laju * dt);

/** The push that counts for the express; none where it cannot move him. */
function dorongEkspres(net: number): number {
  const dorong = lebihBesar(lebihBesar(net, S.lajuRamp.naik - S.lajuRamp.turun), S.netHalus);
  const lantai = S.tembok[1].jebol ? dasarTangga() : 1;
  const mentok = dorong > 0 ? S.pos >= puncakTangga() - 1e-9 : S.pos <= lantai + 1e-9;
  return mentok || S.rayakan > 0 ? 0 : dorong;
}

function aturEkspres(dt: number, net: number) {
  const lurus = konteksTangga.J.lurus();
  if (dt <= 0) {
    if (lurus) S.ekspres = S.eksLin = 0;
    return;
  }
  const dorong = dorongEkspres(net);
  const laju = Math.abs(dorong);
  S.eksOn = S.eksOn ? laju > (S.adu.on ? EKSPRES.padamAdu : EKSPRES.padam) : laju >= EKSPRES.nyala;
  if (laju > 0.5) S.eksArah = Math.sign(dorong);
  const masuk = Math.max(1, Math.abs(S.netHalus) / 25) / EKSPRES.lamaMasuk;
  S.eksLin = jepitSatu(S.eksLin + dt * (S.eksOn && !lurus ? masuk : -1 / EKSPRES.lamaKeluar));
  S.ekspres = halusSatu(S.eksLin);
}

const majuHop = () => (S.hop ? jepitSatu(S.hop.k / S.hop.n) : 0);

/** His point on the stair, and how fast it moves. */
function pijakkan(jalur: PosisiJalur, dt: number) {
  const { vis, hop } = S;
  const diTapak = (hop ? campur(hop.hx0, hop.hx1, majuHop()) : S.hx) * (1 - jalur.belok);
  const bx = campur(proyeksiX(jalur.x + jalur.arah * diTapak, jalur.z), X_PUSAT, S.ekspres);
  const by = campur(proyeksiY(jalur.y, jalur.z), proyeksiY(jalur.y, Z_TENGAH), S.ekspres);
  if (dt > 0) {
    vis.kec = campur(vis.kec, (S.pos - vis.p) / dt, susul(10, dt));
    vis.vx = campur(vis.vx, (bx - vis.bx) / dt, susul(10, dt));
    vis.vy = campur(vis.vy, (by - vis.by) / dt, susul(10, dt));
  }
  vis.p = S.pos;
  vis.bx = bx;
  vis.by = by;
  vis.belok = jalur.belok;
  vis.arah = jalur.arah;
}

/** The hop's arc, and each lane's lift, bounce, sway or shake as far as it has hold of him. */
function ayunkan(dt: number, pemimpin: string | undefined) {
  const { vis, now: t } = S;
  vis.amp ??= { naik1: 0, naik2: 0, naik3: 0, naik4: 0, turun3: 0, turun4: 0, adu: 0 };
  const { amp } = vis;
  for (const lajur of LAJUR_BERGERAK) amp[lajur] = campur(amp[lajur], lajur === pemimpin ? 1 : 0, susul(7, dt));
  amp.adu = campur(amp.adu, S.adu.on ? 1 : 0, susul(7, dt));

  const { sin } = Math;
  const getar = amp.adu > 0.001 ? (1.5 + 4.5 * S.adu.kuat) * amp.adu : 0;
  const lompat = sin(Math.PI * majuHop()) * (S.hop?.belok ? 24 : 30);
  const angkat =
    amp.naik1 * (10 + 6 * sin(4 * t)) + amp.naik2 * 46 * Math.abs(sin(9 * t)) + 8 * amp.naik3 + 6 * amp.naik4;
  const goyangNaik = amp.naik3 * 14 * sin(8 * t) + amp.naik4 * 2 * sin(60 * t);
  const goyangTurun = amp.turun3 * 6 * sin(6 * t) + amp.turun4 * 3 * sin(50 * t);
  vis.dx = goyangNaik + goyangTurun + getar * sin(61 * t);
  vis.dy = -lompat - angkat + 0.5 * getar * sin(47 * t);
  vis.x = vis.bx + vis.dx;
  vis.y = vis.by + vis.dy;
  vis.tinggiUdara = -vis.dy;
}

function percikkanTembok() {
  const { x, y } = konteksTangga.J.posTembok(S.tembok[1].jebol ? 2 : 1, diTembok);
  if (acakVisual() < 0.75) semburPartikel((x + S.vis.x) / 2, y - 40 + acakAntara(-24, 10), false, 2, PERCIK_TEMBOK);
  if (acakVisual() < 0.08) bunyiTangga('gesek');
}

const lajurPemimpin = (terkuat: Arus | null) => (S.adu.on ? undefined : terkuat?.akey);

/** One tick of the host's motion, pose and props, after the core's. With `dt` 0 he is only put in his place. */
export function gerakHost(dt: number) {
  const { vis } = S;
  const net = netDorong();
  const terkuat = arusTerkuat();
  const pemimpin = lajurPemimpin(terkuat);
  const tempuh = S.pos - vis.p;

  aturEkspres(dt, net);
  pijakkan(konteksTangga.J.titikJalur(S.pos, diJalur), dt);
  ayunkan(dt, pemimpin);
  vis.rot = pemimpin === 'turun2' && !S.berusaha ? vis.rot + tempuh * GULING * vis.arah : 0;
  vis.sqV += (-200 * vis.sq - 13 * vis.sqV) * dt;
  vis.sq += vis.sqV * dt;
  langkahPoseHost(dt, terkuat, net);
  if (dt <= 0) return;

  langkahProperti(dt);
  S.warp = campur(S.warp, jepitSatu((Math.abs(vis.kec) - 30) / 70), susul(6, dt));
  if (S.now - S.gesekT < 0.1) percikkanTembok();
}
