/*
 * Plays the tanjakan core with a HUD but no 3D scene, and tells the names from that HUD. The
 * core's effects reach the HUD through `picu`, and actions pass through the winning-mode
 * controller's `ubahAksi`.
 */
import { buatBusGift } from '../../../sv-game/runtime/bus-gift';
import { buatIntiTanjakan } from '../../../sv-game/tanjakan/inti';
import { buatPengendaliMenang } from '../../../sv-game/tanjakan/inti/cara-menang';
import type { BarisMomen } from '../permainan';
import { buatHalamanUji, buatHudMomen, langkahInti, mainkanTanjakan, sebutAdu } from '../tanjakan';

export const BARIS: BarisMomen = {
  game: 'tanjakan',
  buka(aturan, potret) {
    const halaman = buatHalamanUji();
    return halaman.di(() => {
      const bus = buatBusGift();
      const hud = buatHudMomen(halaman);
      const input = { gas: false, rem: false };
      // The HUD is looked up at each call, and one without `splash` lets the effect pass unseen.
      const game = buatIntiTanjakan({ bus, input, hud: hud.hud, demo: true }, ({ G }) => ({
        picu: (kind, n, names, g, ev, meter) => G.hud.splash?.(kind, n, names, g, ev, meter),
      }));
      const menang = buatPengendaliMenang(game);
      if (potret) game.dariPotret(potret);
      game.atur({ aturan });
      // The controller gets the same rules as the core, because it is the one that rewrites
      // incoming actions.
      menang.atur(aturan);
      return mainkanTanjakan({
        ...{ game, bus, halaman, mesin: '3d', ubahAksi: menang.ubahAksi },
        bingkai(dt) {
          langkahInti(game, dt);
          game.render(dt);
          hud.update(dt, game.G.FISIK);
        },
        sebutan: () => [...hud.sebutan(), ...sebutAdu(game)],
      });
    });
  },
};
