/*
 * Builds the row of the ladder game for whichever version and builder it is given, and tells the
 * names shown from the game's state instead of from a drawing. That state, S, belongs to its
 * module and not to one game, so rows open at the same time would read the same S. The page's
 * globals are there only while the game is built; restoring, stepping and reading go on without
 * them.
 */
import { buatBusGift } from '../../../sv-game/runtime/bus-gift';
import type { VersiTangga } from '../../../sv-game/shared/tangga/aturan';
import { kelompokArus } from '../../../sv-game/tangga/hud/kanvas/kelompok';
import { keadaanTangga as S } from '../../../sv-game/tangga/keadaan';
import { buatGameLama } from '../../../sv-game/tangga/klasik/game';
import { ukurLabel } from '../../../sv-game/tangga/seni/teks';
import { letakPapan, pekatJudulSinema } from '../../../sv-game/tangga/splash/gambar/papan';
import { dibawahPodium } from '../../../sv-game/tangga/splash/giliran';
import { CHIP_MAKS, LANGKAH_DT } from '../../../sv-game/tangga/tetapan';
import type { BarisMomen, Sebutan } from '../permainan';

/** A plate or a title that is mostly there. */
const TERBACA = 0.6;

/** Of a side's cards only the main one has its plate. */
const kartu = (): Sebutan[] =>
  S.splash
    .filter((satu) => satu.urut === 0 && letakPapan(satu).alfa > TERBACA && !dibawahPodium())
    .map((satu) => ({ tempat: 'kartu', kartu: satu, nama: satu.nama, n: satu.n, nilai: satu.tanggaTotal }));

/**
 * A title at exactly 0.6 counts as readable here, whereas a plate has to be above it.
 */
function sinema(): Sebutan[] {
  const { info } = S.sinemaV;
  if (!info || pekatJudulSinema() < TERBACA) return [];
  // Beside "+N penonton" its ×N is said to be everybody's.
  const n = info.per.size > 1 ? undefined : info.kali.get(info.akey);
  return [{ tempat: 'sinema', kartu: info, nama: info.nama, n }];
}

/**
 * The list is cut to CHIP_MAKS before the likes are taken out, so a like uses up a place. With
 * room for 3 and the groups like, gift, gift, gift, two gifts are told.
 */
const pita = (): Sebutan[] =>
  (['naik', 'turun'] as const).flatMap((sisi) =>
    kelompokArus(sisi)
      .slice(0, CHIP_MAKS)
      .filter(({ like }) => !like)
      .map(({ kunci, nama, n }) => ({ tempat: 'pita', kartu: kunci, nama, n })),
  );

/** What the game asks of its page, which it needs only while it is built: it is never drawn. */
const HALAMAN = {
  matchMedia: () => ({ matches: false }),
  document: { createElement: () => kanvas },
};
/**
 * Text is 10 wide per character, so 'HUP!' measures 40. HALAMAN may name this constant before it
 * is set, as it reads it only when an element is created.
 */
const kanvas = { getContext: () => ({ measureText: (teks: string) => ({ width: 10 * teks.length }) }) };

function bangun(buat: typeof buatGameLama, aturan: object) {
  const luar = Object.keys(HALAMAN).map((nama) => [nama, Reflect.get(globalThis, nama)]);
  Object.assign(globalThis, HALAMAN);
  try {
    // Measures a label while there is still a document, since the steps after the build run
    // without one.
    ukurLabel('HUP!', 40);
    return buat({ kanvas: kanvas as unknown as HTMLCanvasElement, bus: buatBusGift(), simpanWin: false, aturan });
  } finally {
    Object.assign(globalThis, Object.fromEntries(luar));
  }
}

/** The whole game as its page assembles it. */
export const barisTangga = (versi: VersiTangga, buat: typeof buatGameLama): BarisMomen => ({
  game: 'tangga',
  aturan: { versi },
  buka(aturan, tersimpan) {
    const { kirimAksi, step, potret, dariPotret } = bangun(buat, aturan);
    if (tersimpan) dariPotret(tersimpan);
    return {
      hz: 1 / LANGKAH_DT,
      terima: (aksi) => void kirimAksi(aksi),
      langkah: step,
      sebutan: () => [...kartu(), ...sinema(), ...pita()],
      potret,
      // Without a scene the left side is undefined, and the comparison turns that into false.
      diam: () => S.sinema?.jeda === true,
      papan() {
        // A name found on both sides gets the sum: 5 coins in `naik` and 7 in `turun` give 12.
        const nilai: Record<string, number> = {};
        for (const top of [S.top.naik, S.top.turun]) {
          for (const nama in top) nilai[nama] = (nilai[nama] ?? 0) + top[nama].koin;
        }
        return { ronde: S.ronde, nilai };
      },
      // The two directions add up and do not cancel out: 6 and 4 give 10.
      gerak: () => S.akun.terimaNaik + S.akun.terimaTurun,
    };
  },
});

export const BARIS = barisTangga('lama', buatGameLama);
