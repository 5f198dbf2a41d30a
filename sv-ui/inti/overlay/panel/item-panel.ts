import { bentuk, boolean, type Medan, pilihan } from '../../../../sv-game/shared/bersih/bentuk';
import { adalahRekam, keRekam } from '../../../../sv-game/shared/bersih/saring';
import { kunciAman, urlGambarAman } from '../dasar';
import { bacaDaftar, hitungan, tanpaUlang, teks } from '../widget/medan';

// The entries of the action panel as the overlay document holds them.

export const MAKS_ITEM_PANEL = 60;
const MAKS_KUNCI = 80;

/** The free events that viewers can start an action with. */
export const EVENT_PANEL = ['follow', 'share', 'like', 'langganan'] as const;
export type EventPanel = (typeof EVENT_PANEL)[number];

/** The word that a donation's message must hold. */
export const kodeDonasiPanel = (kode: unknown): string =>
  typeof kode === 'string'
    ? kode
        .replace(/[\u0000-\u001f\u007f-\u009f]/g, ' ')
        .trim()
        .split(/\s/, 1)[0]
        .slice(0, 20)
    : '';

const SISI = ['ki', 'kn'] as const;
export type SisiPanel = (typeof SISI)[number];

const ITEM = bentuk({
  key: kunciAman as Medan<string>,
  actionId: (masuk) => teks(80)(typeof masuk === 'number' ? String(masuk) : masuk),
  /** What viewers read; older readers know it as `label`. */
  act: teks(40),
  label: teks(40),
  gift: teks(40),
  giftId: teks(40),
  coin: hitungan(0, 0, 1_000_000),
  img: urlGambarAman as Medan<string>,
  /** The smallest donation that runs the action, and its code word. */
  rp: hitungan(0, 0, 1_000_000_000),
  kode: kodeDonasiPanel as Medan<string>,
  ev: pilihan(['', ...EVENT_PANEL], ''),
  /** Likes per run. */
  evN: hitungan(0, 0, 1_000_000),
  /** Seconds. */
  dur: hitungan(0, 0, 3600),
  /** The gift ends serious mode; the gift starts it. */
  batal: boolean(false),
  aktifSerius: boolean(false),
  /** Picture, effect and side of a game's action. */
  aimg: urlGambarAman as Medan<string>,
  ket: teks(40),
  tim: pilihan(['', ...SISI], ''),
});

/** One entry: a gift, donation or free event, and what it does. */
export type ItemPanelAksi = ReturnType<typeof ITEM.bersihkan>;

/** Null for an entry that says nothing. */
export function bersihkanItemPanel(masuk: unknown, posisi: number): ItemPanelAksi | null {
  if (!adalahRekam(masuk)) return null;
  const item = ITEM.bersihkan(masuk);
  const label = item.act || item.label;
  const adaPemicu = item.gift || item.giftId || item.ev || item.rp > 0 || item.kode;
  if (!adaPemicu || !(label || item.batal || item.aktifSerius)) return null;
  return { ...item, key: item.key || `lama:${posisi}`, act: label, label };
}

export function bersihkanDaftarPanel(masuk: unknown): ItemPanelAksi[] {
  const items = bacaDaftar(masuk, 200)
    .map(bersihkanItemPanel)
    .filter((item) => item !== null);
  return tanpaUlang(items, ({ key }) => key).slice(0, MAKS_ITEM_PANEL);
}

/** Keys of entries, as the streamer ordered or hid them. */
export const bersihkanDaftarKunci = (masuk: unknown): string[] =>
  tanpaUlang(bacaDaftar(masuk, 400).map(kunciAman).filter(Boolean)).slice(0, MAKS_KUNCI);

/** The side on which the streamer put each entry. */
export function bersihkanSisiPanel(masuk: unknown): Record<string, SisiPanel> {
  const sisi = new Map<string, SisiPanel>();
  for (const [nama, isi] of Object.entries(keRekam(masuk)).slice(0, 400)) {
    const kunci = kunciAman(nama);
    const nilai = SISI.find((satu) => satu === isi);
    if (kunci && nilai && !sisi.has(kunci) && sisi.size < MAKS_KUNCI) sisi.set(kunci, nilai);
  }
  return Object.fromEntries(sisi);
}
