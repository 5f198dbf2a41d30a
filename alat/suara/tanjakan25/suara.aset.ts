/*
 * Hands the effects, both tunes and six place backgrounds to `produkSuara` as one table, keyed by
 * sound name, beside `AUDIO`.
 */
import { AUDIO } from '../../../sv-game/shared/tanjakan/seni-25d';
import { TEMPAT } from '../bahan/suasana';
import { produkSuara } from '../produk';
import { EFEK } from './efek';
import { MUSIK, MUSIK_AKHIR } from './musik';

/**
 * Shared by all six places, so a change here reaches them together.
 */
const ZONA = 8;

export const PRODUK = produkSuara('tanjakan25', AUDIO, {
  ...EFEK,
  tnMusik: MUSIK,
  tnMusikAkhir: MUSIK_AKHIR,
  tnZonaKampung: TEMPAT.kampung(ZONA),
  tnZonaSawah: TEMPAT.sawah(ZONA),
  tnZonaHutan: TEMPAT.hutan(ZONA),
  tnZonaPantai: TEMPAT.pantai(ZONA),
  tnZonaPasar: TEMPAT.pasarMalam(ZONA),
  tnZonaKota: TEMPAT.kota(ZONA),
});
