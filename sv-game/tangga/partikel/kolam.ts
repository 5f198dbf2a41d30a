import { buatKolamPartikel, type OpsiPartikelDasar, type Partikel } from '../../runtime/kanvas/kolam-partikel';
import type { Sprite } from '../../runtime/kanvas/sprite/tipe';
import { presetKualitas, keadaanTangga as S } from '../keadaan';
import { PRESET_KUALITAS } from '../kualitas';

// biome-ignore format: a list
export type JenisPartikel =
  | 'bulat' | 'asap' | 'bintang' | 'hati' | 'konfeti' | 'daun' | 'percik' | 'cincin' | 'garis' | 'teks' | 'sprite'
  | 'pita' | 'jejak';

interface TambahanTangga {
  /** In screen units over the world, instead of under the camera. */
  layar: boolean;
  /** Its sprite, and that sprite's scale. */
  sp: Sprite | null;
  sk: number;
}

export type PartikelTangga = Partikel<JenisPartikel> & TambahanTangga;
export type OpsiPartikel = OpsiPartikelDasar<JenisPartikel> & Partial<TambahanTangga>;

const UKURAN_KOLAM = Math.max(...PRESET_KUALITAS.map((preset) => preset.partikel));
const kolam = buatKolamPartikel<JenisPartikel, TambahanTangga>(UKURAN_KOLAM, { layar: false, sp: null, sk: 1 });

export const {
  /** Every slot, alive or not. New particles take only as many of the first as the quality affords. */
  isi: KOLAM_PARTIKEL,
  tanpaJatah: tanpaJatahPartikel,
  kosongkan: hapusPartikel,
} = kolam;

/** Starts one particle. The options are copied, so one record may serve again and again. */
export function partikel(opsi: OpsiPartikel): PartikelTangga {
  const butir = kolam.ambil(opsi, presetKualitas().partikel);
  butir.layar = opsi.layar ?? false;
  butir.sp = opsi.sp ?? null;
  butir.sk = opsi.sk ?? 1;
  return butir;
}

/** The first thing in every tick. */
export const aturJatahPartikel = () => kolam.aturJatah(S.arus.length);

export function perbaruiPartikel(dt: number) {
  S.jumlahPartikel = kolam.perbarui(dt);
}
