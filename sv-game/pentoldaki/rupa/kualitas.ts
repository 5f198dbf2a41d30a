import { ambilMilik } from '../../shared/bersih/saring';

export type KualitasPentoldaki = 'rendah' | 'sedang' | 'tinggi';

export interface PresetKualitasPentoldaki {
  /** The highest pixel ratio of the canvas. */
  readonly dpr: number;
  /** Size of the particle pool. */
  readonly partikel: number;
  /** 3 draws the far layer of hills and scenery too. */
  readonly lapis: number;
  /** The wall under the road; the foreground; haze and the glow of lamps. */
  readonly talud: boolean;
  readonly depan: boolean;
  readonly kabut: boolean;
  /** Multiplies the particles of every effect. */
  readonly efekKali: number;
}

export const KUALITAS_PENTOLDAKI: Readonly<Record<KualitasPentoldaki, PresetKualitasPentoldaki>> = {
  rendah: { dpr: 1, partikel: 140, lapis: 2, talud: false, depan: false, kabut: false, efekKali: 0.55 },
  sedang: { dpr: 1.5, partikel: 320, lapis: 3, talud: true, depan: true, kabut: true, efekKali: 0.8 },
  tinggi: { dpr: 2, partikel: 640, lapis: 3, talud: true, depan: true, kabut: true, efekKali: 1 },
};

const adalahKualitas = (nilai: unknown): nilai is KualitasPentoldaki => !!ambilMilik(KUALITAS_PENTOLDAKI, nilai);

export const bersihkanKualitasPentoldaki = (nilai: unknown): KualitasPentoldaki =>
  adalahKualitas(nilai) ? nilai : 'sedang';

/** The quality drops a level when the frame rate has been under `fps` for `lama` seconds on end. */
export const HEMAT_PENTOLDAKI = { fps: 38, lama: 4 } as const;
