/*
 * Takes the canvas row and changes the look, the query and the asset folders.
 */
import type { BarisUji } from '../baris-game';
import { barisKanvas } from './tanjakan-25d';

const KANVAS = barisKanvas({ versi: 'poles', versiPilih: '2d' });

export const BARIS: BarisUji = { ...KANVAS, query: 'tampilan=2d', folderAset: [...KANVAS.folderAset, 'tanjakan2d'] };
