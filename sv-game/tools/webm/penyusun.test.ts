/*
 * Checks the WebM writer by reading its bytes back with a small parser of its own. susun feeds
 * made-up frames to the writer and returns the segment's payload; urai splits a payload into
 * elements, and cari follows a path of ids through them. Positions found in the indexes are then
 * compared with where the elements really start.
 */
import { expect, it } from 'vitest';
import { elemen } from './ebml';
import { buatPenyusunWebm } from './penyusun';

const [SEGMENT, SEEK_HEAD, INFO, TRACKS, CLUSTER, CUES] = [
  0x18538067, 0x114d9b74, 0x1549a966, 0x1654ae6b, 0x1f43b675, 0x1c53bb6b,
];

interface Elemen {
  id: number;
  /** From the start of its parent's payload. */
  letak: number;
  isi: Buffer;
}

/**
 * Multiplies instead of shifting, so values past 32 bits survive; no bytes give 0.
 */
const angka = (isi: Buffer) => isi.reduce((nilai, bita) => 256 * nilai + bita, 0);

function urai(isi: Buffer): Elemen[] {
  const semua: Elemen[] = [];
  // The leading zeros of the first byte tell the length: 0x80 has none within its eight bits and
  // gives 1, 0x40 gives 2, 0x1a gives 4.
  const panjang = (i: number) => Math.clz32(isi[i]) - 23;
  for (let letak = 0; letak < isi.length; ) {
    const ukuran = letak + panjang(letak);
    const awal = ukuran + panjang(ukuran);
    // The size still carries its length marker, which is taken off here: 0x40 0x7f reads as 16511,
    // less 16384 is 127.
    const akhir = awal + angka(isi.subarray(ukuran, awal)) - 2 ** (7 * panjang(ukuran));
    semua.push({ id: angka(isi.subarray(letak, ukuran)), letak, isi: isi.subarray(awal, akhir) });
    letak = akhir;
  }
  return semua;
}

/**
 * Each step opens every payload found so far and keeps the children with the next id, in file
 * order. A missing element gives an empty list.
 */
const cari = (isi: Buffer, ...jalan: number[]): Buffer[] =>
  jalan.reduce((induk, id) => induk.flatMap(urai).flatMap((anak) => (anak.id === id ? [anak.isi] : [])), [isi]);

async function susun(nomor: readonly number[], kunciTiap: number) {
  const penyusun = buatPenyusunWebm({ lebar: 720, tinggi: 1280 });
  for (const n of nomor) {
    penyusun.tambah({
      timestamp: Math.round((n * 1e6) / 30),
      type: n % kunciTiap ? 'delta' : 'key',
      byteLength: 900,
      // Every byte holds the frame's number modulo 256, so a block can be traced to its frame.
      copyTo: (ke) => (ke as Uint8Array).fill(n),
    });
  }
  return cari(Buffer.from(await penyusun.selesai().arrayBuffer()), SEGMENT)[0];
}

const deret = (n: number) => [...Array(n).keys()];

// Clusters start at key frames, hence 2000 for frame 60. Without them, frame 900 at exactly 30000
// still fits the first cluster and frame 901 at 30033 opens the next.
it.each([
  ['no frames', [], 60, 0, []],
  ['90 frames that come backwards', deret(90).reverse(), 60, 2967 + 1000 / 30, [0, 2000]],
  ['a long run without key frames', deret(1000), 5000, 33_300 + 1000 / 30, [0, 30_033]],
])('writes %s with a duration, and indexes that lead to their elements', async (_, nomor, kunciTiap, lama, awal) => {
  const segmen = await susun(nomor, kunciTiap);
  const idDi = (letak: Buffer) => urai(segmen).find((satu) => satu.letak === angka(letak))?.id;
  expect(cari(segmen, INFO, 0x4489)[0].readDoubleBE()).toBe(lama);
  expect(cari(segmen, SEEK_HEAD, 0x4dbb, 0x53ac).map(idDi)).toEqual([INFO, TRACKS, CUES]);
  expect(cari(segmen, CLUSTER, 0xe7).map(angka)).toEqual(awal);
  expect(cari(segmen, CUES, 0xbb, 0xb3).map(angka)).toEqual(awal);
  expect(cari(segmen, CUES, 0xbb, 0xb7, 0xf1).map(idDi)).toEqual(awal.map(() => CLUSTER));

  // A block has 4 bytes of header and 900 of data, so index 903 is the last data byte. The signed
  // offset is added to its cluster's start.
  const blok = cari(segmen, CLUSTER).flatMap((klaster, i) =>
    cari(klaster, 0xa3).map((isi) => [awal[i] + isi.readInt16BE(1), isi[3], isi[903]]),
  );
  expect(blok).toEqual(deret(nomor.length).map((n) => [Math.round((n * 100) / 3), n % kunciTiap ? 0 : 0x80, n % 256]));
});

it('never writes the size that means "unknown"', () => {
  // The element's second piece is its size. One byte can hold 126, but 127 would be all ones and
  // so takes two.
  const ukuran = (n: number) => [...elemen(0xa3, [[new Uint8Array(n)]])[1]];
  expect([126, 127, 16_383].map(ukuran)).toEqual([[0xfe], [0x40, 0x7f], [0x20, 0x3f, 0xff]]);
});
