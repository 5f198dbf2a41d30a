// What the games' pages "Aturan main" have in common.

export * from './bingkai';
export * from './gambar-tim';
export * from './ikat';
export * from './kartu-tim';
