/*
 * Builds the solids and materials of small figures and props out of primitive shapes. A builder
 * makes coloured, placed pieces with kepingWarna and hands the list to gabungKeping. It runs as
 * the callback of cacheGeometri, under a key that has to differ for each solid. Colours come from
 * the palette and travel with the pieces, so a body needs no material for each part.
 */
import {
  BoxGeometry,
  CapsuleGeometry,
  ConeGeometry,
  CylinderGeometry,
  RingGeometry,
  SphereGeometry,
  TorusGeometry,
} from 'three';
import { bahanWarnaVerteks, bahanZombi } from './bahan';
import { cacheGeometri } from './cache';
import { DUA_SISI, deret, gabungKeping, kepingWarna } from './keping';
import { WARNA_PROPERTI_ZOMBI, WARNA_TIM_ZOMBI, WARNA_ZOMBI } from './palet';
import { teksturKemeja } from './tekstur';

// These come in crowds, so their solids have few faces.

const { PI } = Math;
/**
 * Six by four segments make 36 triangles, enough for hands, eyes and beads. Callers flatten it
 * through their scale arguments.
 */
const bolaKecil = (jari: number) => new SphereGeometry(jari, 6, 4);

/**
 * The factor s mirrors each limb: it goes on the x offset and on the roll. The face looks to -z.
 * The white of an eye ends at z = -0.205 - 0.04 * 0.6 = -0.229 and the pupil at -0.25, so the
 * pupil stays in view.
 */
function badanMini() {
  const { kulit, sandal, pipi, celana, rambut, rantang } = WARNA_ZOMBI;
  return gabungKeping([
    ...DUA_SISI.flatMap((s) => [
      kepingWarna(new CapsuleGeometry(0.065, 0.1, 2, 6), kulit, 0.09 * s, 0.12),
      kepingWarna(new BoxGeometry(0.11, 0.03, 0.17), sandal, 0.09 * s, 0.015, -0.02),
      kepingWarna(new CapsuleGeometry(0.05, 0.13, 2, 6), kulit, 0.235 * s, 0.38, -0.02, 0.25, 0, 0.35 * s),
      kepingWarna(bolaKecil(0.05), kulit, 0.25 * s, 0.71, 0, 0, 0, 0, 0.6, 1, 0.8),
      kepingWarna(bolaKecil(0.04), '#ffffff', 0.085 * s, 0.75, -0.205, 0, 0, 0, 1, 1.15, 0.6),
      kepingWarna(bolaKecil(0.022), '#111111', 0.085 * s, 0.745, -0.228),
      kepingWarna(bolaKecil(0.03), pipi, 0.14 * s, 0.68, -0.2, 0, 0, 0, 1, 0.6, 0.3),
    ]),
    kepingWarna(new CylinderGeometry(0.17, 0.16, 0.13, 10), celana, 0, 0.26),
    kepingWarna(new SphereGeometry(0.24, 12, 9), kulit, 0, 0.73, 0, 0, 0, 0, 1, 1.08, 0.95),
    kepingWarna(new SphereGeometry(0.255, 12, 4, 0, 2 * PI, 0, PI / 2), rambut, 0, 0.79, 0.01, 0.35, 0, 0, 1.02, 0.85),
    ...deret(9, (k) => {
      // Nine spikes stand 40 degrees apart. The tilts use the same sine and cosine as the offsets,
      // so each tip leans outwards: at k = 0 the spike sits at x = 0.13 and rolls by -0.6 towards
      // +x.
      const cos = Math.cos((k * 2 * PI) / 9);
      const sin = Math.sin((k * 2 * PI) / 9);
      // Open at the base, since that end is sunk in the hair.
      const duri = new ConeGeometry(0.05, 0.13, 5, 1, true);
      return kepingWarna(duri, rambut, 0.13 * cos, 0.96, 0.13 * sin + 0.04, 0.6 * sin, 0, -0.6 * cos);
    }),
    kepingWarna(new CylinderGeometry(0.065, 0.065, 0.13, 8), rantang, 0.3, 0.2, -0.02),
    kepingWarna(new TorusGeometry(0.05, 0.008, 3, 6, PI), rantang, 0.3, 0.265, -0.02),
  ]);
}

/** A zombie one metre tall that faces -z. The shirt is apart, for its picture. */
export const geometriZombiMini = () => ({
  badan: cacheGeometri('mini:badan', badanMini),
  kemeja: cacheGeometri('mini:kemeja', () =>
    new CapsuleGeometry(0.18, 0.1, 4, 10).scale(1.05, 1, 0.85).translate(0, 0.42, 0),
  ),
});

/**
 * The keys match those of geometriZombiMini. The shirt is white because three.js multiplies the
 * map by the material's colour, and any other colour would tint the batik.
 */
export const bahanZombiMini = () => ({
  badan: bahanWarnaVerteks({ roughness: 0.55 }),
  kemeja: bahanZombi('#ffffff', { map: teksturKemeja(), roughness: 0.78 }),
});

/** A scarecrow, 1.045 m tall. */
export const geometriOrangan = () =>
  cacheGeometri('orangan', () => {
    const { kayu, biruKemeja, biruKemejaGelap, jerami, karung } = WARNA_PROPERTI_ZOMBI;
    // The hat's tip sets the height: 0.98 + 0.13 / 2 = 1.045. The two sets of stripes are 0.168
    // and 0.166 deep on a shirt of 0.16, so they stand clear of the cloth and of each other and
    // don't flicker where they cross.
    return gabungKeping([
      kepingWarna(new CylinderGeometry(0.025, 0.03, 0.6, 6), kayu, 0, 0.3),
      kepingWarna(new BoxGeometry(0.3, 0.3, 0.16), biruKemeja, 0, 0.55),
      kepingWarna(new CylinderGeometry(0.018, 0.018, 0.72, 5), kayu, 0, 0.64, 0, 0, 0, PI / 2),
      ...DUA_SISI.flatMap((s) => [
        // The checks go right through the shirt and show on both sides.
        kepingWarna(new BoxGeometry(0.298, 0.022, 0.168), biruKemejaGelap, 0, 0.54 + 0.06 * s),
        kepingWarna(new BoxGeometry(0.022, 0.298, 0.166), biruKemejaGelap, 0.07 * s, 0.55),
        kepingWarna(new BoxGeometry(0.16, 0.1, 0.12), biruKemeja, 0.22 * s, 0.64),
        kepingWarna(new ConeGeometry(0.05, 0.1, 6), jerami, 0.37 * s, 0.64, 0, 0, 0, (s * PI) / 2),
        kepingWarna(new ConeGeometry(0.035, 0.12, 5), jerami, 0.08 * s, 0.36, 0, PI, 0, 0.25 * s),
      ]),
      kepingWarna(new SphereGeometry(0.12, 10, 7), karung, 0, 0.82, 0, 0, 0, 0, 1, 1.1, 1),
      kepingWarna(new TorusGeometry(0.06, 0.014, 4, 8), '#b89a5a', 0, 0.72, 0, PI / 2),
      kepingWarna(new ConeGeometry(0.25, 0.13, 12, 1, true), jerami, 0, 0.98),
      kepingWarna(new CylinderGeometry(0.255, 0.255, 0.012, 12), jerami, 0, 0.915),
    ]);
  });

export const geometriMahkota = () =>
  cacheGeometri('mahkota', () => {
    const emas = WARNA_TIM_ZOMBI.lapar.terang;
    // Centred at 0.025 with a height of 0.05, the band has its lower rim at y = 0, where the crown
    // rests on a head.
    const lingkar = () => new CylinderGeometry(0.09, 0.085, 0.05, 15, 1, true);
    return gabungKeping([
      kepingWarna(lingkar(), emas, 0, 0.025),
      // Mirrored, the band shows its inside.
      kepingWarna(lingkar(), emas, 0, 0.025, 0, 0, 0, 0, -1, 1, 1),
      ...deret(5, (k) => {
        // A point spans y from 0.045 to 0.105, so its foot overlaps the band's upper rim at 0.05
        // and leaves no gap.
        const x = 0.08 * Math.cos((k * 2 * PI) / 5);
        const z = 0.08 * Math.sin((k * 2 * PI) / 5);
        return [
          kepingWarna(new ConeGeometry(0.022, 0.06, 5), emas, x, 0.075, z),
          kepingWarna(bolaKecil(0.012), '#ffe9b0', x, 0.108, z),
        ];
      }),
    ]);
  });

/** For a glow under a figure. */
export const geometriCincinTanah = () =>
  cacheGeometri('cincinTanah', () => new RingGeometry(0.76, 1, 36).rotateX(-PI / 2).translate(0, 0.02, 0));
