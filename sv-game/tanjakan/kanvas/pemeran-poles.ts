// Which sprite plays each tiered vehicle in the polished look, and how.
import type { Peran25 } from '../../shared/tanjakan/kanvas-25d';
import type { UkuranKendaraan } from './seni/ukuran';

/**
 * The optional fields are taken from `Peran25`, so a change of their types there is checked
 * against the table below. Adding another of its fields to an entry means naming it in this list
 * first.
 */
type Pemeran = Pick<
  Peran25,
  'alias' | 'velg' | 'stiker' | 'kecil' | 'bak' | 'deret' | 'selang' | 'dorong' | 'surut'
> & {
  /**
   * The one field that each entry must have; the others may be left out.
   */
  peran: string;
};

/**
 * Numbers the places from 1: `tempat('bak', 4)` gives bak-1 to bak-4, and a count of one still
 * gives the suffix, kursi-1.
 */
const tempat = (nama: string, jumlah: number) => Array.from({ length: jumlah }, (_, i) => `${nama}-${i + 1}`);

/**
 * Keyed by vehicle, with the sprite's id in `peran`. The key type is any string, so the compiler
 * won't warn about a vehicle that has no entry: the lookup then yields undefined. Several entries
 * play sprites from outside the `poles.` set, such as 'maju.bus', and those have no size in
 * `UKURAN_POLES`. A new `poles.` vehicle may therefore need a row in both tables, under its
 * `peran` there and not under its key here.
 */
export const KENDARAAN_POLES: Readonly<Record<string, Pemeran>> = {
  ojol: { peran: 'maju.ojol', alias: 'gokartKawan', velg: 'host.velg-motor', kecil: true },
  pikapSayur: { peran: 'poles.t2.kopdes', bak: tempat('bak', 4) },
  bajaj: { peran: 'poles.maju.bajaj', bak: tempat('kursi', 1) },
  busTelolet: { peran: 'maju.bus', alias: 'buldoserKawan', velg: 'host.velg-bus', stiker: 'PO BERANI JAYA' },
  trukTangki: { peran: 'poles.t2.tangkiraya' },
  keretaKelinci: { peran: 'poles.maju.kelinci', bak: tempat('kursi', 5) },
  heliDerek: { peran: 'poles.maju.heli' },
  barongsai: { peran: 'poles.maju.barongsai' },
  konvoiMudik: { peran: 'poles.maju.mudik', deret: 3 },
  pesawatPenarik: { peran: 'poles.maju.pesawat', alias: 'jetKawan' },
  angkotNgetem: { peran: 'mundur.angkot', alias: 'gokartLawan', velg: 'host.velg-mobil' },
  sapiLepas: { peran: 'tokoh.sapi-lari', alias: 'sapi', dorong: 'tokoh.sapi-dorong' },
  trukSawit: { peran: 'mundur.sawit', alias: 'trukLawan', velg: 'host.velg-truk' },
  ekskavator: { peran: 'mundur.ekskavator-jalan', alias: 'buldoserLawan', dorong: 'mundur.ekskavator-dorong' },
  soundHajatan: { peran: 'poles.t2.horeg', alias: 'tnt' },
  banjirRob: { peran: 'udara.banjir-a', alias: 'jet', surut: 'udara.banjir-b' },
  mogokBeruntun: {
    peran: 'poles.mundur.mogok2',
    alias: 'mobil',
    velg: 'host.velg-mobil',
    deret: 3,
    selang: 'mundur.mogok',
  },
  hujanBadai: { peran: 'properti.awan-badai' },
  trukMolen: { peran: 'poles.mundur.molen' },
  ondelOndel: { peran: 'poles.mundur.ondel' },
};

/** The real sizes of the polished vehicles, those of the sloped road's set among them. */
export const UKURAN_POLES: Readonly<Record<string, UkuranKendaraan>> = {
  'poles.maju.kelinci': [14, 2.4, 3.4],
  'poles.maju.bajaj': [3.2, 1.4, 1.9],
  'poles.maju.mudik': [4.8, 1.8, 2.6],
  'poles.maju.barongsai': [7, 2.5, 5.5],
  'poles.mundur.ondel': [3.67, 3.67, 11],
  'poles.mundur.mogok2': [4.4, 1.8, 2.2],
  'poles.mundur.molen': [10, 2.6, 4.2],
  'poles.t2.tangkiraya': [9.5, 2.5, 3.4],
  'poles.t2.kopdes': [4.8, 1.9, 2],
  'poles.t2.mbg': [4.4, 1.8, 2.1],
  'poles.t2.horeg': [6, 2.2, 5.6],
};
