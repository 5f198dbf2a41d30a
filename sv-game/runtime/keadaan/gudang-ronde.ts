import { adalahRekam, type Rekam } from '../../shared/bersih/saring';
import { bacaRekam, hapusSimpanan, type Penyimpanan, tulisTeks } from '../penyimpanan';
import { sesiBerganti, tulisUrutan, wseqSah } from '../sambungan/urutan';
import { potongTeks } from './jepit';
import { diterima, masihSegar } from './potret';

/** The age limit of these snapshots outside the phone app, ms. */
export const UMUR_RONDE_MAKS = 120_000;
const SESI_MAKS = 64;

/** A snapshot under a key of the game's own. Unlike `CatatanKeadaan` it is also kept without a live. */
export interface CatatanRonde {
  v: 1;
  at: number;
  /** The service session, "" without one. */
  sesi: string;
  wseq: number;
  S: Rekam;
  [tambahan: string]: unknown;
}

export interface OpsiGudangRonde {
  /** The game whose link is rewound by a restore. */
  game: string;
  kunci: string;
  /** Fields that every record carries after `v`. */
  kepala?: Rekam;
  /** Make the state smaller for storing, and whole again. */
  kemas?(S: object): object;
  buka?(S: Rekam): Rekam;
}

interface OpsiBaca {
  penyimpanan: Penyimpanan | null;
  kini?: number;
  umurMaks?: number;
}

export interface GudangRonde {
  simpan(opsi: {
    penyimpanan: Penyimpanan | null;
    S: object;
    sesi?: string;
    wseq?: number;
    at?: number;
    tambahan?: object;
  }): boolean;
  baca(opsi: OpsiBaca): CatatanRonde | null;
  /**
   * Hands the state to `pakai`, which refuses it by returning false, and rewinds the link to the same point. With a
   * `sesi` a record of another session is removed. It runs before the game's link is opened.
   */
  pulihkan(opsi: OpsiBaca & { sesi?: string; pakai(S: Rekam): unknown }): CatatanRonde | null;
  hapus(penyimpanan: Penyimpanan | null): void;
}

const nomor = (wseq: unknown) => (wseqSah(wseq) ? wseq : 0);

/** The store of one kind of round snapshot. Nothing of it throws. */
export function buatGudangRonde({ game, kunci, kepala, kemas, buka }: OpsiGudangRonde): GudangRonde {
  function baca({ penyimpanan, kini = Date.now(), umurMaks = UMUR_RONDE_MAKS }: OpsiBaca): CatatanRonde | null {
    const isi = bacaRekam(penyimpanan, kunci);
    const at = Number(isi?.at);
    if (isi?.v !== 1 || !adalahRekam(isi.S) || !(at > 0 && masihSegar(at, kini, umurMaks))) return null;
    const sesi = potongTeks(isi.sesi, SESI_MAKS);
    if (sesiBerganti(penyimpanan, game, sesi)) return null;
    return { ...isi, v: 1, at, sesi, wseq: nomor(isi.wseq), S: buka?.(isi.S) ?? isi.S };
  }

  const hapus = (penyimpanan: Penyimpanan | null) => hapusSimpanan(penyimpanan, kunci);

  return {
    baca,
    hapus,
    simpan({ penyimpanan, S, sesi, wseq, at = Date.now(), tambahan }) {
      try {
        const posisi = { at, sesi: potongTeks(sesi, SESI_MAKS), wseq: nomor(wseq) };
        const catatan = { v: 1, ...kepala, ...posisi, S: kemas?.(S) ?? S, ...tambahan };
        return tulisTeks(penyimpanan, kunci, JSON.stringify(catatan));
      } catch {
        return false;
      }
    },
    pulihkan({ sesi = '', pakai, ...opsi }) {
      const catatan = baca(opsi);
      if (!catatan) return null;
      if (sesi && sesi.toLowerCase() !== catatan.sesi.toLowerCase()) {
        hapus(opsi.penyimpanan);
        return null;
      }
      if (!diterima(catatan.S, pakai)) return null;
      if (catatan.sesi) tulisUrutan(opsi.penyimpanan, game, catatan);
      return catatan;
    },
  };
}
