// Convex solids. Each is the function that gives its farthest point in a direction, which is also the point whose
// normal that is: so outline, light and bounds all come from asking it, and rounding an edge is adding a ball.
import { dot, kali, satuan, tambah, type V3 } from './ruang';

/** Takes a unit vector. */
export type Bentuk = (arah: V3) => V3;
export type Rentang = readonly [dari: number, ke: number];

/** A number stands for the span from its negative to itself. */
export const rentang = (nilai: Rentang | number): Rentang => (typeof nilai === 'number' ? [-nilai, nilai] : nilai);

export const bola =
  (pusat: V3, jari: number): Bentuk =>
  (n) =>
    tambah(pusat, n, jari);

export const lonjong =
  (pusat: V3, [a, b, c]: V3): Bentuk =>
  (n) =>
    tambah(pusat, [a * a * n[0], b * b * n[1], c * c * n[2]], 1 / Math.hypot(a * n[0], b * n[1], c * n[2]));

/** A disc without thickness. */
function cakram(pusat: V3, sumbu: V3, jari: number): Bentuk {
  const s = satuan(sumbu);
  return (n) => tambah(pusat, satuan(tambah(n, s, -dot(n, s))), jari);
}

/** A skin drawn tight over several solids. */
export const selubung =
  (...semua: Bentuk[]): Bentuk =>
  (n) => {
    let terjauh = semua[0](n);
    for (let i = 1; i < semua.length; i++) {
      const p = semua[i](n);
      if (dot(p, n) > dot(terjauh, n)) terjauh = p;
    }
    return terjauh;
  };

/** The skin over some points, grown by `jari`: a wing, a roof, a wedge. */
export const keping = (titik: readonly V3[], jari = 0.02): Bentuk => selubung(...titik.map((p) => bola(p, jari)));

/** A box of these outer measures with edges of radius `jari`. */
export function balok(u: Rentang | number, v: Rentang | number, z: Rentang, jari = 0.06): Bentuk {
  const sisi = [rentang(u), rentang(v), z];
  const r = Math.min(jari, ...sisi.map(([dari, ke]) => (ke - dari) / 2));
  const ujung = (n: V3, i: number) => (n[i] > 0 ? sisi[i][1] - r : sisi[i][0] + r) + n[i] * r;
  return (n) => [ujung(n, 0), ujung(n, 1), ujung(n, 2)];
}

/** A rectangle with round corners that lies flat: the foot of something that stands on another part. */
export function alas(u: Rentang | number, v: Rentang | number, z: number, jari = 0.15): Bentuk {
  const [[u0, u1], [v0, v1]] = [rentang(u), rentang(v)];
  const sudut = cakram([0, 0, 0], [0, 0, 1], jari);
  return (n) => tambah([n[0] > 0 ? u1 - jari : u0 + jari, n[1] > 0 ? v1 - jari : v0 + jari, z], sudut(n));
}

/** A cabin: a flat foot over `bawah`, and a rounded roof over `atas` that is a little narrower. */
export const kubah = (bawah: Rentang, atas: Rentang, lebar: number, [z0, z1]: Rentang, jari = 0.22): Bentuk =>
  selubung(alas(bawah, lebar, z0, jari), balok(atas, lebar - 0.06, [Math.max(z0, z1 - 2 * jari), z1], jari));

/** A rod with round ends. */
export const kapsul = (dari: V3, ke: V3, jari: number, jariKe = jari): Bentuk =>
  selubung(bola(dari, jari), bola(ke, jariKe));

/** A cylinder or a cone, its two edges rounded by `tepi`. */
export function silinder(dari: V3, ke: V3, jari: number, jariKe = jari, tepi = 0.03): Bentuk {
  const sumbu = satuan(tambah(ke, dari, -1));
  const inti = selubung(
    cakram(tambah(dari, sumbu, tepi), sumbu, Math.max(0, jari - tepi)),
    cakram(tambah(ke, sumbu, -tepi), sumbu, Math.max(0, jariKe - tepi)),
  );
  return (n) => tambah(inti(n), kali(n, tepi));
}

/** A convex side view of points (u, z), drawn out across the road and grown by `jari`. */
export function profil(titik: readonly Rentang[], v: Rentang | number, jari = 0.06): Bentuk {
  const [v0, v1] = rentang(v);
  return keping(
    titik.flatMap(([u, z]): V3[] => [
      [u, v0 + jari, z],
      [u, v1 - jari, z],
    ]),
    jari,
  );
}
