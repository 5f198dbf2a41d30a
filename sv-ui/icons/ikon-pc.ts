export const IKON_PC: Readonly<Record<string, string>> = {};
export const IKON_TAMBAHAN: Readonly<Record<string, string>> = {};
