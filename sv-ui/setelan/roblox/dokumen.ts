import { useEffect, useMemo, useSyncExternalStore } from 'react';
import { createStore } from 'zustand/vanilla';
import type { MusikRoblox } from '../../../sv-game/shared/roblox';
import { pasangMusikPc } from '../../hp/roblox/musik-pc';
import { panggilApi, pesanGalat } from '../../inti/api';
import { generasiAkun } from '../../inti/api/token';
import { pakaiKeadaan } from '../../inti/toko';
import { masihTertunda, selesaiTersimpan, tanganiBelumTersimpan } from '../../inti/toko/simpan-ulang';
import { versiSetelan } from '../toko';

// The settings document of a game in Roblox is saved whole with every change.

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

function buatDokumenRoblox<D extends Dokumen>({ GAME, clean }: ModulDokumen<D>) {
  const toko = createStore<KeadaanDokumen<D>>(() => ({ data: null, galat: '', status: '' }));
  const jalur = `/v1/games/${GAME}/settings`;
  const akun = generasiAkun();
  let ubahan = 0;
  /** One save at a time: of two that travel together the older could arrive last. */
  let rantai = Promise.resolve();

  /** A page that opens goes on with what is not saved yet; anything else another device may have changed. */
  function buka(): void {
    if (toko.getState().status === 'menyimpan' || masihTertunda(jalur)) return;
    toko.setState({ data: null, galat: '', status: '' });
  }

  /** Also after the saves that queue up while it waits: its answer would take their changes out of the next one. */
  async function muat(): Promise<void> {
    let ditunggu: Promise<void> | undefined;
    while (rantai !== ditunggu) {
      ditunggu = rantai;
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
    if (akun !== generasiAkun()) return;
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

  function antreSimpan(settings: object, ini: number): void {
    rantai = rantai.then(() => kirim(settings, ini));
  }

  const simpan: Simpan<D> = (ubah) => {
    const { data } = toko.getState();
    if (!data) return;
    const settings = ubah(data);
    const ini = ++ubahan;
    toko.setState({ data: clean(settings), status: 'menyimpan' });
    antreSimpan(settings, ini);
  };

  return { akun, keadaan: toko.getState, pantau: toko.subscribe, buka, muat, simpan };
}

type DokumenRoblox<D extends Dokumen> = ReturnType<typeof buatDokumenRoblox<D>>;

const perGame = new Map<string, unknown>();

/** All pages of a game share one copy: with one each, an edit on the next page would undo what is not saved yet. */
export function dokumenRoblox<D extends Dokumen>(modul: ModulDokumen<D>): DokumenRoblox<D> {
  let dokumen = perGame.get(modul.GAME) as DokumenRoblox<D> | undefined;
  if (dokumen?.akun !== generasiAkun()) {
    dokumen = buatDokumenRoblox(modul);
    perGame.set(modul.GAME, dokumen);
  }
  return dokumen;
}

export function pakaiSetelanRoblox<D extends Dokumen>(modul: ModulDokumen<D>): SetelanHalaman<D> {
  const { keadaan, pantau, buka, muat, simpan } = useMemo(() => dokumenRoblox(modul), [modul]);
  const versi = pakaiKeadaan(versiSetelan);
  useEffect(buka, [buka]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another device may have changed the document.
  useEffect(() => void muat(), [muat, versi]);
  return { ...useSyncExternalStore(pantau, keadaan), simpan };
}
