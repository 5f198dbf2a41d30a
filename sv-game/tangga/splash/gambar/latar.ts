/*
 * Paints the backdrop of the cards in two passes: first one dark band, as strong as the most
 * demanding card asks, then added light for each card. A card's light is a beam from beyond its
 * side's edge, a round glow and a fan of rising rays, all scaled by one strength. The beam and the
 * rays read the card's centre from the shared record `pusat`, which the loop in gambarLatarSplash
 * refills before it calls them.
 */
import { campur, jepitSatu } from '../../../runtime/kanvas/easing';
import { isiPanggung, luberan } from '../../../runtime/kanvas/panggung';
import { type Gradasi, gradienBulat, gradienTegak, masukKe } from '../../hud/pelat';
import { keadaanTangga as S } from '../../keadaan';
import { type Ctx, isiJalur, jalurGores, jalurLingkaran } from '../../seni/kanvas';
import { LEBAR, TINGGI } from '../../tetapan';
import type { KartuSplash } from '../../tipe-visual';
import { tataSplash, Y_ATAS_SPLASH } from '../tata';
import { type PusatSplash, pusatSplash } from '../titik';

/** By tier: the beam's strength, the darkening, the share of the rays, and their length. */
const CAHAYA_TIER: Readonly<Record<number, Record<'sorot' | 'gelap' | 'sinar' | 'panjang', number>>> = {
  1: { sorot: 0.42, gelap: 0.1, sinar: 0.45, panjang: 0.75 },
  2: { sorot: 0.58, gelap: 0.18, sinar: 0.6, panjang: 0.75 },
  3: { sorot: 0.8, gelap: 0.32, sinar: 1, panjang: 1 },
  4: { sorot: 1, gelap: 0.5, sinar: 1, panjang: 1.3 },
};
const SINAR_KUALITAS = [10, 16, 24];
const [KIPAS, Y_SINAR, Y_SOROT] = [2.6, 1340, 1310];

const GELAP: Gradasi = ['rgba(10,0,20,0)', [0.55, 'rgba(10,0,20,.55)'], 'rgba(10,0,20,1)'];

function cahayaSisi(xSorot: number, rgb: string, rgbInti: string, sinar: string) {
  const sorot: Gradasi = [`rgba(${rgb},.1)`, [0.65, `rgba(${rgb},.42)`], `rgba(${rgb},0)`];
  return { xSorot, sorot, pijar: [`rgba(${rgbInti},.5)`, `rgba(${rgb},.32)`, `rgba(${rgb},0)`], sinar };
}

const CAHAYA = {
  naik: cahayaSisi(-30, '44,200,238', '255,201,60', '#C8F4FF'),
  turun: cahayaSisi(LEBAR + 30, '255,107,95', '178,102,255', '#FFD0F0'),
};

const pusat: PusatSplash = { x: 0, y: 0, r: 0, a: 0, sk: 1 };

function gambarGelap(ctx: Ctx, daftar: readonly KartuSplash[]) {
  let gelap = 0;
  for (const kartu of daftar) {
    // The strongest card decides and nothing is summed, so more cards do not blacken the stage:
    // full tiers 4 and 2 give 0.5, not 0.68.
    gelap = Math.max(gelap, tataSplash(kartu).a * CAHAYA_TIER[kartu.tier].gelap * (kartu.gratis ? 0.5 : 1));
  }
  if (gelap <= 0.01) return;
  masukKe(ctx, 0, 0, 1, gelap);
  ctx.fillStyle = gradienTegak(GELAP, Y_ATAS_SPLASH, TINGGI);
  isiPanggung(ctx, Y_ATAS_SPLASH);
  ctx.restore();
}

function gambarSorot(ctx: Ctx, { sisi, skalaTier }: KartuSplash, kuat: number, waktu: number) {
  const { xSorot, sorot, pijar } = CAHAYA[sisi];
  const dx = pusat.x - xSorot;
  const dy = pusat.y - Y_SOROT;
  const bukaan = 0.32 + 0.06 * Math.sin(6 * waktu);
  // The scale is the beam's length, so the path and its gradient can be laid out with radius 1.
  // The length is the distance to the card's centre plus an extra that carries the beam past the
  // hero.
  masukKe(ctx, xSorot, Y_SOROT, Math.hypot(dx, dy) + 340 * pusat.sk * skalaTier, kuat, Math.atan2(dy, dx));
  ctx.beginPath();
  ctx.moveTo(0, 0);
  ctx.arc(0, 0, 1, -bukaan, bukaan);
  isiJalur(ctx, gradienBulat(sorot));
  ctx.restore();

  masukKe(ctx, pusat.x, pusat.y - 20, pusat.r, kuat);
  jalurLingkaran(ctx, 0, 0, 1);
  isiJalur(ctx, gradienBulat(pijar));
  ctx.restore();
}

function gambarSinar(ctx: Ctx, { sisi, tier, skalaTier }: KartuSplash, kuat: number, waktu: number) {
  const { sinar, panjang } = CAHAYA_TIER[tier];
  const jumlah = Math.round(SINAR_KUALITAS[S.kualitas] * sinar);
  const dekat = 140 * pusat.sk * Math.max(0.6, skalaTier);
  const jauh = Math.max(220, Math.min(804, 3.2 * pusat.r));
  const { globalAlpha } = ctx;
  ctx.fillStyle = CAHAYA[sisi].sinar;
  for (let i = 0; i < jumlah; i++) {
    // Each ray takes the middle of its slice, with 0 pointing straight up: ten rays run from -1.17
    // to 1.17 radians.
    const sudut = KIPAS * ((i + 0.5) / jumlah - 0.5);
    const dx = Math.sin(sudut);
    const dy = -Math.cos(sudut);
    // The offset per ray keeps neighbours from rising together. When a ray wraps from 1 to 0 the
    // sine below is 0, so its jump back to the start is not seen.
    const lewat = (1.5 * waktu + 0.382 * i) % 1;
    const jarak = campur(dekat, jauh, lewat);
    const y = Y_SINAR + dy * jarak;
    ctx.globalAlpha = globalAlpha * kuat * Math.sin(Math.PI * lewat) * jepitSatu((y - Y_ATAS_SPLASH) / 120);
    ctx.beginPath();
    jalurGores(ctx, pusat.x + dx * jarak, y, -dx, -dy, (60 + 30 * (i % 4)) * panjang, 6 + 5 * (i % 3));
    ctx.fill();
  }
  ctx.globalAlpha = globalAlpha;
}

/** The dark band under the cards, and each card's beam, glow and rays by the share `bobot` gives it. */
export function gambarLatarSplash(
  ctx: Ctx,
  daftar: readonly KartuSplash[],
  bobot: (kartu: KartuSplash) => number,
  waktu: number,
) {
  // The darkness must come before 'lighter' is set, since a nearly black fill would add next to
  // nothing in that mode.
  gambarGelap(ctx, daftar);
  ctx.save();
  ctx.beginPath();
  ctx.rect(0, Y_ATAS_SPLASH, LEBAR, TINGGI + luberan.bawah - Y_ATAS_SPLASH);
  ctx.clip();
  ctx.globalCompositeOperation = 'lighter';
  for (const kartu of daftar) {
    // pusatSplash also fills `pusat` for the two calls below, so it must run first. A free tier 3
    // card at full opacity with a share of 0.62 gets 0.8 × 0.62 × 0.6, about 0.3.
    const kuat = pusatSplash(kartu, pusat).a * CAHAYA_TIER[kartu.tier].sorot * bobot(kartu) * (kartu.gratis ? 0.6 : 1);
    if (kuat < 0.02) continue;
    gambarSorot(ctx, kartu, kuat, waktu);
    gambarSinar(ctx, kartu, kuat, waktu);
  }
  ctx.restore();
}
