import { teksJam } from '../../sambungan/live/teks-sesi';
import { TEKS_HP } from '../../teks/teks-hp';

/** One status chip of a live. */
export interface CipLive {
  nada: 'ok' | 'tunggu' | 'awas';
  teks: string;
}

export interface BahanCipLive {
  /** The connection to the service or the game is down. */
  putus?: boolean;
  /** The service reads the streamer's TikTok live. */
  terbaca?: boolean;
  efekJalan?: boolean;
  /** Effects that wait for the streamer's return, and those that came too late. */
  tunda?: number;
  tundaLewat?: number;
  panas?: boolean;
  masukLagi?: boolean;
}

/** Why effects run or do not, the most important first. */
export function daftarCipLive(bahan: BahanCipLive): CipLive[] {
  const { putus, terbaca, efekJalan, tunda = 0, tundaLewat = 0, panas, masukLagi } = bahan;
  const cip: CipLive[] = [];
  const tambah = (syarat: boolean | undefined, nada: CipLive['nada'], teks: string) => {
    if (syarat) cip.push({ nada, teks });
  };
  tambah(putus, 'awas', TEKS_HP.cipPutus);
  tambah(!putus && terbaca && efekJalan, 'ok', TEKS_HP.cipEfekJalan);
  tambah(!putus && !terbaca, 'tunggu', TEKS_HP.cipMenungguTiktok);
  tambah(tunda > 0, 'tunggu', TEKS_HP.cipTunda);
  tambah(tundaLewat > 0, 'awas', TEKS_HP.cipTundaLewat(tundaLewat));
  tambah(panas, 'awas', TEKS_HP.cipPanas);
  tambah(masukLagi, 'awas', TEKS_HP.masukLagiNanti);
  return cip;
}

/** How long a live has run, as hh:mm:ss. The start is a time in ms or a date as text. */
export function teksLamaBerjalan(mulai: number | string | null | undefined, kini: number = Date.now()): string {
  const tanggal = typeof mulai === 'string' && !/^\d+$/.test(mulai);
  const awal = (tanggal ? Date.parse(mulai) : Number(mulai)) || 0;
  return teksJam(awal > 0 ? (kini - awal) / 1000 : 0);
}
