// Over the scene: the flare where a row meets the car, and the plane on its rope.
import { type Ctx, jalurLingkaran, SEPUTARAN } from '../../../../runtime/kanvas/jalur';
import { TINGGI_UDARA } from '../../../../shared/tanjakan/pendorong-25d';
import { namaAksi25 } from '../../../hud/ikon';
import {
  gambarBayangan,
  gambarKotakIso,
  gambarSprite,
  gradienBulat,
  isiBergaris,
  PERAN_25,
  PX_PER_M,
  RENDER_25,
  titikSprite,
} from '../../../kanvas';
import { gambarTaliDerek, type Host25, jangkarTali } from '../host';
import { skalaSpritePendorong } from '../skala';
import { aturLabelDi, type Sosok } from './aktor';

const PIJAR = gradienBulat([
  [0, 'rgba(255,240,170,0.9)'],
  [1, 'rgba(255,190,60,0)'],
]);
const V_PESAWAT = -0.6;

/**
 * Shared by both drawings. In the plane's it ends as the point where the rope is tied.
 */
const titik = { x: 0, y: 0 };
const kait = { x: 0, y: 0 };
const letak = { putar: 0 };
const kotak = { panjang: 6, lebar: 5, tinggi: 1.4, warna: '#E2463A', teks: '' };

export function gambarKontak(ctx: Ctx, u: number, fase: number): void {
  const { proj, waktu } = RENDER_25;
  // The radius pulses between 0.65 and 1.05 of its 26 px, times zoom; `fase` keeps the two flares
  // out of step.
  const r = 26 * proj.zoom * (0.85 + 0.2 * Math.sin(14 * waktu + fase));
  proj.keLayar(u, 0.9, 0.55, titik);
  ctx.save();
  ctx.globalCompositeOperation = 'lighter';
  // From here the flare's radius is 1, so lengths in px are divided by 26 and everything, line
  // width included, pulses together.
  ctx.transform(r, 0, 0, r, titik.x, titik.y);
  jalurLingkaran(ctx, 0, 0, 1);
  ctx.fillStyle = PIJAR(ctx);
  ctx.fill();
  ctx.beginPath();
  for (let i = 0; i < 8; i++) {
    const arah = 1.5 * waktu + fase + (i * SEPUTARAN) / 8;
    // Every second ray is shorter: they start at 7 and end at 22 or 15, in units where the rim is
    // 26.
    const ujung = (i % 2 ? 15 : 22) / 26;
    ctx.moveTo((Math.cos(arah) * 7) / 26, (Math.sin(arah) * 7) / 26);
    ctx.lineTo(Math.cos(arah) * ujung, Math.sin(arah) * ujung);
  }
  isiBergaris(ctx, '', 2.2 / 26, 'rgba(255,236,150,0.95)');
  ctx.restore();
}

export function gambarPesawat(ctx: Ctx, a: Sosok, u: number, host: Host25): void {
  const { proj, waktu } = RENDER_25;
  const { zoom } = proj;
  const peran = PERAN_25[a.kind];
  // Only a polished kind brings its own sprite; the others share the common plane.
  const id = (peran?.poles && peran.peran) || 'udara.pesawat';
  const skala = skalaSpritePendorong(id) * zoom;
  const z = a.z25 ?? TINGGI_UDARA;
  ctx.save();
  ctx.globalAlpha *= a.alfa ?? 1;
  // The shadow is projected at height 0, so it stays on the ground whatever the plane's height.
  proj.keLayar(u, V_PESAWAT, 0, titik);
  gambarBayangan(ctx, titik.x, titik.y, 9 * 0.6 * PX_PER_M * zoom, 3 * 0.5 * PX_PER_M * zoom, 0.16);
  // `x` and `y` are copied out as numbers, because `titik` is about to be overwritten with the
  // hook's point.
  const { x, y } = proj.keLayar(u, V_PESAWAT, z, titik);
  letak.putar = 0.03 * Math.sin(1.3 * waktu + a.urut);
  // The tail hook is preferred, then the rear one. With a box in place of the sprite, the rope
  // starts from the plane's own position.
  if (gambarSprite(ctx, id, x, y, skala, letak)) {
    if (!titikSprite(id, 'kaitEkor', x, y, skala, false, titik))
      titikSprite(id, 'kaitBelakang', x, y, skala, false, titik);
  } else {
    kotak.teks = namaAksi25('jetKawan', a.tim);
    gambarKotakIso(ctx, x, y, zoom, kotak);
  }
  // The rope shows only during the push, and inside the save, so that it fades with the plane.
  if (a.fase === 'dorong') gambarTaliDerek(ctx, titik.x, titik.y, jangkarTali(host, a.tim, kait), zoom, a.urut, a.tim);
  ctx.restore();
  aturLabelDi(a, u, V_PESAWAT, z + 2.2);
}
