import { saatPanggungDitekan, tombolUntukGame } from '../../../runtime/input';
import { jepit } from '../../../shared/bersih/saring';

// The streamer's presses, each with its own time stamp: a rhythm must not depend on the frame rate.

export type JenisMasukan = 'tekan' | 'lepas' | 'sorak';

export interface KejadianMasukan {
  /** Page time in ms. */
  t: number;
  j: JenisMasukan;
}

/** A game takes the kinds of event that it knows and passes over the others. */
export interface KendaliLomba {
  /** Empties the queue; null when it is empty. */
  ambil(): KejadianMasukan[] | null;
  tekanSentuh(kejadian: Event): void;
  lepasSentuh(kejadian: Event): void;
  sorak(kejadian: Event): void;
  /** Press and release by code, at a page time. */
  tekan(t?: number): void;
  lepas(t?: number): void;
  readonly ditahan: boolean;
}

export interface OpsiInputLomba {
  /** Hears every press, which may unlock the sound. */
  onTekan?(): void;
  panggung: HTMLElement;
}

const TOMBOL_LONCAT = ['Space', 'KeyW', 'ArrowUp'];
const TOMBOL_SORAK = 'KeyE';
const ANTREAN_MAKS = 200;
/** No frame stands for more seconds than this. */
const BINGKAI_MAKS = 0.25;

const waktuDari = ({ timeStamp }: Event) =>
  Number.isFinite(timeStamp) && timeStamp > 0 ? timeStamp : performance.now();

/** The page times of the last two drains in ms, the race clock at the second, and the loop's time scale. */
export interface PetaWaktu {
  lalu: number;
  kini: number;
  jamLomba: number;
  skala: number;
}

/** The race time of an event: the interval that has just passed is played again from the race clock on. */
export const waktuGameDariMasukan = (t: number, { lalu, kini, jamLomba, skala }: PetaWaktu): number =>
  jamLomba + skala * jepit((t - lalu) / 1000, 0, jepit((kini - lalu) / 1000, 0, BINGKAI_MAKS));

/** Listens to the keyboard and the stage for the page's life. */
export function buatInputLomba({ onTekan, panggung }: OpsiInputLomba): KendaliLomba {
  let antre: KejadianMasukan[] = [];
  /** Keys, pointers and buttons that are down. The control is let go with the last of them. */
  const ditahan = new Set<string>();

  function tekan(sumber: string, t: number) {
    ditahan.add(sumber);
    antre.push({ t, j: 'tekan' });
    antre.splice(0, antre.length - ANTREAN_MAKS);
    onTekan?.();
  }

  function lepas(sumber: string, t: number) {
    if (ditahan.delete(sumber) && ditahan.size === 0) antre.push({ t, j: 'lepas' });
  }

  function sorak(kejadian: Event) {
    antre.push({ t: waktuDari(kejadian), j: 'sorak' });
  }

  function saatTombolTurun(e: KeyboardEvent) {
    if (!tombolUntukGame(e)) return;
    if (TOMBOL_LONCAT.includes(e.code)) {
      e.preventDefault();
      if (!e.repeat) tekan(`kb:${e.code}`, waktuDari(e));
      // Space would click a button that has the focus.
      const fokus = document.activeElement;
      if (fokus instanceof HTMLElement && fokus !== document.body) fokus.blur();
    } else if (e.code === TOMBOL_SORAK && !e.repeat) {
      sorak(e);
      onTekan?.();
    }
  }

  addEventListener('keydown', saatTombolTurun);
  addEventListener('keyup', (e) => lepas(`kb:${e.code}`, waktuDari(e)));
  addEventListener('blur', () => {
    for (const sumber of ditahan) lepas(sumber, performance.now());
  });
  // The first finger on the glass, wherever it is: one that the stage still lists has left unseen.
  const lepasYangHilang = (e: PointerEvent) => {
    if (e.isPrimary) for (const sumber of ditahan) if (sumber.startsWith('ptr:')) lepas(sumber, waktuDari(e));
  };
  addEventListener('pointerdown', lepasYangHilang, true);
  saatPanggungDitekan(panggung, '.kit-pg, .lomba-kredit, .lomba-sentuh', (e) =>
    tekan(`ptr:${e.pointerId}`, waktuDari(e)),
  );
  for (const akhir of ['pointerup', 'pointercancel'] as const) {
    addEventListener(akhir, (e) => lepas(`ptr:${e.pointerId}`, waktuDari(e)));
  }

  return {
    ambil() {
      if (antre.length === 0) return null;
      const semua = antre;
      antre = [];
      return semua;
    },
    tekanSentuh: (kejadian) => tekan('btn', waktuDari(kejadian)),
    lepasSentuh: (kejadian) => lepas('btn', waktuDari(kejadian)),
    sorak,
    tekan: (t = performance.now()) => tekan('uji', t),
    lepas: (t = performance.now()) => lepas('uji', t),
    get ditahan() {
      return ditahan.size > 0;
    },
  };
}
