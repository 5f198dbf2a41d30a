import { kataJoin, RENTANG_JOIN, type SetelanJoin } from '../../../sv-game/shared/aturan/join';
import type { Rentang } from '../../../sv-game/shared/bersih/bentuk';
import { perTim, type Tim } from '../../../sv-game/shared/tim';
import { DEFINISI_GAME, type IdGameWeb } from '../../inti/model-game/definisi';
import { tampilkanToast } from '../../inti/toko';
import { jalurAsetGame, type OpsiKartu } from '../kartu';
import { ambilSetelanGame, ubahAturan, ubahJoin } from '../toko';

type KunciDari<A, T> = { [K in keyof A]-?: A[K] extends T ? K : never }[keyof A];

/** A cleaner's range; some tables write it as a pair. */
export type BatasAngka = Rentang | readonly [min: number, maks: number, ...unknown[]];

export interface BatasIsian {
  min: number;
  max: number;
  step?: number;
}

/** A number field's value with all that its cleaner says of it. */
export interface AngkaTerikat extends BatasIsian {
  value: number;
  onCommit: (nilai: number) => void;
}

/** The range as a number field takes it. */
export function batasIsian(batas: BatasAngka): BatasIsian {
  if (!('min' in batas)) return { min: batas[0], max: batas[1] };
  const { min, maks, langkah } = batas;
  return { min, max: maks, ...(langkah && { step: langkah }) };
}

/**
 * Ties cards to a game's rules by name: `<KartuAngka {...ikat.angka('durasi')} … />`. `batas` are the ranges of the
 * rules' cleaner.
 */
export function ikatAturan<A extends object, K extends PropertyKey = never>(
  aturan: A,
  id: string,
  batas = {} as Readonly<Record<K, BatasAngka>>,
) {
  const tulis =
    <T>(kunci: keyof A) =>
    (nilai: T) =>
      ubahAturan({ [kunci]: nilai }, id);
  return {
    angka: (kunci: K & KunciDari<A, number>): AngkaTerikat => ({
      value: aturan[kunci] as number,
      onCommit: tulis<number>(kunci),
      ...batasIsian(batas[kunci]),
    }),
    saklar: (kunci: KunciDari<A, boolean>) => ({ on: aturan[kunci] as boolean, onChange: tulis<boolean>(kunci) }),
    pilihan: (kunci: KunciDari<A, string | number>) => ({
      nilai: aturan[kunci] as string | number,
      onPilih: tulis<string | number>(kunci),
    }),
  };
}

/** The same for a number of the join block. */
export const angkaJoin = (join: SetelanJoin, id: string, kunci: keyof typeof RENTANG_JOIN): AngkaTerikat => ({
  value: join[kunci],
  onCommit: (nilai: number) => ubahJoin((kini) => Object.assign(kini, { [kunci]: nilai }), id),
  ...batasIsian(RENTANG_JOIN[kunci]),
});

/** The word of Lereng Berani's comment challenge, which gives way to a team's. */
const kataGo = (id: string) => (id === 'tanjakan' ? ambilSetelanGame(id).data?.aturan.go.kata : undefined);

/** Ties a team's `InputKata` to the join block. */
export const isianKata = (join: SetelanJoin, id: string, tim: Tim) => ({
  gameId: id,
  tim,
  maxLength: 30,
  kata: perTim((sisi) => kataJoin(join, sisi)),
  bawaan: (sisi: Tim) => kataJoin(DEFINISI_GAME[id as IdGameWeb].setelanBawaan().join, sisi),
  onSimpan: ({ maju, mundur }: Record<Tim, string>) => {
    const lama = kataGo(id);
    ubahJoin((kini) => Object.assign(kini, { kataMaju: maju, kataMundur: mundur }), id);
    const baru = kataGo(id);
    if (baru !== lama) tampilkanToast(`"${lama}" sekarang kata tim. Kata tantangan GO jadi "${baru}".`);
  },
});

/** One card a value: the icon over the value's text, which is also what tells the cards apart for a screen reader. */
export const pilihanBerikon = (
  nilai: readonly number[],
  nama: string,
  ikon: string,
  teks: (nilai: number) => string,
): OpsiKartu<number>[] => nilai.map((id) => ({ id, nama, ket: teks(id), gambar: { ikon, teks: teks(id) } }));

/** Idle seconds after which the game plays for the host; 0 is never. */
export const pilihanOtomatis = (detik: readonly number[]): OpsiKartu<number>[] =>
  detik.map((id) =>
    id
      ? { id, nama: 'Tanpa tombol', ket: `${id} dtk`, gambar: { ikon: 'clock', teks: `${id} dtk` } }
      : { id, nama: 'Selalu host', gambar: { ikon: 'stop', teks: 'Mati' } },
  );

/** The pictures of a game's pages and those of its actions, by their names. */
export const gambarGame = (id: string) => ({
  foto: (nama: string) => jalurAsetGame(id, `${nama}.webp`),
  fotoAksi: (kind: string) => jalurAsetGame(`${id}-aksi`, `${kind}.webp`),
});
