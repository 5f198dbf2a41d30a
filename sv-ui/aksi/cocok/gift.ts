/*
 * Turns one gift event into runs of actions. The event is first reduced to a coin value per gift
 * and a number of new gifts, which go into the live totals. Then one path is taken: a special
 * gift, the actions that have a trigger for this gift, or a split over the coin ladder. Coin and
 * gift targets are checked last, since they read the totals raised before.
 */
import { formatAngka } from '../../inti/dasar/angka';
import type { AksiBersih } from '../../inti/model-aksi';
import { cekGiftKhusus, type GiftKhusus, samaGift } from '../../inti/model-aksi/gift-khusus';
import { namaGiftNormal, type PemicuDari } from '../../inti/model-aksi/pemicu';
import type { EventLive } from '../../inti/toko/keadaan';
import { itemPemicu, type KonteksCocok, kunciPemicu, kunciPenonton, type Pencocokan, periksaTarget } from './dasar';
import { pecahGiftKeTangga } from './tangga';

export const TEKS_GIFT_KHUSUS: Readonly<Record<GiftKhusus, string>> = {
  serius: 'Nyalakan Mode serius',
  batal: 'Batalkan Mode serius',
  skip: 'Skip aksi',
  sapu: 'Sapu bersih antrean',
};

/** Gifts that this event adds: a growing combo names its growth apart from its count. */
export function jumlahGiftBaru({ run, repeat }: EventLive): number {
  // `run` wins whenever it is a number, even 0, which means the combo did not grow. Without it the
  // whole `repeat` is new, at least 1.
  if (Number.isFinite(run)) return Math.max(0, Math.floor(run!));
  return Math.max(1, Math.floor(Number(repeat)) || 1);
}

export function koinPerGift({ unit, koin, repeat }: EventLive): number {
  // Without a unit price the total is divided by the count: 50 coins for 5 gifts give 10 each. A
  // gift with any coins is worth at least 1; 0 means the value is unknown.
  if (unit && unit > 0) return Math.round(unit);
  return koin && koin > 0 ? Math.max(1, Math.round(koin / Math.max(1, Number(repeat) || 1))) : 0;
}

interface GiftCocok {
  aksi: AksiBersih;
  pemicu: PemicuDari<'gift'>;
  ke: number;
}

const giftEvent: NonNullable<KonteksCocok['giftOf']> = ({ gift, giftName, coin }) =>
  giftName || gift ? { name: giftName || gift || '', coin: coin || 0 } : null;

/** The first gift trigger of each action that takes this gift. */
function cariPemicuGift({ e, aksi: semua, konteks: { giftOf = giftEvent } }: Pencocokan): GiftCocok[] {
  return semua.flatMap((aksi) => {
    for (const [ke, pemicu] of aksi.triggers.entries()) {
      // The search ends at the first match, even if that trigger later gives no runs.
      if (pemicu?.type === 'gift' && samaGift(e, namaGiftNormal(giftOf(pemicu)), pemicu.gift)) {
        return [{ aksi, pemicu, ke }];
      }
    }
    return [];
  });
}

/** Runs that the new gifts give one trigger, by the way it counts. */
function hitungKaliGift({ e, hitung }: Pencocokan, { aksi, pemicu, ke }: GiftCocok, baru: number): number {
  // The viewer is part of the key, so "penonton" and "n" count for each viewer apart.
  const kunci = `${kunciPemicu(aksi, pemicu, ke)}:${kunciPenonton(e.user)}`;
  switch (pemicu.hitung) {
    case 'sekali':
      // Only an explicit `false` marks a later event of a combo; a missing `first` counts as the
      // start.
      return e.first === false ? 0 : 1;
    case 'penonton': {
      const sudah = hitung.once.has(`penonton:${kunci}`);
      hitung.once.add(`penonton:${kunci}`);
      return sudah ? 0 : 1;
    }
    case 'n': {
      const tiap = Math.max(1, Math.round(Number(pemicu.n)) || 1);
      const lama = hitung.n.get(kunci) ?? 0;
      hitung.n.set(kunci, lama + baru);
      // Counts the multiples crossed by this event. With `tiap` 10, going from 8 to 13 gives 1
      // run, and from 8 to 33 gives 3; the remainder carries over.
      return Math.floor((lama + baru) / tiap) - Math.floor(lama / tiap);
    }
    default:
      return baru;
  }
}

/** Together what belongs to one scope, the scopes in the order of their first match. */
const menurutLingkup = (cocok: GiftCocok[]): GiftCocok[] => {
  // A Map keeps insertion order, so matches with scopes A, B, A come out as A, A, B.
  const kelompok = new Map<string, GiftCocok[]>();
  for (const isi of cocok) {
    const lingkup = isi.aksi.scope || 'global';
    kelompok.set(lingkup, [...(kelompok.get(lingkup) ?? []), isi]);
  }
  return [...kelompok.values()].flat();
};

function alasanTanpaJalan(cocok: GiftCocok[]): string {
  const kelipatan = cocok.find(({ pemicu }) => pemicu.hitung === 'n');
  if (kelipatan) return `belum kelipatan ${formatAngka(kelipatan.pemicu.n)} gift`;
  return cocok.some(({ pemicu }) => pemicu.hitung === 'penonton')
    ? 'sudah jalan untuk penonton ini (sekali per live)'
    : 'sudah jalan untuk kiriman ini';
}

function jalankanPemicuGift(cocokan: Pencocokan, cocok: GiftCocok[]): void {
  const { items, catatan, nilai, kali } = cocokan.hasil;
  const { giftOf = giftEvent } = cocokan.konteks;
  for (const isi of menurutLingkup(cocok)) {
    // Called for each match even when it gives 0, because it also advances the counters.
    const times = hitungKaliGift(cocokan, isi, kali);
    const harga = nilai || giftOf(isi.pemicu)?.coin || 0;
    if (times > 0) items.push(itemPemicu(isi.aksi, isi.pemicu, { times, harga, sumber: 'gift' }));
  }
  if (!items.length) catatan.push(alasanTanpaJalan(cocok));
}

export function cocokkanGift(cocokan: Pencocokan): void {
  const { e, konteks, hitung, hasil } = cocokan;
  const nilai = koinPerGift(e);
  const kali = jumlahGiftBaru(e);
  Object.assign(hasil, { nilai, kali });
  // Leaves before totals and targets, so the closing event of a combo is not counted twice.
  if (kali === 0) {
    hasil.catatan.push('tidak ada gift baru di event ini');
    return;
  }
  // Added before the special gift check, so special gifts count towards targets too.
  hitung.koin += nilai * kali;
  hitung.tot.gift += kali;

  hasil.khusus = cekGiftKhusus(e, konteks.perlawanan, Boolean(konteks.serius));
  // A special gift runs no gift triggers. A gift that has a trigger is not split over the ladder,
  // even when that trigger gives no runs this time.
  const cocok = hasil.khusus ? [] : cariPemicuGift(cocokan);
  if (hasil.khusus) hasil.catatan.push(`gift khusus: ${TEKS_GIFT_KHUSUS[hasil.khusus]}`);
  else if (cocok.length) jalankanPemicuGift(cocokan, cocok);
  else if (nilai === 0) hasil.catatan.push('gift tanpa nilai koin: tidak dipecah ke tangga');
  else {
    hasil.catatan.push('tidak ada di daftar aksi: dipecah ke tangga');
    pecahGiftKeTangga(cocokan, nilai, kali);
  }
  periksaTarget(cocokan, 'koin');
  periksaTarget(cocokan, 'gift');
}
