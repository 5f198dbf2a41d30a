/*
 * Builds a race's loading screen inside a given element and adds a progress bar to the behaviour
 * of the shared `buatLayarMuat`, which receives the tip line made here.
 */
import { buatElemen } from '../../../runtime/elemen';
import { buatLayarMuat, type DasarLayarMuat } from '../../../runtime/hud/layar-muat';
import { jepit } from '../../../shared/bersih/saring';
import { kelasLomba, type RupaHalaman } from './rupa';

export interface LayarMuatLomba extends DasarLayarMuat {
  progres(rasio: number): void;
}

const SELANG_TIPS_MS = 2400;

/** Fills an element with the loading screen, still hidden. The tips are asked for whenever one is shown. */
export function tampilkanMuatLomba(
  layar: HTMLElement,
  rupa: { awalan: string; muat: Omit<RupaHalaman['muat'], 'tips'> },
  tips: () => readonly string[],
): LayarMuatLomba {
  const bagian = (nama: string, isi?: Node[]) => buatElemen('div', kelasLomba(rupa, `muat-${nama}`), isi);
  // The group in the pattern keeps the separator: `A vs B` gives A, vs and B, with vs in small
  // type. The spaces lost in the split are put back below.
  const judul = rupa.muat.judul.split(/ (vs) /).map((kata) => buatElemen(kata === 'vs' ? 'small' : 'span', '', kata));
  const isian = buatElemen('i', '');
  const barisTips = bagian('tips');
  layar.append(
    buatElemen('div', 'layar-muat-sinar'),
    bagian('judul', [
      buatElemen('b', '', judul.flatMap((kata) => [' ', kata]).slice(1)),
      buatElemen('p', '', rupa.muat.subjudul),
    ]),
    bagian('bilah', [isian]),
    barisTips,
  );
  return {
    ...buatLayarMuat(layar, { tips, elemenTips: barisTips, jedaTipsMs: SELANG_TIPS_MS }),
    // Clamped before it becomes a width: 0.45 gives 45%, and 1.2 stays at 100%.
    progres(rasio) {
      isian.style.width = `${Math.round(100 * jepit(rasio, 0, 1))}%`;
    },
  };
}
