// The widgets of rankings, targets, combos and results. Each cleaner keeps the fields that it does not know.

export * from './combo';
export * from './goal';
export { bersihkanWidgetLeaderboard } from './papan-peringkat';
export * from './raja';
export * from './teks-widget';
export * from './topdonasi';
export * from './winlose';
