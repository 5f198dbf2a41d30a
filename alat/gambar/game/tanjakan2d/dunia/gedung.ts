// A gate building's pictures: on its footing, whole and on fire.
import { GEDUNG_GERBANG, type KunciGedung } from '../../../../../sv-game/tanjakan/tampilan-2d/dunia/gedung/tabel';
import { bulat, geser, pulas, segi, ulang } from '../../../kuas';
import { hapus, pendar, rona } from '../../../kuas-padat';
import { balok, type Lukisan, lukisan, tongkat } from '../gaya';
import { antara, batu, nyala } from './dasar';
import { RANCANGAN } from './rancangan-gedung';

/** Room beside the building and above its roof line, and the footing that reaches down a slope. */
const [SISI, UDARA, FONDASI] = [30, 130, 60];

/**
 * What a gate building gives the manifest. Both pictures share one frame, so swapping one for the
 * other doesn't move the building.
 */
export interface GambarGedung {
  utuh: Lukisan;
  /** Of the same size. */
  bakar: Lukisan;
  /**
   * Height of the building alone, without the room above it or the footing.
   */
  h: number;
  /**
   * How far the ground line lies above the picture's bottom edge.
   */
  by: number;
}

/**
 * Builds the burning picture out of the whole one's layers; its numbers come from `antara`, so a
 * rebuild gives the same fire.
 */
function terbakar(isi: string, w: number, h: number): string {
  // A ragged bite out of the roof. It starts `UDARA` above the roof line, so that signs or masts
  // up there vanish too.
  const gigitan = (x: number, dalam: number) =>
    pulas(
      segi([
        [x - 80, -h - UDARA],
        [x - 64, -h + 10],
        [x - 30, -h + 0.5 * dalam],
        [x - 20, -h + dalam],
        [x + 14, -h + 0.7 * dalam],
        [x + 34, -h + 0.9 * dalam],
        [x + 76, -h - UDARA],
      ]),
      '#000',
    );
  const jelaga = ulang(5, (i) => pendar(w * 0.19 * (i - 2), -antara(0.25, 0.5, i, w) * h, 56, '#120A10', 0.8));
  // The order runs from back to front: tall flames and bare beams first, then the darkened
  // building with its bites cut out, so that fire and beams show through the holes. Soot, low
  // flames, rubble and sparks lie over it.
  return [
    ulang(5, (i) => nyala(w * 0.17 * (i - 2), -0.5 * h, 0.27 * w, antara(0.62, 1, i, h) * (0.5 * h + UDARA), 0.23 * i)),
    tongkat(`M${-0.3 * w} ${-0.5 * h}l30 ${-0.42 * h}l50 20M${0.26 * w} ${-0.5 * h}l-16 ${-0.4 * h}`, '#2B2024', 9),
    hapus(rona(isi, '#2A1410', 0.6), gigitan(-0.24 * w, 0.36 * h) + gigitan(0.22 * w, 0.42 * h)),
    jelaga,
    ulang(
      4,
      (i) =>
        pendar(w * 0.22 * (i - 1.5), -50, 80, '#FF7A1F', 0.6, 50) +
        nyala(w * 0.22 * (i - 1.5), -36 * (i % 2), 84, antara(90, 140, i, w), 0.3 * i),
    ),
    ulang(12, (i) => batu(antara(-0.46, 0.46, i, 2) * w, 2, antara(12, 26, i, 3), '#4A3A3A')),
    pulas(
      ulang(24, (i) => bulat(antara(-0.45, 0.45, i, 4) * w, -antara(0.5 * h, h + UDARA - 6, i, 5), 2.4)),
      '#FFD23F',
    ),
  ].join('');
}

export function gambarGedung(kunci: KunciGedung): GambarGedung {
  const gedung = GEDUNG_GERBANG[kunci];
  const [h, gambar] = RANCANGAN[kunci];
  const { w } = gedung;
  const isi = gambar(gedung).join('');
  // Moves the drawings' origin, the middle of the ground line, into the frame. A building 300 wide
  // and 200 high gets a picture of 360 by 390 with the ground at y 330. The footing is 10 longer
  // than `FONDASI`, which pushes its rounded lower corners out of the picture.
  const bingkai = (badan: string) =>
    lukisan(
      w + 2 * SISI,
      h + UDARA + FONDASI,
      geser(w / 2 + SISI, h + UDARA, balok(-w / 2, -2, w, FONDASI + 10, '#A8A4AC', 3) + badan),
    );
  return { utuh: bingkai(isi), bakar: bingkai(terbakar(isi, w, h)), h, by: FONDASI };
}
