/*
 * Draws what follows the finish: the frozen photo, the ceremony or result card, and the parade.
 * The shared engine does the layout and calls back through the hooks of kaitDari for whatever
 * belongs to this race, such as whose nose crossed the line, how the winner looks and the trophy.
 * The photo has to be frozen while the finish is still on the canvas, as it is taken from what has
 * been drawn there.
 */
import { diBawahRuangAtas } from '../../mesin/bingkai';
import { keLayarLomba } from '../../mesin/efek';
import type { GambarHias } from '../../mesin/hud/rupa';
import { tulisTeksLomba } from '../../mesin/kanvas';
import {
  bekukanFotoLomba,
  type GarisFoto,
  gambarKartuFotoFinisLomba as gambarFoto,
  gambarPelatSelisihLomba,
  type KaitFoto,
} from '../../mesin/kartu/foto';
import { gambarFaseHasilLomba, type KaitUpacara } from '../../mesin/kartu/upacara';
import { type FotoFinisLomba, perPentas } from '../../mesin/pentas';
import { jangkarPelariLomba } from '../adegan/pelari';
import { PALET_KUALIBELANGA as PALET } from '../palet';
import type { PentasKualibelanga } from '../pentas';
import { X_PELARI_LOMBA } from '../tetapan';
import { gambarPelariKualibelanga, gambarPialaKualibelanga, gambarSainganKualibelanga } from '../tokoh';
import {
  cobaSeniKualibelanga,
  jarakHidungLomba,
  type PosePelari,
  type PoseSaingan,
  tinggiPelariLomba,
} from '../tokoh/seni';
import { gambarKartuPawaiKualibelanga } from './pawai';

/**
 * One object for all drawings; its clock is set just before each use, so the pose must not be kept
 * or compared between frames.
 */
const KUALI_JUARA: PosePelari = {
  pita: PALET.kuali,
  ekspresi: 'bangga',
  tangan: 'angkat',
  kibar: 0.7,
  keadaan: 'tegak',
};
// biome-ignore format: one pose
const BELANGA_JUARA: PoseSaingan = { pita: PALET.belanga, ekspresi: 'pamer', angkatSutil: 1, lap: 1, kilau: true, keadaan: 'tegak' };

const PELAT_FOTO = { h: 76, px: 52, yTeks: 40 };
/**
 * Filled anew and returned by each call of garis, which saves an object per frame; a caller has to
 * read it before the next call.
 */
const GARIS: GarisFoto = { x: 0, y: 0, miring: 0 };

export const gambarHias: GambarHias = (ctx, pose) => cobaSeniKualibelanga('ui', ctx, pose);

const kaitDari = perPentas((pentas: PentasKualibelanga): KaitFoto & KaitUpacara => {
  const { keadaan } = pentas;
  const { ctx } = pentas.konteks;
  // Both must hold: the exact gap is in the rival's favour, and on the stage he really stands to
  // the right of the hero.
  const sainganDiDepan = ({ h }: FotoFinisLomba) => h.gapPersis < 0 && pentas.xSaingan() > X_PELARI_LOMBA;
  return {
    hias: gambarHias,
    garis(foto) {
      const saingan = sainganDiDepan(foto);
      // The line goes through the nose of whoever is in front: his place on the stage plus the
      // distance from there to his nose.
      GARIS.x = (saingan ? pentas.xSaingan() : X_PELARI_LOMBA) + jarakHidungLomba(saingan);
      return GARIS;
    },
    keterangan(foto, bawah) {
      // On the side where the winner does not stand.
      gambarPelatSelisihLomba(pentas, foto, sainganDiDepan(foto) ? 120 : 600, 320 + keadaan.atas, PELAT_FOTO);
      // Written 12 below the photo's foot.
      tulisTeksLomba(ctx, foto.label, 360, bawah + 12, 56, PALET.emasTerang);
    },
    pemenang(tim) {
      // Both poses get the present time, though only the winner's is drawn.
      KUALI_JUARA.t = keadaan.now;
      BELANGA_JUARA.t = keadaan.now;
      if (tim === 'maju') gambarPelariKualibelanga(ctx, KUALI_JUARA);
      else gambarSainganKualibelanga(ctx, BELANGA_JUARA);
    },
    piala: (x, y, skala) => gambarPialaKualibelanga(ctx, x, y, skala, keadaan.now),
  };
});

/** Makes the canvas as drawn so far the finish's photo, framed on the hero. */
export function bekukanFotoFinisLomba(pentas: PentasKualibelanga) {
  const { karung, tutupNaik } = pentas.keadaan.vis;
  const { x, y } = jangkarPelariLomba(pentas);
  // The frame runs from 14 above the hero's top, including a lifted lid, to 10 below his anchor.
  // With y at 900, a height of 200 and the lid down, that is 686 to 910, turned into screen
  // positions before the cut.
  const atas = keLayarLomba(pentas, x, y - tinggiPelariLomba(karung) - tutupNaik - 14);
  bekukanFotoLomba(pentas, atas.y, keLayarLomba(pentas, x, y + 10).y);
}

/** False while there is no photo to draw in the world's place. */
export const gambarKartuFotoFinisLomba = (pentas: PentasKualibelanga): boolean => gambarFoto(pentas, kaitDari(pentas));

/** The ceremony or the result card, and in any phase the parade. */
export function gambarLapisHasilLomba(pentas: PentasKualibelanga) {
  // The card is drawn below the room kept free at the top; the parade comes after it and outside
  // that shift, so it lies over the card.
  diBawahRuangAtas(pentas, () => gambarFaseHasilLomba(pentas, kaitDari(pentas)));
  gambarKartuPawaiKualibelanga(pentas);
}
