// Icons and logo of Kuali vs Belanga, from the game's own drawings.
import { PALET_KUALIBELANGA as PALET } from '../lomba/kualibelanga/palet';
import { gambarPelariKualibelanga, gambarSainganKualibelanga } from '../lomba/kualibelanga/tokoh';
import { stikerAksiLomba } from '../lomba/kualibelanga/tokoh/stiker';
import { HURUF_JUDUL_LOMBA as HURUF } from '../lomba/mesin/tetapan';
import { jalurBintang } from '../runtime/kanvas/jalur';
import { AKSI } from '../shared/kualibelanga';
import { buatKuasJudul, lebarTeks, muatHuruf, penulisJudul } from './bersama/huruf';
import {
  berurutan,
  buatKuas,
  garisiJalur,
  gradasiTegak,
  isiJalur,
  type Kanvas,
  type Kuas,
  keDataUrl,
  lonjong,
  simpanKanvas,
} from './bersama/kanvas';
import { simpanLogo } from './bersama/logo';
import { pangkas, paskan } from './bersama/pangkas';

export { pangkas };

const KUALI = ['#FFE0A8', PALET.kualiTerang, PALET.kuali];
/**
 * Light to dark, top colour first, like KUALI above; a plain string in `isi` gives one flat colour
 * instead.
 */
const BELANGA = ['#E2F2FF', PALET.belangaTerang, PALET.belanga];
const PUTIH = '#FFFFFF';
const PITA = 'M36 372H476L456 430L476 488H36L56 430Z';
/** The letters on an emblem stand on this circle. */
const BUSUR = { x: 256, y: 992, r: 590 };

type Kata = readonly [teks: string, px: number, isi: string | readonly string[]];

// biome-ignore format: a table
const TULISAN_BUSUR: Record<'besar' | 'kecil', { lebar: number; kata: readonly Kata[] }> = {
  besar: { lebar: 318, kata: [['KUALI', 40, KUALI], [' vs ', 0.72 * 40, PUTIH], ['BELANGA', 40, BELANGA]] },
  kecil: { lebar: 190.8, kata: [['K', 1.3 * 54, KUALI], ['v', 1.05 * 54, PUTIH], ['B', 1.3 * 54, BELANGA]] },
};

const tulis = penulisJudul(HURUF, PALET.garis);
/**
 * A font that fails to load is no error here: the pictures are still made, with the lettering in a
 * fallback font.
 */
const tungguHuruf = () => muatHuruf(HURUF).catch(() => {});

/** A small action stands in a mostly empty sticker. */
export const ikonAksi = (kind: string, sisi = 512): Kanvas =>
  paskan(pangkas(stikerAksiLomba(kind, 360).c, 2), sisi, 18);

export const ikonDataUrl = (kind: string, sisi = 256): string => keDataUrl(ikonAksi(kind, sisi));

/**
 * Without `semua` the like icon is the sole one saved. The kinds that begin with `like` share that
 * one file, drawn from `likeMaju`.
 */
export function fotoAksi({ folder = 'kualibelanga-aksi', semua = false } = {}) {
  const kinds = semua ? Object.keys(AKSI).filter((kind) => !kind.startsWith('like')) : [];
  return berurutan([...kinds, 'like'], (nama) =>
    simpanKanvas(`${folder}/${nama}.webp`, ikonAksi(nama === 'like' ? 'likeMaju' : nama)),
  );
}

/** A square that is painted in 512 units. */
function buatBidang(sisi: number) {
  // The scale is set once, so painters use the same coordinates at any size: in a 128 pixel
  // square, 512 units shrink to a quarter.
  const ctx = buatKuas(sisi);
  ctx.scale(sisi / 512, sisi / 512);
  ctx.lineJoin = 'round';
  return ctx;
}

/**
 * Draws with the origin at x, y. A negative `sx` mirrors left to right while the height keeps its
 * sign: -0.72 gives a figure at 0.72 of its size, upright and facing the other way. Save and
 * restore keep the transform and the painter's styles from reaching what follows.
 */
function taruh(ctx: Kuas, x: number, y: number, sx: number, gambar: () => void) {
  ctx.save();
  ctx.transform(sx, 0, 0, Math.abs(sx), x, y);
  gambar();
  ctx.restore();
}

export function logo(sisi = 512, kecil = false): Kanvas {
  const ctx = buatBidang(sisi);
  // With half of its 16 unit line outside, the disc reaches 244 from the centre and so stays clear
  // of the square's edge at 256.
  const cakram = lonjong(256, 256, 236);
  isiJalur(ctx, gradasiTegak(ctx, 20, 492, PALET.malamAtas, PALET.malamTengah, PALET.cakrawala), cakram);
  garisiJalur(ctx, PALET.garis, 16, cakram);
  ctx.fillStyle = '#FFE9B0';
  for (let n = 0; n < 9; n++) {
    jalurBintang(ctx, 120 + 34 * n, 90 + 16 * (n % 2), 5, 0, 4, 0.4);
    ctx.fill();
  }
  // Both figures come before the ribbon, which covers whatever of them reaches into it, and the
  // labels come last.
  taruh(ctx, 178, 360, 0.82, () => gambarPelariKualibelanga(ctx, { ekspresi: 'tekad', t: 0.3, tangan: 'pegang' }));
  taruh(ctx, 340, 352, -0.72, () => gambarSainganKualibelanga(ctx, { ekspresi: 'sombong', t: 0.3 }));
  isiJalur(ctx, PALET.emas, PITA);
  garisiJalur(ctx, PALET.garis, 10, PITA);
  const label = (teks: string, x: number, y: number, px: number, isi: string, tebal: number) =>
    tulis(ctx, teks, x, y, { px, isi, tebal, turun: 0 });
  // At 128 pixels a 50 unit word would be 12.5 pixels high; the three letters at 84 come to 21 and
  // stay legible.
  if (kecil) label('KvB', 256, 432, 84, PUTIH, 18);
  else {
    label('KUALI', 132, 432, 50, PALET.kuali, 12);
    label('vs', 220, 436, 32, PUTIH, 9);
    label('BELANGA', 344, 432, 50, PALET.belanga, 12);
  }
  return ctx.canvas;
}

export const logoDataUrl = (sisi = 256): string => keDataUrl(logo(sisi));

function ikonEmblem(gambar: ImageBitmap, sisi: number, kecil: boolean) {
  const ctx = buatBidang(sisi);
  ctx.drawImage(gambar, 0, 0, 512, 512);
  const { lebar, kata } = TULISAN_BUSUR[kecil ? 'kecil' : 'besar'];
  // A running width gives each letter its middle on a straight line: widths of 30 and 20 give
  // middles 15 and 40, and a total of 50. The sum grows before `tengah` is read, so the order
  // inside the callback matters.
  let semua = 0;
  const aksara = kata.flatMap(([teks, px, isi]) =>
    [...teks].map((huruf) => {
      const w = lebarTeks(ctx, huruf, px, HURUF);
      semua += w;
      return { huruf, px, isi, tengah: semua - w / 2 };
    }),
  );
  // Shrinks wording that is too wide, but doesn't stretch a short one: 400 units into 318 gives
  // 0.795.
  const susut = Math.min(1, lebar / semua);
  // All outlines go down before the first fill; otherwise the thick line of a letter would cover
  // the edge of the one before it.
  for (const hanya of ['garis', 'isi'] as const) {
    for (const { huruf, px, isi, tengah } of aksara) {
      // Arc length over radius gives the angle. The middle of the wording has angle 0 and stands
      // at (256, 402); a letter 118 units to the right gets 0.2 radians and stands near (373,
      // 414), turned by as much.
      const sudut = ((tengah - semua / 2) * susut) / BUSUR.r;
      taruh(ctx, BUSUR.x + BUSUR.r * Math.sin(sudut), BUSUR.y - BUSUR.r * Math.cos(sudut), susut, () => {
        ctx.rotate(sudut);
        tulis(ctx, huruf, 0, 0, { px, isi, tebal: 0.24 * px, hanya });
      });
    }
  }
  return ctx.canvas;
}

async function ambilEmblem(alamat: string) {
  const jawab = await fetch(alamat);
  // `fetch` resolves on an HTTP error too, so without this check an error page would go on to be
  // decoded as a picture.
  if (!jawab.ok) throw new Error(`emblem ${jawab.status}`);
  return createImageBitmap(await jawab.blob());
}

export async function emblemDataUrl(alamat: string, sisi = 512): Promise<string> {
  await tungguHuruf();
  // Below 200 pixels the emblem gets the three large letters instead of the full wording.
  return keDataUrl(ikonEmblem(await ambilEmblem(alamat), sisi, sisi < 200), 0.92);
}

export function tulisan(): Kanvas {
  const ctx = buatKuasJudul(1400, 820, 700, 410);
  tulis(ctx, 'KUALI', 0, -150, { px: 250, isi: KUALI, tebal: 52 });
  // Measured with its trailing space, which becomes the gap between the words. The pair is centred
  // on 0: widths of 200 and 800 begin at -500 and put the middle of BELANGA at 100. The smaller
  // word stands at 0.4 of its width, not half, because the space takes up the right end.
  const vs = lebarTeks(ctx, 'vs ', 130, HURUF);
  const belanga = lebarTeks(ctx, 'BELANGA', 230, HURUF);
  const kiri = -(vs + belanga) / 2;
  tulis(ctx, 'vs', kiri + 0.4 * vs, 120, { px: 130, isi: [PUTIH, '#F2E6D2'], tebal: 30 });
  tulis(ctx, 'BELANGA', kiri + vs + belanga / 2, 100, { px: 230, isi: BELANGA, tebal: 48 });
  return ctx.canvas;
}

/** Without a picture's address in `emblem`, and without `emblemKode` for the drawn logo, only the lettering is saved. */
export async function fotoLogo({ folder = 'kualibelanga-logo', emblem = '', emblemKode = false } = {}) {
  await tungguHuruf();
  const gambar = emblem ? await ambilEmblem(emblem) : null;
  // A loaded picture wins over the drawn logo when both are asked for.
  const ikon = (sisi: number, kecil: boolean) => (gambar ? ikonEmblem(gambar, sisi, kecil) : logo(sisi, kecil));
  // Null here means no icon keys at all in the set, as spreading null adds nothing, so icons saved
  // earlier are left alone.
  const besar = gambar || emblemKode ? ikon(512, false) : null;
  return simpanLogo(folder, {
    ...(besar && { 'ikon.webp': besar, 'ikon.png': besar, 'ikon-128.webp': ikon(128, true) }),
    'tulisan.webp': pangkas(tulisan(), 10),
  });
}
