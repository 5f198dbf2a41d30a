// The pieces of the cards and panels.
import { type Ctx, gambarPelatLomba, isiGarisLomba, jalurBintangLomba } from '../../mesin/kanvas';
import { gambarBingkaiFotoLomba, gambarSpriteLomba, kepingBingkaiLomba, titikSpriteLomba } from '../../mesin/seni';
import { PALET_PACU3 } from '../palet';
import { gambarTaliGendangPacu3, JARI_GENDANG_PACU3 } from '../tokoh/ikon';
import { ATLAS_PACU3, ambilSpriteLomba, gambarBagian, idAtlasLomba, spriteTermuat, warnaiSpriteLomba } from './aset';
import type { PoseUi, SeniPacu3 } from './daftar';
import { SKALA_LEMBAR_PACU3 } from './tata';

/**
 * Stage units for a pixel of the sheet; pieces sized by a fixed height or width work out their own
 * scale instead.
 */
const SKALA = SKALA_LEMBAR_PACU3.ui;
const { 'ui.gendang': GENDANG, 'ui.piala': PIALA, 'ui.pita-medali': PITA, 'ui.bunting': BUNTING } = ATLAS_PACU3;
const MEDALI = ['ui.medali-emas', 'ui.medali-perak', 'ui.medali-perunggu'] as const;
const KEPALA = { maju: 'ui.kepala-kawan', mundur: 'ui.kepala-lawan', kancil: 'ui.kepala-kancil' } as const;

// The pieces that take a team's colour.
export const spritePitaMedali = (warna: string) => warnaiSpriteLomba('ui.pita-medali', 'ui.pita-medali-topeng', warna);
export const spritePanji = (warna: string) => warnaiSpriteLomba('ui.panji', 'ui.panji-topeng', warna);

/** The picture is the drum from above; laid back on a drawn body, it is seen from the front. */
function gendang(ctx: Ctx, { x = 0, y = 0, r = JARI_GENDANG_PACU3, tekan = 0 }: PoseUi) {
  // The stretch from the pivot to the skin's edge becomes `r`, so the drawn body below, sized from
  // the whole picture, fits at any radius.
  const skala = r / (GENDANG.titik.tepiKulit[0] - GENDANG.pivot[0]);
  const sisi = (GENDANG.w / 2) * skala;
  ctx.translate(x, y + 3 * tekan);
  gambarPelatLomba(ctx, -0.86 * sisi, -0.1 * r, 1.72 * sisi, 0.95 * r, 0.3 * r, '#8A5A2B', 3);
  gambarTaliGendangPacu3(ctx, 11, 0.8 * sisi, 0.12 * r, 0.78 * r);
  // Squashes the picture to 62% of its height. It comes after the body and lacing, which must keep
  // their proportions. The transform is not undone here, so the caller has to restore it.
  ctx.transform(1, 0, 0, 0.62, 0, -0.1 * r);
  gambarBagian(ctx, 'ui.gendang', 0, 0, skala);
}

function piala(ctx: Ctx, { x = 0, y = 0, skala = 1, t = 0 }: PoseUi) {
  // Makes the trophy 150 units tall at scale 1, whatever the size of its frame.
  const besar = (150 * skala) / PIALA.h;
  gambarBagian(ctx, 'ui.piala', x, y, besar);
  const kilau = titikSpriteLomba(PIALA, PIALA.titik.kilau, x, y, besar);
  jalurBintangLomba(ctx, kilau[0], kilau[1], (8 + 3 * Math.sin(6 * t)) * skala, 0.6 * t, 4, 0.3);
  isiGarisLomba(ctx, PALET_PACU3.putih, 0);
}

function medali(ctx: Ctx, { x = 0, y = 0, skala = 1, warna = PALET_PACU3.maju, peringkat = 1 }: PoseUi) {
  const besar = 1.4 * SKALA * skala;
  gambarSpriteLomba(ctx, spritePitaMedali(warna), x, y, besar);
  const kait = titikSpriteLomba(PITA, PITA.titik.medali, x, y, besar);
  // Ranks 1 to 3 pick gold, silver and bronze; a rank outside them, such as 0 or 4, falls back to
  // gold.
  gambarBagian(ctx, MEDALI[peringkat - 1] ?? MEDALI[0], kait[0], kait[1] - 6 * skala, besar);
}

/** Whole swags only, stretched so that they fill the width. */
function bunting(ctx: Ctx, { x = 0, y = 0, w = 300, skala = 1 }: PoseUi) {
  const besar = 0.36 * skala;
  const langkah = (BUNTING.titik.ikatKanan[0] - BUNTING.pivot[0]) * besar;
  // A step of zero would make the count below infinite, and the loop would not end.
  if (langkah <= 0) return;
  // With a width of 300 and a step of 80, 3.75 rounds to 4 swags, which are then squeezed by 300 /
  // 320. At least one is drawn however narrow the width.
  const jumlah = Math.max(1, Math.round(w / langkah));
  ctx.transform(w / (jumlah * langkah), 0, 0, 1, x, y);
  for (let i = 0; i < jumlah; i++) gambarBagian(ctx, 'ui.bunting', i * langkah, 0, besar);
}

/**
 * The photo frame is left out because it needs the pieces that `buatSeniUi` collects.
 */
const GAMBAR: Record<Exclude<PoseUi['kunci'], 'bingkai'>, (ctx: Ctx, pose: PoseUi) => void> = {
  gendang,
  piala,
  medali,
  bunting,
  panji: (ctx, { x = 0, y = 0, skala = 1, warna = PALET_PACU3.maju, putar }) =>
    gambarSpriteLomba(ctx, spritePanji(warna), x, y, SKALA * skala, putar),
  kepala: (ctx, { x = 0, y = 0, tim = 'maju', tinggi = 30 }) =>
    gambarBagian(ctx, KEPALA[tim], x, y, tinggi / ATLAS_PACU3[KEPALA[tim]].h),
  kompang: (ctx, { x = 0, y = 0, skala = 1 }) =>
    gambarBagian(ctx, 'ui.kompang', x, y, (32.2 * skala) / ATLAS_PACU3['ui.kompang'].w),
};

export function buatSeniUi(): SeniPacu3<'ui'> | null {
  // The photo frame's pieces may be absent without costing the set its other pictures; `gambar`
  // then answers false for 'bingkai' alone.
  if (!spriteTermuat(idAtlasLomba('ui.').filter((id) => !id.startsWith('ui.bingkai')))) return null;
  const keping = kepingBingkaiLomba(ambilSpriteLomba);
  return {
    gambar(ctx: Ctx, pose: PoseUi) {
      const { kunci, x = 0, y = 0, w = 0, h = 0, sudut = 52 } = pose;
      if (kunci !== 'bingkai') GAMBAR[kunci](ctx, pose);
      else if (keping) gambarBingkaiFotoLomba(ctx, keping, x, y, w, h, sudut);
      return kunci !== 'bingkai' || keping !== null;
    },
  };
}
