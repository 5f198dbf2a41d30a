/*
 * Paints the covers that lie over the finished picture: the iris between rounds, the coloured
 * flash and the demo label. Each painter reads the shared state, and the iris and the flash return
 * early when there is nothing to show. None of them advances a timer, so how far the iris is shut
 * follows from `S.rayakan`, `S.now` and `S.irisBuka` alone.
 */
import { campur, halusSatu } from '../../runtime/kanvas/easing';
import { isiPanggung, luberan } from '../../runtime/kanvas/panggung';
import { PALET } from '../gaya';
import { titikBadanLayar } from '../kamera/layar';
import { keadaanTangga as S } from '../keadaan';
import { type Ctx, garisi, jalurLingkaran, SEPUTARAN } from '../seni/kanvas';
import { ALPHA_KILAT_ATAS, LEBAR, TINGGI, Y_BATAS_BAWAH } from '../tetapan';

// What is laid over the whole picture.

const LAMA_TUTUP = 0.38;
const LAMA_BUKA = 0.55;

/** 0 is open and 1 shut: it closes as the result's pause ends, and opens on the new round. */
function tutupIris(): number {
  // With 0.19 left of the pause this gives 0.5. At exactly 0 it falls back to 0, so `S.irisBuka`
  // has to be set by then to keep the iris shut.
  const menutup = S.rayakan > 0 && S.rayakan < LAMA_TUTUP ? 1 - S.rayakan / LAMA_TUTUP : 0;
  // Long after the opening the second term is far below zero; `menutup`, which is at least 0,
  // keeps the result from going negative.
  return Math.max(menutup, 1 - (S.now - S.irisBuka) / LAMA_BUKA);
}

export function gambarIris(ctx: Ctx) {
  const tutup = tutupIris();
  if (tutup <= 0.002) return;
  const { x, y } = titikBadanLayar();
  const bawah = TINGGI + luberan.bawah;
  // The distance to the farthest corner. The extra 20 keeps the gold ring, which reaches 10 beyond
  // the hole, out of the picture while the iris is nearly open.
  const terjauh = Math.hypot(Math.max(x, LEBAR - x), Math.max(y + luberan.atas, bawah - y)) + 20;
  const jari = terjauh * (1 - halusSatu(tutup));
  const berlubang = jari > 0.5;
  ctx.beginPath();
  ctx.rect(-10, -luberan.atas - 10, LEBAR + 20, bawah + luberan.atas + 20);
  if (berlubang) {
    // Starts a new subpath on the circle; without it `arc` would draw a line from the rectangle's
    // corner. The even-odd fill then leaves the circle open.
    ctx.moveTo(x + jari, y);
    ctx.arc(x, y, jari, 0, SEPUTARAN);
  }
  ctx.fillStyle = PALET.svGelap;
  ctx.fill('evenodd');
  if (!berlubang) return;
  jalurLingkaran(ctx, x, y, jari + 5);
  garisi(ctx, 10, PALET.emas);
}

const PITA_KILAT = 4;
const TINGGI_PITA_KILAT = 12;

function isiPita(ctx: Ctx, alfa: number, atas?: number, bawah?: number) {
  ctx.globalAlpha = alfa;
  isiPanggung(ctx, atas, bawah);
}

/** A flash of the bottom band fades out upwards in a few steps, so that the host stays in view. */
export function gambarKilat(ctx: Ctx) {
  if (S.kilat <= 0.01) return;
  const kuat = Math.min(0.85, S.kilat);
  const batas = S.kilatBawah ? TINGGI * Y_BATAS_BAWAH : undefined;
  ctx.fillStyle = S.kilatWarna;
  if (batas !== undefined) {
    // As the flash dies down, the upper part must not stay stronger than the flash itself.
    const lemah = Math.min(ALPHA_KILAT_ATAS, kuat);
    const awal = batas - PITA_KILAT * TINGGI_PITA_KILAT;
    isiPita(ctx, lemah, undefined, awal);
    for (let i = 0; i < PITA_KILAT; i++) {
      const atas = awal + i * TINGGI_PITA_KILAT;
      // Each strip takes the strength at its middle: 1/8, 3/8, 5/8 and 7/8 of the way from `lemah`
      // to `kuat`.
      isiPita(ctx, campur(lemah, kuat, (i + 0.5) / PITA_KILAT), atas, atas + TINGGI_PITA_KILAT);
    }
  }
  isiPita(ctx, kuat, batas);
  ctx.globalAlpha = 1;
}

export function gambarLabelDemo(ctx: Ctx) {
  const y = 0.13 * TINGGI;
  ctx.save();
  ctx.globalAlpha = 0.85;
  ctx.fillStyle = 'rgba(27,16,48,.75)';
  ctx.fillRect(LEBAR / 2 - 50, y - 16, 100, 32);
  ctx.fillStyle = '#FFE27A';
  ctx.font = '900 22px "Segoe UI",system-ui,sans-serif';
  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
  ctx.fillText('DEMO', LEBAR / 2, y + 1);
  ctx.restore();
}
