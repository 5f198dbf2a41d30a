import { buatBusGift } from '../../runtime/bus-gift';
import type { AturanPentoldaki, KindPentoldaki } from '../../shared/pentoldaki';
import { buatIntiPentoldaki } from './inti';
import { AYO_PENTOLDAKI, LANGKAH_PENTOLDAKI } from './tetapan';
import type { KejadianDari, KejadianPentoldaki, OpsiIntiPentoldaki } from './tipe';

/** For tests: a race that has just begun, stepped as the page steps it. */
export function siapkan(aturan: Partial<AturanPentoldaki> = {}, opsi: OpsiIntiPentoldaki = {}) {
  const inti = buatIntiPentoldaki({ aturan, ...opsi });
  const bus = buatBusGift();
  const riwayat: KejadianPentoldaki[] = [];

  function jalan(detik: number) {
    for (let i = Math.round(detik / LANGKAH_PENTOLDAKI); i > 0; i--) {
      inti.terima(bus.drain());
      inti.langkah(LANGKAH_PENTOLDAKI);
      riwayat.push(...(inti.kuras() ?? []));
    }
  }

  function kirim(kind: KindPentoldaki, n = 1, by = 'Sari', koin?: number, ev = '') {
    bus.ingest(kind, n, by, ev, '', koin);
    inti.terima(bus.drain());
  }

  /** The events of some kinds since the last call, which forgets the others too. */
  function ambil<T extends KejadianPentoldaki['t']>(...jenis: T[]): KejadianDari<T>[] {
    const semua = [...riwayat.splice(0), ...(inti.kuras() ?? [])];
    return semua.filter((kejadian): kejadian is KejadianDari<T> => jenis.some((t) => t === kejadian.t));
  }

  jalan(AYO_PENTOLDAKI);
  ambil();
  return { inti, S: inti.S, bus, jalan, kirim, ambil };
}
