/*
 * Draws a flapping bird on the stern post, with a flock behind it that grows with the count of
 * running streams. It is drawing alone: poses follow from time, age and `keluar`, and the entry
 * has no step of its own. `gambar` paints the flock first, then the wind lines, the lead bird and
 * the badge, so the lead stays in front.
 */
import { EASING } from '../../../../runtime/kanvas/easing';
import { jalurGaris } from '../../../../runtime/kanvas/jalur';
import { campur } from '../../../../shared/kurva';
import { isiGarisLomba } from '../../../mesin/kanvas';
import type { AksiTempel } from '../../keadaan';
import { PALET_PACU3 } from '../../palet';
import { gambarBingkaiAksiDiPacu3 } from '../bingkai';
import { jumlahArusAksiPacu3, sisaArusAksiPacu3 } from '../konteks';
import { gambarLencanaKaliPacu3 } from '../tanda';
import type { EntriAnimasiAksi, KonteksAksi } from '../tipe';
import { busur, ganjil, tahapAksi } from '../waktu';

// Hanging parrots land on the stern post and flap like a propeller until they tire.

const JANGKAR = 'puncakBuritan';
/**
 * The lead bird is counted, so the flock adds up to eight.
 */
const BURUNG_MAKS = 9;
/** Seconds before its streams end at which the bird gives up. */
const SISA_CAPEK = 0.3;

const kepak = (t: number, fase = 0) => (ganjil(14 * t + fase) ? 'serindit-kepak-b' : 'serindit-kepak-a');

/** The further birds fly in a wedge, in turn above and below its line. */
function gambarKawanan(k: KonteksAksi, jumlah: number) {
  const tiang = k.jangkar(JANGKAR);
  for (let i = jumlah - 1; i >= 1; i--) {
    // Birds 1 and 2 share row 1, birds 3 and 4 row 2, up to row 4 for bird 8. Bird 3 sits 18 above
    // the wedge's line and bird 4 sits 20 below it.
    const baris = Math.ceil(i / 2);
    // Each bird sets out 0.05 s after the one before, so the eighth starts at 0.4 s and is in
    // place at 0.7 s.
    const masuk = EASING.outCubic(tahapAksi(k.umur, 0.05 * i, 0.3));
    const x = tiang.x + 46 - 16 * baris - 140 * (1 - masuk) - 60 * k.keluar;
    const y = tiang.y + 4 + (ganjil(i) ? -9 : 10) * baris + 2 * Math.sin(5 * k.t + i);
    k.ctx.globalAlpha = (1 - k.keluar) * masuk;
    gambarBingkaiAksiDiPacu3(k, kepak(k.t, 0.37 * i), 'kaki', x, y, 0.92 - 0.06 * baris);
  }
}

function gambarAngin({ ctx, t }: KonteksAksi, x: number, y: number) {
  ctx.globalAlpha = 0.7;
  for (let i = 0; i < 3; i++) {
    // The remainder sends each line back to its start after a run of 34; the 11 per line keeps the
    // three apart.
    const ujung = x - 22 - ((140 * t + 11 * i) % 34);
    jalurGaris(ctx, ujung, y - 24 + 8 * i, ujung - 12, y - 24 + 8 * i);
    isiGarisLomba(ctx, null, 2.5, PALET_PACU3.putih);
  }
}

function gambar(rec: AksiTempel, k: KonteksAksi) {
  const { ctx, keluar, t } = k;
  const { x, y, rot } = k.jangkar(JANGKAR);
  const sisa = sisaArusAksiPacu3(rec, k);
  // A remaining time of 0 does not count as tired by itself; then `rec.akhir` decides. A tired
  // bird stops flapping and loses its wind lines.
  const capek = rec.akhir !== null || (sisa > 0 && sisa < SISA_CAPEK);
  gambarKawanan(k, Math.min(BURUNG_MAKS, jumlahArusAksiPacu3(rec, k)));
  if (!capek) gambarAngin(k, x, y);
  ctx.globalAlpha = 1 - keluar;
  if (capek) gambarBingkaiAksiDiPacu3(k, 'serindit-capek', 'kaki', x - 40 * keluar, y - 18 * busur(keluar), 1, rot);
  else gambarBingkaiAksiDiPacu3(k, kepak(t), 'kaki', x, y, 1, rot + 0.04 * Math.sin(28 * t));
  gambarLencanaKaliPacu3(rec, k, x + 26, y - 52);
}

export const SERINDIT: EntriAnimasiAksi = {
  jangkar: JANGKAR,
  lapis: 'depan',
  kena: 'lpCuit',
  ukuran: 46,
  geser: [0, -10],
  gambar,
  proyektil(k, maju) {
    const tiang = k.jangkar(JANGKAR);
    const x = campur(-50, tiang.x, EASING.outCubic(maju));
    // The bird grows from 0.8 to 1 on the way, so its size does not jump when `gambar` takes over.
    gambarBingkaiAksiDiPacu3(k, kepak(k.t), 'kaki', x, tiang.y - 110 * (1 - maju) - 40 * busur(maju), 0.8 + 0.2 * maju);
  },
};
