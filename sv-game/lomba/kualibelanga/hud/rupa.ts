/*
 * Fills in the shared HUD's look for this race as plain data: sound names, banner texts, sizes and
 * positions. The `maju` and `menang` entries speak for Si Kuali, `mundur` and `kalah` for Si
 * Belanga, so swapping a pair would announce the wrong side.
 */
import type { RupaHud } from '../../mesin/hud/rupa';
import { redupUpacaraLomba } from '../../mesin/kartu/upacara';

export const RUPA_HUD_KUALIBELANGA: RupaHud = {
  bunyi: {
    kartu: { 1: 'kbSplash1', 2: 'kbSplash2', 3: 'kbSplash3', 4: 'kbSplash4', 5: 'kbSplash5' },
    beruntun: 'kbBeruntun',
    detak: 'kbDetak',
    foto: 'kbCekrek',
    piala: 'kbPiala',
    juara: 'kbJuara',
    hasil: { menang: 'kbMenang', kalah: 'kbKalah', seri: 'kbSeri' },
  },
  teks: {
    rantai: 'MULUS',
    duel: 'AKSI MEGA · ADU KUAT!',
    adu: '',
    hasil: { menang: 'SI KUALI MENANG!', kalah: 'SI BELANGA MENANG!', seri: 'SERI!' },
    piala: { maju: 'PIALA CENTONG UNTUK TIM KUALI!', mundur: 'PIALA TETAP DI SI BELANGA!' },
    juara: 'KUALI JUARA PASAR MALAM',
  },
  tinggiKepala: 31,
  redupUpacara: redupUpacaraLomba('16,8,24'),
  satuKartuBesar: false,
  bunyiMini: 'berkala',
  zoomFoto: [2, 1.6, 1.15],
  angka: { x: 520, y: 380, y0: 330, y1: 510 },
};
