// The start gate with the game's title, and the finish gate that greets the host.
import { ingat } from '../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { ALAMAT_WEB } from '../../../shared/alamat-web';
import { singkatkanNama } from '../../../shared/bersih/nama';
import { dekati } from '../../../shared/kurva';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import { ambilBidang, gambarTeksPanel, infoGambar, RENDER_25, type TitikLayar } from '../../kanvas';
import { type Benda, lukisBenda, type Pelukis, tampak } from '../klasik/dunia/benda';
import type { Lampu } from './lampu';
import { buatLogo, irisLebar, irisTinggi, jarakTitik, tempelGambarPanel } from './panel';

export const GERBANG_START = 'poles.t2.gerbang-start';
export const GERBANG_FINIS = 'poles.t2.gerbang-finish';

const SALAM = { warna: '#FFFFFF', isi: 0.94 };
const NAMA = { warna: WARNA_TIM.emas, isi: 0.94 };
const JUDUL = { warna: WARNA_TIM.emas, isi: 0.84 };
const ALAMAT = { warna: '#FFFFFF', isi: 0.9 };
const PLAT = { warna: '#2B1A12', isi: 0.82 };

export const teksSambutan = ingat((hostNama: string): readonly [string, string] => {
  const nama = singkatkanNama(hostNama.trim(), 18);
  if (!nama) return ['Selamat datang', 'di puncak!'];
  return ['Selamat datang di puncak,', nama.startsWith('@') ? nama : `@${nama}`];
});

/**
 * Cuts the board into quads for logo and lettering, in the sprite's own pixels and therefore free
 * of position and zoom. Both gates share the layout, so title and greeting lie over each other;
 * tulisi draws only one of them.
 */
const bagiPapan = ingat((id: string) => {
  const papan = ambilBidang(id, 'papan');
  if (!papan) return null;
  // Makes the logo's quad nearly square: its width is 0.84 of the board's height, as a part of the
  // board's width, up to 0.3. On a board of 200 by 50 this gives 0.21, so the logo spans 0.03 to
  // 0.24 and the text 0.26 to 0.92.
  const g = Math.min(0.3, (0.84 * jarakTitik(papan[0], papan[3])) / jarakTitik(papan[0], papan[1]));
  const teks = irisLebar(papan, 0.05 + g, 0.92);
  return {
    logo: irisLebar(papan, 0.03, 0.03 + g),
    judul: irisTinggi(teks, 0, 0.68),
    salam: irisTinggi(teks, 0.02, 0.3),
    nama: irisTinggi(teks, 0.28, 0.74),
    alamat: irisTinggi(teks, id === GERBANG_START ? 0.66 : 0.72, 0.98),
  };
});

/** Over the road, the near post and all, as a part of the board's width. */
const SAMPAI_TIANG = 1.15;
/**
 * Opacity of a gate that hides somebody; the lettering fades along with it.
 */
const TEMBUS = 0.3;
const tengah = { x: 0, y: 0 };

/** Whether the board hides somebody who has driven through. */
export function menutupiBaris({ id, u, x, y, skala }: Benda, titikBaris: readonly TitikLayar[]): boolean {
  const papan = ambilBidang(id, 'papan');
  const pivot = infoGambar(id)?.pivot;
  if (!papan || !pivot) return false;
  const [kiriAtas, kananAtas, , kiriBawah] = papan;
  const garis = RENDER_25.proj.keLayar(u, 0, 0, tengah).x;
  return titikBaris.some((titik) => {
    // Part of the way along the board's top edge, by x alone: with corners at x 10 and 210, a
    // point at 110 gives 0.5.
    const f = ((titik.x - x) / skala + pivot[0] - kiriAtas[0]) / (kananAtas[0] - kiriAtas[0]);
    // Depth below the top edge at that same x; taking off f times the edge's rise or fall allows
    // for the slant.
    const turun = (titik.y - y) / skala + pivot[1] - kiriAtas[1] - f * (kananAtas[1] - kiriAtas[1]);
    // Points left of the gate's line on the road don't count, so a car still in front of the gate
    // leaves it opaque.
    return titik.x > garis && f < SAMPAI_TIANG && turun > 0 && turun < kiriBawah[1] - kiriAtas[1];
  });
}

export function buatPelukisGerbang(
  lampu: Lampu,
  hostNama: () => string,
  titikBaris: () => readonly TitikLayar[],
): Pelukis {
  const logo = buatLogo(() => 'merek/logo.svg');
  const letak = { ax: 0, ay: 0, s: 1 };
  const pekat = new Map<string, number>();
  let lalu = 0;

  function tulisi(ctx: Ctx, id: string) {
    const { ax, ay, s } = letak;
    const papan = bagiPapan(id);
    // Drawn before the board is checked, so a sprite with a plate but no board still shows the
    // address.
    gambarTeksPanel(ctx, ALAMAT_WEB, ambilBidang(id, 'plat'), ax, ay, s, PLAT);
    if (!papan) return;
    // The quad was already cut to a square, hence false for the last argument. Until the logo has
    // loaded this draws nothing.
    tempelGambarPanel(ctx, logo(), papan.logo, letak, 0.86, false);
    gambarTeksPanel(ctx, ALAMAT_WEB, papan.alamat, ax, ay, s, ALAMAT);
    if (id === GERBANG_START) return gambarTeksPanel(ctx, 'LERENG BERANI', papan.judul, ax, ay, s, JUDUL);
    const sambutan = teksSambutan(hostNama());
    gambarTeksPanel(ctx, sambutan[0], papan.salam, ax, ay, s, SALAM);
    gambarTeksPanel(ctx, sambutan[1], papan.nama, ax, ay, s, NAMA);
  }

  return (ctx, benda) => {
    const pivot = infoGambar(benda.id)?.pivot;
    if (!pivot || !tampak(benda)) return;
    const tuju = menutupiBaris(benda, titikBaris()) ? TEMBUS : 1;
    // A gate seen for the first time starts at its target, so it doesn't fade in.
    benda.alfa = dekati(pekat.get(benda.id) ?? tuju, tuju, 6, RENDER_25.waktu - lalu);
    pekat.set(benda.id, benda.alfa);
    lalu = RENDER_25.waktu;
    // No lettering or lamp for a gate whose sprite wasn't drawn, or the words would hang in the
    // air.
    if (!lukisBenda(ctx, benda)) return;
    letak.ax = pivot[0];
    letak.ay = pivot[1];
    letak.s = benda.skala;
    ctx.save();
    // Multiplied, so that an opacity already set on the canvas is kept.
    ctx.globalAlpha *= benda.alfa;
    ctx.translate(benda.x, benda.y);
    tulisi(ctx, benda.id);
    ctx.restore();
    // Noted after the restore, in the same coordinates as benda.x and benda.y. With a pivot 300 px
    // down and a scale of 0.5 the glow sits 120 px above the foot.
    lampu.tambah(benda.x, benda.y - 0.8 * pivot[1] * benda.skala, 70);
  };
}
