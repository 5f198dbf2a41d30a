import {
  ambilElemen,
  bacaHalaman,
  buatLoopHalaman,
  buatPenahan,
  type Halaman,
  type InfoHalaman,
  ikutiUkuran,
  jalankanHalaman,
  type LoopHalaman,
  type OperasiGame,
  pasangSuaraHalaman,
  tungguHuruf,
} from '../../../runtime/halaman';
import { tutupLayarMuat } from '../../../runtime/hud/layar-muat';
import type { OpsiMuat } from '../../../runtime/kanvas/sprite/pemuat';
import { LANGKAH_PER_DETIK } from '../../../shared/lomba';
import { tunggu } from '../../../shared/tunggu';
import type { MesinSuaraLomba } from '../suara';
import { MAKS_LANGKAH_LOMBA, TUNGGU_MUAT_LOMBA } from '../tetapan';
import type { DasarGameLomba } from './dasar-game';
import type { LayarMuatLomba } from './layar-muat';

// A race's page in either play mode: the mode builds its game with `siapkanLomba` and plays it with `mainkanLomba`.

/** The phone app's live game cannot be turned into a page that is stepped by hand either. */
export function bacaHalamanLomba(id: string, judul: string, kelas: string): InfoHalaman {
  const info = bacaHalaman(id, { judul, kelas });
  return info.alatBoleh ? info : { ...info, langkah: false, main: !info.pratinjau && !info.uji };
}

/** The rules until the streamer's arrive. A demo's rounds are shorter, and the address may set those of any trial. */
export function aturanAwalLomba<Aturan extends { durasi: number }>(
  { q, demo, uji, langkah }: InfoHalaman,
  bawaan: Aturan,
  durasiDemo: number,
): Aturan {
  const diminta = Number(q.get('durasi'));
  if ((demo || uji || langkah) && diminta > 0) return { ...bawaan, durasi: diminta };
  return demo ? { ...bawaan, durasi: durasiDemo } : bawaan;
}

/** The page's elements and sound, and what every game object is told. */
export function siapkanLomba<Suara extends MesinSuaraLomba>(
  info: InfoHalaman,
  buatSuara: (opsi: { musik: boolean }) => Suara,
) {
  const { q, pratinjau, langkah, alatBoleh } = info;
  const elemen = ambilElemen();
  const musik = !pratinjau && !langkah && q.get('musik') !== '0' && !(alatBoleh && q.has('foto'));
  const suara = info.bersuara ? buatSuara({ musik }) : null;
  return {
    elemen,
    suara,
    saklar: pasangSuaraHalaman(info, suara),
    opsiGame: {
      kanvas: elemen.kanvas,
      suara,
      demo: info.demo,
      kualitas: q.get('kualitas') ?? undefined,
      simpanWin: info.main,
    },
  };
}

/** The game's loop; `layar` is told the frame rate. */
export function buatLoopLomba(info: InfoHalaman, game: DasarGameLomba, layar: { fps: number }): LoopHalaman {
  const loop = buatLoopHalaman(info, {
    step: game.step,
    render: game.render,
    hz: LANGKAH_PER_DETIK,
    maxSteps: MAKS_LANGKAH_LOMBA,
    saatFps(fps) {
      layar.fps = fps;
    },
  });
  game.pasangLoop(loop);
  return loop;
}

/** A built game, and what its play mode adds to the page. */
export interface BahanHalamanLomba
  extends Omit<OperasiGame, 'penahan' | 'host'>,
    Pick<ReturnType<typeof siapkanLomba>, 'elemen' | 'suara' | 'saklar'> {
  /** The game object; `game` is what the service's commands reach of it. */
  lomba: DasarGameLomba & { inti: { tahanSiap(tahan: boolean): void } };
  muat: LayarMuatLomba;
  /** Loads the pictures of a quality and puts the art together, at the start and after each change. Never rejects. */
  muatSeni(opsi: OpsiMuat): Promise<unknown>;
  /** Empties the caches of text: a font has arrived. */
  bersihTeks(): void;
  /** The page is connected, and its round restored if there was one to restore. */
  saatTersambung(halaman: Halaman): void;
  /** The loop starts when the loading screen is gone, and not already under it. */
  loopMenunggu?: boolean;
}

/** The loading screen's bar: at the start, the loader's share, and while the caches are warmed. */
const BILAH = { awal: 0.05, aset: 0.8, pemanasan: 0.88 };
const TUNGGU_PEMANASAN_MS = 3000;

/** Restores the game, connects it and boots it; resolves when the loading screen is gone. */
export async function mainkanLomba(info: InfoHalaman, bahan: BahanHalamanLomba): Promise<void> {
  const { elemen, suara, saklar, lomba, muat, bersihTeks, saatTersambung, loopMenunggu, ...operasi } = bahan;
  const penahan = buatPenahan(lomba.inti.tahanSiap);
  let siap = false;

  const muatSeni = (onProgres?: OpsiMuat['onProgres']) =>
    bahan.muatSeni({ kualitas: lomba.preset.aset, audio: suara?.ctx, onProgres });

  function main() {
    suara?.musik(true);
    siap = true;
    bahan.loop.start();
  }

  // Before the phone app gets its hooks: it names its quality at once.
  lomba.onKualitas = () => muatSeni().then(lomba.pemanasan);
  ikutiUkuran(elemen.panggung, lomba.ukur);
  document.fonts.addEventListener('loadingdone', bersihTeks);

  const halaman = jalankanHalaman(info, {
    ...operasi,
    penahan,
    host: { setKualitas: lomba.setKualitas, setSuara: saklar.setSuara },
    pegangan: {
      ...operasi.pegangan,
      get siap() {
        return siap;
      },
    },
  });
  saatTersambung(halaman);

  const awal = performance.now();
  // Round 1 does not count down behind the loading screen.
  const lepas = halaman.pulihan ? undefined : penahan.tahan();
  // A round that goes on has no loading screen, and the loop waits for the pictures: it shows as it is drawn without.
  if (halaman.pulihan) lomba.render();
  else muat.tampil();
  muat.progres(BILAH.awal);

  // A broadcast never waits long for its pictures. Until late ones are there the race runs on drawn art.
  let menunggu = true;
  const seni = muatSeni(({ rasio }) => menunggu && muat.progres(BILAH.awal + BILAH.aset * rasio));
  void seni.then(() => menunggu || lomba.pemanasan());
  const batasMs = 1000 * TUNGGU_MUAT_LOMBA;
  await Promise.race([Promise.all([seni, tungguHuruf(batasMs)]), tunggu(batasMs)]);
  menunggu = false;
  bersihTeks();
  muat.progres(BILAH.pemanasan);
  if (!loopMenunggu) main();

  await Promise.race([lomba.pemanasan(), tunggu(TUNGGU_PEMANASAN_MS)]);
  muat.progres(1);
  function selesai() {
    lomba.render();
    return muat.selesai();
  }
  await tutupLayarMuat({ ...muat, selesai }, info.q, awal);
  lepas?.();
  if (loopMenunggu) main();
}
