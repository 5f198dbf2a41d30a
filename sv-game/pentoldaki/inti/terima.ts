import type { EntriBusGift } from '../../runtime/bus-gift';
import { buatPeta, saringUrlHttps } from '../../runtime/keadaan/jepit';
import { adalahRekam, ambilMilik, saringReal } from '../../shared/bersih/saring';
import {
  AKSI_PENTOLDAKI,
  AKSI_TIM_PENTOLDAKI,
  adalahKindPentoldaki,
  bacaEvGratisPentoldaki,
  KOIN_TINGKAT_PENTOLDAKI,
  pecahKoinPentoldaki,
  tingkatKoinPentoldaki,
} from '../../shared/pentoldaki';
import { perTim } from '../../shared/tim';
import { bersihkanNama, gabungkan } from './anggota';
import { dorongAtauTunda, type Gift, isiGift, pengirimBernama, tambahPengirim } from './gift';
import { bacaTim, type KabarBesar, kabarkan, type Mesin } from './mesin';
import { mintaSinema } from './sinema';
import { BATAS_INTI, SINEMA_PENTOLDAKI } from './tetapan';
import type { BagiGiftPentoldaki, GiftBesarPentoldaki, PerTim } from './tipe';

const TINGKAT_PUNCAK = KOIN_TINGKAT_PENTOLDAKI.length;
const KOIN_PUNCAK = KOIN_TINGKAT_PENTOLDAKI[TINGKAT_PUNCAK - 1];

const utuh = (nilai: unknown, min = 0) => Math.floor(saringReal(nilai, min, Number.MAX_SAFE_INTEGER, min));

/** Keeps a notice for the next `terima`, which will also have the gift itself. */
export function catatBesar({ kabarBesar }: Mesin, kabar: GiftBesarPentoldaki): boolean {
  const tim = adalahRekam(kabar) && bacaTim(kabar.tim);
  if (!tim || utuh(kabar.koin) < SINEMA_PENTOLDAKI.besarKoin) return false;
  if (kabarBesar.length < BATAS_INTI.kabarBesar) {
    const kind = AKSI_TIM_PENTOLDAKI[tim].find((satu) => satu === kabar.kind) ?? '';
    const penonton = { by: bersihkanNama(kabar.by), av: saringUrlHttps(kabar.av) };
    kabarBesar.push({ tim, koin: utuh(kabar.koin), n: utuh(kabar.n, 1), kind, ...penonton });
  }
  return true;
}

/** The tier of the gift that a notice announces: the highest of the entries that may be it, else that of its coins. */
function tingkatKabar({ tim, kind, by, koin }: KabarBesar, daftar: readonly EntriBusGift[]): number {
  let tingkat = 0;
  for (const entri of daftar) {
    const aksi = ambilMilik(AKSI_PENTOLDAKI, entri.kind);
    if (aksi?.tim !== tim || aksi.khusus || (kind && kind !== entri.kind)) continue;
    if (by && !ambilMilik(entri.per, by) && !entri.names.includes(by)) continue;
    tingkat = Math.max(tingkat, tingkatKoinPentoldaki(utuh(entri.koin) || aksi.koin) + 1);
  }
  return tingkat || tingkatKoinPentoldaki(koin) + 1;
}

/** Shows the pending notices; answers per team how many top-tier units have had their cinematic by that. */
function tampilkanKabar(mesin: Mesin, daftar: readonly EntriBusGift[]): PerTim {
  const sudahTampil = perTim(() => 0);
  for (const kabar of mesin.kabarBesar.splice(0)) {
    const { tim, n } = kabar;
    const tingkat = tingkatKabar(kabar, daftar);
    const gift = { ...kabar, kind: AKSI_TIM_PENTOLDAKI[tim][tingkat - 1], koin: kabar.koin * n };
    if (tingkat < TINGKAT_PUNCAK) {
      mintaSinema(mesin, gift);
      continue;
    }
    const unit = n * Math.max(1, Math.floor(kabar.koin / KOIN_PUNCAK));
    sudahTampil[tim] += unit;
    mintaSinema(mesin, { ...gift, n: 1 });
    // The others join the first, all coins of which are told already.
    if (unit > 1 && mesin.S.fase === 'sinema') mintaSinema(mesin, { ...gift, n: unit - 1, koin: 0 });
  }
  return sudahTampil;
}

/** Who sent an entry's `n` units; never more than these, and what nobody claims goes to its first name. */
function bagiEntri(entri: EntriBusGift, n: number): BagiGiftPentoldaki {
  const per: BagiGiftPentoldaki = buatPeta();
  let sisa = n;
  for (const [nama, bagian] of Object.entries(entri.per)) {
    const banyak = utuh(bagian.n);
    if (banyak === 0 || banyak > sisa) continue;
    tambahPengirim(per, bersihkanNama(nama), banyak, saringUrlHttps(bagian.av));
    sisa -= banyak;
  }
  if (sisa > 0) tambahPengirim(per, bersihkanNama(entri.names[0]), sisa, '');
  return per;
}

function unitFollow({ per, ev }: EntriBusGift, n: number): number {
  const bagian = Object.values(per);
  let ikut = 0;
  for (const satu of bagian.length > 0 ? bagian : [{ n, ev }]) {
    if (bacaEvGratisPentoldaki(satu.ev)?.jenis === 'follow') ikut += utuh(satu.n);
  }
  return Math.min(n, ikut);
}

/**
 * A paid gift's coins win over its kind: they are split over the team's tiers, so that none is lost. `kg` is what one has
 * cost, where it counts for more.
 */
function pecahGift(gift: Gift, koin: number, kg = koin): Gift[] {
  const aksi = AKSI_PENTOLDAKI[gift.kind];
  if (aksi.khusus || koin === 0 || (koin === aksi.koin && kg === koin)) return [gift];
  return pecahKoinPentoldaki(koin).map(({ tingkat, koin: harga, n: kali }) => {
    const per: BagiGiftPentoldaki = buatPeta();
    for (const [nama, { n, av }] of Object.entries(gift.per)) {
      tambahPengirim(per, nama, n * kali, av, n * kali * harga * (1 - kg / koin));
    }
    return { kind: AKSI_TIM_PENTOLDAKI[aksi.tim][tingkat - 1], n: gift.n * kali, per };
  });
}

/** How many viewers have sent the kind since it last rested. */
function hitungPengirim({ S, pengirim }: Mesin, { kind, per }: Gift): number {
  const lama = pengirim.get(kind);
  const nama = lama && S.now - lama.t <= BATAS_INTI.jendelaPengirim ? lama.nama : new Set<string>();
  pengirim.set(kind, { nama, t: S.now });
  for (const satu in per) if (satu && nama.size < BATAS_INTI.namaPengirim) nama.add(satu);
  return nama.size;
}

function terapkan(mesin: Mesin, gift: Gift, { ev = '', besar }: { ev?: string; besar: boolean }, sudahTampil: PerTim) {
  const { S } = mesin;
  const isi = isiGift(gift, besar);
  const { tim, kind, khusus } = isi;
  for (const pengirim of pengirimBernama(gift.per)) gabungkan(mesin, pengirim, tim, khusus ? 'gratis' : 'gift');
  if (!khusus) S.giftT[tim] = S.now;
  if (isi.tingkat === TINGKAT_PUNCAK) {
    const n = Math.max(0, gift.n - sudahTampil[tim]);
    sudahTampil[tim] -= gift.n - n;
    const { nama: by = '', av = '' } = isi.per.at(0) ?? {};
    if (n > 0) mintaSinema(mesin, { tim, kind, n, by, av, koin: isi.koin * n });
  }
  // Who has a card of his own is none of the others on the kind's card.
  const pengirim = besar ? isi.pengirim : hitungPengirim(mesin, gift);
  kabarkan(mesin, { t: 'gift', ...isi, pengirim, ev, ditunda: S.fase !== 'main' });
  dorongAtauTunda(mesin, gift);
}

export function terimaGift(mesin: Mesin, masuk: readonly (EntriBusGift | null)[] | null) {
  if (!masuk && mesin.kabarBesar.length === 0) return;
  const daftar = masuk?.filter((entri) => !!entri) ?? [];
  const sudahTampil = tampilkanKabar(mesin, daftar);
  for (const entri of daftar) {
    const n = utuh(entri.n, 1);
    mesin.S.akun.gift += n;
    if (!adalahKindPentoldaki(entri.kind)) continue;
    const gift = { kind: entri.kind, n, ikut: unitFollow(entri, n), per: bagiEntri(entri, n) };
    let besar = (utuh(entri.koin) || AKSI_PENTOLDAKI[entri.kind].koin) >= SINEMA_PENTOLDAKI.besarKoin;
    for (const bagian of pecahGift(gift, utuh(entri.koin), entri.kg)) {
      terapkan(mesin, bagian, { ev: entri.ev, besar }, sudahTampil);
      besar = false;
    }
  }
}
