/*
 * Draws a team's boat with its hull, rowers and dancer, and the action scenes around it. The hull
 * is painted in layers in the boat's own scaled and tilted space: the rowers' bodies go between
 * its inside and its outside, and their blades follow in a second pass that is cut off at the
 * water. Both boats and all seats share the pose records at the top, so these have to be refilled
 * right before each drawing call.
 */
import { TINGKAT_SPLASH } from '../../../../shared/dua-kubu';
import type { Tim } from '../../../../shared/tim';
import { sedangJeda } from '../../../dua-kubu/inti/keadaan';
import { type Ctx, taruhLomba } from '../../../mesin/kanvas';
import { JUMLAH_KURSI_PACU3 as KURSI, lenturJalur, titikJalur, titikKursi } from '../../jalur/titik';
import type { NamaPosePenari, PoseLambung, PosePendayung } from '../../seni/daftar';
import { gambarLambungPacu3, gambarPenariPacu3, gambarPendayungPacu3 } from '../../tokoh';
import type { AnimasiAksiDuaKubuPacu3 as Animasi } from '../aksi';
import type { KonteksDuaKubuPacu3 as Konteks } from '../konteks';
import { miringPerahu, SKALA_PERAHU, yPerahu } from '../lajur';

const KULIT = ['#C68E5E', '#B07A4E', '#D9A574', '#A86F45'];
const TARIAN: readonly NamaPosePenari[] = ['zapin-1', 'zapin-2', 'zapin-lompat', 'zapin-mundur'];
/** Seconds for which the dancer jumps after a release. */
const LAMA_LOMPAT = 0.9;

const lambung: Required<PoseLambung> = { tim: 'maju', lapis: 'dalam', lentur: 0, t: 0, laju: 0 };
const pendayung: PosePendayung = { bagian: 'badan', u: 0 };
const penari: { pose: NamaPosePenari; t: number } = { pose: 'hormat', t: 0 };

/**
 * The order of the checks is their priority: the result during a break, the pose an action asks
 * for, being held, a fresh release, a clash, a big action, and last the dance. A break without a
 * winner gives 'hormat' to both teams.
 */
function poseKancilDuaKubuPacu3({ I, S, A, V }: Konteks, K: Animasi, tim: Tim): NamaPosePenari {
  if (sedangJeda(S)) {
    if (!S.hasil?.menang) return 'hormat';
    return S.hasil.menang === tim ? 'tada' : 'runduk';
  }
  const khusus = K.poseKancil(tim);
  if (khusus) return khusus;
  if (I.ditahan(tim)) return 'kaget';
  for (const lepas of A.lepas) if (lepas.tim === tim && A.umur(lepas) < LAMA_LOMPAT) return 'zapin-lompat';
  if (V.adu) return 'peluk';
  if ((A.aksi[tim]?.tingkat ?? 0) >= TINGKAT_SPLASH) return 'selancar';
  // Steps through the dance 2.2 times a second: at `S.now` = 1, floor(2.2) = 2 picks
  // 'zapin-lompat'.
  return S.fase === 'lomba' ? TARIAN[Math.floor(2.2 * S.now) % TARIAN.length] : 'hormat';
}

/**
 * The limits belong to the higher level: 29 coins give 2, 30 give 3, and 300 give 4.
 */
const tingkatBusana = (koin: number) => (koin <= 0 ? 1 : koin < 30 ? 2 : koin < 300 ? 3 : 4);

/** The supporters row, the best giver at the bow. */
function gambarPendayungDuaKubuPacu3(ctx: Ctx, D: Konteks, K: Animasi, tim: Tim, bagian: PosePendayung['bagian']) {
  const { I, S, T, V } = D;
  const pendukung = I.urutPendukung(tim, KURSI);
  pendayung.bagian = bagian;
  pendayung.tim = tim;
  pendayung.warna = T.P[tim].a;
  pendayung.pose = (sedangJeda(S) ? S.hasil?.menang === tim : K.sorak(tim)) ? 'sorak' : 'kayuh';
  for (let kursi = 0; kursi < KURSI; kursi++) {
    const peringkat = KURSI - 1 - kursi;
    // A seat without a supporter still gets a rower, who counts as having 0 coins and so has level
    // 1 and no gold.
    const koin = pendukung[peringkat]?.koin ?? 0;
    const duduk = titikKursi(kursi, tim);
    // A held crew stops following the stroke and stays near its start, at 0.02 on even seats and
    // 0.05 on odd ones.
    pendayung.u = I.ditahan(tim) ? 0.02 + 0.03 * (kursi % 2) : V.kayuh[tim];
    pendayung.lv = tingkatBusana(koin);
    pendayung.emas = peringkat === 0 && koin > 0;
    pendayung.kulit = KULIT[kursi % KULIT.length];
    taruhLomba(ctx, duduk[0], duduk[1] + lenturJalur(duduk[0], V.lentur[tim]));
    gambarPendayungPacu3(ctx, pendayung);
    ctx.restore();
  }
}

function gambarLapis(ctx: Ctx, lapis: PoseLambung['lapis']) {
  lambung.lapis = lapis;
  gambarLambungPacu3(ctx, lambung);
}

/** A boat with its crew, between the animals that push it and those that hold it. */
export function gambarPerahuDuaKubuPacu3(ctx: Ctx, D: Konteks, K: Animasi, tim: Tim) {
  const { I, S, A, V } = D;
  K.gambarDorong(ctx, tim, 'belakang');
  lambung.tim = tim;
  lambung.t = S.now;
  lambung.lentur = V.lentur[tim];
  lambung.laju = S.fase === 'lomba' && !I.ditahan(tim) ? (A.aksi[tim] ? 11 : 5) : 0;
  // Up to the last `restore` of this function, all coordinates are the boat's own, with the seats
  // and the deck measured from its origin.
  taruhLomba(ctx, V.xTampil[tim], yPerahu(D, tim), SKALA_PERAHU, miringPerahu(D, tim));
  gambarLapis(ctx, 'dalam');
  gambarPendayungDuaKubuPacu3(ctx, D, K, tim, 'badan');
  gambarLapis(ctx, 'lambung');

  // The blades vanish in the water.
  ctx.save();
  ctx.beginPath();
  // The box ends at y = 4 in the boat's space. The `save` before it keeps the cut away from the
  // dancer and the foam, which are drawn later.
  ctx.rect(-400, -300, 800, 304);
  ctx.clip();
  gambarPendayungDuaKubuPacu3(ctx, D, K, tim, 'dayung');
  ctx.restore();

  const dek = titikJalur('dekLuan', tim);
  penari.pose = poseKancilDuaKubuPacu3(D, K, tim);
  penari.t = S.now;
  taruhLomba(ctx, dek[0], dek[1] + lenturJalur(dek[0], V.lentur[tim]));
  gambarPenariPacu3(ctx, penari);
  ctx.restore();
  gambarLapis(ctx, 'buih');
  ctx.restore();

  // The boat's space is closed by now, so these scenes are drawn in the same coordinates as the
  // 'belakang' ones at the start.
  K.gambarDorong(ctx, tim, 'depan');
  K.gambarTahan(ctx, tim);
  K.gambarTanjakTerbang(ctx, tim);
}
