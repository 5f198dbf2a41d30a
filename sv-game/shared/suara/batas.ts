const MB = 1024 * 1024;

/** Limits of a short sound and of music, in bytes and seconds. */
export const UKURAN_SUARA_MAKS = 3 * MB;
export const DURASI_SUARA_MAKS = 15;
export const UKURAN_MUSIK_MAKS = 10 * MB;
export const DURASI_MUSIK_MAKS = 300;
