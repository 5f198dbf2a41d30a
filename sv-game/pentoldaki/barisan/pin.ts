/*
 * Collects the pins while figures are painted. The length of `daftar` picks the next record, so
 * the caller must empty it before each frame.
 */
import type { PinNama, TokohBarisan } from './tipe';

export type PapanPin = ReturnType<typeof buatPapanPin>;

/** The name pins of one frame, in records that are used again. */
export function buatPapanPin() {
  const simpanan: PinNama[] = [];
  const daftar: PinNama[] = [];

  function pasang({ nama, av, raja, mahkota, urutan }: TokohBarisan, sx: number, sy: number) {
    simpanan[daftar.length] ??= { nama, av, sx, sy, raja, mahkota, urut: urutan };
    const pin = simpanan[daftar.length];
    pin.nama = nama;
    pin.av = av;
    pin.sx = sx;
    pin.sy = sy;
    pin.raja = raja;
    // A king counts as crowned even when his own flag is false.
    pin.mahkota = raja || mahkota;
    pin.urut = urutan;
    daftar.push(pin);
  }

  return { daftar, pasang };
}
