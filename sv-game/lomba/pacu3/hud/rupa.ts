/*
 * Supplies the shared race HUD with this race's settings as plain data: sound names by moment, the
 * on-screen captions, and the sizes, zoom steps and places it lays things out by. The one computed
 * value is `redupUpacara`, made by a call as the module loads.
 */
import type { RupaHud } from '../../mesin/hud/rupa';
import { redupUpacaraLomba } from '../../mesin/kartu/upacara';

export const RUPA_HUD_PACU3: RupaHud = {
  bunyi: {
    kartu: { 1: 'lpSplash1', 2: 'lpSplash2', 3: 'lpSplash3', 4: 'lpSplash4', 5: 'lpSplash5' },
    beruntun: 'lpBeruntun',
    detak: 'lpDetak',
    foto: 'lpCekrek',
    piala: 'lpPiala',
    juara: 'lpJuara',
    hasil: { menang: 'lpMenang', kalah: 'lpKalah', seri: 'lpGong' },
  },
  teks: {
    rantai: 'SERENTAK',
    duel: 'ADU KUAT!',
    adu: 'JALUR MELENTING',
    hasil: { menang: 'JALUR TUAN RUMAH MENANG!', kalah: 'JALUR SAINGAN MENANG!', seri: 'SERI!' },
    piala: { maju: 'PIALA JALUR UNTUK TIM KAWAN!', mundur: 'PIALA DIREBUT TIM LAWAN!' },
    juara: 'JUARA SUNGAI KUANTAN',
  },
  tinggiKepala: 28,
  redupUpacara: redupUpacaraLomba('8,30,34'),
  satuKartuBesar: true,
  bunyiMini: 'pertama',
  zoomFoto: [1.8, 1.5, 1.15],
  angka: { x: 560, y: 420, y0: 340, y1: 520 },
};
