import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { BarisGift } from '../../sv-game/shared/live/jawaban';

/**
 * Who gave what in each ended live. That is most of what is kept of it, and only its report reads it: in files of their own,
 * these rows neither fill the memory nor make every start longer.
 */
export function buatLaporan(folder: string) {
  const berkas = (id: string) => join(folder, `${id}.json`);
  return {
    /** Without room for the file the rows come back, and stay in the live's record. */
    simpan(id: string, baris: BarisGift[]) {
      try {
        mkdirSync(folder, { recursive: true, mode: 0o700 });
        writeFileSync(berkas(id), JSON.stringify(baris), { mode: 0o600, flush: true });
        return undefined;
      } catch (galat) {
        console.error(galat);
        return baris;
      }
    },
    baca(id: string): BarisGift[] {
      try {
        return JSON.parse(readFileSync(berkas(id), 'utf8'));
      } catch {
        return [];
      }
    },
  };
}
