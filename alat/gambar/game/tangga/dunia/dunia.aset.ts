// The sheets of Undakan Langit's world: those of both versions, and those that only the melayang version loads.
import { utuh } from '../../../atlas/bingkai';
import { produkAtlas } from '../../../atlas/produk';
import type { Bingkai, Lembar } from '../../../atlas/tipe';
import { BATU_LAYANG } from './batu-layang';
import { DASAR_BATU, DEKAL } from './dekal';
import { EMBLEM } from './emblem';
import { JAUH } from './jauh';
import { LANGIT } from './langit';
import { LEMBAH } from './lembah';
import { LENCANA } from './lencana';
import { PENONTON } from './penonton';
import { PODIUM } from './podium';
import { PUNCAK } from './puncak';
import { TEMBOK } from './tembok';

/**
 * The drawing modules leave `dunia.` off their keys, and the sheet adds it through `awalan`:
 * `ui.mahkota` becomes `dunia.ui.mahkota`. Change it here and the ids that scenes and tests look
 * up in the table change too.
 */
const lembarDunia = (berkas: string, bingkai: readonly Bingkai[], jenis = 'world'): Lembar => ({
  berkas,
  awalan: 'dunia.',
  ciri: { grup: 'dunia', jenis },
  bingkai,
});

/**
 * Each `produkAtlas` call has its own table, so a frame must be listed under the table from which
 * its scenes read it. `EMBLEM` bypasses `lembarDunia` and therefore spells out `dunia.` in its own
 * key. The second call sets no `awalan`, so its frames get no prefix here.
 */
export const PRODUK = [
  ...produkAtlas({
    folder: 'tangga',
    tabel: 'sv-game/tangga/aset/bingkai-dunia.buatan.ts',
    lembar: [
      lembarDunia('img/dunia/awan.webp', LANGIT),
      lembarDunia('img/dunia/dekal.webp', [...DEKAL, ...DASAR_BATU]),
      lembarDunia('img/dunia/jauh.webp', JAUH),
      lembarDunia('img/dunia/lembah.webp', LEMBAH),
      lembarDunia('img/dunia/puncak.webp', PUNCAK),
      lembarDunia('img/dunia/tembok.webp', TEMBOK),
      lembarDunia('img/ui/ui.webp', LENCANA, 'ui'),
      utuh('img/ui/emblem-judul.webp', EMBLEM),
    ],
  }),
  ...produkAtlas({
    folder: 'tangga',
    tabel: 'sv-game/tangga/melayang/bingkai-dunia.buatan.ts',
    lembar: [
      { berkas: 'melayang/img/dunia.webp', ciri: { grup: 'dunia' }, bingkai: BATU_LAYANG },
      { berkas: 'melayang/img/penonton.webp', ciri: { grup: 'penonton' }, bingkai: [...PENONTON, ...PODIUM] },
    ],
  }),
];
