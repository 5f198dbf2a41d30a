import { type AturanPacu3, KESULITAN_LABEL, type SetelanPacu3, timBaris } from '../../../sv-game/shared/pacu3';
import { teksJarakMeter } from '../dua-kubu/model';
import { teksHostMati } from '../lomba/ikat';
import { itemKesiapanGame, type KeadaanJendela } from '../siap/item';
import type { ItemKesiapan } from '../siap/kesiapan-game';
import { TOMBOL_KAYUH_PACU3 } from './game';

/** The most metres that are fair for nothing. */
const METER_GRATIS_WAJAR = 30;

function nilaiGratis({ followDorong, shareDorong, likeMeter }: AturanPacu3): [wajar: boolean, note: string] {
  const [follow, share] = [followDorong, shareDorong].map((n) => teksJarakMeter(n * likeMeter));
  return Math.max(followDorong, shareDorong) * likeMeter > METER_GRATIS_WAJAR
    ? [false, `Satu follow ${follow} / satu share ${share}: gratisan sebesar itu bisa menentukan lomba.`]
    : [true, `Follow ${follow} dan share ${share} per pemicu: dorongan kecil untuk tim penonton`];
}

export function kesiapanPacu3(dokumen: SetelanPacu3 | null, jendela: KeadaanJendela): ItemKesiapan[] {
  const item = itemKesiapanGame('pacu3');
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
    item.saran('gratis', 'Aksi gratis wajar', ...nilaiGratis(aturan), ['Atur gratisan', 'jendela']),
  ]);
}
