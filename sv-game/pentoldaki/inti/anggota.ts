import { saringUrlHttps } from '../../runtime/keadaan/jepit';
import { rapikanTeks } from '../../shared/bersih/saring';
import type { Tim } from '../../shared/tim';
import { kabarkan, type Mesin } from './mesin';
import { BATAS_INTI, BELUM_PERNAH } from './tetapan';
import type {
  AnggotaPentoldaki,
  JatahGratisPentoldaki,
  KeadaanPentoldaki,
  PenontonPentoldaki,
  SebabGabungPentoldaki,
} from './tipe';

const JATAH_AWAL: JatahGratisPentoldaki = {
  likeSisa: 0,
  likeT0: BELUM_PERNAH,
  likeN: 0,
  komenT: BELUM_PERNAH,
  followR: 0,
  shareR: 0,
  shareN: 0,
  shareT: BELUM_PERNAH,
};

/** Trimmed after the cut too: the name is a member's key, and must stay the same when it is cleaned again. */
export const bersihkanNama = (nama: unknown): string => rapikanTeks(nama, BATAS_INTI.nama).trimEnd();

export function timPenonton({ anggota }: KeadaanPentoldaki, nama: string): Tim | '' {
  if (anggota.maju[nama]) return 'maju';
  return anggota.mundur[nama] ? 'mundur' : '';
}

/** A tie goes to the cats. */
export const timTerkecil = ({ jumlah }: KeadaanPentoldaki): Tim => (jumlah.maju < jumlah.mundur ? 'maju' : 'mundur');

function nobatkan(mesin: Mesin, raja: AnggotaPentoldaki | null) {
  const { S } = mesin;
  const sebelum = S.raja?.nama ?? '';
  S.raja = raja && { nama: raja.nama, av: raja.av };
  kabarkan(mesin, { t: 'raja', nama: '', av: '', ...S.raja, sebelum });
}

/** The cat with the highest score, the earliest of equals; none while nobody has scored. */
function calonRaja({ anggota }: KeadaanPentoldaki): AnggotaPentoldaki | null {
  let calon: AnggotaPentoldaki | null = null;
  for (const kucing of Object.values(anggota.mundur)) {
    const lebih = kucing.skor - (calon?.skor ?? 0);
    if (lebih > 0 || (lebih === 0 && calon && kucing.seq < calon.seq)) calon = kucing;
  }
  return calon;
}

/** Only cats score. The crown moves to one who has more than the king. */
export function tambahSkor(mesin: Mesin, anggota: AnggotaPentoldaki, tim: Tim, skor: number) {
  if (tim !== 'mundur' || skor <= 0) return;
  const { S } = mesin;
  anggota.skor += skor;
  mesin.versi.mundur++;
  const raja = S.raja && S.anggota.mundur[S.raja.nama];
  if (raja !== anggota && (!raja || anggota.skor > raja.skor)) nobatkan(mesin, anggota);
}

function gantiAvatar({ S, versi }: Mesin, anggota: AnggotaPentoldaki, tim: Tim, av: string) {
  anggota.av = av;
  if (S.raja?.nama === anggota.nama) S.raja.av = av;
  versi[tim]++;
}

function keluarkan(mesin: Mesin, nama: string, tim: Tim) {
  const { S } = mesin;
  delete S.anggota[tim][nama];
  S.jumlah[tim]--;
  mesin.versi[tim]++;
  if (S.raja?.nama === nama) nobatkan(mesin, calonRaja(S));
}

/** A named viewer's record in a team; he joins it, or leaves the other team for it, when he has none. */
export function gabungkan(
  mesin: Mesin,
  { nama, av }: PenontonPentoldaki,
  tim: Tim,
  sebab: SebabGabungPentoldaki,
): AnggotaPentoldaki {
  const { S } = mesin;
  const ada = S.anggota[tim][nama];
  if (ada) {
    if (av && av !== ada.av) gantiAvatar(mesin, ada, tim, av);
    return ada;
  }
  const lawan = tim === 'maju' ? 'mundur' : 'maju';
  const lama: AnggotaPentoldaki | undefined = S.anggota[lawan][nama];
  if (lama) keluarkan(mesin, nama, lawan);
  // His limits go with him, or a change of team would buy another follow. His coins and score do not.
  const { likeSisa, likeT0, likeN, komenT, followR, shareR, shareN, shareT } = lama ?? JATAH_AWAL;
  // One literal and no spread: thousands of these are written into a snapshot every second, which is faster this way.
  const anggota: AnggotaPentoldaki = {
    nama,
    av: av || (lama?.av ?? ''),
    seq: ++S.seq,
    // Whole milliseconds: the sum of many steps would take eighteen digits in every snapshot.
    t: Math.floor(S.now * 1000) / 1000,
    koin: 0,
    koinLive: 0,
    m: 0,
    skor: 0,
    likeSisa,
    likeT0,
    likeN,
    komenT,
    followR,
    shareR,
    shareN,
    shareT,
  };
  S.anggota[tim][nama] = anggota;
  mesin.versi[tim]++;
  const jumlah = ++S.jumlah[tim];
  if (sebab !== 'lama') kabarkan(mesin, { t: 'gabung', tim, nama, av: anggota.av, sebab, pindah: !!lama, jumlah });
  return anggota;
}

/** A window that has loaded anew knows few of a team by name, so the service's count goes before its own. */
export const banyakAnggota = ({ jumlah, terdaftar }: KeadaanPentoldaki, tim: Tim) =>
  Math.max(jumlah[tim], terdaftar[tim]);

export function daftarkan(mesin: Mesin, tim: Tim, n: number, anggota: readonly PenontonPentoldaki[]) {
  mesin.S.terdaftar[tim] = n;
  mesin.versi[tim]++;
  for (const siapa of anggota) {
    const nama = bersihkanNama(siapa.nama);
    // Whom the window knows there keeps the picture of his last gift.
    if (nama && !mesin.S.anggota[tim][nama]) gabungkan(mesin, { nama, av: saringUrlHttps(siapa.av) }, tim, 'lama');
  }
}
