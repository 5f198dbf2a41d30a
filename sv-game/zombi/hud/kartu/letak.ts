// Where a ribbon and its sticker stand. They get there by transforms, so that a move costs the page no layout.
import { jepit } from '../../../shared/bersih/saring';
import type { TimZombi } from '../../../shared/zombi/aksi';
import type { UkuranHud } from '../ukuran';

/** The sizes of a tier, in card units; `faktor` is the share of the room above the ribbon that the sticker may take. */
export interface UkuranKartu {
  stiker: number;
  faktor: number;
  lebar: number;
  tinggi: number;
}

export interface SusunanKartu {
  tim: TimZombi;
  besar: boolean;
  lajur: 0 | 1;
  /** Both teams' big ribbons stand side by side. */
  duel: boolean;
  /** The sticker has drawn back to let the scene be seen. */
  menepi: boolean;
  /** The card of a pause, whose ride is framed above it. */
  berjeda: boolean;
  /** The round is over: the middle of the picture is its ending's. */
  usai: boolean;
}

const LEBAR_DUEL = 46.5;
/** The height of a sticker in a duel, and of one that has drawn back. */
const STIKER_RINGKAS = 46;
/** Units under the top space that no sticker reaches into. */
const BEBAS_ATAS = 22;
/** How far a ribbon's tail sticks out, with its outline. */
const EKOR = 7;
/** The zombie's hair, as a share of the height. */
const PUNCAK_ZOMBI = 0.56;
/** From this height in units, both lanes fit between the columns and the zombie. */
const LAYAR_TINGGI = 195;
/** A lower one has them above his hair and under his feet, and small stickers beside him. */
const STIKER_TEPI = 30;
/** Units over the lower edge at which "Tenaga Zombi" begins, on the right. */
const ATAS_TENAGA = 61;
/** A pause's ribbon lies just above the buttons: the picture over it is the ride's. */
const ATAS_TOMBOL = 22;
const STIKER_JEDA = 56;
/** Where the picture is wide enough, it lies between the buttons, and its sticker beside the team's column. */
const SELA_TOMBOL = 8;
const LEBAR_SELA = 245;
const STIKER_JEDA_LANSKAP = 42;

export const satuanKartu = ({ u, lanskap }: UkuranHud) => (lanskap ? 1.5 * u : u);

const layarRendah = ({ tinggi, u }: UkuranHud) => tinggi < LAYAR_TINGGI * u;

const diTepi = ({ berjeda, duel, usai }: SusunanKartu, hud: UkuranHud) =>
  !hud.lanskap && (!berjeda || duel) && !usai && layarRendah(hud);

function garisDasar(susunan: SusunanKartu, hud: UkuranHud) {
  const { lajur, duel, berjeda, usai } = susunan;
  const { tinggi, u, atas, lanskap } = hud;
  const naik = duel ? 0 : 22 * lajur * satuanKartu(hud);
  if (usai) return tinggi - 24 * u - naik;
  // The other lane is far above it, but for a low upright picture.
  if (lanskap && berjeda) return tinggi - (hud.lebar > LEBAR_SELA * u ? SELA_TOMBOL : ATAS_TOMBOL) * u;
  if (lanskap) return 103 * u - naik;
  if (berjeda && !duel) return tinggi - ATAS_TOMBOL * u - (layarRendah(hud) ? naik : 0);
  if (diTepi(susunan, hud)) return naik > 0 ? PUNCAK_ZOMBI * tinggi : tinggi - ATAS_TOMBOL * u;
  return Math.min(134 * u, Math.max(PUNCAK_ZOMBI * tinggi, atas + 118 * u)) - naik;
}

function tengahPita({ tim, besar, duel, berjeda }: SusunanKartu, lebar: number, hud: UkuranHud) {
  const kiri = tim === 'lapar';
  // Down there the columns take both sides.
  if (hud.lanskap) return hud.lebar * (berjeda ? 0.5 : kiri ? 0.26 : 0.74);
  if (duel) return kiri ? (2.5 + LEBAR_DUEL / 2) * hud.u : hud.lebar - (2 + LEBAR_DUEL / 2) * hud.u;
  if (besar) return hud.lebar / 2;
  return kiri ? (EKOR + 1 + lebar / 2) * hud.u : hud.lebar - (11 + lebar / 2) * hud.u;
}

/** As a share of the width, from the team's own edge. */
function tengahStiker(susunan: SusunanKartu, hud: UkuranHud) {
  const { tim, besar, duel, menepi, berjeda } = susunan;
  // Tim Kebun's column stands off its edge, beside the meter.
  if (hud.lanskap && berjeda) return tim === 'lapar' ? 0.28 : 0.34;
  if (hud.lanskap) return besar ? 0.22 : 0.26;
  if (diTepi(susunan, hud)) return 0;
  return duel || menepi ? 0.22 : 0.3;
}

/** The largest sticker, in card units. */
function stikerMaks(susunan: SusunanKartu, hud: UkuranHud) {
  if (diTepi(susunan, hud)) return STIKER_TEPI;
  if (susunan.duel || susunan.menepi) return STIKER_RINGKAS;
  if (!susunan.berjeda) return Number.POSITIVE_INFINITY;
  return hud.lanskap ? STIKER_JEDA_LANSKAP : STIKER_JEDA;
}

/** The transforms of both; either element lies at the stage's top left corner in the full size of its tier. */
export function letakKartu(susunan: SusunanKartu, { stiker, faktor, lebar, tinggi }: UkuranKartu, hud: UkuranHud) {
  const us = satuanKartu(hud);
  const dasar = garisDasar(susunan, hud);
  const ringkas = susunan.duel || susunan.menepi;
  // Only a pause's sticker of full size can spare the part that its ribbon covers.
  const terbenam = hud.lanskap && susunan.berjeda && !ringkas;
  const tenggelam = susunan.besar ? 8 + (terbenam ? tinggi : 0) : 3;
  const diBawahTenaga = susunan.tim === 'kebun' && diTepi(susunan, hud);
  const terendah = hud.tinggi - (diBawahTenaga ? ATAS_TENAGA : 3) * hud.u;
  const kaki = Math.min(terendah, dasar + (tenggelam - tinggi) * us);
  const ruang = (kaki - hud.atas - BEBAS_ATAS * hud.u) * faktor;
  const sisi = jepit(ruang, 0, Math.min(stikerMaks(susunan, hud), stiker) * us);
  const dariTepi = Math.max(tengahStiker(susunan, hud) * hud.lebar, sisi / 2 + 2 * hud.u);
  const x = susunan.tim === 'lapar' ? dariTepi : hud.lebar - dariTepi;
  const muat = Math.min(1, (hud.lebar - 2 * hud.u) / ((lebar + 2 * EKOR) * us));
  const skala = susunan.duel ? 1 : muat;
  return {
    pita: `translate(${tengahPita(susunan, lebar, hud)}px,${dasar}px) scale(${skala}) translate(-50%,-100%)`,
    stiker: `translate(${x - sisi / 2}px,${kaki - sisi}px) scale(${sisi / (stiker * us)})`,
  };
}
