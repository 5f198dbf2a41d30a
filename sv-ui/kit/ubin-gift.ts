import { formatAngka } from '../inti/dasar/angka';
import { cariTingkat, type TanggaKoin, teksRentangTingkat } from '../inti/dokumen/tangga-koin';
import type { AksiKustom } from '../inti/model-aksi';
import type { Gift } from '../inti/toko/keadaan';

// What a tile of the gift grid says about the actions that use its gift.

export interface PemakaianGift {
  /** Some action uses the gift. */
  dipakai: boolean;
  /** The edited action uses it. */
  ini: boolean;
  /** It belongs to another action alone. */
  tolak: boolean;
  /** Colour of the coin tier that the gift falls into. */
  warna: string;
  /** The line below the price. */
  baris: string;
  title: string;
  /** Name of the first other action. */
  lain: string;
}

export interface KonteksPemakaian {
  /** Actions that the gift starts. */
  aksi: readonly AksiKustom[];
  aksiIni: string;
  tolakLain: boolean;
  /** The game's coin ladder, for gifts that no action uses. */
  tangga: TanggaKoin | null;
  aksiTingkat: (idTingkat: string) => readonly AksiKustom[];
}

const nama = (aksi: AksiKustom): string => aksi.name || 'Aksi';
const semuaNama = (daftar: readonly AksiKustom[], pemisah = ', '): string => daftar.map(nama).join(pemisah);

function barisTingkat({ nama: tingkat }: { nama: string }, jumlah: number): string {
  const sisa = jumlah > 1 ? ` (${jumlah} aksi)` : jumlah === 1 ? '' : ' · kosong';
  return `→ tangga ${tingkat}${sisa}`;
}

function titleTingkat(gift: Gift, tangga: TanggaKoin, i: number, aksi: readonly AksiKustom[]): string {
  const isi = aksi.length
    ? ` → ${semuaNama(aksi, ' + ')}${aksi.length > 1 ? ' (semua jalan)' : ''}`
    : ', belum ada aksi di anak tangga itu';
  const tempat = `tangga ${tangga[i]!.nama} (${teksRentangTingkat(tangga, i)})`;
  return `${gift.name}: belum punya aksi sendiri, sekarang masuk ${tempat}${isi}. Dipasang ke aksi ini = tidak lagi lewat tangga.`;
}

export function pemakaianGift(
  gift: Gift,
  { aksi, aksiIni, tolakLain, tangga, aksiTingkat }: KonteksPemakaian,
): PemakaianGift {
  const ini = aksiIni !== '' && aksi.some(({ id }) => id === aksiIni);
  const lainnya = aksi.filter(({ id }) => id !== aksiIni);
  const tolak = tolakLain && !ini && lainnya.length > 0;
  const dasar = { dipakai: aksi.length > 0, ini, tolak, warna: '', lain: lainnya[0]?.name || 'aksi lain' };

  if (aksi.length) {
    const baris = ini ? 'di aksi ini' : lainnya.length > 1 ? `→ ${lainnya.length} aksi` : `→ ${nama(lainnya[0]!)}`;
    const title = tolak
      ? `${gift.name} dipakai ${semuaNama(lainnya)}. Satu gift hanya untuk satu aksi.`
      : `${gift.name}: ${semuaNama(aksi)}`;
    return { ...dasar, baris, title };
  }
  const i = tangga ? cariTingkat(gift.coin, tangga) : -1;
  if (!tangga || i < 0) return { ...dasar, baris: 'belum dipakai', title: '' };
  const tingkat = tangga[i]!;
  const milik = aksiTingkat(tingkat.id);
  return {
    ...dasar,
    warna: tingkat.warna,
    baris: barisTingkat(tingkat, milik.length),
    title: titleTingkat(gift, tangga, i, milik),
  };
}

export const teksHargaGift = ({ coin }: Pick<Gift, 'coin'>): string => `${formatAngka(coin)} koin`;
