import { ambilMilik, keRekam } from '../../../sv-game/shared/bersih/saring';
import type { Tim } from '../../../sv-game/shared/tim';
import { formatAngka } from '../../inti/dasar/angka';
import { samaIsi } from '../../inti/dasar/banding';
import { gamePengendaliRoblox } from '../../inti/katalog/game-hp';
import {
  type EfekBaris,
  efekBarisKualibelanga,
  efekBarisPacu3,
  efekBarisTangga,
  giftDariPemicu,
  koinBarisKualibelanga,
  koinBarisPacu3,
  koinBarisTangga,
  pindahBaris,
} from '../../inti/model-game/baris-event';
import { ambilDefinisiGame, type BarisEvent } from '../../inti/model-game/definisi';
import type { InfoAksiBaris } from '../../inti/model-game/info-aksi';
import type { Gift } from '../../inti/toko/keadaan';
import { SPASI_TETAP } from '../../kit/huruf';
import { TEKS_HP } from '../../teks/teks-hp';

// The gift rules of a game as rows of the phone's list: what each is worth, and moving it among its team's rows.

type Pemicu = NonNullable<BarisEvent['pemicu']>;
type Dokumen = { readonly events: readonly BarisEvent[]; readonly aturan?: unknown };
type TimBaris = (baris: BarisEvent) => Tim;

/** Per game what a row does, and the coins of its trigger. */
export const EFEK_BARIS_GAME: Readonly<
  Record<string, readonly [efek: (baris: BarisEvent, koin: number) => EfekBaris, koin: (pemicu: Pemicu) => number]>
> = {
  tangga: [efekBarisTangga, koinBarisTangga],
  kualibelanga: [efekBarisKualibelanga, koinBarisKualibelanga],
  pacu3: [efekBarisPacu3, koinBarisPacu3],
};

/** The game orders its gifts on the desktop's board; the phone's list with its reorder mode is not for it. */
export function bolehUrutGift(game: string, dokumen?: Dokumen | null): boolean {
  if (gamePengendaliRoblox(game)) return true;
  return Boolean(dokumen && ambilDefinisiGame(game)?.lewatPapan?.(keRekam(dokumen.aturan)));
}

export function koinBarisHp(game: string, { pemicu = {} }: Pick<BarisEvent, 'pemicu'>): number {
  const hitung = ambilMilik(EFEK_BARIS_GAME, game)?.[1];
  return hitung ? hitung(pemicu) : Math.max(0, Number(pemicu.koin) || 0);
}

export const teksKoin = (koin: number): string => `${formatAngka(koin)}${SPASI_TETAP}koin`;

/** "Tingkat 2 · 10 koin" */
export const teksInfoBaris = (_baris: unknown, { tingkat }: Pick<InfoAksiBaris, 'tingkat'>, koin: number): string =>
  [tingkat > 0 && TEKS_HP.aturTingkat(tingkat), koin > 0 && teksKoin(koin)].filter(Boolean).join(' · ');

export const nyalakanBaris = <D extends Dokumen>(dokumen: D, id: string, on: boolean): D => ({
  ...dokumen,
  events: dokumen.events.map((baris) => (baris.id === id ? { ...baris, on: Boolean(on) } : baris)),
});

/** The gift rules are still the game's own. */
export const urutanBawaan = (dokumen: Dokumen, game: { setelanBawaan(): Dokumen } | null): boolean =>
  game !== null && samaIsi(dokumen.events, game.setelanBawaan().events);

// ---------------------------------------------------------------- moving rows

/** Moves a row to a place among its team's rows; those of the other team keep theirs. */
export function pindahBarisKeKelompok<D extends Dokumen>(dokumen: D, id: string, ke: number, timBaris: TimBaris): D {
  const baris = dokumen.events.find((satu) => satu.id === id);
  if (!baris) return dokumen;
  const kelompok = dokumen.events.filter((satu) => timBaris(satu) === timBaris(baris));
  const dari = kelompok.indexOf(baris);
  const tujuan = kelompok[ke];
  return tujuan && ke !== dari ? pindahBaris(dokumen, id, tujuan.id, ke > dari) : dokumen;
}

/** Moves a row one place up (`arah` below 0) or down among its team's rows. */
export function pindahBarisKelompok<D extends Dokumen>(dokumen: D, id: string, arah: number, timBaris: TimBaris): D {
  const baris = dokumen.events.find((satu) => satu.id === id);
  if (!baris) return dokumen;
  const kelompok = dokumen.events.filter((satu) => timBaris(satu) === timBaris(baris));
  return pindahBarisKeKelompok(dokumen, id, kelompok.indexOf(baris) + (arah < 0 ? -1 : 1), timBaris);
}

/** Where a dragged row would land: it takes a neighbour's place once its centre has passed the neighbour's. */
export function posisiSeretUrut(pusat: readonly number[], dari: number, kini: number): number {
  if (!Array.isArray(pusat) || !(dari in pusat) || !Number.isFinite(kini)) return dari;
  let ke = dari;
  while (ke + 1 < pusat.length && kini > pusat[ke + 1]) ke++;
  while (ke > 0 && kini < pusat[ke - 1]) ke--;
  return ke;
}

/** By how many places a row slides aside while another one is dragged. */
export function geserSaatSeret(baris: number, dari: number, ke: number): -1 | 0 | 1 {
  if (dari < 0 || ke < 0 || baris === dari) return 0;
  if (baris > dari && baris <= ke) return -1;
  return baris < dari && baris >= ke ? 1 : 0;
}

/** The gift of a trigger, with the picture that the row keeps of a gift that is not in the list. */
export const giftPemicuHp = (pemicu: Pemicu): Partial<Gift> | null =>
  giftDariPemicu(pemicu) ?? (pemicu.img ? { img: pemicu.img, name: pemicu.gift } : null);
