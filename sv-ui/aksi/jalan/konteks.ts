import { buangKodeDonasi, formatRupiah, type IsianTemplat } from '../../inti/dasar/angka';
import type { EventLive, ItemAntrean } from '../../inti/toko/keadaan';
import { rupiahDonasi } from '../bacaan/baca-alert';
import type { SinyalJeda } from '../suara/jeda';

/** What a step knows of its run. */
export interface KonteksLangkah {
  /** The live event that caused the run. */
  e: EventLive | null;
  /** The sender's name, or "". */
  by: string;
  /** The action's name. */
  action: string;
  item: ItemAntrean;
  jeda: SinyalJeda;
  /** The actions that `alur.picu` steps have led through, the run's own first. */
  picu?: string[];
  /** One of them is paid: nothing is drawn any more. */
  pasti?: boolean;
  /** Inside a `suara.selama` step: ends with its sound. */
  suaraSelesai?: Promise<void>;
}

/** What fills the placeholders of step texts. */
export type NilaiTemplat = Required<IsianTemplat>;

export const rupiahEvent = (e: EventLive): number =>
  e.t === 'donasi' ? Math.max(0, Number(rupiahDonasi(e)) || 0) : e.rp || 0;

export function nilaiTemplatItem({ e, by }: ItemAntrean['ctx']): NilaiTemplat {
  const rupiah = e ? rupiahEvent(e) : 0;
  const donasi = e?.t === 'donasi';
  const komentar = e?.text || '';
  return {
    nama: e?.user?.name || by || 'Penonton',
    gift: donasi ? 'donasi' : e?.gift || '',
    jumlah: e?.repeat || 1,
    koin: e?.koin || 0,
    komentar: donasi ? buangKodeDonasi(komentar) : komentar,
    like: e?.count || 0,
    rupiah: rupiah ? formatRupiah(rupiah) : '',
  };
}
