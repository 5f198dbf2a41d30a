import { teksSaja } from '../../../sv-game/shared/bersih/saring';
import type { Jawaban } from '../../../sv-game/shared/live/jawaban';
import type { PesanKontrolMasuk } from '../../../sv-game/shared/live/pesan';
import { kendaliAksi } from '../../aksi/kendali';
import { ambilHost } from '../../host/desktop';
import { diDesktop } from '../../host/deteksi';
import { infoHp, modeHp } from '../../host/info-hp';
import { GalatApi, panggilApi, pesanGalat } from '../../inti/api';
import { generasiAkun, segarkanToken } from '../../inti/api/token';
import { versiAplikasi } from '../../inti/dasar/versi';
import { cariGame, kodeSesiGame } from '../../inti/katalog/katalog-game';
import { pindahRute } from '../../inti/rute/pindah-desktop';
import { ambilKeadaan, tampilkanToast, ubahKeadaan } from '../../inti/toko';
import type { AkhirOtomatis, OpsiMulaiSesi, SesiLive } from '../../inti/toko/keadaan';
import { naikkanVersiData } from '../../inti/toko/muat-data';
import { muatUlangAkun } from '../akun/catatan-akun';
import { keluarLokal } from '../akun/masuk';
import { migrasiPerGame } from '../akun/migrasi-setelan';
import { aturPembacaTiktok } from '../soket/relai-tiktok';
import { kabariHostLive, liveDariSesi, terapkanSesi } from './ikuti-sesi';
import { kaitLivePonsel } from './kait-live-ponsel';
import { frasaAlasanAkhir } from './riwayat';

// Starting and ending a live, and what the streamer may ask for while it runs.

/** End reasons that come from the end of the broadcast itself. */
const ALASAN_AKHIR_OTOMATIS = ['tiktok_selesai', 'aplikasi_ditutup_setelah_live'];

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
    const { session } = await panggilApi<'mulaiSesi'>('/v1/sessions', { method: 'POST', body });
    terapkanSesi(session);
    if (!modeHp) tampilkanToast(teksLiveDimulai(kode === 'luar' ? info.name : '', handle));
    return session ?? undefined;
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
      // The sign-in could not be renewed: only a new one can end the live, which goes on at the service.
      if (galat instanceof GalatApi && galat.status === 401) keluarLokal(pesan);
      else tampilkanToast(pesan);
      return pesan;
    }
    terapkanSesi(null);
  }
  return '';
}

/** The service's word that a live has ended. */
export function terapkanAkhirSesi(pesan: PesanKontrolMasuk<'ended'>): void {
  const { session, perluMasukLagi } = ambilKeadaan();
  const [id, reason] = [teksSaja(pesan.session), teksSaja(pesan.reason)];
  const lastEnded = { id, reason, summary: pesan.summary };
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
  const jawaban = await panggilApi<'akhirOtomatis'>(`/v1/sessions/${encodeURIComponent(id)}/akhir-otomatis`, {
    method: 'POST',
    body: { batal: true },
  });
  ubahKeadaan(({ session }) => {
    if (session?.id !== id) return {};
    const akhirOtomatis = jawaban.akhirOtomatis ?? { ...session.akhirOtomatis, batal: true };
    return { session: { ...session, akhirOtomatis }, akhirSampai: 0 };
  });
  return jawaban;
}

export type JawabanSambungTiktok = Partial<Jawaban['sambungTiktok']>;

/** Asks for a new connection to the TikTok live, here and at the service. */
export async function sambungUlangTiktok(): Promise<JawabanSambungTiktok> {
  const id = ambilKeadaan().session?.id;
  if (!id) throw new Error('Tidak ada live yang berjalan.');
  await ambilHost('tiktok')
    ?.coba?.()
    .catch(() => {});
  return panggilApi<'sambungTiktok'>(`/v1/sessions/${encodeURIComponent(id)}/sambung-tiktok`, { method: 'POST' });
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
