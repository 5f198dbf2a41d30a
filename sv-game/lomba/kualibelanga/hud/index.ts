import { diBawahRuangAtas } from '../../mesin/bingkai';
import { gambarHitungMundurLomba } from '../../mesin/hud/hitung-mundur';
import { buatPanelLomba, dalamLetak } from '../../mesin/hud/panel';
import { gambarPanelTimLomba } from '../../mesin/hud/panel-tim';
import { dengarGiftKartuLomba as dengarGift } from '../../mesin/kartu/antrean';
import { gambarSplashBesarLomba as gambarBesar } from '../../mesin/kartu/besar';
import { fotoFinisAktifLomba } from '../../mesin/kartu/foto';
import { gambarDaftarKartuLomba as gambarMini } from '../../mesin/kartu/mini';
import { daftarPemanasanStikerLomba as daftarPemanasan } from '../../mesin/kartu/pemanasan';
import { gambarSplashSampingLomba as gambarSamping } from '../../mesin/kartu/samping';
import { perPentas } from '../../mesin/pentas';
import { lemparHatiLikeKualibelanga } from '../adegan/proyektil';
import { tambahPenontonKualibelanga } from '../dunia';
import type { PentasKualibelanga } from '../pentas';
import { stikerAksiLomba } from '../tokoh/stiker';
import { gambarHias } from './hasil';
import { gambarHitungan, SPLASH_BESAR } from './kartu';
import { gambarMeteranLomba, gambarPenunjukSainganKualibelanga } from './meteran';
import { gambarKemajuanPawai } from './pawai';
import { gambarStatusLoncatKualibelanga } from './status-loncat';

// All that lies over the sack race's world: the engine's cards and panels with this game's pictures, and its own.

export { gambarAngkaLomba } from '../../mesin/hud/angka';
export { gambarKilatLomba, gambarLabelDemoLomba } from '../../mesin/hud/kilat';
export { gambarSpandukLomba } from '../../mesin/hud/spanduk';
export { spandukTonggakLomba } from '../../mesin/hud/tonggak';
export { langkahAntreanKartuLomba } from '../../mesin/kartu/antrean';
export { bekukanFotoFinisLomba, gambarKartuFotoFinisLomba, gambarLapisHasilLomba } from './hasil';
export { langkahKartuMengalah } from './kartu';
export { langkahAngkaTunda, pasangSpandukLomba } from './reaksi';

/** Gifts become cards; a like throws a heart, and the giver of a greater gift joins the crowd. */
export function dengarGiftKartuLomba(pentas: PentasKualibelanga) {
  dengarGift(pentas, {
    saatLike: (gift) => lemparHatiLikeKualibelanga(pentas, gift),
    saatPemberi: (nama, sisi) => tambahPenontonKualibelanga(pentas, nama, sisi),
  });
}

export const gambarSplashBesarLomba = (pentas: PentasKualibelanga) => gambarBesar(pentas, SPLASH_BESAR);
export const gambarSplashSampingLomba = (pentas: PentasKualibelanga) => gambarSamping(pentas, stikerAksiLomba);
export const gambarDaftarKartuLomba = (pentas: PentasKualibelanga) =>
  gambarMini(pentas, stikerAksiLomba, gambarHitungan);
export const daftarPemanasanStikerLomba = (pentas: PentasKualibelanga) => daftarPemanasan(pentas, stikerAksiLomba);

const bagianDari = perPentas((pentas: PentasKualibelanga) => ({
  panel: buatPanelLomba(pentas, (sisi, y) => {
    gambarPanelTimLomba(pentas, sisi, y, gambarHias);
    gambarKemajuanPawai(pentas, sisi, y);
  }),
  status: dalamLetak(pentas, 'host', () => gambarStatusLoncatKualibelanga(pentas)),
}));

/** The panels, the gap bar, the marks on the track, the host's strip and the countdown. */
export function gambarHudLomba(pentas: PentasKualibelanga) {
  const { panel, status } = bagianDari(pentas);
  panel();
  // These marks follow the camera, and would miss the runners in the zoomed photo.
  if (!fotoFinisAktifLomba(pentas)) {
    gambarMeteranLomba(pentas);
    gambarPenunjukSainganKualibelanga(pentas);
  }
  status();
  diBawahRuangAtas(pentas, gambarHitungMundurLomba);
}
