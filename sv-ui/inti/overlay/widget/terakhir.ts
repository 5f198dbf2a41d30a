/*
 * Cleans the settings of the widget that shows the latest live events. The list of kinds steers
 * both which items are accepted and which texts can be set, so the two stay in step. Cleaned
 * fields are laid over the input, and unknown ones stay.
 */
import { bentuk, boolean, pilihan, rekamDari } from '../../../../sv-game/shared/bersih/bentuk';
import { keRekam } from '../../../../sv-game/shared/bersih/saring';
import { ANGKA_TAMPIL, bacaDaftar, hitungan, perKunci, tanpaUlang, teks } from './medan';

// The latest gift, follower, donation and so on.

const JENIS = ['gift', 'follow', 'donasi', 'share', 'langganan', 'terbesar'] as const;
/**
 * What appears without a usable choice; langganan and terbesar have to be chosen.
 */
const JENIS_BAWAAN: readonly Jenis[] = ['gift', 'follow', 'donasi', 'share'];

type Jenis = (typeof JENIS)[number];

const TERAKHIR = bentuk({
  items(masuk) {
    const dikenal = bacaDaftar(masuk).filter((jenis): jenis is Jenis => JENIS.includes(jenis as Jenis));
    // The streamer's order is kept. The defaults are copied, so a caller that changes its list
    // does not alter the shared constant.
    return dikenal.length ? tanpaUlang(dikenal) : [...JENIS_BAWAAN];
  },
  tata: pilihan(['gilir', 'daftar', 'jajar'], 'gilir'),
  rotateSec: hitungan(6, 3, 60),
  lompat: boolean(true),
  giftMin: hitungan(1, 1, 1_000_000),
  kosong: pilihan(['sembunyi', 'tampil'], 'sembunyi'),
  pop: boolean(true),
  tampil: perKunci(['foto', 'gambar', 'waktu', 'isi', 'pesan', 'titik'], () => boolean(true)),
  angka: pilihan(ANGKA_TAMPIL, 'lengkap'),
  teks: rekamDari(
    bentuk({
      label: perKunci(JENIS, () => teks(24)),
      isi: perKunci(JENIS, (jenis) => teks(60, '', jenis === 'donasi' ? ['{rp}'] : [])),
      baru: teks(24),
      menit: teks(24),
      jam: teks(24),
      kosong: teks(24),
      satuan: teks(16),
    }),
  ),
});

export const bersihkanWidgetTerakhir = (masuk: unknown) => ({ ...keRekam(masuk), ...TERAKHIR.bersihkan(masuk) });
