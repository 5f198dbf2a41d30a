/*
 * Paints the gift actions of one frame, reading the state in `keadaan`: the scenes of a layer, the
 * throws in flight, and the big card pictures. Scenes, throws and splashes look up their entry in
 * ANIMASI_AKSI_PACU3 by `akey` and run its hook through `lukis`. A false answer from there,
 * whether the hook is missing, fails or declines, leads to the fallback picture.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
import type { LetakKartu } from '../../mesin/kartu/gerak';
import type { KartuGiftLomba } from '../../mesin/pentas';
import type { AksiTempel } from '../keadaan';
import type { PentasPacu3 } from '../pentas';
import { ANIMASI_AKSI_PACU3 } from './adegan';
import { gambarAduPacu3 } from './adu';
import { gambarLemparanBawaanPacu3, gambarStikerAksiPacu3 } from './cadangan';
import { panggilKait } from './jaga';
import { konteksAksiPacu3, konteksJalurPacu3 } from './konteks';
import { gambarSplashAksiPacu3 } from './splash/gambar';
import type { LapisAksi } from './tipe';

// The passes of a frame. Where a hook does not draw, a plain picture stands in.

/** Calls a drawing hook in a saved context. */
function lukis<A, B, C>(
  { konteks: { ctx } }: PentasPacu3,
  kait: ((a: A, b: B, c: C) => unknown) | undefined,
  a: A,
  b: B,
  c: C,
) {
  // A hook may leave the transform or alpha changed. panggilKait catches what it throws, so the
  // restore is reached then too.
  ctx.save();
  const tergambar = panggilKait(kait, a, b, c);
  ctx.restore();
  return tergambar;
}

function gambarAdegan(pentas: PentasPacu3, rec: AksiTempel) {
  const entri = ANIMASI_AKSI_PACU3[rec.akey];
  // Once the main record is leaving, the epilogue under its own key takes over the picture;
  // drawing both would show the action twice.
  if (entri.epilog && !rec.epilog && rec.akhir !== null) return;
  const k = konteksAksiPacu3(pentas, rec);
  const gambar = rec.epilog ? entri.epilog?.gambar : entri.gambar;
  if (!lukis(pentas, gambar, rec, k, undefined)) lukis(pentas, gambarStikerAksiPacu3, entri, rec, k);
}

export function gambarLapisAksiPacu3(pentas: PentasPacu3, lapis: LapisAksi) {
  const { tempel, adu } = pentas.keadaan;
  for (const kunci in tempel) {
    const rec = tempel[kunci];
    if (rec && ANIMASI_AKSI_PACU3[rec.akey].lapis === lapis) gambarAdegan(pentas, rec);
  }
  // The duel comes after the loop, so it lies over the scenes of this layer.
  if (lapis === 'atas' && adu.on) lukis(pentas, gambarAduPacu3, konteksJalurPacu3(pentas), undefined, undefined);
}

export function gambarProyektilAksiPacu3(pentas: PentasPacu3) {
  const k = konteksJalurPacu3(pentas);
  for (const benda of pentas.keadaan.proyektil) {
    const entri = ANIMASI_AKSI_PACU3[benda.akey];
    // A throw at 0.6 of a 0.8 flight gives 0.75; past its end it stays at 1.
    const maju = jepitSatu(benda.t / benda.dur);
    if (entri.proyektil && !lukis(pentas, entri.proyektil, k, maju, benda))
      gambarLemparanBawaanPacu3(entri, k, maju, benda);
  }
}

/** A big splash with its foot at `letak`: the picture, its water band, and whatever its action adds. */
export function gambarSplashKartuPacu3(pentas: PentasPacu3, kartu: KartuGiftLomba, letak: Readonly<LetakKartu>) {
  if (!lukis(pentas, ANIMASI_AKSI_PACU3[kartu.akey].splash, pentas, kartu, letak))
    gambarSplashAksiPacu3(pentas, kartu, letak);
}
