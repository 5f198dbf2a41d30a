import { tungguHuruf } from '../../../runtime/halaman';
import { tutupLayarMuat } from '../../../runtime/hud/layar-muat';
import type { ProgresAset } from '../../../runtime/kanvas/sprite/kabar';
import { tunggu } from '../../../shared/tunggu';
import { kosongkanCacheTeksLomba } from '../kanvas';
import { TUNGGU_MUAT_LOMBA } from '../tetapan';
import type { LayarMuatLomba } from './layar-muat';

export interface OpsiNyalakan {
  q: URLSearchParams;
  /** Null after a restore, when the race goes on without a loading screen. */
  layar: LayarMuatLomba | null;
  /** Loads the pictures of the present quality and puts the art together. */
  muatSeni(onProgres: (progres: ProgresAset) => void): Promise<unknown>;
  pemanasan(): Promise<unknown>;
  /** Starts the music and the loop. */
  mulai(): void;
}

/** The bar: at the start, the loader's share, and while the caches are warmed. */
const BILAH = { awal: 0.05, aset: 0.8, pemanasan: 0.88 };
const TUNGGU_PEMANASAN_MS = 3000;

/** From the loading screen to play; resolves when that screen is gone. A broadcast never waits long for its pictures. */
export async function nyalakanLomba({ q, layar, muatSeni, pemanasan, mulai }: OpsiNyalakan): Promise<void> {
  const awal = performance.now();
  let menunggu = true;
  layar?.tampil();
  layar?.progres(BILAH.awal);

  const seni = muatSeni(({ rasio }) => menunggu && layar?.progres(BILAH.awal + BILAH.aset * rasio));
  // Until late pictures are there the race runs on drawn art.
  void seni.then(() => menunggu || pemanasan());
  const batasMs = 1000 * TUNGGU_MUAT_LOMBA;
  await Promise.race([Promise.all([seni, tungguHuruf(batasMs)]), tunggu(batasMs)]);
  menunggu = false;
  kosongkanCacheTeksLomba();
  layar?.progres(BILAH.pemanasan);
  mulai();

  await Promise.race([pemanasan(), tunggu(TUNGGU_PEMANASAN_MS)]);
  if (!layar) return;
  layar.progres(1);
  await tutupLayarMuat(layar, q, awal);
}
