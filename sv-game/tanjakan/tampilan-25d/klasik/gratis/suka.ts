/*
 * Turns the likes in the queue into flying tokens and into short marks on the car. `perbarui`
 * watches for actors that have left the phase 'datang', sounds them once and starts the timers
 * `kilauT` and `lumpurT`; `gambarBekas` draws from those timers alone. `gambarToken` is separate:
 * it works out each token's place from the actor's own progress. The drawing functions share the
 * scratch points and `letak`, so each sets them anew before use.
 */
import { jepitSatu } from '../../../../runtime/kanvas/easing';
// Likes: hearts of fuel fly into the tank, lumps of mud onto the front bumper.
import { type Ctx, jalurLingkaran } from '../../../../runtime/kanvas/jalur';
import { campur } from '../../../../shared/kurva';
import { MAKS_PENDORONG_TAMPIL } from '../../../../shared/tanjakan/pendorong-25d';
import { JENIS_LIKE } from '../../../../shared/tanjakan/tabel';
import { spriteLikeHati } from '../../../hud/ikon';
import { gambarKilau, gambarMeteranBensin, gambarSprite, isiBergaris, RENDER_25 } from '../../../kanvas';
import type { KonteksMomen } from '../konteks';
import { type AktorGambar, aturTitikLabel, type Penggambar } from '../pendorong/aktor';
import { SKALA_PROPERTI } from '../skala';

const HATI = 'properti.tetes-hati';
const SUDUT_EMAS = 2.399;
const LAMA_KILAU = 1.4;
const LAMA_LUMPUR = 1.6;

export function buatSuka({ S, inti, host, bunyi }: KonteksMomen) {
  // Marks an actor as counted without keeping it alive; `bersihkan` leaves these marks, so an
  // actor still in the queue isn't sounded again.
  const terhitung = new WeakSet<AktorGambar>();
  const awal = { x: 0, y: 0 };
  const tuju = { x: 0, y: 0 };
  const letak = { alfa: 1 };
  const meteran = { alfa: 1, kilau: 1 };
  let kilauT = 0;
  let lumpurT = 0;

  function perbarui(dt: number) {
    let hati = false;
    let lumpur = false;
    for (const a of inti.antre.aktor) {
      if (a.fase === 'datang' || !JENIS_LIKE.has(a.kind) || terhitung.has(a)) continue;
      terhitung.add(a);
      if (spriteLikeHati(a.kind, a.tim) === HATI) hati = true;
      else lumpur = true;
    }
    // The flags gather a whole step, so ten hearts that land together make one pop and one gulp.
    if (hati || lumpur) bunyi('tnPop', { kuat: 0.6 });
    if (hati) bunyi('tnGlug', { kuat: 0.45, durasi: 0.28, nada: 1.15 });
    // A new arrival restarts the glint at its full length instead of adding to what is left.
    kilauT = Math.max(0, (hati ? LAMA_KILAU : kilauT) - dt);
    lumpurT = Math.max(0, (lumpur ? LAMA_LUMPUR : lumpurT) - dt);
  }

  const gambarToken: Penggambar = (ctx, a, { indeks, zoom }) => {
    if (indeks > MAKS_PENDORONG_TAMPIL) return true;
    const id = spriteLikeHati(a.kind, a.tim);
    const hati = id === HATI;
    host.jangkar(hati ? 'tangki' : 'bemperDepan', tuju);
    RENDER_25.proj.keLayar(host.u() + (hati ? -10 : 10), hati ? 2.5 : -2.5, 4, awal);

    // Tokens spread around the target by index, with a radius that cycles from 10 to 40: index 7
    // gets 10 + 6 · 1 = 16, times zoom.
    const r = (10 + 6 * (indeks % 6)) * zoom;
    const slotX = tuju.x + r * Math.cos(SUDUT_EMAS * indeks);
    const slotY = tuju.y + 0.6 * r * Math.sin(SUDUT_EMAS * indeks) - 16 * zoom;
    const terbang = a.k25 ?? 1;
    // Slows towards the slot: half the flight covers 0.75 of the way. A missing `k25` counts as
    // arrived.
    const dekat = 1 - (1 - terbang) ** 2;
    // Stays 0 until the actor's delay is over, then takes 0.35 s: with `tunda` 0.2, a `t` of 0.375
    // gives 0.5.
    const serap = a.fase === 'datang' ? 0 : jepitSatu((a.t - (a.tunda ?? 0)) / 0.35);
    const naik = 40 * Math.sin(terbang * Math.PI) - 3 * Math.sin(3 * (a.bob ?? 0) + indeks) * (1 - serap);
    const x = campur(campur(awal.x, slotX, dekat), tuju.x, serap);
    const y = campur(campur(awal.y, slotY, dekat), tuju.y, serap) - naik * zoom;

    // Grows with the logarithm of the count: 10 likes give 1.25, and 100 or more stop at 1.5.
    const banyak = 1 + Math.min(0.5, 0.25 * Math.log10(Math.max(1, a.n ?? 1)));
    const denyut = 1 + 0.12 * Math.sin(9 * RENDER_25.waktu + indeks);
    letak.alfa = 1 - 0.4 * serap;
    if (!gambarSprite(ctx, id, x, y, SKALA_PROPERTI * 0.72 * zoom * banyak * denyut * (1 - 0.55 * serap), letak)) {
      jalurLingkaran(ctx, x, y, 8 * zoom);
      isiBergaris(ctx, hati ? '#F2B233' : '#8A5A33', 0);
    }
    if (hati && serap > 0.2) {
      letak.alfa = 1 - serap;
      gambarSprite(
        ctx,
        'properti.tetes',
        tuju.x + 2 * zoom,
        tuju.y + 10 * zoom * serap,
        SKALA_PROPERTI * 0.7 * zoom,
        letak,
      );
    }
    aturTitikLabel(a, x, y - 14 * zoom);
    return true;
  };

  /** What they leave on the car: a splat of mud, a glint of the gauge. */
  function gambarBekas(ctx: Ctx) {
    const { zoom } = RENDER_25.proj;
    if (lumpurT > 0) {
      const { x, y } = host.jangkar('bemperDepan', tuju);
      letak.alfa = 0.9 * jepitSatu(lumpurT / 0.5);
      gambarSprite(ctx, 'properti.lumpur', x - 4 * zoom, y - 6 * zoom, SKALA_PROPERTI * 0.8 * zoom, letak);
    }
    if (kilauT <= 0) return;
    const { x, y } = host.jangkar('tangki', tuju);
    // The glint starts at 0.2, is full after 0.12 s, and fades over its last 0.4 s.
    meteran.alfa = jepitSatu(kilauT / 0.4) * jepitSatu((LAMA_KILAU - kilauT) / 0.15 + 0.2);
    // During the finish hold the big gauge is up.
    if (!(S.finishT > 0))
      gambarMeteranBensin(ctx, x - 6 * zoom, y - 44 * zoom, SKALA_PROPERTI * 0.32 * zoom, S.bensin / 100, meteran);
    gambarKilau(ctx, x + 6 * zoom, y - 8 * zoom, 12 * zoom, meteran.alfa, 4 * RENDER_25.waktu);
  }

  return {
    perbarui,
    gambarToken,
    gambarBekas,
    bersihkan() {
      kilauT = lumpurT = 0;
    },
  };
}
