/*
 * Builds a credits panel from the asset library's lists and adds it to the HUD. Its open state
 * lives in panel.hidden alone, so the key, lihat and terbuka always agree.
 */
import './kredit.css';
import { buatElemen } from '../../../runtime/elemen';
import { tombolUntukGame } from '../../../runtime/input';
import { daftarKredit } from '../../aset/pustaka';

export interface PanelKredit {
  lihat(tampil: boolean): void;
  readonly terbuka: boolean;
}

interface OpsiKredit {
  game: string;
  judul: string;
  /** The line on what was made in-house. */
  sendiri: string;
}

/** Who made the game's models and pictures. The key K opens and closes it. */
export function buatPanelKredit(hud: HTMLElement, { game, judul, sendiri }: OpsiKredit): PanelKredit {
  const { ccby, cc0, lain } = daftarKredit(game);
  // An empty list yields false, which the flatMap below drops together with an empty text, so no
  // bare heading appears.
  const baris = [
    ccby.length > 0 && `Model 3D (CC BY, diringankan sendiri): ${ccby.join(' · ')}`,
    cc0.length > 0 && `Langit, tekstur dan model (CC0): ${cc0.join(', ')}`,
    lain.length > 0 && `Lainnya: ${lain.join(' · ')}`,
    sendiri,
  ];
  const panel = buatElemen('div', 'kit-kredit', [
    buatElemen('h2', '', `Kredit aset ${judul}`),
    ...baris.flatMap((teks) => (teks ? buatElemen('p', '', teks) : [])),
    buatElemen('small', '', 'Tekan K untuk menutup'),
  ]);
  // The panel starts closed unless the page address carries kredit=1.
  panel.hidden = new URLSearchParams(location.search).get('kredit') !== '1';
  hud.append(panel);
  addEventListener('keydown', (e) => {
    // Ignoring repeats keeps a held key from flipping the panel open and shut.
    if (e.code === 'KeyK' && !e.repeat && tombolUntukGame(e)) panel.hidden = !panel.hidden;
  });
  return {
    lihat(tampil) {
      panel.hidden = !tampil;
    },
    get terbuka() {
      return !panel.hidden;
    },
  };
}
