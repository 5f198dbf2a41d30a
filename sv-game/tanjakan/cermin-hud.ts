/*
 * Mirrors the HUD to overlay pages by sending a snapshot every 100 ms while there are watchers.
 * The returned function takes the watcher count, passes it to the HUD wrapper so that event calls
 * are queued, and starts or stops the timer. Each message joins the last HUD state, shortened,
 * with the events queued since the message before.
 */
import type { Sambungan } from '../runtime/sambungan';
import { ADEGAN_25 } from '../shared/tanjakan/kanvas-25d';
import type { BungkusHud } from './bungkus-hud';
import type { KeadaanHud, TarikTim } from './tipe';

const SELANG_MS = 100;

/**
 * NaN and infinities become 0, since JSON would turn them into null.
 */
const angka = (n: number) => (Number.isFinite(n) ? n : 0);
const bulat = (n: number) => Math.round(angka(n));
/**
 * Keeps one decimal: 12.34 travels as 12.3.
 */
const persepuluh = (n: number) => Math.round(angka(n) * 10) / 10;

const ringkasTarik = ({ maju, mundur, nMaju, nMundur, gas }: TarikTim): TarikTim => ({
  maju: persepuluh(maju),
  mundur: persepuluh(mundur),
  nMaju: angka(nMaju),
  nMundur: angka(nMundur),
  gas,
});

/** The HUD's state as it travels: short numbers, nothing left out that the mirror shows. */
const ringkasHud = (s: KeadaanHud): KeadaanHud => ({
  fase: s.fase,
  faseT: persepuluh(s.faseT),
  win: angka(s.win),
  targetWin: angka(s.targetWin),
  jarak: bulat(s.jarak),
  panjang: angka(s.panjang),
  hp: bulat(s.hp),
  hpMax: angka(s.hpMax),
  skala: angka(s.skala),
  bensin: persepuluh(s.bensin),
  laju: persepuluh(s.laju),
  lajuMaks: angka(s.lajuMaks),
  finishT: persepuluh(s.finishT),
  tahan: angka(s.tahan),
  nitroS: persepuluh(s.nitroS),
  perisaiS: persepuluh(s.perisaiS),
  lumpurS: persepuluh(s.lumpurS),
  ditembok: s.ditembok,
  gas: s.gas,
  tarik: ringkasTarik(s.tarik),
  adu: s.adu ?? null,
  papan: s.papan ?? null,
  mobil: s.mobil || '',
  tim: s.tim ?? null,
  ditahan: s.ditahan,
});

/** Sends the HUD to the overlay pages that mirror it, for as long as there are any. */
export function buatCerminHud(bungkus: BungkusHud, link: () => Sambungan | null, tampilan: string) {
  let jam: ReturnType<typeof setInterval> | undefined;

  function kirim() {
    const sambungan = link();
    // Leaving before ambilAntre keeps the queued events for the next message; taking them empties
    // the queue.
    if (!sambungan?.tersambung || !bungkus.hudS) return;
    sambungan.kirim({
      t: 'tn_hud',
      s: ringkasHud(bungkus.hudS),
      ev: bungkus.ambilAntre(),
      ...bungkus.hudAsli.keadaan(),
      ...(tampilan === '2.5d' && { tampilan, samping: ADEGAN_25.tampilanElem === '2d' }),
    });
  }

  /** Takes the number of watchers. */
  return function aturPenonton(n: number) {
    bungkus.setMinta(n);
    // A change from one watcher to three keeps the running timer instead of adding a second.
    if (n > 0) jam ??= setInterval(kirim, SELANG_MS);
    else {
      clearInterval(jam);
      // Must be cleared too, or the next watcher would find the old handle and no timer would
      // start.
      jam = undefined;
    }
  };
}
