// The bridge and the tunnel.
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { ambilBidang, ambilTitik, hitungKedalaman, RENDER_25, sprite } from '../../kanvas';
import type { Benda, Pelukis, Taruh } from '../klasik/dunia/benda';
import { jalurPetak } from '../klasik/dunia/tanah';
import type { Lampu } from './lampu';
import type { RentangU } from './profil';

const JEMBATAN = 'poles.t2.jembatan';
const MASUK = 'poles.t2.terowongan-masuk';
const KELUAR = 'poles.t2.terowongan-keluar';
/** The deck's near edge, and half the tunnel's width. */
const V_GELADAK = 1.95;
const V_LORONG = 4.3;

/**
 * Scratch point for every projection in this module: read it before the next `keLayar` call
 * overwrites it.
 */
const titik = { x: 0, y: 0 };

/** Both kinds of thing here carry the far end of their span in `nomor`. */
const lukisJembatan: Pelukis = (ctx, { x, y, skala, alfa, nomor }) => {
  const gambar = sprite(JEMBATAN);
  const kiri = ambilTitik(JEMBATAN, 'dekatKiri');
  const kanan = ambilTitik(JEMBATAN, 'dekatKanan');
  const rangka = ambilBidang(JEMBATAN, 'rangkaDepan');
  if (!gambar || !kiri || !kanan) return;
  // The far end is projected to learn how the deck runs on the screen. The rotation is that
  // direction less the one the near edge already has within the sprite, so the two lines coincide.
  RENDER_25.proj.keLayar(nomor, V_GELADAK, 0, titik);
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(Math.atan2(titik.y - y, titik.x - x) - Math.atan2(kanan[1] - kiri[1], kanan[0] - kiri[0]));
  // Brings the sprite's `dekatKiri` to the origin, which is the thing's foot, so that the rotation
  // turns about that corner.
  ctx.transform(skala, 0, 0, skala, -kiri[0] * skala, -kiri[1] * skala);
  // An alpha below 1 marks the ghost, which is cut to the front truss. Without `rangkaDepan` the
  // path stays empty and the clip lets nothing through, so no ghost appears.
  if (alfa < 1) {
    ctx.globalAlpha *= alfa;
    ctx.beginPath();
    if (rangka) for (const sudut of rangka) ctx.lineTo(sudut[0], sudut[1]);
    ctx.clip();
  }
  ctx.drawImage(gambar.bmp, 0, 0, gambar.w, gambar.h);
  ctx.restore();
};

export function kumpulJembatan(taruh: Taruh, { u0, u1 }: RentangU, uMobil: number): void {
  taruh(JEMBATAN, u0, V_GELADAK, lukisJembatan, hitungKedalaman(u1, -6)).nomor = u1;
  // A ghost of the near truss before the vehicles, so that they drive through the bridge.
  const depan = taruh(JEMBATAN, u0, V_GELADAK, lukisJembatan, hitungKedalaman(u0, 2.2));
  depan.nomor = u1;
  // Fainter while the car is within 3 m of the span. Both values must stay below 1, or
  // `lukisJembatan` would paint the whole bridge over the vehicles.
  depan.alfa = uMobil > u0 - 3 && uMobil < u1 + 3 ? 0.16 : 0.32;
}

/** Paints a sprite with the middle of two of its points on the thing's foot. */
const pelukisMulut =
  (namaA: string, namaB: string): Pelukis =>
  (ctx, { id, x, y, skala, alfa }) => {
    const gambar = sprite(id);
    const a = ambilTitik(id, namaA);
    const b = ambilTitik(id, namaB);
    if (!gambar || !a || !b) return;
    const semula = ctx.globalAlpha;
    ctx.globalAlpha = semula * alfa;
    // For points (10, 80) and (30, 120) at scale 0.5 the middle is (20, 100), so the picture
    // begins 10 px left of the foot and 50 px above it.
    const kiri = x - ((a[0] + b[0]) / 2) * skala;
    ctx.drawImage(gambar.bmp, kiri, y - ((a[1] + b[1]) / 2) * skala, gambar.w * skala, gambar.h * skala);
    ctx.globalAlpha = semula;
  };
const lukisMasuk = pelukisMulut('mulutJauh', 'mulutDekat');
const lukisKeluar = pelukisMulut('kakiKiri', 'kakiKanan');

/**
 * `diDalam` is set when the tunnel is placed and read when its floor is painted, so the returned
 * function has to run before the painters of the same frame.
 */
export function buatTerowongan(lampu: Lampu) {
  let diDalam = false;

  function lukisLantai(ctx: Ctx, { u, nomor }: Benda) {
    const { proj } = RENDER_25;
    ctx.save();
    ctx.globalAlpha = diDalam ? 0.45 : 0.55;
    ctx.fillStyle = '#120C10';
    ctx.beginPath();
    jalurPetak(ctx, u, nomor, -V_LORONG, V_LORONG);
    ctx.fill();
    ctx.globalAlpha = 1;
    ctx.globalCompositeOperation = 'lighter';
    // Lamps hang every 5 m from 3 m inside the mouth, and only with the car inside: a span from
    // 100 to 120 has them at 103, 108, 113 and 118. Each is painted twice because `lighter` adds
    // the light up.
    for (let letak = u + 3; diDalam && letak < nomor; letak += 5) {
      proj.keLayar(letak, -3.6, 3.2, titik);
      for (let i = 0; i < 2; i++) lampu.pancar(ctx, titik.x, titik.y, 16 * proj.zoom);
    }
    ctx.restore();
  }

  return (taruh: Taruh, { u0, u1 }: RentangU, uMobil: number) => {
    diDalam = uMobil > u0 - 6 && uMobil < u1 + 4;
    // With the car inside, the hill steps behind everything.
    const jauh = hitungKedalaman(u0 + 50, -20);
    taruh(MASUK, u0, 0, lukisLantai, hitungKedalaman(u0 + 1, -V_LORONG) - 40).nomor = u1;
    // Inside, the entrance gets 0.01 more depth than the exit, which keeps the order of the two
    // fixed although both have left their real place.
    taruh(MASUK, u0, 0, lukisMasuk, diDalam ? jauh + 0.01 : hitungKedalaman(u0, V_LORONG)).alfa = diDalam ? 0.9 : 1;
    const keluar = taruh(KELUAR, u0 + 14, 0, lukisKeluar, diDalam ? jauh : hitungKedalaman(u0 + 14, V_LORONG));
    keluar.alfa = diDalam ? 0.5 : 1;
  };
}
