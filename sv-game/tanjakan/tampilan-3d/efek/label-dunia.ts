import { MathUtils, type PerspectiveCamera } from 'three';
import { jepit } from '../../../shared/bersih/saring';
import type { AksiTunda } from '../../tipe';
import { buatLabelTeks3d, type LabelTeks3d } from '../benda/label';
import type { Panggung3d } from '../ruang';

export const WARNA_EFEK = { bantu: '#7dff8a', ganggu: '#ff6b5a', tenaga: '#7fd8ff' } as const;

const BANYAK = 14;

/** One of the labels, which are used in turn. */
export interface SlotLabel {
  label: LabelTeks3d;
  umur: number;
  lama: number;
  ukuran: number;
  /** Where it began; seen from the camera when it travels along. */
  x: number;
  y: number;
  ikut: boolean;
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

/** Of a text at size 1, m. */
const LEBAR = 4.8;
const TINGGI = 1.2;
/** From one text to the next above it: the letters leave some of their height free. */
const BARIS = 0.95;
const Z_LABEL = 2;
/** m/s */
const NAIK = 1.3;
const DIAM = { x: 0, y: 0 };

/** The part of the picture between the gift lists, which stand along its sides and would hide a text. */
const TENGAH = 0.6;

/** Half the width of the picture where the labels are, m. */
const separuhLayar = ({ position, fov, aspect }: PerspectiveCamera) =>
  (position.z - Z_LABEL) * Math.tan(MathUtils.degToRad(fov / 2)) * aspect;

/** Texts that rise over the road and fade. */
export function buatLabelDunia({ scene, camera, rig }: Panggung3d): LabelDunia {
  const slot = Array.from({ length: BANYAK }, (): SlotLabel => {
    const label = buatLabelTeks3d(1);
    label.visible = false;
    scene.add(label);
    return { label, umur: 0, lama: 1, ukuran: 1, x: 0, y: 0, ikut: false, pemilik: null };
  });
  let berikut = 0;

  /** Lifts a new text over those that stand where it would. */
  function naikkan(satu: SlotLabel) {
    for (const lain of slot) {
      if (lain === satu || !lain.label.visible || lain.ikut !== satu.ikut) continue;
      const jarak = (satu.ukuran + lain.ukuran) / 2;
      const y = lain.y + NAIK * lain.umur;
      if (Math.abs(satu.x - lain.x) < LEBAR * jarak && Math.abs(satu.y - y) < BARIS * jarak) satu.y = y + BARIS * jarak;
    }
  }

  return {
    pop(teks, warna, x, y, ukuran = 1, lama = 1.7) {
      const satu = slot[berikut++ % BANYAK];
      satu.label.set(teks, warna);
      // The car is fast: a text that stayed on the road would be out of the picture before anybody has read it.
      const separuh = separuhLayar(camera);
      const jauh = x - camera.position.x;
      // Seen from further away, beside a long train, it is as large on the screen, and still clear of the car's roof.
      const besar = ukuran * rig.muat;
      const tengah = y + (TINGGI * (besar - ukuran)) / 2;
      const ruang = Math.max(0, TENGAH * separuh - (LEBAR * besar) / 2);
      satu.ikut = Math.abs(jauh) < 2 * separuh;
      satu.x = satu.ikut ? jepit(jauh, -ruang, ruang) : x;
      satu.y = satu.ikut ? tengah - camera.position.y : tengah;
      satu.umur = 0;
      satu.lama = lama;
      satu.ukuran = besar;
      naikkan(satu);
      satu.label.visible = true;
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
        const asal = satu.ikut ? camera.position : DIAM;
        label.position.set(asal.x + satu.x, asal.y + satu.y + NAIK * satu.umur, Z_LABEL);
        const besar = satu.ukuran * pegas(p);
        label.scale.set(LEBAR * besar, TINGGI * besar, 1);
        label.material.opacity = Math.min(1, 4 * (1 - p));
      }
    },
    sembunyikan() {
      for (const { label } of slot) label.visible = false;
    },
  };
}
