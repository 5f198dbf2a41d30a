import { ambilMilik } from '../../shared/bersih/saring';
import { keadaanTangga as S } from '../keadaan';
import { LANGKAH_DT } from '../tetapan';
import { ADEGAN, beriKoinDemo, LANGKAH_DEMO } from './adegan';
import { buatNaskah, type Naskah, type Pentas } from './naskah';

/** Plays the game without viewers: gift scripts, scenes for screenshots, and the demo. */
export interface Skenario extends Naskah {
  /** Resets the game and plays a scene. For an unknown name nothing happens, and the answer is the list of names. */
  adegan(nama: string): string | readonly string[];
  readonly daftarAdegan: readonly string[];
  /** Starts the demo, and answers how many steps it has. */
  demo(ulang?: boolean): number;
  /** A demo that repeats begins again a moment later. */
  hentiDemo(): void;
  readonly aktif: boolean;
  /** The running demo's seconds. */
  readonly waktu: number;
  /** Once a tick, before the core's step. */
  update(): void;
  /** Drops the calls that still wait. */
  bersih(): void;
}

const JEDA_ULANG_DEMO_MS = 2500;
const TIPIS = 1e-9;

/** The game is asked for only when something is played, so it may be the one that is still being built. */
export function buatSkenario(ambilGame: () => Pentas['game']): Skenario {
  /** The earliest first. */
  let terjadwal: { t: number; panggil(): void }[] = [];
  let putaran: { t: number; i: number; ulang: boolean } | null = null;
  let jamUlang: ReturnType<typeof setTimeout> | undefined;

  const pentas: Pentas = {
    get game() {
      return ambilGame();
    },
    jadwal(detik, panggil) {
      if (detik <= 0) return panggil();
      const t = S.now + detik;
      terjadwal.splice(terjadwal.findLastIndex((satu) => satu.t <= t) + 1, 0, { t, panggil });
    },
  };
  const naskah = buatNaskah(pentas);
  const daftarAdegan = Object.keys(ADEGAN);

  function demo(ulang = false) {
    clearTimeout(jamUlang);
    pentas.game.resetPenuh();
    putaran = { t: 0, i: 0, ulang };
    S.labelDemo = true;
    return LANGKAH_DEMO.length;
  }

  function hentiDemo() {
    if (!putaran) return;
    if (putaran.ulang) jamUlang = setTimeout(demo, JEDA_ULANG_DEMO_MS, true);
    else S.labelDemo = false;
    putaran = null;
    naskah.panjat(false);
  }

  function update() {
    while (terjadwal.length > 0 && terjadwal[0].t <= S.now + TIPIS) terjadwal.shift()?.panggil();
    if (putaran) putaran.t += LANGKAH_DT;
    while (putaran && LANGKAH_DEMO[putaran.i][0] <= putaran.t + TIPIS) {
      LANGKAH_DEMO[putaran.i++][1](naskah, pentas);
      if (putaran.i === LANGKAH_DEMO.length) hentiDemo();
    }
  }

  function adegan(nama: string) {
    const babak = ambilMilik(ADEGAN, nama);
    if (!babak) return daftarAdegan;
    hentiDemo();
    pentas.game.resetPenuh();
    S.labelDemo = false;
    if (nama !== 'ronde') beriKoinDemo(pentas);
    babak(naskah, pentas);
    return nama;
  }

  return {
    ...{ ...naskah, adegan, daftarAdegan, demo, hentiDemo, update },
    bersih() {
      terjadwal = [];
    },
    get aktif() {
      return putaran !== null;
    },
    get waktu() {
      return putaran?.t ?? 0;
    },
  };
}
