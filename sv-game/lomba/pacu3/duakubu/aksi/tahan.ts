/*
 * Draws the animal that holds a boat, through its stay and its departure. `GAMBAR_TAHAN` picks a
 * drawing by the animal's key, and each one gets a `LakonTahan` with the phase, the ages and the
 * bow's position, so nothing is remembered here between frames. Most animals stand before the bow
 * and are cut at the water line, while the sneeze and the roar are drawn from shapes. Words are
 * not painted here but queued with `serukan`.
 */
import { campur, halusSatu, jepitSatu } from '../../../../runtime/kanvas/easing';
import { gambarBintangLomba, gambarElipsLomba, isiGarisLomba, PUTARAN } from '../../../mesin/kanvas';
import { PALET_PACU3 as PALET } from '../../palet';
import { type KunciHewan, PERAN_BONO } from '../hewan';
import { LAJUR_DUAKUBU_PACU3 as LAJUR, titikPerahu, Y_BATAS_LAJUR } from '../lajur';
import type { PeranSeni } from '../seni/peran';
import { buatStikerDuaKubuPacu3 as stiker } from '../seni/stiker';
import { HITUNG_BUAYA } from './gerak';
import {
  batasiTinggi,
  gambarBuihDuaKubuPacu3 as buih,
  gambarDaun,
  gambarGelembung,
  gambarTerendam,
  gambarRiakDuaKubuPacu3 as riak,
  gambarSemburDuaKubuPacu3 as sembur,
  tinggiSelebar,
  xDepanHaluanDuaKubuPacu3 as xDepan,
} from './goresan';
import { SERU, serukanDuaKubuPacu3 as serukan } from './seru';
import type { GambarTahan, LakonTahan } from './tipe';

// The animals before a held boat's bow, in the holder's colours.

/** Seconds in which the sneeze flies from the holder's stern. */
export const LAMA_AWAN_TERBANG = 0.6;
const KATA_HITUNG = ['SATU!', 'DUA!', 'TIGA!', 'EMPAT!', 'LIMA!'];
const Y_AUM = 618;
const BUSUR_AUM = [0.62 * Math.PI, 1.38 * Math.PI] as const;

/** The small tiers hold only on a board of the streamer's own. */
const berdiri =
  (peran: PeranSeni, cermin: boolean): GambarTahan =>
  ({ g, t, y, hx, masuk, pergiP, C }) => {
    // Without a picture nothing is drawn in this frame.
    const hewan = stiker(peran, 105, C.a, false, cermin);
    if (!hewan) return;
    // The anchors of these pictures differ; each is to stand on the water.
    const naik = hewan.h - hewan.pad - hewan.ay;
    gambarTerendam(g, hewan, xDepan(hx, hewan.w), y + 14 - naik + 3 * Math.sin(4 * t), y + 2, masuk * (1 - pergiP));
  };

function tahanBerang({ g, tim, fase, u, t, y, hx, masuk, pergiP, C }: LakonTahan) {
  // The pose changes every 0.625 s, since 1.6 times the age passes a whole number that often.
  const pasangan = stiker(Math.floor(1.6 * u) % 2 ? 'berang-gandeng-b' : 'berang-gandeng-a', 100, C.a, false, true);
  if (!pasangan) return;
  const { w } = pasangan;
  const x = xDepan(hx, w);
  if (fase === 'tahan') {
    // At `masuk` 0 the pair is 100 px too low and hidden by the cut at the water line; it rises as
    // `masuk` goes to 1.
    gambarTerendam(g, pasangan, x, y + 8 + 100 * (1 - masuk), y + 2);
    return buih(g, x - 0.42 * w, x + 0.42 * w, y + 3, t, 5, 9);
  }
  for (let k = 0; k < 3; k++) {
    // The three dives start 0.12 apart and take 0.7 each, so the last runs from 0.24 to 0.94 and
    // is over before the departure ends.
    const q = jepitSatu((pergiP - 0.12 * k) / 0.7);
    const xSelam = x + (k - 1) * 0.32 * w;
    gambarTerendam(g, stiker('berang-selam', 90, C.a), xSelam + 20 * q, y + 10 + 130 * q, y + 2);
    riak(g, xSelam, y + 2, 1.2 * pergiP - 0.12 * k, 34);
  }
  if (pergiP < 0.8) serukan(tim, 'plung!', x, y - 112, SERU.cebur);
}

function tahanTapir({ g, tim, fase, t, y, hx, masuk, pergiP, C }: LakonTahan) {
  const tapir = stiker('tapir-berdiri', 136, C.a, false, true);
  if (!tapir) return;
  const x = xDepan(hx, tapir.w) + 10;
  if (fase === 'tahan') {
    gambarTerendam(g, tapir, x, y + 10 + 136 * (1 - masuk) + 2 * Math.sin(2 * t), y + 2, 1, 0.02 * Math.sin(1.5 * t));
    return buih(g, x - 0.3 * tapir.w, x + 0.4 * tapir.w, y + 3, t, 4, 9);
  }
  // The absolute sine gives a hop for each step, never a dip below the walking height.
  const langkah = 3 * Math.abs(Math.sin(9 * t));
  gambarTerendam(g, stiker('tapir-pergi', 118, C.a), x + 170 * pergiP, y + 10 - langkah, y + 2, 1 - pergiP ** 2);
  if (pergiP < 0.7) serukan(tim, '♪ fiuuit', x + 170 * pergiP, y - 134, SERU.bisik);
}

function gambarAwanPecah({ g, t, pergiP }: LakonTahan, x: number, y: number) {
  // Multiplying keeps the opacity that the caller has set, and fades all bubbles and stars
  // together.
  g.globalAlpha *= 1 - pergiP;
  for (let k = 0; k < 9; k++) {
    const sudut = (k / 9) * PUTARAN;
    const jauh = 20 + 90 * pergiP;
    gambarGelembung(g, x + jauh * Math.cos(sudut), y + jauh * Math.sin(sudut), 8 + 3 * (k % 3), 2.5, 1);
    gambarBintangLomba(
      g,
      x + 0.7 * jauh * Math.cos(sudut + 0.35),
      y + 0.7 * jauh * Math.sin(sudut + 0.35),
      6,
      3 * t + k,
      PALET.emas,
      2,
    );
  }
}

function tahanGajah(lakon: LakonTahan) {
  const { D, g, tim, pen, u, t } = lakon;
  const { x: xUkir, y: yUkir } = titikPerahu(D, tim, 'ukiranLuan');
  if (lakon.fase === 'pergi') return gambarAwanPecah(lakon, xUkir, yUkir);
  // The cloud grows from 30 to 44 on its way from the holder's stern to the held bow.
  const jalan = halusSatu(u / LAMA_AWAN_TERBANG);
  const besar = campur(30, 44, jalan);
  const { x: xAsal, y: yAsal } = titikPerahu(D, pen, 'buritanTempel');
  // On the near lane the target is kept below the lane border; at full size, 44, that is at least
  // 48.4 px.
  const ySasaran = tim === 'maju' ? Math.max(yUkir, Y_BATAS_LAJUR + 1.1 * besar) : yUkir;
  // The sine lifts the path into an arch: 120 px above the straight line halfway, and nothing at
  // either end.
  sembur(g, campur(xAsal, xUkir, jalan), campur(yAsal, ySasaran, jalan) - 120 * Math.sin(Math.PI * jalan), besar, t);
  // The small clouds on the bow and the deck appear only once the big one has arrived. Their
  // clocks are shifted by a second each, so that they do not move alike.
  if (jalan < 1) return;
  const { x: xHidung, y: yHidung } = titikPerahu(D, tim, 'hidung');
  const { x: xDasar, y: yDasar } = titikPerahu(D, tim, 'dasarLuan');
  sembur(g, xHidung, yHidung, 15, t + 1);
  sembur(g, xDasar, yDasar, 13, t + 2);
  sembur(g, (xHidung + xDasar) / 2, (yHidung + yDasar) / 2, 11, t + 3);
  const dek = titikPerahu(D, tim, 'dekLuan');
  sembur(g, dek.x, dek.y - 56, 14, t + 4);
}

function tahanBuaya({ D, g, tim, fase, u, t, y, hx, pergiP, C }: LakonTahan) {
  const { mulai, sela, akhir, banyak } = HITUNG_BUAYA;
  const x = xDepan(hx, 266) - 60;
  const menghitung = fase === 'tahan' && u >= mulai && u < akhir;
  // Before `mulai` this is negative, so `ke` and `q` may be used only while `menghitung` is true.
  // The upper limit keeps the last word up until `akhir`.
  const ke = Math.min(banyak - 1, Math.floor((u - mulai) / sela));
  const q = Math.min(1, (u - mulai) / sela - ke);
  // Drawn from the farthest to the nearest, so that the nearer ones overlap those behind. Each
  // step back is 6% smaller, 30 px to the right and 9 px higher.
  for (let k = banyak - 1; k >= 0; k--) {
    const buaya = stiker('buaya-apung', tinggiSelebar('buaya-apung', 146 * (1 - 0.06 * k)), C.a);
    if (!buaya) return;
    // They surface from near to far, 0.06 s apart, and sink from far to near: `k` 4 starts at
    // once, `k` 0 at 0.48 and is down at 0.98.
    const benam =
      fase === 'tahan' ? 40 * (1 - halusSatu((u - 0.06 * k) / 0.4)) : 50 * halusSatu((pergiP - 0.12 * (4 - k)) / 0.5);
    // The one being counted jumps 8 px at its word and settles until the next.
    const lonjak = menghitung && k === ke ? 8 * (1 - q) : 0;
    const air = y + 14 - 9 * k;
    gambarTerendam(g, buaya, x + 30 * k, air + benam - lonjak + 1.5 * Math.sin(3 * t + k), air + 2);
  }
  // Set after the loop, so it fades the foam only; the animals leave by sinking.
  g.globalAlpha *= 1 - pergiP;
  buih(g, x - 40, x + 70, y + 17, t, 4, 8);
  const dek = titikPerahu(D, tim, 'dekLuan');
  // The word starts at 1.25 times its size and is back to 1 when `q` reaches 0.3125.
  if (menghitung) serukan(tim, KATA_HITUNG[ke], dek.x, dek.y - 108, SERU.hitung, 1, 1.25 - Math.min(0.25, 0.8 * q));
  if (fase === 'pergi' && pergiP < 0.9) serukan(tim, 'blup-blup', x + 50, y - 84, SERU.bisik);
}

function gambarAumReda({ g, t, pergiP, C }: LakonTahan, x: number) {
  const jari = 120 + 120 * pergiP;
  g.globalAlpha *= 1 - pergiP;
  for (let k = 0; k < 12; k++) {
    // Dividing by 11 puts the first and the last of the 12 stars on the very ends of the arc.
    const sudut = campur(BUSUR_AUM[0], BUSUR_AUM[1], k / 11);
    gambarBintangLomba(
      g,
      x + jari * Math.cos(sudut),
      Y_AUM + jari * Math.sin(sudut),
      9,
      3 * t + k,
      k % 2 ? C.b : PALET.emas,
      2,
    );
  }
}

function tahanHarimau(lakon: LakonTahan) {
  const { D, g, tim, u, t, hx, masuk, C } = lakon;
  const x = Math.min(696, hx + 170);
  if (lakon.fase === 'pergi') return gambarAumReda(lakon, x);
  // Kept because the rings and the leaves each set their own opacity as a share of it.
  const pekat = g.globalAlpha;
  batasiTinggi(g, LAJUR.mundur.air - 150, LAJUR.maju.air + 40);
  for (let k = 0; k < 3; k++) {
    // The rings run a third of a cycle apart: at full `masuk` and age 0 their radii are 40, 140
    // and 240. A low `masuk` keeps them small at first.
    const q = ((0.85 * u + k / 3) % 1) * masuk;
    g.globalAlpha = pekat * (1 - q * q);
    g.beginPath();
    g.arc(x, Y_AUM, 40 + 300 * q, BUSUR_AUM[0], BUSUR_AUM[1]);
    // Three strokes on one path, from wide to narrow, leave an outline, a band in the team's
    // colour and a gold core.
    isiGarisLomba(g, null, 24);
    isiGarisLomba(g, null, 17, C.a);
    isiGarisLomba(g, null, 4, PALET.emas);
  }
  // Ends the height limit, so the leaves below are not cut by it.
  g.restore();
  const atas = titikPerahu(D, tim, 'dasarLuan').y - 170;
  for (let k = 0; k < 7; k++) {
    const q = (0.45 * t + k / 7) % 1;
    // A leaf is clear at both ends of its flight and full from 0.2 to 0.8, which hides its jump
    // back to the start.
    g.globalAlpha = pekat * masuk * jepitSatu(5 * Math.min(q, 1 - q));
    // For the seven values of `k`, `(3 * k) % 7` gives seven different heights in a mixed order,
    // so the leaves do not form a slope.
    gambarDaun(g, x - 420 * q, atas + 25 * ((3 * k) % 7) + 6 * Math.sin(5 * t + k), 1.1, 3 * t + k);
  }
}

function tahanBono({ g, pen, fase, t, y, hx, masuk, pergiP, C }: LakonTahan) {
  const ombak = stiker(PERAN_BONO[pen], 140, C.a, true, true);
  if (!ombak) return;
  const x = xDepan(hx, ombak.w) + 6;
  // Arriving, the wave rises from 140 px below; leaving, it sinks 60 px while it tips over and
  // fades.
  const turun = fase === 'tahan' ? 140 * (1 - masuk) + 4 * Math.sin(2.2 * t) : 60 * pergiP;
  g.globalAlpha *= 1 - pergiP;
  gambarTerendam(g, ombak, x, y + 16 + turun, y + 6, 1, -0.5 * pergiP);
  buih(g, x - 0.5 * ombak.w, x + 0.5 * ombak.w, y + 6, t, 6, 12);
  for (let k = 0; k < 10 && fase === 'pergi'; k++) {
    const sudut = (k / 10) * PUTARAN;
    gambarElipsLomba(g, x + 110 * pergiP * Math.cos(sudut), y - 60 + 70 * pergiP * Math.sin(sudut), 8, 8, PALET.buih);
  }
}

/**
 * The record type demands an entry for each `KunciHewan`, so a new animal does not compile until
 * it has a drawing here.
 */
export const GAMBAR_TAHAN: Readonly<Record<KunciHewan, GambarTahan>> = {
  serindit: berdiri('serindit', true),
  patin: berdiri('patin-a', false),
  bebek: berdiri('induk-bebek', false),
  pompong: berdiri('pompong', true),
  berang: tahanBerang,
  tapir: tahanTapir,
  gajah: tahanGajah,
  buaya: tahanBuaya,
  harimau: tahanHarimau,
  bono: tahanBono,
};
