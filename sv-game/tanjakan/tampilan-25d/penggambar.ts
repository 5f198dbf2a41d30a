// The order in which a frame is drawn.
import type { Ctx } from '../../runtime/kanvas/jalur';
import { ADEGAN_25, gambarKilatLayar, RENDER_25, siapkanKonteks, type TitikLayar } from '../kanvas';
import type { Pendorong25 } from './baris';
import type { Dunia25 } from './klasik/dunia';
import type { Host25 } from './klasik/host';
import type { Partikel25 } from './klasik/partikel';
import type { Kumpul } from './klasik/tugas';
import type { Momen25 } from './momen';
import { buatVinyet } from './vinyet';

/** The heights at which the rows must not be covered, and the metres between such points. */
const TINGGI_TITIK = [0.3, 1.8, 3.4];
const JARAK_TITIK = 1.5;

export interface Bagian25 {
  dunia: Dunia25;
  host: Host25;
  pendorong: Pendorong25;
  partikel: Partikel25;
  momen: Momen25;
}

/** Upright things, kept in rising depth as they are added; of equal ones the earlier stays first. */
function buatDaftarKedalaman() {
  // Keys and drawing calls lie in two arrays under the same index, and both must move together.
  // Only the first `n` entries count.
  const kunci: number[] = [];
  const tugas: ((ctx: Ctx) => void)[] = [];
  let n = 0;
  const tambah: Kumpul = (kedalaman, gambar) => {
    let i = n++;
    // Larger keys move up one place until the gap is right. Adding 2 to 1, 2, 5 moves the 5 and
    // puts the new entry at index 2, behind the earlier 2.
    for (; i > 0 && kunci[i - 1] > kedalaman; i--) {
      kunci[i] = kunci[i - 1];
      tugas[i] = tugas[i - 1];
    }
    kunci[i] = kedalaman;
    tugas[i] = gambar;
  };
  return {
    tambah,
    kosongkan() {
      // The arrays keep their length and are overwritten by the next frame, so nothing new has to
      // be allocated.
      n = 0;
    },
    gambar(ctx: Ctx) {
      for (let i = 0; i < n; i++) tugas[i](ctx);
    },
  };
}

export function buatPenggambar25({ dunia, host, pendorong, partikel, momen }: Bagian25): (ctx: Ctx) => void {
  const daftar = buatDaftarKedalaman();
  const { tambah } = daftar;
  const gambarVinyet = buatVinyet();
  const gambarHost = (ctx: Ctx) => host.gambar(ctx);
  // The point objects are kept here for reuse. `titik` is cut to the current count each frame and
  // would lose them.
  const simpananTitik: TitikLayar[] = [];
  const titik: TitikLayar[] = [];
  const tangki = { x: 0, y: 0 };

  /** Points on the host and its rows; a tree that covers one is drawn see-through. */
  function titikBaris() {
    // The small addition keeps the last column when the sum of steps lands slightly above the end.
    // From 0 to 3 there are columns at 0, 1.5 and 3, which makes nine points.
    const sampai = (ADEGAN_25.baris?.mundurU ?? host.depanU()) + 0.01;
    let n = 0;
    for (let u = ADEGAN_25.baris?.majuU ?? host.belakangU(); u <= sampai; u += JARAK_TITIK) {
      for (const z of TINGGI_TITIK) {
        simpananTitik[n] ??= { x: 0, y: 0 };
        titik[n] = RENDER_25.proj.keLayar(u, 0, z, simpananTitik[n]);
        n++;
      }
    }
    titik.length = n;
    return titik;
  }

  function warnai(ctx: Ctx) {
    const { tema } = ADEGAN_25;
    if (tema?.lapis) {
      ctx.globalCompositeOperation = 'multiply';
      ctx.fillStyle = tema.lapis[0];
      ctx.globalAlpha = tema.lapis[1];
      ctx.fillRect(0, 0, RENDER_25.W, RENDER_25.H);
      // The context is prepared anew, so that the multiply mode and its opacity do not reach the
      // vignette.
      siapkanKonteks(ctx);
    }
    // The vignette is four times the theme's darkness, up to 0.6: 0.1 gives 0.4, and from 0.15 on
    // it no longer grows. Without a theme it is 0.
    gambarVinyet(ctx, Math.min(0.6, 4 * (tema?.gelap ?? 0)));
  }

  return (ctx) => {
    siapkanKonteks(ctx);
    dunia.gambarTanah(ctx);
    siapkanKonteks(ctx);
    dunia.gambarLangit(ctx);
    dunia.gambarDekal(ctx);
    momen.gambar(ctx, 'tanah', tambah);

    // The list has to be empty before anything is collected, or upright things of the last frame
    // would be drawn again.
    daftar.kosongkan();
    pendorong.kumpulTegak(tambah);
    // The host's depth is published before the world collects its things, and read back from there
    // when the host itself is added. At equal depth the rows and the world's things are therefore
    // drawn before the host.
    ADEGAN_25.kunciHost = host.kunci();
    dunia.kumpulTegak(tambah, titikBaris());
    tambah(ADEGAN_25.kunciHost, gambarHost);
    momen.gambar(ctx, 'tegak', tambah);
    daftar.gambar(ctx);

    dunia.gambarSelang(ctx, host.jangkar('tangki', tangki));
    pendorong.gambarUdara(ctx);
    momen.gambar(ctx, 'udara', tambah);
    partikel.gambar(ctx, 'dunia');
    // The tint falls on everything drawn so far. Cards, screen particles and the flash come after
    // it and keep their own colours.
    warnai(ctx);
    momen.gambar(ctx, 'layar', tambah);
    partikel.gambar(ctx, 'layar');
    gambarKilatLayar(ctx);
  };
}
