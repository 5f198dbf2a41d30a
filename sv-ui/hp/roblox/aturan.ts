/*
 * Turns the settings and the module of a Roblox game into what its "Aksi game" page shows: tier
 * texts, coin examples, action columns, and whether the settings still equal the defaults. The
 * first helpers are tied to one module or take it as an argument. Those in the last part work on
 * `modulRobloxAktif`, which `aturModulRobloxAktif` has to set before they are read. Default checks
 * set a chosen list of fields beside the same list from `clean()`, so what a list leaves out does
 * not count as a change.
 */
import { ambilMilik, keRekam } from '../../../sv-game/shared/bersih/saring';
import {
  type AturanRoblox,
  type BarisGiftRoblox,
  type DefinisiGameRoblox,
  modulGerobak,
  modulLari,
  modulSultanbola,
  type SetelanRoblox,
  type SisiRoblox,
} from '../../../sv-game/shared/roblox';
import type { Tim } from '../../../sv-game/shared/tim';
import { angkaAman, formatAngka, formatRupiah } from '../../inti/dasar/angka';
import { cariGift, cariGiftNama } from '../../inti/katalog/gift';
import type { Gift } from '../../inti/toko/keadaan';
import { cobaAksiRoblox } from '../../setelan/toko/coba';
import { modulRobloxUntuk } from './game';

// What the "Aksi game" pages of the Roblox games say about the gift board, the strength of coins and the defaults.

/** Beside the board's tiers: what each of them runs. */
export type KolomAksi = Partial<Record<SisiRoblox, { nama: string; gambar: string; ikon: string }[]>>;

type Setelan = SetelanRoblox;

const KOIN_CONTOH = [1, 10, 100];

/**
 * Keeps the order of `urut`, which decides the tier an entry stands beside. An id that `AKSI`
 * lacks would throw here.
 */
const kolom = ({ AKSI }: Pick<DefinisiGameRoblox, 'AKSI'>, urut: readonly string[]) =>
  urut.map((id) => ({ nama: AKSI[id].label, gambar: '', ikon: AKSI[id].ikon }));

/**
 * Compares the JSON text, so the order of keys counts: {a: 1, b: 2} and {b: 2, a: 1} are not the
 * same. Both sides must therefore be built in the same way.
 */
const samaIsi = (a: unknown, b: unknown): boolean => JSON.stringify(a) === JSON.stringify(b);

const teksStud = (koin: number, stud: number): string => `${formatAngka(koin)} koin = ${formatAngka(stud)} stud`;

/** Sends one action into the running Roblox game, and says how it went. */
const pengujiAksi = (modul: DefinisiGameRoblox) => (kind: string) => cobaAksiRoblox(modul, kind);

// ---------------------------------------------------------------- gerobak

/** Studs that 100 coins push along the game's own curve. */
export const STUD_100_KOIN_GEROBAK = modulGerobak.dorongStud({ studKoin: 0 }, 100);

export const kolomAksiGerobak = (): KolomAksi => ({ maju: kolom(modulGerobak, modulGerobak.URUT_AKSI) });

/**
 * `tingkat` counts from 0, so 3 is the fourth tier and 4 the fifth.
 */
export function teksTingkatGerobak({ aturan, papan }: Setelan, tingkat: number): string {
  const koin = papan.koin[tingkat];
  // The hold is reckoned from at least the coins of `TINGKAT.t30`, so a fourth tier priced below
  // that keeps the hold of that amount.
  const tahan = tingkat >= 3 ? modulGerobak.tahanDariKoin(Math.max(koin, modulGerobak.TINGKAT.t30.koin)) : 0;
  const bagian = [`${formatAngka(modulGerobak.dorongStud(aturan, koin))} stud dorongan`];
  if (tahan > 0) bagian.push(`tahan ${formatAngka(tahan)}`);
  if (tingkat === 4) bagian.push('sinematik');
  return bagian.join(' · ');
}

/**
 * Of `aturan` two rules count here, and of `donasi` just `rpKoin`; a change to anything else in
 * them leaves the page at its defaults.
 */
const bandingGerobak = ({ papan, gratis, aturan, donasi }: Setelan) => [
  papan,
  gratis,
  aturan.studKoin,
  aturan.likeMaksDtk,
  donasi.rpKoin,
];
export const samaBawaanGerobak = (setelan: Setelan): boolean =>
  samaIsi(bandingGerobak(setelan), bandingGerobak(modulGerobak.clean()));

export const contohStudGerobak = ({ aturan }: Setelan): string[] =>
  KOIN_CONTOH.map((koin) => teksStud(koin, modulGerobak.dorongStud(aturan, koin)));

export const cobaAksiGerobak = pengujiAksi(modulGerobak);

// ---------------------------------------------------------------- lari

export const TEKS_GIFT_LUAR_PAPAN_LARI =
  'Gift yang tidak ada di papan tetap jalan sebagai MAJU di tingkat terdekat sesuai koinnya (penonton tidak punya tim tetap, tiap orang berlari sendiri). Untuk menghambat, pakai gift di kolom GANGGU.';

/**
 * Any side but 'ganggu' gets the forward order.
 */
export const urutAksiLari = (sisi: string): readonly string[] =>
  sisi === 'ganggu' ? modulLari.URUT_GANGGU : modulLari.URUT_MAJU;

export const kolomAksiLari = (): KolomAksi => ({
  maju: kolom(modulLari, modulLari.URUT_MAJU),
  ganggu: kolom(modulLari, modulLari.URUT_GANGGU),
});

/**
 * An action without an entry in `STUD_AKSI` gives 0. The product is rounded to whole studs: 1.5
 * times 25 is 37.5 and becomes 38.
 */
const studLari = (aksi: string, kali: number): number =>
  Math.round(kali * (ambilMilik(modulLari.STUD_AKSI, aksi) ?? 0));

/**
 * `tingkat` picks from both the side's action order and `papan.koin`, so the two lists have to run
 * in step. The tier's own coins fill both amounts that `kaliAksi` takes.
 */
export function studTingkatLari({ aturan, papan }: Setelan, sisi: string, tingkat: number): number {
  const aksi = urutAksiLari(sisi)[tingkat];
  const koin = papan.koin[tingkat];
  return studLari(aksi, modulLari.kaliAksi(aturan, aksi, koin, koin));
}

export function teksTingkatLari(setelan: Setelan, sisi: string, tingkat: number): string {
  const stud = studTingkatLari(setelan, sisi, tingkat);
  const bagian = [modulLari.AKSI[urutAksiLari(sisi)[tingkat]].ket];
  // Left out at 0, as for an action that has no studs of its own.
  if (stud > 0) bagian.push(`${formatAngka(stud)} stud`);
  if (tingkat === 4) bagian.push('sinematik');
  return bagian.join(' · ');
}

/**
 * Wider than the list for gerobak: `likeTiap` and the whole of `donasi` count too.
 */
const bandingLari = ({ papan, gratis, aturan, donasi }: Setelan) => [
  papan,
  gratis,
  aturan.studKoin,
  aturan.likeMaksDtk,
  aturan.likeTiap,
  donasi,
];
export const samaBawaanLari = (setelan: Setelan): boolean =>
  samaIsi(bandingLari(setelan), bandingLari(modulLari.clean()));

export const contohStudLari = (setelan: Setelan): string[] =>
  KOIN_CONTOH.map((koin) => {
    // `putusanKoin` picks the action and its multiplier for the amount; the example then shows
    // just the studs that come of them.
    const { aksi, kali } = modulLari.putusanKoin(setelan, koin, 'maju');
    return teksStud(koin, studLari(aksi, kali));
  });

export const cobaAksiLari = pengujiAksi(modulLari);

// ---------------------------------------------------------------- sultanbola and jelajah

export const teksDuaDesimal = modulSultanbola.teksAngka;

export const teksAngkaRoblox = (angka: number): string =>
  Number.isInteger(angka) ? formatAngka(angka) : teksDuaDesimal(angka);

export const kolomAksiRoblox = (modul: DefinisiGameRoblox): KolomAksi => ({ maju: kolom(modul, modul.URUT_AKSI) });

export function teksTingkatRoblox(modul: DefinisiGameRoblox, { aturan, papan }: Setelan, tingkat: number): string {
  const koin = papan.koin[tingkat];
  // `KALI_BULAT` parts the games in two kinds: without it a tier tells the studs of its coins,
  // with it the coins that one action costs.
  if (!modul.KALI_BULAT) return `${formatAngka(modul.studGift?.(aturan, koin))} stud dorongan`;
  // The last tier is found by the length of the board, not by a fixed number.
  const sinema = tingkat === papan.koin.length - 1 ? ' · sinema Hujan Bola' : '';
  return `1 ${modul.ISTILAH?.aksi ?? 'aksi'} per ${formatAngka(koin)} koin${sinema}`;
}

/** What coins do that come without a gift of the board. */
export function contohKoinRoblox(modul: DefinisiGameRoblox, setelan: Setelan): string[] {
  // `studGift` is optional and may give undefined, so `angkaAman` stands between it and the text.
  if (!modul.KALI_BULAT)
    return KOIN_CONTOH.map((koin) => teksStud(koin, angkaAman(modul.studGift?.(setelan.aturan, koin))));
  // The gap skips the third tier. With tiers at 1, 5, 10 and 50 coins the examples are 1, 5 and
  // 56; the sum shows an amount that need not match a tier.
  const [satu, dua, , empat] = setelan.papan.koin;
  return [satu, dua, satu + dua + empat].map((koin) => {
    const { aksi, kali } = modulSultanbola.putusanKoin(setelan, koin);
    return `${formatAngka(koin)} koin = ${teksDuaDesimal(kali)}× ${modul.AKSI[aksi].label}`;
  });
}

/** The rules that belong to the page. */
export const kunciAturanRoblox = ({ KALI_BULAT }: Pick<DefinisiGameRoblox, 'KALI_BULAT'>): readonly string[] =>
  KALI_BULAT
    ? ['gratisAksi', 'likeTiap', 'shareJeda', 'likeMaksBabak', 'likeMaksDtk']
    : ['studKoin', 'likeTiap', 'shareJeda', 'likeMaksDtk'];

/**
 * The values follow the order of the keys, so two lists can be compared place by place.
 */
export const nilaiAturanRoblox = (modul: DefinisiGameRoblox, aturan: AturanRoblox): unknown[] =>
  kunciAturanRoblox(modul).map((kunci) => keRekam(aturan)[kunci]);

const bandingRoblox = (modul: DefinisiGameRoblox, { papan, gratis, aturan, donasi }: Setelan) => [
  papan,
  gratis,
  nilaiAturanRoblox(modul, aturan),
  donasi.rpKoin,
];
export const samaBawaanRobloxLain = (modul: DefinisiGameRoblox, setelan: Setelan): boolean =>
  samaIsi(bandingRoblox(modul, setelan), bandingRoblox(modul, modul.clean()));

/** The document with the page's part at its defaults; all else stays. */
export function kembalikanBawaanRoblox(modul: DefinisiGameRoblox, setelan: Setelan): Setelan {
  const { papan, gratis, donasi, aturan } = modul.clean();
  const kunci = kunciAturanRoblox(modul);
  // Of the default rules only the page's own are kept. Spread last, they win over the current
  // ones, while a rule outside the list stays: a game with `KALI_BULAT` keeps its `studKoin`.
  const milikHalaman = Object.fromEntries(Object.entries(aturan).filter(([nama]) => kunci.includes(nama)));
  return { ...setelan, papan, gratis, donasi, aturan: { ...setelan.aturan, ...milikHalaman } };
}

// ---------------------------------------------------------------- the page for any other Roblox game

/** Element ids of the page's sections. */
export const BAGIAN_AKSI_LARI = {
  gift: 'lr-ag-gift',
  tangga: 'lr-ag-tangga',
  donasi: 'lr-ag-donasi',
  gratis: 'lr-ag-gratis',
};

/** The module that the page works on. */
export let modulRobloxAktif: DefinisiGameRoblox = modulLari;

/** The page calls this each time it is drawn, before anything below is read. */
export function aturModulRobloxAktif(game: string): void {
  // An exported `let` is a live binding: importers see the new module at their next read, but a
  // value copied from it earlier stays with the old game.
  modulRobloxAktif = modulRobloxUntuk(game);
}

export const adaTimGanggu = (): boolean => modulRobloxAktif.JENIS_DAFTAR.includes('ganggu');

/** The game's own wording of a text, else the usual one. */
export function teksModulAktif(kunci: string, cadangan: unknown, ...nilai: unknown[]): unknown {
  const { TEKS = {} } = modulRobloxAktif;
  const isi = ambilMilik(TEKS, kunci);
  // Only undefined falls back, so an empty text set by the game is kept. `cadangan` is returned as
  // it stands, without being called with `nilai`.
  if (isi === undefined) return cadangan;
  return typeof isi === 'function' ? isi(...nilai) : isi;
}

export const labelAksiJenis = (sisi: SisiRoblox): string =>
  modulRobloxAktif
    .aksiJenis(sisi)
    .map((id) => modulRobloxAktif.AKSI[id].label.toLowerCase())
    .join(', ');

/** A default gift that runs its action more than once, as an example in brackets; "" when there is none. */
export function contohKaliBawaan(): string {
  const { GANGGU_BAWAAN, MAJU_BAWAAN, AKSI, nBawaan } = modulRobloxAktif;
  for (const { gift, koin, aksi, n } of [...GANGGU_BAWAAN, ...MAJU_BAWAAN]) {
    // A count set on the gift goes before the one reckoned from its coins. The gifts of 'ganggu'
    // are searched first and the first count above 1 ends the search: 500 coins with `n` 3 end in
    // "×3". The leading blank lets the result follow another text directly.
    const kali = n ?? nBawaan(koin, aksi);
    if (kali > 1) return ` (${gift} ${formatAngka(koin)} koin = ${AKSI[aksi].label} ×${formatAngka(kali)})`;
  }
  return '';
}

/** The colours of a side are those of a team. */
export const timSisi = (sisi: string): Tim => (sisi === 'maju' ? 'maju' : 'mundur');

export const teksRpRoblox = formatRupiah;

/**
 * The id goes first; the name is tried when the id is missing or finds nothing.
 */
export const giftPapanRoblox = ({ giftId, gift }: Partial<Pick<BarisGiftRoblox, 'giftId' | 'gift'>>): Gift | null =>
  (giftId ? cariGift(String(giftId)) : null) ?? cariGiftNama(gift);
export { giftPapanRoblox as giftBarisRoblox };

/** A coin amount as actions: "Roket Raksasa + Semangat ×2" */
export function teksPecahRoblox(koin: number, sisi: SisiRoblox): string {
  const bagian = modulRobloxAktif
    .pecah(koin, sisi)
    .map(({ id, n }) => modulRobloxAktif.AKSI[id].label + (n > 1 ? ` ×${formatAngka(n)}` : ''));
  // An amount that buys no action gives an empty list, and so the text for too few coins.
  return bagian.join(' + ') || 'belum cukup untuk tingkat 1';
}

export function samaBawaanRoblox(setelan: Setelan): boolean {
  const banding = ({ maju, ganggu, donasi, gratis }: Setelan) => [maju, ganggu, donasi, gratis];
  // The defaults are built under the current rules, and the rules themselves are not in the
  // comparison.
  return samaIsi(banding(setelan), banding(modulRobloxAktif.clean({ aturan: setelan.aturan })));
}
