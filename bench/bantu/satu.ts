// Runs one measurement in a process of its own: satu.ts NAME. The figures go to the parent process.
import { join } from 'node:path';
import type { Ukuran } from '../ukuran';

// What a measurement has started ends with this process, also when somebody stops it.
for (const tanda of ['SIGINT', 'SIGTERM'] as const) process.once(tanda, () => process.exit(1));

const { ukur }: { ukur(): Promise<Ukuran[]> } = await import(join(import.meta.dirname, '..', `${process.argv[2]}.ts`));
process.send?.(await ukur(), () => process.exit());
