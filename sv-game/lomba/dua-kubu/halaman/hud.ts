/*
 * Puts the few page elements of a two-camp game over its canvas: the loading screen and, if the
 * game has one, the credits card. The colours and classes go on the given element, and the
 * returned handle lets the page measure, load and show the credits.
 */
import { buatElemen } from '../../../runtime/elemen';
import { pasangUnitU } from '../../../runtime/hud/kit';
import { pasangTombolHud } from '../../../runtime/hud/lapis-main';
import { buatKreditLomba, tutupKomentarLomba, type WarnaHudLomba, warnaiHudLomba } from '../../mesin/halaman/hud-dasar';
import { tampilkanMuatLomba } from '../../mesin/halaman/layar-muat';
import { kelasLomba, type RupaHalaman } from '../../mesin/halaman/rupa';

/** What a game says of the few page elements over its canvas. */
export interface RupaHudDuaKubu {
  warna: WarnaHudLomba;
  /** `langit` is the loading screen from top to bottom. */
  muat: { judul: string; subjudul: string; tips: readonly string[]; langit: readonly string[] };
  /** Shown by the key K. */
  kredit?: RupaHalaman['kredit'];
}

export type HudDuaKubu = ReturnType<typeof pasangHudDuaKubu>;

export function pasangHudDuaKubu(el: HTMLElement, q: URLSearchParams, awalan: string, rupa: RupaHudDuaKubu) {
  const { warna, muat } = rupa;
  const kredit = rupa.kredit && buatKreditLomba({ awalan, kredit: rupa.kredit });
  const layar = buatElemen('div', kelasLomba({ awalan }, 'muat'));
  warnaiHudLomba(el, warna, muat.langit);
  // classList.add throws on a name with a space in it, so the class string is split into single
  // names first.
  el.classList.add(...kelasLomba({ awalan }, 'hud').split(' '), 'komentar-sebaris');
  el.append(...(kredit ? [kredit] : []), layar);
  // The buttons act on the credits card, so without a card none are attached.
  if (kredit) pasangTombolHud(q, kredit);
  return {
    el,
    ukur: pasangUnitU(el),
    muat: tampilkanMuatLomba(layar, { awalan, muat }, () => muat.tips),
    tutupKomentar: tutupKomentarLomba,
    lihatKredit(on: boolean) {
      // A game without credits lets this call pass with no effect.
      if (kredit) kredit.hidden = !on;
    },
  };
}
