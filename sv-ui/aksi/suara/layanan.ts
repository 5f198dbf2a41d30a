import { ambilHost } from '../../host/desktop';
import { kiniMaju } from '../../inti/dasar/jam';
import { ambilKeadaan } from '../../inti/toko';
import type { SuaraLayanan } from './daftar-suara';
import { cariSuara } from './daftar-suara';
import { tungguAtauBatal } from './jeda';
import { type KlipBacaan, lepasKlip, olahSuaraTts } from './klip';
import type { SetelanTts } from './setelan-tts';

// Speech of the service, which the desktop host reaches.

export const BATAS_TTS = {
  /** ms that one request may take while a live runs: the show must not wait for the service. */
  batasLiveMs: 3500,
  /** Clips that are kept ready, and for how long. */
  siapMaks: 6,
  siapUmurMs: 60_000,
};

const cekLiveBerjalan = (): boolean => {
  const { session, live } = ambilKeadaan();
  return Boolean(session) || live.on;
};

/** The answer, or "tts_timeout" after the time. */
function denganBatas<T>(janji: Promise<T>, ms: number): Promise<T> {
  return new Promise((selesai, gagal) => {
    const timer = setTimeout(() => gagal(new Error('tts_timeout')), ms);
    janji.then(selesai, gagal).finally(() => clearTimeout(timer));
  });
}

async function ambilAudio(suara: SuaraLayanan, teks: string) {
  const mesin = ambilHost('tts')?.[suara.mesin];
  if (!mesin) throw new Error('tts_tidak_tersedia');
  if (!cekLiveBerjalan()) return mesin(teks, suara.voice);
  const timeoutMs = BATAS_TTS.batasLiveMs;
  return denganBatas(mesin(teks, suara.voice, { timeoutMs }), timeoutMs);
}

/** A clip of the text in this voice; null when it is no longer wanted. */
export async function mintaSuaraLayanan(
  suara: SuaraLayanan,
  teks: string,
  { rate, pitch, efek }: SetelanTts,
  signal?: AbortSignal | null,
): Promise<KlipBacaan | null> {
  const audio = await tungguAtauBatal(ambilAudio(suara, teks), signal);
  return audio && !signal?.aborted ? olahSuaraTts(audio, { rate, pitch, efek }) : null;
}

// ---------------------------------------------------------------- clips made ahead

interface KlipSiap {
  at: number;
  /** A failure is kept too: it counts when the text is read. */
  klip: Promise<KlipBacaan | null>;
}

/** The oldest first. */
const siap = new Map<string, KlipSiap>();

const kunciSiap = ({ orang, rate, pitch, efek }: SetelanTts, teks: string): string =>
  JSON.stringify([orang, rate, pitch, efek, teks]);

function pangkas(): void {
  for (const [kunci, { at, klip }] of siap) {
    if (siap.size <= BATAS_TTS.siapMaks && kiniMaju() - at <= BATAS_TTS.siapUmurMs) continue;
    siap.delete(kunci);
    klip.then((isi) => isi && lepasKlip(isi)).catch(() => {});
  }
}

/** Asks for a text that will be read soon; false when the service won't read it. */
export function siapkanKlip(teks: string, setelan: SetelanTts): boolean {
  const suara = cariSuara(setelan.orang);
  if (!teks || suara.mesin === 'perangkat' || !ambilHost('tts')?.[suara.mesin]) return false;
  pangkas();
  const kunci = kunciSiap(setelan, teks);
  if (siap.has(kunci)) return true;
  const klip = mintaSuaraLayanan(suara, teks, setelan);
  klip.catch(() => {});
  siap.set(kunci, { at: kiniMaju(), klip });
  pangkas();
  return true;
}

/** Takes a clip that was asked for ahead. */
export function ambilKlipSiap(teks: string, setelan: SetelanTts): KlipSiap['klip'] | undefined {
  const kunci = kunciSiap(setelan, teks);
  const klip = siap.get(kunci)?.klip;
  siap.delete(kunci);
  return klip;
}
