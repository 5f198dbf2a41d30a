import type { EntriBusGift } from '../../../runtime/bus-gift';
import type { Peta } from '../../../runtime/keadaan/jepit';
import type { PodiumPendukung } from '../../../shared/aturan/penonton';
import type { AturanBendungan, SisiBendungan } from '../../../shared/bendungan';
import type { MesinSuara } from '../../../shared/suara/mesin';
import type { Tim } from '../../../shared/tim';
import type { AduKuat, buatAduKuat } from '../../bersama/adu';
import type { Aliran } from '../../bersama/aliran';
import type { KaitSungai } from '../../bersama/halaman';
import type { Sumbangan } from '../../bersama/peringkat';
import type { SimpananWin } from '../../bersama/win';
import type { BocorBendungan } from './bocor';
import type { DerekBendungan } from './derek';

export type AkhirRonde = 'menang' | 'kalah';
type PerSisi<T> = Record<SisiBendungan, T>;

export interface DataHasilBendungan {
  hasil: AkhirRonde;
  ronde: number;
  win: number;
  winSebelum: number;
  mvp: PerSisi<(Sumbangan & { nama: string })[]>;
  podium: Record<Tim, PodiumPendukung[]>;
  jeda: number;
}

export type HasilRonde = Pick<DataHasilBendungan, 'hasil' | 'ronde' | 'win' | 'mvp'> & {
  podiumTim: DataHasilBendungan['podium'];
};

export interface KeadaanBendungan {
  fase: 'main' | 'hasil';
  ronde: number;
  win: number;
  winSebelum: number;
  /** Metres. */
  air: number;
  /** Percent. */
  hp: number;
  /** Seconds left of the season, and of the round's intro. */
  sisa: number;
  ayo: number;
  /** Actions taken from the bus, and those of them that have acted. */
  masuk: number;
  diterapkan: number;
  hasil: AkhirRonde | '';
  dataHasil: DataHasilBendungan | null;
  hasilT: number;
  /** Seconds of high water towards the next natural leak. */
  bocorT: number;
  guncang: number;
  /** The actions' water rate, smoothed for the HUD. */
  laju: number;
  mvp: PerSisi<Peta<Sumbangan>>;
  /** Here `m` counts coins. */
  koinTim: PerSisi<Peta<Sumbangan>>;
  adu: AduKuat<SisiBendungan> | null;
  aduJeda: number;
  hitung: number;
  kritisT: number;
}

export interface KeadaanHudBendungan extends Pick<KeadaanBendungan, 'fase' | 'sisa' | 'win' | 'hp' | 'air' | 'laju'> {
  durasi: number;
  target: number;
  puncak: number;
  bocor: number;
  /** What an open leak costs, in percent of the wall's strength a second. */
  bocorRusak: number;
  slot: number;
  slotMaks: number;
  isi: number;
  bidik: boolean;
  jedaSisa: number;
}

export interface TampilAdu extends PerSisi<number> {
  lv: number;
  nama: string;
  sisa: number;
  topJaga: string[];
  topBanjir: string[];
}

export interface KartuAksi {
  tim: SisiBendungan;
  judul: string;
  nama: string;
  n: number;
  /** Metres of water that all of them move, below 0 downwards. */
  air: number;
  tingkat: number;
}

/** A card that has waited for `tunggu` seconds, and shows for `t`. */
export type KartuBaca = KartuAksi & { tunggu: number; t: number };

/** What the rules tell the HUD. */
export interface HudInti {
  update(keadaan: KeadaanHudBendungan): void;
  toast(kartu: KartuAksi): void;
  sorot(id: string, n: number): void;
  ronde(isi: { ronde: number }): void;
  /** 0 hides the countdown. */
  hitung(n: number): void;
  kritis(nyala: boolean): void;
  adu(tampil: TampilAdu | null): void;
  aduSelesai(isi: { menang: SisiBendungan; bonus: number; persen: number }): void;
  hasil(data: DataHasilBendungan): void;
}

/** What the rules tell the scene. */
export interface PentasBendungan {
  mulai(entri: EntriBusGift): void;
  /** Strength of a clash, 0 to 1. */
  adu(kuat: number): void;
  akhir(hasil: AkhirRonde): void;
  pulihkan(): void;
}

/** All that the files of the core share. */
export interface KonteksBendungan {
  S: KeadaanBendungan;
  aturan: AturanBendungan;
  G: KaitSungai<HasilRonde>;
  hud: HudInti;
  pentas: PentasBendungan;
  suara?: Pick<MesinSuara, 'bunyi'> | null;
  simpananWin: SimpananWin;
  bocor: BocorBendungan;
  derek: DerekBendungan;
  adu: ReturnType<typeof buatAduKuat<SisiBendungan>>;
  waktuMain: number;
  aliran: Aliran[];
  /** Actions that wait for the end of an intro. */
  tunda: EntriBusGift[];
  /** Big gifts' cards that have not been read yet. */
  kartu: KartuBaca[];
}
