/*
 * Shows how ready a game is for a live: a badge with the verdict, then one tile for each item. An
 * item that is not ready can carry an action, whose button calls onGo with the route and the
 * item's key; unless told otherwise that is pindahRute.
 */
import './siap-live.css';
import { Ikon } from '../../icons';
import { pindahRute } from '../../inti/rute/pindah-desktop';
import type { ItemKesiapan } from '../siap/kesiapan-game';

/** Tried in this order on an item's key. */
const IKON_KESIAPAN: readonly (readonly [kata: RegExp, ikon: string])[] = [
  [/server/, 'globe'],
  [/tiktok/, 'live'],
  [/koin/, 'coin'],
  [/jendela/, 'monitor'],
  [/gratis|komentar|kata/, 'heart'],
  [/harga|tingkat|tangga/, 'trophy'],
  [/seimbang|adil/, 'shield'],
  [/host|bantu/, 'users'],
  [/gift|tim|maju|mundur|gabung/, 'gift'],
];

/**
 * The first pattern that matches wins, so the order of the table counts: a key such as "gift-koin"
 * gets the coin and not the gift. A key that matches none gets the check mark.
 */
const ikonKesiapan = (kunci: string): string =>
  IKON_KESIAPAN.find(([kata]) => kata.test(kunci.toLowerCase()))?.[1] ?? 'check';

type Item = Omit<ItemKesiapan, 'note'> & { note?: string };

/** Goes to what mends the item with that key. */
type PergiSiap = (rute: string, kunci: string) => void;

/**
 * Read out by screen readers, as the icon is hidden from them; the keys are the values that rupa
 * can take.
 */
const DIBACAKAN = { ok: ': siap', wajib: ': wajib, belum siap', saran: ': saran, belum siap' };

function Ubin({ item: { key, label, ok, level, note, action }, onGo }: { item: Item; onGo: PergiSiap }) {
  // Once an item is ready its level no longer matters for its looks.
  const rupa = ok ? 'ok' : level;
  return (
    <li className={rupa} title={note}>
      <span className="siap-ikon" aria-hidden="true">
        <Ikon name={ikonKesiapan(key)} size={22} />
        <i>{ok ? <Ikon name="check" size={11} /> : level === 'wajib' ? '!' : '?'}</i>
      </span>
      <div>
        <b>
          {label}
          <span className="sr-only">{DIBACAKAN[rupa]}</span>
        </b>
        {note && <small>{note}</small>}
        {!ok && action && (
          <button
            type="button"
            className={`btn kecil ${level === 'wajib' ? 'utama' : ''}`}
            onClick={() => onGo(action.to, key)}
          >
            {action.label}
          </button>
        )}
      </div>
    </li>
  );
}

export interface PropsKotakSiapLive {
  r: { readonly items: readonly Item[]; readonly game?: { readonly name?: string } };
  label?: string;
  onGo?: PergiSiap;
}

/** What must be ready before a live and what is advised, each with the way to mend it. */
export function KotakSiapLive({
  r,
  label = `Kesiapan live ${r.game?.name ?? ''}`,
  onGo = pindahRute,
}: PropsKotakSiapLive) {
  // Counts only the items of that level that are not ready.
  const belum = (level: Item['level']) => r.items.filter((item) => !item.ok && item.level === level).length;
  const [wajib, saran] = [belum('wajib'), belum('saran')];
  // Required items come first: with 2 of them and 1 advice open, the badge names just the 2. With
  // none required and 3 advised, it says ready and adds the 3.
  return (
    <div className="siap-live">
      <p className={`siap-lencana ${wajib ? 'wajib' : 'ok'}`} role="status">
        {wajib ? `${wajib} hal wajib belum siap` : saran ? `Siap live · ${saran} saran` : 'Siap live'}
      </p>
      <ul aria-label={label}>
        {r.items.map((item) => (
          <Ubin key={item.key} item={item} onGo={onGo} />
        ))}
      </ul>
    </div>
  );
}
