import { type Bagian, jangkauan, terjauh } from './model';
import { dot, KE_BAWAH, KE_KANAN, KE_MATA, kali, satuan, tambah, type V3 } from './ruang';

const ARAH_LAYAR = Array.from({ length: 24 }, (_, i) =>
  tambah(kali(satuan(KE_KANAN), Math.cos((i * Math.PI) / 12)), satuan(KE_BAWAH), Math.sin((i * Math.PI) / 12)),
);

const pusat = (bagian: Bagian) =>
  kali(tambah(terjauh(bagian, [0.6, 0.5, 0.62]), terjauh(bagian, [-0.6, -0.5, -0.62])), 0.5);

/** Whether `b` covers `a`: it lies on the viewer's side of the plane that parts them best. */
function menutupi(b: Bagian, a: Bagian): boolean {
  const sumbu = [...a.m.slice(0, 3), ...b.m.slice(0, 3), tambah(pusat(b), pusat(a), -1)].map(satuan);
  let terbaik = { celah: -Infinity, ya: false };
  for (const n of sumbu.flatMap((s): V3[] => (dot(s, s) ? [s, kali(s, -1)] : []))) {
    const celah = -jangkauan(b, kali(n, -1)) - jangkauan(a, n);
    if (celah > terbaik.celah) terbaik = { celah, ya: dot(n, KE_MATA) > 0 };
  }
  return terbaik.ya;
}

/** From back to front. A part is drawn whole, so one that is sunk deep into another shows more than it should. */
export function urutkan(bagian: readonly Bagian[]): Bagian[] {
  const simpul = bagian
    .map((satu) => ({
      satu,
      dalam: dot(pusat(satu), KE_MATA),
      batas: ARAH_LAYAR.map((n) => jangkauan(satu, n)),
      diBawah: new Set<Bagian>(),
    }))
    .sort((a, b) => a.dalam - b.dalam);
  simpul.forEach((a, i) => {
    for (const b of simpul.slice(i + 1)) {
      if (a.batas.some((jauh, k) => jauh + b.batas[(k + 12) % 24] < 0)) continue;
      if (menutupi(b.satu, a.satu)) b.diBawah.add(a.satu);
      else a.diBawah.add(b.satu);
    }
  });
  const hasil: Bagian[] = [];
  while (simpul.length) {
    // Where parts cover each other in a ring, the farthest of the least hindered goes first.
    const tersedikit = Math.min(...simpul.map(({ diBawah }) => diBawah.size));
    const [{ satu }] = simpul.splice(
      simpul.findIndex(({ diBawah }) => diBawah.size === tersedikit),
      1,
    );
    hasil.push(satu);
    for (const { diBawah } of simpul) diBawah.delete(satu);
  }
  return hasil;
}
