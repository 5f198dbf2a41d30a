/*
 * Draws two animals from atlas frames, layer by layer in the rig's order, with their soles on y =
 * 0. The leg depths are measured from the atlas once at load; each draw lifts the body by that
 * depth, finds a layer's joint on the body, picks one of its two frames and turns it. All movement
 * follows from the time and the pose passed in, so nothing is kept between calls. The makers give
 * null until the animal's frames have loaded.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
// The komodo and the goose, limb by limb, standing on the origin.
import type { Ctx } from '../../mesin/kanvas';
import { gambarSpriteLomba, titikSpriteLomba } from '../../mesin/seni';
import type { PoseKomodo, PoseSoang, SeniKualibelanga } from '../tokoh/seni';
import { ATLAS_KUALIBELANGA, ambilSpriteLomba, gambarBagian, keluargaTermuat, SKALA_LOGIS_LOMBA } from './aset';
import { RIG_KUALIBELANGA, type SendiKomodo, type SendiSoang, SKALA_SENI_LOMBA } from './rig';

const KOMODO = ATLAS_KUALIBELANGA['komodo.badan'];
const SOANG = ATLAS_KUALIBELANGA['soang.badan'];
const LEHER_SOANG = ATLAS_KUALIBELANGA['soang.leher'];
const KAKI_SOANG = ATLAS_KUALIBELANGA['soang.kaki-diri'];

/** How far a layer reaches below the komodo's pivot with its sole; 0 for one that is no leg. */
function jangkauKaki({ sendi, bingkai }: (typeof RIG_KUALIBELANGA.komodo.lapisan)[number]): number {
  const kaki = ATLAS_KUALIBELANGA[bingkai];
  if (!sendi || !('titik' in kaki) || !('telapak' in kaki.titik)) return 0;
  // The joint's drop below the body's pivot plus the sole's drop below the leg's own pivot: a
  // joint 40 down and a sole 60 down reach 100.
  return KOMODO.titik[sendi][1] - KOMODO.pivot[1] + kaki.titik.telapak[1] - kaki.pivot[1];
}

// In frame pixels from the body's pivot.
const DALAM_KOMODO = Math.max(...RIG_KUALIBELANGA.komodo.lapisan.map(jangkauKaki));
const PUNGGUNG_KOMODO = KOMODO.pivot[1] - KOMODO.titik.punggung[1];
/**
 * The lower hip sets the depth, and the standing foot's measure serves for both legs.
 */
const DALAM_SOANG =
  Math.max(SOANG.titik.pinggulDepan[1], SOANG.titik.pinggulBelakang[1]) -
  SOANG.pivot[1] +
  (KAKI_SOANG.titik.telapak[1] - KAKI_SOANG.pivot[1]);

const skalaKomodo = (skala: number) => SKALA_LOGIS_LOMBA * SKALA_SENI_LOMBA.komodo * skala;
/**
 * The height from the soles to the back, as a positive number. The bob of the run is not in it.
 */
const pelana = (skala = 1) => (DALAM_KOMODO + PUNGGUNG_KOMODO) * skalaKomodo(skala);

/** In degrees. The hind legs swing against the front ones. */
function ayunKomodo(sendi: SendiKomodo, t: number, lari: number, langkah: number): number {
  // With lari 1 and langkah at a quarter turn the front legs stand at 10 degrees and the hind ones
  // at -10. The tail's swing does not depend on lari, so it goes on at rest. The neck falls to the
  // default and does not turn.
  switch (sendi) {
    case 'bahuDepan':
    case 'bahuDepan2':
      return 10 * lari * Math.sin(langkah);
    case 'pinggul':
    case 'pinggul2':
      return -10 * lari * Math.sin(langkah);
    case 'ekor':
      return 5 * Math.sin(11 * t);
    case 'syalEkor':
      return -6 + 9 * lari * Math.sin(16 * t);
    default:
      return 0;
  }
}

function gambarKomodo(ctx: Ctx, { skala = 1, t = 0, lari = 1, buka = false, pengganti }: PoseKomodo) {
  const { lapisan } = RIG_KUALIBELANGA.komodo;
  const besar = skalaKomodo(skala);
  // With lari 0 this stays 0, which stops the legs, the bob and the change of frames together.
  const langkah = 22 * t * lari;
  // Flips at each half turn of langkah, just where the sine is 0. The legs are then at mid-swing
  // and the body is at its lowest, which hides the swap.
  const tukarKaki = Math.floor(langkah / Math.PI) % 2 !== 0;
  const y = -DALAM_KOMODO * besar - 3 * Math.abs(Math.sin(langkah)) * skala * lari;
  for (let i = 0; i < lapisan.length; i++) {
    const { sendi, bingkai, ganti = bingkai } = lapisan[i];
    const letak = titikSpriteLomba(KOMODO, sendi ? KOMODO.titik[sendi] : KOMODO.pivot, 0, y, besar);
    // The neck's second frame answers to the open mouth, the other layers' to the stride. A layer
    // without ganti has its own frame as the default, so it never changes.
    const id = (sendi === 'leher' ? buka : tukarKaki) ? ganti : bingkai;
    // The caller may supply its own sprite for a frame; when it gives none, the loaded one is
    // used.
    const sprite = pengganti?.(id) ?? ambilSpriteLomba(id);
    gambarSpriteLomba(ctx, sprite, letak[0], letak[1], besar, sendi ? ayunKomodo(sendi, t, lari, langkah) : 0);
  }
}

/** Whether a layer of the goose shows its other frame. */
function gantiSoang(sendi: SendiSoang | null, t: number, patuk: number, sayap: number): boolean {
  // Wing and head change by how far the pose has gone, and exactly at the threshold they still
  // show the first frame. Other layers step with time, six changes per unit of t.
  if (sendi === 'sayap') return sayap > 0.3;
  if (sendi === 'leher.kepala') return patuk > 0.45;
  return Math.floor(6 * t) % 2 !== 0;
}

function gambarSoang(ctx: Ctx, { skala = 1, t = 0, patuk = 0, sayap = 0 }: PoseSoang) {
  const { lapisan } = RIG_KUALIBELANGA.soang;
  const besar = SKALA_LOGIS_LOMBA * SKALA_SENI_LOMBA.soang * skala;
  const y = -DALAM_SOANG * besar;
  const tunduk = -38 * jepitSatu(patuk);
  for (let i = 0; i < lapisan.length; i++) {
    const { sendi, bingkai, ganti = bingkai } = lapisan[i];
    const berganti = gantiSoang(sendi, t, patuk, sayap);
    // The head's joint lies on the neck's frame, not on the body's, so the search starts from the
    // neck's joint.
    const diBadan = sendi === 'leher.kepala' ? 'leher' : sendi;
    let letak = titikSpriteLomba(SOANG, diBadan ? SOANG.titik[diBadan] : SOANG.pivot, 0, y, besar);
    let putar = 0;
    if (sendi === 'leher') putar = tunduk;
    else if (sendi === 'sayap' && berganti) putar = -14 * Math.sin(18 * t);
    else if (sendi === 'leher.kepala') {
      // The head's joint is carried round with the bent neck, lest the head come off it. The head
      // itself turns half as far: -19 degrees when the neck is at -38.
      letak = titikSpriteLomba(LEHER_SOANG, LEHER_SOANG.titik.kepala, letak[0], letak[1], besar, tunduk);
      putar = tunduk / 2;
    }
    gambarBagian(ctx, berganti ? ganti : bingkai, letak[0], letak[1], besar, putar);
  }
}

export const buatSeniKomodo = (): SeniKualibelanga<'komodo'> | null =>
  keluargaTermuat('komodo.') ? { gambar: gambarKomodo, pelana } : null;

export const buatSeniSoang = (): SeniKualibelanga<'soang'> | null =>
  keluargaTermuat('soang.') ? { gambar: gambarSoang } : null;
