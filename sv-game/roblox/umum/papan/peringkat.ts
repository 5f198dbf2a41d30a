/*
 * Builds the ranking of the running games, with its clock, laps and rail, from the first five of
 * the state's list. Places are positions in that list, so it must come sorted. The function from
 * buatPapanPeringkat has to be kept between states, because it remembers places for the arrows.
 */
import { fmtAngka } from '../../../shared/angka';
import type { DefinisiGameRoblox } from '../../../shared/roblox/tipe';
import { el, type Isi, type Simpul } from '../../bersama/simpul';
import { barisPenonton, cariTema, chip, daftarBaris, kepala, panel } from '../panel';
import type { PapanLomba, Pelari } from '../pesan';
import {
  barisLobi,
  berjalan,
  berkumpul,
  buatPanah,
  garisInfo,
  garisLintasan,
  teksJarak,
  teksRonde,
  teksWaktu,
} from './lomba';

/**
 * The map uses it too, so both boards show the same runners. The result is a copy, and shorter
 * when fewer run.
 */
export const pelariTeratas = ({ urut }: PapanLomba): Pelari[] => urut.slice(0, 5);

function teksTunggu(papan: PapanLomba): Isi[] {
  if (papan.fase === 'hitung') return ['🏁 Bersiap… lomba dimulai!'];
  // The box tells of a countdown in any phase that has one.
  const lobi = barisLobi({ ...papan, fase: 'lobi' }, '🏁 Lomba mulai ', 'pelari siap');
  return lobi.length > 0 ? lobi : ['Menunggu lomba berikutnya…'];
}

function putaran(papan: PapanLomba, panjang: number): Isi {
  const { lap, urut } = papan;
  // A race of one lap shows no lap count, and an empty list has no leader to measure.
  if (lap <= 1 || !berjalan(papan) || urut.length === 0) return null;
  // With 3 laps over 3,000, a leader at 1,000 is in lap 2. At 3,000 the sum gives 4, which the cap
  // holds at 3.
  const ke = Math.min(lap, Math.floor(urut[0].m / (panjang / lap)) + 1);
  return el('span', 'emas', `Putaran ${fmtAngka(ke)}/${fmtAngka(lap)}`);
}

/** The ranking of the two running games. */
export function buatPapanPeringkat(K: DefinisiGameRoblox): (papan: PapanLomba) => Simpul {
  const panah = buatPanah();

  return (papan) => {
    const urut = pelariTeratas(papan);
    // At least 1, because both the rail and the lap count divide by it.
    const panjang = Math.max(1, papan.panjang);
    const tema = cariTema(K.GAME, papan.tema);
    const titik = urut.map(({ nama, m }, i) => ({ kunci: nama, m, label: String(i + 1) }));
    // Before the race the rows are left out even if runners are listed, so that the waiting text
    // takes their place.
    const baris = (berkumpul(papan) || papan.fase === 'hitung' ? [] : urut).map((pelari, i) =>
      barisPenonton(
        pelari,
        i + 1,
        panah(pelari.nama, i + 1, papan),
        pelari.host ? chip('host', 'HOST') : chip('level', `Lv${fmtAngka(pelari.lv)}`),
        el('span', 'jarak', teksJarak(urut, i, K.M_PER_STUD)),
      ),
    );
    return panel(
      'peringkat',
      kepala('🏁 PERINGKAT', teksRonde(papan), tema && el('span', 'utuh', `${tema.ikon} ${tema.nama}`)),
      garisInfo(papan, el('span', 'jam', teksWaktu(berjalan(papan) ? papan.waktu : 0)), putaran(papan, panjang)),
      garisLintasan(berjalan(papan) ? titik : [], panjang),
      daftarBaris(baris, ...teksTunggu(papan)),
    );
  };
}
