/*
 * Cleans the overlay document, holds it in the app state as `look`, saves edits to it and answers
 * which look applies. A load passes through `baca`, so the state receives only a cleaned document,
 * and `pasang` writes the document and its save status back. Edits go in through `ubahOverlay` and
 * are saved after a delay of 500 ms. The remaining functions only read the state: they derive
 * overlay addresses from `me.overlayUrl`, and choose between the account's look and that of a
 * game.
 */
import { adalahRekam, ambilMilik, keRekam } from '../../../sv-game/shared/bersih/saring';
import { betulkanUrlLokal } from '../api';
import { ambilGameAktif } from '../katalog/game-aktif';
import { ambilKeadaan, ubahKeadaan } from '../toko';
import type { KeadaanAplikasi, TampilanDasar, TampilanOverlay, WidgetOverlay } from '../toko/keadaan';
import { buatSimpanan } from '../toko/simpanan';
import { kunciTemaOverlay } from './dasar';
import { bersihkanWidgetPanel } from './panel/panel-aksi';
import {
  bersihkanWidgetCombo,
  bersihkanWidgetGoal,
  bersihkanWidgetLeaderboard,
  bersihkanWidgetRaja,
  bersihkanWidgetTopDonasi,
  bersihkanWidgetWinLose,
} from './widget/peringkat';
import {
  bersihkanWidgetAlert,
  bersihkanWidgetHujan,
  bersihkanWidgetStatistik,
  bersihkanWidgetTerakhir,
  bersihkanWidgetTicker,
  CHAT_BAWAAN,
} from './widget/setelan';

export * from './dasar';

// ---------------------------------------------------------------- cleaning

function bersihkanWidget(nama: string, widget: WidgetOverlay): WidgetOverlay {
  switch (nama) {
    case 'chat':
      // Defaults come first so that stored fields win over them.
      return { ...CHAT_BAWAAN, ...widget };
    case 'alert':
      return bersihkanWidgetAlert(widget);
    case 'leaderboard':
      return bersihkanWidgetLeaderboard(widget);
    case 'goal':
      return bersihkanWidgetGoal(widget);
    case 'combo':
      return bersihkanWidgetCombo(widget);
    case 'guide':
      return bersihkanWidgetPanel(widget);
    case 'ticker':
      return bersihkanWidgetTicker(widget);
    case 'last':
      return bersihkanWidgetTerakhir(widget);
    case 'raja':
      return bersihkanWidgetRaja(widget);
    case 'topdonasi':
      return bersihkanWidgetTopDonasi(widget);
    case 'counter':
      return bersihkanWidgetStatistik(widget);
    case 'emoji':
      return bersihkanWidgetHujan(widget);
    default:
      // A widget with an unknown name keeps its fields; only its theme has been normalised by the
      // caller.
      return widget;
  }
}

function bersihkanSemuaWidget(widgets: Record<string, unknown>): Record<string, WidgetOverlay> {
  const hasil = Object.entries(widgets).map(([nama, isi]) => {
    // A value that is no record passes through unchanged, so `rusak: 3` stays 3.
    if (!adalahRekam(isi)) return [nama, isi];
    return [nama, bersihkanWidget(nama, { ...isi, theme: kunciTemaOverlay(isi.theme, '') })];
  });
  const bersih: Record<string, WidgetOverlay> = Object.fromEntries(hasil);
  // Handled outside the switch because this widget must exist even when the document has none; the
  // defaults below fill whatever the cleaning leaves out.
  const winlose = bersihkanWidgetWinLose(bersih.winlose);
  return { ...bersih, winlose: { on: false, theme: '', accent: '', font: '', size: 'sedang', ...winlose } };
}

/** A look (the account's or a game's) with every widget complete and in range; anything but a record stays as it is. */
export function bersihkanTampilan<T>(tampilan: T): T;
export function bersihkanTampilan(tampilan: unknown): unknown {
  if (!adalahRekam(tampilan)) return tampilan;
  const hasil: Record<string, unknown> = { ...tampilan };
  // A missing theme or missing widgets are not filled in. `tampilanOverlayGame` relies on that gap
  // to fall back to the account's part.
  if (tampilan.theme) {
    const theme = keRekam(tampilan.theme);
    hasil.theme = { ...theme, key: kunciTemaOverlay(theme.key, 'bara') };
  }
  if (tampilan.widgets) hasil.widgets = bersihkanSemuaWidget(keRekam(tampilan.widgets));
  return hasil;
}

/**
 * The result is built from named fields, so unknown fields at the top level are dropped, while
 * unknown widgets inside `widgets` survive.
 */
function bersihkanOverlay(dokumen: unknown): TampilanOverlay {
  const { theme, widgets, games, obs } = keRekam(dokumen);
  const { pisah, simulasi } = keRekam(obs);
  const milikGame = Object.entries(keRekam(games)).map(([game, isi]) => [game, bersihkanTampilan(isi)]);
  return {
    ...(bersihkanTampilan({ theme, widgets }) as TampilanDasar),
    games: Object.fromEntries(milikGame),
    obs: {
      pisah: Array.isArray(pisah) ? pisah.filter((isi) => typeof isi === 'string') : [],
      simulasi: simulasi !== false,
    },
  };
}

// ---------------------------------------------------------------- load, edit, save

const simpanan = buatSimpanan<TampilanOverlay>({
  jenis: 'overlay',
  jalur: '/v1/overlay',
  teksGagal: 'Overlay belum tersimpan',
  jeda: 500,
  // Besides cleaning, this copies the overlay address into `me`, because `look` does not keep it.
  // Without a loaded account nothing is written.
  baca(jawaban) {
    const { url } = keRekam(jawaban);
    if (typeof url === 'string' && url) {
      ubahKeadaan(({ me }) => (me ? { me: { ...me, overlayUrl: betulkanUrlLokal(url) } } : {}));
    }
    return bersihkanOverlay(jawaban);
  },
  tulis: (look) => look,
  ambil: () => ambilKeadaan().look,
  // A failed load takes precedence over the save status in `lookSave`, so both kinds of failure
  // show up in one field.
  pasang: ({ data, muat, simpan, error }) =>
    ubahKeadaan({ look: data ?? null, lookSave: muat === 'gagal' ? muat : simpan, lookError: error }),
});

/**
 * Returns what the state holds after the load, which can be a newer local change instead of the
 * service's answer.
 */
export async function muatOverlay(): Promise<TampilanOverlay | null> {
  await simpanan().muat();
  return ambilKeadaan().look;
}

/**
 * `games` is always present here, so mutators can index it. The copy is shallow: the theme, the
 * widgets and each game's look are shared with the original, so a mutator must build new ones and
 * not change them in place.
 */
type LookUbah = TampilanOverlay & { games: Record<string, TampilanDasar> };

/** Changes the overlay document: the mutator gets a copy and returns the new look, or nothing to leave it. */
export const ubahOverlay = (ubah: (look: LookUbah) => TampilanOverlay | undefined): void =>
  simpanan().ubah((look) => ubah({ ...look, games: look.games ?? {} }));

// ---------------------------------------------------------------- which look applies

/** The origin of the account's overlay page, "" while there is none. */
export function asalOverlay({ me }: Pick<KeadaanAplikasi, 'me'> = ambilKeadaan()): string {
  const url = me?.overlayUrl ?? '';
  return URL.canParse(url) ? new URL(url).origin : '';
}

/** The token in the address of an overlay page, "" without one. */
export const tokenDariUrlOverlay = (url = ''): string =>
  (URL.canParse(url) && new URL(url).searchParams.get('t')) || '';

/** Where a Roblox game's overlay is, for broadcasting software. */
export const alamatOverlayGame = (game: string, keadaan: Pick<KeadaanAplikasi, 'me'>): string =>
  `${asalOverlay(keadaan)}/game/?game=${game}&mode=hud&t=${encodeURIComponent(tokenDariUrlOverlay(keadaan.me?.overlayUrl))}`;

/** The account's settings have been copied into every game, so that each has its own. */
export const perGameAktif = ({ me }: Pick<KeadaanAplikasi, 'me'>): boolean => (me?.perGameV ?? 0) >= 1;

/**
 * During a live its own game decides, even when that is empty. Otherwise the active game counts
 * only once every game has its own settings.
 */
function gameOverlayAktif(keadaan: KeadaanAplikasi): string {
  if (keadaan.live.on) return keadaan.live.game || '';
  return perGameAktif(keadaan) ? ambilGameAktif(keadaan) : '';
}

/** The game's own look with the account's theme or widgets where it lacks them; null when the game has none. */
export function tampilanOverlayGame(look: TampilanOverlay, game: string): TampilanDasar | null {
  if (!game) return look;
  // Only the record's own keys count, so a game called "constructor" finds nothing.
  const milik = ambilMilik(look.games ?? {}, game);
  // The fallback is for the whole theme or the whole set of widgets. A game that stores only
  // `alert` in its widgets does not get the account's ticker.
  return milik ? { theme: milik.theme ?? look.theme, widgets: milik.widgets ?? look.widgets } : null;
}

export function ambilTampilanOverlay(keadaan: KeadaanAplikasi = ambilKeadaan()): TampilanDasar | null {
  const { look } = keadaan;
  // Null only while no look is loaded; a game without its own look gets the account's.
  return look && (tampilanOverlayGame(look, gameOverlayAktif(keadaan)) ?? look);
}
