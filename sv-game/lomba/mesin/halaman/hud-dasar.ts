import '../../../runtime/hud/komentar-ringkas.css';
import './gaya.css';
import { buatElemen } from '../../../runtime/elemen';
import { DAFTAR_TIM } from '../../../shared/tim';
import type { RupaLomba } from '../pentas';
import { kelasLomba, type RupaHalaman } from './rupa';

// What lies over a race's canvas in both of its play modes.

export type WarnaHudLomba = Pick<RupaLomba, 'warnaTim' | 'palet'>;

/** Hands a game's colours to the style sheet; `langit` is the loading screen from top to bottom. */
export function warnaiHudLomba(hud: HTMLElement, { warnaTim, palet }: WarnaHudLomba, langit: readonly string[]) {
  const atur = (nama: string, nilai: string) => hud.style.setProperty(`--${nama}`, nilai);
  for (const tim of DAFTAR_TIM) {
    for (const nada of ['utama', 'terang', 'gelap'] as const) atur(`${tim}-${nada}`, warnaTim[tim][nada]);
  }
  for (const nama of ['pelat', 'garis', 'emas', 'krem'] as const) atur(nama, palet[nama]);
  atur('langit-muat', `linear-gradient(${langit.join()})`);
}

export function buatKreditLomba(halaman: Pick<RupaHalaman, 'awalan' | 'kredit'>): HTMLElement {
  const { judul, baris } = halaman.kredit;
  return buatElemen('div', kelasLomba(halaman, 'kredit'), [
    buatElemen('b', '', judul),
    ...baris.map((teks) => buatElemen('p', '', teks)),
    buatElemen('i', '', 'Tekan K untuk menutup'),
  ]);
}

/** Hides the phone's comments while the game needs their place. */
export const tutupKomentarLomba = (on: boolean) => void document.documentElement.classList.toggle('lomba-hasil', on);
