/*
 * Wraps the dynamic import of nearly every screen in `nanti` and exports the result under the
 * screen's own name, so that the routing code can use it like an ordinary component. Each loader
 * takes one named export out of its module. Where a second argument is given, it is the component
 * that stands in until the module has arrived.
 */
import type { ComponentType } from 'react';
import type { TabAturGame } from '../inti/rute';
import { LayarBelumAda } from './layar-belum-ada';
import { Menunggu, nanti } from './nanti';

// Every screen of the phone, each downloaded when it is first opened. The shell picks by route (pilih-layar.tsx).

const kosong = () => null;

/**
 * Both sign-in screens come from one module, and repeated imports of a module give the same
 * instance, so going from one to the other needs no second download.
 */
export const LayarMasukHp = nanti(async () => (await import('./masuk/layar-masuk')).LayarMasukHp);
export const LayarKodeHp = nanti(async () => (await import('./masuk/layar-masuk')).LayarKodeHp);
export const LayarTiktokHp = nanti(async () => (await import('./masuk/layar-mulai')).LayarTiktokHp);
export const LayarSiapHp = nanti(async () => (await import('./masuk/layar-mulai')).LayarSiapHp);

export const LayarBerandaHp = nanti(async () => (await import('./beranda/layar-beranda')).LayarBerandaHp);
/**
 * Draws nothing while it loads, since the home screen already stands beneath the menu.
 */
export const MenuLainnya = nanti(async () => (await import('./layar-lainnya')).MenuLainnya, kosong);
export const LayarSedangLive = nanti(async () => (await import('./sedang-live')).LayarSedangLive);
export const LayarKabar = nanti(async () => (await import('./kabar/layar-kabar')).LayarKabar);
/** The bell in every header. */
export const TombolKabar = nanti(async () => (await import('./kabar/lonceng')).TombolKabar, kosong);

/**
 * The list, the detail and the two-panel screen share a module, so a change of layout or a step
 * into a detail finds the code already there.
 */
export const LayarGameHp = nanti(async () => (await import('./layar-game')).LayarGameHp);
export const LayarRincianGame = nanti(async () => (await import('./layar-game')).LayarRincianGame);
export const LayarGameDuaPanel = nanti(async () => (await import('./layar-game')).LayarGameDuaPanel);
/** A game's settings, by tab: the games' settings screens go here. */
export const LayarAturAksiHp: ComponentType<{ id: string; tab: TabAturGame }> = LayarBelumAda;

export const HalamanLive = nanti(
  async () => (await import('./live/layar-live')).HalamanLive,
  ({ latar, ...keadaan }) => (latar ? null : Menunggu(keadaan)),
);
export const RuteSelesai = nanti(async () => (await import('./laporan/layar-selesai')).RuteSelesai);
export const LayarRincianLive = nanti(async () => (await import('./laporan/layar-selesai')).LayarRincianLive);
export const LayarRiwayat = nanti(async () => (await import('./laporan/layar-riwayat')).LayarRiwayat);
export const LayarPeringkat = nanti(async () => (await import('./laporan/layar-peringkat')).LayarPeringkat);
export const LayarStatistik = nanti(async () => (await import('./laporan/layar-statistik')).LayarStatistik);

export const LayarModerasi = nanti(async () => (await import('./layar-moderasi')).LayarModerasi);
export const LayarBacaan = nanti(async () => (await import('./layar-bacaan')).LayarBacaan);
export const LayarAkun = nanti(async () => (await import('./akun/layar-akun')).LayarAkun);
export const LayarBantuan = nanti(async () => (await import('./akun/layar-bantuan')).LayarBantuan);
