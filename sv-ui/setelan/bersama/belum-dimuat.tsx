import { Catatan } from '../../kit';

/** In place of a page's controls while its game's settings are not there. */
export const BelumDimuat = ({ error, apa }: { error: string; apa: string }) => (
  <Catatan tone={error ? 'warn' : 'info'}>{error ? `Setelan gagal dimuat: ${error}` : `Memuat ${apa}…`}</Catatan>
);
