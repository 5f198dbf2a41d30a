/*
 * Chooses the picture behind a kind's sticker and gives that choice, with the art's version, to
 * buatStikerLomba. adeganStiker tries the loaded splash art first, then the kind's entry in the
 * `stiker` art, and last an emoji badge, so a kind has something to show before its art is there.
 * The splash code asks seniSplashPacu3 for the same art to learn its box, face and cut edges.
 */
import { tabelKunci } from '../../../shared/bersih/saring';
import { adalahKindLomba } from '../../../shared/lomba';
import { type Ctx, gambarElipsLomba, gradienLinearLomba, isiGarisLomba, jalurBintangLomba } from '../../mesin/kanvas';
import { type AdeganStiker, buatStikerLomba } from '../../mesin/kanvas/stiker';
import { PALET_PACU3, WARNA_TIM_PACU3 } from '../palet';
import { INFO_AKSI_PACU3 } from '../rupa';
import { gambarSeniPacu3, type KindSplash, seniTerpasangPacu3, versiSeniPacu3 } from '../seni/daftar';

// What each action's sticker shows. The four "besar" kinds are the big splashes.

const KIND_BESAR = tabelKunci<KindSplash | undefined>({
  besarMaju4: 'maju4',
  besarMaju5: 'maju5',
  besarMundur4: 'mundur4',
  besarMundur5: 'mundur5',
});

const SPLASH_AKSI_PACU3 = tabelKunci<`splash-${KindSplash}` | undefined>({
  maju4: 'splash-maju4',
  maju5: 'splash-maju5',
  mundur4: 'splash-mundur4',
  mundur5: 'splash-mundur5',
});

/**
 * `besarMaju4` goes through `maju4` to `splash-maju4`, and plain `maju4` ends at the same name. A
 * kind in neither table, such as `maju1`, gives undefined.
 */
const namaSplash = (kind: string) => SPLASH_AKSI_PACU3[KIND_BESAR[kind] ?? kind];

/** The big picture of a kind of tier 4 or 5, when it is loaded. */
export function seniSplashPacu3(kind: string) {
  const nama = namaSplash(kind);
  return nama ? seniTerpasangPacu3[nama] : null;
}

export function tulisEmoji(ctx: Ctx, emoji: string, x: number, y: number, px: number) {
  ctx.font = `${Math.round(px)}px "Segoe UI Emoji","Noto Color Emoji","Apple Color Emoji",sans-serif`;
  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
  ctx.fillStyle = PALET_PACU3.putih;
  ctx.fillText(emoji, x, y);
}

/** Stands in for a missing picture: the action's emoji on a disc of its team. */
function lencanaAksiPacu3(kind: string): AdeganStiker {
  const besar = KIND_BESAR[kind];
  // An unknown kind borrows the entry of `maju1`, so the destructuring has something to read.
  const { sisi, glyph, aksen } = INFO_AKSI_PACU3[besar ?? (adalahKindLomba(kind) ? kind : 'maju1')];
  const { terang, utama } = WARNA_TIM_PACU3[sisi];
  const r = besar ? 120 : 64;
  return {
    kotak: besar ? [270, 270] : [150, 150],
    gambar(ctx) {
      // The origin is the middle of the foot, so the centre is raised by r + 6: 70 for a small
      // badge and 126 for a large one, whose star of 1.05 * 120 = 126 then just reaches the foot.
      ctx.translate(0, -r - 6);
      if (besar) {
        jalurBintangLomba(ctx, 0, 0, 1.05 * r, 0.2, 12, 0.78);
        isiGarisLomba(ctx, terang, 6);
      }
      gambarElipsLomba(ctx, 0, 0, 0.82 * r, 0.82 * r, gradienLinearLomba(ctx, 0, -r, 0, r, [terang, utama]), 6);
      tulisEmoji(ctx, glyph || '★', 0, 0.06 * r, 0.95 * r);
      if (aksen) tulisEmoji(ctx, aksen, (sisi === 'maju' ? 0.62 : -0.62) * r, -0.55 * r, 0.45 * r);
    },
  };
}

function adeganStiker(kind: string): AdeganStiker {
  const nama = namaSplash(kind);
  const splash = seniSplashPacu3(kind);
  // The name alone is not enough: it exists for the big kinds even while their art is not loaded.
  if (nama && splash) return { kotak: splash.kotak, jadi: true, gambar: (ctx) => gambarSeniPacu3(nama, ctx, {}) };
  const kotak = seniTerpasangPacu3.stiker?.kotak[kind];
  return kotak ? { kotak, gambar: (ctx) => gambarSeniPacu3('stiker', ctx, { kunci: kind }) } : lencanaAksiPacu3(kind);
}

export const { ambil: stikerAksiLomba, memori: memoriStikerLomba } = buatStikerLomba(adeganStiker, versiSeniPacu3);
