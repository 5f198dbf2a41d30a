export const POLA_ID_GAME = /^[a-z0-9_-]{1,24}$/;
export const POLA_ID_SESI = /^[A-Za-z0-9_-]{1,64}$/;

const potong = (hash: string): string[] =>
  hash
    .replace(/^#/, '')
    .split('/')
    .filter((bagian) => bagian !== '');

/** The parts of a hash, without its query. */
export const pecahHash = (hash: string): string[] => potong(hash.split('?', 1)[0]);

/** The parts of a hash with whatever the last one carries. */
export const pecahHashUtuh = potong;
