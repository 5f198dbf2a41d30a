// The ground's pictures, projected once for each zoom step, so that a frame only copies them.
import { buatPermukaan } from '../../../../runtime/kanvas/permukaan';
import { byteBitmap, tutupBitmap } from '../../../../runtime/kanvas/sprite/gudang';
import { catatCache, PX_PER_M, RENDER_25, sprite, VEKTOR_U, VEKTOR_V } from '../../../kanvas';
import { DUNIA } from '../../../kanvas/seni/dunia';

/** From the road picture's upper edge to its middle. */
export const TENGAH_JALAN_M = DUNIA.jalan.barisTengah / DUNIA.jalan.pxPerM;
const LANGKAH_ZOOM_UBIN: readonly number[] = [1, 1.25];
const BATAS_CACHE_UBIN = 20 * 2 ** 20;
/** Device pixels around a tile. */
const TEPI = 2;

export interface UbinTanah {
  img: HTMLCanvasElement | ImageBitmap;
  /** Its corner from the point where it is placed, in device pixels. */
  ox: number;
  oy: number;
  byte: number;
  lepas: boolean;
}

export interface SetUbin {
  tingkat: number;
  kebun: UbinTanah | null;
  jalan: UbinTanah | null;
  byte: number;
  /** What it was made for: the canvas's scale, and the scales of both bitmaps (0 for a missing one). */
  pxs: number;
  skalaKebun: number;
  skalaJalan: number;
}

interface Bahan {
  id: string;
  pxPerM: number;
  /** Its period along the road and across it, m. */
  pu: number;
  pv: number;
  ulang: 'repeat' | 'repeat-x';
}

const { kebun, jalan } = DUNIA;
const KEBUN: Bahan = {
  id: 'dunia.kebun',
  pxPerM: kebun.pxPerM,
  pu: kebun.periodeM[0],
  pv: kebun.periodeM[1],
  ulang: 'repeat',
};
const JALAN: Bahan = {
  id: 'dunia.jalan',
  pxPerM: jalan.pxPerM,
  pu: jalan.periodeM,
  pv: 2 * TENGAH_JALAN_M,
  ulang: 'repeat-x',
};

const skalaBmp = ({ id }: Bahan) => sprite(id)?.skalaBmp ?? 0;

async function jadikanBitmap(ubin: UbinTanah) {
  const bmp = await globalThis.createImageBitmap?.(ubin.img).catch(() => null);
  if (ubin.lepas) bmp?.close();
  else if (bmp) ubin.img = bmp;
}

function buatUbin({ id, pxPerM, pu, pv, ulang }: Bahan, q: number): UbinTanah | null {
  const gambar = sprite(id);
  if (!gambar) return null;
  const T = pxPerM * gambar.skalaBmp;
  const melintang = ulang === 'repeat' ? 1 : 0;
  // Both directions lead to the right: the road upwards, and across it downwards.
  const ox = -TEPI;
  const oy = Math.floor(pu * VEKTOR_U.y * q) - melintang * TEPI;
  const kanan = (pu * VEKTOR_U.x + pv * VEKTOR_V.x) * q + TEPI;
  const bawah = pv * VEKTOR_V.y * q + melintang * TEPI;
  const ctx = buatPermukaan(kanan - ox, bawah - oy);
  const f = q / T;
  ctx.setTransform(VEKTOR_U.x * f, VEKTOR_U.y * f, VEKTOR_V.x * f, VEKTOR_V.y * f, -ox, -oy);
  ctx.fillStyle = ctx.createPattern(gambar.bmp, ulang) ?? 'transparent';
  // Neighbours overlap by a few pixels, or their soft edges would show as seams.
  const lebih = (3.5 / (Math.max(0.05, q) * PX_PER_M)) * T;
  ctx.fillRect(-lebih, -melintang * lebih, pu * T + 2 * lebih, pv * T + 2 * melintang * lebih);
  const ubin = { img: ctx.canvas, ox, oy, byte: byteBitmap(ctx.canvas), lepas: false };
  void jadikanBitmap(ubin);
  return ubin;
}

function lepaskan(set: SetUbin) {
  for (const ubin of [set.kebun, set.jalan]) {
    if (!ubin) continue;
    ubin.lepas = true;
    tutupBitmap(ubin.img);
  }
}

const berlaku = (set: SetUbin) =>
  set.pxs === RENDER_25.pxs && set.skalaKebun === skalaBmp(KEBUN) && set.skalaJalan === skalaBmp(JALAN);

export type GudangUbin = ReturnType<typeof buatGudangUbin>;

export function buatGudangUbin() {
  /** The oldest first. */
  let daftar: SetUbin[] = [];
  let byte = 0;
  let menunggu: ReturnType<typeof setTimeout> | undefined;
  catatCache('ubin', () => byte);

  function cari(tingkat: number) {
    for (const set of daftar) if (set.tingkat === tingkat && berlaku(set)) return set;
    return undefined;
  }

  function pangkas() {
    for (const set of daftar.filter((satu) => !berlaku(satu))) {
      if (byte <= BATAS_CACHE_UBIN || daftar.length <= LANGKAH_ZOOM_UBIN.length) return;
      daftar.splice(daftar.indexOf(set), 1);
      byte -= set.byte;
      lepaskan(set);
    }
  }

  function buat(tingkat: number) {
    const { pxs } = RENDER_25;
    const ubin = { kebun: buatUbin(KEBUN, tingkat * pxs), jalan: buatUbin(JALAN, tingkat * pxs) };
    const besar = (ubin.kebun?.byte ?? 0) + (ubin.jalan?.byte ?? 0);
    const set = { ...ubin, tingkat, byte: besar, pxs, skalaKebun: skalaBmp(KEBUN), skalaJalan: skalaBmp(JALAN) };
    daftar.push(set);
    byte += besar;
    pangkas();
    return set;
  }

  const siapkan = (tingkat: number) => cari(tingkat) ?? buat(tingkat);

  function siapkanTertunda(tingkat: number) {
    menunggu = undefined;
    siapkan(tingkat);
  }

  return {
    /** A step that is not there yet is made outside the frame; the first stands in for it. */
    pilih(zoom: number): SetUbin {
      let i = 0;
      while (i < LANGKAH_ZOOM_UBIN.length - 1 && zoom > 1.04 * LANGKAH_ZOOM_UBIN[i]) i++;
      const set = cari(LANGKAH_ZOOM_UBIN[i]);
      if (!set && i > 0) menunggu ??= setTimeout(siapkanTertunda, 0, LANGKAH_ZOOM_UBIN[i]);
      return set ?? siapkan(LANGKAH_ZOOM_UBIN[0]);
    },
    hangatkan() {
      for (const tingkat of LANGKAH_ZOOM_UBIN) siapkan(tingkat);
    },
    lepas() {
      clearTimeout(menunggu);
      menunggu = undefined;
      daftar.forEach(lepaskan);
      daftar = [];
      byte = 0;
    },
  };
}
