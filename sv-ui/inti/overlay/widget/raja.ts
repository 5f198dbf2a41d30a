/*
 * Cleans the settings of the widget that shows the first of a ranking, and supplies its texts.
 * RAJA leaves the texts that vary by metric empty and fills the others with their defaults.
 * teksRaja makes up for the empty ones when a text is read, so it works on raw settings as well as
 * cleaned ones. The cleaner itself calls it last, to work out the old `title` field.
 */
import { bentuk, boolean, pilihan, rekamDari } from '../../../../sv-game/shared/bersih/bentuk';
import { adalahRekam, ambilMilik, keRekam } from '../../../../sv-game/shared/bersih/saring';
import { ANGKA_TAMPIL, hitungan, perKunci, teks, widgetBaru } from './medan';
import { METRIK, type Metrik, NAMA_TAMPIL, PERIODE, SATUAN_METRIK } from './papan-peringkat';
import { teksMilik } from './teks-widget';

// The king of the live: the first of one ranking, until somebody overtakes.

export const LABEL_PERIODE: Readonly<Record<(typeof PERIODE)[number], string>> = {
  live: 'live ini',
  hari: 'hari ini',
  minggu: 'minggu ini',
};

/** Texts that differ by metric, used where the widget's own are empty. */
const TEKS_METRIK: Readonly<Record<string, Readonly<Record<Metrik, string>>>> = {
  gelar: { gift: 'Raja Live', like: 'Raja Like', share: 'Raja Share', chat: 'Raja Komentar' },
  satuan: SATUAN_METRIK,
  ajakan: {
    gift: 'Kirim gift untuk merebut takhta!',
    like: 'Tap layar untuk merebut takhta!',
    share: 'Share live ini untuk merebut takhta!',
    chat: 'Ramaikan komentar untuk merebut takhta!',
  },
};

/**
 * Serves both as the cleaner's defaults and as the fallback when a text is read, so the two can't
 * drift apart.
 */
const TEKS = {
  penantang: '{nama} kurang {jumlah} {satuan} untuk merebut takhta',
  lama: 'Berkuasa {lama}',
  terancam: 'Takhta terancam!',
  baru: 'RAJA BARU!',
  salip: '{nama} menyalip {sebelum}',
  kosong: 'Takhta masih kosong. Jadilah {gelar} pertama!',
  umum: '{nama} merebut takhta {gelar}!',
};

const RAJA = bentuk({
  metric: pilihan(METRIK, 'gift'),
  periode: pilihan(PERIODE, 'live'),
  tampil: perKunci(['foto', 'nilai', 'gift', 'lama', 'penantang', 'terancam'], () => boolean(true)),
  efek: boolean(true),
  bunyi: boolean(false),
  vol: hitungan(70, 0, 100),
  umum: boolean(false),
  umumBaca: boolean(false),
  kosong: pilihan(['tampil', 'sembunyi'], 'sembunyi'),
  angka: pilihan(ANGKA_TAMPIL, 'lengkap'),
  namaTampil: pilihan(NAMA_TAMPIL, 'nama'),
  teks: rekamDari(
    bentuk({
      gelar: perKunci(METRIK, () => teks(30)),
      label: teks(24),
      satuan: perKunci(METRIK, () => teks(16)),
      ajakan: perKunci(METRIK, () => teks(60)),
      penantang: teks(80, TEKS.penantang),
      lama: teks(30, TEKS.lama),
      terancam: teks(30, TEKS.terancam),
      baru: teks(24, TEKS.baru),
      salip: teks(60, TEKS.salip),
      kosong: teks(80, TEKS.kosong),
      umum: teks(80, TEKS.umum),
    }),
  ),
});

export function bersihkanWidgetRaja(masuk: unknown) {
  const lama = keRekam(masuk);
  // An untouched widget shows the empty throne. Once anything besides a blank theme is stored, a
  // missing `kosong` means "sembunyi".
  const raja = RAJA.bersihkan(widgetBaru(lama) ? { kosong: 'tampil' } : lama);
  // Older versions had one title.
  if (!adalahRekam(lama.teks)) raja.teks.gelar.gift = teks(30)(lama.title);
  // An old title is stored under gift whatever the metric is. With the metric "like" and the title
  // "Sultan", `title` therefore becomes "Raja Like", and "Sultan" returns when the metric is gift.
  return { ...lama, ...raja, title: teksRaja(raja, 'gelar') };
}

/** A text of the widget, else the built-in one; titles, units and invitations go by the metric. */
export function teksRaja(widget: unknown, kunci: string, metrik?: unknown): string {
  const { teks: milik, metric } = keRekam(widget);
  const menurutMetrik = ambilMilik(TEKS_METRIK, kunci);
  if (menurutMetrik) {
    // Tries the metric asked for, then the widget's own, then gift. Searching METRIK means that an
    // unknown value is never used as a key.
    const ini = METRIK.find((isi) => isi === metrik) ?? METRIK.find((isi) => isi === metric) ?? 'gift';
    // Uses `||` because a blank stored text means that the widget has none of its own.
    return teksMilik(keRekam(milik)[kunci], ini) || menurutMetrik[ini];
  }
  // An unknown key gives "", even when the widget stores a text under it.
  const bawaan = ambilMilik<string>(TEKS, kunci);
  return bawaan ? teksMilik(milik, kunci) || bawaan : '';
}

/** How long the king has reigned. */
export function teksLamaBerkuasa(ms: number): string {
  // A negative span, as from clocks that disagree, counts as zero.
  const menit = Math.floor(Math.max(0, ms) / 60_000);
  if (menit < 1) return 'baru saja';
  // Hours are the largest unit: 90,000,000 ms is 1500 minutes and reads "25 jam 0 mnt".
  return menit < 60 ? `${menit} mnt` : `${Math.floor(menit / 60)} jam ${menit % 60} mnt`;
}
