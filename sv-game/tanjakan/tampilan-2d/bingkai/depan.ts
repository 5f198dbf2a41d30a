// The layers in front of the road: the stand, the banners, the bars and the boards.
import { saatBerubah } from '../../hud/saat-berubah';
import type { HitungMenang } from '../../inti/tipe-menang';
import { ADEGAN_25, hitungTotalTim, RENDER_25 } from '../../kanvas';
import type { Dorongan, KeadaanHud } from '../../tipe';
import { rigHost } from '../kendaraan';
import { type Ctx, KEADAAN_P2 } from '../kuas';
import { gambarGarisLaju } from '../layar/laju';
import type { MasukanVs } from '../layar/panel-vs';
import type { InfoPapan } from '../layar/papan-hud';
import type { MasukanTribun } from '../layar/tribun';
import { labelPendorong } from '../pendorong/label';
import type { Tata2d } from '../pendorong/tata';
import { gambarPita } from '../pita/umpan';
import type { Ruang2d } from '../ruang';
import { KUALITAS_2D } from '../tetapan';

const TANPA_DORONGAN: readonly Dorongan[] = [];

const buatTanda = (kelas: string) =>
  saatBerubah((ada: boolean) => void globalThis.document?.documentElement.classList.toggle(kelas, ada));

export function buatLapisDepan(ruang: Ruang2d) {
  const { G, S, V, menang, pemandangan, elemen, momen2d } = ruang;
  const tribun: MasukanTribun = { yJalan: 0, pendukung: null, timJoin: null, kebakaran: false, akhir: false };
  const vs: MasukanVs = { maju: 0, mundur: 0, skala: 1, alfa: 0, yJalan: 0, yTribun: 0, momen: false };
  const papan: InfoPapan = {
    win: 0,
    target: 0,
    menang: 'keduanya',
    hitung: null,
    tahanDetik: 0,
    fw: null,
    mobilKunci: '',
    hanyaWin: false,
    pengukur: true,
    redup: false,
  };

  /** A card, a result, a vote or a giant has the middle of the screen. */
  const adaMomen = () => momen2d.aktif() || elemen.aktifTengah();

  const adaAdegan = () => ruang.wilayah.beku || ruang.videoWin.beku;

  /** The senders' labels and the phone's comments lie over the canvas, and give way to what covers it by these classes. */
  const tandaiMomen = buatTanda('t2d-momen');
  const tandaiKanan = buatTanda('t2d-raksasa-kanan');
  /** So do the gift lists, a duel's cards and clock and the start's countdown, to what has the whole screen. */
  const tandaiAdegan = buatTanda('t2d-adegan');

  function gambarTribun(ctx: Ctx, hitung: HitungMenang | null, dt: number) {
    tribun.yJalan = RENDER_25.H * V.ty;
    tribun.pendukung = elemen.st.pendukung;
    tribun.timJoin = G.timJoin;
    tribun.kebakaran = pemandangan.zona() === 'kebakaran';
    tribun.akhir = hitung !== null && hitung.sisa <= menang.akhirDetik() + 2;
    ruang.depan.gambar(ctx, tribun, dt);
    if (KUALITAS_2D[RENDER_25.kualitas].rinci && !KEADAAN_P2.siap) pemandangan.gambarRumput();
  }

  function gambarVs(ctx: Ctx, dt: number) {
    const { H, arah } = RENDER_25;
    vs.skala = G.skala();
    hitungTotalTim(S.fase === 'main' ? S.pushes : TANPA_DORONGAN, vs.skala, vs);
    vs.alfa = V.diam;
    vs.yJalan = H * V.ty;
    vs.yTribun = H * (arah === 'tegak' ? 0.648 : 0.69);
    vs.momen = momen2d.aktif() || elemen.aktifMenutup() || ruang.wilayah.beku;
    ruang.panelVs.gambar(ctx, vs, dt);
  }

  function gambar(ctx: Ctx, tata: Tata2d, hitung: HitungMenang | null, dt: number) {
    gambarTribun(ctx, hitung, dt);
    gambarVs(ctx, dt);
    gambarGarisLaju(ctx, V.vT, ruang.host.suspensi.beban, V.diam);
    momen2d.gambarUdara(ctx);
    if (KEADAAN_P2.siap) ruang.splashB.gambar(ctx);
    else gambarPita(ctx, ruang.pita, dt);
    ruang.war.gambar(ctx, vs, vs.skala, dt);
    ruang.hitungMundur.perbarui(dt, hitung?.sisa, menang.akhirDetik());
    ruang.hitungMundur.gambar(ctx);
    pemandangan.gambarKonfeti();
    // The labels are page elements, and would lie on the podium or the scene.
    if (elemen.aktifPodium() || adaAdegan()) G.hud.orangSelesai?.();
    else labelPendorong(ruang, tata, ruang.hitungMundur.kotak(), elemen.kotakRaksasa);
    elemen.gambar(ctx, dt);
    tandaiKanan(elemen.kotakRaksasa.some(({ x }) => x > 0.5));
    tandaiMomen(momen2d.aktif() || elemen.aktifMenutup() || adaAdegan());
    tandaiAdegan(ruang.wilayah.beku || ruang.videoWin.aktif !== null);
  }

  function gambarPapan(ctx: Ctx, hud: KeadaanHud, hitung: HitungMenang | null, dt: number) {
    // On a wide screen the podium's title stands where the boards hang.
    if (elemen.aktifPodium() && RENDER_25.arah === 'datar' && !ruang.videoWin.aktif) return;
    papan.win = S.win;
    papan.target = S.aturan.targetWin || 0;
    papan.menang = menang.mode();
    papan.hitung = hitung;
    papan.tahanDetik = menang.tahanDetik();
    papan.fw = menang.st.fw;
    papan.mobilKunci = rigHost(V.mobil);
    papan.hanyaWin = elemen.aktifPodium();
    // The gauges hang where the trophy stands.
    papan.pengukur = !papan.hanyaWin && !ruang.videoWin.aktif;
    const menutupi = adaMomen() || ruang.wilayah.beku || hitung !== null;
    papan.redup = menutupi && ADEGAN_25.ovl?.zona?.redup !== false;
    ruang.papanHud.gambar(ctx, hud, papan, dt);
  }

  return { gambar, gambarPapan, adaMomen, adaAdegan };
}
