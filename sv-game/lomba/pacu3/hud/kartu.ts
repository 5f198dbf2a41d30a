import type { KindLomba } from '../../../shared/lomba';
import { ingat, KANAN, KIRI, selebar } from '../../mesin/hud/teks';
import { tulisTeksLomba, ukurTeksLomba } from '../../mesin/kanvas';
import { dengarGiftKartuLomba as dengarGift } from '../../mesin/kartu/antrean';
import { gambarSplashBesarLomba, type KaitSplashBesar } from '../../mesin/kartu/besar';
import { hadir } from '../../mesin/kartu/gerak';
import { dasarKolomMini, gambarDaftarKartuLomba, type HitunganTim } from '../../mesin/kartu/mini';
import { gambarSplashSampingLomba } from '../../mesin/kartu/samping';
import type { PentasLomba } from '../../mesin/pentas';
import { TINGGI_PANGGUNG_LOMBA } from '../../mesin/tetapan';
import { gambarSplashKartuPacu3, lemparHatiLikePacu3, stikerAksiLomba } from '../aksi';
import { dudukkanPendayungPacu3 } from '../jalur';
import type { PentasPacu3 } from '../pentas';
import { GARIS_SPLASH_PACU3, KOLOM_KARTU_MINI_PACU3 } from '../tetapan';
import { kakiStikerSampingPacu3 } from './wilayah-host';

// The engine's gift cards with the river's pictures and places.

/** The titles of a duel, by the kinds of team maju and team mundur. */
const PASANGAN_DUEL_PACU3: Partial<Record<KindLomba, Partial<Record<KindLomba, string>>>> = {
  maju4: { mundur5: 'DUA RAJA SUMATRA!' },
  maju5: { mundur4: 'BONO × BARISAN BUAYA!', mundur5: 'BONO × SI BELANG!' },
};
/** Above team maju's captions and beside the drum's strip. */
const JUDUL_DUEL = { x: 14, y: GARIS_SPLASH_PACU3 * TINGGI_PANGGUNG_LOMBA, w: 424 };
const { maju: KOLOM_MAJU, mundur: KOLOM_MUNDUR, w: LEBAR_KOLOM } = KOLOM_KARTU_MINI_PACU3;
/** Team maju's counts stand side by side over its column, and end where the banners begin. */
const HITUNGAN_MAJU = { y: KOLOM_MAJU.y0 - 24, w: 150, jarak: 18 };
/** Team mundur's stand below its column, and below the first and the second caption there; no lower than `maks`. */
const HITUNGAN_MUNDUR = { turun: 30, keterangan: [46, 106], like: 42, maks: 1258 } as const;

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

function gambarHitunganMaju({ konteks: { ctx }, rupa }: PentasLomba, { spam, like, alfaLike }: HitunganTim) {
  const { terang, utama } = rupa.warnaTim.maju;
  const { y, w, jarak } = HITUNGAN_MAJU;
  tulisTeksLomba(ctx, spam, KOLOM_MAJU.x, y, 34, terang, selebar(w, KIRI));
  const x = KOLOM_MAJU.x + (spam ? Math.min(w, ukurTeksLomba(spam, 34)) + jarak : 0);
  ctx.globalAlpha = alfaLike;
  tulisTeksLomba(ctx, like, x, y, 26, utama, selebar(LEBAR_KOLOM, KIRI));
  ctx.globalAlpha = 1;
}

function gambarHitunganMundur(pentas: PentasLomba, { spam, like, alfaLike }: HitunganTim) {
  const { atas, splash } = pentas.keadaan;
  const { ctx } = pentas.konteks;
  const { terang, utama } = pentas.rupa.warnaTim.mundur;
  const { turun, keterangan, maks } = HITUNGAN_MUNDUR;
  const dasar = dasarKolomMini(pentas, 'mundur');
  let geser = 0;
  for (const kartu of splash) {
    if (kartu.jenis === 'samping' && kartu.sisi === 'mundur') {
      geser = Math.max(geser, hadir(kartu) * keterangan[kartu.slot === 1 ? 1 : 0]);
    }
  }
  const bawah = dasar + turun + geser;
  // Where the room above the HUD leaves them no place there, they stand beside the top of the column.
  const muat = bawah + atas < maks;
  const x = KOLOM_MUNDUR.x + (muat ? LEBAR_KOLOM : 0);
  const y = muat ? bawah : KOLOM_MUNDUR.y0 - 20;
  const rata = selebar(LEBAR_KOLOM, KANAN);
  tulisTeksLomba(ctx, spam, x, y, 34, terang, rata);
  ctx.globalAlpha = alfaLike;
  tulisTeksLomba(ctx, like, x, Math.min(y + HITUNGAN_MUNDUR.like, maks - atas), 26, utama, rata);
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
  gambarDaftarKartuLomba(pentas, stikerAksiLomba, (_, sisi, hitungan) =>
    (sisi === 'maju' ? gambarHitunganMaju : gambarHitunganMundur)(pentas, hitungan),
  );
}
