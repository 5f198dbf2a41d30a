/*
 * Assembles the road effects from separate builders and presents them as one object of hooks and
 * per-frame calls. The pushers are built first because the duel takes them as an argument, and the
 * label and storm objects are shared with the delayed actions. Each frame, update comes before the
 * car's model moves and label after the camera has moved.
 */
import { ambilMilik } from '../../shared/bersih/saring';
import { SUARA_KENDARAAN } from '../../shared/suara';
import type { KaitTampilan, KonteksInti } from '../tipe';
import { buatAduKuat3d } from './adu';
import { buatAksiTunda } from './efek/aksi-tunda';
import { buatAliranMobil } from './efek/aliran-mobil';
import { buatBadai } from './efek/badai';
import { buatLabelDunia, type LabelDunia } from './efek/label-dunia';
import { buatAktorPendorong3d, jenisDasar } from './pendorong';
import type { LuarLayar } from './pendorong/luar-layar';
import type { Ruang3d } from './ruang';

export interface EfekTanjakan3d {
  /** The hooks that the effects answer. */
  kait: Pick<KaitTampilan, 'picu' | 'aktor' | 'pendorong' | 'adu' | 'bersihkan' | 'panaskanSatu'>;
  /** Once a frame, before the car's model moves. */
  update(dt: number): void;
  pop: LabelDunia['pop'];
  /** The pushers' name tags; after the camera has moved. */
  label: () => void;
  luarLayar: LuarLayar;
}

/** Everything that gifts show on the road. */
export function buatEfekTanjakan3d(G: Ruang3d, { antre, adu }: KonteksInti): EfekTanjakan3d {
  const pendorong = buatAktorPendorong3d(G, antre);
  const duel = buatAduKuat3d(G, adu, pendorong);
  const label = buatLabelDunia(G);
  const badai = buatBadai(G);
  const aksi = buatAksiTunda(G, label, badai);
  const aliranMobil = buatAliranMobil(G);

  return {
    kait: {
      picu(kind, n, names, g, ev, meter) {
        G.hud.splash?.(kind, n, names, g, ev, meter);
        // The sound is looked up by what jenisDasar makes of the kind; a kind without an entry
        // shows its splash but stays silent.
        const suara = ambilMilik(SUARA_KENDARAAN, jenisDasar(kind));
        if (suara) G.suara?.bunyi(suara);
      },
      aktor: aksi.kait,
      pendorong: pendorong.kait,
      adu: duel.kait,
      bersihkan() {
        aksi.bersihkan();
        label.sembunyikan();
      },
      // The || stops at the first that reports work done, so the delayed actions get their turn
      // only once the pushers have nothing left to warm up.
      panaskanSatu: () => pendorong.panaskanSatu() || aksi.panaskanSatu(),
    },
    update(dt) {
      label.perbarui(dt);
      duel.update(dt);
      aliranMobil(dt);
      badai.perbarui(dt);
    },
    pop: label.pop,
    label() {
      duel.label();
      pendorong.label();
    },
    luarLayar: pendorong.luarLayar,
  };
}
