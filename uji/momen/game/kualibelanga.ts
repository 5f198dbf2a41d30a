/*
 * Builds a `kualibelanga` row by handing `buatGameKualibelanga` to `barisLomba`.
 */
import { buatGameKualibelanga } from '../../../sv-game/lomba/kualibelanga/game';
import { barisLomba } from '../lomba';

export const BARIS = barisLomba('kualibelanga', buatGameKualibelanga);
