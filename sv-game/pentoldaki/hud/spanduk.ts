import { buatElemen } from '../../runtime/elemen';
import { penulisKelas, tambah } from '../../runtime/hud/penulis';
import { LAMA_SPANDUK_PENTOLDAKI } from '../rupa';
import type { OpsiTeksBesar } from './tipe';

const LAMA_SPANDUK = 2.4;
const ANTREAN_MAKS = 2;

interface TeksBesar extends Required<OpsiTeksBesar> {
  teks: string;
}

// A new text is a new child element, which plays its entry without the layout having to be read.

export function buatSpanduk(akar: HTMLElement) {
  const el = tambah(akar, 'pd-spanduk');
  const nyala = penulisKelas(el, 'on');
  let akhir = 0;
  return {
    tampilkan(markup: string, t: number, lama = LAMA_SPANDUK, kelas = '') {
      el.innerHTML = `<div class="pd-spanduk-isi ${kelas}">${markup}</div>`;
      akhir = t + lama;
      nyala(true);
    },
    perbarui: (t: number) => nyala(t < akhir),
  };
}

/** The big text in the middle. A more important one replaces it; a lesser one waits or is dropped. */
export function buatTeksBesar(akar: HTMLElement) {
  const el = tambah(akar, 'pd-besar');
  const antrean: TeksBesar[] = [];
  let kini: TeksBesar | undefined;
  let akhir = 0;

  function pasang(baru: TeksBesar | undefined, t: number) {
    kini = baru;
    akhir = t + (baru?.lama ?? 0);
    el.className = `pd-besar ${baru?.kelas ?? ''}`;
    el.replaceChildren(baru ? buatElemen('span', '', baru.teks) : '');
  }

  function tampilkan(teks: string, t: number, opsi: OpsiTeksBesar = {}) {
    const { lama = LAMA_SPANDUK_PENTOLDAKI.besar, kelas = '', prio = 1 } = opsi;
    const tampil = t < akhir ? kini : undefined;
    if (tampil && tampil.prio > prio) {
      if (prio > 1 && antrean.length < ANTREAN_MAKS) antrean.push({ teks, lama, kelas, prio });
    } else if (tampil?.teks === teks && tampil.kelas === kelas) akhir = Math.max(akhir, t + lama);
    else pasang({ teks, lama, kelas, prio }, t);
  }

  return {
    tampilkan,
    /** What shows and what waits make room for what follows. */
    kosongkan() {
      antrean.splice(0);
      akhir = 0;
    },
    perbarui(t: number) {
      if (kini && t >= akhir) pasang(antrean.shift(), t);
    },
  };
}
