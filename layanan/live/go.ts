/*
 * Keeps at most one comment vote for each live and drives it with a timer. A vote opens with a
 * countdown, takes in words through cocok and hitung, and ends by a win, a cancel or its time
 * running out. Its phase and seconds are not stored: pesan works them out from the live's clock.
 * The same timer watches for new rounds, which can start a vote by themselves.
 */
import type { EventLive } from '../../sv-game/shared/live/event';
import type { PesanGo } from '../../sv-game/shared/live/pesan';
import { jenisUjiTanjakan, KENDARAAN_PER_TIM, type SetelanTanjakan } from '../../sv-game/shared/tanjakan';
import { adaPapanGo, rapikanKataGo, type TantanganGo } from '../../sv-game/shared/tanjakan/tantangan-go';
import type { Tim } from '../../sv-game/shared/tim';
import { aman } from '../aman';
import type { LayananSetelan } from '../setelan';
import type { Pengirim } from './pengirim';
import type { Live } from './sesi';

const DETAK_MS = 250;
const HITUNG_DETIK = 3;
const OTOMATIS_MS = 8000;

type Suara = Record<Tim, number> & { id: number; atur: TantanganGo; jalanPada: number; terkirim: string };

/** Tanjakan's comment challenge: the first team to type the word often enough gets a free vehicle. */
export function buatGo(lives: ReadonlyMap<string, Live>, setelan: LayananSetelan, pengirim: Pengirim) {
  const berjalan = new WeakMap<Live, Suara>();
  const rondeBaru = new WeakMap<Live, { ronde: unknown; pada: number }>();
  const dokumen = ({ sesi }: Live) => setelan.game(sesi.akun, 'tanjakan') as SetelanTanjakan;
  const aturan = (live: Live) => dokumen(live).aturan;

  function pesan(live: Live): PesanGo {
    const suara = berjalan.get(live);
    if (!suara) return { t: 'tn_go', fase: 'tidak' };
    const { id, maju, mundur, atur, jalanPada } = suara;
    // Positive during the countdown, then zero or less. With jalanPada at 13,000, a clock of
    // 10,500 gives 3. At 15,500 it gives -2, which leaves 8 of 10 seconds.
    const hitung = Math.ceil((jalanPada - live.jam()) / 1000);
    const km = { maju: KENDARAAN_PER_TIM.maju[atur.hadiah - 1], mundur: KENDARAAN_PER_TIM.mundur[atur.hadiah - 1] };
    const isi: Omit<PesanGo, 'fase'> = { t: 'tn_go', id, kata: atur.kata, target: atur.target, maju, mundur, km };
    if (hitung > 0) return { ...isi, fase: 'hitung', hitung, sisa: atur.detik };
    return { ...isi, fase: 'jalan', sisa: Math.max(0, atur.detik + hitung) };
  }

  function akhiri(live: Live, fase: PesanGo['fase'], tim?: Tim) {
    // The last message needs the counts, so it is built before the vote is deleted. Without a vote
    // nothing is sent, and a cancel may come at any time.
    if (berjalan.has(live)) pengirim.kirim(live, [{ ...pesan(live), fase, tim }]);
    berjalan.delete(live);
  }

  function kabari(live: Live) {
    const suara = berjalan.get(live);
    if (!suara) return;
    const isi = pesan(live);
    if (isi.sisa === 0) return akhiri(live, 'habis');
    // The timer beats four times a second, but windows hear only of a changed second or count.
    if (JSON.stringify(isi) !== suara.terkirim) pengirim.kirim(live, [isi]);
    suara.terkirim = JSON.stringify(isi);
  }

  function mulai(live: Live) {
    const atur = aturan(live).go;
    if (!atur.on || berjalan.has(live)) return;
    const id = live.jam();
    berjalan.set(live, { id, atur, maju: 0, mundur: 0, jalanPada: id + HITUNG_DETIK * 1000, terkirim: '' });
    kabari(live);
  }

  function rawat(live: Live) {
    const ronde = live.game?.ronde;
    const lama = rondeBaru.get(live);
    if (ronde !== lama?.ronde) rondeBaru.set(live, { ronde, pada: live.jam() + OTOMATIS_MS });
    else if (lama && live.jam() >= lama.pada) {
      // One try a round: this is set before the settings are checked, so a round in which they
      // forbid the vote isn't tried again.
      lama.pada = Number.POSITIVE_INFINITY;
      if (aturan(live).go.otomatis && adaPapanGo(aturan(live))) mulai(live);
    }
    kabari(live);
  }

  const detak = setInterval(() => {
    for (const live of lives.values()) if (live.sesi.gameId === 'tanjakan') aman(rawat)(live);
  }, DETAK_MS);

  return {
    pesan,
    mulai,
    /** The word of the running vote. */
    kata: (live: Live) => berjalan.get(live)?.atur.kata,
    batal: (live: Live) => akhiri(live, 'batal'),
    /** Whether this event is a vote now. */
    cocok(live: Live, { t, text }: EventLive) {
      const suara = berjalan.get(live);
      return t === 'chat' && !!suara && live.jam() >= suara.jalanPada && rapikanKataGo(text) === suara.atur.kata;
    },
    // Neither the word nor the countdown is checked here, so cocok must have agreed to the event
    // first.
    hitung(live: Live, tim: Tim) {
      const suara = berjalan.get(live);
      if (!suara || ++suara[tim] < suara.atur.target) return;
      // The vote is removed before the prize goes out, so the next word finds none and can't win
      // again.
      akhiri(live, 'menang', tim);
      const tingkat = suara.atur.hadiah - 1;
      const km = KENDARAAN_PER_TIM[tim][tingkat];
      // The price is read at the moment of the win, whereas the prize tier was fixed when the vote
      // began.
      const koin = dokumen(live).papan.koin[tingkat];
      const hadiah = { kind: jenisUjiTanjakan(koin, tim), km, koin, n: 1, ev: `go-${suara.id}`, by: '' };
      pengirim.jalankan(live, { b: 'game', at: live.jam(), game: [{ t: 'tn_aksi', ...hadiah }] });
    },
    tutup: () => clearInterval(detak),
  };
}

export type Go = ReturnType<typeof buatGo>;
