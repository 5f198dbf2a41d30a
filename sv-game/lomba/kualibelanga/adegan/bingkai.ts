/*
 * Paints one frame of the race from back to front. `mulaiBingkaiLomba` gets the world and the
 * finish photo as callbacks, and the splashes, cards, HUD and result are then laid over what it
 * has drawn. Nothing here moves the race on; it reads the state that the steps have left in
 * `pentas`.
 */
import type { Tim } from '../../../shared/tim';
import { type DasarBingkai, diBawahRuangAtas, mulaiBingkaiLomba } from '../../mesin/bingkai';
import { gambarGarisLajuLomba, gambarPartikelLomba } from '../../mesin/efek';
import { upacaraPialaAktifLomba } from '../../mesin/kartu/upacara';
import * as Dunia from '../dunia';
import * as Hud from '../hud';
import type { PentasKualibelanga } from '../pentas';
import { gambarPelariDiLintasanKualibelanga, gambarSainganDiLintasanKualibelanga } from './gambar-pelari';
import { gambarProyektilKualibelanga } from './proyektil';

// The order of a frame. It is fixed: nothing is sorted by depth.

/** Beside the join strip: under it come the banners. */
const LABEL_DEMO = [596, 143] as const;

/** A runner fades from the track while the trophy ceremony shows him large. */
function gambarPeserta(pentas: PentasKualibelanga, tim: Tim, gambar: (pentas: PentasKualibelanga) => void) {
  const { ctx } = pentas.konteks;
  const upacara = upacaraPialaAktifLomba(pentas);
  const pudar = upacara?.tim === tim ? upacara.a : 0;
  if (pudar > 0.99) return;
  // The runners' drawing multiplies the alpha for its ring and ghosts, so they fade along with
  // him. With a ceremony at 0.4 he is drawn at 0.6; above 0.99 he is skipped altogether.
  ctx.globalAlpha = 1 - pudar;
  gambar(pentas);
  ctx.globalAlpha = 1;
}

function gambarDunia(pentas: PentasKualibelanga) {
  Dunia.gambarLatarKualibelanga(pentas);
  Dunia.gambarLintasanKualibelanga(pentas);
  Dunia.gambarPenontonKualibelanga(pentas);
  gambarPeserta(pentas, 'mundur', gambarSainganDiLintasanKualibelanga);
  // After the rival, so that the hero covers him where they overlap.
  gambarPeserta(pentas, 'maju', gambarPelariDiLintasanKualibelanga);
  gambarProyektilKualibelanga(pentas);
  Dunia.gambarGapuraDepanKualibelanga(pentas);
  Dunia.gambarLatarDepanKualibelanga(pentas);
  gambarGarisLajuLomba(pentas);
  // Particles are drawn in two passes: these belong to the world, and those with `true` come
  // later, above the splashes and cards.
  gambarPartikelLomba(pentas, false);
}

function gambarKartuKecil(pentas: PentasKualibelanga) {
  Hud.gambarSplashSampingLomba(pentas);
  Hud.gambarDaftarKartuLomba(pentas);
}

/**
 * The world is passed as a function because it is not painted in every frame: while the finish
 * photo is held, the frozen picture stands in for it.
 */
const DASAR: DasarBingkai<PentasKualibelanga> = {
  latar: '#120A16',
  dunia: gambarDunia,
  foto: Hud.gambarKartuFotoFinisLomba,
  bekukan: Hud.bekukanFotoFinisLomba,
};

export function gambarBingkaiKualibelanga(pentas: PentasKualibelanga) {
  // Has to come first, since it lays the ground that the later layers are painted on.
  mulaiBingkaiLomba(pentas, DASAR);
  Hud.gambarSplashBesarLomba(pentas);
  diBawahRuangAtas(pentas, gambarKartuKecil);
  gambarPartikelLomba(pentas, true);
  Hud.gambarHudLomba(pentas);
  Hud.gambarAngkaLomba(pentas);
  Hud.gambarSpandukLomba(pentas);
  Hud.gambarLapisHasilLomba(pentas);
  Hud.gambarKilatLomba(pentas);
  Hud.gambarLabelDemoLomba(pentas, ...LABEL_DEMO);
}
