/*
 * Holds ready-made situations of the game, as single scenes for pictures and as a timed demo. Each
 * is a function that gets the script helpers and the stage; it places the host, sets walls or
 * sends gifts, and leaves the rest to the running engine. Limits such as the summit and the bottom
 * are read from the shared state when a scene runs, so they follow the rules then in force.
 */
import { keadaanTangga as S } from '../keadaan';
import { deret, type Naskah, namaDemo, type Pentas } from './naskah';

/**
 * The result is ignored by type, so a step may return a gift count, or an array that merely joins
 * two calls.
 */
export type Babak = (naskah: Naskah, pentas: Pentas) => unknown;

// biome-ignore format: a list
const KOIN_DEMO = [[1, 40], [3, 6], [12, 6], [0, 20], [2, 0]];

/** Gives some of the sample viewers a level. */
export function beriKoinDemo({ game }: Pentas) {
  // Number 0 has no sample name, so its 20 coins go to the nameless viewer.
  for (const [nomor, koin] of KOIN_DEMO) game.koinPenonton(namaDemo(nomor), koin);
}

/** Puts the host between the walls, the first one broken. */
function keLembah({ game }: Pentas, tangga: number, hpTembok2: number) {
  game.inti.setTembok(1, 0);
  game.ke(tangga);
  game.inti.setTembok(2, hpTembok2);
}

const splash =
  (tier: number): Babak =>
  (n) => {
    n.dari(560, [`naik${tier}`, 1]);
    // The answer comes 0.15 s later from the other side at the same tier; tier 4 stands alone.
    if (tier < 4) n.beri([`turun${tier}`, 12, 0.15]);
  };

/** Pictures worth a screenshot, each from a game that was just reset. */
export const ADEGAN: Readonly<Record<string, Babak>> = {
  memanjat: (n) =>
    n.dari(405, ['naik1', 1], ['naik1', 2], ['naik1', 3], ['turun1', 12], ['turun1', 6], ['naik1', 1, 1.4]),
  naga: (n) => n.dari(760, ['naik2', 1], ['turun4', 0, 0.3]),
  // Gifts without a delay go out at once, so turun4 is sent before 23 of the 24 small pushes,
  // which follow 0.05 s apart until 1.15 s.
  adu: (n) => n.dari(655, ...deret(24, (i) => ['naik1', i % 3 === 0 ? 3 : 1, 0.05 * i]), ['turun4', 0]),
  puncak(n, { jadwal }) {
    n.dari(S.A.puncak, ['naik1', 1]);
    // hitungKe() changes nothing unless a countdown is running, so it waits 0.2 s for the engine
    // to begin one at the summit.
    jadwal(0.2, () => n.hitungKe(Math.min(3, S.A.lambatAkhir)));
  },
  menang(n, { jadwal }) {
    n.dari(S.A.puncak);
    jadwal(0.1, () => n.hitungKe(1));
  },
  kalah(n, pentas) {
    // Five steps above the lower end, with 30 left on the second wall.
    keLembah(pentas, 5 - S.A.bawah, 30);
    n.beri(['turun2', 12]);
  },
  jebol(n, { game }) {
    game.inti.setTembok(1, 40);
    n.dari(1, ['turun2', 6]);
  },
  lembah(n, pentas) {
    keLembah(pentas, -480, Math.round(0.45 * S.A.hpTembok));
    n.beri(['turun3', 12]);
  },
  batal: (n) => n.dari(S.A.puncak, ['turun2', 6, 0.6]),
  duel: (n) => n.splashBesarDuaKubu(),
  emas: (n) => n.beri(...deret(7, (i) => ['naik2', 1, 0.15 * i])),
  ronde: (_n, { game }) => game.rondeBaru(),
  ...{ splash1: splash(1), splash2: splash(2), splash3: splash(3), splash4: splash(4) },
  sinemaNaik: (n) => n.cutscene('naik'),
  sinemaTurun: (n) => n.cutscene('turun'),
};

function bukaDemo(n: Naskah, pentas: Pentas) {
  const isi = 'Delapan aksi, cutscene, ADU KUAT, batal, menang, jebol, kalah';
  pentas.game.banner('DEMO OTOMATIS', isi, '#FFC93C', 2.4, 'kecil');
  beriKoinDemo(pentas);
  // The climb stays on until the step at 4.2 s turns it off.
  n.panjat(true);
}

function menujuMenang(n: Naskah, { jadwal }: Pentas) {
  // This runs at second 71, so the jump to 1 falls at 93, before the next step at 100.
  n.beri(['naik4', 11]);
  // With three slow seconds to each of its last numbers, the countdown would still run when the demo moves on.
  jadwal(22, () => n.hitungKe(1));
}

function menujuKalah(n: Naskah, { game }: Pentas) {
  // Clears what earlier steps have left in these two records, so that it does not act on the new
  // position.
  S.arus = [];
  S.antre = {};
  game.ke(120 - S.A.bawah);
  game.inti.setTembok(2, 125);
  n.beri(['turun3', 12]);
}

/** The demo's steps by its seconds; it ends with the last. */
export const LANGKAH_DEMO: readonly (readonly [detik: number, babak: Babak])[] = [
  [0, bukaDemo],
  [4.2, (n) => [n.panjat(false), n.beri(['naik1', 1])]],
  [7, (n) => n.beri(['naik2', 2])],
  [10.5, (n) => n.beri(['naik3', 3])],
  [14, (n) => n.beri(['turun2', 5])],
  [17, (n) => n.beri(['turun1', 8])],
  [20, (n) => n.beri(['turun3', 4])],
  [23.5, (_n, { game }) => game.kirim('likeNaik', 12, namaDemo(7))],
  [26, (n) => n.cutscene('naik')],
  [36, (n) => n.beri(['turun4', 12])],
  [40, (n) => n.banjir()],
  [46, (n) => n.perangRose()],
  [58, (n) => [n.dari(S.A.puncak - 10), n.panjat(true)]],
  [61.5, (n) => [n.panjat(false), n.beri(['naik3', 7])]],
  [63, (n) => n.beri(['turun2', 8])],
  [65.5, (n) => n.beri(['turun3', 6])],
  [71, menujuMenang],
  [100, (n) => n.jebolPelan()],
  [116, menujuKalah],
  [128, (_n, { game }) => game.banner('DEMO SELESAI', 'Coba sendiri lewat panel uji', '#2CC8EE', 2.2, 'kecil')],
];
