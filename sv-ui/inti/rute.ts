// The control app goes by the address's hash: "#/hp/<screen>/…" on the phone, "#/<scope>/…" on the desktop.

export { POLA_ID_GAME, POLA_ID_SESI, pecahHash } from './rute-dasar';
export * from './rute-desktop';
export * from './rute-hp';
export { uraiRuteDesktop } from './urai-desktop';
