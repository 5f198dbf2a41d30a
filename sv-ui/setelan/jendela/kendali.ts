/*
 * Opens, closes and watches the game window through the desktop host's `game` bridge, and mirrors
 * what the host reports into the app state as `jendelaGame`. Replies to opening, closing and
 * polling and the host's own callback all pass through `simpanStatusJendelaGame`. Stored
 * preferences fill in the layout and quality that a caller leaves out. The module variables
 * remember the token last used for opening and the one last tried for a reopening, so one new
 * token does not reopen the window twice in a row. `pantauJendelaGame` starts the polling and the
 * state listener.
 */
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { ambilHost, type PermintaanJendelaGame } from '../../host/desktop';
import { samaDangkal } from '../../inti/dasar/banding';
import { simpananLokal } from '../../inti/dasar/simpanan-lokal';
import { ambilGameAktif } from '../../inti/katalog/game-aktif';
import { adalahGameWeb, DEFINISI_GAME } from '../../inti/model-game/definisi';
import { asalOverlay, tokenDariUrlOverlay } from '../../inti/overlay';
import { ambilKeadaan, pakaiKeadaan, pantauKeadaan, tampilkanToast, ubahKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi, StatusJendelaHost } from '../../inti/toko/keadaan';
import { statusJendelaGame, teksGagalJendela } from '../../sambungan/live/jendela-game';

// The control app's side of the window in which the desktop host runs a game.

export type Layar = PermintaanJendelaGame['layar'];
export type Kualitas = PermintaanJendelaGame['kualitas'];

const JEDA_PANTAU_JENDELA = 5000;
const GALAT_JENDELA_GAME: Readonly<Record<string, string>> = {
  token_tidak_ada: 'Link overlay akun belum siap. Tunggu sebentar lalu coba lagi.',
  game_belum_dibangun: 'Berkas game belum tersedia di aplikasi ini. Perbarui aplikasi lalu coba lagi.',
};

export const OPSI_KUALITAS_JENDELA = [
  { id: 'rendah', nama: 'Ringan', sub: 'PC lemah' },
  { id: 'sedang', nama: 'Sedang', sub: 'Seimbang' },
  { id: 'tinggi', nama: 'Tajam', sub: 'Paling jelas' },
] as const;

let tokenJendelaTerpakai = '';
let tokenJendelaDicoba = '';
let alamat: Promise<string> | undefined;

/**
 * A missing id, or one that is no web game, falls back to 'tanjakan', so callers can read the
 * result without a check.
 */
const definisi = (id = '') => DEFINISI_GAME[adalahGameWeb(id) ? id : 'tanjakan'];
const keLayar = (nilai: unknown): Layar => (nilai === 'tegak' ? 'tegak' : 'datar');
/**
 * Stored and host-reported values may be anything: one that is not among the option ids, such as
 * null, becomes 'tinggi'.
 */
export const keKualitas = (nilai: unknown): Kualitas =>
  OPSI_KUALITAS_JENDELA.find(({ id }) => id === nilai)?.id ?? 'tinggi';

export const judulJendela = (nama: string) => `Sorvani · ${nama}`;
const adaJendelaGamePc = (): boolean => ambilHost('game') !== null;

/**
 * A game with a fixed layout ignores a stored preference; otherwise the game's own layout is the
 * default.
 */
export function layarGame(id: string): Layar {
  const { layar, layarTetap, prefLayar } = definisi(id);
  return layarTetap ? layar : keLayar(simpananLokal.get<unknown>(prefLayar, layar));
}

export const kualitasGamePc = (id: string): Kualitas =>
  keKualitas(simpananLokal.get<unknown>(definisi(id).prefKualitas, 'tinggi'));

/**
 * `||` and not `??`, so an empty account token also falls through to the one in the overlay URL.
 */
function tokenJendela(): string {
  const { me } = ambilKeadaan();
  return me?.tokenJendela || tokenDariUrlOverlay(me?.overlayUrl);
}

/**
 * Anything but an object is kept as null. The shallow comparison spares the state a write when a
 * poll brings the same status again.
 */
function simpanStatusJendelaGame(status: StatusJendelaHost | null | undefined): StatusJendelaHost | null {
  const jendelaGame = typeof status === 'object' ? status : null;
  if (!samaDangkal(jendelaGame, ambilKeadaan().jendelaGame)) ubahKeadaan({ jendelaGame });
  return jendelaGame;
}

async function muatStatusJendelaGame(): Promise<StatusJendelaHost | null> {
  const host = ambilHost('game');
  try {
    return host?.status ? simpanStatusJendelaGame(await host.status()) : null;
  } catch {
    // Null here means "could not be read". The status already in the state stays as it was.
    return null;
  }
}

/** True when a window of the game is open afterwards. */
export async function bukaJendelaGame(minta: { game?: string; layar?: Layar; kualitas?: Kualitas } = {}) {
  const host = ambilHost('game');
  if (!host?.buka) {
    tampilkanToast('Jendela game hanya ada di aplikasi Sorvani untuk PC.');
    return false;
  }
  const { id: game, nama } = definisi(minta.game);
  const { layar = layarGame(game), kualitas = kualitasGamePc(game) } = minta;
  const token = tokenJendela();
  let galat: string | undefined;
  try {
    galat = simpanStatusJendelaGame(await host.buka({ game, nama, layar, kualitas, token, srv: asalOverlay() }))?.galat;
  } catch (sebab) {
    const pesan = sebab instanceof Error ? sebab.message : String(sebab);
    const dikenal = ambilMilik(GALAT_JENDELA_GAME, pesan);
    // The read starts for known errors too, so the state catches up with the host; only an unknown
    // error has to wait for its result.
    const dibaca = muatStatusJendelaGame();
    const status = dikenal ? null : await dibaca;
    // An unknown error may still leave this game's window open, and that counts as opened. With
    // another game in the window, or none, the opening has failed.
    if (!status?.terbuka || status.game !== game) {
      tampilkanToast(dikenal ?? 'Jendela game gagal dibuka. Coba lagi sebentar lagi.');
      return false;
    }
    // A message with "ERR_TIMED_OUT" in it yields that code, one without a code yields 'galat'.
    // ERR_ABORTED gives no toast.
    const kode = /ERR_[A-Z0-9_]+/.exec(pesan)?.[0] ?? 'galat';
    if (kode !== 'ERR_ABORTED') galat = kode;
  }
  tokenJendelaTerpakai = token;
  if (galat) tampilkanToast(teksGagalJendela(galat));
  return true;
}

export async function tutupJendelaGame(): Promise<void> {
  const host = ambilHost('game');
  try {
    if (host?.tutup) simpanStatusJendelaGame(await host.tutup());
  } catch {
    // After a failed closing the host is asked again, so the state does not rest on a guess.
    await muatStatusJendelaGame();
  }
}

export const pakaiKesiapanJendela = (id: string) => pakaiKeadaan((keadaan) => statusJendelaGame(keadaan, id));

/** The folder of the game page, for sound previews. */
export function alamatGame(): Promise<string> {
  const asal = asalOverlay();
  const sendiri = asal && `${asal}/game/`;
  // The promise is kept for the life of the page, so the first call settles the address, even
  // where it fell back to `sendiri` because the host gave none or failed.
  alamat ??= (async () => (await ambilHost('game')?.alamat?.(asal)) ?? sendiri)().catch(() => sendiri);
  return alamat;
}

async function bukaUlangJendelaTokenBaru(): Promise<void> {
  const token = ambilKeadaan().me?.tokenJendela;
  if (!token || token === tokenJendelaTerpakai || token === tokenJendelaDicoba) return;
  // Set before the first await, so a second call with the same token returns early while this one
  // is still reading the status.
  tokenJendelaDicoba = token;
  const status = await muatStatusJendelaGame();
  if (!status?.terbuka) return;
  // Layout and quality come from the open window, not from the stored preferences, so the
  // reopening does not apply a choice the user has yet to confirm.
  await bukaJendelaGame({ game: status.game, layar: keLayar(status.layar), kualitas: keKualitas(status.kualitas) });
}

const perluPantauJendela = (keadaan: KeadaanAplikasi) =>
  adalahGameWeb(ambilGameAktif(keadaan)) || adalahGameWeb(keadaan.route.game ?? '') || keadaan.jendelaGame?.terbuka;

/** Follows the host's window for the life of the page, and loads it anew when the account's token changes. */
export function pantauJendelaGame(): void {
  // Call this once per page: the interval and the listener started below are not stopped here.
  if (!adaJendelaGamePc()) return;
  ambilHost('game')?.onStatus?.(simpanStatusJendelaGame);
  void muatStatusJendelaGame();
  setInterval(() => perluPantauJendela(ambilKeadaan()) && muatStatusJendelaGame(), JEDA_PANTAU_JENDELA);
  let token = ambilKeadaan().me?.tokenJendela ?? '';
  let ditangani = 0;
  pantauKeadaan(({ me, jendelaLama }) => {
    // A missing token keeps the last known one. From 'a' to none and back to 'a' is no change;
    // from 'a' to none and then 'b' is one.
    const baru = me?.tokenJendela || token;
    // The first token after an empty start is no change either. Each new nonzero `jendelaLama`
    // asks once, and `bukaUlangJendelaTokenBaru` still declines if the token is already in use.
    const perlu = (token !== '' && baru !== token) || (jendelaLama && jendelaLama !== ditangani);
    token = baru;
    ditangani = jendelaLama || ditangani;
    if (perlu) void bukaUlangJendelaTokenBaru();
  });
}
