import { saringReal } from '../../../../sv-game/shared/bersih/saring';
import { GalatPonsel } from './galat';
import type { BacaanHp } from './kontrak';

const ANTRE_MAKS = 8;
const TEKS_MAKS = 220;

/** An iPhone lets a page speak by itself only once it has spoken within a tap. Nobody hears this. */
function bukaSaatDiketuk(suara: SpeechSynthesis) {
  const ucapan = Object.assign(new SpeechSynthesisUtterance('a'), { volume: 0 });
  addEventListener('click', () => suara.speak(ucapan), { once: true, capture: true });
}

/** Reads aloud with the browser's own voice, as the phone host does. */
export function buatBicaraPeramban({
  speechSynthesis: suara,
  navigator,
}: Partial<Pick<Window, 'speechSynthesis' | 'navigator'>>) {
  // Only iPhones and iPads know this word.
  if (suara && navigator && 'standalone' in navigator) bukaSaatDiketuk(suara);
  /** What the browser has still to say. */
  let antre = new Set<SpeechSynthesisUtterance>();

  return {
    bacakan({ teks, kecepatan, nada, volume }: Partial<Record<keyof BacaanHp, unknown>>) {
      if (typeof teks !== 'string' || !teks.trim()) throw new GalatPonsel('isi_salah');
      if (!suara) return { ok: true, diputar: false, antre: 0 };
      if (antre.size >= ANTRE_MAKS) throw new GalatPonsel('terlalu_besar');
      const ucapan = new SpeechSynthesisUtterance(teks.slice(0, TEKS_MAKS));
      ucapan.lang = 'id-ID';
      ucapan.rate = saringReal(kecepatan, 0.5, 2, 1);
      ucapan.pitch = saringReal(nada, 0.5, 2, 1);
      ucapan.volume = saringReal(volume, 0, 1, 1);
      const milik = antre.add(ucapan);
      ucapan.onend = ucapan.onerror = () => void milik.delete(ucapan);
      suara.speak(ucapan);
      return { ok: true, diputar: true, antre: antre.size };
    },
    berhenti(): void {
      antre = new Set();
      suara?.cancel();
    },
  };
}
