/*
 * Runs the small crowd of named viewers. tambahPenontonKualibelanga puts a person into
 * keadaan.penonton, langkahPenontonKualibelanga moves them to the left, and
 * gambarPenontonKualibelanga draws figure, name tag and shout. A person's x alone tells whether
 * they are still there: who has passed the left edge stays in the list as a place to be reused,
 * and the list does not shrink here. Positions are stage pixels, already free of the scroll.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
import { jalurGaris } from '../../../runtime/kanvas/jalur';
import { potongAwal } from '../../../shared/bersih/saring';
import { gelarLevel, levelDariKoin } from '../../../shared/hud/level';
import type { Tim } from '../../../shared/tim';
import { ingatUntuk, muatLabel } from '../../mesin/hud/teks';
import { sedangLomba } from '../../mesin/inti';
import {
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  goresBatangLomba,
  type OpsiTeksLomba,
  taruhLomba,
  tulisTeksLomba,
} from '../../mesin/kanvas';
import { overlayAktifLomba } from '../../mesin/pentas';
import type { PenontonLomba } from '../keadaan';
import { PALET_KUALIBELANGA as PALET, WARNA_TIM_KUALIBELANGA } from '../palet';
import type { PentasKualibelanga } from '../pentas';
import {
  BATAS_LABEL_PENONTON_LOMBA,
  PIKSEL_PER_METER_KUALIBELANGA,
  X_PELARI_LOMBA,
  Y_PAGAR_PENONTON_LOMBA,
} from '../tetapan';
import { cobaSeniKualibelanga, type PoseOrang } from '../tokoh/seni';
import { X_KIRI_DUNIA } from './geser';

// The viewers who stand at the rail under their own names.

const PENONTON_MAKS = 12;
const NAMA_MAKS = 18;
/** Between races newcomers walk up to here, at this speed. */
const KUMPUL = { x: 660, laju: 120 };
/** No name tag of theirs reaches further right. */
const TEPI_LABEL = 714;
const Y_KAKI = Y_PAGAR_PENONTON_LOMBA + 44;
const KULIT = ['#E0B48A', '#C68E5E', '#8D5A3B', '#F1C9A0'];
const SERUAN = {
  maju: { teks: 'AYO!', warna: PALET.emas },
  mundur: { teks: 'huuu~', warna: PALET.belangaTerang },
};

const sudahLewat = ({ x }: PenontonLomba) => x <= X_KIRI_DUNIA;

/** Who makes way in a full crowd: the first of those who have passed, or else the first of the lowest level. */
function yangMengalah(penonton: readonly PenontonLomba[]): PenontonLomba {
  // Someone who has passed weighs 0, others their level, and the lower seq, the earlier arrival,
  // settles a tie. Of the levels 3, 1 and 1 with seq 4, 7 and 5, the one with seq 5 goes. The
  // reduce has no start value, so the list must not be empty.
  const bobot = (orang: PenontonLomba) => (sudahLewat(orang) ? 0 : orang.lv);
  return penonton.reduce((calon, lain) => ((bobot(lain) - bobot(calon) || lain.seq - calon.seq) < 0 ? lain : calon));
}

/** Lets a viewer walk in from the right, unless they are on the stage already. */
export function tambahPenontonKualibelanga({ keadaan }: PentasKualibelanga, namaPenuh: string, tim: Tim) {
  const { penonton } = keadaan;
  // Names are compared after the cut, so two that are equal once shortened count as one person.
  // The coins are looked up under the full name.
  const nama = potongAwal(namaPenuh, NAMA_MAKS);
  if (!nama || penonton.some((orang) => orang.nama === nama && !sudahLewat(orang))) return;
  // Read before the counter goes up. Newcomers start at 760, 790 and 820 in turn, so three who
  // come at once do not stand on one spot.
  const x = 760 + 30 * (keadaan.penontonSeq % 3);
  const seq = ++keadaan.penontonSeq;
  const lv = levelDariKoin(keadaan.kt[namaPenuh] ?? 0);
  const tempat = penonton.length < PENONTON_MAKS ? penonton.length : penonton.indexOf(yangMengalah(penonton));
  penonton[tempat] = { nama, tim, x, seq, lv, t0: keadaan.now, gaya: seq % KULIT.length };
}

export function langkahPenontonKualibelanga({ keadaan }: PentasKualibelanga, dt: number) {
  const berlomba = sedangLomba(keadaan);
  for (const orang of keadaan.penonton) {
    // In a race a viewer is fixed to the ground and slides by at the race's speed. The 5 stands in
    // for a speed of 0, so that the crowd does not get stuck on the stage.
    if (berlomba) orang.x -= (keadaan.laju || 5) * PIKSEL_PER_METER_KUALIBELANGA * dt;
    else if (orang.x > KUMPUL.x) orang.x -= KUMPUL.laju * dt;
  }
}

const pose: PoseOrang = { i: 0 };

function gambarSosok(ctx: Ctx, { tim, gaya }: PenontonLomba, lambai: number) {
  const { utama, gelap } = WARNA_TIM_KUALIBELANGA[tim];
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    // Both arms take the same wave on top of their own slant, so they sway together to one side.
    // At rest they form a V.
    const sudut = 0.5 * sisi + 0.5 * lambai;
    jalurGaris(ctx, 12 * sisi, -36, 12 * sisi + 28 * Math.sin(sudut), -36 - 28 * Math.cos(sudut));
    goresBatangLomba(ctx, gelap, 6, 2);
  }
  gambarPelatLomba(ctx, -15, -44, 30, 44, 11, utama, 3);
  gambarElipsLomba(ctx, 0, -55, 12, 12, KULIT[gaya], 3);
}

function gambarOrang(ctx: Ctx, orang: PenontonLomba, t: number, heboh: boolean) {
  pose.i = orang.seq;
  pose.tim = orang.tim;
  // Two poses alternate, 2 changes per unit of t or 5 when excited. The shift by seq keeps
  // neighbours from changing in step.
  pose.pose = Math.floor(t * (heboh ? 5 : 2) + 0.37 * orang.seq) % 2 ? 'b' : 'a';
  taruhLomba(ctx, orang.x, Y_KAKI);
  if (!cobaSeniKualibelanga('kerumunan', ctx, pose)) {
    gambarSosok(ctx, orang, Math.sin(t * (heboh ? 14 : 6) + orang.seq) * (heboh ? 0.9 : 0.4));
  }
  ctx.restore();
}

const tulisanNama: OpsiTeksLomba = { huruf: 'teks' };

const isiLabel = ingatUntuk(({ nama }: PenontonLomba) => muatLabel(nama, 18, 11 * nama.length - 10, 126));
/**
 * The 24 is room beside the text. gambarLabel takes it off again when it limits the text's width.
 */
const lebarLabel = (orang: PenontonLomba) => isiLabel(orang, undefined).lebar + 24;

/** Of those who walk close together only the foremost shows a name, until that one has faded. */
function labelTerhalang(penonton: readonly PenontonLomba[], orang: PenontonLomba): boolean {
  for (const lain of penonton) {
    // Nobody is in front of themselves, as both differences are 0. The 30 is half of the fading
    // distance, so a tag stops hiding others once it is down to half its strength. Tags 100 and
    // 120 wide collide when their owners are less than 110 apart.
    const diDepan = (lain.x - orang.x || lain.seq - orang.seq) < 0 && lain.x > BATAS_LABEL_PENONTON_LOMBA + 30;
    if (diDepan && orang.x - lain.x < (lebarLabel(orang) + lebarLabel(lain)) / 2) return true;
  }
  return false;
}

function gambarLabel(ctx: Ctx, orang: PenontonLomba) {
  const { tim, lv } = orang;
  const { utama, terang } = WARNA_TIM_KUALIBELANGA[tim];
  const lebar = lebarLabel(orang);
  // The shift is worked out for the waiting place at 660, not for the present x, so the tag does
  // not slide against its owner. A tag 150 wide moves left by 660 + 75 - 714 = 21; up to 108 it
  // stays centred.
  const x = orang.x - Math.max(0, KUMPUL.x + lebar / 2 - TEPI_LABEL);
  const kiri = x - lebar / 2;
  gambarPelatLomba(ctx, kiri, 502, lebar, 28, 8, PALET.pelat, 3, utama);
  tulisanNama.maksW = lebar - 24;
  tulisTeksLomba(ctx, isiLabel(orang, undefined).teks, lv > 1 ? x + 8 : x, 516, 18, terang, tulisanNama);
  if (lv <= 1) return;
  gambarElipsLomba(ctx, kiri + 12, 516, 9, 9, gelarLevel(lv).warna, 2);
  tulisTeksLomba(ctx, String(lv), kiri + 12, 516, 11, PALET.putih);
}

export function gambarPenontonKualibelanga(pentas: PentasKualibelanga) {
  if (!overlayAktifLomba(pentas, 'penonton')) return;
  const { ctx } = pentas.konteks;
  const { penonton, now, fase } = pentas.keadaan;
  for (const orang of penonton) {
    // A newcomer who starts at 820 stays undrawn until he has come to 800.
    if (orang.x < X_KIRI_DUNIA || orang.x > 800) continue;
    const dekat = Math.abs(orang.x - X_PELARI_LOMBA) < 60;
    gambarOrang(ctx, orang, now, dekat);
    // The tag fades as it reaches the hero.
    const alfa = jepitSatu((orang.x - BATAS_LABEL_PENONTON_LOMBA) / 60);
    // This skips the shout too, so a viewer whose tag is hidden or faded cheers without words.
    if (alfa <= 0.02 || labelTerhalang(penonton, orang)) continue;
    ctx.save();
    ctx.globalAlpha *= alfa;
    gambarLabel(ctx, orang);
    if (dekat && fase !== 'siap')
      tulisTeksLomba(ctx, SERUAN[orang.tim].teks, orang.x, 486, 18, SERUAN[orang.tim].warna);
    ctx.restore();
  }
}
