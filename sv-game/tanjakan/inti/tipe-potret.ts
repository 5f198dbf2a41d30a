import type { EntriBusGift } from '../../runtime/bus-gift';
import type {
  AturanInti,
  DataHasil,
  Dorongan,
  EntriTertunda,
  FaseRonde,
  GiftAdu,
  Golongan,
  HasilRonde,
  MomenAdu,
  PerTim,
  PotretPapan,
  SlotPendorong,
  TangkiDorong,
} from '../tipe';

/** Numbers, booleans and short texts of a stored record. */
export type RekamKecil = Record<string, number | boolean | string>;

export interface PotretRonde {
  fase: FaseRonde;
  hasil: HasilRonde;
  jebol: boolean;
  targetCapai: boolean;
  faseT: number;
  bensin: number;
  hp: number;
  hpMax: number;
  finishT: number;
  nitroS: number;
  kejutS: number;
  lumpurS: number;
  perisaiS: number;
  jarakMaks: number;
  vGeser: number;
  ronde: number;
  win: number;
  diterapkan: number;
  masuk: number;
  aturan: Omit<AturanInti, 'kmjMaks' | 'akhirDetik'>;
  tangki: PerTim<TangkiDorong>;
  likeJatah: PerTim<number> & { d: number };
  simpan: EntriTertunda[];
  antreBus: EntriBusGift[];
  dataHasil: DataHasil | null;
}

export interface PotretMobil {
  x: number;
  y: number;
  a: number;
  vx: number;
  vy: number;
  w: number;
  kontak: number;
  terbalikT: number;
  selipT: number;
  ditembok: boolean;
  roda: RekamKecil[];
}

/** A push and the pushers that hold it, by index. */
export interface PotretDorongan {
  pushes: Dorongan[];
  slot: SlotPendorong[];
}

export interface SalinanAdu {
  menangRonde: PerTim<number>;
  momen: MomenAdu | null;
  momenT: number;
  terakhir: PerTim<GiftAdu | null>;
  besar: PerTim<number>;
  lv: number;
  lvTampil: number;
  aktif: boolean;
  m: PerTim<number>;
  pengirim: PerTim<[string, number][]>;
}

/** Everything that a round needs to go on after the page was loaded anew. */
export interface PotretTanjakan extends PotretDorongan {
  v: number;
  S: PotretRonde;
  t: number;
  tim: Record<string, Golongan>;
  car: PotretMobil;
  /** Indices of the fuel cans that were taken. */
  pickups: number[];
  bawa: PotretDorongan | null;
  tertunda: EntriTertunda[];
  papan: PotretPapan;
  adu: SalinanAdu;
}
