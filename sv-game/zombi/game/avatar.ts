/*
 * Remembers picture addresses by viewer name, within a fixed limit, and carries the most needed
 * ones across a page reload. `potret` picks them from the state and `pulih` puts them back through
 * `ingat`, so restored entries meet the same check as new ones.
 */
import { potongAwal } from '../../shared/bersih/saring';
import { DAFTAR_TIM_ZOMBI } from '../../shared/zombi/aksi';
import { type KeadaanZombi, teratasZombi } from '../inti';

const AVATAR_MAKS = 2000;
const FOTO_POTRET_MAKS = 300;
const FOTO_SEPAPAN = 60;

export type FotoZombi = [nama: string, av: string];

export interface AvatarZombi {
  /** A viewer's picture, "" when none is known. */
  dari(nama: string): string;
  /** Only secure web addresses are kept. */
  ingat(nama: string, av: string | undefined): void;
  /** The pictures that a reloaded page would miss first. */
  potret(S: KeadaanZombi): FotoZombi[];
  pulih(foto: unknown): void;
}

/** The pictures of the latest viewers. */
export function buatAvatarZombi(): AvatarZombi {
  const cache = new Map<string, string>();

  function ingat(nama: string, av: string | undefined) {
    if (!nama || !av?.startsWith('https://')) return;
    cache.set(nama, av);
    if (cache.size <= AVATAR_MAKS) return;
    // A Map keeps the order of first insertion, and a new address for a known name does not move
    // it. The first key is thus the name stored longest ago; one removal is enough, since a call
    // adds one at most.
    const [tertua] = cache.keys();
    cache.delete(tertua);
  }

  return {
    ingat,
    dari: (nama) => cache.get(nama) ?? '',
    potret({ jedaNama, mvpLive, mvp }) {
      const papan = [mvpLive, mvp].flatMap((perTim) =>
        DAFTAR_TIM_ZOMBI.flatMap((tim) => teratasZombi(perTim[tim], FOTO_SEPAPAN)),
      );
      const foto: FotoZombi[] = [];
      // The Set drops names that stand on several boards; the name of the running pause comes
      // first.
      for (const nama of new Set([jedaNama, ...papan.map(([siapa]) => siapa)])) {
        const av = cache.get(nama);
        if (av) foto.push([nama, av]);
      }
      return foto;
    },
    // Accepts anything: what is not a list leaves the cache empty, and malformed pairs are
    // skipped.
    pulih(foto) {
      cache.clear();
      for (const pasangan of Array.isArray(foto) ? foto.slice(0, FOTO_POTRET_MAKS) : []) {
        const [nama, av] = Array.isArray(pasangan) ? pasangan : [];
        if (typeof nama === 'string' && typeof av === 'string') ingat(potongAwal(nama, 60), av.slice(0, 600));
      }
    },
  };
}
