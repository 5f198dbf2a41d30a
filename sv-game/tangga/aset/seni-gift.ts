/*
 * Lists, for each gift lane, the ids of the pictures that the lane is drawn with. Each entry pairs
 * a required face card with optional splashes, and a lane leaves out what it has no picture for.
 * Most ids are written in full, while the thrown and worn things go through a small helper that
 * puts the side and a shared folder before each short name. The result is one table, looked up by
 * lane key, whose type admits undefined, so a reader has to handle a key without an entry.
 */
import { tabelKunci } from '../../shared/bersih/saring';

/** The frames of a gift lane, by their ids. */
export interface SeniGift {
  /** The side splash before the throw, after it, and after it without the thrown thing. */
  sampingA?: string;
  sampingB?: string;
  /**
   * Only some lanes have it, such as naik2, naik3 and turun1, so code that wants it must cope with
   * undefined.
   */
  sampingB2?: string;
  /** The hero of a bottom splash, and its second form. */
  pahlawan?: string;
  /**
   * Set for turun3 and turun4 alone; a lane may have a first form without a second.
   */
  pahlawan2?: string;
  /** The face card. */
  kartu: string;
  properti?: readonly string[];
  /**
   * Full ids, written out by hand, because they lie under the lane's own folder and not under
   * properti.
   */
  dunia?: readonly string[];
}

/**
 * Splits on single spaces, so a doubled space would yield an id that ends in a dot. For example,
 * ('turun', 'debu-besar debu-tiga') gives 'turun.properti.debu-besar' and
 * 'turun.properti.debu-tiga'.
 */
const properti = (sisi: string, nama: string) => nama.split(' ').map((satu) => `${sisi}.properti.${satu}`);

/** By lane key. It holds the classic gift lanes; the melayang version adds its own when it starts. */
export const SENI_GIFT = tabelKunci<SeniGift | undefined>({
  naik1: {
    sampingA: 'naik.naik1-balon-peri.samping-A',
    sampingB: 'naik.naik1-balon-peri.samping-B',
    pahlawan: 'naik.naik1-balon-peri.pahlawan',
    kartu: 'naik.naik1.kartu-wajah',
    properti: properti(
      'naik',
      'balon-toska balon-emas balon-koral balon-toska-2 balon-emas-2 balon-koral-2 balon-ikat-3 balon-ikat-4',
    ),
  },
  naik2: {
    sampingA: 'naik.naik2-sepatu-pegas.samping-A',
    sampingB: 'naik.naik2-sepatu-pegas.samping-B',
    sampingB2: 'naik.naik2-sepatu-pegas.samping-B-tanpa-lemparan',
    kartu: 'naik.naik2.kartu-wajah',
    properti: properti('naik', 'pegas-panjang pegas-sedang pegas-pendek sepatu-emas per-spiral pegas-lempar'),
  },
  naik3: {
    sampingA: 'naik.naik3-jimat-angin.samping-A',
    sampingB: 'naik.naik3-jimat-angin.samping-B',
    sampingB2: 'naik.naik3-jimat-angin.samping-B-tanpa-pusaran',
    pahlawan: 'naik.naik3-jimat-angin.pahlawan',
    kartu: 'naik.naik3.kartu-wajah',
    properti: properti('naik', 'jimat-angin-depan jimat-angin-miring pusaran-1 pusaran-2 pusaran-3 daun-1 daun-2'),
  },
  naik4: {
    sampingA: 'naik.naik4-roket-langit.samping-A',
    sampingB: 'naik.naik4-roket-langit.samping-B',
    pahlawan: 'naik.naik4-roket-langit.pahlawan',
    kartu: 'naik.naik4.kartu-wajah',
    properti: properti('naik', 'roket-ransel roket-ransel-2 api-1 api-2 api-3 api-4'),
  },
  turun1: {
    sampingA: 'turun.turun1.monyet-samping-A',
    sampingB: 'turun.turun1.monyet-samping-B',
    sampingB2: 'turun.turun1.monyet-samping-B-tanpa-kulit',
    kartu: 'turun.turun1.kartu-wajah',
    properti: properti('turun', 'kulit-pisang-terbang kulit-pisang-datar kulit-pisang-samping bekas-licin'),
  },
  turun2: {
    sampingA: 'turun.turun2.badak-samping-A',
    sampingB: 'turun.turun2.badak-samping-B',
    kartu: 'turun.turun2.kartu-wajah',
    properti: properti('turun', 'debu-besar debu-tiga debu-satu'),
    dunia: ['turun.turun2.badak-dorong'],
  },
  turun3: {
    sampingA: 'turun.turun3.bayang-samping-A',
    sampingB: 'turun.turun3.bayang-samping-B',
    pahlawan: 'turun.turun3.bayang-pahlawan',
    pahlawan2: 'turun.turun3.bayang-pahlawan-lompat',
    kartu: 'turun.turun3.kartu-wajah',
    properti: properti(
      'turun',
      'cakram-bayang-depan cakram-bayang-miring rantai-bayang-ruas rantai-bayang-mata tangan-bayang-buka tangan-bayang-genggam',
    ),
  },
  turun4: {
    sampingA: 'turun.turun4.naga-samping-A',
    sampingB: 'turun.turun4.naga-samping-B',
    pahlawan: 'turun.turun4.naga-pahlawan',
    pahlawan2: 'turun.turun4.naga-pahlawan-utuh',
    kartu: 'turun.turun4.kartu-wajah',
    properti: [...properti('turun', 'cakar-naga-buka cakar-naga-genggam bola-api'), 'turun.turun4.naga-bola-api-kecil'],
    dunia: ['turun.turun4.naga-tukik'],
  },
});
