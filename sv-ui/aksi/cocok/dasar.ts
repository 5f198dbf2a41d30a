import type { TanggaKoin } from '../../inti/dokumen/tangga-koin';
import type { AksiBersih, ItemJalan } from '../../inti/model-aksi';
import type { GiftKhusus } from '../../inti/model-aksi/gift-khusus';
import {
  idPemicu,
  type JenisTarget,
  jenisTarget,
  type PemicuAksi,
  type PemicuDari,
} from '../../inti/model-aksi/pemicu';
import type { SetelanPerlawanan } from '../../inti/model-aksi/perlawanan';
import type { DataPenonton, EventLive, Gift } from '../../inti/toko/keadaan';
import type { PenghitungAwal, PenghitungLive } from './penghitung';

// What the parts of the event matcher share.

/** What a live event is matched against. */
export interface KonteksCocok {
  /** The enabled actions of the live game, cleaned with its ladder. */
  actions: AksiBersih[];
  /** The game's coin tiers, the cheapest first. */
  tiers: TanggaKoin;
  perlawanan?: SetelanPerlawanan | null;
  /** Advanced by every event. */
  counters?: PenghitungAwal;
  /** The gift of a gift trigger. */
  giftOf?: (pemicu: PemicuDari<'gift'>) => Pick<Gift, 'name' | 'coin'> | null;
  /** Serious mode is on. */
  serius?: boolean;
  /** Most runs that one donation may give, 0 = no limit. */
  maksDonasi?: number;
  /** The rupiah below which a donation only runs its triggers. The service says so of all but tests. */
  minDonasi?: number;
}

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

/** One event on its way through the matcher. */
export interface Pencocokan {
  e: EventLive;
  konteks: KonteksCocok;
  /** The actions that take part. */
  aksi: AksiBersih[];
  hitung: PenghitungLive;
  hasil: HasilCocok;
}

/** Most runs that one like event gives one like trigger, and one check gives one repeating target. */
export const LIKE_KALI_MAKS = 3;
const TARGET_KALI_MAKS = 3;

/** Who counts as one viewer. */
export const kunciPenonton = (user: Partial<DataPenonton> | undefined): string => user?.id || user?.name || '?';

export const kunciPemicu = (aksi: AksiBersih, pemicu: PemicuAksi, ke: number): string =>
  `${aksi.id}:${idPemicu(pemicu, ke)}`;

/** Runs of an action's trigger, for which nobody paid unless the fields say so. */
export const itemPemicu = (
  aksi: AksiBersih,
  pemicu: PemicuAksi,
  isi: Pick<ItemJalan, 'times'> & Partial<ItemJalan>,
): ItemJalan => ({
  actionId: aksi.id,
  harga: 0,
  sumber: 'gratis',
  rung: null,
  rungNama: '',
  trId: pemicu.id ?? '',
  ...isi,
});

/** The first trigger of each action that gives runs; the others of that action then have to wait. */
export function jalankanPemicuPertama(
  { aksi: semua, hasil }: Pencocokan,
  kali: (aksi: AksiBersih, pemicu: PemicuAksi, ke: number) => number,
): void {
  for (const aksi of semua) {
    for (const [ke, pemicu] of aksi.triggers.entries()) {
      const times = kali(aksi, pemicu, ke);
      if (times <= 0) continue;
      hasil.items.push(itemPemicu(aksi, pemicu, { times }));
      break;
    }
  }
}

/** Fires the target triggers that a total has now reached. */
export function periksaTarget(cocokan: Pencocokan, jenis: JenisTarget): void {
  const { hitung } = cocokan;
  const total = jenis === 'koin' ? hitung.koin : jenis === 'like' ? hitung.likes : hitung.tot[jenis];
  jalankanPemicuPertama(cocokan, (aksi, pemicu, ke) => {
    if (pemicu?.type !== 'target' || jenisTarget(pemicu) !== jenis) return 0;
    const kunci = kunciPemicu(aksi, pemicu, ke);
    const lama = hitung.target.get(kunci) ?? 0;
    const kelipatan = Math.floor(total / Math.max(1, Math.round(pemicu.nilai ?? 0)));
    if (kelipatan <= lama || (lama > 0 && !pemicu.ulang)) return 0;
    hitung.target.set(kunci, pemicu.ulang ? kelipatan : 1);
    return pemicu.ulang ? Math.min(TARGET_KALI_MAKS, kelipatan - lama) : 1;
  });
}
