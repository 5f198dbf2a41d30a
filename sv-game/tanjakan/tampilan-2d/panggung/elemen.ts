import { jepitSatu } from '../../../runtime/kanvas/easing';
// What the service's stage messages and the largest gifts put on the screen.
import { KENDARAAN_TINGKAT } from '../../../shared/tanjakan/kendaraan';
import type { Kotak } from '../../../shared/tanjakan/tabel';
import { DAFTAR_TIM } from '../../../shared/tim';
import { buatDaftarKotak } from '../../daftar-kotak';
import type { KeadaanMenang } from '../../inti/tipe-menang';
import {
  buatPesanPanggung,
  buatTeriakan,
  type GayaTulisan,
  gambarKotakBulat,
  gambarPapanGo,
  gambarTeksCache,
  letakElemen,
  normalkanTim,
  RENDER_25,
  tandaiPodiumTim,
  terapkanElemenBaru,
} from '../../kanvas';
import type { KeadaanRonde } from '../../tipe';
import { petakBulat } from '../dunia/coret';
import type { Isyarat2d } from '../keadaan';
import type { Ctx } from '../kuas';
import { selimuti } from '../layar/cuaca';
import { WARNA_TIM_2D } from '../tetapan';
import { langkahRaksasa, type Raksasa, tambahRaksasa } from './antre-raksasa';
import { berhakPanggung, gambarPodiumTim, gambarTop3, pekatPodium } from './peringkat';
import { gambarRaksasa, kotakRaksasa, masukRaksasa } from './raksasa';

export interface OpsiLapisElemen extends Pick<Isyarat2d, 'bunyi' | 'guncang'> {
  S: Pick<KeadaanRonde, 'fase' | 'aturan' | 'dataHasil'>;
  menang: { readonly st: Pick<KeadaanMenang, 'aturan' | 'fw'> };
  /** A duel's two cards have the middle of the screen. */
  kartuAdu(): boolean;
}

const TEKS_HP: GayaTulisan = { huruf: 'teks' };

export function buatLapisElemen2d({ S, menang, bunyi, guncang, kartuAdu }: OpsiLapisElemen) {
  const panggung = buatPesanPanggung({ S, tampilan: '2d', bunyi, aturanGo: () => menang.st.aturan?.go });
  const teriakan = buatTeriakan(undefined, { y: 0.46, lebar: 0.34, tinggi: 0.13 });
  const st = Object.assign(panggung.st, { raksasa: [] as Raksasa[] });
  const kotakSemua = buatDaftarKotak();
  let tengah = false;
  let menutup = false;
  let berpodium = false;

  /** Offers a gift for a fly-in; true when it gets one, or joins one. */
  function raksasa(km: string, nama: string, av: string, n: number, meter: number, sisi: string): boolean {
    if (!KENDARAAN_TINGKAT[km]?.sinema || !letakElemen('besar').on) return false;
    const tim = normalkanTim(sisi);
    const baru = {
      km,
      nama: nama || 'Penonton',
      av,
      n: n || 1,
      meter: meter || 0,
      tim,
      t: 0,
      tunggu: 0,
      tabrak: false,
    };
    if (!tambahRaksasa(st.raksasa, baru)) return false;
    teriakan.mulai(tim, RENDER_25.waktu);
    return true;
  }

  /** The result has the screen to itself and drops them all. The start's countdown stands where their metres do. */
  function majukan(dt: number) {
    if (!letakElemen('besar').on || S.fase === 'hasil') st.raksasa.length = 0;
    else if (S.fase === 'main') langkahRaksasa(st.raksasa, dt);
  }

  function gambarTembokFinis(ctx: Ctx) {
    const { fw } = menang.st;
    const { W, H, arah } = RENDER_25;
    // Upright the giants' words take the whole width.
    if (!fw || S.fase === 'hasil' || (arah === 'tegak' && st.raksasa.length > 0)) return false;
    const lebar = 280 * letakElemen('tembok').lw;
    const x = (W - lebar) / 2;
    const y = 0.2 * H;
    const bagian = jepitSatu(fw.hp / Math.max(1, fw.hpMax));
    const warna = WARNA_TIM_2D[bagian < 0.3 ? 'mundur' : 'maju'];
    gambarKotakBulat(ctx, x, y - 18, lebar, 36, 18, 'rgba(26,18,40,0.88)', 2.5, WARNA_TIM_2D.emas);
    if (bagian > 0) petakBulat(ctx, x + 4, y - 14, Math.max(14, (lebar - 8) * bagian), 28, 14, warna);
    gambarTeksCache(ctx, `HP TEMBOK FINIS ${Math.round(100 * bagian)}%`, W / 2, y, 13, '#FFFFFF', TEKS_HP);
    return true;
  }

  function gambarGo(ctx: Ctx) {
    const go = panggung.goKini();
    if (go) gambarPapanGo(ctx, go, 0.27 * RENDER_25.H);
    return go !== null;
  }

  const gambarTigaBesar = (ctx: Ctx) => S.fase !== 'hasil' && gambarTop3(ctx, st.pendukung);
  const gambarIsiPodium = (ctx: Ctx) => st.podium && gambarPodiumTim(ctx, st.podium, panggung.lamaPodium());

  function gambarPodium(ctx: Ctx) {
    const podium = letakElemen('podium').on ? panggung.podiumKini() : null;
    if (!podium || !berhakPanggung(podium)) return false;
    const pekat = pekatPodium(podium, panggung.lamaPodium());
    if (pekat <= 0) return true;
    ctx.save();
    ctx.globalAlpha *= pekat;
    // The veil covers the canvas wherever the streamer has moved the podium.
    selimuti(ctx, '#1C1060', 0.74);
    terapkanElemenBaru(ctx, 'podium', 0.5, 0.5, gambarIsiPodium);
    ctx.restore();
    return true;
  }

  /** One of each team at a time. */
  function gambarSemuaRaksasa(ctx: Ctx) {
    kotakSemua.kosongkan();
    if (S.fase === 'siap') return false;
    for (const tim of DAFTAR_TIM) {
      const satu = st.raksasa.find((lain) => lain.tim === tim);
      if (!satu) continue;
      if (!satu.tabrak && masukRaksasa(satu) >= 0.98) {
        satu.tabrak = true;
        guncang(0.9);
        bunyi('tabrak', { kuat: 1 });
      }
      gambarRaksasa(ctx, satu, !kartuAdu());
      const { x, y, w, h } = kotakRaksasa(tim);
      kotakSemua.tambah(x, y, w, h);
    }
    return st.raksasa.length > 0;
  }

  /** Moves the rest on, also what is switched off, and draws all; tells whether anything showed. */
  function gambar(ctx: Ctx, dt: number): boolean {
    panggung.perbarui(dt);
    teriakan.perbarui(dt);
    const tembok = terapkanElemenBaru(ctx, 'tembok', 0.5, 0.17, gambarTembokFinis);
    const go = terapkanElemenBaru(ctx, 'go', 0.5, 0.2, gambarGo);
    const top3 = terapkanElemenBaru(ctx, 'top3', 1, 0.56, gambarTigaBesar);
    const podium = gambarPodium(ctx);
    const besar = gambarSemuaRaksasa(ctx);
    teriakan.gambar(ctx);
    if (podium !== berpodium) tandaiPodiumTim(podium);
    berpodium = podium;
    menutup = go || podium || (S.fase === 'hasil' && S.dataHasil !== null);
    tengah = menutup || besar;
    return tembok || go || top3 || podium || besar || teriakan.aktif;
  }

  return {
    st,
    pesan: panggung.pesan,
    raksasa,
    /** Moves the giants on. */
    majukan,
    gambar,
    /** The boxes of the giants in the last frame, in fractions of the canvas. */
    kotakRaksasa: kotakSemua.daftar as readonly Kotak[],
    adaGo: () => panggung.goKini() !== null && letakElemen('go').on,
    /** Something took the middle of the screen in the last frame. */
    aktifTengah: () => tengah,
    /** The same, but for giants: they leave the car and what is below it free. */
    aktifMenutup: () => menutup,
    aktifPodium: () => berpodium,
  };
}
