// What a cinematic lays over the scene: a vignette, and faces that slide in from the sides.
import { halusSatu } from '../../runtime/kanvas/easing';
import type { Ctx } from '../../runtime/kanvas/jalur';
import { DAFTAR_TIM, type Tim } from '../../shared/tim';
import type { BabakSinemaPentoldaki, KeadaanPentoldaki, SinemaPentoldaki } from '../inti';
import type { KameraPentoldaki } from '../kamera';
import { ambilSpritePentoldaki, gambarBagianPentoldaki } from '../seni';
import { buatPendar } from '../tokoh';
import { babakKini } from './panggung';

/** The seller speaks for the buyers, on the left; the king for the cats, on the right. */
const WAJAH = {
  maju: {
    duel: 'wajah.mang-tekad',
    sambut: 'wajah.mang-takjub',
    girang: 'wajah.mang-girang',
    kaget: 'wajah.mang-takjub',
  },
  mundur: {
    duel: 'wajah.raja-sombong',
    sambut: 'wajah.raja-sombong',
    girang: 'wajah.raja-girang',
    kaget: 'wajah.raja-kaget',
  },
} as const;

/** The face on a team's side, if it shows one. */
function pilihWajah(sinema: SinemaPentoldaki, babak: BabakSinemaPentoldaki['babak'], sisi: Tim): string | null {
  const sendiri = sinema.tim === sisi;
  // `sendiri` plays no part here, so a duel shows both faces in its close stage. In its other
  // stages a duel shows none.
  if (babak === 'dekat' && sinema.duel) return WAJAH[sisi].duel;
  if (babak === 'dekat') return sendiri ? WAJAH[sisi].sambut : null;
  if (babak === 'pembuka' || sinema.duel) return null;
  // Outside a duel at most one face shows after the close stage: the giver's own for 'unggul', the
  // other side's for 'tertinggal'. A gift of `mundur` that ends as 'tertinggal' therefore shows
  // the seller's 'wajah.mang-takjub'.
  if (sendiri) return sinema.varian === 'unggul' ? WAJAH[sisi].girang : null;
  return sinema.varian === 'tertinggal' ? WAJAH[sisi].kaget : null;
}

const pendarKrem = buatPendar('255,240,180', 1 / 7);

/** A face's foot, clear of the cards. Upright, the meatball lies where the seller's would be: his goes into the sky. */
function kakiWajah({ H, tegak, tata }: KameraPentoldaki, sisi: Tim, tinggi: number): number {
  const bawah = tata.pitaBawah - 0.16 * H;
  // `Math.min` keeps the raised foot from ending below the ordinary one. In a 540 by 960 view with
  // a band from 234.9 to 700.8, a face 201.6 high stands at 396.2 instead of 547.2.
  return tegak && sisi === 'maju' ? Math.min(bawah, tata.pitaAtas + 0.8 * tinggi) : bawah;
}

function gambarWajahSinema(ctx: Ctx, kamera: KameraPentoldaki, id: string, sisi: Tim, masuk: number) {
  const sprite = ambilSpritePentoldaki(id);
  // `masuk` is 0 until a face's turn comes, and a picture may not be there; in both cases the glow
  // must be skipped along with the face.
  if (!sprite || masuk <= 0) return;
  const { W, H } = kamera;
  const tinggi = Math.min(0.21 * H, 0.4 * W);
  const skala = tinggi / sprite.h;
  // Distance of the pivot from the face's own edge. With `W` at 540 and a drawn width of 200, it
  // runs from -200, off the screen, to 70; the right side mirrors it.
  const dariTepi = 0.35 * sprite.w * skala - (1 - masuk) * 0.5 * W;
  const x = sisi === 'maju' ? dariTepi : W - dariTepi;
  const y = kakiWajah(kamera, sisi, tinggi);
  pendarKrem(ctx, x, y - 0.45 * tinggi, 0.7 * tinggi, 0.75 * masuk);
  gambarBagianPentoldaki(ctx, sprite, x, y, skala, 0, 'pivot', masuk);
}

/**
 * Returns the draw function. Its closure keeps one gradient between frames, so each camera needs a
 * layer of its own.
 */
export function buatLayarSinema(kamera: KameraPentoldaki) {
  let vinyet: { W: number; H: number; gradien: CanvasGradient } | undefined;

  function gambarVinyet(ctx: Ctx, pekat: number) {
    const { W, H } = kamera;
    // The gradient depends on nothing but the screen size, so it is rebuilt only when that
    // changes. Before the first frame `vinyet` is undefined and the first test already holds, so
    // the second never reads from nothing.
    if (vinyet?.W !== W || vinyet.H !== H) {
      const gradien = ctx.createRadialGradient(
        W / 2,
        0.45 * H,
        0.3 * Math.min(W, H),
        W / 2,
        0.45 * H,
        0.62 * Math.hypot(W, H),
      );
      gradien.addColorStop(0, 'rgba(20,10,30,0)');
      gradien.addColorStop(1, 'rgb(20,10,30)');
      vinyet = { W, H, gradien };
    }
    ctx.save();
    // The strength goes through `globalAlpha` and not into the colour stops, so fading out doesn't
    // need a new gradient.
    ctx.globalAlpha = pekat;
    ctx.fillStyle = vinyet.gradien;
    ctx.fillRect(0, 0, W, H);
    ctx.restore();
  }

  return (ctx: Ctx, S: KeadaanPentoldaki, sinema: SinemaPentoldaki) => {
    const { babak, u, keluar } = babakKini(S, sinema);
    gambarVinyet(ctx, 0.5 * (1 - keluar));
    // In the close stage the faces wait until `u` is 0.45, which leaves the entrance to the giant,
    // and are fully in at about 0.59. In the later stage they are in by 0.125. `halusSatu` gets
    // values below 0 and above 1 here and has to hold them at the ends.
    const maju = babak === 'dekat' ? (u - 0.45) / 0.55 : 2 * u;
    for (const sisi of DAFTAR_TIM) {
      const id = pilihWajah(sinema, babak, sisi);
      if (id) gambarWajahSinema(ctx, kamera, id, sisi, halusSatu(maju / 0.25) * (1 - keluar));
    }
  };
}
