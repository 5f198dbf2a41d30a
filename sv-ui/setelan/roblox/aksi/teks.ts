/*
 * Turns a game's settings into the short sentences of its action page, and decides whether the
 * page's part of those settings is still at its defaults. The amounts come from the game modules'
 * own functions, so the page promises what the game computes, and the formatters here only word
 * them. For each game one list of page-owned values feeds the "same as default" check, and a reset
 * puts defaults back while leaving the race's own rules alone. The list and the reset have to
 * cover the same fields, or a reset page could still count as changed. Gerobak and lari have
 * helpers of their own, while the last group takes the module as an argument.
 */
import { ambilMilik, bulatkan, keRekam } from '../../../../sv-game/shared/bersih/saring';
import {
  type AturanRoblox,
  type DefinisiGameRoblox,
  modulGerobak,
  modulLari,
  modulSultanbola,
  type SetelanRoblox,
  type SisiRoblox,
} from '../../../../sv-game/shared/roblox';
import { angkaAman, formatAngka } from '../../../inti/dasar/angka';
import { samaIsi } from '../../../inti/dasar/banding';
import { pengujiAksi } from '../../toko/coba';

// What the "Aksi game" pages of the Roblox games say about the gift board, the strength of coins and the defaults.

/** Beside the board's tiers: what each of them runs. */
export type KolomAksi = Partial<Record<SisiRoblox, { nama: string; gambar: string; ikon: string }[]>>;

type Setelan = SetelanRoblox;

/**
 * Gift sizes used for the examples. They are fixed and do not follow the prices on the board.
 */
const KOIN_CONTOH = [1, 10, 100];

/**
 * Each id in the order must be a key of AKSI, since its label and icon are read without a check.
 * The picture stays empty, so a column carries just a name and an icon.
 */
const kolom = ({ AKSI }: Pick<DefinisiGameRoblox, 'AKSI'>, urut: readonly string[]) =>
  urut.map((id) => ({ nama: AKSI[id].label, gambar: '', ikon: AKSI[id].ikon }));

export const teksDuaDesimal = modulSultanbola.teksAngka;

/**
 * Whole numbers get grouped thousands and the rest get a decimal comma: 12345 becomes 12.345 and
 * 2.5 becomes 2,5.
 */
export const teksAngkaRoblox = (angka: number): string =>
  Number.isInteger(angka) ? formatAngka(angka) : teksDuaDesimal(angka);

const teksStud = (koin: number, stud: number): string => `${formatAngka(koin)} koin = ${teksAngkaRoblox(stud)} stud`;

// ---------------------------------------------------------------- gerobak

/** Studs that 100 coins push along the game's own curve. */
export const STUD_100_KOIN_GEROBAK = modulGerobak.dorongStud({ studKoin: 0 }, 100);

export const kolomAksiGerobak = (): KolomAksi => ({ maju: kolom(modulGerobak, modulGerobak.URUT_AKSI) });

/**
 * Builds the parts in the order push, hold, cinema, and drops those that do not apply. The tier
 * index starts at zero, so the hold begins at the fourth tier and the cinema belongs to the fifth.
 */
export function teksTingkatGerobak({ aturan, papan }: Setelan, tingkat: number): string {
  const koin = papan.koin[tingkat];
  // The board's price can be set below the coins of t30. The larger of the two is used, so the
  // hold is worked out for at least that many coins.
  const tahan = tingkat >= 3 ? modulGerobak.tahanDariKoin(Math.max(koin, modulGerobak.TINGKAT.t30.koin)) : 0;
  const bagian = [`${teksAngkaRoblox(modulGerobak.dorongStud(aturan, koin))} stud dorongan`];
  if (tahan > 0) bagian.push(`tahan ${teksAngkaRoblox(tahan)}`);
  if (tingkat === 4) bagian.push('sinematik');
  return bagian.join(' · ');
}

/**
 * The values that count as changed on this page. Rules of the race such as mode and waktu are left
 * out on purpose, so changing them does not make the page look edited. Both sides of the
 * comparison go through this function, which keeps the positions aligned.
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

/**
 * With studKoin at 0.25 the lines read 0,25, 2,5 and 25 stud; with 0 the game's curve decides.
 */
export const contohStudGerobak = ({ aturan }: Setelan): string[] =>
  KOIN_CONTOH.map((koin) => teksStud(koin, modulGerobak.dorongStud(aturan, koin)));

/** What the document lacks, cleaning fills with its defaults. */
export const kembalikanBawaanGerobak = ({ aturan }: Setelan) => ({
  aturan: { ...aturan, studKoin: 0, likeMaksDtk: modulGerobak.ATURAN_BAWAAN.likeMaksDtk },
});

export const cobaAksiGerobak = pengujiAksi(modulGerobak);

// ---------------------------------------------------------------- lari

export const TEKS_GIFT_LUAR_PAPAN_LARI =
  'Gift yang tidak ada di papan tetap jalan sebagai MAJU di tingkat tertinggi yang koinnya cukup (penonton tidak punya tim tetap, tiap orang berlari sendiri). Untuk menghambat, pakai gift di kolom GANGGU.';

/**
 * Any side other than "ganggu" is treated as maju, so an unknown name yields the forward order
 * instead of an error.
 */
export const urutAksiLari = (sisi: string): readonly string[] =>
  sisi === 'ganggu' ? modulLari.URUT_GANGGU : modulLari.URUT_MAJU;

export const kolomAksiLari = (): KolomAksi => ({
  maju: kolom(modulLari, modulLari.URUT_MAJU),
  ganggu: kolom(modulLari, modulLari.URUT_GANGGU),
});

/**
 * An action without an entry of its own in STUD_AKSI counts as 0 stud, which lets the tier text
 * leave the distance out. Rounding to two decimals happens after the multiplication, so small
 * factors are not lost early.
 */
const studLari = (aksi: string, kali: number): number =>
  bulatkan(kali * (ambilMilik(modulLari.STUD_AKSI, aksi) ?? 0), 2);

/**
 * The tier's own price is passed for both coin arguments, so the result describes a gift that
 * costs exactly that tier.
 */
function studTingkatLari({ aturan, papan }: Setelan, sisi: string, tingkat: number): number {
  const aksi = urutAksiLari(sisi)[tingkat];
  const koin = papan.koin[tingkat];
  return studLari(aksi, modulLari.kaliAksi(aturan, aksi, koin, koin));
}

/**
 * Starts from the action's own description and adds the distance when there is one. The first
 * ganggu tier moves nobody forward and shows its description alone, while the fifth maju tier adds
 * 300 stud and the cinema.
 */
export function teksTingkatLari(setelan: Setelan, sisi: string, tingkat: number): string {
  const stud = studTingkatLari(setelan, sisi, tingkat);
  const bagian = [modulLari.AKSI[urutAksiLari(sisi)[tingkat]].ket];
  if (stud > 0) bagian.push(`${teksAngkaRoblox(stud)} stud`);
  if (tingkat === 4) bagian.push('sinematik');
  return bagian.join(' · ');
}

/**
 * Unlike gerobak's list, this one takes in likeTiap and the whole donation part, including the
 * word that triggers ganggu.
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

/**
 * Asks the game which action a loose gift would run and how strongly, then converts that to stud.
 * At the defaults 10 coins give 18 stud and 100 give 300.
 */
export const contohStudLari = (setelan: Setelan): string[] =>
  KOIN_CONTOH.map((koin) => {
    const { aksi, kali } = modulLari.putusanKoin(setelan, koin, 'maju');
    return teksStud(koin, studLari(aksi, kali));
  });

/**
 * Copies the page's fields from a freshly cleaned document over the current one. The three rules
 * are spread last so they win, and others such as lobi and shareJeda keep their values.
 */
export function kembalikanBawaanLari(setelan: Setelan): Setelan {
  const { papan, donasi, gratis, aturan } = modulLari.clean();
  const { studKoin, likeMaksDtk, likeTiap } = aturan;
  return { ...setelan, papan, donasi, gratis, aturan: { ...setelan.aturan, studKoin, likeMaksDtk, likeTiap } };
}

export const cobaAksiLari = pengujiAksi(modulLari);

// ---------------------------------------------------------------- sultanbola and jelajah

export const kolomAksiRoblox = (modul: DefinisiGameRoblox): KolomAksi => ({ maju: kolom(modul, modul.URUT_AKSI) });

/**
 * Games split here by KALI_BULAT. Without it the tier is a distance in stud; with it the tier is
 * one whole action per price, and the last tier of the board also names the cinema.
 */
export function teksTingkatRoblox(modul: DefinisiGameRoblox, { aturan, papan }: Setelan, tingkat: number): string {
  const koin = papan.koin[tingkat];
  if (!modul.KALI_BULAT) return `${teksAngkaRoblox(angkaAman(modul.studGift?.(aturan, koin)))} stud dorongan`;
  const sinema = tingkat === papan.koin.length - 1 ? ' · sinema Hujan Bola' : '';
  return `1 ${modul.ISTILAH?.aksi ?? 'aksi'} per ${formatAngka(koin)} koin${sinema}`;
}

/** What coins do that come without a gift of the board. */
export function contohKoinRoblox(modul: DefinisiGameRoblox, setelan: Setelan): string[] {
  if (!modul.KALI_BULAT)
    return KOIN_CONTOH.map((koin) => teksStud(koin, angkaAman(modul.studGift?.(setelan.aturan, koin))));
  // The third price is skipped. Adding the first, second and fourth gives an amount that shows a
  // remainder: with 1, 5 and 30 it is 36, one kick at 30 and 6 coins kept.
  const [satu, dua, , empat] = setelan.papan.koin;
  return [satu, dua, satu + dua + empat].map((koin) => `${formatAngka(koin)} koin = ${teksTendangan(setelan, koin)}`);
}

/** The whole kicks that coins buy, and the coins that wait for the viewer's next gift. */
export function teksTendangan(setelan: Setelan, koin: number): string {
  // The tier returned here counts from one, hence the minus one when its price is looked up.
  const { aksi, tingkat } = modulSultanbola.putusanKoin(setelan, koin);
  const harga = setelan.papan.koin[tingkat - 1];
  // Below the price nothing can be bought, so this must return before the division, which would
  // otherwise announce 0 kicks.
  if (koin < harga) return 'disimpan untuk gift berikutnya';
  const sisa = koin % harga;
  const tendangan = `${formatAngka(Math.floor(koin / harga))}× ${modulSultanbola.AKSI[aksi].label}`;
  return sisa > 0 ? `${tendangan} + ${formatAngka(sisa)} koin disimpan` : tendangan;
}

/** The rules that belong to the page. */
const kunciAturanRoblox = ({ KALI_BULAT }: Pick<DefinisiGameRoblox, 'KALI_BULAT'>): readonly string[] =>
  KALI_BULAT
    ? ['gratisAksi', 'likeTiap', 'shareJeda', 'likeMaksBabak', 'likeMaksDtk']
    : ['studKoin', 'likeTiap', 'shareJeda', 'likeMaksDtk'];

/**
 * Reads the rules by name in the fixed order of the key list, so two documents can be compared
 * position by position.
 */
const nilaiAturanRoblox = (modul: DefinisiGameRoblox, aturan: AturanRoblox): unknown[] =>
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
  // Keeps just the default rules that the page owns. Spread over the current rules below, they put
  // likeTiap back from 5 to 30 while tema stays as chosen.
  const milikHalaman = Object.fromEntries(Object.entries(aturan).filter(([nama]) => kunci.includes(nama)));
  return { ...setelan, papan, gratis, donasi, aturan: { ...setelan.aturan, ...milikHalaman } };
}
