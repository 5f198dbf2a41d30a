import { angkaKetat } from '../angka';
import { bentuk, bulat, type IsiTabel, type Medan, pecahan, pilihan } from '../bersih/bentuk';
import { adalahRekam, bulatkan, jepit, keRekam } from '../bersih/saring';
import type { DonasiRoblox, MusikRoblox } from './tipe';

// Fields that the settings of the Roblox games have in common.

export const STUD_KOIN_MAKS = 1000;
export const STUD_MAKS = 100_000;

/** A switch that only an explicit `false` turns off. */
export const nyala: Medan<boolean> = (masuk) => masuk !== false;

/** Studs per coin, two decimals. */
export const studKoin = pecahan(0, { min: 0, maks: STUD_KOIN_MAKS, desimal: 2 });

/** Studs with two decimals; an empty field takes the default. */
export const stud =
  (bawaan: number): Medan<number> =>
  (masuk) => {
    const angka = angkaKetat(masuk);
    return Number.isFinite(angka) ? bulatkan(jepit(angka, 0, STUD_MAKS), 2) : bawaan;
  };

/** A word as comments are compared with it. */
export const kataKomentar = (masuk: unknown): string =>
  String(masuk ?? '')
    .toLowerCase()
    .replace(/^[#!/@]+/, '')
    .replace(/[^\p{L}\p{N}_]/gu, '')
    .slice(0, 20);

const KATA_IKUT_MAKS = 6;

const kataIkut =
  (bawaan: readonly string[]): Medan<string[]> =>
  (masuk) => {
    const kata = new Set(Array.isArray(masuk) ? masuk.map(kataKomentar).filter(Boolean) : []);
    return kata.size > 0 ? [...kata].slice(0, KATA_IKUT_MAKS) : [...bawaan];
  };

/** The fields of every `gratis` block. */
export const gratisDasar = (kata: readonly string[]) => ({
  like: nyala,
  follow: nyala,
  share: nyala,
  kataIkut: kataIkut(kata),
  ikutNama: nyala,
  ingat: nyala,
});

const rpKoin = bulat(100, { min: 1, maks: 10_000_000 });

/** `kata` "": the game has no side that a word could choose. */
export const donasi =
  (kata: string): Medan<DonasiRoblox> =>
  (masuk) => {
    const isi = keRekam(masuk);
    return {
      rpKoin: rpKoin(isi.rpKoin),
      kataGanggu: kata !== '' && nyala(isi.kataGanggu),
      kata: kata && (kataKomentar(isi.kata) || kata),
    };
  };

// ---------------------------------------------------------------- music

const berkas = (masuk: unknown): MusikRoblox['file'][string] => {
  const { path, nama } = keRekam(masuk);
  if (typeof path !== 'string' || !path || path.length > 600) return null;
  return { path, nama: String(nama ?? '').slice(0, 80) };
};

/** Music by part of the game: each part has a Roblox track, of which the table holds the default. */
export function musik<B extends string>(lagu: Readonly<Record<B, string>>) {
  const bagian = Object.keys(lagu) as B[];
  const perBagian = <T>(isi: (nama: B) => T) =>
    Object.fromEntries(bagian.map((nama) => [nama, isi(nama)])) as Record<B, T>;
  const tabel = {
    nyala,
    vol: bulat(40, { min: 0, maks: 100 }),
    sumber: pilihan(['roblox', 'file'], 'roblox'),
    ...perBagian((nama) => (masuk: unknown) => {
      const id = String(masuk ?? '').trim();
      return /^\d{6,20}$/.test(id) ? id : lagu[nama];
    }),
    file: (masuk: unknown) => {
      const isi = adalahRekam(masuk) ? masuk : {};
      return perBagian((nama) => berkas(isi[nama]));
    },
  };
  return bentuk(tabel).bersihkan as Medan<IsiTabel<typeof tabel> & MusikRoblox>;
}
