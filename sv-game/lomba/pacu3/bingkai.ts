/*
 * Draws one frame of the race in a fixed order of layers, where a later call covers an earlier
 * one. `gambarBingkaiPacu3` hands the world's drawing to the shared start of a frame as a
 * callback, and then lays cards, panels, numbers, banners, announcements and the flash over it.
 * The movable panels are looked up by their stage in each frame.
 */
import { type DasarBingkai, diBawahRuangAtas, mulaiBingkaiLomba } from '../mesin/bingkai';
import { gambarGarisLajuLomba, gambarPartikelLomba } from '../mesin/efek';
import { gambarAngkaLomba } from '../mesin/hud/angka';
import { gambarHitungMundurLomba } from '../mesin/hud/hitung-mundur';
import { gambarKilatLomba, gambarLabelDemoLomba } from '../mesin/hud/kilat';
import { buatPanelLomba, dalamLetak } from '../mesin/hud/panel';
import { gambarPanelTimLomba } from '../mesin/hud/panel-tim';
import { gambarSpandukLomba } from '../mesin/hud/spanduk';
import { perPentas } from '../mesin/pentas';
import { gambarLapisAksiPacu3, gambarProyektilAksiPacu3 } from './aksi';
import { gambarDuniaBelakangPacu3, gambarDuniaDepanPacu3, gambarTebingDekatPacu3 } from './dunia';
import { bekukanFotoFinisPacu3, gambarFaseHasilPacu3, gambarKartuFotoFinisLomba } from './hud/hasil';
import { gambarKartuGiftPacu3 } from './hud/kartu';
import { gambarStatusKayuhPacu3 } from './hud/kayuh';
import { gambarSpandukKompangPacu3 } from './hud/kompang';
import { gambarMeteranLomba } from './hud/meteran';
import { gambarJalurSainganPacu3, gambarJalurTuanPacu3 } from './jalur';
import { PALET_PACU3 } from './palet';
import type { PentasPacu3 } from './pentas';
import { gambarIkonUiPacu3 } from './tokoh';

// The order of a frame. It is fixed: nothing is sorted by depth.

const PITA_GARIS_LAJU = { atas: 470, tinggi: 260, alfa: 0.5 };

function gambarDunia(pentas: PentasPacu3) {
  gambarDuniaBelakangPacu3(pentas);
  gambarJalurSainganPacu3(pentas);
  gambarMeteranLomba(pentas);
  // The lane takes the action layers as a callback, so that scenes can be drawn in between the
  // lane's own parts and not just before or after the whole boat.
  gambarJalurTuanPacu3(pentas, gambarLapisAksiPacu3);
  gambarProyektilAksiPacu3(pentas);
  gambarDuniaDepanPacu3(pentas);
  gambarTebingDekatPacu3(pentas);
  gambarGarisLajuLomba(pentas, PITA_GARIS_LAJU);
  gambarPartikelLomba(pentas, false);
}

const DASAR: DasarBingkai<PentasPacu3> = {
  latar: PALET_PACU3.latar,
  dunia: gambarDunia,
  foto: gambarKartuFotoFinisLomba,
  bekukan: bekukanFotoFinisPacu3,
};

/** The parts that the streamer can move. */
const panelDari = perPentas((pentas: PentasPacu3) => ({
  atas: buatPanelLomba(pentas, (sisi, y) => gambarPanelTimLomba(pentas, sisi, y, gambarIkonUiPacu3)),
  host: dalamLetak(pentas, 'host', () => gambarStatusKayuhPacu3(pentas)),
}));

/**
 * The second pass of particles, with `true`, comes after the cards and so lies over them; the pass
 * with `false` belongs to the world and stays below.
 */
function gambarKartu(pentas: PentasPacu3) {
  gambarKartuGiftPacu3(pentas);
  gambarPartikelLomba(pentas, true);
}

function gambarPengumuman(pentas: PentasPacu3) {
  gambarHitungMundurLomba(pentas);
  gambarSpandukKompangPacu3(pentas);
  gambarFaseHasilPacu3(pentas);
}

export function gambarBingkaiPacu3(pentas: PentasPacu3) {
  const panel = panelDari(pentas);
  mulaiBingkaiLomba(pentas, DASAR);
  diBawahRuangAtas(pentas, gambarKartu);
  panel.atas();
  diBawahRuangAtas(pentas, panel.host);
  gambarAngkaLomba(pentas);
  gambarSpandukLomba(pentas);
  diBawahRuangAtas(pentas, gambarPengumuman);
  gambarKilatLomba(pentas);
  // Comes after the flash, so that the flash cannot cover the label.
  gambarLabelDemoLomba(pentas);
}
