// Members and givers as they lie in a snapshot: rows without field names, a fifth of the records' text. Thousands of
// them are written out every second.
import { buatPeta } from '../../runtime/keadaan/jepit';
import { type AnggotaPentoldaki, BELUM_PERNAH, type KeadaanPentoldaki } from '../inti';

type Anggota = KeadaanPentoldaki['anggota']['maju'];
type Pemberi = KeadaanPentoldaki['koinTim']['maju'];

/** The limits of the free actions, which are left out for a member who has used none. */
type BarisJatah = [
  likeSisa: number,
  likeT0: number,
  likeN: number,
  komenT: number,
  followR: number,
  shareR: number,
  shareN: number,
  shareT: number,
];
const JATAH_UTUH: BarisJatah = [0, BELUM_PERNAH, 0, BELUM_PERNAH, 0, 0, 0, BELUM_PERNAH];

export type BarisAnggota = [
  nama: string,
  av: string,
  seq: number,
  t: number,
  koin: number,
  koinLive: number,
  m: number,
  skor: number,
  jatah?: BarisJatah,
];

/** An avatar's address is long: it is left out where the giver's member record has the same. */
export type BarisPemberi = [nama: string, koin: number, m: number, ord: number, av?: string];

export function kemasAnggota(anggota: AnggotaPentoldaki): BarisAnggota {
  const { nama, av, seq, t, koin, koinLive, m, skor, likeT0, komenT, followR, shareR } = anggota;
  if (likeT0 === BELUM_PERNAH && komenT === BELUM_PERNAH && !followR && !shareR) {
    return [nama, av, seq, t, koin, koinLive, m, skor];
  }
  const { likeSisa, likeN, shareN, shareT } = anggota;
  return [
    nama,
    av,
    seq,
    t,
    koin,
    koinLive,
    m,
    skor,
    [likeSisa, likeT0, likeN, komenT, followR, shareR, shareN, shareT],
  ];
}

export function bukaAnggota(daftar: BarisAnggota[]): Anggota {
  const anggota: Anggota = buatPeta();
  for (const [nama, av, seq, t, koin, koinLive, m, skor, jatah = JATAH_UTUH] of daftar) {
    const [likeSisa, likeT0, likeN, komenT, followR, shareR, shareN, shareT] = jatah;
    // biome-ignore format: a line for each group
    anggota[nama] = {
      nama, av, seq, t, koin, koinLive, m, skor,
      likeSisa, likeT0, likeN, komenT, followR, shareR, shareN, shareT,
    };
  }
  return anggota;
}

/** Only a member who carries coins is sure to be in the snapshot, to give the avatar back. */
export const kemasPemberi = (pemberi: Pemberi, anggota: Anggota): BarisPemberi[] =>
  Object.keys(pemberi).map((nama) => {
    const { koin, m, ord, av } = pemberi[nama];
    const sama = av === anggota[nama]?.av && anggota[nama].koinLive > 0;
    return sama ? [nama, koin, m, ord] : [nama, koin, m, ord, av];
  });

export function bukaPemberi(daftar: BarisPemberi[], anggota: Anggota): Pemberi {
  const pemberi: Pemberi = buatPeta();
  for (const [nama, koin, m, ord, av = anggota[nama]?.av ?? ''] of daftar) pemberi[nama] = { koin, m, av, ord };
  return pemberi;
}
