import type { KindLomba } from '../../../shared/lomba';
import type { Tim } from '../../../shared/tim';
import { spandukTampil } from '../../mesin/hud/spanduk';
import { ingat, KANAN, KIRI, selebar } from '../../mesin/hud/teks';
import { tulisTeksLomba } from '../../mesin/kanvas';
import { dengarGiftKartuLomba as dengarGift } from '../../mesin/kartu/antrean';
import { gambarSplashBesarLomba, type KaitSplashBesar } from '../../mesin/kartu/besar';
import { dasarKolomMini, gambarDaftarKartuLomba, type HitunganTim } from '../../mesin/kartu/mini';
import { gambarSplashSampingLomba } from '../../mesin/kartu/samping';
import type { KartuGiftLomba, PentasLomba } from '../../mesin/pentas';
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
const Y_HITUNGAN_MAJU = 330;
const Y_LIKE_MAJU = 600;
/** Of team mundur's two counts together. */
const TINGGI_HITUNGAN = 90;

const teksDuel = ingat((judul: string) => `VS · ${judul}`);

const SPLASH_BESAR: KaitSplashBesar<PentasPacu3> = {
  gambar: gambarSplashKartuPacu3,
  bawahKeterangan: (pentas) => gambarSplashSampingLomba(pentas, stikerAksiLomba, titikDiamKartuPacu3),
  judulDuel({ konteks: { ctx }, rupa }, maju, mundur) {
    const judul = PASANGAN_DUEL_PACU3[maju.akey]?.[mundur.akey] ?? rupa.hud.teks.duel;
    tulisTeksLomba(ctx, teksDuel(judul), 14, Y_JUDUL_DUEL, 30, rupa.palet.emasTerang, selebar(316, KIRI));
  },
  percik: { sudut: -Math.PI / 2, sebar: 1.1, umur0: 0.5, umur1: 0.8 },
};

/** Team maju's counts share a line above its column. A banner leaves room there for one: the likes go below. */
function gambarHitunganMaju(pentas: PentasLomba, { spam, like, alfaLike }: HitunganTim) {
  const { ctx } = pentas.konteks;
  const { terang, utama } = pentas.rupa.warnaTim.maju;
  const { x } = KOLOM_KARTU_MINI_PACU3.maju;
  const sempit = spandukTampil(pentas) !== null;
  const lebar = spam
    ? tulisTeksLomba(ctx, spam, x, Y_HITUNGAN_MAJU, 34, terang, selebar(sempit ? 146 : 200, KIRI)) + 18
    : 0;
  const turun = sempit && lebar > 0;
  ctx.globalAlpha = alfaLike;
  tulisTeksLomba(
    ctx,
    like,
    turun ? x : x + lebar,
    turun ? Y_LIKE_MAJU : Y_HITUNGAN_MAJU,
    26,
    utama,
    selebar(146, KIRI),
  );
  ctx.globalAlpha = 1;
}

const kartuSampingMundur = ({ jenis, sisi }: KartuGiftLomba) => jenis === 'samping' && sisi === 'mundur';

/** Team mundur's stand under each other below its column, or beside it when a side card or the top room takes that place. */
function gambarHitunganMundur(pentas: PentasLomba, { spam, like, alfaLike }: HitunganTim) {
  const { ctx } = pentas.konteks;
  const { terang, utama } = pentas.rupa.warnaTim.mundur;
  const dasar = dasarKolomMini(pentas, 'mundur');
  const { atas, splash } = pentas.keadaan;
  const muat = dasar + atas + TINGGI_HITUNGAN <= TINGGI_PANGGUNG_LOMBA && !splash.some(kartuSampingMundur);
  const x = muat ? 712 : KOLOM_KARTU_MINI_PACU3.mundur.x - 10;
  const y = muat ? dasar + 30 : KOLOM_KARTU_MINI_PACU3.mundur.y0 + 24;
  tulisTeksLomba(ctx, spam, x, y, 34, terang, selebar(150, KANAN));
  ctx.globalAlpha = alfaLike;
  tulisTeksLomba(ctx, like, x, y + 42, 26, utama, selebar(150, KANAN));
  ctx.globalAlpha = 1;
}

const gambarHitungan = (pentas: PentasLomba, sisi: Tim, hitungan: HitunganTim) =>
  (sisi === 'maju' ? gambarHitunganMaju : gambarHitunganMundur)(pentas, hitungan);

/** Gifts become cards; a like throws a heart, and the giver of a greater gift takes a seat in his team's boat. */
export function dengarGiftKartuLomba(pentas: PentasPacu3) {
  dengarGift(pentas, {
    saatLike: (gift) => lemparHatiLikePacu3(pentas, gift),
    saatPemberi: (nama, sisi) => dudukkanPendayungPacu3(pentas, nama, sisi),
  });
}

export function gambarKartuGiftPacu3(pentas: PentasPacu3) {
  gambarSplashBesarLomba(pentas, SPLASH_BESAR);
  gambarDaftarKartuLomba(pentas, stikerAksiLomba, gambarHitungan);
}
