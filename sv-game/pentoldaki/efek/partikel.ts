/*
 * Holds a pool of particles and the emitters that fill it with dust, sparkles, hearts, drops,
 * confetti and food sprites. An emitter scales its count by the quality preset, starts a particle
 * from the shared seed object and then gives it speed and weight through `lempar`. `perbarui`
 * first bends the flight of the confetti and then lets the pool take its step. The emitters and
 * the setters share `preset` and `kolam`, so a change of quality acts on the next burst.
 */
import { SEPUTARAN } from '../../runtime/kanvas/jalur';
import { buatKolamPartikel, type OpsiPartikelDasar, type Partikel } from '../../runtime/kanvas/kolam-partikel';
import type { Acak } from '../../shared/acak';
import type { PresetKualitasPentoldaki } from '../rupa';
import type { PemancarPentoldaki } from './tipe';

/** Confetti lives in pixels of the screen, all others in metres of the world. A sprite has its id for a colour. */
type BentukPartikel = 'kepulan' | 'kilau' | 'hati' | 'konfeti' | 'sprite';
export type PartikelPentoldaki = Partikel<BentukPartikel>;

/**
 * `taburMi` goes through the list in order and starts over: a burst of seven uses the first two
 * names twice.
 */
const TABURAN = ['maju.daun-bawang-1', 'maju.daun-bawang-2', 'maju.mi-1', 'maju.daun-bawang-3', 'maju.mi-2'];

export type KolamPartikelPentoldaki = ReturnType<typeof buatKolamPartikelPentoldaki>;

/** The pool, and the emitters that fill it. */
export function buatKolamPartikelPentoldaki(presetAwal: PresetKualitasPentoldaki, acak: Acak) {
  let preset = presetAwal;
  let kolam = buatKolamPartikel<BentukPartikel, object>(preset.partikel, {});
  // One seed object serves each start, which spares an allocation a particle. All six fields are
  // written before `ambil`, so nothing of the last particle carries over.
  const benih: OpsiPartikelDasar<BentukPartikel> = { x: 0, y: 0, j: undefined, w: '', u: 0, umur: 0 };

  /** Starts one particle at rest; `lempar` gives it its motion. */
  function pancarPartikelPentoldaki(
    bentuk: PartikelPentoldaki['jenis'],
    x: number,
    y: number,
    uk: number,
    umur: number,
    warna: string,
  ) {
    // 'bulat' is not one of `BentukPartikel`; a plain disc is asked for by leaving `j` undefined.
    benih.j = bentuk === 'bulat' ? undefined : bentuk;
    benih.x = x;
    benih.y = y;
    benih.u = uk;
    benih.umur = umur;
    benih.w = warna;
    return kolam.ambil(benih, preset.partikel);
  }

  // However low the quality, at least `paling` come out: with `efekKali` at 0.5, 6 become 3, and 0
  // still becomes 1.
  const porsi = (jumlah: number, paling = 1) => Math.max(paling, Math.round(jumlah * preset.efekKali));
  const sebar = (lebar: number) => lebar * (acak() - 0.5);
  // The second number is a span, not an end: `antara(0.12, 0.1)` runs from 0.12 to 0.22.
  const antara = (dari: number, rentang: number) => dari + rentang * acak();

  const pemancar: PemancarPentoldaki = {
    debu(x, y, jumlah = 6, warna = 'rgba(235,220,200,.9)') {
      for (let i = porsi(jumlah); i > 0; i--) {
        const butir = pancarPartikelPentoldaki(
          'kepulan',
          x + sebar(0.6),
          y + 0.05,
          antara(0.12, 0.1),
          antara(0.5, 0.4),
          warna,
        );
        // The negative weight turns into an upward pull, so dust gains height ever faster.
        lempar(butir, sebar(1.6), antara(0.4, 0.9), -0.5);
      }
    },
    kilauan(x, y, jumlah, warna, laju = 1) {
      for (let i = porsi(jumlah); i > 0; i--) {
        const arah = acak() * SEPUTARAN;
        const cepat = antara(1, 2.5) * laju;
        const butir = pancarPartikelPentoldaki('kilau', x, y, antara(0.08, 0.08), antara(0.6, 0.6), warna);
        // The added 1 tosses the whole ring of sparks upwards before the weight brings it down.
        lempar(butir, cepat * Math.cos(arah), cepat * Math.sin(arah) + 1, 3);
      }
    },
    hati(x, y, jumlah, warna = '#ff8ab0') {
      for (let i = porsi(jumlah); i > 0; i--) {
        const butir = pancarPartikelPentoldaki('hati', x + sebar(0.8), y, antara(0.1, 0.06), antara(1.1, 0.6), warna);
        lempar(butir, sebar(0.6), antara(0.8, 0.8), -0.3);
      }
    },
    cipratan(x, y, jumlah) {
      for (let i = porsi(jumlah, 2); i > 0; i--) {
        // Every third drop is white. The smallest splash has i = 2 and 1, so it is all blue.
        const butir = pancarPartikelPentoldaki(
          'bulat',
          x + sebar(2),
          y,
          antara(0.1, 0.08),
          antara(0.7, 0.5),
          i % 3 ? '#9fe4ff' : '#fff',
        );
        lempar(butir, sebar(3.5), antara(2.5, 3.5), 9);
      }
    },
    konfeti({ W, H, atas }, warna, jumlah = 80) {
      for (let i = 0; i < porsi(jumlah); i++) {
        // 0.8 to 1.8 per cent of the shorter side: about 9 to 19 pixels on a screen of 1080 by
        // 1920.
        const uk = (Math.min(W, H) / 100) * antara(0.8, 1);
        const butir = pancarPartikelPentoldaki(
          'konfeti',
          acak() * W,
          atas * H - antara(20, 0.3 * H),
          uk,
          antara(3, 1.5),
          warna[i % warna.length],
        );
        // Pixels count downwards, so a positive speed and a negative weight both make the paper
        // fall.
        lempar(butir, sebar(60), H * antara(0.1, 0.15), -0.12 * H);
      }
    },
  };

  /** Noodles and spring onion. */
  function taburMiPentoldaki(x: number, y: number, jumlah: number) {
    for (let i = 0; i < porsi(jumlah); i++) {
      const butir = pancarPartikelPentoldaki(
        'sprite',
        x,
        y,
        antara(0.14, 0.06),
        antara(0.8, 0.5),
        TABURAN[i % TABURAN.length],
      );
      lempar(butir, 2 * Math.cos(acak() * SEPUTARAN), antara(1.5, 2.5), 6);
    }
  }

  /** Returns how many are alive. */
  function perbarui(dt: number): number {
    for (let i = 0; i < kolam.isi.length; i++) {
      const butir = kolam.isi[i];
      if (butir.hidup && butir.jenis === 'konfeti') kibarkan(butir, i, dt);
    }
    return kolam.perbarui(dt);
  }

  function setKualitas(baru: PresetKualitasPentoldaki) {
    // Only another capacity brings a new pool, and then the particles in flight are gone. With the
    // same capacity they live on.
    if (baru.partikel !== preset.partikel) kolam = buatKolamPartikel(baru.partikel, {});
    preset = baru;
  }

  return {
    pemancar,
    pancar: pancarPartikelPentoldaki,
    taburMi: taburMiPentoldaki,
    perbarui,
    setKualitas,
    // A function, because `setKualitas` may swap the pool; a reference kept by the caller would go
    // on showing the old one.
    isi: () => kolam.isi,
  };
}

/** `berat` pulls towards a lower y. */
export function lempar(butir: PartikelPentoldaki, vx: number, vy: number, berat: number) {
  butir.vx = vx;
  butir.vy = vy;
  butir.ay = -berat;
}

/** The air brakes a scrap of paper and makes it flutter. */
function kibarkan(butir: PartikelPentoldaki, nomor: number, dt: number) {
  // The exponential makes the braking independent of the step's length: two steps of 0.05 slow the
  // paper as much as one of 0.1.
  butir.vx *= Math.exp(-0.8 * dt);
  butir.vy *= Math.exp(-0.5 * dt);
  // This moves the place and not the speed, so the sway does not build up: about 6 pixels to each
  // side. `nomor` shifts the phase, so that the scraps do not swing together.
  butir.x += 36 * dt * Math.sin(6 * butir.t + nomor);
}
