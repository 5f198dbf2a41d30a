import { jepitSatu } from '../../../../runtime/kanvas/easing';
// While both teams have metres to push, the picture darkens at its edges and now and then a title names the rivals.
import { hafalkan } from '../../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../../runtime/kanvas/jalur';
import { singkatkanNama } from '../../../../shared/bersih/nama';
import { JENIS_LIKE } from '../../../../shared/tanjakan/tabel';
import { WARNA_TIM } from '../../../../shared/tanjakan/tabel-25d';
import type { Kotak } from '../../../../shared/tanjakan/zona';
import type { Tim } from '../../../../shared/tim';
import {
  ADEGAN_25,
  EASING,
  gambarKotakBulat,
  gambarLencana,
  gambarTeks,
  NAMA_TIM,
  type OpsiTeks,
  RENDER_25,
} from '../../../kanvas';
import type { KonteksMomen } from '../konteks';
import type { OpsiPartikel } from '../partikel';

/** A pause of up to this does not end a war, s. */
const TENGGANG = 1.2;
/** Of the shorter side. */
const TINGGI_PITA = 0.085;
const TINGGI_PANEL = 50;
/** From the title's middle to each panel. */
const JARAK_PANEL = 18;
const NAMA_MAKS = 15;
const JUDUL = { lama: 1.9, jeda: 20, setelah: 0.5 };
const DEBU: OpsiPartikel = { dv: 0.6, dz: 0.8, umur: 1.2, ukuran: 14, warna: '#CDAE84', a: 0.4, grav: -0.2 };

const vinyet = hafalkan((ctx: Ctx, w: number, h: number) => {
  const gradien = ctx.createRadialGradient(
    w / 2,
    0.55 * h,
    0.3 * Math.min(w, h),
    w / 2,
    0.55 * h,
    0.75 * Math.max(w, h),
  );
  gradien.addColorStop(0, 'rgba(40,8,4,0)');
  gradien.addColorStop(1, 'rgba(40,8,4,0.42)');
  return gradien;
}, 4);

const teksTim: OpsiTeks = {};
const teksNama: OpsiTeks = { huruf: 'teks', tebal: 0 };
const lencana = { latar: '#E2463A', warna: WARNA_TIM.emas, sudut: 14, putar: -0.06, rot: 0 };

function gambarTepi(ctx: Ctx, kuat: number) {
  const { W, H } = RENDER_25;
  const { pita } = ADEGAN_25;
  ctx.save();
  ctx.globalAlpha = kuat;
  ctx.fillStyle = vinyet(ctx, W, H);
  ctx.fillRect(0, 0, W, H);
  ctx.globalAlpha = 1;
  ctx.fillStyle = '#07090D';
  ctx.fillRect(0, 0, W, pita);
  ctx.fillRect(0, H - pita, W, pita);
  ctx.restore();
}

/** The badge of the size `besar` lies on the panel's inner end: the texts have the rest. */
function gambarPanel(ctx: Ctx, tim: Tim, nama: string, x: number, y: number, lebar: number, besar: number) {
  const bebas = lebar + JARAK_PANEL - 1.3 * besar;
  const tengah = tim === 'maju' ? x + bebas / 2 : x + lebar - bebas / 2;
  teksTim.maksW = teksNama.maksW = bebas - 16;
  gambarKotakBulat(ctx, x, y, lebar, TINGGI_PANEL, 14, WARNA_TIM[tim], 3);
  gambarTeks(ctx, NAMA_TIM[tim], tengah, y + 17, 20, '#FFFFFF', teksTim);
  gambarTeks(ctx, nama, tengah, y + 37, 15, WARNA_TIM.krem, teksNama);
}

/** The title's centre, the badge's size and a panel's width. */
function tataJudul() {
  const { W, H, arah } = RENDER_25;
  const besar = 0.13 * Math.min(W, H);
  // Below the polished look's bar of the finish wall.
  const turun = ADEGAN_25.tembokFinis ? 0.04 : 0;
  if (arah === 'tegak') return { x: W / 2, y: (0.36 + turun) * H, besar, lebar: Math.min(0.42 * W, 300) };
  // On a wide screen the car reaches up to a third of the height, and the widgets from the left almost to the middle.
  return { x: 0.66 * W, y: 0.22 * H, besar, lebar: Math.min(0.185 * W, 300) };
}

/** The box of badge and panels, in fractions of the canvas: nothing else may cover them. */
function kotakJudul(): Kotak {
  const { W, H } = RENDER_25;
  const { x, y, besar, lebar } = tataJudul();
  const separuh = lebar + JARAK_PANEL;
  const h = 1.55 * besar + TINGGI_PANEL;
  return { x: (x - separuh) / W, y: (y - besar) / H, w: (2 * separuh) / W, h: h / H };
}

function gambarJudul(ctx: Ctx, { t, maju, mundur }: { t: number } & Record<Tim, string>) {
  const { x, y, lebar, ...tata } = tataJudul();
  const besar = tata.besar * EASING.outBack(jepitSatu(t / 0.35));
  const geser = JARAK_PANEL + (1 - EASING.outCubic(jepitSatu(t / 0.3))) * x;
  ctx.save();
  ctx.globalAlpha = 1 - jepitSatu((t - 1.55) / 0.35);
  gambarPanel(ctx, 'maju', maju, x - lebar - geser, y + 0.55 * besar, lebar, tata.besar);
  gambarPanel(ctx, 'mundur', mundur, x + geser, y + 0.55 * besar, lebar, tata.besar);
  lencana.rot = 0.8 * t;
  if (besar > 1) gambarLencana(ctx, 'WAR!', x, y, besar, lencana);
  ctx.restore();
}

export function buatMomenWar(k: KonteksMomen) {
  const { G, S, host, partikel } = k;
  const kubu = { maju: { ada: false, terbesar: 0, by: '' }, mundur: { ada: false, terbesar: 0, by: '' } };
  let kuat = 0;
  let perangT = 0;
  let lepasT = 0;
  let jam = 0;
  let judulT = -99;
  let judul: ({ t: number } & Record<Tim, string>) | null = null;
  let tabungan = 0;
  let sisi = 1;

  /** Whether gifts of both teams are pushing; it notes the sender of each team's largest. */
  function sedangPerang() {
    const { maju, mundur } = kubu;
    maju.ada = mundur.ada = false;
    maju.terbesar = mundur.terbesar = 0;
    maju.by = mundur.by = '';
    if (S.fase !== 'main') return false;
    for (const { m, bonus, kind, g, by } of S.pushes) {
      if (!m || bonus || JENIS_LIKE.has(kind) || (g === 'musuh' && G.perisai)) continue;
      const tim = g === 'musuh' ? mundur : maju;
      tim.ada = true;
      if (!by || Math.abs(m) <= tim.terbesar) continue;
      tim.terbesar = Math.abs(m);
      tim.by = by;
    }
    return maju.ada && mundur.ada;
  }

  function perbarui(dt: number) {
    const perang = sedangPerang();
    const { sinematik } = ADEGAN_25;
    jam += dt;
    lepasT = perang ? 0 : lepasT + dt;
    if (perang) perangT += dt;
    else if (lepasT > TENGGANG) perangT = 0;
    kuat += sinematik && perangT > 0 ? (1 - kuat) * Math.min(1, 2.4 * dt) : -kuat * Math.min(1, 1.6 * dt);
    ADEGAN_25.pita = Math.round(TINGGI_PITA * Math.min(RENDER_25.W, RENDER_25.H) * EASING.outCubic(kuat));
    if (kuat > 0.4) k.dekat(1 + 0.08 * kuat, 0.4);

    if (judul) judul.t += dt;
    // In the same place a cinema has its own "WAR!", a ribbon its names, the finish its title, and a countdown its number.
    const { adaSinema, adaPitaGift, adaFinis, adaHitung } = ADEGAN_25;
    const terpakai = adaSinema || adaPitaGift || adaFinis || adaHitung;
    if (judul && (judul.t >= JUDUL.lama || terpakai)) judul = null;
    if (sinematik && perang && !terpakai && perangT >= JUDUL.setelah && jam - judulT >= JUDUL.jeda) {
      judulT = jam;
      const nama = (tim: Tim) => singkatkanNama(kubu[tim].by, NAMA_MAKS);
      judul = { t: 0, maju: nama('maju'), mundur: nama('mundur') };
    }
    ADEGAN_25.judulWar = judul && (ADEGAN_25.judulWar ?? kotakJudul());

    if (!partikel || kuat <= 0.3) return;
    for (tabungan += 10 * kuat * dt; tabungan >= 1; tabungan--) {
      sisi = -sisi;
      partikel.pancarDi('debu', DEBU, host.u() + 1.2 * sisi, 0.9, 0.1);
    }
  }

  return {
    perbarui,
    gambar(ctx: Ctx) {
      if (kuat >= 0.01) gambarTepi(ctx, kuat);
      if (judul) gambarJudul(ctx, judul);
    },
    /** Its strength, 0 to 1. */
    get W() {
      return kuat;
    },
    /** The titles keep their distance across rounds. */
    reset() {
      kuat = ADEGAN_25.pita = 0;
      perangT = 0;
      judul = null;
      ADEGAN_25.judulWar = null;
    },
  };
}
