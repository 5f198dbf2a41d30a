/*
 * Turns the time held in the finish zone into a fuel gauge, a countdown, sounds and confetti.
 * perbarui compares the game state with what it saw one step earlier, so an arrival or a win
 * starts its celebration once, and eases the values that gambar later paints. It also publishes
 * ADEGAN_25.adaFinis, which the war title reads to stay away, so this updater has to run before
 * that of the war. gambar changes no timer and can be left out for a frame without harm to the
 * sequence.
 */
import { jepitSatu } from '../../../../runtime/kanvas/easing';
// Holding in the finish zone is shown as filling up at the pump.
import type { Ctx } from '../../../../runtime/kanvas/jalur';
import { HITUNG_AKHIR } from '../../../../shared/tanjakan/arena';
import {
  ADEGAN_25,
  EASING,
  gambarLencana,
  gambarMeteranBensin,
  gambarTeks,
  RENDER_25,
  type TitikLayar,
} from '../../../kanvas';
import type { KonteksMomen } from '../konteks';
import type { OpsiPartikel } from '../partikel';
import { SKALA_PROPERTI } from '../skala';

const WARNA_KONFETI = ['#FFD23F', '#36B35A', '#E2463A', '#3F7AD9', '#FFFFFF', '#FF8AD8', '#34D6C8'];
const KONFETI = { v: 0.4, z: 3.5, sebar: 1.6, laju: 5.5, umur: 2.8, ukuran: 11, grav: 6, drag: 0.8 };
const TETES: OpsiPartikel = { du: 0.2, dz: 1.5, umur: 0.5, ukuran: 7, warna: '#F2B233', grav: 12 };
/**
 * Seconds. A judulT at or above this means that no title is showing, which is why the start and
 * reset both set it to this value.
 */
const LAMA_JUDUL = 1.9;
/** A car that is pushed in and out of the zone sounds the fanfare only after this long a rest, s. */
const JEDA_FANFAR = 6;

/**
 * Shared by all draws: alfa and maksW are overwritten before each use, so the values here never
 * reach the canvas.
 */
const teksJudul = { garis: '#1A1228', alfa: 1, maksW: 0 };
const teksMeteran = { alfa: 1, maksW: 0 };
const lencana = { sudut: 10, latar: '#E2463A', warna: '#FFF6C8', rot: 0, alfa: 1 };

/** `hitung`: the countdown of the win modes stands below the title, its top at 0.34 of the screen's height. */
function gambarJudul(ctx: Ctx, atap: TitikLayar, t: number, hitung: boolean) {
  const { W, H, proj } = RENDER_25;
  const besar = Math.min(0.16 * W, 104);
  const skala = 1 + 0.6 * Math.max(0, 1 - t / 0.3);
  // With W 720 and H 1280 the size is 104, so the title may go down to y 435, or to 398 above a
  // countdown, and never rises over 371.
  const terendah = 0.34 * H - (hitung ? 0.36 * besar : 0);
  // Below the widgets, however near the camera is.
  const y = Math.max(0.29 * H, Math.min(atap.y - 150 * proj.zoom, terendah));
  teksJudul.alfa = Math.min(1, (LAMA_JUDUL - t) / 0.5);
  teksJudul.maksW = 0.9 * W;
  ctx.save();
  ctx.transform(skala, 0, 0, skala, W / 2, y);
  ctx.rotate(-0.06);
  gambarTeks(ctx, 'FINISH!', 0, 0, besar, '#FFE27A', teksJudul);
  ctx.restore();
}

export function buatMomenFinis(k: KonteksMomen) {
  const { S, host, partikel } = k;
  const atap = { x: 0, y: 0 };
  const meteran = { alfa: 0, kilau: 0, merah: 0 };
  let isi = 0;
  let jam = 0;
  let masuk = false;
  // Far enough in the past for the very first arrival to pass the JEDA_FANFAR test while jam is
  // still near 0.
  let masukT = -99;
  let menang = false;
  let judulT = LAMA_JUDUL;
  let diAtasHitung = false;
  let glugT = 0;
  let tabungan = 0;
  let angka = 0;
  let angkaT = 0;

  function rayakan(besar: boolean) {
    judulT = 0;
    diAtasHitung = !besar && ADEGAN_25.hitungSeragam;
    k.kilat?.(besar ? 0.5 : 0.32, '#FFF6C8');
    k.guncang?.(besar ? 0.5 : 0.3);
    for (const warna of WARNA_KONFETI)
      partikel?.sembur('konfeti', besar ? 14 : 8, { ...KONFETI, u: host.u() + 2, warna });
  }

  function tiba() {
    // The rest is measured from arrival to arrival, and a silent arrival renews it as well.
    if (jam - masukT >= JEDA_FANFAR) k.bunyi('tnFinis', { kuat: 0.9 });
    masukT = jam;
    glugT = 0.2;
    rayakan(false);
  }

  function mengisi(dt: number) {
    k.dekat(1.16, 0.5);
    glugT -= dt;
    if (glugT <= 0) {
      glugT = 1.05;
      k.bunyi('tnGlug', { kuat: 0.75 });
    }
    // The fraction left over is carried to the next step, so 7 drops a second come out at any
    // frame rate; at 60 steps a second one falls about every ninth step.
    for (tabungan += 7 * dt; tabungan >= 1; tabungan--) {
      partikel?.pancarDi('tetes', TETES, host.belakangU() + 0.2 * host.panjang(), 0.9, 1.5);
    }
  }

  function perbarui(dt: number) {
    // A hold time of 0 or none counts as 10, and the floor of 1 keeps the division below finite.
    const lama = Math.max(1, S.aturan.tahanFinish || 10);
    const menahan = S.fase === 'main' && S.finishT > 0;
    const juara = S.fase === 'hasil' && S.hasil === 'menang';
    const tuju = menahan ? S.finishT / lama : Number(juara);
    jam += dt;
    judulT += dt;
    // Filling closes 8 parts of the gap per second and draining 3; the cap at 1 stops a long frame
    // from overshooting the target.
    isi += (tuju - isi) * Math.min(1, dt * (tuju > isi ? 8 : 3));
    meteran.alfa += (Number(menahan || (juara && S.faseT < 1.8)) - meteran.alfa) * Math.min(1, 6 * dt);

    // Both edges must be tested before masuk and menang take the new state, and adaFinis set after
    // them, because rayakan restarts judulT.
    if (menahan && !masuk) tiba();
    if (juara && !menang) rayakan(true);
    masuk = menahan;
    menang = juara;
    ADEGAN_25.adaFinis = menahan || judulT < LAMA_JUDUL;

    const sisa = lama - S.finishT;
    // With 10 s to hold and 7.6 done, 2.4 remain and the number is 3. It stays at 1 until the
    // phase changes, since 0 stands for no number.
    const baru = menahan && sisa <= HITUNG_AKHIR.detik ? Math.max(1, Math.ceil(sisa)) : 0;
    angkaT = baru === angka ? angkaT + dt : 0;
    angka = baru;
    meteran.merah = angka ? 0.5 + 0.5 * Math.sin(10 * jam) : 0;
    meteran.kilau = juara ? Math.max(0, 1 - S.faseT / 1.5) : menahan ? 0.35 + 0.25 * Math.sin(5 * jam) : 0;
    if (menahan) mengisi(dt);
  }

  function gambar(ctx: Ctx) {
    const { alfa } = meteran;
    host.jangkar('atap', atap);
    // Comes before the early return because the title may outlive the gauge.
    if (judulT < LAMA_JUDUL && !ADEGAN_25.adaSinema) gambarJudul(ctx, atap, judulT, diAtasHitung);
    if (alfa < 0.02) return;
    const { zoom } = RENDER_25.proj;
    const skala = SKALA_PROPERTI * 0.62 * zoom;
    const y = atap.y - 78 * zoom;
    // The eased fill only creeps towards 1, so it counts as full slightly earlier.
    const penuh = isi >= 0.995;
    gambarMeteranBensin(ctx, atap.x, y, skala, isi, meteran);
    teksMeteran.alfa = alfa * jepitSatu(2 * alfa);
    teksMeteran.maksW = 150 * zoom;
    const yTeks = y + 58 * skala + 10 * zoom;
    gambarTeks(
      ctx,
      penuh ? 'PENUH!' : 'ISI BENSIN',
      atap.x,
      yTeks,
      Math.max(12, 17 * zoom),
      penuh ? '#7DFF8A' : '#FFFFFF',
      teksMeteran,
    );
    if (!angka || ADEGAN_25.hitungSeragam) return;
    const ukuran = Math.max(18, 40 * zoom) * EASING.outBack(jepitSatu(angkaT / 0.3));
    lencana.rot = jam;
    lencana.alfa = alfa;
    gambarLencana(ctx, String(angka), atap.x + 90 * skala + 34 * zoom, y - 10 * zoom, ukuran, lencana);
  }

  return {
    perbarui,
    gambar,
    // jam and masukT are kept, so the pause between fanfares also holds across a reset.
    reset() {
      isi = meteran.alfa = angka = 0;
      masuk = menang = ADEGAN_25.adaFinis = false;
      judulT = LAMA_JUDUL;
    },
    keadaan: () => ({ isi: Math.round(100 * isi) / 100, tampil: meteran.alfa > 0.5 }),
  };
}
