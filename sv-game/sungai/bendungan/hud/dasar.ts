import type { SisiBendungan } from '../../../shared/bendungan';

export const NAMA_TIM: Record<SisiBendungan, string> = { jaga: 'TIM PENJAGA', banjir: 'TIM BANJIR' };

const sepersepuluh = new Intl.NumberFormat('id-ID', { minimumFractionDigits: 1, maximumFractionDigits: 1 });
export const fmtMeter = (meter: number): string => `${sepersepuluh.format(meter)} m`;
