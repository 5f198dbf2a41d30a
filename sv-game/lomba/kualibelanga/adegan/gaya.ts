/*
 * Each step picks one style for the runner, lets it write its wishes into a single shared record,
 * and then moves the pose in `keadaan.vis` towards them. Styles also leave a face and hands for
 * the pose step to read, and give off particles and sounds at fixed intervals. Wishes and face are
 * reset before a style runs, so a style states only what differs from standing still. The toss
 * runs on its own start time in `vis.lempar`, while some other styles count from `gayaT`, the
 * seconds since the style last changed.
 */
import { EASING } from '../../../runtime/kanvas/easing';
import { campur, dekati } from '../../../shared/kurva';
import {
  faktorPartikelLomba,
  guncangKameraLomba,
  rapikanTempelLomba,
  teksMelayangLomba,
  tempelAktifLomba,
  uapLomba,
} from '../../mesin/efek';
import { bunyiLomba, jepitLomba, type Titik, tiapLomba } from '../../mesin/pentas';
import type { GayaPelari, KeadaanKualibelanga, PoseKuali } from '../keadaan';
import { PALET_KUALIBELANGA as PALET } from '../palet';
import type { PentasKualibelanga } from '../pentas';
import { Y_TANAH_PELARI_LOMBA as TANAH } from '../tetapan';
import { type EkspresiPelari, type TanganPelari, tinggiBakiakKualibelanga } from '../tokoh/seni';
import { angkatTunggangKualibelanga, jangkarPelariLomba } from './pelari';
import { perbaruiProyektilKualibelanga } from './proyektil';
import { asapKipasLomba, baraLomba, buluSoangLomba, debuLomba, percikRodaLomba } from './semburan';
import { TAMPIL_AKSI_KUALIBELANGA } from './tampil-aksi';

// How the leading action moves the runner, and what it gives off.

/** Seconds into a toss at which he leaves the ground, is back, and is free for another style. */
const LEMPAR = { naik: 0.3, turun: 1.5, bebas: 1.8 };
const KLETAK_PELAN = { kuat: 0.6 };

/** What the style of this step wishes for; the pose then eases towards it. */
const sasaran = { dx: 0, rot: 0, angkat: 0, sx: 1, sy: 1 };

/**
 * Leaves `sx` and `sy` alone: a style that squeezes him sets those itself, and the reset at the
 * start of the next step clears them.
 */
function condong(dx: number, rot: number, angkat = 0) {
  sasaran.dx = dx;
  sasaran.rot = rot;
  sasaran.angkat = angkat;
}

/**
 * A null face or 'pegang' hands count as no wish, and the pose step then chooses its own.
 */
function mimik(vis: PoseKuali, ekspresi: EkspresiPelari | null, tangan: TanganPelari = 'pegang') {
  vis.gayaEkspresi = ekspresi;
  vis.gayaTangan = tangan;
}

/**
 * Rounds up so that a low particle factor still gives something: 0.3 gives 1, and 1 gives 2.
 */
const sepasang = (pentas: PentasKualibelanga) => Math.ceil(2 * faktorPartikelLomba(pentas));
/**
 * Goes from 0 to 1 in the first 0.3 s of the style, overshooting 1 a little on the way, and then
 * stays at 1.
 */
const lompatNaik = ({ gayaT }: PoseKuali) => EASING.outBack(Math.min(1, gayaT / 0.3));

type Gaya = (pentas: PentasKualibelanga, keadaan: KeadaanKualibelanga, jangkar: Titik, dt: number) => void;

const dilempar: Gaya = (pentas, { vis, now }, { x }) => {
  // A restored race has the wok's stream but not its toss: he is then past it.
  const lama = vis.lempar ? now - vis.lempar.t0 : LEMPAR.bebas;
  if (lama < LEMPAR.naik) {
    condong(0, 0, (10 * lama) / LEMPAR.naik);
    mimik(vis, 'kaget');
  } else if (lama <= LEMPAR.turun) {
    // Runs from 0 to 1 during the 1.2 s of flight. At 0.9 s after the toss it is 0.5, so he is at
    // the top: 192 up, 70 to the left and one full turn round.
    const maju = (lama - LEMPAR.naik) / (LEMPAR.turun - LEMPAR.naik);
    const busur = Math.sin(Math.PI * maju);
    condong(-70 * busur, -4 * Math.PI * maju, 192 * busur);
    mimik(vis, 'pusing', 'buka');
    // Several steps can fall into the last 3% of the flight, about 0.036 s; the `debu` mark lets
    // only the first of them raise dust and shake the camera.
    if (maju > 0.97 && vis.lempar && !vis.lempar.debu) {
      vis.lempar.debu = true;
      debuLomba(pentas, x, TANAH, 10, -1, 1.6);
      debuLomba(pentas, x, TANAH, 10, 1, 1.6);
      guncangKameraLomba(pentas, 0.4);
    }
  } else {
    condong(3 * Math.sin(10 * now), 0);
    mimik(vis, 'pusing');
    // Keeps him dizzy a moment past this step, without shortening a later end that is already set.
    vis.pusingSampai = Math.max(vis.pusingSampai, now + 0.2);
  }
};

/** "pantul" is missing: the cracker only makes his own hops higher. */
const GAYA: Readonly<Partial<Record<GayaPelari, Gaya>>> = {
  luncur(pentas, { vis, now }, { x, y }, dt) {
    condong(6, 0.08, tinggiBakiakKualibelanga());
    mimik(vis, 'senang');
    if (tiapLomba(now, dt, 0.1)) percikRodaLomba(pentas, x - 40, y - 2, sepasang(pentas));
    if (tiapLomba(now, dt, 0.5)) bunyiLomba(pentas, 'kbKletak', KLETAK_PELAN);
  },
  dorong(pentas, { vis, now }, { x, y }, dt) {
    condong(10, 0.21);
    mimik(vis, 'tekad');
    if (tiapLomba(now, dt, 0.08)) asapKipasLomba(pentas, x - 130, y - 120, sepasang(pentas));
    if (tiapLomba(now, dt, 0.15)) baraLomba(pentas, x - 120, y - 110, 1);
  },
  terbang(_pentas, { vis, now }) {
    condong(0, 0.1 + 0.04 * Math.sin(3 * now), 64 * EASING.outCubic(Math.min(1, vis.gayaT / 0.4)));
    mimik(vis, 'bangga', 'buka');
  },
  tunggang(pentas, { vis, now }, { x }, dt) {
    condong(0, 0.03 * Math.sin(22 * now), angkatTunggangKualibelanga() * lompatNaik(vis));
    mimik(vis, 'senang', 'angkat');
    if (tiapLomba(now, dt, 0.06)) debuLomba(pentas, x - 120, TANAH, sepasang(pentas), -1, 1.4);
  },
  peleset(_pentas, { vis, now }) {
    const oleng = Math.sin(14 * now);
    condong(-8 + 6 * oleng, -0.14 + 0.06 * oleng);
    mimik(vis, 'kaget', 'buka');
  },
  'mundur-loncat'(pentas, { vis, now }, { x, y }, dt) {
    // One hop every 0.4 s: at `gayaT` 0.6 the remainder is 0.2, half of the period, and he is at
    // the full 26.
    condong(-10, -0.1, 26 * Math.sin((Math.PI * (vis.gayaT % 0.4)) / 0.4));
    mimik(vis, 'pedas', 'buka');
    vis.merah = 1;
    if (tiapLomba(now, dt, 0.12)) uapLomba(pentas, x + 8, y - 222, 1);
    if (vis.gayaT < 1.3 && tiapLomba(now, dt, 0.4)) {
      teksMelayangLomba(pentas, x + 70, y - 230, 'HAH!', PALET.emasTerang, 36);
    }
  },
  seret(pentas, { vis, now }, { x, y }, dt) {
    // Three pecks a second: a quick jerk back and a slow return.
    const patuk = (3 * now) % 1;
    // The jerk reaches -14 when `patuk` is 0.15, after 0.05 s; at 0.575 he is halfway back, at -7.
    condong(-14 * (patuk < 0.15 ? patuk / 0.15 : (1 - patuk) / 0.85), -0.06);
    mimik(vis, 'kaget');
    if (!tiapLomba(now, dt, 1 / 3)) return;
    buluSoangLomba(pentas, x + 70, y - 70, sepasang(pentas));
    vis.sentak = 1;
  },
  gerobak(pentas, { vis, now }, { x }, dt) {
    condong(0, -0.1 + 0.03 * Math.sin(9 * now), 38 * lompatNaik(vis));
    mimik(vis, 'kaget', 'peluk');
    if (tiapLomba(now, dt, 0.08)) debuLomba(pentas, x + 60, TANAH, sepasang(pentas), 1);
    if (tiapLomba(now, dt, 0.2)) uapLomba(pentas, x + 150, TANAH - 205, 1);
  },
  lempar: dilempar,
  gencet(pentas, { vis, now, adu }, { x, y }, dt) {
    // Level 3 gives 0.6 and levels above 5 count as 5, so the squeeze has a limit.
    const tekanan = jepitLomba(adu.lv, 1, 5) / 5;
    sasaran.sx = campur(0.92, 0.72, tekanan) + 0.01 * Math.sin(30 * now);
    sasaran.sy = campur(1.08, 1.25, tekanan);
    mimik(vis, 'tekad');
    if (tiapLomba(now, dt, 0.15)) uapLomba(pentas, x + 2, y - 260 * sasaran.sy, 1);
  },
};

const baruDilempar = ({ vis, now }: KeadaanKualibelanga) => vis.lempar !== null && now - vis.lempar.t0 < LEMPAR.bebas;

function pilihGaya(keadaan: KeadaanKualibelanga): GayaPelari | null {
  // The toss comes first, so neither a duel nor a new leading action can cut the flight short
  // before `LEMPAR.bebas`.
  if (baruDilempar(keadaan)) return 'lempar';
  if (keadaan.adu.on) return 'gencet';
  return keadaan.dominan ? (TAMPIL_AKSI_KUALIBELANGA[keadaan.dominan.akey]?.gaya ?? null) : null;
}

function ikutiSasaran(vis: PoseKuali, dt: number) {
  // Easing would unwind the toss's two turns after he has landed.
  const seketika = vis.gaya === 'lempar';
  vis.sentak = Math.max(0, vis.sentak - 6 * dt);
  vis.dx = dekati(vis.dx, sasaran.dx, 14, dt);
  // The toss jumps from -4π to 0 on landing, which looks the same because both are upright.
  vis.rot = seketika ? sasaran.rot : dekati(vis.rot, sasaran.rot, 10, dt);
  vis.angkat = seketika ? sasaran.angkat : dekati(vis.angkat, sasaran.angkat, 12, dt);
  vis.sx = dekati(vis.sx, sasaran.sx, 12, dt);
  vis.sy = dekati(vis.sy, sasaran.sy, 12, dt);
}

/** One step of the runner's style and of the props; it comes after the core's step and before the pose's. */
export function perbaruiGayaPelariKualibelanga(pentas: PentasKualibelanga, dt: number) {
  const { keadaan } = pentas;
  const { vis } = keadaan;
  const gaya = pilihGaya(keadaan);
  // Restarts at 0 on each change of style, which the rises and hops timed by it rely on.
  vis.gayaT = gaya === vis.gaya ? vis.gayaT + dt : 0;
  vis.gaya = gaya;
  condong(0, 0);
  sasaran.sx = 1;
  sasaran.sy = 1;
  mimik(vis, null);
  // Fades before the style runs, so a style that sets it to 1 holds it there; afterwards the red
  // is gone in 1.25 s.
  vis.merah = Math.max(0, vis.merah - 0.8 * dt);
  // The anchor still holds the pose of the step before, since easing comes after. A style with no
  // entry leaves him at the resting wishes.
  if (gaya) GAYA[gaya]?.(pentas, keadaan, jangkarPelariLomba(pentas), dt);
  ikutiSasaran(vis, dt);
  // The record outlives the flight while the stream is still attached, and is dropped only when
  // both are over.
  if (!baruDilempar(keadaan) && !tempelAktifLomba(keadaan, 'mundur5')) vis.lempar = null;
  perbaruiProyektilKualibelanga(pentas, dt);
  rapikanTempelLomba(keadaan);
}
