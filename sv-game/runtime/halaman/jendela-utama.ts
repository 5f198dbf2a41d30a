import { ambilPenyimpanan, bacaRekam, type Penyimpanan, tulisTeks } from '../penyimpanan';
import { bacaSejak } from '../sambungan/urutan';

/** A window that has been silent for so long has closed, as for the service. */
const DIAM_MS = 15_000;

/**
 * Several windows of a game play rounds of their own, and the service counts those of the one that was opened first. The
 * answer says whether this one is: only then may it store what belongs to the streamer. It is to be asked every second.
 */
export function buatJendelaUtama(
  game: string,
  akun: string,
  penyimpananJendela: Penyimpanan | null,
  lokal: Penyimpanan | null = ambilPenyimpanan('localStorage'),
): () => boolean {
  const kunci = `sv.jendela.utama.${game || 'tanjakan'}.${akun}`;
  const sejak = bacaSejak(penyimpananJendela, Date.now());
  return () => {
    const kini = Date.now();
    const lain = bacaRekam(lokal, kunci);
    const terbuka = lain !== null && lain.sejak !== sejak && Math.abs(kini - Number(lain.pada)) < DIAM_MS;
    // A hidden window draws nothing and plays nothing: after a while the next one counts.
    if (terbuka && (Number(lain.sejak) < sejak || document.hidden)) return false;
    if (!document.hidden) tulisTeks(lokal, kunci, JSON.stringify({ sejak, pada: kini }));
    return true;
  };
}
