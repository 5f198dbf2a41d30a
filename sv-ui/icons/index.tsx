import './ikon.css';
import { pasangResolverIkon, resolverIkonHp } from './resolver';

export * from './ikon';
export { IKON_HP } from './ikon-hp';
export { IKON_PC, IKON_TAMBAHAN } from './ikon-pc';
export * from './maskot';
export * from './nama';
export {
  type IkonHpTerpilih,
  type IkonPcTerpilih,
  pasangResolverIkon,
  pilihIkonKecil,
  type ResolverIkon,
  resolverIkonHp,
  resolverIkonPc,
  tebalGarisIkon,
} from './resolver';

// The phone drawings come first in every host; the desktop set draws the names that they lack.
pasangResolverIkon(resolverIkonHp);
