// The layer's part of a frame: who stands by the road on the game's canvas, and all else on a canvas above the HUD.
import type { Ctx } from '../../../runtime/kanvas/jalur';
import type { IdElemen } from '../../../shared/tanjakan/elemen-kanvas';
import { ELEMEN } from '../../../shared/tanjakan/tanpa-teks.tetap';
import { buatDaftarKotak } from '../../daftar-kotak';
import { saatBerubah } from '../../hud/saat-berubah';
import {
  ADEGAN_25,
  ada,
  buatLapisAtas,
  gambarPapanGo,
  letakElemen,
  RENDER_25,
  TINGGI_PAPAN_GO,
  terapkanElemenBaru,
} from '../../kanvas';
import type { AktorGambar } from '../klasik/pendorong/aktor';
import type { KaitPendorong25 } from '../klasik/pendorong/jenis';
import { gambarDekalKendaraan, VAN_POLES } from './dekal';
import { gambarKhusus, KAIT_KHUSUS } from './khusus';
import type { KonteksPoles } from './konteks';
import { buatKursi } from './kursi';
import { buatLencanaSisa } from './lencana';
import { gambarSinema } from './lukis-sinema';
import { type MenangPoles, tepiBarTembok, yBarTembok } from './menang';
import { buatPenonton } from './penonton';
import { buatPodiumTim } from './podium';
import { buatRuang, garisElemen, geserBawaan, LEBAR_TENGAH, tepiWidgetAtas } from './ruang';
import type { Sinema } from './sinema';
import type { Sorot } from './sorot';
import { buatPanelTop3 } from './top3';
import { buatBarWar } from './war';

/** The vote's panel during an upright start, whose countdown stands in its usual place: below the car. */
const Y_GO_START = 0.69;
/** A stalled tab does not make the animations jump, s. */
const DT_MAKS = 0.1;

/**
 * Joins the look's visible parts and keeps their order within a frame. The hooks in `kait` run
 * while the game draws its pushers, and `gambar` then handles the rest, partly on the game's
 * canvas and partly on the layer above the HUD. Boxes and edges are mostly passed as functions, so
 * each part reads the current place and not the one at construction.
 */
export function buatLayarPoles(k: KonteksPoles, menang: MenangPoles, sinema: Sinema, sorot: Sorot) {
  const { G, S, host, panggung, aktif, kini } = k;
  const lapis = buatLapisAtas('poles', 4);
  const top3 = buatPanelTop3(k);
  const ruang = buatRuang(host, top3.kotak);
  const kursi = buatKursi(k, top3.kotak);
  const penonton = buatPenonton(k, ruang, kursi.duduk);
  const podium = buatPodiumTim(k, () => menang.kendali.alasan);
  const lencana = buatLencanaSisa(k, ruang);
  // Gives 0 when there is no wall bar to keep clear of; otherwise its lower edge plus 6.
  const tepiTembok = () => (menang.modeTembok() && letakElemen('tembok').on ? tepiBarTembok() + 6 : 0);
  const war = buatBarWar(k, tepiTembok);
  const kotakLapis = buatDaftarKotak();
  const tandaiSinema = saatBerubah(
    (ada: boolean) => void globalThis.document?.documentElement.classList.toggle('t25-sinema', ada),
  );
  // The list from the latest `udara` call, kept because `gambar` needs it for the badges and is
  // not given the pushers itself.
  let pendorong: readonly AktorGambar[] = [];
  let lalu: number | undefined;

  const kait: KaitPendorong25 = {
    ...KAIT_KHUSUS,
    udara(ctx, semua) {
      pendorong = semua;
      gambarKhusus(ctx, semua, host);
    },
    hias(ctx, a, pose, alfa) {
      if (!aktif()) return;
      // The incoming alpha is put back by hand, as no save is made around the two drawings.
      const semula = ctx.globalAlpha;
      ctx.globalAlpha = semula * alfa;
      gambarDekalKendaraan(ctx, pose);
      kursi.gambar(ctx, a, pose);
      ctx.globalAlpha = semula;
    },
  };

  const saatPodium = () => S.fase === 'hasil' && panggung.st.podium !== null;

  // Centre line of the vote's board, by situation: near the top during a podium, below the car
  // during an upright start unless the board has its own placement, and otherwise 72 below the
  // wall bar or the middle widgets.
  function yPapanGo() {
    const { W, H, arah } = RENDER_25;
    if (saatPodium()) return garisElemen('go', -H, 70);
    if (S.fase === 'siap' && arah === 'tegak' && !letakElemen('go').atur) return garisElemen('go', -H, Y_GO_START * H);
    const diAtas = menang.modeTembok() ? yBarTembok() + geserBawaan('tembok') + 33 : tepiWidgetAtas(LEBAR_TENGAH);
    return garisElemen('go', (H >= W ? 0.2 : 0.16) * H, diAtas + 72);
  }

  function gambarGo(ctx: Ctx) {
    const go = panggung.goKini();
    if (go) gambarPapanGo(ctx, go, yPapanGo(), true);
  }

  /** The lowest edge of what the spotlight cards stay under. */
  function tepiAtas() {
    const bawahGo = panggung.goKini() && letakElemen('go').on ? yPapanGo() + TINGGI_PAPAN_GO / 2 : 0;
    return Math.max(bawahGo, tepiWidgetAtas() + (menang.modeTembok() ? 66 : 0));
  }

  /** `tengah` is the centre line of an element that follows the widgets above it, and so leaves its default box. */
  function pesanTempat(id: IdElemen, tengah?: number, geser = 0) {
    // Reserves an element's box in pixels, and nothing if it is switched off. Boxes are stored as
    // shares of the screen; with `tengah` 300, a share of 0.1 and H = 1000, the top is 300 - 50 =
    // 250 before the element's own offsets.
    const { W, H } = RENDER_25;
    const { on, x, y, geserAtas } = letakElemen(id);
    for (const { id: nama, kotak } of ELEMEN) {
      if (!on || nama !== id) continue;
      const atas = tengah === undefined ? kotak.y * H : tengah - (kotak.h * H) / 2;
      kotakLapis.tambah((kotak.x + x) * W + geser, atas + (y + geserAtas) * H, kotak.w * W, kotak.h * H);
    }
  }

  // Rebuilds the list of areas the badges must avoid. It has to run after the spotlight cards are
  // drawn, because a `pita.h` of 0 is how it knows that there is no band in this frame.
  function kumpulkanKotakLapis() {
    kotakLapis.kosongkan();
    const { W, H } = RENDER_25;
    const { pita } = sorot;
    const { judulWar } = ADEGAN_25;
    if (pita.h) kotakLapis.tambah(pita.x, pita.y, pita.w, pita.h);
    if (judulWar) kotakLapis.tambah(judulWar.x * W, judulWar.y * H, judulWar.w * W, judulWar.h * H);
    if (sinema.berjalan()) pesanTempat('besar');
    if (sorot.teriakan.aktif) pesanTempat('tengah');
    if (war.tampil()) kotakLapis.tambah(war.kotak.x, war.kotak.y, war.kotak.w, war.kotak.h);
    if (panggung.goKini()) pesanTempat('go', yPapanGo());
    const angka = menang.kotakHitung();
    if (angka) kotakLapis.tambah(angka.x * W, angka.y * H, angka.w * W, angka.h * H);
    if (menang.modeTembok()) pesanTempat('tembok', yBarTembok(), menang.geserTembok());
    menang.pesanLanjut(kotakLapis);
  }

  function gambarAtas(ctx: Ctx, momen: boolean, dt: number) {
    // Cleared first, so that a frame without cards does not keep the last band's box, which the
    // steps below would take as still showing.
    sorot.pita.h = 0;
    // The cards of the last round wait until the car has started, and all for the end of an announcement that covers them.
    if (sorot.tampil() && S.fase !== 'siap' && !saatPodium() && ADEGAN_25.jurus === null) {
      sorot.gambarPitaSorot(ctx, dt, tepiAtas(), panggung.goKini() !== null);
    }
    if (sorot.pita.h) host.tembus(ctx);
    lapis.kanvas?.classList.toggle('berkartu', sorot.pita.h > 0);
    if (sinema.berjalan()) gambarSinema(ctx, sinema.antre, kini(), host, RENDER_25.arah === 'tegak' ? tepiTembok() : 0);
    if (panggung.goKini()) terapkanElemenBaru(ctx, 'go', 0.5, 0.2, gambarGo);
    podium.gambar(ctx);
    menang.gambar(ctx);
    // The badges come late because their free space depends on what was placed before them in this
    // frame.
    if (lencana.tampil()) {
      kumpulkanKotakLapis();
      lencana.gambar(ctx, kotakLapis, momen, dt);
    }
    war.gambar(ctx);
  }

  // One frame of the look, also called while it is off: then the shared state, badges and war bar
  // still advance, but the layer is cleared instead of painted.
  function gambar(ctx: Ctx) {
    const on = aktif();
    const waktu = kini();
    // The first frame has no predecessor and gets 0.
    const dt = Math.min(DT_MAKS, waktu - (lalu ?? waktu));
    lalu = waktu;
    panggung.perbarui(dt);
    if (on) {
      // Obstacles are gathered before the spectators are updated, as both work on the same
      // `ruang`.
      ruang.kumpulkanRintangan();
      penonton.perbarui(dt);
      if (letakElemen('penonton').on) penonton.gambar(ctx);
      top3.gambar(ctx);
      sinema.perbarui(dt);
      podium.perbarui();
    }
    // Emptied only after the spectators have run, because they were given the set of seated
    // senders that the pushers' hooks filled.
    kursi.kosongkan();
    // Until its art is there the van stays null, so the switch does not ask for a missing sprite.
    ADEGAN_25.mobilPoles = on && ada(VAN_POLES.bingkai) ? VAN_POLES : null;
    lencana.perbarui(pendorong, dt);
    war.perbaruiWar(dt);
    const dipanggung = sinema.berjalan() || menang.menghitung() || Boolean(panggung.st.podium ?? panggung.goKini());
    // The results phase counts as a moment even when nothing is on stage.
    const momen = on && (dipanggung || S.fase === 'hasil');
    ADEGAN_25.adaSinema = on && sinema.berjalan();
    tandaiSinema(ADEGAN_25.adaSinema);
    G.hud.setMomen?.(momen);
    const berisi = menang.tampil() || dipanggung || war.tampil() || lencana.tampil() || sorot.tampil();
    // If the upper layer gives no context, the drawing goes to the game's own canvas. With nothing
    // to show, the layer is cleared so that the last frame does not remain.
    if (on && berisi) gambarAtas(lapis.siapkan() ?? ctx, momen, dt);
    else lapis.kosongkan();
  }

  return {
    kait,
    gambar,
    ronde: penonton.kosongkan,
    /** After the stage's state has been dropped. */
    matikan() {
      // Resets what `gambar` sets in the shared scene without waiting for another frame.
      ADEGAN_25.mobilPoles = null;
      ADEGAN_25.adaSinema = false;
      tandaiSinema(false);
      podium.perbarui();
      penonton.kosongkan();
      top3.sembunyikan();
      lapis.kosongkan();
    },
    keadaan: () => ({
      sisa: lencana.keadaan(),
      war: war.keadaan(),
      penonton: penonton.keadaan(),
      panelTop: top3.kotak(),
    }),
  };
}
