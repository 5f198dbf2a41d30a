// The skin "papan": road-side boards on the canvas, in the boxes of the page HUD's widgets, which stay invisible.
import { SEPUTARAN } from '../../../runtime/kanvas/jalur';
import { jepit } from '../../../shared/bersih/saring';
import { dekati } from '../../../shared/kurva';
import { ambilGayaHud } from '../../../shared/tanjakan/gaya-hud';
import { ambilKotakAman, hitungRedupTumpang } from '../../../shared/tanjakan/tabel';
import type { HitungMenang, ModeMenang } from '../../inti/tipe-menang';
import { cacheKanvas, cariKotakWidget, RENDER_25 } from '../../kanvas';
import type { KeadaanHud, KotakBidang } from '../../tipe';
import { garisi, petakBulat } from '../dunia/coret';
import { ambilGambar2d, type Ctx, GUDANG_2D, tarikGaris, tulisTeks } from '../kuas';
import { cetak, gambarGambarBayang, judul, type RupaNyala, tempel, tulisNyala } from './cetakan';
import { formatAngkaPositif, gambarBensin, gambarSpeedo } from './pengukur';

export interface InfoPapan {
  /**
   * May be negative; the board then writes a minus sign before the digits.
   */
  win: number;
  /**
   * At 0 or below the board leaves the target out and moves the count to the right.
   */
  target: number;
  menang: ModeMenang;
  /**
   * Null while no countdown runs: the clock then rests at `tahanDetik`, or at 10 if that is 0, in
   * the calmer colour.
   */
  hitung: Pick<HitungMenang, 'sisa'> | null;
  tahanDetik: number;
  /** The finish wall. */
  fw: { hp: number; hpMax: number } | null;
  /** The host's rig. */
  mobilKunci: string;
  /** The teams' podium has the stage: of the boards only WIN stays, as of the widgets. */
  hanyaWin: boolean;
  /** Whether the two gauges show. */
  pengukur: boolean;
  /** A moment or a countdown shows: a gauge that hangs in its way fades, as its widget would. */
  redup: boolean;
}

type Nilai = Pick<KeadaanHud, 'jarak' | 'panjang' | 'hp' | 'hpMax' | 'laju' | 'lajuMaks' | 'bensin'>;

/**
 * Outline and blur grow with the text: at a size of 56 the outline is 4 wide and the blur 20.
 */
const WAKTU_DIAM: RupaNyala = {
  warna: '#FFB43C',
  garis: '#3C2800',
  tebal: 1 / 14,
  nyala: 'rgba(255,200,80,0.7)',
  kabur: 2 / 5.6,
};
const WAKTU_JALAN: RupaNyala = { ...WAKTU_DIAM, warna: '#FF4628', nyala: 'rgba(255,70,40,0.9)' };

const duaAngka = (n: number) => String(n).padStart(2, '0');

/**
 * Rounds up, so 00:00 appears only when no time is left: 8.2 gives 00:09. Negative time counts as
 * 0, and minutes run on past 59.
 */
function formatWaktu(detik: number): string {
  const bulat = Math.ceil(Math.max(0, detik));
  return `${duaAngka(Math.floor(bulat / 60))}:${duaAngka(bulat % 60)}`;
}

/**
 * The box has no width: the links are drawn around x = 0 and spill into the room that `cetak`
 * leaves on every side. The name is unused, so the length alone tells the pictures apart.
 */
const cetakanRantai = cacheKanvas((_, panjang: number) =>
  cetak(0, panjang, (ctx) => {
    ctx.beginPath();
    for (let y = 0; y <= panjang - 3; y += 7) {
      // Starts each link at the ellipse's own first point; without it a line would join one link
      // to the next.
      ctx.moveTo(2.4, y);
      ctx.ellipse(0, y, 2.4, 3.4, 0, 0, SEPUTARAN);
    }
    garisi(ctx, 'rgba(58,58,64,0.95)', 2);
  }),
);

function gambarRantai(ctx: Ctx, kotak: KotakBidang | null, yPalang: number) {
  // A board that hangs a fifth of the canvas or more below the bar gets no chains.
  if (!kotak || kotak.y - yPalang >= 0.2 * RENDER_25.H) return;
  // The 4 extra units let the chain reach behind the board. Rounding keeps small shifts of a box
  // from asking for a new picture each time.
  const rantai = cetakanRantai('', Math.max(0, Math.round(kotak.y + 4 - yPalang)));
  tempel(ctx, rantai, kotak.x + 0.15 * kotak.w, yPalang);
  tempel(ctx, rantai, kotak.x + 0.85 * kotak.w, yPalang);
}

/** The steel bar above the highest board, and the boards' chains. */
function gambarPalang(ctx: Ctx, a: KotakBidang | null, b: KotakBidang | null, c: KotakBidang | null) {
  if (!a && !b && !c) return;
  const { W, H } = RENDER_25;
  // A missing board counts as the canvas height, so it never decides which is highest. With H at
  // 1000 and tops at 120 and 150, the bar lies at 98; it never goes above 5.
  const y = Math.max(5, Math.min(a?.y ?? H, b?.y ?? H, c?.y ?? H) - Math.max(14, 0.022 * H));
  ctx.lineCap = 'round';
  tarikGaris(ctx, -10, y, W + 10, y, '#28292E', 6);
  tarikGaris(ctx, -10, y - 1.5, W + 10, y - 1.5, 'rgba(160,165,175,0.9)', 1.5);
  ctx.lineCap = 'butt';
  gambarRantai(ctx, a, y);
  gambarRantai(ctx, b, y);
  gambarRantai(ctx, c, y);
}

function gambarBendera(ctx: Ctx, x: number, y: number, M: number) {
  const atas = y - 1.5 * M;
  const sisi = 0.28 * M;
  tarikGaris(ctx, x, y + 0.3 * M, x, atas, '#2A2A2A', 2);
  for (let i = 0; i < 6; i++) {
    // Three squares to a row is an odd number, so plain alternation also makes the second row
    // start with the other colour.
    ctx.fillStyle = i % 2 ? '#111111' : '#FFFFFF';
    ctx.fillRect(x + (i % 3) * sisi, atas + Math.floor(i / 3) * sisi, sisi, sisi);
  }
}

function gambarRambuJarak(ctx: Ctx, { x, y, w, h }: KotakBidang, { jarak, panjang }: Nilai, mobilKunci: string) {
  // All type sizes follow the box's height through `u`, so the sign keeps its proportions when the
  // widget is resized.
  const u = h / 12.6;
  if (!gambarGambarBayang(ctx, 'hud-rambu-hijau', x, y, w, h)) petakBulat(ctx, x, y, w, 0.82 * h, 10, '#1F6B3A');
  tulisTeks(ctx, 'JARAK', x + 0.17 * w, y + 0.2 * h, 2.5 * u, '#DCF5E1', judul('#0B3D1E', 0.3 * u));
  const teks = `${formatAngkaPositif(jarak)} / ${formatAngkaPositif(panjang)} m`;
  tulisTeks(ctx, teks, x + 0.9 * w, y + 0.2 * h, 3.1 * u, '#FFFFFF', judul('#0A3C1E', 0, 0.57 * w, 'right'));

  const kiri = x + 0.1 * w;
  const kanan = x + 0.9 * w;
  const tengah = y + 0.54 * h;
  const M = 0.17 * h;
  petakBulat(ctx, kiri, tengah - M / 2, kanan - kiri, M, M / 2, '#282C30');
  garisi(ctx, 'rgba(255,255,255,0.9)', Math.max(1.5, 0.3 * u));
  ctx.fillStyle = 'rgba(255,255,255,0.75)';
  for (let p = kiri + 0.5 * M; p < kanan - 0.6 * M; p += 1.15 * M) ctx.fillRect(p, tengah - 1, 0.55 * M, 2);
  // At least 3% is filled, so the bar and the car have a place at the start, and a length of 0 is
  // divided as 1. On a bar from 20 to 180, 400 of 1,000 metres ends at 84.
  const ujung = kiri + (kanan - kiri) * jepit(jarak / Math.max(1, panjang), 0.03, 1);
  petakBulat(ctx, kiri + 2, tengah - 0.38 * M, Math.max(0, ujung - kiri - 2), 0.76 * M, 0.38 * M, '#FFCD28');
  gambarBendera(ctx, kanan - 0.2 * M, tengah, M);

  const rig = GUDANG_2D.rig?.[mobilKunci];
  const bodi = ambilGambar2d(rig?.bodi);
  // An unknown rig, or one whose picture is not there yet, leaves only the car out; the rest of
  // the sign is already drawn.
  if (!rig || !bodi) return;
  const lebar = 0.12 * w;
  const tinggi = (lebar * rig.h) / rig.w;
  ctx.drawImage(bodi, ujung - 0.75 * lebar, tengah - 0.95 * tinggi, lebar, tinggi);
}

function gambarPapanWin(ctx: Ctx, { x, y, w, h }: KotakBidang, { win, target }: InfoPapan, pulsa: number) {
  const u = h / 13.4;
  if (!gambarGambarBayang(ctx, 'hud-papan-17an', x, y, w, h)) petakBulat(ctx, x, y, w, h, 8, '#8B5A2B');
  tulisTeks(ctx, 'WIN', x + 0.22 * w, y + 0.47 * h, 3.3 * u, '#FFF4D6', judul('#46200A', 0.5 * u));
  // Squared, the swelling drops fast and settles gently: 1.35 times the size at a pulse of 1,
  // about 1.09 at a half.
  const skala = 1 + 0.35 * pulsa ** 2;
  ctx.save();
  // Moves the origin to the number's place, so that it grows around its own middle and not away
  // from the canvas corner.
  ctx.transform(skala, 0, 0, skala, x + (target > 0 ? 0.57 : 0.64) * w, y + 0.58 * h);
  // Lost rounds take the counter below zero, and the viewers must see that.
  const angka = win < 0 ? `−${formatAngkaPositif(-win)}` : formatAngkaPositif(win);
  tulisTeks(ctx, angka, 0, 0, 7.2 * u, '#FFD628', judul('#5A1E00', 0.7 * u, 0.34 * w));
  ctx.restore();
  if (target <= 0) return;
  // `judul` hands out one shared object, so no other call to it may come between this line and the
  // text that uses it.
  const rupa = judul('#46200A', 0.45 * u, 0.24 * w, 'left');
  tulisTeks(ctx, `/${formatAngkaPositif(target)}`, x + 0.72 * w, y + 0.68 * h, 3.4 * u, '#FFF4D6', rupa);
}

function gambarPapanTembok(ctx: Ctx, { x, y, w, h }: KotakBidang, nilai: Nilai, info: InfoPapan) {
  const u = h / 12.6;
  const tengah = x + w / 2;
  if (!gambarGambarBayang(ctx, 'hud-papan-besi', x, y, w, h)) petakBulat(ctx, x, y, w, h, 8, '#6E7178');
  if (info.menang === 'timer') {
    tulisTeks(ctx, 'SISA WAKTU', tengah, y + 0.27 * h, 2.4 * u, '#282C34', judul('#D2D7E1', 0.25 * u));
    const waktu = formatWaktu(info.hitung?.sisa ?? (info.tahanDetik || 10));
    tulisNyala(ctx, waktu, tengah, y + 0.63 * h, 5.6 * u, 0.8 * w, info.hitung ? WAKTU_JALAN : WAKTU_DIAM);
    return;
  }
  // The finish wall takes over strictly past halfway: at 501 of 1,000 metres, not at 500. A finish
  // wall without any strength is ignored.
  const finis = info.fw && info.fw.hpMax > 0 && nilai.jarak > nilai.panjang / 2 ? info.fw : null;
  const { hp, hpMax } = finis ?? nilai;
  const nama = finis ? 'HP TEMBOK FINIS' : 'HP TEMBOK';
  tulisTeks(ctx, nama, tengah, y + 0.25 * h, 2.4 * u, '#282C34', judul('#D2D7E1', 0.25 * u, 0.84 * w));
  const kiri = x + 0.14 * w;
  const lebar = 0.72 * w;
  const d = 0.24 * h;
  const atas = y + 0.6 * h - d / 2;
  petakBulat(ctx, kiri, atas, lebar, d, d / 2, '#1E1E22');
  garisi(ctx, 'rgba(255,255,255,0.85)', 2);
  const bagian = hpMax > 0 ? jepit(hp / hpMax, 0, 1) : 0;
  const warna = bagian > 0.5 ? '#E2463A' : bagian > 0.25 ? '#F07A1E' : '#FF2A2A';
  // Never narrower than it is high, so a nearly empty bar still has round ends; at 0 nothing is
  // drawn. 704 of 2,000 is about 0.35 and gets the middle colour.
  if (bagian > 0) petakBulat(ctx, kiri + 3, atas + 3, Math.max(d - 6, (lebar - 6) * bagian), d - 6, d / 2 - 3, warna);
  const teks = `${formatAngkaPositif(hp)} / ${formatAngkaPositif(hpMax)}`;
  tulisTeks(ctx, teks, tengah, atas + d / 2, 0.62 * d, '#FFFFFF', judul('#000000', 0.12 * d, 0.9 * lebar));
}

/**
 * The box is passed on as shares of the canvas. The fade goes only as far as the overlap asks: if
 * that allows 0.3 and `redup` is halfway, the gauge keeps 0.65.
 */
function pekat(kotak: KotakBidang | null, redup: number) {
  if (!kotak || redup < 0.01) return 1;
  const { W, H, arah } = RENDER_25;
  const bagian = { x: kotak.x / W, y: kotak.y / H, w: kotak.w / W, h: kotak.h / H };
  return 1 - redup * (1 - hitungRedupTumpang(bagian, ambilKotakAman(arah)));
}

/**
 * Holds the eased values between frames, so one instance has to be kept and drawn with each
 * frame's `dt`; a new one would start again from speed 0 and a full tank.
 */
export function buatPapanHud() {
  let lajuT = 0;
  let bensinT = 1;
  let winLalu: number | undefined;
  let winPulsa = 0;
  let redup = 0;

  const aktif = () => ambilGayaHud() === 'papan';

  function gambarPengukur(ctx: Ctx, lajuMaks: number) {
    const laju = cariKotakWidget('laju');
    const bensin = cariKotakWidget('bensin');
    // Sets the opacity outright and does not put it back, so the gauges come last, just before
    // `gambar` restores the canvas.
    ctx.globalAlpha = pekat(laju, redup);
    if (laju) gambarSpeedo(ctx, laju, lajuT, lajuMaks);
    ctx.globalAlpha = pekat(bensin, redup);
    if (bensin) gambarBensin(ctx, bensin, bensinT);
  }

  function gambar(ctx: Ctx, nilai: Nilai, info: InfoPapan, dt: number) {
    // Under another skin the eased values stand still too, and go on from there when this one
    // returns.
    if (!aktif()) return;
    lajuT = dekati(lajuT, nilai.laju, 6, dt);
    bensinT = dekati(bensinT, jepit(nilai.bensin / 100, 0, 1), 4, dt);
    redup = dekati(redup, Number(info.redup), 12, dt);
    // The first frame has nothing to compare with, so the count does not pulse merely because the
    // board appears. A pulse fades out in about 0.6 seconds.
    if (winLalu !== undefined && info.win !== winLalu) winPulsa = 1;
    winLalu = info.win;
    winPulsa = Math.max(0, winPulsa - 1.6 * dt);

    const progres = info.hanyaWin ? null : cariKotakWidget('progres');
    // The widget with a target goes first; the plain one is the fallback, so only one WIN board is
    // drawn.
    const win = cariKotakWidget('wintarget') ?? cariKotakWidget('win');
    const tembok = info.hanyaWin ? null : cariKotakWidget('tembok');
    ctx.save();
    // Before the boards, so that they cover the lower ends of their chains.
    gambarPalang(ctx, progres, win, tembok);
    if (progres) gambarRambuJarak(ctx, progres, nilai, info.mobilKunci);
    if (win) gambarPapanWin(ctx, win, info, winPulsa);
    if (tembok) gambarPapanTembok(ctx, tembok, nilai, info);
    if (info.pengukur) gambarPengukur(ctx, nilai.lajuMaks);
    ctx.restore();
  }

  return { gambar, aktif };
}
