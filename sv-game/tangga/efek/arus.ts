/*
 * Gives a flow its look at the host's feet: a few particles per tick while it runs, and a burst
 * when it ends. Two tables hold these effects by the flow's akey, and a key without an entry shows
 * nothing. The running effects are thinned by quality and stop during a celebration; the closing
 * ones depend on what is still left in S.arus.
 */
import { tabelKunci } from '../../shared/bersih/saring';
import { bunyiTangga, guncang } from '../efek-layar';
import { titikNoselRoket } from '../host/prop/roket';
import { SKALA_HOST } from '../host/rig/ukuran';
import type { Arus } from '../inti/arus';
import type { TitikGambar } from '../jalur';
import { titikHost } from '../kamera/layar';
import { faktorKualitas, keadaanTangga as S } from '../keadaan';
import { partikel } from '../partikel/kolam';
import { kembangApi } from '../partikel/sembur';
import { acakAntara, acakVisual } from '../seni/acak';
import { cincin, KE_ATAS, PUTIH, salahSatu, sekitar, sembur, warnaPelangi } from './butir';
import { kataSisi } from './kata';

/** `kaki` is where the host's feet are drawn. */
type EfekArus = (kaki: Readonly<TitikGambar>) => void;

const DEBU = ['#E7CFA8', '#C9A27A'];

// biome-ignore format: a line for each group
const EFEK_BERJALAN = tabelKunci<EfekArus>({
  naik1({ x, y }) {
    if (acakVisual() < 0.25) partikel({ j: 'bintang', w: PUTIH, x: x + sekitar(20), y: y - 150, vy: -40, umur: 0.6, u: 5 });
  },
  // The hue turns by 500 degrees a second, so the trail goes round the whole colour wheel in 0.72
  // seconds.
  naik2: ({ x, y }) => partikel({ w: warnaPelangi(500 * S.now, 62), x: x + sekitar(3), y: y + 4, umur: 0.7, u: 8, u1: 3 }),
  naik3: ({ x, y }) => partikel({
    j: 'daun', w: salahSatu('#7CD34B', '#FFE27A', 0.6), umur: 0.7, u: 8, vr: 8,
    x: x + sekitar(46), y: y + acakAntara(-80, 10), vx: sekitar(90), vy: acakAntara(-160, -40),
  }),
  naik4(kaki) {
    // Without a nozzle to ask, the exhaust is placed by the feet: behind the host, hence the minus
    // before its direction, and 22 above the ground.
    const { x, y } = titikNoselRoket() ?? { x: kaki.x - 26 * SKALA_HOST * S.vis.arah, y: kaki.y - 22 };
    partikel({
      j: 'asap', w: salahSatu('#FFB02E', '#D8D0E0', 0.3), umur: acakAntara(0.6, 1.1), u: 12, u1: 46,
      x: x + sekitar(6), y: y + 4, vx: sekitar(40), vy: acakAntara(80, 220),
    });
    // The flame starts faster than the smoke but lives 0.3 seconds against at least 0.6, so it
    // stays a short jet inside a longer trail.
    partikel({ w: '#FF5A1F', x, y, vx: sekitar(30), vy: acakAntara(200, 360), umur: 0.3, u: 8, u1: 3 });
  },
  turun1({ x, y }) {
    if (acakVisual() >= 0.6) return;
    partikel({ j: 'jejak', w: 'rgba(60,30,20,.55)', x: x + sekitar(10), y: y + 2, umur: 1.6, u: 9, rot: -0.4 * S.vis.arah });
  },
  turun2: ({ x, y }) => partikel({
    j: 'asap', w: salahSatu(DEBU[0], DEBU[1]), umur: 0.7, u: 10, u1: 26,
    x: x + sekitar(14), y: y - 6, vx: sekitar(80), vy: acakAntara(-40, 0),
  }),
  turun3: ({ x, y }) => partikel({
    j: 'asap', w: salahSatu('#6A2AB8', '#C9A0FF'), a: 0.8, umur: 0.8, u: 9, u1: 20,
    x: x + sekitar(26), y: y + acakAntara(-80, 40), vx: sekitar(20), vy: acakAntara(-80, -20),
  }),
  turun4: ({ x, y }) => partikel({
    w: salahSatu('#FF5A1F', '#FFE27A'), umur: 0.6, u: 4,
    x: x + sekitar(30), y: y + acakAntara(-90, 0), vx: sekitar(60), vy: acakAntara(-160, -40),
  }),
});

/** What a running flow sheds in one tick. */
export function efekArusBerjalan({ akey }: Arus) {
  // At a quality of 0.5 about half of the ticks pass. An effect's own chance comes on top:
  // `naik1`, with its 0.25, then sheds a star in about one tick of eight.
  if (S.rayakan <= 0 && acakVisual() <= faktorKualitas()) EFEK_BERJALAN[akey]?.(titikHost());
}

// biome-ignore format: a line for each burst
const EFEK_SELESAI = tabelKunci<EfekArus>({
  naik1(kaki) {
    sembur(kaki, 8, { j: 'bintang', w: ['#FFE27A', PUTIH, '#2CC8EE'], v0: 60, v1: 160, ay: -40, u0: 6, u1: 10 }, 120);
    bunyiTangga('pop', 0.6);
  },
  naik2(kaki) {
    sembur(kaki, 8, { j: 'asap', w: DEBU, v0: 80, v1: 200, sudut: KE_ATAS, sebar: 1.6, ay: -20, u0: 8, u1: 14, uAkhir: 26 });
  },
  naik3(kaki) {
    cincin({ x: kaki.x, y: kaki.y - 20 }, '#FFE27A', 10, 180, 0.5, 12);
    sembur(kaki, 12, { j: 'daun', w: ['#7CD34B', '#FFE27A', '#4F9A32'], v0: 150, v1: 380, ay: 200, u0: 6, u1: 9 }, 30);
  },
  naik4({ x, y }) {
    kembangApi(x, y - 100, false, 4);
    bunyiTangga('ledak', 0.5);
  },
  turun1(kaki) {
    sembur(kaki, 5, { j: 'asap', w: ['#E7CFA8'], v0: 60, v1: 140, ay: -20, u0: 7, u1: 12 });
    // Taking the maximum only ever lengthens the dizziness: with the clock at 10, an end at 10.1
    // moves to 10.4, while one at 12 stays.
    S.pusingSampai = Math.max(S.pusingSampai, S.now + 0.4);
  },
  turun2(kaki) {
    sembur(kaki, 10, { j: 'asap', w: DEBU, v0: 100, v1: 260, sudut: KE_ATAS, sebar: 1.5, ay: -10, u0: 10, u1: 18, uAkhir: 34 });
    kataSisi('turun', 'GEDEBUK!', '#FFC93C', 42);
    guncang(0.45);
    bunyiTangga('ledak', 0.35);
  },
  turun3(kaki) {
    const w = ['#6A2AB8', '#2A1046', '#B266FF'];
    sembur(kaki, 12, { j: 'asap', w, v0: 60, v1: 200, ay: -60, u0: 14, u1: 22, uAkhir: 40 }, 30);
  },
  // The heaviest ending of the table: its ring starts at the feet themselves, its shake of 0.8 is
  // the largest here, and its blast plays without a lowered gain.
  turun4(kaki) {
    const w = ['#5A4A50', '#8A7A80', '#FF5A1F'];
    cincin(kaki, '#FF5A1F', 20, 260, 0.6, 20);
    sembur(kaki, 20, { j: 'asap', w, v0: 150, v1: 420, sudut: KE_ATAS, sebar: 1.4, ay: 100, u0: 14, u1: 24, uAkhir: 40 });
    guncang(0.8);
    bunyiTangga('ledak');
  },
});

/** Shown only when the lane has run dry. */
export function efekArusSelesai({ akey }: Arus) {
  // The finished flow must have left S.arus before this is called, or it would find itself there
  // and the burst would not show. Of two `turun2` flows in the lane, the first ends quietly and
  // the second brings the burst.
  if (!S.arus.some((arus) => arus.akey === akey)) EFEK_SELESAI[akey]?.(titikHost());
}
