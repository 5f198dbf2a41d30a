import { dekati } from '../../../shared/kurva';
import type { Tim } from '../../../shared/tim';
import type { MomenKamera, PentasLomba, Titik } from '../pentas';
import {
  DURASI_PIALA_LOMBA,
  JEDA_MOMEN_LOMBA,
  LEBAR_PANGGUNG_LOMBA,
  MOMEN_DEKAT_LOMBA,
  MOMEN_SALIP_LOMBA,
  TINGGI_PANGGUNG_LOMBA,
} from '../tetapan';
import { acakAntaraLomba } from './acak';

export interface OpsiMomen {
  /** The side that took the lead. */
  tim?: Tim;
  /** A photo finish may bring its own framing; it and the trophy their length. */
  zoom?: number;
  fx?: number;
  fy?: number;
  dur?: number;
}

const MIRING_SALIP = (2 * Math.PI) / 180;
const MOMEN_FOTO = 2;
/** Per second: the zoom's spring, the easing of focus and tilt, and the decay of shake and flash. */
const PEGAS = 5.5;
const LAJU_FOKUS = 5;
const REDA_GETAR = 2.2;
const REDA_KILAT = 3.2;
/** Stage units at full shake. */
const SIMPANG_GETAR = 10;
/** A flash this soon after another is weakened, unless it is this strong. */
const JEDA_KILAT = 0.4;
const KILAT_KUAT = 0.8;

const antaraPelari = (pentas: PentasLomba) => (pentas.rupa.kamera.diam.x + pentas.xSaingan()) / 2;

function susunMomen(pentas: PentasLomba, jenis: MomenKamera['jenis'], opsi: OpsiMomen): MomenKamera {
  const { zoom, diam, ySalip, yFoto } = pentas.rupa.kamera;
  const momen = (fx: number, fy: number, dur: number): MomenKamera => ({
    jenis,
    zoom: zoom[jenis],
    fx,
    fy,
    tilt: 0,
    sampai: pentas.keadaan.now + dur,
  });
  switch (jenis) {
    case 'dekat':
      return momen(diam.x, diam.y, MOMEN_DEKAT_LOMBA);
    case 'salip':
      return {
        ...momen(antaraPelari(pentas), ySalip, MOMEN_SALIP_LOMBA),
        tilt: opsi.tim === 'mundur' ? -MIRING_SALIP : MIRING_SALIP,
      };
    case 'foto':
      return { ...momen(opsi.fx ?? diam.x, opsi.fy ?? yFoto, opsi.dur ?? MOMEN_FOTO), zoom: opsi.zoom ?? zoom.foto };
    case 'piala':
      return momen(LEBAR_PANGGUNG_LOMBA / 2, TINGGI_PANGGUNG_LOMBA / 2, opsi.dur ?? DURASI_PIALA_LOMBA);
  }
}

/** Starts a moment in place of the running one; false when the rules forbid it or a close-up must wait. */
export function momenKameraLomba(pentas: PentasLomba, jenis: MomenKamera['jenis'], opsi: OpsiMomen = {}): boolean {
  const { cam, now, A } = pentas.keadaan;
  if (A.sinematik === 'mati' || (A.sinematik !== 'penuh' && jenis !== 'foto')) return false;
  const lainBerjalan = cam.momen !== null && cam.momen.jenis !== jenis && now < cam.momen.sampai;
  if (jenis === 'dekat' && (now < cam.jedaT || lainBerjalan)) return false;
  cam.momen = susunMomen(pentas, jenis, opsi);
  cam.jedaT = now + JEDA_MOMEN_LOMBA;
  return true;
}

const bingkaiBiasa = { zoom: 1, fx: 0, fy: 0, tilt: 0 };

/** What the camera frames by itself. */
function sasaranBiasa(pentas: PentasLomba) {
  const { A, adu, fase } = pentas.keadaan;
  const { zoom, diam, yAdu } = pentas.rupa.kamera;
  const penuh = A.sinematik === 'penuh';
  const beradu = penuh && adu.on;
  const tanpaAdu = penuh && fase === 'akhir' ? zoom.finale : zoom.dasar;
  bingkaiBiasa.zoom = beradu ? zoom.adu : tanpaAdu;
  bingkaiBiasa.fx = beradu && yAdu !== null ? antaraPelari(pentas) : diam.x;
  bingkaiBiasa.fy = beradu && yAdu !== null ? yAdu : diam.y;
  return bingkaiBiasa;
}

/** One step of camera, shake and flash. The zoom's spring is critically damped, so it never overshoots. */
export function perbaruiKameraLomba(pentas: PentasLomba, dt: number) {
  const { keadaan } = pentas;
  const { cam } = keadaan;
  if (cam.momen && keadaan.now >= cam.momen.sampai) cam.momen = null;
  const sasaran = cam.momen ?? sasaranBiasa(pentas);
  const zoom = sasaran.zoom * (pentas.faktorZoom?.() ?? 1);
  cam.zv += (PEGAS ** 2 * (zoom - cam.zoom) - 2 * PEGAS * cam.zv) * dt;
  cam.zoom += cam.zv * dt;
  cam.fx = dekati(cam.fx, sasaran.fx, LAJU_FOKUS, dt);
  cam.fy = dekati(cam.fy, sasaran.fy, LAJU_FOKUS, dt);
  cam.tilt = dekati(cam.tilt, sasaran.tilt, LAJU_FOKUS, dt);
  // A tilt that only nears 0 would keep every picture of the world on the slow, rotated way of drawing.
  if (sasaran.tilt === 0 && Math.abs(cam.tilt) < 1e-4) cam.tilt = 0;
  keadaan.getar = Math.max(0, keadaan.getar - REDA_GETAR * dt);
  keadaan.kilat = Math.max(0, keadaan.kilat - REDA_KILAT * dt);
}

/** The room that the streamer keeps free above the HUD. */
export const ruangAtasLomba = ({ konteks }: PentasLomba): number =>
  (TINGGI_PANGGUNG_LOMBA * (konteks.ov.ruangAtas || 0)) / 100;

const simpangGetar = (pentas: PentasLomba) =>
  pentas.keadaan.getar > 0.01 ? pentas.keadaan.getar * acakAntaraLomba(pentas, -SIMPANG_GETAR, SIMPANG_GETAR) : 0;

/** Puts the context under the camera, shake included. */
export function pasangKameraLomba(pentas: PentasLomba) {
  const { ctx } = pentas.konteks;
  const { zoom, fx, fy, tilt } = pentas.keadaan.cam;
  ctx.translate(fx + simpangGetar(pentas), fy + simpangGetar(pentas) + ruangAtasLomba(pentas));
  ctx.scale(zoom, zoom);
  if (tilt !== 0) ctx.rotate(tilt);
  ctx.translate(-fx, -fy);
}

/** Where a point of the world is on the screen, without the shake. On the frame path, bring a `hasil` to fill. */
export function keLayarLomba(pentas: PentasLomba, x: number, y: number, hasil: Titik = { x: 0, y: 0 }): Titik {
  const { zoom, fx, fy, tilt } = pentas.keadaan.cam;
  const cos = zoom * Math.cos(tilt);
  const sin = zoom * Math.sin(tilt);
  hasil.x = fx + (x - fx) * cos - (y - fy) * sin;
  hasil.y = fy + (x - fx) * sin + (y - fy) * cos + ruangAtasLomba(pentas);
  return hasil;
}

export function guncangKameraLomba({ keadaan, konteks }: PentasLomba, kuat: number) {
  const redam = (keadaan.A.sinematik === 'mati' ? 0.5 : 1) * (konteks.kurangGerak ? 0.5 : 1);
  keadaan.getar = Math.max(keadaan.getar, kuat * redam);
}

/** Starts a flash of the screen, which with `bawah` rises from below. */
export function kilatLayarLomba({ keadaan, konteks }: PentasLomba, kuat: number, warna = '#FFFFFF', bawah = false) {
  if (keadaan.A.sinematik === 'mati') return;
  const terang = konteks.kurangGerak ? Math.min(0.15, 0.25 * kuat) : kuat;
  const beruntun = keadaan.now - keadaan.kilatT < JEDA_KILAT && terang < KILAT_KUAT;
  keadaan.kilat = Math.max(keadaan.kilat, beruntun ? 0.35 * terang : terang);
  keadaan.kilatWarna = warna;
  keadaan.kilatBawah = bawah;
  keadaan.kilatT = keadaan.now;
}
