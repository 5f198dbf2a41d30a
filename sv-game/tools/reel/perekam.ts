// Takes over a portrait canvas game and plays its scripted scenes offline, into stills and preview videos.
import { type HasilSimpan, simpanBerkas } from '../../runtime/kanvas/simpan';
import type { LoopGame } from '../../runtime/loop';
import { buatKuas, type Kanvas, type SimpanKe, simpanKanvas } from '../bersama/kanvas';
import { DETIK_BINGKAI, FPS, type Jadwal, jumlahBingkai, mainkanJadwal } from '../bersama/naskah';
import { buatPerekamWebm } from '../webm/perekam';
import { buatGambarDatar, type GayaDatar, type Sorot } from './datar';
import { buatPenyambung } from './sambung';

/**
 * The recorder puts its own function in place of `kirim` during a preview, to note which gift went
 * at which frame. `never[]` lets games fit whose `kirim` takes different further arguments.
 */
interface GameDirekam {
  kirim(kind: string, ...lain: never[]): boolean;
  render(): void;
}

/** What drives a game during one run. */
export interface Sutradara {
  /** Moves game time on and draws. */
  maju(detik: number): void;
  /** Leaves the game as if nothing had been played. */
  pulihkan(): void;
}

/**
 * `siap` runs at once and its result is ignored. The times in `jadwal` count from the end of the
 * set-up in a still, but from the first recorded frame in a reel, so there a job at 0 comes after
 * the `awal` unseen seconds.
 */
interface Adegan<S> {
  siap(sutradara: S): unknown;
  jadwal?: readonly (readonly [detik: number, kerja: (sutradara: S) => unknown])[];
}

/** The still is taken `t` and then `t2` seconds after the set-up; `jadwal` plays during the first of them. */
export interface MomenMedia<S> extends Adegan<S> {
  nama: string;
  t: number;
  t2?: number;
  sorot?: Sorot;
  /** False: it has no composition, only a raw frame. */
  app?: boolean;
}

/** `awal` seconds pass unseen, `dur` are recorded. */
export interface AdeganReel<S> extends Adegan<S> {
  awal: number;
  dur: number;
}

export interface ResepPerekam<Game, S> {
  id: string;
  gaya: GayaDatar;
  /** Undefined leaves a kind out. */
  ikon(kind: string): Kanvas | undefined | Promise<Kanvas>;
  /** The icons are made anew for every run. */
  ikonSegar?: boolean;
  buatSutradara(game: Game): S;
  momen: readonly MomenMedia<S>[];
  reel: readonly AdeganReel<S>[];
}

interface OpsiRekam<Game> {
  game: Game;
  kanvas: Kanvas;
  loop: Pick<LoopGame, 'start' | 'stop'>;
  folder?: string;
  simpanKe?: SimpanKe;
}

const TOLERANSI = 1e-6;

/** An icon swells within three frames of its gift, and settles over most of a second. */
const nyalaSetelah = (bingkai: number) => (bingkai < 3 ? (bingkai + 1) / 4 : Math.exp((3 - bingkai) / 21));

/**
 * Takes the strongest glow for each kind, so a second gift never dims the first. For a gift at
 * frame 10 the glow is 0.25 at frame 10, 0.75 at 12, 1 at 13 and about 0.37 at 34. A kind that was
 * not sent has no entry.
 */
function hitungSorot(kiriman: readonly (readonly [kind: string, bingkai: number])[], kini: number): Sorot {
  const sorot: Record<string, number> = {};
  for (const [kind, bingkai] of kiriman) sorot[kind] = Math.max(sorot[kind] ?? 0, nyalaSetelah(kini - bingkai));
  return sorot;
}

/**
 * Sets the scene before any job can run, then gives the function that is called with the scene's
 * time in seconds. `siap` is not awaited, so it must finish its work synchronously.
 */
function mulaiAdegan<S>({ siap, jadwal = [] }: Adegan<S>, sutradara: S) {
  siap(sutradara);
  const terikat: Jadwal = jadwal.map(([detik, kerja]) => [detik, () => kerja(sutradara)]);
  return mainkanJadwal(terikat, TOLERANSI);
}

function buatFilm(lebar: number, tinggi: number, bitrate: number) {
  return { ctx: buatKuas(lebar, tinggi), webm: buatPerekamWebm({ lebar, tinggi, bitrate, fps: FPS }) };
}

/**
 * The one `ikon` map is shared with `gambarDatar`, which is why runs fill and clear it but never
 * replace it.
 */
export function buatPerekam<Game extends GameDirekam, S extends Sutradara>(resep: ResepPerekam<Game, S>) {
  const ikon = new Map<string, Kanvas>();
  const gambarDatar = buatGambarDatar(resep.gaya, ikon);

  // Icons are awaited while the game's own loop still runs, so one that fails to load leaves the
  // game untouched. Only then is the loop stopped, and `finally` cleans the game before the loop
  // starts again, even when a scene throws.
  async function ambilAlih({ game, loop }: OpsiRekam<Game>, kerja: (sutradara: S) => Promise<void>) {
    if (resep.ikonSegar) ikon.clear();
    for (const kind of resep.gaya.tim.flatMap(({ kinds }) => kinds)) {
      const gambar = ikon.get(kind) ?? (await resep.ikon(kind));
      if (gambar) ikon.set(kind, gambar);
    }
    const sutradara = resep.buatSutradara(game);
    loop.stop();
    try {
      await kerja(sutradara);
    } finally {
      sutradara.pulihkan();
      loop.start();
    }
  }

  /** `mentah` also saves the game's own frames; `hanya` names the moments to take. */
  async function fotoMedia(opsi: OpsiRekam<Game> & { mentah?: boolean; hanya?: readonly string[] | null }) {
    const { game, kanvas, folder = resep.id, simpanKe, mentah, hanya } = opsi;
    const ctx = buatKuas(1600, 900);
    const hasil: HasilSimpan[] = [];
    await ambilAlih(opsi, async (sutradara) => {
      for (const momen of resep.momen) {
        const { nama, t, t2 = 0, sorot, app = true, jadwal } = momen;
        // A moment with `app: false` gives nothing unless `mentah` is set, so it is not even
        // played.
        if ((hanya && !hanya.includes(nama)) || !(app || mentah)) continue;
        const jalankan = mulaiAdegan(momen, sutradara);
        // With a schedule, time goes frame by frame and jobs run before the step that follows
        // them; without one, a single call covers `t`.
        if (jadwal) {
          for (let i = 0; i < jumlahBingkai(t); i++) {
            jalankan(i / FPS);
            sutradara.maju(DETIK_BINGKAI);
          }
          // The loop ends one frame short of `t`. A job due exactly at `t`, such as one at 2.6 in
          // a moment of 2.6 seconds, gets its turn here, before `t2` begins.
          jalankan(t);
        } else sutradara.maju(t);
        if (t2) sutradara.maju(t2);
        // A job run at `t` may have changed the game since it was last drawn, and with `t2` at 0
        // nothing else would show that.
        game.render();
        if (app) {
          ctx.clearRect(0, 0, 1600, 900);
          gambarDatar(ctx, kanvas, 1600, 900, t + t2, sorot);
          hasil.push(await simpanKanvas(`${folder}/${nama}.webp`, ctx.canvas, 0.86, simpanKe));
        }
        if (mentah) hasil.push(await simpanKanvas(`${resep.id}-mentah/${nama}.webp`, kanvas, 0.92, simpanKe));
      }
    });
    return hasil;
  }

  // Plays the reel once and feeds both films from the same joined frames, so they match frame for
  // frame.
  async function rekamPratinjau(opsi: OpsiRekam<Game> & { bitTegak?: number; bitDatar?: number }) {
    const { game, kanvas, folder = resep.id, simpanKe = simpanBerkas } = opsi;
    const tegak = buatFilm(720, 1280, opsi.bitTegak ?? 1_550_000);
    const datar = buatFilm(1280, 720, opsi.bitDatar ?? 1_300_000);
    const penyambung = buatPenyambung(kanvas.width, kanvas.height);
    const kiriman: [kind: string, bingkai: number][] = [];
    let bingkai = 0;

    async function rekamAdegan(adegan: AdeganReel<S>, sutradara: S) {
      // Emptied in place, because the replaced `kirim` pushes into this same array. Gifts sent
      // during the set-up or the unseen seconds carry the number of the scene's first recorded
      // frame, as `bingkai` stands still until then.
      kiriman.length = 0;
      const jalankan = mulaiAdegan(adegan, sutradara);
      sutradara.maju(adegan.awal);
      for (let i = 0; i < jumlahBingkai(adegan.dur); i++, bingkai++) {
        jalankan(i / FPS);
        // The first frame shows the game just as `awal` and a job at 0 left it, so it is drawn
        // without moving time.
        if (i > 0) sutradara.maju(DETIK_BINGKAI);
        else game.render();
        const gambar = penyambung.bingkai(kanvas, i);
        tegak.ctx.drawImage(gambar, 0, 0, 720, 1280);
        gambarDatar(datar.ctx, gambar, 1280, 720, bingkai / FPS, hitungSorot(kiriman, bingkai));
        for (const { ctx, webm } of [tegak, datar]) await webm.tambah(ctx.canvas);
      }
      penyambung.akhiriAdegan();
    }

    await ambilAlih(opsi, async (sutradara) => {
      const { kirim } = game;
      // The original is called without its object, so it must not rely on `this`. It is put back
      // before `ambilAlih` restores the game.
      game.kirim = (kind, ...lain) => {
        kiriman.push([kind, bingkai]);
        return kirim(kind, ...lain);
      };
      try {
        for (const adegan of resep.reel) await rekamAdegan(adegan, sutradara);
      } finally {
        game.kirim = kirim;
      }
    });
    const berkas = [await tegak.webm.selesai(), await datar.webm.selesai()];
    return [
      await simpanKe(`${folder}/pratinjau.webm`, berkas[0]),
      await simpanKe(`${folder}/pratinjau-datar.webm`, berkas[1]),
      { bingkai, detik: bingkai / FPS },
    ];
  }

  return { gambarDatar, fotoMedia, rekamPratinjau };
}
