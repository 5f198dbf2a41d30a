/*
 * Real sizes are kept in one table under two shapes: a vehicle is a tuple of three numbers,
 * everything else an object with just the measures that matter for it. The lookup below the table
 * tells the two apart by shape and hands out the tuples alone.
 */
import { tabelKunci } from '../../../shared/bersih/saring';

/**
 * The position gives the meaning: 'maju.ojol' with [1.9, 0.7, 1.7] is 1.9 m long, 0.7 m wide and
 * 1.7 m high.
 */
export type UkuranKendaraan = readonly [panjang: number, lebar: number, tinggi: number];
/**
 * Each measure may be absent: 'portal.gantry-miring' has a span but no height.
 */
export type UkuranBenda = Readonly<
  Partial<Record<'tinggi' | 'bentang' | 'panjang' | 'lebar' | 'diameter' | 'sisi' | 'depan' | 'dalam', number>>
>;

/** Real sizes in metres, by sprite id. The polish art adds its own. */
export const UKURAN_M: Record<string, UkuranKendaraan | UkuranBenda> = tabelKunci<UkuranKendaraan | UkuranBenda>({
  'host.host-van': [4.2, 1.7, 1.9],
  'host.varian-jip': [3.9, 1.8, 1.9],
  'host.varian-angkot': [3.6, 1.5, 1.9],
  'host.varian-pikap': [4.3, 1.6, 1.9],
  'host.varian-sport': [4.3, 1.8, 1.3],
  'maju.ojol': [1.9, 0.7, 1.7],
  'maju.kopdes': [5, 1.8, 1.9],
  'maju.bus': [8, 2.5, 3.4],
  'maju.tanki': [8, 2.5, 3.2],
  'mundur.angkot': [3.6, 1.5, 1.9],
  'mundur.sawit': [6, 2, 3.2],
  'mundur.mogok': [4.3, 1.7, 2.1],
  'mundur.ekskavator-jalan': [5.5, 2.8, 5],
  'mundur.ekskavator-dorong': [9.28, 2.8, 3.5],
  'mundur.horeg': [6, 2, 5],
  'udara.pesawat': [13, 12, 4],
  'udara.banjir-a': [3.5, 7, 4],
  'udara.banjir-b': [3.5, 7, 2],
  'sawit.pohon-1': { tinggi: 11.1 },
  'sawit.pohon-2': { tinggi: 11.1 },
  'sawit.pohon-3': { tinggi: 8.1 },
  'sawit.pohon-4': { tinggi: 12.2 },
  'sawit.pondok': { tinggi: 3.5 },
  'sawit.patok-km': { tinggi: 1 },
  'sawit.tiang-bunting': { tinggi: 2.2 },
  'portal.gantry-utuh': { bentang: 9.8, tinggi: 7 },
  'portal.gantry-miring': { bentang: 9.8 },
  'portal.barrier-utuh': { panjang: 1.6, tinggi: 1.4 },
  'portal.kerucut-tegak': { tinggi: 0.9 },
  'portal.papan-kuning': { tinggi: 2.6 },
  'portal.galian': { panjang: 3.2, lebar: 2.4 },
  'portal.lubang-kecil': { diameter: 1 },
  'portal.lubang-air': { diameter: 2.2 },
  'portal.lubang-besar': { diameter: 2.9 },
  'portal.retak': { sisi: 2.4 },
  'pom.pom': { depan: 8.2, dalam: 11 },
  'pom.pompa': { tinggi: 1.8 },
  'pom.balon': { tinggi: 3 },
  'pom.umbul-umbul': { tinggi: 5 },
  'pom.bendera-catur': { tinggi: 2.2 },
});

/** Null for what is no vehicle, or has no size. */
export function ukuranKendaraan(id: string): UkuranKendaraan | null {
  // The table's type promises a value for every string, so undefined is added back for unknown
  // ids.
  const ukuran: UkuranKendaraan | UkuranBenda | undefined = UKURAN_M[id];
  // Tuples have a length, the objects do not, so 'sawit.pondok' gives null.
  return ukuran && 'length' in ukuran ? ukuran : null;
}
