/*
 * Describes the scenario panel's buttons as records of text, style, data and click handler. Gift
 * buttons send through the game under the tester's name, moments call the scenario, and rule
 * buttons write through game.atur. Labels that depend on changing state are functions, so that
 * they can be read again after a click. The common buttons are returned in named runs and not as
 * one list, which lets a game insert its own between them.
 */
import { type TombolUji, tombolBernama } from '../../../runtime/panel-skenario';
import { keRekam } from '../../../shared/bersih/saring';
import { meterDariKoin } from '../../../shared/dua-kubu';
import { durDorong, KARET_PILIH, KIND_TINGKAT, type KindLomba, SINEMATIK, teksMeter } from '../../../shared/lomba';
import type { Tim } from '../../../shared/tim';
import type { GameLomba } from '../halaman/game';
import { presetKualitasLomba } from '../pentas';
import { gantiKualitas, NAMA_PENGUJI } from './penguji';

// The buttons of the scenario panel, as data.

const LIKE_PER_KLIK = 20;

/**
 * A like takes its metres from the rules in force, whereas a gift shows the price, metres and push
 * time that follow from its info entry.
 */
export function tombolUjiAksiLomba(game: GameLomba, kind: KindLomba): TombolUji {
  const { glyph, nama, like, sisi, koin, meter } = game.pentas.rupa.info[kind];
  return {
    teks: `${glyph} ${nama}${like ? ` ×${LIKE_PER_KLIK}` : ''}`,
    kecil: like
      ? `${teksMeter(sisi, game.S.A.likeMeter)} · 0,3 dtk`
      : `${koin} koin · ${teksMeter(sisi, meter)} · ${durDorong(meter).toFixed(1)} dtk`,
    kelas: sisi,
    data: { aksi: kind },
    // One click sends all the likes in a single call, with the same constant that the label
    // prints.
    klik: () => game.kirim(kind, like ? LIKE_PER_KLIK : 1, NAMA_PENGUJI),
  };
}

/**
 * Both the label and the gift start from the coins: the small text turns them into metres through
 * meterDariKoin, and the click sends the same price along.
 */
export const tombolKoin = (game: GameLomba, sisi: Tim, koin: number): TombolUji => ({
  teks: `${koin} koin ${game.pentas.rupa.teks.labelTim[sisi]}`,
  kecil: teksMeter(sisi, meterDariKoin(koin)),
  kelas: sisi,
  data: { koin: String(koin) },
  // The kind is the team's first one whatever the price, so the price alone tells these gifts
  // apart.
  klik: () => game.kirim(KIND_TINGKAT[sisi][0], 1, NAMA_PENGUJI, '', '', koin),
});

/** Goes through the choices of a rule. */
export function tombolAturan(game: GameLomba, label: string, medan: string, pilihan: readonly string[]): TombolUji {
  // Reads the rule afresh for the label and for the click. The click takes the next choice and
  // wraps around: with three choices, index 2 leads to (2 + 1) % 3 = 0. A value that is not among
  // them has index -1 and so leads to the first.
  const kini = () => String(keRekam(game.S.A)[medan]);
  return tombolBernama(
    medan,
    () => `${label}: ${kini()}`,
    () => game.atur({ aturan: { [medan]: pilihan[(pilihan.indexOf(kini()) + 1) % pilihan.length] } }),
  );
}

/** The buttons that every race has, in the runs between which a game puts its own. */
export function tombolUmumLomba(game: GameLomba) {
  // Moments with optional parameters are wrapped in an arrow, so that nothing a click passes can
  // land in them. The scenario functions handed over bare take no parameters.
  const { skenario: s } = game;
  const likeDuaTim = () => [s.beri('likeMaju', 3, LIKE_PER_KLIK), s.beri('likeMundur', 8, 14)];
  return {
    combo: tombolBernama('combo', 'Combo ×10', () => s.combo()),
    banjir: tombolBernama('banjir', 'Banjir 5.000/dtk · 10 dtk', () => s.banjir(5000, 10)),
    duel: [
      tombolBernama('duel4', 'Duel splash tingkat 4', s.splashBesarDuaKubu),
      tombolBernama('adu', 'ADU KUAT 100 vs 100', s.aduKuat100),
      tombolBernama('like2', 'Like ×20 dua tim', likeDuaTim),
    ],
    salip: tombolBernama('salip', 'SALIP!', s.salip),
    akhir: tombolBernama('akhir', 'Ke 10 detik terakhir', () => s.keSisa(10.2)),
    finis: [
      tombolBernama('foto', 'Foto finis +0,4 m', () => s.fotoFinis(0.4)),
      tombolBernama('menang', 'Menang', () => s.fotoFinis(48)),
      tombolBernama('kalah', 'Kalah', () => s.fotoFinis(-120)),
      tombolBernama('seri', 'Seri', () => s.fotoFinis(0)),
      tombolBernama('piala', 'PIALA (seri 2)', () => s.piala('maju')),
      tombolBernama('juara', 'JUARA (target)', s.juara),
      tombolBernama('beruntun', 'BERUNTUN ×3', () => s.beruntun('maju')),
    ],
    ulang: [
      tombolBernama('ronde', 'Ronde baru (lanjutan)', game.rondeBaru),
      tombolBernama('gap0', 'Selisih = 0', () => s.setGap(0)),
      tombolBernama('win0', 'WIN = 0', game.resetWin),
    ],
    alat: [
      tombolBernama(
        'kualitas',
        () => `Kualitas: ${presetKualitasLomba(game.pentas).nama}`,
        () => gantiKualitas(game),
      ),
      tombolAturan(game, 'Karet', 'karet', KARET_PILIH),
      tombolAturan(game, 'Sinematik', 'sinematik', SINEMATIK),
      {
        // A function, because the same button both starts and stops the demo.
        teks: () => (s.aktif ? '■ Hentikan demo' : '▶ Demo otomatis'),
        kelas: 'emas',
        data: { a: 'emas' },
        // Starting also switches the tapper on, and plans the gifts at once if a race runs, or
        // else at its next start. Stopping empties the job queue but leaves the tapper's pattern
        // as it is.
        klik: () => (s.aktif ? s.hentiDemo() : s.demo()),
      },
    ],
  };
}
