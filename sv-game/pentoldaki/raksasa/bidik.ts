// Where the camera looks in each stage of a cinematic.
import { halusSatu } from '../../runtime/kanvas/easing';
import { AKSI_PENTOLDAKI } from '../../shared/pentoldaki';
import type { KeadaanPentoldaki, SinemaPentoldaki } from '../inti';
import type { KameraPentoldaki } from '../kamera';
import { KAMERA_PENTOLDAKI } from '../rupa';
import { PENEMPATAN_PENTOLDAKI } from '../tokoh';
import { babakKini, batasAtas, membawaRaksasa, tempatBakso, tempatRaja } from './panggung';

const faktorLayar = ({ tegak }: KameraPentoldaki) => (tegak ? 1 : 0.82);

/**
 * Heights are in metres. The king is asked about first because a duel can bring both giants, and
 * then the taller one must set the limit on the zoom.
 */
function tinggiPemeran(sinema: SinemaPentoldaki): number {
  if (membawaRaksasa(sinema, 'mundur')) return 4.75;
  return membawaRaksasa(sinema, 'maju') ? 3.9 : 2.2;
}

/** Looks at `x` from as near as `zoom`, but no nearer than lets the tallest figure fit. */
function bingkai(kamera: KameraPentoldaki, sinema: SinemaPentoldaki, x: number, zoom: number) {
  // The largest zoom at which a figure standing at `CY` still ends under the upper limit. With 240
  // pixels between them and `K` at 40, the king's 4.75 m allow 240 / 190, about 1.26.
  const muat = (kamera.CY - batasAtas(kamera)) / Math.max(0.1, tinggiPemeran(sinema) * kamera.K);
  // The floor of 0.55 is applied last, so in a cramped band it wins over the fit and the figure
  // may pass the limit.
  kamera.sinema(x, Math.max(0.55, Math.min(zoom * faktorLayar(kamera), muat)));
}

function bidikDekat(kamera: KameraPentoldaki, S: KeadaanPentoldaki, sinema: SinemaPentoldaki, u: number) {
  const maju = sinema.tim === 'maju';
  const rapat = halusSatu(u);
  if (sinema.duel) bingkai(kamera, sinema, S.pos - 1.4, 0.92);
  else if (AKSI_PENTOLDAKI[sinema.kind].tingkat < 5) {
    bingkai(kamera, sinema, S.pos + (maju ? 0.6 - PENEMPATAN_PENTOLDAKI.hostJarak : 1.2), 1.15 + 0.1 * rapat);
  } else if (maju) bingkai(kamera, sinema, tempatBakso(S) + 0.6, 1.05 + 0.1 * rapat);
  else bingkai(kamera, sinema, tempatRaja(S) + 0.4, 1 + 0.08 * rapat);
}

function bidikVarian(kamera: KameraPentoldaki, S: KeadaanPentoldaki, sinema: SinemaPentoldaki, u: number) {
  const maju = sinema.tim === 'maju';
  // A duel is tested before `varian`, so its framing is the same whichever variant the record
  // carries.
  if (sinema.duel) bingkai(kamera, sinema, S.pos - 1.2, 0.95);
  else if (sinema.varian === 'unggul') bingkai(kamera, sinema, S.pos - 1, 1);
  else if (sinema.varian === 'tertinggal') {
    bingkai(kamera, sinema, maju ? tempatRaja(S) + 1 : S.pos - PENEMPATAN_PENTOLDAKI.hostJarak, 1.2);
  } else {
    const tujuan = maju ? S.A.panjang - 1.2 : KAMERA_PENTOLDAKI.akhirKolam + 0.5;
    // This shot goes to an end of the course instead of to a figure, so it skips `bingkai` and its
    // height limit. In landscape the 1.1 becomes 0.902.
    kamera.sinema(tujuan, (maju ? 1.1 : 0.9) * faktorLayar(kamera), u < 0.05);
  }
}

/**
 * `babak` and `u` are copied out of the shared record at once, so a later `babakKini` call can't
 * change them halfway through a shot.
 */
export function bidikSinema(kamera: KameraPentoldaki, S: KeadaanPentoldaki, sinema: SinemaPentoldaki) {
  const { babak, u } = babakKini(S, sinema);
  if (babak === 'pembuka') kamera.sinema(S.pos, (1.12 + 0.12 * u) * faktorLayar(kamera));
  else if (babak === 'dekat') bidikDekat(kamera, S, sinema, u);
  else bidikVarian(kamera, S, sinema, u);
}
