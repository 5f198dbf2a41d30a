/*
 * Lists the visits that make kualibelanga's film, icons, logo and photos, and which photos
 * `buatMedia` then copies.
 */
import { KIND_TINGKAT } from '../../../sv-game/shared/lomba';
import { KECIL, otomatis, panggil, SENI_LOMBA, SPANDUK, TEGAK_BESAR } from '../kunjungan';
import { ambil, type MediaGame, MOMEN } from '../media-game';
import { panggungLomba } from '../panggung';

/**
 * The calls of a visit run in order, so SENI_LOMBA stands before the tools that need the race's
 * pictures. The photo `kilat` serves twice: as the large `splash` and, at MOMEN size, under its
 * own name.
 */
export const MEDIA: MediaGame = {
  video: [panggil('game=kualibelanga&suara=0', TEGAK_BESAR, SENI_LOMBA, 'SV.alat.rekam()')],
  foto: [
    panggil(
      'game=kualibelanga&suara=0',
      KECIL,
      SENI_LOMBA,
      'SV.alat.ikonAksi({ semua: true })',
      'SV.alat.logo({ emblemKode: true })',
    ),
    otomatis('game=kualibelanga&suara=0&foto=media', undefined, TEGAK_BESAR),
  ],
  kartu: panggungLomba('kualibelanga'),
  ambil: [
    { dari: 'kualibelanga/kilat', nama: 'kualibelanga/splash', ukuran: SPANDUK },
    ...ambil('kualibelanga', MOMEN, ['balapan', 'kilat', 'adu', 'foto', 'menang']),
    ...ambil('kualibelanga-aksi', [192, 192], [...KIND_TINGKAT.maju, ...KIND_TINGKAT.mundur, 'like']),
  ],
};
