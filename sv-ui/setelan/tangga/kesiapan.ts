/*
 * Builds the readiness list shown before going live. The shared helper handles missing settings
 * and the window, and calls back with the document for the items of this game: gifts per team,
 * join words and the host.
 */
import { aturanEventTangga, type SetelanTangga } from '../../../sv-game/shared/tangga';
import type { Tim } from '../../../sv-game/shared/tim';
import { itemKesiapanGame, type KeadaanJendela } from '../siap/item';
import type { ItemKesiapan } from '../siap/kesiapan-game';
import { tanggaVersiMelayang } from './versi';

const CATATAN_BANTU = 'Bantu jalan menyala: host berjalan otomatis. Tetap mainkan & awasi game selama live.';

export function kesiapanTangga(d: SetelanTangga | null, jendela: KeadaanJendela): ItemKesiapan[] {
  const item = itemKesiapanGame('tangga');
  const melayang = tanggaVersiMelayang(d);
  return item.daftar(d, jendela, ({ events, papan, join, aturan: { bantuJalan } }) => {
    // The board holds a list of gifts per tier, so it is flattened before counting: [[a], [], [b,
    // c]] gives 3, and empty tiers add nothing.
    const diPapan = (tim: Tim) => papan.gift[tim].flat().length;
    const diKolom = (tim: Tim) => events.filter((e) => e.on && aturanEventTangga.timBaris(e) === tim).length;
    return [
      ...(melayang ? item.gift(diPapan, 'papan') : item.gift(diKolom)),
      item.gabung(join, undefined, melayang),
      item.host('Host memanjat sendiri', !bantuJalan, bantuJalan ? CATATAN_BANTU : 'D / → maju, Spasi lompat'),
    ];
  });
}
