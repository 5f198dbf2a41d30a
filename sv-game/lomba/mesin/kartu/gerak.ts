import { EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import { luberan } from '../../../runtime/kanvas/panggung';
import { sudahLama } from '../../../runtime/terbesar';
import { campur } from '../../../shared/kurva';
import type { Tim } from '../../../shared/tim';
import type { KartuGiftLomba, PentasLomba, PermintaanKartuLomba } from '../pentas';
import {
  KELUAR_SPLASH_BESAR_LOMBA,
  LEBAR_PANGGUNG_LOMBA as LEBAR,
  MASUK_SPLASH_BESAR_LOMBA,
  MASUK_STIKER_LOMBA,
  TINGGI_PANGGUNG_LOMBA as TINGGI,
  TINGGI_SPLASH_BESAR_LOMBA,
  X_DUEL_SPLASH_LOMBA,
} from '../tetapan';

/** Where a card's sticker stands: its bottom centre, its scale, and its height before that scale. */
export interface LetakKartu {
  x: number;
  y: number;
  sk: number;
  tinggi: number;
}

export const MASUK_MINI = 0.2;
/** The way to a team's own edge. */
export const ARAH_LUAR: Readonly<Record<Tim, number>> = { maju: -1, mundur: 1 };

const LETAK: LetakKartu = { x: 0, y: 0, sk: 1, tinggi: 0 };

/** How far down the cards are drawn. */
export const turunKartuLomba = ({ keadaan, rupa }: PentasLomba): number =>
  rupa.tata.kartuIkutRuang ? keadaan.atas : 0;

export const tinggiKartuSamping = ({ rupa }: PentasLomba, { tier }: KartuGiftLomba): number =>
  rupa.tata.kartuSedang.ukuran[tier === 3 ? 3 : 2];

export const tierBesar = ({ tier }: KartuGiftLomba): 4 | 5 => (tier === 5 ? 5 : 4);

export const lamaMasuk = (kartu: KartuGiftLomba): number =>
  kartu.jenis === 'besar' ? MASUK_SPLASH_BESAR_LOMBA[tierBesar(kartu)] : MASUK_STIKER_LOMBA;

const LAMA_MENGALAH = 0.2;

/** From 0 to 1 as a card comes, and back as it goes: what has to make way for it moves with this. */
export const hadir = ({ t, dur }: KartuGiftLomba) => jepitSatu(Math.min(t, dur - t) / LAMA_MENGALAH);

export const sudahKeluar = ({ t, dur }: KartuGiftLomba, lama: number) => jepitSatu((t - (dur - lama)) / lama);

/** A row of side cards has room for one: its newest. */
export function tertutup({ keadaan: { splash } }: PentasLomba, kartu: KartuGiftLomba): boolean {
  for (let i = splash.length - 1; splash[i] !== kartu; i--) {
    const { jenis, sisi, slot } = splash[i];
    if (jenis === 'samping' && sisi === kartu.sisi && slot === kartu.slot) return true;
  }
  return false;
}

/** A team's newest big card, which lies on top; with `selain`, the newest but that one. */
export function terbaru(
  { keadaan: { splash } }: PentasLomba,
  sisi: Tim,
  selain?: KartuGiftLomba,
): KartuGiftLomba | undefined {
  for (let i = splash.length - 1; i >= 0; i--) {
    if (splash[i].jenis === 'besar' && splash[i].sisi === sisi && splash[i] !== selain) return splash[i];
  }
}

/** The cards that have captions, the lower last: two at most, and in a duel one for each team. */
export function kartuBerketerangan(pentas: PentasLomba): readonly [KartuGiftLomba | undefined, KartuGiftLomba?] {
  const maju = terbaru(pentas, 'maju');
  const mundur = terbaru(pentas, 'mundur');
  if (maju && mundur) return [maju, mundur];
  const satu = mundur ?? maju;
  return [satu && terbaru(pentas, satu.sisi, satu), satu];
}

/** Metres that a card or a request tells of. */
export const meterSemua = ({ n, meter }: Pick<KartuGiftLomba, 'n' | 'meter'>) => n * meter;

/**
 * The card that a big gift's own would rob of its place or its caption, or cover though it is for far more. Who has waited long may
 * cover it: a fan who goes on giving has one there all the time.
 */
export function kartuTergusur(pentas: PentasLomba, minta: PermintaanKartuLomba): KartuGiftLomba | undefined {
  const { sisi } = minta;
  const [pertama, kedua] = kartuBerketerangan(pentas);
  if (pertama && pertama.sisi !== kedua?.sisi) return pertama.sisi === sisi ? pertama : kedua;
  if (kedua?.sisi !== sisi) return pertama;
  if (!pentas.rupa.hud.satuKartuBesar) {
    const mengalah = meterSemua(kedua) > 2 * meterSemua(minta) && !sudahLama(pentas.keadaan.now - minta.tAntre);
    return mengalah ? kedua : pertama;
  }
  // The next one comes as it leaves.
  return kedua.t < kedua.dur - KELUAR_SPLASH_BESAR_LOMBA ? kedua : undefined;
}

/** A big splash rises from under the stage, and leaves sideways and down. The record is reused. */
export function posisiSplashBesarLomba(pentas: PentasLomba, kartu: KartuGiftLomba): Readonly<LetakKartu> {
  const { sisi, duel, tumpuk, t } = kartu;
  const luar = ARAH_LUAR[sisi];
  const masuk = EASING.outCubic(jepitSatu(t / lamaMasuk(kartu)));
  const keluar = EASING.inCubic(sudahKeluar(kartu, KELUAR_SPLASH_BESAR_LOMBA));
  LETAK.tinggi = TINGGI_SPLASH_BESAR_LOMBA[tierBesar(kartu)];
  LETAK.sk = (duel ? 0.8 : 1) * (tumpuk ? 0.9 : 1);
  const dasar = pentas.rupa.tata.garisSplash * TINGGI + LETAK.tinggi * LETAK.sk;
  LETAK.x = duel ? X_DUEL_SPLASH_LOMBA[sisi] * LEBAR : LEBAR / 2 + luar * (0.16 * LEBAR + 40 * tumpuk);
  LETAK.y = dasar;
  const sasaran = LETAK.x + (pentas.geserSplash?.(kartu, LETAK) ?? 0);
  LETAK.x = campur((0.5 + luar * 0.7) * LEBAR, sasaran, masuk) + luar * 0.25 * LEBAR * keluar;
  LETAK.y = Math.max(dasar, campur(TINGGI + 30, dasar, masuk)) + (0.5 * TINGGI + luberan.bawah) * keluar;
  return LETAK;
}
