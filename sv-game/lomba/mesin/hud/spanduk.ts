import { EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import { LAMA_FINIS } from '../inti/fase';
import { gambarPelatLomba, taruhLomba, tulisTeksLomba } from '../kanvas';
import type { PentasLomba, SpandukLomba } from '../pentas';
import { LEBAR_PANGGUNG_LOMBA } from '../tetapan';
import { selebar, TEKS_TIPIS } from './teks';

const SPANDUK_MAKS = 8;
/** The room that the plate keeps beside its texts. */
const TEPI = 40;

export type OpsiSpanduk = Partial<Pick<SpandukLomba, 'sub' | 'warna' | 'isi' | 'dur' | 'prio'>>;

/** Raises a banner. It ages also while one of higher priority hides it. The winner's face at the finish stays free. */
export function tambahSpandukLomba({ keadaan, rupa }: PentasLomba, teks: string, opsi: OpsiSpanduk = {}) {
  const { sub = '', warna = rupa.palet.emas, isi = rupa.palet.pelat, dur = 1.4, prio = 1 } = opsi;
  const t = keadaan.foto ? Math.min(0, keadaan.now - keadaan.foto.t0 - LAMA_FINIS) : 0;
  keadaan.spanduk.push({ teks, sub, warna, isi, t, dur, prio });
  if (keadaan.spanduk.length > SPANDUK_MAKS) keadaan.spanduk.shift();
}

/** The one that shows: the highest priority, then the youngest, then the last raised. */
export function spandukTampil({ keadaan }: PentasLomba): SpandukLomba | null {
  let menang: SpandukLomba | null = null;
  for (const calon of keadaan.spanduk) {
    if (calon.t < 0) continue;
    if (!menang || calon.prio > menang.prio || (calon.prio === menang.prio && calon.t <= menang.t)) menang = calon;
  }
  return menang;
}

export function gambarSpandukLomba(pentas: PentasLomba) {
  const spanduk = spandukTampil(pentas);
  if (!spanduk) return;
  const { ctx } = pentas.konteks;
  const { y, w, h } = pentas.rupa.tata.spanduk;
  const { teks, sub, warna, isi, t, dur } = spanduk;
  taruhLomba(ctx, LEBAR_PANGGUNG_LOMBA / 2, y + pentas.keadaan.atas, EASING.outBack(jepitSatu(t / 0.22)));
  ctx.globalAlpha = jepitSatu((dur - t) / 0.2);
  gambarPelatLomba(ctx, -w / 2, -h / 2, w, h, 18, isi, 5, warna);
  tulisTeksLomba(ctx, teks, 0, sub ? -10 : 2, sub ? 36 : 42, warna, selebar(w - TEPI));
  tulisTeksLomba(ctx, sub, 0, 22, 20, pentas.rupa.palet.krem, selebar(w - TEPI, TEKS_TIPIS));
  ctx.restore();
}
