import type { MusikRoblox } from '../../../sv-game/shared/roblox';
import type { KeadaanSimpan } from '../../inti/toko/keadaan';
import type { Simpanan } from '../../inti/toko/simpanan';
import { buatDokumenGame, pakaiDokumenGame } from '../toko/dokumen-game';

// The settings document of a game in Roblox is saved with every change.

interface Dokumen {
  aturan: object & { musik?: MusikRoblox };
}

interface ModulDokumen<D> {
  readonly GAME: string;
  clean(masuk?: unknown): D;
}

/** Takes the change, not its result: it is applied to the newest document, however long its control has waited. */
export type Simpan<D> = (ubah: (kini: D) => object) => void;

export interface SetelanHalaman<D> {
  data: D | null;
  /** Why the load failed. */
  galat: string;
  status: KeadaanSimpan;
  simpan: Simpan<D>;
}

const perGame = new Map<string, unknown>();

/** All pages of a game share one copy. */
export function dokumenRoblox<D extends Dokumen>({ GAME, clean }: ModulDokumen<D>): Simpanan<D> {
  const dokumen =
    (perGame.get(GAME) as Simpanan<D> | undefined) ??
    buatDokumenGame(GAME, clean, { teksGagal: 'Gagal menyimpan', jeda: 0 });
  perGame.set(GAME, dokumen);
  return dokumen;
}

export function pakaiSetelanRoblox<D extends Dokumen>(modul: ModulDokumen<D>): SetelanHalaman<D> {
  const dokumen = dokumenRoblox(modul);
  const { data, error, simpan } = pakaiDokumenGame(modul.GAME, dokumen);
  return {
    data,
    galat: error,
    status: simpan,
    simpan: (ubah) => dokumen().ubah((kini) => modul.clean(ubah(kini))),
  };
}
