/*
 * Builds the three boards of the penalty game from a round's state: the score with the current
 * kicker, the queue, and the top scorers. Each is a plain function of the state and remembers
 * nothing, so they can be called in any order. Kicks look alike on score and queue because both go
 * through chipTendangan.
 */
import { fmtAngka } from '../../../shared/angka';
import { ambilMilik } from '../../../shared/bersih/saring';
import { modulSultanbola } from '../../../shared/roblox/sultanbola';
import { el, type Isi, kotak, type Simpul, tebal } from '../../bersama/simpul';
import { barisPenonton, chip, daftarBaris, kepala, panel, teksKali } from '../panel';
import type { PapanBabak } from '../pesan';

function chipTendangan(jenis: string, n: number): Simpul {
  // A kind that is not found in AKSI is shown as `biasa`, so the next line always looks up a known
  // name.
  const id = ambilMilik(modulSultanbola.AKSI, jenis) ? jenis : 'biasa';
  const { ikon, label } = modulSultanbola.AKSI[id];
  return chip(`tendangan-${id}`, `${ikon} ${label.replace('Tendangan ', '')}${teksKali(n)}`);
}

/**
 * Left out while streak and record are both 0. The record is added only when it beats the streak:
 * 2 and 5 show both, 5 and 5 just the streak.
 */
const garisStreakKiper = ({ s, r }: PapanBabak['streakKiper']): Isi =>
  (s > 0 || r > 0) &&
  kotak('kaki', '🧤 WIN STREAK KIPER ', tebal(`×${fmtAngka(s)}`), r > s && ` · rekor ×${fmtAngka(r)}`);

/** A dot for each kick of the round; a long round takes up to three lines. */
const titikTendangan = (ke: number, per: number): Simpul => ({
  ...kotak('tendangan', ...Array.from({ length: per }, (_, i) => el('i', ['noktah', i < ke && 'isi']))),
  gaya: `--kolom:${Math.max(20, Math.ceil(per / 3))}`,
});

export function papanSkor(papan: PapanBabak): Simpul {
  const { per, giliran } = papan;
  // Capped, so that text and dots agree: a count of 12 in a round of 10 reads 10/10.
  const ke = Math.min(papan.ke, per);
  const tim = (kelas: string, nama: string, skor: number) => kotak(kelas, el('small', '', nama), tebal(fmtAngka(skor)));
  return panel(
    'skor',
    kepala(`⚽ BABAK ${fmtAngka(papan.ronde)}`, `tendangan ${fmtAngka(ke)}/${fmtAngka(per)}`),
    kotak('angka', tim('kiper', 'HOST', papan.skorHost), '-', tim('penendang', 'PENONTON', papan.skorPenonton)),
    titikTendangan(ke, per),
    giliran?.nama
      ? { ...barisPenonton(giliran, null, chipTendangan(giliran.jenis, 1)), kelas: 'baris pertama' }
      : kotak('baris redup', papan.fase === 'akhir' ? 'Babak selesai' : 'Menunggu penendang…'),
    garisStreakKiper(papan.streakKiper),
  );
}

export function papanAntrean({ antre, tunda }: PapanBabak): Simpul {
  // Kicks that wait beyond the listed rows. With 12 waiting and rows of 5 and 3, 4 are left for
  // the foot line; at 0 or below there is none.
  const sisa = antre.reduce((jumlah, { n }) => jumlah - n, tunda);
  // A null place leaves out the badge, as the queue is no ranking.
  const baris = antre.map((orang) => barisPenonton(orang, null, chipTendangan(orang.jenis, orang.n)));
  return panel(
    'antrean',
    kepala('🎯 ANTREAN', `${fmtAngka(tunda)} tendangan menunggu`),
    daftarBaris(baris, 'Belum ada yang antre'),
    sisa > 0 && kotak('kaki', `+${fmtAngka(sisa)} tendangan lagi`),
  );
}

export function papanRaja({ raja }: PapanBabak): Simpul {
  // The place is the position in the list as it came; nothing here sorts by goals.
  const baris = raja.map((orang, i) =>
    barisPenonton(orang, i + 1, el('span', 'nilai emas', `${fmtAngka(orang.gol)} gol`)),
  );
  return panel('raja', kepala('👑 SULTAN BOLA', 'gol terbanyak live ini'), daftarBaris(baris, 'Belum ada gol'));
}
