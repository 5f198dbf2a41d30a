/*
 * Runs the effects of delayed actions, WIN gifts and team joins on a test stage and checks which
 * sounds they ask for and which texts they paint. A test builds its stage through buat, steps time
 * with lewat and reads the texts from a painted test canvas. Some of the state, such as the rain
 * level and the picture's direction, lives in modules and outlasts a stage, so it is reset after
 * each test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ADEGAN_25, RENDER_25 } from '../../../kanvas';
import type { AktorPendorong } from '../../../tipe';
import { buatPanggungUji, jalankan, lukisUji } from '../bantu-uji';
import { buatEfekAksi } from '.';
import { aturHujanAwan } from './hujan';

afterEach(() => {
  vi.unstubAllGlobals();
  aturHujanAwan(0);
  RENDER_25.arah = 'tegak';
});

async function buat(seni = true) {
  const k = await buatPanggungUji({ seni });
  const efek = buatEfekAksi(k);
  // Without this link the core would not call mulai and kena, and the gifts that a test sends in
  // would leave no texts.
  k.inti.L.aktor = efek.aktor;
  const udara = () => lukisUji((ctx) => efek.gambar(ctx, 'udara'));
  return { ...k, efek, udara, lewat: (detik: number) => jalankan(efek.perbarui, detik) };
}

test("the rain's sound is the louder of a pushing cloud and the storm, in every frame", async () => {
  const { G, hujan, lewat, efek } = await buat();
  aturHujanAwan(0.8);
  lewat(1);
  expect(hujan).toHaveBeenLastCalledWith(0.8);
  G.st.badai = 1;
  // At a rate of 1.2 a second the darkness stands near 1 − e^−3.6 ≈ 0.97 after three seconds,
  // which beats the cloud's 0.8.
  lewat(3);
  expect(hujan.mock.lastCall?.[0]).toBeGreaterThan(0.95);
  G.st.badai = 0;
  aturHujanAwan(0);
  // A new round drops the darkness to 0 at once; fading it over 0.01 s would leave the storm
  // audible.
  efek.ronde();
  lewat(0.01);
  expect(hujan).toHaveBeenLastCalledWith(0);
});

test.each([true, false])('each delayed action is shown from its start to its word (art: %s)', async (seni) => {
  const { bus, main, efek, udara } = await buat(seni);
  const kata = new Set<unknown>();
  for (const kind of ['bensin', 'bensin', 'kuras', 'badai', 'nitro', 'tukang', 'lumpur']) bus.ingest(kind, 1, 'Ani');
  efek.win(-1, 'Nama yang terlalu panjang');
  for (let i = 0; i < 30; i++) {
    main(0.1);
    efek.perbarui(0.1);
    const kanvas = udara();
    expect(kanvas.bersih()).toBe(true);
    for (const teks of kanvas.teks()) kata.add(teks);
  }
  const aksi = ['+Bensin ×2', 'Tangki Bocor ×1', 'Hujan Badai ×1', 'Nitro ×1', 'Tukang Jalan ×1', 'Lumpur ×1'];
  expect([...kata]).toEqual(expect.arrayContaining([...aksi, '−1 WIN', 'Nama yang terlal']));
  expect(efek.keadaan().gelapBadai).toBeGreaterThan(0.9);
});

test('WIN gifts that come together name their givers one after the other', async () => {
  const { efek, lewat, udara } = await buat();
  // The first A shows at once, so the next seven and the one after Budi gather in a second trophy:
  // 7 + 1 = 8, still ahead of Budi.
  for (const nama of [...'AAAAAAAA', 'Budi', 'A']) efek.win(1, nama);
  const tampil = [1, 2.3, 2.3].map((detik) => {
    lewat(detik);
    return udara()
      .teks()
      .filter((teks) => /WIN|^A$|Budi/.test(String(teks)));
  });
  expect(tampil).toEqual([
    ['+1 WIN', 'A'],
    ['+8 WIN', 'A'],
    ['+1 WIN', 'Budi'],
  ]);
});

test.each([
  ['tegak', {}, false],
  ['tegak', { adaSinema: true }, true],
  ['datar', {}, false],
  ['datar', { polesDunia: true }, true],
] as const)(
  'in a picture that is %s, with %j, the giver of a WIN stands under the car: %s',
  async (arah, adegan, bawah) => {
    const { efek, host, lewat, udara } = await buat();
    Object.assign(RENDER_25, { arah });
    Object.assign(ADEGAN_25, adegan);
    efek.win(1, 'Ani');
    lewat(1);
    const [, , y] = udara()
      .isiDari('fillText')
      .find(([teks]) => teks === 'Ani')!;
    // At t = 1 the name stands (340 − 30 − 60 + 20) = 270 zoomed units below the roof, or 70 above
    // it without the 340.
    expect(Number(y) > host.jangkar('atap', { x: 0, y: 0 }).y).toBe(bawah);
  },
);

test('the portal cracks once, and not because a round begins with a damaged wall', async () => {
  const { S, efek, lewat, isyarat, partikel } = await buat();
  lewat(0.1);
  efek.ronde();
  // The watcher has just forgotten the wall, so this half value is its first reading and not a
  // change.
  S.hp = S.hpMax / 2;
  lewat(0.1);
  expect(isyarat).toEqual([]);
  S.hp = S.hpMax;
  lewat(0.1);
  S.hp = S.hpMax / 2;
  // One second is shorter than the splinters' 1.1 s, so all five still count.
  lewat(1);
  expect([isyarat, partikel.jumlah()]).toEqual([['tnRetak'], 5]);
});

test('a first leader is no overtaking, a herd moos once, and a new member is greeted once', async () => {
  const { G, inti, lewat, isyarat, udara } = await buat();
  inti.papan.gift('trukKawan', { Ani: { n: 1 } });
  lewat(1);
  inti.papan.gift('trukKawan', { Budi: { n: 2 } });
  lewat(1);
  G.timJoin = { on: true, baru: { id: 7, tim: 'mundur', nama: 'Wati' } };
  for (let i = 0; i < 3; i++) {
    // The cows come 0.2 s apart, inside the 0.8 s lock that the first moo sets.
    (inti.antre.aktor as Partial<AktorPendorong>[]).push({ kind: 'sapi', fase: 'dorong' });
    lewat(0.2);
  }
  expect([isyarat, udara().teks()]).toEqual([
    ['tnSalip', 'tnPop'],
    ['W', 'Wati gabung!', 'MOOO!'],
  ]);
});
