import { teksMeter } from '../../../shared/lomba';
import type { Tim } from '../../../shared/tim';
import { guncangKameraLomba, momenKameraLomba, tanpaJatahPartikelLomba, teksMelayangLomba } from '../../mesin/efek';
import { tambahAngkaLomba } from '../../mesin/hud/angka';
import { dengarHasilLomba, pasangReaksiLomba, semburBintangAduLomba } from '../../mesin/hud/reaksi';
import type { GiftLomba } from '../../mesin/inti';
import { bunyiLomba } from '../../mesin/pentas';
import { LEBAR_PANGGUNG_LOMBA } from '../../mesin/tetapan';
import { PALET_KUALIBELANGA as PALET, WARNA_TIM_KUALIBELANGA } from '../palet';
import type { PentasKualibelanga } from '../pentas';
import { X_PELARI_LOMBA } from '../tetapan';
import { antrekanPawai } from './pawai';

/** A hit of tier 1 gets no number while so many are up. */
const ANGKA_RAMAI = 6;
/** Seconds after which a number has been read, and makes way for one of tier 2 or more. */
const ANGKA_TERBACA = 0.4;

/** Numbers never lie on each other: where no row is free, those that are smaller or have been read make way. */
function angkaKena(pentas: PentasKualibelanga, { like, tier, sisi, unit, n, id }: GiftLomba) {
  const { angka } = pentas.keadaan;
  if (like || (tier === 1 && angka.length >= ANGKA_RAMAI)) return;
  const teks = teksMeter(sisi, unit * n);
  // On the side of the hero where the rival is not.
  const x = pentas.xSaingan() > X_PELARI_LOMBA + 60 ? 110 : 590;
  const opsi = { x: x + 40 * (id % 2), y: 400 + 26 * (id % 3), px: tier >= 4 ? 44 : 32, lewati: true };
  while (!tambahAngkaLomba(pentas, teks, WARNA_TIM_KUALIBELANGA[sisi].terang, opsi) && tier > 1) {
    const mengalah = angka.findIndex(({ t, px }) => t >= ANGKA_TERBACA || px < opsi.px);
    if (mengalah < 0) return;
    angka.splice(mengalah, 1);
  }
}

/** A clash breaks through. */
function jepret(pentas: PentasKualibelanga, pemenang: Tim | 'seri') {
  // A clash means many streams, and with them the smallest budget.
  tanpaJatahPartikelLomba(pentas, () => {
    teksMelayangLomba(pentas, pemenang === 'mundur' ? 340 : 460, 285, 'JEPRET!', PALET.emasTerang, 54);
    semburBintangAduLomba(pentas, pemenang, { x: X_PELARI_LOMBA, y: 425 });
  });
  guncangKameraLomba(pentas, 0.35);
}

/** Turns the core's events into banners, numbers, countdowns, the photo finish, confetti and parades. */
export function pasangSpandukLomba(pentas: PentasKualibelanga) {
  const { keadaan } = pentas;
  const { inti } = pentas.konteks;
  pasangReaksiLomba(pentas);
  inti.on('kena', ({ gift }) => angkaKena(pentas, gift));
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
  dengarHasilLomba(pentas, (jenis) => ({
    x: { menang: X_PELARI_LOMBA, kalah: pentas.xSaingan(), seri: LEBAR_PANGGUNG_LOMBA / 2 }[jenis],
    y: 325,
  }));
}
