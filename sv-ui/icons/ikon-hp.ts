/**
 * An empty table: looking up any icon name finds nothing.
 */
export const IKON_HP: Readonly<Record<string, string>> = {};
