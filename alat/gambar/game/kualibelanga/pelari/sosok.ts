// The two runners put together from their parts, round the middle of the body, for the pictures that show them whole.
import { badanRig, dekalRig, tutupRig } from '../../../bentuk/rig-kuali';
import { type EkspresiRig, wajahRig } from '../../../bentuk/wajah-kuali';
import { type Letak, taruh } from '../../../lapis';
import { kumis, mangkuk } from './belanga';
import { IKAT } from './karung';
import { GARIS } from './kuali';
import { type EkspresiBelanga, wajahBelanga } from './wajah-belanga';

/** Where the faces lie in their bodies. */
export const WAJAH_KUALI = { x: 11, y: -13 };
export const WAJAH_BELANGA = { x: 22, y: 8 };

const TUTUP_DUDUK: Letak = { x: -2, y: -88, putar: -6 };

export const kepalaKuali = (ekspresi: EkspresiRig, tutup = TUTUP_DUDUK) =>
  badanRig(GARIS).gambar +
  taruh(dekalRig(GARIS).gambar, { x: 4, y: 46 }) +
  taruh(wajahRig(ekspresi, GARIS).gambar, WAJAH_KUALI) +
  taruh(IKAT.pita(), { y: -79 }) +
  taruh(IKAT.simpul(), { x: -99, y: -70 }) +
  taruh(tutupRig(GARIS).gambar, tutup);

/** The tails of the head tie, which go behind the body. */
export const ekorIkat = (putar: number, skala: number) =>
  taruh(IKAT.ekor2() + IKAT.ekor1(), { x: -94, y: -68, putar, skala });

/** For the panels, where the heads are a thumbnail high: the faces are larger, and the wok is deeper. */
export const ikonKuali = () =>
  badanRig(GARIS).gambar +
  taruh(wajahRig('senang', GARIS).gambar, { skala: 1.35 }) +
  taruh(tutupRig(GARIS).gambar, TUTUP_DUDUK);

export const ikonBelanga = () =>
  `<g transform="scale(0.9 1.25)">${mangkuk()}</g>` +
  taruh(wajahBelanga('sombong') + taruh(kumis(), { x: 1, y: 17 }), { y: 20, skala: 1.45 });

export const kepalaBelanga = (ekspresi: EkspresiBelanga) =>
  mangkuk() + taruh(wajahBelanga(ekspresi), WAJAH_BELANGA) + taruh(kumis(), { x: 23, y: 25 });
