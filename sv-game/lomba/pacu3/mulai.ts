/*
 * Starts the page on load, ignoring whatever the call returns.
 */
import { mulaiPacu3 } from './halaman';

void mulaiPacu3();
