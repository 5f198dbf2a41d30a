/*
 * Chooses which live events are spoken as overlay alerts and words them for speech. An event comes
 * in through terimaEventAlert, which drops it unless its kind can have an alert and the shown
 * overlay has reading turned on. Gifts then go through one shared streak merger, while other kinds
 * go straight to the checks. Settings and coin ladder are looked up again at that point, so a gift
 * handed back by the merger is judged by what holds at that moment. What passes ends up in
 * antrekanUmuman.
 */
import { jepit } from '../../../sv-game/shared/bersih/saring';
import { formatAngka, formatRupiah } from '../../inti/dasar/angka';
import { ambilTanggaKoin, cariTingkat, rupiahPerKoin, type TanggaKoin } from '../../inti/dokumen/tangga-koin';
import { cariGift, cariGiftNama } from '../../inti/katalog/gift';
import { ingatBersih } from '../../inti/model-aksi/ingat-bersih';
import { ambilTampilanOverlay } from '../../inti/overlay';
import {
  bersihkanTemplatDonasi,
  bersihkanWidgetAlert,
  type WidgetAlert as IsiAlert,
  templatAlertBawaan,
} from '../../inti/overlay/widget/alert';
import { isiKurung } from '../../inti/overlay/widget/teks-widget';
import { ambilKeadaan } from '../../inti/toko';
import type { EventLive } from '../../inti/toko/keadaan';
import { buatPenggabungStreak } from '../cocok/gabung-streak';
import { namaPenontonBaca } from './baca-komentar';
import { antrekanUmuman } from './umuman';

// Alerts of the overlay that are spoken too.

/** The overlay's alert widget. */
type WidgetAlert = IsiAlert & { on?: unknown };

const EVENT_ALERT_BACA = ['gift', 'donasi', 'follow', 'share', 'langganan'] as const;
type EventAlert = (typeof EVENT_ALERT_BACA)[number];

const jenisAlert = ({ t }: EventLive): EventAlert | undefined => EVENT_ALERT_BACA.find((jenis) => jenis === t);

/**
 * A missing, zero, negative or unreadable repeat counts as one gift, so the coin value never drops
 * to nothing because of it.
 */
const jumlahGift = ({ repeat }: EventLive): number => Math.max(1, Math.round(Number(repeat)) || 1);

export const rupiahDonasi = ({ rpAsli, rp }: EventLive): number => (rpAsli && rpAsli > 0 ? rpAsli : (rp ?? 0));

function koinEventAlert(e: EventLive): number {
  // Donations are turned into coins, rounded down, so that one ladder can measure both them and
  // gifts.
  if (e.t === 'donasi') return Math.floor(rupiahDonasi(e) / rupiahPerKoin);
  // A unit price of 5 with repeat 3 gives 15 coins. Without a unit price, koin is taken as the
  // total and is not multiplied.
  return e.unit && e.unit > 0 ? e.unit * jumlahGift(e) : Math.max(0, Math.round(e.koin ?? 0));
}

/** Whether an event is big enough, and of a kind, for the alert to be read. */
export function cekBacaAlert(alert: WidgetAlert, e: EventLive, tangga: TanggaKoin): boolean {
  const jenis = jenisAlert(e);
  if (!alert.on || !jenis || !alert.events[jenis]) return false;
  // A donation can opt out with alert false, and one with tts true is not read here either.
  if (jenis === 'donasi' && (e.alert === false || e.tts === true)) return false;
  // Follows, shares and subscriptions carry no value to compare, so the coin limits below apply
  // only to gifts and donations.
  if (jenis !== 'gift' && jenis !== 'donasi') return true;
  const koin = koinEventAlert(e);
  if (jenis === 'gift' && koin < alert.giftMin) return false;
  // Clamped so that a tier number beyond the ladder falls back to the highest tier instead of
  // indexing past the end. Tier 0 means no tier limit.
  const tingkat = jepit(alert.minTier, 0, tangga.length - 1);
  return tingkat === 0 || koin >= tangga[tingkat].min;
}

const templatAlert = (alert: WidgetAlert, jenis: EventAlert): string =>
  alert.teks[jenis].trim() || templatAlertBawaan[jenis];

const rapikan = (teks: string): string => teks.replace(/\s+/g, ' ').trim();

/** The alert as the overlay words it; "" for an event without an alert. */
function teksAlert(alert: WidgetAlert, e: EventLive, tangga: TanggaKoin): string {
  const jenis = jenisAlert(e);
  if (!jenis) return '';
  const jumlah = jenis === 'gift' ? jumlahGift(e) : 1;
  const koin = koinEventAlert(e);
  const templat = templatAlert(alert, jenis);
  const dasar = jenis === 'donasi' ? bersihkanTemplatDonasi(templat, true) : templat;
  // One gift is not counted.
  const isi = jumlah > 1 ? dasar : dasar.replace(/\s*(?:×|(?<![\p{L}\p{N}])x)\s*\{jumlah\}\s*/giu, ' ');
  return rapikan(
    isiKurung(isi, {
      nama: namaPenontonBaca(e.user),
      gift: e.gift || 'gift',
      jumlah: formatAngka(jumlah),
      koin: formatAngka(koin),
      tingkat: tangga[cariTingkat(koin, tangga)]?.nama ?? '',
      rupiah: formatRupiah(rupiahDonasi(e)),
    }),
  );
}

/** The alert as it is spoken: always with the viewer's name, and "5 kali" for "×5". */
export function teksBacaAlert(alert: WidgetAlert, e: EventLive, tangga: TanggaKoin): string {
  const jenis = jenisAlert(e);
  const teks = teksAlert(alert, e, tangga);
  if (!jenis || !teks) return '';
  // The template is searched, not the finished text, because the placeholder is already filled in
  // there. Without this test a template with {nama} would have the name spoken twice.
  const nama = templatAlert(alert, jenis).includes('{nama}') ? '' : `${namaPenontonBaca(e.user)} `;
  // Dots are taken along only before groups of three digits, so "×1.250" becomes "1.250 kali" in
  // one piece.
  return rapikan((nama + teks).replace(/×\s*(\d+(?:\.\d{3})*)/g, ' $1 kali '));
}

// ---------------------------------------------------------------- reading those of a live

const widgetAlert = ingatBersih(bersihkanWidgetAlert);

/** The alert settings of the overlay that is shown now; null when it has none. */
function setelanAlertAktif(keadaan = ambilKeadaan()): WidgetAlert | null {
  const alert = ambilTampilanOverlay(keadaan)?.widgets?.alert;
  return alert ? widgetAlert(alert) : null;
}

const alertDibaca = (): WidgetAlert | null => {
  const keadaan = ambilKeadaan();
  // Serious mode silences alerts here, for new events and for gifts the merger hands back.
  const alert = keadaan.serius ? null : setelanAlertAktif(keadaan);
  return alert?.baca ? alert : null;
};

function bacakanAlert(e: EventLive): void {
  const alert = alertDibaca();
  const keadaan = ambilKeadaan();
  const tangga = ambilTanggaKoin(keadaan, keadaan.live.game);
  if (alert && cekBacaAlert(alert, e, tangga)) antrekanUmuman(teksBacaAlert(alert, e, tangga));
}

/**
 * Looks the gift up by id first, then by name. Null means that the catalogue can't tell, which is
 * kept apart from false.
 */
const streakGift = ({ giftId, gift }: EventLive): boolean | null =>
  (cariGift(giftId) ?? cariGiftNama(gift))?.streak ?? null;

let penggabung: ReturnType<typeof buatPenggabungStreak> | undefined;

/** Reads the alert of a live event, where the streamer wants that. */
export function terimaEventAlert(e: EventLive): void {
  const alert = jenisAlert(e) && alertDibaca();
  if (!alert) return;
  if (e.t !== 'gift') bacakanAlert(e);
  else if (alert.on && alert.events.gift) {
    // Made on the first gift and then kept, since the events of one streak must reach the same
    // merger to be joined.
    penggabung ??= buatPenggabungStreak({ streakOf: streakGift, onBaca: bacakanAlert });
    penggabung.masuk(e, true);
  }
}
