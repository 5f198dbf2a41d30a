import type { Medan } from '../bersih/bentuk';
import { adalahRekam, ambilMilik, keRekam } from '../bersih/saring';
import { DAFTAR_TIM, type Tim } from '../tim';
import type { EventAturan, KindTim, SetelanJoin } from './event';
import { cleanPapan, type PapanGift, papanBawaan, papanDariEvents } from './papan-gift';

/** The settings of a game whose gift rules follow from its board. */
export interface DokumenPapan<A, O> {
  format: 1;
  papan: PapanGift;
  /** Always made from `papan`: an edit of the rules goes through the board. */
  events: EventAturan[];
  aturan: A;
  join: SetelanJoin;
  overlay: O;
}

export interface OpsiDokumenPapan<A, O> {
  AKSI: Readonly<Record<string, { readonly koin: number }>>;
  /** Per team the kind of each of the board's ten tiers. */
  KIND_TINGKAT: KindTim;
  timBaris(aturan: Pick<EventAturan, 'aksi'>): Tim;
  aturan: Medan<A>;
  join: Medan<SetelanJoin>;
  overlay: Medan<O>;
}

/** The cleaner of such a document, and the two ways between its board and its gift rules. */
export function buatDokumenPapan<A, O>(opsi: OpsiDokumenPapan<A, O>) {
  /** One rule a gift of the board, team by team and tier by tier. */
  const eventDariPapan = (papan: PapanGift): EventAturan[] =>
    DAFTAR_TIM.flatMap((tim) =>
      papan.gift[tim].flatMap((sel, i) =>
        sel.map(
          ({ gift, giftId, img, koin }): EventAturan => ({
            id: `p-${tim}-${i + 1}`,
            on: true,
            pemicu: { jenis: 'hadiah', gift, giftId, img, koin: koin || 0, dari: 1, sampai: 0 },
            aksi: { kind: opsi.KIND_TINGKAT[tim][i], n: 1 },
          }),
        ),
      ),
    );

  /** The board of a document from before there were boards. */
  const papanLama = (events: readonly EventAturan[]): PapanGift =>
    papanDariEvents(events, { timDari: opsi.timBaris, koinKind: (kind) => ambilMilik(opsi.AKSI, kind)?.koin });

  function bacaPapan({ papan, events }: Record<string, unknown>): PapanGift {
    if (adalahRekam(papan)) return cleanPapan(papan);
    return Array.isArray(events) ? papanLama(events) : papanBawaan();
  }

  function bersihkan(masuk?: unknown): DokumenPapan<A, O> {
    const dokumen = keRekam(masuk);
    const papan = bacaPapan(dokumen);
    return {
      format: 1,
      papan,
      events: eventDariPapan(papan),
      aturan: opsi.aturan(dokumen.aturan),
      join: opsi.join(dokumen.join),
      overlay: opsi.overlay(dokumen.overlay),
    };
  }

  return { eventDariPapan, papanLama, bersihkan, bawaan: () => bersihkan() };
}
