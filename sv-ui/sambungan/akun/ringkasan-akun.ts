/*
 * Turns the raw store into what the screens show about the account and its connections. The
 * account is first flattened into a summary without gaps; the TikTok and Roblox statuses read that
 * summary together with the live session, and the connection list gathers them with overlays,
 * donations and the parts on this device. Nothing here writes to the store, and the exported
 * summary and status functions fall back to the current state when called without an argument.
 * While the socket is not on, the list replaces the rows that depend on the service.
 */
import { inisialNama } from '../../inti/dasar/angka';
import { ambilKeadaan } from '../../inti/toko';
import type { KeadaanKesiapan } from '../../inti/toko/data-kesiapan';
import type { AkunSaya, ChannelTiktok, KeadaanAplikasi } from '../../inti/toko/keadaan';
import { pilihSapaan } from '../../teks/sapaan';
import { ringkasTautanTiktok } from '../live/tautan-tiktok';

// Who is signed in, and whether the parts of a live are connected.

export interface RingkasanAkun {
  name: string;
  initials: string;
  email: string;
  /** "@" and the handle, "" without a channel. */
  tiktok: string;
  tiktokAda: boolean;
  tiktokCode: string;
  tiktokFoto: string;
  tiktokNama: string;
  tiktokId: string;
  channels: ChannelTiktok[];
  /** How many new channels the account may still add today, and when it may add more. */
  channelBatas: NonNullable<AkunSaya['channelBatas']>;
  /** The linked Roblox account's name. */
  roblox: string;
  /**
   * Decides which hint the Roblox row gives while a live waits for its game server.
   */
  dev: boolean;
}

export function ringkasAkun({ me }: Pick<KeadaanAplikasi, 'me'> = ambilKeadaan()): RingkasanAkun {
  // The nested account record goes before the flat fields, which serve as a fallback.
  const email = me?.account?.email ?? me?.email ?? '';
  const name = me?.account?.display_name || me?.display_name || email.split('@')[0] || 'Streamer';
  const { handle = '', code = '', foto = '', nama = '', id = '' } = me?.tiktok ?? {};
  const roblox = me?.roblox;
  return {
    name,
    initials: inisialNama(name, 'SV'),
    email,
    tiktok: handle && `@${handle}`,
    tiktokAda: handle !== '',
    tiktokCode: code,
    tiktokFoto: foto,
    tiktokNama: nama,
    tiktokId: id,
    channels: Array.isArray(me?.channels) ? me.channels : [],
    channelBatas: me?.channelBatas ?? { sisa: 5, bolehLagi: null },
    roblox: (typeof roblox === 'string' ? roblox : roblox?.name) ?? '',
    dev: Boolean(me?.dev),
  };
}

// ---------------------------------------------------------------- TikTok and Roblox

export interface StatusSambungan {
  /**
   * Also true when something is merely ready before a live, such as a channel that has been
   * entered; it does not prove an open connection.
   */
  ok: boolean;
  /** A word or two. */
  state: string;
  /** One line of detail. */
  note: string;
}

const status = (ok: boolean, state: string, note = ''): StatusSambungan => ({ ok, state, note });

/**
 * Shared by the readers' fixed codes and the looser patterns, so that both say the same.
 */
const TEKS_TIKTOK = {
  dibatasi: 'TikTok sedang membatasi sambungan. Mencoba lagi sebentar lagi…',
  tersendat: 'Internet ke TikTok tersendat. Mencoba lagi…',
};

/** What the readers report, the first match counting. */
const GALAT_TIKTOK: readonly [RegExp, string][] = [
  [/^live_selesai$/, 'Live TikTok sudah berakhir. Menunggu live dimulai lagi…'],
  [/^diam$/, 'Siaran TikTok diam, menyambung ulang…'],
  [/^pekerja_mulai_ulang$/, 'Menyambung ulang ke live TikTok…'],
  [/^batas_laju$/, TEKS_TIKTOK.dibatasi],
  [/^waktu_habis$/, TEKS_TIKTOK.tersendat],
  [
    /room ?id|offline|not (currently )?live|(isn't|not) online|live has ended|user_not_found/i,
    'Live TikTok belum ditemukan. Pastikan Anda sudah mulai live di TikTok.',
  ],
  [/captcha|rate.?limit|429|too many|sign/i, TEKS_TIKTOK.dibatasi],
  [/terputus|disconnect|closed/i, 'Sambungan ke live TikTok terputus. Menyambung ulang…'],
  [/timeout|etimedout|enotfound|econnreset|network/i, TEKS_TIKTOK.tersendat],
];

/**
 * Exact codes stand before the loose patterns in the table, and the order matters: a message with
 * both "room id" and "closed" is told as a live not found. An empty error gives an empty text,
 * which lets the caller put its own in place.
 */
export function teksGalatTiktok(galat: string): string {
  if (!galat) return '';
  const teks = GALAT_TIKTOK.find(([pola]) => pola.test(galat))?.[1];
  return pilihSapaan(teks ?? 'Belum tersambung ke live TikTok. Mencoba lagi…');
}

type AdaSesi = Pick<KeadaanAplikasi, 'me' | 'session'>;

/**
 * Checks in order: no channel, no live, then the links of the live. Before a live a channel alone
 * is enough for ok; once a session exists only a working link is.
 */
export function statusTiktok(keadaan: AdaSesi = ambilKeadaan()): StatusSambungan {
  const { tiktok } = ringkasAkun(keadaan);
  if (!tiktok) return status(false, 'Belum ada channel', 'Tulis username channel TikTok-mu');
  const { session } = keadaan;
  if (!session) return status(true, 'Channel siap', `${tiktok} · tersambung sendiri saat live`);
  const { ok, err } = ringkasTautanTiktok(session.links);
  if (ok) return status(true, 'Terhubung', `${tiktok} · gift dan komentar live terbaca`);
  // Without an error text the live has simply not been found yet, so the note says it is waiting.
  return status(false, 'Menyambung…', `${tiktok} · ${teksGalatTiktok(err) || 'menunggu live TikTok dimulai'}`);
}

/**
 * The game's connection to the running live outranks the account link, so the row is ok even when
 * no Roblox account is linked. The reverse holds too: a linked account does not make it ok during
 * a live whose game is not connected.
 */
export function statusRoblox(keadaan: AdaSesi = ambilKeadaan()): StatusSambungan {
  const { roblox, dev } = ringkasAkun(keadaan);
  const { session } = keadaan;
  if (session?.links?.roblox?.connected) return status(true, 'Terhubung', 'Game Roblox tersambung ke live ini');
  if (session) {
    return status(
      false,
      'Menunggu server',
      dev ? 'Buka Roblox Studio lalu tekan Play' : 'Server pribadi sedang dibuka',
    );
  }
  if (roblox) return status(true, 'Tertaut', `${roblox} · dipakai game Roblox`);
  return status(false, 'Belum terhubung', 'Hubungkan akun Roblox untuk main sebagai host');
}

// ---------------------------------------------------------------- the connection list

type KunciLokal = 'hp' | 'pc' | 'obsws';

export interface ItemSambungan extends StatusSambungan {
  key: 'tiktok' | 'roblox' | 'obs' | 'donasi' | KunciLokal;
  name: string;
  /** About this device: true also while the service is out of reach. */
  local?: boolean;
}

/** Who can tell how the parts on this device are doing; a part without one keeps its waiting text. */
const PENYEDIA_STATUS: { [K in KunciLokal]?: (keadaan: KeadaanKesiapan) => StatusSambungan } = {};

/**
 * Stands for "not known yet", both for donations that are not loaded and for device parts that
 * nobody reports on.
 */
const memeriksa = () => status(false, 'Memeriksa…');

/**
 * Display names only; a platform missing here still counts and is shown by its key.
 */
const PLATFORM_DONASI: Readonly<Record<string, string>> = {
  saweria: 'Saweria',
  trakteer: 'Trakteer',
  sociabuzz: 'SociaBuzz',
};

const CATATAN_REDAM =
  'Banyak kiriman donasi tanpa verifikasi dalam 1 jam terakhir: sebagian hanya dicatat, tanpa bacaan & aksi.';

function statusOverlay(overlays: number): StatusSambungan {
  if (overlays > 0) return status(true, 'Terbuka', `${overlays} overlay tersambung`);
  return status(false, 'Belum terbuka', 'Tempel URL overlay ke Browser Source di OBS');
}

/** Null for an account that takes donations on its own and needs no platform. */
function statusDonasi(donasi: KeadaanAplikasi['donasi']): StatusSambungan | null {
  // Not loaded is different from having no donations, so it must not fall through to the hint
  // below.
  if (!donasi) return memeriksa();
  const links = Object.entries(donasi.links);
  // A platform without a count adds 0: 2, 1 and none make 3.
  const redam = links.reduce((jumlah, [, tautan]) => jumlah + (tautan.redam ?? 0), 0);
  // Comes before the active platforms, otherwise one working platform would hide the held-back
  // donations.
  if (redam > 0) return status(false, `${redam} diredam`, CATATAN_REDAM);
  const aktif = links
    .filter(([, tautan]) => tautan.status === 'aktif')
    .map(([kunci]) => PLATFORM_DONASI[kunci] ?? kunci);
  if (aktif.length) return status(true, `${aktif.length} aktif`, `${aktif.join(', ')} sudah mengirim donasi`);
  // Tested only after the platforms, so an account with a local source still sees a platform that
  // is active.
  if (donasi.local) return null;
  return status(false, 'Belum ada donasi', 'Tempel URL webhook di Saweria / Trakteer / SociaBuzz.');
}

/**
 * Builds the rows in display order as if the service were reachable, then corrects them in one
 * place at the end. The donation row is left out when its status is null.
 */
export function daftarSambungan(keadaan: KeadaanKesiapan = ambilKeadaan()): ItemSambungan[] {
  const lokal = (key: KunciLokal, name: string): ItemSambungan => ({
    key,
    name,
    ...(PENYEDIA_STATUS[key]?.(keadaan) ?? memeriksa()),
    local: true,
  });
  const donasi = statusDonasi(keadaan.donasi);
  const semua: ItemSambungan[] = [
    { key: 'tiktok', name: 'TikTok', ...statusTiktok(keadaan) },
    { key: 'roblox', name: 'Roblox', ...statusRoblox(keadaan) },
    { key: 'obs', name: 'Overlay OBS', ...statusOverlay(keadaan.overlays) },
    lokal('hp', 'HP Android'),
    lokal('pc', 'Jendela PC'),
    lokal('obsws', 'OBS Studio'),
    ...(donasi ? [{ key: 'donasi' as const, name: 'Platform donasi', ...donasi }] : []),
  ];
  if (keadaan.net.ws === 'on') return semua;
  const putus = status(false, 'Offline', 'Tidak tersambung ke server Sorvani');
  // The offline status is spread last, so it replaces ok, state and note but keeps key and name.
  // Rows about this device stay as they are.
  return semua.map((item) => (item.local ? item : { ...item, ...putus }));
}
