// Gift rows in team columns: what the pages of the games without a board are built from.

export * from './editor';
export * from './kolom';
export * from './operasi';
export * from './pemicu';
export * from './pilih-gift';
