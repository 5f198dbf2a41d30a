import type { Sisi } from '../../../shared/tangga/sisi';
import type { Arus } from '../../inti/arus';
import { keadaanTangga as S } from '../../keadaan';
import { TABEL_GIFT } from '../../tabel-gift';
import { kunciPengirim } from '../teks';
import { sisipkanUrut } from '../urut';

/** The running flows that share a chip: a side's likes, or one sender's pushes in one lane. */
export interface KelompokArus {
  kunci: string;
  /** Lane and tier of its first flow. */
  akey: string;
  tier: number;
  like: boolean;
  nama: string;
  /** It has further senders. */
  dkk: boolean;
  /** Steps still to come, of all its steps. */
  sisa: number;
  delta: number;
  /** Its pushes, and their steps a second. */
  n: number;
  laju: number;
  /** All its flows began in an earlier round. */
  lalu: boolean;
  /** The pushes that wait in its lane; only the lane's newest group tells them. */
  antre: number;
  t0: number;
}

// biome-ignore format: a line for each group
const KOSONG: Readonly<KelompokArus> = {
  kunci: '', akey: '', tier: 0, like: false, nama: '', dkk: false,
  sisa: 0, delta: 0, n: 0, laju: 0, lalu: true, antre: 0, t0: Number.NEGATIVE_INFINITY,
};

/** In the order of their first flows; only the first `terpakai` count. */
const kolam: KelompokArus[] = [];
let terpakai = 0;
const terurut: KelompokArus[] = [];

function kelompokUntuk({ akey, nama, tier }: Arus): KelompokArus {
  const like = akey.startsWith('like');
  const kunci = like ? 'like' : kunciPengirim(nama, akey);
  for (let i = 0; i < terpakai; i++) if (kolam[i].kunci === kunci) return kolam[i];
  kolam[terpakai] ??= { ...KOSONG };
  const baru = Object.assign(kolam[terpakai++], KOSONG);
  baru.kunci = kunci;
  baru.akey = akey;
  baru.tier = tier;
  baru.like = like;
  baru.nama = like ? (TABEL_GIFT[akey]?.pendek ?? nama) : nama;
  return baru;
}

function lipat(arus: Arus) {
  const kelompok = kelompokUntuk(arus);
  kelompok.dkk ||= arus.pengirim > 1;
  kelompok.lalu &&= arus.ronde < S.ronde;
  kelompok.sisa += arus.sisa;
  kelompok.delta += arus.delta;
  kelompok.n += arus.mult * (arus.ulang || 1);
  kelompok.laju += arus.laju;
  kelompok.t0 = Math.max(kelompok.t0, arus.t0);
}

function terbaruDiLajur(nomor: number): boolean {
  const { akey, t0 } = kolam[nomor];
  for (let i = 0; i < terpakai; i++) {
    if (kolam[i].akey === akey && (kolam[i].t0 > t0 || (kolam[i].t0 === t0 && i > nomor))) return false;
  }
  return true;
}

const sisaTerbesar = (a: KelompokArus, b: KelompokArus) => b.sisa - a.sisa;

/** A side's groups, the one with the most steps to come first. List and records are used again by the next call. */
export function kelompokArus(sisi: Sisi): readonly Readonly<KelompokArus>[] {
  terpakai = terurut.length = 0;
  for (const arus of S.arus) if (arus.sisi === sisi && arus.sisa > 0) lipat(arus);
  for (let i = 0; i < terpakai; i++) {
    if (terbaruDiLajur(i)) kolam[i].antre = S.antre[kolam[i].akey]?.n ?? 0;
    sisipkanUrut(terurut, kolam[i], sisaTerbesar);
  }
  return terurut;
}
