import { jepit } from '../../../sv-game/shared/bersih/saring';
import { cariBahasa, cariSuara } from './daftar-suara';
import type { OpsiKlip } from './pemutar';
import type { SetelanTts } from './setelan-tts';

// The device's own voices: what speaks when the speech service can't.

export interface SuaraDiPerangkat {
  id: string;
  name: string;
  /** Language tag. */
  lang: string;
}

type SetelanSuara = Pick<SetelanTts, 'orang' | 'bahasa' | 'voice'>;

export function pilihSuaraPerangkat<T extends SuaraDiPerangkat>(setelan: SetelanSuara, daftar: readonly T[]): T | null {
  const { perangkat } = cariBahasa(setelan.bahasa);
  const cocok = ({ lang }: T) => new RegExp(`^${perangkat}(?:[-_]|$)`, 'i').test(lang);
  const dipilih = cariSuara(setelan.orang).mesin === 'perangkat' && daftar.find(({ id }) => id === setelan.orang);
  return (
    dipilih ||
    (daftar.find((suara) => suara.id === setelan.voice && cocok(suara)) ??
      daftar.find(cocok) ??
      daftar.find(({ lang }) => /^id/i.test(lang)) ??
      null)
  );
}

const PEMBUAT = /^(?:Microsoft|Google|Apple|Samsung|Android)\b\s*/;

/** A device voice's name without its maker and what else the system puts around it. */
function namaSuaraPerangkat(nama: string): string {
  const pendek = nama
    .replace(PEMBUAT, '')
    .replace(/\s*Online \(Natural\)/, '')
    .replace(/ (?:[-–]|\().*$/, '')
    .replace(/ Desktop$/, '')
    .trim();
  return pendek.replace(PEMBUAT, '') ? pendek : 'Suara perangkat';
}

/** How the streamer knows the voice. */
export function namaSuara({ orang }: Pick<SetelanTts, 'orang'>, daftar: readonly SuaraDiPerangkat[] = []): string {
  const suara = cariSuara(orang);
  if (suara.mesin !== 'perangkat') return suara.nama;
  return namaSuaraPerangkat(daftar.find(({ id }) => id === orang)?.name ?? '');
}

/** Seconds that the device takes for a text, roughly. */
export const perkiraanDetikBaca = (teks: string, rate: number): number =>
  Math.max(1, Math.round(teks.length / 14 / rate));

const TUNGGU_DAFTAR_MS = 500;
let daftarSiap: Promise<unknown> | undefined;

/** The device's voices. Browsers load them after the first question, and some devices have none. */
async function suaraDiPerangkat() {
  if (!speechSynthesis.getVoices().length) {
    daftarSiap ??= new Promise((siap) => {
      speechSynthesis.addEventListener('voiceschanged', siap, { once: true });
      setTimeout(siap, TUNGGU_DAFTAR_MS);
    });
    await daftarSiap;
  }
  return speechSynthesis.getVoices().map((asli) => ({ id: asli.voiceURI, name: asli.name, lang: asli.lang, asli }));
}

/** Lets the device speak; ends with the speech, or at once when cancelled. */
export async function ucapkanPerangkat(
  teks: string,
  setelan: SetelanTts,
  { signal, jeda, onProgress }: OpsiKlip = {},
): Promise<void> {
  if (!globalThis.speechSynthesis) throw new Error('Suara bacaan tidak tersedia di perangkat ini');
  const suara = pilihSuaraPerangkat(setelan, await suaraDiPerangkat());
  if (signal?.aborted) return;

  const ucapan = new SpeechSynthesisUtterance(teks);
  ucapan.voice = suara?.asli ?? null;
  ucapan.lang = suara?.lang ?? cariBahasa(setelan.bahasa).perangkat;
  ucapan.rate = jepit(setelan.rate || 1, 0.5, 2);
  ucapan.pitch = jepit(2 ** (setelan.pitch / 12), 0, 2);
  ucapan.volume = jepit(setelan.vol / 100, 0, 1);
  await new Promise<void>((selesai) => {
    const atur = (paused: boolean) => (paused ? speechSynthesis.pause() : speechSynthesis.resume());
    const lepas = jeda?.on(atur);
    const akhiri = () => {
      lepas?.();
      signal?.removeEventListener('abort', batal);
      selesai();
    };
    const batal = () => {
      speechSynthesis.cancel();
      // What is cancelled while it is paused would hold all later speech.
      speechSynthesis.resume();
      akhiri();
    };
    signal?.addEventListener('abort', batal);
    ucapan.onend = akhiri;
    ucapan.onerror = akhiri;
    ucapan.onboundary = ({ charIndex }) => onProgress?.(charIndex / teks.length);
    speechSynthesis.speak(ucapan);
    if (jeda?.paused) atur(true);
  });
}
