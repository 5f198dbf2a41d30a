import {
  type BufferGeometry,
  Color,
  Float32BufferAttribute,
  MeshStandardMaterial,
  PlaneGeometry,
  type Texture,
  type Vector3,
} from 'three';
import { bahanStandar, buatTeksturKanvas } from '../../../runtime/tiga-d/kit';
import { berkasSlotAset } from '../../aset/pustaka';
import { muatPeta, NORMAL_RATA } from '../../bersama/dunia/alat';
import { buatAcakBendungan } from '../tetapan';

/** The four maps of a slot; `polos` stands in for the colour until it has come. */
export function petaSlot(slot: string, polos: string) {
  const peta = (nama: string, ganti: string) =>
    muatPeta(berkasSlotAset('bendungan', slot, nama), ganti, [1, 1], nama === 'warna');
  return {
    map: peta('warna', polos),
    normalMap: peta('normal', NORMAL_RATA),
    roughnessMap: peta('kasar', '#fff'),
    aoMap: peta('ao', '#fff'),
  };
}

/** Repeats the maps by the shape, so that all shapes share one copy of each. */
export function ulangUv<T extends BufferGeometry>(geometri: T, u: number, v: number): T {
  const { uv } = geometri.attributes;
  for (let i = 0; i < uv.count; i++) uv.setXY(i, uv.getX(i) * u, uv.getY(i) * v);
  return geometri;
}

/** A copy that scrolls by itself; it shares the picture on the graphics card. */
export function salinPeta(peta: Texture, u: number, v: number): Texture {
  const salinan = peta.clone();
  salinan.repeat.set(u, v);
  return salinan;
}

function teksturUjungKayu() {
  const { ac } = buatAcakBendungan(7);
  return buatTeksturKanvas(256, 256, (ctx) => {
    function lingkar(x: number, y: number, r: number, strokeStyle: string, lineWidth: number) {
      Object.assign(ctx, { strokeStyle, lineWidth }).beginPath();
      ctx.arc(x, y, r, 0, 2 * Math.PI);
      ctx.stroke();
    }
    Object.assign(ctx, { fillStyle: '#A7774A' }).fillRect(0, 0, 256, 256);
    for (let r = 120; r > 4; r -= ac(5, 11)) {
      lingkar(
        128 + ac(-3, 3),
        128 + ac(-3, 3),
        r,
        `rgba(${ac(90, 120)},${ac(55, 75)},28,${ac(0.35, 0.7)})`,
        ac(1.2, 3),
      );
    }
    lingkar(128, 128, 124, '#3B2512', 10);
  });
}

export function buatBahanKayu() {
  const peta = petaSlot('kulit', '#9a7550');
  // Factors on the bark's map, which alone makes a nearly black wall under a rainy sky.
  return {
    kulit: [new Color(1.2, 0.78, 0.45), new Color(0.95, 0.6, 0.34), new Color(1.4, 0.98, 0.58)].map(
      (color) => new MeshStandardMaterial({ ...peta, color, emissive: '#FF9A3C', emissiveIntensity: 0 }),
    ),
    ujung: bahanStandar('#fff', { map: teksturUjungKayu(), roughness: 0.95 }),
    lumpur: bahanStandar('#4A3524', { roughness: 0.85 }),
    balok: bahanStandar('#1A120B', { roughness: 1 }),
  };
}

export type BahanKayu = ReturnType<typeof buatBahanKayu>;

/** Soft upright streaks that tile: the alpha of falling water. */
export function buatTeksturAlur(): Texture {
  const { ac } = buatAcakBendungan(19);
  function lukis(ctx: CanvasRenderingContext2D) {
    Object.assign(ctx, { fillStyle: 'rgb(84,84,84)' }).fillRect(0, 0, 512, 256);
    for (let i = 0; i < 260; i++) {
      const [x, lebar, panjang, awal, pekat] = [ac(0, 512), ac(1, 7), ac(60, 300), ac(-256, 256), ac(0.15, 0.75)];
      for (const y of [awal - 512, awal - 256, awal, awal + 256]) {
        const gradien = ctx.createLinearGradient(0, y, 0, y + panjang);
        gradien.addColorStop(0, '#fff0');
        gradien.addColorStop(0.3, `rgba(255,255,255,${pekat})`);
        gradien.addColorStop(1, '#fff0');
        Object.assign(ctx, { fillStyle: gradien }).fillRect(x, y, lebar, panjang);
      }
    }
  }
  return buatTeksturKanvas(512, 256, lukis, { linear: true, repeat: [5, 2] });
}

/**
 * A sheet of water. `bentuk` moves a point, which comes with its x, to its place at the part `d` from top to bottom,
 * and answers how much foam it has.
 */
export function buatLembarAir(
  [lebar, kolom, baris]: readonly [number, number, number],
  warnaAir: string,
  bentuk: (titik: Pick<Vector3, 'x' | 'y' | 'z'>, d: number) => number,
): BufferGeometry {
  const geometri = new PlaneGeometry(lebar, 1, kolom, baris);
  const { position } = geometri.attributes;
  const [air, buih] = [new Color(warnaAir), new Color('#F2F8FF')];
  const warna: number[] = [];
  for (let i = 0; i < position.count; i++) {
    const titik = { x: position.getX(i), y: 0, z: 0 };
    const putih = bentuk(titik, 0.5 - position.getY(i));
    position.setXYZ(i, titik.x, titik.y, titik.z);
    warna.push(...air.clone().lerp(buih, Math.min(1, putih)));
  }
  geometri.setAttribute('color', new Float32BufferAttribute(warna, 3)).computeVertexNormals();
  return geometri;
}
