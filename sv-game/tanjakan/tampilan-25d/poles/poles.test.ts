/*
 * Runs the whole game with the layer on a recording canvas and checks what a viewer would see or
 * hear. `buatUji` builds both and returns the controls: `kirim` sends a gift, `main` plays on,
 * `sembunyi` lets time pass unseen. State is read from `keadaan()`, sounds and cards from spies,
 * and shapes from the recorded canvas calls. To read one frame, a test calls `lupakan`, plays 0.1
 * s and looks through `isiDari`. Shapes are picked out by their height, such as 34 for the WAR bar
 * and 46 for the finish wall's, so a new height in the drawing code needs a new one here.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { buatBusGift } from '../../../runtime/bus-gift';
import { bersihkanElemenBaru } from '../../../shared/tanjakan/setelan-overlay';
import { pasangGayaHud } from '../../../shared/tanjakan/tabel';
import { ADEGAN_25, aset, kotakElemen, letakElemen, RENDER_25, TINGGI_PAPAN_GO } from '../../kanvas';
import { buatKanvasUji, pasangSeniUji } from '../../kanvas/bantu-uji';
import { daftarkanSeni25 } from '../../kanvas/daftar-25d';
import { buatMikserSuara } from '../../kanvas/suara';
import { buatGame25 } from '../game';
import type { AktorGambar } from '../klasik/pendorong/aktor';
import { kaitPendorong25 } from '../klasik/pendorong/jenis';
import { buatLapisPoles, type LapisPoles } from '.';

/**
 * The layer built last, for `afterEach` to switch off. A test that builds two has to switch off
 * the first by itself.
 */
let terpasang: LapisPoles | undefined;

beforeAll(daftarkanSeni25);
afterEach(() => {
  terpasang?.atur({ versi: 'lama' });
  terpasang?.setOverlay(null);
  pasangGayaHud('');
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/** A round in play on the 10,000 m road, where a metre of the core is ten of the world. */
async function buatUji(aturan = {}, kualitas = 'sedang', [clientWidth, clientHeight] = [720, 1280]) {
  await pasangSeniUji({});
  Object.assign(document, { querySelectorAll: () => [] });
  vi.stubGlobal('Image', class {});
  // The clock in ms behind `performance.now`. It moves in `main` and `sembunyi` alone, so no test
  // depends on the speed of the machine.
  let jam = 0;
  vi.spyOn(performance, 'now').mockImplementation(() => jam);
  const uji = buatKanvasUji();
  const kanvas = { clientWidth, clientHeight, getContext: () => uji.ctx } as unknown as HTMLCanvasElement;
  const bus = buatBusGift();
  const hud = { setMomen: vi.fn(), splash: vi.fn() };
  const suara = { ...buatMikserSuara(), bunyi: vi.fn(), hujan: vi.fn() };
  const game = buatGame25({ kanvas, bus, hud, suara, kualitas, input: { gas: false, rem: false } });
  const poles = buatLapisPoles({ game, suara, q: new URLSearchParams('poles=1') });
  terpasang = poles;
  game.atur({ aturan: { panjangArena: 10_000, meterKoin: 100 } });
  poles.atur(aturan);
  ADEGAN_25.siapGambar = true;
  // One turn is a tenth of a second: twelve steps of 1/120 s, then one drawn frame. So `main(0.1)`
  // is exactly one frame.
  function main(detik: number) {
    for (let i = 0; i < Math.round(10 * detik); i++) {
      jam += 100;
      for (let j = 0; j < 12; j++) game.step(1 / 120);
      game.render(0.1);
    }
  }
  function kirim(km: string, by: string, n = 1, ev = '') {
    const pesan = { km, by, n, ev };
    // `ubahAksi` answers null while the layer is off, and taking `null` apart throws: send gifts
    // only while it is on.
    const { kind, koin } = poles.ubahAksi(km, 0, pesan)!;
    bus.ingest(kind, n, by, ev, '', koin);
  }
  /** Time goes on, but nothing is drawn. */
  function sembunyi(detik: number) {
    jam += 1000 * detik;
  }
  // The 3.2 s are over before a test gets its hands on the game; the times in the tests count from
  // here.
  main(3.2);
  return { game, poles, hud, suara, main, sembunyi, kirim, ...uji };
}

test('the rules switch the layer, and off it leaves the classic scene behind', async () => {
  const { poles, kirim, main } = await buatUji();
  kirim('ondelOndel', 'Ani');
  main(0.2);
  // A rule that has nothing to do with the version must leave the layer on and the running cinema
  // alone.
  poles.atur({ jedaHasil: 5 });
  expect(poles.keadaan()).toMatchObject({ on: true, sinema: [{ km: 'ondelOndel' }], zoomLantai: expect.any(Number) });
  poles.atur({ versiPilih: 'klasik' });
  expect(poles.keadaan()).toMatchObject({ on: false, sinema: [], zoomLantai: null, jalur: { on: false } });
  // The classic scene reads the same shared record, so each of these values has to be back at
  // rest.
  expect(ADEGAN_25).toMatchObject({ hostSkala: 1, polesDunia: false, hitungSeragam: false, judulHasil: null });
  expect([kaitPendorong25.konvoi, poles.ubahAksi('roket', 30)]).toEqual([undefined, null]);
});

test('a cinema goes on after the streamer was in another app, and one that was asked for meanwhile is shown', async () => {
  const { poles, main, sembunyi, kirim } = await buatUji();
  main(9);
  kirim('ondelOndel', 'Ani');
  main(0.5);
  sembunyi(10);
  kirim('pesawatPenarik', 'Budi');
  sembunyi(10);
  main(0.5);
  const nama = () => poles.keadaan().sinema.map((satu) => satu.nama);
  // Budi asked while nothing was drawn, and yet both run after 20 hidden seconds. Five seconds
  // later both have ended, so neither is stuck.
  expect(nama()).toEqual(['Budi', 'Ani']);
  main(5);
  expect(nama()).toEqual([]);
});

test('on a new page a cinema tells how far its gift pushes, not what its vehicle costs', async () => {
  const { game, poles, main } = await buatUji();
  // It waits no longer for its art.
  main(9);
  // The push is given in metres of the core and shown in metres of the world: 899,980 times 10 is
  // 8,999,800.
  game.momen.susulkan({ kind: 'pesawatPenarik', n: 2, by: 'Sultan', sisi: 'maju', meter: 899_980 });
  expect(poles.antre.sinema.maju).toMatchObject([{ nama: 'Sultan', n: 2, meter: 8_999_800 }]);
});

test("the art is asked for at the view's quality", async () => {
  await buatUji({}, 'rendah');
  // The quality reaches the art store a little later, hence the waiting instead of a plain check.
  await vi.waitFor(() => expect(aset.status().kualitas).toBe('rendah'));
});

test('a push starts at the impact of its cinema, which takes the place of its card', async () => {
  const { game, poles, hud, kirim, main, bersih } = await buatUji();
  kirim('ondelOndel', 'Ani');
  // Sent with an event, this one becomes a card. Without an event the same kind has a cinema
  // beside an ondelOndel, as the test of the two name plates shows.
  kirim('barongsai', 'Budi', 1, 'go-1');
  main(2.1);
  const ondel = game.inti.antre.aktor.find(({ kind }) => kind === 'ondelOndel');
  // The impact lies between 2.1 and 2.4 s: the pusher is still on its way at the first look and
  // pushes at the second.
  expect(ondel?.fase).toBe('datang');
  expect(poles.keadaan()).toMatchObject({ sinema: [{ nama: 'Ani', ditabrak: false }], sorot: { aktif: 1 } });
  expect(hud.splash.mock.calls.map(([kind]) => kind)).toEqual(['barongsai']);
  main(0.3);
  expect(ondel?.fase).toBe('dorong');
  expect(bersih()).toBe(true);
});

test('three cinemas wait behind the running one, and a fifth gift gets a card', async () => {
  const { poles, kirim, main } = await buatUji();
  // Here a runs, b, c and d wait, and e gets the card. Three seconds later b has taken over and
  // two are left waiting.
  for (const nama of 'abcde') {
    kirim('keretaKelinci', nama);
    main(0.1);
  }
  expect(poles.keadaan()).toMatchObject({ antreSinema: 3, sorot: { aktif: 1 } });
  main(3);
  expect(poles.keadaan()).toMatchObject({ antreSinema: 2, sinema: [{ nama: 'b' }] });
});

test('a gift that is worth more than all who wait has the next cinema', async () => {
  const { poles, kirim, main } = await buatUji();
  for (const nama of 'abcd') kirim('keretaKelinci', nama);
  kirim('pesawatPenarik', 'Sultan');
  main(0.1);
  // Four wait here, one more than the three that equal gifts may have: the dearer gift neither
  // becomes a card nor drives out b, c or d. It then plays before them.
  expect(poles.keadaan()).toMatchObject({ antreSinema: 4, sinema: [{ nama: 'a' }] });
  main(3.3);
  expect(poles.keadaan()).toMatchObject({ antreSinema: 3, sinema: [{ nama: 'Sultan' }] });
});

test('a cinema that a special move’s announcement has covered plays after it, with its sound', async () => {
  const { poles, suara, kirim, main } = await buatUji();
  kirim('pesawatPenarik', 'Sultan');
  // Set before any frame is drawn, so the cinema is covered from its very start.
  ADEGAN_25.jurus = 'Sultan';
  main(3.6);
  ADEGAN_25.jurus = null;
  const berbunyi = () => suara.bunyi.mock.calls.filter(([isyarat]) => isyarat === 'tnSinema').length;
  const sebelum = berbunyi();
  main(2);
  // It starts from the beginning once the announcement is gone: after 2 s it has not hit yet, and
  // its sound came once more. A cinema that had merely run on would be over by now.
  expect([poles.keadaan().sinema, berbunyi() - sebelum]).toMatchObject([[{ nama: 'Sultan', ditabrak: false }], 1]);
  main(0.4);
  expect(poles.keadaan().sinema).toMatchObject([{ nama: 'Sultan', ditabrak: true }]);
});

test('equal gifts of one moment have a cinema each or a card, whoever sent them, and leave no mark for the next', async () => {
  const { game, poles, hud, kirim, main } = await buatUji();
  // Both gifts of a, and those of b and c, take the one running and three waiting places. The two
  // of d share one card that counts 2, and e has a card of its own.
  for (const nama of ['a', 'a', 'b', 'c', 'd', 'd', 'e']) kirim('keretaKelinci', nama);
  main(0.1);
  expect(poles.keadaan()).toMatchObject({ antreSinema: 3, sorot: { aktif: 2 } });
  expect(hud.splash.mock.calls.map(([, n, names]) => [n, ...names])).toEqual([
    [2, 'd'],
    [1, 'e'],
  ]);
  // The earlier cinemas of a must not swallow this gift: it gets a card, and all eight gifts have
  // arrived in the game.
  kirim('keretaKelinci', 'a');
  main(0.1);
  expect(hud.splash.mock.lastCall?.slice(0, 3)).toEqual(['keretaKelinci', 1, ['a']]);
  expect(game.S.masuk).toBe(8);
});

test('no gift of a flood has a card of the HUD beside its spotlight card', async () => {
  const { game, poles } = await buatUji();
  // Shows a gift in the spotlight, then asks `splashBesar` about the same one. A false answer
  // keeps the name in the list, so the empty list means that all thirteen were held back from the
  // HUD.
  const olehHud = (nama: string) => {
    poles.sorot('bajaj', 1, [nama]);
    return !game.momen.splashBesar('bajaj', 1, [nama], 'bantuan', '', 10);
  };
  expect([...'abcdefghijklm'].filter(olehHud)).toEqual([]);
});

test("two cinemas at once have their senders' names in halves of their own", async () => {
  const { kirim, main, lupakan, isiDari } = await buatUji();
  kirim('barongsai', 'Ani');
  kirim('ondelOndel', 'Budi');
  main(1);
  lupakan();
  main(0.1);
  const plat = isiDari('roundRect').filter(([, , , tinggi]) => tinggi === 42);
  const tengah = RENDER_25.W / 2;
  // Each pair tells whether a plate starts right of the middle and whether it ends left of it. The
  // first lies wholly in the left half, the second wholly in the right.
  expect(plat.map(([x, , lebar]) => [Number(x) > tengah, Number(x) + Number(lebar) < tengah])).toEqual([
    [false, true],
    [true, false],
  ]);
});

/** Lays out one widget of the page HUD, at the left edge. */
function pasangWidget(nama: string, atas: number, lebar: number, tinggi: number) {
  const kotak = (top: number, width: number, height: number) => () => ({ left: 0, top, width, height });
  const widget = { getBoundingClientRect: kotak(atas, lebar, tinggi), classList: { contains: () => false } };
  Object.assign(widget, { style: { getPropertyValue: () => '' } });
  Object.assign(RENDER_25.kanvas!, { getBoundingClientRect: kotak(0, 720, 1280) });
  // Answers selectors that contain `nama`, so one widget exists at a time and a second call
  // replaces the first. `RENDER_25.kanvas` must be there already, which is why the tests call this
  // after `buatUji`.
  Object.assign(document, { querySelector: (pemilih: string) => (pemilih.includes(nama) ? widget : null) });
}

test("the WAR bar waits for the war's title, and stands beside the page's widgets", async () => {
  const { poles, kirim, main, lupakan, isiDari } = await buatUji();
  pasangWidget('tembok', 340, 200, 60);
  kirim('bajaj', 'Ani', 9);
  kirim('trukSawit', 'Budi', 9);
  // Looks at each of the 30 frames, since a bar that flashes up for one frame would be missed at
  // the end.
  for (let bingkai = 0; bingkai < 30; bingkai++) {
    main(0.1);
    expect(poles.keadaan().war.aktif).toBe(false);
  }
  expect(ADEGAN_25.judulWar).not.toBeNull();
  main(2);
  lupakan();
  main(0.1);
  const [x] = isiDari('roundRect').find(([, , , tinggi]) => tinggi === 34)!;
  // Shapes are recorded relative to their element, so the element's own place is added before
  // comparing with the widget's right edge at 200.
  expect(Number(x) + letakElemen('war').x * RENDER_25.W).toBeGreaterThan(200);
  // Nor does it hide who has sent one of the biggest gifts.
  ADEGAN_25.adaPitaGift = true;
  main(1);
  expect(poles.keadaan().war.aktif).toBe(false);
  // Put back by hand, as the scene's record outlives this test.
  ADEGAN_25.adaPitaGift = false;
});

test("on a wide screen the WAR bar hangs below the finish wall's", async () => {
  const { kirim, main, lupakan, isiDari } = await buatUji({ menang: 'dinding' }, 'sedang', [1280, 720]);
  pasangWidget('progres', 80, 500, 80);
  kirim('bajaj', 'Ani', 9);
  kirim('trukSawit', 'Budi', 9);
  main(6);
  lupakan();
  main(0.1);
  const tepi = (id: 'tembok' | 'war', tinggi: number) => {
    const [, y] = isiDari('roundRect')
      .find(([, , , h]) => h === tinggi)!
      .map(Number);
    // Brings the bar's recorded top into screen coordinates; without it the two bars would be
    // measured from different origins.
    const atas = y + letakElemen(id).y * RENDER_25.H;
    return { atas, bawah: atas + tinggi };
  };
  expect(tepi('war', 34).atas).toBeGreaterThan(tepi('tembok', 46).bawah + 26);
});

test.each([
  ['as it comes', {}],
  ['enlarged by the streamer', { uk: 1.5, x: 0, y: -0.1, atur: true }],
])("no sender's tag lies under the WAR bar %s, wherever the pushers are", async (_, war) => {
  const { poles, kirim, main, lupakan, isiDari } = await buatUji();
  pasangWidget('tembok', 340, 200, 60);
  kirim('bajaj', 'Ani', 9);
  kirim('trukSawit', 'Budi', 9);
  main(5);
  const { W, H } = RENDER_25;
  const tertutup: number[][] = [];
  // Positions without a bar or a tag are skipped. This count proves that enough were compared, as
  // an empty `tertutup` alone could also mean that nothing was looked at.
  let diperiksa = 0;
  for (let geser = -0.3; geser <= 0.3; geser += 0.1) {
    for (const turun of [-0.2, -0.15, -0.1, -0.05, 0]) {
      poles.setOverlay({ baru: bersihkanElemenBaru({ war, sisa: { x: geser, y: turun } }) });
      main(0.8); // A tag glides to its place.
      lupakan();
      main(0.1);
      const bar = isiDari('roundRect').find(([, , , tinggi]) => tinggi === 34);
      // A tag is drawn at its own origin, 0 and 0, and put in place by the transform. The plate
      // therefore gives the size, the transforms below give the position.
      const pelat = isiDari('roundRect').find(([x, y, , tinggi]) => x === 0 && y === 0 && tinggi === 50);
      if (!bar || !pelat) continue;
      const [x, y, w, h] = bar.map(Number);
      // The bar was recorded before the streamer's size and shift. `kotakElemen` takes its box in
      // shares of the screen and gives back where it really stands, also in shares.
      const kotak = kotakElemen('war', 0.5, 0.39, { x: x / W, y: y / H, w: w / W, h: h / H });
      const [, , lebar, tinggi] = pelat.map(Number);
      diperiksa++;
      // The last two of a transform's six values are its shift in x and y.
      const label = isiDari('transform').map((satu) => satu.slice(4).map(Number));
      const kena = ([kiri, atas]: number[]) =>
        kiri >= 8 &&
        kiri < (kotak.x + kotak.w) * W &&
        kiri + lebar > kotak.x * W &&
        atas < (kotak.y + kotak.h) * H &&
        atas + tinggi > kotak.y * H;
      tertutup.push(...label.filter(kena));
    }
  }
  expect(diperiksa).toBeGreaterThan(9);
  expect(tertutup).toEqual([]);
});

test('the panel of a vote stands between the widgets and the car', async () => {
  const { game, poles, main, lupakan, isiDari } = await buatUji();
  pasangWidget('bensin', 280, 300, 50);
  poles.pesan({ t: 'tn_go', fase: 'jalan', target: 5, sisa: 30 });
  main(1);
  lupakan();
  main(0.1);
  const [, y] = isiDari('roundRect').find(([, , , tinggi]) => tinggi === TINGGI_PAPAN_GO)!;
  const atas = Number(y) + letakElemen('go').y * RENDER_25.H;
  // The widget reaches from 280 to 330; the panel has to fit between that edge and the roof of the
  // car.
  expect(atas).toBeGreaterThan(330);
  expect(atas + TINGGI_PAPAN_GO).toBeLessThan(game.host.jangkar('atap').y);
});

test('a vote leaves its word free of the WAR bar, and an upright start its countdown of vote and wall', async () => {
  const go = { t: 'tn_go', fase: 'jalan', kata: 'gas', target: 5, sisa: 30 };
  const datar = await buatUji({}, 'sedang', [1280, 720]);
  datar.kirim('bajaj', 'Ani', 9);
  datar.kirim('trukSawit', 'Budi', 9);
  datar.main(6);
  expect(datar.poles.keadaan().war.aktif).toBe(true);
  datar.poles.pesan(go);
  datar.main(1);
  expect(datar.poles.keadaan().war.aktif).toBe(false);
  // `afterEach` knows just the layer built next, so this one has to go here.
  datar.poles.atur({ versi: 'lama' });

  const { game, poles, main, lupakan, isiDari } = await buatUji({ menang: 'dinding' });
  poles.pesan(go);
  game.rondeBaru();
  main(0.5);
  lupakan();
  main(0.1);
  const pelat = (tinggi: number) => isiDari('roundRect').find(([, , , h]) => h === tinggi);
  // Without a panel this becomes NaN, the comparison below is false and the test fails, as it
  // should.
  const atas = Number(pelat(TINGGI_PAPAN_GO)?.[1]) + letakElemen('go').y * RENDER_25.H;
  expect([atas > 0.6 * RENDER_25.H, pelat(46)]).toEqual([true, undefined]);
});

test("upright, a countdown stands below a vote's panel", async () => {
  const { game, poles, main, lupakan, isiDari } = await buatUji({ menang: 'timer' });
  const { car, track } = game.G;
  Object.assign(car!, { x: -9, y: track!.h(-9) + 1.2 });
  poles.pesan({ t: 'tn_go', fase: 'jalan', target: 5, sisa: 30 });
  main(2);
  lupakan();
  main(0.1);
  const { W, H } = RENDER_25;
  // The countdown's digits are found by a transform centred on the screen at full size or more;
  // its sixth value is their height on the screen. The 50 taken off below leaves room for their
  // upper half.
  const angka = isiDari('transform').find(([skala, , , , x]) => Number(skala) >= 1 && x === W / 2);
  const pelat = isiDari('roundRect').find(([, , , tinggi]) => tinggi === TINGGI_PAPAN_GO);
  const bawah = Number(pelat?.[1]) + letakElemen('go').y * H + TINGGI_PAPAN_GO;
  expect(Number(angka?.[5]) - 50).toBeGreaterThan(bawah);
});

test("upright, the finish wall's bar stands beside a duel's cards", async () => {
  const { main, lupakan, isiDari } = await buatUji({ menang: 'dinding' });
  pasangWidget('.am-kartu-baris', 340, 240, 120);
  main(1);
  lupakan();
  main(0.1);
  const [x] = isiDari('roundRect').find(([, , , tinggi]) => tinggi === 46)!;
  expect(Number(x) + letakElemen('tembok').x * RENDER_25.W).toBeGreaterThan(240);
});

test("the finish wall's bar keeps its colour in a skin", async () => {
  // Chosen before the game is built; `afterEach` takes the skin off again.
  pasangGayaHud('papan');
  const { main, warnaIsi } = await buatUji({ menang: 'dinding' });
  main(0.1);
  expect(warnaIsi).toContain('#9BF07A');
});

test('badges name three senders, and with the WAR bar count the metres of the world', async () => {
  const { game, poles, kirim, main, teks } = await buatUji();
  for (const nama of ['Ani', 'Cici', 'Dodi', 'Eka']) kirim('bajaj', nama, 3);
  kirim('trukSawit', 'Budi', 2);
  main(4);
  // Adds up the pushes of each direction: for 30, -20 and 5 that is 35 forward and 20 back.
  const sisa = [1, -1].map((arah) => game.S.pushes.reduce((jumlah, { m }) => jumlah + Math.max(0, arah * m), 0));
  const { war, sisa: lencana } = poles.keadaan();
  expect(game.G.skala()).toBe(10);
  expect(war).toEqual({ aktif: true, maju: Math.round(sisa[0]), mundur: Math.round(sisa[1]) });
  const maju = lencana.find(({ tim }) => tim === 'maju');
  // Of four senders the last three are named, and Ani, who came first, is counted in `lain`.
  expect(maju).toMatchObject({ sisa: expect.closeTo(sisa[0], 0), nama: ['Cici', 'Dodi', 'Eka'], lain: 1 });
  expect(teks()).toContain(`sisa ${Math.ceil(sisa[0]).toLocaleString('id')} m`);
});

test("a flyer's badge stays in its row where there is no room above it", async () => {
  const { game, poles, kirim, main } = await buatUji({}, 'sedang', [1280, 720]);
  kirim('pesawatPenarik', 'Ani', 3);
  main(7);
  const [pesawat] = game.effects.pendorong.aktor as readonly AktorGambar[];
  const titik = { x: 0, y: 0 };
  const letak: number[] = [];
  for (let i = 0, tinggi = 0; i < 100; i++) {
    main(0.1);
    pesawat.tf25?.titik('label', titik);
    // Counts frames in a row with the label's point above 50, and starts again at 0 when it comes
    // down. Places are collected from the third such frame on.
    tinggi = titik.y < 50 ? tinggi + 1 : 0;
    // It follows a little late.
    if (tinggi > 2) letak.push(poles.keadaan().sisa[0].y);
  }
  expect(letak.length).toBeGreaterThan(20);
  expect(Math.max(...letak)).toBeLessThan(20);
});

test('a podium and a vote end although their elements are hidden', async () => {
  const { game, poles, hud, main } = await buatUji();
  // With the element off, `perbarui` keeps nothing to draw, yet the podium's time must run on, or
  // the HUD would stay in its moment for good.
  poles.setOverlay({ baru: bersihkanElemenBaru({ podium: { on: false }, go: { on: false } }) });
  game.akhiri('menang');
  poles.pesan({ t: 'tn_podium', hasil: 'menang', maju: [{ nama: 'Ani', koin: 5 }] });
  poles.pesan({ t: 'tn_go', fase: 'habis' });
  main(1);
  expect(hud.setMomen).toHaveBeenLastCalledWith(true);
  expect(document.documentElement.classList.contains('tn-poles-podium')).toBe(false);
  main(10);
  expect(poles.keadaan()).toMatchObject({ podium: null, go: null });
  expect(hud.setMomen).toHaveBeenLastCalledWith(false);
});

test('a podium shows the whole name of who stands alone on it', async () => {
  const { game, poles, main } = await buatUji();
  // Catches what is painted on canvases made by `createElement`, which the main recorder does not
  // see.
  const lukisan = buatKanvasUji();
  Object.assign(document, { createElement: () => lukisan.ctx.canvas });
  // Too long for one column less 8, but alone on its stage it has three columns to itself.
  const nama = 'Dedi Sultan Juragan';
  game.akhiri('menang');
  poles.pesan({ t: 'tn_podium', hasil: 'menang', maju: [{ nama, koin: 5 }] });
  main(2);
  expect(lukisan.teks()).toContain(nama);
});

test("the cloud's rain is heard as long as it pushes", async () => {
  // With cinemas switched off the sound cannot come from one, so it must follow the push itself.
  const { poles, suara, kirim, main } = await buatUji({ sinematik: false });
  kirim('hujanBadai', 'Ani');
  main(3);
  expect(poles.keadaan().sinema).toEqual([]);
  expect(suara.hujan).toHaveBeenLastCalledWith(0.8);
});

test('supporters get a panel on the screen and stand by the road', async () => {
  const { poles, main } = await buatUji();
  poles.pesan({ t: 'tn_pendukung', maju: { n: 1, top: [{ nama: 'Ani', koin: 50 }] } });
  main(2);
  const { panelTop, penonton } = poles.keadaan();
  expect(panelTop?.y).toBeCloseTo(8);
  // The panel's right edge is checked, not its left, so its width may follow the names.
  expect((panelTop?.x ?? 0) + (panelTop?.w ?? 0)).toBeCloseTo(RENDER_25.W - 6);
  expect(penonton).toMatchObject([{ nama: 'Ani', tim: 'maju', lewat: false }]);
});
