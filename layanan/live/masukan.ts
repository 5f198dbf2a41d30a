import { keRekam } from '../../sv-game/shared/bersih/saring';
import { bacaMedan, jenisEvent, MEDAN_PEMBACA, PENONTON } from '../../sv-game/shared/live/bersih-event';
import type { EventLive } from '../../sv-game/shared/live/event';

/** An event from a reader or the simulator, cleaned; null when it is none that a live can have. */
export function bersihkanEvent(masuk: unknown): EventLive | null {
  const t = jenisEvent(masuk);
  if (t === '' || t === 'timer') return null;
  const e: EventLive = { t, ...bacaMedan(masuk, MEDAN_PEMBACA) };
  if (t === 'viewers') return e;
  const user = PENONTON.bersihkan(keRekam(masuk).user);
  user.id ||= user.handle || user.name;
  user.name ||= user.handle;
  // Without anybody who did it, an event can belong to no team and no board.
  return user.id ? { ...e, user } : null;
}
