import { bentuk, type Medan, pecahan } from '../../shared/bersih/bentuk';
import { keTeks, rapikanTeks } from '../../shared/bersih/saring';
import { saringUrlGambar } from '../../shared/hud';

// Fields of the messages that both overlays get.

const TANDA_ARAH = /[\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;

/** A text without control characters and without the marks that would turn the text around it. */
export const teksPolos =
  (batas: number): Medan<string> =>
  (masuk) =>
    rapikanTeks(keTeks(masuk).replace(TANDA_ARAH, ''), batas);

export const nama = teksPolos(40);

export const namaAtau =
  (bawaan: string): Medan<string> =>
  (masuk) =>
    nama(masuk) || bawaan;

/** From 0 up; 0 when it is missing. */
export const angka = pecahan(0, { min: 0, maks: 1e12 });

export const minimalSatu: Medan<number> = (masuk) => Math.max(1, Math.floor(angka(masuk)));

const alamatGambar =
  (awalan: RegExp): Medan<string> =>
  (masuk) =>
    typeof masuk === 'string' && awalan.test(masuk) ? masuk : '';

/** A gift picture's address, "" when it is of a kind that is not shown. Two slashes begin another host, not a path. */
export const urlGambarAman = alamatGambar(/^(?:https?:\/\/|\.\/|\/(?![/\\])|data:image\/)/);
/** The same without plain "http://". */
export const urlGambarKetat = alamatGambar(/^(?:https:\/\/|\.\/|\/(?![/\\])|data:image\/)/);

/** A viewer, whose picture comes from where all games load it. */
export const orang = { nama, avatar: saringUrlGambar };
export const pengirim = bentuk({ name: namaAtau('Penonton'), avatar: saringUrlGambar });
