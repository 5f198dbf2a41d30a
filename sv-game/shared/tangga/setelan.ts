import type { EventAturan } from '../aturan/event';
import { cleanPapan, giftUtama, type PapanGift, papanBawaan, papanDariEvents } from '../aturan/papan-gift';
import { adalahRekam, keRekam } from '../bersih/saring';
import type { Tim } from '../tim';
import { AKSI_TANGGA } from './aksi';
import { bersihkanJoinTangga, type JoinTangga } from './aksi-gratis';
import { type AturanTangga, cleanAturanTangga } from './aturan';
import { aturanEventTangga } from './aturan-event';
import { ACARA_CADANGAN_TANGGA, ADMIN_BERLAKU } from './bawaan';
import { cleanOverlayTangga, type OverlayTangga } from './overlay';

/** Everything that a streamer sets for the game. */
export interface SetelanTangga {
  format: 1;
  /** Which gift runs which action in the classic version. */
  events: EventAturan[];
  /** The same for the melayang version: the gift in a team's tier runs that tier's action. */
  papan: PapanGift;
  aturan: AturanTangga;
  join: JoinTangga;
  overlay: OverlayTangga;
}

/** A document that may never have had a board. */
export type DokumenTangga = Pick<SetelanTangga, 'events' | 'aturan' | 'join'> & { papan?: PapanGift };

/** A streamer who has gift rules of his own but never saved a board finds his gifts on it. */
function bersihkanPapan(papan: unknown, eventsSendiri: readonly EventAturan[] | null): PapanGift {
  if (adalahRekam(papan) || Array.isArray(papan)) return cleanPapan(papan);
  if (!eventsSendiri) return papanBawaan();
  return papanDariEvents(eventsSendiri, {
    timDari: aturanEventTangga.timBaris,
    koinKind: (kind) => AKSI_TANGGA[kind]?.koin,
  });
}

export function cleanTangga(masuk: unknown): SetelanTangga {
  const dokumen = keRekam(masuk);
  const punyaEvents = dokumen.format === 1 && Array.isArray(dokumen.events);
  const eventsBawaan = ADMIN_BERLAKU?.events ?? ACARA_CADANGAN_TANGGA;
  const events = aturanEventTangga.cleanEvents(punyaEvents ? dokumen.events : eventsBawaan);
  return {
    format: 1,
    events,
    papan: bersihkanPapan(dokumen.papan, punyaEvents ? events : null),
    aturan: cleanAturanTangga(dokumen.aturan),
    join: bersihkanJoinTangga(adalahRekam(dokumen.join) ? dokumen.join : ADMIN_BERLAKU?.join),
    overlay: cleanOverlayTangga(dokumen.overlay || ADMIN_BERLAKU?.overlayGame),
  };
}

export const setelanTanggaBawaan = (): SetelanTangga => cleanTangga({});

/** The gift that the join strip names for a team; its name is "" when there is none. */
export function giftUtamaTangga(dokumen: DokumenTangga, tim: Tim): { gift: string; giftId: number; img?: string } {
  const dariPapan = dokumen.aturan.versi === 'melayang' && dokumen.papan;
  return dariPapan ? giftUtama(dokumen.papan, tim) : aturanEventTangga.giftUtama(dokumen, tim);
}
