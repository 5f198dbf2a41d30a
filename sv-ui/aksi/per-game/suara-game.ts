/*
 * Works out which sound settings count in a game and edits them. Reading starts from the account's
 * document and lays the game's part over it, and without such a part the account's document is
 * returned as it is. Merged results are remembered per part, so callers get the same object until
 * something that went into it changes. Editing goes to the whole document or to one existing part.
 */
import { adalahRekam } from '../../../sv-game/shared/bersih/saring';
import { samaDangkal } from '../../inti/dasar/banding';
import { ubahDok } from '../../inti/dokumen';
import { entriGameDok } from '../../inti/dokumen/dok-game';
import { ambilKeadaan } from '../../inti/toko';
import type { BagianSuara, DokSuara, KeadaanAplikasi } from '../../inti/toko/keadaan';
import { setelanTtsBawaan } from '../suara/bicara';

type AdaDok = Pick<KeadaanAplikasi, 'docs'>;
type Suara = Record<string, unknown>;

/** A game's own part of the sound document. */
export const dokSuaraGame = ({ docs }: AdaDok, game: string): BagianSuara | null =>
  entriGameDok(docs.suara?.data, game);

/**
 * A missing or non-finite volume counts as 100, so { id: 'a' } and { id: 'a', vol: 100 } are
 * equally loud.
 */
const volume = ({ vol }: Suara): number => (typeof vol === 'number' && Number.isFinite(vol) ? vol : 100);

/**
 * Entries that are no records or lack an id are dropped, and of two with the same id the first
 * wins. The map keeps the order of the list.
 */
function menurutId(daftar: Suara[] | undefined): Map<unknown, Suara> {
  const peta = new Map<unknown, Suara>();
  for (const suara of Array.isArray(daftar) ? daftar : []) {
    if (adalahRekam(suara) && suara.id && !peta.has(suara.id)) peta.set(suara.id, suara);
  }
  return peta;
}

/** The account's sounds with the game's volume and switch, then the game's own. */
function gabungSuaraGame(akun: Suara[] | undefined, game: Suara[] | undefined): Suara[] {
  const semua = menurutId(akun);
  for (const [id, milik] of menurutId(game)) {
    const asli = semua.get(id);
    // A sound that only the game has goes to the end. For a shared one the game decides just
    // volume and switch, and the account's object is kept when neither differs.
    if (!asli) semua.set(id, milik);
    else if (milik.on !== undefined) semua.set(id, { ...asli, vol: volume(milik), on: milik.on });
    else if (volume(milik) !== volume(asli)) semua.set(id, { ...asli, vol: volume(milik) });
  }
  return [...semua.values()];
}

const SUARA_KOSONG: BagianSuara = {};
const gabungan = new WeakMap<BagianSuara, { dasar: unknown[]; hasil: BagianSuara }>();

/** The sound settings that apply to a game. */
export function dokSuaraUntukGame(keadaan: AdaDok, game: string): BagianSuara {
  const akun = keadaan.docs.suara?.data ?? SUARA_KOSONG;
  const milik = dokSuaraGame(keadaan, game);
  if (!milik) return akun;
  const { v, sounds, tts, komentar, aktif } = akun;
  // Every account field that goes into the result must be listed here, or a change of it would
  // return the remembered result. An edit of another game's part leaves these values alone, so it
  // costs no new merge.
  const dasar = [v, sounds, tts, komentar, aktif];
  const lama = gabungan.get(milik);
  if (lama && samaDangkal(lama.dasar, dasar)) return lama.hasil;
  const hasil: BagianSuara = {
    ...milik,
    v,
    sounds: gabungSuaraGame(sounds, milik.sounds),
    tts: milik.tts ?? tts ?? setelanTtsBawaan,
    komentar: milik.komentar ?? komentar,
    aktif: milik.aktif ?? aktif,
  };
  gabungan.set(milik, { dasar, hasil });
  return hasil;
}

/** Edits the sound document, or only a game's own part of it. Nothing happens for a game without one. */
export function ubahSuaraGame(game: string | null, ubah: (bagian: BagianSuara) => BagianSuara): void {
  // With no game, the callback gets the entire document, including games, and has to return all of
  // it.
  if (!game) ubahDok('suara', (data) => ubah(data) as DokSuara);
  else if (dokSuaraGame(ambilKeadaan(), game)) {
    ubahDok('suara', (data) => ({ ...data, games: { ...data.games, [game]: ubah(data.games?.[game] ?? {}) } }));
  }
}
