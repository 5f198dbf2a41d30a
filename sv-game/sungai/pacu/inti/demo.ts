/*
 * Plays the race unattended: the returned function, called with the time step, sends gifts to the
 * bus on a countdown and strokes the drum during the phase `main`.
 */
import type { BusGift } from '../../../runtime/bus-gift';
import { AKSI_INTI_PACU, DAFTAR_SISI_PACU, ID_EVENT_KIND_PACU, type KindPacu } from '../../../shared/pacu';
import type { TombolIrama } from './irama';
import type { KonteksLomba } from './tipe';

const URUTAN: readonly KindPacu[] = [
  'sorak',
  'sorakLawan',
  'layang',
  'gendangPerang',
  'meriam',
  'jaring',
  'sorak',
  'sorakLawan',
  'gajah',
  'buayaGigit',
  'likeKawan',
  'likeLawan',
  'bono',
  'nagaHadang',
];
const NAMA = {
  kawan: ['Rina', 'Budi', 'Sari', 'Dimas', 'Ayu', 'Fajar', 'Wulan', 'Yoga'],
  lawan: ['Tono', 'Maya', 'Rizky', 'Dewi', 'Andi', 'Lina', 'Bayu', 'Putri'],
};

/** Plays by itself: a gift now and then, and a streamer who is good but not flawless. */
export function buatDemo({ S, irama, regu }: KonteksLomba, bus: BusGift, tekan: (tombol: TombolIrama) => void) {
  let tunggu = 3;
  let nomor = 0;
  let ditekan = -1;
  for (const g of DAFTAR_SISI_PACU) for (const nama of NAMA[g].slice(0, 6)) regu.tambah(g, nama);

  function kirim() {
    const kind = URUTAN[nomor % URUTAN.length];
    const { g, tingkat } = AKSI_INTI_PACU[kind];
    // A kind whose `tingkat` is 0 comes 25 at a time, others 1 to 3.
    bus.ingest(kind, tingkat > 0 ? 1 + (nomor % 3) : 25, NAMA[g][(nomor * 5) % 8], ID_EVENT_KIND_PACU[kind] ?? '');
    nomor++;
    tunggu = 2.4;
  }

  return (dt: number) => {
    tunggu -= dt;
    if (tunggu <= 0) kirim();
    if (S.fase !== 'main') {
      // Starts again from beat 0 when the next race runs.
      ditekan = -1;
      return;
    }
    const k = ditekan + 1;
    // Depends on the beat alone and lies between -0.15 and 0.35 of the window.
    const telat = ((0.5 * Math.sin(12.9 * k) + 0.2) * irama.k.jendela) / 2;
    if (irama.I.t < k * irama.periode() + telat) return;
    ditekan = k;
    // Leaves out beats 4, 13, 22 and so on, though they count as done.
    if (k % 9 !== 4) tekan(irama.k.bebas ? 'lain' : irama.harap(k));
  };
}
