import { buatPermukaan } from '../../runtime/kanvas/permukaan';
import { type Acak, buatAcak } from '../../shared/acak';
import { campurWarna, warnaAlfa } from '../../shared/warna';
import { presetKualitas } from '../keadaan';
import { type Ctx, garisi, isiJalur, jalurElips, jalurPoligon } from '../seni/kanvas';
import { LEBAR_ANAK_TANGGA, NAIK_ANAK_TANGGA } from '../tetapan';
import { BALOK } from './zona';

/** A tread of a flight that climbs to the right or to the left, and a block of a landing. */
export const JENIS = { keKanan: 0, keKiri: 1, bordes: 2 } as const;

/** What a block looks like: its stone (`BALOK`), its row from the front, its variant and its kind (`JENIS`). */
export interface RupaBalok {
  zona: number;
  kab: number;
  v: number;
  jenis: number;
}

// biome-ignore format: a table
const PALET_BALOK = [
  { atas: '#D4B599', muka: '#AE715C', sisi: '#896059', gelap: '#582E27', garis: '#4B291E', nat: '#8A5546', kilap: '#EED7BA' },
  { atas: '#8C6FB0', muka: '#5E3F7A', sisi: '#432B5E', gelap: '#24143A', garis: '#22122F', nat: '#48306A', kilap: '#B9A0DA' },
  { atas: '#F2D58A', muka: '#C99050', sisi: '#9C6A3A', gelap: '#5E3A1E', garis: '#4B291E', nat: '#A87436', kilap: '#FFF2C0' },
];
/** By zone: the haze into which the rows further back fade. */
const WARNA_KABUT = ['#F7DCC6', '#3A2C6A', '#FFF2D0', '#C8A0C8'];
const KABUT_PER_BARIS = 0.13;

function warnaBalok({ zona, kab }: RupaBalok) {
  const senja = zona === BALOK.senja;
  const palet = PALET_BALOK[senja ? BALOK.batu : zona];
  const kabut = KABUT_PER_BARIS * kab;
  const warna = (dasar: string) =>
    campurWarna(senja ? campurWarna(dasar, '#6E3F82', 0.18) : dasar, WARNA_KABUT[zona], kabut);
  const [muka, gelap] = [warna(palet.muka), warna(palet.gelap)];
  return {
    ...{
      muka,
      gelap,
      atas: warna(palet.atas),
      sisi: warna(palet.sisi),
      nat: warna(palet.nat),
      kilap: warna(palet.kilap),
    },
    garis: campurWarna(palet.garis, WARNA_KABUT[zona], 0.7 * kabut),
    badan: campurWarna(muka, gelap, 0.14),
  };
}

type WarnaBalok = ReturnType<typeof warnaBalok>;

// A block is painted about the front left corner of its top. Its underside slopes with the flight.
const LEBAR = LEBAR_ANAK_TANGGA;
const [DALAM_X, DALAM_Y] = [20, 16.8];
const TEPI = 5;
const MUKA_PENDEK = 0.85 * NAIK_ANAK_TANGGA;
const MUKA_PANJANG = NAIK_ANAK_TANGGA + MUKA_PENDEK;
const TINGGI_BATA = 16;

/** The height of the front face at its left and at its right edge. */
export const mukaKiri = (jenis: number): number => (jenis === JENIS.keKiri ? MUKA_PENDEK : MUKA_PANJANG);
export const mukaKanan = (jenis: number): number => (jenis === JENIS.keKanan ? MUKA_PENDEK : MUKA_PANJANG);

// biome-ignore format: a face on a line
const bidangBalok = (jenis: number) => ({
  sisi: [[LEBAR, 0], [LEBAR + DALAM_X, -DALAM_Y], [LEBAR + DALAM_X, mukaKanan(jenis) - DALAM_Y], [LEBAR, mukaKanan(jenis)]],
  muka: [[0, 0], [LEBAR, 0], [LEBAR, mukaKanan(jenis)], [0, mukaKiri(jenis)]],
  atas: [[0, 0], [LEBAR, 0], [LEBAR + DALAM_X, -DALAM_Y], [DALAM_X, -DALAM_Y]],
});

/** Fills a face, and paints its details inside it. */
function lukisBidang(ctx: Ctx, bidang: number[][], warna: string, rincian: () => void) {
  jalurPoligon(ctx, bidang);
  isiJalur(ctx, warna);
  ctx.save();
  ctx.clip();
  rincian();
  ctx.restore();
}

function rincianSisi(ctx: Ctx, warna: WarnaBalok) {
  ctx.beginPath();
  for (const y of [17.6, 32]) {
    ctx.moveTo(LEBAR, y);
    ctx.lineTo(LEBAR + DALAM_X, y - DALAM_Y);
  }
  garisi(ctx, 2, warnaAlfa(warna.gelap, 0.45));
}

function rincianMuka(ctx: Ctx, warna: WarnaBalok, { jenis, v }: RupaBalok, acak: Acak) {
  const [kiri, kanan] = [mukaKiri(jenis), mukaKanan(jenis)];
  ctx.fillStyle = warna.badan;
  ctx.fillRect(0, NAIK_ANAK_TANGGA, LEBAR, MUKA_PENDEK);
  // biome-ignore format: a polygon
  jalurPoligon(ctx, [[0, kiri - 7], [LEBAR, kanan - 7], [LEBAR, kanan], [0, kiri]]);
  isiJalur(ctx, warnaAlfa(warna.gelap, 0.32));
  ctx.beginPath();
  for (let lapis = 1; TINGGI_BATA * lapis < MUKA_PANJANG; lapis++) {
    const y = TINGGI_BATA * lapis;
    ctx.moveTo(0, y);
    ctx.lineTo(LEBAR, y);
    for (let x = 8 + ((23 * lapis + 11 * v + Math.floor(8 * acak())) % 40); x < LEBAR - 4; x += 34) {
      ctx.moveTo(x, y - 14);
      ctx.lineTo(x, y - 2);
    }
  }
  garisi(ctx, 2, warna.nat);
  ctx.fillStyle = warnaAlfa(warna.kilap, 0.35);
  ctx.fillRect(2, 2, LEBAR - 4, 3);
}

function rincianAtas(ctx: Ctx, warna: WarnaBalok, { v }: RupaBalok, acak: Acak) {
  const [dx, dy] = [0.22 * DALAM_X, -0.22 * DALAM_Y];
  // biome-ignore format: a polygon
  jalurPoligon(ctx, [[4, -1.5], [LEBAR - 3, -1.5], [LEBAR - 3 + dx, dy - 1.5], [4 + dx, dy - 1.5]]);
  isiJalur(ctx, warnaAlfa(warna.kilap, 0.7));
  if (v !== 2) return;
  jalurElips(ctx, 18 + 20 * acak(), -0.55 * DALAM_Y, 4, 1.6);
  isiJalur(ctx, warnaAlfa(warna.sisi, 0.35));
}

function buatBalok(rupa: RupaBalok, rapat: number): HTMLCanvasElement {
  const { zona, kab, v, jenis } = rupa;
  const warna = warnaBalok(rupa);
  const { sisi, muka, atas } = bidangBalok(jenis);
  const acak = buatAcak(zona * 97 + kab * 31 + v * 7 + jenis * 13 + 1);
  const ctx = buatPermukaan(rapat * (LEBAR + DALAM_X + 2 * TEPI), rapat * (MUKA_PANJANG + DALAM_Y + 2 * TEPI));
  ctx.scale(rapat, rapat);
  ctx.translate(TEPI, TEPI + DALAM_Y);
  lukisBidang(ctx, sisi, warna.sisi, () => rincianSisi(ctx, warna));
  lukisBidang(ctx, muka, warna.muka, () => rincianMuka(ctx, warna, rupa, acak));
  lukisBidang(ctx, atas, warna.atas, () => rincianAtas(ctx, warna, rupa, acak));
  for (const bidang of [sisi, atas, muka]) {
    jalurPoligon(ctx, bidang);
    garisi(ctx, 3.2, warna.garis);
  }
  if (v === 1) {
    const x = 10 + 10 * acak();
    // biome-ignore format: a polygon
    jalurPoligon(ctx, [[x, 0], [x + 9, 0], [x + 4, 5]]);
    isiJalur(ctx, warna.badan, 2, warna.garis);
  }
  return ctx.canvas;
}

/** The blocks painted so far, all at the present quality's resolution. */
export const CACHE_BALOK = new Map<number, HTMLCanvasElement>();
let rapatCache = 0;

function ambilBalok(rupa: RupaBalok): HTMLCanvasElement {
  const rapat = Math.min(1.25, presetKualitas().dpr);
  if (rapat !== rapatCache) CACHE_BALOK.clear();
  rapatCache = rapat;
  const kunci = rupa.zona * 1000 + rupa.jenis * 100 + rupa.kab * 10 + rupa.v;
  const gambar = CACHE_BALOK.get(kunci) ?? buatBalok(rupa, rapat);
  CACHE_BALOK.set(kunci, gambar);
  return gambar;
}

/** Draws a block with the front left corner of its top on (x, y). */
export function gambarBalok(ctx: Ctx, rupa: RupaBalok, x: number, y: number) {
  const gambar = ambilBalok(rupa);
  ctx.drawImage(gambar, x - TEPI, y - TEPI - DALAM_Y, gambar.width / rapatCache, gambar.height / rapatCache);
}

// biome-ignore format: a table
const BALOK_UMUM = [
  { jenis: JENIS.keKanan, kab: 0 }, { jenis: JENIS.keKiri, kab: 2 }, { jenis: JENIS.keKanan, kab: 1 },
  { jenis: JENIS.bordes, kab: 0 }, { jenis: JENIS.bordes, kab: 1 }, { jenis: JENIS.bordes, kab: 2 },
];

/** Paints ahead the blocks that a round begins with. */
export function panaskanBalok() {
  for (const zona of [BALOK.batu, BALOK.ungu]) {
    for (const v of [0, 1, 2]) for (const bentuk of BALOK_UMUM) ambilBalok({ zona, v, ...bentuk });
  }
}
