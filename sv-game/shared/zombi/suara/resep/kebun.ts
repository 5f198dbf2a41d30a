/*
 * Recipes for eleven action kinds, put together from the elements in the sibling modules. A `khas`
 * lays its elements at fixed offsets in seconds from `t`, so one scene is a timeline in which
 * several entries are timed to meet; moving one offset means checking its neighbours and `lama`.
 * `g` scales just the layers that are multiplied by it, and recipes that don't name it play at one
 * level for every tier. Nothing is kept between calls.
 */
import type { KindZombi } from '../../aksi';
import { BERGEMA, gongZb, ketukNadaZb } from '../alat-musik';
import { desauZb, frekuensiMidi, GETAR_VOKAL_ZB, gemeresikZb, nadaZb, suaraVokalZb } from '../blok';
import type { SaluranZb } from '../graf';
import { kicauZb } from '../suasana';
import { deretNot } from '../tabel-musik';
import { jatuhZb, keletakZb, kresekZb, pegasNaikZb, pegasZb, pencetZb, pipZb, retakZb } from './benda';
import {
  bersinTarikZb,
  bersinZb,
  cerewetZb,
  erangZb,
  gemuruhRendahZb,
  gumamZb,
  hembusTurunZb,
  sapuanZb,
  serakZb,
  sorakZb,
  srekZb,
  wusGemuruhZb,
  wusZb,
} from './udara';
import { larikSuling, type ResepAksiZb } from './umum';

/**
 * Spreads the notes of `nada` evenly, note k at `t + jarak * k`. Six notes at 0.16 therefore start
 * over 0.8 s, and eight at 0.2 over 1.4 s, which the caller has to fit into its own `lama`.
 */
function larikBambu(v: SaluranZb, t: number, jarak: number, nada: string) {
  for (const [k, midi] of deretNot(nada).entries()) {
    ketukNadaZb(v, t + jarak * k, frekuensiMidi(midi), 0.1, { bambu: true, gema: true });
  }
}

export const RESEP_KEBUN_ZB = {
  cabai: {
    gain: 1.4,
    lama: 2.6,
    // The two breaths start at 1 and 1.2 and last 0.16 and 0.18, so the second ends at 1.38, just
    // before the sneeze at 1.4. Lengthening a breath would run it into the sneeze.
    khas(v, t) {
      gemeresikZb(v, t, 0.3, 0.16, 2200);
      desauZb(v, t + 0.5, 0.14, { hp: 3000, a: 0.02, h: 0.2, d: 0.2 });
      bersinTarikZb(v, t + 1, 0.16, 0.18);
      bersinTarikZb(v, t + 1.2, 0.18, 0.2);
      bersinZb(v, t + 1.4, 0.4);
      pegasZb(v, t + 1.6, 0.17);
    },
    aksen: (v, t) => desauZb(v, t, 0.08, { hp: 3000, d: 0.18 }),
    lamaAksen: 0.2,
  },
  pisang: {
    gain: 1.2,
    lama: 3.6,
    khas(v, t) {
      pencetZb(v, t + 0.4, 0.3);
      // Attack, hold and decay add up to 0.62 s, so this falling tone ends at 1.22, right as the
      // fall at 1.2 begins.
      nadaZb(v, t + 0.6, 1900, 480, 0.12, { geser: 0.6, a: 0.02, h: 0.35, d: 0.25, getar: GETAR_VOKAL_ZB });
      jatuhZb(v, t + 1.2, 0.35);
      pegasZb(v, t + 3, 0.16);
    },
    aksen: (v, t) => pencetZb(v, t, 0.18),
    lamaAksen: 0.1,
  },
  durian: {
    gain: 1.3,
    lama: 2.8,
    khas(v, t) {
      gemeresikZb(v, t, 0.6, 0.12, 3800);
      kresekZb(v, t + 0.8, 0.22);
      retakZb(v, t + 1.1, 0.4);
      // Six short rising chirps from 1.3 to 2.4, leaving 0.4 s before the recipe's end.
      for (let k = 0; k < 6; k++) nadaZb(v, t + 1.3 + 0.22 * k, 1900, 2700, 0.05, { geser: 0.06, d: 0.09 });
      pegasZb(v, t + 1.4, 0.16);
    },
    aksen: (v, t) => retakZb(v, t, 0.16),
    lamaAksen: 0.5,
  },
  mertua: {
    gain: 1.9,
    lama: 3.6,
    khas(v, t) {
      gemeresikZb(v, t, 0.5, 0.14, 2600);
      // Two voices at different pitches and on opposite sides. The second enters 0.15 s later and
      // is 0.15 s shorter, so both stop at 3.4, inside the 3.6 of `lama`.
      cerewetZb(v, t + 0.6, 2.8, -0.6, 390, 0.11);
      cerewetZb(v, t + 0.75, 2.65, 0.6, 300, 0.1);
    },
    aksen: (v, t) => cerewetZb(v, t, 0.4, 0, 360, 0.08),
    lamaAksen: 0.5,
  },
  sapu: {
    gain: 1.7,
    lama: 4.4,
    khas(v, t) {
      gemeresikZb(v, t, 3.8, 0.04, 5500);
      // Eight strokes change sides each time. The last starts at 3.43 and lasts 0.28 s, so it
      // still lies over the rustle, which is given 3.8 s.
      for (let k = 0; k < 8; k++) sapuanZb(v, t + 0.7 + 0.39 * k, 0.16, k % 2 ? 0.5 : -0.5);
    },
    aksen: (v, t) => sapuanZb(v, t, 0.12, 0),
    lamaAksen: 0.3,
  },
  jengkol: {
    gain: 0.9,
    lama: 7.6,
    khas(v, t, g) {
      // The three rumbles, at 0, 3 and 5.6, get weaker from 0.28 to 0.1, and they are the part of
      // this recipe that follows the tier.
      gemuruhRendahZb(v, t, 1.1, 0.28 * g);
      serakZb(v, t + 0.8, 0.5, 0.08);
      hembusTurunZb(v, t + 1.5, 0.2);
      gumamZb(v, t + 2.2, 0.22);
      gemuruhRendahZb(v, t + 3, 0.9, 0.18 * g);
      larikBambu(v, t + 3.2, 0.16, 'D6 B5 A5 G5 E5 D5');
      desauZb(v, t + 4.8, 0.07, { lp: 700, a: 0.4, h: 1.6, d: 1 });
      gemuruhRendahZb(v, t + 5.6, 0.8, 0.1 * g);
    },
    aksen: (v, t) => hembusTurunZb(v, t, 0.12),
    lamaAksen: 1,
  },
  orangan: {
    gain: 1.1,
    lama: 8.6,
    khas(v, t) {
      // Ten rustles swing from side to side while they grow from 0.07 to 0.124 and drop from 3000
      // to 1920. The last begins at 1.08, so the louder, unpanned one at 1.2 lands as the next
      // step.
      for (let k = 0; k < 10; k++)
        gemeresikZb(v, t + 0.12 * k, 0.16, 0.07 + 0.006 * k, 3000 - 120 * k, k % 2 ? 0.45 : -0.45);
      gemeresikZb(v, t + 1.2, 0.3, 0.2, 2600);
      larikSuling(v, t, 0.15, [1.25, 'A5', 0.9]);
      for (const saat of [2.3, 2.6, 2.9, 3.2]) wusZb(v, t + saat, 0.6, 0.13);
      kicauZb(v, t + 2.5, 0.09, 0.3);
      sorakZb(v, t + 3.5, 1.4, 0.16);
      for (const saat of [6, 6.8, 7.6]) wusZb(v, t + saat, 0.7, 0.1);
      gemeresikZb(v, t + 6.2, 2.2, 0.06, 2800);
    },
    aksen: (v, t) => gemeresikZb(v, t, 0.25, 0.12, 2800),
    lamaAksen: 0.3,
  },
  putrimalu: {
    gain: 1.05,
    lama: 9.8,
    khas(v, t) {
      desauZb(v, t, 0.06, { bp: 4000, q: 0.8, a: 0.4, h: 0.4, d: 0.5 });
      pipZb(v, t + 1.4, 0.3);
      // The leaflets fold faster and faster.
      for (let k = 0, saat = 2.5; k < 18 && saat < 4; k++) {
        pipZb(v, t + saat, 0.16 + 0.005 * k, 600 + 14 * k);
        // The gap shrinks by 12% a time until the floor of 0.05 takes over at k = 10. All 18 pips
        // fit: the last sounds near 3.81, clear of the spring at 4. A slower shrink would make the
        // `saat < 4` limit cut the run short.
        saat += Math.max(0.05, 0.16 * 0.88 ** k);
      }
      suaraVokalZb(
        v,
        t + 2.8,
        'a',
        [
          [0, 340, 0.1],
          [0.16, 360, 0.1],
          [0.32, 390, 0.14],
        ],
        0.15,
      );
      pegasNaikZb(v, t + 4, 0.25);
      for (const saat of [4.9, 5.7, 6.4]) pegasNaikZb(v, t + saat, 0.12);
      // Sixteen pips walk through 560, 590, 620 and 650 four times; the last starts at 9.55, just
      // inside `lama`.
      for (let k = 0; k < 16; k++) pipZb(v, t + 7 + 0.17 * k, 0.1, 560 + 30 * (k % 4));
    },
    aksen: (v, t) => pipZb(v, t, 0.16),
    lamaAksen: 0.1,
  },
  padi: {
    gain: 1,
    lama: 10.6,
    khas(v, t, g) {
      desauZb(v, t, 0.12 * g, { lp: 160, a: 0.4, h: 0.6, d: 0.5 });
      gemeresikZb(v, t, 1.4, 0.06, 4200);
      desauZb(v, t + 1.3, 0.16 * g, { bp: 300, f1: 1800, q: 1.2, a: 0.6, h: 0.4, d: 0.4, am: [18, 0.6] });
      larikSuling(v, t, 0.16, [2.6, 'G5', 0.14], [2.75, 'B5', 0.14], [2.9, 'D6', 0.45]);
      suaraVokalZb(
        v,
        t + 3.1,
        'u',
        [
          [0, 380, 0.2, 520],
          [0.24, 520, 0.35, 400],
        ],
        0.14,
      );
      wusZb(v, t + 3.8, 1, 0.24 * g);
      // The cry enters 0.05 s after the whoosh, so the two are heard as one event.
      suaraVokalZb(v, t + 3.85, 'a', [[0, 480, 0.7, 300]], 0.2);
      gemeresikZb(v, t + 5, 1.5, 0.06, 3800);
      desauZb(v, t + 8, 0.12 * g, { bp: 400, f1: 1200, q: 1.2, a: 0.5, h: 1.2, d: 0.8, am: [16, 0.5] });
    },
    aksen: (v, t) => gemeresikZb(v, t, 0.4, 0.1, 4200),
    lamaAksen: 0.4,
  },
  bangkai: {
    gain: 1,
    lama: 12.8,
    khas(v, t, g) {
      desauZb(v, t, 0.18 * g, { lp: 180, a: 0.2, h: 0.6, d: 0.5 });
      kresekZb(v, t + 0.1, 0.25);
      // This rising growl lasts 1.25 s and ends at 2.45. Together with the whoosh and the scraping
      // it leads up to the gust and gong, which must both stay at 2.5.
      nadaZb(v, t + 1.2, 80, 220, 0.12, { tipe: 'sawtooth', geser: 1.2, lp: 600, a: 0.9, d: 0.35 });
      wusZb(v, t + 1.2, 1.2, 0.14);
      srekZb(v, t + 1.3, 0.8, 0.08);
      wusGemuruhZb(v, t + 2.5, 0.45 * g);
      gongZb(v, t + 2.5, 146.8, 0.2, 3, BERGEMA);
      for (const saat of [3.8, 4.4, 5]) erangZb(v, t + saat, 0.24);
      gumamZb(v, t + 3.95, 0.2);
      gemeresikZb(v, t + 5, 2, 0.08, 3500);
      larikBambu(v, t + 5.2, 0.2, 'D5 E5 G5 A5 B5 D6 B5 G5');
      // One groan lasts 0.65 s, so the one at 12 ends at 12.65, under the 12.8 of `lama`.
      for (const saat of [10, 11, 12]) erangZb(v, t + saat, 0.16);
    },
    aksen: (v, t) => erangZb(v, t, 0.14),
    lamaAksen: 0.7,
  },
  bakiakKebun: {
    gain: 3.6,
    lama: 3.4,
    khas(v, t) {
      // Nine clacks take turns between two pitches and fade from 0.15 to 0.086, so the steps seem
      // to move away. The last starts at 2.82.
      for (let k = 0; k < 9; k++) keletakZb(v, t + 0.1 + 0.34 * k, 0.15 - 0.008 * k, k % 2 ? 660 : 560);
    },
    aksen: (v, t) => keletakZb(v, t, 0.1, 660),
    lamaAksen: 0.1,
  },
} satisfies Partial<Record<KindZombi, ResepAksiZb>>;
