// The built-in words. What is harmless in two words stands in FRASA_PENGECUALIAN: whoever adds a word here looks there.

const bagi = (teks: string): string[] => teks.trim().split(/\s*[,\n]\s*/);

/** Curses, insults, sexual terms and slurs of Indonesia. */
const KASAR_INDONESIA = bagi(`
  anjing, anjeng, anying, asu, babi
  bangsat, bajingan, brengsek, keparat, kampret, kunyuk, jancuk, jancok, dancok
  goblok, goblog, tolol, bego, idiot, dungu
  tai, taik, tahi
  kontol, memek, pepek, puki, pukimak, cukimai, kimak, itil, jembut, titit, toket
  entot, ngentot, ngentod, ewe, ngewe, coli, colmek, sange, bokep
  lonte, perek, pecun, jablay, sundal, bencong, banci
  kafir, kadrun, cokin, singkek, negro
  anak haram, anak jadah, muka pantat
`);

/** English words that also match with a plural ending. */
export const KATA_JAMAK = bagi(`
  fuck, fucker, motherfucker, shit, bitch, asshole, bastard, dick, dickhead, cunt, whore, slut
  nigger, nigga, faggot, retard
`);

export const DAFTAR_KASAR = [...KASAR_INDONESIA, ...KATA_JAMAK, 'fucking', 'motherfucking', 'bullshit', 'pussy'];

/** Animals: with "-ku" they are somebody's pet. */
export const KATA_HEWAN = ['anjing', 'anjeng', 'anying', 'asu', 'babi'];

/** "kafirin" is a plural of religious texts. */
export const KATA_TANPA_IN = ['kafir'];

/** "Colinnya" and "Bancinnya" belong to people called Colin and Bancin. */
export const KATA_N_ULANG = ['coli', 'banci'];

export const FRASA_PENGECUALIAN = bagi(`
  babi guling, babi panggang, babi kecap, daging babi
  babi hutan, ternak babi, peternakan babi, kandang babi
  tahi lalat, tai lalat, tai chi, moby dick, dick tracy, e coli
`);
