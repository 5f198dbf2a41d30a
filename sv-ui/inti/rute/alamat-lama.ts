import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { ambilGameAktif, cekIdGameLive } from '../katalog/game-aktif';
import type { KeadaanAplikasi } from '../toko/keadaan';
import { POLA_ID_GAME, pecahHash } from './hash';

// Desktop addresses of older versions, and where they lead today.

/** Old names of a game's pages. */
const HALAMAN_GAME_LAMA: Readonly<Record<string, string>> = {
  ringkasan: 'beranda',
  sasaran: 'perangkat',
  tampilan: 'overlay',
};

/** Pages that once were the account's and now belong to a game. */
const HALAMAN_GLOBAL_LAMA: Readonly<Record<string, string>> = {
  suara: 'suara',
  tangga: 'tangga',
  donasi: 'donasi',
  riwayat: 'riwayat',
  statistik: 'statistik',
  ruang: 'ruang',
  aksi: 'aksi',
  tampilan: 'overlay',
  beranda: 'beranda',
  peta: 'beranda',
};

const RUTE_TAMBAH_GAME = '#/tambah-game';

/** What rewriting an old address has to know. */
export interface KonteksRute {
  /** The current game. */
  cur: string;
  /** The game of the running live, else "". */
  live: string;
  hasGame?: (id: string) => boolean;
  /** The game of an action, else "". */
  actionScope?: (id: string) => string;
  /** The game of a live of the history, else "". */
  sessionGame?: (id: string) => string;
}

const idGame = (id: string | undefined, cadangan: string): string => (id && POLA_ID_GAME.test(id) ? id : cadangan);

const gabung = (sisa: string[]): string => sisa.map((bagian) => `/${bagian}`).join('');

function ubahRuteGlobal(halaman: string, sisa: string[], konteks: KonteksRute): string {
  const cur = idGame(konteks.cur, 'royale');
  const [pertama = ''] = sisa;
  const milikGame = (game: string, tujuan: string, ekor: string[] = []) => `#/game/${game}/${tujuan}${gabung(ekor)}`;
  switch (halaman) {
    case 'koneksi':
      return `#/akun/perangkat${gabung(sisa)}`;
    case 'akun':
      return pertama === 'bantuan' ? '#/akun/bantuan' : '#/akun/aplikasi';
    case 'kontrol':
      return '#/akun/kontrol';
    case 'katalog':
      return RUTE_TAMBAH_GAME;
    case 'simulator':
      return milikGame(cur, 'aksi/coba');
    case 'ruang':
      return milikGame(idGame(konteks.live, cur), 'ruang');
    case 'aksi': {
      const baru = /^baru-(.+)$/.exec(pertama)?.[1];
      const game = baru && POLA_ID_GAME.test(baru) && (konteks.hasGame?.(baru) ?? true) ? baru : '';
      return milikGame(game || idGame(konteks.actionScope?.(pertama), cur), 'aksi', sisa);
    }
    case 'riwayat':
      return milikGame(idGame(konteks.sessionGame?.(pertama), cur), 'riwayat', sisa);
    case 'suara':
    case 'tampilan':
      return milikGame(cur, HALAMAN_GLOBAL_LAMA[halaman], sisa);
    default:
      return milikGame(cur, ambilMilik(HALAMAN_GLOBAL_LAMA, halaman) ?? 'beranda');
  }
}

/** Today's address for one that older versions used; "" when it needs no change. */
export function ubahRuteDesktopLama(hash: string, konteks: KonteksRute): string {
  const [scope = 'g', a, b, ...sisa] = pecahHash(hash);
  if (scope === 'game') {
    if (!a) return `#/game/${idGame(konteks.cur, 'royale')}/beranda`;
    if (!b) return `#/game/${a}/beranda`;
    const baru = ambilMilik(HALAMAN_GAME_LAMA, b);
    return baru ? `#/game/${a}/${baru}${gabung(sisa)}` : '';
  }
  if (scope !== 'g') return '';
  return ubahRuteGlobal(a ?? 'beranda', b ? [b, ...sisa] : [], konteks);
}

export function konteksRute(keadaan: KeadaanAplikasi): KonteksRute {
  const { live, docs, sessionRows } = keadaan;
  const hasGame = (id: string) => cekIdGameLive(keadaan, id);
  const bilaDikenal = (id: string | undefined) => (id && hasGame(id) ? id : '');
  return {
    cur: ambilGameAktif(keadaan),
    live: live.on ? live.game : '',
    hasGame,
    actionScope(id) {
      const scope = docs.aksi?.data?.actions?.find((aksi) => aksi?.id === id)?.scope;
      return scope === 'global' ? '' : bilaDikenal(scope);
    },
    sessionGame(id) {
      const { game_id, game_code } = sessionRows?.find((baris) => baris.id === id) ?? {};
      return bilaDikenal(game_id || (game_code === 'luar' ? '' : game_code));
    },
  };
}
