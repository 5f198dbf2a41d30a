// What the game asks the cards to show, and its cleaning.
import { jepit, potongAwal } from '../../../shared/bersih/saring';
import { AKSI_ZOMBI, type KindZombi, lamaJedaZombi, type TimZombi } from '../../../shared/zombi/aksi';
import type { JenisSukaZombi } from '../../inti/gratis';

interface Permintaan {
  tim?: string;
  n?: number;
  /** Empty is anonymous. */
  nama?: string;
  av?: string;
  /** It is held back behind a running pause. */
  ditunda?: boolean;
}

export interface PermintaanKartuZombi extends Permintaan {
  kind: string;
  tingkat?: number;
  /** What one of it pushes; absent, the tier's own. */
  meter?: number;
  /** Seconds of the pause. Absent means the tier's own, so a card without a pause must say 0. */
  jeda?: number;
  /** It tells that a held action now runs, or that a pause starts. */
  jalan?: boolean;
  khusus?: boolean;
}

export interface PermintaanSukaZombi extends Permintaan {
  jenis?: string;
}

/** What a gift's card shows. */
export interface IsiKartu {
  kind: KindZombi;
  tim: TimZombi;
  tingkat: number;
  /** What one of it pushes. */
  meter?: number;
  nama: string;
  av: string;
  n: number;
  /** The count of other gifts that was folded into it, also of the same sender's. */
  lain: number;
  ditunda: boolean;
}

export interface EntriKartu extends IsiKartu {
  jeda: number;
  /** The overlay's clock when it was queued. */
  masuk: number;
}

export interface IsiSuka extends Pick<IsiKartu, 'tim' | 'nama' | 'av' | 'n' | 'ditunda'> {
  jenis: JenisSukaZombi;
}

/** From this tier a card is a mega card. */
export const TINGKAT_MEGA = 6;

/** Seconds for which a card holds, by tier from 1. */
const TAHAN_KARTU_ZOMBI = [1.4, 1.5, 1.6, 1.7, 1.8, 2, 2, 2, 2, 2.4];
export const lamaTahan = (tingkat: number): number => TAHAN_KARTU_ZOMBI[tingkat - 1];

/** The race stands still for this gift. Merged into another card, its pause would have no ribbon and no pill. */
export const membawaJeda = ({ tingkat, jeda, ditunda }: EntriKartu): boolean =>
  tingkat >= TINGKAT_MEGA && jeda > 0 && !ditunda;

export const pengirimSama = (a: IsiKartu, b: IsiKartu): boolean =>
  a.kind === b.kind && a.tim === b.tim && a.nama === b.nama;

/** A held gift has a card of its own: once it runs, it is told anew. */
export const kartuSama = (a: IsiKartu, b: IsiKartu): boolean => a.ditunda === b.ditunda && pengirimSama(a, b);

/** Who gave so much gets a card of his own, however long it waits. */
export const wajibDisebut = ({ tingkat, nama }: IsiKartu): boolean => tingkat >= TINGKAT_MEGA && nama !== '';

/** So long a card has to show until its sender has been read, s. */
export const TERBACA = 2;

const bersihkanPengirim = ({ nama, av, n, ditunda }: Permintaan) => ({
  nama: potongAwal(
    String(nama ?? '')
      .replace(/[\u0000-\u001f\u007f]/g, '')
      .trim(),
    40,
  ),
  av: typeof av === 'string' && av.startsWith('https://') ? av : '',
  n: jepit(Math.round(Number(n)) || 1, 1, 1e7),
  ditunda: Boolean(ditunda),
});

export function bersihkanPermintaan(kind: KindZombi, minta: PermintaanKartuZombi): EntriKartu {
  const tingkat = jepit(Math.round(Number(minta.tingkat) || AKSI_ZOMBI[kind].tingkat), 1, 10);
  return {
    ...bersihkanPengirim(minta),
    kind,
    tim: timPermintaan(kind, minta),
    tingkat,
    meter: minta.meter,
    jeda: jepit(Number(minta.jeda ?? lamaJedaZombi(tingkat)) || 0, 0, 20),
    lain: 0,
    masuk: 0,
  };
}

export const timPermintaan = (kind: KindZombi, { tim }: Permintaan): TimZombi =>
  tim === 'lapar' || tim === 'kebun' ? tim : AKSI_ZOMBI[kind].tim;

export const bersihkanSuka = (minta: PermintaanSukaZombi): IsiSuka => ({
  ...bersihkanPengirim(minta),
  tim: minta.tim === 'kebun' ? 'kebun' : 'lapar',
  jenis: minta.jenis === 'follow' || minta.jenis === 'share' ? minta.jenis : 'like',
});
