/*
 * Turns a cleaned board into records for `lukis`: the running dominations with the duel's badge
 * between them, the hint that replaces them, and the top list of each side. Nothing here keeps
 * time or touches the page; the caller passes the seconds since the board came and draws again to
 * make the clocks move.
 */
import { fmtAngka } from '../../shared/angka';
import { AKSI_M, SISI_M, type Sisi } from '../../shared/menara/aksi';
import { fmtJam } from '../../shared/tangga/dorong';
import { KOIN_KUASAI_M, TINGKAT_KUASAI_M } from '../../shared/tangga/melayang';
import { fotoPenonton, namaPenonton } from '../bersama/penonton';
import { el, type Isi, kotak, type Simpul } from '../bersama/simpul';
import type { Papan, Tangga } from './pesan';
import { ikonAksi, judulSisi } from './sisi';

function barKuasai(sisi: Sisi, { kuasai, jeda }: Papan, berlalu: number): Isi {
  const entri = kuasai[sisi];
  // An unknown action was cleaned to null and has no label or icon to look up, so it draws no bar.
  if (!entri?.km) return null;
  return kotak(
    [sisi, 'bar', 'panel'],
    ikonAksi(entri.km),
    kotak(
      'teks',
      kotak('apa', el('b', 'judul', 'MENGUASAI'), ' ', AKSI_M[entri.km].label),
      kotak(
        'siapa',
        fotoPenonton(entri),
        namaPenonton(entri.nama),
        entri.antre > 0 && el('span', 'pil', `antre ×${fmtAngka(entri.antre)}`),
      ),
    ),
    el('span', ['jam', jeda && 'beku'], fmtJam(entri.sisa - (jeda ? 0 : berlalu), 'atas')),
  );
}

/**
 * An empty text stays empty and is filtered out by `isiKuasai`; any other word than `raksasa`
 * gives the plain badge.
 */
const lencanaAdu = (adu: string): Isi =>
  adu && (adu === 'raksasa' ? kotak('adu raksasa', 'ADU KUAT RAKSASA') : kotak('adu', 'ADU KUAT'));

/** The sides' running dominations, `berlalu` seconds after the board came; an empty list when nothing runs. */
export const isiKuasai = (papan: Papan, berlalu: number): Isi[] =>
  [barKuasai('naik', papan, berlalu), lencanaAdu(papan.adu), barKuasai('turun', papan, berlalu)].filter(Boolean);

/** Stands in for the bars where they are all that the page shows. */
export function petunjukKuasai(tangga: Tangga | null): Simpul {
  // Levels count from 1 and rows from 0. With `||`, a price of 0 falls back to the default just as
  // a missing row does.
  const koin = tangga?.naik[TINGKAT_KUASAI_M - 1]?.koin || KOIN_KUASAI_M;
  return kotak('petunjuk panel', `MENGUASAI tampil saat gift ${fmtAngka(koin)} koin ke atas berjalan`);
}

export const isiTop = ({ top }: Papan): Simpul[] =>
  SISI_M.map((sisi) => {
    // The name as key lets a row keep its element, and so its loaded picture, when viewers change
    // places.
    const baris = top[sisi].map((orang, i) => ({
      ...kotak(
        'baris',
        el('span', 'nomor', String(i + 1)),
        fotoPenonton(orang),
        namaPenonton(orang.nama),
        el('span', 'koin', fmtAngka(orang.koin)),
      ),
      kunci: orang.nama,
    }));
    const kosong = baris.length === 0 && kotak('baris redup', 'Belum ada gift');
    return kotak([sisi, 'top', 'panel'], judulSisi(sisi, 'TOP '), ...baris, kosong);
  });
