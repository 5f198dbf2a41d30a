// The way of a gift through this view: special moves and WIN gifts get a scene before the core hears of them.
import { type BusGift, buatBusGift } from '../../runtime/bus-gift';
import { keRekam } from '../../shared/bersih/saring';
import { AKSI_WIN_GIFT } from '../../shared/tanjakan/gift-khusus';
import { AKSI_JURUS, adalahJurus, JURUS_WILAYAH } from '../../shared/tanjakan/jurus';
import { AKSI_TANJAKAN } from '../../shared/tanjakan/tabel';
import type { Tim } from '../../shared/tim';
import { keKendaraanTingkat } from '../inti/pengendali-menang';
import type { PotretTanjakan } from '../inti/tipe-potret';

export interface GiftTertahan {
  tim: Tim;
  n: number;
  by: string;
  av: string;
  koin?: number;
}

interface Adegan {
  tambah(tim: Tim, n?: number, by?: string, av?: string, koin?: number): unknown;
}

type Masukkan = BusGift['ingest'];

/** The special move or the tiered vehicle that plays an incoming action, or null to keep the action. */
export function ubahAksi2d(kind: string, koin = 0, aksi?: unknown): { kind: string; koin: number } | null {
  const { km } = keRekam(aksi);
  if (adalahJurus(km) && AKSI_TANJAKAN[km]) return { kind: km, koin: koin > 0 ? koin : JURUS_WILAYAH[km].koin };
  return keKendaraanTingkat(kind, koin, aksi);
}

export const serahkanJurus = (masukkan: Masukkan, { tim, n, by, av, koin }: GiftTertahan): void =>
  masukkan(AKSI_JURUS[tim], n, by, `wilayah-${tim}`, av, koin);

export const serahkanWin = (masukkan: Masukkan, { tim, n, by, av }: GiftTertahan): void =>
  masukkan(AKSI_WIN_GIFT[tim], n, by, `win-${tim}`, av);

/** What takes the place of the bus's own `ingest`, which is `masukkan`. */
export function buatPemilahGift(masukkan: Masukkan, wilayah: Adegan, videoWin: Adegan): Masukkan {
  return (kind, n, by, ev, av, koin) => {
    if (adalahJurus(kind)) wilayah.tambah(kind === AKSI_JURUS.mundur ? 'mundur' : 'maju', n, by, av, koin);
    else if (kind === AKSI_WIN_GIFT.maju) videoWin.tambah('maju', n, by, av);
    else if (kind === AKSI_WIN_GIFT.mundur) videoWin.tambah('mundur', n, by, av);
    else masukkan(kind, n, by, ev, av, koin);
  };
}

/**
 * Adds the gifts that wait for their scenes to a snapshot, since the service will not send them again. After a
 * restore the WIN gifts have counted, and the moves push without a cinematic.
 */
export function sertakanTertahan({ S }: PotretTanjakan, jurus: readonly GiftTertahan[], win: readonly GiftTertahan[]) {
  const bus = buatBusGift();
  for (const satu of jurus) serahkanJurus(bus.ingest, satu);
  S.antreBus.push(...(bus.drain() ?? []));
  S.masuk += bus.total;
  for (const { tim, n } of win) {
    S.win = tim === 'maju' ? S.win + n : Math.max(Math.min(S.win, 0), S.win - n);
    S.masuk += n;
    S.diterapkan += n;
  }
}
