// The pieces of the cards and panels.
import { type Ctx, taruhLomba } from '../../mesin/kanvas';
import {
  gambarBingkaiFotoLomba,
  gambarKilauLomba,
  gambarPotonganLomba,
  gambarSpriteLomba,
  kepingBingkaiLomba,
  sudutArahLomba,
  titikSpriteLomba,
} from '../../mesin/seni';
import { PALET_KUALIBELANGA } from '../palet';
import type { PoseUi, SeniKualibelanga } from '../tokoh/seni';
import {
  ATLAS_KUALIBELANGA,
  ambilSpriteLomba,
  gambarBagian,
  type IdBingkai,
  SKALA_LOGIS_LOMBA as LOGIS,
  spriteTermuat,
  warnaiSpriteLomba,
} from './aset';
import { SKALA_SENI_LOMBA } from './rig';

const PIALA = ATLAS_KUALIBELANGA['ui.piala'];
const CENTONG = ATLAS_KUALIBELANGA['ui.centong'];
const PITA = ATLAS_KUALIBELANGA['ui.medali-pita'];
const BUNTING = ATLAS_KUALIBELANGA['ui.bunting'];
/**
 * The turn that points the ladle's head straight up, where y runs downward and up is -90. A head
 * that lies at -60 from the pivot needs -30.
 */
const TEGAK_CENTONG = -90 - sudutArahLomba(CENTONG.pivot, CENTONG.titik.kepala);

/** The pieces that take a team's colour. */
export const UI_BERWARNA = {
  medali: { bingkai: 'ui.medali-pita', topeng: 'ui.medali-pita-topeng' },
  benderaTongkat: { bingkai: 'ui.bendera-tongkat', topeng: 'ui.bendera-tongkat-topeng' },
  lampion: { bingkai: 'ui.lampion', topeng: 'ui.lampion-topeng' },
} as const;

/**
 * Without these the whole set is null. The colour masks and the photo frame's parts are not among
 * them, so the set is built even when those are absent.
 */
const PERLU: readonly IdBingkai[] = [
  'ui.piala',
  'ui.centong',
  'ui.medali',
  'ui.bunting',
  'ui.kepala-kuali',
  'ui.kepala-belanga',
  ...Object.values(UI_BERWARNA).map(({ bingkai }) => bingkai),
];

function piala(ctx: Ctx, { x = 0, y = 0, skala = 1, t = 0 }: PoseUi) {
  const besar = LOGIS * SKALA_SENI_LOMBA.piala * skala;
  gambarBagian(ctx, 'ui.piala', x, y, besar);
  const kilau = titikSpriteLomba(PIALA, PIALA.titik.kilau, x, y, besar);
  // The glint swells between 6 and 14 times `skala`, at a point that scales along with the cup.
  gambarKilauLomba(ctx, kilau[0], kilau[1], (10 + 4 * Math.sin(10 * t)) * skala);
}

function centong(ctx: Ctx, { x = 0, y = 0, skala = 1, rot = 0 }: PoseUi) {
  const besar = LOGIS * SKALA_SENI_LOMBA.centong * skala;
  // The `restore` below pairs with this call, so nothing may return between them.
  taruhLomba(ctx, x, y, 1, rot);
  gambarBagian(ctx, 'ui.centong', 0, -26 * skala, besar, TEGAK_CENTONG, false, CENTONG.titik.kepala);
  ctx.restore();
}

/**
 * A caller that passes `putar` overrides the pose's own turn; left out, it is the pose's.
 */
function berwarna(ctx: Ctx, kunci: keyof typeof UI_BERWARNA, pose: PoseUi, putar = pose.putar) {
  const { x = 0, y = 0, skala = 1, warna = PALET_KUALIBELANGA.kuali } = pose;
  const { bingkai, topeng } = UI_BERWARNA[kunci];
  gambarSpriteLomba(ctx, warnaiSpriteLomba(bingkai, topeng, warna), x, y, LOGIS * skala, putar);
}

function medali(ctx: Ctx, pose: PoseUi) {
  const { x = 0, y = 0, skala = 1 } = pose;
  // The ribbon is kept at 0 because the hook below is worked out without a turn, and a tilted
  // ribbon would part from its medal.
  berwarna(ctx, 'medali', pose, 0);
  const kait = titikSpriteLomba(PITA, PITA.titik.medali, x, y, LOGIS * skala);
  gambarBagian(ctx, 'ui.medali', kait[0], kait[1] - 4 * skala, LOGIS * skala);
}

function bunting(ctx: Ctx, { x = 0, y = 0, w = 0, skala = 1 }: PoseUi) {
  const langkah = (BUNTING.titik.ikatKanan[0] - BUNTING.pivot[0]) * LOGIS * skala;
  // A step of 0 or less would keep the loop below from ever reaching its end.
  if (langkah <= 0) return;
  // A rest of 4 units or less gets no further piece. With steps of 100, a width of 204 takes two
  // pieces and 205 takes three, the last running past the width.
  for (let kiri = x; kiri < x + w - 4; kiri += langkah) gambarBagian(ctx, 'ui.bunting', kiri, y, LOGIS * skala);
}

/**
 * `x` and `y` are the middle of the head, and `tinggi` alone sets its size: a sprite 120 high is
 * drawn at 0.25 for the default 30. A pose without a team gets the pot's head.
 */
function kepala(ctx: Ctx, { x = 0, y = 0, tim, tinggi = 30 }: PoseUi) {
  const sprite = ambilSpriteLomba(tim === 'mundur' ? 'ui.kepala-belanga' : 'ui.kepala-kuali');
  if (!sprite) return;
  const skala = tinggi / sprite.h;
  gambarPotonganLomba(ctx, sprite, x - (sprite.w * skala) / 2, y - tinggi / 2, skala, sprite.w, sprite.h);
}

const GAMBAR: Partial<Record<PoseUi['kunci'], (ctx: Ctx, pose: PoseUi) => void>> = {
  piala,
  centong,
  medali,
  bunting,
  kepala,
  benderaTongkat: (ctx, pose) => berwarna(ctx, 'benderaTongkat', pose),
  lampion: (ctx, pose) => berwarna(ctx, 'lampion', pose),
};

export function buatSeniUi(): SeniKualibelanga<'ui'> | null {
  if (!spriteTermuat(PERLU)) return null;
  const keping = kepingBingkaiLomba(ambilSpriteLomba);

  function gambar(ctx: Ctx, pose: PoseUi): boolean {
    const { kunci, x = 0, y = 0, w = 0, h = 0, sudut = 54 } = pose;
    if (kunci === 'bingkai' && keping) {
      gambarBingkaiFotoLomba(ctx, keping, x, y, w, h, sudut);
      return true;
    }
    GAMBAR[kunci]?.(ctx, pose);
    // True means that the key has a drawing here, even if that drew nothing, as a bunting of width
    // 0 does. The photo frame without its parts ends here with false.
    return kunci in GAMBAR;
  }

  return { gambar };
}
