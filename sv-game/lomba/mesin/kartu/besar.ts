import type { Tim } from '../../../shared/tim';
import { type OpsiSemburLomba, semburPartikelLomba, tanpaJatahPartikelLomba } from '../efek';
import { muatNama, selebar, TEKS } from '../hud/teks';
import { gambarPelatLomba, isiGarisLomba, jalurBintangLomba, taruhLomba, tulisTeksLomba } from '../kanvas';
import type { AmbilStiker } from '../kanvas/stiker';
import { jepit01Lomba, type KartuGiftLomba, type PentasLomba, perPentas } from '../pentas';
import { LEBAR_PANGGUNG_LOMBA as LEBAR, TINGGI_PANGGUNG_LOMBA as TINGGI } from '../tetapan';
import { posisiSplashBesarLomba, tierBesar } from './gerak';
import { ingatTulisan, meterKartu, TEKS_TUNDA, warnaKartu } from './tulisan';

/** The sticker of each team's two big tiers. */
export const STIKER_BESAR = {
  maju: { 4: 'besarMaju4', 5: 'besarMaju5' },
  mundur: { 4: 'besarMundur4', 5: 'besarMundur5' },
} as const;

const LEBAR_TEKS = 390;
/** Where two captions stand, as shares of the height from where a single one does. */
const GESER_BERDUA = [-0.027, 0.035];

const tulisanBesar = ingatTulisan<KartuGiftLomba>(({ rupa }, kartu, ket) => {
  const { nama, n, lain, akey, sisi, tunda } = kartu;
  const ekor = `${n > 1 ? ` ×${n}` : ''}${lain ? ` +${lain}` : ''} · ${rupa.info[akey].nama}`;
  const bawah = [`Tim ${rupa.teks.labelTim[sisi]}`, ket && meterKartu(kartu), tunda && TEKS_TUNDA];
  return { atas: muatNama(nama, 24, LEBAR_TEKS, '', ekor), bawah: bawah.filter(Boolean).join(' ') };
});

const percikDari = perPentas((pentas) => {
  const { palet, tata } = pentas.rupa;
  const w = [palet.emas, palet.putih];
  const bintang: OpsiSemburLomba = { j: 'bintang', depan: true, w, v0: 200, v1: 420, ay: 300, u0: 5, u1: 9 };
  return { ketukan: -1, sembur: () => semburPartikelLomba(pentas, LEBAR / 2, tata.yDuel * TINGGI, 4, bintang) };
});

function gambarDuel(pentas: PentasLomba) {
  const { ctx } = pentas.konteks;
  const { palet, tata, hud } = pentas.rupa;
  const { now } = pentas.keadaan;
  const y = tata.yDuel * TINGGI;
  jalurBintangLomba(ctx, LEBAR / 2, y, 62 + 6 * Math.sin(20 * now), 3 * now, 8, 0.55);
  isiGarisLomba(ctx, palet.emas, 5);
  tulisTeksLomba(ctx, hud.teks.duel, LEBAR / 2, y - 92, 34, palet.emasTerang, selebar(560));
  const percik = percikDari(pentas);
  if (percik.ketukan === Math.floor(10 * now)) return;
  percik.ketukan = Math.floor(10 * now);
  tanpaJatahPartikelLomba(pentas, percik.sembur);
}

function gambarKeteranganBesar(pentas: PentasLomba, kartu: KartuGiftLomba, geser: number) {
  const alfa = jepit01Lomba(kartu.t / 0.25) * jepit01Lomba((kartu.dur - kartu.t) / 0.25);
  if (alfa <= 0.02) return;
  const { ctx } = pentas.konteks;
  const { palet, tata } = pentas.rupa;
  const { atas, bawah } = tulisanBesar(pentas, kartu);
  taruhLomba(ctx, tata.labelSplash.x * LEBAR, (tata.labelSplash.y + geser) * TINGGI);
  ctx.globalAlpha = alfa;
  gambarPelatLomba(ctx, -210, -34, 420, 68, 16, palet.pelat, 5, warnaKartu(pentas, kartu, 'utama'));
  tulisTeksLomba(ctx, atas, 0, -12, 24, palet.putih, selebar(LEBAR_TEKS, TEKS));
  tulisTeksLomba(ctx, bawah, 0, 16, 24, warnaKartu(pentas, kartu, 'terang'), selebar(LEBAR_TEKS));
  ctx.restore();
}

function gambarSplash(pentas: PentasLomba, kartu: KartuGiftLomba, stiker: AmbilStiker) {
  const { ctx } = pentas.konteks;
  const { x, y, sk, tinggi } = posisiSplashBesarLomba(pentas, kartu);
  const { c, w, h, padBawah } = stiker(STIKER_BESAR[kartu.sisi][tierBesar(kartu)], tinggi, kartu.emas);
  taruhLomba(ctx, x, y, sk * (1 + 0.06 * kartu.pop));
  ctx.drawImage(c, -w / 2, padBawah - h, w, h);
  ctx.restore();
}

/** A team's newest big card, which lies on top; with `selain`, the newest but that one. */
function terbaru({ keadaan: { splash } }: PentasLomba, sisi: Tim, selain?: KartuGiftLomba): KartuGiftLomba | undefined {
  for (let i = splash.length - 1; i >= 0; i--) {
    if (splash[i].jenis === 'besar' && splash[i].sisi === sisi && splash[i] !== selain) return splash[i];
  }
}

/** The splashes of tiers 4 and 5, the star of a duel, and two captions at most: in a duel one for each team. */
export function gambarSplashBesarLomba(pentas: PentasLomba, stiker: AmbilStiker) {
  for (const kartu of pentas.keadaan.splash) if (kartu.jenis === 'besar') gambarSplash(pentas, kartu, stiker);
  const maju = terbaru(pentas, 'maju');
  const mundur = terbaru(pentas, 'mundur');
  if (maju?.duel && mundur?.duel) gambarDuel(pentas);
  const kedua = mundur ?? maju;
  if (!kedua) return;
  const pertama = maju && mundur ? maju : terbaru(pentas, kedua.sisi, kedua);
  if (pertama) gambarKeteranganBesar(pentas, pertama, GESER_BERDUA[0]);
  gambarKeteranganBesar(pentas, kedua, pertama ? GESER_BERDUA[1] : 0);
}
