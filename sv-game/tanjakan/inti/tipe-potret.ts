import type { KOLOM_POTRET_HITUNG, KOLOM_POTRET_MOBIL, KOLOM_POTRET_RONDE } from '../../shared/tanjakan/tabel';
import type {
  AturanInti,
  Dorongan,
  EntriTertunda,
  Golongan,
  KabarGift,
  KeadaanMobil,
  KeadaanRonde,
  PerTim,
  PotretPapan,
  SlotPendorong,
  StAdu,
} from '../tipe';

/** Numbers, booleans and short texts of a stored record. */
export type RekamKecil = Record<string, number | boolean | string>;

type AngkaRonde = (typeof KOLOM_POTRET_RONDE | typeof KOLOM_POTRET_HITUNG)[number];
type MedanRonde =
  'fase' | 'hasil' | 'jebol' | 'targetCapai' | 'tangki' | 'likeJatah' | 'simpan' | 'antreBus' | 'dataHasil';

export type PotretRonde = Pick<KeadaanRonde, AngkaRonde | MedanRonde> & {
  aturan: Omit<AturanInti, 'kmjMaks' | 'akhirDetik'>;
};
export type PotretMobil = Pick<KeadaanMobil, (typeof KOLOM_POTRET_MOBIL)[number] | 'ditembok'> & { roda: RekamKecil[] };

/** A push and the pushers that hold it, by index. */
export interface PotretDorongan {
  pushes: Dorongan[];
  slot: SlotPendorong[];
}

/** The duel's state, with each side's best senders in a list. */
export type SalinanAdu = Omit<StAdu, 'pengirim' | 'acc' | 'ringT'> & { pengirim: PerTim<[string, number][]> };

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
  kabar: KabarGift[];
  adu: SalinanAdu;
}
