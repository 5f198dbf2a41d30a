/*
 * Turns any stored value into a complete settings document of format 4. Rules are cleaned one by
 * one, and for format 3 the free ones are folded into a working copy of the join block, or join
 * gifts become rules. The join block is therefore cleaned after the rules, and the challenge word
 * is settled last, since it depends on the cleaned join words. A gift board that the document
 * lacks is derived from the finished rules. Built-in settings take the same path.
 */
import type { EventAturan, SetelanJoin } from '../aturan/event';
import { cleanGift, cleanPapan, type PapanGift, papanDariEvents, samaGift } from '../aturan/papan-gift';
import { timDariKomentar } from '../aturan/penonton';
import { adalahRekam, keRekam, type Rekam } from '../bersih/saring';
import { DAFTAR_TIM, type Tim } from '../tim';
import { bersihkanEventTanjakan, bersihkanJoinTanjakan, denganGift, type EventBebas, kitEvent } from './aturan-event';
import { DOKUMEN_BAWAAN } from './dokumen-bawaan';
import { koinKindTanjakan } from './kendaraan';
import { type AturanTanjakan, bersihkanAturanTanjakan } from './setelan-aturan';
import { bersihkanOverlayTanjakan, type OverlayTanjakan } from './setelan-overlay';
import { timDariAksiBaris } from './tampilan-aksi';
import { KENDARAAN_TANJAKAN } from './tangga';
import type { TantanganGo } from './tantangan-go';

export { bersihkanEventTanjakan, type EventTanjakan } from './aturan-event';
export * from './pilihan';
export * from './setelan-aturan';
export * from './setelan-overlay';
export type { TantanganGo } from './tantangan-go';
export { timDariAksiBaris };

export const FORMAT_TANJAKAN = 4;
/**
 * Counts rules as stored, including those dropped afterwards.
 */
const EVENT_MAKS = 80;

/** The streamer's configuration of the game. */
export interface SetelanTanjakan {
  format: typeof FORMAT_TANJAKAN;
  events: EventAturan[];
  papan: PapanGift;
  aturan: AturanTanjakan;
  overlay: OverlayTanjakan;
  join: SetelanJoin;
}

/** A voter types the challenge's word again and again, so it must not change teams. */
function pisahkanKataGo({ go }: AturanTanjakan, join: SetelanJoin): TantanganGo {
  // The streamer's own word is tried first; if all four would join a team, it stays as it is.
  const kata = [go.kata, 'go', 'gas', 'ayo'].find((satu) => !timDariKomentar(satu, join));
  return { ...go, kata: kata ?? go.kata };
}

/**
 * `like` is let through by name so that a free like rule can reach `lipatKeJoin`.
 */
const aksiSah = (kind: string) => kind === 'like' || kitEvent.aksiDipakai(kind);

/** Format 3 said in rules of their own what the join block says today. */
function lipatKeJoin(join: Rekam, { on, pemicu, aksi }: EventBebas): void {
  // Writes into the caller's `join`; with several rules of one kind the last wins.
  if (pemicu.jenis === 'like') {
    join.like = on;
    join.likeTiap = pemicu.tiap;
  } else if (pemicu.jenis !== 'komentar') {
    // `indexOf` gives -1 for a ladder without the action, so the maximum finds the one that has
    // it. In neither ladder, -1 becomes level 0 below.
    const tingkat = Math.max(
      ...DAFTAR_TIM.map((tim) => (KENDARAAN_TANJAKAN[tim] as readonly string[]).indexOf(aksi.kind)),
    );
    join[pemicu.jenis] = { on, tingkat: Math.max(0, tingkat) };
  }
}

/** In format 3's join mode one gift of each team joined it: it becomes that team's first rule, and no other team's. */
function denganGiftGabung(events: EventAturan[], join: Rekam, tim: Tim): EventAturan[] {
  const gift = cleanGift(join[tim === 'maju' ? 'giftMaju' : 'giftMundur']);
  if (!gift) return events;
  // Drops rules that use this gift for another team; this team's own stay, even several.
  const sisa = events.filter((event) => timDariAksiBaris(event) === tim || !samaGift(event.pemicu, gift));
  const gabung = sisa.find((event) => samaGift(event.pemicu, gift)) ?? {
    id: `gabung-${tim}`,
    on: true,
    pemicu: { jenis: 'hadiah', gift: gift.gift, giftId: gift.giftId, img: '', koin: 0, dari: 1, sampai: 0 },
    aksi: { kind: KENDARAAN_TANJAKAN[tim][0], n: 1 },
  };
  return [gabung, ...sisa.filter((event) => event !== gabung)];
}

/**
 * Renames in place, so the events must be this module's own records. The first holder of an id
 * keeps it.
 */
function bedakanId(events: readonly EventAturan[]): void {
  const terpakai = new Set<string>();
  for (const event of events) {
    while (terpakai.has(event.id)) event.id += 'x';
    terpakai.add(event.id);
  }
}

/** Any value in, a complete document of today's format out. */
export function bersihkanSetelanTanjakan(masuk?: unknown): SetelanTanjakan {
  const dok = keRekam(masuk);
  const format3 = dok.format === 3;
  const modeJoin = format3 && dok.mode === 'join';
  // Documents of formats 1 and 2 get the built-in rules.
  const milik = Array.isArray(dok.events) && (dok.format === FORMAT_TANJAKAN || format3) ? dok.events : null;
  // A shallow copy, because folding and the steps below assign to it and the input must stay
  // unchanged. A document with its own rules but no join block starts empty, not from the built-in
  // one.
  const join: Rekam = { ...(adalahRekam(dok.join) ? dok.join : milik ? {} : DOKUMEN_BAWAAN.join) };

  let events: EventAturan[] = [];
  for (const [i, isi] of (milik ?? DOKUMEN_BAWAAN.events).slice(0, EVENT_MAKS).entries()) {
    const event = bersihkanEventTanjakan(isi, i);
    if (!aksiSah(event.aksi.kind)) continue;
    if (denganGift(event)) events.push(event);
    else if (format3 && !modeJoin) lipatKeJoin(join, event);
  }
  // Each call puts its gift in front, so `maju`, handled last, ends up first.
  if (modeJoin) for (const tim of ['mundur', 'maju'] as const) events = denganGiftGabung(events, join, tim);
  else if (format3) join.komentar = true;
  // Has to follow the join gifts, whose fixed ids may repeat a stored one.
  bedakanId(events);

  // A `tampil` record of the document's own wins over the old panel switch.
  if (!adalahRekam(join.tampil) && keRekam(keRekam(dok.overlay).ph).gratis === false) {
    join.tampil = { komentar: false, like: false, follow: false, share: false };
  }
  const aturan = bersihkanAturanTanjakan(dok.aturan);
  const joinBersih = bersihkanJoinTanjakan(join);
  return {
    format: FORMAT_TANJAKAN,
    events,
    papan: adalahRekam(dok.papan)
      ? cleanPapan(dok.papan)
      : papanDariEvents(events, { timDari: timDariAksiBaris, koinKind: koinKindTanjakan }),
    aturan: { ...aturan, go: pisahkanKataGo(aturan, joinBersih) },
    overlay: bersihkanOverlayTanjakan(dok.overlay),
    join: joinBersih,
  };
}

/** The built-in settings, a fresh record on every call. */
export const buatSetelanBawaan = (): SetelanTanjakan =>
  bersihkanSetelanTanjakan({
    format: FORMAT_TANJAKAN,
    events: DOKUMEN_BAWAAN.events,
    aturan: DOKUMEN_BAWAAN.aturan,
    overlay: DOKUMEN_BAWAAN.tnOverlay,
    join: DOKUMEN_BAWAAN.join,
  });
