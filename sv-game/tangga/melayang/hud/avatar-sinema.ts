/*
 * Draws a ringed portrait of the sender next to a cutscene's title. It reads the running cutscene
 * from S.sinemaV and takes its opacity from the title, so both fade together. Each early return
 * comes before masukKe, whose saved canvas state the final restore closes.
 */
import { EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import { PALET } from '../../gaya';
import { masukKe } from '../../hud/pelat';
import { arahSisi } from '../../hud/teks';
import { keadaanTangga as S } from '../../keadaan';
import { KATALOG_M, kindMelayangDariLajur } from '../../lajur';
import { type Ctx, isiJalur, jalurLingkaran } from '../../seni/kanvas';
import { pekatJudulSinema } from '../../splash/gambar/papan';
import { LEBAR, SINEMA_SPLASH, TINGGI, Y_SPLASH } from '../../tetapan';
import { avatarNama, gambarChipAvatar } from '../avatar';

const TINGKAT_MIN = 7;
const CINCIN = { naik: PALET.naikTerang, turun: '#B266FF' };

/** The sender of a new top action, large beside the cutscene's title, from just before its camera phase. */
export function gambarAvatarSinema(ctx: Ctx, waktu: number) {
  const { info, t } = S.sinemaV;
  const km = info && kindMelayangDariLajur(info.akey);
  if (!km || !info.nama || !KATALOG_M[km].baru || KATALOG_M[km].tingkat < TINGKAT_MIN) return;
  // The portrait starts to grow 0.1 seconds before the splash phase ends and needs 0.35 seconds.
  // Until then the clamp holds the easing at its start; afterwards only the 2% pulse remains.
  const umur = t - SINEMA_SPLASH + 0.1;
  const alfa = pekatJudulSinema();
  if (alfa < 0.02) return;
  const skala = EASING.outBackKuat(jepitSatu(umur / 0.35)) * (1 + 0.02 * Math.abs(Math.sin(6 * waktu)));
  masukKe(ctx, LEBAR / 2, Y_SPLASH * TINGGI, skala, alfa);
  ctx.translate(-276 * arahSisi(info.sisi), -6);
  jalurLingkaran(ctx, 0, 0, 48);
  isiJalur(ctx, PALET.garis);
  jalurLingkaran(ctx, 0, 0, 45.5);
  isiJalur(ctx, PALET.emas);
  gambarChipAvatar(ctx, info.nama, avatarNama(info.nama), 0, 0, 84, CINCIN[info.sisi]);
  ctx.restore();
}
