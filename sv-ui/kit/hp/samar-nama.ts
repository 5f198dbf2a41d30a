import { useSyncExternalStore } from 'react';
import { simpananLokal } from '../../inti/dasar/simpanan-lokal';

const KUNCI_SAMAR = 'hpSamarNama';

let samar: boolean | undefined;
const pendengar = new Set<() => void>();

const baca = (): boolean => {
  samar ??= simpananLokal.get<unknown>(KUNCI_SAMAR, false) === true;
  return samar;
};

function atur(on: boolean): void {
  samar = Boolean(on);
  simpananLokal.set(KUNCI_SAMAR, samar);
  for (const dengar of [...pendengar]) dengar();
}

function langganan(dengar: () => void): () => void {
  pendengar.add(dengar);
  return () => void pendengar.delete(dengar);
}

/** Whether viewers' names are masked on this phone, and the way to change it for every name on screen. */
export const pakaiSamarNama = (): [on: boolean, atur: (on: boolean) => void] => [
  useSyncExternalStore(langganan, baca),
  atur,
];
