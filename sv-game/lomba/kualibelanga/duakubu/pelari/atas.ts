// What is written on and round a runner. It lies over the HUD, and is not zoomed.
import { campur, EASING, jepitSatu } from '../../../../runtime/kanvas/easing';
import { jepit } from '../../../../shared/bersih/saring';
import type { Tim } from '../../../../shared/tim';
import { meterTertunda } from '../../../dua-kubu/inti/arus';
import { tulisPasDuaKubu } from '../../../dua-kubu/teks';
import { type OpsiTeksLomba, taruhLomba, ukurTeksLomba } from '../../../mesin/kanvas';
import { LEBAR_PANGGUNG_LOMBA } from '../../../mesin/tetapan';
import { WARNA_TIM_KUALIBELANGA as WARNA } from '../../palet';
import { gambarBintangPusing } from '../benda/efek';
import type { KonteksDuaKubuKualibelanga as Konteks, PoseDuaKubu } from '../konteks';
import { tulisSeruan } from '../teks';
import {
  LAJUR_DUAKUBU_KUALIBELANGA as LAJUR,
  NAMA_PELARI_DUAKUBU,
  PUTIH_EMAS,
  TATA_HUD_DUAKUBU_KUALIBELANGA as TATA,
  TINGGI_PIL,
} from '../tetapan';
import { masihMenahan } from '../visual';
import { gambarLapisTahan } from './gambar';
import { gambarSorotPemberiDuaKubu } from './sorot';

const PX_NAMA = 22;
const SEPARUH_NAMA = 60;
/** An older pop is shown only when it had so long before the newest came. */
const POP = { umur: 1.6, sela: 0.6 };
const HAH = { px: 40, isi: PUTIH_EMAS, tebal: 7 };
const TUNDA: OpsiTeksLomba = { tebal: 4 };
const RATA_KIRI: OpsiTeksLomba = { align: 'left' };

/**
 * The name pill over the runner. It gives way to what the HUD shows at the same height.
 */
function gambarNama({ ctx, A, T }: Konteks, tim: Tim, { x, sk, angkat }: PoseDuaKubu, y: number) {
  const { zonaHud, skala } = LAJUR[tim];
  // Only a lane that reaches into the HUD fades its name as the runner is lifted: from 40 up, or
  // from 12 while a splash is showing, over 18 units. Lifted by 49 without a splash, it is at half
  // strength.
  const alfa = zonaHud ? 1 - jepitSatu((angkat - (A.splash && !A.bekuSplash ? 12 : 40)) / 18) : 1;
  // The second gift card of his side lies where his name does, and its giver comes first.
  const menutupi = zonaHud && !A.bekuKartu && A.kartu[tim].length > 1 && x > TATA.kartu.x[tim] - SEPARUH_NAMA;
  if (alfa < 0.02 || menutupi) return;
  // Scaled, since each size of a text is painted anew.
  taruhLomba(ctx, x, y, sk / skala);
  ctx.globalAlpha *= alfa;
  T.pil(ctx, 0, 0, NAMA_PELARI_DUAKUBU[tim], tim, PX_NAMA);
  ctx.restore();
}

function gambarTertunda({ ctx, S, T, vis }: Konteks, tim: Tim, { x, sk, kaki }: PoseDuaKubu) {
  // Metres are reported as pending only while the push on show is waiting. Less than half a metre
  // is not worth a line.
  const meter = vis.dorong(tim)?.tunggu ? meterTertunda(S, tim) : 0;
  if (meter < 0.5) return;
  const teks = `+${T.fmt(meter)} m tertunda`;
  // Half the text's width and a margin, so the clamp below keeps the whole line on the stage, not
  // just its middle.
  const tepi = 10 + (ukurTeksLomba(teks, 20) + 12) / 2;
  tulisPasDuaKubu(
    ctx,
    teks,
    jepit(x - 150 * sk, tepi, LEBAR_PANGGUNG_LOMBA - tepi),
    kaki + 12 * sk,
    20,
    WARNA[tim].terang,
    TUNDA,
  );
}

/**
 * The metres gained, rising beside the name and fading. Delayed pops wait for their turn.
 */
function gambarPop({ ctx, A, T }: Konteks, tim: Tim, { x, sk, kaki }: PoseDuaKubu, separuhPil: number) {
  const { yPopMin, pop: naik } = LAJUR[tim];
  const terbaru = A.pop[tim].at(-1);
  const dasar = ctx.globalAlpha;
  for (const pop of A.pop[tim]) {
    if (pop.tunda || (pop !== terbaru && A.umur(pop) - A.umur(terbaru) < POP.sela)) continue;
    const g = jepitSatu(A.umur(pop) / POP.umur);
    const teks = `+${T.fmt(pop.meter)} m`;
    // Larger gains are written larger, by their power of ten: 1 m gives 28 px, 100 m gives 38, and
    // 46 is the limit. Rounding keeps the number of different sizes small.
    const px = Math.round(28 + Math.min(18, 5 * Math.log10(Math.max(1, pop.meter))));
    const lebar = ukurTeksLomba(teks, px);
    const kanan = x + separuhPil + 12;
    // Stands to the right of the name, and changes to the left when it would reach 712. There it
    // stops at 8 so that its start stays readable.
    const kiri = kanan + lebar < 712 ? kanan : Math.max(8, x - separuhPil - 12 - lebar);
    // Climbs fast and then slows, measured from the feet and scaled with the runner, but goes no
    // higher than the lane's yPopMin.
    const y = Math.max(yPopMin, kaki - campur(naik[0], naik[1], EASING.outQuad(g)) * sk);
    ctx.globalAlpha = dasar * (1 - g * g);
    tulisPasDuaKubu(ctx, teks, kiri, y, px, WARNA[tim].terang, RATA_KIRI);
  }
  ctx.globalAlpha = dasar;
}

/**
 * Uses the pose left by the runner's last drawing, so that has to come first in the frame; without
 * a pose there is nothing to hang the texts on.
 */
export function gambarAtasPelariDuaKubu(D: Konteks, tim: Tim) {
  const { ctx, inti, S, A, T, V } = D;
  const pose = V.pose[tim];
  if (!pose) return;
  const { x, y, sk } = pose;
  // A held runner crouches, and his chip has to clear the splash that tells of the hold.
  const yPil = y - TINGGI_PIL[tim] * sk + (pose.ditahan && LAJUR[tim].zonaHud ? 16 : 0);
  // Half the pill's width at the same scale that gambarNama draws it with. The pops and the shout
  // are placed by it, so a change of the pill's size or scale must be made in both.
  const separuhPil = (((ukurTeksLomba(NAMA_PELARI_DUAKUBU[tim], PX_NAMA) + 1.2 * PX_NAMA) / 2) * sk) / LAJUR[tim].skala;
  taruhLomba(ctx, x, pose.kaki, sk);
  gambarLapisTahan(ctx, tim, pose, 'atas', S.now);
  ctx.restore();
  gambarNama(D, tim, pose, yPil);
  // A held runner shows his remaining hold and pending metres, a free one his gains, so the two
  // never compete for the space.
  if (pose.ditahan) {
    T.chipTertahan(ctx, x, yPil - 36, inti.sisaTahan(tim));
    // The stars belong to the first hold that is still active, and only when it is a tampah.
    if (pose.tahan.find(masihMenahan)?.jenis === 'tampah')
      gambarBintangPusing(ctx, x, y - (pose.tinggi - 10) * sk, 96 * sk, 16 * sk, S.now);
    gambarTertunda(D, tim, pose);
  } else gambarPop(D, tim, pose, separuhPil);
  // Tier 2 has a shout that starts one second after its push does.
  const pedas = pose.tk === 2 ? A.umur(pose.a) - 1 : 0;
  // It bursts in at 1.5 times its size and settles within 0.25 s: at pedas 0.1 the scale is 1.3.
  // The last value falls below 1 after 0.8 s and reaches 0 at 1 s.
  if (pedas > 0)
    tulisSeruan(ctx, 'HAH!', x - separuhPil - 52, yPil, HAH, 1 + 2 * Math.max(0, 0.25 - pedas), (1 - pedas) / 0.2);
  // Kept between 95 and 625, so the release text is not cut off when the runner is near an edge.
  for (const lepas of A.lepas)
    if (lepas.tim === tim) T.teksLepas(ctx, jepit(x + 96 * sk, 95, 625), y - 120 * sk, A.umur(lepas));
  gambarSorotPemberiDuaKubu(D, tim, pose);
}
