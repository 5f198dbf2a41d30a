// The pushers of the two rows: vehicles, convoys, the cow and the flood.
import { ingatUntuk } from '../../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../../runtime/kanvas/jalur';
import { WARNA_TIM } from '../../../../shared/tanjakan/tabel-25d';
import { namaAksi25 } from '../../../hud/ikon';
import {
  buatPoseSprite,
  gambarBayangan,
  gambarKendaraan,
  gambarKotakIso,
  gambarSprite,
  hitungPoseKendaraan,
  JARAK_DERET,
  type OpsiKendaraan,
  type OpsiKotakIso,
  PERAN_25,
  PX_PER_M,
  RENDER_25,
  titikSprite,
} from '../../../kanvas';
import { skalaSpritePendorong } from '../skala';
import { aturLabelDi, type Sosok } from './aktor';
import { aliasPendorong, kaitPendorong25, panjangPendorong, spritePendorong } from './jenis';
import { gambarLampu } from './lampu';

/**
 * This box stands in when the cow's sprite can't be drawn.
 */
const KOTAK_SAPI = { panjang: 2.2, lebar: 0.9, tinggi: 1.3, naik: false, warna: '#EDE6DA', teks: 'SAPI' };
const KOTAK_BANJIR = { panjang: 3.5, lebar: 7, tinggi: 3, naik: false, warna: '#8A6A44', teks: 'BANJIR' };
/**
 * Each item floats at the named point of the flood's sprite; a point that the sprite lacks leaves
 * its item out.
 */
const HANYUT = [
  { titik: 'barang-1', id: 'udara.sandal' },
  { titik: 'barang-2', id: 'udara.kursi' },
  { titik: 'barang-3', id: 'udara.ember' },
];

/**
 * Scratch records, written again by each call so that a frame needn't make new ones. A value has
 * to be used before the next call that writes into the same record.
 */
const titik = { x: 0, y: 0 };
const bagian = { x: 0, y: 0 };
const letak = { putar: 0 };
const kotak: OpsiKotakIso = { lebar: 1.9 };
const utama: OpsiKendaraan = {};
/**
 * The followers share one pose, since nothing reads it after a unit is drawn. It is kept apart
 * from the leader's, which the label still needs.
 */
const pengikut: OpsiKendaraan = { pose: buatPoseSprite() };
/**
 * One pose for each pusher, because `a.tf25` holds on to it and the labels ask it for points after
 * the whole row has been drawn.
 */
const poseMilik = ingatUntuk<Sosok, void, ReturnType<typeof buatPoseSprite>>(buatPoseSprite);

function gambarSapi(ctx: Ctx, a: Sosok, u: number, skala: number) {
  const { proj, waktu } = RENDER_25;
  const id = spritePendorong(a) ?? '';
  const s = skalaSpritePendorong(id) * skala * 1.25;
  // While pushing it sways 2 px either way. Otherwise the negated absolute sine makes it hop up to
  // 3 px, never below its line, as y grows downwards. Both are multiplied by `skala` later.
  const lonjak = a.fase === 'dorong' ? 2 * Math.sin(9 * waktu) : -3 * Math.abs(Math.sin(14 * waktu));
  proj.keLayar(u + 0.9, 0, 0, titik);
  gambarBayangan(ctx, titik.x, titik.y, 2.2 * PX_PER_M * skala, 0.9 * PX_PER_M * skala, 0.25);
  const { x, y } = proj.keLayar(u, 0, 0.55, titik);
  // Asked at 0, 0, the head's point is its offset from the sprite's origin. Subtracting it puts
  // the head at `u`; without such a point the origin goes there.
  const kepala = titikSprite(id, 'kepala', 0, 0, s, false, bagian);
  if (!gambarSprite(ctx, id, x - (kepala?.x ?? 0), y - (kepala?.y ?? 0) + lonjak * skala, s)) {
    gambarKotakIso(ctx, x, y, skala, KOTAK_SAPI);
  }
  aturLabelDi(a, u + 1.1, 0, 2.2);
}

function gambarBanjir(ctx: Ctx, a: Sosok, u: number, skala: number) {
  const { proj, waktu } = RENDER_25;
  const id = spritePendorong(a) ?? '';
  const s = skalaSpritePendorong(id) * skala * 1.05;
  const { x } = proj.keLayar(u, 0, 0, titik);
  const y = titik.y + (a.fase === 'datang' ? 3 * Math.sin(6 * waktu) : 2 * Math.sin(4 * waktu)) * skala;
  // Set before the box can end the method, so that the label has its place either way.
  aturLabelDi(a, u + 1.5, 0, 3.6);
  if (!gambarSprite(ctx, id, x, y, s)) return gambarKotakIso(ctx, x, titik.y, skala, KOTAK_BANJIR);
  for (let i = 0; i < HANYUT.length; i++) {
    if (!titikSprite(id, HANYUT[i].titik, x, y, s, false, bagian)) continue;
    // Adding `i` shifts the phase, so the items rock by up to 0.3 rad out of step with each other.
    letak.putar = 0.3 * Math.sin(3 * waktu + i);
    gambarSprite(ctx, HANYUT[i].id, bagian.x, bagian.y, skalaSpritePendorong(HANYUT[i].id) * skala * 1.25, letak);
  }
}

/** `panjang` is the vehicle's real length, and `w` its scale in the row. */
function gambarBayanganUnit(ctx: Ctx, a: Sosok, depan: number, panjang: number, w: number, alfa: number) {
  const meter = PX_PER_M * RENDER_25.proj.zoom * w;
  // `depan` is the nose, and the shadow's centre lies half a length behind it. With length 4 and
  // scale 1, a pusher facing 1 at 98 has it at 96, and one facing -1 at 102 has it at 104.
  RENDER_25.proj.keLayar(depan - (a.hadap * panjang * w) / 2, 0, 0, titik);
  gambarBayangan(ctx, titik.x, titik.y, 1.02 * panjang * meter, 1.2 * meter, alfa);
}

/** The units of a convoy that follow the first, the farthest from the viewer first. */
function gambarIringan(ctx: Ctx, a: Sosok, id: string, depan: number, panjang: number, w: number) {
  const { proj } = RENDER_25;
  const { deret = 1, selang, velg } = PERAN_25[a.kind];
  for (let i = 1; i < deret; i++) {
    // Larger `u` goes first. With three units the numbers run 1, 2 when facing 1, but 2, 1 when
    // facing -1, as that convoy trails towards larger `u`.
    const nomor = a.hadap > 0 ? i : deret - i;
    const u = depan - a.hadap * nomor * (panjang + JARAK_DERET) * w;
    gambarBayanganUnit(ctx, a, u, panjang, w, 0.22);
    pengikut.velg = velg;
    pengikut.putarRoda = (a.putarRoda ?? 0) + nomor;
    proj.keLayar(u, 0, 0, titik);
    // Odd followers take the alternate sprite where the kind has one.
    gambarKendaraan(ctx, (nomor % 2 && selang) || id, titik.x, titik.y, proj.zoom * w, pengikut);
  }
}

function gambarPengganti(ctx: Ctx, a: Sosok, depan: number, panjang: number, tinggi: number, w: number) {
  const { proj } = RENDER_25;
  kotak.panjang = panjang;
  kotak.tinggi = tinggi;
  kotak.naik = a.hadap > 0;
  kotak.warna = kotak.naik ? WARNA_TIM.maju : WARNA_TIM.mundur;
  kotak.teks = namaAksi25(a.kind, a.tim);
  proj.keLayar(depan, 0, 0, titik);
  gambarKotakIso(ctx, titik.x, titik.y, proj.zoom * w, kotak);
  // A box has no pose to ask for points, so the label is fixed over its middle.
  aturLabelDi(a, depan - (a.hadap * panjang * w) / 2, 0, 2.6);
}

/** Gives the drawn pose; null when a box stood in for it. */
function gambarMobil(ctx: Ctx, a: Sosok, depan: number, w: number) {
  const { proj, waktu } = RENDER_25;
  const peran = PERAN_25[a.kind];
  const id = spritePendorong(a) ?? '';
  const ukuran = hitungPoseKendaraan(id);
  const panjang = ukuran?.panjang ?? panjangPendorong(a);
  // A sprite that can't be measured gets its length from `panjangPendorong` and no followers.
  const beriring = ukuran && peran?.poles;
  const skala = proj.zoom * w;
  gambarBayanganUnit(ctx, a, depan, panjang, w, 0.26);
  // Facing -1, the followers stand at larger `u` and must be painted before the leader; facing 1,
  // they come after it, below.
  if (beriring && a.hadap < 0) gambarIringan(ctx, a, id, depan, panjang, w);

  utama.velg = peran?.velg;
  utama.putarRoda = a.putarRoda;
  utama.stiker = peran?.stiker;
  utama.stikerSisi = peran?.stikerSisi;
  utama.pose = poseMilik(a);
  proj.keLayar(depan, 0, 0, titik);
  // `urut` shifts the phase, so that vehicles side by side don't shake in step.
  const lonjak = a.fase === 'dorong' ? 0.6 * skala * Math.sin(11 * waktu + a.urut) : 0;
  const pose = gambarKendaraan(ctx, id, titik.x, titik.y + lonjak, skala, utama);
  if (!pose) {
    gambarPengganti(ctx, a, depan, panjang, ukuran?.tinggi ?? 2, w);
    return null;
  }
  a.tf25 = pose;
  gambarLampu(ctx, aliasPendorong(a.kind), pose, a.fase !== 'datang');
  if (beriring && a.hadap > 0) gambarIringan(ctx, a, id, depan, panjang, w);
  return pose;
}

/** A row's pusher or a ghost, with its front at `u`. */
export function gambarPendorongDarat(ctx: Ctx, a: Sosok, u: number): void {
  const alias = aliasPendorong(a.kind);
  // A missing, zero or negative scale counts as 1.
  const w = a.s25 && a.s25 > 0 ? a.s25 : 1;
  const alfa = a.alfa ?? 1;
  const semula = ctx.globalAlpha;
  let pose = null;
  ctx.globalAlpha = semula * alfa;
  if (alias === 'sapi') gambarSapi(ctx, a, u, RENDER_25.proj.zoom * w);
  else if (alias === 'jet') gambarBanjir(ctx, a, u, RENDER_25.proj.zoom * w);
  else pose = gambarMobil(ctx, a, u, w);
  ctx.globalAlpha = semula;
  if (pose) kaitPendorong25.hias?.(ctx, a, pose, alfa);
}
