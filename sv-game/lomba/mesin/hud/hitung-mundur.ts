import { type OpsiTeksLomba, taruhLomba, tulisTeksLomba } from '../kanvas';
import { EASING_LOMBA, type Hitungan, jepit01Lomba, type PentasLomba } from '../pentas';
import { teksBulat } from './teks';

/** Seconds of one number of the ready count. */
const LAMA_ANGKA = 0.75;
const GARIS_ANGKA: OpsiTeksLomba = {};

function gambarHitungSiap({ keadaan, konteks: { ctx }, rupa }: PentasLomba, { n, t }: Hitungan) {
  const umur = (keadaan.now - t) / LAMA_ANGKA;
  const siap = keadaan.fase === 'siap';
  if (umur >= 1 || (!siap && n !== 0)) return;
  const { x, y } = rupa.tata.angkaHitungBesar;
  taruhLomba(ctx, x, y, siap ? EASING_LOMBA.outBackKuat(jepit01Lomba(umur / 0.25)) : 1);
  ctx.globalAlpha = 1 - jepit01Lomba(siap ? (umur - 0.7) / 0.3 : (umur - 0.5) / 0.5);
  if (n === 0) tulisTeksLomba(ctx, 'YA!', 0, 0, 150, rupa.palet.emasTerang);
  else tulisTeksLomba(ctx, teksBulat(n), 0, 0, 200, rupa.palet.putih);
  ctx.restore();
}

function gambarHitungAkhir({ keadaan, konteks: { ctx }, rupa }: PentasLomba, { n, t }: Hitungan) {
  const genting = n <= 3;
  const { x, y, px } = genting ? rupa.tata.angkaHitungBesar : rupa.tata.angkaHitung;
  const sentak = 1 - EASING_LOMBA.outCubic(jepit01Lomba((keadaan.now - t) / 0.4));
  taruhLomba(ctx, x, y, 1 + (genting ? 0.35 : 0.2) * sentak);
  ctx.globalAlpha = genting ? 0.95 : 0.85;
  GARIS_ANGKA.tebal = 0.12 * px;
  tulisTeksLomba(ctx, teksBulat(n), 0, 0, px, genting ? rupa.palet.emasTerang : rupa.palet.putih, GARIS_ANGKA);
  ctx.restore();
}

/** The count to the start, and that of the last seconds. */
export function gambarHitungMundurLomba(pentas: PentasLomba) {
  const { fase, siapAngka, hitungV } = pentas.keadaan;
  if (siapAngka && (fase === 'siap' || fase === 'main')) gambarHitungSiap(pentas, siapAngka);
  if (hitungV && fase === 'akhir') gambarHitungAkhir(pentas, hitungV);
}
