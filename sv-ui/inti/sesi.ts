import { kendaliAksi } from '../aksi/kendali';
import { ambilHost } from '../host/desktop';
import { diDesktop } from '../host/deteksi';
import { infoHp, modeHp } from '../host/info-hp';
import { GalatApi, panggilApi, pesanGalat } from './api';
import { bersihkanSesi } from './bersih-akun';
import { periksaCerminSesi } from './cermin';
import { kaitLivePonsel } from './kait-live-ponsel';
import { cariGame, cariGameLuar, kodeSesiGame } from './katalog-game';
import type { AkhirOtomatis, KeadaanAplikasi, OpsiMulaiSesi, PesanAkhir, RingkasLive, SesiLive } from './keadaan';
import { migrasiPerGame, muatUlangAkun } from './masuk';
import { bersihkanRekorCombo } from './pengumuman-live';
import { aturPembacaTiktok } from './relai-tiktok';
import { frasaAlasanAkhir } from './riwayat';
import { generasiAkun, segarkanToken } from './token';
import { ambilKeadaan, naikkanVersiData, pantauKeadaan, pindahRute, tampilkanToast, ubahKeadaan } from './toko';
import { versiAplikasi } from './versi';

/** End reasons that come from the end of the broadcast itself. */
const ALASAN_AKHIR_OTOMATIS = ['tiktok_selesai', 'aplikasi_ditutup_setelah_live'];

// ---------------------------------------------------------------- derived values

/** The catalogue id of a session's game. */
export function gameSesi(sesi: SesiLive, keadaan: KeadaanAplikasi = ambilKeadaan()): string {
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
export function waktuAkhirOtomatis(sesi: SesiLive | null): number {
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

/** What a session record changes in the store. A live with another id starts with empty feeds and a fresh runtime. */
export function ubahanSesi(keadaan: KeadaanAplikasi, sesi: SesiLive | null): Partial<KeadaanAplikasi> {
  let ubahan: Partial<KeadaanAplikasi> = {};
  let rekor = keadaan.rekorCombo;
  if ((sesi?.id ?? '') !== (keadaan.session?.id ?? '')) {
    kendaliAksi.reset();
    ubahan = { combo: null, rekorCombo: null };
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

// ---------------------------------------------------------------- start

/** Starts a live with a game. On the desktop the streamer first confirms the TikTok channel. */
export async function mulaiSesiLive(game = 'royale', opsi: OpsiMulaiSesi = {}): Promise<SesiLive | undefined> {
  const tanyaChannel = !opsi.channelOk && !opsi.handle && opsi.asal !== 'hp';
  if (tanyaChannel && ambilKeadaan().me?.tiktok?.handle) {
    ubahKeadaan({ channelAsk: { game, opsi, at: Date.now() } });
    return undefined;
  }
  kendaliAksi.abort();
  ubahKeadaan({ queuePaused: false });
  return buatSesiLive(game, opsi);
}

export async function buatSesiLive(game: string, opsi: OpsiMulaiSesi = {}): Promise<SesiLive | undefined> {
  const info = cariGame(game);
  if (!info) {
    tampilkanToast(pesanGalat(new GalatApi('game_tidak_dikenal')));
    return undefined;
  }
  if (ambilKeadaan().starting) return undefined;
  const generasi = generasiAkun();
  const kode = kodeSesiGame(info);
  const handle = opsi.handle?.trim().replace(/^@/, '');
  const body = {
    game: kode,
    gameId: info.id,
    ...(kode === 'luar' && { title: info.name }),
    ...(handle && { handle }),
    ...(opsi.channelId !== undefined && { channelId: String(opsi.channelId) }),
    ...(opsi.asal === 'hp' && { asal: 'hp', hp: { versionCode: infoHp.versionCode, versi: versiAplikasi } }),
  };
  ubahKeadaan({ starting: true });
  try {
    const { session } = await panggilApi<{ session: SesiLive }>('/v1/sessions', { method: 'POST', body });
    terapkanSesi(session);
    if (!modeHp) tampilkanToast(teksLiveDimulai(kode === 'luar' ? info.name : '', handle));
    return session;
  } catch (galat) {
    if (generasi === generasiAkun()) tanganiGagalMulai(galat);
    return undefined;
  } finally {
    if (generasi === generasiAkun()) ubahKeadaan({ starting: false });
  }
}

function teksLiveDimulai(gameLuar: string, handle?: string): string {
  return ['Live dimulai', gameLuar, handle && `membaca @${handle}`].filter(Boolean).join(' · ');
}

function tanganiGagalMulai(galat: unknown): void {
  tampilkanToast(pesanGalat(galat));
  const code = galat instanceof GalatApi ? galat.code : '';
  if (code.startsWith('tiktok_belum')) pindahRute('#/g/koneksi/tiktok');
  else if (code.startsWith('roblox_belum')) pindahRute('#/g/koneksi/roblox');
  // The running live comes with the account.
  else if (code === 'sudah_live') muatUlangAkun().catch(() => {});
}

// ---------------------------------------------------------------- end

const akhiriDiLayanan = (id: string) => panggilApi(`/v1/sessions/${encodeURIComponent(id)}/end`, { method: 'POST' });

/**
 * Asks the service to end the live; it closes here when the service says that it has ended. Gives the text of a failure,
 * "" when all went well: the phone shows no toasts while a live runs, so its screens say it themselves.
 */
export async function akhiriSesiLive(): Promise<string> {
  kendaliAksi.reset();
  ubahKeadaan({ mini: false, queue: [] });
  const { session } = ambilKeadaan();
  if (!session) return '';
  const generasi = generasiAkun();
  try {
    await akhiriDiLayanan(session.id);
  } catch (galat) {
    if (generasi !== generasiAkun()) return '';
    if (!(galat instanceof GalatApi) || galat.code !== 'sesi_tidak_ada') {
      const pesan = pesanGalat(galat);
      tampilkanToast(pesan);
      return pesan;
    }
    terapkanSesi(null);
  }
  return '';
}

/** The service's word that a live has ended. */
export function terapkanAkhirSesi({ session: id = '', reason = '', summary }: Omit<PesanAkhir, 't'>): void {
  const { session, perluMasukLagi } = ambilKeadaan();
  const lastEnded = { id, reason, summary };
  if (id && session && session.id !== id) {
    // Late news of the live before this one.
    ubahKeadaan({ lastEnded });
    return;
  }
  kendaliAksi.reset();
  ubahKeadaan({
    session: null,
    live: liveDariSesi(null),
    mini: false,
    combo: null,
    rekorCombo: null,
    queue: [],
    viewers: null,
    lastEnded,
    akhirSampai: 0,
  });
  aturPembacaTiktok(null);
  kabariHostLive(null);
  if (diDesktop) ambilHost('mini')?.(false).catch(() => {});
  if (modeHp) kaitLivePonsel.selesai?.();
  else {
    const frasa = frasaAlasanAkhir(reason);
    const sebab = frasa && frasa !== 'selesai' ? ` (${frasa})` : '';
    tampilkanToast(`Live selesai${sebab}. Laporan ada di Riwayat live.`);
    if (ALASAN_AKHIR_OTOMATIS.includes(reason)) beriTahuAkhirOtomatis();
  }
  naikkanVersiData();
  migrasiPerGame().liveSelesai();
  // Refused again, it now signs the streamer out.
  if (perluMasukLagi) segarkanToken().catch(() => {});
}

function beriTahuAkhirOtomatis(): void {
  try {
    if (Notification.permission === 'denied') return;
    new Notification('Live selesai otomatis', {
      body: 'Live TikTok Anda sudah berakhir, jadi live di Sorvani ikut diakhiri.',
    });
  } catch {}
}

// ---------------------------------------------------------------- while it runs

/** Keeps the live going although the broadcast seems to have ended. */
export async function batalkanAkhirOtomatis(): Promise<{ akhirOtomatis?: AkhirOtomatis } | null> {
  const id = ambilKeadaan().session?.id;
  if (!id) return null;
  const jawaban = await panggilApi<{ akhirOtomatis?: AkhirOtomatis }>(
    `/v1/sessions/${encodeURIComponent(id)}/akhir-otomatis`,
    { method: 'POST', body: { batal: true } },
  );
  ubahKeadaan(({ session }) => {
    if (session?.id !== id) return {};
    const akhirOtomatis = jawaban.akhirOtomatis ?? { ...session.akhirOtomatis, batal: true };
    return { session: { ...session, akhirOtomatis }, akhirSampai: 0 };
  });
  return jawaban;
}

export interface JawabanSambungTiktok {
  dimulai?: boolean;
  alasan?: string;
  cobaLagiDetik?: number;
}

/** Asks for a new connection to the TikTok live, here and at the service. */
export async function sambungUlangTiktok(): Promise<JawabanSambungTiktok> {
  const id = ambilKeadaan().session?.id;
  if (!id) throw new Error('Tidak ada live yang berjalan.');
  await ambilHost('tiktok')
    ?.coba?.()
    .catch(() => {});
  return panggilApi<JawabanSambungTiktok>(`/v1/sessions/${encodeURIComponent(id)}/sambung-tiktok`, { method: 'POST' });
}

declare global {
  /** The desktop host awaits this before it closes the app with a live running. */
  var svAkhiriLive: (() => Promise<void>) | undefined;
}

/** What the desktop host needs of the running live when the streamer closes the app. */
export function mulaiSesiDesktop(): void {
  if (!diDesktop) return;
  ambilHost('tutup')?.onMinta?.(() => ubahKeadaan({ tutupTanya: { at: Date.now(), exe: true } }));
  globalThis.svAkhiriLive = async () => {
    const { session } = ambilKeadaan();
    if (session) await akhiriDiLayanan(session.id).catch(() => {});
  };
}
