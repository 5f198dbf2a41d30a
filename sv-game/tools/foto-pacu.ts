// Logo, action icons and splash pictures of Lomba Perahu.
import { ambilMilik } from '../shared/bersih/saring';
import { tunggu } from '../shared/tunggu';
import { buatKuasJudul, lebarTeks, muatHuruf, tulisBergaris } from './bersama/huruf';
import {
  berurutan,
  gradasiBulat,
  gradasiTegak,
  isiJalur,
  isiKotak,
  type Kanvas,
  type Kuas,
  simpanKanvas,
} from './bersama/kanvas';
import { beriBayangan, simpanLogoPersegi } from './bersama/logo';
import { pangkasRender, paskan } from './bersama/pangkas';
import { bingkaiBola, buatKamera, buatPanggung, diStudio, kotakBenda } from './bersama/studio';
import { PROPERTI, perahuMendayung } from './pacu/properti';

/**
 * `as const` keeps this a tuple of three, as `Langit` requires; the boat and the action pictures
 * share it.
 */
const LANGIT = [0xffe9c8, 0x4a3a22, 1.5] as const;
const PAJANAN = 1.15;

async function potretPerahu() {
  const scene = buatPanggung(LANGIT, [0xffd6a6, 3.2, [-12, 14, -10]], [0xbcd8ff, 1.2, [14, 6, 12]]);
  scene.add(perahuMendayung(14));
  // For its textures.
  await tunggu(600);
  // The camera is built inside the studio because it needs the aspect of 1000 by 620; any other
  // ratio would stretch the boat.
  return diStudio({ lebar: 1000, tinggi: 620, pajanan: PAJANAN }, (studio) => {
    const kamera = buatKamera([34, studio.aspek, 0.5, 300], [10.5, 4.2, -26], [0, 1.3, -8]);
    return pangkasRender('perahu', studio.potret(scene, kamera), 4);
  });
}

/**
 * Paints from back to front: sky, sun, hills, water, glints, boat. Each layer hides the lower edge
 * of the one before, so the order can't be changed freely.
 */
function lukisIkon(ctx: Kuas, perahu: Kanvas) {
  isiKotak(ctx, gradasiTegak(ctx, 0, 120, '#ff8a2a', ['#ffc552', 0.55], '#ffe7a8'), 0, 0, 200, 120);
  const surya = ['rgba(255,255,240,1)', ['rgba(255,240,180,0.9)', 0.45], 'rgba(255,220,140,0)'] as const;
  // The glow fades out 34 units from its centre, well inside this rectangle, so the rectangle's
  // edges don't show.
  isiKotak(ctx, gradasiBulat(ctx, [150, 62, 0, 34], ...surya), 100, 20, 100, 90);
  // A ridge of 21 points between y = 89 and 98. It is closed at 116, and the water from 110 covers
  // its foot.
  const punggung = Array.from({ length: 21 }, (_, i) => `L${10 * i} ${98 - 9 * Math.abs(Math.sin(2.1 * i))}`);
  isiJalur(ctx, '#2d5a2a', `M0 104${punggung.join('')}V116H0Z`);
  isiKotak(ctx, gradasiTegak(ctx, 110, 200, '#5f7a46', '#2b4a2c'), 0, 110, 200, 90);
  // Twelve glints sway about x = 132 and shorten from 22 to 11 units on the way down.
  for (let i = 0; i < 12; i++) isiKotak(ctx, 'rgba(255,230,160,0.55)', 132 + 14 * Math.sin(i), 116 + 6 * i, 22 - i, 2);
  // The tighter of the two limits decides. A crop of 700 by 300 gets 0.3 and becomes 210 by 90,
  // with 5 units over each side for the rounded clip to cut. Its bottom stays at 196.
  const skala = Math.min(210 / perahu.width, 150 / perahu.height);
  const [w, h] = [skala * perahu.width, skala * perahu.height];
  beriBayangan(ctx, 0.45, 6);
  ctx.drawImage(perahu, 100 - w / 2, 196 - h, w, h);
}

function tulisan() {
  const ctx = buatKuasJudul(1500, 560, 60, 300);
  const gaya = { px: 190, tebal: 32 };
  tulisBergaris(ctx, 'LOMBA', 20, -20, { ...gaya, garis: '#3a1406', isi: '#ff9a3c' });
  // The space is measured along with the first word, so the second begins one space after it.
  const x = 20 + lebarTeks(ctx, 'LOMBA ', gaya.px);
  tulisBergaris(ctx, 'PERAHU', x, -20, { ...gaya, garis: '#0b3a70', isi: '#ffffff' });
  return pangkasRender('tulisan', ctx.canvas, 8);
}

export async function fotoLogo({ folder = 'pacu-logo' } = {}) {
  await muatHuruf();
  const perahu = await potretPerahu();
  return simpanLogoPersegi(folder, (ctx) => lukisIkon(ctx, perahu), 'rgba(60,24,4,0.4)', tulisan());
}

export async function fotoAksi(kinds: readonly string[] = Object.keys(PROPERTI)) {
  await tunggu(400);
  // One studio serves all kinds in turn, so a single WebGL context is open however long the list
  // is, and it is released even if a kind fails.
  const hasil = await diStudio({ lebar: 900, pajanan: PAJANAN }, (studio) =>
    berurutan(kinds, async (kind) => {
      // A kind without an entry and an entry that yields nothing both end in the error below,
      // which stops the whole run.
      const benda = await ambilMilik(PROPERTI, kind)?.();
      if (!benda) throw new Error(`gambar ${kind} kosong`);
      // The logo's lights, turned to this camera's side.
      const scene = buatPanggung(LANGIT, [0xffd6a6, 3.2, [-8, 14, 14]], [0xbcd8ff, 1.2, [14, 6, -6]]).add(benda);
      // The camera is fitted to each object's own box, so small and large objects fill their
      // pictures alike, seen from slightly above.
      const kanvas = studio.potret(scene, bingkaiBola(kotakBenda(benda), [0, 0.25, 1]));
      return [
        await simpanKanvas(`pacu-aksi/${kind}.webp`, paskan(pangkasRender(kind, kanvas, 2), 256, 0.04 * 256), 0.9),
        await simpanKanvas(`pacu-splash/${kind}.webp`, pangkasRender(kind, kanvas, 4), 0.9),
      ];
    }),
  );
  // Each kind gives a pair of results, icon then splash; this makes one flat list in the order of
  // `kinds`.
  return hasil.flat();
}
