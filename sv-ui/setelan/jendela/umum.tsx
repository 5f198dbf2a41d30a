/*
 * Supplies the window panel for a game that needs no special one. `JendelaGameUmum` finds the
 * definition by id, takes the preview pictures from a table built when the module loads, and
 * derives the step texts from the definition. A game without a definition renders nothing.
 */
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { ambilDefinisiGame, DEFINISI_GAME, type DefinisiGame } from '../../inti/model-game/definisi';
import { jalurAsetGame } from '../kartu';
import type { PropsGame } from '../rute/halaman';
import { judulJendela, type Layar } from './kendali';
import { PanelJendelaGame } from './panel';

/**
 * For 'pacu3' with ['tegak'] and 'duakubu' this gives { tegak:
 * './sv-games/pacu3/aturan/duakubu-tegak.webp' }. Without a list of layouts the result is an empty
 * object, and the panel shows empty frames.
 */
const latar = (game: string, semua: readonly Layar[] = [], nama = 'latar'): Partial<Record<Layar, string>> =>
  Object.fromEntries(semua.map((layar) => [layar, jalurAsetGame(game, `aturan/${nama}-${layar}.webp`)]));

/** A key that ends in "DK" is the game's two-camp mode. */
export const LATAR_JENDELA_GAME: Readonly<Record<string, Partial<Record<Layar, string>>>> = {
  ...Object.fromEntries(
    Object.values<DefinisiGame<unknown>>(DEFINISI_GAME).map((def) => [def.id, latar(def.id, def.latar)]),
  ),
  kualibelangaDK: latar('kualibelanga', ['tegak'], 'duakubu'),
  pacu3DK: latar('pacu3', ['tegak'], 'duakubu'),
};

/**
 * The three texts must keep the order of the panel's steps, which picks them by index. `awal`
 * replaces only the controls in the first text; the trim removes the leading space when both are
 * empty.
 */
export const susunLangkahPasangLive = (def: Pick<DefinisiGame, 'nama' | 'kendali'>, awal?: string, aksi?: string) => [
  `${awal || def.kendali} Jendela tetap jalan walau jendela lain yang dipilih.`.trim(),
  `Tambahkan Window Capture "${judulJendela(def.nama)}". Overlay lain ditambahkan seperti biasa.`,
  aksi || 'Gift, like, follow & share penonton langsung jadi aksi di game sesuai Aksi game.',
];

export function JendelaGameUmum({ game: { id } }: PropsGame) {
  const def = ambilDefinisiGame(id);
  if (!def) return null;
  return (
    <PanelJendelaGame gid={id} layar={ambilMilik(LATAR_JENDELA_GAME, id)} langkahInfo={susunLangkahPasangLive(def)} />
  );
}
