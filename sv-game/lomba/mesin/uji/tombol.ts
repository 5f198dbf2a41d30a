import { type TombolUji, tombolUji } from '../../../runtime/panel-skenario';
import { keRekam } from '../../../shared/bersih/saring';
import { meterDariKoin } from '../../../shared/dua-kubu';
import { durDorong, KARET_PILIH, KIND_TINGKAT, type KindLomba, SINEMATIK, teksMeter } from '../../../shared/lomba';
import type { Tim } from '../../../shared/tim';
import type { GameLomba } from '../halaman/game';
import { presetKualitasLomba } from '../pentas';
import { gantiKualitas, NAMA_PENGUJI } from './penguji';

// The buttons of the scenario panel, as data.

const LIKE_PER_KLIK = 20;

export function tombolUjiAksiLomba(game: GameLomba, kind: KindLomba): TombolUji {
  const { glyph, nama, like, sisi, koin, meter } = game.pentas.rupa.info[kind];
  return {
    teks: `${glyph} ${nama}${like ? ` ×${LIKE_PER_KLIK}` : ''}`,
    kecil: like
      ? `${teksMeter(sisi, game.S.A.likeMeter)} · 0,3 dtk`
      : `${koin} koin · ${teksMeter(sisi, meter)} · ${durDorong(meter).toFixed(1)} dtk`,
    kelas: sisi,
    data: { aksi: kind },
    klik: () => game.kirim(kind, like ? LIKE_PER_KLIK : 1, NAMA_PENGUJI),
  };
}

export const tombolKoin = (game: GameLomba, sisi: Tim, koin: number): TombolUji => ({
  teks: `${koin} koin ${game.pentas.rupa.teks.labelTim[sisi]}`,
  kecil: teksMeter(sisi, meterDariKoin(koin)),
  kelas: sisi,
  data: { koin: String(koin) },
  klik: () => game.kirim(KIND_TINGKAT[sisi][0], 1, NAMA_PENGUJI, '', '', koin),
});

/** Goes through the choices of a rule. */
export function tombolAturan(game: GameLomba, label: string, medan: string, pilihan: readonly string[]): TombolUji {
  const kini = () => String(keRekam(game.S.A)[medan]);
  return tombolUji(
    () => `${label}: ${kini()}`,
    () => game.atur({ aturan: { [medan]: pilihan[(pilihan.indexOf(kini()) + 1) % pilihan.length] } }),
  );
}

/** The buttons that every race has, in the runs between which a game puts its own. */
export function tombolUmumLomba(game: GameLomba) {
  const { skenario: s } = game;
  const likeDuaTim = () => [s.beri('likeMaju', 3, LIKE_PER_KLIK), s.beri('likeMundur', 8, 14)];
  return {
    combo: tombolUji('Combo ×10', () => s.combo()),
    banjir: tombolUji('Banjir 5.000/dtk · 10 dtk', () => s.banjir(5000, 10)),
    duel: [
      tombolUji('Duel splash tingkat 4', s.splashBesarDuaKubu),
      tombolUji('ADU KUAT 100 vs 100', s.aduKuat100),
      tombolUji('Like ×20 dua tim', likeDuaTim),
    ],
    salip: tombolUji('SALIP!', s.salip),
    akhir: tombolUji('Ke 10 detik terakhir', () => s.keSisa(10.2)),
    finis: [
      tombolUji('Foto finis +0,4 m', () => s.fotoFinis(0.4)),
      tombolUji('Menang', () => s.fotoFinis(48)),
      tombolUji('Kalah', () => s.fotoFinis(-120)),
      tombolUji('Seri', () => s.fotoFinis(0)),
      tombolUji('PIALA (seri 2)', () => s.piala('maju')),
      tombolUji('JUARA (target)', s.juara),
      tombolUji('BERUNTUN ×3', () => s.beruntun('maju')),
    ],
    ulang: [
      tombolUji('Ronde baru (lanjutan)', game.rondeBaru),
      tombolUji('Selisih = 0', () => s.setGap(0)),
      tombolUji('WIN = 0', game.resetWin),
    ],
    alat: [
      tombolUji(
        () => `Kualitas: ${presetKualitasLomba(game.pentas).nama}`,
        () => gantiKualitas(game),
      ),
      tombolAturan(game, 'Karet', 'karet', KARET_PILIH),
      tombolAturan(game, 'Sinematik', 'sinematik', SINEMATIK),
      {
        teks: () => (s.aktif ? '■ Hentikan demo' : '▶ Demo otomatis'),
        kelas: 'emas',
        klik: () => (s.aktif ? s.hentiDemo() : s.demo()),
      },
    ],
  };
}
