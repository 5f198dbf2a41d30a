/*
 * Starts the game's page on load and drops the call's result.
 */
import { mulaiKualibelanga } from './halaman';

void mulaiKualibelanga();
