/*
 * Throws the props that fly from the senders' cards to the host, and moves them frame by frame.
 * `lemparProyektil` adds entries to `S.proyektil` with a start point, a start time and a landing
 * time. `perbaruiProyektil` then works out each place from the clock, adds the lane's sway and
 * trail, and drops the props whose time is up. The path is aimed afresh at the host's present
 * place on each step, so a prop still meets him if he moves. The velocity and rotation stored on
 * the way are there for the trails and the drawing.
 */
import { campur, EASING, jepitSatu } from '../../runtime/kanvas/easing';
import { tabelKunci } from '../../shared/bersih/saring';
import { bunyiTangga } from '../efek-layar';
import { warnaSisi } from '../gaya';
import type { DorongLuncur } from '../inti/tipe';
import { titikBadanLayar } from '../kamera/layar';
import { faktorKualitas, keadaanTangga as S } from '../keadaan';
import { partikel } from '../partikel/kolam';
import { semburPartikel } from '../partikel/sembur';
import { acakAntara, acakVisual } from '../seni/acak';
import { titikLempar } from '../splash';
import { LEBAR, TINGGI, waktuTier } from '../tetapan';
import type { KartuSplash, ProyektilTangga } from '../tipe-visual';
import { PUTIH, salahSatu, sekitar, warnaPelangi } from './butir';

// The props that fly from a gift's card to the host. They only look the part: the hit is the core's.

const PROYEKTIL_MAKS = 30;

/** How a lane's prop flies. */
interface GayaTerbang {
  /** The height of its arc in mid-flight; negative is upward. */
  lengkung: number;
  /** From the share of its time to the share of its way. */
  kurva?: (lewat: number) => number;
  /** Radians a second. */
  putar?: number;
  /** It is thrown with a rush of air. */
  menderu?: boolean;
  /** Moves it off its path, by the share of its time. */
  goyang?(prop: ProyektilTangga): void;
  /**
   * Leaves a trail. It is called once the step's place and velocity are set, and left out at
   * random when quality is low.
   */
  jejak?(prop: ProyektilTangga): void;
}

/**
 * Lets the particle options below use the shorthand `layar`; the props move in screen units, and
 * so do their trails.
 */
const layar = true;
/**
 * Slow at first and fast at the end: at half the time only a quarter of the way is done.
 */
const kianCepat = (lewat: number) => lewat * lewat;

const GAYA_BIASA: GayaTerbang = { lengkung: 0 };
// biome-ignore format: a line for each group
const GAYA_TERBANG = tabelKunci<GayaTerbang>({
  naik1: {
    lengkung: -150,
    jejak: ({ x, y }) => partikel({
      layar, j: 'bintang', w: salahSatu(PUTIH, '#FF8FB1'), umur: 0.5, u: 5,
      x: x + sekitar(20), y: y + acakAntara(-30, 10), vy: -30,
    }),
  },
  naik2: {
    lengkung: -40, putar: 9,
    goyang(prop) {
      // The sine reaches 0 at a third, two thirds and the end, which makes three hops. The factor
      // 1 - u shrinks them to about 92, 55 and 18 units and leaves nothing at the landing.
      prop.y -= Math.abs(Math.sin(3 * Math.PI * prop.u)) * 110 * (1 - prop.u);
    },
    jejak: ({ x, y }) => partikel({ layar, w: warnaPelangi(600 * S.now, 60), umur: 0.5, u: 7, u1: 2, x, y: y + 20 }),
  },
  naik3: {
    lengkung: -90, putar: 10,
    jejak: ({ x, y }) => partikel({
      layar, j: 'bintang', w: salahSatu('#FFC93C', '#FFF2A8'), umur: 0.5, u: 6, u1: 2, vr: 6,
      x: x + sekitar(8), y: y + sekitar(8), vx: sekitar(40), vy: sekitar(40),
    }),
  },
  naik4: {
    lengkung: -30, kurva: kianCepat, menderu: true,
    // Smoke starts where the rocket was about 0.02 seconds ago: at 500 units a second that is 10
    // units behind it.
    jejak: ({ x, y, vx, vy }) => partikel({
      layar, j: 'asap', w: salahSatu('#FFB02E', '#BFB6C8'), umur: 0.5, u: 10, u1: 26,
      x: x - 0.02 * vx, y: y - 0.02 * vy, vx: -0.1 * vx + sekitar(30), vy: -0.1 * vy + sekitar(30),
    }),
  },
  turun1: {
    lengkung: -170, putar: 16,
    jejak: ({ x, y }) => partikel({ layar, w: '#FFE27A', umur: 0.3, u: 3, x, y }),
  },
  turun2: {
    lengkung: 0, kurva: kianCepat, menderu: true,
    jejak({ x, y }) {
      partikel({
        layar, j: 'asap', w: '#C9A27A', umur: 0.5, u: 12, u1: 30,
        x: x + 40, y: y + 30, vx: acakAntara(40, 160), vy: acakAntara(-60, 0),
      });
      partikel({ layar, j: 'garis', w: PUTIH, a: 0.7, umur: 0.2, u: 4, x: x + 30, y: y + sekitar(30), vx: 900 });
    },
  },
  turun3: {
    lengkung: -80, putar: 10,
    goyang(prop) {
      // The sway fades with 1 - u, so the prop still ends exactly on its target.
      prop.x += Math.sin(18 * prop.u) * 14 * (1 - prop.u);
    },
    jejak: ({ x, y }) => partikel({
      layar, j: 'asap', w: salahSatu('#6A2AB8', '#2A1046'), umur: 0.6, u: 10, u1: 22,
      x, y, vx: sekitar(30), vy: acakAntara(-60, -10),
    }),
  },
  turun4: {
    lengkung: -260, kurva: EASING.inOutCubic,
    jejak: ({ x, y }) => partikel({
      layar, w: salahSatu('#FF5A1F', '#FFB02E'), umur: 0.6, u: 4,
      x: x + sekitar(30), y: y + sekitar(20), vx: sekitar(80), vy: acakAntara(-120, 20),
    }),
  },
});

function lempar(dorong: DorongLuncur, kartu?: KartuSplash | null) {
  // With 30 props in the air a further throw is skipped whole, including its sparks and sound.
  if (S.proyektil.length >= PROYEKTIL_MAKS) return;
  const { akey, sisi, tier } = dorong;
  // A card that is no longer `hidup` counts as no card at all.
  const { x, y } = kartu?.hidup ? titikLempar(kartu) : { x: sisi === 'naik' ? -40 : LEBAR + 40, y: TINGGI / 2 };
  const { lepas, kena } = waktuTier(tier);
  // The flight takes the tier's time from `lepas` to `kena`: 0.5 and 1.3 would give 0.8 seconds.
  // The minimum of 0.12 also keeps `t1` above `t0`, which the division in `terbangkan` relies on.
  const t1 = S.now + Math.max(0.12, kena - lepas);
  S.proyektil.push({ g: dorong, akey, x0: x, y0: y, x, y, t0: S.now, t1, rot: 0, vx: 0, vy: 0, u: 0 });
  semburPartikel(x, y, layar, 5, {
    w: warnaSisi(sisi),
    v0: 60,
    v1: 220,
    ay: 0,
    umur0: 0.25,
    umur1: 0.45,
    u0: 4,
    u1: 8,
  });
  if (GAYA_TERBANG[akey]?.menderu) bunyiTangga('whoosh', 0.7);
  else if (tier === 1) bunyiTangga('pop', 0.35);
}

/** One prop from each sender's card; from beside the screen where there is no card. */
export function lemparProyektil(dorong: DorongLuncur) {
  // `s` is read only now, because a request's card may have opened after the gift was announced.
  // An empty list is treated like a missing one and gives a single prop.
  if (dorong.vis?.length) for (const { s } of dorong.vis) lempar(dorong, s);
  else lempar(dorong);
}

function terbangkan(prop: ProyektilTangga, dt: number) {
  const gaya = GAYA_TERBANG[prop.akey] ?? GAYA_BIASA;
  const tujuan = titikBadanLayar();
  const { x, y } = prop;
  prop.u = jepitSatu((S.now - prop.t0) / (prop.t1 - prop.t0));
  const jauh = (gaya.kurva ?? EASING.inOutSine)(prop.u);
  prop.x = campur(prop.x0, tujuan.x, jauh);
  // The arc is 0 at both ends and full halfway: with `lengkung` at -150 the prop is lifted by 150
  // at mid-flight and by about 106 at a quarter of the time.
  prop.y = campur(prop.y0, tujuan.y, jauh) + Math.sin(Math.PI * prop.u) * gaya.lengkung;
  gaya.goyang?.(prop);
  // Measured against the place before this step and after the sway, so the heading follows the
  // path as it is seen. `dt` must be above 0.
  prop.vx = (prop.x - x) / dt;
  prop.vy = (prop.y - y) / dt;
  prop.rot += (gaya.putar ?? 0) * dt;
  if (acakVisual() < faktorKualitas()) gaya.jejak?.(prop);
}

export function perbaruiProyektil(dt: number) {
  // Keeps the remaining props in order without a new array. `sisa` never gets ahead of the reading
  // position, so no unread prop is overwritten: if the second of three lands, the third moves to
  // index 1 and the length becomes 2.
  let sisa = 0;
  for (const prop of S.proyektil) {
    terbangkan(prop, dt);
    if (S.now < prop.t1) S.proyektil[sisa++] = prop;
  }
  S.proyektil.length = sisa;
}
