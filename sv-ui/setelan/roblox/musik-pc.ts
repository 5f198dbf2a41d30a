import { ambilMilik, jepit } from '../../../sv-game/shared/bersih/saring';
import { ambilModulUmum, type MusikRoblox } from '../../../sv-game/shared/roblox';
import { giliran } from '../../aksi/giliran';
import { ambilHost, type HostDesktop } from '../../host/desktop';
import { ambilKeadaan, pantauKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';
import { ambilEntriGame } from '../toko/dokumen-game';
import { dokumenRoblox } from './dokumen';

// Music for games that run in Roblox, from files on the streamer's PC: it follows the game's phase, each part of the
// game looping its own file, with a fade between them. Of several PCs the one plays that also runs the streamer's actions.

const GAME_MUSIK_PC: ReadonlySet<string> = new Set(['jelajah', 'sultanbola']);

/** The part that each phase plays in games without a table of their own. */
const BAGIAN_FASE_BAWAAN: Readonly<Record<string, string>> = {
  lobi: 'lobi',
  hitung: 'lobi',
  lari: 'lari',
  hasil: 'podium',
};

const bagianMusikFase = (game: string, fase: unknown): string | null =>
  ambilMilik(ambilModulUmum(game)?.MUSIK_FASE ?? BAGIAN_FASE_BAWAAN, fase) ?? null;

/** Access to the PC's files; only the desktop app has it. */
export const hostBerkas = (): NonNullable<HostDesktop['files']> | null => ambilHost('files');

// ---------------------------------------------------------------- state: one player a page

let musikPcAktif: MusikRoblox | null = null;
/** The live whose music was loaded. */
let sesiMusikPc = '';
/** The part that should be heard, null for silence. */
let bagianMusikDiputar: string | null = null;
let timerMusikPc: ReturnType<typeof setInterval> | undefined;
let cobaLagi: ReturnType<typeof setTimeout> | undefined;

/** A looping element for each part, and the file that it was made for. */
const pemutarMusikPc = new Map<string, { el: HTMLAudioElement; path: string }>();
/** Object URLs by path, kept for the life of the page. */
const urlMusikPc = new Map<string, string>();

const berkasBagian = (bagian: string): string => musikPcAktif?.file[bagian]?.path ?? '';

// ---------------------------------------------------------------- playing

const COBA_LAGI_MS = 3000;

async function bacaUrlMusikPc(path: string): Promise<string> {
  const ada = urlMusikPc.get(path);
  if (ada) return ada;
  const berkas = hostBerkas();
  if (!berkas) throw new Error('berkas_tidak_ada');
  const url = URL.createObjectURL(new Blob([(await berkas.read(path)) as Uint8Array<ArrayBuffer>]));
  urlMusikPc.set(path, url);
  return url;
}

/** Makes the part's element play its file, silently: the fade makes it heard. */
async function bukaMusikPc(bagian: string): Promise<void> {
  const path = berkasBagian(bagian);
  if (!path) return;
  let pemutar = pemutarMusikPc.get(bagian);
  if (pemutar?.path !== path) {
    pemutar?.el.pause();
    const el = new Audio();
    el.loop = true;
    el.volume = 0;
    pemutar = { el, path };
    pemutarMusikPc.set(bagian, pemutar);
    try {
      el.src = await bacaUrlMusikPc(path);
    } catch {
      // Another program may hold the file, or its drive is not there yet.
      if (pemutarMusikPc.get(bagian) === pemutar) pemutarMusikPc.delete(bagian);
      clearTimeout(cobaLagi);
      cobaLagi = setTimeout(sesuaikanMusikPc, COBA_LAGI_MS);
      return;
    }
  }
  const { el } = pemutar;
  if (bagian !== bagianMusikDiputar || pemutarMusikPc.get(bagian) !== pemutar || !el.paused || !el.src) return;
  el.currentTime = 0;
  await el.play().catch(() => {});
}

const LANGKAH_MS = 50;
const LANGKAH_VOLUME = 0.04;

function geserSekali(): void {
  let bergerak = false;
  const penuh = musikPcAktif && musikPcAktif.nyala !== false ? jepit(musikPcAktif.vol / 100, 0, 1) : 0;
  for (const [bagian, { el }] of pemutarMusikPc) {
    const tuju = bagian === bagianMusikDiputar ? penuh : 0;
    const beda = tuju - el.volume;
    if (beda !== 0) {
      bergerak = true;
      el.volume = Math.abs(beda) < 0.01 ? tuju : el.volume + jepit(beda, -LANGKAH_VOLUME, LANGKAH_VOLUME);
    }
    if (el.volume === 0 && tuju === 0 && !el.paused) el.pause();
  }
  if (bergerak) return;
  clearInterval(timerMusikPc);
  timerMusikPc = undefined;
}

/** Moves every part toward the volume that it should have; runs only while something moves. */
function geserVolumeMusikPc(): void {
  timerMusikPc ??= setInterval(geserSekali, LANGKAH_MS);
}

// ---------------------------------------------------------------- following the live

const gameLive = ({ session }: KeadaanAplikasi): string =>
  session && session.status !== 'ended' ? session.gameId || session.gameCode || '' : '';

/** The music in the game's settings, which change with every device's edits; null until they are loaded. */
const musikGame = (game: string, keadaan?: KeadaanAplikasi): MusikRoblox | null =>
  ambilEntriGame<{ aturan: { musik?: MusikRoblox } }>(game, keadaan).data?.aturan.musik ?? null;

/** A live that a phone has started is run by the phone, but the files are on the PC. */
const bolehMain = ({ session }: KeadaanAplikasi): boolean => session?.asal === 'hp' || giliran() !== 'lain';

/** Brings the player in line with the running live, its game's phase and the chosen files. */
function sesuaikanMusikPc(): void {
  const keadaan = ambilKeadaan();
  const { session } = keadaan;
  const game = gameLive(keadaan);
  const modul = ambilModulUmum(game);
  const bisa = GAME_MUSIK_PC.has(game) && hostBerkas() !== null && bolehMain(keadaan);
  if (bisa && modul && session && session.id !== sesiMusikPc) {
    sesiMusikPc = session.id;
    void dokumenRoblox(modul)().muat();
  }
  const musik = bisa ? musikGame(game) : null;
  musikPcAktif = musik ?? musikPcAktif;
  const dariBerkas = musik?.sumber === 'file' && musik.nyala !== false;
  const bagian = dariBerkas ? bagianMusikFase(game, session?.game?.phase) : null;
  const dipilih = bagian && berkasBagian(bagian) ? bagian : null;
  const berganti = dipilih !== bagianMusikDiputar;
  bagianMusikDiputar = dipilih;
  if (dipilih && (berganti || pemutarMusikPc.get(dipilih)?.path !== berkasBagian(dipilih))) void bukaMusikPc(dipilih);
  geserVolumeMusikPc();
}

/** Follows live, phase and settings from now on. */
export function pantauMusikPc(): void {
  let terakhir: unknown[] = [];
  const lihat = (keadaan: KeadaanAplikasi) => {
    const { session } = keadaan;
    const musik = musikGame(gameLive(keadaan), keadaan);
    const kini = [session?.id, session?.status, session?.game?.phase, bolehMain(keadaan), musik];
    if (kini.every((isi, i) => isi === terakhir[i])) return;
    terakhir = kini;
    sesuaikanMusikPc();
  };
  pantauKeadaan(lihat);
  lihat(ambilKeadaan());
}
