// The scenario runner of a test window.
import type { BusGift } from '../../../runtime/bus-gift';
import type { LoopHalaman } from '../../../runtime/halaman';
import { ambilMilik, bulatkan } from '../../../shared/bersih/saring';
import { tunggu } from '../../../shared/tunggu';
import { aset, GRUP_PERLU, memoriGambar, muatGrup } from '../../kanvas';
import type { KirimAksi } from '../../sambungkan';
import type { Game25 } from '../game';
import { ADEGAN } from './adegan';
import { buatJamUji, pasangJamHalaman } from './jam';
import { buatPenata } from './penata';

const JENIS_BANJIR = [
  ...['gokartKawan', 'gokartLawan', 'like', 'trukKawan', 'trukLawan'],
  ...['likeMaju', 'likeMundur', 'sapi', 'mobil', 'bensin'],
];

/**
 * Imported on demand, so the recorder is loaded only when a recording or media call is made.
 */
const muatPerekam = () => import('../../../tools/rekam-tanjakan25');

interface BahanUji {
  game: Game25;
  bus: BusGift;
  loop: LoopHalaman;
  kirim: KirimAksi;
  /** The address asks for the panels, whose scenes may then change a real game. */
  panel: boolean;
}

type OpsiAdegan = { tema?: number; fps?: number };

export type Uji25 = ReturnType<typeof buatUji25>;

export function buatUji25({ game, bus, loop, kirim: kirimKeBus, panel }: BahanUji) {
  const { G, S, R, V, render } = game;
  const jam = buatJamUji(game);
  const { nyata } = pasangJamHalaman();
  const penata = buatPenata(game, bus, jam);
  // Gifts still to come, with their due moment in game time, so they wait while the game stands
  // still.
  const jadwal: { t: number; kerja(): void }[] = [];
  let dibuang = 0;
  let dijeda = false;
  // Kept apart from the pause flag: stepping by hand stops the loop for a while without the user
  // having paused.
  let loopJalan = true;
  let digas = false;

  // Due work runs before the frame is drawn, so its effect can show in that frame. After a splice
  // the next entry has moved into the same index, so the index stays. The call goes to the
  // renderer taken out of the game earlier; calling `game.render` here would recurse.
  game.render = (dt) => {
    for (let i = 0; i < jadwal.length; ) {
      // The tolerance absorbs rounding in a clock summed from frame steps, which could otherwise
      // delay an entry by a frame.
      if (jadwal[i].t <= G.t + 1e-9) jadwal.splice(i, 1)[0].kerja();
      else i++;
    }
    render(dt);
  };

  function jaga() {
    if (!V.demo && !panel)
      throw new Error('adegan uji hanya untuk jendela uji (?uji=1, ?demo=1, ?rekam=1 atau ?panel=1)');
  }

  function status() {
    const { momen, aktif, lv } = game.inti.adu.st;
    return {
      ...game.status(),
      ...{ arah: R.arah, W: R.W, H: R.H, x: bulatkan(G.car?.x ?? 0, 2), finish: G.track?.finish ?? 0 },
      ...{ finishT: bulatkan(S.finishT, 2), jebol: S.jebol, hasil: S.hasil, pushes: S.pushes.length },
      adu: momen?.fase ?? (aktif ? `lv${lv}` : ''),
      ...{ zoom: bulatkan(V.kamera.zoom, 2), partikel: game.partikel.jumlah(), label: V.labelN, siap: V.siapGambar },
      ...{ dijeda, gas: digas, jadwal: jadwal.length, fps: loop.fps },
    };
  }

  const akun = () => ({
    ...{ busTotal: bus.total, busApplied: bus.applied, masuk: S.masuk, diterapkan: S.diterapkan },
    ...{ tertunda: game.tertunda(), dibuang },
  });

  // Free actions reach the moments as well as the bus, but only the bus decides the returned
  // value.
  function kirim(kind: string, { n = 1, nama = '', ev = '' } = {}) {
    const diterima = kirimKeBus(kind, n, nama, ev);
    if (ev.startsWith('gratis-')) game.momen.aksiMasuk(kind, n, nama, ev);
    return diterima;
  }

  async function banjir(perDetik = 5000, detik = 3, kinds: readonly string[] = JENIS_BANJIR) {
    const total = Math.round(perDetik * detik);
    const awal = nyata();
    for (let i = 0; i < total; ) {
      await tunggu(16);
      // The number due follows from elapsed time, so late timers are caught up: at 5000 a second,
      // 20 ms call for 100 gifts. The total caps it, and with the defaults that is 15000.
      const sampai = Math.min(total, (perDetik * (nyata() - awal)) / 1000);
      for (; i < sampai; i++) kirimKeBus(kinds[i % kinds.length], 1, `Penguji${i % 50}`, `ev${i % 5}`);
    }
    return akun();
  }

  async function tungguSiap({ momen = true, batasMs = 20_000 } = {}) {
    // One deadline covers both the page's readiness and the picture group; fonts get up to 2 s of
    // their own. Running out of time does not throw, so callers must read the returned status.
    const akhir = nyata() + batasMs;
    while (nyata() < akhir && (!V.siapGambar || G.tahanSiap || document.querySelector('.t25-muat'))) await tunggu(100);
    if (momen) await Promise.race([muatGrup(GRUP_PERLU), tunggu(akhir - nyata())]);
    await Promise.race([Promise.allSettled([document.fonts?.ready]), tunggu(2000)]);
    return { ...status(), aset: bulatkan(memoriGambar() / 2 ** 20, 1) };
  }

  function gas(on: boolean) {
    digas = on;
    // A key event takes the same way in as a player's keyboard.
    dispatchEvent(new KeyboardEvent(on ? 'keydown' : 'keyup', { code: 'KeyW', key: 'w' }));
    return digas;
  }

  function labelDemo(tampil: boolean) {
    for (const label of document.querySelectorAll<HTMLElement>('.t25-demo')) label.hidden = !tampil;
  }

  function hentiLoop() {
    loop.stop();
    loopJalan = false;
  }

  function jalankanLoop() {
    // Does nothing while paused, so a manual step can call it at its end without undoing the
    // pause.
    if (loopJalan || dijeda) return;
    loopJalan = true;
    loop.timeScale = 1;
    loop.start();
  }

  function jeda(on = true) {
    dijeda = on;
    if (on) hentiLoop();
    else jalankanLoop();
    return dijeda;
  }

  function bersih(tema = 1) {
    jaga();
    // Gifts left from an earlier scene must not fall into the clean round.
    jadwal.length = 0;
    gas(false);
    dibuang += penata.rondeBersih(tema);
  }

  // The guard and the name check come first, so a refused call changes nothing. Cleaning precedes
  // all other state because it releases the throttle and resets the round.
  function siapkan(nama: string, { tema }: OpsiAdegan = {}) {
    jaga();
    const adegan = ambilMilik(ADEGAN, nama);
    if (!adegan) throw new Error(`adegan tidak dikenal: ${nama}`);
    const { posisi, hp, finishT } = adegan;
    labelDemo(false);
    bersih(tema);
    if (adegan.fase === 'siap') S.faseT = adegan.faseT ?? 0;
    else penata.lewatiHitungan();
    penata.taruhMobil(posisi, adegan.gas && posisi === 'jalan' ? 6 : 0);
    if (hp !== undefined) penata.sisakanTembok(hp);
    // A negative value means time remaining, so -0.5 asks for half a second left.
    if (finishT !== undefined && finishT < 0) penata.sisakanFinis(-finishT);
    else S.finishT = finishT ?? S.finishT;
    for (const [detik, kind, n, oleh, ev] of adegan.gift) {
      const kerja = () => kirim(kind, { n, nama: oleh, ev });
      if (detik <= 0) kerja();
      else jadwal.push({ t: G.t + detik, kerja });
    }
    if (adegan.gas) gas(true);
    return { adegan: nama, ket: adegan.ket, u: status().x, fase: S.fase };
  }

  function maju(detik = 1, fps = 60) {
    // The page's loop must not add frames of its own. 1.5 s at 60 frames a second gives exactly 90
    // steps, and the `finally` gives back clock and loop even if a frame throws.
    hentiLoop();
    jam.pasang();
    try {
      for (let i = 0; i < Math.round(detik * fps); i++) jam.bingkai(1 / fps);
    } finally {
      jam.lepas();
      jalankanLoop();
    }
    return status();
  }

  const U = {
    ...{ ADEGAN, jam, status, akun, kirim, banjir, tungguSiap, maju, jeda, gas, labelDemo },
    ...{ _siapkan: siapkan, _bersih: () => bersih(), _hentiLoop: hentiLoop, _mulaiLoop: () => void jeda(false) },
    daftarAdegan: Object.keys(ADEGAN),
    keadaan: status,
    aset: aset.status,
    muatMomen: () => muatGrup(GRUP_PERLU).then(() => aset.status()),
    adegan(nama: string, opsi?: OpsiAdegan) {
      const hasil = siapkan(nama, opsi);
      jalankanLoop();
      return hasil;
    },
    // Leaves the game paused on the reached frame; `lanjut` sets it going again.
    foto(nama: string, detik = 1.5, opsi?: OpsiAdegan) {
      siapkan(nama, opsi);
      jeda();
      return maju(detik, opsi?.fps);
    },
    lanjut() {
      jeda(false);
      return status();
    },
    paksaFinis(detik = 1) {
      jaga();
      penata.lewatiHitungan();
      penata.taruhMobil('finis');
      penata.sisakanFinis(detik);
      return status();
    },
    paksaJebol(fraksi = 0.03) {
      jaga();
      // The countdown goes first, then the car is put at the start, and the wall is weakened
      // before the gift that should hit it is sent.
      penata.lewatiHitungan();
      penata.taruhMobil('start');
      penata.sisakanTembok(fraksi);
      kirim('tnt', { nama: 'Penguji' });
      return status();
    },
    rondeBaru: () => game.rondeBaru(),
    potret: () => game.potret(),
    rekam: async (opsi?: object): Promise<unknown> => (await muatPerekam()).rekamPratinjau({ game, U, ...opsi }),
    media: async (opsi?: object): Promise<unknown> => (await muatPerekam()).fotoMedia({ game, U, ...opsi }),
  };
  return U;
}
