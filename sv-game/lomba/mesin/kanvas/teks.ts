import { buatCacheTeks, type OpsiTeks } from '../../../runtime/kanvas/cache-teks';
import { BOBOT_HURUF_JUDUL_LOMBA, BOBOT_HURUF_TEKS_LOMBA, HURUF_JUDUL_LOMBA, HURUF_TEKS_LOMBA } from '../tetapan';
import { GARIS_LOMBA } from './cat';

export type JenisHuruf = 'judul' | 'teks';
export type OpsiTeksLomba = OpsiTeks<JenisHuruf>;

const cacheTeksLomba = buatCacheTeks<JenisHuruf>({
  huruf: {
    judul: { bobot: BOBOT_HURUF_JUDUL_LOMBA, keluarga: HURUF_JUDUL_LOMBA },
    teks: { bobot: BOBOT_HURUF_TEKS_LOMBA, keluarga: HURUF_TEKS_LOMBA },
  },
  bawaan: 'judul',
  garis: GARIS_LOMBA,
  // In a flood most counters change with every frame, and a picture costs more than painting a text three times.
  kemunculan: 4,
});

export const {
  tulis: tulisTeksLomba,
  ukur: ukurTeksLomba,
  tanpaCache: tanpaCacheTeksLomba,
  kosongkan: kosongkanCacheTeksLomba,
} = cacheTeksLomba;
