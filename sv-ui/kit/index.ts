// The desktop widgets, from which the settings screens are built. The phone's own parts stand in ./hp, the TikTok
// channel manager in ./channel-tiktok and the gift picker in ./pilih-gift, so that a screen loads what it shows.

export * from './avatar-channel';
export * from './halaman';
export * from './ikon-gift';
export * from './input-angka';
export * from './input-teks';
export * from './isian';
export * from './jebak-fokus';
export * from './kait';
export * from './modal';
export * from './papan-klip';
export * from './pemuat-data';
export * from './sakelar';
export * from './status';
export * from './tombol-yakin';
