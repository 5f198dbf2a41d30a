/*
 * Picks the 'klasik' look of the shared 2.5D row.
 */
import { barisKanvas25 } from '../kanvas';

export const BARIS = barisKanvas25('klasik');
