import { tampilkanToast } from '../../../inti/toko';
import { TEKS_HP } from '../../../teks/teks-hp';
import { GalatPonsel } from './galat';
import { cobaPanggilPonsel, panggilPonsel } from './panggil';
import { cekTautanBoleh, cekTautanRoblox } from './tautan-boleh';

/** Opens a link outside the app. When that is refused, the streamer is told and the answer is false. */
export async function bukaTautanLuar(tautan: string): Promise<boolean> {
  let pesan = TEKS_HP.tautanDitolak;
  if (cekTautanBoleh(tautan)) {
    try {
      await panggilPonsel('bukaLuar', { url: tautan });
      return true;
    } catch (galat) {
      // Older versions of the phone app do not know Roblox links yet.
      const bisaDisalin = galat instanceof GalatPonsel && galat.kode === 'url_ditolak' && cekTautanRoblox(tautan);
      if (bisaDisalin && (await cobaPanggilPonsel('salin', { teks: tautan }))) pesan = TEKS_HP.tautanDisalinPerbarui;
    }
  }
  tampilkanToast(pesan);
  return false;
}

/** From now on every link that leaves the page, or wants a window of its own, goes through `bukaTautanLuar`. */
export function cegatTautanLuar(jendela: Window = window, dokumen: Document = document): void {
  jendela.open = (url) => {
    if (url) bukaTautanLuar(String(url));
    return null;
  };
  const klik = (kejadian: MouseEvent) => {
    const tautan = kejadian.target instanceof Element ? kejadian.target.closest('a[href]') : null;
    const alamat = tautan?.getAttribute('href') ?? '';
    const { href, origin } = jendela.location;
    if (!tautan || !alamat || alamat.startsWith('#') || !URL.canParse(alamat, href)) return;
    const tujuan = new URL(alamat, href);
    if (tujuan.origin === origin && tautan.getAttribute('target') !== '_blank') return;
    kejadian.preventDefault();
    bukaTautanLuar(tujuan.href);
  };
  dokumen.addEventListener('click', klik, true);
}
