// The night market. It scrolls with the race position, never with the gap, while the hero stays in his place.

export { gambarGapuraDepanKualibelanga } from './gapura';
export { gambarLatarDepanKualibelanga, gambarLatarKualibelanga } from './latar';
export { gambarLintasanKualibelanga } from './lintasan';
export * from './penonton';
