import type { PesanGameMasuk } from '../../shared/live/pesan';
import type { Jam } from '../jam';

const TERLAMBAT_MS = 2_000;
const PENANDA = ['kind', 'by', 'ev', 'koin', 'km', 'tp', 'kg'] as const;

type AksiMasuk = PesanGameMasuk<'tn_aksi'>;

export interface PenahanAksi {
  /** Holds a late action until the next turn of the event loop; false when the message is none. */
  tahan(pesan: PesanGameMasuk): boolean;
  /** Delivers what is held. */
  siram(): void;
  readonly digabung: number;
}

const banyak = (pesan: AksiMasuk) => Number(pesan.n) || 1;

/** After a lost connection the parts of one gift streak arrive in a burst: they reach the game as one action. */
export function buatPenahanAksi(jam: Jam, antar: (pesan: PesanGameMasuk) => void): PenahanAksi {
  let ditahan: { pesan: AksiMasuk; penanda: string; waktu: unknown } | null = null;
  let digabung = 0;

  function siram() {
    if (!ditahan) return;
    const { pesan, waktu } = ditahan;
    ditahan = null;
    jam.clearTimeout(waktu);
    antar(pesan);
  }

  function tahan(pesan: PesanGameMasuk) {
    if (pesan.t !== 'tn_aksi' || !(typeof pesan.umurMs === 'number' && pesan.umurMs > TERLAMBAT_MS)) return false;
    const penanda = JSON.stringify(PENANDA.map((medan) => String(pesan[medan] ?? '')));
    if (ditahan?.penanda === penanda) {
      ditahan.pesan.n = banyak(ditahan.pesan) + banyak(pesan);
      if (Number.isInteger(pesan.wseq)) ditahan.pesan.wseq = pesan.wseq;
      digabung++;
      return true;
    }
    siram();
    ditahan = { pesan: { ...pesan }, penanda, waktu: jam.setTimeout(siram, 0) };
    return true;
  }

  return {
    tahan,
    siram,
    get digabung() {
      return digabung;
    },
  };
}
