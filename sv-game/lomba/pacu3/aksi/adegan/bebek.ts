import { EASING, jepitSatu } from '../../../../runtime/kanvas/easing';
import { campur } from '../../../../shared/kurva';
import { bunyiLomba, type Titik } from '../../../mesin/pentas';
import { DETIK_LANGKAH_LOMBA } from '../../../mesin/tetapan';
import { poseAksiPendayungPacu3, reaksiPenariPacu3 } from '../../jalur/kait';
import type { AksiTempel } from '../../keadaan';
import { PALET_PACU3 } from '../../palet';
import { gambarBingkaiAksiDiPacu3, titikBingkaiAksiPacu3 } from '../bingkai';
import { jumlahArusAksiPacu3 } from '../konteks';
import { gambarLencanaKaliPacu3, gambarRiak, teriakAksiPacu3 } from '../tanda';
import type { EntriAnimasiAksi, KonteksAksi, KonteksJalur } from '../tipe';
import { ganjil, ketukanBaruPacu3, sekaliPadaPacu3, tiapSelaPacu3 } from '../waktu';

// A mother duck holds the bow while her ducklings cross, and the crew politely backs water.

const JANGKAR = 'dasarLuan';
const SKALA_INDUK = 1.15;
/** From this many gifts on the crossing is jammed. */
const JUMLAH_MACET = 10;
const JALAN = ['anak-bebek-1', 'anak-bebek-2', 'anak-bebek-3'] as const;
const SELA_WEK = 1.1;

const tempat: Titik = { x: 0, y: 0 };

/** She stands with the tip of her wing on the foot of the bow. */
function tempatInduk(k: KonteksJalur): Readonly<Titik> {
  const luan = k.jangkar(JANGKAR);
  const sayap = titikBingkaiAksiPacu3('induk-bebek', 'sayap');
  tempat.x = luan.x - SKALA_INDUK * sayap.x;
  tempat.y = luan.y - SKALA_INDUK * sayap.y;
  return tempat;
}

/** `maju` is its way across, from the near side to the far one. */
function gambarAnak(k: KonteksAksi, nomor: number, maju: number, berenang: boolean) {
  const alfa = (1 - k.keluar) * jepitSatu(maju / 0.08) * jepitSatu((1 - maju) / 0.14) * k.u;
  if (alfa <= 0.02) return;
  const x = k.jangkar('hidung').x + campur(112, 22, maju);
  const y = campur(704, 640, maju);
  const skala = campur(0.95, 0.72, maju);
  const bingkai = berenang ? 'anak-bebek-renang' : JALAN[(Math.floor(8 * k.t) + nomor) % JALAN.length];
  k.ctx.globalAlpha = alfa;
  gambarRiak(k.ctx, x, y, 13 * skala, 3.5 * skala, 0.55);
  gambarBingkaiAksiDiPacu3(k, bingkai, null, x, y - 2 * Math.abs(Math.sin(9 * k.t + nomor)), skala);
}

function gambarBarisan(rec: AksiTempel, k: KonteksAksi) {
  const gift = jumlahArusAksiPacu3(rec, k);
  const macet = gift >= JUMLAH_MACET;
  const jumlah = macet ? Math.min(12, 4 + Math.floor(gift / 2)) : Math.min(6, 2 + gift);
  // They are evenly spaced, so the one that has come least far is known, and the far ones can be drawn first.
  const langkah = jumlah * (rec.data.maju % 1);
  for (let urutan = jumlah - 1; urutan >= 0; urutan--) {
    const nomor = (urutan - Math.floor(langkah) + jumlah) % jumlah;
    gambarAnak(k, nomor, (urutan + (langkah % 1)) / jumlah, macet && ganjil(nomor));
  }
}

function gambar(rec: AksiTempel, k: KonteksAksi) {
  gambarBarisan(rec, k);
  const tempat = tempatInduk(k);
  const x = tempat.x + 60 * k.keluar;
  k.ctx.globalAlpha = 1 - k.keluar;
  gambarRiak(k.ctx, x, tempat.y, 24, 5, 0.55);
  gambarBingkaiAksiDiPacu3(k, 'induk-bebek', null, x, tempat.y + 1.2 * Math.sin(3 * k.t), SKALA_INDUK);
  gambarLencanaKaliPacu3(rec, k, x + 6, tempat.y - 78);
}

function perbarui(rec: AksiTempel, k: KonteksAksi) {
  const { pentas } = k;
  const macet = jumlahArusAksiPacu3(rec, k) >= JUMLAH_MACET;
  // The way is summed, so that a change of pace does not throw the line back and forth.
  rec.data.maju += DETIK_LANGKAH_LOMBA * (macet ? 0.16 + 0.08 * Math.max(0, Math.sin(2.2 * k.t)) : 0.3);
  if (tiapSelaPacu3(rec, k, 'mundur', 0.7)) {
    poseAksiPendayungPacu3(pentas, 'kayuh', 0.8, { mundur: true });
    if (!pentas.keadaan.adu.on) reaksiPenariPacu3(pentas, 'stop', 0.8);
  }
  if (macet && sekaliPadaPacu3(rec, k, 'macet', k.umur)) {
    teriakAksiPacu3(k, Math.min(630, k.jangkar('hidung').x + 40), 578, 'MACET!', PALET_PACU3.mundurTerang, 46);
    bunyiLomba(pentas, 'lpWek', { kuat: 1 });
  }
  if (ketukanBaruPacu3(rec, k, SELA_WEK, SELA_WEK) >= 0) bunyiLomba(pentas, 'lpWek', { kuat: 0.55 });
}

export const BEBEK: EntriAnimasiAksi = {
  jangkar: JANGKAR,
  lapis: 'depan',
  kena: 'lpWek',
  ukuran: 58,
  geser: [34, 0],
  reaksi: 'stop',
  geserJalur: () => -70,
  perbarui,
  gambar,
  proyektil(k, maju) {
    const tujuan = tempatInduk(k);
    const x = campur(770, tujuan.x, EASING.outCubic(maju));
    gambarBingkaiAksiDiPacu3(k, 'induk-bebek', null, x, tujuan.y + 2 * Math.sin(20 * maju), SKALA_INDUK);
  },
};
