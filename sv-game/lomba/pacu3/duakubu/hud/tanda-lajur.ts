/*
 * Writes the marks beside a boat: the chip that counts down a hold, the metres that float up, and
 * the release text. gambarTandaLajur draws them for one team, and its zona, if not null, is the
 * photo that the chip has to avoid. kiriChipDekat repeats the chip's layout without drawing, so
 * text and width must come from the same helpers in both. The layout lives in one shared record,
 * TEMPAT, which each taruhChip call overwrites.
 */
import { alfaUmur } from '../../../../runtime/kanvas/dua-kubu/goresan';
import type { Tim } from '../../../../shared/tim';
import { timLawan } from '../../../../shared/tim';
import { type Ctx, gambarPelatLomba, tulisTeksLomba, ukurTeksLomba } from '../../../mesin/kanvas';
import { TOLERANSI } from '../../../mesin/tetapan';
import { PALET_PACU3 as PALET } from '../../palet';
import type { AnimasiAksiDuaKubuPacu3 as Animasi } from '../aksi';
import { LAMA_TAMBAH } from '../aksi/catatan';
import type { KonteksDuaKubuPacu3 as Konteks } from '../konteks';
import { LAJUR_DUAKUBU_PACU3 as LAJUR } from '../lajur';
import { GARIS_TIPIS, teksDetik } from '../teks';
import { menyentuhZona, type ZonaFoto } from './tata-splash';

const TINGGI_CHIP = 34;
const TEPI = 4;
const KANAN = 720 - TEPI;
const POP = { mundur: { dx: 230, y: 408, naik: 45 }, maju: { dx: 240, y: 792, naik: 26 }, umur: 1.6, px: 30 };
const POLOS = { tebal: 0, bayang: false };

const TEMPAT = { x: 0, w: 0, px: 0 };

/** Sets the chip in a size round `x`, but no further right than the stage allows. */
function taruhChip(lebarTeks: number, px: number, x: number) {
  TEMPAT.px = px;
  // The text was measured at 20 px and is scaled from there: 200 wide gives 230 at 20 px, 204 at
  // 18 and 184 at 16, padding included.
  TEMPAT.w = (lebarTeks * px) / 20 + (px < 20 ? 24 : 30);
  TEMPAT.x = Math.min(x, KANAN - TEMPAT.w / 2);
  return TEMPAT;
}

const bebas = (zona: ZonaFoto, y: number, { x, w }: typeof TEMPAT) => !menyentuhZona(zona, x, y, w, TINGGI_CHIP);

/** The chip keeps clear of a splash's photo: smaller at the right edge, or else to the photo's left. */
function tempatChipDuaKubuPacu3(lebarTeks: number, x: number, y: number, zona: ZonaFoto | null) {
  // The full-size width is kept here because the smaller tries below overwrite TEMPAT.
  const { w } = taruhChip(lebarTeks, 20, x);
  if (!zona || bebas(zona, y, TEMPAT)) return TEMPAT;
  // KANAN as the centre is pulled back by taruhChip until the chip ends at the edge. The order
  // matters: || stops at the first size that fits, and TEMPAT then holds it.
  if (bebas(zona, y, taruhChip(lebarTeks, 18, KANAN)) || bebas(zona, y, taruhChip(lebarTeks, 16, KANAN))) return TEMPAT;
  // With x0 = 400 and w = 230 the chip spans 164 to 394. Without that much room, the 16 px try
  // stays, even over the photo.
  return zona.x0 - 6 - w >= TEPI ? taruhChip(lebarTeks, 20, zona.x0 - 6 - w / 2) : TEMPAT;
}

const yChip = (tim: Tim) => LAJUR[tim].air + 22;
/**
 * TOLERANSI keeps a rest a hair over 3 from reading 4, and the chip never shows less than 1.
 */
const teksChip = ({ T }: Konteks, { sisa, meter }: NonNullable<ReturnType<Animasi['chip']>>) =>
  `TERTAHAN ${Math.max(1, Math.ceil(sisa - TOLERANSI))} · −${T.fmt(meter)} m`;

/** Where the near boat's chip begins; the names beside it end there. */
export function kiriChipDekat(D: Konteks, K: Animasi): number {
  const chip = K.chip('maju');
  // No chip: the names may run to the stage's right edge.
  if (!chip) return 720;
  const { x, w } = tempatChipDuaKubuPacu3(ukurTeksLomba(teksChip(D, chip), 20), K.xChip('maju'), yChip('maju'), null);
  return x - w / 2;
}

function gambarChipTahan(ctx: Ctx, D: Konteks, K: Animasi, tim: Tim, zona: ZonaFoto | null) {
  const { A, T } = D;
  const chip = K.chip(tim);
  if (!chip) return;
  const teks = teksChip(D, chip);
  const y = yChip(tim);
  const { x, w, px } = tempatChipDuaKubuPacu3(ukurTeksLomba(teks, 20), K.xChip(tim), y, zona);
  gambarPelatLomba(
    ctx,
    x - w / 2,
    y - TINGGI_CHIP / 2,
    w,
    TINGGI_CHIP,
    15,
    'rgba(20,12,24,.93)',
    3,
    T.P[timLawan(tim)].b,
  );
  tulisTeksLomba(ctx, teks, x, y, px, PALET.emasTerang, GARIS_TIPIS);
  if (!chip.tambah) return;

  const umur = A.umur(chip.tambah);
  const tambah = `+${teksDetik(chip.tambah.n)} dtk`;
  const lebar = ukurTeksLomba(tambah, 18) + 22;
  // Lines up the right ends of both plates, at x + w / 2.
  const xTambah = x + (w - lebar) / 2;
  const yTambah = y - 34 - 10 * umur;
  ctx.globalAlpha = alfaUmur(umur, LAMA_TAMBAH, 0.15);
  gambarPelatLomba(ctx, xTambah - lebar / 2, yTambah - 14, lebar, 28, 14, PALET.emas, 2.5);
  tulisTeksLomba(ctx, tambah, xTambah, yTambah, 18, PALET.garis, POLOS);
  T.kilau(ctx, xTambah, yTambah, umur);
  ctx.globalAlpha = 1;
}

function gambarPop(ctx: Ctx, D: Konteks, tim: Tim) {
  const { A, T, V } = D;
  const { dx, y, naik } = POP[tim];
  const daftar = A.pop[tim];
  for (let i = Math.max(0, daftar.length - 2); i < daftar.length; i++) {
    const p = A.umur(daftar[i]) / POP.umur;
    if (p < 0 || p > 1) continue;
    const teks = `+${T.fmt(D.tenang(daftar[i], 'meter', daftar[i].meter))} m`;
    const x = Math.min(712 - ukurTeksLomba(teks, POP.px) / 2, V.xTampil[tim] + dx);
    // Only the two newest are drawn, the older at 0.4. Halfway through, at 0.8 s, they stand at
    // 0.75 and 0.3.
    ctx.globalAlpha = (1 - p * p) * (i === daftar.length - 1 ? 1 : 0.4);
    tulisTeksLomba(ctx, teks, x, y - p * naik, POP.px, T.P[tim].b);
  }
  ctx.globalAlpha = 1;
}

/** What is written at a boat: that it is held, the metres that it gets, and its release. */
export function gambarTandaLajur(ctx: Ctx, D: Konteks, K: Animasi, tim: Tim, zona: ZonaFoto | null) {
  const { A, T, V } = D;
  gambarChipTahan(ctx, D, K, tim, zona);
  gambarPop(ctx, D, tim);
  for (const lepas of A.lepas)
    if (lepas.tim === tim) T.teksLepas(ctx, V.xTampil[tim], LAJUR[tim].air - 64, A.umur(lepas));
}
