/*
 * Draws the map of the loop, the podium of win streaks and the ranking of taps. The map's route
 * and legend are built once in buatPetaRute; the function that it returns only adds the runners'
 * dots for each state. Zone lines and dots pick from the same list of points, so a dot lies on the
 * drawn line. The other two boards are built anew from their data each time.
 */
import { fmtAngka } from '../../../shared/angka';
import { PANJANG, petaRute, ZONA, type ZonaJelajah, zonaDi } from '../../../shared/roblox/rute-jelajah';
import { fotoPenonton, namaPenonton, podium } from '../../bersama/penonton';
import { el, type Isi, kotak, type Simpul } from '../../bersama/simpul';
import { barisPenonton, daftarBaris, kepala, lencanaTempat, panel } from '../panel';
import type { PapanLomba, Pelari } from '../pesan';
import { berjalan } from './lomba';
import { pelariTeratas } from './peringkat';

/**
 * Also the fineness of the dots' movement: one step is 1/240 of a lap.
 */
const JUMLAH_TITIK = 240;

/** In the map's view of 100 by 100. */
type Titik = readonly [x: string, y: string];

const svg = (tag: string, kelas: string, atribut: Record<string, string>, ...anak: Isi[]): Simpul => ({
  ...el(tag, kelas, ...anak),
  atribut,
});

/** A zone's stretches of the loop: the one round the start has two. */
function ruasZona({ dari, ke }: ZonaJelajah, rute: readonly Titik[]): string[] {
  const ruas: Titik[][] = [[]];
  // Runs one past the last point, and the modulo below turns that one into point 0, so the line
  // closes at the start.
  for (let i = 0; i <= JUMLAH_TITIK; i++) {
    const posisi = (i / JUMLAH_TITIK) * PANJANG;
    // A negative `dari` means that the zone begins before the start line. On a loop of 1,000, a
    // zone from -100 to 200 takes i 0 to 47 and i 216 to 240: two stretches.
    const dalam = dari < 0 ? posisi >= PANJANG + dari || posisi < ke : posisi >= dari && posisi < ke;
    if (dalam) ruas[ruas.length - 1].push(rute[i % JUMLAH_TITIK]);
    else ruas.push([]);
  }
  // Each point outside the zone opened a new, mostly empty stretch; those with fewer than two
  // points draw no line and go. Joining turns each pair into "x,y", the form that a polyline
  // takes.
  return ruas.filter(({ length }) => length >= 2).map((titik) => titik.join(' '));
}

function gambarRute(rute: readonly Titik[]): Simpul {
  // Flat list, so that all the underlays can be drawn before the first coloured line; SVG paints
  // in order, and no underlay then covers a neighbour's colour.
  const garis = ZONA.flatMap((zona) => ruasZona(zona, rute).map((points) => ({ points, stroke: zona.warna })));
  const [x, y] = rute[0];
  return el(
    'g',
    'rute',
    ...garis.map(({ points }) => svg('polyline', 'alas', { points })),
    ...garis.map((atribut) => svg('polyline', 'zona', atribut)),
    svg('text', 'bendera', { x, y: (Number(y) - 4).toFixed(1) }, '🏁'),
  );
}

function titikPelari({ nama, host }: Pelari, i: number, [x, y]: Titik): Simpul {
  const label = el('text', '', host ? 'H' : String(i + 1));
  return {
    ...el('g', ['pelari', `ke${i + 1}`, host && 'host'], svg('circle', '', { r: '3' }), label),
    kunci: nama,
    meluncur: true,
    gaya: `transform:translate(${x}px,${y}px)`,
  };
}

function teksZona(pemimpin: Pelari | undefined): Isi[] {
  if (!pemimpin) return ['Stadion → Hutan → Gunung → Desa → Pantai'];
  const { ikon, nama } = zonaDi(pemimpin.m);
  return [`Pemimpin di ${ikon} `, el('b', 'utuh', nama)];
}

/** The map of the loop, with a dot for each of the first runners. */
export function buatPetaRute(): (papan: PapanLomba) => Simpul {
  // Maps 0 to 1 onto 6 to 94, which leaves a margin of 6 on each side: 0.5 becomes 50.0.
  const keLayar = (bagian: number) => (6 + 88 * bagian).toFixed(1);
  const rute = petaRute(JUMLAH_TITIK).map(({ x, y }): Titik => [keLayar(x), keLayar(y)]);
  const latar = gambarRute(rute);
  const legenda = kotak(
    'legenda',
    ...ZONA.map(({ nama, warna }) => el('span', '', { ...el('i', 'noktah'), gaya: `background:${warna}` }, nama)),
  );

  return (papan) => {
    const urut = berjalan(papan) ? pelariTeratas(papan) : [];
    // Without a lap count, it is the length in whole loops, rounded, and at least 1.
    const lap = Math.max(1, papan.lap || Math.round(papan.panjang / PANJANG));
    const titik = urut.map((pelari, i) => {
      // Capped at the end of the last lap, where the remainder is 0. With 2 laps of 1,000, a
      // runner at 2,300 stays at the start point instead of going on to 300.
      const bagian = (Math.min(pelari.m, lap * PANJANG) % PANJANG) / PANJANG;
      // Rounding can reach 240 near the lap's end; the modulo brings that back to point 0.
      return titikPelari(pelari, i, rute[Math.round(bagian * JUMLAH_TITIK) % JUMLAH_TITIK]);
    });
    // Later elements lie on top, so reversing puts the leader over the rest. It turns only `titik`
    // round; `urut` still begins with the leader.
    const gambar = svg('svg', 'gambar-peta', { viewBox: '0 0 100 100' }, latar, ...titik.reverse());
    return panel('peta', kepala('🗺️ RUTE', ...teksZona(urut[0])), gambar, legenda);
  };
}

export function papanStreak({ top, bertahan }: NonNullable<PapanLomba['streak']>): Simpul {
  // Three places are passed even when fewer are held; an empty one shows a question mark, a dash
  // and 0.
  const pemegang = podium([top[0], top[1], top[2]], (orang, tempat) =>
    kotak(
      ['tempat', `ke${tempat}`],
      tempat === 1 && el('span', 'mahkota', '👑'),
      orang ? fotoPenonton(orang) : el('span', 'foto kosong', '?'),
      lencanaTempat(tempat),
      namaPenonton(orang?.nama || '—'),
      kotak('api', `🔥 ${fmtAngka(orang?.v ?? 0)}`),
    ),
  );
  const kaki = bertahan
    ? ['👑 Juara bertahan ', namaPenonton(bertahan.nama), ` · ${fmtAngka(bertahan.s)}× beruntun`]
    : ['Menangkan lomba berturut-turut untuk masuk papan!'];
  return panel('streak', kepala('🏆 TOP 3 · WIN STREAK'), pemegang, kotak('kaki', ...kaki));
}

export function papanTap(tap: PapanLomba['tap']): Simpul {
  // Taken over all tappers, with a floor of 1 so that an empty list or all zeros cannot divide by
  // zero.
  const terbanyak = Math.max(1, ...tap.map(({ n }) => n));
  const baris = tap.slice(0, 5).map((orang, i) => {
    // With 200 as the most, 50 taps give 25%, while 2 taps give 1% and are raised to 6%.
    const isi = { ...el('i', ''), gaya: `width:${Math.max(6, Math.round((orang.n / terbanyak) * 100))}%` };
    const nilai = el('span', 'nilai', fmtAngka(orang.n));
    return { ...barisPenonton(orang, i + 1, kotak('batang', isi), nilai), meluncur: true };
  });
  return panel(
    'tap',
    kepala('❤ TAP TAP', '= ⚡ lari lebih cepat'),
    daftarBaris(baris, 'Tap tap layar ❤ untuk mendorong pelarimu!'),
  );
}
