// The top of the screen: scores, clock, joiners and the strip that says how to join.
import { GARIS_BILAH, GRADASI_EMAS } from '../../../../runtime/kanvas/dua-kubu/goresan';
import type { OpsiBilah, OpsiLomba } from '../../../../runtime/kanvas/dua-kubu/hud';
import { hafalkan } from '../../../../runtime/kanvas/hafalan';
import { DAFTAR_TIM } from '../../../../shared/tim';
import type { BarisPendukung } from '../../../dua-kubu/inti';
import { sisaDetik } from '../../../dua-kubu/inti/fase';
import { tulisPasDuaKubu } from '../../../dua-kubu/teks';
import { gambarPelatLomba, type OpsiTeksLomba, taruhLomba } from '../../../mesin/kanvas';
import { PALET_KUALIBELANGA as PALET } from '../../palet';
import type { KonteksDuaKubuKualibelanga as Konteks } from '../konteks';
import { tulisSeruan } from '../teks';
import { TATA_HUD_DUAKUBU_KUALIBELANGA as TATA } from '../tetapan';

const TENGAH = 360;
/** The last so many seconds are red. */
const GENTING = 3;
const ANGKA = { px: TATA.hitung.px, isi: GRADASI_EMAS, tebal: 15 };
/**
 * Only the fill differs, so the digits keep their size and outline when they turn red.
 */
const ANGKA_GENTING = { ...ANGKA, isi: [PALET.putih, '#FF7A6B'] };
const SISA: OpsiTeksLomba = { tebal: 5 };

/**
 * These three records are filled anew for each drawing to spare new objects. isiTim even serves
 * both teams in turn, so nothing may hold on to it after the call.
 */
const bilah: OpsiBilah = { ...TATA.bilah, maju: 0, mundur: 0, gap: 0 };
const isiTim: { meter: number; top?: readonly BarisPendukung[] } = { meter: 0 };
const lomba: OpsiLomba = {};

/**
 * Takes whole seconds below a minute: 7 becomes SISA 0:07.
 */
export const teksSisa = hafalkan((detik: number) => `SISA 0:${String(detik).padStart(2, '0')}`);

function gambarPanel({ ctx, inti, S, T }: Konteks) {
  bilah.maju = S.dorong.maju;
  bilah.mundur = S.dorong.mundur;
  bilah.gap = S.gap;
  T.bilahMeter(ctx, bilah);
  for (const tim of DAFTAR_TIM) {
    isiTim.meter = S.dorong[tim];
    isiTim.top = inti.urutPendukung(tim, 3);
    T.panelTim(ctx, TATA.timX[tim], TATA.panelY, tim, isiTim);
  }
  lomba.ronde = S.ronde;
  lomba.siap = S.fase === 'siap';
  // During the race the clock shows the seconds left, before it the full length, and in the later
  // phases 0.
  lomba.sisa = S.fase === 'lomba' ? sisaDetik(S) : lomba.siap ? S.A.durasi : 0;
  lomba.kemajuan = S.jam / S.durasi;
  lomba.win = S.win;
  lomba.t = S.now;
  T.panelLomba(ctx, TATA.lombaX, TATA.panelY, lomba);
}

/** A splash leaves room for one notice, and for none under a mark of its own; a clash's title for none. */
function gambarKabar({ ctx, A, T }: Konteks) {
  // A frozen splash is not on screen, so it takes no room from the notices.
  const splash = A.bekuSplash ? null : A.splash;
  if (A.adu || (splash && (splash.lain > 0 || splash.tunda || splash.lalu))) return;
  let ke = 0;
  // The newest notice comes first. ke counts only those drawn, so a skipped one leaves no gap and
  // does not use up the limit of two, or of one beside a splash.
  for (let i = A.gabung.length - 1; i >= 0 && ke < (splash ? 1 : 2); i--) {
    const kabar = A.gabung[i];
    // The splash already names this person, so his own notice would say it twice.
    if (splash?.tim === kabar.tim && splash.nama === kabar.nama) continue;
    // The notice moves away from the splash: to the left for maju, to the right for mundur.
    if (splash)
      T.kabarGabung(
        ctx,
        TENGAH + (splash.tim === 'maju' ? -1 : 1) * TATA.kabarGeser,
        TATA.kabarY - 4,
        kabar,
        A.umur(kabar),
      );
    else T.kabarGabung(ctx, TENGAH, TATA.kabarY + 34 * ke, kabar, A.umur(kabar));
    ke++;
  }
}

/**
 * The last seconds of the race, as a small plate and a large digit that both pulse once a second.
 * Outside the race phase, at 0, or above the configured limit nothing is drawn.
 */
function gambarHitungAkhir({ ctx, S }: Konteks) {
  const n = sisaDetik(S);
  if (S.fase !== 'lomba' || n <= 0 || n > S.A.hitungAkhir) return;
  // How much of the shown second has passed: with n at 5 and 4.25 s really left, f is 0.75.
  const f = n - (S.durasi - S.jam);
  const genting = n <= GENTING;
  const { x, y, w } = TATA.sisa;
  // The plate starts each second a tenth larger and shrinks evenly to its own size.
  taruhLomba(ctx, x, y, 1 + 0.1 * (1 - f));
  gambarPelatLomba(
    ctx,
    -w / 2,
    -20,
    w,
    40,
    20,
    genting ? '#E8453C' : '#C2361F',
    3,
    genting ? PALET.emasTerang : GARIS_BILAH,
  );
  tulisPasDuaKubu(ctx, teksSisa(n), 0, 0, 30, PALET.putih, SISA);
  ctx.restore();
  // The digit starts at 1.2 and is down to 1 after about 0.29 s. It begins to fade at two thirds
  // of the second: at f = 0.75 its opacity is 0.92 × 0.75 = 0.69.
  const skala = 1.2 - Math.min(0.2, 0.7 * f);
  tulisSeruan(
    ctx,
    String(n),
    TATA.hitung.x,
    TATA.hitung.y,
    genting ? ANGKA_GENTING : ANGKA,
    skala,
    0.92 * Math.min(1, 3 * (1 - f)),
  );
}

export function gambarHudAtas(D: Konteks) {
  gambarPanel(D);
  gambarKabar(D);
  gambarHitungAkhir(D);
}

const teksCara = hafalkan((kataMaju: string, kataMundur: string, giftMaju: string, giftMundur: string) => {
  // Both gifts must be known before either is named, so the strip never explains the way in for
  // one team only.
  const ekor = giftMaju && giftMundur ? ` · ${giftMaju} = Tim Kuali · ${giftMundur} = Tim Belanga` : ' untuk ikut';
  return `Ketik ${kataMaju.toUpperCase()} atau ${kataMundur.toUpperCase()}${ekor}`;
}, 8);

/**
 * Shown only while the overlay wants the hint and joining by comment is on. With ov.caraGift off
 * just maju's gift is held back, which is enough for teksCara to drop both.
 */
export function gambarStripCara({ ctx, T, cara, ov }: Konteks) {
  if (!ov.cara || !cara.komentar) return;
  const teks = teksCara(cara.kataMaju, cara.kataMundur, ov.caraGift ? cara.giftMaju : '', cara.giftMundur);
  T.stripCara(ctx, TENGAH, TATA.cara.y, teks, TATA.cara.px);
}
