/*
 * Loads the public news and reduces each answer to checked fields before it enters the store.
 * `muatKabarPublik` asks for the new games and, on request, for the announcement; the cleaning
 * functions drop what is malformed. The id of the announcement that was closed lies in local
 * storage and is compared when the announcement arrives.
 */
import { adalahRekam, keRekam } from '../../../sv-game/shared/bersih/saring';
import { panggilApi } from '../../inti/api';
import { ubahKeadaan } from '../../inti/toko';
import type { GameBaru, Pengumuman } from '../../inti/toko/keadaan';
import { ASAL_SITUS_LAYANAN } from '../host/ponsel/tautan-boleh';

// What the service tells everybody: new games, and one announcement.

const POLA_KODE_GAME_BARU = /^[\w-]{1,40}$/;
/**
 * Applied after the cleaning, so rejected entries take up no place.
 */
const GAME_BARU_MAKS = 30;

/** Control characters become blanks. */
export const rapikanTeksKabar = (teks: unknown, maks: number): string =>
  String(teks ?? '')
    .replace(/[\u0000-\u001f\u007f]/g, ' ')
    .trim()
    .slice(0, maks);

const teks = (nilai: unknown): string => String(nilai ?? '');

// ---------------------------------------------------------------- new games

export function bersihkanGameBaru(jawaban: unknown, kini: number = Date.now()): GameBaru[] {
  const { items } = keRekam(jawaban);
  const daftar: unknown[] = Array.isArray(items) ? items : [];
  return daftar
    .flatMap((isi): GameBaru[] => {
      if (!adalahRekam(isi)) return [];
      const [kode, sampai] = [teks(isi.kode), teks(isi.sampai)];
      // An unreadable date parses to NaN, which is not greater than `kini`, so the game is
      // dropped. In `pengumumanBerlaku` the test is the other way round: an announcement without a
      // readable end does not expire.
      if (!POLA_KODE_GAME_BARU.test(kode) || !(Date.parse(sampai) > kini)) return [];
      return [{ kode, nama: rapikanTeksKabar(isi.nama, 60) || kode, dibuka: teks(isi.dibuka), sampai }];
    })
    .slice(0, GAME_BARU_MAKS);
}

// ---------------------------------------------------------------- the announcement

const JALUR_SITUS = /^\/(?!\/)[\w\-./?=&%#]*$/;

/** A path of our web site or any HTTPS address, as an absolute address; "" for anything else. */
export function bersihkanTautanPengumuman(masuk: unknown): string {
  const tautan = teks(masuk).trim();
  // The pattern refuses a second slash at the start, which would name another host. `/game?x=1`
  // gets the site's origin in front; `//a.b/c` falls through and, having no scheme, ends as "".
  if (JALUR_SITUS.test(tautan)) return ASAL_SITUS_LAYANAN + tautan;
  if (!URL.canParse(tautan)) return '';
  const { protocol, username, password, href } = new URL(tautan);
  return protocol === 'https:' && !username && !password ? href : '';
}

/**
 * An id of `"7"` counts as 7, while a missing one becomes NaN and is refused. Title and text are
 * required; a bad link or picture only becomes "".
 */
export function bersihkanPengumuman(jawaban: unknown): Pengumuman | null {
  const isi = keRekam(keRekam(jawaban).pengumuman);
  const id = Number(isi.id);
  const [judul, uraian] = [rapikanTeksKabar(isi.judul, 80), rapikanTeksKabar(isi.isi, 400)];
  if (!Number.isInteger(id) || id < 1 || !judul || !uraian) return null;
  return {
    id,
    judul,
    isi: uraian,
    tautan: bersihkanTautanPengumuman(isi.tautan),
    gambar: bersihkanTautanPengumuman(isi.gambar),
    app: isi.app !== false,
    sampai: teks(isi.sampai),
  };
}

/** Whether the announcement may show, given the id of the one that the streamer closed. */
export const pengumumanBerlaku = (
  pengumuman: Pengumuman | null,
  ditutup: number,
  kini: number = Date.now(),
): pengumuman is Pengumuman =>
  pengumuman?.app === true && pengumuman.id !== ditutup && !(Date.parse(pengumuman.sampai) <= kini);

/**
 * Holds a single id, so closing another announcement replaces the earlier one.
 */
const KUNCI_PENGUMUMAN_DITUTUP = 'sv-pengumuman-tutup';
type Penyimpanan = Pick<Storage, 'getItem' | 'setItem'>;

/** Local storage, or a stand-in without memory where the browser forbids it. */
export function penyimpananLokalAman(): Penyimpanan {
  // Reading the `localStorage` property can itself throw, so the access sits inside the try.
  try {
    return localStorage;
  } catch {
    return { getItem: () => null, setItem() {} };
  }
}

export function bacaPengumumanDitutup(penyimpanan: Penyimpanan): number {
  try {
    // Nothing stored, or text that is no number, gives 0, which matches no announcement because
    // valid ids start at 1.
    return Number(penyimpanan.getItem(KUNCI_PENGUMUMAN_DITUTUP)) || 0;
  } catch {
    return 0;
  }
}

export function tutupPengumuman(penyimpanan: Penyimpanan, id: number): void {
  try {
    penyimpanan.setItem(KUNCI_PENGUMUMAN_DITUTUP, String(id));
  } catch {}
}

// ---------------------------------------------------------------- loading

/** What a failed request would have brought stays as it was. */
const ambilPublik = (jalur: string, terima: (jawaban: unknown) => void): Promise<void> =>
  panggilApi(`/v1/publik/${jalur}`, { auth: false }).then(terima, () => {});

/**
 * The second request starts only after the first has ended, whether or not that one succeeded.
 */
export async function muatKabarPublik({ pengumuman = false } = {}): Promise<void> {
  await ambilPublik('game-baru', (jawaban) => ubahKeadaan({ gameBaru: bersihkanGameBaru(jawaban) }));
  if (!pengumuman) return;
  await ambilPublik('pengumuman', (jawaban) => {
    const isi = bersihkanPengumuman(jawaban);
    // The closed id is read when the answer is there, so a closing made during the request still
    // counts.
    const berlaku = pengumumanBerlaku(isi, bacaPengumumanDitutup(penyimpananLokalAman()));
    // An answer with nothing valid clears the previous announcement, unlike a failed request.
    ubahKeadaan({ pengumumanKabar: berlaku ? isi : null });
  });
}
