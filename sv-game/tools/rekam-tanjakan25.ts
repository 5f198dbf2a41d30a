// Stills and preview videos of Lereng Berani's 2.5D view, which lays itself out for either orientation.
import { type HasilSimpan, simpanBerkas } from '../runtime/kanvas/simpan';
import { bulatkan } from '../shared/bersih/saring';
import { RENDER_25 } from '../tanjakan/kanvas/render';
import type { Game25 } from '../tanjakan/tampilan-25d/game';
import type { Uji25 } from '../tanjakan/tampilan-25d/uji';
import { berurutan, buatKuas, type Kanvas, type Kuas, type SimpanKe, simpanKanvas } from './bersama/kanvas';
import { DETIK_BINGKAI, FPS, jumlahBingkai } from './bersama/naskah';
import { jalankanBerkotak } from './jalankan';
import { buatPenyambung } from './reel/sambung';
import { buatPerekamWebm } from './webm/perekam';

/**
 * Serves both as the size of the stage in CSS pixels and as the size of a video in its own pixels.
 */
type Ukuran = readonly [lebar: number, tinggi: number];

const FOLDER = 'tanjakan25';
const TEGAK: Ukuran = [720, 1280];
const DATAR: Ukuran = [1280, 720];

/** `awal` seconds pass unseen, `dur` are recorded. */
const REEL = [
  { adegan: 'start', awal: 0.1, dur: 2 },
  { adegan: 'maju4', awal: 0.2, dur: 2.4 },
  { adegan: 'maju5', awal: 1.1, dur: 2.4 },
  { adegan: 'mundur5', awal: 0.7, dur: 2.4 },
  { adegan: 'adu', awal: 0.4, dur: 2.8 },
  { adegan: 'menang', awal: 0.3, dur: 3.2 },
];

const MOMEN = [
  { nama: 'rekam-tanki', adegan: 'maju4', t: 1.3 },
  { nama: 'rekam-pesawat', adegan: 'maju5', t: 2.6 },
  { nama: 'rekam-horeg', adegan: 'mundur4', t: 1.7 },
  { nama: 'rekam-banjir', adegan: 'mundur5', t: 2.2 },
  { nama: 'rekam-adu', adegan: 'adu', t: 2.6 },
  { nama: 'rekam-finis', adegan: 'finis', t: 1 },
  { nama: 'rekam-menang', adegan: 'menang', t: 2.6 },
];

interface OpsiRekam {
  game: Pick<Game25, 'ukur'>;
  U?: Uji25;
  folder?: string;
  simpanKe?: SimpanKe;
}

/**
 * Falls back on the global hook when none is given. It throws before anything is stopped or
 * resized, so a missing hook leaves the page as it was.
 */
function cariKait(U = globalThis.TN25_UJI): Uji25 {
  if (!U?._siapkan) throw new Error('kait uji 2.5D belum terpasang');
  return U;
}

/**
 * Stops the page's own loop so that only the test clock moves the game, and starts it again
 * whether `kerja` succeeds or throws.
 */
async function ambilAlih<T>(opsi: OpsiRekam, kerja: (U: Uji25) => Promise<T>): Promise<T> {
  const U = cariKait(opsi.U);
  U._hentiLoop();
  U.labelDemo(false);
  try {
    return await kerja(U);
  } finally {
    // Scenes release the clock themselves; this one is for a scene that broke off halfway, so a
    // second release must do no harm.
    U.jam.lepas();
    try {
      U._bersih();
    } catch {
      // A window that refuses scenes refuses this too; its loop must run again all the same.
    }
    U._mulaiLoop();
  }
}

/**
 * Resizes the stage itself, so the view lays itself out for the format instead of being stretched
 * into it. The old style returns once `kerja` has settled.
 */
async function denganPanggung<T>({ game }: OpsiRekam, [w, h]: Ukuran, kerja: (kanvas: Kanvas) => Promise<T>) {
  const kanvas = RENDER_25.kanvas!;
  const panggung = document.getElementById('panggung') ?? kanvas.parentElement!;
  // Null means that there was no attribute at all, which the clean-up tells apart from an empty
  // one.
  const gaya = panggung.getAttribute('style');
  function tata() {
    // Listeners run before `dispatchEvent` returns, so `ukur` comes after whatever they did.
    dispatchEvent(new Event('resize'));
    game.ukur();
  }
  Object.assign(panggung.style, { right: 'auto', bottom: 'auto', width: `${w}px`, height: `${h}px` });
  try {
    // Inside the `try`, so that a layout that throws still gets its old style back.
    tata();
    return await kerja(kanvas);
  } finally {
    // Set first: Chromium brings back as an empty attribute a style that was removed before it was ever read.
    panggung.setAttribute('style', gaya ?? '');
    if (gaya === null) panggung.removeAttribute('style');
    // Measured once more, now with the old style in force.
    tata();
  }
}

/** The view with its upper layer, over the whole of `ctx`. */
function tangkap(ctx: Kuas, kanvas: Kanvas): Kanvas {
  const { width, height } = ctx.canvas;
  const atas = kanvas.parentElement?.querySelector<Kanvas>('canvas.t25-atas:not(.kosong)');
  ctx.clearRect(0, 0, width, height);
  // The upper layer is drawn last to lie on top. A missing layer is skipped, and so is one of zero
  // width, on which `drawImage` would throw. Both are scaled to `ctx`, whatever their own
  // resolution.
  for (const lapis of [kanvas, atas]) if (lapis?.width) ctx.drawImage(lapis, 0, 0, width, height);
  return ctx.canvas;
}

/** Leaves the test clock in charge. */
function mulaiAdegan(U: Uji25, adegan: string, detik: number) {
  U._siapkan(adegan);
  U.jam.pasang();
  for (let i = 0; i < jumlahBingkai(detik); i++) U.jam.bingkai(DETIK_BINGKAI);
}

/**
 * Plays the whole reel twice, once for each orientation, because the layout differs and one film
 * cannot be cut from the other.
 */
export async function rekamPratinjau(opsi: OpsiRekam & { bitTegak?: number; bitDatar?: number; reel?: typeof REEL }) {
  const { folder = FOLDER, simpanKe = simpanBerkas, bitTegak = 1_250_000, bitDatar = 1_250_000, reel = REEL } = opsi;
  let bingkai = 0;

  const rekam = (U: Uji25, nama: string, ukuran: Ukuran, bitrate: number) =>
    denganPanggung(opsi, ukuran, async (kanvas) => {
      const [lebar, tinggi] = ukuran;
      const ctx = buatKuas(lebar, tinggi);
      // New for each video; a shared one would fade the landscape opening in over the last
      // portrait frame.
      const penyambung = buatPenyambung(lebar, tinggi);
      const webm = buatPerekamWebm({ lebar, tinggi, bitrate, fps: FPS });
      for (const { adegan, awal, dur } of reel) {
        mulaiAdegan(U, adegan, awal);
        for (let i = 0; i < jumlahBingkai(dur); i++) {
          // Time moves before every capture, the first included, so the film begins one frame
          // after `awal`.
          U.jam.bingkai(DETIK_BINGKAI);
          await webm.tambah(penyambung.bingkai(tangkap(ctx, kanvas), i));
        }
        penyambung.akhiriAdegan();
        U.jam.lepas();
      }
      // The second video overwrites this with the same count, as both play the same reel.
      bingkai = webm.bingkai;
      return simpanKe(`${folder}/${nama}.webm`, await webm.selesai());
    });

  // The elements are evaluated in order, one video after the other on the same stage. The last
  // must stay last, since `bingkai` is 0 until a video has been made.
  return ambilAlih(opsi, async (U) => [
    await rekam(U, 'pratinjau', TEGAK, bitTegak),
    await rekam(U, 'pratinjau-datar', DATAR, bitDatar),
    { bingkai, detik: bulatkan(bingkai / FPS, 2) },
  ]);
}

/**
 * Takes every still on one landscape stage. 1280 by 720 and 1600 by 900 have the same proportions,
 * so the picture grows by 1.25 without distortion.
 */
export function fotoMedia(
  opsi: OpsiRekam & { hanya?: readonly string[] | null; momen?: typeof MOMEN },
): Promise<HasilSimpan[]> {
  const { folder = FOLDER, simpanKe, hanya, momen = MOMEN } = opsi;
  // Null or undefined takes all moments; an empty list takes none.
  const dipilih = momen.filter(({ nama }) => !hanya || hanya.includes(nama));
  const ctx = buatKuas(1600, 900);
  return ambilAlih(opsi, (U) =>
    denganPanggung(opsi, DATAR, (kanvas) =>
      berurutan(dipilih, ({ nama, adegan, t }) => {
        mulaiAdegan(U, adegan, t);
        // The loop is stopped and the capture follows at once, so the canvas still holds the frame
        // the test clock drew last.
        U.jam.lepas();
        return simpanKanvas(`${folder}/${nama}.webp`, tangkap(ctx, kanvas), 0.86, simpanKe);
      }),
    ),
  );
}

/** What `rekam=1` does: both videos and, unless `foto=0`, the stills. */
export const jalankanRekam = ({ game }: Pick<OpsiRekam, 'game'>) =>
  jalankanBerkotak(
    'rekam',
    async (kabari) => {
      // Throws at once when the hook is not installed; otherwise recording waits for it to report
      // ready. The stills come after the videos, since both take over the same loop and stage.
      await cariKait().tungguSiap({ momen: true, batasMs: 30_000 });
      kabari('rekam pratinjau…');
      const video = await rekamPratinjau({ game });
      if (new URLSearchParams(location.search).get('foto') === '0') return video;
      kabari('foto momen…');
      return [...video, ...(await fotoMedia({ game }))];
    },
    'rekam pratinjau: menunggu arena…',
  );
