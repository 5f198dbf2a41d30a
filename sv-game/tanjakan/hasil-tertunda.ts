import type { Sambungan } from '../runtime/sambungan';
import type { PayloadHasil } from './tipe';

const MAKS_TERTUNDA = 10;

/** Sends round results to the service; those that end while the link is down follow when it is back. */
export function buatPengirimHasil(link: () => Sambungan | null) {
  let antre: PayloadHasil[] = [];

  function susulkan() {
    const sambungan = link();
    if (!sambungan?.tersambung) return;
    for (const hasil of antre.splice(0)) sambungan.kirim({ t: 'tn_hasil', ...hasil });
  }

  function kirim(hasil: PayloadHasil) {
    antre = [...antre, hasil].slice(-MAKS_TERTUNDA);
    susulkan();
  }

  return { kirim, susulkan };
}
