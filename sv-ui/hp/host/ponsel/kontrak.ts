// What the phone host can be asked, and what it reports. The browser emulation answers the same.

/** What the device reports about itself. Null where it does not tell. */
export interface StatusPonsel {
  /** Percent. */
  baterai: number | null;
  dicas: boolean | null;
  suhu: number | null;
  /** Thermal level, 0 = cool. */
  termal: number | null;
  /** 0 to 1: how close the device is to throttling. */
  headroom: number | null;
  janganGanggu: boolean | null;
  /** "tidak", "wifi", "seluler" or another connection. */
  jaringan: string;
  izinKamera: boolean;
  izinNotif: boolean;
  /** The battery saver is on. */
  hemat: boolean;
  ramRendah: boolean;
}

/** The size of the screen, as the host's window has it. */
export interface LaporanLayar {
  lebar: number;
  tinggi: number;
  perangkat?: string;
  multiJendela?: boolean;
}

/** A text to speak: speed and pitch as factors, the volume from 0 to 1. */
export interface BacaanHp {
  teks: string;
  kecepatan: number;
  nada: number;
  volume: number;
}

export interface AksesPonsel {
  access: string;
  accessExpiresIn?: number;
  refresh?: string;
}

type Kosong = Record<string, never>;
type Beres = { ok?: boolean };
type Sakelar = { on: boolean };

/** Every command with its data and the answer that callers rely on. */
export interface PerintahPonsel {
  awal(data: { api: string }): Record<string, unknown>;
  sidik(data?: Kosong): { sidik?: string };
  adaMasuk(data?: Kosong): { ada?: boolean };
  simpanMasuk(data: AksesPonsel): Beres;
  akses(data: { paksa: boolean }): AksesPonsel;
  keluarMasuk(data?: Kosong): Beres;
  layarMenyala(data: Sakelar): Beres;
  /** Blacks the app out in the broadcast. */
  rahasia(data: Sakelar): Beres;
  penuh(data: Sakelar): Beres;
  arah(data: { nilai: 'tegak' | 'bebas' }): Beres;
  /** From now on the host itself calls the heartbeat address. */
  mulaiLive(data: { sesi: string; game: string; detak: { url: string; tiapMs: number } }): Beres;
  selesaiLive(data: { kabar: boolean }): Beres;
  bukaLuar(data: { url: string }): Beres;
  bukaTikTok(data?: Kosong): Beres;
  izin(data: { jenis: 'kamera' | 'notifikasi' }): { status?: 'diizinkan' | 'ditolak' | 'ditolak_tetap' };
  pengaturan(data: { jenis: 'notifikasi' | 'aplikasi' | 'baterai' | 'janganGanggu' }): Beres;
  status(data?: Kosong): StatusPonsel;
  catat(data: { s: string; k: string; data?: unknown }): Beres;
  salin(data: { teks: string }): Beres;
  tempel(data?: Kosong): { teks?: string };
  periksaApk(data?: Kosong): { baru?: boolean; alasan?: string; url?: string };
  keBelakang(data?: Kosong): Beres;
  kabar(data: { id: string; judul: string; isi: string }): { tampil?: boolean; alasan?: string };
  /** Reads the switch of the host's own notices, or sets it. */
  kabarAtur(data?: { aktif?: boolean; periksa?: boolean }): { aktif?: boolean; izin?: string; tampil?: number };
  bacakan(data: BacaanHp): Beres;
  bacaBerhenti(data?: Kosong): Beres;
}

export type NamaPerintah = keyof PerintahPonsel;
export type DataPerintah<N extends NamaPerintah> = Parameters<PerintahPonsel[N]>;
export type HasilPerintah<N extends NamaPerintah> = ReturnType<PerintahPonsel[N]>;

/** What the host reports by itself. */
export interface KejadianPonsel {
  /** The system's back button. */
  kembali: Kosong;
  /** False: the app went to the background. */
  latar: { depan?: boolean };
  termal: { status?: number };
  /** The outcome of a heartbeat. */
  detak: { ok?: boolean; kode?: string };
  layar: Partial<LaporanLayar>;
  /** Safe-area insets in pixels. */
  inset: { atas?: number; bawah?: number; kiri?: number; kanan?: number };
}

export type NamaKejadian = keyof KejadianPonsel;

/** The bridge to the phone host, or what stands in for it in a browser. */
export interface JembatanPonsel {
  panggil<N extends NamaPerintah>(perintah: N, ...data: DataPerintah<N>): Promise<HasilPerintah<N>>;
  /** Returns the function that ends the subscription. */
  pada<N extends NamaKejadian>(kejadian: N, dengar: (data: KejadianPonsel[N]) => void): () => void;
  /** True over the phone host, false for the emulation. */
  readonly asli: boolean;
}
