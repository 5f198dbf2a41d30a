// Puts the game into a prepared state.
import type { BusGift } from '../../../runtime/bus-gift';
import { jepit } from '../../../shared/bersih/saring';
import { TINGGI_DIAM_HOST } from '../../../shared/tanjakan/arena';
import { hitungBerhentiHost } from '../../../shared/tanjakan/tabel-25d';
import type { Game25 } from '../game';
import { setelUlangKamera } from '../kamera';
import type { AdeganUji } from './adegan';
import { type buatJamUji, LANGKAH } from './jam';

const SISA_HUD = '#hud .sp-kartu.keluar, #hud .sp-pita.keluar, #hud .h-pop';

export function buatPenata(game: Game25, bus: BusGift, jam: ReturnType<typeof buatJamUji>) {
  const { G, S } = game;
  let tinggi = TINGGI_DIAM_HOST;

  /** Lets all that the HUD still animates come to its end. */
  function tenangkanHud() {
    const keadaan = game.keadaanHud();
    // The page clock must be frozen here, because majuHalaman does nothing otherwise. The 46
    // updates of 100 ms let 4.6 s pass for the HUD without a game step.
    jam.pasang();
    for (let i = 0; i < 46; i++) {
      jam.majuHalaman(100);
      G.hud.update?.(keadaan);
    }
    // This ends the freeze even if the caller had set it, so a caller that wants a frozen clock
    // calls pasang after rondeBersih.
    jam.lepas();
    for (const sisa of document.querySelectorAll(SISA_HUD)) sisa.remove();
  }

  /** A new round with nothing left of the last. Gives the number of actions that it dropped. */
  function rondeBersih(tema: number): number {
    // The queues are emptied before the new round starts, and their entries are kept to add up n
    // at the end. An entry with n = 5 counts as five actions.
    const dibuang = [bus.drain() ?? [], game.effects.bersihkan(), S.simpan.splice(0), S.antreBus.splice(0)].flat();
    S.pushes.length = 0;
    S.bawa = null;
    // Themes count from 1 and are held to four values: theme 2 stores 1, and theme 9 stores 3.
    S.ronde = jepit(Math.round(tema) - 1, 0, 3);
    if (game.V.demo) Object.assign(S, { win: 0, targetCapai: false });
    game.rondeBaru();
    S.simpan.length = 0;
    S.masuk = S.diterapkan;
    const { st } = game.inti.adu;
    st.momenT = st.besar.maju = st.besar.mundur = -99;
    st.terakhir.maju = st.terakhir.mundur = null;
    jam.reset();
    // Measures how high the new round's car sits above the road, for taruhMobil to reuse. Without
    // a car or track the earlier height stays.
    if (G.car && G.track) tinggi = G.car.y - G.track.h(G.car.x);
    tenangkanHud();
    return dibuang.reduce((jumlah, { n }) => jumlah + n, 0);
  }

  // Does nothing outside the "siap" phase. The phase itself is not written here; the game's own
  // step gets to act on the raised time.
  function lewatiHitungan() {
    if (S.fase !== 'siap') return;
    S.faseT = 3;
    game.step(LANGKAH);
    S.faseT = 1.2;
  }

  /** Away from a jerrycan, which would make a scene of its own. */
  function diJalan(panjang: number) {
    // On a 1000 m track the spot is 390 m. A jerrycan at 400 m lies within 40 m, so the car goes
    // to 480 m instead.
    const x = 0.39 * panjang;
    const jeriken = G.jeriken.find((satu) => Math.abs(satu.x - x) < 40);
    return jeriken ? jeriken.x + Math.min(80, 0.08 * panjang) : x;
  }

  function taruhMobil(posisi: AdeganUji['posisi'], laju = 0) {
    const { car, track } = G;
    if (!car || !track) return;
    // "start" means where the car is now, so it is the round's start only if the car has not moved
    // since rondeBersih.
    const tempat = { start: car.x, jalan: diJalan(track.panjang), finis: hitungBerhentiHost(track) };
    const x = typeof posisi === 'number' ? posisi : tempat[posisi];
    // Height and tilt both come from the road at x, and old speed and spin are cleared so that
    // they do not carry over.
    Object.assign(car, { x, y: track.h(x) + tinggi, a: Math.atan(track.dh(x)), vx: laju, vy: 0, w: 0 });
    for (const roda of car.roda) roda.comp = 0;
    // The farthest distance only grows, even when the car is put further back.
    S.jarakMaks = Math.max(S.jarakMaks, x);
    setelUlangKamera(game.inti);
  }

  return {
    rondeBersih,
    lewatiHitungan,
    taruhMobil,
    sisakanTembok(bagian: number) {
      // Half a point always remains, so a share of 0 does not bring the wall to zero.
      S.hp = Math.max(0.5, S.hpMax * bagian);
    },
    sisakanFinis(detik: number) {
      // With a hold of 10 s, 1 s left stores 9; asking for more than the hold stores 0.
      S.finishT = Math.max(0, S.aturan.tahanFinish - detik);
    },
  };
}
