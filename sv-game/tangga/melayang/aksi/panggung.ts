import { campur, EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import { setelTitik, titikBaru } from '../../host/geometri';
import type { TitikGambar } from '../../jalur';
import { faktorKualitas, konteksTangga, keadaanTangga as S } from '../../keadaan';
import { type OpsiPartikel, partikel } from '../../partikel/kolam';
import { acakAntara, acakVisual } from '../../seni/acak';
import type { Ctx } from '../../seni/kanvas';
import { LEBAR_ANAK_TANGGA, NAIK_ANAK_TANGGA } from '../../tetapan';
import { goyangBatu, pusatBatu } from '../batu/letak';
import { keadaanMelayang, type WajahTokoh } from '../keadaan';
import type { AksiTampil } from './lacak';

// What all the animations have to work with: the host's points, the layer before him, the stones, and particles.

/** The host's points, in the world's drawing. `f` is his facing, 1 or -1. */
export interface TitikAksiHost extends Record<'kaki' | 'badan' | 'kenop' | 'tangan' | 'pinggang', TitikGambar> {
  f: number;
}

export type PelukisAksi = (ctx: Ctx, aksi: AksiTampil, t: number, host: TitikAksiHost) => void;
export type PelukisDepan = (ctx: Ctx, t: number, host: TitikAksiHost) => void;

const host: TitikAksiHost = {
  ...{ f: 1, kaki: titikBaru(), badan: titikBaru() },
  ...{ kenop: titikBaru(), tangan: titikBaru(), pinggang: titikBaru() },
};

/** The points as they are now, in one record that is refilled. */
export function titikAksiHost(): TitikAksiHost {
  const { x, y, arah, titik } = S.vis;
  host.f = titik?.f ?? arah;
  setelTitik(host.kaki, x, y);
  const badan = setelTitik(host.badan, titik?.badan.x ?? x, titik?.badan.y ?? y - 45);
  setelTitik(host.kenop, titik?.kenop.x ?? x, titik?.kenop.y ?? badan.y - 45);
  setelTitik(host.pinggang, titik?.pinggang.x ?? x, titik?.pinggang.y ?? badan.y + 12);
  if (titik) setelTitik(host.tangan, (titik.tangan0.x + titik.tangan1.x) / 2, (titik.tangan0.y + titik.tangan1.y) / 2);
  else setelTitik(host.tangan, x, badan.y - 50);
  return host;
}

/** What the animations of this frame have left to be drawn after the host. */
export const lapisDepan: PelukisDepan[] = [];

/** Keeps the spectators of this frame off a face. */
export function tampakkanWajah(wajah: WajahTokoh, x: number, y: number) {
  setelTitik(wajah, x, y);
  keadaanMelayang.wajahM.push(wajah);
}

/** A vehicle's way to the host: from where it sets out (ahead of him and below), and how high it lifts him. */
export interface Kedatangan {
  dx: number;
  dy: number;
  angkat: number;
  /** The share of the arrival at which he is on board. */
  sampai: number;
}

/** Where the vehicle's seat is: on its way in, then under his feet. */
export function letakKendaraan(
  jalan: Kedatangan,
  { tiba }: AksiTampil,
  { kaki, f }: TitikAksiHost,
  hasil: TitikGambar,
) {
  if (tiba >= jalan.sampai) return setelTitik(hasil, kaki.x, kaki.y);
  const maju = EASING.outCubic(tiba / jalan.sampai);
  return setelTitik(hasil, kaki.x + campur(jalan.dx * f, 0, maju), kaki.y + campur(jalan.dy, -jalan.angkat, maju));
}

/** How far an arrival has come between two of its shares, 0 to 1. */
export const tahap = ({ tiba }: AksiTampil, dari: number, sampai: number) => jepitSatu((tiba - dari) / (sampai - dari));

/** The top of a stone as it bobs. */
export function atasBatu(n: number, t: number, hasil: TitikGambar) {
  pusatBatu(n, hasil).y += goyangBatu(n, t);
  return hasil;
}

/** 1 while the host is too fast to tread the stones, 0 while he walks on them. */
export const kadarMelaju = () => (konteksTangga.J.lurus() ? Number(S.eksOn) : S.ekspres);

/**
 * At speed the host leaves the stones, and they pass by several in a frame. What carries him then goes with him: this
 * moves a stone's point to where a flight under his feet would have it, so many steps above him.
 */
export function ikutHost(titik: TitikGambar, tangga: number, f: number) {
  const kadar = kadarMelaju();
  titik.x = campur(titik.x, S.vis.bx + f * tangga * LEBAR_ANAK_TANGGA, kadar);
  titik.y = campur(titik.y, S.vis.by - tangga * NAIK_ANAK_TANGGA, kadar);
  return titik;
}

type Kisaran = readonly [dari: number, sampai: number];

/** A kind of particle that an animation sheds. */
export interface Percik {
  /** The chance in a frame at the highest quality, and what is added to it at every quality. */
  peluang: number;
  peluangTetap?: number;
  /** How far from the point it may start. */
  sebarX?: number;
  sebarY?: number;
  vx: Kisaran;
  vy: Kisaran;
  /** Its look. The place and the speed are filled in. */
  rupa: OpsiPartikel;
}

export const berpeluang = (peluang: number, tetap = 0) => acakVisual() < peluang * faktorKualitas() + tetap;

/** `arah` -1 mirrors the speed. */
export function percikkan(percik: Percik, x: number, y: number, arah = 1) {
  if (!berpeluang(percik.peluang, percik.peluangTetap)) return;
  const { sebarX = 0, sebarY = 0, vx, vy, rupa } = percik;
  setelTitik(rupa, x + acakAntara(-sebarX, sebarX), y + acakAntara(-sebarY, sebarY));
  rupa.vx = arah * acakAntara(vx[0], vx[1]);
  rupa.vy = acakAntara(vy[0], vy[1]);
  partikel(rupa);
}
