import { TIM_PENTOLDAKI } from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';
import { BARISAN_PENTOLDAKI, type KeadaanPentoldaki, type PeringkatTimPentoldaki } from '../inti';
import { rupaNamaPentoldaki } from '../rupa';
import { PENEMPATAN_PENTOLDAKI } from '../tokoh';
import { susunBarisan } from './susun';
import type { TempatBarisan, TokohBarisan } from './tipe';

/** A new figure comes in from this far beyond the tail, and takes this long to reach its size. */
const JARAK_DATANG = 1.2;
const LAMA_MUNCUL = 0.45;

/** Above 0 when `a` is drawn over `b`. */
type Banding = (a: TokohBarisan, b: TokohBarisan) => number;

const DI_DEPAN: Record<Tim, Banding> = {
  // Rows that are still settling count as the row that they are nearest to.
  maju: (a, b) => Math.round(2 * b.oy) - Math.round(2 * a.oy) || a.ox - b.ox,
  mundur: (a, b) => b.ox - a.ox,
};

/** In place; the list is nearly in order from the frame before. */
function urutkan(daftar: TokohBarisan[], banding: Banding) {
  for (let i = 1; i < daftar.length; i++) {
    const tokoh = daftar[i];
    let k = i;
    for (; k > 0 && banding(daftar[k - 1], tokoh) > 0; k--) daftar[k] = daftar[k - 1];
    daftar[k] = tokoh;
  }
}

function tokohBaru(tim: Tim, nama: string, ekor: number, lahir: number): TokohBarisan {
  const { kaos, rambut, kulit, bulu, fase, desainPembeli, desainKucing } = rupaNamaPentoldaki(nama);
  const desain = tim === 'maju' ? desainPembeli : desainKucing;
  const tempat = { ox: ekor - TIM_PENTOLDAKI[tim].arah * JARAK_DATANG, oy: 0, i: 0, urutan: 0 };
  return {
    nama,
    av: '',
    kaos,
    rambut,
    kulit,
    bulu,
    desain,
    fase,
    lahir,
    muncul: 0,
    raja: false,
    mahkota: false,
    ...tempat,
  };
}

/** The figures of one team. */
export function buatRegu(tim: Tim) {
  const tempat: TempatBarisan[] = [];
  let peringkat: PeringkatTimPentoldaki = { daftar: [], total: 0, lebih: 0 };
  let menurutPeringkat: TokohBarisan[] = [];
  let menurutLapis: TokohBarisan[] = [];

  function ekor(): number {
    const { pembeliMulai, kucingMulai } = PENEMPATAN_PENTOLDAKI;
    if (peringkat.daftar.length) return tempat[peringkat.daftar.length - 1].ox;
    return tim === 'maju' ? -pembeliMulai : kucingMulai;
  }

  /** Keeps the figures of those who are still listed, and drops the others. */
  function ikutiPeringkat(tv: number) {
    const lama = new Map(menurutPeringkat.map((tokoh) => [tokoh.nama, tokoh]));
    menurutPeringkat = peringkat.daftar.map(({ nama, av, raja, mahkota }, urutan) =>
      Object.assign(lama.get(nama) ?? tokohBaru(tim, nama, ekor(), tv), { av, raja, mahkota, urutan }),
    );
    menurutLapis = menurutPeringkat.toReversed();
  }

  function perbarui(dt: number, S: KeadaanPentoldaki, tv: number, terbaru: PeringkatTimPentoldaki, ruang: number) {
    const berubah = terbaru !== peringkat;
    peringkat = terbaru;
    susunBarisan(tim, peringkat.daftar, S.adu.on, ruang, tempat);
    if (berubah) ikutiPeringkat(tv);

    const didesak = S.adu.on || S.laju[tim === 'maju' ? 'mundur' : 'maju'] > 0;
    const lajuLangkah = 7.5 + Math.min(10, 1.4 * Math.abs(S.vMaju)) + (didesak ? 5 : 0);
    for (const tokoh of menurutPeringkat) {
      const tujuan = tempat[tokoh.urutan];
      const kejar = 1 - Math.exp(-dt * (tv - tokoh.lahir < BARISAN_PENTOLDAKI.gabungLama ? 3.2 : 6));
      tokoh.ox += (tujuan.ox - tokoh.ox) * kejar;
      tokoh.oy += (tujuan.oy - tokoh.oy) * kejar;
      tokoh.i = tujuan.i;
      tokoh.muncul = Math.min(1, tokoh.muncul + dt / LAMA_MUNCUL);
      tokoh.fase += dt * lajuLangkah;
    }
    urutkan(menurutLapis, DI_DEPAN[tim]);
  }

  return {
    perbarui,
    ekor,
    /** In the order in which they are drawn. */
    get tokoh(): readonly TokohBarisan[] {
      return menurutLapis;
    },
    /** Members who have no figure. */
    get lebih() {
      return peringkat.lebih;
    },
  };
}
