/*
 * Turns game events into a banner, a big text or both, and ignores those without a case. It keeps
 * no state: wording, duration, class and priority are settled here, and the two `hud` methods do
 * the showing. The caller clears older big texts beforehand where an event calls for it.
 */
import { fmtAngka } from '../../shared/angka';
import { amankanHtml } from '../../shared/hud';
import { TEKS_SPANDUK_PENTOLDAKI as TEKS, TIM_PENTOLDAKI, temaRondePentoldaki } from '../../shared/pentoldaki';
import { DAFTAR_TIM } from '../../shared/tim';
import { teksGiftBesarPentoldaki } from '../ikon';
import type { KejadianDari, KejadianPentoldaki } from '../inti';
import { LAMA_SPANDUK_PENTOLDAKI as LAMA } from '../rupa';
import { htmlWajah } from './bagian';
import { HP_KRITIS } from './papan';
import type { HudPentoldaki } from './tipe';

type Pengeras = Pick<HudPentoldaki, 'besar' | 'spanduk'>;

/** Metres from which a carried push is worth telling. */
const BAWA_MIN = 0.5;

function umumkanRonde(hud: Pengeras, { ronde, bawa }: KejadianDari<'ronde'>, t: number) {
  // Either team, both or neither may get a chip: a carried push of 0.4 m is left out, one of 0.5 m
  // is told.
  const chip = DAFTAR_TIM.filter((tim) => bawa[tim] >= BAWA_MIN)
    .map((tim) => `<span class="pd-chip ${tim}">${TIM_PENTOLDAKI[tim].nama} ${fmtAngka(bawa[tim])} m</span>`)
    .join(' ');
  const sisa = chip && `<small>Sisa dorongan ronde lalu</small><small>${chip}</small>`;
  hud.spanduk(
    `<b>RONDE ${ronde}</b><span>${temaRondePentoldaki(ronde).nama}</span>${sisa}`,
    t,
    chip ? 3.4 : 2.2,
    'ronde',
  );
  // Goes out together with the banner, so a new round speaks in both places.
  hud.besar(TEKS.ayo, t, { lama: LAMA.ayo + 0.4, kelas: 'ayo', prio: 2 });
}

/** The banner and the big text that an event calls for. */
export function umumkan(hud: Pengeras, kejadian: KejadianPentoldaki, t: number): void {
  // Gives the texts their common form. The priorities rise from 2 for a duel to 6 for the end of a
  // round.
  const besar = (teks: string, lama: number, kelas: string, prio: number) => hud.besar(teks, t, { lama, kelas, prio });
  switch (kejadian.t) {
    case 'ronde':
      umumkanRonde(hud, kejadian, t);
      break;
    case 'aduMulai':
      besar(TEKS.adu, LAMA.adu, `adu lv${kejadian.lv}`, 2);
      break;
    case 'aduLevel':
      besar(`${TEKS.adu} ×${kejadian.lv}`, LAMA.adu, `adu lv${kejadian.lv}`, 2);
      break;
    case 'ambang':
      // Higher thresholds pass in silence: at 0.5 nothing is said, at 0.3 the warning comes, in
      // step with the bar's critical look.
      if (kejadian.p <= HP_KRITIS) besar(TEKS.ambang[kejadian.sisi], LAMA.ambang, `ambang ${kejadian.sisi}`, 3);
      break;
    case 'hitung':
      besar(String(kejadian.n), 0.62, 'hitung', 5);
      break;
    case 'brak':
      besar(TEKS.akhir[kejadian.pemenang], LAMA.akhir, `akhir ${kejadian.pemenang}`, 6);
      break;
    case 'sinemaSingkat':
      besar(teksGiftBesarPentoldaki(kejadian.kind, kejadian.tim), 2.4, `raksasa ${kejadian.tim}`, 2.5);
      break;
    case 'raja':
      // Without a name there is nobody to announce.
      if (!kejadian.nama) break;
      hud.spanduk(
        `${htmlWajah(kejadian)}<span class="akhir-nama">RAJA OYEN BARU · <b dir="auto">${amankanHtml(kejadian.nama)}</b></span>`,
        t,
        LAMA.raja,
        'raja',
      );
  }
}
