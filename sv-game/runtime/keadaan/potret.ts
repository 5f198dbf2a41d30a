import { adalahRekam, type Rekam } from '../../shared/bersih/saring';
import { hostAktif } from '../jembatan/jembatan-aktif';
import { ambilPenyimpanan, bacaRekam, hapusSimpanan, type Penyimpanan, tulisTeks } from '../penyimpanan';
import { bacaUrutan, milikJendela, tulisUrutan, wseqSah } from '../sambungan/urutan';

const UMUR_MAKS = 600_000;
/** The age limit of snapshots in host mode: the phone app may keep a frame away for longer. */
export const UMUR_MAKS_HP = 900_000;
const MASA_DEPAN_MAKS = 5_000;

/** A stored snapshot of a game. */
export interface CatatanKeadaan {
  v: 1;
  game: string;
  /** The service session. */
  sesi: string;
  /** The last sequence number whose action is in `data`. */
  wseq: number;
  /** Time of writing in ms. */
  at: number;
  data: Rekam;
}

export interface OpsiBacaKeadaan {
  penyimpanan: Penyimpanan | null;
  game: string;
  kini?: number;
  umurMaks?: number;
}

const kunciKeadaan = (game: string) => `sv.keadaan.${game || 'tanjakan'}`;
const sesiSah = (sesi: unknown): sesi is string => typeof sesi === 'string' && sesi !== '' && sesi.length <= 64;

export const ambilPenyimpananSesi = () => ambilPenyimpanan('sessionStorage');

/** Where snapshots live: the phone app recreates its frame, which loses session storage. */
export const pilihPenyimpanan = ({ hp = hostAktif() }: { hp?: boolean } = {}) =>
  (hp ? ambilPenyimpanan('localStorage') : null) ?? ambilPenyimpananSesi();

/** Whether a record written at `at` may still be used. The clock may have been set back a little since. */
export const masihSegar = (at: number, kini: number, umurMaks: number) =>
  kini - at >= -MASA_DEPAN_MAKS && kini - at <= umurMaks;

export function bacaKeadaan({
  penyimpanan,
  game,
  kini = Date.now(),
  umurMaks = UMUR_MAKS,
}: OpsiBacaKeadaan): CatatanKeadaan | null {
  const isi = bacaRekam(penyimpanan, kunciKeadaan(game));
  if (isi?.v !== 1 || isi.game !== (game || 'tanjakan')) return null;
  const { sesi, wseq, at, data } = isi;
  if (typeof at !== 'number' || !masihSegar(at, kini, umurMaks)) return null;
  if (!sesiSah(sesi) || !wseqSah(wseq) || !adalahRekam(data)) return null;
  return { v: 1, game: isi.game, sesi, wseq, at, data };
}

export interface OpsiTulisKeadaan {
  penyimpanan: Penyimpanan | null;
  game: string;
  sesi: string;
  wseq: number;
  data: object;
  at?: number;
}

export function tulisKeadaan({ penyimpanan, game, sesi, wseq, data, at = Date.now() }: OpsiTulisKeadaan): boolean {
  if (!sesiSah(sesi) || !wseqSah(wseq) || !adalahRekam(data)) return false;
  const catatan = { v: 1, game: game || 'tanjakan', sesi, wseq, at, data } satisfies CatatanKeadaan;
  try {
    return tulisTeks(penyimpanan, kunciKeadaan(game), JSON.stringify(catatan));
  } catch {
    return false;
  }
}

export const hapusKeadaan = (penyimpanan: Penyimpanan | null, game: string) =>
  hapusSimpanan(penyimpanan, kunciKeadaan(game));

export interface OpsiPulihkan extends OpsiBacaKeadaan {
  token?: string;
  /** Receives the payload and refuses it by returning false. */
  pakai?(data: Rekam): unknown;
}

/**
 * Brings a game back to its snapshot and rewinds the link to the same point, so that the service sends again exactly
 * what the snapshot lacks. It runs before the game's link is created.
 */
export function pulihkanKeadaan({ token = '', pakai, ...opsi }: OpsiPulihkan): CatatanKeadaan | null {
  const { penyimpanan, game } = opsi;
  const catatan = bacaKeadaan(opsi);
  const urutan = bacaUrutan(penyimpanan, game);
  if (!catatan || catatan.sesi !== urutan.sesi || !milikJendela(penyimpanan, game, token)) {
    hapusKeadaan(penyimpanan, game);
    return null;
  }
  if (!tulisUrutan(penyimpanan, game, catatan)) return null;
  if (diterima(catatan.data, pakai)) return catatan;
  tulisUrutan(penyimpanan, game, urutan);
  hapusKeadaan(penyimpanan, game);
  return null;
}

/** Offers a stored state to a game; one that throws has refused it. */
export function diterima(data: Rekam, pakai: OpsiPulihkan['pakai']) {
  try {
    return pakai?.(data) !== false;
  } catch {
    return false;
  }
}
