import { taruhLomba, tulisTeksLomba } from '../kanvas';
import { type AngkaLomba, EASING_LOMBA, jepit01Lomba, type PentasLomba } from '../pentas';

const ANGKA_MAKS = 14;
/** How far a number rises in its life. */
const NAIK = 60;
/** Numbers this near to each other sideways can collide. */
const LEBAR_TABRAK = 150;
/** The rows that are tried, in steps from the wanted height. */
const COBA_BARIS = [0, 1, -1, 2];

export interface OpsiAngka extends Partial<Pick<AngkaLomba, 'x' | 'y' | 'px' | 'dur'>> {
  /** Dropped when no row is free. */
  lewati?: boolean;
}

const tinggiKini = ({ y, t, dur }: AngkaLomba) => y - (t / dur) * NAIK;

/** Raises a floating number on a free row near the wanted place. */
export function tambahAngkaLomba({ keadaan, rupa }: PentasLomba, teks: string, warna: string, opsi: OpsiAngka = {}) {
  const tata = rupa.hud.angka;
  const { x = tata.x, y = tata.y, px = 34, dur = 1.1, lewati = false } = opsi;
  const terpakai = (tinggi: number) =>
    keadaan.angka.some(
      (lain) => Math.abs(lain.x - x) < LEBAR_TABRAK && Math.abs(tinggiKini(lain) - tinggi) < (lain.px + px) * 0.55,
    );
  const bebas = COBA_BARIS.map((baris) => y + baris * (px + 44) * 0.56).find(
    (tinggi) => tinggi >= tata.y0 && tinggi <= tata.y1 && !terpakai(tinggi),
  );
  if (bebas === undefined && lewati) return;
  keadaan.angka.push({ teks, warna, x, y: bebas ?? y, t: 0, dur, px });
  if (keadaan.angka.length > ANGKA_MAKS) keadaan.angka.shift();
}

export function gambarAngkaLomba({ keadaan, konteks: { ctx } }: PentasLomba) {
  for (const angka of keadaan.angka) {
    const umur = angka.t / angka.dur;
    taruhLomba(ctx, angka.x, tinggiKini(angka) + keadaan.atas, EASING_LOMBA.outBack(jepit01Lomba(umur / 0.2)));
    ctx.globalAlpha = 1 - jepit01Lomba((umur - 0.7) / 0.3);
    tulisTeksLomba(ctx, angka.teks, 0, 0, angka.px, angka.warna);
    ctx.restore();
  }
}
