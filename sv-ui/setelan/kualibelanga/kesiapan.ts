/*
 * Builds the readiness list from the gift rows of each team, the joining rules, the host's
 * strength and the free triggers, in that order.
 */
import { type SetelanKualibelanga, timBaris } from '../../../sv-game/shared/kualibelanga';
import { teksHostMati } from '../lomba/ikat';
import { itemKesiapanGame, type KeadaanJendela } from '../siap/item';
import type { ItemKesiapan } from '../siap/kesiapan-game';

export function kesiapanKualibelanga(dokumen: SetelanKualibelanga | null, jendela: KeadaanJendela): ItemKesiapan[] {
  const item = itemKesiapanGame('kualibelanga');
  // A missing document is left to `daftar`, so the callback can read its fields without a check.
  // Rows that are switched off do not count towards a team's gifts.
  return item.daftar(dokumen, jendela, ({ events, join, aturan: { hostKuat } }) => [
    ...item.gift((tim) => events.filter((baris) => baris.on && timBaris(baris) === tim).length),
    item.gabung(join),
    item.host(
      'Loncatan host berpengaruh',
      hostKuat > 0,
      hostKuat > 0 ? 'Ketuk Spasi / W / ↑ tepat saat mendarat untuk MULUS' : teksHostMati('loncatan'),
    ),
    item.gratis(join),
  ]);
}
