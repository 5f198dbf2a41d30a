/*
 * Keeps events in a queue, oldest first, and moves them out in batches. With acknowledgement, a
 * batch stays in a second list until the service confirms its number, and can be sent again from
 * there; without it, a batch is forgotten once handed out. Both lists give up what is too old, and
 * the queue also has a size limit for each kind. The single instance at the end is emptied when
 * the account is released.
 */
import type { PesanTt } from '../../../sv-game/shared/live/pesan';
import { tulisLogAksi } from '../../aksi/log';
import { saatLepasAkun } from '../../inti/api/milik-akun';
import type { EventLive } from '../../inti/toko/keadaan';
import { BATAS_SOKET } from './batas-soket';

export type BatchPengumpul = Pick<PesanTt, 'n' | 'events'>;

export interface PengumpulTt {
  /**
   * Counts only the waiting events, as does `gift`; those in unacknowledged batches are in
   * neither.
   */
  readonly panjang: number;
  readonly gift: number;
  /** Unacknowledged batches. */
  readonly terbang: number;
  tambah(events: EventLive[]): void;
  batch(berkonfirmasi: boolean): BatchPengumpul | null;
  ack(sampai: unknown): void;
  /** The unacknowledged batches that are still young enough. */
  kirimUlang(): BatchPengumpul[];
  /** Takes out the events that the predicate wants. */
  ambil(pilih: (e: EventLive) => boolean): EventLive[];
  kosongkan(): void;
}

interface Entri {
  e: EventLive;
  masuk: number;
}

interface BatchTerbang {
  n: number;
  events: EventLive[];
  /** When its first event entered the buffer. */
  masuk: number;
}

const hitungGift = (events: EventLive[]) => events.filter((e) => e.t === 'gift').length;

/** Holds the desktop reader's events until the service has them. */
export function buatPengumpulTt(log: (teks: string) => void, jam: () => number = Date.now): PengumpulTt {
  const { ttGiftMaks, ttLainMaks, ttBatch, ttTerbangMaks, ttUmurMaksMs } = BATAS_SOKET;
  let antre: Entri[] = [];
  let gift = 0;
  /** Keeps rising for the life of the page. */
  let nomor = 0;
  let terbang: BatchTerbang[] = [];

  // Fits both a queue entry and a batch. An age of exactly 300,000 ms is still accepted.
  const kedaluwarsa = ({ masuk }: { masuk: number }) => jam() - masuk > ttUmurMaksMs;

  // Only writes the log line; removing the events is up to the caller. An empty list stays silent
  // because each batch call passes through here.
  function catatTerlambat(events: EventLive[]) {
    if (!events.length) return;
    const g = hitungGift(events);
    const isi = `${events.length} event dari pembaca TikTok di PC ini${g ? ` (${g} gift)` : ''}`;
    log(`${isi} tidak dikirim ulang: sudah lebih dari 5 menit`);
  }

  /** Drops the oldest of a kind that has outgrown its share, in one pass. */
  function pangkas() {
    let giftLebih = Math.max(0, gift - ttGiftMaks);
    let lainLebih = Math.max(0, antre.length - gift - ttLainMaks);
    if (!giftLebih && !lainLebih) return;
    if (giftLebih) {
      log(`${giftLebih} gift dari pembaca TikTok di PC ini dibuang karena tampungan penuh (${ttGiftMaks})`);
    }
    // The filter runs from the oldest on, and each counter lets go until it is used up. With 2001
    // likes the excess is 1: the first like sees 1 and goes, the second sees 0 and stays.
    antre = antre.filter(({ e }) => (e.t === 'gift' ? giftLebih-- <= 0 : lainLebih-- <= 0));
    gift = Math.min(gift, ttGiftMaks);
  }

  function keluarkan(banyak: number): Entri[] {
    const entri = antre.splice(0, banyak);
    for (const { e } of entri) if (e.t === 'gift') gift--;
    return entri;
  }

  return {
    get panjang() {
      return antre.length;
    },
    get gift() {
      return gift;
    },
    get terbang() {
      return terbang.length;
    },
    tambah(events) {
      // One time for the whole call keeps the queue ordered by age, which batch relies on.
      const masuk = jam();
      for (const e of events) {
        if (!e) continue;
        antre.push({ e, masuk });
        if (e.t === 'gift') gift++;
      }
      pangkas();
    },
    batch(berkonfirmasi) {
      // Everything before the first fresh entry has expired. When none is fresh, -1 means that the
      // whole queue goes.
      const segar = antre.findIndex((entri) => !kedaluwarsa(entri));
      catatTerlambat(keluarkan(segar < 0 ? antre.length : segar).map(({ e }) => e));
      if (!antre.length || (berkonfirmasi && terbang.length >= ttTerbangMaks)) return null;
      const entri = keluarkan(ttBatch);
      const events = entri.map(({ e }) => e);
      if (!berkonfirmasi) return { events };
      // The first entry is the oldest, so the batch expires as a whole by that entry's age.
      const baru = { n: ++nomor, events, masuk: entri[0]!.masuk };
      terbang.push(baru);
      return { n: baru.n, events };
    },
    ack(sampai) {
      // An acknowledgement covers all numbers up to its own: 3 releases 1, 2 and 3. Anything but a
      // number is ignored.
      if (typeof sampai === 'number') terbang = terbang.filter(({ n }) => n > sampai);
    },
    kirimUlang() {
      catatTerlambat(terbang.filter(kedaluwarsa).flatMap(({ events }) => events));
      terbang = terbang.filter((isi) => !kedaluwarsa(isi));
      return terbang.map(({ n, events }) => ({ n, events }));
    },
    ambil(pilih) {
      const diambil: EventLive[] = [];
      // Returns true for an event that stays and collects the others on the way. A predicate that
      // throws leaves its event in place.
      const sisakan = (e: EventLive) => {
        let mau = false;
        try {
          mau = pilih(e);
        } catch {}
        if (mau) diambil.push(e);
        return !mau;
      };
      // Batches in flight were queued earlier, so they come first in the result. One that is
      // emptied disappears and frees its slot.
      terbang = terbang
        .map((isi) => ({ ...isi, events: isi.events.filter(sisakan) }))
        .filter(({ events }) => events.length > 0);
      antre = antre.filter(({ e }) => sisakan(e));
      gift = hitungGift(antre.map(({ e }) => e));
      return diambil;
    },
    kosongkan() {
      // The batch number is not reset, so a late acknowledgement of an old batch can't release a
      // new one.
      antre = [];
      gift = 0;
      terbang = [];
    },
  };
}

/** The app's buffer: the relay sends from it, and the fallback mode takes out what it runs itself. */
export const pengumpulTt = buatPengumpulTt((teks) => tulisLogAksi(teks, false));
saatLepasAkun(pengumpulTt.kosongkan);
