/*
 * Cleans the settings of the alert widget and prepares the text of donation alerts.
 * `bersihkanWidgetAlert` first lifts older switches into the present shape, then lets `ALERT`
 * check every field it knows, and finally adds the fields that older readers expect.
 * `bersihkanTemplatDonasi` works separately on a single template and depends only on its
 * arguments. The built-in texts serve both as defaults for the settings and as its fallback.
 */
import { bentuk, boolean, bulat, pilihan, rekamDari } from '../../../../sv-game/shared/bersih/bentuk';
import { keRekam, type Rekam, saringBool } from '../../../../sv-game/shared/bersih/saring';
import { perKunci, teks } from './medan';

/** The looks of an alert; `warna` is the preview's background. */
const MODEL_ALERT = (
  [
    ['stiker', 'Stiker', 'Ditempel, bergaris putih tebal', '#245C6B'],
    ['pulau', 'Dynamic Island', 'Pil hitam di atas yang melebar', '#2A3550'],
    ['kartu', 'Kartu koleksi', 'Kartu holo, kelangkaan sesuai tingkat', '#2E2550'],
    ['struk', 'Struk', 'Nota keluar dari mesin kasir', '#3A3F47'],
    ['berita', 'Berita kilat', 'Banner TV dengan teks berjalan', '#33445C'],
    ['prestasi', 'Prestasi', 'Notifikasi prestasi terbuka', '#23302A'],
    ['polaroid', 'Polaroid', 'Foto ditempel selotip, tulisan tangan', '#6B5236'],
    ['led', 'Papan LED', 'Papan titik menyala, teks berjalan', '#0A0A0A'],
    ['nusantara', 'Nusantara', 'Bingkai batik kawung, merah-emas', '#2B1810'],
    ['tiket', 'Tiket VIP', 'Tiket emas dengan sobekan & barcode', '#2C2340'],
  ] as const
).map(([key, nama, note, warna]) => ({ key, nama, note, warna }));

/**
 * These events have a text and a label of their own; `join` and `likeMilestone` below have only a
 * switch.
 */
const EVENT = ['gift', 'donasi', 'follow', 'share', 'langganan'] as const;

/**
 * Holds no amount, so it can stand in wherever the amount must stay hidden.
 */
const DONASI = 'berdonasi. Makasih!';
/** Shows the amount; once the built-in text. */
const DONASI_NOMINAL = 'donasi {rupiah}';

export const templatAlertBawaan: Readonly<Record<(typeof EVENT)[number], string>> = {
  gift: 'mengirim {gift} ×{jumlah}',
  donasi: DONASI,
  follow: 'baru saja follow. Makasih!',
  share: 'membagikan live ini. Makasih!',
  langganan: 'berlangganan. Makasih!',
};

const SUARA = ['mati', 'satu', 'tingkat'] as const;

const ALERT = bentuk({
  model: pilihan(['', ...MODEL_ALERT.map(({ key }) => key)], ''),
  events: rekamDari(
    bentuk({
      gift: boolean(true),
      donasi: boolean(true),
      follow: boolean(true),
      share: boolean(true),
      langganan: boolean(true),
      join: boolean(false),
      likeMilestone: boolean(false),
    }),
  ),
  minTier: bulat(0, { min: 0, maks: 9 }),
  combo: pilihan(['naik', 'tiap'], 'naik'),
  giftMin: bulat(1, { min: 1, maks: 100_000 }),
  sec: bulat(5, { min: 2, maks: 15 }),
  lamaTinggi: boolean(true),
  heboh: boolean(true),
  isi: rekamDari(
    bentuk({
      foto: boolean(true),
      nama: boolean(true),
      gambar: boolean(true),
      koin: boolean(true),
      tingkat: boolean(true),
      pesan: boolean(true),
      rupiah: boolean(false),
    }),
  ),
  teks: perKunci(EVENT, (event) => teks(80, templatAlertBawaan[event], event === 'donasi' ? [DONASI_NOMINAL] : [])),
  label: perKunci(EVENT, () => teks(30)),
  merek: teks(24),
  suara: pilihan(SUARA, 'mati'),
  vol: bulat(80, { min: 0, maks: 100 }),
  baca: boolean(false),
  prio: boolean(true),
});

/** Older versions had fewer switches, all at the top. */
function ubahAlertLama(masuk: Rekam): Rekam {
  // A missing or broken group is read as an empty record, so the lookups below need no checks.
  const [events, isi] = [keRekam(masuk.events), keRekam(masuk.isi)];
  // The value inside `events` comes first, with the top-level switch of the same name as its
  // fallback. `langganan` has no such older switch and passes through with the rest of `events`.
  const saklar = ['gift', 'donasi', 'follow', 'share'].map((event) => [event, saringBool(events[event], masuk[event])]);
  return {
    ...masuk,
    suara: pilihan(SUARA, masuk.sound === true ? 'satu' : 'mati')(masuk.suara),
    events: { ...events, ...Object.fromEntries(saklar) },
    isi: { ...isi, gambar: saringBool(isi.gambar, masuk.showImage) },
  };
}

export function bersihkanWidgetAlert(masuk: unknown) {
  const lama = keRekam(masuk);
  // The older shape must be converted before the check, or its switches would be lost to the
  // defaults. Unknown fields of `lama` survive, while cleaned ones replace theirs. `sound` and
  // `showImage` are derived from the result, so they cannot disagree with `suara` and
  // `isi.gambar`.
  const alert = ALERT.bersihkan(ubahAlertLama(lama));
  // The last two are for older readers.
  return { ...lama, ...alert, showImage: alert.isi.gambar, sound: alert.suara !== 'mati' };
}

export type WidgetAlert = ReturnType<typeof bersihkanWidgetAlert>;

/** The text of a donation alert, without the amount where that is not to be shown or read. */
export function bersihkanTemplatDonasi(templat: string, denganNominal: boolean): string {
  // An empty or blank template counts as the built-in text.
  const isi = templat.trim() || DONASI;
  // The built-in text names no amount, so it is swapped for the one that does; a custom text stays
  // as written, even without a placeholder for the amount.
  if (denganNominal) return isi === DONASI ? DONASI_NOMINAL : isi;
  // Takes the space before the placeholder along: "kasih {rupiah} buat kopi" becomes "kasih buat
  // kopi".
  const sisa = isi
    .replace(/\s*\{(rupiah|koin)\}/g, '')
    .replace(/\s+/g, ' ')
    .trim();
  // Names inside other placeholders do not count as words. "{nama}: {rupiah}" shrinks to
  // "{nama}:", which leaves just ":" here, so the built-in text is used; "donasi {rupiah}" leaves
  // "donasi" and keeps it.
  return /[\p{L}\p{N}]/u.test(sisa.replace(/\{\w+\}/g, '')) ? sisa : DONASI;
}
