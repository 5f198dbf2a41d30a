import { buatElemen } from '../../runtime/elemen';
import { tungguHuruf } from '../../runtime/halaman';
import { tambah } from '../../runtime/hud/penulis';
import { DAFTAR_KIND_PENTOLDAKI, JUDUL_PENTOLDAKI } from '../../shared/pentoldaki';
import { dahulukanGambar } from '../../shared/suara/berkas';
import { tunggu } from '../../shared/tunggu';
import { type GamePentoldaki, GELOMBANG_KEDUA, gelombangPertama } from '../game';
import type { HudPentoldaki } from '../hud';
import { siapkanIkonPentoldaki } from '../ikon';
import {
  muatSeniPentoldaki,
  pramuatGambarHudPentoldaki,
  type StatusAsetPentoldaki,
  statusAsetPentoldaki,
} from '../seni';

declare global {
  /** True once the loading screen begins to leave. */
  var PD_SIAP: boolean | undefined;
  /** There once all sprites have been loaded. */
  var PD_ASET: StatusAsetPentoldaki | undefined;
}

/** A broadcast does not wait for a file that hangs. */
const BATAS_MS = { denganSeni: 9000, tanpaSeni: 1200, gambarHud: 5000 };
const BILAH_PENUH_MS = 250;

/** Puts up the loading screen; the result moves its bar, from 0 to 1. */
export function pasangLayarMuat(wadah: HTMLElement): (rasio: number) => void {
  const [awal, akhir] = JUDUL_PENTOLDAKI.split(' ');
  const layar = tambah(wadah, 'pd-muat', `<div class="judul">${awal} <span>${akhir}</span></div>`);
  const isi = tambah(layar, 'bilah pasti').appendChild(buatElemen('i', ''));
  return (rasio) => isi.style.setProperty('width', `${Math.round(8 + 88 * rasio)}%`);
}

interface RencanaMuat {
  game: GamePentoldaki;
  hud: HudPentoldaki;
  /** The sprites' quality; null leaves the game to its vector drawings. */
  kualitas: 'rendah' | 'sedang' | null;
  /** The screen leaves without showing its full bar. */
  segera: boolean;
  progres(rasio: number): void;
}

/** Loads what play begins with, lets the loading screen go, and loads the rest. The game runs all the while. */
export async function muatHalaman({ game, hud, kualitas, segera, progres }: RencanaMuat): Promise<void> {
  const batas = kualitas ? BATAS_MS.denganSeni : BATAS_MS.tanpaSeni;
  const semua = Promise.allSettled([
    kualitas &&
      muatSeniPentoldaki({ kualitas, grup: gelombangPertama(game.S.tema), onProgres: ({ rasio }) => progres(rasio) }),
    kualitas && pramuatGambarHudPentoldaki(BATAS_MS.gambarHud),
    // Some icons have letters in them.
    tungguHuruf(batas).then(() => siapkanIkonPentoldaki(DAFTAR_KIND_PENTOLDAKI)),
  ]);
  const termuat = Promise.race([semua, tunggu(batas)]);
  dahulukanGambar(termuat);
  await termuat;
  if (!segera) await tunggu(BILAH_PENUH_MS);
  hud.muatSelesai();
  globalThis.PD_SIAP = true;
  if (!kualitas) return;

  game.pakaiSeni(kualitas);
  hud.pasangSeniUi();
  await Promise.all([semua, muatSeniPentoldaki({ kualitas: game.G.seni || kualitas, grup: GELOMBANG_KEDUA })]);
  // On a slow line the HUD's sprites came only now.
  hud.pasangSeniUi();
  globalThis.PD_ASET = statusAsetPentoldaki();
}
