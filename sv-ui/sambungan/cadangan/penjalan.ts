/*
 * Runs a reader's event here and passes the outcome to the engine, the streamer's own actions and
 * the feed. Gifts go through the tracker, which tells how much of a combo is new, and that part is
 * added to a record kept on the combo itself. Other viewer events must first pass the tracker's
 * duplicate check, then moderation. Engine errors are caught and logged, so the streamer's actions
 * still follow. The mode must have set the current outage before an event is run, because gifts
 * are counted on it.
 */
import type { ComboGift, HasilGift, PelacakGift } from '../../../sv-game/shared/live/pelacak-gift';
import type { EventLive, JenisEvent } from '../../inti/toko/keadaan';
import { bersihkanPenonton } from '../soket/urutan-event';
import { type CatatSekali, teksGalat } from './bantu';
import type { KonteksMesin } from './mesin';
import type { Gangguan, KebutuhanCadangan } from './tipe';

// One live event, run on this PC in place of the service.

/** What viewers do besides sending gifts. */
const JENIS_BEBAS: readonly JenisEvent[] = ['chat', 'like', 'follow', 'share', 'join', 'langganan'];

/** Kinds that the service would run too, so that each must run in one place only. */
export const cekJenisCadangan = ({ t }: EventLive): boolean => t === 'gift' || JENIS_BEBAS.includes(t);

/** The part of a streak that was run here. */
interface StreakLokal {
  id: string;
  /** Start of the outage that it belongs to. */
  gangguan: number;
  /**
   * Gifts of this streak run here so far; what the service ran before the outage is not in it.
   */
  n: number;
  unit: number;
  /** The engine's word on the effect. */
  fx: string;
  /**
   * Set once the feed has its row, so that a repeated end of the streak adds no second one.
   */
  feed: boolean;
}

interface OpsiPenjalan extends Pick<KebutuhanCadangan, 'harga' | 'liveEvent' | 'penonton' | 'feed'> {
  pelacak: PelacakGift;
  catatSekali: CatatSekali;
  mesin(): KonteksMesin | null;
  gangguan(): Gangguan;
}

export function buatPenjalan({
  harga,
  liveEvent,
  penonton,
  feed,
  pelacak,
  catatSekali,
  mesin,
  gangguan,
}: OpsiPenjalan) {
  const sebut = (kunci: string, apa: string, galat: unknown) =>
    catatSekali(kunci, `Mode cadangan: ${apa} tidak bisa dijalankan di mesin game (${teksGalat(galat)})`);

  function samarkan(e: EventLive) {
    const asli = e.user!;
    const samar = mesin()?.moderasi?.maskUser(asli) ?? asli;
    return { samar, user: bersihkanPenonton(samar, asli) };
  }

  // Continues the combo's record only within the same outage. In a later one it starts again from
  // n = 0, so gifts run in between by the service are not counted as local.
  function streakLokal(e: EventLive, k: ComboGift, unit: number): StreakLokal {
    const { mulai } = gangguan();
    const lama = k.lokal as StreakLokal | null;
    if (lama?.gangguan === mulai) return lama;
    const baru = { id: e.msgId || k.id, gangguan: mulai, n: 0, unit, fx: '', feed: false };
    k.lokal = baru;
    return baru;
  }

  function jalankanMesin(e: EventLive, lokal: StreakLokal, run: number, img: string, uji: boolean) {
    const { samar } = samarkan(e);
    const isi = { ...e, user: samar, img, repeat: run, streakId: lokal.id, ...(uji && { uji }) };
    try {
      // An empty answer, or no engine, keeps the effect named by an earlier part of the streak.
      lokal.fx = mesin()?.engine.gift(isi, lokal.unit) || lokal.fx;
    } catch (galat) {
      sebut('gift', 'gift', galat);
    }
  }

  function jalankanGift(e: EventLive, at: number): void {
    const hasil = e.user?.id ? pelacak.gift(e, at) : null;
    if (!hasil) return;
    const { k, run } = hasil;
    const katalog = harga(e.giftId, e.gift ?? '');
    // The catalogue's price wins over the one in the event. With neither, the gift is skipped
    // before anything is counted.
    const unit = katalog.unit || e.unit || 0;
    const img = katalog.img || e.img || '';
    if (run > 0) {
      if (!(unit > 0)) {
        catatSekali(`harga:${e.giftId}`, `Mode cadangan: harga gift ${e.gift || e.giftId} tidak dikenal, dilewati`);
        return;
      }
      const lokal = streakLokal(e, k, unit);
      // Runs of 3 and then 2 at unit 5 give n = 5, and the closing feed row shows 25 koin.
      lokal.n += run;
      gangguan().gift += run;
      jalankanMesin(e, lokal, run, img, !katalog.unit);
      kabarkan(e, at, hasil, lokal, img);
    }
    const lokal = k.lokal as StreakLokal | null;
    // A row needs the streak's end and at least one gift run here in this outage.
    if (!hasil.akhir || !lokal?.n || lokal.feed || lokal.gangguan !== gangguan().mulai) return;
    lokal.feed = true;
    // An end that brings no new gifts was not announced above, so it is announced here with run 0.
    if (!run) kabarkan(e, at, hasil, lokal, img);
    const { name, handle } = samarkan(e).user;
    feed({
      at,
      src: 'cadangan',
      who: name,
      handle,
      gift: e.gift ?? '',
      repeat: lokal.n,
      koin: lokal.unit * lokal.n,
      status: 'charged',
      fx: lokal.fx || 'tanpa efek',
      flags: ['cadangan'],
    });
  }

  /** The gift for the streamer's own actions, in the service's form. */
  function kabarkan(e: EventLive, at: number, { repeat, run }: HasilGift, lokal: StreakLokal, img: string) {
    liveEvent({
      t: 'gift',
      at,
      user: samarkan(e).user,
      gift: e.gift,
      giftId: e.giftId,
      img,
      repeat,
      run,
      first: run > 0 && lokal.n === run,
      streakId: lokal.id,
      unit: lokal.unit,
      koin: lokal.unit * run,
      status: 'charged',
      src: 'cadangan',
    });
  }

  function jalankanBebas(e: EventLive, at: number): void {
    const { engine, moderasi } = mesin() ?? {};
    if (!e.user) return;
    if (moderasi?.active) {
      if (moderasi.blockedUser(e.user) || (e.t === 'chat' && moderasi.blockedText(e.text ?? ''))) return;
    }
    const { samar, user } = samarkan(e);
    try {
      // The engine gets the masked viewer; a failure here does not hold back the streamer's
      // actions below.
      engine?.liveEvent({ ...e, user: samar });
    } catch (galat) {
      sebut(`event:${e.t}`, `event ${e.t}`, galat);
    }
    liveEvent({
      t: e.t,
      at,
      user,
      ...(e.t === 'chat' && { text: e.text }),
      ...(e.t === 'like' && { count: Math.max(1, e.count ?? 1) }),
    });
  }

  return function jalankan(e: EventLive, at: number): void {
    // Gifts skip the duplicate check because a combo repeats its events; the tracker's gift count
    // handles them instead.
    if (e.t === 'gift') jalankanGift(e, at);
    else if (!pelacak.baru(e, at)) return;
    else if (JENIS_BEBAS.includes(e.t)) jalankanBebas(e, at);
    else if (e.t === 'viewers' && Number.isInteger(e.count) && e.count! >= 0) {
      penonton(e.count!);
      liveEvent({ t: 'viewers', count: e.count });
    }
  };
}
