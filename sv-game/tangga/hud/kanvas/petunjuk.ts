/*
 * Draws three chevrons that creep along the path ahead of the host, and a plate with the controls
 * near his feet. `alfaPetunjuk` decides first whether there is anything to draw, and its opacity
 * applies to both. Steps become path points and then screen points through `keLayar`, which writes
 * into objects shared by all calls.
 */
import { penunjukSentuh } from '../../../runtime/hud/lapis-main';
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { jepit } from '../../../shared/bersih/saring';
import { PALET } from '../../gaya';
import { posisiJalurBaru, proyeksiX, proyeksiY, type TitikGambar } from '../../jalur';
import { keLayarTangga, titikKakiLayar } from '../../kamera/layar';
import { konteksTangga, puncakTangga, keadaanTangga as S } from '../../keadaan';
import { type Ctx, garisi } from '../../seni/kanvas';
import { type OpsiTeksHias, teksHias, ukurTeksTangga } from '../../seni/teks';
import { LEBAR, TINGGI } from '../../tetapan';
import { gambarPelat, jalurChevron, masukKe } from '../pelat';

const DIAM_MIN = 1.2;
/** The hint also shows for so long after the start. */
const LAMA_AWAL = 6;
const KATA = {
  sentuh: { kanan: 'MAJU ▶', kiri: '◀ MAJU', belok: ' · LOMPAT ⤒ belok naik', lurus: ' · LOMPAT ⤒' },
  tombol: { kanan: 'D maju ▶', kiri: '◀ D maju', belok: ' · Spasi ⤒ belok naik', lurus: ' · Spasi ⤒ lompat' },
};
const LABEL: OpsiTeksHias = { huruf: 'teks', tebal: 0 };

/**
 * Touch or keys is settled when a text is first built; the kept text does not look at the address
 * again.
 */
const teksPetunjuk = hafalkan((keKiri: boolean, belok: boolean) => {
  const kata = penunjukSentuh(new URLSearchParams(location.search)) ? KATA.sentuh : KATA.tombol;
  return (keKiri ? kata.kiri : kata.kanan) + (belok ? kata.belok : kata.lurus);
});

/**
 * Reused to spare new objects in each frame: a result holds only until the next call that writes
 * to it.
 */
const diJalur = posisiJalurBaru();
const pangkal = { x: 0, y: 0 };
const tujuan = { x: 0, y: 0 };

function keLayar(tangga: number, keluar: TitikGambar) {
  const { x, y, z } = konteksTangga.J.titikJalur(tangga, diJalur);
  keLayarTangga(proyeksiX(x, z), proyeksiY(y + 4, z), keluar);
}

/** The hint's opacity; 0 while anything else deserves the eye. */
function alfaPetunjuk(): number {
  const ramai = S.rayakan > 0 || S.proyektil.length > 0 || S.besarA > 0.05 || S.sinemaV.bar > 0.01;
  if (ramai || S.pos >= puncakTangga()) return 0;
  // Fades in over the next half: at 1.45 the opacity is 0.5, from 1.7 on it is 1.
  if (S.diamT > DIAM_MIN) return Math.min(1, 2 * (S.diamT - DIAM_MIN));
  return S.now - S.mulaiT < LAMA_AWAL && S.arus.length === 0 ? 1 : 0;
}

function gambarChevron(ctx: Ctx, tangga: number, alfa: number) {
  keLayar(tangga, pangkal);
  // A point slightly further on gives the angle on the screen, so that the chevron follows the
  // path's bends.
  keLayar(tangga + 0.05, tujuan);
  masukKe(ctx, pangkal.x, pangkal.y, 1, alfa, Math.atan2(tujuan.y - pangkal.y, tujuan.x - pangkal.x));
  ctx.beginPath();
  jalurChevron(ctx, 0, 0, 10, 1);
  garisi(ctx, 10);
  garisi(ctx, 5, PALET.emas);
  ctx.restore();
}

/** Tells an idle streamer which way to go, and with which keys or buttons. */
export function gambarPetunjukKendali(ctx: Ctx, waktu: number) {
  const alfa = alfaPetunjuk();
  if (alfa <= 0) return;
  // The shift wraps at 0.3, which is also the distance between chevrons. Each then jumps to where
  // the one behind it was, and the row seems to flow without end.
  const awal = S.pos + 0.35 + ((0.6 * waktu) % 0.3);
  for (let i = 0; i < 3; i++) gambarChevron(ctx, awal + 0.3 * i, alfa * (1 - i / 6));

  const { J } = konteksTangga;
  const teks = teksPetunjuk(J.titikJalur(S.pos, diJalur).arah < 0, J.akanBelok(S.pos));
  const separuh = ukurTeksTangga(teks, 19, 'teks') / 2 + 16;
  const kaki = titikKakiLayar();
  // Keeps the whole plate 70 away from both sides of the screen, and its middle no lower than 0.63
  // of the height.
  masukKe(ctx, jepit(kaki.x, separuh + 70, LEBAR - separuh - 70), Math.min(kaki.y + 56, 0.63 * TINGGI), 1, 0.92 * alfa);
  gambarPelat(ctx, -separuh, -18, 2 * separuh, 36, 18, PALET.pelat, 3, PALET.emas);
  teksHias(ctx, teks, 0, 0, 19, '#FFF3E0', LABEL);
  ctx.restore();
}
