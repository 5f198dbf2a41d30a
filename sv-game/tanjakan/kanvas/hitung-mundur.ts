// The one large number of the start zone's and the finish hold's countdown.
import type { Ctx } from '../../runtime/kanvas/jalur';
import type { Kotak } from '../../shared/tanjakan/tabel';
import { kotakElemen, letakElemen, terapkanElemenBaru } from './elemen';
import type { TitikLayar } from './gambar/nilai';
import { gambarTeks } from './gambar/teks';
import { RENDER_25 } from './render';

export interface OpsiHitungMundur {
  /** The number's middle, as a share of the canvas's height. */
  y: number;
  /** Where it stands instead, at its smallest, while the middle is needed: shares of the canvas. */
  tepi?(): Readonly<TitikLayar> | null;
  /** Opacity of the red flash in the final seconds. */
  kilat: number;
  /** It flashes even when the streamer hides the number. */
  selaluKilat?: boolean;
  bunyi(isyarat: string, opsi: { kuat: number }): unknown;
  /** Each of the final seconds: for the view's shake. */
  saatAkhir?(): void;
}

const JANGKAR = [0.5, 0.46] as const;
const TERKECIL = 120;

export function buatHitungMundur(opsi: OpsiHitungMundur) {
  const garis = { garis: '#1A1228', tebal: 0 };
  let angka = 0;
  let teks = '';
  let pulsa = 0;
  let akhir = false;
  let tok = 0;

  /** `sisa` are the seconds left, or nothing while no count runs. */
  function perbarui(dt: number, sisa: number | null | undefined, akhirDetik: number) {
    pulsa = Math.max(0, pulsa - 2.2 * dt);
    const baru = sisa && sisa > 0 ? Math.ceil(sisa) : 0;
    akhir = baru <= akhirDetik;
    if (baru === angka) return;
    angka = baru;
    if (!angka) return;
    teks = String(angka);
    pulsa = 1;
    if (akhir) {
      opsi.bunyi('tnDetak', { kuat: 1 });
      opsi.saatAkhir?.();
    } else opsi.bunyi(tok++ % 2 ? 'tnTik' : 'tnTok', { kuat: 0.8 });
  }

  /** A number that the streamer has placed stays there. */
  const keTepi = () => (letakElemen('timer').atur ? null : opsi.tepi?.()) ?? null;

  function ukuranAngka(tepi: unknown) {
    const { W, H } = RENDER_25;
    return tepi ? TERKECIL : Math.round(Math.max(TERKECIL, Math.min(0.46 * W, 0.22 * H, 300)));
  }

  function gambarAngka(ctx: Ctx) {
    const { W, H } = RENDER_25;
    const tepi = keTepi();
    const ukuran = ukuranAngka(tepi);
    const skala = 1 + pulsa ** 2 * (akhir ? 0.3 : 0.2);
    garis.tebal = 0.16 * ukuran;
    ctx.save();
    ctx.transform(skala, 0, 0, skala, (tepi?.x ?? 0.5) * W, (tepi?.y ?? opsi.y) * H);
    gambarTeks(ctx, teks, 0, 0, ukuran, akhir ? '#FF5A4A' : '#FFE27A', garis);
    ctx.restore();
  }

  /** Places itself as the element `timer`; the flash covers the canvas wherever that was moved. */
  function gambar(ctx: Ctx) {
    if (!angka) return;
    if (akhir && pulsa > 0 && (opsi.selaluKilat || letakElemen('timer').on)) {
      ctx.save();
      ctx.globalAlpha *= opsi.kilat * pulsa;
      ctx.fillStyle = '#F0412F';
      ctx.fillRect(0, 0, RENDER_25.W, RENDER_25.H);
      ctx.restore();
    }
    terapkanElemenBaru(ctx, 'timer', ...JANGKAR, gambarAngka);
  }

  /** Where the number stands, in fractions of the canvas; null while none shows. */
  function kotak(): Kotak | null {
    if (!angka || !letakElemen('timer').on) return null;
    const { W, H } = RENDER_25;
    const tepi = keTepi();
    const ukuran = ukuranAngka(tepi);
    const w = (0.62 * teks.length * ukuran) / W;
    const h = ukuran / H;
    return kotakElemen('timer', ...JANGKAR, { x: (tepi?.x ?? 0.5) - w / 2, y: (tepi?.y ?? opsi.y) - h / 2, w, h });
  }

  return {
    perbarui,
    gambar,
    kotak,
    /** The number shown; 0 for none. */
    get angka() {
      return angka;
    },
  };
}
