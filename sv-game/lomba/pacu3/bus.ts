import type { EntriBusGift } from '../../runtime/bus-gift';
import { namaUji } from '../../shared/aturan/penonton';
import { type KindLomba, NILAI_AKSI } from '../../shared/lomba';
import { DAFTAR_TIM } from '../../shared/tim';
import type { IntiPacu3 } from './inti';
import { dudukkanPendayungPacu3 } from './jalur';
import type { PentasPacu3 } from './pentas';

// The gift bus adds up what has one kind and one price. Only paid gifts make a clash, so free ones need a kind of their own.

const TANDA_GRATIS = '~gratis';

/** Likes are always free, and need no mark. */
export const bungkusKindPacu3 = (kind: KindLomba, ev: string): string =>
  ev.startsWith('gratis-') && !NILAI_AKSI[kind].khusus ? kind + TANDA_GRATIS : kind;

function bukaKindPacu3(kunci: string): { kind: string; gratis: boolean } {
  const gratis = kunci.endsWith(TANDA_GRATIS);
  return { kind: gratis ? kunci.slice(0, -TANDA_GRATIS.length) : kunci, gratis };
}

export function serahkanGiftPacu3(inti: IntiPacu3, entri: EntriBusGift) {
  inti.terimaGift({ ...entri, ...bukaKindPacu3(entri.kind), by: entri.names[0] });
}

/** A follow is known only by its event id, which the bus may lose to the viewer's next like. He rows in gold from now on. */
export function catatFollowerPacu3(pentas: PentasPacu3, nama: string, ev: string) {
  const tim = ev.endsWith('-follow') && DAFTAR_TIM.find((calon) => ev === `gratis-${calon}-follow`);
  if (!tim || !nama || namaUji(nama)) return;
  pentas.keadaan.follower.add(nama);
  dudukkanPendayungPacu3(pentas, nama, tim, { emas: true });
}
