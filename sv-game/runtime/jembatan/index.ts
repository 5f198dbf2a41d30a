import type { JembatanHp, KontrolGame } from './jembatan-aktif';

export * from './jembatan-aktif';

/** What a game's sound engine must offer to the switch. */
export interface SasaranSuara {
  siap(): void;
  readonly ctx: AudioContext | null | undefined;
}

export interface SaklarSuara {
  readonly bisu: boolean;
  /** Starts or resumes the sound unless muted; call it on every user gesture and when shown again. */
  buka(): void;
  setSuara(on: boolean): void;
}

const belum = (): never => {
  throw new Error('in work');
};
export const pasangJembatanHp = (_query: URLSearchParams, _dokumen?: Document): JembatanHp => belum();
export const daftarkanKeHost = (_kontrol: KontrolGame): void => belum();
export const pasangSaklarSuara = (_sasaran: SasaranSuara | null, _opsi: { mati?: boolean } = {}): SaklarSuara =>
  belum();
export const pasangSaatTampak = (
  _fungsi: () => void,
  _opsi: { dokumen?: Document; jendela?: Window } = {},
): (() => void) => belum();
/** The accepted parent origin, "" when none. */
export const cariAsalUi = (_dokumen?: Document): string => belum();
