import { tungguHuruf } from '../../runtime/halaman';
import { tutupLayarMuat } from '../../runtime/hud/layar-muat';
import { dahulukanGambar } from '../../shared/suara/berkas';
import { dengarAset, muatAsetTangga } from '../aset/pemuat';
import type { LayarMuat } from '../hud/elemen/layar-muat';
import { konteksTangga, presetKualitas } from '../keadaan';
import { bersihkanCacheTeks } from '../seni/teks';
import { TUNGGU_ASET_MAKS, TUNGGU_FONT_MAKS } from '../tetapan';
import type { GameTangga } from './tipe';

const JEDA_PEMANASAN_MS = 300;
/** How often a round that goes on is drawn while its pictures come in. */
const JEDA_GAMBAR_MS = 250;
/** The bar's share that the pictures fill. */
const BILAH_ASET = 0.96;

/** The pictures of the present quality, and the cues but for the music. */
export const muatAsetKini = () => muatAsetTangga({ kualitas: presetKualitas().aset, audio: konteksTangga.suara?.ctx });

export interface OpsiMuatAwal {
  q: URLSearchParams;
  /** Null when a round goes on, which stays in view. */
  layar: LayarMuat | null;
  /** What the screen says during the first half of the load. */
  teks: string;
  mulai(): void;
}

/**
 * Loads pictures and fonts, starts the game, and then loads its sounds. A broadcast does not wait long: what is late is
 * drawn by hand meanwhile, or synthesized.
 */
export async function muatAwal(game: GameTangga, { q, layar, teks, mulai }: OpsiMuatAwal): Promise<void> {
  const { suara } = konteksTangga;
  const awal = performance.now();
  layar?.tampil();
  layar?.progres(0, teks);
  document.fonts?.addEventListener('loadingdone', bersihkanCacheTeks);
  let digambar = Number.NEGATIVE_INFINITY;
  const berhenti = dengarAset('progres', ({ rasio }) => {
    layar?.progres(BILAH_ASET * rasio, rasio < 0.5 ? teks : 'Memanggil para tokoh');
    if (layar || performance.now() - digambar < JEDA_GAMBAR_MS) return;
    game.render();
    digambar = performance.now();
  });

  const gambar = muatAsetTangga({ kualitas: presetKualitas().aset });
  const semua = Promise.all([gambar, tungguHuruf(1000 * TUNGGU_FONT_MAKS)]).then(([laporan]) => laporan);
  const terlambat = new Promise<null>((habis) => setTimeout(habis, 1000 * TUNGGU_ASET_MAKS, null));
  const termuat = Promise.race([semua, terlambat]);
  dahulukanGambar(termuat);
  const laporan = await termuat;
  berhenti();
  bersihkanCacheTeks();
  layar?.progres(1, 'Siap');
  game.setelahMuat(laporan);
  void muatAsetKini().then(() => suara?.sampelSiap());
  suara?.musik(true);
  mulai();

  if (layar) void tutupLayarMuat(layar, q, awal);
  setTimeout(game.pemanasan, JEDA_PEMANASAN_MS);
  if (!laporan) void semua.then(game.pemanasan);
}
