export const POLA_ID_GAME = /^[a-z0-9_-]{1,24}$/;
export const POLA_ID_SESI = /^[A-Za-z0-9_-]{1,64}$/;

/** The parts of a hash, the last one with its query. */
export const pecahHashUtuh = (hash: string): string[] => hash.replace(/^#/, '').split('/').filter(Boolean);

/** The parts of a hash without its query. */
export const pecahHash = (hash: string): string[] => pecahHashUtuh(hash.split('?', 1)[0]);
