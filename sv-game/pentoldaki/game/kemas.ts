// Members and givers as they lie in a snapshot: rows without field names, a tenth of the records' text. Thousands of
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
  jatah?: BarisJatah | 0,
  /** His place among the givers, whose row would say nothing else that is new. */
  ord?: number,
];

/** Of a giver whose member record tells less, or other coins: he gave, left the team and came back, say. */
export type BarisPemberi = [nama: string, koin: number, m: number, ord: number, av?: string];

function kemasJatah(anggota: AnggotaPentoldaki): BarisJatah | 0 {
  const { likeT0, komenT, followR, shareR } = anggota;
  if (likeT0 === BELUM_PERNAH && komenT === BELUM_PERNAH && !followR && !shareR) return 0;
  const { likeSisa, likeN, shareN, shareT } = anggota;
  return [likeSisa, likeT0, likeN, komenT, followR, shareR, shareN, shareT];
}

/** Only a member who carries coins is sure to be in the snapshot, to give them back. */
const samaAnggota = ({ koin, m, av }: Pemberi[string], anggota: Anggota[string] | undefined) =>
  anggota !== undefined && koin > 0 && koin === anggota.koin && m === anggota.m && av === anggota.av;

export function kemasAnggota(anggota: AnggotaPentoldaki, pemberi: Pemberi): BarisAnggota {
  const { nama, av, seq, t, koin, koinLive, m, skor } = anggota;
  const jatah = kemasJatah(anggota);
  const memberi = pemberi[nama];
  if (memberi && samaAnggota(memberi, anggota)) return [nama, av, seq, t, koin, koinLive, m, skor, jatah, memberi.ord];
  return jatah ? [nama, av, seq, t, koin, koinLive, m, skor, jatah] : [nama, av, seq, t, koin, koinLive, m, skor];
}

export function bukaAnggota(daftar: BarisAnggota[]): Anggota {
  const anggota: Anggota = buatPeta();
  for (const [nama, av, seq, t, koin, koinLive, m, skor, jatah] of daftar) {
    const [likeSisa, likeT0, likeN, komenT, followR, shareR, shareN, shareT] = jatah || JATAH_UTUH;
    // biome-ignore format: a line for each group
    anggota[nama] = {
      nama, av, seq, t, koin, koinLive, m, skor,
      likeSisa, likeT0, likeN, komenT, followR, shareR, shareN, shareT,
    };
  }
  return anggota;
}

/** The givers whom the rows of the members leave out. */
export function kemasPemberi(pemberi: Pemberi, anggota: Anggota): BarisPemberi[] {
  const daftar: BarisPemberi[] = [];
  for (const nama of Object.keys(pemberi)) {
    const { koin, m, ord, av } = pemberi[nama];
    if (!samaAnggota(pemberi[nama], anggota[nama])) daftar.push([nama, koin, m, ord, av]);
  }
  return daftar;
}

export function bukaPemberi(daftar: BarisPemberi[], anggota: Anggota, barisAnggota: BarisAnggota[]): Pemberi {
  const pemberi: Pemberi = buatPeta();
  for (const [nama, av, , , koin, , m, , , ord] of barisAnggota) if (ord) pemberi[nama] = { koin, m, av, ord };
  // Older snapshots leave out an avatar that the member's record has.
  for (const [nama, koin, m, ord, av = anggota[nama]?.av ?? ''] of daftar) pemberi[nama] = { koin, m, av, ord };
  return pemberi;
}
