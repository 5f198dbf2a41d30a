/*
 * Defines the two special moves, one for each team, and the lookups around them. A private builder
 * adds the values both moves share and freezes each entry. AKSI_JURUS leads from a team to its
 * move's id, which is the key into JURUS_WILAYAH, while adalahJurus tests an incoming id against
 * that same table.
 */
import { tabelKunci } from '../bersih/saring';
import type { Tim } from '../tim';

/** A special move: above tier 10, with a cinematic of its own. */
export interface JurusWilayah {
  id: string;
  label: string;
  /** The move's title in its cinematic. */
  jurus: string;
  golongan: Tim;
  tingkat: number;
  /**
   * Written by hand as 2999, the same figure as the default in GIFT_WILAYAH_BAWAAN; changing one
   * does not change the other.
   */
  koin: number;
  sinema: true;
  cara: 'wilayah';
  ikon: string;
  suara: string;
  desk: string;
}

/**
 * The icon name follows the team, so golongan `maju` gives `wilayah-maju`.
 */
const jurus = (isi: Pick<JurusWilayah, 'id' | 'label' | 'jurus' | 'golongan' | 'desk'>): Readonly<JurusWilayah> =>
  Object.freeze({
    ...isi,
    tingkat: 12,
    koin: 2999,
    sinema: true,
    cara: 'wilayah',
    ikon: `wilayah-${isi.golongan}`,
    suara: 't2MomenAduKuat',
  });

/**
 * Key and `id` must match, since adalahJurus looks only at the keys.
 */
export const JURUS_WILAYAH: Readonly<Record<string, Readonly<JurusWilayah>>> = Object.freeze(
  tabelKunci({
    wilayahMaju: jurus({
      id: 'wilayahMaju',
      label: 'Pendekar Angin',
      jurus: 'WILAYAH: BADAI SERIBU BILAH',
      golongan: 'maju',
      desk: 'Pendekar Angin membuka wilayah Badai Seribu Bilah: waktu berhenti, lalu tebasan angin beruntun mendorong bemper belakang.',
    }),
    wilayahMundur: jurus({
      id: 'wilayahMundur',
      label: 'Iblis Lahar',
      jurus: 'WILAYAH: KAWAH NERAKA',
      golongan: 'mundur',
      desk: 'Iblis Lahar membuka wilayah Kawah Neraka: waktu berhenti, lalu tangan lahar mencengkeram bemper depan dan menyeret mundur.',
    }),
  }),
);

export const AKSI_JURUS = { maju: 'wilayahMaju', mundur: 'wilayahMundur' } as const satisfies Record<Tim, string>;

/** Base names of the move's pictures and video; the views add folder and extension. */
export const BERKAS_JURUS = {
  maju: {
    potret: 'maju-potret',
    diam: 'maju-diam',
    jurus: 'maju-jurus',
    kubah: 'kubah-maju',
    video: 'kubah-badai-seribu-bilah',
  },
  mundur: {
    potret: 'mundur-potret',
    diam: 'mundur-diam',
    jurus: 'mundur-jurus',
    kubah: 'kubah-mundur',
    video: 'kubah-kawah-neraka',
  },
} as const satisfies Record<Tim, Record<string, string>>;

/**
 * Own keys only, so an inherited name such as `toString` is refused.
 */
export const adalahJurus = (id: unknown): id is string => typeof id === 'string' && Object.hasOwn(JURUS_WILAYAH, id);
