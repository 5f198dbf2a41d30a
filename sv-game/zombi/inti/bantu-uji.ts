/*
 * Builds a simulation for tests and steps it through the opening, so that a test begins with fase
 * 'main'. Each step and each sent gift empties the core's event queue into one record, which
 * kejadian filters by type; a test that calls kuras itself would take events away from that
 * record.
 */
import { buatBusGift } from '../../runtime/bus-gift';
import { buatIntiZombi, type EventZombi, type MasukanZombi, type OpsiIntiZombi } from '.';

/** A simulation at the start of its main phase, with a gift bus and a record of its events. */
export function siapkan(opsi: OpsiIntiZombi = {}) {
  const inti = buatIntiZombi(opsi);
  const bus = buatBusGift();
  const catatan: EventZombi[] = [];

  function langkah(masukan: Partial<MasukanZombi> = {}) {
    inti.langkah(1 / 60, { geser: 0, lompat: false, aktif: true, ...masukan });
    catatan.push(...(inti.kuras() ?? []));
  }
  function jalan(detik: number, masukan?: Partial<MasukanZombi>) {
    for (let i = 0; i < Math.round(detik * 60); i++) langkah(masukan);
  }
  function sampai(selesai: () => boolean, masukan?: Partial<MasukanZombi>) {
    for (let i = 0; !selesai(); i++) {
      // Ten minutes of simulated time: a condition that never comes true fails the test instead of
      // hanging it.
      if (i > 60 * 600) throw new Error('It never happened');
      langkah(masukan);
    }
  }
  function kirim(kind: string, n = 1, nama = 'Ani', koin?: number, ev = '', kg?: number) {
    bus.ingest(kind, n, nama, ev, '', koin, kg);
    inti.terima(bus.drain());
    catatan.push(...(inti.kuras() ?? []));
  }
  const kejadian = (t: EventZombi['t']) => catatan.filter((ev) => ev.t === t);

  sampai(() => inti.S.fase === 'main');
  return { inti, S: inti.S, langkah, jalan, sampai, kirim, kejadian };
}
