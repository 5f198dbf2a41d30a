// Which stretch of the road is shown, and how large.
import { acakSekitar } from '../../shared/acak';
import { jepit } from '../../shared/bersih/saring';
import { hitungLajuMaksMs } from '../../shared/tanjakan/setelan-aturan';
import { ZOOM_KAMERA_25 } from '../../shared/tanjakan/tabel-25d';
import {
  ADEGAN_25,
  adalahPerangBesar,
  haluskanPosisi,
  hitungBatasLaju,
  hitungTitikHost,
  perbaruiModeGerak,
  RENDER_25,
  TETAPAN_DIAM,
  type TitikLayar,
  VEKTOR_U,
  VEKTOR_Z,
} from '../kanvas';
import type { KonteksInti } from '../tipe';
import type { Host25 } from './klasik/host';

/** The least push of a team that counts as pushing, m. */
const DORONG_MIN = 0.5;
/** A settled zoom takes so many values a unit, so that cached pictures are not drawn at ever new sizes. */
const LANGKAH_ZOOM = 96;

/** How far the camera backs off for the rows where nothing fits them into the picture. */
const LANTAI_KLASIK = 0.6;

/** The road that stays in view before and behind the car, however long a row is, m. */
const RUANG_HOST = 1;

/** On a wide screen the road leaves through the top: the speedometer stands there, and a car needs its height, of H. */
const ATAS_DATAR = 0.2;

/** Half of the road whose slope the framing goes by, m. */
const RENTANG_MIRING = 15;

const { kamera, shake } = ADEGAN_25;
const gerak = { laju: 0, adu: false, warBesar: false, aktif: false, batas1: 0, batas2: 0 };
const jangkar = { x: 0, y: 0 };
const tepi = { kiri: 0, kanan: 0 };

const sedangAdu = ({ adu: { st } }: KonteksInti) => st.momen !== null && st.momen.fase !== 'hasil';

/** The car's position between the core's last two steps. */
function posisiMentah(x: number) {
  const { xb, xa = xb, ambilAlfa } = ADEGAN_25;
  if (xa === undefined || xb === undefined) return x;
  const alfa = ambilAlfa?.() ?? 1;
  return xa + (xb - xa) * (Number.isFinite(alfa) ? jepit(alfa, 0, 1) : 1);
}

/** Moves the shown car on, and gives its position. */
function hitungTargetKamera(inti: KonteksInti, x: number, dt: number): number {
  const { G, S } = inti;
  let maju = 0;
  let mundur = 0;
  gerak.aktif = S.fase === 'main';
  if (gerak.aktif) {
    const skala = G.skala() > 0 ? G.skala() : 1;
    for (const { m, tahan } of S.pushes) {
      if (tahan) continue;
      if (m > 0) maju += m / skala;
      else mundur -= m / skala;
    }
  }
  const berdua = maju >= DORONG_MIN && mundur >= DORONG_MIN;
  gerak.laju = S.vGeser;
  gerak.adu = berdua || sedangAdu(inti);
  gerak.warBesar = berdua && adalahPerangBesar(maju, mundur);
  hitungBatasLaju(ADEGAN_25.batas1, ADEGAN_25.batas2, hitungLajuMaksMs(S.aturan), gerak);
  const kencang = perbaruiModeGerak(ADEGAN_25.kead, gerak, dt) === 'B';
  ADEGAN_25.diam += (Number(kencang) - ADEGAN_25.diam) * (1 - Math.exp(-dt / TETAPAN_DIAM));
  haluskanPosisi(ADEGAN_25, posisiMentah(x), dt, S.fase === 'hasil', gerak.batas1);

  const getar = 1.5 * ADEGAN_25.diam + (gerak.adu ? 1.1 : 0);
  shake.x = getar && acakSekitar(getar);
  shake.y = getar && acakSekitar(0.7 * getar);
  return ADEGAN_25.xt ?? x;
}

/** How much the road climbs on the screen, px a metre: on a steep hill a wide screen shows less of it. */
function tanjakanLayar() {
  const { tinggi, u0 } = RENDER_25.proj;
  const miring = tinggi ? (tinggi(u0 + RENTANG_MIRING) - tinggi(u0 - RENTANG_MIRING)) / (2 * RENTANG_MIRING) : 0;
  return miring * VEKTOR_Z.y - VEKTOR_U.y;
}

/** The metres of road that show behind and ahead of a screen point at zoom 1. */
export function hitungTepiPandang({ x, y }: TitikLayar, keluar = { kiri: 0, kanan: 0 }) {
  const { W, H, arah } = RENDER_25;
  const { pita } = ADEGAN_25;
  const atas = arah === 'datar' ? Math.max(pita, ATAS_DATAR * H) : pita;
  const naik = tanjakanLayar();
  keluar.kiri = Math.max(4, Math.min(x / VEKTOR_U.x, (H - pita - y) / naik) - 1.2);
  keluar.kanan = Math.max(4, Math.min((W - x) / VEKTOR_U.x, (y - atas) / naik) - 2.2);
  return keluar;
}

function zoomMomen(inti: KonteksInti) {
  if (RENDER_25.waktu < kamera.momenSampai) return kamera.zoomMomen;
  if (!ADEGAN_25.sinematik) return 1;
  if (inti.S.finishT > 0) return ZOOM_KAMERA_25.finis;
  return sedangAdu(inti) ? ZOOM_KAMERA_25.momen : 1;
}

/** A critically damped spring towards the zoom that shows so many metres. */
function gerakkanZoom(inti: KonteksInti, bentang: number, dt: number) {
  const { min, maks } = ZOOM_KAMERA_25;
  const lantai = ADEGAN_25.zoomLantai ?? LANTAI_KLASIK;
  const tampak = tepi.kiri + tepi.kanan;
  const momen = zoomMomen(inti);
  let tujuan = jepit(tampak / Math.max(1, bentang), lantai, 1);
  if (momen > 1) tujuan = jepit(Math.min(momen, tampak / Math.max(1, 0.92 * bentang)), tujuan, maks);
  const k = typeof ADEGAN_25.zoomLantai === 'number' ? 5.4 : 4.2;
  kamera.zv = jepit(kamera.zv + (k * k * (tujuan - kamera.zoom) - 2 * k * kamera.zv) * dt, -0.9, 0.9);
  kamera.zoom = jepit(kamera.zoom + kamera.zv * dt, 0.95 * Math.min(min, lantai), 1.05 * maks);
}

/** The road position to look at: the car's, or nearer to the middle of a span that does not fit around it. */
function bingkaikan(host: Host25, mobil: number, dari: number, sampai: number) {
  const belakang = tepi.kiri / kamera.zoom;
  const depan = tepi.kanan / kamera.zoom;
  if (dari >= mobil - belakang && sampai <= mobil + depan) return mobil;
  const tengah = (dari + sampai) / 2 - (depan - belakang) / 2;
  return Math.min(host.belakangU() - RUANG_HOST + belakang, Math.max(host.depanU() + RUANG_HOST - depan, tengah));
}

function tulisProyeksi() {
  const { proj } = RENDER_25;
  const bergerak = typeof ADEGAN_25.zoomLantai === 'number' && Math.abs(kamera.zv) >= 0.02;
  const getar = kamera.getar > 0.01 ? 12 * kamera.getar : 0;
  proj.ox = jangkar.x;
  proj.oy = jangkar.y;
  proj.u0 = kamera.u0;
  proj.zoom = bergerak ? kamera.zoom : Math.round(kamera.zoom * LANGKAH_ZOOM) / LANGKAH_ZOOM;
  proj.gx = getar && acakSekitar(getar);
  proj.gy = getar && acakSekitar(getar);
}

/** Once a frame, before anything moves or draws. */
export function perbaruiKamera25(inti: KonteksInti, host: Host25, dt: number): void {
  if (!inti.car) return;
  const mobil = hitungTargetKamera(inti, inti.car.x, dt);
  hitungTepiPandang(hitungTitikHost(RENDER_25.W, RENDER_25.H, jangkar), tepi);
  const { baris, pesawatU } = ADEGAN_25;
  const belakang = host.belakangU();
  const depan = host.depanU();
  const dari = Math.min(belakang - 1, baris?.majuU ?? belakang) - 0.5;
  const sampai = Math.max(depan + 1, baris?.mundurU ?? depan, pesawatU ?? depan) + 0.5;
  gerakkanZoom(inti, sampai - dari, dt);

  const selisih = bingkaikan(host, mobil, dari, sampai) - mobil;
  kamera.selisih += (selisih - kamera.selisih) * Math.min(1, 3 * dt);
  if (!(Math.abs(kamera.selisih - selisih) <= 60)) kamera.selisih = selisih;
  kamera.u0 = mobil + kamera.selisih;
  kamera.getar = Math.max(0, kamera.getar - 2.4 * dt);
  ADEGAN_25.kilat = Math.max(0, ADEGAN_25.kilat - 3.2 * dt);
  tulisProyeksi();
}

/** A close-up for so many seconds; refused while the streamer has cinematics off. */
export function momenKamera(zoom: number, detik: number): boolean {
  if (!ADEGAN_25.sinematik) return false;
  kamera.zoomMomen = jepit(zoom, ZOOM_KAMERA_25.min, ZOOM_KAMERA_25.maks);
  kamera.momenSampai = RENDER_25.waktu + detik;
  return true;
}

/** Snaps the camera onto the car, and forgets where the car was before. */
export function setelUlangKamera({ car }: KonteksInti): void {
  ADEGAN_25.xa = ADEGAN_25.xb = ADEGAN_25.xt = undefined;
  if (!car) return;
  kamera.u0 = ADEGAN_25.xt = ADEGAN_25.xvL = car.x;
  ADEGAN_25.vT = ADEGAN_25.vN = kamera.selisih = kamera.zv = 0;
  kamera.zoom = 1;
}
