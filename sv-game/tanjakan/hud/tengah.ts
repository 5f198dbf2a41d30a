/*
 * Chooses from each state of the HUD which announcement the middle shows, and writes its markup
 * when the kind or number changes. `update` makes the choice, `tulis` replaces the content and
 * looks up the new ring, and `putar` and `detik` then change only that ring's angle and text.
 * `segarkanTema` has to run for a design other than 'bawaan' to be used.
 */
import { ADEGAN_25 } from '../../shared/tanjakan/kanvas-25d';
import { HITUNG_AKHIR } from '../../shared/tanjakan/tabel';
import type { KeadaanHud } from '../tipe';
import { digitD7 } from './digit-d7';
import type { KonteksHud } from './konteks';
import { DESAIN_D7_TENGAH, lampuStart } from './lampu-start';
import { saatBerubah } from './saat-berubah';
import { tandaiHalaman } from './tanda-halaman';
import { desainWidget } from './tema';

const LAMA_GAS = 0.9;
/** How long one shown second of the final countdown lasts. */
const DETIK_AKHIR = (1 / HITUNG_AKHIR.laju).toFixed(2);

type Pengumuman = 'siap' | 'gas' | 'akhir' | 'tahan' | '';

/** The announcement in the middle: start countdown, "GAS!", and the hold at the finish. */
export function buatTengah(k: KonteksHud) {
  const el = k.el('h-tengah');
  let desain = 'bawaan';

  // Only designs other than 'bawaan' get the start lights around the number; "GAS!" passes 0 to
  // them.
  const start = (n: number, isi: string) =>
    desain === 'bawaan' ? isi : `<div class="h-start">${lampuStart(n)}${isi}</div>`;

  function markup(jenis: Pengumuman, n: number): string {
    switch (jenis) {
      case 'siap':
        return start(
          n,
          DESAIN_D7_TENGAH.includes(desain)
            ? `<div class="h-hitung d7besar">${digitD7('', String(n))}</div>`
            : `<div class="h-hitung">${n}</div>`,
        );
      case 'gas':
        return start(0, '<div class="h-hitung gas">GAS!</div>');
      case 'akhir':
        return `<div class="h-tahan akhir" style="--dur:${DETIK_AKHIR}s"><i class="h-vinyet"></i><div class="h-akhir-n n${n}"><i class="h-susut"></i><i class="h-kejut"></i>${n}</div><div class="h-akhir-t">${n === 1 ? 'SEDIKIT LAGI… TAHAN!' : 'TAHAN! JANGAN DIDORONG!'}</div></div>`;
      case 'tahan':
        return `<div class="h-tahan"><div class="ring"><b></b></div><span>${k.tampilan === '2.5d' ? 'Tahan di finis!' : 'Tahan di finish!'}</span></div>`;
      default:
        return '';
    }
  }

  let ring: HTMLElement | null = null;
  // Gets tenths of a second as a whole number, so the text changes ten times a second at most: 36
  // becomes "3.6".
  const detik = saatBerubah((persepuluh: number) => {
    if (ring) ring.firstElementChild!.textContent = (persepuluh / 10).toFixed(1);
  });
  const putar = saatBerubah((derajat: number) => ring?.style.setProperty('--p', `${derajat}deg`));
  const tulis = saatBerubah((jenis: Pengumuman, n: number) => {
    el.innerHTML = markup(jenis, n);
    tandaiHalaman('start', jenis === 'siap' || jenis === 'gas');
    ring = el.querySelector('.ring');
    // The new ring has neither text nor angle yet, so the remembered values must not hold back the
    // first write.
    detik.lupa();
    putar.lupa();
  });

  return {
    update({ fase, faseT, finishT, tahan }: KeadaanHud) {
      // `faseT` 0.5 gives 3, 1.2 gives 2 and 2.7 gives 1, which then stays however long the phase
      // lasts.
      if (fase === 'siap') tulis('siap', Math.max(1, 3 - Math.floor(faseT)));
      else if (fase === 'main' && faseT < LAMA_GAS) tulis('gas', 0);
      else if (fase === 'main' && finishT > 0 && !ADEGAN_25.hitungSeragam) {
        const sisa = Math.max(0, tahan - finishT);
        // Rounded up and kept at 1 or more, so the countdown never shows 0.
        if (sisa <= HITUNG_AKHIR.detik) tulis('akhir', Math.max(1, Math.ceil(sisa)));
        else {
          tulis('tahan', 0);
          // Must come after `tulis`, which makes the ring. With `finishT` 1.4 of 5 the angle is
          // 101 degrees.
          putar(Math.round((finishT / tahan) * 360));
          detik(Math.round(sisa * 10));
        }
      } else tulis('', 0);
    },
    /** Takes over the design of the announcement and writes it again. */
    segarkanTema() {
      desain = desainWidget(k, 'tengah');
      tulis.lupa();
    },
  };
}
