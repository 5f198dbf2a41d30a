import { buatKolamPartikel, type OpsiPartikelDasar, type Partikel } from '../../../runtime/kanvas/kolam-partikel';
import { type PentasLomba, perPentas, presetKualitasLomba } from '../pentas';

export type JenisPartikel =
  'bulat' | 'asap' | 'bintang' | 'hati' | 'konfeti' | 'bulu' | 'percik' | 'cincin' | 'garis' | 'teks';

interface TambahanLomba {
  /** In front of the cards and outside the camera. */
  depan: boolean;
}

export type PartikelLomba = Partikel<JenisPartikel> & TambahanLomba;
export type OpsiPartikel = OpsiPartikelDasar<JenisPartikel> & Partial<TambahanLomba>;

const UKURAN_KOLAM = 220;
const FAKTOR = { rendah: 0.4, sedang: 0.7, tinggi: 1 };

export const kolamPartikelLomba = perPentas(() =>
  buatKolamPartikel<JenisPartikel, TambahanLomba>(UKURAN_KOLAM, { depan: false }),
);

/** The factor on an effect's particle counts at the quality in force. */
export const faktorPartikelLomba = (pentas: PentasLomba): number => FAKTOR[presetKualitasLomba(pentas).nama];

/** Comes first in every step. */
export function aturJatahPartikelLomba(pentas: PentasLomba) {
  kolamPartikelLomba(pentas).aturJatah(pentas.keadaan.arus.length);
}

/** For effects that must always show: what they take does not count against the step's share. */
export function tanpaJatahPartikelLomba(pentas: PentasLomba, kerja: () => void) {
  kolamPartikelLomba(pentas).tanpaJatah(kerja);
}

/** Starts one particle. The caller may go on to write into the record. */
export function ambilPartikelLomba(pentas: PentasLomba, opsi: OpsiPartikel): PartikelLomba {
  const partikel = kolamPartikelLomba(pentas).ambil(opsi, presetKualitasLomba(pentas).partikel);
  partikel.depan = opsi.depan ?? false;
  return partikel;
}

export function perbaruiPartikelLomba(pentas: PentasLomba, dt: number) {
  pentas.keadaan.jumlahPartikel = kolamPartikelLomba(pentas).perbarui(dt);
}

export function matikanPartikelLomba(pentas: PentasLomba) {
  kolamPartikelLomba(pentas).kosongkan();
}
