import type { EventLive } from '../../sv-game/shared/live/event';
import type { HasilLokal, StatusPembacaTt } from '../../sv-game/shared/live/pesan';
import type { StatusHpHost, StatusJendelaHost } from './status';

/** A window on the PC that receives keys and clicks. */
export interface TargetJendela {
  title?: string;
  exe?: string;
  id?: string;
}

export interface PermintaanJendelaGame {
  game: string;
  nama: string;
  layar: 'datar' | 'tegak';
  kualitas: 'rendah' | 'sedang' | 'tinggi';
  token: string;
  srv: string;
}

/** What the desktop host knows about approved device steps. */
export interface StatusIzin {
  aksi: string[];
  mentah: string[];
  migrasi: boolean;
  jendela: unknown[];
  hp: unknown[];
}

type Janji<T = unknown> = Promise<T>;
type MesinTts = (teks: string, suara: string, opsi?: { timeoutMs?: number }) => Janji<ArrayBuffer[] | Uint8Array[]>;

/**
 * The page object `sv` that the desktop app injects. Every part and most operations may be missing, depending on the
 * app's age. A failure is an error whose message ends in a lower-case code.
 */
export interface HostDesktop {
  isDesktop?: boolean;
  /** An API base that overrides the build's. */
  exe?: { server?: string };
  /** Names of the host's features; "game_pesan" = `pesan` of `game` works. */
  fitur?: string[];
  /** The device fingerprint. */
  perangkat?: () => Janji<string> | string;
  tiktok?: {
    start(handle: string): Janji;
    stop(): Janji;
    coba?(): Janji;
    onEvents(dengar: (daftar: EventLive[]) => void): void;
    onStatus(dengar: (status: StatusPembacaTt) => void): void;
  };
  live?: { mulai(live: { sesi: string; game: string }): Janji; selesai(): Janji };
  net?: { onCek?(dengar: () => void): void };
  mini?: (on: boolean) => Janji;
  tutup?: { onMinta?(dengar: () => void): void };
  tts?: { edge?: MesinTts; google?: MesinTts };
  files?: {
    read(path: string): Janji<Uint8Array | ArrayBuffer>;
    pickSounds?(): Janji<{ path: string; name: string }[]>;
  };
  game?: {
    status?(): Janji<StatusJendelaHost>;
    onStatus?(dengar: (status: StatusJendelaHost) => void): void;
    buka?(minta: PermintaanJendelaGame): Janji<StatusJendelaHost>;
    tutup?(): Janji<StatusJendelaHost>;
    alamat?(srv: string): Janji<string>;
    pesan?(kiriman: { id: string | null; daftar: unknown[] }): Janji<HasilLokal>;
  };
  izin?: {
    status(): Janji<StatusIzin | null>;
    catatAksi(sidik: string[], mentah: string[]): Janji;
    migrasi(
      sidik: string[],
      mentah: string[],
      lingkup: { jendela: TargetJendela[]; apps: string[]; hp: boolean },
    ): Janji<{ ok: boolean }>;
    setujuiAksi(sidik: string[], mentah: string[], baris: string[], otomatis: boolean): Janji<{ ok: boolean }>;
    mintaHp(kunci: string): Janji<{ ok: boolean }>;
    mintaJendela(target: TargetJendela, keys: string[]): Janji<{ ok: boolean }>;
  };
  hp?: {
    status(): Janji<StatusHpHost>;
    tap(x: number, y: number, tahan: number): Janji;
    swipe(x1: number, y1: number, x2: number, y2: number, ms: number): Janji;
    nav(tombol: string): Janji;
    lock(detik: number): Janji;
    /** The package name of the app in front. */
    foreground(): Janji<string>;
    openApp(paket: string): Janji;
    forceStop?(paket: string): Janji;
    key?(tombol: string, tahan: number): Janji;
    kombi?(tombol: string[], tahan: number): Janji;
    ketik?(teks: string): Janji;
    seret?(x1: number, y1: number, x2: number, y2: number, ms: number): Janji;
    gulir?(x: number, y: number, arah: string, jumlah: number): Janji;
    jari?(...isi: unknown[]): Janji;
    jariBatal?(): Janji;
    screenshot?(): Janji;
    reboot?(menit: number): Janji;
    getar?(ms: number, kuat: number): Janji;
    notif?(judul: string, isi: string): Janji;
    panel?(mode: string): Janji;
    layar?(mode: string): Janji;
    sabotase?(jenis: string, nilai: unknown, detik: number): Janji;
    pulihkan?(): Janji;
  };
  pc?: {
    keys(target: TargetJendela, keys: string[], tahan: number): Janji;
    click(target: TargetJendela, x: number, y: number, tombol: string): Janji;
    focus(target: TargetJendela): Janji;
  };
  cermin?: {
    status(): Janji<unknown>;
    onStatus(dengar: (daftar: unknown) => void): void;
    buka(jendela: unknown, jaga: boolean): Janji;
    jaga(on: boolean): Janji;
  };
  alat?: {
    status(): Janji<unknown>;
    cek(paksa: boolean): Janji<unknown>;
    onProgress(dengar: (sibuk: unknown) => void): void;
  };
}

declare global {
  /** Injected by the desktop app. */
  var sv: HostDesktop | undefined;
}

export const hostDesktop = (): HostDesktop | null => globalThis.sv ?? null;

/** A part of the desktop host, null where the host or the part is missing. */
export function ambilHost<K extends keyof HostDesktop>(bagian: K): NonNullable<HostDesktop[K]> | null {
  return hostDesktop()?.[bagian] ?? null;
}

/** The same for callers that cannot go on without it. */
export function wajibHost<K extends keyof HostDesktop>(bagian: K): NonNullable<HostDesktop[K]> {
  const isi = ambilHost(bagian);
  if (!isi) throw new Error('Aksi HP & PC hanya jalan di aplikasi desktop Sorvani');
  return isi;
}
