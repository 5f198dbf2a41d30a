/*
 * Turns each event of the simulation into banners, sounds, camera moves and particles. The
 * returned function handles one event at a time and keeps no state of its own; what concerns the
 * whole round goes back to the caller through `saatRonde` and `saatAkhir`.
 */
import type { HasilZombi } from '../../shared/zombi';
import type { EventZombi } from '../inti';
import { tampilkanGiftZombi, tampilkanJalanZombi } from './gift';
import type { KepulanZombi } from './kepulan';
import type { LakonZombi } from './lakon';
import type { PentasZombi } from './tipe';

export interface OpsiKejadian {
  lakon: LakonZombi;
  kepulan: KepulanZombi;
  saatRonde(): void;
  saatAkhir(hasil: HasilZombi): void;
}

/** Every tenth obstacle in a row that is passed cleanly gets a banner. */
const KELIPATAN_LOLOS = 10;

/** Gives what shows and sounds one event of the simulation. */
export function buatPenanganKejadian(pentas: PentasZombi, { lakon, kepulan, saatRonde, saatAkhir }: OpsiKejadian) {
  const { S, dunia, hud, suara, kamera, splash } = pentas;

  // `bagian` is the share that is left. At 0.6 the door gets only the camera's look; at 0.3 a
  // banner joins it, and at 0.1 that banner stays for 3 instead of 2.5.
  function lewatiAmbang(sisi: 'pintu' | 'tenaga', bagian: number) {
    if (bagian <= 0.3) {
      hud.besar(sisi === 'pintu' ? 'hampirJebol' : 'hampirPingsan', 0, bagian <= 0.1 ? 3 : 2.5);
      suara?.momen('ambang');
    }
    // `potong` gives false while a look is still running, so its sound isn't played twice.
    if (sisi === 'pintu' && S.fase === 'main' && kamera.potong()) suara?.momen('potong');
  }

  return (kejadian: EventZombi): void => {
    switch (kejadian.t) {
      case 'ronde':
        saatRonde();
        break;
      case 'mulai':
        hud.besar('ayo', 0, 1.6);
        suara?.momen('ayo');
        break;
      case 'gift':
        tampilkanGiftZombi(pentas, kejadian);
        break;
      case 'jalan':
        tampilkanJalanZombi(pentas, kejadian, 0);
        break;
      case 'jeda':
        tampilkanJalanZombi(pentas, kejadian, kejadian.lama);
        break;
      // The view goes back softly here, while `akhir` drops the ride at once to clear the view for
      // the closing scene.
      case 'jedaSelesai':
        kamera.akhiriAksi();
        splash.akhiriJeda();
        break;
      case 'kena':
        dunia.goyang(kejadian.i, 1);
        lakon.tersandung();
        kepulan.kena();
        kamera.getar(0.25);
        suara?.momen('kena');
        break;
      // The obstacle shakes as in a hit, but the zombie doesn't stumble.
      case 'sapu':
        dunia.goyang(kejadian.i, 1);
        break;
      case 'mental':
        dunia.goyang(kejadian.i, 0.6);
        kepulan.mental();
        suara?.momen('lolos');
        break;
      case 'lolos':
        // A run of 20 gets a banner, 21 to 29 pass in silence.
        if (kejadian.beruntun % KELIPATAN_LOLOS !== 0) break;
        hud.besar('lolos', kejadian.beruntun, 1.2);
        suara?.momen('lolos');
        break;
      case 'bonus':
        dunia.ambil(kejadian.i);
        kepulan.bonus();
        suara?.momen('bonus');
        break;
      case 'lompat':
        suara?.momen('lompat');
        break;
      case 'menoleh':
        lakon.menoleh();
        break;
      case 'ambang':
        lewatiAmbang(kejadian.sisi, kejadian.p);
        break;
      case 'akhir':
        kamera.lepasAksi();
        splash.akhiriJeda();
        saatAkhir(kejadian.hasil);
        break;
    }
  };
}
