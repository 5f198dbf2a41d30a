import { fmtAngka, fmtMenitDetik } from '../../../shared/angka';
import { el, type Isi, kotak, type Simpul, tebal } from '../../bersama/simpul';
import { formatLobi } from '../panel';
import type { PapanLomba, Pelari } from '../pesan';

// What the boards of all races have in common.

const PANAH_MS = 2500;
const INGAT_MAKS = 200;

export const berjalan = ({ fase }: PapanLomba): boolean => fase === 'lari' || fase === 'hasil';
export const berkumpul = ({ fase }: PapanLomba): boolean => fase === 'kumpul' || fase === 'lobi';

export const teksMeter = (stud: number, mPerStud: number): string => `${fmtAngka(stud * mPerStud)} m`;

/** The leader's distance, and for the others the gap to the leader. */
export function teksJarak(urut: readonly Pelari[], i: number, mPerStud: number): string {
  if (i === 0) return teksMeter(urut[0].m, mPerStud);
  const sela = Math.max(0, urut[0].m - urut[i].m);
  return `${sela * mPerStud >= 0.5 ? '−' : ''}${teksMeter(sela, mPerStud)}`;
}

export const teksWaktu = (detik: number): string => `⏱ ${fmtMenitDetik(detik).padStart(5, '0')}`;

export const teksRonde = ({ ronde }: PapanLomba): string => (ronde > 0 ? `Ronde ${fmtAngka(ronde)} · ` : '');

export const garisInfo = ({ fase }: PapanLomba, ...isi: Isi[]): Simpul =>
  kotak('info', ...isi, fase === 'lari' && el('span', 'langsung', '● LANGSUNG'));

/** The countdown to the start, while there is one; `siap` names those who wait for it. */
export const barisLobi = (papan: PapanLomba, awal: string, siap = ''): Isi[] =>
  berkumpul(papan) && papan.lobi > 0
    ? [
        awal,
        tebal(formatLobi(papan.lobi)),
        siap && ' · ',
        siap && el('span', 'utuh', `${fmtAngka(papan.peserta)} ${siap}`),
      ]
    : [];

export interface TitikLintasan {
  kunci: string;
  m: number;
  label: string;
  warna?: string;
}

/** The rail from start to finish. The dots come in the order of their places; the leader's lies on top. */
export function garisLintasan(titik: readonly TitikLintasan[], panjang: number): Simpul {
  const semua = titik.map(({ kunci, m, label, warna }, i) => ({
    ...el('i', ['titik', `ke${i + 1}`], label),
    kunci,
    gaya: `z-index:${titik.length - i};left:${Math.min(100, (m / panjang) * 100).toFixed(1)}%${warna ? `;background:${warna}` : ''}`,
  }));
  // In an order that overtaking does not change, so that no element is moved in mid-glide.
  semua.sort((a, b) => (a.kunci < b.kunci ? -1 : Number(a.kunci > b.kunci)));
  return kotak('lintasan', '🚩', kotak('rel', ...semua), '🏁');
}

/** Remembers the rows' places. The function that it gives takes a row's place now, and gives its arrow if it has one. */
export function buatPanah(): (kunci: string, tempat: number, papan: PapanLomba) => Isi {
  const ingatan = new Map<string, { tempat: number; gerak?: { naik: boolean; saat: number } }>();

  return (kunci, tempat, { fase }) => {
    const kini = performance.now();
    const lama = ingatan.get(kunci);
    const pindah = lama && lama.tempat !== tempat && fase === 'lari';
    const gerak = pindah ? { naik: lama.tempat > tempat, saat: kini } : lama?.gerak;
    ingatan.delete(kunci);
    ingatan.set(kunci, { tempat, gerak });
    const [tertua] = ingatan.keys();
    if (ingatan.size > INGAT_MAKS) ingatan.delete(tertua);
    if (!gerak || kini - gerak.saat >= PANAH_MS) return null;
    return el('span', ['panah', gerak.naik ? 'naik' : 'turun'], gerak.naik ? '▲' : '▼');
  };
}
