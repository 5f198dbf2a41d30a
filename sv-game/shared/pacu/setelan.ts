/*
 * Turns any stored value into a complete format 2 document for the boat race, and builds the gift
 * guide from one. Control runs in a fixed order: old kind names are translated first, then a
 * first-format document is reshaped, and last each section goes to its own cleaner. The event
 * rules, the join settings and the guide share one rule set built from the race's action tables.
 */
import { type BarisPanduan, buatAturanEvent, type EventAturan, type SetelanJoin } from '../aturan/event';
import { adalahRekam, ambilMilik, keRekam, type Rekam, saringReal } from '../bersih/saring';
import { AKSI_PACU, KIND_LAMA_PACU, KIND_TINGKAT_PACU, ketAksiPacu, LIKE_PACU, tulisJarakPacu } from './aksi';
import { type AturanPacu, bersihkanAturanPacu, bersihkanOverlayPacu, type OverlayPacu } from './aturan';

export interface SetelanPacu {
  format: 2;
  events: EventAturan[];
  aturan: AturanPacu;
  join: SetelanJoin;
  overlay: OverlayPacu;
}

export const aturanEventPacu = buatAturanEvent({
  AKSI: AKSI_PACU,
  KIND_TINGKAT: KIND_TINGKAT_PACU,
  AKSI_TIM: KIND_TINGKAT_PACU,
  like: LIKE_PACU,
  joinBawaan: { kataMaju: 'kawan', kataMundur: 'lawan' },
  ketAksi: ketAksiPacu,
  ketLike: (tim) => tulisJarakPacu(AKSI_PACU[LIKE_PACU[tim]].jarak),
});

/**
 * Built once at load, and cleaned again with each document that falls back on it.
 */
const EVENT_BAWAAN_PACU: readonly EventAturan[] = aturanEventPacu.cleanEvents([
  { id: 'rose', pemicu: { gift: 'Rose', koin: 1 }, aksi: { kind: 'sorak' } },
  { id: 'tiktok', pemicu: { gift: 'TikTok', koin: 1 }, aksi: { kind: 'sorakLawan' } },
]);

/**
 * An unknown kind passes through unchanged, leaving the cleaner to judge it. No old name is also a
 * present one, so translating twice does no harm; a new kind must not reuse an old name.
 */
const kindKini = (kind: unknown) => ambilMilik(KIND_LAMA_PACU, kind) ?? kind;

function migrasiEvent(event: unknown): unknown {
  const aksi = keRekam(keRekam(event).aksi);
  const kind = ambilMilik(KIND_LAMA_PACU, aksi.kind);
  return kind ? { ...keRekam(event), aksi: { ...aksi, kind } } : event;
}

/** A shallow copy with the old kinds under their present names. */
function migrasiKindPacu(dokumen: unknown): Rekam {
  const hasil = { ...keRekam(dokumen) };
  if (Array.isArray(hasil.events)) hasil.events = hasil.events.map(migrasiEvent);
  const join = keRekam(hasil.join);
  if (adalahRekam(join.tanggaAksi)) {
    const perTim = Object.entries(join.tanggaAksi).map(([tim, isi]) => [
      tim,
      Array.isArray(isi) ? isi.map(kindKini) : isi,
    ]);
    hasil.join = { ...join, tanggaAksi: Object.fromEntries(perTim) };
  }
  return hasil;
}

/** The first format's defaults were a course of 1000 m and a guide with cards; its gift rules are not kept. */
function dariFormatLama(dokumen: Rekam): Rekam {
  const aturan = keRekam(dokumen.aturan);
  // Exactly 1000 is taken for the old default and becomes 2000, while 1500 stays. A missing length
  // reads as 0 here and gets its default from the cleaner.
  const panjangLama = saringReal(aturan.panjang, 0, Number.POSITIVE_INFINITY, 0) === 1000;
  return {
    join: dokumen.join,
    aturan: panjangLama ? { ...aturan, panjang: 2000 } : aturan,
    overlay: { ...keRekam(dokumen.overlay), panduan: false, kartu: false },
  };
}

export function bersihkanSetelanPacu(masuk?: unknown): SetelanPacu {
  // Renaming comes before the format check, so the join ladder that an old document keeps already
  // has present names. An old document loses its events and thus gets the default ones.
  const kini = migrasiKindPacu(masuk);
  const { events, aturan, join, overlay } =
    Array.isArray(kini.events) && kini.format !== 2 ? dariFormatLama(kini) : kini;
  return {
    format: 2,
    events: aturanEventPacu.cleanEvents(Array.isArray(events) ? events : EVENT_BAWAAN_PACU),
    aturan: bersihkanAturanPacu(aturan),
    join: aturanEventPacu.cleanJoin(join),
    overlay: bersihkanOverlayPacu(overlay),
  };
}

export const setelanBawaanPacu = (): SetelanPacu => bersihkanSetelanPacu();

export function panduanPacu(
  dokumen: unknown,
  gambarGift?: (giftId: number, gift: string) => string | undefined,
): BarisPanduan[] {
  return aturanEventPacu.panduan(bersihkanSetelanPacu(dokumen), gambarGift);
}
