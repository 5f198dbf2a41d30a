import { keRekam } from '../../shared/bersih/saring';
import { hostAktif } from '../jembatan/jembatan-aktif';
import { masihSegar, UMUR_MAKS_HP } from '../keadaan/potret';
import { ambilPenyimpanan, bacaRekam, bacaTeks, hapusSimpanan, tulisTeks } from '../penyimpanan';
import { buatIdJendela } from '../sambungan/urutan';
import { lihatToken } from '../tiket';

// A window on a PC keeps its round in session storage, which ends with the window; and a broadcast program closes its page
// whenever the scene is hidden. While a live runs each window therefore leaves a copy in local storage, from which the next
// one of the same game and ticket goes on. A lock tells whether the copy's window is still open: that one's round is its own.

const AWALAN = 'sv.warisan.';
/** Which copy is this window's. */
const KUNCI = 'sv.jendela.warisan';
/** What the game pages keep in session storage, but for the ticket. */
const MILIK_GAME = /^(?!sv\.t\.)(sv[.-]|tn)/;

/** So long the page before this one may take to go. */
const BERGANTI_MS = 2000;

let diwarisi = false;
let kembar = false;

/** This page goes on from a closed window, whose round may be older than one that was only loaded anew. */
export const jendelaDiwarisi = () => diwarisi;

/** This window is a duplicate of one that is still open: what it has in session storage is the same. */
export const jendelaKembar = () => kembar;

/** Goes on as the window that it was before its page was loaded anew. */
function lanjutkan(milik: string) {
  const jam = setTimeout(() => {
    kembar = true;
  }, BERGANTI_MS);
  void pegang(milik).then(() => {
    clearTimeout(jam);
    kembar = false;
  });
}

/** Holds a copy until this page is gone, however it goes. With `ifAvailable` false when another page holds it. */
const pegang = (kunci: string, opsi: LockOptions = {}) =>
  new Promise<boolean>((siap) => {
    const selamanya = (gembok: Lock | null) => {
      siap(gembok !== null);
      return gembok && new Promise(() => {});
    };
    navigator.locks.request(kunci, opsi, selamanya).catch(() => siap(false));
  });

/** Fills the session storage of a window that has just been opened, before its game loads. */
export async function warisiJendela(query: URLSearchParams): Promise<void> {
  const [sesi, lokal] = [ambilPenyimpanan('sessionStorage'), ambilPenyimpanan('localStorage')];
  const game = query.get('game') ?? '';
  const token = lihatToken(game);
  const percobaan = ['mode', 'demo', 'uji', 'langkah'].some((nama) => query.has(nama));
  // Browsers have locks only for addresses that they take for safe.
  if (!sesi || !lokal || !token || percobaan || hostAktif() || !navigator.locks) return;
  const milik = bacaTeks(sesi, KUNCI);
  if (milik) return lanjutkan(milik);
  // The window that was opened first counts, so its round comes first.
  for (const kunci of Object.keys(lokal).sort()) {
    if (!kunci.startsWith(AWALAN)) continue;
    const { at, jendela, isi } = bacaRekam(lokal, kunci) ?? {};
    if (!masihSegar(Number(at), Date.now(), UMUR_MAKS_HP)) hapusSimpanan(lokal, kunci);
    else if (jendela === buatIdJendela(game, token) && (await pegang(kunci, { ifAvailable: true }))) {
      for (const [nama, teks] of Object.entries(keRekam(isi))) tulisTeks(sesi, nama, String(teks));
      diwarisi = true;
      return;
    }
  }
  const baru = `${AWALAN}${Date.now()}.${Math.random()}`;
  tulisTeks(sesi, KUNCI, baru);
  void pegang(baru);
}

/** Leaves the copy; without a live there is nothing to go on with. */
export function wariskanJendela(game: string, token: string, live: string): void {
  const [sesi, lokal] = [ambilPenyimpanan('sessionStorage'), ambilPenyimpanan('localStorage')];
  const kunci = bacaTeks(sesi, KUNCI);
  if (!kunci) return;
  if (!live) return void hapusSimpanan(lokal, kunci);
  const isi = Object.fromEntries(Object.entries({ ...sesi }).filter(([nama]) => MILIK_GAME.test(nama)));
  tulisTeks(lokal, kunci, JSON.stringify({ at: Date.now(), jendela: buatIdJendela(game, token), isi }));
}
