import { fmtAngka } from '../angka';
import { bentuk, boolean, bulat, type IsiTabel, type Medan, pilihan, type Rentang, rekamDari } from '../bersih/bentuk';
import { adalahRekam, ambilMilik, keRekam, rapikanTeks } from '../bersih/saring';
import { hitungKode, kodeDonasi, pecahKeTangga, rpSingkat } from '../donasi';
import { DAFTAR_TIM, type Tim } from '../tim';
import { type GiftSel, MEDAN_GIFT, samaGift, type TandaGift } from './gift';
import { joinBawaan, type KindTim, kataJoin, pembersihJoin, type SetelanJoin } from './join';

export type { KindTim, SetelanJoin } from './join';

const PEMICU = {
  jenis: () => 'hadiah' as const,
  ...MEDAN_GIFT,
  /** Range of coin values of a rule that names no gift; `sampai` 0 has no upper end. */
  dari: bulat(1, { min: 1, maks: 1_000_000 }),
  sampai: bulat(0, { min: 0, maks: 1_000_000 }),
};
/** How often one gift runs its action. */
export const JUMLAH_AKSI_MAKS = 1000;
/** Rupiah for one run of a row by its code. */
export const RENTANG_HARGA_DONASI: Rentang = { min: 1, maks: 1_000_000_000 };

const DONASI = {
  on: boolean(false),
  kode: kodeDonasi as Medan<string>,
  harga: bulat(10_000, RENTANG_HARGA_DONASI),
};

export type PemicuGift = IsiTabel<typeof PEMICU>;
export type DonasiAturan = IsiTabel<typeof DONASI>;

/** One gift rule: which gift runs which action, and how often. */
export interface EventAturan {
  id: string;
  on: boolean;
  pemicu: PemicuGift;
  aksi: { kind: string; n: number };
  donasi?: DonasiAturan;
}

/** What a game's settings document holds of these rules. */
export interface AturanGame {
  events: readonly EventAturan[];
  join: SetelanJoin;
}

export type IkonPanduan = '' | 'koin' | 'donasi' | 'komentar' | 'like' | 'follow' | 'share';

/** One row of a team's gift guide. */
export interface BarisPanduan {
  id: string;
  tim: Tim;
  kind: string;
  nama: string;
  ket: string;
  img: string;
  gift: string;
  ikon: IkonPanduan;
  koin: number;
}

export interface InfoAksi {
  label: string;
  /** The side that the action serves. */
  golongan?: Tim;
  efek?: string;
}

export interface OpsiAturanEvent<A extends AturanGame = AturanGame> {
  AKSI: Readonly<Record<string, InfoAksi>>;
  /** Kinds of the join ladder's steps, the lowest first. */
  KIND_TINGKAT: KindTim;
  /** The kinds that each team may use. */
  AKSI_TIM: KindTim;
  like: Readonly<Record<Tim, string>>;
  joinBawaan?: Partial<SetelanJoin>;
  /** Texts of the guide: an action run n times, and a team's like. */
  ketAksi?(kind: string, n: number, aturan: A): string;
  ketLike?(tim: Tim, aturan: A): string;
}

/** Gift rules of a game; further ones are cut off. */
export const EVENT_MAKS = 80;

/** A game's gift rules and join block, for the game, its guide and the settings screens alike. */
export function buatAturanEvent<A extends AturanGame = AturanGame>(opsi: OpsiAturanEvent<A>) {
  const { AKSI, KIND_TINGKAT, AKSI_TIM, like } = opsi;
  const JOIN_BAWAAN: Readonly<SetelanJoin> = { ...joinBawaan(KIND_TINGKAT), ...opsi.joinBawaan };
  const cleanJoin = pembersihJoin(JOIN_BAWAAN, KIND_TINGKAT, AKSI_TIM);
  const ketAksi = opsi.ketAksi ?? ((kind: string) => ambilMilik(AKSI, kind)?.efek ?? '');
  const ketLike = opsi.ketLike ?? (() => '');

  const aksiDipakai = (kind: string) => DAFTAR_TIM.some((tim) => AKSI_TIM[tim].includes(kind));
  const timKind = (kind: string): Tim => ambilMilik(AKSI, kind)?.golongan ?? 'maju';
  const timBaris = (aturan: Pick<EventAturan, 'aksi'>): Tim => timKind(aturan.aksi.kind);

  const ATURAN = bentuk({
    on: boolean(true),
    pemicu: rekamDari(bentuk(PEMICU)),
    aksi: rekamDari(
      bentuk({
        kind: pilihan([...AKSI_TIM.maju, ...AKSI_TIM.mundur], KIND_TINGKAT.mundur[0]),
        n: bulat(1, { min: 1, maks: JUMLAH_AKSI_MAKS }),
      }),
    ),
  });
  const bersihkanDonasi = bentuk(DONASI).bersihkan;

  /** `posisi` is the rule's index in its list, from which it gets an id when it has none. */
  function cleanEvent(masuk: unknown, posisi = 0): EventAturan {
    const { id, donasi } = keRekam(masuk);
    return {
      id: rapikanTeks(id, 40) || `e${posisi + 1}`,
      ...ATURAN.bersihkan(masuk),
      ...(adalahRekam(donasi) && { donasi: bersihkanDonasi(donasi) }),
    };
  }

  function cleanEvents(masuk: unknown): EventAturan[] {
    const hasil: EventAturan[] = [];
    const terpakai = new Set<string>();
    for (const [i, isi] of (Array.isArray(masuk) ? masuk.slice(0, EVENT_MAKS) : []).entries()) {
      const { jenis } = keRekam(keRekam(isi).pemicu);
      if (jenis && jenis !== 'hadiah') continue;
      const aturan = cleanEvent(isi, i);
      while (terpakai.has(aturan.id)) aturan.id += 'x';
      terpakai.add(aturan.id);
      hasil.push(aturan);
    }
    return hasil;
  }

  function cocok({ on, pemicu }: EventAturan, gift: TandaGift & { koin?: number }): boolean {
    if (!on || pemicu.jenis !== 'hadiah') return false;
    if (pemicu.gift || pemicu.giftId) return samaGift(pemicu, gift);
    const koin = Number(gift.koin) || 0;
    return koin >= pemicu.dari && (pemicu.sampai === 0 || koin <= pemicu.sampai);
  }

  /** Every rule that a gift triggers, not only the first. */
  const eventsUntukGift = <E extends EventAturan>(events: readonly E[], gift: TandaGift & { koin?: number }): E[] =>
    events.filter((aturan) => cocok(aturan, gift));

  function giftUtama(aturan: Pick<AturanGame, 'events'>, tim: Tim): Pick<GiftSel, 'gift' | 'giftId'> {
    const utama = aturan.events.find((e) => e.on && e.pemicu.gift && timBaris(e) === tim)?.pemicu;
    return { gift: utama?.gift ?? '', giftId: utama?.giftId ?? 0 };
  }

  function kodeDonasiAktif(aturan: Pick<AturanGame, 'events'>) {
    return aturan.events.flatMap((e) => {
      if (!e.on || !e.donasi?.on || !e.donasi.kode) return [];
      return [{ e, kode: e.donasi.kode, harga: e.donasi.harga, tim: timBaris(e) }];
    });
  }

  /** A coin count as runs of the join ladder's actions, the largest step first. */
  const pecahTangga = (koin: unknown, join: Pick<SetelanJoin, 'tangga' | 'tanggaAksi'>, tim: Tim) =>
    pecahKeTangga(koin, join.tangga).map(({ i, kali }) => ({ i, kali, kind: join.tanggaAksi[tim][i] }));

  function panduanJoin(aturan: A, tim: Tim): BarisPanduan[] {
    const { join } = aturan;
    const { tampil } = join;
    const kinds = join.tanggaAksi[tim];
    const kata = kataJoin(join, tim);
    const hasil: BarisPanduan[] = [];
    const baris = (id: string, ikon: IkonPanduan, kind: string, nama: string, ket: string, koin = 0) =>
      hasil.push({ id, tim, kind, nama, ket, img: '', gift: '', ikon, koin });

    if (tampil.tangga !== false) {
      baris(`tangga-${tim}`, 'koin', kinds[2], 'Gift lain', 'sesuai koin', join.tangga[0]);
    }
    if (join.donasiKata && tampil.donasiLayar) {
      baris(`donasi-${tim}`, 'donasi', kinds[1], `Donasi "${kata}"`, `${rpSingkat(join.rpKoin)} = 1 koin`);
    }
    if (join.komentar && tampil.komentar) {
      baris(`gratis-${tim}-kata`, 'komentar', kinds[0], `Ketik "${kata}"`, 'Gabung');
    }
    if (join.like && tampil.like) {
      const nama = join.likeTiap > 1 ? `Tiap ${fmtAngka(join.likeTiap)} like` : 'Like';
      baris(`gratis-${tim}-like`, 'like', like[tim], nama, ketLike(tim, aturan));
    }
    for (const [cara, nama] of [
      ['follow', 'Follow'],
      ['share', 'Share'],
    ] as const) {
      if (!join[cara].on || !tampil[cara]) continue;
      const kind = kinds[join[cara].tingkat];
      baris(`gratis-${tim}-${cara}`, cara, kind, nama, ketAksi(kind, 1, aturan));
    }
    return hasil;
  }

  /** The guide: one row a gift rule, then each team's free ways to take part. */
  function panduan(aturan: A, gambarGift?: (giftId: number, gift: string) => string | undefined): BarisPanduan[] {
    const hasil: BarisPanduan[] = [];
    for (const { id, on, pemicu, aksi } of aturan.events) {
      const info = ambilMilik(AKSI, aksi.kind);
      if (!on || !info) continue;
      hasil.push({
        id,
        tim: timKind(aksi.kind),
        kind: aksi.kind,
        nama: aksi.n > 1 ? `${info.label} ×${aksi.n}` : info.label,
        ket: ketAksi(aksi.kind, aksi.n, aturan),
        img: (gambarGift?.(pemicu.giftId, pemicu.gift) || pemicu.img).slice(0, 500),
        gift: pemicu.gift,
        ikon: '',
        koin: pemicu.koin,
      });
    }
    return [...hasil, ...DAFTAR_TIM.flatMap((tim) => panduanJoin(aturan, tim))];
  }

  return {
    JOIN_BAWAAN,
    cleanJoin,
    cleanEvent,
    cleanEvents,
    timBaris,
    aksiDipakai,
    giftUtama,
    kodeDonasiAktif,
    pecahTangga,
    panduan,
    eventsUntukGift,
    hitungKode,
    rpSingkat,
    kodeDonasi,
    like,
  };
}

export type AturanEvent<A extends AturanGame = AturanGame> = ReturnType<typeof buatAturanEvent<A>>;
