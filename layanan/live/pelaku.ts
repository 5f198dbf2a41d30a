import { adalahRekam, rapikanTeks, saringInt } from '../../sv-game/shared/bersih/saring';
import type { MasukMentah, PesanEvOk, SeriusLive } from '../../sv-game/shared/live/pesan';
import type { Siaran, UjungKontrol } from '../siaran';
import type { Live } from './sesi';

/** ms that the acting page may owe an answer without a word from it. A page that slept for less asks before it acts. */
const TIDUR_MS = 5000;

interface Giliran {
  pelaku?: UjungKontrol;
  /** It was told to stop, and has not said yet where it did. */
  dihentikan: boolean;
  /** The last event that an acting page has handled. After a restart the pages that come back know it. */
  beres?: number;
  /** Serious mode as an acting page last told it, and when. */
  serius?: { isi: SeriusLive; sejak: number };
  /** Since when the acting page owes an answer, or that number is awaited; 0 while nothing is. */
  utang: number;
}

const bacaSerius = (masuk: unknown): SeriusLive => {
  if (!adalahRekam(masuk)) return null;
  const { lamaMs, by, gift, host, saat } = masuk;
  return {
    lamaMs: saringInt(lamaMs, 0, 1e9, 0),
    by: rapikanTeks(by, 100),
    gift: rapikanTeks(gift, 100) || null,
    host: host === true,
    saat: saat === 'paksa' ? saat : 'jeda',
  };
};

/** What a page is told of it now; nothing while no acting page has told. */
const kabarSerius = ({ serius }: Giliran) =>
  serius && {
    serius: serius.isi && { ...serius.isi, lamaMs: Math.round(serius.isi.lamaMs + performance.now() - serius.sejak) },
  };

/**
 * Of an account's open pages one reads aloud and runs the streamer's actions. Every page gets every event; the others
 * keep it until the acting one has handled it, so that the next can go on where that one stopped.
 */
export function buatPelaku(siaran: Siaran) {
  const semua = new WeakMap<Live, Giliran>();
  /** When a page was given up as asleep: it gets no turn until it is heard again. */
  const tidur = new WeakMap<UjungKontrol, number>();

  function giliran(live: Live) {
    const isi = semua.get(live) ?? { dihentikan: false, utang: 0 };
    semua.set(live, isi);
    return isi;
  }

  /**
   * How well a page suits the live, 0 = not at all: a phone reads its own live aloud, and actions run on a PC. The device
   * that began the live comes before others of its kind.
   */
  function nilai({ sesi }: Live, { hp, masuk }: UjungKontrol) {
    const pemulai = Number(masuk === sesi.masuk);
    if (sesi.asal === 'hp') return hp ? 1 + pemulai : 0;
    return hp ? pemulai : 2 + pemulai;
  }

  const bangun = (ujung: UjungKontrol) => ujung.terdengar > (tidur.get(ujung) ?? Number.NEGATIVE_INFINITY);

  function tentukan(live: Live) {
    const isi = giliran(live);
    const terbuka = siaran.kontrol(live.sesi.akun);
    if (isi.pelaku && !terbuka.includes(isi.pelaku)) isi.pelaku = undefined;
    if (isi.beres === undefined) return;
    const lama = isi.pelaku;
    // Among equals the acting page goes on, or else the one that was heard last.
    const urutan = (ujung: UjungKontrol) => (ujung === lama ? Number.POSITIVE_INFINITY : ujung.terdengar);
    const [baru] = terbuka
      .filter((ujung) => nilai(live, ujung) > 0 && bangun(ujung))
      .sort((a, b) => nilai(live, b) - nilai(live, a) || urutan(b) - urutan(a));
    if (!baru || baru === lama) return;
    if (lama && !isi.dihentikan) lama.kirim({ t: 'pelaku', ya: false });
    isi.dihentikan = lama !== undefined && bangun(lama);
    if (isi.dihentikan) return;
    Object.assign(isi, { pelaku: baru, utang: 0 });
    baru.kirim({ t: 'pelaku', ya: true, ...kabarSerius(isi) });
  }

  return {
    tentukan,
    /** The last event that was handled, as far as that is known. */
    beres: (live: Live) => giliran(live).beres,
    /** The events up to there were handled. */
    catat(live: Live, nomor: number) {
      const isi = giliran(live);
      isi.beres = Math.max(isi.beres ?? 0, nomor);
    },
    terima(live: Live, ujung: UjungKontrol, { upto, lepas, serius }: MasukMentah<PesanEvOk>) {
      const isi = giliran(live);
      if (ujung !== isi.pelaku) return;
      const beres = saringInt(upto, isi.beres ?? 0, live.keadaan.seq, isi.beres ?? 0);
      isi.beres = beres;
      if (serius !== undefined) isi.serius = { isi: bacaSerius(serius), sejak: performance.now() };
      const kabar = { t: 'ev_ok', upto: beres, ...kabarSerius(isi) } as const;
      for (const lain of siaran.kontrol(ujung.akun)) if (lain !== ujung) lain.kirim(kabar);
      if (!lepas || !isi.dihentikan) return;
      Object.assign(isi, { pelaku: undefined, dihentikan: false });
      tentukan(live);
    },
    /** Every few seconds: an acting page that has fallen asleep hands on its turn. */
    periksa(live: Live) {
      const isi = giliran(live);
      const { pelaku, dihentikan, beres = -1 } = isi;
      const { seq } = live.keadaan;
      const kini = performance.now();
      const adaHalaman = siaran.kontrol(live.sesi.akun).length > 0;
      isi.utang = adaHalaman && (dihentikan || seq > beres) ? isi.utang || kini : 0;
      if (isi.utang && kini - Math.max(isi.utang, pelaku?.terdengar ?? 0) > TIDUR_MS) {
        if (pelaku) tidur.set(pelaku, kini);
        isi.beres ??= seq;
      }
      tentukan(live);
    },
  };
}
