/*
 * Paints the pictures of the scene on canvases and hands them out as textures. Most go through
 * sekaliLukis, which gives cacheTekstur a key and a painter to run; the painters that need chance
 * seed their own generator, so a picture comes out alike each time. Within a picture later strokes
 * cover earlier ones, so the order of the steps is part of the design. The wooden board differs:
 * it borrows the wood picture and adds its text later, once the wait for the font ends.
 */
import { RepeatWrapping, type Texture } from 'three';
import { tungguHuruf } from '../../runtime/halaman/panggung';
import { type Acak, buatAcak, buatTeksturKanvas, type Lukis } from '../../runtime/tiga-d/kit';
import { cacheTekstur, lukisBulat } from '../kit';
import { TEMA_SAWAH } from './tetapan';

type Kuas = CanvasRenderingContext2D;

const { PI, sin, cos } = Math;

const sekaliLukis = (kunci: string, lebar: number, tinggi: number, lukis: Lukis) =>
  cacheTekstur(kunci, () => buatTeksturKanvas(lebar, tinggi, lukis));

/** The same picture with a repeat of its own. */
export function diulang(asal: Texture, u: number, v: number): Texture {
  // The clone has its own wrap and repeat but shares the image, so other users of the cached
  // picture keep theirs.
  const tekstur = asal.clone();
  tekstur.wrapS = tekstur.wrapT = RepeatWrapping;
  tekstur.repeat.set(u, v);
  return tekstur;
}

function blok(ctx: Kuas, warna: Kuas['fillStyle'], x: number, y: number, lebar: number, tinggi: number) {
  ctx.fillStyle = warna;
  ctx.fillRect(x, y, lebar, tinggi);
}

function gradasi(gradien: CanvasGradient, ...henti: [tempat: number, warna: string][]) {
  for (const [tempat, warna] of henti) gradien.addColorStop(tempat, warna);
  return gradien;
}

const salahSatu = (acak: Acak, a: string, b: string) => (acak() < 0.5 ? a : b);

export const teksturJalan = () =>
  sekaliLukis('jalan', 512, 512, (ctx, sisi) => {
    const acak = buatAcak(7);
    const gelap = TEMA_SAWAH.jalanGelap;
    blok(ctx, TEMA_SAWAH.jalan, 0, 0, sisi, sisi);
    for (let i = 0; i < 90; i++) {
      const [x, y, jari] = [acak() * sisi, acak() * sisi, 20 + 60 * acak()];
      const warna = salahSatu(acak, `${gelap}55`, '#e2b98a44');
      // A blotch over the edge comes in at the other one, or the road would show a seam every seven metres.
      for (const di of [y - sisi, y, y + sisi]) {
        // Only the height is wrapped; a blotch over the left or right edge is cut off, as the road
        // is one picture wide.
        const noda = ctx.createRadialGradient(x, di, 0, x, di, jari);
        // Fades to the same colour at zero alpha: '#e2b98a44' is cut to '#e2b98a' and becomes
        // '#e2b98a00'. This needs colours written with six hex digits.
        ctx.fillStyle = gradasi(noda, [0, warna], [1, `${warna.slice(0, 7)}00`]);
        lukisBulat(ctx, x, di, jari);
      }
    }
    for (const tengah of [0.3, 0.7]) {
      // Two darker tracks, each 0.12 of the width: the first runs from 0.24 to 0.36. The gradient
      // is laid in canvas coordinates, so it must start at the same kiri as the rectangle.
      const kiri = (tengah - 0.06) * sisi;
      const alur = ctx.createLinearGradient(kiri, 0, kiri + 0.12 * sisi, 0);
      blok(ctx, gradasi(alur, [0, `${gelap}00`], [0.5, `${gelap}40`], [1, `${gelap}00`]), kiri, 0, 0.12 * sisi, sisi);
    }
    for (let i = 0; i < 260; i++) {
      ctx.fillStyle = salahSatu(acak, '#8c6a48', '#e8cfa8');
      lukisBulat(ctx, acak() * sisi, acak() * sisi, 1.5 + 3 * acak(), 1 + 2 * acak(), PI * acak());
    }
  });

export const teksturSawah = () =>
  sekaliLukis('sawah', 256, 256, (ctx, sisi) => {
    const acak = buatAcak(19);
    blok(ctx, TEMA_SAWAH.padiTanah, 0, 0, sisi, sisi);
    // Stripes of 3 px, 6 px apart, so the ground colour shows between them.
    for (let y = 0; y < sisi; y += 6) blok(ctx, salahSatu(acak, '#6fb23d', '#77bf42'), 0, y, sisi, 3);
    for (let i = 0; i < 600; i++) blok(ctx, salahSatu(acak, '#8fd14f', '#4f8f2c'), acak() * sisi, acak() * sisi, 2, 5);
  });

/** Blades of grass in light greys, for a ground that brings its own colours. */
export const teksturRumput = () =>
  sekaliLukis('rumput', 512, 512, (ctx, sisi) => {
    const acak = buatAcak(29);
    blok(ctx, '#d9d9d9', 0, 0, sisi, sisi);
    ctx.lineCap = 'round';
    for (let i = 0; i < 1500; i++) {
      const [x, y, panjang] = [acak() * sisi, acak() * sisi, 10 + 16 * acak()];
      ctx.lineWidth = 2 + 2.5 * acak();
      ctx.strokeStyle = salahSatu(acak, 'rgba(255,255,255,.55)', 'rgba(96,104,84,.34)');
      // Drawn once for each blade, before its copies, so that all three lean alike and meet at the
      // edges.
      const condong = 12 * (acak() - 0.5);
      // What reaches over an edge comes in at the other one.
      for (const [dx, dy] of [
        [0, 0],
        [sisi, 0],
        [0, sisi],
      ]) {
        ctx.beginPath();
        ctx.moveTo(x - dx, y + dy);
        ctx.quadraticCurveTo(x - dx, y + dy - panjang / 2, x - dx + condong, y + dy - panjang);
        ctx.stroke();
      }
    }
  });

export const teksturKayu = (warna: string, papan = 8) =>
  sekaliLukis(`kayu|${warna}|${papan}`, 256, 256, (ctx, sisi) => {
    const acak = buatAcak(3);
    const lebar = sisi / papan;
    blok(ctx, warna, 0, 0, sisi, sisi);
    ctx.strokeStyle = 'rgba(60,30,12,.35)';
    ctx.lineWidth = 1.2;
    for (let i = 0; i < papan; i++) {
      // Runs from -0.14 to 0.08. Above zero the board gets a warm wash, below zero a black one,
      // with 0.8 of the amount as alpha: 0.112 for the darkest.
      const terang = 0.86 + 0.22 * acak() - 1;
      const rona = terang > 0 ? `rgba(255,230,200,${terang * 0.8})` : `rgba(0,0,0,${-terang * 0.8})`;
      blok(ctx, rona, i * lebar, 0, lebar, sisi);
      for (let serat = 0; serat < 5; serat++) {
        const x = (i + acak()) * lebar;
        const fase = 2 * PI * acak();
        ctx.beginPath();
        // Without a moveTo, the first lineTo after beginPath just sets the starting point.
        for (let y = 0; y <= sisi; y += 8) ctx.lineTo(x + 1.5 * sin(0.05 * y + fase), y);
        ctx.stroke();
      }
      blok(ctx, 'rgba(40,20,8,.75)', i * lebar, 0, 2, sisi);
    }
  });

export const teksturGenteng = () =>
  sekaliLukis('genteng', 256, 256, (ctx, sisi) => {
    const petak = sisi / 8;
    blok(ctx, '#b8552a', 0, 0, sisi, sisi);
    for (let baris = 0; baris < 8; baris++) {
      const y = baris * petak;
      const lengkung = ctx.createLinearGradient(0, y, 0, y + petak);
      ctx.fillStyle = gradasi(lengkung, [0, '#d8763e'], [0.75, '#c2602f'], [1, '#8a3a1a']);
      ctx.beginPath();
      // Odd rows start half a tile to the left, at -16 px, and so take nine tiles: the halves cut
      // off at both sides join into one where the picture repeats.
      for (let x = baris % 2 ? -petak / 2 : 0; x < sisi; x += petak)
        ctx.roundRect(x + 1, y + 1, petak - 2, petak - 2, 6);
      // One fill for the whole row, as its gradient changes only with the height.
      ctx.fill();
    }
  });

export const teksturAwanZombi = () =>
  sekaliLukis('awan', 256, 128, (ctx, lebar, tinggi) => {
    const acak = buatAcak(5);
    for (let i = 0; i < 12; i++) {
      const [x, y] = [lebar * (0.2 + 0.6 * acak()), tinggi * (0.45 + 0.25 * acak())];
      const jari = tinggi * (0.22 + 0.2 * acak());
      const gumpal = ctx.createRadialGradient(x, y, 0, x, y, jari);
      // The last stop is white with no alpha, so a puff thins out without a rim; this painter lays
      // no ground behind the puffs.
      ctx.fillStyle = gradasi(gumpal, [0, 'rgba(255,255,255,.95)'], [0.6, 'rgba(255,255,255,.7)'], [1, '#ffffff00']);
      lukisBulat(ctx, x, y, jari);
    }
  });

/** An enamelled pot lid: its rings from the knob, at the top, to the rim, and a wreath of flowers between them. */
export const teksturTutupPanci = () =>
  sekaliLukis('tutup-panci', 1024, 128, (ctx, lebar, tinggi) => {
    // Each band is filled from its start down past the bottom, and the next covers the rest, so
    // the starts must rise. The cream one is left showing from 0.21 to 0.74 of the height, about
    // 27 to 95 px.
    for (const [dari, warna] of [
      [0, '#d8412f'],
      [0.16, '#ffd35a'],
      [0.21, '#fff4dc'],
      [0.74, '#ffd35a'],
      [0.79, '#2f9a58'],
    ] as const) {
      ctx.fillStyle = warna;
      ctx.fillRect(0, dari * tinggi, lebar, tinggi);
    }
    const bulat = (x: number, y: number, r: number, warna: string) => {
      ctx.fillStyle = warna;
      ctx.beginPath();
      // Wider than high: the picture is bent round the knob.
      ctx.ellipse(x, y, 2.4 * r, r, 0, 0, 2 * PI);
      ctx.fill();
    };
    // Each flower has 1024 / 8 = 128 px. Its leaves reach 52 + 2.4 * 5 = 64 px from the centre,
    // just half of that, so nothing is cut where the ends of the picture meet.
    for (let i = 0; i < 8; i++) {
      const x = ((i + 0.5) * lebar) / 8;
      for (let k = 0; k < 5; k++)
        bulat(x + 2.4 * 11 * cos(k * 0.4 * PI), 62 + 11 * sin(k * 0.4 * PI), 8, i % 2 ? '#e8573a' : '#ff9a2e');
      bulat(x, 62, 5, '#ffe27a');
      for (const sisi of [-1, 1]) bulat(x + sisi * 52, 70, 5, '#3fae62');
      bulat(x, 114, 4, '#fff4dc');
    }
  });

const HURUF_PAPAN = '800 54px "Plus Jakarta Sans", sans-serif';

/** A wooden board. It is painted only once, so its text waits for the font. */
export const teksturPapan = (teks: string, skala = 1, kayu = '#a36b3c') =>
  cacheTekstur(`papan|${teks}`, () => {
    const tekstur = buatTeksturKanvas(512, 192, (ctx, lebar, tinggi) => {
      ctx.drawImage(teksturKayu(kayu, 3).image, 0, 0, lebar, tinggi);
      // The callback runs after this painter has returned, so `tekstur` is set by then. Until it
      // runs, the board shows bare wood.
      void tungguHuruf(6000, [HURUF_PAPAN]).then(() => {
        ctx.translate(lebar / 2, tinggi / 2 + 4);
        ctx.rotate(-0.03);
        ctx.scale(skala, skala);
        ctx.font = HURUF_PAPAN;
        ctx.textAlign = 'center';
        ctx.textBaseline = 'middle';
        ctx.fillStyle = 'rgba(50,25,10,.85)';
        // The width limit is in scaled units: at a scale of 2.2, 480 / 2.2 is about 218, which is
        // again 480 px on the canvas. Longer text is squeezed to fit.
        ctx.fillText(teks, 0, 0, (lebar - 32) / skala);
        // The wood may already be on the graphics card; this has the canvas uploaded again, now
        // with the text.
        tekstur.needsUpdate = true;
      });
    });
    return tekstur;
  });

/** Fills what lies below a ridge. Its end is eased into its start: the picture goes round the horizon three times. */
function lukisBukit(ctx: Kuas, warna: string, punggung: (x: number) => number) {
  const { width: lebar, height: tinggi } = ctx.canvas;
  ctx.fillStyle = warna;
  ctx.beginPath();
  ctx.moveTo(0, tinggi);
  for (let x = 0; x <= lebar; x += 4) {
    // Zero up to the last 128 px, then rising to 1. On a width of 1024, x = 960 mixes
    // punggung(960) and punggung(-64) half and half, and x = 1024 gives punggung(0), the height at
    // the start. So a ridge must also accept negative x.
    const sambung = Math.max(0, 1 - (lebar - x) / 128);
    ctx.lineTo(x, tinggi * (punggung(x) * (1 - sambung) + punggung(x - lebar) * sambung));
  }
  ctx.lineTo(lebar, tinggi);
  ctx.fill();
}

export const teksturPanorama = () =>
  sekaliLukis('panorama', 1024, 256, (ctx, lebar, tinggi) => {
    const acak = buatAcak(23);
    // The far ridge goes first, since the nearer one is painted over its foot. Ridges are
    // fractions of the height from the top, so a smaller value is a higher hill.
    lukisBukit(ctx, '#8fbfa0', (x) => 0.55 - 0.18 * sin(0.006 * x) - 0.08 * sin(0.019 * x + 1));
    lukisBukit(ctx, '#6d9f72', (x) => 0.78 - 0.06 * sin(0.011 * x + 2));
    ctx.fillStyle = ctx.strokeStyle = '#5b8a55';
    ctx.lineWidth = 2;
    const kaki = 0.8 * tinggi;
    for (let i = 0; i < 40; i++) {
      const x = acak() * lebar;
      const pucuk = kaki - 18 - 16 * acak();
      ctx.beginPath();
      ctx.moveTo(x, kaki);
      ctx.quadraticCurveTo(x + 3, (kaki + pucuk) / 2, x + 1, pucuk);
      ctx.stroke();
      for (let daun = 0; daun < 6; daun++) {
        const sudut = (daun * PI) / 3;
        // Six fronds, 60 degrees apart, on a ring 6 px wide but only 2 px high, which makes a flat
        // crown as seen from the side.
        lukisBulat(ctx, x + 1 + 6 * cos(sudut), pucuk + 2 * sin(sudut), 7, 2, sudut);
      }
    }
  });

export const teksturRetak = () =>
  sekaliLukis('retak', 128, 256, (ctx, lebar, tinggi) => {
    const acak = buatAcak(61);
    ctx.strokeStyle = 'rgba(28,14,6,.95)';
    ctx.lineCap = 'round';
    for (let i = 0; i < 4; i++) {
      ctx.lineWidth = 3 + 3 * acak();
      let x = lebar * (0.2 + 0.6 * acak());
      let y = tinggi * (0.15 + 0.5 * acak());
      ctx.beginPath();
      ctx.moveTo(x, y);
      for (let patah = 0; patah < 6; patah++) {
        // Each bend goes on from the last: up to 15 px sideways but always 12 to 32 px down, so a
        // crack never turns back up. One that starts low may run off the bottom.
        x += 30 * (acak() - 0.5);
        y += 12 + 20 * acak();
        ctx.lineTo(x, y);
      }
      ctx.stroke();
    }
  });
