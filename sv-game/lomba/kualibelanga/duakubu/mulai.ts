/*
 * Loading this module starts the page, and nothing waits for its promise.
 */
import { mulaiDuaKubuKualibelanga } from './halaman';

void mulaiDuaKubuKualibelanga();
