// A process of the asset build. Rows run only here, so that a broken source stops nothing but itself.
import type { IsiBerkas, Produk } from './produk';
import { sidik, sidikModul } from './sidik';
import { muatSumber } from './sumber';

/** What the build knows of a product. */
export interface Rencana extends Pick<Produk, 'berkas' | 'detik' | 'kelompok' | 'diGit'> {
  cap: string;
}

export interface Jadi {
  cap: string;
  isi: readonly IsiBerkas[];
}

/** Without `nama` it asks for the plans of all of the source's products. */
export interface Pesanan {
  akar: string;
  sumber: string;
  nama?: string;
}

export type Jawaban = { rencana: Rencana[] } | { jadi: Jadi } | { galat: string };

const sidikPembuat = new Map<string, string>();
const termuat = new Map<string, Promise<readonly Produk[]>>();

function capProduk({ pembuat, resep }: Produk): string {
  const kode = sidikPembuat.get(pembuat) ?? sidikModul(pembuat);
  sidikPembuat.set(pembuat, kode);
  return sidik(kode, JSON.stringify(resep()));
}

function rencanakan(produk: Produk): Rencana {
  const { berkas, detik, kelompok, diGit } = produk;
  try {
    return { berkas, detik, kelompok, diGit, cap: capProduk(produk) };
  } catch {
    // It fails again when it is made, and is reported then under its own name.
    return { berkas, diGit, cap: 'gagal' };
  }
}

async function jawab({ akar, sumber, nama }: Pesanan): Promise<Jawaban> {
  const janji = termuat.get(sumber) ?? muatSumber(akar, sumber);
  termuat.set(sumber, janji);
  const semua = await janji;
  if (nama === undefined) return { rencana: semua.map(rencanakan) };
  const produk = semua.find(({ berkas }) => berkas[0] === nama);
  if (!produk) throw new Error('its row went away during the build');
  const cap = capProduk(produk);
  const isi = await produk.buat();
  if (isi.length !== produk.berkas.length) throw new Error(`${isi.length} of ${produk.berkas.length} files came out`);
  return { jadi: { cap, isi } };
}

function uraikan(galat: unknown): string {
  if (!(galat instanceof Error)) return String(galat);
  // A slip in a row's code is found by its place; a refusal says all in its message.
  return galat.name === 'Error' ? galat.message : (galat.stack ?? galat.message).split('\n').slice(0, 3).join('\n');
}

process.on('message', async (pesanan: Pesanan) => {
  process.send?.(await jawab(pesanan).catch((galat): Jawaban => ({ galat: uraikan(galat) })));
});
process.on('disconnect', () => process.exit());
