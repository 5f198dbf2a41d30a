import { ambilPenyimpanan, bacaRekam, hapusSimpanan, type Penyimpanan, tulisTeks } from '../penyimpanan';
import { bacaSejak } from '../sambungan/urutan';
import { jendelaKembar } from './warisan';

/** A window that has been silent or hidden for so long has closed, as for the service. */
const DIAM_MS = 15_000;
/** One that is open gives a sign every second. */
const BERTANDA_MS = 5000;

/** Which window counts: this one, or another, which may have fallen silent since it was asked for last. */
export type Penghitung = 'ini' | 'lain' | 'diam';

export interface JendelaUtama {
  /** To be asked every second. */
  siapa(): Penghitung;
  /** When it was asked last, another window was open, which had counted. */
  readonly adaLain: boolean;
  /** Leaves its place at once. One that only loads anew in a live keeps it. */
  tutup(): void;
}

/**
 * Several windows of a game play rounds of their own, and the service counts those of the one that was opened first. Only
 * that one may store what belongs to the streamer.
 */
export function buatJendelaUtama(
  game: string,
  akun: string,
  penyimpananJendela: Penyimpanan | null,
  lokal: Penyimpanan | null = ambilPenyimpanan('localStorage'),
): JendelaUtama {
  const kunci = `sv.jendela.utama.${game || 'tanjakan'}.${akun}`;
  const sejak = bacaSejak(penyimpananJendela, Date.now());
  let tampak = Date.now();
  let terdengar: unknown;
  /** At first a page takes another window's place only with its next question: the WIN that it has restored is older. */
  let pertama = true;
  let adaLain = false;

  /** The other window comes first. One that is hidden draws nothing and plays nothing. */
  function didahului(lain: Record<string, unknown>, kini: number) {
    const baru = (pada: unknown) => Math.abs(kini - Number(pada)) < DIAM_MS;
    if (lain.sejak === sejak || !baru(lain.pada)) return false;
    return baru(lain.tampak) === baru(tampak) ? Number(lain.sejak) < sejak : baru(lain.tampak);
  }

  return {
    get adaLain() {
      return adaLain;
    },
    siapa() {
      const kini = Date.now();
      if (!document.hidden) tampak = kini;
      const lain = bacaRekam(lokal, kunci);
      const menyusul = pertama && lain !== null && lain.sejak !== sejak;
      pertama = false;
      adaLain = lain !== null && lain.sejak !== sejak && kini - Number(lain.pada) < BERTANDA_MS;
      if (menyusul || jendelaKembar() || (lain && didahului(lain, kini))) {
        const diam = lain?.pada === terdengar;
        terdengar = lain?.pada;
        return diam ? 'diam' : 'lain';
      }
      tulisTeks(lokal, kunci, JSON.stringify({ sejak, pada: kini, tampak }));
      return 'ini';
    },
    tutup() {
      if (bacaRekam(lokal, kunci)?.sejak === sejak) hapusSimpanan(lokal, kunci);
    },
  };
}
