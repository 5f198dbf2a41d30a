import { ambilMilik, keRekam } from '../../../sv-game/shared/bersih/saring';
import { RENTANG as RENTANG_KUALIBELANGA } from '../../../sv-game/shared/kualibelanga/aksi';
import { fmtMeter } from '../../../sv-game/shared/lomba/aksi';
import { RENTANG as RENTANG_PACU3 } from '../../../sv-game/shared/pacu3/aksi';
import { AKSI_TANGGA, type AksiTangga } from '../../../sv-game/shared/tangga/aksi';
import {
  bersihkanJoinTangga,
  kindGratisTerpilih,
  type PemicuAksiGratis,
  pilihanKindGratis,
} from '../../../sv-game/shared/tangga/aksi-gratis';
import { RENTANG_ATURAN_TANGGA } from '../../../sv-game/shared/tangga/aturan';
import { type AturanMeter, fmtMeterTanjakan, meterDorongLike } from '../../../sv-game/shared/tanjakan/meter';
import { RENTANG_ATURAN_TANJAKAN } from '../../../sv-game/shared/tanjakan/setelan-aturan';
import { SISI_TIM, type Tim } from '../../../sv-game/shared/tim';
import { formatAngka } from '../../inti/dasar/angka';
import { namaAksiTangga, teksAksiGratisTangga } from '../../inti/model-game/baris-event';
import { ambilDefinisiGame } from '../../inti/model-game/definisi';
import { SPASI_TETAP } from '../../kit/huruf';
import type { BatasAngka } from '../aturan/ikat';

// What likes, comments, follows and shares do, as the phone's settings show and change it.

export const PEMICU_GRATIS_HP = ['like', 'komentar', 'follow', 'share'] as const;
export type PemicuGratis = (typeof PEMICU_GRATIS_HP)[number];

export const LABEL_PEMICU_GRATIS: Readonly<Record<PemicuGratis, string>> = {
  like: 'Like',
  komentar: 'Komentar gabung',
  follow: 'Follow',
  share: 'Share',
};

export const IKON_PEMICU_HP: Readonly<Record<PemicuGratis, string>> = {
  like: 'suka',
  komentar: 'komentar',
  follow: 'ikuti',
  share: 'bagikan-live',
};

// ---------------------------------------------------------------- texts

/** A formatter that adds the unit metres. */
const teksMeterHp =
  (tulis: (meter: number) => string) =>
  (meter: number): string =>
    `${tulis(meter)}${SPASI_TETAP}m`;

/** Keeps a number and its unit on one line. */
export const rapikanSpasiSatuan = (teks: string): string =>
  teks.replace(/(\d) (?=(?:tangga|like|dtk)\b)/g, `$1${SPASI_TETAP}`);

// ---------------------------------------------------------------- per game

export interface AturGratisHp {
  /** The rule that says how far one like push reaches. */
  kunciLike: string;
  /** The ranges of the rules' numbers. */
  rentang: Readonly<Record<string, BatasAngka>>;
  langkahLike?: number;
  satuan: 'tangga' | 'm';
  labelLike?: string;
  teksLike: (nilai: number, aturan?: AturanMeter) => string;
  /** Warns of a follow or share on a high tier. */
  besar?: true;
  /** Viewers who were put into a team are marked in the game. */
  otomatis?: true;
  /** Each team has an action of its own for every trigger. */
  perTim?: true;
  /** Its gift panel shows from the start; elsewhere only a key of the PC's game window does that. */
  panel?: true;
  ketKomentar?: string;
}

const meterLomba = teksMeterHp(fmtMeter);
const meterTanjakan = teksMeterHp(fmtMeterTanjakan);

export const ATUR_GRATIS_HP: Readonly<Record<string, AturGratisHp>> = {
  tangga: {
    kunciLike: 'likeTangga',
    rentang: RENTANG_ATURAN_TANGGA,
    satuan: 'tangga',
    teksLike: (tangga) => `${formatAngka(tangga)}${SPASI_TETAP}tangga`,
    perTim: true,
  },
  kualibelanga: {
    kunciLike: 'likeMeter',
    rentang: RENTANG_KUALIBELANGA,
    satuan: 'm',
    teksLike: meterLomba,
    besar: true,
    otomatis: true,
  },
  pacu3: {
    kunciLike: 'likeMeter',
    rentang: RENTANG_PACU3,
    satuan: 'm',
    teksLike: meterLomba,
    besar: true,
    otomatis: true,
    ketKomentar: 'Ketik kata ini = jadi anak pacu bernama di jalur tim itu (tanpa mendorong)',
  },
  tanjakan: {
    kunciLike: 'meterLike',
    rentang: RENTANG_ATURAN_TANJAKAN,
    langkahLike: 0.5,
    panel: true,
    satuan: 'm',
    labelLike: 'Meter tiap dorongan like (0 = otomatis)',
    teksLike(meter, aturan) {
      const jarak = meterTanjakan(aturan || meter <= 0 ? meterDorongLike({ ...aturan, meterLike: meter }) : meter);
      return meter > 0 ? jarak : `otomatis ${jarak}`;
    },
  },
};

export const adaAturGratisHp = (game: string): boolean => Object.hasOwn(ATUR_GRATIS_HP, game);

/** What a follow or a share gives: a number of like pushes, metres, or an action of the streamer's choice. */
export type BayarGratis = 'dorongan' | 'meter' | 'aksi';

/** Where it is no action, the game is played by its gift board and a comment changes teams at any time. */
export function bayarGratis(game: string, aturan: Record<string, unknown>): BayarGratis {
  if (game === 'tanjakan') return 'meter';
  // The two-camp mode has a board too, whose lower tiers are its free actions.
  return aturan.cara !== 'duakubu' && ambilDefinisiGame(game)?.lewatPapan?.(aturan) ? 'dorongan' : 'aksi';
}

// ---------------------------------------------------------------- the join block

type Join = Record<string, unknown>;

const punyaTingkat = (pemicu: string): boolean => pemicu === 'follow' || pemicu === 'share';

export function pemicuGratisNyala(join: unknown, pemicu: PemicuGratis): boolean {
  const isi = keRekam(join)[pemicu];
  return Boolean(punyaTingkat(pemicu) ? keRekam(isi).on : isi);
}

/** Follows what a page says of a trigger: what is set there has no effect while the trigger is off. */
export const teksPemicuMati = (pemicu: PemicuGratis, nyala: boolean): string =>
  nyala ? '' : ` ${LABEL_PEMICU_GRATIS[pemicu]} sedang mati: nyalakan di Aksi game.`;

/** Changes the block that it gets. */
export function setPemicuGratis<J extends Join>(join: J, pemicu: PemicuGratis, on: boolean): J {
  return Object.assign(join, { [pemicu]: punyaTingkat(pemicu) ? { ...keRekam(join[pemicu]), on } : on });
}

/** Viewers see the trigger in the game's gift panel. */
export const pemicuDitampilkan = (join: unknown, pemicu: PemicuGratis): boolean =>
  keRekam(keRekam(join).tampil)[pemicu] !== false;

/** Follow and share where they run an action that can decide a race. */
export const pemicuGratisBesar = (game: string, join: unknown): PemicuGratis[] =>
  ambilMilik(ATUR_GRATIS_HP, game)?.besar
    ? PEMICU_GRATIS_HP.filter(
        (pemicu) =>
          punyaTingkat(pemicu) && pemicuGratisNyala(join, pemicu) && Number(keRekam(keRekam(join)[pemicu]).tingkat) > 1,
      )
    : [];

/** A tier that follow and share can run: its number, what it does, and each team's action. */
export interface TingkatGratis {
  i: number;
  no: number;
  efek: string;
  maju: string;
  mundur: string;
}

export const teksTingkatAksi = (tingkat?: Pick<TingkatGratis, 'no' | 'efek'> | null): string =>
  tingkat ? [`Tingkat ${tingkat.no}`, tingkat.efek].filter(Boolean).join(' · ') : '';

export const teksPasanganTim = (tingkat?: Pick<TingkatGratis, 'maju' | 'mundur'> | null): string =>
  tingkat ? [tingkat.maju, tingkat.mundur].filter(Boolean).join(' / ') : '';

// ---------------------------------------------------------------- an action for each team

export const GOLONGAN_HP = SISI_TIM;

export interface AksiGratisTim {
  /** "" for none. */
  kind: string;
  nama: string;
  efek: string;
}

export function aksiGratisTim(
  dokumen: unknown,
  pemicu: PemicuAksiGratis,
  tim: Tim,
  kind = kindGratisTerpilih(keRekam(dokumen).join, pemicu, tim),
): AksiGratisTim {
  const efek = rapikanSpasiSatuan(teksAksiGratisTangga(dokumen, pemicu, tim, kind));
  return { kind, nama: namaAksiTangga(kind), efek };
}

export const pilihanAksiGratisTim = (dokumen: unknown, pemicu: PemicuAksiGratis, tim: Tim): AksiGratisTim[] =>
  pilihanKindGratis(pemicu, tim).map((kind) => aksiGratisTim(dokumen, pemicu, tim, kind));

/** Changes the block that it gets. */
export function setAksiGratis<J extends Join>(join: J, pemicu: PemicuAksiGratis, tim: Tim, kind: string): J {
  const { aksiGratis } = bersihkanJoinTangga(join);
  aksiGratis[pemicu][tim] = kind;
  return Object.assign(join, { aksiGratis });
}

/** The action that a team's free like runs. */
const aksiLikeTim = (join: unknown, tim: Tim): AksiTangga | null =>
  ambilMilik(AKSI_TANGGA, kindGratisTerpilih(join, 'like', tim)) ?? null;

/** A team's likes are plain like pushes. */
export const adaAksiGratisKhusus = (join: unknown): boolean =>
  GOLONGAN_HP.some((tim) => aksiLikeTim(join, tim)?.khusus === true);

/** A team's likes, which come in floods, run a big action. */
export const adaAksiGratisBesar = (join: unknown): boolean =>
  keRekam(join).like !== false && GOLONGAN_HP.some((tim) => (aksiLikeTim(join, tim)?.tingkat ?? 0) >= 3);
