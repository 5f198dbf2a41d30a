/*
 * Runs the assembled game in a real browser page and checks what only shows there: drawing,
 * sounds, the gift bus and the layout of spectators. One page with loaded pictures serves nearly
 * all the tests, so each scenario begins with mulai, which resets the game and empties the sound
 * list. Time passes only when a test calls maju or jalan. Results are returned from the page as
 * plain data and compared outside it.
 */
import { beforeAll, expect, test } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

/** The assembled game on a small canvas, stepped by hand, with a sound engine that only takes notes. */
async function bukaGame(denganGambar: boolean) {
  const hal = await bukaHalaman();
  // The function runs inside the page, so it can use nothing from this module except its argument.
  // A handle is returned because the game and its functions cannot be copied out as data.
  return hal.evaluateHandle(async (denganGambar) => {
    document.head.innerHTML = '<base href="/game/">';
    const { buatBusGift } = await import('/game/runtime/bus-gift.ts');
    const { KIND_MELAYANG } = await import('/game/shared/tangga/melayang.ts');
    const { pantauAsetHilang } = await import('/game/tangga/aset/hilang.ts');
    const { muatAsetTangga } = await import('/game/tangga/aset/pemuat.ts');
    const { buatSuaraTangga } = await import('/game/tangga/suara/index.ts');
    const { buatGameMelayang } = await import('/game/tangga/melayang/game.ts');
    const { keadaanMelayang: M } = await import('/game/tangga/melayang/keadaan.ts');

    const cue: string[] = [];
    const galat: string[] = [];
    addEventListener('error', ({ message }) => galat.push(message));
    // Errors that are merely logged count as failures too, together with the uncaught ones.
    console.error = (apa) => galat.push(String(apa));
    const suara = buatSuaraTangga({ musik: false });
    suara.sfx = (nama) => {
      cue.push(nama);
      return null;
    };
    const kanvas = Object.assign(document.createElement('canvas'), { width: 18, height: 32 });
    const game = buatGameMelayang({ kanvas, bus: buatBusGift(), suara, simpanWin: false });
    game.setelahMuat(denganGambar ? await muatAsetTangga() : null);
    const hilang = pantauAsetHilang();

    function mulai(pos: number, aturan: object = {}) {
      game.resetPenuh();
      game.atur({ aturan: { sinematik: 'mati', bentuk: 'zigzag', ...aturan } });
      game.ke(pos);
      // Emptied in place, because the sound stub and the tests hold this same array. It comes
      // last, so that sounds made by the reset or the move are not counted.
      cue.length = 0;
    }
    /** Five frames a second. */
    function jalan(detik: number) {
      // A call with 1.6 makes 8 steps.
      for (let i = 0; i < 5 * detik; i++) game.maju(0.2);
    }
    return {
      game,
      S: game.S,
      M,
      cue,
      galat,
      hilang,
      mulai,
      jalan,
      semua: [...KIND_MELAYANG.maju, ...KIND_MELAYANG.mundur],
    };
  }, denganGambar);
}

let panggung: Awaited<ReturnType<typeof bukaGame>>;
beforeAll(async () => {
  panggung = await bukaGame(true);
});

test.each([
  ['with its pictures, none of which is missing', true],
  ['without them', false],
])('every action, both tracks and the podium are drawn %s', async (_, denganGambar) => {
  const hasil = await (denganGambar ? panggung : await bukaGame(false)).evaluate((P) => {
    // The filter keeps the actions that fail, those after which fewer than ten stones were drawn,
    // so a failure names them.
    const tanpaBatu = P.semua.filter((km, i) => {
      // The start repeats every five actions and the track every two, so ten actions in a row
      // cover each pairing.
      P.mulai([1, 96, 398, 699, 900][i % 5], { bentuk: i % 2 ? 'lurus' : 'zigzag' });
      P.game.kirimAksi({ km, by: 'Sari' });
      P.jalan(1.6);
      return P.M.statDuniaM.batu < 10;
    });
    P.mulai(990);
    P.game.kirimAksi({ km: 'keretaAwan', by: 'Sari' });
    // Waits at most 30 seconds of game time for the podium. The further second gives a wrongly
    // repeated sound the chance to be counted.
    for (let i = 0; i < 60 && !P.cue.includes('tgPodium'); i++) P.game.maju(0.5);
    P.jalan(1);
    return {
      tanpaBatu,
      podium: P.cue.filter((cue) => cue === 'tgPodium').length,
      galat: P.galat,
      hilang: [...P.hilang],
    };
  });
  expect(hasil).toEqual({ tanpaBatu: [], podium: 1, galat: [], hilang: [] });
});

test("a gift's own worth and its sender's team pass the bus, and an unknown action does not", async () => {
  const hasil = await panggung.evaluate(({ game, S, mulai }) => {
    mulai(500);
    const diterima = [
      game.kirimAksi({ km: 'elangBondol', by: 'Sari', kg: 99.999, tp: 'mundur' }),
      game.kirimAksi({ km: 'elangBondol', by: 'Budi', kg: 0 }),
      game.kirim('turun2', 2, 'Agus', '', '', 30),
      game.kirimAksi({ km: 'constructor', kind: 'terbang' }),
    ];
    // The roster is read only after the bus has been drained into the game.
    game.serap();
    return { diterima, roster: Object.entries(S.roster).map(([nama, { tim, koin }]) => [nama, tim, koin]) };
  });
  // Every plain object inherits a key named constructor, so a lookup that did not ask for an own
  // key would accept the last action.
  expect(hasil.diterima).toEqual([true, true, true, false]);
  // Sari's 99.999 is rounded to 100, Budi's 0 is kept as a worth of its own, and Agus's two gifts
  // of 30 make 60.
  expect(hasil.roster).toEqual([
    ['Sari', 'mundur', 100],
    ['Budi', 'maju', 0],
    ['Agus', 'mundur', 60],
  ]);
});

test('members stand beside the host, and only a fresh join is announced', async () => {
  const hasil = await panggung.evaluate(({ game, M, cue, mulai, jalan }) => {
    mulai(405);
    // Twelve members with six entries: the last stands for a group and gets no figure, so five are
    // shown and 12 - 5 = 7 go to the plus badge.
    const maju = { n: 12, akhir: ['A', 'B', 'C', 'D', 'E', 'penonton dkk'].map((nama) => ({ nama })) };
    const umumkan = (id: number, nama: string) => game.setTim({ t: 'tn_tim', maju, baru: { id, nama, tim: 'mundur' } });
    // The first message tells of a join that was there already, and the third repeats an id. Only
    // the second may sound.
    umumkan(1, 'Lama');
    umumkan(2, 'Baru');
    umumkan(2, 'Baru');
    jalan(1);
    // The exclamation mark stands for a set gabung, which separates a fresh join from a spectator
    // who was already there.
    const penonton = M.reguM?.penonton.map(({ nama, o }) => nama + (o.gabung === undefined ? '' : '!'));
    return { cue, penonton, plus: M.reguM?.plus };
  });
  expect(hasil).toMatchObject({
    cue: ['tgPop', 'tgKilau'],
    penonton: ['A', 'B', 'C', 'D', 'E', 'Baru!', 'Lama'],
    plus: [{ tim: 'naik', n: 7 }],
  });
});

test("the ship does not hide the other team's best, and no badge stands behind a spectator", async () => {
  const hasil = await panggung.evaluate(async ({ game, S, M, mulai, jalan }) => {
    const { titikKakiLayar } = await import('/game/tangga/kamera/layar.ts');
    const { gambarLencanaJejak } = await import('/game/tangga/melayang/batu/lencana.ts');
    const { titikBatuLayar } = await import('/game/tangga/melayang/batu/letak.ts');
    mulai(100);
    game.kirimAksi({ km: 'pinisiLangit', by: 'Sari' });
    game.kirimAksi({ km: 'kerbauDuduk', by: 'Budi' });
    jalan(3);
    const [budi] = M.reguM!.penonton;
    // Divided by the zoom to get a distance in world units; it is positive below the host's feet,
    // as y grows downwards.
    const diBawahDek = (budi.y - titikKakiLayar().y) / S.zoom;

    const n = Math.floor(S.pos) - 5;
    // A trail of a single stone leaves one place for the badge, so the spectator's distance from
    // it decides the result: 20 pixels blocks it, 200 does not.
    M.jejakM = [{ id: 1, nama: 'Sari', av: '', sisi: 'naik', n0: n, n1: n, jumlah: 1 }];
    const { x, y } = titikBatuLayar(n, S.now, { x: 0, y: 0 })!;
    const ctx = document.createElement('canvas').getContext('2d')!;
    const lencana = (jarak: number) =>
      gambarLencanaJejak(ctx, S.now, [], [{ ...budi, n: null, x: x + jarak, y }], { x: 0, y: 0 });
    return { nama: budi.nama, diBawahDek, lencana: [lencana(20), lencana(200)] };
  });
  expect(hasil).toMatchObject({ nama: 'Budi', lencana: [0, 1] });
  expect(hasil.diBawahDek).toBeGreaterThan(160);
});

test('the rocket flies only in its own cutscene, and a duel of giants is announced once', async () => {
  const hasil = await panggung.evaluate(({ game, S, cue, mulai, jalan }) => {
    const terbang = (km: string) => {
      mulai(500, { sinematik: 'penuh' });
      game.kirimAksi({ km, by: 'Sari' });
      // One step of six seconds goes straight into the cutscene, where both actions have the
      // camera but only the rocket has the second flag.
      game.maju(6);
      return [S.sinema?.kamera, S.sinemaV.nyala];
    };
    const sinema = [terbang('roketLangit'), terbang('pinisiLangit')];
    mulai(500);
    game.kirimAksi({ km: 'pinisiLangit', by: 'Sari' });
    game.kirimAksi({ km: 'butoIjo', by: 'Budi' });
    // The duel lasts through many of these 15 steps, yet its sound may come only in the step in
    // which it begins.
    jalan(3);
    return { sinema, raksasa: cue.filter((satu) => satu === 'tgAduRaksasa').length };
  });
  expect(hasil).toEqual({
    sinema: [
      [true, true],
      [true, false],
    ],
    raksasa: 1,
  });
});
