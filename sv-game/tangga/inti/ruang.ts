import type { VersiTangga } from '../../shared/tangga/aturan';
import type { PerSisi } from '../../shared/tangga/sisi';
import type { JalurTangga } from '../jalur';
import type { EntriAntrean } from './antrean';
import type { Arus } from './arus';
import type { PapanTeratas } from './peringkat';
import type { Pemancar } from './peristiwa';
import type {
  CiriMelayang,
  DorongLuncur,
  DorongTangga,
  GiftMasuk,
  HasilRondeTangga,
  KeadaanInti,
  Pengirim,
  StatusTangga,
} from './tipe';

/** What a version makes of an incoming gift. */
export interface AksiDikenal extends Pick<DorongTangga, 'kind' | 'akey' | 'sisi' | 'tier' | 'like' | 'koin' | 'unit'> {
  /** The `kind` of its queue entries. */
  kindAntre: string;
  /** Coins of one push that count for its sender. */
  nilai: number;
  /** Its tier has a cutscene. */
  bersinema: boolean;
  ciri?: CiriMelayang;
}

/** All in which the two versions' rules differ. */
export interface BedaVersi {
  versi: VersiTangga;
  /** The fields that its snapshots hold. */
  kunciPotret: readonly (keyof KeadaanInti)[];
  kenali(S: KeadaanInti, gift: GiftMasuk): AksiDikenal | null;
  /** What the record of a launched entry says of its action. */
  kenaliEntri(akey: string, entri: EntriAntrean): { kind: string } & Partial<CiriMelayang>;
  /** The `kind` that a stored entry of a lane gets; "" when the version has no such lane. */
  kindTersimpan(akey: string, kind: string): string;

  // What a version adds at the moments that both have.
  catatPengirim?(S: KeadaanInti, dorong: DorongTangga, nama: string, pengirim: Pengirim, koin: number): void;
  usaiTerima?(S: KeadaanInti): void;
  lengkapiArus?(arus: Arus, dorong: DorongLuncur): void;
  /** Ends the round, and returns what its result has more. */
  tutupRonde?(S: KeadaanInti, hasil: HasilRondeTangga): Partial<HasilRondeTangga>;
  /** Begins a round, and returns what its event has more. */
  bukaRonde?(S: KeadaanInti): { kuasai: PerSisi };
  status?(S: KeadaanInti): Partial<StatusTangga>;
  /** Its own fields out of a snapshot. */
  bacaPotret?(potret: Readonly<Record<string, unknown>>): Partial<KeadaanInti>;
}

/** What the parts of one core share. */
export interface Ruang {
  readonly S: KeadaanInti;
  readonly J: JalurTangga;
  readonly beda: BedaVersi;
  readonly pancar: Pemancar['pancar'];
  readonly teratas: PapanTeratas;
}

/** Sums of ticks are never exact: what is this near counts as reached. */
export const TIPIS = 1e-9;

/** What senders have given for the round that their gift counts for. */
export const topBerlaku = (S: KeadaanInti): KeadaanInti['top'] => (S.rayakan > 0 ? S.topNanti : S.top);

export const diPuncak = (S: KeadaanInti): boolean => S.pos >= S.A.puncak - TIPIS;

/** The rate at which `netHalus` follows the movement. */
export const LAJU_HALUS = 1 / 0.12;
