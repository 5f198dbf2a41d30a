/*
 * Lets the classic version take over a round that was carried to it. On restore, the carried data
 * becomes a full classic state whose remaining pushes are rebuilt as flows; that state is saved as
 * an ordinary snapshot, and the normal restore then reads it back. The carry-over is therefore
 * used up once, and restoring needs no second path.
 */
import { buatGudangRonde } from '../../runtime/keadaan';
import {
  AKSI_TANGGA,
  kindTanggaDariKoin,
  LIKE_TANGGA,
  tanggaDariKoin,
  tingkatTanggaDariKoin,
} from '../../shared/tangga/aksi';
import { type AturanTangga, cleanAturanTangga } from '../../shared/tangga/aturan';
import { durDorong, koinSahM } from '../../shared/tangga/dorong';
import { AKSI_M, kindMelayangAda } from '../../shared/tangga/melayang';
import { timDariSisi } from '../../shared/tangga/sisi';
import { type Arus, buatArus } from '../inti/arus';
import { keadaanAwal } from '../inti/keadaan-awal';
import type { IntiTangga, KeadaanInti } from '../inti/tipe';
import { type BawaanVersi, bacaBawa, hapusBawa, type SimpananVersi } from '../simpan/bawa';
import { rondeDariBawa, sisaDariBawa } from '../simpan/buka';
import type { SisaBawa } from '../simpan/kemas';
import { KUNCI_POTRET } from '../simpan/potret';
import { LANGKAH_DT } from '../tetapan';
import { GAME_TG } from '../versi';

/** The side is sure: an action without a classic kind of that side gets the one that its coins select. */
function kindLama({ sisi, like, kind, km, koin }: Required<SisaBawa>): string {
  // Tried in order: the like of that side, the carried kind if it is a classic one, the classic
  // counterpart of its km action, and last a kind chosen by coins. That last choice falls back to
  // the action's own price only when no classic kind was found, and then to 1 coin.
  const tim = timDariSisi(sisi);
  if (like) return LIKE_TANGGA[tim];
  const aksi = kindMelayangAda(km) ? AKSI_M[km] : null;
  const dikenal = kind in AKSI_TANGGA ? kind : aksi?.lama;
  if (dikenal && AKSI_TANGGA[dikenal].golongan === tim) return dikenal;
  return kindTanggaDariKoin(koinSahM(koin) || (!dikenal && aksi?.koin) || 1, tim);
}

/**
 * Missing values are filled in: coins from the kind's price, and the duration from the steps and
 * the top speed, but never less than one tick. With 0 coins the unit is the whole push.
 */
function arusDariSisa(sisa: Required<SisaBawa>, id: number, { A, ronde }: KeadaanInti): Arus {
  const { sisi, nama, tangga } = sisa;
  const kind = kindLama(sisa);
  const koin = koinSahM(sisa.koin) || AKSI_TANGGA[kind].koin;
  return buatArus({
    ...{ id, sisi, kind, akey: kind, nama, ronde, koin, jumlah: tangga },
    tier: sisa.like ? 1 : tingkatTanggaDariKoin(koin),
    unit: koin > 0 ? tanggaDariKoin(koin) : tangga,
    dur: Math.max(LANGKAH_DT, sisa.dur || durDorong(tangga, A.lajuMaks)),
  });
}

/** A carried round as a classic one, in which all its pushes flow at once. */
function potretDariBawa({ data, aturan }: BawaanVersi, aturanAwal: AturanTangga): KeadaanInti {
  // The carried rules win over the current ones, and the merged set is cleaned as a whole.
  const A = cleanAturanTangga({ ...aturanAwal, ...aturan });
  const S = { ...keadaanAwal(A, 'lama'), ...rondeDariBawa(data, A) };
  // Needs the carried round in S already, since each flow is stamped with S.ronde and timed by
  // S.A.
  S.arus = sisaDariBawa(data.sisa).map((sisa, i) => arusDariSisa(sisa, i + 1, S));
  // The ids run from 1, so three flows leave 4 as the next number and an empty list leaves 1.
  S.seq = S.arus.length + 1;
  for (const { sisi, delta } of S.arus) {
    S.akun[sisi === 'naik' ? 'terimaNaik' : 'terimaTurun'] += delta;
    S.akun[sisi === 'naik' ? 'masukNaik' : 'masukTurun'] += delta;
  }
  return S;
}

/** The classic version stores a carry-over as its own snapshot, and restores that. */
export function simpananLama({ inti }: { inti: IntiTangga }): SimpananVersi {
  const gudang = buatGudangRonde({ game: GAME_TG, kunci: KUNCI_POTRET.lama });
  return {
    catatan: { bawa: null, galatBawa: '' },
    gudang: {
      ...gudang,
      pulihkan(opsi) {
        const { penyimpanan } = opsi;
        // A readable snapshot of the classic version's own takes precedence, and the carry-over is
        // then not even read.
        const bawaan = gudang.baca(opsi) ? null : bacaBawa({ ...opsi, ke: 'lama' });
        if (bawaan) {
          const { sesi, wseq, at } = bawaan;
          // First, so that a storage that is nearly full has room for the snapshot.
          hapusBawa(penyimpanan);
          const S = { ...potretDariBawa(bawaan, inti.S.A), kartu: bawaan.data.kartu };
          // Keeps the session, sequence number and time of the carry-over instead of stamping new
          // ones.
          gudang.simpan({ penyimpanan, S, sesi, wseq, at });
        }
        return gudang.pulihkan(opsi);
      },
    },
  };
}
