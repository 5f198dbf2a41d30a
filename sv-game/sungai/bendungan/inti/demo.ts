/*
 * Feeds the game with made-up gifts through the ordinary bus and steers the crane in place of a
 * player. One method runs on a countdown and walks through the kinds and names in turn; the other
 * overwrites the controls that were read for the step.
 */
import type { BusGift } from '../../../runtime/bus-gift';
import { EFEK_BENDUNGAN, type KindBendungan } from '../../../shared/bendungan';
import type { KendaliDerek } from './derek';
import type { KonteksBendungan } from './tipe';

const DEMO_AKSI_BENDUNGAN: readonly KindBendungan[] = [
  'hujan',
  'karung',
  'hujanDeras',
  'tukang',
  'ombak',
  'pompa',
  'hujan',
  'hujanDeras',
  'badai',
  'heli',
  'likeBanjir',
  'likeJaga',
  'tsunami',
  'kapalSedot',
];
const NAMA = ['Rina', 'Budi', 'Sari', 'Dimas', 'Ayu', 'Fajar', 'Wulan', 'Yoga'];

/** Plays by itself: a gift now and then, and a crane that goes for the nearest leak. */
export function buatDemo({ bocor, derek }: KonteksBendungan, bus: BusGift) {
  let tunggu = 2;
  let nomor = 0;
  return {
    step(dt: number) {
      tunggu -= dt;
      if (tunggu > 0) return;
      const kind = DEMO_AKSI_BENDUNGAN[nomor % DEMO_AKSI_BENDUNGAN.length];
      const banyak = nomor % 3 === 0 ? 3 : 1;
      bus.ingest(kind, EFEK_BENDUNGAN[kind].tingkat > 0 ? banyak : 20, NAMA[nomor++ % NAMA.length]);
      tunggu = 1.6;
    },
    bidik(kendali: KendaliDerek) {
      if (bocor.aktif.length === 0) return;
      let jarak = Number.POSITIVE_INFINITY;
      for (const { x } of bocor.aktif) if (Math.abs(x - derek.S.x) < Math.abs(jarak)) jarak = x - derek.S.x;
      kendali.arah = Math.abs(jarak) > 0.4 ? Math.sign(jarak) : 0;
      // Asks for a drop only if the last step had none. The crane needs the button to be let go
      // between two sacks, so near a leak this presses at every second step.
      kendali.jatuh = Math.abs(jarak) < 0.8 && !derek.S.jatuhTekan;
    },
  };
}
