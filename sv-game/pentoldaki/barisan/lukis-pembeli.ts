/*
 * Paints one buyer and hangs a name pin over the leading ranks. His place is the eased one from
 * his team, plus a shift and a lift that depend on whether the round is still open. The shared
 * `sifat` record is refilled for each buyer before he is drawn.
 */
import { BARISAN_PENTOLDAKI, type KeadaanPentoldaki } from '../inti';
import { GAMBAR_TOKOH_PENTOLDAKI, PENEMPATAN_PENTOLDAKI, type SifatPembeli, tinggiLabelPembeli } from '../tokoh';
import { LEWAT_GERBANG, TEMPAT_NYEBUR, tenggelam } from './akhir';
import type { PapanPin } from './pin';
import type { AdeganBarisan, TokohBarisan } from './tipe';

const UKURAN_PEMBELI = 0.95;
/** The best three wear a pin, each this many metres above the one before. */
const JUMLAH_PIN = 3;
const TINGKAT_PIN = 0.42;
/** Metres from a buyer's head to his pin. The seller is taller, and a long name reaches over to his face. */
const ANGKAT_PIN = 0.55;

const sifat: SifatPembeli = {};

/** The seller's last jumps run back through the crowd. */
function ikutLompat({ host, now }: KeadaanPentoldaki, tokoh: TokohBarisan): number {
  const { tunda, lompatLama, lompatTinggi } = BARISAN_PENTOLDAKI;
  let tinggi = 0;
  for (const mulai of host.lompatT0) {
    // Place 0 jumps one `tunda` after the seller, place 1 two. The parabola peaks at `u` 0.5 and
    // is negative outside 0 to 1, so jumps that are over or still to come lose to the 0 in
    // `tinggi`.
    const u = (now - mulai - (tokoh.i + 1) * tunda) / lompatLama;
    tinggi = Math.max(tinggi, 4 * u * (1 - u) * lompatTinggi);
  }
  return tinggi;
}

function geserPembeli({ S, akhir }: AdeganBarisan, { urutan }: TokohBarisan): number {
  if (!akhir) return 0;
  // After a loss the ranks spread out: rank 2 covers 0.92 of the cart's way, rank 4 1.04.
  return akhir.u * (akhir.maju ? LEWAT_GERBANG : (TEMPAT_NYEBUR - S.pos) * (0.8 + 0.06 * (urutan % 5)));
}

function angkatPembeli({ S, akhir, tv }: AdeganBarisan, tokoh: TokohBarisan): number {
  if (!akhir) return ikutLompat(S, tokoh);
  return akhir.maju && akhir.brak ? 0.45 * Math.abs(Math.sin(7 * tv + 0.7 * tokoh.urutan)) : -0.4 * tenggelam(akhir);
}

function condong({ adu, laju }: KeadaanPentoldaki): number {
  if (adu.on) return 0.48;
  return laju.maju > 0 ? 0.38 : 0.25;
}

export function gambarPembeli(adegan: AdeganBarisan, tokoh: TokohBarisan, pin: PapanPin) {
  const { ctx, kamera, dunia, S, meter, tebal, akhir } = adegan;
  const x = S.pos + tokoh.ox + geserPembeli(adegan, tokoh);
  const layarX = kamera.keX(x);
  const layarY = kamera.keY(dunia.tinggiTanah(x) + tokoh.oy + angkatPembeli(adegan, tokoh));
  const besar = meter * (0.3 + 0.7 * tokoh.muncul);
  const ukuran = UKURAN_PEMBELI * besar;
  sifat.s = besar;
  sifat.kaos = tokoh.kaos;
  sifat.rambut = tokoh.rambut;
  sifat.kulit = tokoh.kulit;
  sifat.desain = tokoh.desain;
  sifat.fase = tokoh.fase;
  sifat.sorak = akhir?.brak && akhir.maju;
  sifat.kaget = akhir?.maju === false;
  sifat.condong = sifat.sorak ? 0.05 : condong(S);
  // Only the body is skipped off screen; the pin is still placed.
  if (kamera.tampak(layarX, besar)) GAMBAR_TOKOH_PENTOLDAKI.pembeli(ctx, layarX, layarY, ukuran, tebal, sifat);

  if (tokoh.urutan >= JUMLAH_PIN) return;
  const puncak = PENEMPATAN_PENTOLDAKI.seni ? tinggiLabelPembeli(tokoh.desain, besar) - 0.08 * meter : -1.42 * ukuran;
  // Canvas y grows downwards, so subtracting lifts: rank 0 gets 0.55 m above `puncak`, rank 2 1.39
  // m.
  pin.pasang(tokoh, layarX, layarY + puncak - (ANGKAT_PIN + TINGKAT_PIN * tokoh.urutan) * meter);
}
