import type { EventLive } from '../../inti/toko/keadaan';

const JEDA_STREAK_ALERT = 6000;
const SELESAI_MAKS = 300;

interface Streak {
  /** The event with the highest count so far. */
  e: EventLive;
  ok: boolean;
  timer?: ReturnType<typeof setTimeout>;
}

interface OpsiStreak {
  /** ms without an event after which a streak has ended. */
  tunggu?: number;
  /** Whether the event's gift comes as streaks; null when that is not known. */
  streakOf: (e: EventLive) => boolean | null;
  /** Called once a streak, with its highest count. */
  onBaca: (e: EventLive) => void;
}

const kunciStreak = ({ streakId, user, gift, at }: EventLive): string =>
  streakId || `${user?.id || user?.name}:${gift}:${at}`;

/** Makes one announcement of a gift combo, which arrives as several events. */
export function buatPenggabungStreak({ tunggu = JEDA_STREAK_ALERT, streakOf, onBaca }: OpsiStreak) {
  const berjalan = new Map<string, Streak>();
  const selesai = new Set<string>();

  function akhiri(kunci: string, { e, ok }: Streak) {
    berjalan.delete(kunci);
    selesai.add(kunci);
    if (selesai.size > SELESAI_MAKS) selesai.delete(selesai.values().next().value!);
    if (ok) onBaca(e);
  }

  return {
    /** Takes one event; a streak without any `ok` event is not announced. */
    masuk(e: EventLive, ok: boolean): void {
      const kunci = kunciStreak(e);
      if (selesai.has(kunci)) return;
      const streak = berjalan.get(kunci) ?? { e, ok: false };
      clearTimeout(streak.timer);
      if ((e.repeat ?? 1) >= (streak.e.repeat ?? 1)) streak.e = e;
      streak.ok ||= ok;
      berjalan.set(kunci, streak);
      const tunggal = e.first !== false && streakOf(e) === false;
      const akhir = e.first === false && e.run === 0;
      if (e.src === 'uji' || tunggal || akhir) akhiri(kunci, streak);
      else streak.timer = setTimeout(() => akhiri(kunci, streak), tunggu);
    },
    reset(): void {
      for (const { timer } of berjalan.values()) clearTimeout(timer);
      berjalan.clear();
      selesai.clear();
    },
  };
}
