import { adaJembatanHp } from '../../../host/info-hp';
import { buatJembatanPonselWeb } from '../tiruan-ponsel';
import { buatJembatanPonsel } from './jembatan';
import type {
  DataPerintah,
  HasilPerintah,
  JembatanPonsel,
  KejadianPonsel,
  NamaKejadian,
  NamaPerintah,
} from './kontrak';

let jembatan: JembatanPonsel | undefined;

/** The one bridge of the page, made at its first use. */
function jembatanPonsel(): JembatanPonsel {
  jembatan ??= adaJembatanHp ? buatJembatanPonsel(globalThis.svPonsel!) : buatJembatanPonselWeb();
  return jembatan;
}

/** Asks the phone host; fails with a `GalatPonsel`. */
export const panggilPonsel = <N extends NamaPerintah>(
  perintah: N,
  ...data: DataPerintah<N>
): Promise<HasilPerintah<N>> => jembatanPonsel().panggil(perintah, ...data);

/** The same for callers that can do without an answer: null in place of a failure. */
export const cobaPanggilPonsel = <N extends NamaPerintah>(
  perintah: N,
  ...data: DataPerintah<N>
): Promise<HasilPerintah<N> | null> => panggilPonsel(perintah, ...data).catch(() => null);

/** Hears an event of the phone host; returns the function that ends it. */
export const dengarPonsel = <N extends NamaKejadian>(
  kejadian: N,
  dengar: (data: KejadianPonsel[N]) => void,
): (() => void) => jembatanPonsel().pada(kejadian, dengar);

/** A line for the host's own log. */
export const catatPonsel = (kunci: string, data?: unknown, sumber = 'ui'): Promise<unknown> =>
  cobaPanggilPonsel('catat', { s: sumber, k: kunci, ...(data !== undefined && { data }) });
