import type { RupaHud } from '../../mesin/hud/rupa';

export const RUPA_HUD_PACU3: RupaHud = {
  bunyi: {
    kartu: { 1: 'lpSplash1', 2: 'lpSplash2', 3: 'lpSplash3', 4: 'lpSplash4', 5: 'lpSplash5' },
    beruntun: 'lpBeruntun',
    detak: 'lpDetak',
    foto: 'lpCekrek',
    piala: 'lpPiala',
    juara: 'lpJuara',
  },
  teks: {
    rantai: 'SERENTAK',
    duel: 'ADU KUAT!',
    hasil: { menang: 'JALUR TUAN RUMAH MENANG!', kalah: 'JALUR SAINGAN MENANG!', seri: 'SERI!' },
    piala: { maju: 'PIALA JALUR UNTUK TIM KAWAN!', mundur: 'PIALA DIREBUT TIM LAWAN!' },
    juara: 'JUARA SUNGAI KUANTAN',
  },
  zoomFoto: [1.8, 1.5, 1.15],
  angka: { x: 560, y: 420, y0: 340, y1: 520 },
};
