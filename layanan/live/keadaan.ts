import type { Rekam } from '../../sv-game/shared/bersih/saring';
import type { DataPenonton, EventLive } from '../../sv-game/shared/live/event';
import type { BarisGift } from '../../sv-game/shared/live/jawaban';
import type { AnggotaBaru, NomorPesan, PesanGame, PesanPodium, RingkasTim } from '../../sv-game/shared/live/pesan';
import type { PesanOverlayRoblox } from '../../sv-game/shared/roblox/pesan';
import { perTim, type Tim } from '../../sv-game/shared/tim';
import type { PesanRoblox, Peserta } from '../roblox/tipe';
import { buatHitungGratis, CARA_GRATIS, hitunganAwal } from './hitung-gratis';
import { buatNamaLaporan, buatSebutan, sebutanAwal } from './sebutan';

/** What only the live's report reads of an action. */
export interface UntukLaporan {
  /** As what it counts a follow or a share, once, whose pushes are those of likes. */
  sebagai?: string;
}

/** A message as a live keeps it; the ones that must not run twice get a number. */
export type PesanLive = (PesanGame & UntukLaporan) | (PesanRoblox & NomorPesan);

/** An action for a game page, or for a game in Roblox. */
export type AksiLive = Extract<PesanLive, { t: 'tn_aksi' | 'rb_aksi' }>;

export interface Anggota extends AnggotaBaru {
  /** When the viewer came to the team. */
  t: number;
}

/** What a viewer has given in the live, under his newest name. */
export interface Pemberi {
  id: string;
  nama: string;
  handle: string;
  koin: number;
  gifts: number;
}

export interface Donatur {
  /** Lives of former versions have none. */
  id?: string;
  nama: string;
  handle: string;
  count: number;
  rp: number;
}

/** What a viewer has given a team in a round, under the name that the game knows. */
export interface Pendukung {
  id: string;
  nama: string;
  av: string;
  tim: string;
  koin: number;
}

/** What counts of a round's result. */
export interface IsiHasil {
  /** For the streamer's side: "menang" and "kalah" make the score. */
  hasil: string;
  ronde: number;
  /** The standing after it, by which a repeated report is known: the WIN counter, or both teams' wins as one text. */
  win: number | string;
  /** Each team's best of the round. The report reads their `nama`. */
  mvp: Record<Tim, Rekam | null> | null;
  /** Names a mode of the game that counts its rounds by itself. */
  mode?: string;
}

export interface HasilRonde extends IsiHasil {
  at: number;
  /** What the game page got as its answer. */
  podium: PesanPodium | PesanOverlayRoblox;
}

/** One line of a live's log. Everything that the service knows of a running live follows from these lines. */
export type Langkah =
  | {
      b: 'ev';
      at: number;
      e: EventLive;
      game: PesanLive[];
      /** The name by which the game knows the viewer from here on. */
      sebutan?: string;
      /** The coins that a donation counts for in the game. */
      koin?: number;
    }
  | { b: 'game'; at: number; game: PesanLive[] }
  | { b: 'hasil'; hasil: HasilRonde }
  /** From here on the game's messages wait until viewers see it again, or no longer. */
  | { b: 'tahan'; at: number; on: boolean }
  /** Lines before this one are missing; the numbers that they had are not given again. */
  | { b: 'nomor'; seq: number; wseq: number }
  /** A streak's last report, when it brings no new gift: the next one of its viewer counts from 1 again. */
  | { b: 'tutup'; at: number; e: EventLive };

type LangkahEvent = Extract<Langkah, { b: 'ev' }>;

export interface Bernomor<T> {
  no: number;
  at: number;
  isi: T;
}

/** A message, and how many gifts or donations it begins to play. */
interface PesanTersimpan extends Bernomor<PesanLive> {
  gift: number;
}

const berbayar = (e: EventLive) => e.t === 'gift' || e.t === 'donasi';

export const SIMPAN_BAYAR_MS = 180_000;
const SIMPAN_GRATIS_MS = 15_000;
/** A game window that was cut off goes on from where it was, so that no gift is missing in its round. */
const SIMPAN_GAME_MS = 900_000;
/** Seconds that a streamer with a phone may spend in another app before the game's effects wait for the return. */
export const TENGGANG_DETIK = 30;
/** About so many rows tell who gave a gift. */
const BARIS_GIFT = 2000;
const ANGGOTA_TERAKHIR = 5;
/** As many of a team as a game keeps. */
const ANGGOTA_MAKS = 300;

export const adalahAksi = (pesan: PesanLive): pesan is AksiLive => pesan.t === 'tn_aksi' || pesan.t === 'rb_aksi';

/** An action as the gift board names it, which need not be the kind that stands in for it. */
export const namaAksi = (aksi: AksiLive) => ('km' in aksi && aksi.km) || aksi.kind;

/** A gift or a donation at work. Likes and follows wait too, but nobody counts them. */
export const efek = (pesan: PesanLive) => pesan.t === 'tn_aksi' && !pesan.ev?.startsWith('gratis-');

const jumlahGift = (pesan: readonly PesanTersimpan[]) => pesan.reduce((n, { gift }) => n + gift, 0);

function tambahkanGift(papan: Map<string, BarisGift>, kunci: string, baru: BarisGift) {
  const lama = papan.get(kunci);
  const jumlah = (medan: 'koin' | 'repeat_count') => (lama?.[medan] ?? 0) + baru[medan];
  papan.set(kunci, { ...baru, koin: jumlah('koin'), repeat_count: jumlah('repeat_count') });
}

/** All that a live's state is made of. A snapshot keeps this record whole: what is added here survives a restart. */
export const keadaanAwal = () => ({
  seq: 0,
  wseq: 0,
  events: [] as Bernomor<EventLive>[],
  pesan: [] as PesanTersimpan[],
  /** The highest number of a paid and of a free event that is no longer kept. */
  hilang: { bayar: 0, gratis: 0 },
  sebutan: sebutanAwal(),
  anggota: new Map<string, Anggota>(),
  /** In a Roblox game: who has joined, and each one's coins that were short of an action. */
  peserta: new Map<string, Peserta>(),
  sisaKoin: new Map<string, number>(),
  /** What no game in Roblox has been given yet. */
  untukRoblox: [] as Bernomor<PesanRoblox>[],
  suka: new Map<string, number>(),
  gratis: hitunganAwal(),
  tim: { maju: { n: 0, akhir: [] }, mundur: { n: 0, akhir: [] } } as Record<Tim, RingkasTim>,
  pemberi: new Map<string, Pemberi>(),
  /** Coins of the running round, for its podium. */
  ronde: new Map<string, Pendukung>(),
  /** The last number that went out before messages were held back; Infinity while none is. */
  batas: Number.POSITIVE_INFINITY,
  /** Gifts and donations that were held back for too long, and the coins of those that will push in a later round. */
  lewat: 0,
  nanti: new Map<string, Pendukung>(),
  gift: new Map<string, { count: number; koin: number }>(),
  donatur: new Map<string, Donatur>(),
  barisGift: new Map<string, BarisGift>(),
  hasil: [] as HasilRonde[],
  aksi: new Map<string, number>(),
  hitung: { gifts: 0, koin: 0, like: 0, komentar: 0, penontonPuncak: null as number | null },
  giftTim: { maju: 0, mundur: 0 },
});

export type IsiKeadaan = ReturnType<typeof keadaanAwal>;

/**
 * The running live as it follows from its log; after a restart the same lines lead to the same state, from the start or
 * from a snapshot. It has no variables beside `ini`, so that a snapshot misses none.
 */
export function buatKeadaanLive(ini: IsiKeadaan = keadaanAwal()) {
  const { pesan, hilang, anggota, peserta, sisaKoin, suka, tim, pemberi } = ini;
  const { gift, donatur, barisGift, hasil, aksi, hitung, giftTim } = ini;
  const gratis = buatHitungGratis(ini.gratis);
  const sebutan = buatSebutan(ini.sebutan);

  /** What a team got stays with it when its giver changes teams. */
  function tambahkanRonde(papan: Map<string, Pendukung>, baru: Pendukung) {
    const kunci = `${baru.tim}:${baru.id}`;
    papan.set(kunci, { ...baru, koin: (papan.get(kunci)?.koin ?? 0) + baru.koin });
  }

  function catatRonde({ id, name, avatar: av }: DataPenonton, tim: string, koin: number) {
    const papan = ini.batas === Number.POSITIVE_INFINITY ? ini.ronde : ini.nanti;
    tambahkanRonde(papan, { id, nama: sebutan.ambil(id) ?? name, av, tim, koin });
  }

  function catatGift(e: EventLive, user: DataPenonton) {
    const banyak = e.run ?? 0;
    const koin = e.koin ?? 0;
    const { id, name: nama, handle } = user;
    const tim = anggota.get(id)?.tim ?? '';
    hitung.gifts += banyak;
    hitung.koin += koin;
    if (tim) giftTim[tim] += banyak;
    const lama = pemberi.get(id);
    pemberi.set(id, { id, nama, handle, koin: (lama?.koin ?? 0) + koin, gifts: (lama?.gifts ?? 0) + banyak });
    catatRonde(user, tim, koin);
    const namaGift = e.gift ?? '';
    const jumlah = gift.get(namaGift) ?? { count: 0, koin: 0 };
    gift.set(namaGift, { count: jumlah.count + banyak, koin: jumlah.koin + koin });
    const baris = { id, status: 'charged', koin, nickname: nama, gift_name: namaGift, repeat_count: banyak };
    tambahkanGift(barisGift, JSON.stringify([id, namaGift]), baris);
  }

  function catatDonasi({ rp = 0 }: EventLive, user: DataPenonton, game: PesanLive[], koin: number) {
    const { id, name: nama, handle } = user;
    const lama = donatur.get(id);
    donatur.set(id, { id, nama, handle, count: (lama?.count ?? 0) + 1, rp: (lama?.rp ?? 0) + rp });
    // A donation with a code may push for a team that its sender has not joined.
    const aksi = game.find((pesan) => pesan.t === 'tn_aksi');
    if (koin <= 0) return;
    catatRonde(user, aksi?.tp ?? anggota.get(id)?.tim ?? '', koin);
    const baris = { id, status: 'charged', koin, nickname: nama, gift_name: '', repeat_count: 0 };
    tambahkanGift(barisGift, JSON.stringify([id]), baris);
  }

  function catatEvent({ e, at, koin = 0 }: LangkahEvent, game: PesanLive[]) {
    const { user } = e;
    if (e.t === 'viewers') hitung.penontonPuncak = Math.max(hitung.penontonPuncak ?? 0, e.count ?? 0);
    if (e.t === 'chat') hitung.komentar++;
    if (!user) return;
    if (e.t === 'like') {
      hitung.like += e.count ?? 1;
      suka.set(user.id, (suka.get(user.id) ?? 0) + (e.count ?? 1));
    } else if (e.t === 'gift') catatGift(e, user);
    else if (e.t === 'donasi') catatDonasi(e, user, game, koin);
    const cara = CARA_GRATIS.find((satu) => satu === e.t);
    if (cara && game.some(adalahAksi)) gratis.catat(user.id, cara, at);
  }

  function pindahkan({ id, nama, av, tim: ke, cara }: AnggotaBaru, at: number) {
    const lama = anggota.get(id);
    if (lama) {
      tim[lama.tim].n--;
      tim[lama.tim].akhir = tim[lama.tim].akhir.filter((siapa) => siapa.id !== id);
    }
    anggota.set(id, { id, nama, av, tim: ke, cara, t: at });
    tim[ke].n++;
    tim[ke].akhir = [{ id, nama, av }, ...tim[ke].akhir].slice(0, ANGGOTA_TERAKHIR);
  }

  function hitungAksi(satu: AksiLive) {
    const sebagai = 'sebagai' in satu && satu.sebagai;
    const nama = sebagai || namaAksi(satu);
    if (Number(satu.n) > 0) aksi.set(nama, (aksi.get(nama) ?? 0) + (sebagai ? 1 : Number(satu.n)));
  }

  /** Hands out, once, what a game in Roblox is to have, up to a number. Only what it has been given has run. */
  function ambilUntukRoblox(sampai = ini.wseq) {
    const diambil = ini.untukRoblox.filter(({ no }) => no <= sampai);
    ini.untukRoblox = ini.untukRoblox.filter(({ no }) => no > sampai);
    for (const { isi } of diambil) if (isi.t === 'rb_aksi' && !isi.uji) hitungAksi(isi);
    return diambil;
  }

  function catatPesan(satu: PesanLive, at: number, gift: number, uji: boolean) {
    if (satu.t === 'tn_tim' && satu.baru) pindahkan(satu.baru, at);
    if (satu.t === 'rb_ikut') peserta.set(satu.siapa.id, satu.siapa);
    if (satu.t === 'rb_aksi' && satu.sisaKoin !== undefined) sisaKoin.set(satu.siapa.id, satu.sisaKoin);
    const wseq = ++ini.wseq;
    pesan.push({ no: wseq, at, isi: { ...satu, wseq, at }, gift });
    if (satu.t === 'rb_ikut' || satu.t === 'rb_aksi') ini.untukRoblox.push({ no: wseq, at, isi: satu });
    else if (!uji && adalahAksi(satu)) hitungAksi(satu);
  }

  function tahan(on: boolean, at: number) {
    pangkas(at);
    ini.batas = on ? ini.wseq : Number.POSITIVE_INFINITY;
    if (on) return;
    for (const siapa of ini.nanti.values()) tambahkanRonde(ini.ronde, siapa);
    ini.nanti = new Map();
  }

  /** Applies one line; the result is what has to be sent, with its numbers. */
  function terapkan(langkah: Langkah) {
    if (langkah.b === 'tutup') return { game: [] };
    if (langkah.b === 'nomor') {
      ({ seq: ini.seq, wseq: ini.wseq } = langkah);
      return { game: [] };
    }
    if (langkah.b === 'tahan') {
      tahan(langkah.on, langkah.at);
      return { game: [] };
    }
    if (langkah.b === 'hasil') {
      hasil.push(langkah.hasil);
      ini.ronde = new Map();
      gratis.rondeBaru();
      return { game: [] };
    }
    const e = langkah.b === 'ev' ? langkah.e : undefined;
    const uji = e?.status === 'test';
    /** The message with which a gift or a donation begins to play. */
    const awal = e && !uji ? langkah.game.findIndex(efek) : -1;
    const sebelum = pesan.length;
    for (const [i, satu] of langkah.game.entries()) {
      catatPesan(satu, langkah.at, i === awal ? (e?.run ?? 1) : 0, uji);
    }
    const game = pesan.slice(sebelum).map(({ isi }) => isi);
    if (langkah.b === 'game') return { game };
    if (langkah.sebutan && langkah.e.user) sebutan.catat(langkah.e.user.id, langkah.sebutan);
    if (!uji) catatEvent(langkah, game);
    if (langkah.e.t === 'viewers') return { game };
    ini.events.push({ no: ++ini.seq, at: langkah.at, isi: langkah.e });
    return { game, ev: ini.events.at(-1) };
  }

  /** Forgets what nobody may ask for any more. */
  function pangkas(kini: number) {
    const tetap = ({ at, isi }: Bernomor<EventLive>) =>
      kini - at <= (berbayar(isi) ? SIMPAN_BAYAR_MS : SIMPAN_GRATIS_MS);
    for (const satu of ini.events) {
      if (!tetap(satu)) hilang[berbayar(satu.isi) ? 'bayar' : 'gratis'] = satu.no;
    }
    ini.events = ini.events.filter(tetap);
    const muda = pesan.findIndex(({ at }) => kini - at <= SIMPAN_GAME_MS);
    if (muda === 0) return;
    const lupa = pesan.splice(0, muda < 0 ? pesan.length : muda);
    ini.lewat += jumlahGift(lupa.filter(({ no }) => no > ini.batas));
  }

  const pesanSetelah = (no: number) => pesan.filter((satu) => satu.no > no);
  /** Gifts and donations that wait, and those that waited for too long. */
  const tertahan = () => ({ tunda: jumlahGift(pesanSetelah(ini.batas)), tundaLewat: ini.lewat });
  /** The report tells viewers apart by their ids, the game by its names. */
  const denganId = (mvp: Rekam | null) => mvp && { ...mvp, id: sebutan.cari(mvp.nama) };

  const teratas = <T>(peta: Map<string, T>, nilai: (isi: T) => number, n?: number) =>
    [...peta].sort(([, a], [, b]) => nilai(b) - nilai(a)).slice(0, n);

  /** Everybody whose gifts or donations counted in the game, the best supporter first. */
  function pendukung() {
    const koin = new Map<string, number>();
    for (const { id = '', koin: n } of barisGift.values()) koin.set(id, (koin.get(id) ?? 0) + n);
    return new Map(teratas(koin, (n) => n).map(([id]) => [id, (pemberi.get(id) ?? donatur.get(id))!]));
  }

  return {
    /** What a snapshot keeps. */
    isi: ini,
    terapkan,
    pangkas,
    sebutan,
    anggota,
    peserta,
    sisaKoin,
    ambilUntukRoblox,
    suka,
    gratis,
    hasil,
    hilang,
    hitung,
    get seq() {
      return ini.seq;
    },
    get wseq() {
      return ini.wseq;
    },
    eventSetelah: (no: number) => ini.events.filter((satu) => satu.no > no),
    pesanSetelah,
    get batas() {
      return ini.batas;
    },
    tertahan,
    tim,
    /** Both teams for a window that opens: who has joined cannot join again, so it hears of them by name. */
    timLengkap: () =>
      perTim((mana) => {
        const milik = [...anggota.values()].filter((siapa) => siapa.tim === mana).toReversed();
        return { n: milik.length, akhir: milik.slice(0, ANGGOTA_MAKS).map(({ id, nama, av }) => ({ id, nama, av })) };
      }),
    koinPenonton: (id: string) => pemberi.get(id)?.koin ?? 0,
    /** 1 to 3 for those who have given most in this live, 0 for all others. */
    peringkat: (id: string) =>
      pemberi.has(id) ? teratas(pemberi, ({ koin }) => koin, 3).findIndex(([siapa]) => siapa === id) + 1 : 0,
    /** Who gave what in the running round; `t` orders them by their first gift. */
    pendukungRonde: () => [...ini.ronde.values()].map((siapa, t) => ({ ...siapa, t })),
    ringkasan(mulai: number, selesai: number) {
      const { tunda, tundaLewat } = tertahan();
      const menang = hasil.filter((satu) => satu.hasil === 'menang').length;
      return {
        durationS: Math.round((selesai - mulai) / 1000),
        stats: { gifts: hitung.gifts, koin: hitung.koin, pendukung: pendukung().size },
        rounds: hasil.length,
        hostScore: { host: menang, viewers: hasil.filter((satu) => satu.hasil === 'kalah').length },
        timGift: giftTim,
        aksiSering: teratas(aksi, (n) => n, 10).map(([kind, n]) => ({ kind, n })),
        interaksi: { like: hitung.like, komentar: hitung.komentar, penontonPuncak: hitung.penontonPuncak },
        tunda: { batal: tunda + tundaLewat },
        game: {
          mvp: hasil.flatMap(({ mvp }) => (mvp ? { maju: denganId(mvp.maju), mundur: denganId(mvp.mundur) } : [])),
        },
      };
    },
    /** Who gave what, the best supporter first. Beyond the limit, rows without a viewer complete the totals. */
    gifts() {
      const orang = pendukung();
      const urutan = new Map([...orang.keys()].map((id, i) => [id, i]));
      const tempat = ({ id = '' }: BarisGift) => urutan.get(id) ?? 0;
      const sebut = buatNamaLaporan(orang.values());
      const hasil: BarisGift[] = [];
      const lain = new Map<string, BarisGift>();
      for (const baris of [...barisGift.values()].sort((a, b) => tempat(a) - tempat(b))) {
        const { id = '' } = baris;
        if (hasil.length < BARIS_GIFT || hasil.at(-1)?.id === id) {
          const siapa = orang.get(id)!;
          hasil.push({ ...baris, nickname: sebut(siapa), handle: siapa.handle });
        } else tambahkanGift(lain, baris.gift_name, { ...baris, id: '', nickname: '' });
      }
      return [...hasil, ...lain.values()];
    },
    /** What statistics and the leaderboard need of this live: everybody, since a viewer's lives are added up. */
    rekap: () => ({
      pendukung: [...pemberi.values()],
      gift: [...gift].map(([name, isi]) => ({ name, ...isi })),
      donatur: [...donatur.values()],
    }),
  };
}

export type KeadaanLive = ReturnType<typeof buatKeadaanLive>;
