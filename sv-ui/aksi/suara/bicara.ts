import { kiniMaju } from '../../inti/dasar/jam';
import { ambilKeadaan } from '../../inti/toko';
import { tulisLogAksi } from '../log';
import { cariSuara, suaraCadangan } from './daftar-suara';
import { tungguAtauBatal } from './jeda';
import { type KlipBacaan, lepasKlip } from './klip';
import { ambilKlipSiap, mintaSuaraLayanan, siapkanKlip } from './layanan';
import { type OpsiKlip, putarKlipBacaan } from './pemutar';
import { namaSuara, perkiraanDetikBaca, ucapkanPerangkat } from './perangkat';
import { pesanDari, pesanGalatHost } from './pesan-galat';
import { bersihkanSetelanTts, type SetelanTts } from './setelan-tts';
import { bersihkanTeksBacaan } from './teks-bacaan';

export { BATAS_TTS } from './layanan';
export * from './setelan-tts';
export { bersihkanTeksBacaan } from './teks-bacaan';

/** Who spoke: a voice id, "perangkat" when the device stepped in, "" when nobody did. */
export interface HasilBacakan {
  orang: string;
  /** Not the chosen voice. */
  cadangan: boolean;
}

export interface OpsiBacakan extends OpsiKlip {
  /** Stored speech settings. */
  tts?: unknown;
  /** Settings of older callers. */
  voice?: string;
  rate?: number;
  /** Called when the speech begins, with its length in seconds. */
  onSiap?: (siap: { orang: string; detik: number }) => void;
  /** Says nothing when another voice has to speak. */
  diam?: boolean;
}

function siapkanTeks(teks: string, { aman, maks }: SetelanTts): string {
  const words = ambilKeadaan().docs.kontrol?.data?.moderasi?.words;
  return bersihkanTeksBacaan(teks, { aman, maks, words });
}

// ---------------------------------------------------------------- when the chosen voice fails

/** The failure in the streamer's words; none for an engine that this host never had. */
function teksGalatTts(galat: unknown): string {
  const pesan = pesanDari(galat);
  if (pesan.includes('tts_tidak_tersedia')) return '';
  if (/tts_[a-z_]+$/.test(pesan)) return pesanGalatHost(galat);
  console.error('Speech service', galat);
  return 'Layanan suara sedang bermasalah';
}

const JEDA_PERINGATAN_MS = 60_000;
const diperingatkan = new Map<string, number>();

function peringatkanSuaraCadangan(setelan: SetelanTts, alasan: string): void {
  const kunci = `${setelan.orang} ${alasan}`;
  const kini = kiniMaju();
  if (kini - (diperingatkan.get(kunci) ?? Number.NEGATIVE_INFINITY) < JEDA_PERINGATAN_MS) return;
  if (diperingatkan.size > 30) diperingatkan.clear();
  diperingatkan.set(kunci, kini);
  const karena = alasan && ` (${alasan.replace(/\.$/, '')})`;
  tulisLogAksi(`Suara bacaan ${namaSuara(setelan)} tidak bisa dipakai${karena}, suara cadangan dipakai`, false);
}

// ---------------------------------------------------------------- speaking

/**
 * Reads a text aloud: in the chosen voice, else in its stand-in of the other engine, else in the device's own. Ends
 * with the speech, or at once when cancelled.
 */
export async function bacakanTeks(masuk: string, opsi: OpsiBacakan = {}): Promise<HasilBacakan> {
  const { tts, voice, rate, vol, signal, onSiap, diam } = opsi;
  const setelan = bersihkanSetelanTts(tts ?? { voice, rate, vol });
  const teks = siapkanTeks(masuk, setelan);
  if (!teks || signal?.aborted) return { orang: '', cadangan: false };

  const pilihan = cariSuara(setelan.orang);
  const putaran = { ...opsi, vol: setelan.vol };
  let alasan = '';
  for (const suara of [pilihan, suaraCadangan(setelan.orang)]) {
    if (!suara || suara.mesin === 'perangkat') continue;
    const hasil = { orang: suara.id, cadangan: suara !== pilihan };
    let klip: KlipBacaan | null | undefined;
    try {
      const janji =
        (suara === pilihan && ambilKlipSiap(teks, setelan)) || mintaSuaraLayanan(suara, teks, setelan, signal);
      klip = await tungguAtauBatal(janji, signal);
      // A clip that comes too late is nobody's.
      if (!klip) janji.then((telat) => telat && lepasKlip(telat)).catch(() => {});
    } catch (galat) {
      const teksGalat = teksGalatTts(galat);
      alasan ||= teksGalat;
      continue;
    }
    if (!klip) return hasil;
    if (hasil.cadangan && !diam) peringatkanSuaraCadangan(setelan, alasan);
    onSiap?.({ orang: suara.id, detik: klip.detik });
    await putarKlipBacaan(klip, putaran);
    return hasil;
  }

  if (alasan && !diam) peringatkanSuaraCadangan(setelan, alasan);
  onSiap?.({ orang: 'perangkat', detik: perkiraanDetikBaca(teks, setelan.rate) });
  await ucapkanPerangkat(teks, setelan, putaran);
  return pilihan.mesin === 'perangkat'
    ? { orang: pilihan.id, cadangan: false }
    : { orang: 'perangkat', cadangan: true };
}

/** Asks the service for a text that will be read soon; true when its clip is on the way. */
export function siapkanSuaraBacaan(teks: string, { tts }: { tts?: unknown } = {}): boolean {
  const setelan = bersihkanSetelanTts(tts);
  return siapkanKlip(siapkanTeks(teks, setelan), setelan);
}
