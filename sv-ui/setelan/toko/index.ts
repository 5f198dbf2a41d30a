import type { SetelanJoin } from '../../../sv-game/shared/aturan/event';
import { samaIsi } from '../../inti/dasar/banding';
import {
  adalahGameWeb,
  ambilDefinisiGame,
  DEFINISI_GAME,
  type IdGameWeb,
  type SetelanDari,
} from '../../inti/model-game/definisi';
import { selaraskanPanduan } from '../../inti/overlay/panel/isi-panel-aksi';
import { tampilkanToast } from '../../inti/toko';
import type { KeadaanAplikasi, KeadaanSetelanGame } from '../../inti/toko/keadaan';
import type { Simpanan } from '../../inti/toko/simpanan';
import { ambilEntriGame, buatDokumenGame, pakaiDokumenGame } from './dokumen-game';

// The settings document of each web game. Every call names its game, so that a field that commits late cannot reach the
// page that has opened meanwhile.

const DOKUMEN = new Map<string, Simpanan<unknown>>(
  Object.entries(DEFINISI_GAME).map(([id, { clean, nama }]) => [
    id,
    buatDokumenGame<unknown>(id, clean, {
      teksGagal: `Setelan ${nama} gagal disimpan`,
      jeda: 400,
      setelah: id === 'tanjakan' ? selaraskanPanduan : undefined,
    }),
  ]),
);

export const ambilSetelanGame = <Id extends string>(id: Id, keadaan?: KeadaanAplikasi) =>
  ambilEntriGame<SetelanDari<Id>>(adalahGameWeb(id) ? id : '', keadaan);

/** The game's document, from the service unless it is there already; null when that fails or the game has none. */
export async function muatSetelanGame<Id extends string>(id: Id, paksa = false): Promise<SetelanDari<Id> | null> {
  if (paksa || !ambilSetelanGame(id).data) await DOKUMEN.get(id)?.().muat();
  return ambilSetelanGame(id).data;
}

/** The edit gets a copy of its own and returns the new document. It is dropped while none is loaded. */
export const ubahSetelanGame = <Id extends string>(
  ubah: (dokumen: SetelanDari<NoInfer<Id>>) => SetelanDari<NoInfer<Id>>,
  id: Id,
): void =>
  DOKUMEN.get(id)?.().ubah((dokumen) => {
    const baru = ubah(dokumen as SetelanDari<Id>) ?? dokumen;
    return DEFINISI_GAME[id as IdGameWeb].clean(baru);
  });

export const ubahAturan = <Id extends string>(isi: Partial<SetelanDari<NoInfer<Id>>['aturan']>, id: Id): void =>
  ubahSetelanGame<string>((dokumen) => ({ ...dokumen, aturan: { ...dokumen.aturan, ...isi } }), id);

/** The edit changes the join block in place. */
export const ubahJoin = (ubah: (join: SetelanJoin) => void, id: string): void =>
  ubahSetelanGame((dokumen) => {
    ubah(dokumen.join);
    return dokumen;
  }, id);

/** The game's entry for a screen, which loads a document that is missing. */
export const pakaiSetelanGame = <Id extends string>(id: Id): KeadaanSetelanGame<SetelanDari<Id>> =>
  pakaiDokumenGame(adalahGameWeb(id) ? id : '', DOKUMEN.get(id) as Simpanan<SetelanDari<Id>> | undefined);

// ---------------------------------------------------------------- defaults

type Banding = { readonly events: unknown; readonly aturan: object };

/** Choosing a view or a version changes no rule. The overlay belongs to the version, so the two stay together. */
const KUNCI_TAMPILAN = ['tampilan', 'tampilanPilih', 'versi', 'versiPilih'];

const saringAturan = (aturan: object, tampilan: boolean) =>
  Object.fromEntries(Object.entries(aturan).filter(([kunci]) => KUNCI_TAMPILAN.includes(kunci) === tampilan));

const yangDibanding = ({ events, aturan }: Banding) => [events, saringAturan(aturan, false)];

/** Gift rules and rules are still the game's own; the join block does not count. */
export function samaDenganBawaan(dokumen: Banding | null | undefined, id: string): boolean {
  const bawaan = ambilDefinisiGame(id)?.setelanBawaan();
  return Boolean(dokumen && bawaan && samaIsi(yangDibanding(dokumen), yangDibanding(bawaan)));
}

/** Back to the game's own settings, but for the overlay, the board and the chosen view. */
export function kembalikanBawaan(id: string): void {
  const bawaan = ambilDefinisiGame(id)?.setelanBawaan();
  if (!bawaan || !ambilSetelanGame(id).data) return;
  ubahSetelanGame(
    ({ overlay, papan = bawaan.papan, aturan }) => ({
      ...bawaan,
      overlay,
      papan,
      aturan: { ...bawaan.aturan, ...saringAturan(aturan, true) },
    }),
    id,
  );
  tampilkanToast('Aksi & event dan aturan main kembali ke bawaan Sorvani.');
}
