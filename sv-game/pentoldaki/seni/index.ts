export * from './atlas';
export * from './gambar-hud';
export * from './pemuat';
export * from './sprite';
