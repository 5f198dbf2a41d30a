/*
 * Builds a panel of two touch buttons and passes their presses on to `kendali`. The panel starts
 * hidden and leaves it to its owner to show it.
 */
import { buatElemen } from '../../../runtime/elemen';
import { setTeks } from '../../../runtime/hud/kit';
import { dengarJari } from '../../../runtime/hud/tombol-sentuh';
import type { KendaliTangga } from '../../kendali';

export interface OpsiSentuh {
  kendali: Pick<KendaliTangga, 'sentuhMaju' | 'tekanLompat'>;
  /** Hears every press of a button, which may unlock the sound. */
  onSentuh?(): void;
}

const teksMaju = (arah: number) => (arah < 0 ? '◀ MAJU' : 'MAJU ▶');

/** The buttons MAJU and LOMPAT, still hidden. */
export function buatPanelSentuh({ kendali, onSentuh }: OpsiSentuh) {
  function buatTombol(kelas: string, teks: string, tekan: () => void, lepas?: () => void) {
    const tombol = Object.assign(buatElemen('button', kelas, teks), { type: 'button' });
    dengarJari(tombol, {
      tekan() {
        // Runs before the button's own action.
        onSentuh?.();
        tekan();
      },
      lepas,
    });
    return tombol;
  }

  // Makes a handler for each end of a hold: the press sends true, the release false. LOMPAT has no
  // release handler.
  const jalan = (on: boolean) => () => kendali.sentuhMaju(on);
  const maju = buatTombol('tg-maju', teksMaju(0), jalan(true), jalan(false));
  // Handed over without its object, so `tekanLompat` must not depend on `this`.
  const lompat = buatTombol('tg-lompat', 'LOMPAT ⤒', kendali.tekanLompat);
  const el = buatElemen('div', 'tg-sentuh', [maju, lompat]);
  el.hidden = true;
  return {
    el,
    arah: (arah: number) => setTeks(maju, teksMaju(arah)),
    beriJalan(kartu: boolean, jeda: boolean) {
      el.classList.toggle('pudar', kartu);
      el.classList.toggle('jeda', jeda);
    },
  };
}
