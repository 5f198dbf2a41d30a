/*
 * Takes one raw message about a gift, a like or a join and applies it to the state. `terima`
 * checks the side, tidies name and photo and picks the handler. Gifts and joins register the
 * sender, while gifts and likes book metres and push their side. Each handler emits its events and
 * returns an answer.
 */
import { adalahRekam, type Rekam, saringReal } from '../../../shared/bersih/saring';
import { KOIN_AKSI_MAKS, putuskanGiftDuaKubu } from '../../../shared/dua-kubu';
import type { Tim } from '../../../shared/tim';
import { DURASI_LIKE_LOMBA } from '../../mesin/tetapan';
import { dorong } from './arus';
import { bersihkanFoto, bersihkanNama, sedangJeda, sisiSah } from './keadaan';
import { daftarkan, pangkas } from './pendukung';
import { pasangTahan, tundaTahan } from './tahan';
import type { GiftDiterima, JawabanDuaKubu, KeadaanDuaKubu, RuangDuaKubu } from './tipe';

/**
 * Fractions are rounded down, so 2.9 counts as 2.
 */
const cacah = (nilai: unknown) => Math.floor(saringReal(nilai, 1, KOIN_AKSI_MAKS, 1));

/**
 * The lifetime sum takes all metres, the round's sum none that come in a break: 30 m sent then add
 * 30 to `akun.kirim` and 0 to `kirim`.
 */
export function bukukan(S: KeadaanDuaKubu, tim: Tim, meter: number) {
  S.akun.kirim[tim] += meter;
  if (!sedangJeda(S)) S.kirim[tim] += meter;
}

function terimaGift(ruang: RuangDuaKubu, masuk: Rekam, tim: Tim, nama: string, foto: string): GiftDiterima {
  const { S, pancar } = ruang;
  const gratis = masuk.gratis === 'follow' || masuk.gratis === 'share' ? masuk.gratis : '';
  const putusan = putuskanGiftDuaKubu({ koin: cacah(masuk.koin), tingkat: masuk.tingkat, gratis }, S.T, S.A.mKoin);
  const { tingkat, meterSatu, dur, tahan, splash } = putusan;
  // Rankings go by what was paid.
  const koin = masuk.kg === undefined ? putusan.koin : cacah(masuk.kg);
  const n = cacah(masuk.n);
  const meter = meterSatu * n;
  // Three gifts at 5 coins credit 15; a free push credits 0 but still moves its side.
  const kredit = gratis ? 0 : koin * n;

  const { p, baru, masuk: masukPeta } = daftarkan(ruang, tim, nama, foto, false);
  // Coins sent in a break wait in `kt` and leave the round's `koin` and `tk` alone; `total` grows
  // either way.
  if (sedangJeda(S)) p.kt += kredit;
  else if (kredit > 0) {
    p.koin += kredit;
    p.tk = S.now;
  }
  p.total += kredit;
  ruang.versi++;
  // Comes after the crediting, so that the new entry already has its coins when the map is
  // trimmed.
  if (masukPeta) pangkas(S, tim);

  bukukan(S, tim, meter);
  S.akun[gratis ? 'gratis' : 'gift'] += n;
  dorong(S, tim, tingkat, meter, dur, nama);

  const jawaban: GiftDiterima = { tim, tingkat, koin, n, meter, dur, tahan, tunda: S.fase !== 'lomba' };
  // Stays unset for a paid gift: cards compare this field strictly, and an empty string would not
  // match the undefined of a paid card.
  if (gratis) jawaban.gratis = gratis;
  if (baru && !S.anggotaDiberi) pancar({ e: 'gabung', tim, nama, foto, komen: false, pindah: false });
  // Before the hold: the director tells a counter-hold by its side still being held.
  pancar({ e: 'gift', nama, foto, meterSatu, splash, baru, ...jawaban });
  // In the race a hold works at once; in any other phase it is parked for the next start.
  if (tahan > 0) {
    const tahanan = { penahan: tim, dtk: tahan, tingkat, nama };
    if (S.fase === 'lomba') pasangTahan(ruang, tahanan);
    else tundaTahan(S, tahanan);
  }
  return jawaban;
}

/**
 * Unlike a gift, a like does not register its sender. It pushes at tier 0, with `n` times the
 * metres of one like.
 */
function terimaLike({ S, pancar }: RuangDuaKubu, tim: Tim, nama: string, n: number): JawabanDuaKubu {
  const meter = n * S.A.likeMeter;
  const tunda = S.fase !== 'lomba';
  bukukan(S, tim, meter);
  S.akun.like += n;
  dorong(S, tim, 0, meter, DURASI_LIKE_LOMBA, nama);
  pancar({ e: 'like', tim, nama, n, meter, tunda });
  return { tim, tingkat: 0, n, meter, tunda };
}

function terimaGabung(ruang: RuangDuaKubu, masukan: Rekam, tim: Tim, nama: string, foto: string): JawabanDuaKubu {
  const komen = masukan.komen !== false;
  const { baru, masuk, pindah } = daftarkan(ruang, tim, nama, foto, komen);
  // A member marked `lama` is still registered, but without an event.
  if (baru && !masukan.lama) ruang.pancar({ e: 'gabung', tim, nama, foto, komen, pindah });
  if (masuk) pangkas(ruang.S, tim);
  return { tim, baru, pindah };
}

export function terima(ruang: RuangDuaKubu, masuk: unknown): JawabanDuaKubu | null {
  if (!adalahRekam(masuk) || !sisiSah(masuk.tim)) return null;
  const { jenis, tim } = masuk;
  const nama = bersihkanNama(masuk.nama) || 'penonton';
  const foto = bersihkanFoto(masuk.foto);
  if (jenis === 'gift') return terimaGift(ruang, masuk, tim, nama, foto);
  if (jenis === 'like') return terimaLike(ruang, tim, nama, cacah(masuk.n));
  return jenis === 'gabung' ? terimaGabung(ruang, masuk, tim, nama, foto) : null;
}
