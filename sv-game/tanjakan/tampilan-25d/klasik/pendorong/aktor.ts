// What the drawing knows of a pusher.
import { ingatUntuk } from '../../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../../runtime/kanvas/jalur';
import { type PoseSprite, type Proyeksi, RENDER_25 } from '../../../kanvas';
import type { AktorPendorong } from '../../../tipe';
import type { Host25 } from '../host';

/** The fields that the rows and the drawing add to the core's pusher. */
interface Letak25 {
  u25?: number;
  z25?: number;
  k25?: number;
  bob?: number;
  s25?: number;
  slotU?: number;
  slotIdx?: number;
  /** Its eased distance from the host while it pushes. */
  rel?: number;
  /** Seconds to its next puff of dust. */
  kontakT?: number;
  /** Its speed as it leaves. */
  pv?: number;
  putarRoda?: number;
  alfa?: number;
  tahan?: boolean;
  tf25?: (Pick<PoseSprite, 'titik'> & { id?: string }) | null;
}

export type AktorGambar = AktorPendorong & Letak25;

/** A pusher, or the ghost of one. */
export type Sosok = Pick<AktorPendorong, 'kind' | 'tim' | 'hadap' | 'fase' | 'urut' | 't'> & Partial<AktorGambar>;

/** Draws a kind in its own way, and then answers true. */
export type Penggambar = (
  ctx: Ctx,
  a: Sosok,
  bekal: { host: Host25; P: Proyeksi; zoom: number; indeks: number },
) => boolean;

const labelMilik = ingatUntuk((_: Sosok, __: undefined) => {
  const label = {
    x: 0,
    y: 0,
    titik(_nama: unknown, keluar = { x: 0, y: 0 }) {
      keluar.x = label.x;
      keluar.y = label.y;
      return keluar;
    },
  };
  return label;
});

/** For a pusher without a vehicle's pose: every point asked of it is its label's. */
export function aturTitikLabel(a: Sosok, x: number, y: number): void {
  const label = labelMilik(a, undefined);
  label.x = x;
  label.y = y;
  a.tf25 = label;
}

const titik = { x: 0, y: 0 };

export function aturLabelDi(a: Sosok, u: number, v: number, z: number): void {
  RENDER_25.proj.keLayar(u, v, z, titik);
  aturTitikLabel(a, titik.x, titik.y);
}
