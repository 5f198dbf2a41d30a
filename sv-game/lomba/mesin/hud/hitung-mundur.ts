import { EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import { campur } from '../../../shared/kurva';
import { type OpsiTeksLomba, taruhLomba, tulisTeksLomba } from '../kanvas';
import { hadir } from '../kartu/gerak';
import type { Hitungan, KartuGiftLomba, PentasLomba } from '../pentas';
import type { AngkaHitung } from '../pentas/rupa';
import { teksBulat } from './teks';

/** Seconds of one number of the ready count. */
const LAMA_ANGKA = 0.75;
const GARIS_ANGKA: OpsiTeksLomba = {};

const LETAK = { x: 0, y: 0, sk: 1 };

/** How much of a kind of card is on the stage. */
function hadirJenis({ keadaan: { splash } }: PentasLomba, dicari: KartuGiftLomba['jenis']): number {
  let ada = 0;
  for (const kartu of splash) if (kartu.jenis === dicari) ada = Math.max(ada, hadir(kartu));
  return ada;
}

/** A count's place under the room above the HUD: pictures of greater gifts drive it aside as they come. The record is reused. */
function letakAngka(pentas: PentasLomba, { x, y, saatSamping, saatSplash }: AngkaHitung) {
  LETAK.x = x;
  LETAK.y = y;
  LETAK.sk = 1;
  const { atas } = pentas.keadaan;
  geser(saatSamping, saatSamping ? hadirJenis(pentas, 'samping') : 0, atas);
  geser(saatSplash, saatSplash ? hadirJenis(pentas, 'besar') : 0, atas);
  return LETAK;
}

function geser(ke: AngkaHitung['saatSplash'], seberapa: number, atas: number) {
  if (!ke || seberapa === 0) return;
  LETAK.x = campur(LETAK.x, ke.x, seberapa);
  LETAK.y = campur(LETAK.y, Math.min(ke.y, (ke.yMaks ?? Number.POSITIVE_INFINITY) - atas), seberapa);
  LETAK.sk = campur(LETAK.sk, ke.sk, seberapa);
}

function gambarHitungSiap(pentas: PentasLomba, { n, t }: Hitungan) {
  const { keadaan, rupa } = pentas;
  const { ctx } = pentas.konteks;
  const umur = (keadaan.now - t) / LAMA_ANGKA;
  const siap = keadaan.fase === 'siap';
  if (umur >= 1 || (!siap && n !== 0)) return;
  const { x, y, sk } = letakAngka(pentas, rupa.tata.angkaHitungBesar);
  taruhLomba(ctx, x, y, sk * (siap ? EASING.outBackKuat(jepitSatu(umur / 0.25)) : 1));
  ctx.globalAlpha = 1 - jepitSatu(siap ? (umur - 0.7) / 0.3 : (umur - 0.5) / 0.5);
  if (n === 0) tulisTeksLomba(ctx, 'YA!', 0, 0, 150, rupa.palet.emasTerang);
  else tulisTeksLomba(ctx, teksBulat(n), 0, 0, 200, rupa.palet.putih);
  ctx.restore();
}

/** Where the last seconds stand, with the jolt of each number. The record is reused. */
export function letakHitungAkhir(pentas: PentasLomba, { n, t }: Hitungan): Readonly<typeof LETAK> {
  const { keadaan, rupa } = pentas;
  const genting = n <= 3;
  const letak = letakAngka(pentas, genting ? rupa.tata.angkaHitungBesar : rupa.tata.angkaHitung);
  const sentak = 1 - EASING.outCubic(jepitSatu((keadaan.now - t) / 0.4));
  letak.sk *= 1 + (genting && letak.sk === 1 ? 0.35 : 0.2) * sentak;
  return letak;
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
