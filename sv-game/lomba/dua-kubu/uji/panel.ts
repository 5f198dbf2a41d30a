import { buatElemen } from '../../../runtime/elemen';
import { buatPanelSkenario, type KelompokUji, type TombolUji, tombolUji } from '../../../runtime/panel-skenario';
import { INDEKS_KUALITAS_LOMBA } from '../../mesin/tetapan';
import type { GameDuaKubu } from '../halaman/game';

export interface IsiPanelDuaKubu {
  id: string;
  judul: string;
  /** The last group also gets the choice of quality. A button's text may be a function, to follow the board. */
  kelompok: readonly KelompokUji[];
  /** The readout's lines. */
  status(): readonly string[];
}

const SELANG_MS = 250;

/** The buttons that move the race clock, under a game's own texts. */
export const tombolJam = (
  { inti }: GameDuaKubu,
  [akhir, mulai, baru]: readonly [akhir: string, mulai: string, baru: string],
): TombolUji[] => [
  tombolUji(akhir, () => inti.keSisa(10)),
  tombolUji(mulai, inti.paksaMulai),
  tombolUji(baru, inti.rondeBaru),
];

function pilihanKualitas(game: GameDuaKubu): HTMLElement {
  const opsi = Object.keys(INDEKS_KUALITAS_LOMBA).map((nama) => new Option(`kualitas ${nama}`, nama));
  const pilihan = buatElemen('select', '', opsi);
  pilihan.value = game.pentas.preset.nama;
  pilihan.addEventListener('change', () => game.setKualitas(pilihan.value));
  return pilihan;
}

/** Fills an element with a two-camp page's test panel, and returns the panel. */
export function pasangPanelDuaKubu(el: HTMLElement, game: GameDuaKubu, isi: IsiPanelDuaKubu): HTMLElement {
  const panel = buatPanelSkenario({
    ...isi,
    suara: game.pentas.suara,
    kelompok: isi.kelompok.map((satu, i, semua) =>
      i < semua.length - 1 ? satu : { ...satu, sisipan: pilihanKualitas(game) },
    ),
    status: () => isi.status().join('\n'),
    selangMs: SELANG_MS,
  });
  el.replaceChildren(panel);
  return panel;
}
