import type { Tim } from '../../../sv-game/shared/tim';
import type { IdGameWeb } from './tipe';

// A leaf: the home screen names the teams, and must not download the games' rules for that.

type PerTim = Readonly<Record<Tim, string>>;

export interface NamaTim {
  readonly judul: PerTim;
  /** As the overlay's panels write them. */
  readonly judulPanel?: PerTim;
}

const nama = (maju: string, mundur: string, panelMaju: string, panelMundur: string): NamaTim => ({
  judul: { maju, mundur },
  judulPanel: { maju: panelMaju, mundur: panelMundur },
});

const JALUR = nama('Jalur Kawan', 'Jalur Lawan', 'KAWAN', 'LAWAN');

export const NAMA_TIM: Readonly<Record<string, NamaTim>> = {
  tanjakan: { judul: { maju: 'Tim maju', mundur: 'Tim mundur' } },
  bendungan: nama('Tim Penjaga', 'Tim Banjir', 'PENJAGA', 'BANJIR'),
  pacu: JALUR,
  tangga: nama('Tim NAIK', 'Tim TURUN', 'NAIK', 'TURUN'),
  kualibelanga: nama('Tim KUALI', 'Tim BELANGA', 'KUALI', 'BELANGA'),
  pacu3: nama('Tim KAWAN', 'Tim LAWAN', 'KAWAN', 'LAWAN'),
  zombi: nama('Tim Lapar', 'Tim Kebun', 'LAPAR', 'KEBUN'),
  pentoldaki: nama('Tim Pembeli', 'Geng Oyen', 'PEMBELI', 'OYEN'),
  pacu6: JALUR,
} satisfies Record<IdGameWeb, NamaTim>;
