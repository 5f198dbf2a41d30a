import type { Tim } from '../../../shared/tim';
import { keLayarLomba } from '../../mesin/efek';
import { selebar } from '../../mesin/hud/teks';
import { tulisTeksLomba } from '../../mesin/kanvas';
import {
  bekukanFotoLomba,
  type GarisFoto,
  gambarKartuFotoFinisLomba as gambarFoto,
  gambarPelatSelisihLomba,
  type KaitFoto,
} from '../../mesin/kartu/foto';
import { gambarFaseHasilLomba, type KaitUpacara } from '../../mesin/kartu/upacara';
import { perPentas } from '../../mesin/pentas';
import { daftarGapuraPacu3, xGarisGapuraPacu3 } from '../dunia';
import { PUTARAN_PENARI_PACU3 as PUTARAN } from '../jalur/penari';
import { xHidungPacu3 } from '../jalur/pose';
import { PALET_PACU3 as PALET } from '../palet';
import type { PentasPacu3 } from '../pentas';
import type { NamaPosePenari, PoseUi } from '../seni/daftar';
import { Y_AIR_PACU3 } from '../tetapan';
import { gambarIkonUiPacu3, gambarPenariPacu3 } from '../tokoh';
import { gambarPodiumPacu3 } from './podium';

// The end of a race: its photo, the trophy ceremony and the result card.

/** The heights of the world between which both boats lie. */
const SUBJEK_FOTO = { atas: 452, bawah: 690 };
const PELAT_FOTO = { h: 66, px: 46, yTeks: 33 };

const SKALA_PENARI: Readonly<Record<Tim, number>> = { maju: 2.6, mundur: 3.2 };
const PENARI: { pose: NamaPosePenari; cermin: boolean; piala: true; t: number } = {
  pose: 'angkat',
  cermin: false,
  piala: true,
  t: 0,
};
const PIALA: PoseUi = { kunci: 'piala' };

/** The dancer spins once for her own team before she lifts the trophy; for the other she gives a thumb up. */
function gambarPenariUpacara({ keadaan: { faseT, now }, konteks: { ctx } }: PentasPacu3, tim: Tim) {
  const langkah = Math.floor((faseT - 0.12) / PUTARAN.lama);
  PENARI.pose = tim === 'maju' ? (PUTARAN.pose[langkah] ?? 'angkat') : 'jempol';
  PENARI.cermin = tim === 'maju' && langkah === PUTARAN.cermin;
  PENARI.t = now;
  ctx.scale(SKALA_PENARI[tim], SKALA_PENARI[tim]);
  gambarPenariPacu3(ctx, PENARI);
}

/** The finish line as it lay when the photo was taken. */
const garisDari = perPentas((): GarisFoto => ({ x: 600, y: 600, miring: 0 }));

const kaitDari = perPentas((pentas: PentasPacu3): KaitFoto & KaitUpacara => {
  const { ctx } = pentas.konteks;
  return {
    hias: gambarIkonUiPacu3,
    garis: () => garisDari(pentas),
    xTuju: [220, 500],
    keterangan(foto, bawah) {
      gambarPelatSelisihLomba(pentas, foto, 150, bawah - 10, PELAT_FOTO);
      tulisTeksLomba(ctx, foto.label, 480, bawah + 24, 52, PALET.emasTerang, selebar(400));
    },
    kolom: (sisi, x) => gambarPodiumPacu3(pentas, sisi, x),
    pemenang: (tim) => gambarPenariUpacara(pentas, tim),
    pemegangPiala: { maju: { x: 360, y: 752 } },
    piala(x, y, skala) {
      PIALA.x = x;
      PIALA.y = y;
      PIALA.skala = skala;
      PIALA.t = pentas.keadaan.now;
      gambarIkonUiPacu3(ctx, PIALA);
    },
  };
});

/** Makes the canvas as drawn so far the finish's photo, framed on both boats. */
export function bekukanFotoFinisPacu3(pentas: PentasPacu3) {
  const gapura = daftarGapuraPacu3(pentas).find(({ label }) => label === 'FINIS');
  const [jauh, dekat] = [Y_AIR_PACU3.mundur, Y_AIR_PACU3.maju].map((y) =>
    keLayarLomba(pentas, gapura ? xGarisGapuraPacu3(gapura.x, y) : xHidungPacu3(pentas, 'maju'), y),
  );
  const miring = (dekat.x - jauh.x) / (dekat.y - jauh.y);
  Object.assign(garisDari(pentas), { x: (jauh.x + dekat.x) / 2, y: (jauh.y + dekat.y) / 2, miring });
  bekukanFotoLomba(pentas, keLayarLomba(pentas, 0, SUBJEK_FOTO.atas).y, keLayarLomba(pentas, 0, SUBJEK_FOTO.bawah).y);
}

/** False while there is no photo to draw in the world's place. */
export const gambarKartuFotoFinisLomba = (pentas: PentasPacu3): boolean => gambarFoto(pentas, kaitDari(pentas));

export const gambarFaseHasilPacu3 = (pentas: PentasPacu3) => gambarFaseHasilLomba(pentas, kaitDari(pentas));
