import { adalahRekam, type Rekam } from '../../shared/bersih/saring';
import { ASAL_UI } from '../setelan-bangun';

// The page that frames this one: the control app on the phone, or one of its previews and editors.

/** A window message between the two pages; `sv` names its kind. */
export interface PesanInduk {
  sv: string;
  [medan: string]: unknown;
}

const asalDari = (alamat: string) => {
  try {
    return new URL(alamat).origin;
  } catch {
    return '';
  }
};

/** The accepted parent origin, "" when none. */
export function cariAsalUi(): string {
  const asal = location.ancestorOrigins?.[0] ?? asalDari(document.referrer);
  // One server may serve both pages, on whatever port it runs.
  return asal !== '' && (asal === location.origin || ASAL_UI.includes(asal)) ? asal : '';
}

export const dalamBingkai = () => window.parent !== window;

/** The message of the accepted parent page, or null for everything that others post here. */
export function bacaPesanInduk(kejadian: MessageEvent, asalUi = cariAsalUi()): Rekam | null {
  const { source, origin, data } = kejadian;
  if (!dalamBingkai() || source !== window.parent || asalUi === '' || origin !== asalUi) return null;
  return adalahRekam(data) ? data : null;
}

/** Posts to the accepted parent page only; false when there is none. */
export function kirimKeInduk(pesan: PesanInduk, asalUi = cariAsalUi()): boolean {
  if (asalUi === '' || !dalamBingkai()) return false;
  try {
    window.parent.postMessage(pesan, asalUi);
    return true;
  } catch {
    return false;
  }
}
