/*
 * Paints the square logo and saves it along with a side view of the car. The fonts are loaded
 * before any lettering is drawn, and the studio then gives one trimmed car picture. That picture
 * serves twice: lukisIkon draws it into the icon, and fotoLogo saves it as a file of its own. The
 * lettering is a separate canvas handed over beside the icon's painter.
 */
import { buatKuasJudul, muatHuruf, tulisBergaris } from '../bersama/huruf';
import {
  garisiJalur,
  gradasiBulat,
  gradasiTegak,
  isiJalur,
  isiKotak,
  type Kanvas,
  type Kuas,
  simpanKanvas,
} from '../bersama/kanvas';
import { beriBayangan, simpanLogoPersegi } from '../bersama/logo';
import { diStudio } from '../bersama/studio';
import { pangkasTanjakan, potretMobil } from './panggung';

/**
 * Seven heights, of which the first, fourth and last lie on the curve and the others bend it. The
 * shape runs from -10 to 210, so its ends stay outside the 200-wide field.
 */
const bukit = (h: readonly number[]) =>
  `M-10 200V${h[0]}C40 ${h[1]} 80 ${h[2]} 120 ${h[3]}C150 ${h[4]} 175 ${h[5]} 210 ${h[6]}V200Z`;

function lukisIkon(ctx: Kuas, mobil: Kanvas) {
  isiKotak(ctx, gradasiTegak(ctx, 0, 200, '#ffcf5a', ['#ff8a2a', 0.45], '#e8452c'), 0, 0, 200, 200);
  const surya = gradasiBulat(ctx, [147, 49, 0, 30], '#fff7d0', ['rgba(255,240,180,0.55)', 0.62], 'rgba(255,240,180,0)');
  isiKotak(ctx, surya, 110, 12, 74, 74);
  isiJalur(ctx, '#2fa65c', bukit([150, 140, 118, 92, 72, 62, 52]));
  isiJalur(ctx, '#23864a', bukit([170, 160, 140, 116, 98, 90, 84]));
  ctx.lineCap = 'round';
  ctx.setLineDash([14, 10]);
  // These heights are the first hill's plus 2, so the dashes follow its crest. Change both
  // together.
  garisiJalur(ctx, '#ffffff', 5, 'M-10 152C40 142 80 120 120 94C150 74 175 64 210 54');

  const lebar = 118;
  const tinggi = (lebar * mobil.height) / mobil.width;
  // The origin moves to the car's middle, so that the turn of 12 degrees pivots there and not at a
  // corner.
  ctx.translate(30 + lebar / 2, 58 + tinggi / 2);
  ctx.rotate((-12 * Math.PI) / 180);
  beriBayangan(ctx, 0.45, 4);
  ctx.drawImage(mobil, -lebar / 2, -tinggi / 2, lebar, tinggi);
}

function tulisan() {
  const ctx = buatKuasJudul(1300, 520, 60, 300);
  tulisBergaris(ctx, 'LERENG', 20, -40, { px: 150, tebal: 30, garis: '#3a1406', isi: '#ffd23f' });
  tulisBergaris(ctx, 'BERANI!', 0, 150, { px: 200, tebal: 34, garis: '#e8452c', isi: '#ffffff' });
  return pangkasTanjakan('tulisan', ctx.canvas, 8);
}

export async function fotoLogo({ folder = 'tanjakan-logo' } = {}) {
  await muatHuruf();
  const mobil = await diStudio({ lebar: 900, tinggi: 700, pajanan: 1.15 }, (studio) =>
    pangkasTanjakan('mobil-samping', potretMobil(studio, [0.05, 0.08, 1], 0.62), 4),
  );
  const hasil = await simpanLogoPersegi(folder, (ctx) => lukisIkon(ctx, mobil), 'rgba(60,15,5,0.35)', tulisan());
  return [...hasil, await simpanKanvas(`${folder}/mobil-samping.webp`, mobil)];
}
