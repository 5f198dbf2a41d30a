// One tile of the ground: zones, ravine and road, each slope through its own mapping.
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { jepit } from '../../../shared/bersih/saring';
import { RENDER_25, sprite, VEKTOR_U, VEKTOR_V, VEKTOR_Z } from '../../kanvas';
import { DUNIA } from '../../kanvas/seni/dunia';
import { LATAR_ZONA } from '../../kanvas/seni/zona';
import { TENGAH_JALAN_M } from '../klasik/dunia/ubin';
import { type GudangLatar, JURANG } from './latar';
import { JUMLAH_ZONA, type ProfilJalan, zonaDi } from './profil';
import { ZONA_T2 } from './zona';

/** Device pixels. A tile's canvas has one more on every side, against seams when it is stretched. */
export const UKURAN_UBIN = 256;
export const SISI_UBIN = UKURAN_UBIN + 2;
export const JALAN = 'dunia.jalan';
/** The ravine's picture reaches a metre beyond both ends of the bridge. */
const LEBAR_JURANG = 28;
const LANGKAH_TEPI = 2.5;
/** Neighbouring slopes overlap by this, or a hairline would show between them, m. */
const TUMPANG = 0.08;

interface Petak {
  uA: number;
  uB: number;
  vA: number;
  vB: number;
}

/** How far the border before zone j swings along the road, m. */
const tepiZona = (v: number, j: number) => 4 * Math.sin(v / 6.5 + 1.7 * j) + 1.4 * Math.sin(v / 2.3 + j);

export function buatPelukisUbin(latar: GudangLatar) {
  const polaJalan = new WeakMap<object, CanvasPattern | null>();
  let kurang: string[] = [];

  function ganti(id: string, warna: string) {
    if (!kurang.includes(id)) kurang.push(id);
    return warna;
  }

  function polaLatar(ctx: Ctx, id: string, letak: (skala: number) => DOMMatrix2DInit) {
    const satu = latar.semua.get(id);
    if (!satu?.bmp) return null;
    satu.pola ??= ctx.createPattern(satu.bmp, id === JURANG ? 'repeat-x' : 'repeat');
    satu.pola?.setTransform(letak(satu.skala));
    return satu.pola;
  }

  function isiZona(ctx: Ctx, { zonaL }: ProfilJalan, i: number, { uA, uB, vA, vB }: Petak) {
    const { id, dasar, pxm = LATAR_ZONA[id]?.pxPerM ?? 40.5 } = ZONA_T2[i];
    const v0 = Math.floor(vA / LANGKAH_TEPI) * LANGKAH_TEPI;
    const n = Math.max(1, Math.ceil((vB - v0) / LANGKAH_TEPI));
    const sudut = (j: number, langkah: number) => {
      const v = v0 + langkah * LANGKAH_TEPI;
      ctx.lineTo(j === 0 ? uA : j === JUMLAH_ZONA ? uB : jepit(j * zonaL + tepiZona(v, j), uA, uB), v);
    };
    ctx.beginPath();
    for (let k = 0; k <= n; k++) sudut(i, k);
    for (let k = n; k >= 0; k--) sudut(i + 1, k);
    ctx.fillStyle = polaLatar(ctx, id, (s) => ({ a: 1 / (pxm * s), d: 1 / (pxm * s) })) ?? ganti(id, dasar);
    ctx.fill();
  }

  function isiJurang(ctx: Ctx, awal: number, { uA, uB, vA, vB }: Petak) {
    const dari = Math.max(uA, awal);
    const sampai = Math.min(uB, awal + LEBAR_JURANG);
    if (sampai <= dari) return;
    const m = LEBAR_JURANG / LATAR_ZONA[JURANG].h;
    const pola = polaLatar(ctx, JURANG, (s) => ({ a: 0, b: m / s, c: m / s, d: 0, e: awal }));
    ctx.fillStyle = pola ?? ganti(JURANG, '#3F8FB8');
    ctx.fillRect(dari, vA, sampai - dari, vB - vA);
  }

  function isiJalan(ctx: Ctx, dari: number, sampai: number) {
    if (sampai <= dari) return;
    const jalan = sprite(JALAN);
    if (jalan && !polaJalan.has(jalan.bmp)) {
      const pola = ctx.createPattern(jalan.bmp, 'repeat-x');
      const m = 1 / (DUNIA.jalan.pxPerM * jalan.skalaBmp);
      pola?.setTransform({ a: m, d: m, f: -TENGAH_JALAN_M });
      polaJalan.set(jalan.bmp, pola);
    }
    ctx.fillStyle = (jalan && polaJalan.get(jalan.bmp)) ?? ganti(JALAN, '#4A4A50');
    ctx.fillRect(dari, -TENGAH_JALAN_M, sampai - dari, 2 * TENGAH_JALAN_M);
  }

  function isiUbin(ctx: Ctx, profil: ProfilJalan, petak: Petak) {
    const { uA, uB, vA, vB } = petak;
    const { jembatan } = profil;
    for (let i = zonaDi(profil, uA - 8); i <= zonaDi(profil, uB + 8); i++) isiZona(ctx, profil, i, petak);
    isiJurang(ctx, jembatan.u0 - 1, petak);
    if (vA > TENGAH_JALAN_M || vB < -TENGAH_JALAN_M) return;
    isiJalan(ctx, uA, Math.min(uB, jembatan.u0));
    isiJalan(ctx, Math.max(uA, jembatan.u1), uB);
  }

  /** Paints tile (x, y) of the world at a zoom. Gives the ids of the pictures that it had to do without. */
  return (ctx: Ctx, profil: ProfilJalan, x: number, y: number, zoom: number, uMobil: number): string[] => {
    const { U, H, S } = profil;
    const p = RENDER_25.pxs * zoom;
    const c = p * VEKTOR_V.x;
    const d = p * VEKTOR_V.y;
    kurang = [];
    ctx.setTransform(1, 0, 0, 1, 0, 0);
    ctx.fillStyle = ZONA_T2[zonaDi(profil, uMobil)].dasar;
    ctx.fillRect(0, 0, SISI_UBIN, SISI_UBIN);
    for (let m = 0; m < U.length - 1; m++) {
      const alas = H[m] - S[m] * U[m];
      const a = p * (VEKTOR_U.x - S[m] * VEKTOR_Z.x);
      const b = p * (VEKTOR_U.y - S[m] * VEKTOR_Z.y);
      const e = 1 - UKURAN_UBIN * x - p * alas * VEKTOR_Z.x;
      const f = 1 - UKURAN_UBIN * y - p * alas * VEKTOR_Z.y;
      // The tile's middle on this slope's plane, and how far its corners reach from there.
      const det = a * d - b * c;
      const r = SISI_UBIN / 2;
      const u = (d * (r - e) - c * (r - f)) / det;
      const v = (a * (r - f) - b * (r - e)) / det;
      const du = (r * (Math.abs(c) + Math.abs(d))) / Math.abs(det) + 1;
      const dv = (r * (Math.abs(a) + Math.abs(b))) / Math.abs(det) + 1;
      const uA = Math.max(U[m], u - du) - TUMPANG;
      const uB = Math.min(U[m + 1], u + du) + TUMPANG;
      if (uB <= uA) continue;
      ctx.setTransform(a, b, c, d, e, f);
      isiUbin(ctx, profil, { uA, uB, vA: v - dv, vB: v + dv });
    }
    return kurang;
  };
}
