// The road works that close the start, and the same the other way round as the finish wall.
import type { Ctx } from '../../../../runtime/kanvas/jalur';
import {
  ADEGAN_25,
  ambilBidang,
  gambarCahaya,
  gambarTeksPanel,
  gradienBulat,
  hitungKedalaman,
  infoGambar,
  isiBergaris,
  type OpsiTeksPanel,
  RENDER_25,
  titikSprite,
} from '../../../kanvas';
import { DUNIA, type StatusPortal } from '../../../kanvas/seni/dunia';
import { type Benda, keluarga, lukisBenda, type Taruh } from './benda';

const U_PORTAL = 3.4 + DUNIA.portal.u;

/** Where the start portal stands. */
export let uPortal = U_PORTAL;

/** Moves the portal by so many metres from its usual place. */
export function geserPortal(geser: number): void {
  uPortal = U_PORTAL + (Number.isFinite(geser) ? geser : 0);
}

export const idPortal = keluarga('portal');
const DATAR: readonly string[] = DUNIA.portal.datar;
export const rataTanah = (nama: string): boolean => DATAR.includes(nama);

const TEKS_PAPAN = DUNIA.portal.papanTeks.baris.join('\n');
const PAPAN: OpsiTeksPanel = { warna: DUNIA.portal.papanTeks.warna, isi: 0.9 };
const LAMPU = ['lampu-1', 'lampu-2'];
const SINAR_LAMPU = gradienBulat([
  [0, 'rgba(255,190,60,0.55)'],
  [1, 'rgba(255,190,60,0)'],
]);
/** Taken off the small pieces' depth, so that they never cover a vehicle at the wall. */
const DI_BELAKANG = 30;
const titik = { x: 0, y: 0 };

/** Writes on a blank panel of a thing that has been drawn. */
export function tulisPapan(ctx: Ctx, { id, x, y, skala }: Benda, papan: string, teks: string, opsi: OpsiTeksPanel) {
  const pivot = infoGambar(id)?.pivot;
  if (pivot)
    gambarTeksPanel(ctx, teks, ambilBidang(id, papan), pivot[0] - x / skala, pivot[1] - y / skala, skala, opsi);
}

function lukisRangka(ctx: Ctx, { x, y, u, v }: Benda) {
  const { proj } = RENDER_25;
  const tinggi = 189 * proj.zoom;
  proj.keLayar(u, -v, 0, titik);
  ctx.beginPath();
  ctx.moveTo(x, y);
  ctx.lineTo(x, y - tinggi);
  ctx.lineTo(titik.x, titik.y - tinggi);
  ctx.lineTo(titik.x, titik.y);
  isiBergaris(ctx, '', 6 * proj.zoom, '#E8A21C');
}

function lukisGantry(ctx: Ctx, benda: Benda) {
  if (!lukisBenda(ctx, benda)) return lukisRangka(ctx, benda);
  tulisPapan(ctx, benda, 'papan', TEKS_PAPAN, PAPAN);
  for (let i = 0; i < LAMPU.length; i++) {
    const terang = 0.5 + 0.5 * Math.sin(6 * RENDER_25.waktu + i * Math.PI);
    if (terang < 0.15 || !titikSprite(benda.id, LAMPU[i], benda.x, benda.y, benda.skala, false, titik)) continue;
    gambarCahaya(ctx, SINAR_LAMPU, titik.x, titik.y, 22 * RENDER_25.proj.zoom, terang);
  }
}

/** `arah` −1 mirrors the layout along the road. */
function kumpulTembok(taruh: Taruh, u0: number, arah: 1 | -1, status: StatusPortal, ditekan: boolean, kunci: number) {
  const goyang = ditekan && status !== 'utuh' ? 1.2 * Math.sin(40 * RENDER_25.waktu) : 0;
  for (const letak of DUNIA.portal.status[status]) {
    const nama = letak[0];
    if (rataTanah(nama)) continue;
    const u = u0 + arah * letak[1];
    const v = letak[2];
    const benda = nama.startsWith('gantry')
      ? taruh(idPortal(nama), u, v, lukisGantry, kunci)
      : taruh(idPortal(nama), u, v, undefined, hitungKedalaman(u, v) - DI_BELAKANG);
    benda.x += goyang;
    benda.cermin = letak[3]?.cermin ?? false;
  }
}

export function kumpulPortal(taruh: Taruh, status: StatusPortal, mobil?: { x: number; ditembok: boolean }): void {
  let kunci = hitungKedalaman(uPortal, DUNIA.portal.urutGantryV);
  const { kunciHost } = ADEGAN_25;
  // The arch covers the car that stands under it.
  if (mobil && mobil.x < uPortal + 10 && kunciHost !== undefined) kunci = Math.max(kunci, kunciHost + 0.01);
  kumpulTembok(taruh, uPortal, 1, status, mobil?.ditembok ?? false, kunci);
}

export function kumpulTembokFinis(taruh: Taruh, { u, status, goyang }: NonNullable<typeof ADEGAN_25.tembokFinis>) {
  kumpulTembok(taruh, u, -1, status, Boolean(goyang), hitungKedalaman(u, DUNIA.portal.urutGantryV));
}
