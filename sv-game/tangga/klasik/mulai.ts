/*
 * Configures the shared page starter with the classic version's defaults, game, storage and panel
 * tables, and supplies its hooks for test tools, music and photos.
 */
import { BAWAAN_LAMA } from '../game/bawaan.tetap';
import { mulaiTangga } from '../game/halaman';
import { TABEL_GIFT, URUT_PANDUAN } from '../tabel-gift';
import { buatAlat, jalankanFotoDiminta } from './alat';
import { simpananLama } from './bawa';
import { buatGameLama } from './game';
import { pasangUjiLama } from './penguji';

void mulaiTangga({
  versi: 'lama',
  bawaan: BAWAAN_LAMA,
  buatGame: buatGameLama,
  simpanan: simpananLama,
  teksMuat: 'Menyiapkan menara',
  panel: { efek: TABEL_GIFT, urut: URUT_PANDUAN },
  pasangUji(bagian) {
    pasangUjiLama(bagian);
    return { alat: buatAlat(bagian) };
  },
  // True only when the tools are allowed and the query has `foto`.
  tanpaMusik: ({ alatBoleh, q }) => alatBoleh && q.has('foto'),
  setelahMuat: jalankanFotoDiminta,
});
