/*
 * Draws one thrown prop at its present place on the screen, in the look of its lane.
 * `gambarProyektil` finds the lane's entry in a table and asks the loader for its sprite; the
 * entry then draws either that sprite or a fallback made of shapes and emoji. Place, velocity and
 * rotation are read from the prop and left unchanged. Sway and spin come from the prop's age or
 * from the shared clock `S.now`, so a drawing needs no memory of the frame before.
 */
import { jepit, tabelKunci } from '../../shared/bersih/saring';
import type { SpriteTangga } from '../aset/atlas';
import { ambilSprite } from '../aset/pemuat';
import { opsiSprite } from '../host/lukis';
import { keadaanTangga as S } from '../keadaan';
import { gambarBalon, gambarJimat, gambarPegas } from '../seni/benda';
import { pijar } from '../seni/cap';
import { type Ctx, isiJalur, jalurLingkaran } from '../seni/kanvas';
import { gambarSpriteTangga, titikSpriteTangga } from '../seni/sprite';
import { glyphStiker } from '../seni/stiker';
import type { ProyektilTangga } from '../tipe-visual';
import { gambarApiCadangan, gambarApiSeni, gambarEmoji, gambarTerputar, SPRITE_ROKET, TINT_NAGA } from './lukis';

/** How a lane's thrown prop looks: with its sprite, `umur` seconds into the flight, and without. */
interface RupaProyektil {
  sprite: string;
  seni(ctx: Ctx, prop: ProyektilTangga, sprite: SpriteTangga, umur: number): void;
  cadangan(ctx: Ctx, prop: ProyektilTangga): void;
}

const UKURAN_JIMAT = 58;
const WARNA_BALON = ['#FF4D6D', '#FFC93C', '#2CC8EE'];

/**
 * One pair reused for each rocket: `titikSpriteTangga` fills it and the flame reads it straight
 * after, so nothing should keep it for later.
 */
const nosel: [number, number] = [0, 0];

/**
 * The direction of flight in radians, with y growing downward. A prop that has not moved yet has
 * both velocities at 0 and gets -0.6, about 34 degrees above the level, pointing right.
 */
const haluan = ({ vx, vy }: ProyektilTangga) => (vx || vy ? Math.atan2(vy, vx) : -0.6);

/**
 * Builds the entry for both charm lanes. `cahaya` colours the glow behind the sprite; `cakram`,
 * `jari` and `jenis` only matter to the fallback.
 */
const jimat = (sprite: string, cahaya: string, cakram: string, jari: number, jenis: string): RupaProyektil => ({
  sprite,
  seni(ctx, { x, y }, gambar, umur) {
    pijar(ctx, x, y, 0.95 * UKURAN_JIMAT, cahaya, 0.55);
    const opsi = opsiSprite(UKURAN_JIMAT / Math.max(gambar.w, gambar.h), 0.2 * Math.sin(3 * umur));
    // Squeezing the width by a cosine makes the flat picture seem to turn about its upright axis.
    // The floor of 0.32 keeps it from thinning to a line where the cosine passes 0.
    opsi.sx = Math.max(0.32, Math.abs(Math.cos(7 * umur)));
    gambarSpriteTangga(ctx, gambar, x, y, opsi);
  },
  cadangan(ctx, { x, y, rot }) {
    jalurLingkaran(ctx, x, y, jari);
    isiJalur(ctx, cakram);
    gambarJimat(ctx, x, y, 46, 70, rot, jenis);
  },
});

const RUPA_PROYEKTIL = tabelKunci<RupaProyektil>({
  naik1: {
    sprite: 'naik.properti.balon-ikat-3',
    seni(ctx, { x, y }, sprite, umur) {
      const opsi = opsiSprite(100 / sprite.h, 0.16 * Math.sin(7 * umur), false, 'ikatan');
      gambarSpriteTangga(ctx, sprite, x, y + 34, opsi);
    },
    cadangan(ctx, { x, y }) {
      for (let i = 0; i < WARNA_BALON.length; i++) {
        // Without the sway, i = 0, 1, 2 puts the balloons at x - 26, x and x + 26, and at y - 2, y
        // - 14 and y - 2, so the middle one is highest. Adding i to the phase keeps them from
        // swaying in step.
        const xBalon = x - 26 + 26 * i + 5 * Math.sin(6 * S.now + i);
        gambarBalon(ctx, x, y + 34, xBalon, y - 14 + 12 * Math.abs(i - 1), 16, WARNA_BALON[i]);
      }
    },
  },
  naik2: {
    sprite: 'naik.properti.pegas-lempar',
    seni: (ctx, { x, y }, sprite, umur) => gambarSpriteTangga(ctx, sprite, x, y, opsiSprite(60 / sprite.w, 9 * umur)),
    cadangan: (ctx, { x, y }) =>
      gambarPegas(ctx, x, y + 26, 52 + 16 * Math.sin(30 * S.now), 30, 0.4 * Math.sin(12 * S.now)),
  },
  naik3: jimat('naik.properti.jimat-angin-depan', '#FFD65A', 'rgba(255,226,122,.35)', 46, 'emas'),
  naik4: {
    sprite: SPRITE_ROKET,
    seni(ctx, prop, sprite) {
      const opsi = opsiSprite(96 / sprite.w, haluan(prop));
      // The nozzle is looked up with the same `opsi` that draws the rocket, so the flame stays
      // attached at any heading. The flame goes first and the rocket covers its root.
      titikSpriteTangga(sprite, 'nosel', prop.x, prop.y, opsi, nosel);
      gambarApiSeni(ctx, nosel[0], nosel[1], 70, haluan(prop), S.now);
      gambarSpriteTangga(ctx, sprite, prop.x, prop.y, opsi);
    },
    cadangan(ctx, prop) {
      const sudut = haluan(prop);
      gambarApiCadangan(ctx, prop.x - 30 * Math.cos(sudut), prop.y - 30 * Math.sin(sudut), 50, 22, sudut, S.now);
      // The emoji points up and to the right.
      gambarTerputar(ctx, glyphStiker('🚀', 70), prop.x, prop.y, sudut + Math.PI / 4);
    },
  },
  turun1: {
    sprite: 'turun.properti.kulit-pisang-terbang',
    // `rot` is 0 until the first flight step; until then the age times 16 is used, the same rate
    // at which `putar` turns this lane's prop.
    seni: (ctx, { x, y, rot }, sprite, umur) =>
      gambarSpriteTangga(ctx, sprite, x, y, opsiSprite(62 / sprite.w, rot || 16 * umur)),
    cadangan: (ctx, { x, y, rot }) => gambarEmoji(ctx, '🍌', 62, x, y, rot),
  },
  turun2: {
    sprite: 'turun.turun2.badak-samping-B',
    seni(ctx, { x, y, vx }, sprite, umur) {
      const opsi = opsiSprite(124 / sprite.w, 0.05 * Math.sin(30 * umur), vx > 0);
      gambarSpriteTangga(ctx, sprite, x, y - 5 * Math.abs(Math.sin(18 * umur)), opsi);
    },
    cadangan: (ctx, { x, y }) => gambarEmoji(ctx, '🦏', 96, x, y, 0.06 * Math.sin(30 * S.now)),
  },
  turun3: jimat('turun.properti.cakram-bayang-depan', '#B266FF', 'rgba(106,42,184,.4)', 44, 'ungu'),
  turun4: {
    sprite: 'turun.turun4.naga-tukik',
    seni(ctx, { x, y, vx, vy }, sprite) {
      // The tilt stays within 0.4 radians, and the divisor is at least 80, so a nearly vertical
      // flight can't divide by 0. With vx = -200 and vy = 100 the tilt is 0.2, negated for
      // leftward flight so that the head still dips.
      const tukik = 0.4 * jepit(vy / Math.max(80, Math.abs(vx)), -1, 1);
      gambarSpriteTangga(ctx, sprite, x, y, opsiSprite(176 / sprite.w, vx > 0 ? tukik : -tukik, vx > 0));
    },
    cadangan: (ctx, { x, y, vx, vy }) => gambarEmoji(ctx, '🐉', 120, x, y, 0.15 * Math.atan2(vy, vx), TINT_NAGA),
  },
});

/** In screen units. Only the eight classic lanes have a prop here. */
export function gambarProyektil(ctx: Ctx, prop: ProyektilTangga) {
  const rupa = RUPA_PROYEKTIL[prop.akey];
  if (!rupa) return;
  // Asked for on each draw, so a prop already in the air changes from fallback to sprite once the
  // picture is loaded.
  const sprite = ambilSprite(rupa.sprite);
  if (sprite) rupa.seni(ctx, prop, sprite, S.now - prop.t0);
  else rupa.cadangan(ctx, prop);
}
