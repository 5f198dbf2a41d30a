import { saatPanggungDitekan, tombolUntukGame } from '../../runtime/input';
import type { GamePentoldaki } from '../game';
import type { HudPentoldaki } from '../hud';

export interface KendaliPentoldaki {
  /** The test panel's switch for the smart automatic jump. */
  auto: boolean;
  /** When the presses since the last call were made, on the page's clock in ms. */
  ambil(): number[] | null;
  tekanSentuh(saat: number): void;
}

const TOMBOL_LOMPAT_PENTOLDAKI = ['Space', 'KeyW', 'ArrowUp'];
const ANTREAN_MAKS = 8;

/** Gathers the host's jumps from keys, the stage and the touch button. `onTekan` hears every press. */
export function buatKendaliPentoldaki({
  panggung,
  onTekan,
}: {
  panggung: HTMLElement;
  onTekan?(): void;
}): KendaliPentoldaki {
  const antrean: number[] = [];

  function tekan(saat: number) {
    if (antrean.length < ANTREAN_MAKS) antrean.push(Number.isFinite(saat) && saat > 0 ? saat : performance.now());
    onTekan?.();
  }

  addEventListener('keydown', (e) => {
    if (!tombolUntukGame(e) || !TOMBOL_LOMPAT_PENTOLDAKI.includes(e.code)) return;
    e.preventDefault();
    if (!e.repeat) tekan(e.timeStamp);
  });
  saatPanggungDitekan(panggung, '.pd-sentuh, .dev', (e) => tekan(e.timeStamp));

  return { auto: false, tekanSentuh: tekan, ambil: () => (antrean.length > 0 ? antrean.splice(0) : null) };
}

const SPANDUK_TAHAN = '<b>DITAHAN</b><span>Ronde berikut menunggu host</span>';
const SPANDUK_LANJUT = '<b>LANJUT</b><span>Ronde berikut berjalan sendiri</span>';

/** H holds the next round back, and lets it go again. */
export function pasangTombolTahan(game: GamePentoldaki, hud: HudPentoldaki) {
  addEventListener('keydown', (e) => {
    if (e.code !== 'KeyH' || e.repeat || !tombolUntukGame(e)) return;
    hud.spanduk(game.tahan(!game.S.tahan) ? SPANDUK_TAHAN : SPANDUK_LANJUT, game.G.tv, 1.8, 'ronde');
  });
}
