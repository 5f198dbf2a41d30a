import { barisKanvas } from './tanjakan-25d';

export const BARIS = barisKanvas({ versi: 'poles', versiPilih: 'baru' });
