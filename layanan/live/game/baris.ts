import type { AturanEvent, EventAturan } from '../../../sv-game/shared/aturan/event';
import type { Tim } from '../../../sv-game/shared/tim';
import type { Aksi, CaraMain } from '../aturan-game';

interface OpsiBaris {
  kit: Pick<AturanEvent, 'eventsUntukGift' | 'timBaris' | 'kodeDonasiAktif' | 'giftUtama'>;
  /**
   * Whether a rule's action is the one that the gift's coins would choose. Only then do the coins go with it: the cores
   * let them override the kind, and a cheap gift on a strong action would pay less than the guide promises.
   */
  ikutKoin(kind: string, n: number, koin: number): boolean;
  /** What coins do that no rule has taken. */
  menurutKoin(koin: number, tim: Tim): Omit<Aksi, 'ev'>[];
}

/** The paid half of a game in which a list of the streamer's rules says which gift runs what. */
export function giftMenurutBaris(
  events: readonly EventAturan[],
  { kit, ikutKoin, menurutKoin }: OpsiBaris,
): Pick<CaraMain, 'timGift' | 'gift' | 'donasi' | 'kodeDonasi' | 'giftUtama'> {
  const dorong = (koin: number, tim: Tim, ev: string) => menurutKoin(koin, tim).map((aksi) => ({ ...aksi, ev }));
  return {
    timGift(gift) {
      const [pertama] = kit.eventsUntukGift(events, gift);
      return pertama ? kit.timBaris(pertama) : '';
    },
    gift(gift, tim) {
      const { koin } = gift;
      const cocok = kit.eventsUntukGift(events, gift);
      if (cocok.length === 0) return dorong(koin, tim, `tangga-${tim}`);
      return cocok.map(({ id, aksi: { kind, n } }) => ({ kind, n, ev: id, ...(ikutKoin(kind, n, koin) && { koin }) }));
    },
    donasi: (koin, tim) => dorong(koin, tim, `donasi-${tim}`),
    kodeDonasi: kit.kodeDonasiAktif({ events }),
    giftUtama: (tim) => kit.giftUtama({ events }, tim),
  };
}
