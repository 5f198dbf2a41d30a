// The streamer's car: its picture, its exhaust, and where it is for all that hangs on it.
import { ingat } from '../../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../../runtime/kanvas/jalur';
import { ambilMilik } from '../../../../shared/bersih/saring';
import { TINGGI_DIAM_HOST } from '../../../../shared/tanjakan/arena';
import type { MobilHost25 } from '../../../../shared/tanjakan/kanvas-25d';
import { WARNA_TIM } from '../../../../shared/tanjakan/tabel-25d';
import { VARIAN_HOST } from '../../../hud/ikon';
import {
  ADEGAN_25,
  buatPoseSprite,
  gambarBayangan,
  gambarKendaraan,
  gambarKotakIso,
  hitungKedalaman,
  hitungPoseKendaraan,
  type OpsiKendaraan,
  type PoseSprite,
  PX_PER_M,
  RENDER_25,
  type TitikLayar,
} from '../../../kanvas';
import type { KonteksInti } from '../../../tipe';
import type { OpsiPartikel, Partikel25 } from '../partikel';
import { gambarGarisLaju, gambarPerisai } from './aura';
import { type EkspresiKuali, gambarSopirKuali, type OpsiSopir, pilihEkspresiKuali } from './kuali';

export { gambarTaliDerek, jangkarTali } from './tali';

export interface VarianHost extends MobilHost25 {
  /** Paints on the body before the driver comes, in the body's own frame. */
  hias?(ctx: Ctx, pose: PoseSprite): void;
}

/**
 * Two kinds of answer are mixed here. `u`, `z`, the lengths and the ends are computed at the call
 * from the current state, while `tf` and any anchor found in the picture date from the last
 * `gambar`.
 */
export interface Host25 {
  gambar(ctx: Ctx): void;
  /** Takes its shape out of a canvas that lies above the game's, so that it stands before all that is drawn there. */
  tembus(ctx: Ctx): void;
  perbarui(dt: number, partikel?: Partikel25 | null): void;
  /** A named point on the screen, as it was last drawn. */
  jangkar(nama: string, keluar?: TitikLayar): TitikLayar;
  u(): number;
  /** Height above its rest, m. */
  z(): number;
  panjang(): number;
  depanU(): number;
  belakangU(): number;
  /** Its key in the depth order. */
  kunci(): number;
  bingkai(): string;
  /** Null until its picture has been drawn. */
  readonly tf: PoseSprite | null;
  readonly warna: string;
}

/** The polished look has these larger than life. */
const SKALA_HOST_POLES: Readonly<Record<string, number>> = { mbg: 1.4, kopdes: 1.15 };

/** For a body without the point: its share of the length from the middle, and its height. */
const JANGKAR_HITUNG: Readonly<Record<string, readonly [number, number]>> = {
  bemperDepan: [0.5, 0.5],
  bemperBelakang: [-0.5, 0.5],
  kaitDepan: [0.5, 0.9],
  tangki: [-0.3, 0.7],
  atap: [0, 2],
  label: [0, 2.6],
};

const ASAP_BAN: OpsiPartikel = {
  du: -0.6,
  dv: 0.5,
  dz: 0.5,
  umur: 1.1,
  ukuran: 14,
  ukuran1: 40,
  warna: '#E9E9EC',
  a: 0.45,
};
const KNALPOT: OpsiPartikel = { du: -1.5, dz: 0.8, umur: 0.9, ukuran: 10, warna: '#8C8C90', a: 0.32 };
const NITRO: OpsiPartikel = { du: -6, umur: 0.25, ukuran: 12, warna: '#7FD8FF', a: 0.9 };

const teksStiker = ingat((baris: readonly string[]) => baris.join('\n'));

/**
 * The polished variant counts for 'mbg' alone. Any other name goes to the table, and one that the
 * table lacks ends at the plain 'mbg'.
 */
function varian(): VarianHost {
  const { mobil, mobilPoles } = ADEGAN_25;
  return (mobil === 'mbg' ? mobilPoles : null) ?? ambilMilik(VARIAN_HOST, mobil) ?? VARIAN_HOST.mbg;
}
/**
 * `hostSkala` is only a switch: with 2, 'mbg' still gets 1.4 from the table, and a car without an
 * entry stays at 1.
 */
const skala = () => (ADEGAN_25.hostSkala > 1 && ambilMilik(SKALA_HOST_POLES, ADEGAN_25.mobil)) || 1;
/**
 * Bumpers, shadow, bubble and exhaust all measure from this, so the scale must be the one that the
 * body is drawn with; 4.2 serves when there is no pose.
 */
const panjang = () => (hitungPoseKendaraan(varian().bingkai)?.panjang ?? 4.2) * skala();

export function buatHost25({ G, S, adu }: KonteksInti, opsi: { ekspresi?(): EkspresiKuali } = {}): Host25 {
  const { proj } = RENDER_25;
  const tanah = { x: 0, y: 0 };
  const titik = { x: 0, y: 0 };
  const sopir: OpsiSopir = { ekspresi: 'senang', t: 0 };
  const badan: OpsiKendaraan = { jangkar: 'tanah', pose: buatPoseSprite(), sopir: gambarSopir };
  const bayang: OpsiKendaraan = { jangkar: 'tanah', pose: buatPoseSprite() };
  const kotak = { panjang: 0, lebar: 0, tinggi: 0, warna: '#F4F4F2', teks: 'HOST' };
  let pose: PoseSprite | null = null;
  let sejakAsap = 0;

  // A set `xt` overrides the physical car, even when it is 0.
  const u = () => ADEGAN_25.xt ?? G.car?.x ?? 0;
  // Clamped at 0, so a car pressed below its rest height isn't drawn sunk into the road.
  const z = () => (G.car && G.track ? Math.max(0, G.car.y - G.track.h(G.car.x) - TINGGI_DIAM_HOST) : 0);
  // The lean against the slope, not against the horizon: an angle of 0.3 where the slope is 0.2
  // gives about 0.1.
  const miring = () => (G.car && G.track ? G.car.a - Math.atan(G.track.dh(G.car.x)) : 0);

  // Asks the drawn picture first, then computes from the table: for 'kaitDepan' on a length of 4
  // that is 2 ahead of the middle and 0.9 above `z`. An unknown name lands at the middle, 0.5 up.
  // Without `keluar` each call gets a new point.
  function jangkar(nama: string, keluar = { x: 0, y: 0 }) {
    if (pose?.titik(nama, keluar)) return keluar;
    const letak = ambilMilik(JANGKAR_HITUNG, nama);
    return proj.keLayar(u() + (letak?.[0] ?? 0) * panjang(), 0, z() + (letak?.[1] ?? 0.5), keluar);
  }

  // Handed to `gambarKendaraan` through `badan.sopir`. The variant's paint goes first so that the
  // pot covers it, and an expression given in `opsi` beats the one chosen from the round.
  function gambarSopir(ctx: Ctx, poseBadan: PoseSprite) {
    varian().hias?.(ctx, poseBadan);
    sopir.ekspresi = opsi.ekspresi?.() ?? pilihEkspresiKuali(S, G, adu);
    sopir.t = RENDER_25.waktu;
    sopir.goyang = G.st.gas ? 1 : 0.35;
    sopir.lompat = Math.min(1, z());
    gambarSopirKuali(ctx, poseBadan, sopir);
  }

  function gambarBadan(ctx: Ctx) {
    const { bingkai, velg, stiker } = varian();
    // The lean shrinks as `diam` grows and is gone at 1.
    badan.putar = -0.7 * miring() * (1 - ADEGAN_25.diam);
    badan.velg = velg;
    badan.putarRoda = G.car?.roda[0]?.putar;
    badan.stiker = teksStiker(stiker);
    proj.keLayar(u(), 0, z(), titik);
    ctx.save();
    // `tembus` repeats this shift; if the two differed, the hole would miss the body while the
    // screen shakes.
    ctx.translate(ADEGAN_25.shake.x, ADEGAN_25.shake.y);
    pose = gambarKendaraan(ctx, bingkai, titik.x, titik.y, proj.zoom * skala(), badan);
    ctx.restore();
    // With no picture `pose` is now null, so a box takes the body's place and `jangkar` falls back
    // to computed points.
    if (pose) return;
    kotak.panjang = panjang();
    kotak.lebar = 1.8 * skala();
    kotak.tinggi = 1.9 * skala();
    // The box is placed by its front end, hence half a length ahead of the car's middle.
    proj.keLayar(u() + kotak.panjang / 2, 0, z(), titik);
    gambarKotakIso(ctx, titik.x, titik.y, proj.zoom, kotak);
  }

  function gambar(ctx: Ctx) {
    if (!G.car) return;
    const meter = PX_PER_M * proj.zoom;
    proj.keLayar(u(), 0, 0, tanah);
    // The shadow thins as the car rises: at a height of 1 its alpha is 0.3 / 1.6, about 0.19.
    gambarBayangan(ctx, tanah.x, tanah.y, 1.05 * panjang() * meter, 0.62 * 1.9 * meter, 0.3 / (1 + 0.6 * z()));
    if (G.perisai) gambarPerisai(ctx, tanah, panjang(), S.perisaiS, false);
    gambarBadan(ctx);
    if (G.perisai) gambarPerisai(ctx, tanah, panjang(), S.perisaiS, true);
    // Must follow `gambarBadan`, which renews `pose`; earlier, the roof would be last frame's.
    if (pose) gambarGarisLaju(ctx, jangkar('atap', titik));
  }

  function tembus(ctx: Ctx) {
    // On the game's own canvas this would erase the car itself, and without a pose there is no
    // shape to cut.
    if (!pose || ctx === RENDER_25.g) return;
    bayang.putar = badan.putar;
    ctx.save();
    ctx.globalCompositeOperation = 'destination-out';
    ctx.translate(ADEGAN_25.shake.x, ADEGAN_25.shake.y);
    gambarKendaraan(ctx, pose.id, pose.X, pose.Y, proj.zoom * skala(), bayang);
    ctx.restore();
  }

  function perbarui(dt: number, partikel?: Partikel25 | null) {
    if (!G.car || !partikel) return;
    const { gas, burnout, nitro } = G.st;
    // Time adds up without gas too, so the first puff comes at once when the driver steps on it.
    sejakAsap += dt;
    if (!(gas || burnout) || sejakAsap <= (burnout ? 0.1 : 0.14)) return;
    // Set to 0 rather than reduced by the gap, so one long step gives one puff and not a burst.
    sejakAsap = 0;
    const ekor = u() - panjang() / 2;
    // A burnout smokes low at the wheels and replaces the exhaust, which leaves behind the tail
    // and rises with the car.
    if (burnout) partikel.pancarDi('asap', ASAP_BAN, ekor + 0.9, 0.9, 0.25);
    else partikel.pancarDi('asap', KNALPOT, ekor - 0.2, 0.5, 0.45 + z());
    // Nitro shares the pace above, so it gives no flame without gas or a burnout.
    if (nitro) partikel.pancarDi('api', NITRO, ekor - 0.4, 0.5, 0.45 + z());
  }

  return {
    gambar,
    tembus,
    perbarui,
    jangkar,
    u,
    z,
    panjang,
    depanU: () => u() + panjang() / 2,
    belakangU: () => u() - panjang() / 2,
    kunci: () => hitungKedalaman(u(), 0),
    bingkai: () => varian().bingkai,
    // A getter, since `pose` is reassigned at each drawing; a plain property would keep the null
    // from the start.
    get tf() {
      return pose;
    },
    warna: WARNA_TIM.krem,
  };
}
