import { keRekam } from '../../../sv-game/shared/bersih/saring';

// The stretches of time in which this PC ran the live events itself. Events that the service delivers later and that
// fall into one of them have had their effect already.

interface JendelaCadangan {
  mulai: number;
  /** 0 while it is open. */
  selesai: number;
  /** Last time at which the mode is known to have run. */
  akhir: number;
}

const KUNCI = 'sv.cadangan.jendela';
const JENDELA_MAKS = 20;
/** Older ones are not restored after a reload. */
const UMUR_MAKS_MS = 900_000;
/** Clocks and delivery times differ by up to this. */
export const LONGGAR_MS = 3000;

function baca(): unknown {
  try {
    return JSON.parse(sessionStorage.getItem(KUNCI) ?? 'null');
  } catch {
    return null;
  }
}

function tulis(isi: unknown): void {
  try {
    if (isi) sessionStorage.setItem(KUNCI, JSON.stringify(isi));
    else sessionStorage.removeItem(KUNCI);
  } catch {}
}

const pulihkan = (isi: unknown, kini: number): JendelaCadangan[] => {
  const [mulai, selesai, akhir] = (Array.isArray(isi) ? isi : []).map((waktu) => Number(waktu) || 0);
  if (!(mulai > 0) || (selesai && selesai < mulai)) return [];
  const tutup = selesai || Math.max(mulai, akhir || 0);
  return kini - tutup > UMUR_MAKS_MS ? [] : [{ mulai, selesai: tutup, akhir: tutup }];
};

export function buatJendelaCadangan() {
  let sesi = '';
  let daftar: JendelaCadangan[] = [];
  /** A window was opened in this session: the service and the game window must be told where it ended. */
  let jurnalBaru = false;

  function simpan(kini: number) {
    const jendela = daftar.map(({ mulai, selesai, akhir }) => [mulai, selesai, akhir]);
    tulis(sesi && { sesi, jendela, jurnalBaru, at: kini });
  }

  const terakhir = () => daftar.at(-1);

  return {
    get sesi() {
      return sesi;
    },
    get jurnalBaru() {
      return jurnalBaru;
    },
    get banyak() {
      return daftar.length;
    },
    /** When the last window ended; 0 while it is open or there is none. */
    get selesai() {
      return terakhir()?.selesai ?? 0;
    },

    /** Follows another live, "" for none; what a reload of the page interrupted goes on. */
    gantiSesi(baru: string, kini: number) {
      const lama = keRekam(baca());
      const sama = baru !== '' && lama.sesi === baru;
      sesi = baru;
      daftar = sama && Array.isArray(lama.jendela) ? lama.jendela.flatMap((isi) => pulihkan(isi, kini)) : [];
      daftar = daftar.slice(-JENDELA_MAKS);
      jurnalBaru = sama && lama.jurnalBaru === true && kini - Number(lama.at) <= UMUR_MAKS_MS;
      simpan(kini);
    },
    buka(kini: number) {
      if (!daftar.length || terakhir()!.selesai) daftar.push({ mulai: kini, selesai: 0, akhir: kini });
      daftar = daftar.slice(-JENDELA_MAKS);
      jurnalBaru = true;
      simpan(kini);
    },
    /** The mode still runs. Stored, so that a reload knows how far it came. */
    maju(kini: number) {
      const ini = terakhir();
      if (!ini || ini.selesai) return;
      ini.akhir = kini;
      simpan(kini);
    },
    tutup(kini: number) {
      const ini = terakhir();
      if (!ini || ini.selesai) return;
      ini.selesai = ini.akhir = kini;
      simpan(kini);
    },
    mencakup: (waktu: number) =>
      daftar.some(
        ({ mulai, selesai }) => waktu >= mulai - LONGGAR_MS && (selesai === 0 || waktu <= selesai + LONGGAR_MS),
      ),
  };
}
