import { teksMeter } from '../../../shared/lomba';
import type { Tim } from '../../../shared/tim';
import { cabutJika } from '../../mesin/cabut';
import { guncangKameraLomba, momenKameraLomba, tanpaJatahPartikelLomba, teksMelayangLomba } from '../../mesin/efek';
import { dengarHasilLomba, pasangReaksiLomba, semburBintangAduLomba } from '../../mesin/hud/reaksi';
import { tambahSpandukLomba } from '../../mesin/hud/spanduk';
import { MERAH_HUD } from '../../mesin/hud/teks';
import type { GiftLomba, HasilLomba } from '../../mesin/inti';
import { bunyiLomba, jadwalVisualLomba } from '../../mesin/pentas';
import { DURASI_PIALA_LOMBA } from '../../mesin/tetapan';
import { halangiAngkaPacu3, langkahTempatAngkaPacu3, munculAngkaPacu3 } from '../aksi';
import { percikBesarPacu3 } from '../dunia/semburan';
import { reaksiPenariPacu3 } from '../jalur/kait';
import { titikJalurTuanPacu3 } from '../jalur/pose';
import type { PopKayuhPacu3 } from '../keadaan';
import { PALET_PACU3 as PALET, WARNA_TIM_PACU3 } from '../palet';
import type { PentasPacu3 } from '../pentas';
import { LAMA_KOMPANG_PACU3, X_JALUR_TUAN_PACU3 as X_TUAN } from '../tetapan';
import { LAMA_POP_KAYUH, RANTAI_EMAS } from './kayuh';

/** A hit of tier 1 gets no number while so many are up. */
const ANGKA_RAMAI = 6;
/** A number takes the next hit of its team and tier while it is younger than this. */
const ANGKA_MUDA = 1;
const POP_MAKS = 3;
/** The crew shouts at every multiple of this in a chain. */
const RANTAI_AYUH = 10;
const TEKS_KACAU = { ganda: 'KACAU! (dobel)', awal: 'KACAU! terlalu cepat', telat: 'KACAU! terlambat' } as const;

function angkaKena(pentas: PentasPacu3, { tier, sisi, unit, n, id }: GiftLomba) {
  const { angka } = pentas.keadaan;
  if (tier === 0 || (tier === 1 && angka.length >= ANGKA_RAMAI)) return;
  const nilai = unit * n;
  const lama = tier >= 2 && angka.find((satu) => satu.sisi === sisi && satu.tier === tier && satu.t < ANGKA_MUDA);
  if (lama) {
    lama.nilai = (lama.nilai ?? 0) + nilai;
    lama.teks = teksMeter(sisi, lama.nilai);
    lama.t = Math.min(lama.t, 0.15);
    return;
  }
  const letak = { x: 560 + 50 * (id % 2), y: 420 + 26 * (id % 3), px: tier >= 4 ? 44 : 32, lewati: tier === 1 };
  munculAngkaPacu3(pentas, teksMeter(sisi, nilai), WARNA_TIM_PACU3[sisi].terang, { ...letak, sisi, tier, nilai });
}

/** Beside the banner of the chain's title, which comes with the same tap. */
const X_AYUH = 640;

function teriakAyuh(pentas: PentasPacu3) {
  tanpaJatahPartikelLomba(pentas, () => teksMelayangLomba(pentas, X_AYUH, 380, 'AYUH!', PALET.emasTerang, 46));
  halangiAngkaPacu3(pentas, X_AYUH, 360, 150, 96);
  bunyiLomba(pentas, 'lpSorak', { kuat: 0.7 });
}

/** What the streamer's taps bring to the beat strip. */
function dengarKayuh(pentas: PentasPacu3) {
  const { keadaan } = pentas;
  const { on } = pentas.konteks.inti;
  function pop(jenis: PopKayuhPacu3['jenis'], teks: string, warna: string) {
    if (keadaan.popKayuh.push({ teks, warna, jenis, t0: keadaan.now }) > POP_MAKS) keadaan.popKayuh.shift();
  }
  on('serentak', ({ rantai }) => {
    pop(
      'serentak',
      rantai >= 2 ? `SERENTAK! ×${rantai}` : 'SERENTAK!',
      rantai >= RANTAI_EMAS ? PALET.emasTerang : PALET.putih,
    );
    if (rantai % RANTAI_AYUH === 0) teriakAyuh(pentas);
  });
  on('kacau', ({ alasan }) => pop('kacau', TEKS_KACAU[alasan], MERAH_HUD));
  on('capek', ({ on: capek }) => capek && pop('capek', 'CAPEK…', MERAH_HUD));
  on('pacu', () => {
    pop('pacu', 'PACU! ×2', PALET.emasTerang);
    tambahSpandukLomba(pentas, 'PACU!', {
      sub: 'Ketukan host dihitung ×2',
      warna: PALET.emasTerang,
      prio: 5,
      dur: 1.6,
    });
  });
}

/** A clash lets go, and the hull springs back. */
function lenting(pentas: PentasPacu3, pemenang: Tim | 'seri') {
  const luan = titikJalurTuanPacu3(pentas, 'dekLuan');
  // A clash means many streams, and with them the smallest budget.
  tanpaJatahPartikelLomba(pentas, () => {
    teksMelayangLomba(pentas, luan.x - 60, luan.y - 150, 'LENTING!', PALET.emasTerang, 56);
    semburBintangAduLomba(pentas, pemenang, { x: X_TUAN, y: 608 }, true);
    percikBesarPacu3(pentas, X_TUAN, 672, 16);
  });
  guncangKameraLomba(pentas, 0.3);
}

function saatFinis(pentas: PentasPacu3, { gapPersis }: HasilLomba) {
  const depan = gapPersis >= 0 ? X_TUAN : Math.max(X_TUAN, pentas.xSaingan());
  momenKameraLomba(pentas, 'foto', { zoom: 1.06, fx: depan + 120, dur: 2 });
  bunyiLomba(pentas, 'lpFinis');
}

/** Turns the core's events into banners, pops, numbers, countdowns, the photo finish and confetti. */
export function pasangSpandukLomba(pentas: PentasPacu3) {
  const { keadaan } = pentas;
  const { on } = pentas.konteks.inti;
  pasangReaksiLomba(pentas);
  dengarKayuh(pentas);
  dengarHasilLomba(pentas, (jenis) => ({ x: jenis === 'kalah' ? pentas.xSaingan() : X_TUAN, y: 468 }));
  on('kena', ({ gift }) => angkaKena(pentas, gift));
  on('siapHitung', ({ n }) => bunyiLomba(pentas, n === 0 ? 'lpGong' : 'lpGendang', { kuat: n === 0 ? 1.2 : 0.8 }));
  on('aduLepas', ({ sisi }) => lenting(pentas, sisi));
  on('kompang', ({ n }) => {
    keadaan.kompangV = { n, t0: keadaan.now };
    keadaan.vis.kompangT = keadaan.now;
    bunyiLomba(pentas, 'lpKompang');
  });
  on('finis', ({ hasil }) => saatFinis(pentas, hasil));
  on('piala', () => jadwalVisualLomba(pentas, 2, () => reaksiPenariPacu3(pentas, 'angkat', DURASI_PIALA_LOMBA)));
}

const popLewat = ({ t0 }: PopKayuhPacu3, now: number) => now - t0 >= LAMA_POP_KAYUH;

/** One step of what only this race shows: pops, the drum troupe's banner, and the room for numbers. */
export function langkahHudPacu3(pentas: PentasPacu3) {
  const { keadaan } = pentas;
  cabutJika(keadaan.popKayuh, popLewat, keadaan.now);
  if (keadaan.kompangV && keadaan.now - keadaan.kompangV.t0 >= LAMA_KOMPANG_PACU3) keadaan.kompangV = null;
  langkahTempatAngkaPacu3(pentas);
}
