import { useEffect, useState } from 'react';
import { catatPonsel, panggilPonsel } from './panggil';

/** One request at a time, so that the last one asked for is the one that holds. */
let rantai: Promise<unknown> = Promise.resolve();

interface OpsiRahasia {
  panggil?: (perintah: 'rahasia', data: { on: boolean }) => Promise<unknown>;
  /** ms between the host's answer and the first private picture. */
  jeda?: number;
}

/** For screens that viewers must not see: true once the host hides the app in the broadcast. */
export function pakaiLayarRahasia(on: boolean, { panggil = panggilPonsel, jeda = 50 }: OpsiRahasia = {}): boolean {
  const [siap, aturSiap] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the screen decides when the host is asked.
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let berlaku = true;
    const jawaban = rantai.then(() => panggil('rahasia', { on }));
    rantai = jawaban.catch(() => {});
    if (on) {
      jawaban
        .catch(() => catatPonsel('rahasia_gagal'))
        .then(() => {
          if (berlaku) timer = setTimeout(aturSiap, jeda, true);
        });
    }
    return () => {
      berlaku = false;
      clearTimeout(timer);
      aturSiap(false);
    };
  }, [on]);
  return !on || siap;
}
