/*
 * Hands its own path to the suite that dua-live keeps.
 */
import { ujiDuaLiveBagian } from './dua-live';

ujiDuaLiveBagian(import.meta.filename);
