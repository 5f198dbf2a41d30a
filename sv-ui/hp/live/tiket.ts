import { keRekam } from '../../../sv-game/shared/bersih/saring';
import { GalatApi } from '../../inti/api';
import { muatUlangAkun } from '../../sambungan/akun/catatan-akun';
import { TEKS_HP } from '../../teks/teks-hp';
import { mintaTiketGame, pesanGalatHp } from '../host/live-ponsel';

const BATAS_ULANG_TIKET = 5;
const JEDA_ULANG_DETIK = 3;
const JEDA_SIBUK_DETIK = 5;

export interface PemintaTiket {
  /** Asks for a new ticket, in place of whatever it waited for. */
  minta(): void;
  /** The same with all its attempts again. */
  ulangi(): void;
  henti(): void;
}

interface Dengar {
  /** `alamat`: fields for the address of the game's page. */
  tiket(tiket: string, alamat: Record<string, string>): void;
  /** No further attempt follows. */
  gagal(teks: string): void;
}

/** Gets the ticket with which the game of a live signs in, with a few patient retries. */
export function buatPemintaTiket(sesi: string, dengar: Dengar): PemintaTiket {
  let gagal = 0;
  /** Raised by every start and stop; an answer to an older request counts for nothing. */
  let giliran = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function henti() {
    giliran++;
    clearTimeout(timer);
  }

  async function minta() {
    henti();
    const ini = giliran;
    try {
      const { tiket, alamat = {} } = await mintaTiketGame(sesi);
      if (ini !== giliran) return;
      gagal = 0;
      dengar.tiket(String(tiket ?? ''), alamat);
    } catch (galat) {
      if (ini === giliran) tanganiGagal(galat);
    }
  }

  function tanganiGagal(galat: unknown) {
    const { code = '', extra = {} } = galat instanceof GalatApi ? galat : {};
    if (code === 'sesi_tidak_ada') {
      // The live is over; with the account the store learns it.
      muatUlangAkun().catch(() => {});
    } else if (code === 'bukan_sesi_hp') dengar.gagal(pesanGalatHp(galat));
    else if (++gagal > BATAS_ULANG_TIKET) dengar.gagal(TEKS_HP.gameBelumTermuat);
    else {
      const sibuk = Math.max(1, Number(keRekam(extra).cobaLagiDetik) || JEDA_SIBUK_DETIK);
      timer = setTimeout(minta, (code === 'tunggu_sebentar' ? sibuk : JEDA_ULANG_DETIK) * 1000);
    }
  }

  return {
    minta,
    henti,
    ulangi() {
      gagal = 0;
      void minta();
    },
  };
}
