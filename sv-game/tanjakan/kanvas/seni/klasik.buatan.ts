// Written by `npm run aset` from the rows that draw these frames. Change the rows, not this file.

export const BERKAS = {} as const;

export const BINGKAI = {} as const;
