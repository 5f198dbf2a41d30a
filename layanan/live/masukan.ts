import { keRekam } from '../../sv-game/shared/bersih/saring';
import { bacaMedan, jenisEvent, MEDAN_PEMBACA, PENONTON } from '../../sv-game/shared/live/bersih-event';
import type { EventLive } from '../../sv-game/shared/live/event';
import { buangTakTerlihat } from '../../sv-game/shared/saring-kata/lipat';

const TANDA_MAKS = 4;

/** Marks that stack on one letter draw a column over all that stands above it. No script needs more in a row. */
const pangkasTanda = (teks: string) =>
  teks.replace(/[\p{Mn}\p{Me}\p{Cf}]{5,}/gu, (deret) => {
    let banyak = 0;
    return deret.replace(/[\p{Mn}\p{Me}]/gu, (tanda) => (++banyak > TANDA_MAKS ? '' : tanda));
  });

const terlihat = (nama: string) => buangTakTerlihat(nama).join('').trim() !== '';

/** An event from a reader or the simulator, cleaned; null when it is none that a live can have. */
export function bersihkanEvent(masuk: unknown): EventLive | null {
  const t = jenisEvent(masuk);
  if (t === '' || t === 'timer') return null;
  const e: EventLive = { t, ...bacaMedan(masuk, MEDAN_PEMBACA) };
  if (t === 'viewers') return e;
  if (e.text) e.text = pangkasTanda(e.text);
  const user = PENONTON.bersihkan(keRekam(masuk).user);
  user.id ||= user.handle || user.name;
  user.name = pangkasTanda([user.name, user.handle].find(terlihat) ?? 'Penonton');
  // Without anybody who did it, an event can belong to no team and no board.
  return user.id ? { ...e, user } : null;
}
