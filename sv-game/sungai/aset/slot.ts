/**
 * Assigns catalogue assets to the named slots of each game, so a game can ask for a role and the
 * art behind it can change here alone. An entry pairs an asset id with a status; path lookup and
 * credits go by the id and ignore the status. An id must exist in the catalogue, or the path
 * lookup throws. One asset may serve several games, as 'tanah-hutan' does under two slot names.
 */
export interface SlotAset {
  /** An id of the catalogue, or null for an empty slot. */
  aset: string | null;
  status: 'gratis' | 'sementara' | 'kosong';
  ket?: string;
}

const gratis = (aset: string): SlotAset => ({ aset, status: 'gratis' });
const sementara = (aset: string): SlotAset => ({ aset, status: 'sementara' });
/**
 * One object shared by the empty slots, so it must not be changed in place.
 */
const KOSONG: SlotAset = { aset: null, status: 'kosong' };

/** What each game has put into its named slots. */
export const SLOT_ASET_GAME: Readonly<Record<string, Readonly<Record<string, SlotAset>>>> = {
  pacu: {
    langit: gratis('langit-kloppenheim'),
    lambung: gratis('papan-kayu-tua'),
    'tanah-tepi': gratis('tanah-hutan'),
    kelapa: gratis('kelapa'),
    pisang: gratis('pisang'),
    'tanaman-tropis': gratis('tanaman-tropis'),
    pohon: gratis('pohon-pulau'),
    'semak-a': gratis('semak-a'),
    'semak-b': gratis('semak-b'),
    pakis: gratis('pakis'),
    rumah: gratis('rumah-panggung'),
    'aksi-buaya': gratis('buaya-karet'),
    'aksi-gajah': gratis('gajah'),
    'aksi-naga': gratis('naga-cina'),
    'splash-gajah': sementara('splash-gajah-3d'),
    'splash-buayaGigit': sementara('splash-buaya-3d'),
    'splash-bono': sementara('splash-bono-3d'),
    'splash-nagaHadang': sementara('splash-naga-3d'),
    'video-bono': KOSONG,
    'video-nagaHadang': KOSONG,
  },
  bendungan: {
    'langit-hutan': gratis('langit-hutan'),
    langit: gratis('langit-kloofendal'),
    tanah: gratis('tanah-hutan'),
    kulit: gratis('kulit-kayu'),
    heli: gratis('heli'),
    'truk-pompa': gratis('truk-pompa'),
    'kapal-ikan': gratis('kapal-ikan'),
    'kapal-sedot': gratis('kapal-kargo'),
    bebek: gratis('bebek'),
    berang: gratis('berang'),
    'pinus-norway': gratis('pinus-norway'),
    'pinus-spruce': gratis('pinus-spruce'),
    'pinus-scots': gratis('pinus-scots'),
    jamur: gratis('jamur-rumah'),
    batu: gratis('batu-lumut'),
  },
};
