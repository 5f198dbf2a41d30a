import { teksMeter } from '../../../shared/lomba';
import type { Tim } from '../../../shared/tim';
import { guncangKameraLomba, momenKameraLomba, tanpaJatahPartikelLomba, teksMelayangLomba } from '../../mesin/efek';
import { tambahAngkaLomba } from '../../mesin/hud/angka';
import { dengarHasilLomba, pasangReaksiLomba, semburBintangAduLomba } from '../../mesin/hud/reaksi';
import type { GiftLomba } from '../../mesin/inti';
import { bunyiLomba } from '../../mesin/pentas';
import { LEBAR_PANGGUNG_LOMBA } from '../../mesin/tetapan';
import type { AngkaTunda } from '../keadaan';
import { PALET_KUALIBELANGA as PALET, WARNA_TIM_KUALIBELANGA } from '../palet';
import type { PentasKualibelanga } from '../pentas';
import { X_PELARI_LOMBA } from '../tetapan';
import { antrekanPawai } from './pawai';

/** A hit of tier 1 gets no number while so many are up. */
const ANGKA_RAMAI = 6;
/** Seconds after which a number has been read, and makes way for the next. */
const ANGKA_TERBACA = 0.4;
/** While so many hits wait, further ones add their metres to the last of their team. */
const TUNGGU_SENDIRI = 6;

/** Shows a hit's metres on a free row, or on that of one number that has been read if it may take it. */
function tampilkanAngka(pentas: PentasKualibelanga, { sisi, meter, px, id }: AngkaTunda, rebut: boolean): boolean {
  const { angka } = pentas.keadaan;
  // On the side of the hero where the rival is not.
  const x = pentas.xSaingan() > X_PELARI_LOMBA + 60 ? 110 : 590;
  const opsi = { x: x + 40 * (id % 2), y: 400 + 26 * (id % 3), px, lewati: true };
  const teks = teksMeter(sisi, meter);
  const tambah = () => tambahAngkaLomba(pentas, teks, WARNA_TIM_KUALIBELANGA[sisi].terang, opsi);
  if (tambah()) return true;
  for (let i = 0; rebut && i < angka.length; i++) {
    if (angka[i].t < ANGKA_TERBACA) continue;
    const [terbaca] = angka.splice(i, 1);
    if (tambah()) return true;
    angka.splice(i, 0, terbaca);
  }
  return false;
}

/** A hit of tier 1 shows its metres if there is room. Any other waits for it, the greatest first. */
function angkaKena(pentas: PentasKualibelanga, { like, tier, sisi, unit, n, id }: GiftLomba) {
  const { angka, angkaTunda } = pentas.keadaan;
  if (like) return;
  const baru: AngkaTunda = { sisi, meter: unit * n, px: tier >= 4 ? 44 : 32, id };
  if (tier === 1) {
    if (angka.length < ANGKA_RAMAI && angkaTunda.length === 0) tampilkanAngka(pentas, baru, false);
    return;
  }
  const teman = angkaTunda.length < TUNGGU_SENDIRI ? undefined : angkaTunda.findLast((satu) => satu.sisi === sisi);
  if (teman) {
    teman.meter += baru.meter;
    return;
  }
  const lebihKecil = angkaTunda.findIndex(({ px }) => px < baru.px);
  angkaTunda.splice(lebihKecil < 0 ? angkaTunda.length : lebihKecil, 0, baru);
}

/** One step: numbers never lie on each other, so those that have no row yet try again. */
export function langkahAngkaTunda(pentas: PentasKualibelanga) {
  const { angkaTunda } = pentas.keadaan;
  while (angkaTunda.length > 0 && tampilkanAngka(pentas, angkaTunda[0], true)) angkaTunda.shift();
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
