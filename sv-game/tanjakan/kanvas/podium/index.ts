/*
 * Keeps one result moment, times it and paints it. `tampil` opens it from the round's data,
 * `perbarui` moves its clock, sounds the ticks and drops it once the phase is no longer 'hasil',
 * and `gambar` paints backdrop, confetti and then the content. All of them share `momen`, which is
 * null while nothing is open. The parts are placed by `t - tunda`, the seconds since it became
 * visible, so each picture follows from the clock and not from the frames drawn before it.
 */
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { bulatkan } from '../../../shared/bersih/saring';
import { ADEGAN_25 } from '../../../shared/tanjakan/kanvas-25d';
import { teksRonde } from '../../hud/ikon';
import { JUDUL_ALASAN } from '../../judul-hasil';
import type { AlasanMenang, DataHasil, FaseRonde, PerTim } from '../../tipe';
import { ada } from '../aset';
import { terapkanElemenBaru } from '../elemen';
import { formatAngka } from '../gambar/nilai';
import { RENDER_25 } from '../render';
import { podiumTersembunyi } from '../widget';
import { buatKonfeti, type Konfeti } from './konfeti';
import {
  gambarHasil,
  type LukisHasil,
  lukisHitungMundur,
  lukisJudul,
  lukisLatar,
  lukisRekap,
  lukisSeni,
} from './lukis';
import { tahap, tataPodium } from './tata';
import { type Juara, lukisPodiumTim, SAAT_JUARA, susunJuara } from './tim';

export type { LukisHasil };

export interface OpsiMomenPodium {
  /**
   * Read anew at each call and never written here: the phase closes the moment and `faseT` drives
   * the countdown.
   */
  S: { readonly fase: FaseRonde; readonly faseT: number; readonly aturan: { readonly jedaHasil?: number } };
  bunyi?(isyarat: string, opsi: { kuat: number }): void;
  /** In place of the 2.5D pictures, which show the fuel station. */
  lukisHasil?: LukisHasil;
}

interface Momen {
  jenis: string;
  win: number;
  data: DataHasil;
  /** Seconds since it was opened, and those that it waits before it shows. */
  t: number;
  /**
   * Time in `t` runs during this wait too, so the visible time is the difference of the two.
   */
  tunda: number;
  /** Ticks that have sounded. */
  bunyiPodium: number;
  juara: PerTim<Juara[]>;
  konfeti: Konfeti | null;
}

/** Seconds of the result phase: before the first it never shows; opened after the second, it is complete at once. */
const TAMPIL_SETELAH = 1;
const TERLAMBAT = 2.5;
/**
 * Opening with this much time already gone puts every stage of the recap, whose numbers stop
 * counting at 1.8 s, behind it.
 */
const LENGKAP = 6;
/**
 * Third place first. The times must rise, because `perbarui` walks the list with a single index
 * and stops at the first tick that is not yet due.
 */
const KETUKAN = [
  { saat: SAAT_JUARA[2], isyarat: 'tnTok' },
  { saat: SAAT_JUARA[1], isyarat: 'tnTok' },
  { saat: SAAT_JUARA[0], isyarat: 'tnTik' },
];
const NAMA_POM = { poles: 'SPBU Tetes Jaya', klasik: 'Pom Tetes Jaya' };

/** For `ADEGAN_25.judulHasil`: the titles of rounds that ended by the win mode's own rules. */
export const buatJudulHasil = (menangOleh: { readonly alasan: AlasanMenang }) => () => JUDUL_ALASAN[menangOleh.alasan];

function teksJudul(menang: boolean, win: number) {
  const skor = ` · WIN ${menang ? '+1' : '−1'} → ${formatAngka(win)}`;
  // A title supplied by the view wins over the built-in ones, but the score is added to its
  // subtitle all the same.
  const milikTampilan = ADEGAN_25.judulHasil?.(menang);
  if (milikTampilan) return { judul: milikTampilan.judul, sub: milikTampilan.sub + skor };
  if (!menang) return { judul: 'PORTAL JEBOL!', sub: `Tim Mundur menjebol portal${skor}` };
  return { judul: 'MENANG!', sub: `Bensin penuh di ${NAMA_POM[ADEGAN_25.polesDunia ? 'poles' : 'klasik']}${skor}` };
}

const teksHitung = hafalkan(
  ({ berikut }: DataHasil, detik: number) => `${teksRonde(berikut.ronde, berikut.tema, '2.5d')} dimulai dalam ${detik}`,
  16,
);

/** A round's result over the whole canvas, built up part by part. It closes itself when the result phase ends. */
export function buatMomenPodium({ S, bunyi, lukisHasil }: OpsiMomenPodium) {
  let momen: Momen | null = null;

  /** False when its pictures are missing: the caller keeps its own result. */
  function tampil(jenis: string, win: number, data?: DataHasil | null): boolean {
    const menang = jenis === 'menang';
    // A refusal leaves an already open moment as it was. The art check is skipped when the view
    // paints its own picture, but the podium sprite is needed in either case.
    if (!jenis || !data?.berikut || !(lukisHasil || ada(gambarHasil(menang))) || !ada('momen.podium')) return false;
    // Opened 0.4 s into the phase it waits another 0.6 s; opened at 3 s it shows at once,
    // complete, with all ticks counted as sounded. Outside the phase this is 0, and the next
    // `perbarui` drops the moment unless the phase has begun by then.
    const lewat = S.fase === 'hasil' ? Math.max(0, S.faseT) : 0;
    momen = {
      jenis,
      win,
      data,
      t: lewat > TERLAMBAT ? LENGKAP : 0,
      tunda: Math.max(0, TAMPIL_SETELAH - lewat),
      bunyiPodium: lewat > TERLAMBAT ? KETUKAN.length : 0,
      juara: { maju: susunJuara('maju', data.maju), mundur: susunJuara('mundur', data.mundur) },
      konfeti: menang ? buatKonfeti((data.ronde || 1) * 131 + 7) : null,
    };
    return true;
  }

  function perbarui(dt: number) {
    if (S.fase !== 'hasil') momen = null;
    if (!momen) return;
    momen.t += dt;
    momen.konfeti?.perbarui(dt);
    // A loop and not a single test, so that one long step still sounds each tick it passed over.
    while (momen.bunyiPodium < KETUKAN.length && momen.t - momen.tunda >= KETUKAN[momen.bunyiPodium].saat) {
      const { isyarat } = KETUKAN[momen.bunyiPodium++];
      bunyi?.(isyarat, { kuat: 0.8 });
    }
  }

  // Being hidden stops only the drawing: the clock and the ticks go on, and `ada` stays true.
  const aktif = () => momen !== null && momen.t >= momen.tunda && !podiumTersembunyi();

  function lukisIsi(ctx: Ctx) {
    if (!momen) return;
    const { data, juara } = momen;
    const w = momen.t - momen.tunda;
    const menang = momen.jenis === 'menang';
    const tata = tataPodium(RENDER_25.W, RENDER_25.H);
    lukisSeni(ctx, tata, menang, w, lukisHasil);
    lukisJudul(ctx, tata, teksJudul(menang, momen.win), menang, w);
    lukisRekap(ctx, tata, data, w);
    lukisPodiumTim(ctx, tata, 'maju', juara.maju, menang, w);
    lukisPodiumTim(ctx, tata, 'mundur', juara.mundur, !menang, w);
    // A missing or zero pause falls through to the rules' and then to 9. With 9 s and `faseT` at
    // 7.2 it reads 2, and it never goes below 1 if the phase runs over.
    const detik = Math.max(1, Math.ceil((data.jeda || S.aturan.jedaHasil || 9) - S.faseT));
    lukisHitungMundur(ctx, tata, teksHitung(data, detik), w);
  }

  function gambar(ctx: Ctx): boolean {
    if (!momen || !aktif()) return false;
    ctx.save();
    // This fade covers the backdrop and confetti only; it is undone before the content, whose
    // parts each have their own.
    ctx.globalAlpha *= tahap(momen.t - momen.tunda, 0, 0.35);
    lukisLatar(ctx);
    momen.konfeti?.gambar(ctx);
    ctx.restore();
    terapkanElemenBaru(ctx, 'hasil', 0.5, 0.45, lukisIsi);
    return true;
  }

  return {
    tampil,
    tutup() {
      momen = null;
    },
    perbarui,
    gambar,
    aktif,
    ada: () => momen !== null,
    keadaan: () => momen && { jenis: momen.jenis, t: bulatkan(momen.t, 2), tampil: aktif() },
  };
}
