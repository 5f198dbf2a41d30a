import type { Tim } from '../../../shared/tim';
import { gambarGarisLajuLomba, gambarPartikelLomba, pasangKameraLomba, ruangAtasLomba } from '../../mesin/efek';
import { upacaraPialaAktifLomba } from '../../mesin/kartu/upacara';
import { LEBAR_PANGGUNG_LOMBA, TINGGI_PANGGUNG_LOMBA } from '../../mesin/tetapan';
import * as Dunia from '../dunia';
import * as Hud from '../hud';
import type { PentasKualibelanga } from '../pentas';
import { gambarPelariDiLintasanKualibelanga, gambarSainganDiLintasanKualibelanga } from './gambar-pelari';
import { gambarProyektilKualibelanga } from './proyektil';

// The order of a frame. It is fixed: nothing is sorted by depth.

/** A runner fades from the track while the trophy ceremony shows him large. */
function gambarPeserta(pentas: PentasKualibelanga, tim: Tim, gambar: (pentas: PentasKualibelanga) => void) {
  const { ctx } = pentas.konteks;
  const upacara = upacaraPialaAktifLomba(pentas);
  const pudar = upacara?.tim === tim ? upacara.a : 0;
  if (pudar > 0.99) return;
  ctx.globalAlpha = 1 - pudar;
  gambar(pentas);
  ctx.globalAlpha = 1;
}

function gambarDunia(pentas: PentasKualibelanga) {
  const { ctx } = pentas.konteks;
  ctx.save();
  pasangKameraLomba(pentas);
  Dunia.gambarLatarKualibelanga(pentas);
  Dunia.gambarLintasanKualibelanga(pentas);
  Dunia.gambarPenontonKualibelanga(pentas);
  gambarPeserta(pentas, 'mundur', gambarSainganDiLintasanKualibelanga);
  gambarPeserta(pentas, 'maju', gambarPelariDiLintasanKualibelanga);
  gambarProyektilKualibelanga(pentas);
  Dunia.gambarGapuraDepanKualibelanga(pentas);
  Dunia.gambarLatarDepanKualibelanga(pentas);
  gambarGarisLajuLomba(pentas);
  gambarPartikelLomba(pentas, false);
  ctx.restore();
}

function mulaiBingkai(pentas: PentasKualibelanga) {
  const { ctx, kanvas } = pentas.konteks;
  const skala = kanvas.width / LEBAR_PANGGUNG_LOMBA;
  // Also drops the saved states and the clip that a layer left behind when it threw.
  ctx.reset();
  ctx.scale(skala, skala);
  pentas.keadaan.frameN++;
  pentas.keadaan.atas = ruangAtasLomba(pentas);
  ctx.fillStyle = '#120A16';
  ctx.fillRect(0, 0, LEBAR_PANGGUNG_LOMBA, TINGGI_PANGGUNG_LOMBA);
}

export function gambarBingkaiKualibelanga(pentas: PentasKualibelanga) {
  const { keadaan } = pentas;
  mulaiBingkai(pentas);
  if (!(Hud.fotoFinisAktifLomba(pentas) && Hud.gambarKartuFotoFinisLomba(pentas))) {
    gambarDunia(pentas);
    // The photo is the world alone, before any card lies over it.
    if (keadaan.foto && !keadaan.foto.beku) Hud.bekukanFotoFinisLomba(pentas);
  }
  Hud.gambarSplashBesarLomba(pentas);
  Hud.gambarSplashSampingLomba(pentas);
  Hud.gambarDaftarKartuLomba(pentas);
  gambarPartikelLomba(pentas, true);
  Hud.gambarHudLomba(pentas);
  Hud.gambarAngkaLomba(pentas);
  Hud.gambarSpandukLomba(pentas);
  Hud.gambarLapisHasilLomba(pentas);
  Hud.gambarKilatLomba(pentas);
  if (keadaan.labelDemo) Hud.gambarLabelDemoLomba(pentas);
}
