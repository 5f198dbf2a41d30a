import { antrekanGift, sudahLama } from '../../../runtime/terbesar';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import type { PerTim } from '../../tipe';

export interface KirimanPita {
  tim: Tim;
  /** The action's kind, and its name. */
  km: string;
  label: string;
  nama: string;
  av: string;
  n: number;
  /** World metres. */
  m: number;
  koin: number;
}

export interface Pita extends KirimanPita {
  besar: boolean;
  /** Seconds shown; a further gift takes it back. */
  t: number;
  /** Seconds after which it leaves. */
  lama: number;
  /** Seconds for which it has waited. */
  tunggu: number;
  pulsa: number;
  berbunyi: boolean;
}

/** Seconds. */
const LAMA_PITA = 3.4;
export const MASUK_PITA = 0.38;
export const KELUAR_PITA = 0.42;
const GABUNG_SAMPAI = 2.4;
const ANTRE_MAKS = 12;
/** With more waiting the small banners hurry. */
const ANTRE_RAMAI = 3;
const KOIN_BESAR = 30;
/** So long it takes to read a banner, s. One that is covered before has that time anew, from the last of its entrance. */
const TERBACA = 2;
const ULANG_DARI = MASUK_PITA - 0.1;

const meterPita = ({ m }: Pita) => m;
const lebihKecil = (a: Pita, b: Pita) => (b.m < a.m ? b : a);

/**
 * Each side shows one banner at a time; the rest wait, and a sender's further gifts of a kind join theirs. In a full line the
 * smallest goes.
 */
export function buatAntrePita() {
  const sisi: PerTim<{ aktif: Pita | null; antre: Pita[] }> = {
    maju: { aktif: null, antre: [] },
    mundur: { aktif: null, antre: [] },
  };

  function tambah(kiriman: KirimanPita): Pita {
    const { aktif, antre } = sisi[kiriman.tim];
    const sama = ({ km, nama }: Pita) => km === kiriman.km && nama === kiriman.nama;
    const ada = aktif && sama(aktif) && aktif.t < GABUNG_SAMPAI ? aktif : antre.find(sama);
    if (!ada) {
      const baru = {
        ...kiriman,
        besar: kiriman.koin >= KOIN_BESAR,
        t: 0,
        tunggu: 0,
        lama: LAMA_PITA,
        pulsa: 0,
        berbunyi: false,
      };
      antrekanGift(antre, baru, meterPita, ({ tunggu }) => tunggu);
      if (antre.length > ANTRE_MAKS) antre.splice(antre.indexOf(antre.reduce(lebihKecil)), 1);
      return baru;
    }
    ada.n += kiriman.n;
    ada.m += kiriman.m;
    if (ada === aktif) {
      // Who gives without a pause may not keep his team's other senders from their banners.
      if (antre.length === 0) ada.t = Math.min(ada.t, MASUK_PITA);
      ada.pulsa = 1;
    }
    return ada;
  }

  function majukan(pita: Pita, menunggu: number, dt: number): Pita | null {
    // The time is fixed once it leaves, or a queue that grows or shrinks would make it jump.
    const lama = menunggu > ANTRE_RAMAI && !pita.besar ? 0.55 * LAMA_PITA : LAMA_PITA;
    if (pita.t < pita.lama) pita.lama = Math.max(pita.t, lama);
    pita.t += dt;
    pita.pulsa = Math.max(0, pita.pulsa - 3 * dt);
    if (menunggu && pita.t > 0.7 * pita.lama) pita.t = Math.max(pita.t, pita.lama);
    return pita.t < pita.lama + KELUAR_PITA ? pita : null;
  }

  /**
   * A busy live's small gifts alone can fill the line, so every other banner is the first of the big ones; and each, once they
   * have waited long.
   */
  function ambil(antre: Pita[], lalu: Pita | null): Pita | null {
    const ke = antre.findIndex(({ besar, tunggu }) => besar && (!lalu?.besar || sudahLama(tunggu)));
    return antre.splice(Math.max(0, ke), 1)[0] ?? null;
  }

  /** `tertutup`: something covers the banners. */
  function langkah(dt: number, tertutup = false) {
    for (const tim of DAFTAR_TIM) {
      const satu = sisi[tim];
      const { aktif, antre } = satu;
      for (const pita of antre) pita.tunggu += dt;
      if (!tertutup) satu.aktif = (aktif && majukan(aktif, antre.length, dt)) ?? ambil(antre, aktif);
      else if (aktif && aktif.t < TERBACA) aktif.t = Math.min(aktif.t, ULANG_DARI);
    }
  }

  /** Those that wait, and those that nobody can have read yet. */
  const belumDibaca = (): Pita[] =>
    DAFTAR_TIM.flatMap((tim) => {
      const { aktif, antre } = sisi[tim];
      return aktif && aktif.t < TERBACA ? [aktif, ...antre] : antre;
    });

  return { sisi, tambah, langkah, belumDibaca };
}
