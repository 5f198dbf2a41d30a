/*
 * Takes in likes, follows, shares, comments and joins. Each first finds the viewer a team and a
 * member's record, which holds his limits and follows him to another team. Likes, follows and
 * shares then pass through their own counter, and the actions that come out become units of a
 * gift, pushed or held like a bought one. Comments and joins push nothing; a comment can earn
 * score at intervals.
 */
import { buatPeta, saringUrlHttps } from '../../runtime/keadaan/jepit';
import { adalahRekam, saringReal } from '../../shared/bersih/saring';
import {
  BATAS_GRATIS_PENTOLDAKI as BATAS,
  FOLLOW_PENTOLDAKI,
  type JenisGratisPentoldaki,
  LIKE_PENTOLDAKI,
  SKOR_RAJA_PENTOLDAKI as SKOR,
  timDariTeksPentoldaki,
} from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';
import { bersihkanNama, gabungkan, tambahSkor, timPenonton, timTerkecil } from './anggota';
import { dorongAtauTunda, tambahPengirim } from './gift';
import { bacaTim, kabarkan, type Mesin } from './mesin';
import { TOLERANSI } from './tetapan';
import type {
  AnggotaPentoldaki,
  BagiGiftPentoldaki,
  HasilInteraksiPentoldaki,
  InteraksiPentoldaki,
  PenontonPentoldaki,
} from './tipe';

interface Gratis {
  anggota: AnggotaPentoldaki;
  tim: Tim;
  n: number;
  /** It is to push, and so falls under the limits. */
  dibatasi: boolean;
}

type Perolehan = Pick<HasilInteraksiPentoldaki, 'aksi' | 'like'>;

/**
 * The tolerance lets a wait count as over when the summed steps fall a hair short of it.
 */
const berlalu = ({ S }: Mesin, sejak: number, detik: number) => S.now - sejak >= detik - TOLERANSI;

function catatLike(mesin: Mesin, { anggota, tim, n, dibatasi }: Gratis): Perolehan {
  // The window opens with the first like after the old one has run out; it does not slide along
  // with each like.
  if (berlalu(mesin, anggota.likeT0, BATAS.likeJendela)) {
    anggota.likeT0 = mesin.S.now;
    anggota.likeN = 0;
  }
  // Unlimited likes raise `likeN` as well, so the room left can be below zero, which the next line
  // turns away.
  const like = dibatasi ? Math.min(n, BATAS.likeBatas - anggota.likeN) : n;
  if (like <= 0) return { aksi: 0, like: 0 };
  anggota.likeN += like;
  // Likes too few for an action are kept for the next time. If ten made one, 7 kept and 15 new
  // would give 2 actions and leave 2.
  const aksi = Math.floor((anggota.likeSisa + like) / BATAS.likeTiap);
  anggota.likeSisa += like - aksi * BATAS.likeTiap;
  tambahSkor(mesin, anggota, tim, like * SKOR.like);
  kabarkan(mesin, { t: 'like', tim, nama: anggota.nama, av: anggota.av, n: like, aksi });
  return { aksi, like };
}

function catatFollow(mesin: Mesin, { anggota, tim, dibatasi }: Gratis): Perolehan {
  // `followR` starts at 0 and rounds at 1, so a new member's first follow passes. An unlimited
  // follow also uses up the round's one.
  if (dibatasi && anggota.followR === mesin.S.ronde) return { aksi: 0 };
  anggota.followR = mesin.S.ronde;
  kabarkan(mesin, { t: 'follow', tim, nama: anggota.nama, av: anggota.av });
  return { aksi: 1 };
}

function catatShare(mesin: Mesin, { anggota, tim, dibatasi }: Gratis): Perolehan {
  const { S } = mesin;
  // Only the count begins anew with a round. `shareT` stays, so the pause between two shares also
  // holds across the change of round.
  if (anggota.shareR !== S.ronde) {
    anggota.shareR = S.ronde;
    anggota.shareN = 0;
  }
  const boleh = anggota.shareN < BATAS.shareMaks && berlalu(mesin, anggota.shareT, BATAS.shareJeda);
  if (dibatasi && !boleh) return { aksi: 0 };
  anggota.shareT = S.now;
  kabarkan(mesin, { t: 'share', tim, nama: anggota.nama, av: anggota.av, ke: ++anggota.shareN });
  return { aksi: 1 };
}

/**
 * Its keys are also the list of accepted kinds, against which `catatInteraksi` checks its input.
 */
const CATAT = { like: catatLike, follow: catatFollow, share: catatShare };

function aksiGratis(
  mesin: Mesin,
  jenis: JenisGratisPentoldaki,
  penonton: PenontonPentoldaki,
  masuk: InteraksiPentoldaki,
) {
  const { S } = mesin;
  // A team named in the request goes first, then the one he is in, and only a newcomer is sent to
  // the smaller team.
  const tim = bacaTim(masuk.tim) || timPenonton(S, penonton.nama) || timTerkecil(S);
  const anggota = gabungkan(mesin, penonton, tim, jenis);
  const n = Math.floor(saringReal(masuk.n, 1, Number.MAX_SAFE_INTEGER, 1));
  // Only an explicit `false` lifts the limits; such an action is recorded and reported, but pushes
  // nothing.
  const dibatasi = masuk.dorong !== false;
  const perolehan = CATAT[jenis](mesin, { anggota, tim, n, dibatasi });
  // A share pushes with the like's kind.
  const kind = (jenis === 'follow' ? FOLLOW_PENTOLDAKI : LIKE_PENTOLDAKI)[tim];
  if (dibatasi && perolehan.aksi > 0) {
    const per: BagiGiftPentoldaki = buatPeta();
    // The units are actions, not likes: 20 likes that made 2 actions enter as 2.
    tambahPengirim(per, anggota.nama, perolehan.aksi, anggota.av);
    S.akun.gratis += perolehan.aksi;
    dorongAtauTunda(mesin, { kind, n: perolehan.aksi, per });
  }
  return { tim, kind, ...perolehan };
}

/** A join or a comment. One that names no team counts only for a viewer who has one. */
function sapa(mesin: Mesin, penonton: PenontonPentoldaki, masuk: InteraksiPentoldaki): HasilInteraksiPentoldaki | null {
  const { S } = mesin;
  // The explicit team beats one read from the text, and either can move a member to the other
  // side.
  const tim = bacaTim(masuk.tim) || timDariTeksPentoldaki(masuk.teks) || timPenonton(S, penonton.nama);
  if (!tim) return null;
  const anggota = gabungkan(mesin, penonton, tim, masuk.jenis);
  // The pause applies to the score alone; a comment within it still joins the viewer to the team.
  if (masuk.jenis === 'komentar' && berlalu(mesin, anggota.komenT, SKOR.komentarJeda)) {
    anggota.komenT = S.now;
    tambahSkor(mesin, anggota, tim, SKOR.komentar);
  }
  return { tim, kind: '', aksi: 0 };
}

export function catatInteraksi(mesin: Mesin, masuk: InteraksiPentoldaki): HasilInteraksiPentoldaki | null {
  // Cleaned before anything else, because the name is the key under which the member is found.
  const nama = adalahRekam(masuk) && bersihkanNama(masuk.nama);
  if (!nama) return null;
  const penonton = { nama, av: saringUrlHttps(masuk.av) };
  const { jenis } = masuk;
  if (jenis === 'komentar' || jenis === 'gabung') return sapa(mesin, penonton, masuk);
  // An own-key check, so that a kind such as "toString" does not reach an inherited function.
  return Object.hasOwn(CATAT, jenis) ? aksiGratis(mesin, jenis, penonton, masuk) : null;
}
