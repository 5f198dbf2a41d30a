/*
 * Builds a WebM file in memory from encoded video frames. Frames are copied in as they arrive, in
 * any order, and nothing is laid out until selesai, which sorts them by time, cuts them into
 * clusters and writes the header, information and track. The two indexes need the byte length of
 * everything before the places they name, so they are made last, although the seek head stands
 * first in the segment. Elements are lists of byte pieces, joined only by the final Blob.
 */
import { type Bita, bilangan, elemen, panjangBita, pecahan, teks } from './ebml';

// biome-ignore format: a table
const ID = {
  EBML: 0x1a45dfa3, EBMLVersion: 0x4286, EBMLReadVersion: 0x42f7, EBMLMaxIDLength: 0x42f2, EBMLMaxSizeLength: 0x42f3,
  DocType: 0x4282, DocTypeVersion: 0x4287, DocTypeReadVersion: 0x4285,
  Segment: 0x18538067, SeekHead: 0x114d9b74, Seek: 0x4dbb, SeekID: 0x53ab, SeekPosition: 0x53ac,
  Info: 0x1549a966, TimestampScale: 0x2ad7b1, MuxingApp: 0x4d80, WritingApp: 0x5741, Duration: 0x4489,
  Tracks: 0x1654ae6b, TrackEntry: 0xae, TrackNumber: 0xd7, TrackUID: 0x73c5, FlagLacing: 0x9c, CodecID: 0x86,
  TrackType: 0x83, DefaultDuration: 0x23e383, Video: 0xe0, PixelWidth: 0xb0, PixelHeight: 0xba,
  Cluster: 0x1f43b675, Timestamp: 0xe7, SimpleBlock: 0xa3,
  Cues: 0x1c53bb6b, CuePoint: 0xbb, CueTime: 0xb3, CueTrackPositions: 0xb7, CueTrack: 0xf7, CueClusterPosition: 0xf1,
} as const;

/** A block's time within its cluster has 16 bits with a sign. */
const KLASTER_MAKS_MS = 30_000;
/**
 * Upper limit on layouts of the indexes, the first one included.
 */
const PUTARAN_LETAK = 4;

interface PotonganVideo {
  ms: number;
  kunci: boolean;
  data: Uint8Array<ArrayBuffer>;
}

export interface OpsiPenyusun {
  lebar: number;
  tinggi: number;
  fps?: number;
  codec?: 'V_VP9' | 'V_VP8';
}

export interface PenyusunWebm {
  tambah(potongan: Pick<EncodedVideoChunk, 'timestamp' | 'type' | 'byteLength' | 'copyTo'>): void;
  readonly jumlah: number;
  selesai(): Blob;
}

const kepala = () =>
  elemen(ID.EBML, [
    bilangan(ID.EBMLVersion, 1),
    bilangan(ID.EBMLReadVersion, 1),
    bilangan(ID.EBMLMaxIDLength, 4),
    bilangan(ID.EBMLMaxSizeLength, 8),
    teks(ID.DocType, 'webm'),
    bilangan(ID.DocTypeVersion, 4),
    bilangan(ID.DocTypeReadVersion, 2),
  ]);

/**
 * The header is the track number 1 with its length marker, the offset from the cluster's start in
 * two bytes, and the key flag. An offset of 300 is written as 1, 44. The offset must fit 16 signed
 * bits, which potongKlaster sees to.
 */
function blok({ ms, kunci, data }: PotonganVideo, awal: number): Bita {
  const selisih = ms - awal;
  return elemen(ID.SimpleBlock, [[Uint8Array.of(0x81, selisih >> 8, selisih & 0xff, kunci ? 0x80 : 0), data]]);
}

/**
 * Needs frames sorted by time, since it looks only at the last cluster. Each key frame opens a
 * cluster, so a seek can land on one; a long run without key frames is cut as well, and such a
 * cluster starts with a delta frame.
 */
function potongKlaster(urut: readonly PotonganVideo[]) {
  const klaster: { ms: number; blok: Bita[] }[] = [];
  for (const potongan of urut) {
    let kini = klaster.at(-1);
    // A frame exactly 30000 ms after the start still belongs to the cluster.
    if (!kini || potongan.kunci || potongan.ms - kini.ms > KLASTER_MAKS_MS) {
      kini = { ms: potongan.ms, blok: [] };
      klaster.push(kini);
    }
    kini.blok.push(blok(potongan, kini.ms));
  }
  return klaster.map(({ ms, blok }) => ({ ms, bita: elemen(ID.Cluster, [bilangan(ID.Timestamp, ms), ...blok]) }));
}

const tunjuk = (id: number, letak: number) =>
  elemen(ID.Seek, [bilangan(ID.SeekID, id), bilangan(ID.SeekPosition, letak)]);

/** The two indexes for a seek head of so many bytes. Places count from its first byte. */
function susunIndeks(panjangKepala: number, info: Bita, jalur: Bita, klaster: ReturnType<typeof potongKlaster>) {
  const letakJalur = panjangKepala + panjangBita(info);
  // Runs along the clusters as the cue points are made. With a seek head of 50 bytes, information
  // of 40 and tracks of 60, the first cluster is at 150, and if it has 1000 bytes the next thing
  // is at 1150.
  let letak = letakJalur + panjangBita(jalur);
  const titik = klaster.map(({ ms, bita }) => {
    const tempat = elemen(ID.CueTrackPositions, [bilangan(ID.CueTrack, 1), bilangan(ID.CueClusterPosition, letak)]);
    letak += panjangBita(bita);
    return elemen(ID.CuePoint, [bilangan(ID.CueTime, ms), tempat]);
  });
  // Must follow the loop over the clusters: only then has `letak` reached the end of the last one,
  // where the cues begin.
  const daftar = [tunjuk(ID.Info, panjangKepala), tunjuk(ID.Tracks, letakJalur), tunjuk(ID.Cues, letak)];
  return { seekHead: elemen(ID.SeekHead, daftar), cues: elemen(ID.Cues, titik) };
}

/** Collects encoded frames and writes them as a WebM file that has a duration and can be sought. */
export function buatPenyusunWebm({ lebar, tinggi, fps = 30, codec = 'V_VP9' }: OpsiPenyusun): PenyusunWebm {
  const semua: PotonganVideo[] = [];

  function selesai() {
    // Sorts a copy, so the collected frames keep their order of arrival and selesai can be called
    // again after more are added.
    const urut = [...semua].sort((a, b) => a.ms - b.ms);
    const akhir = urut.at(-1);
    const klaster = potongKlaster(urut);
    const info = elemen(ID.Info, [
      bilangan(ID.TimestampScale, 1_000_000),
      teks(ID.MuxingApp, 'Sorvani'),
      teks(ID.WritingApp, 'Sorvani'),
      pecahan(ID.Duration, akhir ? akhir.ms + 1000 / fps : 0),
    ]);
    const jalur = elemen(ID.Tracks, [
      elemen(ID.TrackEntry, [
        bilangan(ID.TrackNumber, 1),
        bilangan(ID.TrackUID, 1),
        bilangan(ID.FlagLacing, 0),
        teks(ID.CodecID, codec),
        bilangan(ID.TrackType, 1),
        bilangan(ID.DefaultDuration, Math.round(1e9 / fps)),
        elemen(ID.Video, [bilangan(ID.PixelWidth, lebar), bilangan(ID.PixelHeight, tinggi)]),
      ]),
    ]);

    // The seek head's length depends on the places that it names, and they on its length.
    let panjang = 0;
    let indeks = susunIndeks(panjang, info, jalur, klaster);
    // Repeats until the length assumed is the length obtained. A place that moves from 250 to 297
    // takes two bytes instead of one, which makes the head longer and calls for another round.
    for (let putaran = 1; putaran < PUTARAN_LETAK && panjangBita(indeks.seekHead) !== panjang; putaran++) {
      panjang = panjangBita(indeks.seekHead);
      indeks = susunIndeks(panjang, info, jalur, klaster);
    }
    // This order is the one that susunIndeks counts by; moving a part here would make the stored
    // places wrong.
    const segmen = elemen(ID.Segment, [indeks.seekHead, info, jalur, ...klaster.map(({ bita }) => bita), indeks.cues]);
    return new Blob([...kepala(), ...segmen], { type: 'video/webm' });
  }

  return {
    // Uses no `this`, so it can be handed over as a bare callback, as the recorder does with its
    // encoder.
    tambah(potongan) {
      const data = new Uint8Array(potongan.byteLength);
      potongan.copyTo(data);
      // Timestamps come in microseconds and are kept in whole milliseconds, the unit set by the
      // TimestampScale.
      semua.push({ ms: Math.round(potongan.timestamp / 1000), kunci: potongan.type === 'key', data });
    },
    // A getter, so that it follows later additions.
    get jumlah() {
      return semua.length;
    },
    selesai,
  };
}
