// The storm: its darkness, rain, cloud and sound.
import { type Ctx, jalurElips } from '../../../../runtime/kanvas/jalur';
import { campur } from '../../../../shared/kurva';
import { ADEGAN_25, gambarSprite, infoGambar, isiBergaris, RENDER_25, titikSprite } from '../../../kanvas';
import type { Host25 } from '../host';
import type { KonteksMomen } from '../konteks';
import type { OpsiPartikel } from '../partikel';
import { SKALA_PROPERTI } from '../skala';

const AWAN = 'properti.awan-badai';
/**
 * Without gravity or drag a drop keeps its speed: in 1.6 s it falls 900 × 1.6 = 1440 and drifts
 * 416 to the left.
 */
const RINTIK: OpsiPartikel = {
  layar: true,
  y: -20,
  vx: -260,
  vy: 900,
  grav: 0,
  drag: 0,
  umur: 1.6,
  warna: '#C8D8F0',
  a: 0.55,
};
const HEMBUSAN = 5;

/**
 * Held by the module and kept until the next call of aturHujanAwan; the storm's step reads it in
 * every frame.
 */
let hujanAwan = 0;

/** How loud a cloud that pushes rains. There is one rain sound, and the louder of cloud and storm gets it. */
export function aturHujanAwan(level: number): void {
  hujanAwan = level;
}

/**
 * Returns the storm's step for one frame. A storm counts as present while it runs and also while
 * an announced one is still on its way, so the sky darkens early.
 */
export function buatBadai({ G, partikel, hujan }: KonteksMomen, acak: () => number) {
  let tabungan = 0;
  return (dt: number) => {
    const badai = G.st.badai > 0 || G.t < G.badaiDatang;
    // Covers a share of the remaining way: with dt = 0.1 it goes from 0 to 0.12, then to about
    // 0.226. Clearing is half as fast, and the cap at 1 keeps a long frame from overshooting.
    ADEGAN_25.gelapBadai = campur(ADEGAN_25.gelapBadai, Number(badai), Math.min(1, dt * (badai ? 1.2 : 0.6)));
    const gelap = ADEGAN_25.gelapBadai;
    hujan(Math.max(hujanAwan, gelap > 0.03 ? gelap : 0));
    if (gelap <= 0.05 || !partikel) return;
    // The fraction of a drop carries over: in full darkness at 60 frames a second 1.5 drops are
    // due, so one falls, then two.
    for (tabungan += 90 * gelap * dt; tabungan >= 1; tabungan--) {
      partikel.pancar('hujan', RINTIK).x = acak() * (RENDER_25.W + 200);
    }
  };
}

const awan = { x: 0, y: 0 };
const atap = { x: 0, y: 0 };
const letak = { cermin: true, alfa: 1 };

/** The cloud ahead of the car, and the gusts that it blows at it. */
export function gambarAwanBadai(ctx: Ctx, host: Host25): void {
  const gelap = ADEGAN_25.gelapBadai;
  if (gelap <= 0.05) return;
  const { proj, waktu, H, arah } = RENDER_25;
  const { zoom } = proj;
  const skala = SKALA_PROPERTI * 1.15 * zoom;
  proj.keLayar(host.u() + 9, -4, 6, awan);
  awan.x += 8 * zoom * Math.sin(0.7 * waktu);
  // The HUD has the top of the canvas.
  awan.y = Math.max(awan.y, (arah === 'tegak' ? 0.28 : 0.11) * H + (infoGambar(AWAN)?.pivot[1] ?? 0) * skala);
  ctx.save();
  letak.alfa = gelap;
  if (!gambarSprite(ctx, AWAN, awan.x, awan.y, skala, letak)) {
    ctx.globalAlpha = gelap;
    jalurElips(ctx, awan.x, awan.y, 90 * zoom, 50 * zoom);
    isiBergaris(ctx, 'rgb(70,80,100)', 0);
  }
  // From here awan is the point the wind comes from, no longer the cloud's centre.
  if (!titikSprite(AWAN, 'angin', awan.x, awan.y, skala, true, awan)) awan.x -= 80 * zoom;
  host.jangkar('atap', atap);
  ctx.lineCap = 'round';
  for (let i = 0; i < HEMBUSAN; i++) {
    // The gusts run a fifth of a cycle apart and fade out as they near the roof.
    const fase = (1.3 * waktu + i / HEMBUSAN) % 1;
    const x = campur(awan.x, atap.x, fase);
    const y = campur(awan.y, atap.y, fase) + (i - 2) * 12 * zoom;
    ctx.globalAlpha = 0.6 * (1 - fase) * gelap;
    ctx.beginPath();
    ctx.moveTo(x, y);
    ctx.quadraticCurveTo(x - 20 * zoom, y + 4 * zoom, x - 34 * zoom, y + 14 * zoom);
    isiBergaris(ctx, '', 3 * zoom, '#E8F1FF');
  }
  ctx.restore();
}

export function gambarGelapBadai(ctx: Ctx): void {
  if (ADEGAN_25.gelapBadai <= 0.02) return;
  ctx.save();
  ctx.globalAlpha = 0.32 * ADEGAN_25.gelapBadai;
  ctx.fillStyle = 'rgb(20,28,48)';
  ctx.fillRect(0, 0, RENDER_25.W, RENDER_25.H);
  ctx.restore();
}
