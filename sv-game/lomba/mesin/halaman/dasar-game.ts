import { coba, laporkan } from '../../../runtime/coba';
import { jalankanPemanasan, type TugasPemanasan } from '../../../runtime/kanvas/pemanasan';
import { ukurPanggung } from '../../../runtime/kanvas/ukur-panggung';
import type { LoopGame } from '../../../runtime/loop';
import { ambilMilik } from '../../../shared/bersih/saring';
import type { PresetKualitas } from '../pentas';
import { DETIK_LANGKAH_LOMBA, INDEKS_KUALITAS_LOMBA, type KualitasLomba, LEBAR_PANGGUNG_LOMBA } from '../tetapan';

/** The elements that are laid over the canvas. */
export interface HudGameLomba {
  readonly el: HTMLElement;
  ukur(): void;
  /** The phone's comments make way. Cheap enough for every frame. */
  tutupKomentar(on: boolean): void;
}

/** What a play mode brings to its game object. */
export interface BahanGameLomba<Status> {
  kanvas: HTMLCanvasElement;
  ctx: CanvasRenderingContext2D;
  inti: { langkah(dt: number): void; status(): Status };
  /** Keeps the quality's index. */
  layar: { kualitas: number };
  preset: readonly PresetKualitas[];
  hud?: HudGameLomba | null;
  /** Before the core's step; `laju` is the loop's time scale. */
  sebelum(dt: number, laju: number): void;
  /** After it, in this order. */
  sesudah: readonly ((dt: number) => void)[];
  gambar(): void;
  /** Something stands where the phone's comments are. */
  tutupKomentar(): boolean;
  /** The race's own time scale. */
  laju?(): number;
  tugasPemanasan(): TugasPemanasan[];
}

/** What the page and its tools do with a race in either play mode. */
export interface DasarGameLomba<Status = unknown> {
  /** The page's callbacks: the quality is another; a frame is drawn. */
  onKualitas?(preset: PresetKualitas): void;
  setelahRender?(): void;
  readonly preset: PresetKualitas;
  /** False until the first warm-up is over, and during every later one. */
  readonly hangat: boolean;
  pasangLoop(loop: Pick<LoopGame, 'timeScale'>): void;
  /** Stops the race clock or lets it run, while frames go on; without an argument it toggles. */
  beku(on?: boolean): boolean;
  step(dt: number): void;
  render(): void;
  /** So many seconds of steps, then one frame. */
  maju(detik?: number, gambar?: boolean): Status;
  ukur(): void;
  /** By index or name; the result is the level in force. */
  setKualitas(level: number | string): KualitasLomba;
  pemanasan(): Promise<true>;
}

export function buatDasarGameLomba<Status>(bahan: BahanGameLomba<Status>): DasarGameLomba<Status> {
  const { kanvas, ctx, inti, layar, preset, hud, sesudah } = bahan;
  let loop: Pick<LoopGame, 'timeScale'> = { timeScale: 1 };
  let beku = false;
  let sedangDipanaskan = 0;
  let pernahHangat = false;

  const ukur = () => ukurPanggung(kanvas, game.preset, hud);

  function aturLajuLoop() {
    loop.timeScale = beku ? 0 : (bahan.laju?.() ?? 1);
  }

  function step(dt: number) {
    bahan.sebelum(dt, loop.timeScale);
    inti.langkah(dt);
    for (const bagian of sesudah) {
      // What fails in one part would fail again in every step, and no frame would be drawn any more.
      try {
        bagian(dt);
      } catch (galat) {
        laporkan(galat);
      }
    }
    aturLajuLoop();
  }

  function render() {
    coba(bahan.gambar);
    hud?.tutupKomentar(bahan.tutupKomentar());
    game.setelahRender?.();
  }

  const game: DasarGameLomba<Status> = {
    get preset() {
      return preset[layar.kualitas];
    },
    get hangat() {
      return pernahHangat && sedangDipanaskan === 0;
    },
    step,
    render,
    ukur,
    pasangLoop(baru) {
      loop = baru;
    },
    beku(on = !beku) {
      beku = on;
      // No step runs while it is frozen, so none could let it go again.
      aturLajuLoop();
      return beku;
    },
    maju(detik = 1, gambar = true) {
      for (let i = Math.round(detik / DETIK_LANGKAH_LOMBA); i > 0; i--) step(DETIK_LANGKAH_LOMBA);
      if (gambar) render();
      return inti.status();
    },
    setKualitas(level) {
      const indeks = typeof level === 'number' ? level : ambilMilik<number>(INDEKS_KUALITAS_LOMBA, level);
      if (indeks !== undefined && preset[indeks]) {
        const berubah = indeks !== layar.kualitas;
        layar.kualitas = indeks;
        ukur();
        if (berubah) game.onKualitas?.(game.preset);
      }
      return game.preset.nama;
    },
    async pemanasan() {
      sedangDipanaskan++;
      await jalankanPemanasan(ctx, LEBAR_PANGGUNG_LOMBA, bahan.tugasPemanasan());
      sedangDipanaskan--;
      pernahHangat = true;
      return true;
    },
  };
  return game;
}
