/*
 * Gathers the controls of a running classic game into one object, published as the global
 * `TANGGA_UJI` and given to the button panel. Gifts, jumps and rule changes go through the game,
 * while pausing sets the loop's time scale. Setters read the shared state `S` after the change and
 * return what they find there. The object's type is inferred from the builder, so adding a method
 * there also extends what the panel and the global declare.
 */
import { pilihDari } from '../../runtime/keadaan/jepit';
import { tanggaDariKoin } from '../../shared/tangga/aksi';
import { SINEMATIK } from '../../shared/tangga/aturan';
import { AUDIO_ASET } from '../../shared/tangga/audio';
import { durDorong } from '../../shared/tangga/dorong';
import { statusAset } from '../aset/pemuat';
import type { BagianHalaman } from '../game/halaman';
import { fArus } from '../inti/arus';
import { keadaanTangga as S } from '../keadaan';
import { PRESET_KUALITAS } from '../kualitas';
import { TABEL_GIFT } from '../tabel-gift';
import { NAMA_PENGUJI } from '../uji/status';
import { statusUji } from './status-uji';

function buatPenguji({ game, bus, loop, kendali, suara }: BagianHalaman) {
  const { inti, skenario } = game;
  const { banjir, hujanRose, splashBesar, splashBesarDuaKubu, aduKuat100, aduBergantian, perangRose } = skenario;
  const { tahanPuncak, jebolPelan, cutscene, cutsceneRuntun, adegan, hitungKe } = skenario;
  const status = () => statusUji(game);
  // Takes a partial set of rules and returns the live rules after the game has applied it, so
  // callers report the value in force and not the one requested.
  function atur(aturan: object) {
    game.atur({ aturan });
    return S.A;
  }

  return {
    ...{ banjir, hujanRose, combo: skenario.combo10, splashBesar, splashBesarDuaKubu, aduKuat100, aduBergantian },
    ...{ perangRose, tahanPuncak, jebolPelan, cutscene, cutsceneRuntun, adegan, hitungKe },
    ...{ ke: game.ke, status, statusServer: game.status, lewatiJeda: inti.lewatiSinema, tombol: kendali.tombol },
    ...{ aksi: TABEL_GIFT, fArus, tanggaDariKoin, durDorong, aset: statusAset },
    kirim: (kind: string, { n = 1, nama = NAMA_PENGUJI, koin }: { n?: number; nama?: string; koin?: number } = {}) =>
      game.kirim(kind, n, nama, '', '', koin),
    demo: () => skenario.demo(),
    sinematik(mode?: string) {
      // The mode after the current one, wrapping from the last to the first. A current mode that
      // isn't in the list has index -1 and so leads to the first.
      const berikut = SINEMATIK[(SINEMATIK.indexOf(S.A.sinematik) + 1) % SINEMATIK.length];
      return atur({ sinematik: pilihDari(mode, SINEMATIK, berikut) }).sinematik;
    },
    bentuk: (bentuk = S.A.bentuk === 'zigzag' ? 'lurus' : 'zigzag') => atur({ bentuk }).bentuk,
    dOtomatis: (on: unknown = !S.A.dOtomatis) => atur({ dOtomatis: Boolean(on) }).dOtomatis,
    // Without an argument it steps through the presets: with three of them, level 2 goes to (2 +
    // 1) % 3 = 0.
    kualitas: (level: number | string = (S.kualitas + 1) % PRESET_KUALITAS.length) => game.setKualitas(level),
    /** Frames are still drawn. */
    jeda(on = loop.timeScale !== 0) {
      loop.timeScale = on ? 0 : 1;
      return loop.timeScale === 0;
    },
    reset() {
      game.resetPenuh();
      return status();
    },
    maju(detik?: number) {
      game.maju(detik);
      return status();
    },
    akun: () => ({ ...S.akun, busTotal: bus.total, busApplied: bus.applied, tertunda: game.tertunda() }),
    suara: {
      coba: (nama: string) => suara?.coba(nama) ?? false,
      status: () => suara?.status() ?? null,
      musik: (on: boolean) => suara?.musik(on),
      daftar: () => Object.keys(AUDIO_ASET),
    },
  };
}

export type PengujiLama = ReturnType<typeof buatPenguji>;

declare global {
  /** Drives the classic version from a script or the console. */
  var TANGGA_UJI: PengujiLama;
}

export function pasangUjiLama(bagian: BagianHalaman) {
  globalThis.TANGGA_UJI = buatPenguji(bagian);
  // The global is set in any case; the panel's code is loaded only when the query has `panel=1`.
  if (bagian.info.q.get('panel') !== '1') return;
  void import('./panel').then(({ pasangPanelSkenario }) => pasangPanelSkenario(bagian, TANGGA_UJI));
}
