import { EASING } from '../../../../runtime/kanvas/easing';
import { campur } from '../../../../shared/kurva';
import { type Ctx, isiGarisLomba, jalurHatiLomba, jalurTetesLomba } from '../../../mesin/kanvas';
import type { JangkarJalur } from '../../jalur/titik';
import { PALET_PACU3 } from '../../palet';
import type { EntriAnimasiAksi } from '../tipe';
import { busur, tahapAksi } from '../waktu';

// The marks of likes: a heart that flies to the stern, and a drop that flies to the bow.

interface TandaLike {
  jalur(ctx: Ctx, x: number, y: number, besar: number): void;
  warna: string;
  jangkar: JangkarJalur;
  /** Where it stays, from the anchor, and its size there. */
  dx: number;
  dy: number;
  besar: number;
  /** Where its flight starts, how far above the anchor, at what size, and the height of its arc. */
  awal: { x: number; tinggi: number; besar: number; lambung: number };
}

function adeganLike({ jalur, warna, jangkar, dx, dy, besar, awal }: TandaLike): EntriAnimasiAksi {
  function gambarTanda(ctx: Ctx, x: number, y: number, ukuran: number) {
    jalur(ctx, x, y, ukuran);
    isiGarisLomba(ctx, warna, 2.5);
  }
  return {
    jangkar,
    lapis: 'atas',
    kena: 'lpPop',
    hati: true,
    gambar(_, k) {
      const { x, y } = k.jangkar(jangkar);
      k.ctx.globalAlpha = 0.9 * tahapAksi(k.umur, 0, 0.08) * (1 - k.keluar);
      gambarTanda(k.ctx, x + dx, y + dy, besar * (1 + 0.25 * busur(k.u)));
    },
    proyektil(k, maju) {
      const tujuan = k.jangkar(jangkar);
      const x = campur(awal.x, tujuan.x + dx, EASING.outCubic(maju));
      const y = tujuan.y + campur(-awal.tinggi, dy, maju) - awal.lambung * busur(maju);
      gambarTanda(k.ctx, x, y, campur(awal.besar, besar, maju));
    },
  };
}

export const LIKE_MAJU = adeganLike({
  jalur: jalurHatiLomba,
  warna: PALET_PACU3.maju,
  jangkar: 'buritanTempel',
  dx: 6,
  dy: -30,
  besar: 11,
  awal: { x: -20, tinggi: 160, besar: 7, lambung: 50 },
});

export const LIKE_MUNDUR = adeganLike({
  jalur: jalurTetesLomba,
  warna: PALET_PACU3.mundur,
  jangkar: 'ukiranLuan',
  dx: -4,
  dy: -26,
  besar: 9,
  awal: { x: 740, tinggi: 150, besar: 6, lambung: 40 },
});
