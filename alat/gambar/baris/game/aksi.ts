// A picture for each action of a game: a badge in the team's colour, its shape the game's own, and on it what the
// action throws into the game.
import { DAFTAR_TIM, type Tim } from '../../../../sv-game/shared/tim';
import { sinar } from '../../bentuk/benda';
import { gelombang } from '../../bentuk/kendaraan';
import { gerobakPentol, karungPasir } from '../../bentuk/tokoh';
import { bayangan, gradasi, liat } from '../../cat';
import { type Baris, emoji, stiker, taruh } from '../../lapis';

/** An emoji by its code, or a drawing of 256 units; then an accent in the corner, and degrees to turn the first. */
type Isi = readonly [utama: string, aksen?: string, putar?: number];

export interface AksiGame {
  bingkai: string;
  maju: readonly [string, string];
  mundur: readonly [string, string];
  /** Per team, from the lowest tier up. */
  aksi: { maju: Record<string, Isi>; mundur: Record<string, Isi> };
  /** What likes, follows and shares do, where they have pictures of their own; the team's name is added to the kind. */
  gratis?: { nama: readonly [maju: string, mundur: string]; aksi: Record<string, Isi> };
  /** From this place in the list on a badge shines. */
  hebat: number;
  /** A white edge round the motif, for badges that are seen very small. */
  bertepi?: boolean;
}

const GAMBAR: Record<string, () => string> = {
  gelombang,
  karung: karungPasir,
  gerobak: gerobakPentol,
};

export function lencanaAksi(
  { bingkai, hebat, bertepi }: AksiGame,
  warna: readonly [string, string],
  [utama, aksen, putar = 0]: Isi,
  urut: number,
) {
  const bersinar = urut >= hebat;
  const gambar = GAMBAR[utama];
  const isi = gambar
    ? taruh(taruh(gambar(), { x: -128, y: -128 }), { x: 128, y: 130, skala: 0.66 })
    : emoji(utama, 172, { x: 128, y: 126, putar });
  return (
    `<g filter="${liat(13, '#14061f', 0.5)}"><path d="${bingkai}" fill="${bersinar ? gradasi(25, '#fff3a8', '#ffb01f') : '#fff8ea'}"/></g>` +
    taruh(taruh(`<path d="${bingkai}" fill="${gradasi(0, ...warna)}"/>`, { x: -128, y: -128 }), {
      x: 128,
      y: 128,
      skala: 0.88,
    }) +
    (bersinar ? sinar(94, 14, '#fffbe0', { x: 128, y: 128 }, 0.75) : '') +
    taruh(bertepi ? stiker(isi, [6, '#fff']) : isi, { saring: bayangan(5, 4, 0.4) }) +
    (aksen ? emoji(aksen, 92, { x: 196, y: 196, saring: bayangan(3, 3, 0.45) }) : '')
  );
}

const hati = (game: AksiGame) => lencanaAksi(game, ['#ffb8c8', '#f0507a'], ['2764-fe0f'], -1);

/** A badge in a folder of the control app. */
export const gambarAksi = (folder: string, nama: string, isi: string): Baris => ({
  path: `sv-ui/sv-games/${folder}/${nama}.webp`,
  size: [192, 192],
  kotak: [256, 256],
  layers: [isi],
});

const perKind = (game: AksiGame, tim: Tim) =>
  Object.entries(game.aksi[tim]).map(([kind, isi], urut) => [kind, lencanaAksi(game, game[tim], isi, urut)] as const);

/** What the control app shows of the game's actions. */
export function lencanaGame(id: string, game: AksiGame): Baris[] {
  const { nama, aksi } = game.gratis ?? { nama: [], aksi: {} };
  const gratis = DAFTAR_TIM.flatMap((tim, i) =>
    Object.entries(aksi).map(([kind, isi]) => [`${kind}${nama[i]}`, lencanaAksi(game, game[tim], isi, -1)] as const),
  );
  const semua = [...DAFTAR_TIM.flatMap((tim) => perKind(game, tim)), ...gratis, ['like', hati(game)] as const];
  return semua.map(([kind, isi]) => gambarAksi(`${id}-aksi`, kind, isi));
}

/** The same badges for the page of a river game, in the colours that the teams have there. */
export function lencanaHalaman(id: string, aksi: AksiGame): Baris[] {
  const game: AksiGame = { ...aksi, maju: ['#ffc46a', '#ff7a1a'], mundur: ['#8fd0ff', '#1f6fe0'] };
  const semua = [...DAFTAR_TIM.flatMap((tim) => perKind(game, tim)), ['like', hati(game)] as const];
  return semua.map(([kind, isi]) => ({ ...gambarAksi(id, kind, isi), path: `sv-game/${id}/aksi/${kind}.webp` }));
}
