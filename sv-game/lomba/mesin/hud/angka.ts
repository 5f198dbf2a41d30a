import { EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import { campur } from '../../../shared/kurva';
import { taruhLomba, tulisTeksLomba } from '../kanvas';
import type { AngkaLomba, PentasLomba } from '../pentas';

const ANGKA_MAKS = 14;
/** How far a number rises in its life. */
const NAIK = 60;
/** Seconds in which a number that gave way glides to its new place. */
const LAMA_PINDAH = 0.2;
/** Numbers this near to each other sideways can collide. */
const LEBAR_TABRAK = 150;
/** The rows that are tried, in steps from the wanted height. */
const COBA_BARIS = [0, 1, -1, 2];

export interface OpsiAngka extends Partial<Pick<AngkaLomba, 'x' | 'y' | 'px' | 'dur'>> {
  /** Dropped when no row is free. */
  lewati?: boolean;
}

/** Where a number has risen to. */
export const tinggiAngkaLomba = ({ y, t, dur }: AngkaLomba) => y - (t / dur) * NAIK;

/** Whether a number of this size would collide there with one that shows, `selain` aside. */
export const angkaBertabrakanLomba = (
  { keadaan }: PentasLomba,
  x: number,
  y: number,
  px: number,
  selain?: AngkaLomba,
) =>
  keadaan.angka.some(
    (lain) =>
      lain !== selain &&
      Math.abs(lain.x - x) < LEBAR_TABRAK &&
      Math.abs(tinggiAngkaLomba(lain) - y) < (lain.px + px) * 0.55,
  );

/** The heights that a number tries in turn. */
export const barisAngkaLomba = (y: number, px: number) => COBA_BARIS.map((baris) => y + baris * (px + 44) * 0.56);

export const dalamPitaAngkaLomba = ({ rupa }: PentasLomba, y: number) =>
  y >= rupa.hud.angka.y0 && y <= rupa.hud.angka.y1;

export function pasangAngkaLomba({ keadaan }: PentasLomba, angka: AngkaLomba) {
  keadaan.angka.push(angka);
  if (keadaan.angka.length > ANGKA_MAKS) keadaan.angka.shift();
}

/** Raises a floating number on a free row near the wanted place; false when it is dropped. */
export function tambahAngkaLomba(pentas: PentasLomba, teks: string, warna: string, opsi: OpsiAngka = {}) {
  const tata = pentas.rupa.hud.angka;
  const { x = tata.x, y = tata.y, px = 34, dur = 1.1, lewati = false } = opsi;
  const bebas = barisAngkaLomba(y, px).find(
    (tinggi) => dalamPitaAngkaLomba(pentas, tinggi) && !angkaBertabrakanLomba(pentas, x, tinggi, px),
  );
  if (bebas === undefined && lewati) return false;
  pasangAngkaLomba(pentas, { teks, warna, x, y: bebas ?? y, t: 0, dur, px });
  return true;
}

export function gambarAngkaLomba({ keadaan, konteks: { ctx } }: PentasLomba) {
  for (const angka of keadaan.angka) {
    const { dari } = angka;
    const umur = angka.t / angka.dur;
    const pindah = dari ? EASING.outCubic(jepitSatu((keadaan.now - dari.t) / LAMA_PINDAH)) : 1;
    const x = campur(dari?.x ?? 0, angka.x, pindah);
    const y = campur(dari?.y ?? 0, tinggiAngkaLomba(angka), pindah);
    taruhLomba(ctx, x, y + keadaan.atas, EASING.outBack(jepitSatu(umur / 0.2)));
    ctx.globalAlpha = 1 - jepitSatu((umur - 0.7) / 0.3);
    tulisTeksLomba(ctx, angka.teks, 0, 0, angka.px, angka.warna);
    ctx.restore();
  }
}
