import { adalahRekam, ambilMilik, bulatkan } from '../../../sv-game/shared/bersih/saring';
import { gabungBerbagi } from '../dasar/banding';
import type { TanggaKoin } from '../dokumen/tangga-koin';
import { angkaRentang } from '../overlay/dasar';
import type { ItemAntrean, SumberJalan } from '../toko/keadaan';
import { bagianWadah, durasiLangkah, type LangkahAksi, langkahTersimpan } from './langkah';
import { bersihkanPemicu, cekPemicuBerbayar, jenisPemicu, type PemicuAksi } from './pemicu';

export * from './langkah';
export * from './pemicu';

const MODE_JALAN = {
  antre: { label: 'Antre di jalurnya', ket: 'Bawaan. Menunggu jalurnya kosong; jalur lain tetap jalan.' },
  langsung: { label: 'Langsung', ket: 'Jalan seketika walau jalurnya sedang dipakai. Cocok untuk suara/alert.' },
  tunggu: {
    label: 'Tunggu semua selesai',
    ket: 'Menunggu semua jalur kosong dan menahan jalur lain selama jalan. Untuk aksi berat.',
  },
};

export type ModeJalan = keyof typeof MODE_JALAN;

/** The longest chain of actions that `alur.picu` steps start one from another. */
export const RANTAI_PICU_MAKS = 5;

/** An action of the streamer as the document `aksi` holds it. Older ones lack fields: read it through `bersihkanAksi`. */
export type AksiKustom = {
  id: string;
  name?: string;
  on?: boolean;
  /** "global" or empty = every game, else a game's id. */
  scope?: string;
  triggers?: PemicuAksi[];
  /** Id of the coin tier that the action stands on, "" = none. */
  tangga?: string;
  jalan?: ModeJalan;
  /** Skip and sweep leave its runs alone. */
  lindung?: boolean;
  /** Chance in per cent that a free run really runs. */
  peluang?: number;
  /** Seconds between two runs. */
  cooldown?: number;
  steps?: LangkahAksi[];
  /** Closing steps: run after the main steps, and also when a run is stopped. */
  penutup?: LangkahAksi[];
  /** The action that this one was copied from. */
  from?: string;
  prioritas?: number;
};

/** An action with everything that the matcher and the runtime read. */
export type AksiBersih = AksiKustom &
  Required<Pick<AksiKustom, 'triggers' | 'tangga' | 'jalan' | 'lindung' | 'peluang' | 'steps' | 'penutup'>>;

/** Runs that one live event asks for. */
export interface ItemJalan {
  actionId: string;
  /** At least 1. */
  times: number;
  /** Coins that one run stands for. */
  harga: number;
  sumber: SumberJalan;
  /** Index and name of the tier for "tangga", else null and "". */
  rung: number | null;
  rungNama: string;
  /** The trigger that fired, "" for a tier. */
  trId: string;
}

// ---------------------------------------------------------------- cleaning

/** The action with its steps in today's form; the same object when they have it already. */
export function bersihkanLangkahAksi<T extends AksiKustom>(aksi: T) {
  const steps = langkahTersimpan(aksi.steps);
  const penutup = langkahTersimpan(aksi.penutup);
  return steps === aksi.steps && penutup === aksi.penutup
    ? (aksi as T & Required<Pick<AksiKustom, 'steps' | 'penutup'>>)
    : { ...aksi, steps, penutup };
}

/**
 * A stored action in today's form; the same object when it has it already. Older documents put an action on a tier
 * with a trigger that named the tier's index, which needs the game's coin ladder.
 */
export function bersihkanAksi(aksi: AksiKustom, tangga?: TanggaKoin | null): AksiBersih {
  if (!adalahRekam(aksi)) return aksi;
  const semua = Array.isArray(aksi.triggers) ? aksi.triggers : [];
  let tingkat = typeof aksi.tangga === 'string' ? aksi.tangga : '';
  const triggers: PemicuAksi[] = [];
  for (const pemicu of semua) {
    if (adalahRekam(pemicu) && jenisPemicu(pemicu) === 'tingkat') {
      tingkat ||= tangga?.[angkaRentang((pemicu as { min?: unknown }).min, 0, 99, 0)]?.id ?? '';
    } else triggers.push(bersihkanPemicu(pemicu));
  }
  const bersih = {
    ...aksi,
    triggers,
    tangga: tingkat,
    jalan: ambilMilik(MODE_JALAN, aksi.jalan) ? aksi.jalan! : 'antre',
    lindung: Boolean(aksi.lindung),
    peluang: angkaRentang(aksi.peluang, 1, 100, 100),
  };
  return bersihkanLangkahAksi(gabungBerbagi(aksi, bersih));
}

// ---------------------------------------------------------------- paid or free

/** Viewers pay for this action: it stands on a coin tier or has a trigger that costs something. */
export const cekAksiBerbayar = ({ tangga, triggers }: AksiKustom): boolean =>
  Boolean(tangga) ||
  (Array.isArray(triggers) && triggers.some((pemicu) => adalahRekam(pemicu) && cekPemicuBerbayar(pemicu)));

/** Only free runs are drawn: by the action's chance, and for the branches of a random choice. */
export const cekItemGratis = ({
  pasti,
  sumber,
  action,
}: Pick<ItemAntrean, 'action'> & Partial<Pick<ItemAntrean, 'pasti' | 'sumber'>>): boolean =>
  !pasti && (!sumber || sumber === 'gratis') && !cekAksiBerbayar(action);

// ---------------------------------------------------------------- all steps

/** Where a visited step stands. */
export interface LetakLangkah {
  /** Containers around it. */
  dalam: number;
  induk: LangkahAksi | null;
  /** The section of its container. */
  bagian: string;
}

/** Visits every step, a container before its children. */
function jelajahLangkah(
  daftar: LangkahAksi[] | undefined,
  kunjungi: (langkah: LangkahAksi, letak: LetakLangkah) => void,
  letak: LetakLangkah = { dalam: 0, induk: null, bagian: '' },
): void {
  if (!Array.isArray(daftar)) return;
  for (const langkah of daftar) {
    if (!adalahRekam(langkah)) continue;
    kunjungi(langkah, letak);
    for (const bagian of bagianWadah(langkah)) {
      jelajahLangkah(bagian.langkah, kunjungi, { dalam: letak.dalam + 1, induk: langkah, bagian: bagian.kunci });
    }
  }
}

/** Every step of an action, also those inside containers: the main steps, then the closing ones. */
export function ratakanLangkah({ steps, penutup }: Pick<AksiKustom, 'steps' | 'penutup'>): LangkahAksi[] {
  const semua: LangkahAksi[] = [];
  for (const daftar of [steps, penutup]) jelajahLangkah(daftar, (langkah) => semua.push(langkah));
  return semua;
}

/** Seconds that a run of the action takes, with one decimal. */
export function perkiraanDurasiAksi(aksi: AksiKustom): number {
  const { steps, penutup } = bersihkanLangkahAksi(aksi);
  const detik = [...steps, ...penutup]
    .filter(adalahRekam)
    .reduce((jumlah, langkah) => jumlah + durasiLangkah(langkah), 0);
  return bulatkan(detik, 1);
}
