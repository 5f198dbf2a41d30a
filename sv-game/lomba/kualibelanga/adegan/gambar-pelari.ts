import { jepitSatu } from '../../../runtime/kanvas/easing';
import { sedangLomba } from '../../mesin/inti';
import { type Ctx, gambarElipsLomba, isiGarisLomba, jalurElipsLomba, taruhLomba } from '../../mesin/kanvas';
import { presetKualitasLomba } from '../../mesin/pentas';
import { TOLERANSI } from '../../mesin/tetapan';
import type { KeadaanKualibelanga, PoseKuali } from '../keadaan';
import { PALET_KUALIBELANGA as PALET } from '../palet';
import type { PentasKualibelanga } from '../pentas';
import {
  DURASI_LONCAT_LOMBA,
  JENDELA_MULUS_LOMBA,
  SKALA_SAINGAN_LOMBA,
  X_PELARI_LOMBA,
  Y_TANAH_PELARI_LOMBA,
  Y_TANAH_SAINGAN_LOMBA,
} from '../tetapan';
import * as Tokoh from '../tokoh';
import { gayaDibawaLomba, jangkarPelariLomba } from './pelari';
import { gambarTempelKualibelanga } from './tempel';

// The two runners on the track.

/** The rival's hops per second and their height. */
const LONCAT_SAINGAN = { laju: 2.3, tinggi: 24 };
/** The landing ring's radius at the landing, and the seconds for which it stays. */
const CINCIN = { r: 34, tinggal: 0.12 };
/** The opacity of each ghost of a warp, and how far they are apart. */
const ALFA_BAYANG_WARP = [0.25, 0.12];
const JARAK_BAYANG_WARP = 18;
/** Half the hero's height. */
const TENGAH_PELARI = 105;

const KARUNG_KUALI: Tokoh.PoseKarung = { pita: PALET.kuali };
const pelari: Tokoh.PosePelari = { pita: PALET.kuali };
const saingan: Tokoh.PoseSaingan = { pita: PALET.belanga };

function gambarBayangan(ctx: Ctx, x: number, tanah: number, r: number, warna: string) {
  gambarElipsLomba(ctx, x, tanah + 3, r, r / 5, warna);
}

function karungSaingan(tinggi: number, fase: number): Tokoh.BentukKarung {
  if (tinggi < 2.5) return 'mampat';
  if (fase < 0.22) return 'tinggi';
  return fase < 0.6 ? 'regang' : 'tegak';
}

export function gambarSainganDiLintasanKualibelanga(pentas: PentasKualibelanga) {
  const { ctx } = pentas.konteks;
  const { belanga, now } = pentas.keadaan;
  const x = pentas.xSaingan();
  const fase = (LONCAT_SAINGAN.laju * belanga.hopT) % 1;
  const tinggi = LONCAT_SAINGAN.tinggi * Math.sin(Math.PI * fase);
  const pamer = belanga.ekspresiNow === 'pamer';
  saingan.t = now;
  saingan.keadaan = karungSaingan(tinggi, fase);
  saingan.ekspresi = belanga.ekspresiNow;
  saingan.angkatSutil = pamer ? 1 : 0;
  saingan.lap = pamer ? 1 : 0;
  saingan.kilau = pamer;
  gambarBayangan(ctx, x, Y_TANAH_SAINGAN_LOMBA, 66 * SKALA_SAINGAN_LOMBA * (1 - tinggi / 90), 'rgba(26,14,10,.32)');
  taruhLomba(ctx, x, Y_TANAH_SAINGAN_LOMBA - SKALA_SAINGAN_LOMBA * tinggi, SKALA_SAINGAN_LOMBA);
  Tokoh.gambarSainganKualibelanga(ctx, saingan);
  ctx.restore();
}

/** Seconds until he lands, 0 just after he has; null when there is no landing to cue. */
function menujuMendarat(keadaan: KeadaanKualibelanga): number | null {
  const { host, vis, now } = keadaan;
  if (!sedangLomba(keadaan) || gayaDibawaLomba(vis.gaya)) return null;
  if (host.hop) return host.hop.mendarat - now;
  return host.mulaiTerakhir !== null && now - host.mendaratTerakhir <= CINCIN.tinggal ? 0 : null;
}

/** The streamer's cue: a ring that closes on the landing, and is gold while a press would be smooth. */
function gambarCincinMendaratKualibelanga({ keadaan, konteks: { ctx } }: PentasKualibelanga, x: number, y: number) {
  const sisa = menujuMendarat(keadaan);
  if (sisa === null) return;
  const r = CINCIN.r + 52 * jepitSatu(sisa / DURASI_LONCAT_LOMBA);
  const emas = sisa <= JENDELA_MULUS_LOMBA + TOLERANSI;
  ctx.save();
  ctx.globalAlpha *= emas ? 0.95 : 0.55;
  jalurElipsLomba(ctx, x, y + 2, r, 0.26 * r);
  isiGarisLomba(ctx, null, emas ? 6 : 4, emas ? PALET.emas : PALET.kapur);
  if (emas) {
    jalurElipsLomba(ctx, x, y + 2, CINCIN.r, 9);
    isiGarisLomba(ctx, null, 3, PALET.putih);
  }
  ctx.restore();
}

/** Saves the context and gives it the hero's lean and squash. The sprite art bends by its sack states and needs less. */
function taruhPelari(ctx: Ctx, x: number, y: number, { gaya, rot, sx, sy, mampat }: PoseKuali) {
  const lentur = Tokoh.adaSeniKualibelanga('kuali-rig') ? 0.3 : 1;
  // He leans about his feet, but tumbles about his middle: else his head would swing through the ground.
  const poros = gaya === 'lempar' ? TENGAH_PELARI : 0;
  taruhLomba(ctx, x, y - poros, 1, rot);
  ctx.translate(0, poros);
  ctx.scale(
    (1 + (sx - 1) * lentur) * (1 + 0.1 * lentur * mampat),
    (1 + (sy - 1) * lentur) * (1 - 0.14 * lentur * mampat),
  );
}

function gambarBayangWarp(ctx: Ctx, x: number, y: number, { vis, warp, net }: KeadaanKualibelanga) {
  for (let i = 0; i < ALFA_BAYANG_WARP.length; i++) {
    taruhPelari(ctx, x + (net >= 0 ? -1 : 1) * JARAK_BAYANG_WARP * (i + 1), y, vis);
    ctx.globalAlpha *= ALFA_BAYANG_WARP[i] * warp;
    Tokoh.gambarKarungKualibelanga(ctx, KARUNG_KUALI);
    ctx.restore();
  }
}

function posePelari(keadaan: KeadaanKualibelanga): Tokoh.PosePelari {
  const { vis } = keadaan;
  pelari.t = keadaan.now;
  pelari.ekspresi = vis.ekspresi;
  pelari.tangan = vis.tangan;
  pelari.pegang = vis.pegang;
  pelari.merah = vis.merah;
  pelari.keringat = vis.keringat;
  pelari.kibar = sedangLomba(keadaan) ? 1 : 0.4;
  pelari.keadaan = vis.karung;
  pelari.tutupNaik = vis.tutupNaik;
  return pelari;
}

/** The hero with his shadow, his cue and the props that stick to him. */
export function gambarPelariDiLintasanKualibelanga(pentas: PentasKualibelanga) {
  const { ctx } = pentas.konteks;
  const { keadaan } = pentas;
  const { vis } = keadaan;
  const jangkar = jangkarPelariLomba(pentas);
  const { x, y } = jangkar;
  const dekatTanah = 1 - Math.min(1, (vis.y + vis.angkat) / 260);
  gambarBayangan(ctx, x, Y_TANAH_PELARI_LOMBA, 70 * (0.6 + 0.4 * dekatTanah), 'rgba(26,14,10,.35)');
  gambarCincinMendaratKualibelanga(pentas, X_PELARI_LOMBA, Y_TANAH_PELARI_LOMBA);
  gambarTempelKualibelanga(pentas, 'tanah', jangkar);
  gambarTempelKualibelanga(pentas, 'belakang', jangkar);
  if (keadaan.warp > 0.05 && presetKualitasLomba(pentas).bayangWarp) gambarBayangWarp(ctx, x, y, keadaan);
  taruhPelari(ctx, x, y, vis);
  Tokoh.gambarPelariKualibelanga(ctx, posePelari(keadaan));
  ctx.restore();
  gambarTempelKualibelanga(pentas, 'bawah', jangkar);
  gambarTempelKualibelanga(pentas, 'depan', jangkar);
}
