import { buatElemen } from '../../../runtime/elemen';
import { setTeks } from '../../../runtime/hud/kit';
import type { KendaliTangga } from '../../kendali';

export interface OpsiSentuh {
  kendali: Pick<KendaliTangga, 'sentuhMaju' | 'tekanLompat'>;
  /** Hears every press of a button, which may unlock the sound. */
  onSentuh?(): void;
}

const teksMaju = (arah: number) => (arah < 0 ? '◀ MAJU' : 'MAJU ▶');

/** The buttons MAJU and LOMPAT, still hidden. */
export function buatPanelSentuh({ kendali, onSentuh }: OpsiSentuh) {
  function buatTombolSentuh(
    kelas: string,
    teks: string,
    akhir: 'lostpointercapture' | 'pointerleave',
    ubah: (ditekan: boolean) => void,
  ) {
    const tombol = buatElemen('button', kelas, teks);
    const jari = new Set<number>();
    const setel = (ditekan: boolean) => {
      ubah(ditekan);
      tombol.classList.toggle('tekan', ditekan);
    };
    tombol.type = 'button';
    tombol.addEventListener('contextmenu', (e) => e.preventDefault());
    tombol.addEventListener('pointerdown', (e) => {
      e.preventDefault();
      onSentuh?.();
      jari.add(e.pointerId);
      setel(true);
    });
    for (const lepas of ['pointerup', 'pointercancel', akhir] as const)
      tombol.addEventListener(lepas, ({ pointerId }) => {
        if (jari.delete(pointerId) && jari.size === 0) setel(false);
      });
    return tombol;
  }

  const maju = buatTombolSentuh('tg-maju', teksMaju(0), 'lostpointercapture', (ditekan) => kendali.sentuhMaju(ditekan));
  const lompat = buatTombolSentuh('tg-lompat', 'LOMPAT ⤒', 'pointerleave', (ditekan) => {
    if (ditekan) kendali.tekanLompat();
  });
  // A thumb that slides off MAJU keeps walking.
  maju.addEventListener('pointerdown', ({ pointerId }) => {
    try {
      maju.setPointerCapture(pointerId);
    } catch {
      // The finger is gone already.
    }
  });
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
