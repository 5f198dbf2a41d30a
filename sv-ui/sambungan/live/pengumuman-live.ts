/*
 * Turns messages about first places, reached goals, new kings, record combos and win/lose results
 * into sentences to be read aloud. Each path reads its widget from the current look, settles
 * whether to speak, fills the widget's template and passes the text to `antrekanUmuman`, whose
 * answer goes back to the caller. Where the look has the widget, its own setting generally
 * outranks the `umumBaca` of the message. The win/lose path also writes to the store, and does so
 * before it speaks.
 */
import { adalahRekam, ambilMilik, keRekam, type Rekam, teksSaja } from '../../../sv-game/shared/bersih/saring';
import { antrekanUmuman } from '../../aksi/bacaan';
import { angkaAman, formatAngka, formatRupiah } from '../../inti/dasar/angka';
import { cariGift, cariGiftNama } from '../../inti/katalog/gift';
import { ambilTampilanOverlay, teksBersih } from '../../inti/overlay';
import { LANGKAH_GOAL_BAWAAN, satuanGoal } from '../../inti/overlay/widget/goal';
import { METRIK, type Metrik, SATUAN_METRIK } from '../../inti/overlay/widget/papan-peringkat';
import {
  bersihkanWidgetCombo,
  bersihkanWidgetGoal,
  bersihkanWidgetLeaderboard,
  bersihkanWidgetRaja,
  bersihkanWidgetTopDonasi,
  bersihkanWidgetWinLose,
} from '../../inti/overlay/widget/peringkat';
import { LABEL_PERIODE, teksRaja } from '../../inti/overlay/widget/raja';
import { isiKurung, namaTampilPenonton } from '../../inti/overlay/widget/teks-widget';
import { ambilKeadaan, ubahKeadaan } from '../../inti/toko';
import type { HasilWinlose, KeadaanWinlose, RekorCombo } from '../../inti/toko/keadaan';
import { bacaHasilWinlose, bersihkanWinlose, namaHostWinlose, teksHasilWinlose } from './winlose';

export * from './winlose';

// Moments of the live that the overlay celebrates, spoken where their widget wants that. Each function gives whether
// an announcement was queued; in serious mode none is.

/** The widget of the current look, complete also where the look has none. */
function bacaWidget<T>(nama: string, bersihkan: (masuk: unknown) => T): { ada: boolean; nyala: boolean; widget: T } {
  // `ada` and `nyala` come from the raw look, because the cleaned widget is complete either way
  // and no longer tells a missing one from one left at its defaults. An empty object gives `ada`
  // true and `nyala` false.
  const isi = ambilTampilanOverlay()?.widgets?.[nama];
  return { ada: adalahRekam(isi), nyala: isi?.on === true, widget: bersihkan(isi) };
}

/**
 * A value may be empty, as `sisa` is for a reached goal; the gap it leaves is closed here, so two
 * spaces become one. Placeholders without a value stay in the text.
 */
const susun = (templat: string, nilai: Rekam): string => isiKurung(templat, nilai).replace(/\s+/g, ' ').trim();

/** The same, without the placeholders that the template has no value for. */
const susunLengkap = (templat: string, nilai: Rekam): string =>
  susun(
    templat.replace(/\{(\w+)\}/g, (utuh, kunci: string) => (Object.hasOwn(nilai, kunci) ? utuh : '')),
    nilai,
  );

const namaOrang = (widget: { namaTampil?: unknown }, orang: unknown): string => {
  const { name, handle } = keRekam(orang);
  return namaTampilPenonton(widget, { name: teksSaja(name), handle: teksSaja(handle) }).replace(/^@+/, '');
};

/**
 * An unknown word falls back to the metric given by the caller, so the result can safely index the
 * table of units.
 */
const bacaMetrik = (kata: unknown, bawaan: Metrik): Metrik => METRIK.find((isi) => isi === kata) ?? bawaan;

/** Somebody took the first place of the leaderboard. */
export function umumkanJuara({ user, metric, value, umumBaca }: Rekam): boolean {
  const { ada, widget } = bacaWidget('leaderboard', bersihkanWidgetLeaderboard);
  // Without a widget only a real `true` in the message counts, not a truthy value.
  if (!user || !(ada ? widget.umumBaca : umumBaca === true)) return false;
  const metrik = bacaMetrik(metric, widget.metric);
  return antrekanUmuman(
    susun(widget.teks.juara, {
      nama: namaOrang(widget, user) || 'Penonton',
      jumlah: formatAngka(value),
      satuan: widget.teks.satuan[metrik] || SATUAN_METRIK[metrik],
      posisi: 1,
    }),
  );
}

export function umumkanTarget(pesan: Rekam): boolean {
  const { kind, test, target, umumBaca } = pesan;
  // Donations have their own widget and are written in rupiah, so they branch off before the goal
  // widget is read.
  if (kind === 'donasi') return umumkanTargetDonasi(pesan);
  const { ada, widget } = bacaWidget('goal', bersihkanWidgetGoal);
  // Written as a negated comparison so that NaN is refused along with 0 and negative targets.
  if (test || !(angkaAman(target) > 0) || !(ada ? widget.umumBaca : umumBaca === true)) return false;
  // Only own keys count, so a kind such as `toString` is not taken for a known one; it falls back
  // to the widget's kind.
  const jenis = Object.hasOwn(LANGKAH_GOAL_BAWAAN, String(kind)) ? kind : widget.kind;
  // Nothing is left to reach, so `sisa` is passed as empty; left out, its placeholder would be
  // read aloud.
  return antrekanUmuman(
    susun(widget.teks.umum, { target: formatAngka(target), satuan: satuanGoal(widget, jenis), sisa: '' }),
  );
}

function umumkanTargetDonasi({ test, target, umumBaca }: Rekam): boolean {
  const { ada, widget } = bacaWidget('topdonasi', bersihkanWidgetTopDonasi);
  if (test || !(angkaAman(target) > 0) || !(ada ? widget.target.umumBaca : umumBaca === true)) return false;
  // 500000 is spoken as `Rp500.000`, which already names the unit, hence the empty `satuan`.
  return antrekanUmuman(susunLengkap(widget.teks.tUmum, { target: formatRupiah(target), satuan: '' }));
}

type WidgetRaja = ReturnType<typeof bersihkanWidgetRaja>;

function teksRajaBaru(widget: WidgetRaja, { user, metric, sebelum, gelar, value, periode }: Rekam): string {
  const metrik = bacaMetrik(metric, widget.metric);
  const nama = namaOrang(widget, user) || 'Penonton';
  // Unused placeholders are removed before the values go in, so braces inside a viewer's name
  // survive. The title in the message goes before the widget's unless it is blank, and an unknown
  // period gives way to the widget's own.
  return susunLengkap(teksRaja(widget, 'umum'), {
    nama,
    raja: nama,
    sebelum: namaOrang(widget, sebelum),
    gelar: teksSaja(gelar).trim() || teksRaja(widget, 'gelar', metrik),
    satuan: teksRaja(widget, 'satuan', metrik),
    nilai: formatAngka(value),
    periode: ambilMilik(LABEL_PERIODE, periode) ?? LABEL_PERIODE[widget.periode],
    lama: 'baru saja',
  });
}

export function umumkanRajaBaru(pesan: Rekam): boolean {
  const { ada, widget } = bacaWidget('raja', bersihkanWidgetRaja);
  // Stricter than the other moments: the message must ask for speech even where the widget allows
  // it.
  if (pesan.test || !pesan.user || pesan.umumBaca !== true || (ada && !widget.umumBaca)) return false;
  return antrekanUmuman(teksRajaBaru(widget, pesan));
}

// ---------------------------------------------------------------- the record combo

export function bersihkanRekorCombo(masuk: unknown): RekorCombo | null {
  // Also cleans the record that comes with a session, where `ubahanRekor` compares `repeat`, `at`
  // and `gift`. Without a positive repeat there is no record; a missing time becomes the present
  // one.
  const { user, gift, giftId, img, repeat, unit, koin, at } = keRekam(masuk);
  if (!(angkaAman(repeat) > 0)) return null;
  const angka = (nilai: unknown) => (typeof nilai === 'number' ? nilai : 0);
  return {
    user: adalahRekam(user) ? user : { name: String(user ?? '') },
    gift: String(gift ?? ''),
    giftId: typeof giftId === 'number' ? giftId : teksSaja(giftId),
    img: teksSaja(img),
    repeat: Math.round(angkaAman(repeat)),
    unit: angka(unit),
    koin: angka(koin),
    at: angka(at) || Date.now(),
  };
}

export function umumkanRekorCombo(pesan: Rekam): boolean {
  const rekor = bersihkanRekorCombo(pesan);
  const { ada, widget } = bacaWidget('combo', bersihkanWidgetCombo);
  if (pesan.test || !rekor || !(ada ? widget.umumBaca : pesan.umumBaca === true)) return false;
  const { user, gift, giftId, repeat, unit, koin } = rekor;
  // The price comes from the message, else from the catalogue by id and then by name, else it is
  // 0. It matters only when the message has no total: 5 coins and a repeat of 12 give 60.
  const perGift = unit || (cariGift(giftId) ?? cariGiftNama(gift))?.coin || 0;
  const teks = susun(widget.teks.rekor, {
    nama: teksSaja(user.name) || teksSaja(user.handle) || 'Penonton',
    gift: gift || 'gift',
    jumlah: formatAngka(repeat),
    koin: formatAngka(koin > 0 ? koin : perGift * repeat),
  });
  // Rewords the multiplication sign for speech: `×1.250` becomes `1.250 kali`, with the thousands
  // group kept whole.
  return antrekanUmuman(teks.replace(/×\s*(\d+(?:\.\d{3})*)/g, '$1 kali'));
}

// ---------------------------------------------------------------- wins and losses

/** Keeps the service's win/lose record and announces a result. True when the message was taken. */
export function terimaWinlose({ test, state, hasil: isiHasil, host, umumBaca }: Rekam): boolean {
  // A test message is turned down before its state is read, so a trial never changes the stored
  // record.
  const winlose = test ? null : bersihkanWinlose(state);
  if (!winlose) return false;
  const hasil = bacaHasilWinlose(isiHasil);
  const winloseHost = teksBersih(host, 40);
  // A missing result or a blank host adds no field here, so the values stored earlier stay.
  ubahKeadaan({ winlose, ...(hasil && { winloseHasil: hasil }), ...(winloseHost && { winloseHost }) });
  // Must follow the store update, as the announcement takes the host's name from the store. The
  // wish to speak may sit on the message or inside the result, and whether it is spoken does not
  // change the return value.
  if (hasil) umumkanHasilWinlose(hasil, winlose, umumBaca === true || keRekam(isiHasil).umumBaca === true);
  return true;
}

function umumkanHasilWinlose(hasil: HasilWinlose, winlose: KeadaanWinlose, umumBaca: boolean): boolean {
  const { ada, nyala, widget } = bacaWidget('winlose', bersihkanWidgetWinLose);
  // Here the widget must be switched on as well as set to speak; being present in the look is not
  // enough.
  if (!(ada ? nyala && widget.hasil.umumBaca : umumBaca)) return false;
  const keadaan = ambilKeadaan();
  const teks = hasil.teks || teksHasilWinlose(widget, hasil, winlose, namaHostWinlose(widget, keadaan));
  // Without a live the streamer is trying the widget out.
  const opsi = keadaan.live.on ? {} : { uji: true };
  // There are no values left to fill, so `susun` only tidies the spaces. The score is then
  // reworded: `4 : 1` is spoken as `4 lawan 1`.
  return antrekanUmuman(susun(teks, {}).replace(/(\d+) : (\d+)/g, '$1 lawan $2'), opsi);
}
