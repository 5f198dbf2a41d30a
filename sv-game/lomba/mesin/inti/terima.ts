import { buatPeta, type Peta } from '../../../runtime/keadaan/jepit';
import { namaUji } from '../../../shared/aturan/penonton';
import { jepit, saringReal } from '../../../shared/bersih/saring';
import { KOIN_AKSI_MAKS } from '../../../shared/dua-kubu';
import {
  adalahKindLomba,
  jumlahAksi,
  type KindLomba,
  kindGift,
  LANGKAH_PER_DETIK,
  NILAI_AKSI,
  tierDariKoin,
} from '../../../shared/lomba';
import { KENA_LIKE_LOMBA, WAKTU_TIER_LOMBA } from '../tetapan';
import { sedangLomba, tambahBuku } from './keadaan';
import type { RuangInti } from './ruang';
import type { GiftLomba, KeadaanInti, PemberiLomba } from './tipe';

export const TANPA_NAMA = 'penonton';

export interface MasukanGift {
  kind: string;
  /** Coins of one gift. They decide its tier and its metres; without them the kind does. */
  koin?: number;
  kg?: number;
  n?: number;
  /** Who gave how many. What is missing to `n` goes to `by`, with `ev` and `av`. */
  per?: Readonly<Peta<Partial<PemberiLomba>>>;
  by?: string;
  ev?: string;
  av?: string;
  /** For a game that tells free pushes apart; when not given, the event id says it. */
  gratis?: boolean;
}

export interface TandaTerimaGift extends Pick<GiftLomba, 'id' | 'tier' | 'koin' | 'n' | 'nama' | 'tunda'> {
  /** The kind that is shown, and the metres of one gift. */
  aksi: KindLomba;
  meter: number;
}

function bagiPemberi({ per = {}, by, ev = '', av = '' }: MasukanGift, n: number): Peta<PemberiLomba> {
  const pemberi = buatPeta<PemberiLomba>();
  let kurang = n;
  for (const [nama, bagian] of Object.entries(per)) {
    const banyak = Math.floor(saringReal(bagian.n, 0, Number.MAX_SAFE_INTEGER, 0));
    pemberi[nama] = { n: banyak, ev: bagian.ev ?? '', av: bagian.av ?? '' };
    kurang -= banyak;
  }
  if (kurang > 0) {
    const nama = by || TANPA_NAMA;
    pemberi[nama] ??= { n: 0, ev, av };
    pemberi[nama].n += kurang;
  }
  return pemberi;
}

export function susunGift({ S, game }: RuangInti, kind: KindLomba, masukan: MasukanGift): GiftLomba {
  const { golongan: sisi, koin: koinKatalog, khusus: like = false } = NILAI_AKSI[kind];
  const { ev = '', av = '' } = masukan;
  const koinKiriman = like ? 0 : saringReal(masukan.koin, 0, KOIN_AKSI_MAKS, 0);
  const koin = koinKiriman > 0 ? Math.max(1, Math.round(koinKiriman)) : koinKatalog;
  const n = jumlahAksi(masukan.n);
  const per = bagiPemberi(masukan, n);
  return {
    id: ++S.seq,
    kind,
    akey: like ? kind : kindGift(koin, sisi),
    sisi,
    tier: like ? 0 : tierDariKoin(koin),
    like,
    gratis: game.bedakanGratis && (like || (masukan.gratis ?? ev.startsWith('gratis-'))),
    nama: Object.keys(per)[0] || TANPA_NAMA,
    koin,
    unit: like ? S.A.likeMeter : game.meterKoin(koin),
    ...(masukan.kg !== undefined && { kg: masukan.kg }),
    n,
    per,
    ev,
    av,
    t0: S.now,
    tunda: !sedangLomba(S),
    dariTunda: false,
  };
}

function bukukanGiftLomba(S: KeadaanInti, { sisi, unit, n, per, koin, kg = koin }: GiftLomba) {
  S.koin[sisi] += kg * n;
  S.meter[sisi] += unit * n;
  for (const [nama, bagian] of Object.entries(per)) {
    const meter = unit * bagian.n;
    S.top[sisi][nama] ??= { koin: 0, meter: 0, av: '' };
    const sumbangan = S.top[sisi][nama];
    sumbangan.koin += kg * bagian.n;
    sumbangan.meter += meter;
    if (bagian.av) sumbangan.av = bagian.av;
    if (S.fase === 'akhir') tambahBuku(S.akhir10[sisi], nama, meter);
    if (meter > 0 && !namaUji(nama)) tambahBuku(S.piala.top[sisi], nama, meter);
  }
}

/** Near the finish the flight is cut so that the hit falls on the last step at the latest; the throw keeps its share. */
function jadwalkanGiftLomba(S: KeadaanInti, gift: GiftLomba) {
  const waktu = gift.tier === 0 ? null : WAKTU_TIER_LOMBA[gift.tier];
  const jedaPenuh = Math.round((waktu?.kena ?? KENA_LIKE_LOMBA) * LANGKAH_PER_DETIK);
  const jeda = jepit(S.K - S.k - 1, 0, jedaPenuh);
  if (waktu) {
    S.acara.push({ seq: ++S.seq, jenis: 'lepas', t: S.now + (waktu.lepas * jeda) / jedaPenuh, g: gift });
  }
  S.acara.push({ seq: ++S.seq, jenis: 'kena', k: S.k + jeda, g: gift });
}

/** Puts a gift into the books of the running race and sends it on its way, unless all of it has been played. */
export function masukkanGift(S: KeadaanInti, gift: GiftLomba) {
  bukukanGiftLomba(S, gift);
  if (gift.unit > 0) jadwalkanGiftLomba(S, gift);
}

/** Outside a race the gift is held for the next one; ledger, night book and tally count it at once all the same. */
export function terimaGift(R: RuangInti, masukan: MasukanGift): TandaTerimaGift | null {
  if (!adalahKindLomba(masukan.kind)) return null;
  const { S } = R;
  const gift = susunGift(R, masukan.kind, masukan);
  const { id, akey, sisi, tier, koin, unit, n, nama, tunda } = gift;
  S.akun[sisi === 'maju' ? 'terimaMaju' : 'terimaMundur'] += unit * n;
  S.akun.gift += n;
  for (const [pemberi, bagian] of Object.entries(gift.per)) {
    if (!namaUji(pemberi)) tambahBuku(S.malam[sisi], pemberi, unit * bagian.n);
  }
  R.game.hitungGift(gift);
  if (tunda) S.tunda.push(gift);
  else masukkanGift(S, gift);
  R.pancar({ e: 'gift', gift });
  return { id, aksi: akey, tier, koin, meter: unit, n, nama, tunda };
}
