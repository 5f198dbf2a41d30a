/*
 * Draws the props of both teams round the canvas origin, which the caller must have moved into
 * place. `gambarMaju` and `gambarMundur` pick the prop by the pose's `kunci`; anything that moves
 * is worked out from the pose, so the same pose gives the same picture. The frames' named points
 * tell where wheels, flames and grips go, which keeps the parts together at any scale. The two
 * builders at the end hand these functions out once a team's frames are there.
 */
import { campur } from '../../../shared/kurva';
// The props of both teams.

import { DERAJAT } from '../../../runtime/kanvas/jalur';
import type { Titik } from '../../../runtime/kanvas/sprite/tipe';
import { type Ctx, isiGarisLomba, PUTARAN } from '../../mesin/kanvas';
import { sudutArahLomba, titikSpriteLomba } from '../../mesin/seni';
import type { PoseAksiMaju, PoseAksiMundur, SeniKualibelanga } from '../tokoh/seni';
import { ATLAS_KUALIBELANGA, gambarBagian, keluargaTermuat, SKALA_LOGIS_LOMBA as LOGIS } from './aset';
import { SKALA_SENI_LOMBA } from './rig';

const BAKIAK = ATLAS_KUALIBELANGA['maju.bakiak'];
const TAMPAH = ATLAS_KUALIBELANGA['maju.tampah-samping'];
const GEROBAK = ATLAS_KUALIBELANGA['mundur.gerobak-badan'];
const WAJAN = ATLAS_KUALIBELANGA['mundur.oseng-belanga'];
const SUTIL = ATLAS_KUALIBELANGA['mundur.oseng-sutil'];

const LEBAR_BAKIAK = 130;
/**
 * Each named point of this frame is taken for an axle, so a point added there for another purpose
 * would get a wheel too.
 */
const RODA_BAKIAK: readonly Titik[] = Object.values(BAKIAK.titik);
/** From the clogs' pivot down to the bottom of their lowest wheel, in frame pixels. */
const TURUN_RODA = Math.max(...RODA_BAKIAK.map(([, y]) => y)) + ATLAS_KUALIBELANGA['maju.roda'].h / 2 - BAKIAK.pivot[1];
const LEBAR_TAMPAH = (TAMPAH.titik.tepiKanan[0] - TAMPAH.titik.tepiKiri[0]) * LOGIS;

/**
 * The grip lies 57% of the way from the pivot to the blade's tip: with 10 and 110 on one axis it
 * is at 67.
 */
const diSutil = (sumbu: number) => campur(SUTIL.pivot[sumbu], SUTIL.titik.ujungDaun[sumbu], 0.57);
const GENGGAM_SUTIL: Titik = [diSutil(0), diSutil(1)];
/**
 * Cancels the blade's slant in the artwork, so that `rot` 0 points it straight up. A blade drawn
 * at -60 degrees gets -30, which makes -90.
 */
const TEGAK_SUTIL = -90 - sudutArahLomba(SUTIL.pivot, SUTIL.titik.ujungDaun);
const LIDAH_API = 7;

const skalaBenda = (kunci: keyof typeof SKALA_SENI_LOMBA, skala: number) => LOGIS * SKALA_SENI_LOMBA[kunci] * skala;

/**
 * Height of the pivot above the ground for clogs of width `lebar`. It grows in proportion, so 65
 * gives half the height of the usual 130.
 */
const tinggiBakiak = (lebar = LEBAR_BAKIAK) => TURUN_RODA * skalaBenda('bakiak', lebar / LEBAR_BAKIAK);

function bakiak(ctx: Ctx, { skala = 1, t = 0, jangkar }: PoseAksiMaju) {
  const besar = skalaBenda('bakiak', skala);
  // With 'sol' the pivot itself sits on the origin; otherwise the clogs are raised until the
  // lowest wheel touches y = 0.
  const y = jangkar === 'sol' ? 0 : -TURUN_RODA * besar;
  gambarBagian(ctx, 'maju.bakiak', 0, y, besar);
  for (let i = 0; i < RODA_BAKIAK.length; i++) {
    const poros = titikSpriteLomba(BAKIAK, RODA_BAKIAK[i], 0, y, besar);
    gambarBagian(ctx, 'maju.roda', poros[0], poros[1], besar, (20 * t) / DERAJAT);
  }
}

function gambarMaju(ctx: Ctx, pose: PoseAksiMaju) {
  const { kunci, skala = 1, t = 0, i = 0, rot = 0 } = pose;
  switch (kunci) {
    case 'kerupuk':
      return gambarBagian(
        ctx,
        i % 2 ? 'maju.kerupuk-2' : 'maju.kerupuk-1',
        0,
        0,
        skalaBenda(kunci, skala),
        rot / DERAJAT,
      );
    case 'bakiak':
      return bakiak(ctx, pose);
    case 'kipas':
      // The fan swings 0.22 radians, about 12.6 degrees, to either side; the division turns
      // radians into the degrees that `gambarBagian` takes.
      return gambarBagian(
        ctx,
        'maju.kipas',
        0,
        0,
        skalaBenda(kunci, skala),
        (0.22 * Math.sin(PUTARAN * 3 * t)) / DERAJAT,
      );
    case 'tampah':
      return gambarBagian(ctx, 'maju.tampah-samping', 0, 0, (200 * skala) / LEBAR_TAMPAH);
  }
}

function cabai(ctx: Ctx, { skala = 1, i = 0, jangkar }: PoseAksiMundur) {
  const id = i % 2 ? 'mundur.cabai-2' : 'mundur.cabai-1';
  // Anchored by its tip, the chilli is placed by that point instead of the frame's pivot;
  // `undefined` acts like leaving the argument out.
  const ujung = jangkar === 'ujung' ? ATLAS_KUALIBELANGA[id].titik.ujung : undefined;
  gambarBagian(ctx, id, 0, 0, skalaBenda('cabai', skala), 0, false, ujung);
}

function gerobak(ctx: Ctx, { skala = 1, gulir = 0 }: PoseAksiMundur) {
  const besar = skalaBenda('gerobak', skala);
  gambarBagian(ctx, 'mundur.gerobak-badan', 0, 0, besar);
  for (let i = 0; i < 2; i++) {
    const poros = titikSpriteLomba(GEROBAK, i ? GEROBAK.titik.rodaKanan : GEROBAK.titik.rodaKiri, 0, 0, besar);
    // `gulir` is the roll in radians, and its sign is turned: 1 gives about -57.3 degrees.
    gambarBagian(ctx, 'mundur.gerobak-roda', poros[0], poros[1], besar, -gulir / DERAJAT);
  }
  const atap = titikSpriteLomba(GEROBAK, GEROBAK.titik.kuali, 0, 0, besar);
  gambarBagian(ctx, 'mundur.gerobak-kuali', atap[0], atap[1], besar);
}

/** The flames that leap from the wok's mouth. */
function kobaran(ctx: Ctx, besar: number, { skala = 1, t = 0, api = 1 }: PoseAksiMundur) {
  // Only x is taken from the right lip. The left lip sets the height for all the flames, so the
  // rim must be level in the artwork.
  const kanan = titikSpriteLomba(WAJAN, WAJAN.titik.bibirKanan, 0, 0, besar)[0];
  const bibir = titikSpriteLomba(WAJAN, WAJAN.titik.bibirKiri, 0, 0, besar);
  const jarak = (kanan - bibir[0]) / LIDAH_API;
  // More than half the spacing, so neighbours overlap: a mouth 70 wide gives tongues 10 apart and
  // 12.4 wide, with no gaps between them.
  const setengah = 0.62 * jarak;
  const dasar = bibir[1] + 10 * skala;
  for (let i = 0; i < LIDAH_API; i++) {
    const x = bibir[0] + (i + 0.5) * jarak;
    // Between 36 and 68 high before `api` and `skala`; the shift of 1.7 per tongue keeps them from
    // rising together.
    const tinggi = (52 + 16 * Math.sin(18 * t + 1.7 * i)) * api * skala;
    ctx.beginPath();
    ctx.moveTo(x - setengah, dasar);
    ctx.quadraticCurveTo(x - 0.55 * setengah, bibir[1] - 0.6 * tinggi, x, bibir[1] - tinggi);
    ctx.quadraticCurveTo(x + 0.55 * setengah, bibir[1] - 0.6 * tinggi, x + setengah, dasar);
    ctx.closePath();
    isiGarisLomba(ctx, i % 2 ? '#FF8A1A' : '#FFC24A', 3, '#B23A0C');
  }
}

function gambarMundur(ctx: Ctx, pose: PoseAksiMundur) {
  const { kunci, skala = 1, api = 1, x = 0, y = 0, rot = 0 } = pose;
  const besar = skalaBenda(kunci, skala);
  switch (kunci) {
    case 'minyak':
      return gambarBagian(ctx, 'mundur.minyak-tetes', 0, 0, besar);
    case 'cabai':
      return cabai(ctx, pose);
    case 'gerobak':
      return gerobak(ctx, pose);
    case 'oseng':
      // The fire comes first so that the wok is painted over its lower ends. An `api` of 0 leaves
      // the wok without flames.
      if (api > 0) kobaran(ctx, besar, pose);
      return gambarBagian(ctx, 'mundur.oseng-belanga', 0, 0, besar);
    case 'sutil':
      // The one prop here that uses the pose's `x` and `y`: they place the grip, and the turner
      // rotates about it.
      return gambarBagian(ctx, 'mundur.oseng-sutil', x, y, besar, TEGAK_SUTIL + rot / DERAJAT, false, GENGGAM_SUTIL);
  }
}

/**
 * Null means that the frames are not there yet, so a caller has to ask again later and not keep
 * the null.
 */
export const buatSeniMaju = (): SeniKualibelanga<'aksi-maju'> | null =>
  keluargaTermuat('maju.') ? { gambar: gambarMaju, tinggiBakiak } : null;

export const buatSeniMundur = (): SeniKualibelanga<'aksi-mundur'> | null =>
  keluargaTermuat('mundur.') ? { gambar: gambarMundur } : null;
