// The giant meatball drops behind the buyers, cracks the road, and two of them climb on.
import { campur, halusSatu, jepitSatu } from '../../runtime/kanvas/easing';
import type { Ctx } from '../../runtime/kanvas/jalur';
import type { OpsiSprite } from '../../runtime/kanvas/sprite/letak';
import { jepit } from '../../shared/bersih/saring';
import type { KeadaanPentoldaki, SinemaPentoldaki } from '../inti';
import { ATLAS_PENTOLDAKI, gambarBagianPentoldaki, gambarSpritePentoldaki, jarakTitikPentoldaki } from '../seni';
import { GAMBAR_TOKOH_PENTOLDAKI, type SifatPembeli } from '../tokoh';
import { babakKini, majuMasuk, RAKSASA, ruangTegak, tempatBakso } from './panggung';
import type { BahanRaksasa } from './tipe';

const BAKSO = RAKSASA.maju.sprite;
const RETAK = 'bakso-raksasa.retak-jalan';
const CIPRATAN = 'bakso-raksasa.cipratan-kuah-1';
/**
 * The ball's radius in pixels of its sprite frame, by which `gambarBulatan` scales it to metres.
 * If the two points give no distance, half the frame's width serves.
 */
const JARI_BINGKAI = jarakTitikPentoldaki(BAKSO, 'pivot', 'jari') || ATLAS_PENTOLDAKI[BAKSO].w / 2;

/** The share of its entrance after which it touches down, having fallen this many metres. */
const SAAT_MENDARAT = 0.38;
const TINGGI_JATUH = 9;

/** 0 at the touch-down, 1 when a further `lama` of the entrance has passed. */
const sejakMendarat = (masuk: number, lama: number) => jepitSatu((masuk - SAAT_MENDARAT) / lama);

/**
 * `gambar` fills `bakso` first in each frame, and the other functions read place, ground and
 * radius from it. The option objects are reused from frame to frame, so each field that varies
 * must be set again before drawing.
 */
export function buatBaksoSinema({ dunia, efek, kamera }: BahanRaksasa) {
  const opsiBakso: OpsiSprite = {};
  const opsiCipratan: OpsiSprite = {};
  const penunggang: SifatPembeli = { sorak: true, condong: 0.05 };
  /** In the present frame, in metres. */
  const bakso = { x: 0, tanah: 0, r: 0 };
  /** The start of the cinematic in which it has landed. */
  let mendaratPada: number | null = null;

  // Each puff of dust takes the ground height at its own x, because the road slopes under the
  // ball.
  function hantam() {
    const { x, tanah, r } = bakso;
    kamera.guncang(1.3);
    efek.debu(x - 0.6 * r, dunia.tinggiTanah(x - 0.6 * r), 10);
    efek.debu(x + 0.6 * r, dunia.tinggiTanah(x + 0.6 * r), 10);
    efek.kilauan(x, tanah + 2 * r, 10, '#fff2a0', 1.4);
  }

  // The crack is 2.6 m wide at any zoom. The angle is negated since canvas y grows downward, so a
  // rising road needs a turn to the left.
  function gambarRetak(ctx: Ctx) {
    const meter = kamera.skala();
    const skala = (2.6 * meter) / ATLAS_PENTOLDAKI[RETAK].w;
    const sudut = -Math.atan(dunia.kemiringan(bakso.x));
    gambarBagianPentoldaki(
      ctx,
      RETAK,
      kamera.keX(bakso.x),
      kamera.keY(bakso.tanah - 0.05),
      skala,
      sudut,
      'pivot',
      0.85,
    );
  }

  function gambarBulatan(ctx: Ctx, masuk: number, guling: number) {
    const jatuh = TINGGI_JATUH * (1 - halusSatu(masuk / SAAT_MENDARAT));
    const pantul = sejakMendarat(masuk, 0.25);
    // The squash lasts 0.07 of the entrance and is deepest halfway, at 0.82 of the height. The
    // centre below sinks by the same factor, which keeps the underside on the road.
    const pipih = 1 - 0.18 * Math.sin(Math.PI * sejakMendarat(masuk, 0.07));
    // The bounce fades as it goes: halfway, at `pantul` 0.5, it is 0.55 × 1 × 0.5 = 0.275 m high.
    const pusat = bakso.tanah + bakso.r * pipih + jatuh + 0.55 * Math.sin(Math.PI * pantul) * (1 - pantul);
    opsiBakso.skala = (bakso.r * kamera.skala()) / JARI_BINGKAI;
    opsiBakso.sy = pipih;
    opsiBakso.sudut = 0.6 * guling;
    gambarSpritePentoldaki(ctx, BAKSO, kamera.keX(bakso.x), kamera.keY(pusat), opsiBakso);
  }

  function gambarCipratan(ctx: Ctx, u: number) {
    opsiCipratan.skala = ((2.2 + u) * kamera.skala()) / ATLAS_PENTOLDAKI[CIPRATAN].w;
    opsiCipratan.alpha = 1 - u;
    // One splash to each side, the left one mirrored. They grow from 2.2 to 3.2 m while fading,
    // and at u = 1 the loop draws nothing.
    for (let sisi = -1; sisi <= 1 && u < 1; sisi += 2) {
      opsiCipratan.cermin = sisi < 0;
      const x = kamera.keX(bakso.x + sisi * 1.1 * bakso.r);
      gambarSpritePentoldaki(ctx, CIPRATAN, x, kamera.keY(bakso.tanah + 0.4 + 0.6 * u), opsiCipratan);
    }
  }

  function gambarPenunggang(ctx: Ctx, S: KeadaanPentoldaki, u: number) {
    const meter = kamera.skala();
    const naik = halusSatu(u);
    for (let i = 0; i < 2; i++) {
      const asal = tempatBakso(S) + 2.4 + 0.4 * i;
      const x = campur(asal, bakso.x - 0.35 + 0.62 * i, naik);
      // The leap's arc is back at 0 when u reaches 1, where the small bobbing on top of the ball
      // takes over.
      const loncat = u < 1 ? 1.2 * Math.sin(Math.PI * naik) : 0.12 * Math.abs(Math.sin(6 * S.now + i));
      const y = campur(dunia.tinggiTanah(asal), bakso.tanah + 1.5 * bakso.r + 0.08 * i, naik) + loncat;
      penunggang.s = 0.95 * meter;
      penunggang.desain = i;
      penunggang.fase = 8 * S.now + i;
      GAMBAR_TOKOH_PENTOLDAKI.pembeli(ctx, kamera.keX(x), kamera.keY(y), 0.85 * meter, 0.045 * meter, penunggang);
    }
  }

  function gambar(ctx: Ctx, S: KeadaanPentoldaki, sinema: SinemaPentoldaki) {
    const babak = babakKini(S, sinema);
    const masuk = majuMasuk(babak);
    const guling = babak.babak === 'varian' ? halusSatu(babak.u) : 0;
    bakso.x = tempatBakso(S) + guling * (sinema.varian === 'unggul' ? 0.9 : 0.4);
    bakso.tanah = dunia.tinggiTanah(bakso.x);
    // The radius follows the room above the resting place, not the rolling x, so rolling does not
    // resize the ball. A room of 3.1 m gives 1.85 / 1.55 = 1.19 m; 5 m would give 2.42 and is held
    // to 1.7.
    bakso.r = jepit((ruangTegak(kamera, dunia, tempatBakso(S)) - 1.25) / 1.55, 1.05, 1.7);
    // A frame may step over the exact moment, hence `>=`. Remembering `t0` lets the impact happen
    // once in each cinematic, even when drawing begins after the touch-down.
    if (masuk >= SAAT_MENDARAT && mendaratPada !== sinema.t0) {
      mendaratPada = sinema.t0;
      hantam();
    }
    const mendarat = mendaratPada === sinema.t0;
    if (mendarat) gambarRetak(ctx);
    gambarBulatan(ctx, masuk, guling);
    if (mendarat) gambarCipratan(ctx, sejakMendarat(masuk, 0.24));
    // The riders climb between 0.5 and 0.8 of the entrance, after the ball has landed at 0.38, and
    // then stay on top.
    if (masuk >= 0.5) gambarPenunggang(ctx, S, jepitSatu((masuk - 0.5) / 0.3));
  }

  return {
    gambar,
    // Needed when a cinematic with the same `t0` is to be played again: its impact would otherwise
    // count as done.
    lupakan() {
      mendaratPada = null;
    },
  };
}
