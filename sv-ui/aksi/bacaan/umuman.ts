import { ambilKeadaan, pantauKeadaan } from '../../inti/toko';
import { giliran } from '../giliran';
import { dokSuaraUntukGame } from '../per-game/suara-game';
import { bacakanTeks, bersihkanSetelanTts } from '../suara/bicara';

const UMUMAN_MAKS = 5;

interface Umuman {
  teks: string;
  /** A test is spoken without a live too. */
  uji: boolean;
  game: string;
}

let antrean: Umuman[] = [];
let berbicara: AbortController | null = null;
let dipantau = false;

/** Serious mode silences what is spoken and drops what waits. */
function pantauSerius(): void {
  if (dipantau) return;
  dipantau = true;
  let serius = Boolean(ambilKeadaan().serius);
  pantauKeadaan((keadaan) => {
    const kini = Boolean(keadaan.serius);
    if (kini && !serius) {
      antrean = [];
      berbicara?.abort();
    }
    serius = kini;
  });
}

async function ucapkan({ teks, uji, game }: Umuman, signal: AbortSignal): Promise<void> {
  const keadaan = ambilKeadaan();
  if (!uji && !keadaan.live.on) return;
  const { tts } = dokSuaraUntukGame(keadaan, uji ? game : keadaan.live.game);
  if (uji || bersihkanSetelanTts(tts).aktif) await bacakanTeks(teks, { tts, signal });
}

async function putarAntrean(): Promise<void> {
  if (berbicara) return;
  for (let isi = antrean.shift(); isi; isi = antrean.shift()) {
    berbicara = new AbortController();
    // A failed announcement is dropped; the next one follows.
    await ucapkan(isi, berbicara.signal).catch(() => {});
  }
  berbicara = null;
}

/** Speaks an announcement after those that wait; false without one, in serious mode, and while another page reads. */
export function antrekanUmuman(masuk: string, { uji = false, game = '' } = {}): boolean {
  const teks = masuk.trim();
  if (!teks || ambilKeadaan().serius || (!uji && giliran() !== 'sini')) return false;
  pantauSerius();
  antrean.push({ teks, uji, game });
  antrean = antrean.slice(-UMUMAN_MAKS);
  putarAntrean();
  return true;
}
