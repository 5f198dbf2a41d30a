/*
 * Starts the mode on import; void discards the call's result.
 */
import { mulaiDuaKubuPacu3 } from './halaman';

void mulaiDuaKubuPacu3();
