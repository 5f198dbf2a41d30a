// The queues of the two scenes that stop the game. Each entry is handed to the core exactly once, at `terap`.
import { ikutPatungan, lebihDariSemua, type Patungan } from '../../../runtime/terbesar';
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
  av: string;
  /** Seconds for which it has waited. */
  tunggu: number;
}

export interface EntriJurus extends Kiriman {
  km: string;
  by: string;
  /** Of one move. */
  koin: number;
}

/** With the WIN gifts of each who shares it. */
export interface EntriVideoWin extends Kiriman, Patungan {
  /** As they came, for the core. */
  gift: { by: string; n: number; av: string; koin: number }[];
}

/** Who has waited so long for his scene goes without one, s: no gift may act a minute late. */
const TUNGGU_MAKS_JURUS = 40;
const TUNGGU_MAKS_WIN = 15;
/** After so long a WIN gift leaves the next scene to the other team, if its own had the last one, s. */
const TUNGGU_GILIRAN_WIN = 8;
/** So long a move strikes when a greater one waits than itself, s. */
const TAHAN_TERSELA = 2;

/** A scene that others wait for plays faster, as the game stands still while it runs; its name must still be read. */
const lajuAdegan = (menunggu: number) => jepit((menunggu + 4) / 6, 1, 1.6);

/** What one step did, each with its entry: `terap` hands it over after its scene, `langsung` without one. */
type Kabar<Entri> = Partial<Record<'mulai' | 'terap' | 'pecah' | 'selesai' | 'langsung', Entri>>;

const TANPA_KABAR = {};
const keJumlah = (n: number) => Math.max(1, Math.trunc(n) || 1);
const koinSemua = ({ n, koin }: EntriJurus) => n * koin;

/** The first who has waited longer than `maks`, or -1. */
function cariTerlama(antre: readonly Kiriman[], maks: number, dt: number) {
  for (const satu of antre) satu.tunggu += dt;
  return antre.findIndex(({ tunggu }) => tunggu > maks);
}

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
    // A move pushes by its coins, so only equally dear ones can be counted together.
    const ada = antre.find((satu) => satu.tim === tim && satu.by === by && satu.koin === koin);
    if (ada) {
      ada.n += keJumlah(n);
      return ada;
    }
    const baru = { tim, km, n: keJumlah(n), by, av, koin, tunggu: 0 };
    // However many wait, a dearer one's scene comes first: here a single place may cost half a minute.
    const tempat = antre.findIndex((satu) => lebihDariSemua(koinSemua(baru), koinSemua(satu)));
    antre.splice(tempat < 0 ? antre.length : tempat, 0, baru);
    return baru;
  }

  function lamaTahan(ditahan: boolean) {
    if (antre.length === 0) return ditahan ? TAHAN_MAKS_JURUS : TAHAN_MIN_JURUS;
    return aktif && lebihDariSemua(koinSemua(antre[0]), koinSemua(aktif)) ? TAHAN_TERSELA : TAHAN_MIN_JURUS;
  }

  /** `ditahan`: a move's push still has metres left. */
  function langkah(dt: number, ditahan = false): Kabar<EntriJurus> {
    const terlama = cariTerlama(antre, TUNGGU_MAKS_JURUS, dt);
    if (terlama >= 0) return { langsung: antre.splice(terlama, 1)[0] };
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
    if (fase === 'tahan' && tTahan >= lamaTahan(ditahan)) {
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
  let aktif: EntriVideoWin | null = null;
  /** Whose scene was the last. */
  let terakhir: Tim | '' = '';
  let beku = false;
  let t = 0;
  let laju = 1;

  function tambah(sisi: string, n = 1, by = '', av = '', koin = 0): EntriVideoWin {
    const tim = timMajuMundur(sisi);
    let entri = antre.at(-1);
    if (entri?.tim !== tim) {
      entri = { tim, n: 0, nama: by, av: '', per: new Map(), gift: [], tunggu: 0 };
      antre.push(entri);
    }
    const banyak = keJumlah(n);
    entri.n += banyak;
    entri.gift.push({ by, n: banyak, av, koin });
    // A sender without a picture must not wear that of the one before.
    if (ikutPatungan(entri, by, banyak)) entri.av = av;
    else if (by === entri.nama) entri.av = av || entri.av;
    return entri;
  }

  /** `boleh`: a scene may begin. */
  function langkah(dt: number, boleh = true): Kabar<EntriVideoWin> {
    const terlama = cariTerlama(antre, TUNGGU_MAKS_WIN, dt);
    // In its turn all the same: a lowered counter stops at zero, so the order decides what it comes to.
    if (terlama >= 0 && !beku) return { langsung: antre.splice(terlama, 1)[0] };
    if (!aktif) {
      const entri = boleh && antre.shift();
      if (!entri) return TANPA_KABAR;
      if (antre.length > 0 && entri.tim === terakhir && entri.tunggu > TUNGGU_GILIRAN_WIN) return { langsung: entri };
      terakhir = entri.tim;
      [aktif, beku, t, laju] = [entri, true, 0, lajuAdegan(antre.length)];
      return { mulai: entri };
    }
    const entri = aktif;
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
