/*
 * One table that ties each kind of gift to the runner's style, the way its prop enters, its sound
 * and an optional shout. The throwing, flight and style code all look kinds up here.
 */
import type { KindLomba } from '../../../shared/lomba';
import type { GayaPelari, ProyektilLomba } from '../keadaan';

interface TampilAksi extends Pick<ProyektilLomba, 'masuk' | 'dari'> {
  /** The runner's style while this action leads. */
  gaya: GayaPelari;
  /**
   * Name of the sound for the hit, which likes play too.
   */
  bunyi: string;
  seru?: string;
}

/**
 * The `Record` type demands an entry for each kind. `dari` is -1 for the left edge and 1 for the
 * right.
 */
export const TAMPIL_AKSI_KUALIBELANGA: Readonly<Record<KindLomba, TampilAksi>> = {
  maju1: { gaya: 'pantul', masuk: 'lempar', dari: -1, bunyi: 'kbKrenyes' },
  maju2: { gaya: 'luncur', masuk: 'geser', dari: -1, bunyi: 'kbKletak' },
  maju3: { gaya: 'dorong', masuk: 'terbang', dari: -1, bunyi: 'kbWuss' },
  maju4: { gaya: 'terbang', masuk: 'geser', dari: -1, bunyi: 'kbTampah' },
  maju5: { gaya: 'tunggang', masuk: 'aktor', dari: -1, bunyi: 'kbKomodo', seru: 'KILAT!' },
  likeMaju: { gaya: 'pantul', masuk: 'hati', dari: -1, bunyi: 'kbPop' },
  mundur1: { gaya: 'peleset', masuk: 'lempar', dari: 1, bunyi: 'kbSret' },
  mundur2: { gaya: 'mundur-loncat', masuk: 'lempar', dari: 1, bunyi: 'kbHah', seru: 'HAH!' },
  mundur3: { gaya: 'seret', masuk: 'aktor', dari: 1, bunyi: 'kbSoang' },
  mundur4: { gaya: 'gerobak', masuk: 'aktor', dari: 1, bunyi: 'kbGerobak' },
  mundur5: { gaya: 'lempar', masuk: 'aktor', dari: 1, bunyi: 'kbOseng', seru: 'OSENG!' },
  likeMundur: { gaya: 'peleset', masuk: 'hati', dari: 1, bunyi: 'kbPop' },
};
