import { type GudangRonde, masihSegar, potongTeks, UMUR_RONDE_MAKS } from '../../runtime/keadaan';
import { bacaRekam, bacaTeks, hapusSimpanan, type Penyimpanan, tulisTeks } from '../../runtime/penyimpanan';
import { wseqSah } from '../../runtime/sambungan/urutan';
import { adalahRekam, keRekam, type Rekam } from '../../shared/bersih/saring';
import type { AturanTangga, VersiTangga } from '../../shared/tangga/aturan';
import type { DataBawa } from './kemas';

// The record in which a round crosses the reload from one version into the other.

const KUNCI_BAWA = 'sv.tangga.bawa';
const SESI_MAKS = 64;

/** A record as it is read: of `data` only the list of pushes is sure. */
export interface BawaanVersi {
  dari: string;
  at: number;
  /** Where the old page's link stood. */
  sesi: string;
  wseq: number;
  data: Rekam & { sisa: unknown[] };
  /** The rules that caused the switch. Under the built-in ones a long stair or a strong wall would be cut short. */
  aturan: Rekam;
}

/** How a version keeps its round, and what became of a carry-over that it found. */
export interface SimpananVersi {
  /** Its restore takes the carry-over when there is no snapshot. */
  gudang: GudangRonde;
  catatan: {
    /** One that went straight into the core; `sisa` counts its pushes. */
    bawa: { dari: string; at: number; sisa: number } | null;
    /** Why one was not used. */
    galatBawa: string;
  };
}

const posisiLink = (sesi: unknown, wseq: unknown) => ({
  sesi: potongTeks(sesi, SESI_MAKS),
  wseq: wseqSah(wseq) ? wseq : 0,
});

export interface OpsiSimpanBawa {
  penyimpanan: Penyimpanan | null;
  dari: VersiTangga;
  ke: VersiTangga;
  sesi?: string;
  wseq?: number;
  data: DataBawa;
  aturan?: AturanTangga;
  at?: number;
}

export function simpanBawa({
  penyimpanan,
  dari,
  ke,
  sesi,
  wseq,
  data,
  aturan,
  at = Date.now(),
}: OpsiSimpanBawa): boolean {
  const catatan = { v: 1, dari, ke, at, ...posisiLink(sesi, wseq), data, aturan };
  return tulisTeks(penyimpanan, KUNCI_BAWA, JSON.stringify(catatan));
}

export const hapusBawa = (penyimpanan: Penyimpanan | null) => hapusSimpanan(penyimpanan, KUNCI_BAWA);

export interface OpsiBacaBawa {
  penyimpanan: Penyimpanan | null;
  ke: VersiTangga;
  kini?: number;
  umurMaks?: number;
  /** When given, a record of another live is refused. */
  sesi?: string;
}

export function bacaBawa({
  penyimpanan,
  ke,
  kini = Date.now(),
  umurMaks = UMUR_RONDE_MAKS,
  sesi,
}: OpsiBacaBawa): BawaanVersi | null {
  const isi = bacaRekam(penyimpanan, KUNCI_BAWA);
  if (isi?.v !== 1 || isi.ke !== ke || !adalahRekam(isi.data)) return null;
  const { sisa } = isi.data;
  const at = Number(isi.at);
  const posisi = posisiLink(isi.sesi, isi.wseq);
  if (!Array.isArray(sisa) || !(at > 0 && masihSegar(at, kini, umurMaks))) return null;
  if (sesi && sesi.toLowerCase() !== posisi.sesi.toLowerCase()) return null;
  return { dari: potongTeks(isi.dari), at, ...posisi, data: { ...isi.data, sisa }, aturan: keRekam(isi.aturan) };
}

/** Why the stored record is not used; "" when there is none, it is good, or it is meant for the other version. */
export function alasanBawa(opsi: OpsiBacaBawa): '' | 'rusak' | 'kedaluwarsa' | 'sesi lain' {
  const { penyimpanan, ke, kini = Date.now(), umurMaks = UMUR_RONDE_MAKS } = opsi;
  if (!bacaTeks(penyimpanan, KUNCI_BAWA) || bacaBawa(opsi)) return '';
  const isi = bacaRekam(penyimpanan, KUNCI_BAWA);
  if (isi?.v !== 1) return 'rusak';
  if (isi.ke !== ke) return '';
  return kini - Number(isi.at) > umurMaks ? 'kedaluwarsa' : 'sesi lain';
}
