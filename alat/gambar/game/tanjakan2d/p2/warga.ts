// The cast: spectators in their moods, and the drivers.
import { geser, gores, pulas } from '../../../kuas';
import { taruh } from '../../../lapis';
import { ARANG, BIRU, bola, HIJAU, KUNING, type Lukisan, lukisan, MERAH, PUTIH, pejal, tongkat } from '../gaya';
import { gambarOrang, kepala, type Orang, type Sikap } from '../orang';

/**
 * The first two are skin tones. People without `kulit` get a default; `sopir` uses its own for the
 * hand.
 */
const [SAWO, GELAP, JINS, UNGU, MERAH_MUDA] = ['#D0915C', '#A9693E', '#34477E', '#8E44C9', '#FF7FB0'];

/**
 * `satisfies` checks the entries against `Orang` but keeps their exact keys, from which `Nama` is
 * made. The order matters too: `massa.ts` picks people by their position in this list, so an entry
 * inserted in the middle changes both crowds.
 */
export const WARGA = {
  sekolah: { tutup: 'topi', warna: MERAH, baju: PUTIH, bawah: MERAH, ciri: ['pendek', 'dasi'] },
  ibu: {
    tutup: 'sanggul',
    warna: KUNING,
    baju: '#E85A8A',
    bawah: '#7A4522',
    kulit: SAWO,
    ciri: ['rok', 'gemuk', 'batik'],
    bawa: 'bakul',
  },
  bapak: { tutup: 'peci', warna: ARANG, baju: '#A85A22', bawah: ARANG, kulit: SAWO, ciri: ['kumis', 'batik', 'gemuk'] },
  gadis: { tutup: 'hijab', warna: MERAH_MUDA, baju: KUNING, bawah: JINS, ciri: ['rok'] },
  caping: { tutup: 'caping', warna: '#E2BE6A', baju: '#2F7A6A', bawah: ARANG, kulit: GELAP, ciri: ['pendek', 'kumis'] },
  kakek: {
    tutup: 'peci',
    warna: PUTIH,
    baju: '#E9E2CC',
    bawah: '#2F7A4A',
    kulit: SAWO,
    ciri: ['uban', 'kumis', 'kacamata', 'rok'],
    bawa: 'tongkat',
  },
  anak2: {
    tutup: 'kuncir',
    warna: MERAH,
    baju: '#3BC6E8',
    bawah: MERAH_MUDA,
    ciri: ['rok', 'pendek'],
    bawa: 'bendera',
  },
  bola: {
    tutup: 'pendek',
    warna: ARANG,
    baju: MERAH,
    bawah: PUTIH,
    kulit: GELAP,
    ciri: ['pendek', 'lurik'],
    bawa: 'bola',
  },
  ojek: { tutup: 'helm', warna: HIJAU, baju: HIJAU, bawah: JINS, kulit: SAWO, bawa: 'ponsel' },
  pegawai: { tutup: 'pendek', warna: ARANG, baju: '#A8D4FF', bawah: JINS, ciri: ['kacamata', 'dasi'] },
  guru: {
    tutup: 'hijab',
    warna: '#22B8A8',
    baju: UNGU,
    bawah: ARANG,
    kulit: SAWO,
    ciri: ['rok', 'kacamata', 'batik'],
    bawa: 'bendera',
  },
  pemuda: { tutup: 'topi', warna: BIRU, baju: '#FF8A24', bawah: JINS, kulit: GELAP, bawa: 'bendera' },
  mahasiswi: { tutup: 'kuncir', warna: KUNING, baju: UNGU, bawah: JINS, bawa: 'ponsel' },
} as const satisfies Record<string, Orang>;
/**
 * Makes a misspelt name in the lists below a type error instead of a picture without a person.
 */
type Nama = keyof typeof WARGA;

/**
 * The figure's origin goes to the middle of the width, 5 above the lower edge, and it is scaled
 * around that point. There is room for 271 / 1.27, about 213 of its own units, above the origin.
 */
const tegak = (orang: Orang, sikap: Sikap) =>
  lukisan(200, 276, taruh(gambarOrang(orang, sikap), { x: 100, y: 271, skala: 1.27 }));

/** Pictures numbered from 01. Worried hands are at the face and hold nothing. */
const bernomor = (awalan: string, sikap: Sikap, daftar: readonly Nama[]) =>
  daftar.map((nama, i) => [
    `${awalan}-0${i + 1}`,
    tegak(sikap === 'tegang' ? { ...WARGA[nama], bawa: undefined } : WARGA[nama], sikap),
  ]);

/** Head and shoulders, a hand on the wheel. The window cuts off the lowest fifth. */
const sopir = (orang: Orang, dada = '') =>
  lukisan(
    128,
    124,
    pejal('M12 124Q10 76 52 76T92 124Z', orang.baju, 6, dada),
    geser(54, 47, kepala(orang, 'lambai')),
    gores('M108 66L98 118', ARANG, 8),
    tongkat('M62 98L84 98L100 86', orang.baju, 16),
    bola(104, 83, 9, orang.kulit ?? '#EDB583'),
  );

/**
 * These names also become the keys, as in `pn-ibu`, so renaming a person in `WARGA` renames the
 * picture.
 */
const PENONTON: readonly Nama[] = ['sekolah', 'ibu', 'bapak', 'gadis', 'caping', 'kakek', 'anak2', 'bola'];

/**
 * In the `pen-` lists the position gives the number: `pemuda` is `pen-sorak-04`, and a name put in
 * before him would move him to 05. The prefix adds one fixed zero, so a list can hold nine people
 * before the numbers grow to three digits. For the drivers, a field written after the spread
 * replaces the old one as a whole: `ciri: []` takes both glasses and tie from `pegawai`.
 */
export const ORANG_P2: Readonly<Record<string, Lukisan>> = {
  ...Object.fromEntries([
    ...PENONTON.map((nama) => [
      `pn-${nama}`,
      tegak(WARGA[nama], nama === 'gadis' || nama === 'anak2' || nama === 'sekolah' ? 'lambai' : 'diam'),
    ]),
    ...bernomor('pen-sorak', 'sorak', ['bapak', 'gadis', 'caping', 'pemuda', 'anak2', 'bola']),
    ...bernomor('pen-tegang', 'tegang', ['bapak', 'gadis', 'caping', 'kakek', 'ibu']),
    ...bernomor('pen-ramai', 'lambai', ['ojek', 'pegawai', 'guru', 'pemuda', 'mahasiswi', 'ibu']),
  ]),
  // The settings call the drivers by their looks (`NAMA_SOPIR`).
  'sopir-01': sopir(WARGA.pemuda),
  'sopir-02': sopir({ ...WARGA.gadis, warna: HIJAU }),
  'sopir-03': sopir(WARGA.bapak),
  'sopir-04': sopir({ ...WARGA.mahasiswi, ciri: ['kacamata'] }),
  'sopir-pria': sopir(
    { ...WARGA.pegawai, baju: MERAH, ciri: [] },
    pulas('M50 78H70L66 124H56Z', PUTIH) + gores('M48 79L56 122M72 79L67 122', ARANG, 4),
  ),
  'sopir-hijab': sopir({ ...WARGA.gadis, warna: BIRU, baju: MERAH_MUDA }),
};
