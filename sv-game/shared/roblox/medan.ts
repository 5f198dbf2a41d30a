import { angkaKetat } from '../angka';
import { RENTANG_JOIN } from '../aturan/join';
import {
  bentuk,
  berentang,
  bulat,
  type IsiTabel,
  type Medan,
  type MedanAngka,
  pecahan,
  pilihan,
} from '../bersih/bentuk';
import { adalahRekam, bulatkan, jepit, keRekam, keTeks, potongAwal, saringReal } from '../bersih/saring';
import type { DonasiRoblox, LaguRoblox, MusikRoblox } from './tipe';

// Fields that the settings of the Roblox games have in common.

export const STUD_KOIN_MAKS = 1000;
export const STUD_MAKS = 100_000;
/** The highest multiple of an action's strength. */
export const KALI_MAKS = 10_000;

export const USERNAME_ROBLOX = /^[A-Za-z0-9_]{3,20}$/;
export const ID_AUDIO = /^\d{6,20}$/;

/** A viewer's or a gift's name. */
export const namaPendek = (masuk: unknown): string => potongAwal(keTeks(masuk), 40);

/** Gift ids travel as texts, sometimes with other characters in them; 0 is none. */
export const idGift = (masuk: unknown): number => Number(keTeks(masuk).replace(/\D/g, ''));

/** A count from 0 up. */
export const cacah = (masuk: unknown, maks = Number.MAX_SAFE_INTEGER): number =>
  Math.floor(saringReal(masuk, 0, maks, 0));

/** Two decimals behind a comma, without grouping. */
export const teksAngka = (angka: number): string => String(bulatkan(angka, 2)).replace('.', ',');

/** A switch that only an explicit `false` turns off. */
export const nyala: Medan<boolean> = (masuk) => masuk !== false;

/** Studs per coin, two decimals. */
export const studKoin = pecahan(0, { min: 0, maks: STUD_KOIN_MAKS, desimal: 2 });

/** Studs with two decimals; an empty field takes the default. */
export const stud = (bawaan: number): MedanAngka =>
  berentang({ min: 0, maks: STUD_MAKS }, (masuk) => {
    const angka = angkaKetat(masuk);
    return Number.isFinite(angka) ? bulatkan(jepit(angka, 0, STUD_MAKS), 2) : bawaan;
  });

/** A word as comments are compared with it. */
export const kataKomentar = (masuk: unknown): string =>
  keTeks(masuk)
    .normalize('NFKC')
    .toLowerCase()
    .replace(/^[#!/@]+/, '')
    .replace(/[^\p{L}\p{N}_]/gu, '')
    .slice(0, 20);

/** Whether a cleaned word stands whole in a message: of several words that the streamer typed it is one. */
export function memuatKataBersih(teks: string | undefined, kata: string): boolean {
  const huruf = kata.normalize('NFKC').match(/[\p{L}\p{N}]/gu);
  if (!teks || !huruf) return false;
  const pola = `(?<![\\p{L}\\p{N}])${huruf.join('[^\\p{L}\\p{N}]*')}(?![\\p{L}\\p{N}])`;
  return new RegExp(pola, 'iu').test(teks.normalize('NFKC'));
}

export const KATA_IKUT_MAKS = 6;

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

export const rpKoin = bulat(100, RENTANG_JOIN.rpKoin);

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
  return { path, nama: potongAwal(keTeks(nama), 80) };
};

/** A game's tracks by part, from rows of id and title. */
export const daftarLagu = (...baris: readonly (readonly [id: string, nama: string])[]): readonly LaguRoblox[] =>
  baris.map(([id, nama]) => ({ id, nama }));

/** What the Roblox game gets of the music settings: it keeps silent while the streamer's PC plays files. */
export const musikDunia = <M extends MusikRoblox>({ sumber, file: _, ...musik }: M) => ({
  ...musik,
  nyala: musik.nyala && sumber !== 'file',
});

/** Music by part of the game: each part has a Roblox track, by default the first of its list. */
export function musik<B extends string>(lagu: Readonly<Record<B, readonly LaguRoblox[]>>) {
  const bagian = Object.keys(lagu) as B[];
  const perBagian = <T>(isi: (nama: B) => T) =>
    Object.fromEntries(bagian.map((nama) => [nama, isi(nama)])) as Record<B, T>;
  const tabel = {
    nyala,
    vol: bulat(40, { min: 0, maks: 100 }),
    sumber: pilihan(['roblox', 'file'], 'roblox'),
    ...perBagian((nama) => (masuk: unknown) => {
      const id = keTeks(masuk).trim();
      return ID_AUDIO.test(id) ? id : lagu[nama][0].id;
    }),
    file: (masuk: unknown) => {
      const isi = adalahRekam(masuk) ? masuk : {};
      return perBagian((nama) => berkas(isi[nama]));
    },
  };
  return bentuk(tabel).bersihkan as Medan<IsiTabel<typeof tabel> & MusikRoblox>;
}
