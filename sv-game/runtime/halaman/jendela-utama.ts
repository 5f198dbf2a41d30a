import { ambilPenyimpanan, bacaRekam, hapusSimpanan, type Penyimpanan, tulisTeks } from '../penyimpanan';
import { bacaSejak, type KeadaanUrutan } from '../sambungan/urutan';
import { jendelaKembar } from './warisan';

/** A window that has been silent or hidden for so long has closed, as for the service. */
const DIAM_MS = 15_000;

/** Which window counts: this one, this one from now on, in another's place, or another. */
export type Penghitung = 'ini' | 'ganti' | 'lain';

export interface JendelaUtama {
  /** To be asked every second. */
  siapa(): Penghitung;
  /** The last message of the live that the window had counted whose place this one has taken. */
  readonly sampai: number;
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
  posisi: () => Partial<KeadaanUrutan>,
  lokal: Penyimpanan | null = ambilPenyimpanan('localStorage'),
): JendelaUtama {
  const kunci = `sv.jendela.utama.${game || 'tanjakan'}.${akun}`;
  const sejak = bacaSejak(penyimpananJendela, Date.now());
  let tampak = Date.now();
  let ditanya = 0;
  let penghitung: Penghitung | undefined;
  /** What had counted when this window took another's place, and in which live. */
  let sebelum: { sesi?: unknown; wseq: number } = { wseq: 0 };

  /** The other window comes first. One that is hidden draws nothing and plays nothing. */
  function didahului(lain: Record<string, unknown>, kini: number) {
    const baru = (pada: unknown) => Math.abs(kini - Number(pada)) < DIAM_MS;
    if (lain.sejak === sejak || !baru(lain.pada)) return false;
    return baru(lain.tampak) === baru(tampak) ? Number(lain.sejak) < sejak : baru(lain.tampak);
  }

  return {
    get sampai() {
      // The next live's messages are numbered anew.
      return sebelum.sesi === posisi().sesi ? sebelum.wseq : 0;
    },
    siapa() {
      const kini = Date.now();
      if (!document.hidden) tampak = kini;
      const lain = bacaRekam(lokal, kunci);
      const milikLain = lain !== null && lain.sejak !== sejak;
      // While this page was frozen another one has counted.
      if (milikLain && penghitung && kini - ditanya >= DIAM_MS) penghitung = 'lain';
      ditanya = kini;
      // At first a page takes another window's place only with its next question: the WIN that it has restored is older.
      if ((milikLain && !penghitung) || jendelaKembar() || (lain && didahului(lain, kini))) {
        penghitung = 'lain';
        return penghitung;
      }
      const { sesi = lain?.sesi, wseq = 0 } = posisi();
      const terhitung = lain?.sesi === sesi ? Number(lain?.wseq) || 0 : 0;
      // A window that is new to the live has heard little of it, but goes on from a WIN that holds all.
      tulisTeks(lokal, kunci, JSON.stringify({ sesi, wseq: Math.max(wseq, terhitung), sejak, pada: kini, tampak }));
      if (penghitung === 'lain') sebelum = { sesi, wseq: terhitung };
      penghitung = penghitung === 'lain' ? 'ganti' : 'ini';
      return penghitung;
    },
    tutup() {
      if (bacaRekam(lokal, kunci)?.sejak === sejak) hapusSimpanan(lokal, kunci);
    },
  };
}
