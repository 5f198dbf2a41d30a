// The process in which a running live's snapshot is made: pekerja-potret.ts LOG BYTES.
import { constants, setPriority } from 'node:os';
import { siapkanPotret } from './potret';

// The game is drawn on the same computer.
setPriority(constants.priority.PRIORITY_LOW);
const [catatan, sampai] = process.argv.slice(2);
siapkanPotret(catatan, Number(sampai));
