import { sedangMengetik } from '../runtime/input';
import type { InputKendali } from './inti/tipe';

export interface KendaliTangga {
  readonly K: Record<'kanan' | 'kiri' | 'sentuhMaju' | 'lompat' | 'auto', boolean>;
  /** This tick's input; a jump press is handed out once. The record is used again by the next call. */
  ambil(): InputKendali;
  /** The host climbs by himself. */
  auto: boolean;
  sentuhMaju(on: boolean): void;
  tekanLompat(): void;
  /** Works the keys from a script. */
  tombol(maju: boolean, lompat?: boolean): void;
}

const TOMBOL: Readonly<Record<string, 'kanan' | 'kiri' | 'lompat' | undefined>> = {
  KeyD: 'kanan',
  ArrowRight: 'kanan',
  KeyA: 'kiri',
  ArrowLeft: 'kiri',
  Space: 'lompat',
  KeyW: 'lompat',
  ArrowUp: 'lompat',
};

/** A focused button would take the space bar as a click. */
function lepasFokus() {
  const { activeElement, body } = document;
  if (activeElement instanceof HTMLElement && activeElement !== body) activeElement.blur();
}

/** The streamer's keys and touch buttons; listens for the page's lifetime. */
export function buatKendali({ onTekan }: { onTekan?: () => void } = {}): KendaliTangga {
  const K = { kanan: false, kiri: false, sentuhMaju: false, lompat: false, auto: false };
  const input: InputKendali = { maju: false, mundur: false, lompat: false, auto: false };
  const ditekan = new Set<string>();

  addEventListener('keydown', (e) => {
    const tombol = TOMBOL[e.code];
    if (!tombol || e.ctrlKey || e.metaKey || e.altKey || sedangMengetik(e)) return;
    if (tombol === 'lompat') lepasFokus();
    if (tombol !== 'lompat' || !e.repeat) K[tombol] = true;
    ditekan.add(e.code);
    e.preventDefault();
    onTekan?.();
  });
  addEventListener('keyup', (e) => {
    const tombol = TOMBOL[e.code];
    ditekan.delete(e.code);
    if (tombol && tombol !== 'lompat') K[tombol] = [...ditekan].some((kode) => TOMBOL[kode] === tombol);
  });
  addEventListener('blur', () => {
    K.kanan = K.kiri = K.sentuhMaju = false;
    ditekan.clear();
  });

  return {
    K,
    ambil() {
      input.maju = K.kanan || K.sentuhMaju;
      input.mundur = K.kiri;
      input.lompat = K.lompat;
      input.auto = K.auto;
      K.lompat = false;
      return input;
    },
    get auto() {
      return K.auto;
    },
    set auto(on) {
      K.auto = on;
    },
    sentuhMaju(on) {
      K.sentuhMaju = on;
    },
    tekanLompat() {
      K.lompat = true;
    },
    tombol(maju, lompat = false) {
      K.kanan = maju;
      K.lompat ||= lompat;
    },
  };
}
