import './layar-muat.css';
import { tunggu } from '../../shared/tunggu';

export interface OpsiLayarMuat {
  /** Asked whenever a tip is shown. */
  tips(): readonly string[];
  /** The element that shows them; it gets the class `baru` anew with each. */
  elemenTips: HTMLElement;
  jedaTipsMs: number;
}

export interface DasarLayarMuat {
  tampil(): void;
  /** Gives the screen the class `pergi`, by which its style fades it, and resolves when it is hidden. */
  selesai(): Promise<void>;
  tampak(): boolean;
}

/** A little more than the style sheet's fade. */
const PUDAR_MS = 380;

/** The life of a loading screen with tips in turn; it begins hidden. Its markup, its look and its bar are the game's. */
export function buatLayarMuat(layar: HTMLElement, { tips, elemenTips, jedaTipsMs }: OpsiLayarMuat): DasarLayarMuat {
  let giliran = 0;
  let jamTips: ReturnType<typeof setInterval> | undefined;

  function tipsBerikut() {
    const semua = tips();
    elemenTips.textContent = semua[giliran++ % semua.length];
    elemenTips.classList.remove('baru');
    // Reading the layout in between makes the fade start anew.
    void elemenTips.offsetWidth;
    elemenTips.classList.add('baru');
  }

  layar.classList.add('layar-muat');
  layar.hidden = true;
  return {
    tampil() {
      clearInterval(jamTips);
      layar.hidden = false;
      layar.classList.remove('pergi');
      tipsBerikut();
      jamTips = setInterval(tipsBerikut, jedaTipsMs);
    },
    async selesai() {
      clearInterval(jamTips);
      if (layar.hidden) return;
      layar.classList.add('pergi');
      await tunggu(PUDAR_MS);
      // It may have been shown again meanwhile.
      layar.hidden = layar.classList.contains('pergi');
    },
    tampak: () => !layar.hidden,
  };
}

/** The screen does not merely flash, and its full bar is seen. */
const LAYAR_MIN_MS = 600;
const BILAH_PENUH_MS = 120;
const TAHAN_MUAT_MAKS = 30;

/** Lets the screen go once a load that began at `awal` has ended; the address may hold it longer with `tahanmuat`. */
export async function tutupLayarMuat(layar: DasarLayarMuat, q: URLSearchParams, awal: number): Promise<void> {
  const tahanMs = 1000 * Math.min(TAHAN_MUAT_MAKS, Number(q.get('tahanmuat')) || 0);
  const sisaMs = Math.max(BILAH_PENUH_MS, LAYAR_MIN_MS - (performance.now() - awal), tahanMs);
  await tunggu(sisaMs);
  await layar.selesai();
}
