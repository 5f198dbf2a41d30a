import type { InputGame } from '../../runtime/input';
import { kanvasKeBlob, rekamKanvas, simpanBerkas } from '../../runtime/kanvas/simpan';
import type { KirimAksi } from '../sambungkan';
import type { Tanjakan3d } from './game';

type Naskah<T extends unknown[]> = readonly (readonly [detik: number, ...isi: T])[];

const GIFT: Naskah<[kind: string, n: number]> = [
  [0.2, 'buldoserKawan', 1],
  [0.4, 'trukLawan', 2],
  [1.6, 'sapi', 3],
  [3.2, 'roket', 8],
  [4.4, 'jet', 1],
  [5.6, 'gokartKawan', 2],
  [6.4, 'badai', 1],
  [7.6, 'tnt', 1],
  [8.8, 'buldoserLawan', 1],
  [9.2, 'nitro', 1],
  [10.2, 'perisai', 1],
  [10.6, 'mobil', 2],
];
const PENONTON = ['Ayu Lestari', 'Bang Jago', 'Citra', 'Dimas P', 'Eka Ceria', 'Fajar88', 'Gita', 'Mas Heru'];
const FOTO: Naskah<[nama: string]> = [
  [2.8, 'adu-dorong'],
  [5.2, 'roket-terbang'],
  [7, 'badai'],
  [8.6, 'ledakan'],
];
const LAMA = 12.6;
const LAMA_VIDEO = 12.5;

export interface OpsiDemo {
  game: Tanjakan3d;
  input: InputGame;
  kirim: KirimAksi;
  /** Saves stills, and a film unless `video` is off, below the folder `awalan`. */
  rekam?: boolean;
  video?: boolean;
  awalan?: string;
}

declare global {
  var __demoSelesai: unknown[] | undefined;
}

const tunggu = (detik: number) => new Promise((jadi) => setTimeout(jadi, 1000 * detik));

/** The car in the middle of its climb, with the countdown over at the next step. */
function mulaiMendaki({ car, track, S }: Tanjakan3d) {
  if (!car || !track) return;
  const x = 170;
  Object.assign(car, { x, y: track.h(x) + 1.4, a: Math.atan(track.dh(x)), vx: 12 });
  S.faseT = 3;
}

/** Plays a fixed script of gifts, and hands back the answers to what it saved. */
export async function jalankanDemo(opsi: OpsiDemo): Promise<unknown[]> {
  const { game, input, kirim, rekam = false, video = true, awalan = 'tanjakan' } = opsi;
  const kanvas = game.G.rend.renderer.domElement;
  await tunggu(0.6);
  mulaiMendaki(game);
  input.auto = true;
  await tunggu(0.8);

  const mulai = performance.now();
  const simpanan: Promise<unknown>[] = [];
  const film = rekam && video ? rekamKanvas(kanvas, LAMA_VIDEO) : null;
  let gift = 0;
  let foto = 0;

  async function potret(nama: string) {
    const gambar = await kanvasKeBlob(kanvas, 'image/webp', 0.86);
    return gambar && simpanBerkas(`${awalan}/${nama}.webp`, gambar);
  }

  await new Promise<void>((selesai) => {
    requestAnimationFrame(function bingkai() {
      const s = (performance.now() - mulai) / 1000;
      for (; gift < GIFT.length && GIFT[gift][0] <= s; gift++) {
        const [, kind, n] = GIFT[gift];
        kirim(kind, n, PENONTON[gift % PENONTON.length]);
      }
      if (rekam && foto < FOTO.length && FOTO[foto][0] <= s) {
        const [, nama] = FOTO[foto++];
        // The canvas holds its picture only until the frame that drew it is over.
        game.G.setelahGambar.push(() => simpanan.push(potret(nama)));
      }
      if (s >= LAMA) selesai();
      else requestAnimationFrame(bingkai);
    });
  });
  if (film) simpanan.push(film.then((isi) => simpanBerkas(`${awalan}/pratinjau.webm`, isi)));
  const hasil = await Promise.all(simpanan);
  globalThis.__demoSelesai = hasil;
  return hasil;
}
