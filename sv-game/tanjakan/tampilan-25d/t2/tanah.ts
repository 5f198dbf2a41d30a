// The ground as a cache of tiles: a frame only copies them, and paints at most one that could have waited.
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { buatPermukaan } from '../../../runtime/kanvas/permukaan';
import { ada, RENDER_25, sprite, VEKTOR_U, VEKTOR_Z } from '../../kanvas';
import type { GudangLatar } from './latar';
import { buatPelukisUbin, JALAN, SISI_UBIN, UKURAN_UBIN } from './lukis-ubin';
import type { ProfilJalan } from './profil';

/**
 * A tile owns its surface until it is dropped, when the surface may go to the pool for another
 * tile.
 */
interface Ubin {
  ctx: Ctx;
  /** Pictures that were missing when it was painted. */
  kurang: string[];
  /** View time at which it was last drawn. */
  t: number;
}

/**
 * Tiles painted for one zoom. One set is on show while a second may be filling unseen for a new
 * zoom.
 */
interface SetUbin {
  zoom: number;
  peta: Map<number, Ubin>;
}

/** A zoom has to hold so long before tiles are painted for it, s. */
const ZOOM_DIAM = 0.2;
const KOLAM_MAKS = 24;
/**
 * Slack before trimming starts, so that the sort does not run for every tile gained.
 */
const LEBIH_MAKS = 20;

/**
 * Packs both indices into one map key. It is unique while y stays within -8192 to 8191; beyond
 * that, x = 1, y = 16383 would equal x = 2, y = -1.
 */
const nomorUbin = (x: number, y: number) => x * 2 ** 14 + y;
const sama = (a: number, b: number) => Math.abs(a - b) <= 1e-6;

export function buatTanahT2(latar: GudangLatar) {
  const lukis = buatPelukisUbin(latar);
  const kolam: Ctx[] = [];
  const asal = { x: 0, y: 0 };
  const rentang = { x0: 0, x1: 0, y0: 0, y1: 0 };
  const kunci = { pxs: 0, kualitas: '', seed: 0, finish: 0, jalan: 0 };
  let kini: SetUbin = { zoom: 0, peta: new Map() };
  let baru: SetUbin | null = null;
  let profil: ProfilJalan;
  let uMobil = 0;
  let kDiam = 0;
  let tDiam = 0;
  // Tiles that may still be painted this frame. Holes in the view are filled regardless, so it can
  // fall below zero.
  let jatah = 0;
  let dibangun = 0;

  function buang({ peta }: SetUbin, nomor: number) {
    const ubin = peta.get(nomor);
    if (ubin && kolam.length < KOLAM_MAKS) kolam.push(ubin.ctx);
    peta.delete(nomor);
  }

  function kosongkan(set: SetUbin | null) {
    // A Map allows entries to be deleted while its keys are walked.
    if (set) for (const nomor of set.peta.keys()) buang(set, nomor);
  }

  function bangunUbin({ zoom, peta }: SetUbin, x: number, y: number): Ubin {
    // A repaint keeps the tile's own surface; otherwise a spare one is used before a new one is
    // made.
    const ctx = peta.get(nomorUbin(x, y))?.ctx ?? kolam.pop() ?? buatPermukaan(SISI_UBIN, SISI_UBIN);
    const ubin = { ctx, kurang: lukis(ctx, profil, x, y, zoom, uMobil), t: RENDER_25.waktu };
    peta.set(nomorUbin(x, y), ubin);
    dibangun++;
    jatah--;
    return ubin;
  }

  function periksaKunci() {
    const { pxs, kualitas } = RENDER_25;
    const { seed, finish } = profil;
    // Zero until the road picture is there, so its arrival changes the key and all tiles are
    // painted anew.
    const jalan = sprite(JALAN)?.skalaBmp ?? 0;
    const gambarSama = kunci.pxs === pxs && kunci.kualitas === kualitas && kunci.jalan === jalan;
    if (gambarSama && kunci.seed === seed && kunci.finish === finish) return;
    Object.assign(kunci, { pxs, kualitas, seed, finish, jalan });
    kosongkan(kini);
    kosongkan(baru);
    baru = null;
  }

  // Bounds are inclusive tile indices in the scale of the set. With the origin 2.5 tiles left of
  // the canvas, x0 is 2 before the margin. Both loops over tiles read this shared range, so it
  // must be measured anew before each.
  function ukurRentang({ width, height }: HTMLCanvasElement, r: number, tepi: number) {
    rentang.x0 = Math.floor(-asal.x / r / UKURAN_UBIN) - tepi;
    rentang.x1 = Math.floor((width - asal.x) / r / UKURAN_UBIN) + tepi;
    rentang.y0 = Math.floor(-asal.y / r / UKURAN_UBIN) - tepi;
    rentang.y1 = Math.floor((height - asal.y) / r / UKURAN_UBIN) + tepi;
  }

  /** Paints what a set lacks of the range while the budget lasts. True when it lacks nothing. */
  function lengkapi(set: SetUbin): boolean {
    for (let y = rentang.y0; y <= rentang.y1; y++) {
      for (let x = rentang.x0; x <= rentang.x1; x++) {
        if (set.peta.has(nomorUbin(x, y))) continue;
        if (jatah <= 0) return false;
        bangunUbin(set, x, y);
      }
    }
    return true;
  }

  function ikutiZoom(kanvas: HTMLCanvasElement, zoom: number) {
    if (!sama(zoom, kDiam)) {
      kDiam = zoom;
      tDiam = RENDER_25.waktu;
    }
    // An empty set has nothing to stretch and takes the new zoom at once.
    if (!kini.peta.size) kini.zoom = zoom;
    // A set in the making is useless once the zoom has moved on or has returned to the one on
    // show.
    if (baru && (!sama(baru.zoom, zoom) || sama(kini.zoom, zoom))) {
      kosongkan(baru);
      baru = null;
    }
    if (sama(kini.zoom, zoom) || RENDER_25.waktu - tDiam < ZOOM_DIAM) return;
    baru ??= { zoom, peta: new Map() };
    ukurRentang(kanvas, 1, 0);
    // The swap waits until the new set covers the whole view. Until then the old one is drawn
    // stretched, so no gaps show.
    if (!lengkapi(baru)) return;
    kosongkan(kini);
    kini = baru;
    baru = null;
  }

  const sudahTiba = (id: string) => (id === JALAN ? ada(id) : latar.semua.get(id)?.status === 'siap');

  function salin(ctx: Ctx, r: number) {
    ctx.save();
    ctx.setTransform(r, 0, 0, r, asal.x, asal.y);
    ctx.globalAlpha = 1;
    ctx.globalCompositeOperation = 'source-over';
    for (let y = rentang.y0; y <= rentang.y1; y++) {
      for (let x = rentang.x0; x <= rentang.x1; x++) {
        let ubin = kini.peta.get(nomorUbin(x, y));
        // A missing tile is painted whatever the budget, as it would leave a hole. One whose
        // missing picture has arrived can wait for a frame with budget left.
        if (!ubin || (jatah > 0 && ubin.kurang.some(sudahTiba))) ubin = bangunUbin(kini, x, y);
        ubin.t = RENDER_25.waktu;
        ctx.drawImage(ubin.ctx.canvas, UKURAN_UBIN * x - 1, UKURAN_UBIN * y - 1);
      }
    }
    ctx.restore();
  }

  function pangkas({ width, height }: HTMLCanvasElement) {
    // For a view 4 tiles wide and 3 high this gives 1.5 * 7 * 6 = 63, so trimming starts above 83
    // tiles and goes back to the 63 drawn last.
    const muat = Math.ceil(1.5 * (width / UKURAN_UBIN + 3) * (height / UKURAN_UBIN + 3));
    if (kini.peta.size <= muat + LEBIH_MAKS) return;
    for (const [nomor] of [...kini.peta].sort((a, b) => b[1].t - a[1].t).slice(muat)) buang(kini, nomor);
  }

  return {
    gambar(ctx: Ctx, profilKini: ProfilJalan, u: number) {
      const { pxs, proj } = RENDER_25;
      const { zoom, u0, hRef } = proj;
      profil = profilKini;
      uMobil = u;
      jatah = 1;
      periksaKunci();
      asal.x = pxs * (proj.ox + proj.gx + zoom * (hRef * VEKTOR_Z.x - u0 * VEKTOR_U.x));
      asal.y = pxs * (proj.oy + proj.gy + zoom * (hRef * VEKTOR_Z.y - u0 * VEKTOR_U.y));
      ikutiZoom(ctx.canvas, zoom);
      const pas = sama(zoom, kini.zoom);
      const r = pas ? 1 : zoom / kini.zoom;
      if (pas) {
        // At scale 1, whole pixels let the tiles be copied without resampling.
        asal.x = Math.round(asal.x);
        asal.y = Math.round(asal.y);
      }
      ukurRentang(ctx.canvas, r, 0);
      salin(ctx, r);
      if (pas) {
        // Leftover budget goes to a ring one tile beyond the view, so that driving on finds tiles
        // ready. While the zoom differs it is left to the new set.
        ukurRentang(ctx.canvas, 1, 1);
        lengkapi(kini);
      }
      pangkas(ctx.canvas);
    },
    // The surfaces are let go instead of pooled, and the zeroed key makes the next frame start
    // afresh.
    lepas() {
      kini.peta.clear();
      baru = null;
      kolam.length = 0;
      kunci.pxs = 0;
    },
    byte: () => (kini.peta.size + (baru?.peta.size ?? 0) + kolam.length) * 4 * SISI_UBIN ** 2,
    keadaan: () => ({ ubin: kini.peta.size, dibangun, zoom: kini.zoom, baru: baru?.peta.size ?? 0 }),
  };
}
