// What the hub itself paints over the scene: the duel's star, the vignette of the slow motion, and the iris.
import { jepitSatu } from '../../runtime/kanvas/easing';
import { type Ctx, jalurBintang, jalurLingkaran, SEPUTARAN } from '../../runtime/kanvas/jalur';
import type { KameraPentoldaki } from '../kamera';
import type { PentasPentoldaki } from './tipe';

/**
 * Indexed by `lv - 1`, so it has colours for the levels 1 to 3.
 */
const WARNA_ADU = ['#ffe07a', '#ffb85a', '#ff7a5a'];
/** Seconds: it begins to close `sebelum` the next round. */
const IRIS = { sebelum: 0.55, tutup: 0.5, buka: 0.8 };

export function gambarBintangAdu(ctx: Ctx, { S, G, kam, dunia }: PentasPentoldaki) {
  if (!S.adu.on || S.fase !== 'main') return;
  const { lv } = S.adu;
  const x = S.pos + 0.25;
  // At level 2 the radius is 0.91 m on the camera's scale, and it swells and shrinks by 8%.
  const r = kam.skala() * (0.55 + 0.18 * lv) * (1 + 0.08 * Math.sin(18 * G.tv));
  jalurBintang(ctx, kam.keX(x), kam.keY(dunia.tinggiTanah(x) + 0.8), r, 2 * G.tv, 8);
  ctx.globalAlpha = 0.85;
  ctx.fillStyle = WARNA_ADU[lv - 1];
  ctx.fill();
  // The context is shared, so a value left here would make all that is drawn later translucent.
  ctx.globalAlpha = 1;
}

export function buatVinyet(ctx: Ctx): (kam: KameraPentoldaki) => void {
  let cat: { W: number; H: number; gradasi: CanvasGradient } | undefined;
  return ({ W, H }) => {
    // Without a gradient yet, the first comparison already differs, so `cat.H` is read only when
    // there is one. After that it is built again only for a new size.
    if (cat?.W !== W || cat.H !== H) {
      const gradasi = ctx.createRadialGradient(
        W / 2,
        H / 2,
        0.35 * Math.min(W, H),
        W / 2,
        H / 2,
        0.6 * Math.hypot(W, H),
      );
      gradasi.addColorStop(0, 'rgba(26,15,34,0)');
      gradasi.addColorStop(1, 'rgba(26,15,34,.55)');
      cat = { W, H, gradasi };
    }
    ctx.fillStyle = cat.gradasi;
    ctx.fillRect(0, 0, W, H);
  };
}

/** The iris's radius as a share of the screen's diagonal. */
function bukaanIris({ S, G }: PentasPentoldaki): number {
  // Stays 1 until 0.55 s are left, is 0.5 at 0.3 s, and reaches 0 at 0.05 s, just before the next
  // round.
  if (S.fase === 'hasil' && !S.tahan) return 1 - jepitSatu((IRIS.sebelum - (S.A.jedaHasil - S.faseT)) / IRIS.tutup);
  if (G.portal && G.tv - G.portal.t0 >= IRIS.buka) G.portal = null;
  // The power makes it open slowly at first: after half the time the share is about 0.33.
  return G.portal ? ((G.tv - G.portal.t0) / IRIS.buka) ** 1.6 : 1;
}

export function gambarIris(ctx: Ctx, pentas: PentasPentoldaki) {
  const bukaan = bukaanIris(pentas);
  if (bukaan >= 1) return;
  const { W, H, K } = pentas.kam;
  const r = bukaan * Math.hypot(W, H);
  ctx.beginPath();
  ctx.rect(0, 0, W, H);
  // Starts a path of its own; otherwise a line would join the rectangle to the circle.
  ctx.moveTo(W / 2 + r, H / 2);
  ctx.arc(W / 2, H / 2, r, 0, SEPUTARAN);
  ctx.fillStyle = '#1a0f22';
  // The even-odd rule leaves the circle as a hole, whichever way the two outlines run.
  ctx.fill('evenodd');
  jalurLingkaran(ctx, W / 2, H / 2, r);
  ctx.lineWidth = Math.max(4, 0.12 * K);
  ctx.strokeStyle = '#ffd35a';
  ctx.stroke();
}
