import { kendaliAksi } from '../../aksi/kendali';
import { ambilHost } from '../../host/desktop';
import { periksaCerminSesi } from '../../inti/cermin';
import { cariGame, cariGameLuar } from '../../inti/katalog/katalog-game';
import { ambilKeadaan, pantauKeadaan, ubahKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi, RingkasLive, SesiLive } from '../../inti/toko/keadaan';
import { bersihkanSesi } from '../akun/bersih-akun';
import { aturPembacaTiktok } from '../soket/relai-tiktok';
import { bersihkanRekorCombo } from './pengumuman-live';

// The session that the service reports, in the store and at the hosts. Starting and ending one is in `sesi.ts`.

// ---------------------------------------------------------------- derived values

/** The catalogue id of a session's game. */
function gameSesi(sesi: SesiLive, keadaan: KeadaanAplikasi = ambilKeadaan()): string {
  const { gameId, gameCode, title } = sesi;
  // The catalogue shows a game that is being played, whoever may pick it.
  const saatMain = { ...keadaan, session: sesi };
  if (gameId && gameId !== gameCode && cariGame(gameId, saatMain)) return gameId;
  if (gameCode === 'luar') return cariGameLuar(title ?? '', saatMain)?.id ?? 'luar';
  return gameCode && cariGame(gameCode, saatMain) ? gameCode : 'royale';
}

export function liveDariSesi(sesi: SesiLive | null, keadaan?: KeadaanAplikasi): RingkasLive {
  if (!sesi) return { on: false, startedAt: 0, game: 'royale' };
  const { id, status, startedAt = 0 } = sesi;
  return { on: true, startedAt, game: gameSesi(sesi, keadaan), status, id };
}

/** When the service will end the live by itself; 0 while it will not. */
function waktuAkhirOtomatis(sesi: SesiLive | null): number {
  const { pada = 0, sisaMs, batal } = sesi?.akhirOtomatis ?? {};
  if (batal || pada <= 0 || typeof sisaMs !== 'number' || !Number.isFinite(sisaMs)) return 0;
  return Date.now() + Math.max(0, sisaMs);
}

// ---------------------------------------------------------------- following the session

function ubahanRekor(lama: KeadaanAplikasi['rekorCombo'], masuk: unknown): Partial<KeadaanAplikasi> {
  const baru = bersihkanRekorCombo(masuk);
  const sama = baru && lama && baru.repeat === lama.repeat && baru.at === lama.at && baru.gift === lama.gift;
  return sama ? {} : { rekorCombo: baru };
}

/** Each message takes its own time to come: only a larger difference is a clock that was set. */
const SELISIH_JAM_MS = 5000;

/** The record with its start by this device's clock, with which the app compares it. */
function denganMulaiDisini(sesi: SesiLive, lama: SesiLive | null): SesiLive {
  if (sesi.lamaMs === undefined) return sesi;
  const startedAt = Date.now() - sesi.lamaMs;
  const dulu = lama?.id === sesi.id ? (lama.startedAt ?? 0) : 0;
  return { ...sesi, startedAt: Math.abs(startedAt - dulu) < SELISIH_JAM_MS ? dulu : startedAt };
}

/** What a session record changes in the store. A live with another id starts with empty feeds and a fresh runtime. */
export function ubahanSesi(keadaan: KeadaanAplikasi, masuk: SesiLive | null): Partial<KeadaanAplikasi> {
  const sesi = masuk && denganMulaiDisini(masuk, keadaan.session);
  let ubahan: Partial<KeadaanAplikasi> = {};
  let rekor = keadaan.rekorCombo;
  if ((sesi?.id ?? '') !== (keadaan.session?.id ?? '')) {
    kendaliAksi.reset();
    ubahan = { combo: null, rekorCombo: null, viewers: null };
    if (sesi) Object.assign(ubahan, { feed: [], logLines: [], warns: [], round: null });
    rekor = null;
  }
  if (sesi && 'rekorCombo' in sesi) Object.assign(ubahan, ubahanRekor(rekor, sesi.rekorCombo));
  return { ...ubahan, session: sesi, live: liveDariSesi(sesi, keadaan), akhirSampai: waktuAkhirOtomatis(sesi) };
}

/** The reader, the desktop host and the mirror windows follow every change of the session. */
export function ikutiSesi(sesi: SesiLive | null): void {
  aturPembacaTiktok(sesi);
  kabariHostLive(sesi);
  periksaCerminSesi(sesi);
}

export function terapkanSesi(masuk: unknown): void {
  const sesi = bersihkanSesi(masuk);
  if (sesi === undefined) return;
  ubahKeadaan((keadaan) => ubahanSesi(keadaan, sesi));
  ikutiSesi(sesi);
}

/** A streamer's own game gets its name only with the actions document, which may come after the session. */
export function pantauGameLuar(): void {
  let games: unknown;
  pantauKeadaan(({ docs, session, live }) => {
    const kini = docs.aksi?.data?.games;
    if (kini === games) return;
    games = kini;
    if (session && live.game === 'luar' && gameSesi(session) !== 'luar') ubahKeadaan({ live: liveDariSesi(session) });
  });
}

let liveDikabarkan = '';

/** Tells the desktop host that a live runs or none does; the same live is told again only when forced. */
export function kabariHostLive(sesi: SesiLive | null, paksa = false): void {
  const host = ambilHost('live');
  const id = sesi?.id ?? '';
  if (!host || (id === liveDikabarkan && !(paksa && id))) return;
  liveDikabarkan = id;
  (sesi ? host.mulai({ sesi: id, game: gameSesi(sesi) }) : host.selesai()).catch(() => {});
}
