import type { Rekam } from '../../shared/bersih/saring';
import {
  bacaKeadaan,
  buatPenulisKeadaan,
  buatPeta,
  type GudangRonde,
  hapusKeadaan,
  isiDari,
  type OpsiPenulisKeadaan,
  type PenulisKeadaan,
  type Peta,
  pulihkanKeadaan,
  UMUR_MAKS_HP,
} from '../keadaan';
import type { Penyimpanan } from '../penyimpanan';
import { tiketDariToken } from '../tiket';
import type { InfoHalaman } from './alamat';
import { jendelaDiwarisi } from './warisan';

/** How a game's round outlives its page. */
export interface PotretGame {
  /** The state to store. */
  ambil(): object | null;
  /** Takes a stored state over, or refuses it by returning false. */
  pakai(data: Rekam): unknown;
  /** A store under the game's own key, which also works without a live. Without it: `sv.keadaan.<game>`. */
  gudang?: GudangRonde;
  /** Further fields of a record in `gudang`. */
  tambahan?(): object;
  /** The viewers' coin totals of the live, which the service tells once; for a game with a store of its own. */
  koinPenonton?(): Peta<number>;
  /** Is told the live's session before each snapshot. */
  saatSesi?(sesi: string): void;
  /** What the service is told, once, when a snapshot cannot be written. */
  pesanGagal?: string;
}

/** A restored snapshot; `cek` is one of the game right after it took it over. */
export interface Pulihan {
  sesi: string;
  wseq: number;
  at: number;
  data: Rekam;
  cek: object | null;
  [tambahan: string]: unknown;
}

export interface TempatPotret {
  penyimpanan: Penyimpanan | null;
  /** The storage outlives the live, as the phone app's does: a snapshot may be older, but must be of this live. */
  awet: boolean;
}

/** What a stored record has to meet on this page. */
const syaratPotret = ({ token }: InfoHalaman, { penyimpanan, awet }: TempatPotret) => ({
  penyimpanan,
  umurMaks: awet || jendelaDiwarisi() ? UMUR_MAKS_HP : undefined,
  sesi: awet ? tiketDariToken(token) : '',
});

function bacaPulihan(info: InfoHalaman, tempat: TempatPotret, potret: PotretGame) {
  const syarat = syaratPotret(info, tempat);
  const pakai = (data: Rekam) => potret.pakai(data);
  if (potret.gudang) {
    const catatan = potret.gudang.pulihkan({ ...syarat, pakai });
    return catatan && { ...catatan, data: catatan.S };
  }
  const opsi = { ...syarat, game: info.id };
  if (tempat.awet && bacaKeadaan(opsi)?.sesi.toLowerCase() !== syarat.sesi) hapusKeadaan(opsi.penyimpanan, info.id);
  return pulihkanKeadaan({ ...opsi, token: info.token, pakai });
}

/** Brings the game back to its snapshot, and the link that is opened afterwards to the same point. */
export function pulihkanHalaman(info: InfoHalaman, tempat: TempatPotret, potret: PotretGame): Pulihan | null {
  const catatan = bacaPulihan(info, tempat, potret);
  if (catatan && 'kt' in catatan) Object.assign(potret.koinPenonton?.() ?? {}, isiDari(buatPeta<number>(), catatan.kt));
  return catatan && { ...catatan, cek: potret.ambil() };
}

export function buatPenulisHalaman(
  potret: PotretGame,
  opsi: Pick<OpsiPenulisKeadaan, 'game' | 'link' | 'serap' | 'saatGagal'> & Pick<TempatPotret, 'penyimpanan'>,
): PenulisKeadaan {
  const { gudang } = potret;
  const { penyimpanan } = opsi;
  return buatPenulisKeadaan({
    ...opsi,
    ambil(sesi) {
      if (sesi) potret.saatSesi?.(sesi);
      return potret.ambil();
    },
    simpan:
      gudang &&
      ((S, posisi) => {
        const tambahan = { kt: potret.koinPenonton?.(), ...potret.tambahan?.() };
        return gudang.simpan({ penyimpanan, S, ...posisi, tambahan });
      }),
  });
}
