import { expect } from 'vitest';
import { buatAcak } from '../../shared/acak';

export interface GameBerpotret {
  readonly S: object;
  potret(): unknown;
  /** False for what it refuses. */
  dariPotret(potret: unknown): unknown;
}

type Pilih = <T>(daftar: readonly T[]) => T;

export interface OpsiUjiPotret<G> {
  /** The game that is played; without it one as `buat` gives. */
  mulai?(): G;
  /** A game as a page begins it that knows nothing of the round. */
  buat(): G;
  /**
   * Plays a moment, with gifts and all; from the same choices it plays the same. `asli` is the game that runs through.
   */
  main(game: G, pilih: Pilih, asli: boolean): void;
  /** All that the game goes on from; without it `S`. */
  keadaan?(game: G): unknown;
  /** What a reload may change: the path, in which "*" is every name, and the reason. */
  beda?: Readonly<Record<string, string>>;
  benih?: number;
  /** The moments that are played, and after how many of them the page is loaded anew. */
  saat?: number;
  tiap?: number;
}

/** Viewers whose names or missing avatars have tripped games up. */
export const PENONTON_UJI = ['Ani', 'Budi', 'constructor', '__proto__', 'toString', 'UJI · Rose', '', '7'].map(
  (by) => ({
    by,
    av: by.length === 3 ? `https://contoh.id/${by}` : '',
  }),
);

function buatPilih(benih: number): Pilih {
  const acak = buatAcak(benih);
  return (daftar) => daftar[Math.floor(acak() * daftar.length)];
}

/** As storage gives it back; but a map or a set is a list in its order, and no number is lost. */
const polos = (nilai: unknown) =>
  JSON.parse(
    JSON.stringify(nilai, (_, isi) => {
      if (isi instanceof Map || isi instanceof Set) return [...isi];
      return typeof isi === 'number' && !Number.isFinite(isi) ? String(isi) : isi;
    }),
  );

function buang(nilai: Record<string, never> | undefined, [nama, ...sisa]: readonly string[]) {
  if (!nilai) return;
  for (const kunci of nama === '*' ? Object.keys(nilai) : [nama]) {
    if (sisa.length > 0) buang(nilai[kunci], sisa);
    else delete nilai[kunci];
  }
}

/**
 * Plays a game through, and beside it one whose page is loaded anew again and again. Their whole states must stay the
 * same, so that a field which a snapshot forgets shows. Returns the first.
 */
export function harusLanjutUtuh<G extends GameBerpotret>(opsi: OpsiUjiPotret<G>): G {
  const { buat, mulai = buat, main, keadaan = ({ S }) => S, beda = {}, benih = 1, saat = 400, tiap = 9 } = opsi;
  const [pilih, pilihKembar] = [buatPilih(benih), buatPilih(benih)];
  const utuh = mulai();
  let kembar = mulai();

  function banding(game: G) {
    const isi = polos(keadaan(game));
    for (const jalur of Object.keys(beda)) buang(isi, jalur.split('.'));
    return isi;
  }

  for (let i = 1; i <= saat; i++) {
    main(utuh, pilih, true);
    main(kembar, pilihKembar, false);
    if (i % tiap > 0) continue;
    const potret = JSON.parse(JSON.stringify(kembar.potret()));
    kembar = buat();
    expect(kembar.dariPotret(potret)).not.toBe(false);
    expect(banding(kembar)).toEqual(banding(utuh));
  }
  return utuh;
}
