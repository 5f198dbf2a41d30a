/*
 * Turns the host's paddling state into a text strip and a drum, drawn afresh from the current
 * state at each call. The strip appears during the race only, whereas the drum also fades in
 * before it and out after it. The newest entry of `popKayuh` briefly changes the strip's look, and
 * after a bad tap its words too; the list is read here, but filled and pruned by the HUD's
 * reactions. The drum's pose and the beat reading are single shared objects, overwritten at each
 * drawing, so their values must be used at once.
 */
import { EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { bulatkan } from '../../../shared/bersih/saring';
import { JENDELA_KETUKAN } from '../../../shared/pacu3';
import { MERAH_HUD, selebar } from '../../mesin/hud/teks';
import { sedangLomba } from '../../mesin/inti/keadaan';
import {
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  goresBatangLomba,
  jalurElipsLomba,
  taruhLomba,
  tulisTeksLomba,
} from '../../mesin/kanvas';
import { bacaanKetukanBaru, bacaKetukanPacu3, pengaliRantaiPacu3 } from '../inti/kayuh';
import type { KeadaanPacu3, PopKayuhPacu3 } from '../keadaan';
import { PALET_PACU3 as PALET } from '../palet';
import type { PentasPacu3 } from '../pentas';
import type { PoseUi } from '../seni/daftar';
import { GENDANG_PACU3 as GENDANG, STRIP_KAYUH_PACU3 as STRIP } from '../tetapan';
import { gambarIkonUiPacu3 } from '../tokoh';

// What the streamer paddles by: the strip that tells how it goes, and the drum whose ring closes on the beat.

/** From this length a chain shows in gold. */
export const RANTAI_EMAS = 10;
/** Seconds: a pop's life, the drum's dip under a tap, and its flash after a beat. */
export const LAMA_POP_KAYUH = 0.45;
const LAMA_TEKAN = 0.12;
const LAMA_KILAU = 0.12;
/** The drum's skin is an ellipse this much flatter than wide. */
const PIPIH = 0.62;

/**
 * The spread makes a copy, so writing `tekan` into this pose at each drawing leaves the shared
 * drum constants alone.
 */
const POSE_GENDANG: PoseUi = { kunci: 'gendang', ...GENDANG };
const KETUKAN = bacaanKetukanBaru();

/**
 * The text is remembered by its arguments, so whatever it depends on must be passed in; a value
 * read from the state inside would go stale.
 */
const teksLaju = hafalkan((rantai: number, pacu: boolean, kuat: number) => {
  // Strength is a percentage and the final sprint doubles the bonus: a chain worth 2 gives 2 × 2 ×
  // 60 / 100 = 2.4 at strength 60, written as +2,4 %.
  const persen = bulatkan((pengaliRantaiPacu3(rantai) * (pacu ? 2 : 1) * kuat) / 100, 1);
  const bonus = `+${String(persen).replace('.', ',')} %`;
  if (pacu) return rantai > 0 ? `PACU! ×2 · ×${rantai} · ${bonus}` : `PACU! ×2 · ${bonus}`;
  if (rantai >= RANTAI_EMAS) return `SERENTAK ×${rantai} · ${bonus}`;
  return rantai > 0 ? `SERENTAK ×${rantai} · LAJU ${bonus}` : `LAJU ${bonus}`;
}, 400);

function popKini({ popKayuh, now }: KeadaanPacu3): PopKayuhPacu3 | null {
  // Only the newest pop counts, even if an older one still has time left. An empty list gives
  // null.
  const pop = popKayuh.at(-1);
  return pop && now - pop.t0 < LAMA_POP_KAYUH ? pop : null;
}

/** What the strip says. Right after a bad tap it says what was wrong with it. */
export function teksStripKayuh(keadaan: KeadaanPacu3): string {
  const { host, vis, A } = keadaan;
  const pop = popKini(keadaan);
  // Other kinds of pop change the strip's plate and edge but leave its words to the host's state.
  if (pop?.jenis === 'kacau') return pop.teks;
  if (host.keadaan === 'KAYUH') return teksLaju(host.rantai, host.pacu, A.hostKuat);
  if (host.keadaan === 'KACAU') return 'KACAU! · RANTAI 0';
  if (host.keadaan === 'CAPEK') return vis.ayo ? 'AYO KAYUH!' : 'CAPEK · MELAMBAT';
  return 'KAYUH DI KETUKAN';
}

function warnaTeks({ host }: KeadaanPacu3, pop: PopKayuhPacu3 | null): string {
  if (pop?.jenis === 'kacau' || host.keadaan === 'KACAU' || host.keadaan === 'CAPEK') return MERAH_HUD;
  return host.keadaan === 'KAYUH' && host.rantai >= RANTAI_EMAS ? PALET.emas : PALET.putih;
}

function gambarStrip({ keadaan, konteks: { ctx } }: PentasPacu3) {
  const { w, h } = STRIP;
  const { pacu } = keadaan.host;
  const pop = popKini(keadaan);
  // Runs from 0 to 1 over the pop's life. Without a pop it is 1, which makes the scale below
  // exactly 1; a fresh pop starts at 1.1 and is down to about 1.01 halfway.
  const umur = pop ? (keadaan.now - pop.t0) / LAMA_POP_KAYUH : 1;
  const buruk = pop?.jenis === 'kacau' || pop?.jenis === 'capek';
  const tepi = pop || pacu ? PALET.emas : PALET.garis;
  // Puts the origin in the strip's middle, so the plate swells evenly about its centre. The
  // `ctx.restore()` at the end undoes this.
  taruhLomba(ctx, STRIP.x + w / 2, STRIP.y + h / 2, 1 + 0.1 * (1 - EASING.outCubic(umur)));
  gambarPelatLomba(
    ctx,
    -w / 2,
    -h / 2,
    w,
    h,
    10,
    pacu ? 'rgba(154,63,0,.92)' : PALET.pelat,
    3,
    buruk ? MERAH_HUD : tepi,
  );
  if (pop) {
    ctx.globalAlpha = 1 - umur;
    gambarPelatLomba(
      ctx,
      3 - w / 2,
      3 - h / 2,
      w - 6,
      h - 6,
      8,
      buruk ? 'rgba(255,138,128,.32)' : 'rgba(255,201,60,.3)',
      0,
    );
    // Without this the text would fade along with the flash.
    ctx.globalAlpha = 1;
  }
  tulisTeksLomba(ctx, teksStripKayuh(keadaan), 0, 1, 22, warnaTeks(keadaan, pop), selebar(w - 16));
  ctx.restore();
}

/** The ring reads the very beat by which the core judges a tap. */
function gambarCincin(ctx: Ctx, { host, now, A }: KeadaanPacu3, y: number) {
  const { x, r } = GENDANG;
  const { u, emas, lalu } = bacaKetukanPacu3(host, now, JENDELA_KETUKAN[A.kesulitan], KETUKAN);
  // At `u` = 0 the ring has the drum's own radius, and at 1 twice that.
  jalurElipsLomba(ctx, x, y, r * (1 + u), PIPIH * r * (1 + u));
  goresBatangLomba(ctx, emas ? PALET.emas : 'rgba(255,255,255,.95)', emas ? 7 : 4, 2);
  if (emas) {
    jalurElipsLomba(ctx, x, y, 1.04 * r, 0.65 * r);
    goresBatangLomba(ctx, PALET.putih, 3, 1.5);
  }
  if (lalu >= LAMA_KILAU) return;
  // Sets the alpha outright instead of multiplying it. That costs no fade, since the ring is drawn
  // only during the race, when the drum's alpha is 1, and the caller's restore puts the old value
  // back.
  ctx.globalAlpha = jepitSatu(1 - lalu / LAMA_KILAU);
  gambarElipsLomba(ctx, x, y, 0.84 * r, 0.5 * r, 'rgba(255,255,255,.55)');
}

/** The drum leaves for the result and comes back for the next race. */
function alfaGendang(keadaan: KeadaanPacu3): number {
  if (sedangLomba(keadaan)) return 1;
  const { fase, faseT } = keadaan;
  // Starts from 0.75, is at 0.375 after 0.125 s and gone after 0.25 s.
  if (fase === 'hasil') return 0.75 * jepitSatu(1 - faseT / 0.25);
  return 0.75 * (fase === 'siap' ? jepitSatu(faseT / 0.3) : 1);
}

export function gambarStatusKayuhPacu3(pentas: PentasPacu3) {
  const { keadaan } = pentas;
  const { ctx } = pentas.konteks;
  const berlomba = sedangLomba(keadaan);
  if (berlomba) gambarStrip(pentas);
  const alfa = alfaGendang(keadaan);
  if (alfa <= 0.01) return;
  const tekan = jepitSatu(1 - (keadaan.now - keadaan.vis.tekanT) / LAMA_TEKAN);
  ctx.save();
  ctx.globalAlpha = alfa;
  POSE_GENDANG.tekan = tekan;
  gambarIkonUiPacu3(ctx, POSE_GENDANG);
  // The ring sinks up to 3 px with the pressed skin, so the two stay together under a tap.
  if (berlomba && keadaan.host.jalan) gambarCincin(ctx, keadaan, GENDANG.y - 0.1 * GENDANG.r + 3 * tekan);
  ctx.restore();
}
