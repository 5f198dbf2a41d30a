/*
 * Turns a game's button list into a hidden layer of HTML buttons whose presses go to the race
 * controls. Building and moving both look up the same HUD element, so the layer's box and its
 * later shift share one frame; without such an element the layer spans the stage and stays put.
 * Sizes are percentages of that frame, so they follow the page's scale.
 */
import { buatElemen } from '../../../runtime/elemen';
import { dengarJari } from '../../../runtime/hud/tombol-sentuh';
import type { ElemenHudLomba, OverlayLomba } from '../../../shared/lomba';
import type { RupaLomba } from '../pentas';
import { LEBAR_PANGGUNG_LOMBA as LEBAR, TINGGI_PANGGUNG_LOMBA as TINGGI } from '../tetapan';
import type { KendaliLomba } from './masukan';
import { kelasLomba, type RupaHalaman, type TombolSentuh } from './rupa';

export interface OpsiSentuh {
  kendali: KendaliLomba;
  /** Hears every press of a button, which may unlock the sound. */
  onSentuh?(): void;
}

const persen = (bagian: number, utuh: number) => `${((100 * bagian) / utuh).toFixed(3)}%`;

function hidupkan(tombol: HTMLButtonElement, { jenis }: TombolSentuh, { kendali, onSentuh }: OpsiSentuh) {
  const sorak = jenis === 'sorak';
  dengarJari(tombol, {
    tekan(e) {
      onSentuh?.();
      // A cheer button has no release handler; the other kind needs one to end its press.
      if (sorak) kendali.sorak(e);
      else kendali.tekanSentuh(e);
    },
    lepas: sorak ? undefined : kendali.lepasSentuh,
  });
}

/** The layer with the game's touch buttons, still hidden. */
export function buatLapisSentuh({ letakHud }: RupaLomba, rupa: RupaHalaman, opsi: OpsiSentuh): HTMLElement {
  const ikut = letakHud.find(({ id }) => id === rupa.tombolIkut);
  const [x0, y0, w, h]: ElemenHudLomba['kotak'] = ikut?.kotak ?? [0, 0, LEBAR, TINGGI];
  const semua = rupa.tombol.map((satu) => {
    const tombol = buatElemen('button', kelasLomba(rupa, satu.nama), satu.teks);
    tombol.type = 'button';
    tombol.dataset.jenis = satu.jenis;
    tombol.classList.toggle('bening', satu.bening === true);
    // Left and top give the button's centre within the layer's box, not its corner. In a box
    // starting at x 100 and 200 wide, a centre at 150 becomes 25.000%.
    Object.assign(tombol.style, {
      left: persen(satu.x - x0, w),
      top: persen(satu.y - y0, h),
      width: persen(2 * satu.r, w),
    });
    hidupkan(tombol, satu, opsi);
    return tombol;
  });
  const lapis = buatElemen('div', kelasLomba(rupa, 'sentuh'), semua);
  lapis.hidden = true;
  Object.assign(lapis.style, {
    left: persen(x0, LEBAR),
    top: ikut ? `calc(${persen(y0, TINGGI)} + var(--ruang-atas, 0%))` : '0',
    width: persen(w, LEBAR),
    height: persen(h, TINGGI),
  });
  return lapis;
}

/** Moves and scales the layer exactly as the canvas does the element that its buttons lie on. */
export function letakkanLapisSentuh(lapis: HTMLElement, { letakHud }: RupaLomba, rupa: RupaHalaman, ov: OverlayLomba) {
  const ikut = letakHud.find(({ id }) => id === rupa.tombolIkut);
  if (!ikut) return;
  const { x, y, s } = ov.letak[ikut.id] ?? { x: 0, y: 0, s: 1 };
  const [, , w, h] = ikut.kotak;
  // A percentage in translate refers to the layer's own size, hence the division by w and h rather
  // than the stage: 36 units on a box 180 wide is 20.000%.
  lapis.style.translate = `${persen(x, w)} ${persen(y, h)}`;
  lapis.style.scale = String(s);
}
