import type { PerspectiveCamera, Scene, Vector2 } from 'three';
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { bukaHalaman, type HalamanUji } from '../../../uji/peramban';
import type { LabelOrang } from '../tipe';
import type { Tanjakan3d } from './game';
import type { Aktor3d } from './pendorong';

/** What the view tells the HUD, the sound and the page. */
interface Catatan {
  pop: string[];
  /**
   * The tags of the last complete frame.
   */
  label: LabelOrang[];
  lambat: number;
  perisai: number;
  gelap: number;
  /**
   * The latest value that sinema was given, not a count like lambat and perisai.
   */
  bilah: number;
}
interface Uji {
  game: Tanjakan3d;
  catatan: Catatan;
  /** Plays this long; `tiap` is called after each frame and ends it by true. */
  main(detik: number, tiap?: () => boolean): void;
  kirim(kind: string, n?: number, by?: string): void;
  /**
   * The first one of this kind; with none about, the cast hides an undefined and the test fails
   * where it reads a field.
   */
  aktor(kind: string): Aktor3d;
  /** Ends what a kind pushes. */
  habiskan(kind: string): void;
}
declare global {
  var uji: Uji;
}

let hal: HalamanUji;
beforeAll(async () => {
  hal = await bukaHalaman();
});

/** The game with everything but the drawing itself, with the car on the slope and the round running. */
beforeEach(async () => {
  await hal.evaluate(async () => {
    // The title of the former game's war would stand for another two seconds.
    globalThis.uji?.game.rondeBaru();
    // The cast to string keeps TypeScript from resolving a path that only the page's server knows;
    // the annotation brings the types back.
    const tiga: typeof import('three') = await import('/game/@id/three' as string);
    const { buatBusGift } = await import('/game/runtime/bus-gift.ts');
    const { buatEfekPartikel } = await import('/game/runtime/tiga-d/partikel.ts');
    const { buatGameTanjakan3d } = await import('/game/tanjakan/tampilan-3d/game.ts');
    const { buatRigKamera } = await import('/game/tanjakan/tampilan-3d/kamera.ts');
    const catatan: Catatan = { pop: [], label: [], lambat: 0, perisai: 0, gelap: 0, bilah: 0 };
    const scene: Scene = new tiga.Scene();
    const camera: PerspectiveCamera = new tiga.PerspectiveCamera(30, 16 / 9, 0.5, 4000);
    const sinema = (_bobot: number, bilah: number) => {
      catatan.bilah = bilah;
    };
    // The game gets a fixed buffer size of 640 by 360 and may hand over textures, but nothing is
    // drawn.
    const renderer = { getDrawingBufferSize: (ukuran: Vector2) => ukuran.set(640, 360), initTexture() {} };
    const rend = { q: { partikel: 0.4, shadow: 64 }, renderer, render() {}, pulseBloom() {}, sinema };
    let label: LabelOrang[] = [];
    // Tags pile up in label while a frame is under way; orangSelesai hands over the whole list and
    // starts a new one, so a test does not read half a frame.
    const hud = {
      pop: (teks: string) => void catatan.pop.push(teks),
      orang: (_id: string | number, isi: LabelOrang) => void label.push(isi),
      orangSelesai() {
        catatan.label = label;
        label = [];
      },
    };
    const bus = buatBusGift();
    const game = buatGameTanjakan3d({
      ...{ scene, camera, rig: buatRigKamera(camera), fx: buatEfekPartikel(scene, 0.1), bus, hud, demo: true },
      rend: rend as never,
      input: { gas: false, rem: false },
    });
    const { G, S } = game;
    // Slow motions are only counted here, so the tests keep their even clock.
    G.gerakLambat = () => void catatan.lambat++;
    // Taken out before it is replaced: the wrapper counts the hit and then calls the model's own
    // method, which would otherwise be itself.
    const { shieldHit } = G.model;
    G.model.shieldHit = () => {
      catatan.perisai++;
      shieldHit();
    };
    // Sixty frames a second with two steps of 1/120 s in each, so main(0.1) plays 6 frames and
    // main(1 / 30) plays 2. The callback runs after the frame is rendered and can therefore read
    // the finished state.
    const main = (detik: number, tiap = () => false) => {
      for (let i = 0; i < Math.round(60 * detik); i++) {
        game.step(1 / 120);
        game.step(1 / 120);
        game.render(1 / 60);
        if (tiap()) return;
      }
    };
    main(0.1);
    // The phase time is set by hand and played for a moment before the car is moved; the half
    // second after the move lets the car settle on the slope.
    S.faseT = 3;
    main(0.1);
    const { car, track } = game;
    // Changes the game's own car in place, because the core and the view hold on to that object.
    if (car && track) Object.assign(car, { x: 400, y: track.h(400) + 1.4 });
    main(0.5);
    globalThis.uji = {
      game,
      catatan,
      main,
      kirim: (kind, n = 1, by = 'Ani') => bus.ingest(kind, n, by),
      aktor: (kind) => game.effects.pendorong.aktor.find((a) => a.kind === kind) as Aktor3d,
      habiskan(kind) {
        // Clears the push and what is left of it, and leaves the removal to the game's next steps.
        for (const p of S.pushes) if (p.kind === kind) p.m = p.sisa = 0;
      },
    };
  });
});

it('gives all senders of one kind one vehicle and one tag', async () => {
  const label = await hal.evaluate(() => {
    for (let i = 1; i <= 10; i++) uji.kirim('trukKawan', 1, `Penonton ${i}`);
    uji.main(4);
    return uji.catatan.label;
  });
  // Ten senders share one tag: it names the last five, oldest first, and counts the other five in
  // lain.
  expect(label).toMatchObject([{ tim: 'bantuan', aksi: 'Ambulans', n: 10, lain: 5 }]);
  expect(label[0].baris.map(({ nama }) => nama)).toEqual([6, 7, 8, 9, 10].map((i) => `Penonton ${i}`));
});

it('names the newest senders of each vehicle only when many push', async () => {
  const label = await hal.evaluate(() => {
    for (const kind of ['trukKawan', 'trukLawan', 'gokartKawan', 'gokartLawan'])
      for (let i = 1; i <= 4; i++) uji.kirim(kind, 9, `Penonton ${i}`);
    uji.main(4);
    return uji.catatan.label.map(({ baris, lain }) => [...baris.map(({ nama }) => nama), lain]);
  });
  // With four vehicles at work each tag has two names, so of four senders two are left for lain.
  expect(label).toEqual(Array(4).fill(['Penonton 3', 'Penonton 4', 2]));
});

it.for([
  ['upright', 24, 9 / 16],
  ['sideways', 38, 16 / 9],
] as const)('shows the whole vehicle of everybody who pushes with a name, %s', async ([, lebar, aspek]) => {
  const hasil = await hal.evaluate(
    ([lebar, aspek]) => {
      const { game, main, kirim } = uji;
      const { rig, camera } = game.G;
      rig.width = lebar;
      camera.aspect = aspek;
      rig.snap();
      const kinds = ['trukKawan', 'trukLawan', 'gokartKawan', 'gokartLawan', 'mobil'];
      for (const [i, kind] of kinds.entries()) kirim(kind, 9, `Penonton ${i}`);
      // Three seconds for the vehicles to arrive and the camera to settle; only the three after
      // that are measured.
      main(3);
      let tampak = 0;
      let semua = 0;
      main(3, () => {
        for (const { fase, slot } of game.effects.pendorong.aktor as Aktor3d[]) {
          if (fase !== 'dorong') continue;
          semua++;
          // Both ends are projected at the height of the model. The clone of rig.target only
          // provides a vector to work with, so the camera's target stays as it is.
          const ujung = [slot.ujungX, slot.ekorX].map((x) => rig.target.clone().set(x, slot.ty, 0).project(camera));
          if (ujung.every(({ x, y }) => Math.abs(x) < 1 && Math.abs(y) < 1)) tampak++;
        }
        return false;
      });
      return { semua, bagian: tampak / semua, nama: uji.catatan.label.map(({ baris }) => baris[0].nama).sort() };
    },
    [lebar, aspek] as const,
  );
  // Five vehicles over 180 frames make at most 900 samples; the lower limit keeps the test from
  // passing with hardly anybody pushing.
  expect(hasil.semua).toBeGreaterThan(500);
  expect(hasil.bagian).toBe(1);
  expect(hasil.nama).toEqual([0, 1, 2, 3, 4].map((i) => `Penonton ${i}`));
});

it.for([
  ['upright', 24, 9 / 16, 0.5],
  ['sideways', 38, 16 / 9, 0.6],
] as const)('keeps the car of a long train between the gift lists, %s', async ([, lebar, aspek, tepi]) => {
  const x = await hal.evaluate(
    ([lebar, aspek]) => {
      const { game, main, kirim } = uji;
      const { rig, camera, model } = game.G;
      rig.width = lebar;
      camera.aspect = aspek;
      rig.snap();
      for (const kind of ['gokartKawan', 'trukKawan', 'buldoserKawan', 'roket', 'mobil']) kirim(kind, 30, 'Ani');
      main(5);
      const [depan] = model.bemper;
      // The clone keeps the projection from moving the car itself.
      return model.root.position
        .clone()
        .setX(model.root.position.x + depan)
        .project(camera).x;
    },
    [lebar, aspek] as const,
  );
  // Projected x runs from -1 to 1, so 0.2 lies at 60 % of the width, and the right limits of 0.5
  // and 0.6 at 75 % and 80 %.
  expect(x).toBeGreaterThan(0.2);
  expect(x).toBeLessThan(tepi);
});

it('does not move the car aside for vehicles that are too far away to be in the picture', async () => {
  const x = await hal.evaluate(() => {
    const { game, main, kirim } = uji;
    const { rig, camera, model } = game.G;
    rig.width = 24;
    camera.aspect = 9 / 16;
    rig.snap();
    const maju = ['ojol', 'pikapSayur', 'trukTangki', 'busTelolet', 'barongsai', 'pesawatPenarik', 'jetKawan'];
    for (const kind of [...maju, 'ekskavator', 'sapiLepas', 'trukSawit', 'banjirRob']) kirim(kind, 30, 'Ani');
    main(5);
    return model.root.position.clone().project(camera).x;
  });
  // Eleven kinds at once make trains far longer than the picture. The car must stay short of the
  // 0.2 that it has to pass in the test above.
  expect(x).toBeLessThan(0.2);
});

it('lets a train keep its place when one of it leaves, and glide up', async () => {
  const jarak = await hal.evaluate(() => {
    // Distances from the car back to the two pushers behind the truck, so the car's own movement
    // does not count.
    const ukur = () => ['buldoserKawan', 'roket'].map((kind) => (uji.game.car?.x ?? 0) - uji.aktor(kind).m.position.x);
    for (const kind of ['trukKawan', 'buldoserKawan', 'roket']) uji.kirim(kind, 9);
    uji.main(4);
    const hasil = [ukur()];
    uji.habiskan('trukKawan');
    // Two frames after the truck is done, the others must still stand about where they were: the
    // freed length has gone into their slack.
    uji.main(1 / 30);
    hasil.push(ukur());
    uji.main(1.2);
    hasil.push(ukur());
    return hasil;
  });
  const [awal, lepas, rapat] = jarak;
  for (const i of [0, 1]) {
    expect(Math.abs(lepas[i] - awal[i])).toBeLessThan(1);
    // The freed place is the truck's length of 5.1 plus the gap of 0.3. After 1.2 s less than a
    // thousandth of the slack is left, as exp(-7.2) is 0.0007; zero digits allow for half a metre,
    // which the slope needs.
    expect(awal[i] - rapat[i]).toBeCloseTo(5.4, 0);
  }
});

it('stops the opposing team at the shield', async () => {
  const hasil = await hal.evaluate(() => {
    const { game, catatan, main, kirim } = uji;
    const ujung = () => uji.aktor('buldoserLawan').slot.ujungX - (game.car?.x ?? 0);
    kirim('buldoserLawan', 5);
    main(3);
    const tanpa = ujung();
    kirim('perisai');
    main(1);
    const dengan = ujung();
    // The shake is noted before the next opponent comes. It fades by itself, so only a rise above
    // this value counts as an impact that got through.
    const { trauma } = game.G.rig;
    catatan.perisai = 0;
    kirim('trukLawan');
    main(1.3);
    return { jauh: dengan - tanpa, guncang: Math.max(0, game.G.rig.trauma - trauma), kena: catatan.perisai };
  });
  // The shield takes 0.85 where the bare bumper takes 0.04, which moves the contact point out by
  // 0.81.
  expect(Math.abs(hasil.jauh - 0.81)).toBeLessThan(0.15);
  expect(hasil.guncang).toBe(0);
  expect(hasil.kena).toBeGreaterThan(0);
});

it('slows down for a heavy impact, but not for each', async () => {
  const lambat = await hal.evaluate(() => {
    uji.game.atur({ aturan: { aduKuat: false, sinematik: false } });
    uji.kirim('jetKawan');
    uji.kirim('heliDerek');
    uji.main(3);
    const awal = uji.catatan.lambat;
    uji.main(3);
    // The first two impacts fall within the pause of 4 s and give one slow motion. The quiet
    // seconds in between let that pause run out before the jet strikes.
    uji.kirim('jet');
    uji.main(3);
    return [awal, uji.catatan.lambat];
  });
  expect(lambat).toEqual([1, 2]);
});

it('darkens the sky from the moment a storm is on its way until it is over', async () => {
  const gelap = await hal.evaluate(() => {
    const { game, main, kirim } = uji;
    // The green of the fog stands for the brightness of the sky; the values below are the share
    // that is lost, 0 for clear and 1 for black.
    const kabut = () => (game.G.scene.fog as import('three').Fog).color.g;
    const terang = kabut();
    const hasil: number[] = [];
    const catat = () => hasil.push(1 - kabut() / terang);
    kirim('badai');
    main(0.8);
    catat();
    // Stops in the first frame after the storm. Its own value alone would not do, as it is also 0
    // while the storm is still on its way.
    main(20, () => game.G.st.badai === 0 && game.G.t > game.G.badaiDatang);
    catat();
    main(1);
    catat();
    main(8);
    catat();
    return hasil;
  });
  const [datang, puncak, reda, cerah] = gelap;
  expect(datang).toBeGreaterThan(0.3);
  expect(puncak).toBeGreaterThan(0.7);
  expect(reda).toBeGreaterThan(0.45 * puncak);
  expect(cerah).toBeLessThan(0.02);
});

it('shows what each gift does beside a fast car, one text over the other', async () => {
  const teks = await hal.evaluate(() => {
    const { game, main, kirim } = uji;
    const { scene, camera } = game.G;
    for (const kind of ['lumpur', 'kuras']) kirim(kind);
    main(1, () => {
      // Set again after each frame, since mud, slope and pushers would slow the car down.
      if (game.car) game.car.vx = 30;
      return false;
    });
    const label = scene.children.filter((satu) => satu.type === 'Sprite' && satu.visible);
    return label.map(({ position }) => position.clone().project(camera)).map(({ x, y }) => ({ x, y }));
  });
  expect(teks.length).toBeGreaterThan(1);
  for (const { x } of teks) expect(Math.abs(x)).toBeLessThan(0.6);
  // The picture is 2 high in these units, so the texts are at least a twentieth of its height
  // apart.
  expect(Math.abs(teks[0].y - teks[1].y)).toBeGreaterThan(0.1);
});

it('announces a war of half a second with its strongest senders, at most every 20 seconds and never over a duel', async () => {
  const hasil = await hal.evaluate(() => {
    const { game, main, kirim } = uji;
    const judul = () => document.querySelector('.sn-judul')?.textContent ?? '';
    const ronde = (...kinds: [string, string][]) => {
      game.rondeBaru();
      game.S.faseT = 3;
      main(0.1);
      for (const [kind, by] of kinds) kirim(kind, 2, by);
      const { S } = game;
      // Plays until both directions push, for 5 s at most, so the times that follow count from the
      // start of the war.
      main(5, () => S.pushes.some(({ m }) => m > 0) && S.pushes.some(({ m }) => m < 0));
    };
    const LAWAN: [string, string][] = [
      ['trukKawan', 'Ani <b>'],
      ['trukLawan', 'Budi'],
    ];
    const momen = (momenAdu: boolean) => game.atur({ aturan: { momenAdu } });
    momen(false);
    ronde(...LAWAN);
    // Probes both sides of the half second: 0.4 s is too early, 0.6 s is enough.
    main(0.4);
    const dini = judul();
    main(0.2);
    const catat = { dini, pertama: judul() };
    momen(true);
    game.effects.adu.mulaiMomen();
    main(0.1);
    const duel = judul();
    momen(false);
    ronde(...LAWAN);
    main(1);
    const segera = judul();
    main(2);
    const bilah = uji.catatan.bilah;
    // Takes the clock past the 20 seconds since the first title, so that in the next round only
    // the rule sinematik can hold it back.
    main(19);
    game.atur({ aturan: { sinematik: false } });
    ronde(...LAWAN);
    main(1);
    const mati = judul();
    game.atur({ aturan: { sinematik: true } });
    ronde(['perisai', ''], ...LAWAN);
    main(1);
    const perisai = judul();
    main(21);
    momen(true);
    ronde(...LAWAN);
    game.effects.adu.mulaiMomen();
    main(1);
    // The phase of the duel is returned as well, to prove that it was running while the title
    // stayed away.
    return { ...catat, duel, segera, bilah, mati, perisai, selamaDuel: [game.effects.adu.st.momen?.fase, judul()] };
  });
  // The name with its angle brackets comes back whole from textContent, which it would not if it
  // had been parsed as markup.
  expect(hasil).toEqual({
    dini: '',
    pertama: 'TIM MAJUAni <b>TIM MUNDURBudiWAR!',
    duel: '',
    segera: '',
    bilah: expect.closeTo(0.085, 2),
    mati: '',
    perisai: '',
    selamaDuel: ['intro', ''],
  });
});

it('jumps to the car at every round, and leaves a gate of the same style alone', async () => {
  const hasil = await hal.evaluate(() => {
    const { game, main } = uji;
    const { rig, scene } = game.G;
    const jauh = rig.pos.x;
    game.rondeBaru();
    // Read without a frame in between, so the camera has to jump in rondeBaru itself and not glide
    // there.
    const langsung = rig.pos.x - (game.car?.x ?? 0);
    main(0.1);
    // Objects that are built anew get new ids, so an equal list means that the gate was left
    // standing.
    const isi = () => scene.children.map(({ uuid }) => uuid).join();
    game.atur({ aturan: { finish: 'neon' } });
    main(0.1);
    const neon = isi();
    game.atur({ aturan: { finish: 'neon' } });
    const sama = isi() === neon;
    game.atur({ aturan: { finish: 'podium' } });
    return { jauh, langsung, sama, ganti: isi() !== neon };
  });
  expect(hasil.jauh).toBeGreaterThan(380);
  expect(hasil).toMatchObject({ langsung: expect.closeTo(4, 1), sama: true, ganti: true });
});
