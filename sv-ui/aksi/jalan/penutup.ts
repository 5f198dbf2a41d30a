import { buatId } from '../../inti/dasar/angka';
import { kiniMaju } from '../../inti/dasar/jam';
import { ambilKeadaan } from '../../inti/toko';
import type { ItemAntrean } from '../../inti/toko/keadaan';
import { tungguMs } from '../suara/jeda';
import { adaJalan, diLangkahUtama, type JalanAksi } from './berjalan';
import { catatanLive } from './catatan-live';

// A burst of gifts runs an action's main steps once per gift and its closing steps once, after the last run.

/** After a gift the closing steps wait this long for the next one. */
const TUNGGU_GIFT_MS = 3000;
const PERIKSA_MS = 100;

/** Runs whose closing steps wait for a later run of their action, by action id. */
const tertunda = new Map<string, ItemAntrean>();

export const lupakanPenutup = (actionId: string): boolean => tertunda.delete(actionId);

const adaJalanLain = ({ item }: JalanAksi): boolean =>
  adaJalan((lain) => lain.item !== item && lain.item.actionId === item.actionId && diLangkahUtama(lain));

/** The first waiting item that has to do with the run: of its action, or one that needs what the run occupies. */
const itemBerikut = ({ item }: JalanAksi): ItemAntrean | undefined =>
  ambilKeadaan().queue.find(
    ({ state, actionId, cara, lanes }) =>
      state === 'antre' &&
      (actionId === item.actionId || cara === 'tunggu' || lanes.some((jalur) => item.lanes.includes(jalur))),
  );

/** Leaves the closing steps to a later run of the same action; false when they must run now. */
export async function tahanPenutup(run: JalanAksi): Promise<boolean> {
  const { item, ctrl } = run;
  const sejakGift = () => kiniMaju() - (catatanLive().gift.get(item.actionId) ?? Number.NEGATIVE_INFINITY);
  do {
    const berikut = adaJalanLain(run) ? item : itemBerikut(run);
    if (berikut && berikut.actionId !== item.actionId) return false;
    if (berikut) {
      tertunda.set(item.actionId, item);
      // It has nothing left to do: the others must not wait for it in turn.
      run.fase = 'penutup';
      return true;
    }
    if (item.ctx.e?.t !== 'gift' || sejakGift() >= TUNGGU_GIFT_MS) return false;
    await tungguMs(PERIKSA_MS, ctrl.signal);
  } while (!ctrl.signal.aborted);
  return false;
}

const masihAda = (id: string): boolean =>
  adaJalan(({ item }) => item.actionId === id) || ambilKeadaan().queue.some(({ actionId }) => actionId === id);

/** Hands over the closing steps that were left over, as runs, once nothing of their action is queued or running. */
export function* ambilPenutupTertunda(): Generator<ItemAntrean> {
  for (const [actionId, asal] of tertunda) {
    if (masihAda(actionId)) continue;
    tertunda.delete(actionId);
    yield {
      ...asal,
      id: buatId('q'),
      penutupSaja: true,
      host: true,
      cara: 'langsung',
      state: 'jalan',
      startedAt: kiniMaju(),
      dur: 1,
    };
  }
}
