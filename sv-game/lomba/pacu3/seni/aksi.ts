/*
 * Builds art sets from loaded atlas pictures. Each builder returns null while its pictures are
 * missing, and otherwise an object with measures and a `gambar` that draws around the origin, so
 * the caller places the context first. Figures and stickers share `keluarga`, while a big picture
 * is one sprite cut to a box. A figure leaves the context's alpha changed, which `gambarSeniPacu3`
 * undoes with its save and restore.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
// The figures of the gift scenes, their stickers and the four big pictures.
import type { Ctx } from '../../mesin/kanvas';
import { gambarPotonganLomba } from '../../mesin/seni';
import { ATLAS_PACU3, ambilSpriteLomba, gambarBagian, idAtlasLomba, spriteTermuat } from './aset';
import type { KindSplash, Kotak, NamaSeniAksi, NamaSeniSplash, PoseBingkaiAksi, SeniPacu3 } from './daftar';
import { POTONG_SPLASH_PACU3, SKALA_LEMBAR_PACU3 as SKALA } from './tata';
import { namaBingkai, ukurBingkai } from './ukuran';

/** A family's frames by name, or null unless all are loaded. */
function keluarga(awalan: string, skala: number) {
  const ids = idAtlasLomba(awalan);
  // A prefix without frames counts as not loaded, so no empty set is built.
  if (ids.length === 0 || !spriteTermuat(ids)) return null;
  return new Map(ids.map((id) => [namaBingkai(id), { id, entri: ATLAS_PACU3[id], skala }]));
}

export function buatSeniAksi(awalan: string): SeniPacu3<NamaSeniAksi> | null {
  const semua = keluarga(awalan, SKALA.aksi);
  if (!semua) return null;
  return {
    ...ukurBingkai(semua),
    bingkai: [...semua.keys()],
    k: SKALA.aksi,
    gambar(ctx: Ctx, { bingkai, alpha = 1 }: PoseBingkaiAksi) {
      const satu = semua.get(bingkai);
      if (!satu) return false;
      // Multiplying keeps a fade that the caller has already set; assigning would lose it.
      ctx.globalAlpha *= jepitSatu(alpha);
      gambarBagian(ctx, satu.id, 0, 0, satu.skala);
      return true;
    },
  };
}

/** A sticker stands with its bottom middle on the origin. */
export function buatSeniStiker(): SeniPacu3<'stiker'> | null {
  const semua = keluarga('stiker.', SKALA.stiker);
  if (!semua) return null;
  const kotak = [...semua].map(([kind, { entri, skala }]): [string, Kotak] => [
    kind,
    [entri.w * skala, entri.h * skala],
  ]);
  return {
    kotak: Object.fromEntries(kotak),
    gambar(ctx: Ctx, { kunci }: { kunci: string }) {
      const satu = semua.get(kunci);
      // The explicit pivot, half the width and the full height in picture pixels, overrides the
      // frame's own.
      if (satu) gambarBagian(ctx, satu.id, 0, 0, satu.skala, 0, false, [satu.entri.w / 2, satu.entri.h]);
      return satu !== undefined;
    },
  };
}

/** What is shown of a big picture stands with its bottom middle on the origin. */
export function buatSeniSplash(kind: KindSplash): SeniPacu3<NamaSeniSplash> | null {
  const [sprite] = idAtlasLomba(`splash.${kind}`).map(ambilSpriteLomba);
  if (!sprite) return null;
  const { kotakIsi, ...potong } = POTONG_SPLASH_PACU3[kind];
  const [kiri, atas, kanan, bawah] = kotakIsi;
  const [w, h] = [kanan - kiri, bawah - atas];
  const skala = SKALA.splash;
  // Turns picture pixels into stage units from the bottom middle of the cut, so points above the
  // base have a negative y. With a cut of [0, 100, 400, 500], the point (300, 200) becomes (100,
  // -300) times the scale.
  const dariDasar = ([x, y]: readonly number[]) => [(x - kiri - w / 2) * skala, (y - bawah) * skala] as const;
  const wajah = Array.isArray(sprite.titik.wajah) ? dariDasar(sprite.titik.wajah) : null;
  // `wajahRel` counts from the top: in that same cut a face at y 200 gives 1 - 300 / 400 = 0.25.
  // Without a face it is 0, so test `wajah` to tell that from a face at the top edge.
  return {
    ...potong,
    kotak: [w * skala, h * skala],
    pivot: dariDasar(sprite.pivot),
    wajah,
    wajahRel: wajah ? 1 + wajah[1] / (h * skala) : 0,
    gambar: (ctx: Ctx) => gambarPotonganLomba(ctx, sprite, (-w * skala) / 2, -h * skala, skala, w, h, kiri, atas),
  };
}
