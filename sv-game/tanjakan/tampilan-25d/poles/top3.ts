// The three senders with the most coins of the round.
import { ingat, ingatUntuk } from '../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import type { Kotak } from '../../../shared/tanjakan/zona';
import { DAFTAR_TIM } from '../../../shared/tim';
import { buatDaftarKotak } from '../../daftar-kotak';
import {
  ada,
  cacheKanvas,
  cariKotakWidget,
  formatAngka,
  gambarAvatar,
  gambarKotakBulat,
  gambarSpriteTinggi,
  gambarTeks,
  letakElemen,
  lukisKanvas,
  MUDA_TIM,
  muatAvatar,
  type PendukungTim,
  RENDER_25,
  terapkanElemenBaru,
} from '../../kanvas';
import { type KonteksPoles, PUTIH, TEKS_KIRI } from './konteks';
import { diBagianAtas, WIDGET_TETAP } from './ruang';

export const MAHKOTA = 'poles.ui.mahkota';
const JANGKAR_Y = 0.56;
/** Room for the outline. */
const TEPI = 3;

export const teksKoin = ingat((koin: number) => `${formatAngka(koin)} koin`);

/**
 * Each row is copied with its team before the two lists are joined, because the ranking mixes
 * teams and the panel still needs the colour of each. Equal coins keep the order of `DAFTAR_TIM`,
 * since the sort is stable. `kunci` spells out the whole content, so a change of name, avatar,
 * coins or rank gives a different key for the painted panel.
 */
const top3Ronde = ingatUntuk((pendukung: PendukungTim, _: undefined) => {
  const baris = DAFTAR_TIM.flatMap((tim) => pendukung[tim].top.map((satu) => ({ ...satu, tim })))
    .sort((a, b) => b.koin - a.koin)
    .slice(0, 3);
  return { baris, kunci: JSON.stringify(baris) };
});
type Baris = ReturnType<typeof top3Ronde>['baris'];

/**
 * With three rows 26 + 38 * 3 = 140. `lukisPanel` sets its rows by the same step of 38, so both
 * have to change together.
 */
const tinggiPanel = (baris: Baris) => 26 + 38 * baris.length;

function lukisPanel(ctx: Ctx, baris: Baris, lebar: number) {
  ctx.translate(TEPI, TEPI);
  gambarKotakBulat(ctx, 0, 0, lebar, tinggiPanel(baris), 14, 'rgba(26,18,40,0.82)', 2.5, WARNA_TIM.emas);
  gambarTeks(ctx, 'TOP 3 RONDE INI', lebar / 2, 13, 12, WARNA_TIM.emas, { huruf: 'teks', maksW: lebar - 12 });
  baris.forEach(({ nama, av, koin, tim }, i) => {
    const y = 45 + 38 * i;
    const opsi = { ...TEKS_KIRI, maksW: lebar - 50 };
    gambarAvatar(ctx, nama, av, 22, y, 13, { tebal: 2.5, garis: WARNA_TIM[tim] });
    if (i === 0) gambarSpriteTinggi(ctx, MAHKOTA, 22, y - 18, 16);
    gambarTeks(ctx, nama, 42, y - 6, 13, PUTIH, opsi);
    gambarTeks(ctx, teksKoin(koin), 42, y + 9, 11, MUDA_TIM[tim], opsi);
  });
}

export function buatPanelTop3({ S, panggung }: KonteksPoles) {
  const kolom = buatDaftarKotak();
  const kotak: Kotak = { x: 0, y: 0, w: 0, h: 0 };
  const isi = () => top3Ronde(panggung.st.pendukung, undefined);
  // The painter fetches the rows itself through `isi()`; the key and `_dimuat` are passed only to
  // tell one picture from another. The canvas is larger by `TEPI` on each side, which `lukisPanel`
  // and the later `drawImage` both allow for.
  const lukisan = cacheKanvas((_, lebar: number, _dimuat: number) =>
    lukisKanvas(lebar + 2 * TEPI, tinggiPanel(isi().baris) + 2 * TEPI, (ctx) => lukisPanel(ctx, isi().baris, lebar)),
  );
  let tampil = false;

  /** The free place nearest to its preferred one, moved by `geser`; -1 for none. */
  function cariAtas(x: number, w: number, h: number, geser: number) {
    const { W, H } = RENDER_25;
    let tertinggi = 8;
    kolom.kosongkan();
    for (const nama of WIDGET_TETAP) {
      const k = cariKotakWidget(nama);
      if (!k || k.x >= x + w + 4 || k.x + k.w <= x - 4) continue;
      kolom.tambah(k.x - 4, k.y - 4, k.w + 8, k.h + 8);
      if (diBagianAtas(k)) tertinggi = Math.max(tertinggi, k.y + k.h + 8);
    }
    const pilihan = Math.max(tertinggi, (H >= W ? tertinggi : 0.4 * H) + geser);
    // Searches outward in steps of 8 px, downward first: `i >> 1` runs 0, 1, 1, 2, 2, so the
    // offsets are 0, +8, -8, +16, -16, up to about a whole screen height either way.
    for (let i = 1; i <= H / 4; i++) {
      const y = pilihan + (i % 2 ? -8 : 8) * (i >> 1);
      if (y >= tertinggi && y <= 0.86 * H - h && !kolom.menimpa(x, y, w, h)) return y;
    }
    return -1;
  }

  function gambarPanelTop3(ctx: Ctx) {
    const { W, H } = RENDER_25;
    const { baris, kunci } = isi();
    const w = H >= W ? Math.min(0.235 * W, 230) : 230;
    const h = tinggiPanel(baris);
    const x = W - 6 - w;
    const { atur, uk, x: dx, y: dy, geserAtas, geserSisi } = letakElemen('top3');
    // The view's own offset goes into the search: applied after it, it would push the panel off the screen.
    const geser = atur ? 0 : dy * H;
    const bebas = baris.length ? cariAtas(x, w, h, geser) : -1;
    if (bebas < 0) return false;
    // The offset is taken off again because it is applied once more when the element is drawn;
    // `kotak.y` below adds the same `dy * H`.
    const y = bebas - geser;
    // One bit for each picture that has come.
    let dimuat = Number(ada(MAHKOTA));
    // With the crown and the first and third of three avatars there, it grows 1, 3, 6, 13, which
    // is binary 1101. An avatar that arrives later thus changes the number and has the panel
    // painted anew.
    for (const { av } of baris) dimuat = 2 * dimuat + (muatAvatar(av) ? 1 : 0);
    const panel = lukisan(kunci, w, dimuat);
    ctx.drawImage(panel.img, x - TEPI, y - TEPI, panel.w, panel.h);

    // Others keep clear of where the streamer has put it.
    kotak.x = uk * x + (dx + geserSisi + 1 - uk) * W;
    kotak.y = uk * y + (dy + geserAtas + (1 - uk) * JANGKAR_Y) * H;
    kotak.w = uk * w;
    kotak.h = uk * h;
    return true;
  }

  return {
    gambar(ctx: Ctx) {
      tampil = S.fase !== 'hasil' && terapkanElemenBaru(ctx, 'top3', 1, JANGKAR_Y, gambarPanelTop3);
    },
    sembunyikan() {
      tampil = false;
    },
    kotak: (): Kotak | null => (tampil ? kotak : null),
  };
}
