/*
 * Gathers what the shared classic pages need to know about this game in one `GameKlasik` object.
 * The tier and distance functions come straight from the game's shared module, so the settings
 * pages calculate no prices or metres of their own.
 */
import {
  AKSI,
  fmtMeter,
  KIND_TINGKAT,
  KOIN_TINGKAT,
  meterDariKoin,
  NAMA,
  RENTANG,
  tierDariKoin,
} from '../../../sv-game/shared/kualibelanga';
import { efekBarisKualibelanga } from '../../inti/model-game/baris-event';
import type { GameKlasik } from '../klasik/game';
import { WARNA_PAPAN_BIRU } from '../papan/logika';
import { buatUjiGame } from '../uji/panggil';

/**
 * Keyed by the team ids, since the pages look the texts up as `game.tim[tim]`.
 */
const TIM_KUALIBELANGA = {
  maju: { judul: 'Tim KUALI', pendek: 'KUALI', panah: '▶', sub: 'Bersama host: dorong Si Kuali ke finis' },
  mundur: { judul: 'Tim BELANGA', pendek: 'BELANGA', panah: '◀', sub: 'Jegal Si Kuali, Si Belanga juara lagi' },
};

export const KUALIBELANGA: GameKlasik = {
  id: 'kualibelanga',
  awalan: 'kb',
  AKSI,
  KIND_TINGKAT,
  KOIN_TINGKAT,
  RENTANG,
  tim: TIM_KUALIBELANGA,
  warna: WARNA_PAPAN_BIRU,
  uji: buatUjiGame('kualibelanga', NAMA),
  tingkatKoin: tierDariKoin,
  jarakKoin: meterDariKoin,
  satuan: 'm',
  formatJarak: fmtMeter,
  efekBaris: efekBarisKualibelanga,
  lebarModal: 1040,
};
