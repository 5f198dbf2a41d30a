/*
 * Plays the 2D view on a canvas page and tells the names from its queues and timers, not from what
 * is drawn. The game is built and restored inside the page, then gets its rules; `mainkanTanjakan`
 * receives the frame function and the readers. What covers the screen decides first which names
 * count, and the names of `sebutAdu` are added regardless.
 */
import { buatBusGift } from '../../../sv-game/runtime/bus-gift';
import { DAFTAR_TIM } from '../../../sv-game/shared/tim';
import { buatGame2d } from '../../../sv-game/tanjakan/tampilan-2d/game';
import { ubahAksi2d } from '../../../sv-game/tanjakan/tampilan-2d/gift';
import { KEADAAN_P2 } from '../../../sv-game/tanjakan/tampilan-2d/kuas';
import { buatHalamanKanvas } from '../kanvas';
import type { BarisMomen, Sebutan } from '../permainan';
import { langkahInti, mainkanTanjakan, sebutAdu } from '../tanjakan';

export const BARIS: BarisMomen = {
  game: 'tanjakan',
  aturan: { tampilan: '2.5d', versi: 'poles', versiPilih: '2d' },
  buka(aturan, potret) {
    const halaman = buatHalamanKanvas();
    return halaman.di(() => {
      const bus = buatBusGift();
      const game = buatGame2d({ kanvas: halaman.kanvas, bus, input: { gas: false, rem: false }, demo: true });
      const { elemen, splashB, videoWin, wilayah } = game;
      if (potret) game.dariPotret(potret);
      game.atur({ aturan });
      // This object belongs to its module, so the value stays for games opened later.
      KEADAAN_P2.siap = true;

      /** A scene covers all else. Its names come after its first half second. */
      function sebutan(): Sebutan[] {
        const jurus = wilayah.beku && wilayah.aktif;
        const { t } = wilayah.antre;
        // While it lasts, nothing else of this function is told, even outside its own window: at t
        // = 0.5 or t = 5 the list is empty though a band may be running.
        if (jurus) return t > 0.8 && t < 4.6 ? [{ tempat: 'jurus', kartu: jurus, nama: jurus.by, n: jurus.n }] : [];
        const win = videoWin.aktif;
        if (win) return videoWin.antre.t > 0.3 ? [{ tempat: 'win', kartu: win, nama: win.nama, n: win.n }] : [];
        if (game.S.fase === 'hasil') return [];
        return DAFTAR_TIM.flatMap((tim) => {
          const pita = splashB.antre[tim].aktif;
          // Takes at most one for each team, the first whose time is not up.
          const raksasa = elemen.st.raksasa.find((satu) => satu.tim === tim && satu.t > 0);
          return [
            ...(pita && pita.t < pita.lama
              ? [{ tempat: 'pita', kartu: pita, nama: pita.nama, n: pita.n, nilai: pita.m }]
              : []),
            ...(raksasa
              ? [{ tempat: 'raksasa', kartu: raksasa, nama: raksasa.nama, n: raksasa.n, nilai: raksasa.meter }]
              : []),
          ];
        });
      }

      return mainkanTanjakan({
        ...{ game, bus, halaman, mesin: '2d', ubahAksi: ubahAksi2d },
        bingkai(dt) {
          // The core moves first, so the drawing and the cards of this frame follow its new state.
          langkahInti(game, dt);
          game.render(dt);
          game.majukanKartu(dt);
        },
        sebutan: () => [...sebutan(), ...sebutAdu(game)],
        diam: () => wilayah.beku || videoWin.beku,
      });
    });
  },
};
