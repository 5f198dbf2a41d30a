// A game that plays itself, round and round.

import { tunggu } from '../../../shared/tunggu';
import type { KirimAksi } from '../../sambungkan';
import type { IntiTanjakan } from '../../tipe';
import type { GiftAdegan } from './adegan';

/**
 * Has to lie beyond the last entry of the script, since the restart would skip what is not yet
 * due. The last gift at 18.4 s leaves 3.6 s of quiet.
 */
const LAMA_NASKAH = 22;
/**
 * Must stay sorted by time: sending stops at the first entry that is not due.
 */
const NASKAH_DEMO_25: readonly GiftAdegan[] = [
  [0.4, 'gokartKawan', 2, 'Dewi'],
  [1.1, 'gokartLawan', 2, 'Joko'],
  [1.8, 'like', 6, 'Wulan'],
  [2.3, 'likeMaju', 5, 'Dewi'],
  [3.0, 'trukKawan', 1, 'Wulan'],
  [3.8, 'trukLawan', 1, 'Budi'],
  [4.6, 'gokartKawan', 1, 'Rina', 'gratis-maju-follow'],
  [5.2, 'gokartLawan', 1, 'Dewi', 'gratis-mundur-share'],
  [6.0, 'buldoserKawan', 1, 'Budi'],
  [6.6, 'buldoserLawan', 1, 'Sari'],
  [8.0, 'sapi', 1, 'Budi'],
  [8.8, 'mobil', 1, 'Agus'],
  [9.6, 'roket', 1, 'Rina'],
  [10.6, 'tnt', 1, 'Agus'],
  [11.6, 'bensin', 1, 'Wulan'],
  [12.4, 'badai', 1, 'Wulan'],
  [13.4, 'jetKawan', 1, 'Rina'],
  [15.2, 'jet', 1, 'Wulan'],
  [16.8, 'kuras', 1, 'Agus'],
  [17.6, 'winTambah', 1, 'Budi'],
  [18.4, 'gokartKawan', 1, 'Rina', 'gratis-maju-share'],
];

interface BahanDemo {
  game: Pick<IntiTanjakan, 'G' | 'S'>;
  input: { auto: boolean };
  kirim: KirimAksi;
  aksiMasuk?(kind: string, n: number, nama: string, ev: string): unknown;
}

export async function jalankanDemo({ game: { G, S }, input, kirim, aksiMasuk }: BahanDemo): Promise<void> {
  while (G.tahanSiap) await tunggu(200);
  await tunggu(300);
  // Raises a countdown value below 2.4 to 2.4 and leaves a higher one alone.
  if (S.fase === 'siap') S.faseT = Math.max(S.faseT, 2.4);
  input.auto = true;
  let awal = performance.now() / 1000;
  let berikut = 0;
  setInterval(() => {
    const detik = performance.now() / 1000 - awal;
    // A loop, because a delayed timer may find several entries due at once.
    while (berikut < NASKAH_DEMO_25.length && NASKAH_DEMO_25[berikut][0] <= detik) {
      const [, kind, n, nama, ev = ''] = NASKAH_DEMO_25[berikut++];
      if (kirim(kind, n, nama, ev) && ev) aksiMasuk?.(kind, n, nama, ev);
    }
    if (detik < LAMA_NASKAH) return;
    // Adding the length instead of taking the current time keeps runs from drifting: a tick at
    // 22.03 s starts the next run at 0.03 s.
    awal += LAMA_NASKAH;
    berikut = 0;
  }, 50);
}
