import { jepitSatu } from '../../../runtime/kanvas/easing';
import type { IdMelayang } from '../../../shared/tangga/melayang';
import type { Sisi } from '../../../shared/tangga/sisi';
import { arusTerkuat } from '../../host/rig/pilih';
import type { Arus } from '../../inti/arus';
import { keadaanTangga as S } from '../../keadaan';
import { AKSI_BARU, kindMelayangDariLajur } from '../../lajur';
import { SINEMA_KAMERA, SINEMA_SPLASH } from '../../tetapan';
import { keadaanMelayang as M } from '../keadaan';

// Which of the new actions are on the stair: one record for each running flow, and the one that a cutscene brings.

/** What an action's drawing and the host's pose go by. */
export interface AksiTampil {
  km: IdMelayang;
  /** Seconds of the animation; they stand still in a pause. */
  tau: number;
  /** The share of its arrival that is done: 1 for a running flow. */
  tiba: number;
  datang: boolean;
}

export interface AnimasiAksi extends AksiTampil {
  /** The flow and its id. */
  a: Arus;
  id: number;
  /** When it was first seen. */
  mulai: number;
}

export interface StatusAksiBaru {
  /** The oldest first. */
  aktif: AnimasiAksi[];
  /** That of the flow which leads the host. */
  dominan: AnimasiAksi | null;
  datang: (AksiTampil & { sisi: Sisi }) | null;
}

const tampil: AksiTampil[] = [];

/** The new action that a flow, a push or a cutscene belongs to; null for a classic one. */
export function aksiBaruDari({ km, akey }: { km?: IdMelayang; akey: string }): IdMelayang | null {
  const id = km ?? kindMelayangDariLajur(akey);
  return id && AKSI_BARU.includes(id) ? id : null;
}

function cariAnimasi(arus: Arus | null): AnimasiAksi | null {
  if (arus) for (const animasi of M.aksiM.aktif) if (animasi.id === arus.id) return animasi;
  return null;
}

function ikutiArus(arus: Arus, dt: number) {
  const km = aksiBaruDari(arus);
  if (!km) return;
  let animasi = cariAnimasi(arus);
  if (!animasi) {
    animasi = { id: arus.id, km, a: arus, tau: 0, mulai: S.now, tiba: 1, datang: false };
    M.aksiM.aktif.push(animasi);
  }
  animasi.a = arus;
  animasi.tau += dt;
}

function buangYangSelesai() {
  let sisa = 0;
  for (const animasi of M.aksiM.aktif) if (S.arus.includes(animasi.a)) M.aksiM.aktif[sisa++] = animasi;
  M.aksiM.aktif.length = sisa;
}

function ikutiSinema() {
  const { sinema } = S;
  const km = sinema?.jeda && sinema.kamera ? aksiBaruDari(sinema) : null;
  if (!sinema || !km) {
    M.aksiM.datang = null;
    return;
  }
  if (M.aksiM.datang?.km !== km) M.aksiM.datang = { km, sisi: sinema.sisi, tau: 0, tiba: 0, datang: true };
  M.aksiM.datang.tiba = jepitSatu((sinema.t - SINEMA_SPLASH) / SINEMA_KAMERA);
}

export function lacakAksi(dt: number) {
  const jeda = S.rayakan > 0 || S.sinema?.jeda;
  for (const arus of S.arus) ikutiArus(arus, jeda ? 0 : dt);
  buangYangSelesai();
  ikutiSinema();
  M.aksiM.dominan = cariAnimasi(arusTerkuat());
}

function tampilkanSekali(aksi: AksiTampil) {
  for (const { km } of tampil) if (km === aksi.km) return;
  tampil.push(aksi);
}

/** One entry for each action: its oldest flow, else its arrival. The list is refilled at every call. */
export function daftarAksiTampil(): readonly AksiTampil[] {
  tampil.length = 0;
  for (const animasi of M.aksiM.aktif) tampilkanSekali(animasi);
  if (M.aksiM.datang) tampilkanSekali(M.aksiM.datang);
  return tampil;
}

const berpenumpang = ({ km }: AksiTampil) => km === 'keretaAwan' || km === 'pinisiLangit';

/** The train or the ship has the NAIK supporters on board, so they are not on the stones. */
export function kendaraanNaik(): boolean {
  const { aktif, datang } = M.aksiM;
  return aktif.some(berpenumpang) || (datang !== null && berpenumpang(datang) && datang.tiba > 0.55);
}

const berupaKapal = ({ km }: AksiTampil) => km === 'pinisiLangit';

export const kapalBerlayar = (): boolean => M.aksiM.aktif.some(berupaKapal);
