import type { EventLive } from './event';

/** One streak of a viewer's gifts. */
export interface ComboGift {
  id: string;
  /** Highest combo count seen. */
  repeat: number;
  at: number;
  /** The streak was reported ended. */
  tutup: boolean;
  /** Events that brought new gifts. */
  n: number;
  /** Free for the caller's own bookkeeping. */
  lokal: unknown;
}

export interface HasilGift {
  k: ComboGift;
  /** Gifts that are new with this event. */
  run: number;
  repeat: number;
  first: boolean;
  akhir: boolean;
}

export interface SetelanPelacakGift {
  /** So many messages are known when they come again, and more of them while they are younger than that. */
  dedupMaks: number;
  dedupMs: number;
  /** A closed streak without a group id goes on as a new one after this pause. */
  tanpaGrupMs: number;
  comboSimpanMs: number;
}

const SETELAN_PELACAK_GIFT: SetelanPelacakGift = {
  dedupMaks: 5000,
  dedupMs: 0,
  tanpaGrupMs: 5000,
  comboSimpanMs: 600_000,
};

/** All that the tracker goes by; with it another one goes on. */
export interface IsiPelacakGift {
  /** When each message was seen last, the oldest first. */
  dilihat: Map<string, number>;
  combo: Map<string, ComboGift>;
}

interface Urungan {
  lihat: string;
  combo: string;
  sebelum?: ComboGift;
  at: number;
}

/**
 * Decides how many gifts of a streak are new with each report of it. A reader reports a streak as a series of events
 * with a growing count, may repeat events and may hand them back later; every gift must count exactly once.
 */
export function buatPelacakGift(
  ubah: Partial<SetelanPelacakGift> = {},
  isi: IsiPelacakGift = { dilihat: new Map(), combo: new Map() },
) {
  const setelan = { ...SETELAN_PELACAK_GIFT, ...ubah };
  const { dilihat, combo } = isi;
  /** One iterator for good: a new one has to pass over all that were deleted before. */
  const dariTertua = dilihat.entries();
  let tertua: [string, number] | undefined;
  let urungan = new WeakMap<EventLive, Urungan>();

  function tandai(kunci: string, kini: number) {
    dilihat.delete(kunci);
    dilihat.set(kunci, kini);
    while (dilihat.size > setelan.dedupMaks) {
      tertua ??= dariTertua.next().value as [string, number];
      const [lama, pada] = tertua;
      // Else it was taken back, or seen again since.
      if (dilihat.get(lama) === pada) {
        if (kini - pada < setelan.dedupMs) break;
        dilihat.delete(lama);
      }
      tertua = undefined;
    }
  }

  /** A repeat by message id; without one, only a single gift reported twice in a moment is a repeat. */
  function sudahDilihat(kunci: string, kini: number, tunggal: boolean) {
    const pada = dilihat.get(kunci);
    return pada !== undefined && !(tunggal && kunci.startsWith('fb:') && kini - pada > setelan.tanpaGrupMs);
  }

  function lupakanCadangan(awalan: string) {
    for (const kunci of dilihat.keys()) if (kunci.startsWith(awalan)) dilihat.delete(kunci);
  }

  function gift(e: EventLive, kini: number, catat = false): HasilGift | null {
    const d = Math.max(1, Math.floor(Number(e.repeat)) || 1);
    const pemilik = `${e.user?.id ?? ''}:${e.giftId ?? ''}:${e.groupId ?? ''}`;
    const tunggal = e.end === true && !e.streak;
    const kunci = e.msgId ? `m:${e.msgId}` : `fb:${pemilik}:${d}`;
    const kunciCombo = pemilik.replaceAll(':', '|');
    const lama = combo.get(kunciCombo);
    const baru =
      !lama ||
      (lama.tutup && !e.groupId && kini - lama.at > setelan.tanpaGrupMs) ||
      kini - lama.at > setelan.comboSimpanMs;
    // Counts of an earlier streak say nothing about the one that begins now.
    if (!tunggal && !e.msgId && lama && baru) lupakanCadangan(`fb:${pemilik}:`);
    if (sudahDilihat(kunci, kini, tunggal)) return null;
    tandai(kunci, kini);

    if (tunggal) {
      if (catat) urungan.set(e, { lihat: kunci, combo: '', at: kini });
      const k: ComboGift = { id: e.msgId || kunci, repeat: d, at: kini, tutup: true, n: 1, lokal: null };
      return { k, run: d, repeat: d, first: true, akhir: true };
    }

    if (catat) urungan.set(e, { lihat: kunci, combo: kunciCombo, sebelum: lama && { ...lama }, at: kini });
    const k = baru ? { id: e.msgId || kunci, repeat: 0, at: kini, tutup: false, n: 0, lokal: null } : lama;
    combo.set(kunciCombo, k);
    k.at = kini;
    if (e.end) k.tutup = true;
    const run = Math.max(0, d - k.repeat);
    const first = run > 0 && k.n === 0;
    if (run > 0) {
      k.repeat = d;
      k.n++;
    }
    return { k, run, repeat: k.repeat, first, akhir: e.end === true };
  }

  /** True for an event other than a gift that was not handled yet. */
  function baru(e: EventLive, kini: number, catat = false) {
    if (!e.msgId) return true;
    const kunci = `m:${e.msgId}`;
    if (dilihat.has(kunci)) return false;
    tandai(kunci, kini);
    if (catat) urungan.set(e, { lihat: kunci, combo: '', at: kini });
    return true;
  }

  /** Takes the registration of these events back; the result tells when each was registered. */
  function batal(events: readonly EventLive[]) {
    const pada = new Map<EventLive, number>();
    for (const e of events.toReversed()) {
      const catatan = urungan.get(e);
      if (!catatan) continue;
      urungan.delete(e);
      dilihat.delete(catatan.lihat);
      if (catatan.sebelum) combo.set(catatan.combo, catatan.sebelum);
      else if (catatan.combo) combo.delete(catatan.combo);
      pada.set(e, catatan.at);
    }
    return pada;
  }

  return {
    isi,
    gift,
    baru,
    batal,
    ukuran: () => ({ lihat: dilihat.size, combo: combo.size }),
    pangkas(kini: number) {
      for (const [kunci, { at }] of combo) if (kini - at > setelan.comboSimpanMs) combo.delete(kunci);
    },
    lupakan() {
      dilihat.clear();
      combo.clear();
      urungan = new WeakMap();
    },
  };
}

export type PelacakGift = ReturnType<typeof buatPelacakGift>;
