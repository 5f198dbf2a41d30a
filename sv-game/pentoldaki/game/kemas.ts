// Members and givers as they lie in a snapshot: rows without field names, a fifteenth of the records' text. Thousands of
// them are written out every second, and the browser takes many times longer over a text of more than 200 KB.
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

/** What is 0 or empty at a row's end is left out. */
export type BarisAnggota = [
  nama: string,
  /** These two, and `ord`, are differences from the row before. */
  seq: number,
  ms: number,
  koin?: number,
  m?: number,
  /** His place among the givers, whose row would say nothing else that is new; 0 when he has a row there, or gave nothing. */
  ord?: number,
  skor?: number,
  /** The coins of earlier rounds. */
  koinLalu?: number,
  av?: string,
  jatah?: BarisJatah | 0,
];

/** As snapshots had it before. */
type BarisLama = [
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

export function kemasAnggota(daftar: readonly AnggotaPentoldaki[], pemberi: Pemberi): BarisAnggota[] {
  const lalu = { seq: 0, ms: 0, ord: 0 };
  return daftar.map((anggota) => {
    const { nama, av, seq, koin, koinLive, m, skor } = anggota;
    const ms = Math.round(1000 * anggota.t);
    const memberi = pemberi[nama];
    const ord = memberi && samaAnggota(memberi, anggota) ? memberi.ord : lalu.ord;
    const baris: BarisAnggota = [
      nama,
      seq - lalu.seq,
      ms - lalu.ms,
      koin,
      m,
      ord - lalu.ord,
      skor,
      koinLive - koin,
      av,
      kemasJatah(anggota),
    ];
    while (baris.length > 3 && !baris[baris.length - 1]) baris.pop();
    Object.assign(lalu, { seq, ms, ord });
    return baris;
  });
}

/** The members, and those givers who have no row of their own. */
export function bukaAnggota(daftar: readonly (BarisAnggota | BarisLama)[]): { anggota: Anggota; pemberi: Pemberi } {
  const anggota: Anggota = buatPeta();
  const pemberi: Pemberi = buatPeta();
  const lalu = { seq: 0, ms: 0, ord: 0 };

  function tambah([nama, av, seq, t, koin, koinLive, m, skor, jatah = JATAH_UTUH]: BarisLama) {
    const [likeSisa, likeT0, likeN, komenT, followR, shareR, shareN, shareT] = jatah;
    // biome-ignore format: a line for each group
    anggota[nama] = {
      nama, av, seq, t, koin, koinLive, m, skor,
      likeSisa, likeT0, likeN, komenT, followR, shareR, shareN, shareT,
    };
  }

  for (const baris of daftar) {
    if (typeof baris[1] === 'string') {
      tambah(baris as BarisLama);
      continue;
    }
    const [nama, seq, ms, koin = 0, m = 0, ord = 0, skor = 0, koinLalu = 0, av = '', jatah] = baris as BarisAnggota;
    lalu.seq += seq;
    lalu.ms += ms;
    lalu.ord += ord;
    tambah([nama, av, lalu.seq, lalu.ms / 1000, koin, koin + koinLalu, m, skor, jatah || undefined]);
    if (ord) pemberi[nama] = { koin, m, av, ord: lalu.ord };
  }
  return { anggota, pemberi };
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

/** Adds the givers who have rows of their own. Older snapshots leave out an avatar that the member's record has. */
export function bukaPemberi(daftar: readonly BarisPemberi[], anggota: Anggota, pemberi: Pemberi): Pemberi {
  for (const [nama, koin, m, ord, av = anggota[nama]?.av ?? ''] of daftar) pemberi[nama] = { koin, m, av, ord };
  return pemberi;
}
