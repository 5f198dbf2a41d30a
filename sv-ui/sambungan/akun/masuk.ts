import { diDesktop } from '../../host/deteksi';
import { infoHp, modeHp } from '../../host/info-hp';
import { GalatApi, panggilApi, pesanGalat } from '../../inti/api';
import { lepaskanMilikAkun } from '../../inti/api/milik-akun';
import { kirimPermintaanApi } from '../../inti/api/permintaan';
import {
  adaMasukTersimpan,
  ambilTokenAkses,
  type CatatanToken,
  generasiAkun,
  hapusToken,
  pasangKaitAkun,
  pasangKaitKeluarPaksa,
  pasangKaitLive,
  simpanToken,
} from '../../inti/api/token';
import { versiAplikasi } from '../../inti/dasar/versi';
import { muatSemuaDok } from '../../inti/dokumen';
import { muatPustakaMedia } from '../../inti/dokumen/media';
import { muatDaftarGift } from '../../inti/katalog/gift';
import { muatOverlay } from '../../inti/overlay';
import { pindahRute } from '../../inti/rute/pindah-desktop';
import { ambilKeadaan, tampilkanToast, ubahKeadaan } from '../../inti/toko';
import type { AkunSaya, KeadaanAplikasi } from '../../inti/toko/keadaan';
import { keadaanAwal } from '../../inti/toko/keadaan-awal';
import { pilihSapaan } from '../../teks/sapaan';
import { kabariHostLive, liveDariSesi } from '../live/ikuti-sesi';
import { muatDonasi, muatSetelanRoyale } from '../live/riwayat';
import { hentikanSoket, sambungSoket } from '../soket';
import { aturPembacaTiktok } from '../soket/relai-tiktok';
import { muatUlangAkun } from './catatan-akun';
import { migrasiPerGame } from './migrasi-setelan';

export { versiAplikasi } from '../../inti/dasar/versi';
export { mintaKodeMasuk } from './minta-kode';

/** Which device a sign-in comes from. */
export interface PerangkatMasuk {
  name: string;
  platform: string;
  appVersion: string;
}

function perangkatMasuk(): PerangkatMasuk {
  const appVersion = versiAplikasi;
  if (!modeHp)
    return { name: diDesktop ? 'Aplikasi desktop' : 'Browser', platform: navigator.platform ?? '', appVersion };
  const name = `Aplikasi HP · ${infoHp.model || 'Android'}`.slice(0, 64);
  return { name, platform: infoHp.peramban ? 'web-hp' : 'android', appVersion };
}

// ---------------------------------------------------------------- signing in

/** What a refused sign-in does from now on: outside a live it ends, during one it waits for the live's end. */
export function pasangKaitMasuk(): void {
  pasangKaitKeluarPaksa(() => {
    // A stray call of somebody who is signing in just now must not throw them out.
    const { auth } = ambilKeadaan();
    if (auth === 'in' || auth === 'checking') keluarLokal('Sesi masuk berakhir. Silakan masuk lagi.');
  });
  pasangKaitLive(
    () => ambilKeadaan().session !== null,
    (perluMasukLagi) => ubahKeadaan({ perluMasukLagi }),
  );
  pasangKaitAkun({
    async milik(token) {
      const { me } = ambilKeadaan();
      return !me?.id || (await kirimPermintaanApi<AkunSaya>('/v1/me', { token })).id === me.id;
    },
    berganti() {
      lepaskanAkun();
      void periksaMasuk();
    },
  });
}

/** Decides at the start of the page whether the stored sign-in is still good, and goes on from there. */
export async function periksaMasuk(): Promise<void> {
  pasangKaitMasuk();
  if (!adaMasukTersimpan()) {
    ubahKeadaan({ auth: 'out' });
    return;
  }
  ubahKeadaan({ auth: 'checking' });
  const generasi = generasiAkun();
  try {
    await ambilTokenAkses();
    await muatAkun(false);
  } catch (galat) {
    if (generasi === generasiAkun()) ubahKeadaan(keadaanLuring(galat) ?? { auth: 'out' });
  }
}

/** What the store says when the service could not be reached; null for other failures. */
function keadaanLuring(galat: unknown): Partial<KeadaanAplikasi> | null {
  const putus = galat instanceof GalatApi && (galat.code === 'jaringan' || galat.status >= 500);
  return putus ? { auth: 'offline', bootError: pesanGalat(galat) } : null;
}

export const cobaMasukLagi = (): Promise<void> => periksaMasuk();

export async function verifikasiKodeMasuk(email: string, code: string): Promise<CatatanToken> {
  const body = { email, code, device: perangkatMasuk() };
  const catatan = await panggilApi<'masuk'>('/v1/auth/email/verify', { method: 'POST', auth: false, body });
  simpanToken(catatan);
  try {
    await muatAkun(true);
  } catch (galat) {
    // The code is used up and the sign-in is kept: all that is missing is the account.
    const luring = keadaanLuring(galat);
    if (!luring) throw galat;
    ubahKeadaan(luring);
  }
  return catatan;
}

/** Loads the account and starts all that a signed-in streamer needs. */
async function muatAkun(setelahMasuk = false): Promise<void> {
  const generasi = generasiAkun();
  await muatUlangAkun();
  ubahKeadaan({ auth: 'in', bootError: '' });
  sambungSoket();
  muatSetelanRoyale();
  const { me } = ambilKeadaan();
  const migrasi = migrasiPerGame();
  if (migrasi.perlu(me)) await migrasi.sebelumMuat(me);
  if (generasi !== generasiAkun()) return;
  muatSemuaDok();
  muatOverlay();
  muatDonasi();
  muatDaftarGift();
  muatPustakaMedia().catch(() => {});
  arahkanSetelahMasuk(setelahMasuk);
}

function arahkanSetelahMasuk(setelahMasuk: boolean): void {
  const { route, me } = ambilKeadaan();
  const diLayarMasuk = route.scope === 'masuk';
  if (!setelahMasuk && !diLayarMasuk) return;
  if (!me?.tiktok?.handle && !me?.admin) pindahRute('#/mulai/1');
  else if (diLayarMasuk) pindahRute('#/sv');
}

// ---------------------------------------------------------------- signing out

export async function keluarAkun(): Promise<void> {
  const generasi = generasiAkun();
  // The service closes the sockets of a sign-in that ends; that would pass for an expired one.
  hentikanSoket();
  await panggilApi('/v1/auth/logout', { method: 'POST' }).catch(() => {});
  // Another tab had signed out before, and somebody else in.
  if (generasi !== generasiAkun()) return;
  keluarLokal(pilihSapaan('Anda sudah keluar.', 'Kamu sudah keluar.'));
}

/** Ends what runs for the account, and takes it off the page. */
function lepaskanAkun(): void {
  hentikanSoket();
  aturPembacaTiktok(null);
  kabariHostLive(null);
  kosongkanKeadaan();
  ubahKeadaan({ live: liveDariSesi(null) });
}

export function keluarLokal(pesan = ''): void {
  hapusToken();
  lepaskanAkun();
  ubahKeadaan({ auth: 'out' });
  pindahRute('#/masuk');
  if (pesan) tampilkanToast(pesan);
}

/** What belongs to this device or to everybody; the rest of the store belongs to the account. */
const MILIK_PERANGKAT: readonly (keyof KeadaanAplikasi)[] = [
  'route',
  'theme',
  'railNama',
  'menuKecil',
  'railUrut',
  'railOrder',
  'auth',
  'bootError',
  'net',
  'gameBaru',
  'pengumumanKabar',
  'jendelaGame',
  'dataVersion',
  'obs',
  'obsPasang',
  'gifts',
  'hp',
  'alat',
  'cermin',
  'modeApp',
  'pc',
  'hotkeys',
  'hkOff',
  'wlHotkeys',
  'hkRekam',
  'hkGagal',
  'hpApk',
];

/** Takes everything of the account out of the store and the runtime, so that the next one starts clean. */
export function kosongkanKeadaan(): void {
  lepaskanMilikAkun();
  ubahKeadaan((keadaan) => {
    // Fields that only some accounts have (a game's settings, the media library) end up undefined.
    const kosong = Object.fromEntries(Object.keys(keadaan).map((medan) => [medan, undefined]));
    const tetap = Object.fromEntries(MILIK_PERANGKAT.map((medan) => [medan, keadaan[medan]]));
    return { ...kosong, ...keadaanAwal(), ...tetap };
  });
}
