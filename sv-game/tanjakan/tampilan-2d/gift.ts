// The way of a gift through this view: special moves and WIN gifts get a scene before the core hears of them.
import { type BusGift, buatBusGift } from '../../runtime/bus-gift';
import { keRekam } from '../../shared/bersih/saring';
import { AKSI_WIN_GIFT, bersihkanGiftMenang } from '../../shared/tanjakan/gift-khusus';
import { AKSI_JURUS, adalahJurus, JURUS_WILAYAH } from '../../shared/tanjakan/jurus';
import { KENDARAAN_PER_TIM, kendaraanDariKoin } from '../../shared/tanjakan/kendaraan';
import { AKSI_TANJAKAN, METER_PER_KOIN } from '../../shared/tanjakan/tabel';
import type { Tim } from '../../shared/tim';
import { keKendaraanTingkat } from '../inti/pengendali-menang';
import type { PotretTanjakan } from '../inti/tipe-potret';
import type { EntriVideoWin } from './momen/antre';
import type { KirimanPita } from './pita/antre';

const HARGA_WIN = bersihkanGiftMenang({}).koin;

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

/** For a move without its scene: the team's greatest vehicle plays it, which names who has given it. */
export const serahkanSebagaiKendaraan = (masukkan: Masukkan, { tim, n, by, av, koin }: GiftTertahan): void =>
  masukkan(KENDARAAN_PER_TIM[tim].at(-1) ?? '', n, by, `wilayah-${tim}`, av, koin);

/** Who is named comes first: the HUD tells of that one. */
export function serahkanWin(masukkan: Masukkan, { tim, nama, gift }: EntriVideoWin): void {
  const urut = [...gift].sort((a, b) => Number(b.by === nama) - Number(a.by === nama));
  for (const { by, n, av, koin } of urut) masukkan(AKSI_WIN_GIFT[tim], n, by, `win-${tim}`, av, koin);
}

/** The banners of givers whom no scene names. Among the others each has the place of what his coins would push. */
export function pitaWin({ tim, gift }: Pick<EntriVideoWin, 'tim' | 'gift'>, skala: number): KirimanPita[] {
  const km = AKSI_WIN_GIFT[tim];
  const isi = { tim, km, label: AKSI_TANJAKAN[km].nama ?? km, koin: HARGA_WIN };
  return gift.map(({ by, n, av }) => ({ ...isi, nama: by, av, n, m: n * HARGA_WIN * METER_PER_KOIN * skala }));
}

/** What a counter comes to once these gifts have acted: they never take it below 0. */
export const winSesudah = (win: number, gift: readonly Pick<GiftTertahan, 'tim' | 'n'>[]): number =>
  gift.reduce((kini, { tim, n }) => (tim === 'maju' ? kini + n : Math.max(Math.min(kini, 0), kini - n)), win);

/**
 * What takes the place of the bus's own `ingest`, which is `masukkan`. `winNanti` is the counter once all who wait have
 * acted: a gift that would find no WIN left to take pushes instead.
 */
export function buatPemilahGift(
  masukkan: Masukkan,
  wilayah: Adegan,
  videoWin: Adegan,
  winNanti: () => number,
): Masukkan {
  return (kind, n, by, ev, av, koin) => {
    if (adalahJurus(kind)) wilayah.tambah(kind === AKSI_JURUS.mundur ? 'mundur' : 'maju', n, by, av, koin);
    else if (kind === AKSI_WIN_GIFT.maju) videoWin.tambah('maju', n, by, av, koin);
    else if (kind === AKSI_WIN_GIFT.mundur && (!koin || winNanti() > 0)) videoWin.tambah('mundur', n, by, av, koin);
    else if (kind === AKSI_WIN_GIFT.mundur) masukkan(kendaraanDariKoin(koin, 'mundur'), n, by, ev, av, koin);
    else masukkan(kind, n, by, ev, av, koin);
  };
}

/**
 * Adds the gifts that wait for their scenes to a snapshot, since the service will not send them again. After a
 * restore the WIN gifts have counted, and the moves push without a cinematic.
 */
export function sertakanTertahan(
  { S }: PotretTanjakan,
  jurus: readonly GiftTertahan[],
  win: readonly Pick<GiftTertahan, 'tim' | 'n'>[],
) {
  const bus = buatBusGift();
  for (const satu of jurus) serahkanSebagaiKendaraan(bus.ingest, satu);
  S.antreBus.push(...(bus.drain() ?? []));
  S.masuk += bus.total;
  S.win = winSesudah(S.win, win);
  for (const { n } of win) {
    S.masuk += n;
    S.diterapkan += n;
  }
}
