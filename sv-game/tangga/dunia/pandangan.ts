import { luberan } from '../../runtime/kanvas/panggung';
import { konteksTangga, keadaanTangga as S } from '../keadaan';
import { LEBAR, NAIK_ANAK_TANGGA, TINGGI } from '../tetapan';

/** What the camera sees of the world's drawing, with a margin for what reaches into it. */
export interface Pandangan {
  atas: number;
  bawah: number;
  kiri: number;
  kanan: number;
  /** The steps that may show, whether the stair has them or not. */
  tertinggi: number;
  terendah: number;
}

const pandangan: Pandangan = { atas: 0, bawah: 0, kiri: 0, kanan: 0, tertinggi: 0, terendah: 0 };

/** The stair's margins: units of the drawing, and steps for the last two. */
const TEPI_TANGGA: Pandangan = { atas: 160, bawah: 120, kiri: 120, kanan: 60, tertinggi: 2, terendah: 2 };

/** Always the same record. */
export function ukurPandangan(tepi: Readonly<Pandangan> = TEPI_TANGGA): Readonly<Pandangan> {
  const { cam, zoom, fokus } = S;
  // The room kept free for the streamer's overlay moves the picture down by half of itself, and shows more above.
  const geser = konteksTangga.ov.ruangAtas / 100 / 2;
  pandangan.atas = cam.y - (TINGGI * (fokus + geser) + luberan.atas) / zoom - tepi.atas;
  pandangan.bawah = cam.y + (TINGGI * (1 - fokus) + luberan.bawah) / zoom + tepi.bawah;
  pandangan.kiri = cam.x - LEBAR / 2 / zoom - tepi.kiri;
  pandangan.kanan = cam.x + LEBAR / 2 / zoom + tepi.kanan;
  pandangan.tertinggi = Math.ceil(-pandangan.atas / NAIK_ANAK_TANGGA) + tepi.tertinggi;
  pandangan.terendah = Math.floor(-pandangan.bawah / NAIK_ANAK_TANGGA) - tepi.terendah;
  return pandangan;
}

/** Whether a wall that stands on (x, y) reaches into the view. */
export const tembokTerlihat = ({ atas, bawah, kiri, kanan }: Pandangan, x: number, y: number): boolean =>
  y >= atas - 60 && y <= bawah + 320 && x >= kiri - 200 && x <= kanan + 200;
