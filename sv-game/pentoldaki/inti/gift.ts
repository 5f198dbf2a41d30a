/*
 * Turns gifts into metres of push and booked coins. A gift that arrives in the race pushes at once
 * and, unless its kind is `khusus`, is booked on the team and on its named senders; in other
 * phases it is merged by kind into `S.tunda`. When the race starts or goes on, the held gifts take
 * the same path as live ones, followed by the metres left in `S.tundaM`. Senders travel in a map
 * keyed by name, whose empty key stands for units without one.
 */
import { buatPeta } from '../../runtime/keadaan/jepit';
import { bandingNama, namaUji } from '../../shared/aturan/penonton';
import {
  AKSI_PENTOLDAKI,
  adalahKindPentoldaki,
  type KindPentoldaki,
  meterAksiPentoldaki,
  SKOR_RAJA_PENTOLDAKI,
} from '../../shared/pentoldaki';
import { gabungkan, tambahSkor } from './anggota';
import { tambahDorong } from './dorong';
import { kabarkan, type Mesin } from './mesin';
import { BATAS_INTI } from './tetapan';
import type {
  BagiGiftPentoldaki,
  GiftTundaPentoldaki,
  IsiGiftPentoldaki,
  KeadaanPentoldaki,
  PengirimPentoldaki,
} from './tipe';

/** Units of one kind, and who sent them. */
export interface Gift extends GiftTundaPentoldaki {
  kind: KindPentoldaki;
}

/**
 * Units under the empty key still count in the gift's `n`, but yield no sender here, and so no
 * member and no coin line.
 */
export const pengirimBernama = (per: BagiGiftPentoldaki): PengirimPentoldaki[] =>
  Object.entries(per).flatMap(([nama, bagian]) => (nama ? [{ nama, ...bagian }] : []));

export function tambahPengirim(per: BagiGiftPentoldaki, nama: string, n: number, av: string, bonus = 0) {
  per[nama] ??= { n: 0, av };
  per[nama].n += n;
  // Counted in coins, not units; the field stays absent until there is a bonus.
  if (bonus > 0) per[nama].bonus = (per[nama].bonus ?? 0) + bonus;
  // The latest picture wins, and an empty one never wipes a known one.
  if (av) per[nama].av = av;
}

/** What the events of a gift tell of it. */
export function isiGift({ kind, n, ikut = 0, per }: Gift, besar = false): IsiGiftPentoldaki {
  const { tim, tingkat, koin, khusus } = AKSI_PENTOLDAKI[kind];
  // Equal units fall back on the name, so that the order does not depend on who was entered first.
  const semua = pengirimBernama(per).sort((a, b) => b.n - a.n || bandingNama(a.nama, b.nama));
  const teratas = besar ? semua : semua.slice(0, BATAS_INTI.pengirimTeratas);
  // `pengirim` counts all named senders, even when `per` has been cut to the top few.
  return { kind, tim, tingkat, koin, khusus: !!khusus, besar, n, ikut, per: teratas, pengirim: semua.length };
}

/** Books a paid gift on its team and its senders. */
function bukukan(mesin: Mesin, { kind, n, per }: Gift, meterSatu: number) {
  const { S } = mesin;
  const { tim, koin: harga } = AKSI_PENTOLDAKI[kind];
  const bonus = Object.values(per).reduce((jumlah, satu) => jumlah + (satu.bonus ?? 0), 0);
  // Bonus coins push, but do not count for the round or the sender: 10 units at 5 coins with a
  // bonus of 10 add 40 here and 50 to `S.akun.koin`.
  S.koinRonde[tim] += harga * n - bonus;
  S.akun.koin[tim] += harga * n;
  for (const pengirim of pengirimBernama(per)) {
    // Such a name has already counted for the team above, but becomes no member and gets no coin
    // line.
    if (namaUji(pengirim.nama)) continue;
    const anggota = gabungkan(mesin, pengirim, tim, 'gift');
    const koin = harga * pengirim.n - (pengirim.bonus ?? 0);
    const meter = meterSatu * pengirim.n;
    anggota.koin += koin;
    anggota.koinLive += koin;
    anggota.m += meter;
    // This line is apart from the member's record: it stays with the team when he changes sides,
    // while his own coins start again at zero. `ord` keeps the order in which the lines were
    // opened.
    S.koinTim[tim][pengirim.nama] ??= { koin: 0, m: 0, av: '', ord: ++S.ordKoin };
    const baris = S.koinTim[tim][pengirim.nama];
    baris.koin += koin;
    baris.m += meter;
    baris.av = pengirim.av || baris.av;
    tambahSkor(mesin, anggota, tim, koin * SKOR_RAJA_PENTOLDAKI.koin);
  }
  mesin.versi[tim]++;
}

function dorongKini(mesin: Mesin, gift: Gift) {
  const { S } = mesin;
  const { tim, khusus } = AKSI_PENTOLDAKI[gift.kind];
  const meterSatu = meterAksiPentoldaki(S.A, gift.kind);
  // Metres are booked as they enter a push, so a held gift is valued at the rate of the moment it
  // is released.
  S.akun.mMasuk[tim] += meterSatu * gift.n;
  tambahDorong(S, gift.kind, meterSatu * gift.n);
  if (!khusus) bukukan(mesin, gift, meterSatu);
}

function tunda(S: KeadaanPentoldaki, { kind, n, ikut = 0, per }: Gift) {
  const tertunda = S.tunda[kind] ?? { n: 0, per: buatPeta() };
  S.tunda[kind] = tertunda;
  tertunda.n += n;
  if (ikut > 0) tertunda.ikut = (tertunda.ikut ?? 0) + ikut;
  for (const [nama, bagian] of Object.entries(per))
    tambahPengirim(tertunda.per, nama, bagian.n, bagian.av, bagian.bonus);
}

/** A gift pushes at once in the race, and is held at all other times. */
export function dorongAtauTunda(mesin: Mesin, gift: Gift) {
  if (mesin.S.fase === 'main') dorongKini(mesin, gift);
  else {
    tunda(mesin.S, gift);
    mesin.versi[AKSI_PENTOLDAKI[gift.kind].tim]++;
  }
}

/** When the race starts or goes on: the held gifts push, and so do the metres that were carried over. */
export function lepasTunda(mesin: Mesin) {
  const { S } = mesin;
  const { tunda: gifts, tundaM: meter } = S;
  // Both maps are replaced before the release, so that nothing in them can be released twice.
  S.tunda = buatPeta();
  S.tundaM = buatPeta();
  for (const [kind, tertunda] of Object.entries(gifts)) {
    if (!adalahKindPentoldaki(kind)) continue;
    const gift = { kind, ...tertunda };
    const { tim, khusus } = AKSI_PENTOLDAKI[kind];
    if (!khusus) S.giftT[tim] = S.now;
    dorongKini(mesin, gift);
    kabarkan(mesin, { t: 'jalan', ...isiGift(gift) });
  }
  // These metres were booked in `mMasuk` when their gift first pushed, so they skip `dorongKini`;
  // going through it would book them and their coins again.
  for (const [kind, m] of Object.entries(meter)) if (adalahKindPentoldaki(kind)) tambahDorong(S, kind, m);
}

/**
 * Units only; the metres carried over in `S.tundaM` are counted by `meterBawaan`.
 */
export const unitTertunda = (S: KeadaanPentoldaki): number =>
  Object.values(S.tunda).reduce((jumlah, { n }) => jumlah + n, 0);
