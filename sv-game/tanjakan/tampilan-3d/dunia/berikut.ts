import type { Scene } from 'three';
import { lintasanRonde, temaRonde } from '../../inti/ronde';
import type { Lintasan, TemaArena } from '../../tipe';
import { buatDunia3d, type Dunia3d } from '.';

/** Builds the next round's world ahead of time: on a long track that takes a phone longer than any frame may. */
export function buatPenyediaDunia(scene: Scene, shadow: number) {
  let siap: { seed: number; panjang: number; dunia: Dunia3d } | undefined;

  return {
    /** Called while nothing moves; the second call for a round does nothing. */
    siapkan(ronde: number, panjang: number) {
      if (siap) return;
      const track = lintasanRonde(ronde, panjang);
      siap = { seed: track.seed, panjang, dunia: buatDunia3d(scene, track, temaRonde(ronde), { shadow, nanti: true }) };
    },
    /** The world of this track, built ahead or now. */
    ambil(track: Lintasan, tema: TemaArena): Dunia3d {
      const ada = siap;
      siap = undefined;
      if (ada?.seed === track.seed && ada.panjang === track.panjang) {
        ada.dunia.tampilkan();
        return ada.dunia;
      }
      ada?.dunia.dispose();
      return buatDunia3d(scene, track, tema, { shadow });
    },
  };
}
