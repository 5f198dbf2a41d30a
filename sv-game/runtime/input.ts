const TOMBOL = {
  gas: ['ArrowRight', 'KeyD', 'ArrowUp', 'KeyW'],
  rem: ['ArrowLeft', 'KeyA', 'ArrowDown', 'KeyS'],
  kiri: ['ArrowLeft', 'KeyA'],
  kanan: ['ArrowRight', 'KeyD'],
  jatuh: ['Space', 'Enter', 'ArrowDown', 'KeyS'],
} as const;

type Kendali = keyof typeof TOMBOL;

export interface InputGame extends Readonly<Record<Kendali, boolean>> {
  /** Set and cleared by a game's on-screen controls. */
  touch: Record<Kendali, boolean>;
  /** Automatic throttle. */
  auto: boolean;
  /** Presses of `jatuh` that the game has not taken yet: a short one begins and ends between two frames. */
  jatuhBaru: number;
}

const MENGGULIR = ['ArrowLeft', 'ArrowRight', 'ArrowUp', 'ArrowDown', 'Space'];
const BIDANG_TEKS = ['INPUT', 'TEXTAREA', 'SELECT'];

/** The key goes into a field of a form, and is not meant for the game. */
export const sedangMengetik = ({ target }: KeyboardEvent): boolean =>
  target instanceof Element && BIDANG_TEKS.includes(target.tagName);

/** A key that is the game's: no shortcut of the browser, and not typed into a field. */
export const tombolUntukGame = (e: KeyboardEvent): boolean =>
  !(e.ctrlKey || e.metaKey || e.altKey || sedangMengetik(e));

/** Hears the primary presses on the stage, but not those on a control or within the elements `kecuali`. */
export function saatPanggungDitekan(panggung: HTMLElement, kecuali: string, tekan: (e: PointerEvent) => void): void {
  const bukanPanggung = `button, a, input, select, textarea, ${kecuali}`;
  panggung.addEventListener('pointerdown', (e) => {
    if (e.button === 0 && !(e.target instanceof Element && e.target.closest(bukanPanggung))) tekan(e);
  });
}

/** Turns keys and on-screen controls into steering flags; listens for the page's lifetime. */
export function buatInput(): InputGame {
  const ditekan = new Set<string>();
  const touch = { gas: false, rem: false, kiri: false, kanan: false, jatuh: false };

  addEventListener('keydown', (e) => {
    if (sedangMengetik(e)) return;
    ditekan.add(e.code);
    if (!e.repeat && TOMBOL.jatuh.some((kode) => kode === e.code)) input.jatuhBaru++;
    if (MENGGULIR.includes(e.code)) e.preventDefault();
  });
  addEventListener('keyup', (e) => ditekan.delete(e.code));
  addEventListener('blur', () => ditekan.clear());

  const aktif = (kendali: Kendali) => touch[kendali] || TOMBOL[kendali].some((kode) => ditekan.has(kode));
  const input: InputGame = {
    touch,
    auto: false,
    jatuhBaru: 0,
    get gas() {
      return this.auto || aktif('gas');
    },
    get rem() {
      return aktif('rem');
    },
    get kiri() {
      return aktif('kiri');
    },
    get kanan() {
      return aktif('kanan');
    },
    get jatuh() {
      return aktif('jatuh');
    },
  };
  return input;
}
