import { BATAS_MUAT_MS } from '../../../../runtime/kanvas/aset';
import { gambarSprite, type OpsiSprite, titikJangkar } from '../../../../runtime/kanvas/sprite/letak';
import { buatPemuatAset } from '../../../../runtime/kanvas/sprite/pemuat';
import type { EntriAtlas, NilaiTitik, Sprite } from '../../../../runtime/kanvas/sprite/tipe';
import { keRekam } from '../../../../shared/bersih/saring';
import type { Tim } from '../../../../shared/tim';
import type { Ctx } from '../../../mesin/kanvas';
import { alamatAsetLomba, SKALA_LOGIS_LOMBA } from '../../seni/aset';

export type SeniDuaKubu = Sprite;

const LEMBAR = 'duakubu/dk-aksi.webp';
const TABEL = 'duakubu/dk-aksi.json';

/** Filled from the JSON by the first load that gets it. */
const atlas: Record<string, EntriAtlas> = {};
const pemuat = buatPemuatAset({ folder: () => alamatAsetLomba('./'), versi: '1', atlas, berkas: {} });
let tabel: Promise<void> | undefined;

const berupaTitik = (isi: [string, unknown]): isi is [string, NilaiTitik] => Array.isArray(isi[1]);

async function bacaTabel() {
  const jawab = await fetch(alamatAsetLomba(TABEL), { signal: AbortSignal.timeout(BATAS_MUAT_MS) });
  if (!jawab.ok) throw new Error(`HTTP ${jawab.status}`);
  for (const [nama, isi] of Object.entries(keRekam(keRekam(await jawab.json()).frames))) {
    const { pivot, ...lain } = keRekam(isi);
    const [x, y, w, h] = [lain.x, lain.y, lain.w, lain.h].map(Number);
    const [px, py] = Array.isArray(pivot) ? pivot.map(Number) : [w / 2, h];
    const titik = Object.fromEntries(Object.entries(lain).filter(berupaTitik));
    atlas[nama] = { b: LEMBAR, x, y, w, h, pivot: [px, py], titik };
  }
}

/** Loads the mode's own atlas; of two qualities the one asked for last holds. After a failure the next call tries again. */
export async function muatSeniDuaKubuKualibelanga({ kualitas }: { kualitas?: string | number } = {}): Promise<boolean> {
  try {
    tabel ??= bacaTabel();
    await tabel;
    const [gagal] = (await pemuat.muat({ kualitas })).gagal;
    const alasan = gagal && pemuat.alasanGagal(gagal);
    if (alasan) throw new Error(alasan);
    return !gagal;
  } catch (galat) {
    console.warn('[duakubu] seni tahap 3 gagal dimuat, memakai seni lama', galat);
    if (!Object.keys(atlas).length) tabel = undefined;
    return false;
  }
}

export const ambilSeni = pemuat.ambil;

/** Finds a frame that each team has, without building its name in every frame. */
export function seniTim(nama: string): (tim: Tim) => SeniDuaKubu | null {
  const id = { maju: `${nama}-maju`, mundur: `${nama}-mundur` };
  return (tim) => ambilSeni(id[tim]);
}

const opsi: OpsiSprite = {};

/** The pivot comes on (x, y). `sx` and `sy` squeeze or flip the frame before it is turned. False without the frame. */
export function gambarSeni(
  ctx: Ctx,
  seni: SeniDuaKubu | null,
  x: number,
  y: number,
  skala: number,
  sudut = 0,
  sx = 1,
  sy = 1,
) {
  opsi.skala = skala;
  opsi.sudut = sudut;
  opsi.sx = sx;
  opsi.sy = sy;
  return gambarSprite(ctx, seni, x, y, opsi);
}

/** A named point's distance from the pivot, in the frame's pixels. */
export const xTitik = (seni: SeniDuaKubu, nama: string, i = 0) => titikJangkar(seni, nama, i)[0] - seni.pivot[0];
export const yTitik = (seni: SeniDuaKubu, nama: string, i = 0) => titikJangkar(seni, nama, i)[1] - seni.pivot[1];

export const seniKipas = seniTim('kipas');
export const seniTampah = seniTim('tampah-samping');

/** A tray of a size, which is measured on its rim; `sy` of -1 turns it over. */
export function gambarTampah(ctx: Ctx, tim: Tim, x: number, y: number, ukuran: number, sudut = 0, sy = 1) {
  const seni = seniTampah(tim);
  if (!seni) return;
  const bibir = xTitik(seni, 'tepiKanan') - xTitik(seni, 'tepiKiri');
  gambarSeni(ctx, seni, x, y, ukuran / (bibir * SKALA_LOGIS_LOMBA), sudut, 1, sy);
}
