/*
 * Wraps a dynamic import for each screen in nanti, which hands out a component that can be used
 * like a directly imported one. The optional second argument gives what to draw until the code has
 * arrived. Paths are written out in full because a bundler can split off only what it can read in
 * the import itself.
 */
import { Menunggu, nanti } from '../../kit/nanti';

// Every screen of the phone, each downloaded when it is first opened. The shell picks by route (pilih-layar.tsx).

const kosong = () => null;

/**
 * Both sign-in screens come from one module, so opening the first also brings the code of the
 * second.
 */
export const LayarMasukHp = nanti(async () => (await import('../masuk/layar-masuk')).LayarMasukHp);
export const LayarKodeHp = nanti(async () => (await import('../masuk/layar-masuk')).LayarKodeHp);
export const LayarTiktokHp = nanti(async () => (await import('../masuk/layar-mulai')).LayarTiktokHp);
export const LayarSiapHp = nanti(async () => (await import('../masuk/layar-mulai')).LayarSiapHp);

export const LayarBerandaHp = nanti(async () => (await import('../beranda/layar-beranda')).LayarBerandaHp);
/**
 * The menu lies over the home screen, so nothing is drawn while it loads rather than a waiting
 * screen covering it.
 */
export const MenuLainnya = nanti(async () => (await import('../lainnya/layar-lainnya')).MenuLainnya, kosong);
export const LayarSedangLive = nanti(async () => (await import('../sedang-live/sedang-live')).LayarSedangLive);
export const LayarKabar = nanti(async () => (await import('../kabar/layar-kabar')).LayarKabar);
/** The bell in every header. */
export const TombolKabar = nanti(async () => (await import('../kabar/lonceng')).TombolKabar, kosong);

/**
 * These three share a module, so going from the list to a game's details needs no further
 * download.
 */
export const LayarGameHp = nanti(async () => (await import('../game/layar-game')).LayarGameHp);
export const LayarRincianGame = nanti(async () => (await import('../game/layar-game')).LayarRincianGame);
export const LayarGameDuaPanel = nanti(async () => (await import('../game/layar-game')).LayarGameDuaPanel);
export const LayarAturAksiHp = nanti(async () => (await import('../atur/layar-atur')).LayarAturAksiHp);

/**
 * The shell mounts this page behind other screens too. In the background it draws nothing while
 * loading; in front it shows the usual waiting view, which gets the remaining props without latar.
 */
export const HalamanLive = nanti(
  async () => (await import('../live/layar-live')).HalamanLive,
  ({ latar, ...keadaan }) => (latar ? null : Menunggu(keadaan)),
);
export const RuteSelesai = nanti(async () => (await import('../laporan/selesai/layar-selesai')).RuteSelesai);
export const LayarRincianLive = nanti(async () => (await import('../laporan/selesai/layar-selesai')).LayarRincianLive);
export const LayarRiwayat = nanti(async () => (await import('../laporan/riwayat/layar-riwayat')).LayarRiwayat);
export const LayarPeringkat = nanti(async () => (await import('../laporan/peringkat/layar-peringkat')).LayarPeringkat);
export const LayarStatistik = nanti(async () => (await import('../laporan/statistik/layar-statistik')).LayarStatistik);

export const LayarModerasi = nanti(async () => (await import('../moderasi/layar-moderasi')).LayarModerasi);
export const LayarBacaan = nanti(async () => (await import('../bacaan/layar-bacaan')).LayarBacaan);
export const LayarAkun = nanti(async () => (await import('../akun/layar-akun')).LayarAkun);
export const LayarBantuan = nanti(async () => (await import('../akun/layar-bantuan')).LayarBantuan);
