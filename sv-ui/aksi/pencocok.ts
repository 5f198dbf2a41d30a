import { adalahRekam } from '../../sv-game/shared/bersih/saring';
import { formatAngka, normalkanTeks } from '../inti/angka';
import type { DataPenonton, EventLive, Gift, KeadaanAplikasi } from '../inti/keadaan';
import { angkaRentang } from '../inti/overlay-dasar';
import type { TanggaKoin } from '../inti/tangga-koin';
import type { AksiBersih, ItemJalan } from './model';
import {
  idPemicu,
  type JenisTarget,
  jenisTarget,
  likeTiapPemicu,
  namaGiftNormal,
  type PemicuAksi,
  type PemicuDari,
} from './pemicu';
import { buatPenghitungLive, type PenghitungLive, type TotalLive } from './penghitung';
import type { GiftPerlawanan, SetelanPerlawanan } from './perlawanan';

export type { ItemJalan } from './model';
export { buatPenghitungLive, type PenghitungLive } from './penghitung';

/** What a live event is matched against. */
export interface KonteksCocok {
  /** The enabled actions of the live game, cleaned with its ladder. */
  actions: AksiBersih[];
  /** The game's coin tiers, the cheapest first. */
  tiers: TanggaKoin;
  perlawanan?: SetelanPerlawanan | null;
  /** Advanced by every event. */
  counters?: PenghitungLive;
  /** The gift of a gift trigger. */
  giftOf?: (pemicu: PemicuDari<'gift'>) => Pick<Gift, 'name' | 'coin'> | null;
  /** Serious mode is on. */
  serius?: boolean;
  /** Most runs that one donation may give, 0 = no limit. */
  maksDonasi?: number;
}

export type GiftKhusus = 'serius' | 'batal' | 'skip' | 'sapu';

export interface HasilCocok {
  khusus: GiftKhusus | null;
  items: ItemJalan[];
  /** What explains the result, in order. */
  catatan: string[];
  /** Coins of one gift, or of a donation. */
  nilai: number;
  /** New gifts; 1 for a donation. */
  kali: number;
}
