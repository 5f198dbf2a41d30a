import type { MesinSuara, OpsiBunyi } from '../../shared/suara/mesin';
import type { FaseRonde } from '../tipe';

/** What music and ambience follow. */
export interface KeadaanSuara2d {
  fase: FaseRonde;
  /** Blends 0 to 1: the fast mode, the WAR bar, the way up the road. */
  B: number;
  war: number;
  progres: number;
  /** Seconds left of a countdown. */
  sisa: number | null;
  akhirDetik: number;
  zona: string;
}

/** What the view asks of its sound. The optional members are its sound layer's, which a bare synthesizer lacks. */
export interface Suara2d extends MesinSuara {
  bunyi(nama: string, opsi?: OpsiBunyi): unknown;
  mesin(laju?: number, gas?: boolean, selip?: boolean, beban?: number): void;
  aksi?(kind: string, jenis: 'tiba' | 'khas', kuat: number, tunda?: number): boolean;
  benturan?(tingkat: number): unknown;
  suspensi?(kuat: number): unknown;
  penonton?(jenis: 'besar' | 'kecil'): unknown;
  duck?(alasan: string, on: boolean): void;
  keadaan?(keadaan: KeadaanSuara2d, dt: number): void;
}
