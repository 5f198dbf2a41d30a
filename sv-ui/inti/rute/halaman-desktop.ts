/*
 * Splits a desktop hash on slashes and takes the first part as the scope that decides which route
 * fields the rest fill; an unknown scope, or "game" without an id, falls through to the global
 * page.
 */
import type { RuteDesktop } from '../toko/keadaan';
import { pecahHashUtuh } from './hash';

/** The desktop page that an address names. A leaf: the store's first record holds the route. */
export function uraiRuteDesktop(hash: string): RuteDesktop {
  const [scope = '', a, b = '', c = '', d = ''] = pecahHashUtuh(hash);
  switch (scope) {
    case 'masuk':
    case 'mini':
      return { scope };
    case 'mulai':
      // Number gives NaN for a missing or non-numeric part, so both that and 0 become step 1.
      return { scope, step: Number(a) || 1 };
    case 'game':
      if (a) return { scope, game: a, page: b || 'beranda', sub: c, sub2: d };
      break;
    case 'akun':
      return { scope, page: a || 'aplikasi', sub: b, sub2: c };
    case 'tambah-game':
      return { scope: 'tambah', page: 'tambah-game', step: a ?? '', sub: a ?? '' };
    case 'sv':
      return { scope, page: 'sv', sub: a ?? '' };
  }
  return { scope: 'global', page: a || 'beranda', sub: b, sub2: c };
}
