import type { BarisPanduan, EventAturan, SetelanJoin } from '../aturan/event';
import { adalahRekam, keRekam } from '../bersih/saring';
import { meterDariKoin } from '../dua-kubu';
import { ikutKoin, teksMeter } from '../lomba/aksi';
import { buatAturanEventLomba } from '../lomba/event';
import { FORMAT } from '../lomba/tetapan';
import { periksaDurasiDorong, periksaKatalog, periksaKurvaKoin } from '../lomba/validasi';
import { AKSI } from './aksi';
import { type AturanKualibelanga, cleanAturan, cleanOverlay, type OverlayKualibelanga } from './aturan';
import { ATURAN_BAWAAN, EVENTS_BAWAAN, KONFIG_BERLAKU } from './bawaan';

export interface SetelanKualibelanga {
  format: typeof FORMAT;
  events: EventAturan[];
  aturan: AturanKualibelanga;
  join: SetelanJoin;
  overlay: OverlayKualibelanga;
}

/** The game's gift rules and join block, as one record for the service and the settings cards. */
export const ATURAN_EVENT = buatAturanEventLomba<SetelanKualibelanga>({
  AKSI,
  kata: { maju: 'kuali', mundur: 'belanga' },
});
export const {
  JOIN_BAWAAN,
  aksiDipakai,
  cleanEvent,
  cleanJoin,
  efekAksi,
  eventsUntukGift,
  giftUtama,
  hitungKode,
  kodeDonasi,
  kodeDonasiAktif,
  pecahTangga,
  rpSingkat,
  timBaris,
} = ATURAN_EVENT;

/** A document of another format keeps all but its gift rules. */
export function cleanKualiBelanga(masuk?: unknown): SetelanKualibelanga {
  const { format, events, aturan, join, overlay } = keRekam(masuk);
  return {
    format: FORMAT,
    events: ATURAN_EVENT.cleanEvents(format === FORMAT && Array.isArray(events) ? events : EVENTS_BAWAAN),
    aturan: cleanAturan(aturan),
    join: cleanJoin(adalahRekam(join) ? join : KONFIG_BERLAKU?.join),
    overlay: cleanOverlay(overlay ?? KONFIG_BERLAKU?.overlayGame),
  };
}

export const setelanBawaan = (): SetelanKualibelanga => cleanKualiBelanga({ aturan: ATURAN_BAWAAN });

function lengkap(dok: unknown): dok is SetelanKualibelanga {
  const { format, events, join, aturan } = keRekam(dok);
  return format === FORMAT && Array.isArray(events) && adalahRekam(join) && adalahRekam(aturan);
}

/** The gift guide. A rule that follows its gift's coins shows what those are worth, not its action's own metres. */
export function panduanKualiBelanga(
  masuk: unknown,
  gambar?: (giftId: number, gift: string) => string | undefined,
): BarisPanduan[] {
  const dok = lengkap(masuk) ? masuk : cleanKualiBelanga(masuk);
  const ikut = new Set(dok.events.filter((e) => ikutKoin(e.aksi.kind, e.aksi.n, e.pemicu.koin)).map((e) => e.id));
  return ATURAN_EVENT.panduan(dok, gambar).map((baris) =>
    ikut.has(baris.id) ? { ...baris, ket: teksMeter(baris.tim, meterDariKoin(baris.koin)) } : baris,
  );
}

/** What is wrong with the game's tables; empty when they are sound. */
export const validasiKatalog = (): string[] => [
  ...periksaKatalog(AKSI),
  ...periksaKurvaKoin(),
  ...periksaDurasiDorong(),
];
