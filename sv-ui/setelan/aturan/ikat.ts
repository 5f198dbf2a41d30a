import { jalurAsetGame, type OpsiKartu } from '../kartu';
import { ubahAturan } from '../toko';

type KunciDari<A, T> = { [K in keyof A]-?: A[K] extends T ? K : never }[keyof A];

/** Ties cards to a game's rules by name: `<KartuAngka {...ikat.angka('durasi')} … />`. */
export function ikatAturan<A extends object>(aturan: A, id: string) {
  const tulis =
    <T>(kunci: keyof A) =>
    (nilai: T) =>
      ubahAturan({ [kunci]: nilai }, id);
  return {
    angka: (kunci: KunciDari<A, number>) => ({ value: aturan[kunci] as number, onCommit: tulis<number>(kunci) }),
    saklar: (kunci: KunciDari<A, boolean>) => ({ on: aturan[kunci] as boolean, onChange: tulis<boolean>(kunci) }),
    pilihan: (kunci: KunciDari<A, string | number>) => ({
      nilai: aturan[kunci] as string | number,
      onPilih: tulis<string | number>(kunci),
    }),
  };
}

/** One card a value: the icon over the value's text. */
export const pilihanBerikon = (
  nilai: readonly number[],
  nama: string,
  ikon: string,
  teks: (nilai: number) => string,
): OpsiKartu<number>[] => nilai.map((id) => ({ id, nama, gambar: { ikon, teks: teks(id) } }));

/** Idle seconds after which the game plays for the host; 0 is never. */
export const pilihanOtomatis = (detik: readonly number[]): OpsiKartu<number>[] =>
  detik.map((id) =>
    id
      ? { id, nama: 'Tanpa tombol', gambar: { ikon: 'clock', teks: `${id} dtk` } }
      : { id, nama: 'Selalu host', gambar: { ikon: 'stop', teks: 'Mati' } },
  );

/** The pictures of a game's pages and those of its actions, by their names. */
export const gambarGame = (id: string) => ({
  foto: (nama: string) => jalurAsetGame(id, `${nama}.webp`),
  fotoAksi: (kind: string) => jalurAsetGame(`${id}-aksi`, `${kind}.webp`),
});
