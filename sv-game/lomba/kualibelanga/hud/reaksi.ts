import { teksMeter } from '../../../shared/lomba';
import type { Tim } from '../../../shared/tim';
import {
  guncangKameraLomba,
  konfetiLomba,
  momenKameraLomba,
  type OpsiSemburLomba,
  semburPartikelLomba,
  tanpaJatahPartikelLomba,
  teksMelayangLomba,
} from '../../mesin/efek';
import { tambahAngkaLomba } from '../../mesin/hud/angka';
import { pasangReaksiLomba } from '../../mesin/hud/reaksi';
import type { GiftLomba, HasilLomba } from '../../mesin/inti';
import { bunyiLomba, jadwalVisualLomba } from '../../mesin/pentas';
import { DURASI_FOTO_LOMBA, LEBAR_PANGGUNG_LOMBA } from '../../mesin/tetapan';
import { PALET_KUALIBELANGA as PALET, WARNA_TIM_KUALIBELANGA } from '../palet';
import type { PentasKualibelanga } from '../pentas';
import { X_PELARI_LOMBA } from '../tetapan';
import { antrekanPawai } from './pawai';

/** A hit of tier 1 gets no number while so many are up. */
const ANGKA_RAMAI = 6;
// biome-ignore format: one look
const BINTANG_JEPRET: OpsiSemburLomba = { j: 'bintang', v0: 220, v1: 520, ay: 400, u0: 5, u1: 10 };
const PERAYAAN = {
  menang: { bunyi: 'kbMenang', warna: [PALET.kuali, PALET.kualiTerang, PALET.emas] },
  kalah: { bunyi: 'kbKalah', warna: [PALET.belanga, PALET.belangaTerang, PALET.putih] },
  seri: { bunyi: 'kbSeri', warna: [PALET.kuali, PALET.belanga, PALET.emas] },
} as const;

function angkaKena(pentas: PentasKualibelanga, { like, tier, sisi, unit, n, id }: GiftLomba) {
  if (like || (tier === 1 && pentas.keadaan.angka.length >= ANGKA_RAMAI)) return;
  tambahAngkaLomba(pentas, teksMeter(sisi, unit * n), WARNA_TIM_KUALIBELANGA[sisi].terang, {
    x: 590 + 40 * (id % 2),
    y: 400 + 26 * (id % 3),
    px: tier >= 4 ? 44 : 32,
    lewati: tier === 1,
  });
}

/** A clash breaks through. */
function jepret(pentas: PentasKualibelanga, pemenang: Tim | 'seri') {
  const mundur = pemenang === 'mundur';
  const w = [PALET.emas, PALET.putih, mundur ? PALET.belangaTerang : PALET.kualiTerang];
  // A clash means many streams, and with them the smallest budget.
  tanpaJatahPartikelLomba(pentas, () => {
    teksMelayangLomba(pentas, mundur ? 340 : 460, 285, 'JEPRET!', PALET.emasTerang, 54);
    semburPartikelLomba(pentas, X_PELARI_LOMBA, 425, 14, { ...BINTANG_JEPRET, w });
  });
  guncangKameraLomba(pentas, 0.35);
}

function rayakan(pentas: PentasKualibelanga, jenis: HasilLomba['hasil']) {
  const { keadaan } = pentas;
  // The streamer may have started the next race during the photo.
  if (keadaan.fase !== 'finis' && keadaan.fase !== 'hasil') return;
  const x = { menang: X_PELARI_LOMBA, kalah: pentas.xSaingan(), seri: LEBAR_PANGGUNG_LOMBA / 2 }[jenis];
  keadaan.reaksi = { jenis, t0: keadaan.now };
  tanpaJatahPartikelLomba(pentas, () => konfetiLomba(pentas, x, 325, 60, PERAYAAN[jenis].warna));
  bunyiLomba(pentas, PERAYAAN[jenis].bunyi);
}

/** Turns the core's events into banners, numbers, countdowns, the photo finish, confetti and parades. */
export function pasangSpandukLomba(pentas: PentasKualibelanga) {
  const { keadaan } = pentas;
  const { inti } = pentas.konteks;
  pasangReaksiLomba(pentas);
  inti.on('kena', ({ gift }) => angkaKena(pentas, gift));
  inti.on('siap', () => {
    keadaan.reaksi = null;
  });
  inti.on('siapHitung', ({ n }) => bunyiLomba(pentas, 'kbBel', n === 0 ? { kuat: 1.2, nada: 1.5 } : { kuat: 0.8 }));
  inti.on('hitung', ({ n }) => {
    if (n > 3) bunyiLomba(pentas, 'kbBel', { kuat: 0.5 });
  });
  inti.on('aduLepas', ({ sisi }) => jepret(pentas, sisi));
  inti.on('gelar', () => {
    bunyiLomba(pentas, 'kbSorak', { kuat: 0.7 });
    keadaan.vis.sorakT = keadaan.now;
  });
  inti.on('pawai', (pawai) => {
    antrekanPawai(pentas, pawai);
    bunyiLomba(pentas, 'kbPawai');
  });
  inti.on('finis', ({ hasil }) => {
    const depan = hasil.gapPersis >= 0 ? X_PELARI_LOMBA : Math.max(X_PELARI_LOMBA, pentas.xSaingan());
    momenKameraLomba(pentas, 'foto', { zoom: 1.12, fx: depan + 30, dur: 2 });
  });
  for (const jenis of ['menang', 'kalah', 'seri'] as const) {
    inti.on(jenis, () => jadwalVisualLomba(pentas, DURASI_FOTO_LOMBA, () => rayakan(pentas, jenis)));
  }
}
