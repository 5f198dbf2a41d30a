// Reads the outlines of the installed web fonts, so that lettering becomes plain SVG paths and looks the same on a
// machine without any fonts of its own.
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { inflateSync } from 'node:zlib';

const FAMILI = {
  lilita: 'lilita-one/files/lilita-one-latin-400-normal.woff',
  slab: 'alfa-slab-one/files/alfa-slab-one-latin-400-normal.woff',
  ops: 'black-ops-one/files/black-ops-one-latin-400-normal.woff',
  russo: 'russo-one/files/russo-one-latin-400-normal.woff',
  arcade: 'press-start-2p/files/press-start-2p-latin-400-normal.woff',
  orbit: 'orbitron/files/orbitron-latin-900-normal.woff',
  chakra: 'chakra-petch/files/chakra-petch-latin-700-normal.woff',
  jakarta: 'plus-jakarta-sans/files/plus-jakarta-sans-latin-800-normal.woff',
} as const;

export type NamaHuruf = keyof typeof FAMILI;

interface Titik {
  x: number;
  y: number;
  /**
   * True for a point on the curve, false for a control point that pulls the curve towards it.
   */
  tepat: boolean;
}

interface Bentuk {
  kontur: Titik[][];
}

export interface Huruf {
  /** Outline of a character in font units, y downwards, and how far it moves the pen. */
  ambil(karakter: string): { kontur: Titik[][]; maju: number };
  unit: number;
  /** Height of a capital letter in font units. */
  kapital: number;
}

/** The tables of a WOFF file, unpacked. */
function bacaTabel(berkas: Buffer): Map<string, Buffer> {
  const tabel = new Map<string, Buffer>();
  // The header is 44 bytes long, with the number of tables at byte 12. An entry takes 20 bytes:
  // name, start, packed length, full length and a checksum, which isn't read.
  for (let i = 0, p = 44; i < berkas.readUInt16BE(12); i++, p += 20) {
    const awal = berkas.readUInt32BE(p + 4);
    const padat = berkas.subarray(awal, awal + berkas.readUInt32BE(p + 8));
    const panjang = berkas.readUInt32BE(p + 12);
    // A table that packing wouldn't shorten is stored as it is, with both lengths equal. Inflating
    // such a one would fail.
    tabel.set(berkas.toString('latin1', p, p + 4), padat.length < panjang ? inflateSync(padat) : padat);
  }
  return tabel;
}

/** Character code to glyph number, from the format 4 table that every web font carries. */
function bacaPeta(cmap: Buffer): (kode: number) => number {
  let awal = 0;
  // Looks through the subtables for format 4; if there are several, the last one counts.
  for (let i = 0; i < cmap.readUInt16BE(2); i++) {
    const letak = cmap.readUInt32BE(4 + i * 8 + 4);
    if (cmap.readUInt16BE(letak) === 4) awal = letak;
  }
  const segmen = cmap.readUInt16BE(awal + 6) / 2;
  const akhirKe = awal + 14;
  // The extra 2 skips a padding word between the end codes and the start codes.
  const mulaiKe = akhirKe + segmen * 2 + 2;
  const geserKe = mulaiKe + segmen * 2;
  const jarakKe = geserKe + segmen * 2;
  return (kode) => {
    for (let i = 0; i < segmen; i++) {
      // Segments are sorted by their end, so the first one that doesn't end before the code is the
      // only one that can hold it. If it starts after the code, the code falls in a gap and has no
      // glyph.
      if (cmap.readUInt16BE(akhirKe + i * 2) < kode) continue;
      const mulai = cmap.readUInt16BE(mulaiKe + i * 2);
      if (mulai > kode) return 0;
      const geser = cmap.readUInt16BE(geserKe + i * 2);
      const jarak = cmap.readUInt16BE(jarakKe + i * 2);
      // Without a distance, the shift is added to the code itself: code 72 with shift 65493 gives
      // 65565, and the mask to 16 bits leaves glyph 29. Otherwise the distance counts from the
      // place where it is stored itself, hence `jarakKe + i * 2` in the address.
      const nomor = jarak === 0 ? kode : cmap.readUInt16BE(jarakKe + i * 2 + jarak + (kode - mulai) * 2);
      // A 0 from the glyph list means a missing character and must not be shifted, or it would
      // turn into some other glyph.
      return nomor === 0 ? 0 : (nomor + geser) & 0xffff;
    }
    return 0;
  };
}

function bacaBentuk(glyf: Buffer, letak: (nomor: number) => [number, number], nomor: number): Bentuk {
  const [awal, akhir] = letak(nomor);
  // Equal offsets mark a glyph without an outline, such as a space. There is no header to read
  // then.
  if (awal === akhir) return { kontur: [] };
  const jumlah = glyf.readInt16BE(awal);
  // Skips the contour count and the four numbers of the bounding box.
  let p = awal + 10;
  if (jumlah < 0) {
    // A composite glyph: other glyphs, moved and scaled.
    const kontur: Titik[][] = [];
    for (let lanjut = true; lanjut; ) {
      const tanda = glyf.readUInt16BE(p);
      const bagian = bacaBentuk(glyf, letak, glyf.readUInt16BE(p + 2));
      p += 4;
      const [dx, dy] =
        tanda & 1 ? [glyf.readInt16BE(p), glyf.readInt16BE(p + 2)] : [glyf.readInt8(p), glyf.readInt8(p + 1)];
      p += tanda & 1 ? 4 : 2;
      // Reads a fixed-point number in which 16384 stands for 1, so 8192 is a half, and moves `p`
      // on. The calls below therefore have to stay in the order of the file.
      const skala = () => {
        p += 2;
        return glyf.readInt16BE(p - 2) / 16384;
      };
      let [a, b, c, d] = [1, 0, 0, 1];
      if (tanda & 8) a = d = skala();
      else if (tanda & 0x40) [a, d] = [skala(), skala()];
      else if (tanda & 0x80) [a, b, c, d] = [skala(), skala(), skala(), skala()];
      for (const garis of bagian.kontur) {
        kontur.push(garis.map(({ x, y, tepat }) => ({ x: a * x + c * y + dx, y: b * x + d * y + dy, tepat })));
      }
      lanjut = (tanda & 0x20) !== 0;
    }
    return { kontur };
  }
  const ujung = Array.from({ length: jumlah }, (_, i) => glyf.readUInt16BE(p + i * 2));
  p += jumlah * 2;
  // Skips the hinting instructions, whose length comes first.
  p += 2 + glyf.readUInt16BE(p);
  const banyak = (ujung.at(-1) ?? -1) + 1;
  const tanda: number[] = [];
  while (tanda.length < banyak) {
    const t = glyf[p++];
    tanda.push(t);
    // Bit 8 says that the next byte tells how many more times this flag applies.
    if (t & 8) for (let ulang = glyf[p++]; ulang > 0; ulang--) tanda.push(t);
  }
  // Coordinates are stored as steps from the previous point. With the `pendek` bit, the step is
  // one byte and `sama` gives its sign, set for plus. Without it, `sama` means no change and takes
  // no bytes; otherwise a signed word follows.
  const sumbu = (pendek: number, sama: number) => {
    let nilai = 0;
    return tanda.map((t) => {
      if (t & pendek) nilai += t & sama ? glyf[p++] : -glyf[p++];
      else if (!(t & sama)) {
        nilai += glyf.readInt16BE(p);
        p += 2;
      }
      return nilai;
    });
  };
  const xs = sumbu(2, 16);
  // The y steps lie behind all x steps, and both calls move the same `p`, so these two lines can't
  // be swapped.
  const ys = sumbu(4, 32);
  const titik = tanda.map((t, i) => ({ x: xs[i], y: ys[i], tepat: (t & 1) !== 0 }));
  // `ujung` holds the last point of each contour: 3 and 7 give the points 0 to 3 and 4 to 7.
  return { kontur: ujung.map((akhirKontur, i) => titik.slice(i ? ujung[i - 1] + 1 : 0, akhirKontur + 1)) };
}

const termuat = new Map<NamaHuruf, Huruf>();

export function muatHuruf(nama: NamaHuruf): Huruf {
  const ada = termuat.get(nama);
  if (ada) return ada;
  const berkas = createRequire(import.meta.url).resolve(`@fontsource/${FAMILI[nama]}`);
  const tabel = bacaTabel(readFileSync(berkas));
  const ambilTabel = (kunci: string) => {
    const isi = tabel.get(kunci);
    if (!isi) throw new Error(`Font ${nama} has no table ${kunci}`);
    return isi;
  };
  const [head, hhea, hmtx, loca, glyf] = ['head', 'hhea', 'hmtx', 'loca', 'glyf'].map(ambilTabel);
  const panjang = head.readInt16BE(50) === 1;
  // The short form stores half the offset in 16 bits, hence the doubling.
  const ambilLetak = (i: number) => (panjang ? loca.readUInt32BE(i * 4) : loca.readUInt16BE(i * 2) * 2);
  const letak = (i: number): [number, number] => [ambilLetak(i), ambilLetak(i + 1)];
  const peta = bacaPeta(ambilTabel('cmap'));
  // The number of glyphs with a width entry of their own. Those after them share the last width,
  // which is why `ambil` caps the index.
  const lebarBerbeda = hhea.readUInt16BE(34);
  const huruf: Huruf = {
    unit: head.readUInt16BE(18),
    kapital: 0,
    // Takes the first character of the string and throws if the font lacks it, so a gap in the
    // lettering can't go unnoticed. The y axis is turned here, since fonts count upwards.
    ambil(karakter) {
      const nomor = peta(karakter.codePointAt(0) ?? 0);
      if (nomor === 0) throw new Error(`Font ${nama} has no character "${karakter}"`);
      return {
        kontur: bacaBentuk(glyf, letak, nomor).kontur.map((garis) => garis.map((t) => ({ ...t, y: -t.y }))),
        maju: hmtx.readUInt16BE(Math.min(nomor, lebarBerbeda - 1) * 4),
      };
    },
  };
  // Measured from the H, which needs a working `ambil`; until then the height is 0. With y
  // downwards the top is the smallest value: -700 gives a height of 700.
  huruf.kapital = -Math.min(
    ...huruf
      .ambil('H')
      .kontur.flat()
      .map((t) => t.y),
  );
  // Stored after the measuring, so a font that fails to load isn't kept.
  termuat.set(nama, huruf);
  return huruf;
}

const bulat = (x: number) => Math.round(x * 100) / 100;

/** A closed outline of quadratic curves as SVG path data; `ubah` places each point. */
export function jalurKontur(kontur: Titik[][], ubah: (x: number, y: number) => [number, number]): string {
  let d = '';
  for (const garis of kontur) {
    const n = garis.length;
    if (n < 2) continue;
    const tengah = (a: Titik, b: Titik): Titik => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2, tepat: true });
    // Between two control points lies an implied point on the curve.
    const penuh = garis.flatMap((t, i) => {
      const lanjut = garis[(i + 1) % n];
      return t.tepat || lanjut.tepat ? [t] : [t, tengah(t, lanjut)];
    });
    // An outline may begin with a control point, but a path can't. A point on the curve is sure to
    // exist: where two control points meet, the step above has put one between them.
    const awal = penuh.findIndex((t) => t.tepat);
    // The starting point is repeated at the end, so that a closing curve finds its end point.
    const urut = [...penuh.slice(awal), ...penuh.slice(0, awal + 1)];
    const tulis = (t: Titik) => ubah(t.x, t.y).map(bulat).join(' ');
    d += `M${tulis(urut[0])}`;
    for (let i = 1; i < urut.length; i++) {
      // After the step above, a control point is followed by a point on the curve. The `++i` uses
      // that one up as the end of the curve, so the loop doesn't draw a line to it as well.
      if (urut[i].tepat) d += `L${tulis(urut[i])}`;
      else d += `Q${tulis(urut[i])} ${tulis(urut[++i])}`;
    }
    d += 'Z';
  }
  return d;
}
