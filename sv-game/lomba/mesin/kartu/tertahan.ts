import { DAFTAR_TIM, perTim, type Tim } from '../../../shared/tim';
import { LAMA_FINIS } from '../inti/fase';
import type { PentasLomba, PermintaanKartuLomba } from '../pentas';
import { KELUAR_SPLASH_BESAR_LOMBA } from '../tetapan';
import { jenisKartu, tambahGift, tambahPemberi } from './buat';
import { sudahKeluar } from './gerak';

// The result card lies over the gift cards' places. What comes then is shown in the next ready phase.

/** Seconds for which a card is to be seen, also before the result comes up. A big one wants its whole time. */
export const TAMPAK_MIN = { samping: 1.2, besar: LAMA_FINIS };
/** A team's waiting side cards; later givers are counted on the last. */
const MAKS_TERTAHAN = 4;
/** Seconds from one side card to the next, and for which a request waits for its turn at most. */
const JEDA_SAMPING = 0.9;
const TUNGGU_MAKS = 10;
const LAMA_PERGI = 0.3;

export type AntreTertahan = Record<Tim, PermintaanKartuLomba[]>;
export const antreTertahanBaru = (): AntreTertahan => perTim(() => []);

export const menungguHasil = ({ keadaan: { fase, faseT } }: PentasLomba, minta: PermintaanKartuLomba): boolean =>
  fase === 'hasil' || (fase === 'finis' && faseT >= LAMA_FINIS - TAMPAK_MIN[jenisKartu(minta)]);

/** Keeps a request for later; true when one that waits has taken it in. `antre` has the side cards before it. */
export function tahanPermintaan({ keadaan }: PentasLomba, minta: PermintaanKartuLomba, antre: AntreTertahan): boolean {
  const tim = jenisKartu(minta) === 'besar' ? [] : antre[minta.sisi];
  const sendiri = tim.find(({ nama, akey }) => nama === minta.nama && akey === minta.akey);
  if (sendiri) tambahGift(sendiri, minta);
  else if (tim.length >= MAKS_TERTAHAN) {
    tambahPemberi(tim[MAKS_TERTAHAN - 1], minta.nama);
    tim[MAKS_TERTAHAN - 1].lain += minta.lain;
  } else {
    minta.tertahan = true;
    minta.tAntre = keadaan.now;
    tim.push(minta);
    return false;
  }
  return true;
}

/** True while a card of its team needs the place. A big one gets it whole, and a side card's sticker for a moment. */
export function masihGiliranLain({ keadaan: { now, splash } }: PentasLomba, minta: PermintaanKartuLomba): boolean {
  if (!minta.tertahan || now - minta.tAntre > TUNGGU_MAKS) return false;
  const jenis = jenisKartu(minta);
  const lama = (dur: number) => (jenis === 'besar' ? dur - KELUAR_SPLASH_BESAR_LOMBA : JEDA_SAMPING);
  return splash.some((kartu) => kartu.jenis === jenis && kartu.sisi === minta.sisi && kartu.t < lama(kartu.dur));
}

/** The cards that stand leave as the result comes up. */
export function pergiSaatHasil({ keadaan }: PentasLomba) {
  if (keadaan.fase !== 'hasil') return;
  for (const kartu of keadaan.splash) {
    if (sudahKeluar(kartu, LAMA_PERGI) === 0) kartu.t = kartu.dur - LAMA_PERGI;
  }
}

/** New small cards stay outside where the result card would cover their column; the queue has aged them in this step. */
export function tahanMini({ keadaan, rupa }: PentasLomba, dt: number) {
  if (keadaan.fase !== 'hasil') return;
  const { kolomMini, kartuHasil } = rupa.tata;
  for (const sisi of DAFTAR_TIM) {
    if (kolomMini[sisi].y1 >= kartuHasil.y1) continue;
    for (const kartu of keadaan.mini[sisi]) if (kartu.t <= dt) kartu.t = 0;
  }
}
