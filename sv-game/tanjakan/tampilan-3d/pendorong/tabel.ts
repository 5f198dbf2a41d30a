import { ambilMilik, tabelKunci } from '../../../shared/bersih/saring';
import { JURUS_WILAYAH } from '../../../shared/tanjakan/jurus';
import { type GayaPergi, ubahKeAksiLama } from '../../../shared/tanjakan/kendaraan';
import { GAYA_PERGI } from '../../../shared/tanjakan/tabel';
import { type JenisPendorong3d, type ModelPendorong, PEMBANGUN_PENDORONG } from '../benda/pendorong';

/** How a pusher comes: on the road, in a hop, or in a banked dive. */
export type GayaDatang = 'darat' | 'terbang' | 'udara';

/** How a kind of pusher looks and moves; lengths in metres. */
export interface BarisPendorong3d {
  buat(): ModelPendorong;
  /** From the model's origin to the face that pushes. */
  depan: number;
  /** Length along the road. */
  panjang: number;
  /** Height of the name tag. */
  tinggi: number;
  datang: GayaDatang;
  /** Length of the run-up. */
  D: number;
  pergi: GayaPergi;
}

type Ukuran = [depan: number, panjang: number, tinggi: number, datang: GayaDatang, D: number];

const HATI: Ukuran = [0.62, 1.25, 2.2, 'terbang', 9];

const UKURAN: Record<JenisPendorong3d, Ukuran> = {
  roket: [2.05, 3.95, 2.2, 'terbang', 24],
  sapi: [1.45, 2.6, 2.2, 'darat', 24],
  mobil: [2.45, 4.3, 2.4, 'darat', 30],
  tnt: [2.05, 3.95, 2.8, 'terbang', 30],
  jet: [3.35, 6, 2.6, 'udara', 70],
  jetKawan: [3.35, 6, 2.6, 'udara', 70],
  like: HATI,
  likeMaju: HATI,
  likeMundur: HATI,
  gokartKawan: [2.2, 4.4, 2.2, 'darat', 26],
  trukKawan: [2.55, 5.1, 2.8, 'darat', 30],
  buldoserKawan: [3.3, 6.45, 3.3, 'darat', 34],
  gokartLawan: [2.2, 4.4, 2.2, 'darat', 26],
  trukLawan: [2.85, 5.5, 3, 'darat', 30],
  buldoserLawan: [3.22, 6.4, 3.5, 'darat', 34],
};

/** Every base kind that can push. */
export const PENDORONG_3D: Readonly<Record<string, BarisPendorong3d>> = tabelKunci(
  Object.fromEntries(
    Object.entries(UKURAN).map(([kind, [depan, panjang, tinggi, datang, D]]) => [
      kind,
      {
        buat: PEMBANGUN_PENDORONG[kind as JenisPendorong3d],
        depan,
        panjang,
        tinggi,
        datang,
        D,
        pergi: GAYA_PERGI[kind],
      },
    ]),
  ),
);

/** The base kind that draws an action: tiered vehicles and the special moves have no models of their own. */
export function jenisDasar(kind: string): string {
  const jurus = ambilMilik(JURUS_WILAYAH, kind);
  if (jurus) return jurus.golongan === 'maju' ? 'jetKawan' : 'jet';
  return ubahKeAksiLama(kind);
}
