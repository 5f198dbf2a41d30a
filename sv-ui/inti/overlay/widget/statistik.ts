/*
 * Cleans the settings of the widget that shows the live's statistics. One table names the kinds
 * that can be shown, and the check of each item is built from it, so a new row there is accepted
 * here too. The cleaned fields are then laid over the input, so fields unknown here survive.
 */
import { bentuk, boolean, pilihan, rekamDari } from '../../../../sv-game/shared/bersih/bentuk';
import { keRekam } from '../../../../sv-game/shared/bersih/saring';
import { bacaDaftar, pilihanAngka, tanpaUlang, teks } from './medan';

/** What the widget can show: its name in the editor, its label, and its field of the live's statistics. */
const STATISTIK_LIVE = (
  [
    ['viewers', 'Penonton sekarang', 'Penonton', 'viewers'],
    ['puncak', 'Puncak penonton', 'Puncak', 'viewersPeak'],
    ['masuk', 'Penonton masuk', 'Masuk', 'masuk'],
    ['like', 'Like', 'Like', 'like'],
    ['koin', 'Koin gift', 'Koin', 'koin'],
    ['gift', 'Jumlah gift', 'Gift', 'giftUnits'],
    ['gifter', 'Pemberi gift', 'Gifter', 'gifters'],
    ['follow', 'Follower baru', 'Follower', 'follow'],
    ['share', 'Share', 'Share', 'share'],
    ['chat', 'Komentar', 'Komentar', 'chat'],
    ['donasi', 'Donasi (Rp)', 'Donasi', 'donasiRp'],
    ['langganan', 'Langganan', 'Langganan', 'langganan'],
    ['durasi', 'Durasi live', 'Durasi', 'since'],
  ] as const
).map(([kind, nama, label, field]) => ({ kind, nama, label, field }));

/**
 * An unknown kind becomes '', which is what the filter in items looks for to drop the entry.
 */
const ITEM = bentuk({ kind: pilihan(['', ...STATISTIK_LIVE.map(({ kind }) => kind)], ''), label: teks(30) });

type ItemStatistik = ReturnType<typeof ITEM.bersihkan>;

const STATISTIK = bentuk({
  items(masuk): ItemStatistik[] {
    const dikenal = bacaDaftar(masuk)
      .map(ITEM.bersihkan)
      .filter(({ kind }) => kind);
    // Repeats go before the cut, so they take none of the six places: like, koin, like, gift ends
    // as like, koin, gift.
    const items = tanpaUlang(dikenal, ({ kind }) => kind).slice(0, 6);
    // With no usable item, three standard ones stand in, so the widget is not left without
    // statistics.
    return items.length ? items : (['viewers', 'like', 'koin'] as const).map((kind) => ({ kind, label: '' }));
  },
  susun: pilihan(['baris', 'kotak', 'tunggal', 'kolom'], 'baris'),
  ganti: pilihanAngka([4, 6, 10], 6),
  gerak: pilihan(['gulir', 'hitung', 'langsung'], 'gulir'),
  denyut: boolean(true),
  delta: boolean(true),
  ikon: boolean(true),
  angka: pilihan(['otomatis', 'lengkap', 'ringkas'], 'otomatis'),
  teks: rekamDari(bentuk({ judul: teks(30) })),
});

/**
 * The order of the spreads matters: the cleaned values come last and replace raw ones of the same
 * name.
 */
export const bersihkanWidgetStatistik = (masuk: unknown) => ({ ...keRekam(masuk), ...STATISTIK.bersihkan(masuk) });
