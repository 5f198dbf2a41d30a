import { campur, halusSatu, jepitSatu } from '../../runtime/kanvas/easing';
import { jepit } from '../../shared/bersih/saring';
import { catatRondeBaru, pantauRusakTembok } from '../dunia/pantau';
import { perbaruiMenang, terapkanMenang } from '../host/puncak/menang';
import { X_PUSAT } from '../jalur';
import { konteksTangga, keadaanTangga as S } from '../keadaan';
import { LEBAR } from '../tetapan';
import type { BannerTangga } from '../tipe-visual';
import { geserBobot } from './bobot';

/** The share of the screen's height at which the host stands. */
const FOKUS = { diam: 0.565, arus: 0.5, hitung: 0.6, banner: 0.63, menang: 0.64 };
/** Seconds for which the flows' focus outlasts them, so that a gap between two gifts does not rock the view. */
const TAHAN_FOKUS = 0.8;
/** The zoom's spring, in radians a second; it is critically damped. */
const OMEGA_ZOOM = 2.6;
/** How far from the middle the host may stand: at rest, between the flow ribbons, and by his speed alone. */
const GESER_MAKS = { diam: 0.15 * LEBAR, arus: 0.04 * LEBAR, laju: 0.06 * LEBAR };
const LAJU_GESER_MAKS = 0.42 * LEBAR;

const bannerBesar = ({ jenis, t, dur }: BannerTangga) => jenis === 'besar' && t < 0.82 * dur;

function perbaruiFokus(dt: number) {
  const mengalir = S.arus.length > 0;
  S.fokusTahan = mengalir ? TAHAN_FOKUS : Math.max(0, S.fokusTahan - dt);
  S.fokusA = geserBobot(S.fokusA, S.fokusTahan > 0, dt, 0.45);
  S.pitaA = geserBobot(S.pitaA, mengalir, dt, 0.3);

  const momen = S.hitung.aktif || S.banner.some(bannerBesar);
  if (momen) S.fokusMomenY = S.hitung.aktif ? FOKUS.hitung : FOKUS.banner;
  S.fokusMomenA = geserBobot(S.fokusMomenA, momen, dt, 0.45, 0.7);

  const biasa = campur(FOKUS.diam, FOKUS.arus, halusSatu(S.fokusA));
  S.fokus = campur(biasa, S.fokusMomenY, halusSatu(S.fokusMomenA));
}

function zoomSuasana(): number {
  if (S.hitung.aktif) return 1 + 0.06 * jepitSatu(1 - S.hitung.angka / Math.max(1, S.A.hitung));
  return S.adu.on && S.rayakan <= 0 ? 1.16 + 0.04 * S.adu.kuat + 0.008 * Math.sin(2.4 * S.now) : 1;
}

function pegasZoom(dt: number) {
  const sasaran = zoomSuasana() * (1 - 0.18 * jepitSatu((Math.abs(S.vis.kec) - 15) / 40));
  S.kamZV += (OMEGA_ZOOM ** 2 * (sasaran - S.kamZ) - 2 * OMEGA_ZOOM * S.kamZV) * dt;
  S.kamZ += S.kamZV * dt;
}

/** Where on the screen the host should stand, from its middle: the view looks ahead of him. */
function sasaranGeser(): number {
  const { bx, vx } = S.vis;
  const letak = konteksTangga.J.lurus() ? -70 : (bx - X_PUSAT) * 0.4;
  const olehLaju = jepit(vx * 0.15 * S.zoom, -GESER_MAKS.laju, GESER_MAKS.laju);
  const batas = campur(GESER_MAKS.diam, GESER_MAKS.arus, halusSatu(S.pitaA));
  return jepit(letak * S.zoom - olehLaju, -batas, batas);
}

function arahkanKeHost() {
  S.cam.x = S.vis.bx - S.kamSx / S.zoom;
  S.cam.y = S.vis.by;
}

function ikutiHost(dt: number) {
  const langkah = (sasaranGeser() - S.kamSx) * (1 - Math.exp(-7 * dt));
  S.kamSx += jepit(langkah, -LAJU_GESER_MAKS * dt, LAJU_GESER_MAKS * dt);
  arahkanKeHost();
}

function campurTitik({ camX, camY }: { camX: number; camY: number }, bobot: number) {
  S.cam.x = campur(S.cam.x, camX, bobot);
  S.cam.y = campur(S.cam.y, camY, bobot);
}

/** The spring runs on beneath a cutscene, so the view comes back smoothly. */
function campurSinema() {
  const { kamA, zoom, fokus, punch } = S.sinemaV;
  const bobot = halusSatu(kamA);
  S.zoom = campur(S.zoom, zoom, bobot);
  S.fokus = campur(S.fokus, fokus, bobot);
  campurTitik(S.sinemaV, bobot);
  S.zoom *= 1 + 0.1 * Math.sin(Math.PI * Math.min(1, (1 - punch) * 1.6)) * punch;
}

/** One fixed step, after the host's motion and the cutscene's. It also runs the world's checks and the gong scene. */
export function perbaruiKamera(dt: number) {
  perbaruiFokus(dt);
  catatRondeBaru();
  pantauRusakTembok();
  perbaruiMenang(dt);
  terapkanMenang();
  pegasZoom(dt);

  const bobotMenang = halusSatu(S.menangV.kamA);
  S.zoom = campur(S.kamZ, S.menangV.zoom, bobotMenang);
  S.fokus = campur(S.fokus, FOKUS.menang, bobotMenang);
  ikutiHost(dt);
  campurTitik(S.menangV, bobotMenang);
  campurSinema();
}

/** For when the host has jumped to another place. */
export function kameraLangsung() {
  S.kamSx = sasaranGeser();
  S.kamZ = S.zoom;
  S.kamZV = 0;
  arahkanKeHost();
}
