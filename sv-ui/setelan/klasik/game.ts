import type { EventAturan, KindTim, SetelanJoin } from '../../../sv-game/shared/aturan/event';
import type { Tim } from '../../../sv-game/shared/tim';
import type { EfekBaris } from '../../inti/model-game/baris-event';
import { tandaTim } from '../../inti/model-game/dasar-definisi';
import type { WarnaPapan } from '../papan/logika';
import { ubahJoin } from '../toko';
import type { UjiGame } from '../uji';

export interface AksiKlasik {
  readonly label: string;
  readonly golongan: Tim;
  /** 0 for the like pushes. */
  readonly tingkat: number;
  readonly koin: number;
  readonly desk: string;
  readonly glyph: string;
  /** An emoji, or the name of a drawn prop. */
  readonly aksen: string | null;
}

export interface TimKlasik {
  readonly judul: string;
  readonly pendek: string;
  readonly panah: string;
  readonly sub: string;
}

/** A game whose gifts stand in team columns and push by their coins: its tiers, its unit and its words. */
export interface GameKlasik {
  readonly id: 'tangga' | 'kualibelanga';
  /** Begins the element ids. */
  readonly awalan: string;
  readonly AKSI: Readonly<Record<string, AksiKlasik>>;
  readonly KIND_TINGKAT: KindTim;
  readonly KOIN_TINGKAT: readonly number[];
  /** Of the rules' numbers. */
  readonly RENTANG: Readonly<Record<'shareJeda', readonly [min: number, maks: number]>>;
  readonly tim: Readonly<Record<Tim, TimKlasik>>;
  readonly warna: WarnaPapan;
  readonly uji: UjiGame;
  /** From 1 up. */
  tingkatKoin(koin: number): number;
  /** How far so many coins push, in the game's unit. */
  jarakKoin(koin: number): number;
  readonly satuan: string;
  /** A distance without its unit. */
  formatJarak(jarak: number): string;
  efekBaris(baris: Pick<EventAturan, 'aksi'>, koin: number): EfekBaris;
  /** Of the row dialog, in pixels. */
  readonly lebarModal: number;
}

export interface DokumenKlasik {
  readonly events: readonly EventAturan[];
  readonly join: SetelanJoin;
  readonly aturan: { readonly followSekali: boolean; readonly shareJeda: number };
}

export interface PropsKlasik {
  game: GameKlasik;
  d: DokumenKlasik;
}

/** "▲ Tim NAIK" */
export const judulBerpanah = (game: GameKlasik, tim: Tim): string => `${game.tim[tim].panah} ${game.tim[tim].judul}`;

export const kindKoin = (game: GameKlasik, koin: number, tim: Tim): string =>
  game.KIND_TINGKAT[tim][game.tingkatKoin(koin) - 1];

/** The action of the same tier in a team; a like counts as the first. */
export const kindSetingkat = (game: GameKlasik, kind: string, tim: Tim): string =>
  game.KIND_TINGKAT[tim][Math.max(1, game.AKSI[kind].tingkat) - 1];

/** "140 tangga" */
export const teksJarakKoin = (game: GameKlasik, koin: number): string =>
  `${game.formatJarak(game.jarakKoin(koin))} ${game.satuan}`;

/** "−140 tangga" */
export const teksEfekKoin = (game: GameKlasik, koin: number, tim: Tim): string =>
  tandaTim(tim) + teksJarakKoin(game, koin);

/** "★★☆☆ · tingkat 2" */
export const teksBintangTingkat = ({ KOIN_TINGKAT }: GameKlasik, tingkat: number): string =>
  `${'★'.repeat(tingkat).padEnd(KOIN_TINGKAT.length, '☆')} · tingkat ${tingkat}`;

/** What a card of the row dialog would do with the row's gift. Only the chosen card knows the row's count. */
export function efekKartuAksi(
  game: GameKlasik,
  kind: string,
  { aksi }: Pick<EventAturan, 'aksi'>,
  koin: number,
): string {
  const { golongan, koin: harga } = game.AKSI[kind];
  const n = kind === aksi.kind ? aksi.n : 1;
  if (game.efekBaris({ aksi: { kind, n } }, koin).ikut) {
    return `${teksEfekKoin(game, koin, golongan)} · sesuai koin gift`;
  }
  const tetap = `${teksEfekKoin(game, harga, golongan)} · tetap`;
  return n > 1 ? `${tetap}, ×${n} per gift` : `${tetap} (cocok untuk gift ${harga} koin)`;
}

export const tulisJoin = (id: string, isi: Partial<SetelanJoin>): void =>
  ubahJoin((join) => Object.assign(join, isi), id);
