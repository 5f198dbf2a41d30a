import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ADEGAN_25, KEMIRINGAN_JALAN, RENDER_25 } from '../../kanvas';
import { buatKanvasUji, pasangSeniUji } from '../../kanvas/bantu-uji';
import { daftarkanSeni25 } from '../../kanvas/daftar-25d';
import type { KeadaanMobil, Lintasan } from '../../tipe';
import type { Benda } from '../klasik/dunia/benda';
import { skalaSprite } from '../klasik/skala';
import { buatJalanT2, type GameJalanT2 } from '.';
import { GERBANG_FINIS, menutupiBaris, teksSambutan } from './gerbang';
import { buatProfilJalan, miringProfil, tinggiProfil } from './profil';

beforeAll(daftarkanSeni25);
beforeEach(() => pasangSeniUji({ 'poles.t2.jalan.pagar-pengaman': { w: 111 } }));
afterEach(() => vi.unstubAllGlobals());

function buatUji() {
  const { proj } = RENDER_25;
  const { ctx, isiDari } = buatKanvasUji();
  const G = { track: { finish: 1000, ujung: 1016, seed: 1 } as Lintasan, car: { x: 0 } as KeadaanMobil };
  const dunia = {
    gambarTanah: vi.fn(),
    gambarLangit: vi.fn(),
    gambarDekal: vi.fn(),
    kumpulTegak: vi.fn(),
    lepasCache: vi.fn(),
  };
  // Copied before the road is built and switched on, so it holds the untouched mocks that must be
  // back in place after switching off.
  const semula = { ...dunia };
  const suasana = vi.fn();
  const S: GameJalanT2['S'] = { ronde: 1, fase: 'main' };
  const jalur = buatJalanT2({ G, S, dunia }, { suara: { suasana }, hostNama: () => '' });
  jalur.atur(true);
  // Car and camera move together, and the clock advances before the draw because the ground reads
  // position, zoom and time from there. At the default 0.1 s a frame, a new zoom needs about two
  // further frames to count as held.
  function bingkai(u: number, zoom = 1, dt = 0.1) {
    G.car.x = proj.u0 = u;
    proj.zoom = zoom;
    RENDER_25.waktu += dt;
    dunia.gambarTanah(ctx);
    return jalur.keadaan();
  }
  return { S, jalur, dunia, semula, suasana, bingkai, ctx, isiDari };
}

test('a seed gives one hill, with a level bridge, a gentle tunnel and a way down to the beach', () => {
  const p = buatProfilJalan(1000, 1);
  expect(p.jembatan).toEqual({ u0: 237, u1: 263 });
  expect(p.terowongan.u0).toBeCloseTo(401.67);
  expect([29, 31, 83.7, 229.1, 270.9, 395.7, 437.6, 976].map((u) => miringProfil(p, u))).toEqual([
    0, 0.171, 0.171, 0, 0, 0.05, 0.05, 0,
  ]);
  // The slope turns negative between these two points, which is where the descent starts.
  expect([536.4, 536.6].map((u) => miringProfil(p, u) < 0)).toEqual([false, true]);
  expect(tinggiProfil(p, 975)).toBeCloseTo(88.9, 1);
  expect(tinggiProfil(p, 5000)).toBe(tinggiProfil(p, 975));
  // A road of 50 is too short for the layout and is raised to 200.
  expect(buatProfilJalan(50, 3).finish).toBe(200);
});

test('light, ambience and ground pictures follow the car, and all goes back when the road is switched off', async () => {
  const close = vi.fn();
  vi.stubGlobal('createImageBitmap', async () => ({ close }));
  const { jalur, dunia, semula, suasana, bingkai } = buatUji();
  expect(bingkai(583.34)).toMatchObject({
    zona: 'pantai',
    suasana: 'tnZonaPantai',
    tema: { lapis: ['#ff8a40', 0.26] },
  });
  // Two thirds of 1000 is 666.7, so 668 has just entered the fifth zone. The light is then about
  // 0.508 of the way from beach to night market, which is why the darkness checked next is barely
  // above one half.
  expect(bingkai(668).ubin).toEqual(['pantai:muat', 'pasarmalam:muat', 'kota:muat']);
  expect(ADEGAN_25.tema?.malam).toBeGreaterThan(0.5);
  expect(RENDER_25.proj.keLayar(668, 0).y).toBeCloseTo(RENDER_25.proj.oy);

  jalur.atur(false);
  expect(dunia).toEqual(semula);
  expect([RENDER_25.proj.tinggi, KEMIRINGAN_JALAN.fn, ADEGAN_25.tema?.nama]).toEqual([null, null, 'siang']);
  expect(suasana).toHaveBeenLastCalledWith(null);
  // The four were still on their way.
  await vi.waitFor(() => expect(close).toHaveBeenCalledTimes(4));
});

test("the start's ground is fetched while the result shows, and is there when the next round begins", async () => {
  const { S, bingkai } = buatUji();
  expect(bingkai(1000).ubin).toEqual(['pasarmalam:muat', 'kota:muat']);
  S.fase = 'hasil';
  // Each retry draws another frame, so the fetch is given both time and frames to finish in.
  await vi.waitFor(() => expect(bingkai(1000).ubin).toContain('kampung:siap'));
  S.fase = 'siap';
  expect(bingkai(0).ubin).toContain('kampung:siap');
});

test('tiles are stretched while the zoom wavers, renewed once it holds, and bounded on a long drive', () => {
  const { bingkai } = buatUji();
  bingkai(100);
  // The zoom alternates between 0.90 and 0.91, and each change restarts the hold, so no second set
  // is begun and the tiles for zoom 1 stay in use.
  for (let i = 0; i < 20; i++) expect(bingkai(100, 0.9 + 0.01 * (i % 2)).tanah).toMatchObject({ zoom: 1, baru: 0 });
  let { dibangun } = bingkai(100, 0.9).tanah;
  for (let i = 0; i < 40; i++) {
    const kini = bingkai(100, 0.9).tanah.dibangun;
    expect(kini - dibangun).toBeLessThanOrEqual(1);
    dibangun = kini;
  }
  expect(bingkai(100, 0.9).tanah.zoom).toBe(0.9);
  for (let u = 100; u < 600; u += 5) expect(bingkai(u, 0.9).tanah.ubin).toBeLessThanOrEqual(90);
});

test('guard rails stay where they stand while the camera moves', () => {
  const { jalur, dunia, bingkai } = buatUji();
  // Collects the sort keys of upright things and keeps the band in which the rail looked for lies.
  // Three decimals hide rounding noise.
  const tempat = (u: number) => {
    const kunci: number[] = [];
    bingkai(u);
    dunia.kumpulTegak((k: number) => kunci.push(k), []);
    return kunci.filter((k) => k < -60 && k > -85).map((k) => k.toFixed(3));
  };
  const { U, S } = jalur.profil()!;
  expect(S[1]).toBeGreaterThan(0.15);
  // The last with the slope's start far behind the view's edge.
  for (const u of [75, 76.3, 130]) expect(tempat(u)).toContain((-5.3 - (U[1] + 2 + 13 * 3.4)).toFixed(3));
});

test.each([
  ['before the gate', -3, false],
  ['under its board', 3, true],
  ['beyond it', 9, false],
])('the gate is see-through for a car %s', (_, lewat, tembus) => {
  // The frame at 900 places the camera before anything is projected. The gate stands at 903, so
  // the three cars are at 900, 906 and 912.
  const { bingkai } = buatUji();
  bingkai(900);
  const { proj } = RENDER_25;
  const { x, y } = proj.keLayar(903, -5.3);
  const gerbang = { id: GERBANG_FINIS, u: 903, x, y, skala: skalaSprite(GERBANG_FINIS) * proj.zoom } as Benda;
  expect(menutupiBaris(gerbang, [proj.keLayar(903 + lewat, 0, 1.8)])).toBe(tembus);
});

test.each([
  ['  ', ['Selamat datang', 'di puncak!']],
  ['@rina', ['Selamat datang di puncak,', '@rina']],
  ['abcdefghijklmnopqrst', ['Selamat datang di puncak,', '@abcdefghijklmnopq…']],
])('the finish gate greets "%s"', (nama, baris) => {
  // A blank name gets the general greeting, a leading @ is not doubled, and a name of 20 letters
  // is cut to 17 and an ellipsis.
  expect(teksSambutan(nama)).toEqual(baris);
});
