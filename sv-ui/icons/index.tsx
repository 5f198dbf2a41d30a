import './ikon.css';
import { pasangResolverIkon, resolverIkonHp } from './resolver';

export * from './ikon';
export { IKON_HP } from './ikon-hp';
export { IKON_PC, IKON_TAMBAHAN } from './ikon-pc';
export * from './maskot';
export * from './nama';
export {
  resolverIkonHp,
  resolverIkonPc,
} from './resolver';

// The phone drawings come first in every host; the desktop set draws the names that they lack.
pasangResolverIkon(resolverIkonHp);
