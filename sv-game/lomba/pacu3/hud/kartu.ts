import type { KindLomba } from '../../../shared/lomba';
import type { Tim } from '../../../shared/tim';
import { ingat, KANAN, KIRI, selebar } from '../../mesin/hud/teks';
import { tulisTeksLomba } from '../../mesin/kanvas';
import { dengarGiftKartuLomba as dengarGift } from '../../mesin/kartu/antrean';
import { gambarSplashBesarLomba, type KaitSplashBesar } from '../../mesin/kartu/besar';
import { dasarKolomMini, gambarDaftarKartuLomba, type HitunganTim } from '../../mesin/kartu/mini';
import { gambarSplashSampingLomba } from '../../mesin/kartu/samping';
import type { PentasLomba } from '../../mesin/pentas';
import { TINGGI_PANGGUNG_LOMBA } from '../../mesin/tetapan';
import { gambarSplashKartuPacu3, lemparHatiLikePacu3, stikerAksiLomba } from '../aksi';
import { dudukkanPendayungPacu3 } from '../jalur';
import type { PentasPacu3 } from '../pentas';
import { GARIS_SPLASH_PACU3, KOLOM_KARTU_MINI_PACU3 } from '../tetapan';
import { titikDiamKartuPacu3 } from './wilayah-host';

// The engine's gift cards with the river's pictures and places.

/** The titles of a duel, by the kinds of team maju and team mundur. */
const PASANGAN_DUEL_PACU3: Partial<Record<KindLomba, Partial<Record<KindLomba, string>>>> = {
  maju4: { mundur5: 'DUA RAJA SUMATRA!' },
  maju5: { mundur4: 'BONO × BARISAN BUAYA!', mundur5: 'BONO × SI BELANG!' },
};
const Y_JUDUL_DUEL = GARIS_SPLASH_PACU3 * TINGGI_PANGGUNG_LOMBA + 36;

const teksDuel = ingat((judul: string) => `VS · ${judul}`);

const SPLASH_BESAR: KaitSplashBesar<PentasPacu3> = {
  gambar: gambarSplashKartuPacu3,
  judulDuel({ konteks: { ctx }, rupa }, maju, mundur) {
    const judul = PASANGAN_DUEL_PACU3[maju.akey]?.[mundur.akey] ?? rupa.hud.teks.duel;
    tulisTeksLomba(ctx, teksDuel(judul), 14, Y_JUDUL_DUEL, 30, rupa.palet.emasTerang, selebar(316, KIRI));
  },
  percik: { sudut: -Math.PI / 2, sebar: 1.1, umur0: 0.5, umur1: 0.8 },
};

/** Team maju's counts share a line above its column; team mundur's stand under each other below its own. */
function gambarHitungan(pentas: PentasLomba, sisi: Tim, { spam, like, alfaLike }: HitunganTim) {
  const { ctx } = pentas.konteks;
  const { terang, utama } = pentas.rupa.warnaTim[sisi];
  const maju = sisi === 'maju';
  const rata = maju ? KIRI : KANAN;
  const x = maju ? 8 : 712;
  const y = maju ? KOLOM_KARTU_MINI_PACU3.maju.y0 - 24 : dasarKolomMini(pentas, sisi) + 30;
  const lebarSpam = spam ? tulisTeksLomba(ctx, spam, x, y, 34, terang, selebar(maju ? 200 : 150, rata)) + 18 : 0;
  ctx.globalAlpha = alfaLike;
  tulisTeksLomba(ctx, like, maju ? x + lebarSpam : x, maju ? y : y + 42, 26, utama, selebar(150, rata));
  ctx.globalAlpha = 1;
}

/** Gifts become cards; a like throws a heart, and the giver of a greater gift takes a seat in his team's boat. */
export function dengarGiftKartuLomba(pentas: PentasPacu3) {
  dengarGift(pentas, {
    saatLike: (gift) => lemparHatiLikePacu3(pentas, gift),
    saatPemberi: (nama, sisi) => dudukkanPendayungPacu3(pentas, nama, sisi),
  });
}

export function gambarKartuGiftPacu3(pentas: PentasPacu3) {
  gambarSplashBesarLomba(pentas, SPLASH_BESAR);
  gambarSplashSampingLomba(pentas, stikerAksiLomba, titikDiamKartuPacu3);
  gambarDaftarKartuLomba(pentas, stikerAksiLomba, gambarHitungan);
}
