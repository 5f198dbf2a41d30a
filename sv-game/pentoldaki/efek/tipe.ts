import type { Ctx } from '../../runtime/kanvas/jalur';
import type { KindPentoldaki } from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';
import type { KeadaanPentoldaki } from '../inti';
import type { KameraPentoldaki } from '../kamera';
import type { PresetKualitasPentoldaki } from '../rupa';

// Places are metres of the world, times seconds.

/** The running scene of one kind of action. */
export interface EntriEfekPentoldaki {
  readonly kind: KindPentoldaki;
  readonly tim: Tim;
  /** It grows when the same kind comes again. */
  n: number;
  /** Its age and its length. */
  t: number;
  lama: number;
}

/** Each count shrinks with the quality. */
export interface PemancarPentoldaki {
  debu(x: number, y: number, jumlah?: number, warna?: string): void;
  kilauan(x: number, y: number, jumlah: number, warna: string, laju?: number): void;
  hati(x: number, y: number, jumlah: number, warna?: string): void;
  cipratan(x: number, y: number, jumlah: number): void;
  konfeti(layar: Pick<KameraPentoldaki, 'W' | 'H' | 'atas'>, warna: readonly string[], jumlah?: number): void;
}

export type TulisMelayang = (teks: string, x: number, y: number, warna?: string, uk?: number, lama?: number) => void;

export interface EfekPentoldaki extends PemancarPentoldaki {
  /** `lanjut` is for an action that follows its cinematic: its giant is there already. */
  mulaiAksi(kind: string, n?: number, opsi?: { lanjut?: boolean }): void;
  /** Lets all scenes fade out. */
  redam(): void;
  perbarui(dt: number, S: KeadaanPentoldaki): void;
  /** Behind the line-ups; in front of them; and over everything. */
  gambarBelakang(ctx: Ctx, kam: KameraPentoldaki, S: KeadaanPentoldaki, tv: number): void;
  gambar(ctx: Ctx, kam: KameraPentoldaki, S: KeadaanPentoldaki, tv: number): void;
  gambarLayar(ctx: Ctx): void;
  teks: TulisMelayang;
  /** Running scenes; how far one has faded in, 0 to 1; living particles. */
  aktif(): number;
  kuat(kind: KindPentoldaki): number;
  jumlah(): number;
  setKualitas(preset: PresetKualitasPentoldaki): void;
}
