import { daftarRekam } from '../../shared/bersih/saring';
import type { HasilHalaman } from '../../shared/live/pesan';
import { bacaRekam, type Penyimpanan, tulisTeks } from '../penyimpanan';
import type { Sambungan } from '../sambungan';

const MAKS_TERTUNDA = 10;

/**
 * Sends round results to the service until it answers each with its podium. A result that got lost with the connection,
 * or that the page had no time to send, goes out again; the service knows the ones that it has.
 */
export function buatPengirimHasil(game: string, link: () => Sambungan | null, penyimpanan: Penyimpanan | null) {
  const kunci = `sv.${game || 'tanjakan'}.hasil`;
  const lama = bacaRekam(penyimpanan, kunci) ?? {};
  /** The live that they belong to. */
  let sesi = String(lama.sesi ?? '');
  let antre = daftarRekam(lama.antre) as unknown[] as HasilHalaman[];
  /** Those that went out on the running connection. */
  const terkirim = new Set<HasilHalaman>();

  function ganti(baru: HasilHalaman[]) {
    antre = baru.slice(-MAKS_TERTUNDA);
    tulisTeks(penyimpanan, kunci, JSON.stringify({ sesi, antre }));
  }

  /** Runs at every status; the first one of a connection comes before the service has named its live. */
  function susulkan() {
    const sambungan = link();
    const { sesi: kini = '', dunia = false } = sambungan?.keadaan() ?? {};
    if (!sambungan || !dunia) return terkirim.clear();
    if (kini !== sesi) return;
    for (const hasil of antre) {
      if (terkirim.has(hasil)) continue;
      sambungan.kirim({ t: 'tn_hasil', ...hasil });
      terkirim.add(hasil);
    }
  }

  return {
    susulkan,
    menunggu: () => antre.length > 0,
    kirim(hasil: HasilHalaman) {
      const kini = link()?.keadaan().sesi ?? '';
      const ada = kini === sesi ? antre : [];
      sesi = kini;
      ganti([...ada, { ...hasil }]);
      susulkan();
    },
    /** The service has the oldest of those that it was sent. */
    diterima() {
      const pertama = antre.find((hasil) => terkirim.has(hasil));
      if (pertama) ganti(antre.filter((hasil) => hasil !== pertama));
    },
  };
}
