import type { Rentang } from '../../../sv-game/shared/bersih/bentuk';
import type { DefinisiGameRoblox } from '../../../sv-game/shared/roblox';
import { batasIsian } from '../aturan/ikat';
import type { Simpan } from './dokumen';

/** What the shared cards need of a game's module. */
export type ModulUmum = Omit<DefinisiGameRoblox, 'kodeDonasiAktif'>;

export type DokumenDari<M extends { clean(): unknown }> = ReturnType<M['clean']>;

export interface PropsDokumen<D> {
  data: D;
  simpan: Simpan<D>;
}

export interface PropsKartuRoblox<M extends ModulUmum = ModulUmum> extends PropsDokumen<DokumenDari<M>> {
  K: M;
}

/** The card's module is this one, and so its document has this game's fields. */
export const milik = <M extends ModulUmum>(props: { K: { GAME: string } }, modul: M): props is PropsKartuRoblox<M> =>
  props.K.GAME === modul.GAME;

type KunciDari<A, T> = { [K in keyof A]-?: A[K] extends T | undefined ? K : never }[keyof A];

type BatasBlok = Readonly<Partial<Record<string, Rentang>>>;

/** Ties controls to a record's fields by name: `<Sakelar {...ikatan.saklar('like')} … />`. */
export function ikat<A>(nilai: A, tulis: (isi: Partial<A>) => void, batas: BatasBlok = {}) {
  const penulis =
    <T>(kunci: keyof A) =>
    (baru: T) =>
      tulis({ [kunci]: baru } as Partial<A>);
  return {
    tulis,
    angka: (kunci: KunciDari<A, number> & string) => ({
      value: nilai[kunci] as number,
      onCommit: penulis<number>(kunci),
      ...(batas[kunci] && batasIsian(batas[kunci])),
    }),
    teks: (kunci: KunciDari<A, string>) => ({ value: nilai[kunci] as string, onCommit: penulis<string>(kunci) }),
    saklar: (kunci: KunciDari<A, boolean>) => ({ on: nilai[kunci] as boolean, onChange: penulis<boolean>(kunci) }),
    pilihan: (kunci: KunciDari<A, string | number>) => ({
      value: nilai[kunci] as string | number,
      onChange: penulis<string | number>(kunci),
    }),
  };
}

/** The same for one block of the document. */
export const ikatBagian = <D extends object, B extends keyof D & string>(
  { data, simpan, K }: PropsDokumen<D> & { K?: { RENTANG: Readonly<Partial<Record<string, BatasBlok>>> } },
  bagian: B,
  batas = K?.RENTANG[bagian],
) => ikat<D[B]>(data[bagian], (isi) => simpan((kini) => ({ ...kini, [bagian]: { ...kini[bagian], ...isi } })), batas);

/** Words as they are typed into one field. */
export const pecahKata = (teks: string): string[] => teks.split(/[,\s]+/).filter(Boolean);
