/*
 * Turns entries of the gift bus into pushes, tallies and events. During the main phase a gift is
 * split into tiers by its coins, counted for the boards, and then either joins or starts a pause,
 * waits, or pushes at once. In the other phases it is stored unsplit in S.tunda and only
 * announced; lepasTunda later splits, pushes and counts it. Coins are therefore tallied once, on
 * whichever of the two ways the gift takes.
 */
import type { EntriBusGift, PenontonBus } from '../../runtime/bus-gift';
import { buatPeta, type Peta } from '../../runtime/keadaan/jepit';
import { namaUji } from '../../shared/aturan/penonton';
import {
  AKSI_ZOMBI,
  adalahKindZombi,
  aksiBesarZombi,
  hargaAksiZombi,
  KIND_TINGKAT_ZOMBI,
  meterAksiZombi,
  pecahKoinZombi,
} from '../../shared/zombi';
import { tambahDorong } from './dorong';
import { jenisGratisZombi } from './gratis';
import { antreBerkartu, bolehJeda, ikutJeda, type Kiriman, kartuJalan, mulaiJeda, tungguJeda } from './jeda';
import { pengirim, tambahAngka } from './nama';
import type { EventGift, GiftMasuk, GiftZombi, KeadaanZombi } from './tipe';

/** From this many deferred entries on, a gift joins the last one of its kind: the snapshot must stay small. */
const TUNDA_TERPISAH = 200;

type Nasib = Pick<EventGift, 'ditunda' | 'gabung' | 'tunggu' | 'jeda' | 'tanpaJeda'>;

function tambahPenonton(tujuan: Peta<PenontonBus>, per: Peta<PenontonBus>, kali = 1) {
  for (const [nama, penonton] of Object.entries(per)) {
    // Counts add up, while the other details of a viewer come from the later entry.
    tujuan[nama] = { ...penonton, n: (tujuan[nama]?.n ?? 0) + penonton.n * kali };
  }
  return tujuan;
}

/** A gift that is worth more or less than its kind's price becomes the tiers that its coins buy. */
function pecahGiftKoin({ aturan }: KeadaanZombi, masuk: GiftMasuk): GiftZombi[] {
  const { kind, n, names, per, ev, koin = 0, kg } = masuk;
  const aksi = AKSI_ZOMBI[kind];
  const nilai = Math.floor(koin);
  // Special actions are not split, and neither is a gift without coins or at exactly its kind's
  // price.
  if (aksi.khusus || !(nilai > 0) || nilai === hargaAksiZombi(aturan, aksi)) return [{ kind, n, names, per, ev, kg }];
  const pecahan = pecahKoinZombi(nilai, aturan.koinTingkat);
  const harga = pecahan.reduce((jumlah, bagian) => jumlah + bagian.koin * bagian.n, 0);
  // Two gifts of 17 coins become tahu, sandal and esteh with n 2, 2 and 4. What was paid for one
  // gift is shared out by coins, so that kg times n adds up to the same sum; isi scales the metres
  // of a tier that is not paid in full.
  return pecahan.map((bagian) => ({
    kind: KIND_TINGKAT_ZOMBI[aksi.golongan][bagian.tingkat - 1],
    n: n * bagian.n,
    names,
    per: tambahPenonton(buatPeta(), per, bagian.n),
    ev,
    kg: ((kg ?? nilai) * bagian.koin) / harga,
    isi: bagian.koin / aturan.koinTingkat[bagian.tingkat - 1],
  }));
}

function keKiriman(S: KeadaanZombi, gift: GiftZombi): Kiriman {
  const { kind, n, isi = 1 } = gift;
  const per = pengirim(gift);
  let ikut = 0;
  for (const [nama, banyak] of per) if (jenisGratisZombi(gift, nama) === 'follow') ikut += banyak;
  return { kind, m: meterAksiZombi(S.aturan, AKSI_ZOMBI[kind]) * n * isi, n, ikut, per };
}

function catatMvp(S: KeadaanZombi, { kind, n, per }: Kiriman, { kg, isi = 1 }: GiftZombi) {
  const aksi = AKSI_ZOMBI[kind];
  if (aksi.khusus) return;
  const { tim } = aksi;
  const koin = kg ?? hargaAksiZombi(S.aturan, aksi);
  const meter = meterAksiZombi(S.aturan, aksi) * isi;
  S.koinRonde[tim] += koin * n;
  S.koinLive[tim] += koin * n;
  // Goes up for each counted gift, even if none of its senders is ranked.
  S.mvpV++;
  for (const [nama, banyak] of per) {
    if (!nama || namaUji(nama) || koin === 0) continue;
    tambahAngka(S.mvp[tim], nama, koin * banyak);
    tambahAngka(S.mvpLive[tim], nama, koin * banyak);
    tambahAngka(S.mvpM[tim], nama, meter * banyak);
  }
}

function terapkan(S: KeadaanZombi, kiriman: Kiriman, gift: GiftZombi): Nasib {
  const { kind, m } = kiriman;
  const besar = aksiBesarZombi(AKSI_ZOMBI[kind]);
  const dalamJeda = S.jeda > 0;
  // Comes before the choices below, as every one of them returns and the coins count whatever
  // happens to the push.
  catatMvp(S, kiriman, gift);
  const ikut = besar && ikutJeda(S, kiriman);
  if (ikut === 'gabung') return { ditunda: false, gabung: true };
  if (ikut === 'rebut') return { ditunda: false, jeda: S.jeda };
  // A pause that already waits goes first, so a newcomer can't overtake it.
  if (besar && !dalamJeda && S.jedaTunggu.length === 0 && bolehJeda(S, m)) {
    mulaiJeda(S, kiriman);
    return { ditunda: false, jeda: S.jedaLama };
  }
  // A gift of the running pause's own kind asks for no further pause; it goes into the queue
  // below.
  if (besar && kind !== S.jedaKind && tungguJeda(S, kiriman)) return { ditunda: true, tunggu: true };
  if (dalamJeda) {
    antreBerkartu(S.antreJeda, kiriman);
    return { ditunda: true };
  }
  tambahDorong(S, kind, m);
  return besar ? { ditunda: false, tanpaJeda: true } : { ditunda: false };
}

/** It waits as it came: only its release splits it, so that a change of the board's prices takes nothing from it. */
function tunda(S: KeadaanZombi, masuk: GiftMasuk) {
  // Fixes the worth at today's price, so that a gift sent without coins keeps it when prices
  // change before the round.
  const koin = masuk.koin || hargaAksiZombi(S.aturan, AKSI_ZOMBI[masuk.kind]);
  const sejenis =
    S.tunda.length >= TUNDA_TERPISAH &&
    S.tunda.findLast((gift) => gift.kind === masuk.kind && gift.koin === koin && gift.kg === masuk.kg);
  if (sejenis) {
    sejenis.n += masuk.n;
    // Changes only the entry's own map, since storing it made a copy.
    tambahPenonton(sejenis.per, masuk.per);
  } else S.tunda.push({ ...masuk, koin, per: tambahPenonton(buatPeta(), masuk.per) });
}

export function terimaGift(S: KeadaanZombi, semua: readonly EntriBusGift[]) {
  for (const entri of semua) {
    const { kind } = entri;
    // Unknown kinds count here too, although they do nothing else.
    S.terapan += entri.n;
    if (!adalahKindZombi(kind)) continue;
    const masuk = { ...entri, kind };
    if (S.fase !== 'main') tunda(S, masuk);
    // Outside the main phase this split serves the events alone; the stored gift stays whole.
    for (const gift of pecahGiftKoin(S, masuk)) {
      const kiriman = keKiriman(S, gift);
      const nasib = S.fase === 'main' ? terapkan(S, kiriman, gift) : { ditunda: true };
      S.ev.push({ t: 'gift', tim: AKSI_ZOMBI[gift.kind].tim, ikut: kiriman.ikut, ...gift, ...nasib });
    }
  }
}

/** The gifts from between two rounds count for the new one; even the big ones run without a pause. */
export function lepasTunda(S: KeadaanZombi) {
  // Emptied first and split at the prices that hold now.
  const gift = S.tunda.splice(0).flatMap((masuk) => pecahGiftKoin(S, masuk));
  const semua = gift.map((gift) => {
    const kiriman = { ...keKiriman(S, gift), tampil: true };
    tambahDorong(S, kiriman.kind, kiriman.m);
    catatMvp(S, kiriman, gift);
    return kiriman;
  });
  // One call for all, so that 1000 gifts of a kind, stored in 200 entries, are told as one event.
  kartuJalan(S, semua);
}
