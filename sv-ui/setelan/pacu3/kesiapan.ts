/*
 * Turns the settings and window state of 'pacu3' into a readiness list: gifts per team, joining,
 * host influence and free actions. The document may be null; `item.daftar` receives it and hands
 * its parts to the callback.
 */
import type { SetelanJoin } from '../../../sv-game/shared/aturan/event';
import { type AturanPacu3, KESULITAN_LABEL, type SetelanPacu3, timBaris } from '../../../sv-game/shared/pacu3';
import { hurufBesarAwal } from '../../kit/huruf';
import { teksJarakMeter } from '../dua-kubu/model';
import { teksHostMati } from '../lomba/ikat';
import {
  gratisNyala,
  itemKesiapanGame,
  type KeadaanJendela,
  TEKS_GRATIS_MATI,
  teksMeterGratisBesar,
} from '../siap/item';
import type { ItemKesiapan } from '../siap/kesiapan-game';
import { TOMBOL_KAYUH_PACU3 } from './game';

/**
 * The pair is spread into `item.saran`, so verdict and note must keep this order. A text about too
 * large free actions wins and makes the verdict false; having none switched on still counts as
 * fine.
 */
function nilaiGratis(join: SetelanJoin, aturan: AturanPacu3): [wajar: boolean, note: string] {
  const { followDorong, shareDorong, likeMeter } = aturan;
  // Pushes times metres per push: a follow of 2 pushes at 1.5 m counts as 3 m.
  const meter = { follow: followDorong * likeMeter, share: shareDorong * likeMeter };
  const besar = teksMeterGratisBesar(join, meter);
  if (besar) return [false, besar];
  const kecil = gratisNyala(join).map((cara) => `${cara} ${teksJarakMeter(meter[cara])}`);
  if (kecil.length === 0) return [true, TEKS_GRATIS_MATI];
  return [true, `${hurufBesarAwal(kecil.join(' dan '))} per pemicu: dorongan kecil untuk tim penonton`];
}

export function kesiapanPacu3(dokumen: SetelanPacu3 | null, jendela: KeadaanJendela): ItemKesiapan[] {
  const item = itemKesiapanGame('pacu3');
  // Rows that are switched off don't count towards a team's gifts.
  return item.daftar(dokumen, jendela, ({ events, join, aturan }) => [
    ...item.gift((tim) => events.filter((baris) => baris.on && timBaris(baris) === tim).length, 'kolom', 'aksigame'),
    item.gabung(join, ['Atur kata tim', 'aksigame/gratis']),
    item.host(
      'Kayuh Serempak berpengaruh',
      aturan.hostKuat > 0,
      aturan.hostKuat > 0
        ? `Ketuk ${TOMBOL_KAYUH_PACU3} tepat di ketukan gendang untuk SERENTAK · kesulitan ${KESULITAN_LABEL[aturan.kesulitan]}`
        : teksHostMati('kayuhan'),
    ),
    item.saran('gratis', 'Aksi gratis wajar', ...nilaiGratis(join, aturan), ['Atur gratisan', 'jendela']),
  ]);
}
