/*
 * Invents the pops, boards, winners and spotlight for the games' demo. Each board is computed from
 * the age in seconds alone, so nothing has to be kept between two calls and the same second gives
 * the same board. The race boards loop through gathering, countdown and running, and place their
 * runners with `tempatkan`. `pilihDemo` hands out the board function and the winners that belong
 * together.
 */
import { ambilMilik } from '../../shared/bersih/saring';
import { modulGerobak } from '../../shared/roblox/gerobak';
import type {
  EfekRoblox,
  HasilBabak,
  HasilLombaRoblox,
  OrangRoblox,
  PapanBabak,
  PapanLombaRoblox,
  PelariRoblox,
  SorotGerobak,
} from '../../shared/roblox/pesan';
import { PANJANG, zonaDi } from '../../shared/roblox/rute-jelajah';
import { pengirimDemo, penontonDemo } from '../bersama/nama-demo';
import type { Tangga } from './pesan';

// What an overlay shows while no live runs. A board is a function of the page's age in seconds.

const LOBI_DTK = 8;
/**
 * The countdown runs from second 8 to second 11 of a loop; the race clock `t` starts at 0 from
 * here.
 */
const START_DTK = 11;
const { FINIS, WARNA_HOST, WARNA_PEMIMPIN } = modulGerobak;

/** The pop with a number, out of the ladder that is shown. */
export function aksiDemo(ke: number, tangga: Tangga): EfekRoblox | null {
  // Pops 3, 6, 9 and so on are of the other kind, as long as the ladder has a row for it.
  const jenis = ke % 3 === 0 && tangga.ganggu.length > 0 ? 'ganggu' : 'maju';
  // Steps by two rows: pop 4 on a list of five takes index 8 % 5 = 3. On an empty list the
  // remainder is NaN, so no row is found and the function returns null.
  const baris = tangga[jenis][(2 * ke) % tangga[jenis].length];
  if (!baris) return null;
  // Pops 1, 5, 9 and so on send five at once, the others one.
  const n = ke % 4 === 1 ? 5 : 1;
  const gift = baris.gifts[0] ?? { name: 'Rose', img: '' };
  return { by: pengirimDemo(ke), jenis, pecah: [{ id: baris.id, n }], repeat: n, gift };
}

// ---------------------------------------------------------------- races

/** `laju` is the share of the leader's speed. */
type Peserta = Omit<PelariRoblox, 'm'> & { laju: number };

const peserta = (orang: OrangRoblox, laju: number, lv = 1): Peserta => ({ ...orang, laju, lv, host: false });

const PELARI: readonly Peserta[] = [
  peserta(penontonDemo(0), 1, 6),
  { ...peserta({ nama: 'Host', avatar: '' }, 0.97), host: true },
  peserta(penontonDemo(1), 0.95, 4),
  peserta(penontonDemo(2), 0.93, 3),
  peserta(penontonDemo(3), 0.9, 2),
  peserta(penontonDemo(4), 0.88),
];

/**
 * The index ties each Roblox name to its viewer, speed and colour, so the three lists must stay in
 * step. One name is left empty on purpose of the list's shape: that entry has no Roblox name to
 * show.
 */
const GEROBAK: readonly Peserta[] = [
  { ...peserta({ nama: 'kak_sinta', avatar: '', roblox: 'SintaMain01' }, 1), host: true, warna: WARNA_HOST },
  ...['RaraSenja12', 'BagasNgebut', 'TiniMain_3', '', 'DewiLaju88'].map((roblox, i) => ({
    ...peserta({ ...penontonDemo(i), roblox }, [0.99, 0.97, 0.95, 0.93, 0.9][i]),
    warna: WARNA_PEMIMPIN[i],
  })),
];

const DUEL: readonly Peserta[] = [
  GEROBAK[0],
  { ...peserta({ nama: 'bang_tigor', avatar: '', roblox: 'TigorGas77' }, 0.985), warna: WARNA_PEMIMPIN[0] },
];

/**
 * Takes `laju` out of each entry and puts the rounded distance `m` in its place, on new objects,
 * so the constant lists stay as they are.
 */
const tempatkan = (daftar: readonly Peserta[], jarak: (laju: number, i: number) => number): PelariRoblox[] =>
  daftar.map(({ laju, ...orang }, i) => ({ ...orang, m: Math.round(jarak(laju, i)) }));

/**
 * Sorts the array it is given. The callers pass a fresh one from `tempatkan`, never a constant
 * list.
 */
const urutkan = (pelari: PelariRoblox[]) => pelari.sort((a, b) => b.m - a.m);

/** A race before its start, `n` seconds into the demo's round. */
const sebelumStart = (n: number, fase: 'kumpul' | 'lobi') =>
  n < LOBI_DTK ? { fase, lobi: LOBI_DTK - Math.floor(n), waktu: 0 } : { fase: 'hitung' as const, lobi: 0, waktu: 0 };

function papanDemoLari(x: number): PapanLombaRoblox {
  const n = x % 40;
  const dasar = { ronde: 3, tema: 'hutan', panjang: 5670, peserta: n < LOBI_DTK ? 14 + Math.floor(n) : 22 };
  // At second 5.4 the lobby says 8 - 5 = 3 and `peserta` is 14 + 5 = 19.
  if (n < START_DTK) return { ...dasar, ...sebelumStart(n, 'kumpul'), urut: [] };
  const t = n - START_DTK;
  // The sine lets runners pull ahead and fall back, at a pace that differs by index. At `t` = 0 it
  // is 0, so all start level at 40.
  const urut = urutkan(tempatkan(PELARI, (laju, i) => 95 * t * laju + 60 * Math.sin(t / (3 + i)) + 40));
  return { ...dasar, fase: 'lari', lobi: 0, waktu: Math.floor(4.5 * t), urut };
}

const STREAK = {
  top: [12, 7, 4].map((v, i) => ({ ...penontonDemo(i), v })),
  bertahan: { nama: penontonDemo(0).nama, s: 12 },
};

function papanDemoJelajah(x: number): PapanLombaRoblox {
  const n = x % 60;
  const dasar = {
    ronde: 2,
    panjang: PANJANG,
    lap: 1,
    streak: STREAK,
    peserta: n < LOBI_DTK ? 40 + 3 * Math.floor(n) : 64,
  };
  if (n < START_DTK) return { ...dasar, ...sebelumStart(n, 'kumpul'), tema: 'stadion', urut: [], tap: [] };
  const t = n - START_DTK;
  // Capped at `PANJANG`, so nobody runs past the end of the course in a long loop.
  const jarak = (laju: number, i: number) => Math.min(PANJANG, 182 * t * laju + 90 * Math.sin(t / (3 + i)) + 60);
  const urut = urutkan(tempatkan(PELARI, jarak));
  // Counts grow with the race: at `t` = 10 the first has 3 * 10 * 9 = 270. At `t` = 0 all are 0
  // and the filter leaves an empty list.
  const tap = [9, 7, 5.5, 4, 2.5]
    .map((laju, i) => ({ ...penontonDemo(i + 3), n: Math.round(3 * t * laju) }))
    .filter((satu) => satu.n > 0);
  // The theme follows the leader's zone, which is why `urut` has to be sorted before `urut[0]` is
  // read.
  return { ...dasar, fase: 'lari', lobi: 0, waktu: Math.floor(9.8 * t), tema: zonaDi(urut[0].m).id, urut, tap };
}

function papanDemoGerobak(x: number): PapanLombaRoblox {
  const n = x % 60;
  const dasar = { ronde: 3, tema: 'gerobak', panjang: FINIS, peserta: n < LOBI_DTK ? 18 + Math.floor(n) : 27 };
  // Unlike the boards on foot, this one lists its riders before the start, all at 0.
  if (n < START_DTK) return { ...dasar, ...sebelumStart(n, 'lobi'), urut: tempatkan(GEROBAK, () => 0) };
  const t = n - START_DTK;
  const urut = urutkan(tempatkan(GEROBAK, (laju, i) => 260 * t * laju + 160 * Math.sin(t / (2.5 + i)) + 160));
  return { ...dasar, fase: 'lari', lobi: 0, waktu: Math.floor(11 * t), urut };
}

function papanDemoDuel(x: number): PapanLombaRoblox {
  const n = x % 60;
  const duel = { menang: 'finis', batas: 0, sisa: 0 } as const;
  const dasar = { ronde: 2, tema: 'gerobak', panjang: FINIS, peserta: 24, duel };
  if (n < START_DTK) return { ...dasar, ...sebelumStart(n, 'lobi'), urut: tempatkan(DUEL, () => 0) };
  const t = n - START_DTK;
  // Not sorted: the two keep their places in the list while the lead changes. At `t` = 5 the first
  // is at 1567 and the second at 1575.
  const urut = tempatkan(DUEL, (laju, i) => 260 * t * laju + 140 * Math.sin(t / (2.2 + 1.7 * i)) + 160);
  return { ...dasar, fase: 'lari', lobi: 0, waktu: Math.floor(6 * t), urut };
}

// ---------------------------------------------------------------- kicks

const PENENDANG = ['api', 'pisang', 'biasa', 'keras', 'biasa', 'hujan', 'biasa'].map((jenis, i) => ({
  ...penontonDemo(i),
  jenis,
}));

/**
 * One kick every 3 s. At second 30 it is kick 10, with floor(5.5) = 5 goals for the viewers and
 * the other 5 for the host; after `ke` 20 the count starts again at 0.
 */
function papanDemoSultanbola(x: number): PapanBabak {
  const tendangan = Math.floor(x / 3);
  const ke = tendangan % 21;
  const gol = Math.floor(0.55 * ke);
  const penendang = (nanti: number) => PENENDANG[(tendangan + nanti) % PENENDANG.length];
  // The first total starts higher and grows faster than the second, so the list stays in
  // descending order without a sort.
  const golRaja = [5 + Math.floor(tendangan / 9), 4 + Math.floor(tendangan / 13), 3, 2, 1];
  return {
    ...{ fase: 'main', ronde: 3, ke, per: 20, skorHost: ke - gol, skorPenonton: gol, tunda: 9 + (tendangan % 4) },
    giliran: penendang(0),
    antre: [2, 1, 1, 1, 1].map((n, i) => ({ ...penendang(i + 1), n })),
    raja: golRaja.map((jumlah, i) => ({ ...penontonDemo(i), gol: jumlah })),
    streakKiper: { s: 4, r: 6, m: 11 },
  };
}

// ---------------------------------------------------------------- each game's demo

const pemenang = (foto: OrangRoblox[]) => ({ juara: foto.map(({ nama }) => nama), foto });
const TIGA_BESAR = pemenang([0, 1, 2].map(penontonDemo));

interface Demo {
  papanDemo(detik: number): PapanLombaRoblox | PapanBabak;
  JUARA_DEMO: HasilBabak | HasilLombaRoblox;
}

const DEMO: Readonly<Record<string, Demo>> = {
  lari: { papanDemo: papanDemoLari, JUARA_DEMO: { ...TIGA_BESAR, ronde: 3, tema: 'hutan', peserta: 27 } },
  jelajah: { papanDemo: papanDemoJelajah, JUARA_DEMO: { ...TIGA_BESAR, ronde: 3, tema: 'jelajah', peserta: 27 } },
  sultanbola: {
    papanDemo: papanDemoSultanbola,
    JUARA_DEMO: {
      ...{ ...TIGA_BESAR, ronde: 3, tema: 'malam', menang: 'penonton', skor: { host: 8, penonton: 12 } },
      hasil: [5, 4, 2].map((gol, i) => [TIGA_BESAR.juara[i], gol]),
      streakKiper: { s: 0, r: 6, m: 11 },
    },
  },
  gerobak: {
    papanDemo: papanDemoGerobak,
    JUARA_DEMO: { ...pemenang([GEROBAK[1], GEROBAK[0], GEROBAK[2]]), ronde: 2, tema: 'gerobak', peserta: 31 },
  },
};

/**
 * The `alasan` makes the winners card take its PK form even without a duel board before it.
 */
const DEMO_DUEL: Demo = {
  papanDemo: papanDemoDuel,
  JUARA_DEMO: { ...pemenang([DUEL[1], DUEL[0]]), ronde: 2, tema: 'gerobak', alasan: 'waktu' },
};

/** `pk` asks for gerobak's race of two streamers. */
export const pilihDemo = (game: string, pk: boolean): Demo =>
  game === 'gerobak' && pk ? DEMO_DUEL : (ambilMilik(DEMO, game) ?? DEMO.lari);

export const SOROT_DEMO: SorotGerobak = { sin: true, by: pengirimDemo(5), penerima: GEROBAK[0], dtk: 8 };
