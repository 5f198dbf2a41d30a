import type { EntriBusGift } from '../../runtime/bus-gift';
import type { PodiumPendukung } from '../../shared/aturan/penonton';
import type {
  AturanPentoldaki,
  IdTemaPentoldaki,
  JenisGratisPentoldaki,
  KindPentoldaki,
} from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';
import type { JenisRintanganPentoldaki, LetakRintanganPentoldaki, PolaPentoldaki } from './lintasan';

// Times are seconds, moments are read on the simulation's clock (`now`), distances are metres.

export type PerTim<T = number> = Record<Tim, T>;
/** By viewer name, without inherited keys. */
export type PerNama<T> = Record<string, T>;
export type PerKind<T> = Partial<Record<KindPentoldaki, T>>;

export type FasePentoldaki = 'ayo' | 'main' | 'sinema' | 'akhir' | 'hasil';
export type PoseHostPentoldaki = 'jalan' | 'lompat' | 'macet' | 'tertahan' | 'gerbang' | 'akhir';
export type VarianSinemaPentoldaki = 'dekat' | 'unggul' | 'tertinggal';
export type UjungPentoldaki = 'gerbang' | 'gerobak';
export type JenisInteraksiPentoldaki = JenisGratisPentoldaki | 'komentar' | 'gabung';
/** `lama`: he joined before this window could hear of it. */
export type SebabGabungPentoldaki = JenisInteraksiPentoldaki | 'gift' | 'gratis' | 'lama';

export interface PenontonPentoldaki {
  nama: string;
  /** Over https, or empty. */
  av: string;
}

/** The seller. */
export interface HostPentoldaki {
  /** Height above the road, and its speed. */
  y: number;
  vy: number;
  udara: boolean;
  /** When the host last pressed, and whether that jump still waits. */
  tekan: number;
  antre: boolean;
  jedaDarat: number;
  /** Time for which he is still stuck, sliding back at `mundurLaju`. */
  henti: number;
  mundurLaju: number;
  /** Time since the last press. */
  diam: number;
  menoleh: boolean;
  otomatis: boolean;
  keadaan: PoseHostPentoldaki;
  /** When the last three jumps began; they still run through the rows. */
  lompatT0: number[];
}

export interface RintanganPentoldaki extends LetakRintanganPentoldaki {
  /** Crossed upwards; hit; swept away by a push. */
  lewat: boolean;
  kena: boolean;
  tersapu: boolean;
}

/** A running push. Later ones of its kind merge into it. */
export interface DorongPentoldaki {
  kind: KindPentoldaki;
  tim: Tim;
  /** Still to move. */
  m: number;
  /** Metres of one unit, and coins a metre (0 for a free kind). */
  D: number;
  r: number;
  gift: boolean;
  umur: number;
  /** When it should be done. */
  akhir: number;
}

/**
 * Who sent how many units of a gift; the empty name stands for unknown senders. `bonus` is the coins of these units that
 * count although they were not paid; no ranking has them.
 */
export type BagiGiftPentoldaki = PerNama<{ n: number; av: string; bonus?: number }>;

export interface GiftTundaPentoldaki {
  n: number;
  /** How many of these the service has made of follows. */
  ikut?: number;
  per: BagiGiftPentoldaki;
}

/** What limits a viewer's free actions. It goes with him to the other team. */
export interface JatahGratisPentoldaki {
  /** Likes that have not made a push yet. */
  likeSisa: number;
  /** Start and count of the like window. */
  likeT0: number;
  likeN: number;
  /** His last scored comment. */
  komenT: number;
  /** The round of his last follow. */
  followR: number;
  /** The round of his last share, the count in it, and the moment. */
  shareR: number;
  shareN: number;
  shareT: number;
}

export interface AnggotaPentoldaki extends PenontonPentoldaki, JatahGratisPentoldaki {
  /** Number and moment of his joining. */
  seq: number;
  t: number;
  /** Coins, metres and Raja Oyen score of this round. */
  koin: number;
  m: number;
  skor: number;
  /** Coins since he joined this team. */
  koinLive: number;
}

export interface BarisPeringkatPentoldaki
  extends Pick<AnggotaPentoldaki, 'nama' | 'av' | 'koin' | 'koinLive' | 'seq' | 't'> {
  raja: boolean;
  mahkota: boolean;
}

/** It stays the same object until the team changes, so `===` tells whether there is anything to redraw. */
export interface PeringkatTimPentoldaki {
  readonly daftar: readonly BarisPeringkatPentoldaki[];
  readonly total: number;
  /** Members who are not listed. */
  readonly lebih: number;
}

/** A gift that asks for a cinematic. */
export interface GiftSinemaPentoldaki {
  tim: Tim;
  kind: KindPentoldaki;
  n: number;
  by: string;
  av: string;
  koin: number;
  /** Once others have joined it: the coins that each giver's share in the kind that shows has cost. */
  per?: [nama: string, koin: number][];
}

export interface IsiSinemaPentoldaki extends GiftSinemaPentoldaki {
  varian: VarianSinemaPentoldaki;
  duel: boolean;
  /** The other team's answer. */
  lawan: Omit<GiftSinemaPentoldaki, 'tim'> | null;
  lama: number;
}

export interface SinemaPentoldaki extends IsiSinemaPentoldaki {
  t0: number;
  /** The one that follows at once. */
  antre: GiftSinemaPentoldaki | null;
}

export interface AkunPentoldaki {
  /** Units that came by the gift bus, and pushes made of free interactions. */
  gift: number;
  gratis: number;
  koin: PerTim;
  /** Push metres received and moved. */
  mMasuk: PerTim;
  mJalan: PerTim;
  hp: Record<UjungPentoldaki, number>;
}

/** Per team `mMasuk` is always `mJalan` + `sisa` (in running pushes) + `bawa` (carried to the next race). */
export interface NeracaPentoldaki extends AkunPentoldaki {
  sisa: PerTim;
  bawa: PerTim;
  /** Units of held gifts. */
  tertunda: number;
}

export interface MvpPentoldaki extends PenontonPentoldaki {
  koin: number;
  m: number;
}

export interface HasilRondePentoldaki {
  pemenang: Tim;
  ronde: number;
  /** With this round counted. */
  win: number;
  waktu: number;
  koin: PerTim;
  mvp: PerTim<MvpPentoldaki[]>;
  podium: PerTim<PodiumPendukung[]>;
  mvpUtama: MvpPentoldaki | null;
  raja: PenontonPentoldaki | null;
  juara: boolean;
}

/** Plain data, written whole into snapshots. Rounds and restores replace its parts: keep `S`, never a part of it. */
export interface KeadaanPentoldaki {
  A: AturanPentoldaki;
  /** It runs in every phase and through all rounds. */
  now: number;
  fase: FasePentoldaki;
  faseT: number;
  ronde: number;
  /** The buyers' wins less those of the cats. */
  win: number;
  /** Raced in this round. */
  waktu: number;
  tema: IdTemaPentoldaki;
  pola: PolaPentoldaki;
  /** The cart, from the pond, and its speed in the last step. */
  pos: number;
  vMaju: number;
  /** How fast each team pushed in the last step. */
  laju: PerTim;
  hpGerbang: number;
  hpGerbangMax: number;
  hpGerobak: number;
  hpGerobakMax: number;
  dorong: DorongPentoldaki[];
  /** Gifts held while the race does not run, and metres carried over from an earlier round. */
  tunda: PerKind<GiftTundaPentoldaki>;
  tundaM: PerKind<number>;
  /** Time for which obstacles are still swept away. */
  matiRintangan: number;
  host: HostPentoldaki;
  rintangan: RintanganPentoldaki[];
  lolosBeruntun: number;
  anggota: PerTim<PerNama<AnggotaPentoldaki>>;
  /** How many of each team this window knows, and how many the service has last counted. */
  jumlah: PerTim;
  terdaftar: PerTim;
  seq: number;
  raja: PenontonPentoldaki | null;
  koinRonde: PerTim;
  /** The round's givers; it keeps those who have left the team. `ord` orders equal coins. */
  koinTim: PerTim<PerNama<{ koin: number; m: number; av: string; ord: number }>>;
  ordKoin: number;
  /** Each team's last paid gift of the round. */
  giftT: PerTim;
  /** The push duel; `jeda` is the rest that is left before another. */
  adu: { on: boolean; t: number; lv: number; jeda: number };
  /** The next round is held back. */
  tahan: boolean;
  sinema: SinemaPentoldaki | null;
  /** When the last one ended, and how many had followed one another by then without a gap. */
  sinemaAkhir: number;
  sinemaBeruntun: number;
  /** Time since the round was decided. */
  akhirT: number;
  hasil: HasilRondePentoldaki | null;
  akun: AkunPentoldaki;
}

export interface StatusPentoldaki {
  fase: FasePentoldaki;
  ronde: number;
  win: number;
  jarak: number;
  panjang: number;
  /** Of the gate. */
  hp: number;
  hpMax: number;
  hpGerobak: number;
  hpGerobakMax: number;
  tema: IdTemaPentoldaki;
  waktu: number;
  raja: string;
  pembeli: number;
  oyen: number;
  adu: 0 | 1;
  sinema: Tim | '';
}

export interface PengirimPentoldaki extends PenontonPentoldaki {
  n: number;
  bonus?: number;
}

export interface IsiGiftPentoldaki {
  kind: KindPentoldaki;
  tim: Tim;
  tingkat: number;
  /** Of one unit. */
  koin: number;
  khusus: boolean;
  n: number;
  /** How many of these the service has made of follows. */
  ikut: number;
  /** The main part of gifts that are each big enough for a cinematic. */
  besar: boolean;
  /** The top three senders, of big gifts all; and how many there are. */
  per: PengirimPentoldaki[];
  pengirim: number;
}

type Anggota = PenontonPentoldaki & { tim: Tim };
type Rintangan = { jenis: JenisRintanganPentoldaki; i: number; z: number };
type SinemaSusulan = Omit<GiftSinemaPentoldaki, 'koin'>;

export type KejadianPentoldaki =
  | { t: 'ronde'; ronde: number; tema: IdTemaPentoldaki; pola: PolaPentoldaki; bawa: PerTim }
  | { t: 'mulai'; ronde: number }
  | ({ t: 'gabung'; sebab: SebabGabungPentoldaki; pindah: boolean; jumlah: number } & Anggota)
  | ({ t: 'raja'; sebelum: string } & PenontonPentoldaki)
  | ({ t: 'gift'; ev: string; ditunda: boolean } & IsiGiftPentoldaki)
  /** A held gift is released. */
  | ({ t: 'jalan' } & IsiGiftPentoldaki)
  | ({ t: 'like'; n: number; aksi: number } & Anggota)
  | ({ t: 'follow' } & Anggota)
  | ({ t: 'share'; ke: number } & Anggota)
  | ({ t: 'sinemaMulai' } & IsiSinemaPentoldaki)
  | ({ t: 'sinemaDuel' } & IsiSinemaPentoldaki)
  | ({ t: 'sinemaGabung'; lawan?: true } & SinemaSusulan)
  | ({ t: 'sinemaAntre' } & SinemaSusulan)
  | ({ t: 'sinemaSingkat' } & GiftSinemaPentoldaki)
  | { t: 'sinemaSelesai'; tim: Tim | ''; n: number; duel: boolean; batal?: true }
  | { t: 'aduMulai'; lv: number }
  | { t: 'aduLevel'; lv: number }
  | { t: 'aduSelesai' }
  | { t: 'menoleh' }
  | { t: 'otomatis'; on: boolean }
  | { t: 'lompat'; otomatis: boolean }
  | { t: 'darat' }
  | ({ t: 'lolos'; beruntun: number } & Rintangan)
  | ({ t: 'kena' } & Rintangan)
  | ({ t: 'sapu' } & Rintangan)
  | { t: 'ambang'; sisi: UjungPentoldaki; p: number }
  | { t: 'akhir'; hasil: HasilRondePentoldaki }
  | { t: 'hitung'; n: number }
  | { t: 'brak'; pemenang: Tim }
  | { t: 'hasil'; hasil: HasilRondePentoldaki };

/** The events of some kinds: `KejadianDari<'gift' | 'jalan'>`. */
export type KejadianDari<T extends KejadianPentoldaki['t']> = Extract<KejadianPentoldaki, { t: T }>;

export interface InteraksiPentoldaki {
  jenis: JenisInteraksiPentoldaki;
  nama: string;
  av?: string;
  tim?: string;
  /** Likes. */
  n?: number;
  teks?: string;
  /** False when the service has made the push already: the viewer is only booked, and no limit holds. */
  dorong?: boolean;
}

export interface HasilInteraksiPentoldaki {
  tim: Tim;
  kind: KindPentoldaki | '';
  /** Pushes earned, and likes counted. */
  aksi: number;
  like?: number;
}

/** The notice of a big gift, given just before the gift goes into the bus. */
export interface GiftBesarPentoldaki {
  tim: string;
  /** Of one of them. */
  koin: number;
  n?: number;
  kind?: string;
  by?: string;
  av?: string;
}

export interface OpsiIntiPentoldaki {
  aturan?: unknown;
  /** The seller always jumps by himself. */
  otomatisPaksa?: boolean;
  /** The automatic jump takes on every obstacle. */
  pintar?: boolean;
}

export interface IntiPentoldaki {
  readonly S: KeadaanPentoldaki;
  langkah(dt: number): void;
  /** Takes what the bus drained. Call it with null too: big-gift notices wait for it. */
  terima(daftar: readonly (EntriBusGift | null)[] | null): void;
  interaksi(interaksi: InteraksiPentoldaki): HasilInteraksiPentoldaki | null;
  /** What the service knows of a team: its size, and its newest members, who are not welcomed again. */
  daftarkan(tim: Tim, n: number, anggota: readonly PenontonPentoldaki[]): void;
  /** A press at the moment `t`; false when it starts no jump. */
  lompat(t?: number): boolean;
  barisan(tim: Tim, maks?: number): PeringkatTimPentoldaki;
  besar(kabar: GiftBesarPentoldaki): boolean;
  /** Drops the running round without a winner. */
  rondeBaru(): void;
  tahan(on: boolean): boolean;
  /** Keeps a round from starting, until the streamer's rules have come. */
  tahanMulai(on: boolean): void;
  /** Lays some rules over the present ones. */
  atur(aturan: unknown): void;
  winManual(tambah: number): void;
  resetWin(): void;
  setOtomatis(on: boolean, pintar?: boolean): void;
  /** For tests. */
  setel(nilai: { pos?: number; hpGerbang?: number; hpGerobak?: number }): void;
  /** Hands over the events since the last call. */
  kuras(): KejadianPentoldaki[] | null;
  tertunda(): number;
  akun(): NeracaPentoldaki;
  /** Fills `S` from a state or from `{S}`; false, with nothing changed, for anything else. */
  dariPotret(potret: unknown): boolean;
  status(): StatusPentoldaki;
}
