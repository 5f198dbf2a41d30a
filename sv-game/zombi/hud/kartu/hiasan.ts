// Confetti, sparkles and the handover puff. Each piece gets its way once; the style flies it.
import { buatAcakZombi } from '../../../shared/zombi/acak';
import type { TimZombi } from '../../../shared/zombi/aksi';
import { aturGaya, tambah } from '../elemen';
import { buatSaklar, type Lingkungan } from './bagian';

/**
 * Each team has its own seed and palette. A piece takes its colour by index modulo the palette's
 * length, so with six colours, piece 7 gets the second one.
 */
const KONFETI = {
  lapar: { benih: 11, cat: ['#ffc145', '#ff8a1f', '#ff6fa8', '#9b6bff', '#ffd35a', '#7fd0ff'] },
  kebun: { benih: 23, cat: ['#a6e36a', '#3db54a', '#ffd35a', '#e8e06a', '#7fd0a0', '#c9e86a'] },
};
const KILAU = {
  lapar: { benih: 3, cat: ['#ffd35a', '#ffc145', '#ffe7a0', '#ff9a3c'] },
  kebun: { benih: 17, cat: ['#d8f59a', '#a6e36a', '#ffd35a', '#7fd05a'] },
};
const CAT_SERPIH = ['#7fbf4a', '#3db54a', '#cbb059', '#a6e36a', '#d8b860', '#5aa53a'];
const LAMA_KEPULAN = 0.9;

/** Makes the pieces; the result shows only the first so many. */
function tabur(induk: HTMLElement, kelas: string, banyak: number, atur: (el: HTMLElement, i: number) => void) {
  // All pieces are built and styled once. The returned function only switches `hidden`, so a count
  // of 5 shows pieces 0 to 4, and 0 hides the container as well.
  const wadah = tambah(induk, 'zb-taburan');
  const keping = Array.from({ length: banyak }, () => tambah(wadah, kelas));
  keping.forEach(atur);
  return (tampak: number) => {
    wadah.hidden = tampak === 0;
    for (const [i, el] of keping.entries()) el.hidden = i >= tampak;
  };
}

export function buatKonfeti(induk: HTMLElement, tim: TimZombi) {
  const { benih, cat } = KONFETI[tim];
  const acak = buatAcakZombi(benih);
  // The order of the draws matters, since one more `acak()` call shifts the values of all pieces
  // after it. Odd pieces turn forwards and even ones backwards, by 180 to 600 degrees.
  return tabur(induk, 'zb-konfeti', 16, (el, i) =>
    aturGaya(el, {
      'ke-x': (2 * acak() - 1) * 44,
      'ke-y': -16 - 26 * acak(),
      putar: `${Math.round(180 + 420 * acak()) * (i % 2 ? 1 : -1)}deg`,
      tunda: `${(0.28 * acak()).toFixed(2)}s`,
      cat: cat[i % cat.length],
    }),
  );
}

export function buatKilau(induk: HTMLElement, tim: TimZombi) {
  const { benih, cat } = KILAU[tim];
  const acak = buatAcakZombi(benih);
  return tabur(induk, 'zb-kilau', 10, (el, i) => {
    // The 10 must match the count given to `tabur`, or the ring won't close evenly. Pieces stand
    // 36 degrees apart, 7 to 11 out, flattened to 0.8 in height.
    const sudut = (i / 10) * 2 * Math.PI + 0.3;
    const jarak = 7 + 4 * acak();
    aturGaya(el, {
      'ke-x': Math.cos(sudut) * jarak,
      'ke-y': 0.8 * Math.sin(sudut) * jarak,
      cat: cat[i % cat.length],
    });
  });
}

function buatSerpih(induk: HTMLElement) {
  const acak = buatAcakZombi(9);
  // The returned switch is dropped, so no scrap is hidden singly.
  tabur(induk, 'zb-serpih', 14, (el, i) => {
    aturGaya(el, {
      'ke-x': -(50 + 70 * acak()),
      'ke-y': -(70 + 90 * acak()),
      putar: `${-Math.round(200 + 400 * acak())}deg`,
      tunda: `${(0.16 * acak()).toFixed(2)}s`,
      cat: CAT_SERPIH[i % CAT_SERPIH.length],
    });
    el.style.right = `${Math.round(40 * acak())}%`;
    el.style.bottom = `${Math.round(-4 + 18 * acak())}%`;
  });
}

/** The cloud that sweeps over the stage when a team's pause ends. */
export function buatKepulan(induk: HTMLElement, tim: TimZombi, lingkungan: Lingkungan) {
  const el = tambah(induk, `zb-kepulan zb-${tim}`, '<div class="zb-awan"></div>');
  if (tim === 'kebun') buatSerpih(el);
  const saklar = buatSaklar(el, lingkungan);
  let akhir = 0;
  return {
    main() {
      // Starting again during a cloud moves its end to a full 0.9 seconds from now.
      akhir = lingkungan.jam + LAMA_KEPULAN;
      saklar.ulangi('on');
    },
    update() {
      // `akhir` begins at 0, so the cloud is off until `main` is first called.
      if (lingkungan.jam >= akhir) saklar.atur('mati');
    },
  };
}
