import type { EntriBusGift } from '../../../runtime/bus-gift';
import { antrekanGift, ikutPatungan, lebihDariSemua, type Patungan } from '../../../runtime/terbesar';
import { berkasSlotAset } from '../../aset/pustaka';
import type { SisiHud } from '../tetapan';

/** Seconds. */
export const WAKTU_SINEMA_PACU = {
  dekat: 1.6,
  kamera: 1.5,
  splash: 2.4,
  splashSingkat: 1.5,
  puncak: 4.6,
  videoMaks: 14,
};
/** From the end of one peak to the start of the next. */
const JEDA_PUNCAK_PACU = 12;
export const ANTRE_MAKS = 4;
const SPLASH_MAKS = WAKTU_SINEMA_PACU.splash + 1.5;
const TAMBAHAN = 0.6;
const BACA_NAMA = 2;

export interface EntriSinema {
  jenis: 'dekat' | 'kamera' | 'splash' | 'puncak';
  /** Entries of one kind merge. */
  kind: string;
  /** The camera's shot; by default the kind. */
  gaya?: string;
  tim: SisiHud;
  judul?: string;
  /** Who it is of; by default the viewer who has given most of it. */
  nama?: string;
  per?: EntriBusGift['per'];
  n?: number;
  /** Metres that all of it pushes its side. */
  meter?: number;
  gambar?: string;
  video?: string;
  /** Only a camera move brings its own. */
  lama?: number;
}

export interface EntriTayang extends Omit<EntriSinema, 'per'>, Patungan {
  nama: string;
  /** The avatar of the viewer who is named. */
  av?: string;
  n: number;
  meter: number;
  lama: number;
  /** A peak that shows as a splash. */
  besar: boolean;
  /** Seconds for which it has waited. */
  tunggu: number;
  t: number;
}

type EntriPotret = Omit<EntriTayang, 'per'> & { per: [nama: string, n: number][] };

/** All that shows and waits, for a snapshot. */
export interface PotretSinema {
  kini: EntriPotret | null;
  tunggu: EntriPotret[];
  /** Seconds since the last peak ended. */
  sejakPuncak: number;
}

export interface IsyaratKamera {
  gaya: string;
  tim: SisiHud;
  kind: string;
  t: number;
  /** The part of the entry that has passed. */
  u: number;
}

export interface LayarSinema {
  antre(entri: EntriSinema): void;
  atur(mode: string): void;
  /** The cue is the same record at every call. */
  update(dt: number): IsyaratKamera | null;
  /** A peak shows, and the race stands still. */
  readonly jeda: boolean;
  readonly sibuk: boolean;
  potret(): PotretSinema;
  pulihkan(potret: PotretSinema): void;
}

export interface KaitSinema {
  onMulai?(entri: EntriTayang): void;
  /** The count of the entry that shows has grown; `berganti`: it names another giver now. */
  onTambah?(entri: EntriTayang, berganti: boolean): void;
  onSelesai?(entri: EntriTayang): void;
}

/** The picture and the film of a big moment; empty where there is none. */
export const seniSinema = (gaya: string) => ({
  gambar: berkasSlotAset('pacu', `splash-${gaya}`),
  video: berkasSlotAset('pacu', `video-${gaya}`),
});

/** Adds to an entry. True when it names another viewer now. */
function gabungkan(entri: EntriTayang, { n = 1, meter = 0, per = {} }: EntriSinema): boolean {
  const { nama } = entri;
  entri.n += n;
  entri.meter += meter;
  for (const satu in per) if (ikutPatungan(entri, satu, per[satu].n)) entri.av = per[satu].av;
  return entri.nama !== nama;
}

const meterEntri = ({ meter }: EntriTayang) => meter;
const tungguEntri = ({ tunggu }: EntriTayang) => tunggu;

/** Each gift that joins a splash makes it longer. */
const lamaBerikut = ({ jenis, lama }: EntriTayang) =>
  jenis === 'splash' ? Math.min(SPLASH_MAKS, lama + TAMBAHAN) : lama;

/** Too little time is left to read a new count, another name, or that of who gives more than all before him. */
function terlambat(kini: EntriTayang, { n = 1, per = {} }: EntriSinema): boolean {
  const nama = Object.keys(per).every((satu) => kini.per.has(satu)) ? TAMBAHAN : BACA_NAMA;
  return lamaBerikut(kini) - kini.t < (lebihDariSemua(n, kini.n) ? WAKTU_SINEMA_PACU.splash : nama);
}

const kePotret = (entri: EntriTayang): EntriPotret => ({ ...entri, per: [...entri.per] });
const dariPotret = (entri: EntriPotret): EntriTayang => ({ ...entri, per: new Map(entri.per) });

/** Decides which big moment shows when, and for how long. */
export function buatAntreanSinema({ onMulai, onTambah, onSelesai }: KaitSinema = {}): LayarSinema {
  let tunggu: EntriTayang[] = [];
  const isyarat: IsyaratKamera = { gaya: '', tim: 'kiri', kind: '', t: 0, u: 0 };
  let mode = 'penuh';
  let sejakPuncak = JEDA_PUNCAK_PACU;
  let kini: EntriTayang | null = null;
  const sibuk = () => kini !== null || tunggu.length > 0;

  function antre(entri: EntriSinema) {
    const { jenis, kind } = entri;
    if (mode === 'mati' || (jenis === 'dekat' && mode !== 'penuh')) return;
    if ((jenis === 'dekat' || jenis === 'kamera') && sibuk()) return;
    if (kini?.kind === kind && (kini.jenis === 'splash' || kini.jenis === 'puncak') && !terlambat(kini, entri)) {
      const berganti = gabungkan(kini, entri);
      kini.lama = lamaBerikut(kini);
      return onTambah?.(kini, berganti);
    }
    const sama = tunggu.find((satu) => satu.kind === kind);
    if (sama) {
      gabungkan(sama, entri);
      return;
    }
    if (tunggu.length >= ANTRE_MAKS) {
      // A team's call is nobody's gift: it makes room for one, and takes the place of none.
      const mengalah = tunggu.findIndex(
        (satu) => satu.per.size === 0 && (entri.per || (jenis === 'puncak' && satu.jenis !== 'puncak')),
      );
      if (mengalah < 0) return;
      tunggu.splice(mengalah, 1);
    }
    const { nama = '', lama = 0 } = entri;
    const baru = { ...entri, nama, lama, per: new Map(), n: 0, meter: 0, besar: false, tunggu: 0, t: 0 };
    gabungkan(baru, entri);
    antrekanGift(tunggu, baru, meterEntri, tungguEntri);
  }

  function lamaDari({ jenis, lama, video }: EntriTayang) {
    if (jenis === 'kamera') return lama || WAKTU_SINEMA_PACU.kamera;
    if (jenis === 'splash' && mode === 'singkat') return WAKTU_SINEMA_PACU.splashSingkat;
    return WAKTU_SINEMA_PACU[jenis === 'puncak' && video ? 'videoMaks' : jenis];
  }

  function mulaiBerikut() {
    kini = tunggu.shift() ?? null;
    if (!kini) return;
    if (kini.jenis === 'puncak' && (mode !== 'penuh' || sejakPuncak < JEDA_PUNCAK_PACU)) {
      kini.jenis = 'splash';
      kini.besar = true;
    }
    kini.lama = lamaDari(kini);
    onMulai?.(kini);
  }

  function update(dt: number) {
    sejakPuncak += dt;
    for (const satu of tunggu) satu.tunggu += dt;
    if (kini) kini.t += dt;
    if (kini && kini.t >= kini.lama) {
      const usai = kini;
      kini = null;
      if (usai.jenis === 'puncak') sejakPuncak = 0;
      onSelesai?.(usai);
    }
    if (!kini) mulaiBerikut();
    if (!kini || kini.jenis === 'splash' || (kini.jenis === 'puncak' && kini.video)) return null;
    isyarat.gaya = kini.jenis === 'dekat' ? 'dekat' : kini.gaya || kini.kind;
    isyarat.tim = kini.tim;
    isyarat.kind = kini.kind;
    isyarat.t = kini.t;
    isyarat.u = kini.t / kini.lama;
    return isyarat;
  }

  return {
    antre,
    update,
    atur(baru) {
      if (baru === 'penuh' || baru === 'singkat' || baru === 'mati') mode = baru;
      if (baru !== 'mati') return;
      tunggu.length = 0;
      if (kini) kini.t = kini.lama;
    },
    potret: () => ({ kini: kini && kePotret(kini), tunggu: tunggu.map(kePotret), sejakPuncak }),
    pulihkan(potret) {
      kini = potret.kini && dariPotret(potret.kini);
      tunggu = potret.tunggu.map(dariPotret);
      sejakPuncak = potret.sejakPuncak;
      if (kini) onMulai?.(kini);
    },
    get jeda() {
      return kini?.jenis === 'puncak';
    },
    get sibuk() {
      return sibuk();
    },
  };
}
