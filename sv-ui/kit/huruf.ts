export const hurufBesarAwal = (teks: string): string => teks.charAt(0).toUpperCase() + teks.slice(1);

/** Between a number and its unit, which stay on one line. */
export const SPASI_TETAP = '\u00a0';

/** A unit like "koin/dtk", which may go on in a second line after its stroke. */
export const satuanTerbagi = (satuan: string): string => satuan.replace('/', '/\u200b');
