import type { KindLomba } from '../../../shared/lomba';
import type { Tim } from '../../../shared/tim';
import { ingat, KANAN, KIRI, selebar } from '../../mesin/hud/teks';
import { tulisTeksLomba } from '../../mesin/kanvas';
import { dengarGiftKartuLomba as dengarGift } from '../../mesin/kartu/antrean';
import { gambarSplashBesarLomba, type KaitSplashBesar } from '../../mesin/kartu/besar';
import { gambarDaftarKartuLomba, type HitunganTim } from '../../mesin/kartu/mini';
import { gambarSplashSampingLomba, TINGGI_KETERANGAN_SAMPING } from '../../mesin/kartu/samping';
import type { PentasLomba } from '../../mesin/pentas';
import { TINGGI_PANGGUNG_LOMBA } from '../../mesin/tetapan';
import { gambarSplashKartuPacu3, lemparHatiLikePacu3, stikerAksiLomba } from '../aksi';
import { dudukkanPendayungPacu3 } from '../jalur';
import type { PentasPacu3 } from '../pentas';
import { GARIS_SPLASH_PACU3, KARTU_SEDANG_PACU3, KOLOM_KARTU_MINI_PACU3 } from '../tetapan';
import { kakiStikerSampingPacu3 } from './wilayah-host';

// The engine's gift cards with the river's pictures and places.

/** The titles of a duel, by the kinds of team maju and team mundur. */
const PASANGAN_DUEL_PACU3: Partial<Record<KindLomba, Partial<Record<KindLomba, string>>>> = {
  maju4: { mundur5: 'DUA RAJA SUMATRA!' },
  maju5: { mundur4: 'BONO × BARISAN BUAYA!', mundur5: 'BONO × SI BELANG!' },
};
/** Between team maju's captions and the drum's strip. */
const JUDUL_DUEL = { x: 176, y: GARIS_SPLASH_PACU3 * TINGGI_PANGGUNG_LOMBA + 56, w: 300 };
/** Each team's counts stand under its lowest cards. */
const Y_HITUNGAN = {
  maju: KOLOM_KARTU_MINI_PACU3.maju.y1 + 24,
  mundur: KARTU_SEDANG_PACU3.mundur.yKeterangan + TINGGI_KETERANGAN_SAMPING + 20,
};
const Y_HITUNGAN_MAKS = 1226;

const teksDuel = ingat((judul: string) => `VS · ${judul}`);

const SPLASH_BESAR: KaitSplashBesar<PentasPacu3> = {
  gambar: gambarSplashKartuPacu3,
  bawahKeterangan: (pentas) => gambarSplashSampingLomba(pentas, stikerAksiLomba, kakiStikerSampingPacu3),
  judulDuel({ konteks: { ctx }, rupa }, maju, mundur) {
    const judul = PASANGAN_DUEL_PACU3[maju.akey]?.[mundur.akey] ?? rupa.hud.teks.duel;
    tulisTeksLomba(
      ctx,
      teksDuel(judul),
      JUDUL_DUEL.x,
      JUDUL_DUEL.y,
      30,
      rupa.palet.emasTerang,
      selebar(JUDUL_DUEL.w, KIRI),
    );
  },
  percik: { sudut: -Math.PI / 2, sebar: 1.1, umur0: 0.5, umur1: 0.8 },
};

function gambarHitungan(pentas: PentasLomba, sisi: Tim, { spam, like, alfaLike }: HitunganTim) {
  const { ctx } = pentas.konteks;
  const { terang, utama } = pentas.rupa.warnaTim[sisi];
  const { w, [sisi]: kolom } = KOLOM_KARTU_MINI_PACU3;
  const maju = sisi === 'maju';
  // Where the room above the HUD leaves them no place there, they stand beside the top of the column.
  const muat = Y_HITUNGAN[sisi] + pentas.keadaan.atas <= Y_HITUNGAN_MAKS;
  const x = muat === maju ? kolom.x : kolom.x + w;
  const y = muat ? Y_HITUNGAN[sisi] : kolom.y0 - 20;
  const rata = selebar(w, maju ? KIRI : KANAN);
  tulisTeksLomba(ctx, spam, x, y, 34, terang, rata);
  ctx.globalAlpha = alfaLike;
  tulisTeksLomba(ctx, like, x, y + 34, 26, utama, rata);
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
  gambarDaftarKartuLomba(pentas, stikerAksiLomba, gambarHitungan);
}
