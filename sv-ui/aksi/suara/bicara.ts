export * from './daftar-suara';
export * from './setelan-tts';
