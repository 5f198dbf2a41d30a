// Runs one measurement in a process of its own: satu.ts NAME. The figures go to the parent process.
import { join } from 'node:path';
import type { Ukuran } from '../ukuran';
import type { BarisBench } from './baris-game';

// What a measurement has started ends with this process, also when somebody stops it.
for (const tanda of ['SIGINT', 'SIGTERM'] as const) process.once(tanda, () => process.exit(1));

/** A file measures by itself, or is a game's row. */
type Modul = { ukur(): Promise<Ukuran[]> } | { BARIS: BarisBench };

const modul: Modul = await import(join(import.meta.dirname, '..', `${process.argv[2]}.ts`));
const hasil = 'ukur' in modul ? await modul.ukur() : await (await import('./ukur-game')).ukurGame(modul.BARIS);
process.send?.(hasil, () => process.exit());
