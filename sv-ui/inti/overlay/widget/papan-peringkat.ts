/*
 * Holds the metrics, periods and name choices that the king widget shares, and cleans the
 * leaderboard's own settings. PAPAN cleans field by field, then the exported cleaner fills in what
 * depends on several fields at once: the starting layout, the title of the current metric and the
 * gap text that fits the layout. Fields outside PAPAN are carried over from the input.
 */
import { bentuk, boolean, bulat, pilihan, rekamDari } from '../../../../sv-game/shared/bersih/bentuk';
import { adalahRekam, keRekam } from '../../../../sv-game/shared/bersih/saring';
import { ANGKA_TAMPIL, bacaDaftar, perKunci, tanpaUlang, teks, widgetBaru } from './medan';

// The leaderboard.

/** What viewers are ranked by, and over which time. */
export const METRIK = ['gift', 'like', 'share', 'chat'] as const;
export type Metrik = (typeof METRIK)[number];
export const PERIODE = ['live', 'hari', 'minggu'] as const;

export const NAMA_TAMPIL = ['nama', 'username'] as const;

const JUDUL: Record<Metrik, string> = {
  gift: 'Top Gifter',
  like: 'Raja Like',
  share: 'Rajin Share',
  chat: 'Paling Rame',
};
export const SATUAN_METRIK: Readonly<Record<Metrik, string>> = {
  gift: 'koin',
  like: 'like',
  share: 'share',
  chat: 'komentar',
};

const SELISIH = {
  podium: '{nama} kurang {jumlah} {satuan} untuk naik podium',
  daftar: '{nama} kurang {jumlah} {satuan} untuk naik ke #{posisi}',
};
/**
 * Both gap texts count as defaults when they are read back, which lets the stored one follow a
 * change of layout.
 */
const SELISIH_BAWAAN = Object.values(SELISIH);

export const SEMBUNYI_MAKS = 20;

const handleTersembunyi = (masuk: unknown): string =>
  typeof masuk === 'string'
    ? masuk
        .replace(/[\s\u0000-\u001f\u007f-\u009f]/g, '')
        .replace(/^@+/, '')
        .toLowerCase()
        .slice(0, 40)
    : '';

const PAPAN = bentuk({
  bentuk: pilihan(['daftar', 'podium'], 'daftar'),
  metric: pilihan(METRIK, 'gift'),
  periode: pilihan(PERIODE, 'live'),
  max: bulat(5, { min: 3, maks: 8 }),
  tampil: perKunci(['foto', 'nilai', 'selisih', 'efek'], () => boolean(true)),
  /** Announces the champion; reads the announcement aloud. */
  umum: boolean(true),
  umumBaca: boolean(false),
  /** Handles that no board shows. */
  sembunyi: (masuk) => tanpaUlang(bacaDaftar(masuk).map(handleTersembunyi).filter(Boolean)).slice(0, SEMBUNYI_MAKS),
  angka: pilihan(ANGKA_TAMPIL, 'lengkap'),
  namaTampil: pilihan(NAMA_TAMPIL, 'nama'),
  teks: rekamDari(
    bentuk({
      judul: perKunci(METRIK, (metrik) => teks(40, JUDUL[metrik])),
      label: teks(30),
      ajakanOn: boolean(false),
      ajakan: teks(60, 'Kirim gift untuk masuk papan!'),
      selisih: teks(80, '', SELISIH_BAWAAN),
      satuan: perKunci(METRIK, (metrik) => teks(16, SATUAN_METRIK[metrik])),
      // The result has three entries whatever was stored: ["Raja", 1] becomes ["Raja", "", ""],
      // and a value that is no list gives three blanks.
      gelar: (masuk) => Array.from({ length: 3 }, (_, i) => teks(16)(bacaDaftar(masuk)[i])),
      juara: teks(60, '{nama} jadi Juara 1!'),
      kosong: teks(60, 'Belum ada yang masuk papan. Jadilah yang pertama!'),
    }),
  ),
});

export function bersihkanWidgetLeaderboard(masuk: unknown) {
  const lama = keRekam(masuk);
  // An untouched widget starts as a podium. One with any other stored field goes through PAPAN,
  // where a missing layout means "daftar", so existing boards keep their look.
  const papan = PAPAN.bersihkan(widgetBaru(lama) ? { bentuk: 'podium' } : lama);
  // Older versions had one title.
  if (!adalahRekam(lama.teks)) papan.teks.judul[papan.metric] = teks(40, JUDUL[papan.metric])(lama.title);
  // A blank text or either built-in one arrives here as "", and takes the text of the current
  // layout. Text of the user's own is left alone.
  papan.teks.selisih ||= SELISIH[papan.bentuk];
  // `title` repeats the current metric's title for readers of the old field. On the next pass
  // `teks` is a record, so `title` is no longer read back.
  return { ...lama, ...papan, title: papan.teks.judul[papan.metric] };
}
