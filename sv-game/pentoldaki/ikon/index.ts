export * from './ikon-aksi';
export * from './ikon-hud';
export * from './teks';
