import '../../../runtime/hud/komentar-ringkas.css';
import './gaya.css';
import { buatElemen } from '../../../runtime/elemen';
import { pasangUnitU } from '../../../runtime/hud/kit';
import { DAFTAR_TIM } from '../../../shared/tim';
import type { RupaLomba } from '../pentas';
import type { HudGameLomba } from './dasar-game';
import { type LayarMuatLomba, tampilkanMuatLomba } from './layar-muat';
import { kelasLomba, type RupaHalaman } from './rupa';

/** What a game says of the elements that lie over its canvas in either play mode. */
export interface RupaHudLomba extends Pick<RupaHalaman, 'awalan' | 'kredit'> {
  warna: Pick<RupaLomba, 'warnaTim' | 'palet'>;
  muat: Omit<RupaHalaman['muat'], 'tips'>;
  /** The loading screen from top to bottom. */
  langit: readonly string[];
  tips(): readonly string[];
}

export interface HudDasarLomba extends HudGameLomba {
  readonly kredit: HTMLElement;
  readonly muat: LayarMuatLomba;
  lihatKredit(on: boolean): void;
}

/** Hands a game's colours to the style sheet. */
function warnai(hud: HTMLElement, { warna: { warnaTim, palet }, langit }: RupaHudLomba) {
  const atur = (nama: string, nilai: string) => hud.style.setProperty(`--${nama}`, nilai);
  for (const tim of DAFTAR_TIM) {
    for (const nada of ['utama', 'terang', 'gelap'] as const) atur(`${tim}-${nada}`, warnaTim[tim][nada]);
  }
  for (const nama of ['pelat', 'garis', 'emas', 'krem'] as const) atur(nama, palet[nama]);
  atur('langit-muat', `linear-gradient(${langit.join()})`);
}

function buatKredit(rupa: RupaHudLomba): HTMLElement {
  const { judul, baris } = rupa.kredit;
  return buatElemen('div', kelasLomba(rupa, 'kredit'), [
    buatElemen('b', '', judul),
    ...baris.map((teks) => buatElemen('p', '', teks)),
    buatElemen('i', '', 'Tekan K untuk menutup'),
  ]);
}

/** Fills the HUD element: a play mode's own elements, and over them the credits and the loading screen. */
export function pasangHudDasarLomba(
  el: HTMLElement,
  rupa: RupaHudLomba,
  milikMode: readonly HTMLElement[] = [],
): HudDasarLomba {
  const kredit = buatKredit(rupa);
  const layar = buatElemen('div', kelasLomba(rupa, 'muat'));
  warnai(el, rupa);
  el.classList.add(...kelasLomba(rupa, 'hud').split(' '), 'komentar-sebaris');
  el.append(...milikMode, kredit, layar);
  return {
    el,
    kredit,
    ukur: pasangUnitU(el),
    muat: tampilkanMuatLomba(layar, rupa, rupa.tips),
    tutupKomentar: (on) => void document.documentElement.classList.toggle('lomba-hasil', on),
    lihatKredit(on) {
      kredit.hidden = !on;
    },
  };
}
