/*
 * Paints two pranks on the host from tau, the seconds since each began: a bucket that pours water
 * and a buffalo that lands on the stone ahead. Poses follow from tau, so no phase is stored
 * between frames. The buffalo also puts a sink and a tilt in keadaanMelayang.amblasM, which the
 * stones' bob and tilt read, while the bucket queues its splash in lapisDepan instead of drawing
 * it at once.
 */
import { campur, jepitSatu } from '../../../runtime/kanvas/easing';
import { zonaDekal } from '../../dunia/zona';
import { titikBaru } from '../../host/geometri';
import { keadaanTangga as S } from '../../keadaan';
import type { Ctx } from '../../seni/kanvas';
import { gambarSpriteTangga } from '../../seni/sprite';
import { keadaanMelayang } from '../keadaan';
import { di, gambarBagian, titikBagian } from './bagian';
import {
  atasBatu,
  ikutHost,
  kadarMelaju,
  lapisDepan,
  type PelukisAksi,
  type PelukisDepan,
  type Percik,
  percikkan,
} from './panggung';

// The two small pranks of the TURUN team: the bucket and the buffalo.

// biome-ignore format: a particle a row
const [TETES, LUMPUR]: Percik[] = [
  { peluang: 0.6, peluangTetap: 0.1, sebarX: 6, vx: [-60, 20], vy: [60, 180],
    rupa: { x: 0, y: 0, ay: 600, umur: 0.6, u: 4, w: '#8FE3FF' } },
  { peluang: 0.15, sebarX: 30, vx: [-60, 60], vy: [-120, -40],
    rupa: { x: 0, y: 0, ay: 500, umur: 0.6, u: 4, w: '#8A5A3A' } },
];

const titik = titikBaru();

const EMBER = 'emberTumpah';
/** Seconds at which it begins to pour, is empty, and flies off. */
const [TUANG, KOSONG, PERGI] = [0.25, 2.6, 2.8];
/**
 * Set by gambarEmber before it queues gambarCipratan, whose arguments carry no tau from which to
 * work out the opacity.
 */
let pekatCipratan = 0;

const gambarCipratan: PelukisDepan = (ctx, _t, { kaki }) =>
  gambarBagian(
    ctx,
    EMBER,
    'cipratan',
    di(kaki.x + 10, kaki.y + 4)
      .pada('bawah')
      .kali(0.8)
      .pekat(pekatCipratan),
  );

export const gambarEmber: PelukisAksi = (ctx, { tau }, t, { f, kaki }) => {
  const pergi = jepitSatu((tau - PERGI) / 0.8);
  // One place serves all three bucket frames. At tau 3.2 pergi is 0.5, so the bucket is 110 ahead
  // of the feet and about 200 above them.
  const letak = di(kaki.x + f * (40 + 140 * pergi), kaki.y - 120 + 4 * Math.sin(3 * t) - 160 * pergi).cermin(f < 0);
  if (tau >= TUANG && tau < KOSONG) {
    gambarBagian(ctx, EMBER, 'ember-miring', letak.pada('mulut'));
    const mulut = titikBagian(EMBER, 'ember-miring', 'mulut', letak, titik);
    percikkan(TETES, mulut.x, mulut.y, -f);
  } else if (pergi < 1) {
    gambarBagian(ctx, EMBER, tau < TUANG ? 'ember' : 'ember-terbalik', letak.pada('bawah').pekat(1 - pergi));
  }
  gambarBagian(
    ctx,
    EMBER,
    'genangan',
    di(kaki.x, kaki.y - 1)
      .pada('pusat')
      .pekat(0.9),
  );
  // Full until 0.9, half at 1.05 and gone at 1.2 seconds, after which nothing more is queued.
  pekatCipratan = 1 - jepitSatu((tau - 0.9) / 0.3);
  if (tau > 0.3 && pekatCipratan > 0) lapisDepan.push(gambarCipratan);
};

const KERBAU = 'kerbauDuduk';
/** Seconds at which the buffalo lands. */
export const KERBAU_MENDARAT = 0.55;
const DALAM_AMBLAS = 18;
const BATU_LEPAS = [0, 1, 2, 3, 4].map((zona) => `batu.z${zona}.lebar`);
const batuLepas = { alpha: 0, sudut: 0, sx: 1.25, sy: 1.25 };
const amblas = { n: 0, y: 0, rot: 0 };

/**
 * Lets the stone give way over 0.3 seconds from the landing: at tau 0.7 it is halfway, 9 down and
 * tilted by 0.04. The same object is refilled each frame.
 */
function tekanBatu(n: number, tau: number, f: number) {
  const turun = jepitSatu((tau - KERBAU_MENDARAT) / 0.3);
  amblas.n = n;
  amblas.y = DALAM_AMBLAS * turun;
  amblas.rot = -0.08 * f * turun;
  keadaanMelayang.amblasM = amblas;
}

/** When the host is too fast for the stones, the buffalo comes down with him on the one that he has broken loose. */
function bawaBatu(ctx: Ctx, x: number, y: number) {
  batuLepas.alpha = kadarMelaju();
  batuLepas.sudut = amblas.rot;
  if (batuLepas.alpha > 0) gambarSpriteTangga(ctx, BATU_LEPAS[zonaDekal(amblas.n)], x, y, batuLepas);
}

function gambarDebu(ctx: Ctx, x: number, y: number, tau: number) {
  const pekat = 1 - jepitSatu((tau - 0.9) / 0.4);
  if (pekat === 0) return;
  gambarBagian(
    ctx,
    KERBAU,
    'debu-1',
    di(x - 40, y + 10)
      .kali(0.9)
      .pekat(pekat),
  );
  gambarBagian(
    ctx,
    KERBAU,
    'debu-2',
    di(x + 40, y + 8)
      .kali(0.9)
      .pekat(pekat),
  );
}

export const gambarKerbau: PelukisAksi = (ctx, { tau }, t, { f }) => {
  // The next step above the host, even when he stands exactly on one: both 12 and 12.4 give 13.
  const n = Math.ceil(S.pos + 0.01);
  // Must precede bawaBatu, which reads this frame's amblas.n and amblas.rot.
  tekanBatu(n, tau, f);
  const { x, y } = ikutHost(atasBatu(n, t, titik), 1.4, f);
  bawaBatu(ctx, x, y);
  percikkan(LUMPUR, x, y + 4);
  if (tau < KERBAU_MENDARAT) {
    const maju = tau / KERBAU_MENDARAT;
    // Leaps in from 180 away on side f; at half time it is 90 away, at the top of an arc 90 high.
    const letak = di(campur(x + 180 * f, x, maju), y - 90 * Math.sin(Math.PI * maju));
    gambarBagian(ctx, KERBAU, 'kerbau-lompat', letak.pada('bawah').cermin(f > 0));
    return;
  }
  // Squashed for 0.2 seconds after landing, and only then does it sit and sway.
  const gepeng = tau < 0.75;
  const letak = di(gepeng ? x : x + 1.2 * Math.sin(9 * t), y);
  gambarBagian(ctx, KERBAU, gepeng ? 'kerbau-gepeng' : 'kerbau-duduk', letak.pada('duduk').cermin(f > 0));
  gambarDebu(ctx, x, y, tau);
};
