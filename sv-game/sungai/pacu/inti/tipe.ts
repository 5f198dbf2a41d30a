import type { EntriBusGift } from '../../../runtime/bus-gift';
import type { Peta } from '../../../runtime/keadaan/jepit';
import type { AturanPacu, KesulitanPacu, SisiPacu } from '../../../shared/pacu';
import type { OpsiBunyi } from '../../../shared/suara/mesin';
import type { AduKuat, buatAduKuat } from '../../bersama/adu';
import type { Aliran } from '../../bersama/aliran';
import type { KaitSungai } from '../../bersama/halaman';
import type { Sumbangan } from '../../bersama/peringkat';
import type { SimpananWin } from '../../bersama/win';
import type { IramaPacu, NilaiIrama, TombolIrama } from './irama';
import type { MeterPanggil } from './meter-panggil';
import type { ReguPendukung } from './regu';
import type { IsyaratKamera, LayarSinema } from './sinema';

export type PerSisi<T> = Record<SisiPacu, T>;

export interface MvpPacu {
  nama: string;
  m: number;
  av: string;
  lv: number;
}

export interface DataHasilPacu {
  hasil: 'menang' | 'kalah';
  win: number;
  winSebelum: number;
  /** The lead at the finish, in metres. */
  selisih: number;
  mvp: PerSisi<MvpPacu[]>;
  jeda: number;
}

export type KabarHasilPacu = Pick<DataHasilPacu, 'hasil' | 'win' | 'mvp' | 'selisih'> & { ronde: number };

/** Metres and seconds. K is the Kawan boat, L the Lawan boat. */
export interface KeadaanLombaPacu {
  fase: 'siap' | 'main' | 'hasil';
  ronde: number;
  win: number;
  winSebelum: number;
  posK: number;
  posL: number;
  /** This race's road; the rules have the next one's. */
  panjang: number;
  /** The boats' common progress. */
  rata: number;
  /** Kawan's lead, negative when Lawan leads. */
  gap: number;
  lajuK: number;
  lajuL: number;
  /** Checkpoints passed. */
  pos: number;
  /** The call to save the trailing boat was made. */
  selamat: boolean;
  waktu: number;
  siapT: number;
  introT: number;
  hasil: '' | 'menang' | 'kalah';
  hasilT: number;
  /** The Kawan boat's offset in its lane. */
  kemudi: number;
  tabrakT: number;
  guncang: number;
  diterapkan: number;
  masuk: number;
  dataHasil: DataHasilPacu | null;
  mvp: PerSisi<Peta<Sumbangan>>;
  dorong: PerSisi<number>;
  adu: AduKuat<SisiPacu> | null;
  aduJeda: number;
  finis100: boolean;
  pemimpin: '' | SisiPacu;
  salipJeda: number;
  juara: boolean;
  /** A peak scene holds the race. */
  jeda: boolean;
}

export interface InfoTimPacu {
  dorong: number;
  top: MvpPacu[];
  meter: { isi: number; target: number };
}

export interface KeadaanHudPacu
  extends Pick<KeadaanLombaPacu, 'fase' | 'ronde' | 'waktu' | 'win' | 'posK' | 'posL' | 'gap' | 'rata'> {
  /** Seconds to the finish. */
  sisa: number;
  target: number;
  panjang: number;
  kesulitan: KesulitanPacu;
  tenaga: number;
  tim: PerSisi<InfoTimPacu>;
}

export interface TampilAduPacu extends PerSisi<number> {
  lv: number;
  nama: string;
  sisa: number;
  topKawan: string[];
  topLawan: string[];
}

export interface KartuGiftPacu {
  tim: SisiPacu;
  judul: string;
  nama: string;
  n: number;
  ket: string;
  tingkat?: number;
}

/** What the rules ask of the HUD. */
export interface HudLomba {
  sinema: LayarSinema;
  update(keadaan: KeadaanHudPacu): void;
  toast(kartu: KartuGiftPacu): void;
  sorot(ev: string, n: number): void;
  hitung(nilai?: number | string): void;
  spanduk(teks: string, gaya?: string): void;
  nilai(nilai: NilaiIrama, combo: number, persen: number): void;
  tekanTombol(tombol: TombolIrama): void;
  adu(adu?: TampilAduPacu | null): void;
  aduSelesai(hasil: { menang: SisiPacu; bonus: number; persen: number }): void;
  panggil(tim: SisiPacu, kali: number, denganSpanduk?: boolean): void;
  selamatkan(tim: SisiPacu, detik: number): void;
  naik(kabar: { tim: SisiPacu; nama: string; lv: number }): void;
  hasil(kartu?: DataHasilPacu | null): void;
  jeda(detik: number): void;
}

/** What the rules ask of the scene. */
export interface PentasLomba {
  mulai(entri: Pick<EntriBusGift, 'kind' | 'n' | 'names' | 'per'>): void;
  /** Plays a scene of before the reload again, once its actors are there. */
  ulang: PentasLomba['mulai'];
  like(tim: SisiPacu, n: number): void;
  /** A log was hit there. */
  tabrak(x: number, z: number): void;
  kilau(tim: SisiPacu, nama: string, lv: number): void;
  pesta(pemenang: SisiPacu): void;
}

/** What the steps and the frames tell each other; none of it is stored. */
export interface TampakLomba {
  /** Seconds that were drawn. */
  jam: number;
  /** Spray behind the rival, 0 to 3: gifts raise it, frames spend it. */
  sembur: number;
  isyarat: IsyaratKamera | null;
}

/** All that the parts of the core share. */
export interface KonteksLomba {
  readonly S: KeadaanLombaPacu;
  readonly s: AturanPacu;
  readonly G: KaitSungai<KabarHasilPacu>;
  readonly hud: HudLomba;
  readonly pentas: PentasLomba;
  readonly tampak: TampakLomba;
  readonly win: SimpananWin;
  readonly irama: IramaPacu;
  readonly regu: ReguPendukung<SisiPacu>;
  readonly panggil: MeterPanggil<SisiPacu>;
  readonly adu: ReturnType<typeof buatAduKuat<SisiPacu>>;
  /** Viewers' coin totals as the service told them. */
  readonly kt: Map<string, number>;
  /** Viewers who may stand below their total. */
  readonly ktBaru: Set<string>;
  bunyi(nama: string, opsi?: OpsiBunyi): void;
  aliran: PerSisi<Aliran[]>;
  /** Gifts that came between two races. */
  tunda: EntriBusGift[];
  /** Runs only in a race, and is never set back. */
  jamMain: number;
  /** The result card while it waits for the finish shot. */
  kartu: DataHasilPacu | null;
  /** Levels that come back from a snapshot are no news. */
  memulihkan: boolean;
}
