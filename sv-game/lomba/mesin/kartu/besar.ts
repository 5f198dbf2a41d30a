import { jepitSatu } from '../../../runtime/kanvas/easing';
import { type OpsiSemburLomba, semburPartikelLomba, tanpaJatahPartikelLomba } from '../efek';
import { muatNama, selebar, TEKS } from '../hud/teks';
import { gambarPelatLomba, isiGarisLomba, jalurBintangLomba, taruhLomba, tulisTeksLomba } from '../kanvas';
import { type KartuGiftLomba, type PentasLomba, perPentas } from '../pentas';
import { LEBAR_PANGGUNG_LOMBA as LEBAR, TINGGI_PANGGUNG_LOMBA as TINGGI } from '../tetapan';
import { kartuBerketerangan, type LetakKartu, posisiSplashBesarLomba, terbaru, turunKartuLomba } from './gerak';
import { ingatTulisan, meterKartu, TEKS_TUNDA, warnaKartu } from './tulisan';

/** The sticker of each team's two big tiers. */
export const STIKER_BESAR = {
  maju: { 4: 'besarMaju4', 5: 'besarMaju5' },
  mundur: { 4: 'besarMundur4', 5: 'besarMundur5' },
} as const;

/** A game's share of the big splashes. */
export interface KaitSplashBesar<P> {
  /** The picture, standing on the place; the scale has the card's bump in it. */
  gambar(pentas: P, kartu: KartuGiftLomba, letak: Readonly<LetakKartu>): void;
  /** Drawn over the pictures and under their captions. */
  bawahKeterangan?(pentas: P): void;
  judulDuel(pentas: P, maju: KartuGiftLomba, mundur: KartuGiftLomba): void;
  /** How the sparks of the duel's star fly, where not in every direction. */
  percik?: OpsiSemburLomba;
}

/** The room that a caption keeps beside its texts, and the lowest place of its middle on the screen. */
const TEPI_TEKS = 30;
const Y_KETERANGAN_MAKS = 1236;
const LETAK: LetakKartu = { x: 0, y: 0, sk: 1, tinggi: 0 };

const tulisanBesar = ingatTulisan<KartuGiftLomba>(({ rupa }, kartu, ket) => {
  const { nama, n, lain, akey, sisi, tunda } = kartu;
  const ekor = `${n > 1 ? ` ×${n}` : ''}${lain ? ` +${lain}` : ''} · ${rupa.info[akey].nama}`;
  const bawah = [`Tim ${rupa.teks.labelTim[sisi]}`, ket && meterKartu(kartu), tunda && TEKS_TUNDA];
  return {
    atas: muatNama(nama, 24, rupa.tata.labelSplash.w - TEPI_TEKS, '', ekor),
    bawah: bawah.filter(Boolean).join(' '),
  };
});

const percikDari = perPentas(() => ({ ketukan: -1 }));

function gambarBintangDuel(pentas: PentasLomba, arah?: OpsiSemburLomba) {
  const { ctx } = pentas.konteks;
  const { palet, tata } = pentas.rupa;
  const { now } = pentas.keadaan;
  const y = tata.yDuel * TINGGI;
  jalurBintangLomba(ctx, LEBAR / 2, y, 62 + 6 * Math.sin(20 * now), 3 * now, 8, 0.55);
  isiGarisLomba(ctx, palet.emas, 5);
  const percik = percikDari(pentas);
  if (percik.ketukan === Math.floor(10 * now)) return;
  percik.ketukan = Math.floor(10 * now);
  const w = [palet.emas, palet.putih];
  const bintang: OpsiSemburLomba = { j: 'bintang', depan: true, w, v0: 200, v1: 420, ay: 300, u0: 5, u1: 9, ...arah };
  tanpaJatahPartikelLomba(pentas, () => semburPartikelLomba(pentas, LEBAR / 2, y, 4, bintang));
}

function gambarKeteranganBesar(pentas: PentasLomba, kartu: KartuGiftLomba, y: number) {
  const alfa = jepitSatu(kartu.t / 0.25) * jepitSatu((kartu.dur - kartu.t) / 0.25);
  if (alfa <= 0.02) return;
  const { ctx } = pentas.konteks;
  const { palet, tata } = pentas.rupa;
  const { atas, bawah } = tulisanBesar(pentas, kartu);
  const { x, w } = tata.labelSplash;
  taruhLomba(ctx, x * LEBAR, y);
  ctx.globalAlpha = alfa;
  gambarPelatLomba(ctx, -w / 2, -34, w, 68, 16, palet.pelat, 5, warnaKartu(pentas, kartu, 'utama'));
  tulisTeksLomba(ctx, atas, 0, -12, 24, palet.putih, selebar(w - TEPI_TEKS, TEKS));
  tulisTeksLomba(ctx, bawah, 0, 16, 24, warnaKartu(pentas, kartu, 'terang'), selebar(w - TEPI_TEKS));
  ctx.restore();
}

/** Two captions take two rows. Where a team has one big card at a time, its next one fades in over the last. */
function gambarDuaKeterangan(pentas: PentasLomba, pertama: KartuGiftLomba | undefined, kedua: KartuGiftLomba) {
  const { tata, hud } = pentas.rupa;
  const { y, berdua } = tata.labelSplash;
  const duaBaris = pertama && (pertama.sisi !== kedua.sisi || !hud.satuKartuBesar);
  const bawah = Math.min(Y_KETERANGAN_MAKS - turunKartuLomba(pentas), (y + (duaBaris ? berdua[1] : 0)) * TINGGI);
  if (pertama) gambarKeteranganBesar(pentas, pertama, bawah - (duaBaris ? berdua[1] - berdua[0] : 0) * TINGGI);
  gambarKeteranganBesar(pentas, kedua, bawah);
}

/** The splashes of tiers 4 and 5, and the star of a duel. */
export function gambarSplashBesarLomba<P extends PentasLomba>(pentas: P, kait: KaitSplashBesar<P>) {
  for (const kartu of pentas.keadaan.splash) {
    if (kartu.jenis !== 'besar') continue;
    const letak = Object.assign(LETAK, posisiSplashBesarLomba(pentas, kartu));
    letak.sk *= 1 + 0.06 * kartu.pop;
    kait.gambar(pentas, kartu, letak);
  }
  const maju = terbaru(pentas, 'maju');
  const mundur = terbaru(pentas, 'mundur');
  if (maju?.duel && mundur?.duel) {
    gambarBintangDuel(pentas, kait.percik);
    kait.judulDuel(pentas, maju, mundur);
  }
  kait.bawahKeterangan?.(pentas);
  const [pertama, kedua] = kartuBerketerangan(pentas);
  if (kedua) gambarDuaKeterangan(pentas, pertama, kedua);
}
