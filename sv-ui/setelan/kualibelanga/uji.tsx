/*
 * Extends the classic test panel with one more button, which sends a gift of the same tier for
 * both teams.
 */
import { DAFTAR_TIM } from '../../../sv-game/shared/tim';
import { panelUjiKlasik } from '../klasik/uji';
import { PanelUjiGift } from '../uji';
import { KUALIBELANGA } from './game';

const { uji, KIND_TINGKAT, KOIN_TINGKAT } = KUALIBELANGA;
/**
 * Counted from 1, as the tooltip shows it; the lists are indexed with one less.
 */
const TINGKAT_ADU = 4;

/**
 * Neither request waits for the other, so that the two pushes can overlap. The promise rejects if
 * either one fails.
 */
const cobaAduKuat = () =>
  Promise.all(DAFTAR_TIM.map((tim) => uji.aksi(KIND_TINGKAT[tim][TINGKAT_ADU - 1], 1, KOIN_TINGKAT[TINGKAT_ADU - 1])));

export const UjiGiftKualibelanga = () => (
  <PanelUjiGift
    {...panelUjiKlasik(KUALIBELANGA)}
    ekstra={[{ teks: 'Coba ADU KUAT', title: `Dua kubu tingkat ${TINGKAT_ADU} bersamaan`, coba: cobaAduKuat }]}
  />
);
