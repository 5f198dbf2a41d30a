// The control app goes by the address's hash: "#/hp/<screen>/…" on the phone, "#/<scope>/…" on the desktop.

export * from './alamat-lama';
export { uraiRuteDesktop } from './halaman-desktop';
export { POLA_ID_GAME, pecahHash } from './hash';
export * from './layar-hp';
