import { adalahRekam, ambilMilik } from '../../../sv-game/shared/bersih/saring';
import type { PesanKontrolMasuk } from '../../../sv-game/shared/live/pesan';
import { POLA_ID_GAME } from '../../inti/rute';
import type { JendelaServer, KeadaanAplikasi } from '../../inti/toko/keadaan';

export const teksJendelaLuar = 'Jendela game tersambung (dibuka di luar aplikasi ini)';
export const teksMemuatJendela = 'Memuat jendela game…';
const teksTungguJendela =
  'Menunggu jendela game tersambung. Bila jendelanya kosong atau galat, tekan Buka jendela game lagi.';

export const teksGagalJendela = (galat: string): string =>
  galat === 'lambat'
    ? 'Jendela game lama sekali dimuat. Periksa internet, lalu tekan Buka jendela game lagi.'
    : 'Halaman game gagal dimuat. Periksa internet, lalu tekan Buka jendela game lagi.';

const bulatkan = (nilai: unknown): number => Math.max(0, Math.floor(Number(nilai)) || 0);

/** The service's count of connected game windows, from a `jendela_game` message. */
export function bacaJendelaServer({ count, game, dunia }: PesanKontrolMasuk<'jendela_game'>): JendelaServer {
  const isi = adalahRekam(game)
    ? Object.entries(game)
        .map(([id, n]) => [id, bulatkan(n)] as const)
        .filter(([id, n]) => POLA_ID_GAME.test(id) && n > 0)
    : null;
  return {
    count: bulatkan(count),
    game: isi && Object.fromEntries(isi),
    dunia: typeof dunia === 'string' && POLA_ID_GAME.test(dunia) ? dunia : null,
  };
}

export interface StatusJendelaGame {
  /** The window of this game is ready, or the service sees one. */
  ok: boolean;
  /** Any game window is open. */
  terbuka: boolean;
  /** The open window shows this game. */
  ini: boolean;
  memuat: boolean;
  galat: string;
  /** The service sees a window of this game that was opened outside the app. */
  luar: boolean;
  tersambung: boolean;
  /** This game's window is open but has not reached the service. */
  tunggu: boolean;
  layar: '' | 'tegak' | 'datar';
  kualitas: string;
  note: string;
}

/** What the app and the service know about the window of one game, with a short text for the streamer. */
export function statusJendelaGame(
  { jendelaGame, jendelaServer }: Pick<KeadaanAplikasi, 'jendelaGame' | 'jendelaServer'>,
  game: string,
): StatusJendelaGame {
  const terbuka = jendelaGame?.terbuka === true;
  const ini = terbuka && jendelaGame.game === game;
  const memuat = terbuka && jendelaGame.memuat === true;
  const galat = terbuka && !memuat && jendelaGame.galat ? String(jendelaGame.galat) : '';
  const daftar = jendelaServer?.game;
  const tersambung = Boolean(daftar && ambilMilik(daftar, game));
  const luar = tersambung && !ini;
  const tunggu = ini && jendelaGame.memuat === undefined && Boolean(daftar) && !tersambung;
  const ok = (ini && !memuat && !galat && !tunggu) || tersambung;
  const layar = !ini ? '' : jendelaGame.layar === 'tegak' ? 'tegak' : 'datar';

  function note(): string {
    if (ini && ok) return `${layar === 'tegak' ? 'Tegak 9:16' : 'Mendatar 16:9'} · tangkap di OBS / TikTok LIVE Studio`;
    if (luar) return teksJendelaLuar;
    if (ini && memuat) return teksMemuatJendela;
    if (ini && galat) return teksGagalJendela(galat);
    if (tunggu) return teksTungguJendela;
    return 'Buka jendela game, lalu tangkap jendelanya (Window Capture)';
  }

  return {
    ok,
    terbuka,
    ini,
    memuat,
    galat,
    luar,
    tersambung,
    tunggu,
    layar,
    kualitas: ini ? (jendelaGame.kualitas ?? '') : '',
    note: note(),
  };
}
