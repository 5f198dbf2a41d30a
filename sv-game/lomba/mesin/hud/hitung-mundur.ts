import { EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import { campur } from '../../../shared/kurva';
import { type OpsiTeksLomba, taruhLomba, tulisTeksLomba } from '../kanvas';
import { hadir } from '../kartu/gerak';
import type { Hitungan, PentasLomba } from '../pentas';
import { teksBulat } from './teks';

/** Seconds of one number of the ready count. */
const LAMA_ANGKA = 0.75;
const GARIS_ANGKA: OpsiTeksLomba = {};

function geserSplash(splash: PentasLomba['keadaan']['splash']): number {
  let geser = 0;
  for (const kartu of splash) if (kartu.jenis === 'besar') geser = Math.max(geser, hadir(kartu));
  return geser;
}

function gambarHitungSiap({ keadaan, konteks: { ctx }, rupa }: PentasLomba, { n, t }: Hitungan) {
  const umur = (keadaan.now - t) / LAMA_ANGKA;
  const siap = keadaan.fase === 'siap';
  if (umur >= 1 || (!siap && n !== 0)) return;
  const { x, y, saatSplash } = rupa.tata.angkaHitungBesar;
  const geser = saatSplash ? geserSplash(keadaan.splash) : 0;
  const sk = campur(1, saatSplash?.sk ?? 1, geser);
  const masuk = siap ? EASING.outBackKuat(jepitSatu(umur / 0.25)) : 1;
  taruhLomba(ctx, campur(x, saatSplash?.x ?? x, geser), campur(y, saatSplash?.y ?? y, geser), sk * masuk);
  ctx.globalAlpha = 1 - jepitSatu(siap ? (umur - 0.7) / 0.3 : (umur - 0.5) / 0.5);
  if (n === 0) tulisTeksLomba(ctx, 'YA!', 0, 0, 150, rupa.palet.emasTerang);
  else tulisTeksLomba(ctx, teksBulat(n), 0, 0, 200, rupa.palet.putih);
  ctx.restore();
}

const LETAK = { x: 0, y: 0, sk: 1 };

/** Where the last seconds stand: a big splash drives them aside as it comes. The record is reused. */
export function letakHitungAkhir({ keadaan, rupa }: PentasLomba, { n, t }: Hitungan): Readonly<typeof LETAK> {
  const genting = n <= 3;
  const { x, y, saatSplash } = genting ? rupa.tata.angkaHitungBesar : rupa.tata.angkaHitung;
  const sentak = 1 - EASING.outCubic(jepitSatu((keadaan.now - t) / 0.4));
  const geser = saatSplash ? geserSplash(keadaan.splash) : 0;
  LETAK.x = campur(x, saatSplash?.x ?? x, geser);
  LETAK.y = campur(y, saatSplash?.y ?? y, geser);
  LETAK.sk = campur(1, saatSplash?.sk ?? 1, geser) * (1 + (genting && geser === 0 ? 0.35 : 0.2) * sentak);
  return LETAK;
}

function gambarHitungAkhir(pentas: PentasLomba, hitung: Hitungan) {
  const { ctx } = pentas.konteks;
  const { tata, palet } = pentas.rupa;
  const { x, y, sk } = letakHitungAkhir(pentas, hitung);
  const genting = hitung.n <= 3;
  const { px } = genting ? tata.angkaHitungBesar : tata.angkaHitung;
  taruhLomba(ctx, x, y, sk);
  ctx.globalAlpha = genting ? 0.95 : 0.85;
  GARIS_ANGKA.tebal = 0.12 * px;
  tulisTeksLomba(ctx, teksBulat(hitung.n), 0, 0, px, genting ? palet.emasTerang : palet.putih, GARIS_ANGKA);
  ctx.restore();
}

/** The count to the start, and that of the last seconds. */
export function gambarHitungMundurLomba(pentas: PentasLomba) {
  const { fase, siapAngka, hitungV } = pentas.keadaan;
  if (siapAngka && (fase === 'siap' || fase === 'main')) gambarHitungSiap(pentas, siapAngka);
  if (hitungV && fase === 'akhir') gambarHitungAkhir(pentas, hitungV);
}
