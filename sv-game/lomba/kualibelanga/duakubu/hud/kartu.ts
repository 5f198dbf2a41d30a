// Gift cards with their hold chips, and the splash.
import { DUR_KARTU_GIFT } from '../../../../runtime/kanvas/dua-kubu';
import { jepitSatu } from '../../../../runtime/kanvas/easing';
import { hafalkan } from '../../../../runtime/kanvas/hafalan';
import { bulatkan } from '../../../../shared/bersih/saring';
import { DAFTAR_TIM } from '../../../../shared/tim';
import type { PeristiwaGift } from '../../../dua-kubu/inti';
import type { KartuDuaKubu, SutradaraDuaKubu } from '../../../dua-kubu/sutradara';
import { tulisPasDuaKubu } from '../../../dua-kubu/teks';
import { type Ctx, gambarPelatLomba, type OpsiTeksLomba, taruhLomba, ukurTeksLomba } from '../../../mesin/kanvas';
import { PALET_KUALIBELANGA as PALET } from '../../palet';
import { gambarPanelModelDuaKubu, stikerTingkatDuaKubu } from '../benda/tingkat';
import type { KonteksDuaKubuKualibelanga as Konteks } from '../konteks';
import { gambarKartuSplash, gambarSplashSinemaKualibelanga } from '../sinema/gambar';
import { TATA_HUD_DUAKUBU_KUALIBELANGA as TATA } from '../tetapan';

const CHIP: OpsiTeksLomba = { huruf: 'teks', tebal: 3, bayang: false };
/**
 * One decimal with a comma: 2.46 becomes TAHAN 2,5 dtk.
 */
const teksTahan = hafalkan((detik: number) => `TAHAN ${String(bulatkan(detik, 1)).replace('.', ',')} dtk`, 50);

/** A board may give a hold to a tier that has no splash to say so. */
export function tandaiKartuTahan(A: SutradaraDuaKubu, { tim, nama, tingkat, tahan, gratis, splash }: PeristiwaGift) {
  // Written as a negation so that a missing hold or NaN is turned away as well as 0.
  if (!(tahan > 0) || gratis || splash) return;
  // The giver's newest card of this tier is looked for first, and failing that the team's newest
  // card, whoever gave it. The check of the tier on the next line then keeps the hold off a card
  // of another tier.
  const kartu = A.kartu[tim].findLast((satu) => satu.nama === nama && satu.tingkat === tingkat) ?? A.kartu[tim].at(-1);
  // The longest hold stays: after 2 s, a gift with 1.5 s leaves the chip at 2.
  if (kartu?.tingkat === tingkat) kartu.tahanDtk = Math.max(kartu.tahanDtk ?? 0, tahan);
}

function gambarChipTahan(ctx: Ctx, { tim, tahanDtk }: KartuDuaKubu, x: number, y: number, umur: number) {
  if (!tahanDtk || umur < 0 || umur > DUR_KARTU_GIFT) return;
  const teks = teksTahan(tahanDtk);
  const w = ukurTeksLomba(teks, 14, 'teks') + 20;
  // Slides in with its card within a quarter second, maju from the left and mundur from the right.
  // At 0.125 s it is still 131.2 px away from its place.
  taruhLomba(ctx, x + 14 + (tim === 'maju' ? -262.4 : 262.4) * (1 - jepitSatu(umur / 0.25)), y + 56);
  // Fades over the last 0.4 s of the card's life.
  ctx.globalAlpha *= jepitSatu((DUR_KARTU_GIFT - umur) / 0.4);
  gambarPelatLomba(ctx, 0, 0, w, 20, 10, 'rgba(20,12,24,.94)', 2, PALET.emasTerang);
  tulisPasDuaKubu(ctx, teks, w / 2, 10, 14, PALET.emasTerang, CHIP);
  ctx.restore();
}

/** Cards that do not age are not shown: they get their time after the splash or the break. */
export function gambarKartuGift({ ctx, A, T }: Konteks) {
  if (A.bekuKartu) return;
  const { x, y, jarak, skala, maks } = TATA.kartu;
  for (const tim of DAFTAR_TIM) {
    const daftar = A.kartu[tim];
    // Only the newest maks cards are shown: with five cards and room for three it starts at index
    // 2, which takes the top place.
    const pertama = Math.max(0, daftar.length - maks);
    // From the bottom, since a chip hangs over the card below it.
    for (let i = daftar.length - 1; i >= pertama; i--) {
      const kartu = daftar[i];
      const atas = y + jarak * (i - pertama);
      // Looked up once and kept on the card. Only undefined asks for it, so a null result is not
      // looked up again in each frame.
      if (kartu.stiker === undefined) kartu.stiker = stikerTingkatDuaKubu(kartu.tingkat, tim);
      taruhLomba(ctx, x[tim], atas, skala);
      T.kartuGift(ctx, 0, 0, tim, kartu, A.umur(kartu));
      ctx.restore();
      // Drawn after the restore, so the chip is not shrunk by the card's scale.
      gambarChipTahan(ctx, kartu, x[tim], atas, A.umur(kartu));
    }
  }
}

export function gambarSplash(D: Konteks) {
  const { ctx, S, A } = D;
  const { splash } = A;
  // The cinema gets the first try at a splash meant for it. If it reports that it drew nothing,
  // the plain card below is used instead.
  if (!splash || A.bekuSplash || (splash.sinema && gambarSplashSinemaKualibelanga(D))) return;
  gambarKartuSplash(D, splash, A.umur(splash));
  // The clash banner needs the picture's place.
  if (!splash.prioritas || A.adu?.tim !== splash.tim)
    gambarPanelModelDuaKubu(ctx, splash, A.umur(splash), splash.dur, S.now);
}
