/*
 * Turns the service's raw account and session records into the store's types. Small field cleaners
 * are combined into the tables `SESI` and `AKUN`, and the cleaned fields are laid over a copy of
 * the raw record. `bersihkanAkun` hands its `session` to `bersihkanSesi`, which can also be used
 * alone.
 */
import {
  type Bentuk,
  bentuk,
  boolean,
  daftar,
  type Medan,
  opsional,
  pecahan,
  teks,
} from '../../../sv-game/shared/bersih/bentuk';
import { adalahRekam, type Rekam } from '../../../sv-game/shared/bersih/saring';
import type { TabelDari } from '../../../sv-game/shared/live/pesan';
import type { AkunSaya, SesiLive } from '../../inti/toko/keadaan';

// The account and the live as the service sends them. Fields that we name stay away unless they have their type, so that
// no screen meets a surprise; the others travel on unchanged.

const kata = (batas = 200): Medan<string | undefined> =>
  opsional(teks('', batas), (masuk) => typeof masuk === 'string');
/**
 * Numbers in text form are not converted: '3' becomes undefined. NaN fails the test as well, and
 * `waktu` counts on that for text that is neither a number nor a date.
 */
const angka = opsional(pecahan(0, { min: -1e15, maks: 1e15 }), Number.isFinite);
/** A time in ms, also when it comes as a date's text. */
const waktu: Medan<number | undefined> = (masuk) =>
  angka(typeof masuk === 'string' ? Number(masuk) || Date.parse(masuk) : masuk);
/**
 * A value of another type becomes undefined and not false, so that "not told" stays distinct from
 * "no"; `terapkanAkun` needs this for `tampilan25`.
 */
const ya = opsional(boolean(false), (masuk) => typeof masuk === 'boolean');
const rekam: Medan<Rekam | undefined> = (masuk) => (adalahRekam(masuk) ? masuk : undefined);
/**
 * The cleaned fields are spread last and so win over raw ones of the same name.
 */
const isi =
  <T>(bersih: Bentuk<T>): Medan<(Rekam & T) | undefined> =>
  (masuk) =>
    adalahRekam(masuk) ? { ...masuk, ...bersih.bersihkan(masuk) } : undefined;
/** Rows that can be told apart. */
const baris = <T extends { id?: string }>(bersih: Bentuk<T>) =>
  opsional(
    daftar((masuk) => {
      // A row with a missing or empty id becomes null. Setting `id` again narrows its type to a
      // string that is present.
      const satu = isi(bersih)(masuk);
      return satu?.id ? { ...satu, id: satu.id } : null;
    }, 1000),
    Array.isArray,
  );

const tautan = isi(bentuk({ connected: ya, error: kata() }));
const SESI = bentuk({
  status: kata(),
  startedAt: waktu,
  lamaMs: angka,
  gameCode: kata(),
  gameId: kata(),
  title: kata(),
  handle: kata(),
  asal: kata(),
  links: isi(bentuk({ cloud: tautan, local: tautan, roblox: tautan, jendela: tautan })),
  akhirOtomatis: isi(bentuk({ pada: angka, sisaMs: angka, batal: ya })),
  stats: isi(bentuk({ gifts: angka })),
  dunia: isi(bentuk({ terlihat: ya, tunda: angka, tundaLewat: angka })),
  game: rekam,
} satisfies TabelDari<SesiLive>);

/** A live, or none (null); undefined when the value tells neither. */
export function bersihkanSesi(masuk: unknown): SesiLive | null | undefined {
  // Null and undefined must stay apart: `terapkanAkun` takes null as the end of the live, and
  // undefined as no news of it.
  if (masuk === null) return null;
  if (!adalahRekam(masuk) || typeof masuk.id !== 'string' || masuk.id === '') return undefined;
  return { ...masuk, id: masuk.id, ...SESI.bersihkan(masuk) };
}

const orang = { id: kata(), nama: kata(), foto: kata(2000) };
const AKUN = bentuk({
  id: kata(),
  email: kata(),
  display_name: kata(),
  account: isi(bentuk({ id: kata(), email: kata(), display_name: kata() })),
  tiktok: isi(bentuk({ ...orang, handle: kata(), code: kata() })),
  channels: baris(bentuk({ ...orang, handle: (masuk) => kata()(masuk) ?? '', aktif: ya, belumTerbaca: ya })),
  channelBatas: isi(
    bentuk({ sisa: (masuk) => angka(masuk) ?? 0, bolehLagi: (masuk): number | null => angka(masuk) ?? null }),
  ),
  overlayUrl: kata(4000),
  tokenJendela: kata(4000),
  hp: isi(bentuk({ games: baris(bentuk({ id: kata() })), boleh: ya, minVersionCode: angka, tenggangDetik: angka })),
  rilis: isi(bentuk({ boleh: rekam, keadaan: rekam })),
  perGameV: angka,
  admin: ya,
  dev: ya,
  overlays: angka,
  tampilan25: ya,
  tampilSedangLive: ya,
  sedangLive: isi(bentuk({ boleh: ya, tampil: ya, saya: ya, tampilWeb: ya })),
  kontak: isi(bentuk({ wa: kata(), waTampil: kata() })),
  // May come as plain text or as a record with a name; text is tried first.
  roblox: (masuk) => kata()(masuk) ?? isi(bentuk({ name: kata() }))(masuk),
} satisfies TabelDari<AkunSaya>);

/**
 * `session` is set last, so the raw value never gets through. A record without one gets undefined
 * here.
 */
export const bersihkanAkun = (masuk: Rekam): AkunSaya =>
  ({ ...masuk, ...AKUN.bersihkan(masuk), session: bersihkanSesi(masuk.session) }) as AkunSaya;
