/** How long a pusher takes to leave, s; those that burst or explode are gone at once. */
export const LAMA_PERGI = 1.4;
/** Most pushers that appear in one update. */
export const MAKS_MUNCUL = 8;
/** Most pushers of one team that arrive at the same time. */
export const MAKS_DATANG = 30;
/** Most like pushers of one team queued or arriving. */
export const MAKS_ANTRE_LIKE = 3;
