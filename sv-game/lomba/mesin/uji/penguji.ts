/*
 * Gathers the operations by which a tester drives a race and reads it back. Actions are passed on
 * to the scenario, the game or its core, and readings are condensed into plain objects with
 * rounded numbers. What differs from game to game, such as the full status, the art and its
 * memory, comes in through the hooks of KaitPenguji. The status function here also feeds the
 * panel's status line, and the quality switch and the tester's name are shared with the panel's
 * buttons.
 */
import type { BusGift } from '../../../runtime/bus-gift';
import type { LoopGame } from '../../../runtime/loop';
import { bulatkan } from '../../../shared/bersih/saring';
import { meterDariKoin } from '../../../shared/dua-kubu';
import { durDorong } from '../../../shared/lomba';
import type { GameLomba } from '../halaman/game';
import type { KendaliLomba } from '../halaman/masukan';
import { type PentasLomba, presetKualitasLomba } from '../pentas';
import type { MesinSuaraLomba } from '../suara';

/** The parts of the page that a tester reaches. */
export interface AlatPenguji {
  kendali: KendaliLomba;
  loop: LoopGame;
  bus: BusGift;
  suara: MesinSuaraLomba | null;
  /** The address asks for the scenario panel. */
  berpanel: boolean;
  /** This is not the phone app's live game. */
  alatBoleh: boolean;
}

/**
 * The game's side of the tester. Its status is both an operation of its own and the answer after
 * the race has been moved on by hand.
 */
export interface KaitPenguji<Status, Aset> {
  status(): Status;
  /** The loader's status and the art sets. */
  aset(): Aset;
  /** Bytes of bitmaps, tints and stickers. */
  memori: Record<'gambar' | 'tint' | 'stiker', () => number>;
  /** Each sound's bus comes first in its row. */
  bunyi: Readonly<Record<string, readonly [bus: string, ...lain: unknown[]]>>;
}

export const NAMA_PENGUJI = 'Penguji';

export const duaDesimal = (nilai: number): number => bulatkan(nilai, 2);
/**
 * Counts in units of 2^20 bytes, so 3145728 bytes give 3.
 */
const megabyte = (byte: number) => bulatkan(byte / 2 ** 20, 1);

/** A race at a glance; a game adds its host and its runners. */
export function statusUjiLomba(pentas: PentasLomba) {
  // Lists are reduced to their lengths and the cup series is copied, so these parts of a status
  // taken earlier stay as they were while the race runs on. The duel's level reads 0 while no duel
  // is on, and the panel relies on that to leave it out.
  const { keadaan: S } = pentas;
  return {
    fase: S.fase,
    ronde: S.ronde,
    k: S.k,
    K: S.K,
    sisa: duaDesimal(S.sisa),
    rata: duaDesimal(S.rata),
    gap: duaDesimal(S.gap),
    win: S.win,
    streak: S.streak,
    host: S.host.keadaan,
    hostLaju: duaDesimal(S.host.laju),
    arus: S.arus.length,
    maju: duaDesimal(S.lajuNom.maju),
    mundur: duaDesimal(S.lajuNom.mundur),
    adu: S.adu.on ? S.adu.lv : 0,
    pemimpin: S.pemimpin,
    salip: S.salipN,
    piala: { maju: S.piala.maju, mundur: S.piala.mundur, seri: { ...S.piala.seri } },
    tunda: S.tunda.length,
    splash: S.splash.length,
    mini: S.mini.maju.length + S.mini.mundur.length,
    partikel: S.jumlahPartikel,
    zoom: duaDesimal(S.cam.zoom),
    fps: S.fps,
    timeScale: S.timeScale,
    now: duaDesimal(S.now),
    kualitas: presetKualitasLomba(pentas).nama,
    demo: S.labelDemo,
    galat: S.galat,
  };
}

/** Without a level, the next one. */
export const gantiKualitas = (game: GameLomba, level?: number | string) =>
  game.setKualitas(level ?? (game.S.kualitas + 1) % game.pentas.rupa.preset.length);

/** The operations that the tester of every race has. */
export function buatPengujiLomba<Status, Aset extends object>(
  game: GameLomba,
  { kendali, bus, suara }: AlatPenguji,
  kait: KaitPenguji<Status, Aset>,
) {
  const { inti, skenario } = game;
  // Just functions and the fixed scene list are taken out of the scenario. Its `aktif` and `pola`
  // are getters, and destructuring them would freeze the value of this moment. The functions work
  // without their object because they reach their state through closures.
  const { banjir, combo, splashBesarDuaKubu, aduKuat100, keSisa, setGap, salip, fotoFinis } = skenario;
  const { piala, juara, beruntun, rekor, ketukOtomatis, adegan, daftarAdegan } = skenario;

  // Answers with the rules as they stand after the change, so that the caller sees what is in
  // force and not merely what was asked for.
  function atur(aturan: object) {
    game.atur({ aturan });
    return game.S.A;
  }

  return {
    ...{ banjir, combo, splashBesarDuaKubu, aduKuat100, keSisa, setGap, salip, fotoFinis },
    ...{ piala, juara, beruntun, rekor, ketukOtomatis, adegan, daftarAdegan },
    // The defaults also replace falsy values: an n of 0 sends one gift. The price is passed on
    // untouched, so leaving it out stays distinct from giving 0.
    kirim: (kind: string, { n, nama, ev, koin }: { n?: number; nama?: string; ev?: string; koin?: number } = {}) =>
      game.kirim(kind, n || 1, nama || NAMA_PENGUJI, ev || '', '', koin),
    rondeBaru: game.rondeBaru,
    status: kait.status,
    statusServer: game.status,
    // Memory is measured anew at each call. Without a sound engine the sound status is null.
    aset: () => ({
      ...kait.aset(),
      mbGambar: megabyte(kait.memori.gambar()),
      mbCache: megabyte(kait.memori.tint()),
      mbStiker: megabyte(kait.memori.stiker()),
      hangat: game.hangat,
      suara: suara?.status() ?? null,
    }),
    // The bus totals and the book difference are added after the core's account, so they win over
    // fields of the same name.
    akun: () => ({ ...inti.akun(), busTotal: bus.total, busApplied: bus.applied, buku: inti.selisihBuku() }),
    // Moves the race first and reads it afterwards, so the answer shows the result of the move.
    maju(detik?: number) {
      game.maju(detik);
      return kait.status();
    },
    atur,
    karet: (karet: string) => atur({ karet }).karet,
    kualitas: (level?: number | string) => gantiKualitas(game, level),
    jeda: game.beku,
    potret: inti.potret,
    tekan: inti.tekan,
    kendali,
    aksi: game.pentas.rupa.info,
    meterDariKoin,
    durDorong,
    suara: {
      // The engine may be absent: a trial then answers false, the status is null and the music
      // switch does nothing. The list of names comes from the table and needs no engine.
      coba: (kunci: string) => suara?.coba(kunci) ?? false,
      status: () => suara?.status() ?? null,
      musik: (on: boolean) => suara?.musik(on),
      daftar: () => Object.keys(kait.bunyi),
    },
  };
}
