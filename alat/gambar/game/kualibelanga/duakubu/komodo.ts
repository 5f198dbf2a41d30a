// The komodo asleep across the lane, and at full stretch without a rider.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Bahan, geser } from '../../../kuas';
import { type Letak, taruh } from '../../../lapis';
import { pasang, type Ruas } from '../../lomba/gaya';
import { BADAN_KOMODO, ekorKomodo, ekorSyal, KAKI_KOMODO, kakiKomodo, kepalaKomodo, syal } from '../aksi/komodo';

const BESAR_TIDUR = 0.86;
/** The middle of its belly on the ground, in the pixels of the body's frame. */
const PERUT: Titik = [190, 156];
const diTidur = (x: number, y: number): Titik => [(x - PERUT[0]) * BESAR_TIDUR, (y - PERUT[1]) * BESAR_TIDUR];

/** The joint of the head, right of which there is only the head; and the scarf's place. */
export const TITIK_TIDUR = { kepala: diTidur(270, 94), leher: diTidur(254, 80) };

// biome-ignore format: a spine
const EKOR_MELINGKAR: Ruas[] = [[30, 16, 46], [-22, 30, 36], [-54, 8, 25], [-56, -34, 16], [-30, -58, 9], [-10, -46, 3]];

/** Flat on its belly with its legs folded, round the origin on the ground. */
export function komodoTidur(): string {
  // biome-ignore format: two spines
  const kaki =
    geser(30, 60, kakiKomodo([[40, 36, 32], [74, 52, 24], [52, 78, 14], [78, 82, 12]], 0)) +
    geser(166, 70, kakiKomodo([[30, 30, 23], [14, 60, 18], [38, 72, 13], [56, 73, 12]], 0));
  const utuh =
    geser(38, 73, ekorKomodo(EKOR_MELINGKAR)) +
    BADAN_KOMODO.gambar() +
    kaki +
    taruh(kepalaKomodo(0, true), { x: 270, y: 94, putar: 6 });
  return taruh(geser(-PERUT[0], -PERUT[1], utuh), { skala: BESAR_TIDUR });
}

export const kepalaMenguap = () => taruh(kepalaKomodo(44, true), { putar: -24, skala: BESAR_TIDUR });

// biome-ignore format: a spine
const EKOR_MELECUT: Ruas[] = [[26, 13, 47], [-28, 12, 38], [-78, -4, 26], [-108, -40, 16], [-112, -84, 9], [-134, -112, 2]];

/** In the pixels of its body's frame. */
export function komodoMelesat(kain: Bahan): string {
  const di = (nama: keyof typeof BADAN_KOMODO.titik, letak: Letak = {}): Letak => {
    const [x, y] = BADAN_KOMODO.titik[nama];
    return { x, y, ...letak };
  };
  return [
    pasang(KAKI_KOMODO.belakangB, di('pinggul2', { putar: 50 })),
    pasang(KAKI_KOMODO.depanA, di('bahuDepan', { x: 232, y: 104, putar: -24 })),
    taruh(ekorKomodo(EKOR_MELECUT), di('ekor')),
    BADAN_KOMODO.gambar(),
    pasang(KAKI_KOMODO.belakangA, di('pinggul', { x: 58, y: 112, putar: 22 })),
    pasang(KAKI_KOMODO.depanA, di('bahuDepan', { x: 184, y: 114, putar: 4 })),
    taruh(ekorSyal(kain), di('syalEkor')),
    taruh(kepalaKomodo(34), di('leher', { skala: 1.08 })),
    taruh(syal(kain), di('syal')),
  ].join('');
}
