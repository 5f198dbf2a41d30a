import type { CDPSession } from 'playwright-core';

interface PotretHeap {
  snapshot: { meta: { node_fields: string[]; node_types: [string[], ...unknown[]] } };
  nodes: number[];
  strings: string[];
}

/** What grows and shrinks without the page's doing: pictures' data, and what the browser notes for its own tools. */
const BUKAN_MILIK_HALAMAN = /JSArrayBufferData|NetworkResourcesData/;

/** Bytes of all that a page holds after a collection, without the code that the browser compiles as it goes. */
export async function ukurIsiHeap(cdp: CDPSession): Promise<number> {
  const potongan: string[] = [];
  const terima = ({ chunk }: { chunk: string }) => void potongan.push(chunk);
  cdp.on('HeapProfiler.addHeapSnapshotChunk', terima);
  await cdp.send('HeapProfiler.takeHeapSnapshot');
  cdp.off('HeapProfiler.addHeapSnapshotChunk', terima);

  const { snapshot, nodes, strings }: PotretHeap = JSON.parse(potongan.join(''));
  const { node_fields: medan, node_types: jenis } = snapshot.meta;
  const [diJenis, diNama, diUkuran] = ['type', 'name', 'self_size'].map((nama) => medan.indexOf(nama));
  const kode = jenis[0].indexOf('code');
  let jumlah = 0;
  for (let i = 0; i < nodes.length; i += medan.length) {
    if (nodes[i + diJenis] === kode || BUKAN_MILIK_HALAMAN.test(strings[nodes[i + diNama]])) continue;
    jumlah += nodes[i + diUkuran];
  }
  return jumlah;
}
