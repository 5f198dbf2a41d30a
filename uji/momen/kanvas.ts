/*
 * Provides a canvas page that accepts drawing without producing any, and the row of the 2.5D view
 * in either of its looks. The canvas answers just the questions whose results are needed as
 * objects, and the page offers the HUD's card box. Opening a row first undoes the look of the one
 * before, then installs the art, builds HUD, game and both look layers, restores the potret and
 * sets the rules. Names come from three sources: the HUD, the view's own queues and `sebutAdu`.
 */
import { vi } from 'vitest';
import { buatBusGift } from '../../sv-game/runtime/bus-gift';
import { DAFTAR_TIM } from '../../sv-game/shared/tim';
import { RENDER_25, susunDaftarPendorong } from '../../sv-game/tanjakan/kanvas';
import { pasangSeniUji } from '../../sv-game/tanjakan/kanvas/bantu-uji';
import { daftarkanSeni25 } from '../../sv-game/tanjakan/kanvas/daftar-25d';
import { buatGame25 } from '../../sv-game/tanjakan/tampilan-25d/game';
import { buatKlasik25 } from '../../sv-game/tanjakan/tampilan-25d/lapis-klasik';
import type { Momen25 } from '../../sv-game/tanjakan/tampilan-25d/momen';
import { buatLapisPoles } from '../../sv-game/tanjakan/tampilan-25d/poles';
import type { BarisMomen, Sebutan } from './permainan';
import { buatHalamanUji, buatHudMomen, El, langkahInti, mainkanTanjakan, sebutAdu } from './tanjakan';

/** A canvas on which nothing is drawn. */
function buatKanvas() {
  const gradien = { addColorStop() {} };
  // Calls whose answers have fields or methods need an object here; the rest may answer undefined.
  const jawab: Record<string, () => unknown> = {
    measureText: () => ({ width: 10 }),
    createLinearGradient: () => gradien,
    createRadialGradient: () => gradien,
    getTransform: () => ({ a: 1, d: 1, e: 0, f: 0 }),
    getImageData: () => ({ data: [] }),
  };
  const isi: Record<string, unknown> = { globalAlpha: 1 };
  // Values written to the context are stored in `isi` and win over the prepared answers. As `??`
  // passes over only null and undefined, a globalAlpha of 0 is read back as 0.
  const ctx = new Proxy(isi, { get: (punya, nama: string) => punya[nama] ?? jawab[nama] ?? (() => undefined) });
  // The page's box and the canvas have nearly the same shape: 720 / 390 and 1558 / 844 are both
  // about 1.85 canvas pixels to one of the page.
  const getBoundingClientRect = () => ({ left: 0, top: 0, width: 390, height: 844 });
  const kanvas = Object.assign(new El(), { width: 720, height: 1558, getBoundingClientRect, getContext: () => ctx });
  // Set afterwards, because canvas and context refer to each other.
  isi.canvas = kanvas;
  return kanvas as unknown as HTMLCanvasElement;
}

/** The box of the HUD's cards, without which the canvas shows none. */
const kotakSplash = Object.assign(new El(), {
  // The box reaches from 300 to 480 on a page 844 high.
  getBoundingClientRect: () => ({ left: 0, top: 300, width: 390, height: 180 }),
  style: { getPropertyValue: () => '' },
});

/** A page whose game is drawn on a canvas. */
export function buatHalamanKanvas() {
  // Finds the card box by a selector that has the name in double quotes; other selectors find
  // nothing.
  const querySelector = (pilih: string) => (pilih.includes('"splash"') ? kotakSplash : null);
  // Intervals never fire, so what they would do does not happen between the steps.
  const pengulang = { setInterval: () => 0, clearInterval() {} };
  const lain = { ...pengulang, fetch: async () => new Response(''), Image: class {} };
  const halaman = buatHalamanUji(
    { ...lain, document: { baseURI: 'http://uji/', head: new El(), querySelector } },
    buatKanvas,
  );
  return { ...halaman, kanvas: buatKanvas() };
}

/** Takes the look of the game that was played before out of the tables that all share. */
let lepasLama = () => {};

/** The 2.5D view with one of its two looks. */
export const barisKanvas25 = (versiPilih: 'baru' | 'klasik'): BarisMomen => ({
  game: 'tanjakan',
  aturan: { tampilan: '2.5d', versi: 'poles', versiPilih },
  async buka(aturan, potret) {
    // Comes before the art is registered: the look layers of the last game would otherwise still
    // be in the shared tables.
    lepasLama();
    daftarkanSeni25();
    await pasangSeniUji({ 'splash.maju4': {}, 'splash.maju5': {}, 'splash.mundur4': {}, 'splash.mundur5': {} });
    // Takes back every global stubbed through vitest so far, before the page sets its own.
    vi.unstubAllGlobals();
    const halaman = buatHalamanKanvas();
    return halaman.di(() => {
      const bus = buatBusGift();
      // The HUD has to exist before the game that takes it, yet its big splashes go to that game's
      // `momen`. Until this is filled, `splashBesar` answers false.
      let momen: Momen25 | undefined;
      const hud = buatHudMomen(halaman, {
        tampilan: '2.5d',
        splashBesar: (...isi) => momen?.splashBesar(...isi) ?? false,
      });
      const input = { gas: false, rem: false };
      const game = buatGame25({ kanvas: halaman.kanvas, bus, hud: hud.hud, input, demo: true });
      momen = game.momen;
      const poles = buatLapisPoles({ game, q: new URLSearchParams() });
      const klasik = buatKlasik25({ game, poles });
      if (potret) game.dariPotret(potret);
      game.atur({ aturan });
      // `poles.on` is read before either layer gets the rules, so the order follows the state up
      // to now: `poles` first when it is on, otherwise `klasik`.
      for (const lapis of poles.on ? [poles, klasik] : [klasik, poles]) lapis.atur(aturan);
      // Kept for the next `buka`, and run inside this game's page, which is no longer in place by
      // then.
      lepasLama = () =>
        halaman.di(() => {
          for (const lapis of [poles, klasik]) lapis.atur({ versi: 'lama' });
        });

      function sebutan(): Sebutan[] {
        const { splash, ekstra } = game.momen.keadaan();
        const { tampil } = splash;
        // A result covers the trophies.
        const piala = game.S.fase === 'hasil' ? undefined : ekstra.pialaKini;
        const { sinema, sorot } = poles.antre;
        // The card's `id` serves as its identity, and its metres are brought to the game's scale:
        // m 5 at a scale of 2 is told as 10.
        const kartu = tampil.map(({ id, nama, n, m }) => ({
          tempat: 'kartu besar',
          kartu: id,
          nama,
          n,
          nilai: m * game.G.skala(),
        }));
        // Of each team's scene queue only the head is told, and only in the 'main' phase; the
        // active `sorot` cards count in every phase.
        const lain = [
          ...sorot.aktif,
          ...(game.S.fase === 'main' ? DAFTAR_TIM.flatMap((tim) => sinema[tim].slice(0, 1)) : []),
        ];
        // Over the vehicles that push: a label with the last five in the classic look, a badge with the best three in the other.
        const { aktor } = game.inti.antre;
        // A Map keeps the order in which keys were first added, so of seven pushers `slice(-5)`
        // leaves the third to the seventh. No count is told for them.
        const nama = poles.on
          ? susunDaftarPendorong(aktor).flatMap(({ a, orang }) => orang.map((satu) => ({ a, nama: satu.nama })))
          : aktor.flatMap((a) =>
              a.fase === 'dorong' ? [...a.siapa.keys()].slice(-5).map((satu) => ({ a, nama: satu })) : [],
            );
        return [
          ...kartu,
          ...(piala ? [{ tempat: 'piala', kartu: piala, nama: piala.nama, n: piala.n }] : []),
          ...lain.map((satu) => ({ tempat: 'kartu', kartu: satu, nama: satu.nama, n: satu.n, nilai: satu.meter })),
          ...nama.map((satu) => ({ tempat: 'label', kartu: satu.a, nama: satu.nama })),
        ];
      }

      return mainkanTanjakan({
        ...{ game, bus, halaman, mesin: '2.5d', aksiMasuk: momen.aksiMasuk },
        // `klasik` is asked only when `poles` answers null or undefined.
        ubahAksi: (...isi) => poles.ubahAksi(...isi) ?? klasik.ubahAksi(...isi),
        bingkai(dt) {
          langkahInti(game, dt);
          game.render(dt);
          // The polished look's queues go on as it is drawn, by the clock; ten times a second will do.
          if (poles.on && RENDER_25.g && RENDER_25.frameN % 3 === 0) game.momen.gambar(RENDER_25.g, 'layar', () => {});
          hud.update(dt, game.G.FISIK);
        },
        sebutan: () => [...hud.sebutan(), ...sebutan(), ...sebutAdu(game)],
      });
    });
  },
});
