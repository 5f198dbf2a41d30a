// The service as a process of its own, on a clock that its parent moves: fork('layanan.ts', [FOLDER]).
import { join } from 'node:path';
import { AKAR } from '../../alat/vite';
import { buatRamai, buatTakaran } from '../../layanan/simulator/ramai';
import type { DataPenonton } from '../../sv-game/shared/live/event';
import { pasangJam } from './jam';

export type Perintah =
  | { apa: 'maju'; ms: number; perDetik: number }
  /** Drops every connection, as a bad network does. */
  | { apa: 'putus' }
  /** A single viewer carries the car over the finish. */
  | { apa: 'menang' }
  | { apa: 'ukur' };

export interface UkuranLayanan {
  /** Bytes after a collection. */
  memori: number;
  sambungan: number;
  /** Events so far. */
  event: number;
}

const LANGKAH_MS = 100;
/** Two thousand viewers come and go: the first ten minutes have seen them all. */
const ROMBONGAN = 4;
const TINGGAL_MS = 150_000;

pasangJam(Date.now());
const awal = jamTangan.kini;
const { jalankanLayanan } = await import('../../layanan');
const { layanan, asal } = await jalankanLayanan({
  port: 0,
  data: process.argv[2],
  diam: true,
  halaman: join(AKAR, 'dist'),
});

const ramai = buatRamai();
const takar = buatTakaran();
let event = 0;

function acara() {
  const e = ramai();
  const ini = Math.floor((jamTangan.kini - awal) / TINGGAL_MS) % ROMBONGAN;
  if (e.user) Object.assign(e.user, { id: `${e.user.id}.${ini}`, name: `${e.user.name} ${ini}` });
  return e;
}

async function maju(ms: number, perDetik: number) {
  for (const sampai = jamTangan.kini + ms; jamTangan.kini < sampai; ) {
    const banyak = takar(perDetik, LANGKAH_MS);
    event += banyak;
    for (const { akun } of layanan.live.semua()) layanan.live.masuk(akun, Array.from({ length: banyak }, acara));
    await jamTangan.maju(LANGKAH_MS);
  }
}

function menang() {
  const user = { id: 'sultan', handle: 'sultan', name: 'Sultan' } as DataPenonton;
  for (const { akun } of layanan.live.semua()) {
    layanan.live.masuk(akun, [
      { t: 'chat', user, text: 'maju' },
      { t: 'gift', user, gift: 'Lucky Airdrop Box', repeat: 3, end: true },
    ]);
  }
}

function ukur(): UkuranLayanan {
  globalThis.gc?.();
  const { heapUsed, arrayBuffers } = process.memoryUsage();
  return { memori: heapUsed + arrayBuffers, sambungan: layanan.siaran.semua().length, event };
}

process.on('message', async (perintah: Perintah) => {
  if (perintah.apa === 'maju') await maju(perintah.ms, perintah.perDetik);
  if (perintah.apa === 'menang') menang();
  if (perintah.apa === 'putus') for (const ujung of layanan.siaran.semua()) ujung.tutup(1012);
  process.send?.(perintah.apa === 'ukur' ? ukur() : {});
});
process.on('disconnect', () => process.exit());
process.send?.({ asal, kini: awal });
