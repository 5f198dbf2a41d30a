import { type DonasiAturan, EVENT_MAKS, type EventAturan } from '../../../sv-game/shared/aturan/event';
import type { Tim } from '../../../sv-game/shared/tim';
import { buatId } from '../../inti/dasar/angka';
import { salinDalam } from '../../inti/dasar/banding';
import { barisGiftSama, pasangGiftBaris, pindahBaris, teksGiftDipindah } from '../../inti/model-game/baris-event';
import { ambilDefinisiGame } from '../../inti/model-game/definisi';
import { infoAksiBaris } from '../../inti/model-game/info-aksi';
import { tampilkanToast } from '../../inti/toko';
import type { Gift } from '../../inti/toko/keadaan';
import type { GiftTerpasang } from '../../kit/cari-gift';
import { giftDariPilihan } from '../papan/logika';
import { ambilSetelanGame, ubahSetelanGame } from '../toko';

/** The row whose gift is replaced, or the team whose column gets a new row. */
export type SasaranGift = { id: string } | { gol: Tim };

const idBarisBaru = () => buatId('e');

/** What a row's donation code starts from: as many thousand rupiah as its gift costs coins. */
export const donasiBaris = ({ donasi }: EventAturan, koin: number): DonasiAturan =>
  donasi ?? { on: false, kode: '', harga: Math.max(koin, 1) * 1000 };

/** The gifts of a game's rows with their actions, for the gift picker. */
export const giftDiBaris = (game: string): GiftTerpasang[] =>
  (ambilSetelanGame(game).data?.events ?? []).map((baris) => [baris.pemicu.gift, infoAksiBaris(game, baris).nama]);

/** Tells the streamer when there is no room for another row. */
function cekMuat(jumlah: number): boolean {
  if (jumlah >= EVENT_MAKS) tampilkanToast(`Paling banyak ${EVENT_MAKS} gift. Hapus satu dulu.`);
  return jumlah < EVENT_MAKS;
}

/** A donation runs one row only, so a code is refused while the row of another gift has it. */
export function cekKodeBebas(kode: string, pemakai: string | undefined): boolean {
  if (pemakai !== undefined) tampilkanToast(`Kode #${kode} sudah dipakai ${pemakai || 'gift lain'}. Pilih kode lain.`);
  return pemakai === undefined;
}

/** The edits of one game's gift rows. */
export function operasiBaris(game: string) {
  const barisKini = (): readonly EventAturan[] => ambilSetelanGame(game).data?.events ?? [];
  const ubahEvents = (ubah: (events: EventAturan[]) => EventAturan[]) =>
    ubahSetelanGame((dokumen) => ({ ...dokumen, events: ubah(dokumen.events) }), game);

  const ubah = (id: string, isi: (baris: EventAturan) => Partial<EventAturan>) =>
    ubahEvents((events) => events.map((baris) => (baris.id === id ? { ...baris, ...isi(baris) } : baris)));

  /** A gift stands on one row only: it leaves any other. `kindBaru` is the action of a new row. */
  function pasangGift(gift: Gift, sasaran: SasaranGift, kindBaru?: (tim: Tim, koin: number) => string): void {
    const def = ambilDefinisiGame(game);
    if (!def) return;
    const pemicu = { jenis: 'hadiah' as const, ...giftDariPilihan(gift), dari: 1, sampai: 0 };
    const id = 'id' in sasaran ? sasaran.id : '';
    const lain = barisGiftSama(barisKini(), pemicu, id);
    let buatBaris: (() => EventAturan) | undefined;
    if ('gol' in sasaran) {
      const { judul, bawaan } = def.TIM[sasaran.gol];
      if (lain.some((baris) => def.timBaris(baris) === sasaran.gol)) {
        tampilkanToast(`${gift.name} sudah ada di ${judul}.`);
        return;
      }
      if (!cekMuat(barisKini().length - lain.length)) return;
      const kind = kindBaru?.(sasaran.gol, pemicu.koin) ?? bawaan;
      buatBaris = () => ({ id: idBarisBaru(), on: true, pemicu, aksi: { kind, n: 1 } });
    }
    ubahSetelanGame((dokumen) => pasangGiftBaris(dokumen, pemicu, id, buatBaris), game);
    if (lain.length) tampilkanToast(teksGiftDipindah(gift.name, lain, def.timBaris, def.TIM));
  }

  return {
    ubah,
    ubahAksi: (id: string, isi: Partial<EventAturan['aksi']>) =>
      ubah(id, ({ aksi }) => ({ aksi: { ...aksi, ...isi } })),
    hapus: (id: string) => ubahEvents((events) => events.filter((baris) => baris.id !== id)),
    gandakan(id: string): void {
      if (!cekMuat(barisKini().length)) return;
      // A donation code belongs to one row.
      const salin = (baris: EventAturan) => ({ ...salinDalam(baris), id: idBarisBaru(), donasi: undefined });
      ubahEvents((events) => events.flatMap((baris) => (baris.id === id ? [baris, salin(baris)] : baris)));
    },
    /** Whether the row may have that donation code. */
    kodeBebas: (id: string, kode: string) =>
      cekKodeBebas(kode, barisKini().find((baris) => baris.id !== id && baris.donasi?.kode === kode)?.pemicu.gift),
    pindah: (id: string, tujuan: string, sesudah: boolean) =>
      ubahSetelanGame((dokumen) => pindahBaris(dokumen, id, tujuan, sesudah), game),
    pasangGift,
  };
}
