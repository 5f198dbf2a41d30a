import { type AturanGame, buatAturanEvent, type EventAturan, type SetelanJoin } from '../aturan/event';
import { ambilMilik, keRekam, saringReal } from '../bersih/saring';
import { meterDariKoin } from '../dua-kubu';
import type { Tim } from '../tim';
import {
  jumlahAksi,
  type KatalogLomba,
  KIND_TINGKAT,
  type KindTingkat,
  KOIN_TINGKAT,
  LIKE,
  teksMeter,
  tierDariKoin,
} from './aksi';

/** One gift that runs one action once. */
export const eventGift = (id: string, gift: string, giftId: number, koin: number, kind: KindTingkat): EventAturan => ({
  id,
  on: true,
  pemicu: { jenis: 'hadiah', gift, giftId, img: '', koin, dari: 1, sampai: 0 },
  aksi: { kind, n: 1 },
});

/** The least that a race needs: a gift of one coin for each team. */
export const EVENTS_KODE: readonly EventAturan[] = [
  eventGift('rose', 'Rose', 0, 1, 'maju1'),
  eventGift('tiktok', 'TikTok', 0, 1, 'mundur1'),
];

/** Metres of a like push under a settings document. */
export const meterLikeDokumen = (dok: unknown): number =>
  saringReal(keRekam(keRekam(dok).aturan).likeMeter, 0, Number.MAX_VALUE, 0) || 1;

/** A gift's coins as one row of the join ladder. */
export function pecahTampil(koin: unknown, join: Partial<Pick<SetelanJoin, 'tanggaAksi'>> | null, tim: Tim) {
  const i = tierDariKoin(koin) - 1;
  return [{ i, kali: 1, kind: join?.tanggaAksi?.[tim]?.[i] || KIND_TINGKAT[tim][i], meter: meterDariKoin(koin) }];
}

interface OpsiEventLomba {
  AKSI: KatalogLomba;
  /** The teams' join words. */
  kata: Readonly<Record<Tim, string>>;
  /** Metres of a tier's coins under a document, where the game does not simply go by the coin curve. */
  meterKoin?(koin: number, dok: unknown): number;
}

/** A race's gift rules and join block. Its join ladder is always the five tiers, whatever a document says. */
export function buatAturanEventLomba<D extends AturanGame>({ AKSI, kata, meterKoin = meterDariKoin }: OpsiEventLomba) {
  /** What an action does when it runs n times: "+450 m". */
  function efekAksi(kind: unknown, n: unknown = 1, dok: unknown = null): string {
    const aksi = ambilMilik(AKSI, kind);
    if (!aksi) return '';
    return teksMeter(aksi.golongan, (aksi.khusus ? meterLikeDokumen(dok) : meterKoin(aksi.koin, dok)) * jumlahAksi(n));
  }

  const aturan = buatAturanEvent<D>({
    AKSI,
    KIND_TINGKAT,
    AKSI_TIM: KIND_TINGKAT,
    like: LIKE,
    joinBawaan: {
      kataMaju: kata.maju,
      kataMundur: kata.mundur,
      tangga: [...KOIN_TINGKAT],
      likeTiap: 20,
      follow: { on: true, tingkat: 0 },
      share: { on: true, tingkat: 0 },
    },
    ketAksi: efekAksi,
    ketLike: (tim, dok) => teksMeter(tim, meterLikeDokumen(dok)),
  });

  const cleanJoin = (masuk?: unknown): SetelanJoin => ({
    ...aturan.cleanJoin(masuk),
    tangga: [...KOIN_TINGKAT],
    tanggaAksi: { maju: [...KIND_TINGKAT.maju], mundur: [...KIND_TINGKAT.mundur] },
  });

  return { ...aturan, cleanJoin, efekAksi };
}
