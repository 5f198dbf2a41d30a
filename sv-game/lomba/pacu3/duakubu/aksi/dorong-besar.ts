/*
 * Draws the heavier pushing animals at the stern, one function for each, all fed by the same
 * record. In it `masuk` grows from 0 to 1 as the animal arrives, `pergi` falls from 1 to 0 as it
 * leaves, `sx` is the stern and `y` the water line. Several functions lower `globalAlpha` without
 * putting it back, so the caller has to save and restore the context around them, as gambar.ts
 * does. Each returns the animal's x, or a place near the stern when there is no sticker, and
 * gambar.ts uses that for the giver's name and the speed lines.
 */
import { halusSatu } from '../../../../runtime/kanvas/easing';
import { gradienTetapLomba, isiGarisLomba, taruhLomba } from '../../../mesin/kanvas';
import { PALET_PACU3 as PALET } from '../../palet';
import { PERAN_BONO } from '../hewan';
import { jenisSinema } from '../hud/atur-sinema';
import { splashKini } from '../konteks';
import { buatStikerDuaKubuPacu3 as stiker } from '../seni/stiker';
import { SAAT_BERSIN, SELA_TAPIR } from './gerak';
import {
  batasTinggiDuaKubuPacu3 as batasTinggi,
  gambarBuihDuaKubuPacu3 as buih,
  gambarGelembung,
  gambarTerendam,
  gambarPendarDuaKubuPacu3 as pendar,
  gambarSemburDuaKubuPacu3 as sembur,
  tinggiSelebar,
} from './goresan';
import { SERU, serukanDuaKubuPacu3 as serukan } from './seru';
import type { LakonDorong } from './tipe';

// The pushes of tiers 5 to 10.

const TINGGI_BERANG = [100, 84, 76];
const LEBAR_BUAYA = [230, 196];
/**
 * Lies in coordinates round the water line, so the context must be moved to `y` before it is used.
 * The last stop is the same colour with no opacity, which lets the swell melt into the river.
 */
const AIR_BONO = gradienTetapLomba(0, -40, 0, 30, ['#5FE0D0', '#3AB5AB', PALET.airDalam, `${PALET.airDalam}00`]);

export function dorongBerang({ g, tim, t, y, sx, masuk, pergi, getar, C }: LakonDorong): number {
  pendar(g, sx - 90, y - 40, 180, C.a, masuk * pergi);
  g.globalAlpha *= pergi;
  let x = sx;
  // Runs from the rearmost otter to the first, so the first is painted on top and its x is the one
  // returned.
  for (let k = TINGGI_BERANG.length - 1; k >= 0; k--) {
    const berang = stiker('berang-renang-b', batasTinggi(tim, -9 * k, TINGGI_BERANG[k]), C.a);
    if (!berang) continue;
    const air = y - 9 * k;
    // Each otter stands 0.55 of its width behind the one before: if all were 100 wide, the centres
    // would rest at `sx` + 14, - 41 and - 96.
    x = sx + 64 - berang.w * (0.55 * k + 0.5) - 160 * (1 - masuk) + getar + 3 * Math.sin(6 * t + 1.7 * k);
    for (let i = 0; i < 3; i++) {
      // A sawtooth from 0 to 1 that drives both path and opacity, so a bubble has faded out when
      // it jumps back to its start.
      const q = (0.9 * t + i / 3 + 0.2 * k) % 1;
      gambarGelembung(g, x - 0.4 * berang.w - 26 * q, air - 10 - 56 * q, 3 + 2 * i, 2, 1 - q);
    }
    gambarTerendam(g, berang, x, air + 6 + 2 * Math.sin(5 * t + k), air, 1, 0.03 * Math.sin(4 * t + k));
  }
  buih(g, sx - 360, sx + 60, y + 2, t, 7, 9);
  return x;
}

export function dorongTapir({ g, tim, u, t, y, sx, masuk, pergi, getar, C }: LakonDorong): number {
  pendar(g, sx - 40, y - 40, 160, C.a, masuk * pergi);
  g.globalAlpha *= pergi;
  // Below 1 during the butt, which fills the first 0.35 s of each round of `SELA_TAPIR`. At `u` =
  // 1.0 it is 0.57 and frame a shows; at 1.2 it is 1.14 and frame b shows.
  const sundul = (u % SELA_TAPIR) / 0.35;
  const tapir = stiker(sundul < 1 ? 'tapir-sundul-a' : 'tapir-sundul-b', batasTinggi(tim, 10, 116), C.a);
  if (!tapir) return sx - 60;
  const { w, h } = tapir;
  const x = sx + 66 + getar - w / 2 + (sundul < 1 ? 14 * Math.sin(Math.PI * sundul) : 0) - 170 * (1 - masuk);
  gambarTerendam(g, tapir, x, y + 10 + 2 * Math.sin(3 * t), y + 2);
  for (let k = 0; k < 5; k++) {
    const q = (0.55 * t + k / 5) % 1;
    gambarGelembung(g, x + 0.15 * w + 22 * Math.sin(2 * t + 2.4 * k), y - 0.7 * h - 110 * q, 7 + 5 * (k % 3), 3, 1 - q);
  }
  buih(g, x - 0.45 * w, x + 0.35 * w, y + 3, t, 5, 9);
  return x;
}

/**
 * The sneeze frame starts at `SAAT_BERSIN`, the moment at which `sentakDorong` also jolts the
 * boat, so the two stay together.
 */
const bingkaiGajah = (u: number) =>
  u < 0.3 ? 'gajah-tempel' : u < SAAT_BERSIN ? 'gajah-hirup' : u < 1.6 ? 'gajah-bersin' : 'gajah-malu';

export function dorongGajah({ g, tim, u, T, t, y, sx, masuk, pergi, getar, C }: LakonDorong): number {
  const tinggi = 0.7 * T;
  const gajah = stiker(bingkaiGajah(u), tinggi, C.a);
  // The lower limit of 0.3 widths keeps the animal from sliding further out on the left when the
  // stern is close to x = 0.
  const x = gajah ? Math.max(0.3 * gajah.w, sx - 0.55 * gajah.w) + getar : sx - 60;
  pendar(g, x, y - tinggi / 2, 0.9 * tinggi, C.a, masuk * pergi);
  g.globalAlpha *= pergi;
  gambarTerendam(g, gajah, x, y + 4 + (1 - masuk) * tinggi, y + 2);
  buih(g, x - 60, x + 60, y + 3, t, 4, 10);
  // Progress of the sneeze: negative while breathing in, 0 at 0.75 s and 1 at 1.8 s. Outside 0 to
  // 1 no cloud is drawn.
  const q = (u - SAAT_BERSIN) / 1.05;
  if (u > 0.3 && q < 0) serukan(tim, u < 0.5 ? 'HAA…' : 'HAAA…', x + 20, y - tinggi - 26, SERU.hirup);
  if (q < 0 || q > 1) return x;
  for (let k = 0; k < 4; k++) sembur(g, sx - 10 + 18 * k - 10 * q, y - 58 - 10 * k + 10 * q, 18 - 2 * k, t, 1 - q);
  // The second last value stays at 1 or more until `q` is 0.75 and then falls to 0; the last
  // shrinks from 1.3 to 1 by `q` = 0.15.
  serukan(
    tim,
    'HACHIII!',
    Math.max(160, x + 40),
    y - tinggi - 34,
    SERU.keras[tim],
    (1 - q) / 0.25,
    1.3 - Math.min(0.3, 2 * q),
  );
  return x;
}

export function dorongBuaya({ g, t, y, sx, masuk, pergi, getar, C }: LakonDorong): number {
  pendar(g, sx - 120, y - 20, 150, C.a, masuk * pergi);
  g.globalAlpha *= pergi;
  let x = sx - 80;
  for (let k = LEBAR_BUAYA.length - 1; k >= 0; k--) {
    // Stickers are ordered by height, so the wanted width is converted first.
    const buaya = stiker('buaya-dorong', tinggiSelebar('buaya-dorong', LEBAR_BUAYA[k]), C.a, false, true);
    if (!buaya) continue;
    x = sx + 66 - LEBAR_BUAYA[k] / 2 - 150 * k + getar - 150 * (1 - masuk);
    gambarTerendam(g, buaya, x + buaya.ax - buaya.w / 2, y + 14 + 6 * k + 3 * Math.sin(4 * t + k), y + 4 + 6 * k);
  }
  buih(g, sx - 330, sx, y + 5, t, 6, 9);
  return x;
}

export function dorongHarimau({ D, g, tim, u, T, t, y, sx, masuk, pergi, getar, C }: LakonDorong): number {
  const h = batasTinggi(tim, 0, 0.7 * T);
  const harimau = stiker(Math.floor(2.2 * u) % 2 ? 'harimau-dorong-b' : 'harimau-dorong-a', h, C.a, true, true);
  // The near lane's tiger is too low to look over the stern, so he stands clear of it.
  const jarak = tim === 'maju' ? 0.55 : 0.3;
  const x = harimau ? Math.max(0.3 * harimau.w, sx - jarak * harimau.w) + getar : sx - 60;
  pendar(g, x, y - h / 2, h, C.a, masuk * pergi);
  // This animal does not fade: it rises from below the water line on arrival and sinks by 0.8 of
  // its height on leaving, with the clip hiding the rest.
  gambarTerendam(g, harimau, x, y + 4 + 0.9 * h * (1 - masuk) + 0.8 * h * (1 - pergi), y + 2);
  buih(g, x - 70, x + 70, y + 3, t, 5, 10);
  const splash = splashKini(D);
  // His cinema roars itself.
  if (u < 1.3 && !(splash?.tim === tim && jenisSinema(splash) === 'harimau')) {
    serukan(tim, 'AUMM!', x + 60, y - h - 34, SERU.aum[tim], (1.3 - u) / 0.3, 1.3 - Math.min(0.3, u));
  }
  return x;
}

/**
 * Lays a fresh open path of 11 points from -30 to `sx` + 10, up to 12 higher in the middle. The
 * caller decides whether to close it for a fill or stroke it as it is.
 */
function jalurPuncak({ g, t, sx }: LakonDorong, puncak: number) {
  g.beginPath();
  for (let k = 0; k <= 10; k++) {
    g.lineTo(-30 + ((sx + 40) * k) / 10, puncak + 4 * Math.sin(3 * t + 0.9 * k) - 12 * Math.sin((Math.PI * k) / 10));
  }
}

/** The swell under the stern. Only its crest has an outline: below, it is one with the river. */
function gambarBadanOmbak(lakon: LakonDorong) {
  const { g, t, y, sx, masuk, pergi } = lakon;
  const puncak = -26 * masuk * pergi;
  taruhLomba(g, 0, y);
  g.globalAlpha *= masuk * pergi;
  jalurPuncak(lakon, puncak);
  g.lineTo(sx + 40, 30);
  g.lineTo(-30, 30);
  isiGarisLomba(g, AIR_BONO(g), 0);
  // The path is laid again without the bottom corners, as stroking the filled one would draw a
  // line under the water too.
  jalurPuncak(lakon, puncak);
  isiGarisLomba(g, null);
  buih(g, -10, sx, puncak - 4, t, 8, 11);
  g.restore();
}

export function dorongBono(lakon: LakonDorong): number {
  const { D, g, tim, hadir, y, sx, pergi, C } = lakon;
  // Grows over the first 0.6 s, and shrinks to 0.4 of full size as `pergi` reaches 0.
  const skala = halusSatu(hadir / 0.6) * (0.4 + 0.6 * pergi);
  if (skala < 0.05) return sx - 60;
  const ombak = stiker(PERAN_BONO[tim], lakon.T, C.a, true);
  const x = ombak ? Math.max(0.32 * ombak.w * skala, sx - 0.42 * ombak.w * skala) + lakon.getar : sx - 60;
  gambarBadanOmbak(lakon);
  gambarTerendam(g, ombak, x, y - D.V.angkat[tim] + 64 + 40 * (1 - pergi), y + 6, 1, 0, skala);
  buih(g, x - 80 * skala, x + 80 * skala, y + 9, lakon.t, 6, 11 * skala * pergi);
  return x;
}
