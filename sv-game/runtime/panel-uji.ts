/*
 * Builds the test panel from the game's tables of kinds and runs it by the page's frames. A click
 * on a kind's button puts gifts into the bus at once, while a chosen flood is paid out frame by
 * frame; other buttons act directly on the game or the input. The choice rows set the multiplier
 * and the flood rate in the closure, and later clicks and frames read them. The same frame loop
 * rewrites the figures about four times a second.
 */
import './panel-uji.css';
import { fmtAngka } from '../shared/angka';
import type { BusGift } from './bus-gift';
import { buatElemen, buatTombol } from './elemen';
import type { InputGame } from './input';
import type { LoopGame } from './loop';

interface GameDasar {
  atur(pesan: { tim: { like: string } }): void;
  rondeBaru(): void;
  resetWin(): void;
}

/** A game that writes its own lines under the figures of the loop and the bus. */
export interface GameBerstat extends GameDasar {
  statPanel(): string;
}

/** What the panel shows of the tanjakan core. */
export interface GameLereng extends GameDasar {
  S: { diterapkan: number; netA: number; pushes: { length: number } };
  effects: { count(): number };
  readonly car: { x: number; vx: number } | undefined;
  tertunda(): number;
}

export interface BahanPanel {
  bus: Pick<BusGift, 'ingest' | 'total' | 'applied'>;
  game: GameBerstat | GameLereng;
  loop: Pick<LoopGame, 'fps'>;
  input: Pick<InputGame, 'auto'>;
  fx?: { count(): number } | null;
  /** Action kind to its group and display name; `like` adds the row of free actions. */
  efek: Readonly<Record<string, { g: string; nama: string }>>;
  /** The kinds of each group, in the order of the buttons. */
  urut: Readonly<Record<string, readonly string[]>>;
  /** Action kind to an emoji. */
  ikon?: Readonly<Record<string, string>>;
  judul?: { bantuan: string; musuh: string };
  /** The key help at the bottom. */
  kunci?: string;
}

const DETIK_STAT = 0.25;
const BANYAK_PENONTON = 50;

/** A row of buttons of which one is chosen, the first one at the start. */
function buatPilihan(
  nama: string,
  pilihan: readonly (readonly [nilai: string, teks: string])[],
  pilih: (v: string) => void,
) {
  const tombol = pilihan.map(([nilai, teks]) => {
    const satu = buatTombol('', teks, () => {
      for (const lain of tombol) lain.classList.toggle('on', lain === satu);
      pilih(nilai);
    });
    satu.dataset.v = nilai;
    return satu;
  });
  // This sets the mark alone and does not call `pilih`. The caller's start value must therefore
  // match the first entry, as `kali` = 1 and `banjir` = 0 do, and the list may not be empty.
  tombol[0].classList.add('on');
  const baris = buatElemen('div', 'dev-seg', tombol);
  baris.dataset.seg = nama;
  return baris;
}

const barisStat = (label: string, nilai: string | number) => label.padEnd(11) + nilai;

function tulisStat({ bus, game, loop, fx }: BahanPanel): string {
  const awal = [
    barisStat('FPS', loop.fps),
    barisStat('Masuk', fmtAngka(bus.total)),
    barisStat('Diambil', fmtAngka(bus.applied)),
  ];
  const partikel = barisStat('Partikel', fmtAngka(fx?.count() ?? 0));
  // The presence of `statPanel` tells the two kinds of game apart, at run time and for the type
  // checker.
  if ('statPanel' in game) return [...awal, partikel, game.statPanel()].join('\n');
  // Before there is a car, its place and speed show as 0. Speed goes from m/s to km/h: 10 × 3.6
  // gives 36.
  const { S, car, effects } = game;
  return [
    ...awal,
    `${barisStat('Diterapkan', fmtAngka(S.diterapkan))}  (di jalan ${fmtAngka(game.tertunda())})`,
    `${partikel}  aktor ${effects.count()}`,
    `${barisStat('Gaya gift', S.netA.toFixed(1))} m/s²  dorongan ${S.pushes.length}`,
    `${barisStat('Mobil x', (car?.x ?? 0).toFixed(1))} m  ${((car?.vx ?? 0) * 3.6).toFixed(0)} km/j`,
  ].join('\n');
}

/** The test panel: puts actions into the gift bus as if viewers had sent them, and shows live figures. */
export function createDevPanel(elemen: HTMLElement, bahan: BahanPanel): void {
  const { bus, game, input, efek, urut, ikon = {} } = bahan;
  const { judul = { bantuan: 'Bantuan', musuh: 'Musuh' }, kunci = 'Setir: → / D gas · ← / A rem & mundur' } = bahan;
  // Every kind of every group takes part in the flood, even if the panel has no row for the group.
  const semua = Object.values(urut).flat();
  let kali = 1;
  let banjir = 0;
  let sisa = 0;
  let nomor = 0;

  const judulDev = (teks: string) => buatElemen('div', 'dev-judul', teks);
  const tombolJenis = (jenis: string) => {
    // A kind named in `urut` needs its entry in `efek`; a missing one throws while the panel is
    // being built.
    const { g, nama } = efek[jenis];
    const tombol = buatTombol(g, `${ikon[jenis] ?? ''} ${nama}`, () => {
      // `kali` is read at the click, so a new multiplier also holds for buttons built before it
      // was chosen.
      for (let i = 0; i < kali; i++) bus.ingest(jenis, 1, 'Penguji');
    });
    tombol.dataset.k = jenis;
    return tombol;
  };
  const golongan = (teks: string, jenis: readonly string[] | undefined) =>
    jenis ? [judulDev(teks), buatElemen('div', 'dev-grid', jenis.map(tombolJenis))] : [];
  const gratis = () => [
    ...golongan('Gratis', ['like']),
    buatPilihan(
      'like',
      [
        ['musuh', 'Like = musuh'],
        ['bantuan', 'Like = bantuan'],
      ],
      (like) => game.atur({ tim: { like } }),
    ),
  ];

  const centang = buatElemen('input', '');
  centang.type = 'checkbox';
  centang.addEventListener('change', () => {
    input.auto = centang.checked;
  });
  const stat = buatElemen('pre', 'dev-stat');
  const lipat = buatTombol('dev-lipat', '–', () => elemen.classList.toggle('lipat'));
  lipat.title = 'Lipat';

  elemen.classList.add('dev');
  elemen.replaceChildren(
    buatElemen('div', 'dev-kepala', [buatElemen('b', '', 'Panel uji'), lipat]),
    buatElemen('div', 'dev-isi', [
      ...golongan(judul.bantuan, urut.bantuan),
      ...golongan(judul.musuh, urut.musuh),
      ...golongan('Dorong maju (tingkat 1-3)', urut.maju),
      ...golongan('Dorong mundur (tingkat 1-3)', urut.mundur),
      ...(efek.like ? gratis() : []),
      judulDev('Jumlah per klik'),
      buatPilihan(
        'kali',
        ['1', '10', '100', '1000'].map((n) => [n, `×${n}`]),
        (n) => {
          kali = Number(n);
        },
      ),
      judulDev('Uji banjir gift'),
      buatPilihan(
        'banjir',
        [['0', 'Mati'], ...['200', '1000', '5000'].map((n): [string, string] => [n, `${fmtAngka(Number(n))}/dtk`])],
        (n) => {
          banjir = Number(n);
        },
      ),
      buatElemen('label', 'dev-auto', [centang, document.createTextNode('Gas otomatis')]),
      buatElemen('div', 'dev-baris', [
        buatTombol('dev-ronde', 'Ronde baru', () => game.rondeBaru()),
        buatTombol('dev-nolwin', 'WIN = 0', () => game.resetWin()),
      ]),
      stat,
      buatElemen('div', 'dev-kunci', kunci),
    ]),
  );

  /** One entry for each gift, as a flood of separate viewers brings them. */
  function alirkan(dt: number) {
    // The part below one gift waits for the next frame: 200 per second over 1/60 s gives 3.33, so
    // three go out and 0.33 stays.
    sisa += banjir * dt;
    for (; sisa >= 1; sisa--) {
      // Kind and viewer advance by the same number. With two kinds, viewer 0 always sends the
      // first; with three, he sends the first at number 0 and the third at number 50.
      bus.ingest(semua[nomor % semua.length], 1, `Penonton${nomor % BANYAK_PENONTON}`);
      nomor++;
    }
  }

  let sebelum = performance.now();
  let tungguStat = 0;
  requestAnimationFrame(function bingkai(t) {
    // Asked for before the work, so that an error in this frame, from `statPanel()` say, does not
    // end the loop.
    requestAnimationFrame(bingkai);
    // The first frame's time may lie before `sebelum`, hence the floor of 0. The cap keeps a page
    // that returns from the background from paying out its whole absence: at 1,000 per second a
    // frame brings at most 100 gifts.
    const dt = Math.min(0.1, Math.max(0, t - sebelum) / 1000);
    sebelum = t;
    if (banjir > 0) alirkan(dt);
    // It starts at 0, so the first frame writes the figures at once.
    tungguStat -= dt;
    if (tungguStat > 0) return;
    tungguStat = DETIK_STAT;
    stat.textContent = tulisStat(bahan);
  });
}
