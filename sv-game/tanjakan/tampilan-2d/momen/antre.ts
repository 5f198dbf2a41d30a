// The queues of the two scenes that stop the game. Each entry is handed to the core exactly once, at `terap`.
import { jepit } from '../../../shared/bersih/saring';
import { AKSI_JURUS, JURUS_WILAYAH } from '../../../shared/tanjakan/jurus';
import { timMajuMundur } from '../../../shared/tanjakan/kendaraan';
import type { Tim } from '../../../shared/tim';

const LAMA_SINEMA_JURUS = 5;
const TAHAN_MIN_JURUS = 6;
const TAHAN_MAKS_JURUS = 10;
export const LAMA_PECAH_JURUS = 0.7;

export const LAMA_VIDEO_WIN = 5;
export const LAMA_TUTUP_VIDEO_WIN = 0.7;
export const DETIK_PUNCAK_WIN = 3.6;

interface Kiriman {
  tim: Tim;
  n: number;
  by: string;
  av: string;
}

export interface EntriJurus extends Kiriman {
  km: string;
  /** Of one move. */
  koin: number;
}

export interface EntriVideoWin extends Kiriman {
  /** Every sender, once; `by` is the latest, unless the one before him has given more. */
  nama: string[];
  tanpaAdegan: boolean;
}

/** So many gifts wait for their scenes. Above that the newest go without one. */
const MAKS_TUNGGU = 8;
/** A move holds the road for longer, and the last of those that wait must not push more than a minute late. */
const MAKS_TUNGGU_JURUS = 4;

/**
 * With fans who go on answering each other the game stands still for so many seconds more than it runs, not longer: what
 * comes then goes without a scene.
 */
const LEBIH_MAKS = 24;

/** A scene that others wait for plays faster, up to twice as fast: the game stands still while it runs. */
const lajuAdegan = (menunggu: number) => jepit((menunggu + 4) / 6, 1, 2);

/** What one step did, each with its entry: `terap` hands it over after its scene, `langsung` without one. */
type Kabar<Entri> = Partial<Record<'mulai' | 'terap' | 'pecah' | 'selesai' | 'langsung', Entri>>;

const TANPA_KABAR = {};
const keJumlah = (n: number) => Math.max(1, Math.trunc(n) || 1);

const koinSemua = ({ n, koin }: EntriJurus) => n * koin;

export function buatAntreJurus() {
  const antre: EntriJurus[] = [];
  let aktif: EntriJurus | null = null;
  let fase: 'sinema' | 'tahan' | 'pecah' | '' = '';
  let t = 0;
  let tTahan = 0;
  let laju = 1;

  function tambah(sisi: string, n = 1, by = '', av = '', harga = 0): EntriJurus {
    const tim = timMajuMundur(sisi);
    const km = AKSI_JURUS[tim];
    const koin = harga > 0 ? harga : JURUS_WILAYAH[km].koin;
    const akhir = antre.at(-1);
    // A move pushes by its coins, so only equally dear ones can be counted together.
    if (akhir?.tim === tim && akhir.by === by && akhir.koin === koin) {
      akhir.n += keJumlah(n);
      return akhir;
    }
    const baru = { tim, km, n: keJumlah(n), by, av, koin };
    // The newest go without a scene when many wait. Who gives far more than any of them comes next.
    if (antre.every((lain) => koinSemua(baru) > 2 * koinSemua(lain))) antre.unshift(baru);
    else antre.push(baru);
    return baru;
  }

  /** `ditahan`: a move's push still has metres left. */
  function langkah(dt: number, ditahan = false): Kabar<EntriJurus> {
    if (aktif && antre.length > MAKS_TUNGGU_JURUS) return { langsung: antre.pop() };
    const entri = aktif ?? antre.shift();
    if (!entri) return TANPA_KABAR;
    if (!aktif) {
      [aktif, fase, t, laju] = [entri, 'sinema', 0, lajuAdegan(antre.length)];
      return { mulai: entri };
    }
    t += dt * laju;
    tTahan += dt * laju;
    if (fase === 'sinema' && t >= LAMA_SINEMA_JURUS) {
      [fase, tTahan] = ['tahan', 0];
      return { terap: entri };
    }
    if (fase === 'tahan' && tTahan >= (ditahan && antre.length === 0 ? TAHAN_MAKS_JURUS : TAHAN_MIN_JURUS)) {
      [fase, tTahan] = ['pecah', 0];
      return { pecah: entri };
    }
    if (fase !== 'pecah' || tTahan < LAMA_PECAH_JURUS) return TANPA_KABAR;
    [aktif, fase] = [null, ''];
    return { selesai: entri };
  }

  return {
    tambah,
    langkah,
    antre: antre as readonly EntriJurus[],
    get aktif() {
      return aktif;
    },
    get fase() {
      return fase;
    },
    get t() {
      return t;
    },
    get tTahan() {
      return tTahan;
    },
    get beku() {
      return fase === 'sinema';
    },
    setT(x: number) {
      if (fase === 'sinema') t = jepit(x, 0, 4.99);
    },
    setTahan(x: number) {
      if (fase === 'tahan') tTahan = jepit(x, 0, 9.99);
    },
    /** What the core has not got yet. */
    tertunda: (): EntriJurus[] => (aktif && fase === 'sinema' ? [aktif, ...antre] : [...antre]),
  };
}

export function buatAntreVideoWin() {
  const antre: EntriVideoWin[] = [];
  /** Gifts of the last entry's `by`. */
  let nPengirim = 0;
  let aktif: EntriVideoWin | null = null;
  let beku = false;
  let t = 0;
  let laju = 1;
  /** Seconds for which the game has lately stood still beyond those that it ran. */
  let lebih = 0;

  function tambah(sisi: string, n = 1, by = '', av = ''): EntriVideoWin {
    const tim = timMajuMundur(sisi);
    let entri = antre.at(-1);
    if (entri?.tim !== tim) {
      entri = { tim, n: 0, by, av, nama: [], tanpaAdegan: antre.length >= MAKS_TUNGGU };
      antre.push(entri);
      nPengirim = 0;
    }
    const banyak = keJumlah(n);
    entri.n += banyak;
    if (!by) return entri;
    if (!entri.nama.includes(by)) entri.nama.push(by);
    if (by !== entri.by && banyak < nPengirim) return entri;
    nPengirim = by === entri.by ? nPengirim + banyak : banyak;
    // A sender without a picture must not wear that of the one before.
    if (av || by !== entri.by) entri.av = av;
    entri.by = by;
    return entri;
  }

  function langkah(dt: number): Kabar<EntriVideoWin> {
    lebih = Math.max(0, lebih + (beku ? dt : -dt));
    const entri = aktif ?? antre.shift();
    if (!entri) return TANPA_KABAR;
    // In its turn all the same: a lowered counter stops at zero, so the order decides what it comes to.
    if (entri.tanpaAdegan || (!aktif && lebih > LEBIH_MAKS)) return { langsung: entri };
    if (!aktif) {
      [aktif, beku, t, laju] = [entri, true, 0, lajuAdegan(antre.filter((lain) => !lain.tanpaAdegan).length)];
      return { mulai: entri };
    }
    t += dt * laju;
    if (beku && t >= LAMA_VIDEO_WIN) {
      beku = false;
      return { terap: entri };
    }
    if (t < LAMA_VIDEO_WIN + LAMA_TUTUP_VIDEO_WIN) return TANPA_KABAR;
    aktif = null;
    return { selesai: entri };
  }

  return {
    tambah,
    langkah,
    antre: antre as readonly EntriVideoWin[],
    get aktif() {
      return aktif;
    },
    get t() {
      return t;
    },
    get laju() {
      return laju;
    },
    get beku() {
      return beku;
    },
    setT(x: number) {
      if (beku) t = jepit(x, 0, 4.99);
    },
    /** What the core has not got yet. */
    tertunda: (): EntriVideoWin[] => (aktif && beku ? [aktif, ...antre] : [...antre]),
  };
}
