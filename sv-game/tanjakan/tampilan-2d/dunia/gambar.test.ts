import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { buatKanvasUji } from '../../kanvas/bantu-uji';
import { pasangHalamanUji } from '../bantu-uji';
import { GUDANG_2D, type Proyeksi2d } from '../kuas';
import * as dunia from '.';
import { warnaLampuStart } from './marka/gerbang';
import { PROP_TEPI } from './tepi/prop';

const [W, H] = [720, 1280];
const KUAL = { awan: 4, tepi: 1, rinci: true };

/**
 * A road that climbs 0.1 m per metre, with the ground under the camera held at 768 px, which is
 * 0.6 of H. At camX 0 and zoom 0.5 the point x = 10 m lies at 360 + 250 = 610 px across and, 1 m
 * higher, at 768 - 25 = 743 px down.
 */
const proyeksi = (camX: number, zoom = 0.5): Proyeksi2d => ({
  zoom,
  h: (x) => 0.1 * x,
  sx: (x) => W / 2 + (x - camX) * 50 * zoom,
  sy: (y) => 768 - (y - 0.1 * camX) * 50 * zoom,
  syH: (x, naik) => 768 - (0.1 * (x - camX) + naik) * 50 * zoom,
});

beforeEach(() => pasangHalamanUji());
// The picture store is shared by the whole module. A wall picture left in it would make later
// tests draw that instead of the painted form.
afterEach(() => {
  vi.unstubAllGlobals();
  GUDANG_2D.img.clear();
  GUDANG_2D.real = undefined;
});

describe('without any picture', () => {
  it('every stretch of the road is painted and leaves the context as it was', () => {
    const jalur = dunia.buatJalurJalan();
    const off = dunia.buatGeserLapis();
    // Runs from before the start to 1025 m, past the road's end at 1016 m. `jalur` and `off` live
    // through all the stops, as they do over a round, while each stop gets a fresh canvas.
    for (let camX = -10; camX < 1030; camX += 45) {
      const { ctx, bersih } = buatKanvasUji();
      const P = proyeksi(camX);
      // This has to come first: it fills `jalur` for this camera, which the painters below read,
      // and gives the height that the backdrop needs.
      const yTengah = dunia.perbaruiJalurJalan(jalur, P, camX, W);
      dunia.perbaruiGeserLapis(off, camX, P.zoom);
      const info = {
        P,
        jalur,
        W,
        H,
        camX,
        hostX: camX,
        ty: 0.6,
        waktu: 7,
        panjangArena: 1000,
        awal: 'sawit',
        kual: KUAL,
      };
      const { z } = dunia.gambarLatar(ctx, { ...info, yTengah, off });
      const ramai = { ...info, penonton: 14, lompat: false };
      dunia.gambarTrotoar(ctx, z, jalur);
      dunia.gambarTepiJalan(ctx, { ...info, x0: camX - 20, x1: camX + 20, ujung: 1016, panjangZ: 100, px: 25 });
      dunia.gambarPagar(ctx, ramai);
      dunia.gambarTanah2d(ctx, z, ramai);
      dunia.gambarRonaZona(ctx, z, W, H, 1);
      dunia.gambarRumputDepan(ctx, W, H, off.cam, 7);
      expect(bersih(), `${camX} m`).toBe(true);
    }
  });

  it('every prop but the power pole has a painted form', () => {
    const kosong = Object.entries(PROP_TEPI).filter(([, prop]) => {
      const { ctx, isiDari, bersih } = buatKanvasUji();
      prop(ctx, 100, 500, 50, 0.4, 3, true);
      expect(bersih()).toBe(true);
      // A prop counts as empty when it made none of these four calls. The power pole alone may do
      // so.
      return !['fill', 'stroke', 'fillRect', 'drawImage'].some((nama) => isiDari(nama).length);
    });
    expect(kosong.map(([kunci]) => kunci)).toEqual(['tiangListrik']);
  });

  it.each([dunia.ledakkanGedung, dunia.rayakanGedung])('every building plays %o', (mulai) => {
    const keadaan = dunia.buatKeadaanGedung();
    mulai(keadaan);
    for (const gedung of Object.values(dunia.GEDUNG_GERBANG)) {
      const { ctx, teks, bersih } = buatKanvasUji();
      // The state is shared by the buildings and moves on by 0.2 s for each, so they are drawn at
      // different moments of the same explosion or party.
      dunia.perbaruiGedung(keadaan, 0.2);
      dunia.gambarGedung(ctx, gedung, keadaan, 300, 700, 0.8, 5);
      // A simple building writes its name once, even in ruins; the tent and the mountain have no
      // sign.
      expect(teks()).toEqual(gedung.bentuk === 'tenda' || gedung.bentuk === 'gunung' ? [] : [gedung.nama]);
      expect(bersih()).toBe(true);
    }
  });
});

describe('markers', () => {
  type Mode = ReturnType<dunia.KonteksMarka['menang']['mode']>;
  type Hitung = ReturnType<dunia.KonteksMarka['menang']['hitung']>;

  // The start wall takes its strength from `S.hp` and the finish wall from `menang.st.fw`.
  // `tekanT` lies long before `waktu`, so no wall flashes unless a test presses it.
  function siapkan(camX: number, mode: Mode, hitung: Hitung = null, finish = 1000) {
    const kanvas = buatKanvasUji();
    const k: dunia.KonteksMarka = {
      g: kanvas.ctx,
      P: proyeksi(camX),
      R: { W, H },
      S: {
        fase: 'main',
        faseT: 9,
        hasil: 'kalah',
        hp: 150,
        hpMax: 200,
        jebol: false,
        finishT: 0,
        aturan: { tahanFinish: 12 },
      },
      G: { track: { finish, ujung: finish + 16 }, D: () => 10 },
      menang: {
        mode: () => mode,
        hitung: () => hitung,
        akhirDetik: () => 3,
        zona: () => 8,
        st: { fw: { hp: 40, hpMax: 200, jebol: false, tekanT: -9 } },
      },
      garis: dunia.buatGarisFinis(),
      waktu: 50,
    };
    return { ...kanvas, k };
  }

  // The texts are compared in the order they are painted. A wall's strength is multiplied by the
  // 10 from `G.D`: 150 gives '1.500 m' and 40 gives '400 m'. Seconds left are rounded up, so 4.2
  // shows as 5.
  it.each<[number, Mode, Hitung, string[]]>([
    [0, 'timer', null, ['BATAS WAKTU (dtk)', '12', 'START']],
    [0, 'timer', { sisi: 'start', sisa: 4.2 }, ['TAHAN MUNDUR!', '5', 'START']],
    [0, 'dinding', null, ['START', '1.500 m', 'TEMBOK START']],
    [0, 'keduanya', null, ['START', '1.500 m', 'TEMBOK START', 'TAHAN DI FINIS (dtk)', '12']],
    [1010, 'dinding', null, ['400 m', 'TEMBOK FINIS', 'FINISH']],
    [1010, 'timer', { sisi: 'finis', sisa: 2 }, ['TAHAN!', '2', 'FINISH']],
    [800, 'timer', null, ['200 m', 'FINIS']],
  ])('at %d m in mode %s', (camX, mode, hitung, tulisan) => {
    const { k, teks, bersih } = siapkan(camX, mode, hitung);
    dunia.gambarMarkaLintasan(k);
    expect(teks()).toEqual(tulisan);
    expect(bersih()).toBe(true);
  });

  it('leave out a distance board that would stand near the start', () => {
    // With the finish at 110 m, the board for 100 m to go would stand at 10 m, right where the
    // camera looks.
    const { k, teks } = siapkan(10, 'dinding', null, 110);
    dunia.gambarMarkaLintasan(k);
    expect(teks()).not.toContain('100 m');
  });

  it('light all three start lamps before the countdown ends', () => {
    const nyala = (fase: 'siap' | 'main', faseT: number) =>
      [0, 1, 2].filter((i) => warnaLampuStart({ fase, faseT }, i)).length;
    // One more lamp lights at each full second of 'siap'. In 'main' they stay lit up to 3.9 and
    // are out at 4.
    expect([0, 0.99, 1, 2, 2.99].map((t) => nyala('siap', t))).toEqual([1, 1, 2, 3, 3]);
    expect([3.9, 4].map((t) => nyala('main', t))).toEqual([3, 0]);
  });

  // The picture changes at about two thirds and one third of the full strength: 134 of 200 is 0.67
  // and still whole, 132 is 0.66 and cracked, 66 is 0.33 and cracked further.
  it.each([
    [134, 'tembokUtuh'],
    [132, 'tembokRetak1'],
    [66, 'tembokRetak2'],
  ])('show a wall with %d of 200 as %s, flashing for a moment when it is pressed', (hp, nama) => {
    const gambar = { nama } as unknown as HTMLImageElement;
    GUDANG_2D.real = { [nama]: { berkas: nama, asp: 0.4, m: 4.6 } };
    GUDANG_2D.img.set(nama, gambar);
    const { k, isiDari } = siapkan(0, 'dinding');
    k.S.hp = hp;
    dunia.tandaiTekanTembok(k);
    dunia.gambarMarkaLintasan(k);
    // Only the expected picture is in the store, so a wrong choice would draw none. The pressed
    // wall draws it twice, the second time as the flash; 0.36 s later one more call shows that the
    // flash has ended.
    expect(isiDari('drawImage')).toHaveLength(2);
    k.waktu += 0.36;
    dunia.gambarMarkaLintasan(k);
    expect(isiDari('drawImage')).toHaveLength(3);
  });

  it('throw confetti at each entry into the finish zone and at the win, up to a limit', () => {
    const { k } = siapkan(1000, 'timer');
    const sesudah = (ubah: Partial<typeof k.S>, dt = 0.01) => {
      Object.assign(k.S, ubah);
      dunia.perbaruiGarisFinis(k, dt);
      return k.garis.konfeti.length;
    };
    // Staying inside, from 1 to 2, throws nothing more. `finishT` has to fall back to 0 before the
    // next entry counts.
    expect([1, 2, 0, 1].map((finishT) => sesudah({ finishT }))).toEqual([70, 70, 70, 140]);
    // The second call leaves the phase at 'hasil', so it also shows that the win throws its
    // confetti only once; after 4.6 s the last pieces are gone.
    expect([sesudah({ fase: 'hasil', hasil: 'menang' }), sesudah({}, 4.6)]).toEqual([320, 0]);
  });
});
