import { useEffect, useMemo, useSyncExternalStore } from 'react';
import { createStore } from 'zustand/vanilla';
import type { MusikRoblox } from '../../../sv-game/shared/roblox';
import { pasangMusikPc } from '../../hp/roblox/musik-pc';
import { panggilApi, pesanGalat } from '../../inti/api';
import { generasiAkun } from '../../inti/api/token';
import { pakaiKeadaan } from '../../inti/toko';
import { selesaiTersimpan, tanganiBelumTersimpan } from '../../inti/toko/simpan-ulang';
import { versiSetelan } from '../toko';

// The settings document of a game in Roblox lives in the page that shows it, and every change is saved whole.

interface Dokumen {
  aturan: object & { musik?: MusikRoblox };
}

interface ModulDokumen<D> {
  readonly GAME: string;
  clean(masuk?: unknown): D;
}

/** Takes the change, not its result: it is applied to the newest document, however long its control has waited. */
export type Simpan<D> = (ubah: (kini: D) => object) => void;

interface KeadaanDokumen<D> {
  data: D | null;
  /** Why the load failed. */
  galat: string;
  status: '' | 'menyimpan' | 'tersimpan' | 'gagal';
}

export type SetelanHalaman<D> = KeadaanDokumen<D> & { simpan: Simpan<D> };

/** Per game, the end of its last save, on whichever page that was made. */
const simpanTerakhir = new Map<string, Promise<void>>();

/** One page's copy of one game's document. */
export function buatDokumenRoblox<D extends Dokumen>({ GAME, clean }: ModulDokumen<D>) {
  const toko = createStore<KeadaanDokumen<D>>(() => ({ data: null, galat: '', status: '' }));
  const jalur = `/v1/games/${GAME}/settings`;
  const akun = generasiAkun();
  let ubahan = 0;

  /** Also after the saves that queue up while it waits: its answer would take their changes out of the next one. */
  async function muat(): Promise<void> {
    let ditunggu: Promise<void> | undefined;
    while (simpanTerakhir.get(GAME) !== ditunggu) {
      ditunggu = simpanTerakhir.get(GAME);
      await ditunggu;
    }
    if (akun === generasiAkun()) await ambil();
  }

  async function ambil(): Promise<void> {
    const ini = ubahan;
    try {
      const { settings } = await panggilApi(jalur);
      if (ini === ubahan && toko.getState().status !== 'gagal') toko.setState({ data: clean(settings), galat: '' });
    } catch (galat) {
      toko.setState({ galat: pesanGalat(galat) || 'gagal' });
    }
  }

  async function kirim(settings: object, ini: number): Promise<void> {
    try {
      const jawaban = await panggilApi(jalur, { method: 'PUT', body: { settings } });
      selesaiTersimpan(jalur);
      if (ini !== ubahan) return;
      const data = clean(jawaban.settings ?? settings);
      toko.setState({ data, status: 'tersimpan' });
      if (data.aturan.musik) pasangMusikPc(GAME, data.aturan.musik);
    } catch (galat) {
      // A newer save carries this change too.
      if (ini !== ubahan || akun !== generasiAkun()) return;
      toko.setState({ status: 'gagal' });
      tanganiBelumTersimpan(jalur, 'Gagal menyimpan', galat, () => {
        // A newer edit has a save of its own.
        if (ini === ubahan) antreSimpan(settings, ini);
      });
    }
  }

  /** Of two saves that travel together the older could arrive last. */
  function antreSimpan(settings: object, ini: number): void {
    const sebelum = simpanTerakhir.get(GAME);
    async function giliran() {
      await sebelum;
      if (akun === generasiAkun()) await kirim(settings, ini);
    }
    simpanTerakhir.set(GAME, giliran());
  }

  const simpan: Simpan<D> = (ubah) => {
    const { data } = toko.getState();
    if (!data) return;
    const settings = ubah(data);
    const ini = ++ubahan;
    toko.setState({ data: clean(settings), status: 'menyimpan' });
    antreSimpan(settings, ini);
  };

  return { keadaan: toko.getState, pantau: toko.subscribe, muat, simpan };
}

/** Another game gets a copy of its own, so nothing of the one before shows or is saved under it. */
export function pakaiSetelanRoblox<D extends Dokumen>(modul: ModulDokumen<D>): SetelanHalaman<D> {
  const { keadaan, pantau, muat, simpan } = useMemo(() => buatDokumenRoblox(modul), [modul]);
  const versi = pakaiKeadaan(versiSetelan);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another device may have changed the document.
  useEffect(() => void muat(), [muat, versi]);
  return { ...useSyncExternalStore(pantau, keadaan), simpan };
}
