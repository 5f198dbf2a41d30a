/*
 * Plays the crocodile hindrance as a set of hooks: perbarui fires sounds, splashes and the
 * dancer's moves at set ages, while gambar draws the line, the count and the badge for the current
 * age. Positions begin as slots in hull coordinates and go through the boat's pose to become stage
 * points, so the line follows the hull. The dancer's leap is a function handed to her animation,
 * which asks it for an offset from the deck. slot, diPanggung and kaki are shared records, so a
 * result must be read out before the next call that fills the same one.
 */
import { EASING, jepitSatu } from '../../../../runtime/kanvas/easing';
import { campur } from '../../../../shared/kurva';
import { PUTARAN, taruhLomba, tulisTeksLomba } from '../../../mesin/kanvas';
import { bunyiLomba, type Titik } from '../../../mesin/pentas';
import { buihPacu3, cipratAirPacu3 } from '../../dunia/semburan';
import { gerakPenariPacu3, reaksiPenariPacu3 } from '../../jalur/kait';
import { poseJalurBaru, titikPadaPosePacu3 } from '../../jalur/pose';
import { titikJalur } from '../../jalur/titik';
import type { AksiTempel } from '../../keadaan';
import { PALET_PACU3 } from '../../palet';
import { gambarBingkaiAksiDiPacu3, titikBingkaiAksiPacu3 } from '../bingkai';
import { menurutGandaPacu3 } from '../konteks';
import { gambarSplashBuayaPacu3 } from '../splash/buaya';
import { gambarLencanaKaliPacu3, gambarRiak } from '../tanda';
import type { EntriAnimasiAksi, KonteksAksi, KonteksJalur } from '../tipe';
import { busur, ketukanBaruPacu3, sekaliPadaPacu3, tahapAksi, tiapSelaPacu3 } from '../waktu';

// Five crocodiles line up ahead of the bow. The mouse deer hops over their backs and counts; then they push.

const HITUNGAN = ['SATU!', 'DUA!', 'TIGA!', 'EMPAT!', 'LIMA!'];
const JUMLAH = HITUNGAN.length;
const TERJAUH = JUMLAH - 1;
const SELA_MUNCUL = 0.09;
/** Seconds: the first hop, from one to the next, in the air, and of the leap home. */
const LONCAT = { mulai: 0.6, sela: 0.42, melayang: 0.34, pulang: 0.5 };
/**
 * Five hops of 0.42 and 0.5 for the way home make 2.6 seconds. Started at 0.6 they end at 3.2, so
 * the push at 3 begins while she is still in the air.
 */
const LAMA_LONCATAN = JUMLAH * LONCAT.sela + LONCAT.pulang;
const MULAI_DORONG = 3;
const LAMA_MENYELAM = 0.9;

const slot = { x: 0, y: 0, skala: 1 };
const diPanggung = poseJalurBaru();

/** A crocodile's place in the hull's coordinates, counted from the bow. The record is reused. */
function slotDari(k: KonteksJalur, nomor: number) {
  const rapat = menurutGandaPacu3(k, 1, 0.72);
  slot.x = campur(titikJalur('hidung')[0], 330 - 36 * nomor, rapat);
  slot.y = (10 - 26 * nomor) * rapat;
  slot.skala = (0.95 - 0.07 * nomor) * rapat;
  return slot;
}

function tempatDari(k: KonteksJalur, nomor: number): Readonly<Titik> {
  const { x, y } = slotDari(k, nomor);
  return titikPadaPosePacu3(k.jalur, x, y, diPanggung);
}

/** The nearest one rears up, by the share `tegak`, until his snout is against the bow. */
function slotMendorong(k: KonteksJalur, tegak: number) {
  const hidung = titikJalur('hidung');
  const moncong = titikBingkaiAksiPacu3('buaya-dorong', 'moncong');
  // The values are copied out because slot is overwritten below; its scale stays as slotDari left
  // it.
  const { x, y, skala } = slotDari(k, 0);
  slot.x = campur(x, hidung[0] - 8 - skala * moncong.x + 2 * Math.sin(7 * k.t), tegak);
  slot.y = campur(y, 0.45 * (hidung[1] + titikJalur('dasarLuan')[1]) - skala * moncong.y, tegak);
  return slot;
}

/** The line at the age `umur`, and `pamit` seconds after it began to dive. */
function gambarBarisanBuayaPacu3(k: KonteksAksi, umur: number, pamit: number) {
  for (let nomor = TERJAUH; nomor >= 0; nomor--) {
    // outBack overshoots 1, which lifts a crocodile a little above his slot before he settles. The
    // alpha below is clamped for that reason.
    const muncul = EASING.outBack(tahapAksi(umur, SELA_MUNCUL * nomor, 0.28));
    const selam = tahapAksi(pamit, 0.08 * (TERJAUH - nomor), 0.4);
    if (muncul <= 0.01 || selam >= 1) continue;
    const tegak = nomor === 0 ? EASING.outCubic(tahapAksi(umur, MULAI_DORONG, 0.35)) : 0;
    const { x: xSlot, y: ySlot, skala } = tegak > 0 ? slotMendorong(k, tegak) : slotDari(k, nomor);
    const turun = 16 * (1 - muncul) + 1.4 * Math.sin(2.6 * k.t + 1.3 * nomor) + 14 * selam;
    const { x, y } = titikPadaPosePacu3(k.jalur, xSlot, ySlot + turun, diPanggung);
    k.ctx.globalAlpha = jepitSatu(1.5 * muncul) * (1 - selam) * (1 - k.keluar);
    gambarRiak(k.ctx, x + 4, y + 1, 52 * skala, 6 * skala, 0.6);
    gambarBingkaiAksiDiPacu3(k, tegak > 0.3 ? 'buaya-dorong' : 'buaya-apung', null, x, y, skala);
  }
}

const kaki: Titik = { x: 0, y: 0 };

/** Where the dancer's feet are on a back, from her place on the deck, which is the "back" -1. The record is reused. */
function pijakan(k: KonteksJalur, nomor: number): Readonly<Titik> {
  const dek = titikJalur('dekLuan');
  const punggung = titikBingkaiAksiPacu3('buaya-apung', 'punggung');
  const { x, y, skala } = slotDari(k, nomor);
  // The deck is the origin, so -1 gives zero and the slot worked out for it goes unused. The other
  // offsets are measured from dekLuan.
  kaki.x = nomor < 0 ? 0 : x + skala * punggung.x - dek[0];
  kaki.y = nomor < 0 ? 0 : y + skala * punggung.y + 1 - dek[1];
  return kaki;
}

/**
 * Returns a function from the share of the leaping, 0 to 1, to her offset, scale and turn. A share
 * of 0.5 is 1.3 seconds, so loncatan is 3: that hop began at 1.26 and takes her from back 2 to
 * back 3. The backs are looked up afresh on each call.
 */
function gerakLoncatBuayaPacu3(k: KonteksJalur) {
  const geser = { dx: 0, dy: 0, skala: 1, putar: 0 };
  return (bagian: number) => {
    const detik = bagian * LAMA_LONCATAN;
    const loncatan = Math.min(JUMLAH, Math.floor(detik / LONCAT.sela));
    const pulang = loncatan === JUMLAH;
    const tujuan = pulang ? -1 : loncatan;
    const maju = tahapAksi(detik, loncatan * LONCAT.sela, pulang ? LONCAT.pulang : LONCAT.melayang);
    // x and y must be taken out before the next call, since pijakan returns the same record both
    // times.
    const { x, y } = pijakan(k, loncatan - 1);
    const ke = pijakan(k, tujuan);
    geser.dx = campur(x, ke.x, maju);
    geser.dy = campur(y, ke.y, maju) - (pulang ? 64 : 34) * busur(maju);
    geser.skala = 1 - 0.06 * campur(loncatan, tujuan + 1, maju);
    geser.putar = pulang ? -PUTARAN * maju : 0;
    return geser;
  };
}

/** The last number that she has landed on stands above the far crocodile. */
function gambarHitungan(k: KonteksAksi) {
  const sejakPertama = k.umur - LONCAT.mulai - LONCAT.melayang;
  if (sejakPertama < 0) return;
  // Numbers change 0.42 seconds apart, so the first four are replaced before their 0.6 runs out.
  // The minimum holds the last one, which stays for 1.1 seconds.
  const nomor = Math.min(TERJAUH, Math.floor(sejakPertama / LONCAT.sela));
  const umur = sejakPertama - nomor * LONCAT.sela;
  const sisa = (nomor === TERJAUH ? 1.1 : 0.6) - umur;
  if (sisa <= 0) return;
  const { x, y } = tempatDari(k, TERJAUH);
  taruhLomba(k.ctx, x - 10, y - 92, EASING.outBack(tahapAksi(umur, 0, 0.15)) * (1 + 0.06 * nomor));
  k.ctx.globalAlpha = jepitSatu(sisa / 0.25);
  tulisTeksLomba(k.ctx, HITUNGAN[nomor], 0, 0, 40, PALET_PACU3.mundurTerang);
  k.ctx.restore();
}

function ciprat(k: KonteksJalur, nomor: number, tetes: number, kuat: number, dy = 0) {
  const { x, y } = tempatDari(k, nomor);
  cipratAirPacu3(k.pentas, x, y + dy, tetes, kuat);
}

function perbarui(rec: AksiTempel, k: KonteksAksi) {
  const { pentas } = k;
  for (let nomor = 0; nomor < JUMLAH; nomor++) {
    // The counting words double as once-only keys here, so they must differ from one another and
    // from the other keys in this method.
    if (sekaliPadaPacu3(rec, k, HITUNGAN[nomor], SELA_MUNCUL * nomor))
      ciprat(k, nomor, Math.round(3 * k.q) + 1, 0.6, 2);
  }
  if (sekaliPadaPacu3(rec, k, 'loncat', LONCAT.mulai)) {
    reaksiPenariPacu3(pentas, 'loncat', LAMA_LONCATAN);
    gerakPenariPacu3(pentas, LAMA_LONCATAN, gerakLoncatBuayaPacu3(k));
  }
  const mendarat = ketukanBaruPacu3(rec, k, LONCAT.sela, LONCAT.mulai + LONCAT.melayang);
  // Beats go on after the last landing; without the upper bound a sixth, at 3.04, would splash at
  // a back that does not exist.
  if (mendarat >= 0 && mendarat < JUMLAH) {
    bunyiLomba(pentas, 'lpTok', { kuat: 0.9, nada: 1 + 0.12 * mendarat });
    ciprat(k, mendarat, 2, 0.4);
  }
  if (sekaliPadaPacu3(rec, k, 'dorong', MULAI_DORONG)) bunyiLomba(pentas, 'lpBuk', { kuat: 1 });
  if (sekaliPadaPacu3(rec, k, 'tada', LONCAT.mulai + LAMA_LONCATAN)) reaksiPenariPacu3(pentas, 'tada', 0.7);
  if (k.umur > MULAI_DORONG && tiapSelaPacu3(rec, k, 'buih', 0.1)) {
    buihPacu3(pentas, k.jangkar('dasarLuan').x + 10, 674, 1, 1, 1.4);
  }
}

export const BUAYA: EntriAnimasiAksi = {
  jangkar: 'dasarLuan',
  lapis: 'belakang',
  kena: 'lpBuk',
  ukuran: 104,
  geser: [18, 14],
  goyang: 0.35,
  geserJalur: (_, { umur }) => campur(-40, -95, EASING.inOutSine(tahapAksi(umur, MULAI_DORONG, 2.4))),
  perbarui,
  gambar(rec, k) {
    gambarBarisanBuayaPacu3(k, k.umur, 0);
    gambarHitungan(k);
    const { x, y } = tempatDari(k, 0);
    gambarLencanaKaliPacu3(rec, k, x + 30, y - 40);
  },
  epilog: {
    dur: LAMA_MENYELAM,
    perbarui(rec, k) {
      if (sekaliPadaPacu3(rec, k, 'selam', 0.1)) ciprat(k, 2, Math.round(5 * k.q) + 1, 0.6);
    },
    // In the epilogue the age counts from its own start and serves as pamit. The infinite umur
    // puts the entrances and the rearing at their end, while the bobbing uses k.t and stays
    // finite.
    gambar: (_, k) => gambarBarisanBuayaPacu3(k, Number.POSITIVE_INFINITY, k.umur),
  },
  splash: gambarSplashBuayaPacu3,
};
