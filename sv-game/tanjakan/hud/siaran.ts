import { bukaSambungan } from '../../runtime/sambungan';
import { adalahRekam } from '../../shared/bersih/saring';
import type { PesanGameMasuk } from '../../shared/live/pesan';
import { ADEGAN_25 } from '../../shared/tanjakan/kanvas-25d';
import type { ItemPanduan } from '../../shared/tanjakan/panduan';
import { bersihkanItemPanduan } from '../item-panduan';
import type { HudTanjakan, KeadaanHud } from '../tipe';
import { bersihkanHasil, bersihkanKeadaanHud, bersihkanRonde, putarPanggilan } from './pesan-cermin';

/** Without a live message for this long the game counts as gone. */
const BASI_MS = 5_000;
/** A link that stutters doesn't freeze what counts down. */
const ULANG_MS = 300;
const PERIKSA_MS = 200;

export interface OpsiSiaran {
  hud: HudTanjakan;
  srv: string;
  token: string;
  /** The streamer's guide items came. */
  onItems(items: ItemPanduan[]): void;
  /** The game has gone quiet. */
  onBerhenti(): void;
}

/** Mirrors the HUD of the running game from the service's messages. */
export function mulaiSiaran({ hud, srv, token, onItems, onBerhenti }: OpsiSiaran) {
  let terakhir = Number.NEGATIVE_INFINITY;
  let s: KeadaanHud | null = null;
  let tadiHidup = false;
  let rondeLalu = '';
  let hasilLalu = '';

  const umur = () => performance.now() - terakhir;
  const hidup = () => umur() < BASI_MS;

  function terima(pesan: PesanGameMasuk<'tn_hud'>) {
    if (pesan.live !== true) return;
    terakhir = performance.now();
    if (!tadiHidup) {
      tadiHidup = true;
      rondeLalu = hasilLalu = '';
    }
    ADEGAN_25.tampilanElem = pesan.samping === true ? '2d' : '2.5d';
    hud.setTampilan(pesan.tampilan === '2.5d' ? '2.5d' : '3d');
    if (adalahRekam(pesan.s)) {
      s = bersihkanKeadaanHud(pesan.s);
      hud.update(s);
    }
    if (Array.isArray(pesan.ev)) for (const entri of pesan.ev) putarPanggilan(hud, entri);
    const { ronde, hasil } = pesan;
    const teksRonde = JSON.stringify(ronde) ?? '';
    if (Array.isArray(ronde) && ronde[0] && teksRonde !== rondeLalu) hud.ronde(...bersihkanRonde(ronde));
    const teksHasil = JSON.stringify(hasil) ?? '';
    if (Array.isArray(hasil) && teksHasil !== hasilLalu) hud.hasil(...bersihkanHasil(hasil));
    rondeLalu = teksRonde;
    hasilLalu = teksHasil;
  }

  bukaSambungan({
    srv,
    token,
    peran: 'hud',
    game: 'tanjakan',
    onSet(pesan) {
      const items = bersihkanItemPanduan(pesan.items);
      if (items) onItems(items);
      hud.setTampilan(pesan.tampilan === '2.5d' ? '2.5d' : '3d');
      hud.setOverlay(pesan.overlay, items);
    },
    onHud: terima,
  });
  setInterval(() => {
    if (hidup()) {
      if (s && umur() > ULANG_MS) hud.update(s);
    } else if (tadiHidup) {
      tadiHidup = false;
      // A result that was showing when the game fell silent would stay for good.
      hud.hasil('', 0);
      onBerhenti();
    }
  }, PERIKSA_MS);
  return { hidup };
}
