// What is fetched when: manifests and the first pictures at the start, a zone's pictures when it comes near.
import { berkasRig, RIG_AWAL } from '../kendaraan/tabel';
import { GUDANG_2D, type GudangAset2d, muatGambar2d, muatJson2d } from '../kuas';
import { kunciGambarToko } from './latar/tabel-toko';
import { SPRITE_GERBANG } from './marka/tipe';
import { JALAN_ZONA, LATAR_JAUH_ZONA, TUMBUHAN_UMUM, TUMBUHAN_ZONA, type Zona2d } from './tabel-zona';

/** Seconds that the start waits for manifests, pictures and fonts. */
export const BATAS_MUAT_2D = 6;

const MANIFES_LAIN = ['gedung', 'zona', 'toko', 'jalan', 'tumbuhan', 'latar', 'real'] as const;

const zonaDisiapkan = new Set<string>();
let manifesBerjalan = false;

async function muatManifes<Nama extends Exclude<keyof GudangAset2d, 'img'>>(nama: Nama): Promise<boolean> {
  try {
    GUDANG_2D[nama] = await muatJson2d<NonNullable<GudangAset2d[Nama]>>(`${nama}.json`);
    return true;
  } catch {
    return false;
  }
}

async function muatSemua(daftar: (string | undefined)[], onProgres?: (bagian: number) => void) {
  const berkas = daftar.filter((satu) => satu !== undefined);
  let selesai = 0;
  await Promise.all(berkas.map((satu) => muatGambar2d(satu).then(() => onProgres?.(++selesai / berkas.length))));
}

async function muatAwal(onProgres?: (bagian: number) => void) {
  // Without these two there is no art folder, and nothing else is asked for.
  if ((await Promise.all([muatManifes('rig'), muatManifes('sawit')])).includes(false)) return;
  manifesBerjalan = true;
  for (const nama of MANIFES_LAIN) await muatManifes(nama);
  manifesBerjalan = false;
  const { rig, sawit = {}, real } = GUDANG_2D;
  await muatSemua(
    [
      ...RIG_AWAL.flatMap((nama) => (rig?.[nama] ? berkasRig(rig[nama]) : [])),
      ...Object.values(sawit).map((entri) => entri?.berkas),
      ...SPRITE_GERBANG.map((nama) => real?.[nama]?.berkas),
    ],
    onProgres,
  );
}

/** Never rejects. After `BATAS_MUAT_2D` it resolves, and what is under way still reaches the store. */
export function muatManifes2d(onProgres?: (bagian: number) => void): Promise<void> {
  return new Promise((selesai) => {
    const batas = setTimeout(selesai, BATAS_MUAT_2D * 1000);
    const tutup = () => {
      clearTimeout(batas);
      selesai();
    };
    muatAwal(onProgres).then(tutup, tutup);
  });
}

function muatZona2d({ id }: Zona2d, kunciToko: readonly string[] = []): Promise<void> {
  const { zona, jalan, latar, tumbuhan, toko } = GUDANG_2D;
  const entri = [
    zona?.[id],
    jalan?.[JALAN_ZONA[id] ?? ''],
    latar?.[LATAR_JAUH_ZONA[id] ?? ''],
    ...[...TUMBUHAN_UMUM, ...TUMBUHAN_ZONA[id]].map((nama) => tumbuhan?.[nama]),
    ...kunciToko.map((kunci) => toko?.[kunci]),
  ];
  return muatSemua(entri.map((satu) => satu?.berkas));
}

export function muatGedung2d(kunci: string): Promise<void> {
  const entri = GUDANG_2D.gedung?.[kunci];
  return muatSemua([entri?.berkas, entri?.bakar]);
}

/** Fetches a zone's pictures at first sight; cheap on every later frame. */
export function siapkanZona(zona: Zona2d): void {
  // A zone is fetched only once, so it must not be while manifests that name its art are still to come.
  if (!GUDANG_2D.zona || manifesBerjalan || zonaDisiapkan.has(zona.id)) return;
  zonaDisiapkan.add(zona.id);
  void muatZona2d(zona, [...new Set(zona.toko.map(kunciGambarToko))]);
}
