import type { ComponentType } from 'react';
import type { TabAturGame } from '../inti/rute';
import { MemuatHp } from '../kit/hp';
import { LayarBelumAda } from './layar-belum-ada';
import { nanti } from './nanti';

// Every screen of the phone, each downloaded when it is first opened. The shell picks by route (cangkang.tsx).

/** Files that are not there are left out, and their screens say so. */
const BERKAS = import.meta.glob<Record<string, ComponentType>>([
  './masuk/layar-masuk.tsx',
  './masuk/layar-mulai.tsx',
  './beranda/layar-beranda.tsx',
  './beranda/kisi-fitur.tsx',
  './layar-lainnya.tsx',
  './layar-game.tsx',
  './atur/layar-atur.tsx',
  './live/layar-live.tsx',
  './sedang-live.tsx',
  './kabar/layar-kabar.tsx',
  './kabar/lonceng.tsx',
  './laporan/layar-selesai.tsx',
  './laporan/layar-riwayat.tsx',
  './laporan/layar-peringkat.tsx',
  './laporan/layar-statistik.tsx',
  './layar-moderasi.tsx',
  './layar-bacaan.tsx',
  './akun/layar-akun.tsx',
  './akun/layar-bantuan.tsx',
]);

const kosong = () => null;

function layar<Props extends object = object>(
  berkas: string,
  nama: string,
  Tunggu?: ComponentType<Props>,
  belumAda: ComponentType = LayarBelumAda,
): ComponentType<Props> {
  return nanti(async () => {
    const modul = await BERKAS[berkas]?.();
    return (modul?.[nama] ?? belumAda) as ComponentType<Props>;
  }, Tunggu);
}

export const LayarMasukHp = layar('./masuk/layar-masuk.tsx', 'LayarMasukHp');
export const LayarKodeHp = layar('./masuk/layar-masuk.tsx', 'LayarKodeHp');
export const LayarTiktokHp = layar('./masuk/layar-mulai.tsx', 'LayarTiktokHp');
export const LayarSiapHp = layar('./masuk/layar-mulai.tsx', 'LayarSiapHp');

export const LayarBerandaHp = layar<{ fokus?: 'mulai' | '' }>('./beranda/layar-beranda.tsx', 'LayarBerandaHp');
export const LembarOverlayHp = layar<{ gameId: string; onTutup: () => void }>(
  './beranda/kisi-fitur.tsx',
  'LembarOverlayHp',
  kosong,
);
export const MenuLainnya = layar('./layar-lainnya.tsx', 'MenuLainnya', kosong);
export const LayarSedangLive = layar('./sedang-live.tsx', 'LayarSedangLive');
export const LayarKabar = layar('./kabar/layar-kabar.tsx', 'LayarKabar');

export const LayarGameHp = layar('./layar-game.tsx', 'LayarGameHp');
export const LayarRincianGame = layar<{ id: string }>('./layar-game.tsx', 'LayarRincianGame');
export const LayarGameDuaPanel = layar<{ id?: string }>('./layar-game.tsx', 'LayarGameDuaPanel');
/** A game's settings, by tab. */
export const LayarAturAksiHp = layar<{ id: string; tab: TabAturGame }>('./atur/layar-atur.tsx', 'LayarAturAksiHp');

export const HalamanLive = layar<{ latar?: boolean }>('./live/layar-live.tsx', 'HalamanLive', ({ latar }) =>
  latar ? null : MemuatHp({}),
);
export const RuteSelesai = layar<{ id: string; rinci?: boolean }>('./laporan/layar-selesai.tsx', 'RuteSelesai');
export const LayarRincianLive = layar<{ id: string }>('./laporan/layar-selesai.tsx', 'LayarRincianLive');
export const LayarRiwayat = layar<{ id?: string; duaPanel?: boolean }>('./laporan/layar-riwayat.tsx', 'LayarRiwayat');
export const LayarPeringkat = layar('./laporan/layar-peringkat.tsx', 'LayarPeringkat');
export const LayarStatistik = layar('./laporan/layar-statistik.tsx', 'LayarStatistik');

export const LayarModerasi = layar('./layar-moderasi.tsx', 'LayarModerasi');
export const LayarBacaan = layar('./layar-bacaan.tsx', 'LayarBacaan');
export const LayarAkun = layar('./akun/layar-akun.tsx', 'LayarAkun');
export const LayarBantuan = layar('./akun/layar-bantuan.tsx', 'LayarBantuan');

/** The bell in every header. */
export const TombolKabar = layar('./kabar/lonceng.tsx', 'TombolKabar', kosong, kosong);

type Kabar = { muatKabarPublik(opsi: { pengumuman: boolean }): Promise<void> };
const KABAR = import.meta.glob<Kabar>('./kabar/index.ts');

/** New games and the announcement. */
export const muatKabarPublik: Kabar['muatKabarPublik'] = async (opsi) =>
  (await KABAR['./kabar/index.ts']?.())?.muatKabarPublik(opsi);
