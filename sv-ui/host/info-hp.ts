// What the page knows about the phone that it runs on. A leaf: many modules read these values while they load.

/** The page object that the phone app injects. */
export interface HostPonsel {
  postMessage(pesan: string): void;
  addEventListener?(jenis: 'message', dengar: (kejadian: { data?: unknown }) => void): void;
  onmessage?: ((kejadian: { data?: unknown }) => void) | null;
}

declare global {
  var svPonsel: HostPonsel | undefined;
}

/** The phone app's bridge is there. */
export const adaJembatanHp: boolean = typeof globalThis.svPonsel?.postMessage === 'function';

const alamat = globalThis.location as Location | undefined;

/** Phone mode: inside the phone app, or a browser that was asked to behave like it. */
export const modeHp: boolean =
  adaJembatanHp || /[?&]hp=1(?!\w)/.test(alamat?.search ?? '') || (alamat?.pathname ?? '').endsWith('/hp.html');

export interface InfoHp {
  versi: string;
  versiNama: string;
  versionCode: number;
  /** A test build of the phone app. */
  uji: boolean;
  model: string;
  merek: string;
  android: string;
  /** The page runs in a plain browser. */
  peramban: boolean;
  perluApkBaru: boolean;
  tampilan: Record<string, unknown> | null;
  /** How many pictures of which game failed to load. */
  gambarHilang: { jumlah: number; game: string };
  layar: Record<string, unknown> | null;
  /** The host commands that the installed app knows. */
  perintah: string[] | null;
}

/** Filled once, from the phone host's first answer. */
export const infoHp: InfoHp = {
  versi: '',
  versiNama: '',
  versionCode: 0,
  uji: false,
  model: '',
  merek: '',
  android: '',
  peramban: !adaJembatanHp,
  perluApkBaru: false,
  tampilan: null,
  gambarHilang: { jumlah: 0, game: '' },
  layar: null,
  perintah: null,
};

/** Whether the phone host answers a command. The browser emulation answers all that it knows. */
export const hostHpDukung = (perintah: string): boolean =>
  !adaJembatanHp || (infoHp.perintah?.includes(perintah) ?? false);

/** The app's title on the phone's own lists; known once the host has answered. */
export const judulAplikasi = (): string => (infoHp.uji ? 'SV Uji' : 'Sorvani');
