import { jepitSatu } from '../../../runtime/kanvas/easing';
// The win modes as the polished look shows them: finish wall, start zone, countdown, and the carried pushes' banner.
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import type { DaftarKotak } from '../../daftar-kotak';
import { buatPengendaliMenang } from '../../inti/cara-menang';
import {
  ADEGAN_25,
  buatHitungMundur,
  buatJudulHasil,
  formatAngka,
  gambarKotakBulat,
  gambarKotakPolos,
  gambarTeksCache,
  guncangKamera,
  kotakElemen,
  letakElemen,
  RENDER_25,
  terapkanElemenBaru,
} from '../../kanvas';
import type { IntiTanjakan, PerTim } from '../../tipe';
import { geserPortal } from '../klasik/dunia';
import type { JalanT2 } from '../t2';
import { ANGKA_KANAN, type KonteksPoles, PUTIH, TEKS_KIRI, TEKS_POLOS } from './konteks';
import { garisElemen, geserDariWidget, LEBAR_TENGAH, tepiWidgetAtas } from './ruang';

const TINGGI_BAR_TEMBOK = 46;
/** The countdown's places beside the middle: between the two "WAR!" of a cinema, and above a wide screen's car. */
const TEPI_HITUNG = { tegak: { x: 0.5, y: 0.36 }, datar: { x: 0.53, y: 0.14 } };
/** Upright, between a vote's panel and the car. */
const TEPI_GO = { x: 0.5, y: 0.475 };
const LAMA_LANJUT = 3.4;
/** Below the vehicles and their badges. */
const Y_LANJUT = 0.75;
/** Fewer of the core's metres are not worth a banner. */
const LANJUT_MIN = 0.5;

/** The wall bar's centre line, before its element's offset. */
export function yBarTembok(): number {
  const { W, H } = RENDER_25;
  // Upright, the WAR bar has the line right below the widgets.
  const dasar = H >= W && !letakElemen('tembok').atur ? 0.17 * H : 0;
  return garisElemen('tembok', dasar, tepiWidgetAtas(LEBAR_TENGAH) + 8 + TINGGI_BAR_TEMBOK / 2);
}

/** Its lower edge, where it is drawn. */
export function tepiBarTembok(): number {
  const { uk, y } = letakElemen('tembok');
  return yBarTembok() + y * RENDER_25.H + (uk * TINGGI_BAR_TEMBOK) / 2;
}

export type MenangPoles = ReturnType<typeof buatMenangPoles>;

export function buatMenangPoles(
  inti: Pick<IntiTanjakan, 'G' | 'S' | 'akhiri'>,
  { bunyi, kini, panggung }: Pick<KonteksPoles, 'bunyi' | 'kini' | 'panggung'>,
  jalur: Pick<JalanT2, 'zonaStart'>,
  saatGanti: (on: boolean) => void,
) {
  const { G, S } = inti;
  const tembok: NonNullable<typeof ADEGAN_25.tembokFinis> = { u: 0, status: 'utuh', goyang: 0 };
  const hitung = buatHitungMundur({
    y: 0.46,
    tepi() {
      if (RENDER_25.arah === 'datar' || ADEGAN_25.adaSinema) return TEPI_HITUNG[RENDER_25.arah];
      return panggung.goKini() && letakElemen('go').on ? TEPI_GO : null;
    },
    kilat: 0.28,
    bunyi,
    saatAkhir: () => guncangKamera(RENDER_25.kurangGerak ? 0.4 : 1.4),
  });
  const kendali = buatPengendaliMenang(inti, {
    kunciSesi: 'tn25-poles-menang',
    syarat: ({ versi, versiPilih }) => versi === 'poles' && versiPilih !== 'klasik',
    geserBatas: (meter) => geserPortal(-meter),
    sesudahSiap: tampilkanMode,
    saatGanti(on) {
      ADEGAN_25.judulHasil = on ? buatJudulHasil(st) : null;
      if (!on) {
        ADEGAN_25.tembokFinis = lanjut = null;
        ADEGAN_25.adaHitung = false;
        hitung.perbarui(0, null, 0);
        tampilkanMode();
      }
      saatGanti(on);
    },
  });
  const { st, cm } = kendali;
  let lanjut: { mulai: number; teks: string } | null = null;
  let geserTembok = 0;

  function segarkanTembok() {
    const { fw } = st;
    ADEGAN_25.tembokFinis = fw && G.track ? tembok : null;
    if (!fw || !G.track) return;
    tembok.u = G.track.ujung + 0.4;
    tembok.status = fw.jebol || fw.hp <= 0 ? 'jebol' : fw.hp <= fw.hpMax / 2 ? 'retak' : 'utuh';
    tembok.goyang = kini() - fw.tekanT < 0.4 ? 1 : 0;
  }

  function tampilkanMode() {
    const timer = st.on && cm.mode() === 'timer';
    globalThis.document?.documentElement.classList.toggle('tn-menang-timer', timer);
    jalur.zonaStart(timer ? { u0: -cm.zona(), u1: -0.7 } : null);
    if (st.on) segarkanTembok();
  }

  const modeTembok = () => st.on && S.fase !== 'hasil' && cm.mode() === 'dinding';

  /** Upright, the bar stands beside a staged duel's cards. */
  function geserDariAdu(kiri: number, atas: number, lebar: number) {
    const { W, H, arah } = RENDER_25;
    if (letakElemen('tembok').atur || arah === 'datar') return 0;
    const isi = { x: kiri / W, y: atas / H, w: lebar / W, h: TINGGI_BAR_TEMBOK / H };
    const { x, y, w, h } = kotakElemen('tembok', 0.5, 0.17, isi);
    return geserDariWidget(x * W, y * H, w * W, h * H);
  }

  function gambarBarTembok(ctx: Ctx) {
    const { fw } = st;
    const { lw, uk } = letakElemen('tembok');
    const lebar = 280 * lw;
    const y = yBarTembok();
    const tengah = (RENDER_25.W - lebar) / 2;
    geserTembok = geserDariAdu(tengah, y - TINGGI_BAR_TEMBOK / 2, lebar);
    const kiri = tengah + geserTembok / uk;
    const sisa = fw ? jepitSatu(fw.hp / (fw.hpMax || 1)) : 1;
    const warna = sisa > 0.5 ? '#9BF07A' : sisa > 0.2 ? WARNA_TIM.emas : '#FF6B5E';
    const r = TINGGI_BAR_TEMBOK / 2;
    gambarKotakBulat(ctx, kiri, y - r, lebar, TINGGI_BAR_TEMBOK, r, 'rgba(26,18,40,0.86)', 3, WARNA_TIM.emas);
    gambarTeksCache(ctx, 'TEMBOK FINIS', kiri + 18, y - 9, 16, WARNA_TIM.emas, TEKS_KIRI);
    gambarTeksCache(ctx, `${formatAngka((fw?.hp ?? 0) * G.D())} m`, kiri + lebar - 18, y - 9, 16, PUTIH, ANGKA_KANAN);
    gambarKotakPolos(ctx, kiri + 18, y + 6, lebar - 36, 9, 4.5, 'rgba(255,255,255,0.18)');
    if (sisa > 0) gambarKotakPolos(ctx, kiri + 18, y + 6, (lebar - 36) * sisa, 9, 4.5, warna);
  }

  function gambarLanjut(ctx: Ctx) {
    if (!lanjut) return;
    const { W, H } = RENDER_25;
    const t = kini() - lanjut.mulai;
    const lebar = Math.min(0.8 * W, 40 + 13 * lanjut.teks.length);
    ctx.save();
    ctx.globalAlpha *= jepitSatu(Math.min(t / 0.25, (LAMA_LANJUT - t) / 0.4));
    gambarKotakBulat(ctx, (W - lebar) / 2, Y_LANJUT * H - 20, lebar, 40, 20, 'rgba(26,18,40,0.82)', 3, WARNA_TIM.emas);
    gambarTeksCache(ctx, lanjut.teks, W / 2, Y_LANJUT * H, 20, PUTIH, TEKS_POLOS, lebar - 24);
    ctx.restore();
  }

  return {
    kendali,
    modeTembok,
    /** How far right of its place the wall's bar was drawn last, px. */
    geserTembok: () => geserTembok,
    /** The banner of the carried pushes, which badges keep clear of. */
    pesanLanjut(kotak: DaftarKotak) {
      if (!lanjut) return;
      const { W, H } = RENDER_25;
      const { uk, x, y } = letakElemen('sisa');
      const lebar = uk * Math.min(0.8 * W, 40 + 13 * lanjut.teks.length);
      kotak.tambah((0.5 + x) * W - lebar / 2, (Y_LANJUT + y) * H - 20 * uk, lebar, 40 * uk);
    },
    menghitung: () => hitung.angka > 0,
    kotakHitung: hitung.kotak,
    atur(aturan: unknown) {
      kendali.atur(aturan);
      tampilkanMode();
    },
    ronde() {
      kendali.ronde();
      tampilkanMode();
    },
    langkah(dt: number, jamBerjalan: boolean) {
      kendali.langkah(dt, jamBerjalan);
      if (!st.on) return;
      segarkanTembok();
      hitung.perbarui(dt, dt > 0 ? cm.hitung()?.sisa : null, cm.akhirDetik());
      ADEGAN_25.adaHitung = hitung.angka > 0;
    },
    /** Pushes that were carried into this round, in the core's metres. */
    lanjut({ maju, mundur }: PerTim<number>) {
      const bagian = (panah: string, m: number) => (m > LANJUT_MIN ? `${panah} ${formatAngka(m * G.skala())} m` : '');
      const isi = [bagian('▲', maju), bagian('▼', mundur)].filter(Boolean).join('  ');
      if (st.on && isi) lanjut = { mulai: kini(), teks: `LANJUT · ${isi}` };
    },
    /** Whether there is anything to draw; asking also ends the banner. */
    tampil() {
      if (lanjut && kini() - lanjut.mulai >= LAMA_LANJUT) lanjut = null;
      return lanjut !== null || hitung.angka > 0 || modeTembok();
    },
    gambar(ctx: Ctx) {
      // On a wide screen a cinema's words stand there, upright the start's countdown.
      const tertutup = RENDER_25.arah === 'datar' ? ADEGAN_25.adaSinema : S.fase === 'siap';
      if (modeTembok() && !tertutup) terapkanElemenBaru(ctx, 'tembok', 0.5, 0.17, gambarBarTembok);
      hitung.gambar(ctx);
      if (lanjut) terapkanElemenBaru(ctx, 'sisa', 0.5, Y_LANJUT, gambarLanjut);
    },
  };
}
