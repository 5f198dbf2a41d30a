// The gate of start and finish, with the line on the ground and its sign.
import { ALAMAT_WEB } from '../../../shared/alamat-web';
import { type Ctx, gambarPendarLomba, type OpsiTeksLomba, taruhLomba, tulisTeksLomba } from '../../mesin/kanvas';
import { gambarGarisFinisLomba } from '../../mesin/seni';
import { LEBAR_PANGGUNG_LOMBA } from '../../mesin/tetapan';
import { PALET_KUALIBELANGA } from '../palet';
import type { PoseGapura, SeniKualibelanga } from '../tokoh/seni';
import { ATLAS_KUALIBELANGA, gambarBagian, keluargaTermuat } from './aset';

const { pivot: KAKI_DEPAN, titik } = ATLAS_KUALIBELANGA['dunia.gapura'];

/** In the picture's pixels, but for `kakiDepanY`, which is on the stage. */
const GAPURA = {
  ...titik,
  skalaTampil: 0.6,
  kakiDepanY: 560,
  /** The gate stands across the track: so far to the right for each step towards the viewer. */
  dxPerDy: 1.6709,
  papanMiring: 0.5694,
  /** The sign's lines: their middles and their letters' height, in sign heights. */
  kata: { pusatRel: -0.12, tinggiHurufRel: 0.46 },
  merek: { pusatRel: 0.3, tinggiHurufRel: 0.2 },
};
const [PAPAN_X, PAPAN_Y, PAPAN_W, PAPAN_H] = GAPURA.papan;
const RUAS_GARIS = 8;
const PETAK = 6;
const OPSI_KATA: OpsiTeksLomba = { maksW: 0.8 * PAPAN_W, tebal: 5 };
const OPSI_MEREK: OpsiTeksLomba = { huruf: 'teks', maksW: 0.8 * PAPAN_W, tebal: 0, bayang: false };

const kePanggungX = (kaki: number, x: number) => kaki + (x - KAKI_DEPAN[0]) * GAPURA.skalaTampil;
const kePanggungY = (y: number) => GAPURA.kakiDepanY + (y - KAKI_DEPAN[1]) * GAPURA.skalaTampil;

/** The chequered line from the far foot to the near one. */
function garisFinis(ctx: Ctx, kaki: number) {
  const jauhX = kePanggungX(kaki, GAPURA.kakiBelakang[0]);
  const jauhY = kePanggungY(GAPURA.kakiBelakang[1]);
  gambarGarisFinisLomba(ctx, jauhX, jauhY, kaki, GAPURA.kakiDepanY, RUAS_GARIS, PETAK);
}

/** The lights chase each other, three steps a second. */
function lampu(ctx: Ctx, kaki: number, t: number) {
  ctx.save();
  ctx.globalCompositeOperation = 'lighter';
  const pekat = ctx.globalAlpha;
  for (let i = 0; i < GAPURA.lampu.length; i++) {
    const satu = GAPURA.lampu[i];
    ctx.globalAlpha = pekat * (Math.floor(3 * t + i) % 2 ? 0.9 : 0.55);
    const jari = satu[2] * GAPURA.skalaTampil * 3.6;
    gambarPendarLomba(ctx, kePanggungX(kaki, satu[0]), kePanggungY(satu[1]), jari, 'rgba(255,194,74,.8)');
  }
  ctx.restore();
}

function papan(ctx: Ctx, kaki: number, label: PoseGapura['label']) {
  const { kata, merek } = GAPURA;
  taruhLomba(ctx, kePanggungX(kaki, PAPAN_X), kePanggungY(PAPAN_Y), GAPURA.skalaTampil);
  ctx.transform(1, GAPURA.papanMiring, 0, 1, 0, 0);
  const warna = label === 'FINIS' ? PALET_KUALIBELANGA.kuali : '#5A3FB0';
  tulisTeksLomba(ctx, label, 0, kata.pusatRel * PAPAN_H, kata.tinggiHurufRel * PAPAN_H, warna, OPSI_KATA);
  tulisTeksLomba(ctx, ALAMAT_WEB, 0, merek.pusatRel * PAPAN_H, merek.tinggiHurufRel * PAPAN_H, '#6B3F2A', OPSI_MEREK);
  ctx.restore();
}

function gambar(ctx: Ctx, { x, label, t, lapis, pendar }: PoseGapura) {
  if (x < -60 || x > LEBAR_PANGGUNG_LOMBA + 250) return;
  if (lapis === 'depan') return gambarBagian(ctx, 'dunia.gapura-depan', x, GAPURA.kakiDepanY, GAPURA.skalaTampil);
  garisFinis(ctx, x);
  gambarBagian(ctx, 'dunia.gapura', x, GAPURA.kakiDepanY, GAPURA.skalaTampil);
  if (pendar) lampu(ctx, x, t);
  papan(ctx, x, label);
}

const kakiX = (x: number, y: number) => x + (GAPURA.kakiDepanY - y) * GAPURA.dxPerDy;

export const buatSeniGapura = (): SeniKualibelanga<'gapura'> | null =>
  keluargaTermuat('dunia.gapura') ? { gambar, kakiX } : null;
