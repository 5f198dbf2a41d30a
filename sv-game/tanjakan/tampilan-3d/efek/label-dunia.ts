import { MathUtils, type PerspectiveCamera, type Scene } from 'three';
import { jepit } from '../../../shared/bersih/saring';
import type { AksiTunda } from '../../tipe';
import { buatLabelTeks3d, type LabelTeks3d } from '../benda/label';

export const WARNA_EFEK = { bantu: '#7dff8a', ganggu: '#ff6b5a', tenaga: '#7fd8ff' } as const;

const BANYAK = 14;

/** One of the labels, which are used in turn. */
export interface SlotLabel {
  label: LabelTeks3d;
  umur: number;
  lama: number;
  ukuran: number;
  /** The delayed action that it belongs to, until another text takes the label. */
  pemilik: AksiTunda | null;
}

export interface LabelDunia {
  pop(teks: string, warna: string, x: number, y: number, ukuran?: number, lama?: number): SlotLabel;
  perbarui(dt: number): void;
  sembunyikan(): void;
}

/** A new label springs up over its size and settles. */
function pegas(p: number) {
  if (p < 0.12) return 0.6 + (0.5 * p) / 0.12;
  return p < 0.2 ? 1.1 - (0.1 * (p - 0.12)) / 0.08 : 1;
}

const LEBAR = 4.8;
const Z_LABEL = 2;

/** Keeps a text of this width inside the picture; an upright screen shows little of the road. */
function muatkan({ position, fov, aspect }: PerspectiveCamera, x: number, lebar: number) {
  const ruang = (position.z - Z_LABEL) * Math.tan(MathUtils.degToRad(fov / 2)) * aspect - lebar / 2;
  return ruang > 0 ? jepit(x, position.x - ruang, position.x + ruang) : x;
}

/** Texts that rise over the road and fade. */
export function buatLabelDunia(scene: Scene, camera: PerspectiveCamera): LabelDunia {
  const slot = Array.from({ length: BANYAK }, (): SlotLabel => {
    const label = buatLabelTeks3d(1);
    label.visible = false;
    scene.add(label);
    return { label, umur: 0, lama: 1, ukuran: 1, pemilik: null };
  });
  let berikut = 0;

  return {
    pop(teks, warna, x, y, ukuran = 1, lama = 1.7) {
      const satu = slot[berikut++ % BANYAK];
      satu.label.set(teks, warna);
      satu.label.position.set(muatkan(camera, x, LEBAR * ukuran), y, Z_LABEL);
      satu.label.visible = true;
      satu.umur = 0;
      satu.lama = lama;
      satu.ukuran = ukuran;
      satu.pemilik = null;
      return satu;
    },
    perbarui(dt) {
      for (const satu of slot) {
        const { label } = satu;
        if (!label.visible) continue;
        satu.umur += dt;
        const p = satu.umur / satu.lama;
        label.visible = p < 1;
        label.position.y += 1.3 * dt;
        const besar = satu.ukuran * pegas(p);
        label.scale.set(LEBAR * besar, (LEBAR * besar) / 4, 1);
        label.material.opacity = Math.min(1, 4 * (1 - p));
      }
    },
    sembunyikan() {
      for (const { label } of slot) label.visible = false;
    },
  };
}
