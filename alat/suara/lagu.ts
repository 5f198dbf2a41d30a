import type { Alat } from './alat-musik';
import { frasa, type Lapis, type Olah, type Resep, ulang } from './lapis';
import { bacaNotasi, kunciNot, namaNot, pisahBirama } from './mesin/notasi';

/** A player of a tune: a sampled instrument, or a sound of our own that has its true pitch at the note `pangkal`. */
type Pemain = Olah & ({ alat: Alat; tahan?: number; geser?: number } | { bunyi: Lapis; pangkal: string });

/** What each player has in a part of a tune. A shorter line is repeated; who has none rests. */
type Bagian<Nama extends string> = Partial<Record<Nama, string>>;

interface Lagu<Nama extends string> {
  bpm: number;
  pemain: Record<Nama, Pemain>;
  bagian: readonly Bagian<NoInfer<Nama>>[];
  ruang?: Resep['ruang'];
  keras?: number;
}

function mainkan(pemain: Pemain, birama: number, notasi: string): Lapis {
  if ('alat' in pemain) {
    const { alat, ...olah } = pemain;
    return frasa(alat, birama, notasi, olah);
  }
  const { bunyi, pangkal, ...olah } = pemain;
  const salinan = bacaNotasi(notasi).map(({ kunci, mulai, kuat }) => ({
    t: mulai * birama,
    laju: 2 ** ((kunci - kunciNot(pangkal)) / 12),
    db: 20 * Math.log10(kuat),
  }));
  return ulang(bunyi, salinan, olah);
}

/** A tune in four beats to the bar. */
export function lagu<Nama extends string>({ bpm, pemain, bagian, ruang = [0.16, 1.2], keras }: Lagu<Nama>): Resep {
  const birama = 240 / bpm;
  const baris = new Map(Object.keys(pemain).map((nama): [string, string[]] => [nama, []]));
  let jumlah = 0;
  for (const [nomor, isi] of bagian.entries()) {
    const tertulis = new Map(
      Object.entries<string | undefined>(isi).map(([nama, not]) => [nama, pisahBirama(not ?? '.')]),
    );
    const panjang = Math.max(...[...tertulis.values()].map((daftar) => daftar.length));
    for (const [nama, hasil] of baris) {
      const daftar = tertulis.get(nama) ?? ['.'];
      if (panjang % daftar.length)
        throw new Error(`Part ${nomor + 1} has ${panjang} bars, its ${nama} ${daftar.length}`);
      for (let i = 0; i < panjang; i++) hasil.push(daftar[i % daftar.length]);
    }
    jumlah += panjang;
  }
  const lapis = Object.entries<Pemain>(pemain).map(([nama, siapa]) =>
    mainkan(siapa, birama, baris.get(nama)!.join('|')),
  );
  return { lapis, ruang, keras, lama: jumlah * birama };
}

/**
 * An accompaniment: `pola` played over one chord a bar ("A D F#m E"). In it 1, 3, 5, 8, 10 and 12 are the chord's
 * tones from its root up, and X is the whole chord. No root and no tone of X lies below the note `dasar`.
 */
export function iring(akor: string, dasar: string, pola: string): string {
  const bawah = kunciNot(dasar);
  const lipat = (kunci: number) => bawah + ((((kunci - bawah) % 12) + 12) % 12);
  const daftarPola = pisahBirama(pola);
  const birama = akor.split(' ').map((nama, i) => {
    const akar = lipat(kunciNot(`${nama.replace(/m$/, '')}4`));
    const terts = nama.endsWith('m') ? 3 : 4;
    const jarak: Record<string, number> = { 1: 0, 3: terts, 5: 7, 8: 12, 10: 12 + terts, 12: 19 };
    return daftarPola[i % daftarPola.length].replace(/X|\d+/g, (tanda) =>
      tanda === 'X' ? [0, terts, 7].map((n) => namaNot(lipat(akar + n))).join('+') : namaNot(akar + jarak[tanda]),
    );
  });
  return birama.join('|');
}

/** A bar `n` times and then a last one: a groove and its fill. */
export const laluTutup = (n: number, birama: string, tutup: string): string => `${`${birama}|`.repeat(n)}${tutup}`;
