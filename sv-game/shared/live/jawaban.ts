import type { SuaraBawaan } from '../suara/setelan';
import type { AkhirOtomatis, AkunLayanan, ChannelTiktok, SesiLayanan } from './akun';

/** A past or running live in the history. */
export interface BarisRiwayat {
  id: string;
  status: string;
  /** ms, or a date's text. */
  started_at: string | number;
  ended_at: string | number | null;
  game_code: string;
  game_id: string;
  title: string;
  gifts: number;
  summary: unknown;
  end_reason: string | null;
}

/**
 * A gift of a live, as its report lists it. What a viewer's donations counted for in the game is a row too, with no gift's
 * name and a count of 0.
 */
export interface BarisGift {
  /** The viewer's id. Lives of former versions have none, and rows that only complete the totals have no viewer. */
  id?: string;
  /** Only "charged" gifts count. */
  status: string;
  koin: number;
  /** The viewer's name, which others may have too. */
  nickname: string;
  /** The viewer's TikTok name. */
  handle?: string;
  gift_name: string;
  /** The gift's combo count. */
  repeat_count: number;
}

export interface TokenMasuk {
  access: string;
  /** Seconds. */
  accessExpiresIn: number;
  refresh?: string;
}

/** A game's server that is linked to the account, and whether a live of it runs there. */
export interface ServerRoblox {
  game: string;
  live: boolean;
}

/** A sound that the account has uploaded. */
export type BarisMedia = {
  id: string;
  file: string;
  nama: string;
  jenis: string;
  /** Seconds. */
  dur: number;
};

/** The sounds that an administrator gives every account in place of a game's own. */
export interface RilisSuara {
  isi: Record<string, SuaraBawaan>;
  versi: number;
  pada: number;
}

/** What the service answers over HTTP, each under a name that both sides use. */
export interface Jawaban {
  kode: { devCode?: string };
  masuk: TokenMasuk;
  akun: AkunLayanan;
  tampil: { boleh: boolean; tampil?: boolean };
  channel: { channel: ChannelTiktok };

  mulaiSesi: { session: SesiLayanan | null };
  riwayat: { rows: BarisRiwayat[] };
  sesi: { session: BarisRiwayat };
  giftSesi: { rows: BarisGift[] };
  /** `alamat`: fields for the address of the game's page. */
  tiket: { tiket: string; alamat?: Record<string, string> };
  akhirOtomatis: { akhirOtomatis: AkhirOtomatis };
  sambungTiktok: { dimulai: boolean; alasan?: string; cobaLagiDetik?: number };
  statistik: {
    summary: Record<'lives' | 'seconds' | 'koin' | 'gifts' | 'gifters' | 'donations' | 'donationRp', number>;
    perDay: { day: string; koin: number }[];
    topGifters: { name: string; handle: string; koin: number; gifts: number }[];
    topGifts: { name: string; count: number; koin: number }[];
    topDonors: { nama: string; handle: string; count: number; rp: number }[];
  };
  sedangLive: {
    items: (Record<'akun' | 'nama' | 'foto' | 'game' | 'gameNama' | 'tiktok', string> & { mulai: number })[];
  };
  penonton: { daftar: { nama: string; handle: string; koin: number; level: number }[] };

  serverRoblox: { server: ServerRoblox[] };
  sambungRoblox: { live: boolean };

  dok: { data: unknown; version: number };
  simpanDok: { version: number };
  setelanGame: { settings: unknown; version: number };
  profil: { profile: unknown; version: number };
  gift: { gifts: { id: string; name: string; coin: number; img: string; streak: boolean }[] };
  media: { media: BarisMedia[] };
  /** `dibuang`: the ids of sounds that went for it, as the library was full. */
  unggahMedia: { media: BarisMedia; dibuang: string[] };
  ujiDonasi: { status: string; fx: string };
  suaraGame: { daftar: { id: string; nama: string; game: string; size: number }[] };
  suaraLuar: { hasil?: { id: string; judul: string }[]; lagi?: boolean };

  bawaanGame: { events: number; versi: number };
  suaraBawaan: {
    rilis: RilisSuara | null;
    /** For administrators only. */
    admin?: {
      draf: Pick<RilisSuara, 'isi'> | null;
      sebelumnya: RilisSuara | null;
      riwayat: { kapan: number; aksi: string; isi: string }[];
    };
  };
  berkasBawaan: { berkas: SuaraBawaan };
  cobaBawaan: { jendela: boolean };
  /** How many open windows play them now. */
  rilisBawaan: { jendela: number };
  tarikBawaan: { rilis: RilisSuara | null };
}
