/*
 * Runs the game's modules in a real browser page and checks what the HUD and the cards write on a
 * canvas. `bukaPentas` builds a core on the shared state and returns a handle to it. A test then
 * gives gifts, lets time pass with `maju` and collects the texts of one frame with `bingkai`.
 * State that a test sets by hand goes in after the last `maju`, directly before the drawing that
 * should show it.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

/** A core with its effects, and a frame that returns the texts which the HUD and the cards wrote. */
async function bukaPentas(melayang: boolean) {
  // A handle keeps the live modules, state and canvas in the page, so that later `evaluate` calls
  // work on the same objects. Only their plain results travel back to the test.
  const hal = await bukaHalaman();
  return hal.evaluateHandle(async (melayang) => {
    // Relative addresses in the page resolve against this base.
    document.head.innerHTML = '<base href="/game/">';
    const { buatPermukaan } = await import('/game/runtime/kanvas/permukaan.ts');
    const { keadaanTangga: S, konteksTangga } = await import('/game/tangga/keadaan.ts');
    const T = {
      ...(await import('/game/tangga/aset/hilang.ts')),
      ...(await import('/game/tangga/aset/pemuat.ts')),
      ...(await import('/game/tangga/efek/index.ts')),
      ...(await import('/game/tangga/efek-layar.ts')),
      ...(await import('/game/tangga/hud/kanvas/adu.ts')),
      ...(await import('/game/tangga/hud/kanvas/index.ts')),
      ...(await import('/game/tangga/inti/klasik.ts')),
      ...(await import('/game/tangga/inti/melayang.ts')),
      ...(await import('/game/tangga/lajur.ts')),
      ...(await import('/game/tangga/melayang/aset.ts')),
      ...(await import('/game/tangga/melayang/hud/index.ts')),
      ...(await import('/game/tangga/seni/teks.ts')),
      ...(await import('/game/tangga/splash/index.ts')),
    };
    // The table and the assets are extended before the core is built and the first gift arrives.
    if (melayang) {
      T.gabungAsetMelayang();
      T.tambahAksiMKeTabel();
    }
    const buatInti = melayang ? T.buatIntiMelayang : T.buatIntiTangga;
    const inti = buatInti({ aturan: { sinematik: 'mati' }, S, jalur: konteksTangga.J });
    konteksTangga.inti = inti;
    T.pasangEfek(inti);
    inti.on('gift', T.catatGiftGabung);
    inti.ke(500);
    const ctx = buatPermukaan(8, 8);
    const cue: string[] = [];

    // Advances in fixed steps of 1/60 second without drawing: `maju(1.5)` makes 90 steps and
    // `maju(1 / 60)` exactly one. A part of a step counts as a whole one.
    function maju(detik: number) {
      for (let i = 0; i < 60 * detik; i++) {
        S.splashFrame = 0;
        inti.langkah(1 / 60);
        T.jalankanAcaraVisual();
        T.perbaruiSplash(1 / 60);
      }
    }

    // Swaps `fillText` for a recorder, so nothing is painted as text. The text cache is emptied
    // first, so that texts known from an earlier frame are written anew and get recorded. The set
    // drops repeats: a test can tell that a text is there, not how often.
    function bingkai(): string[] {
      const teks: string[] = [];
      ctx.fillText = (satu) => teks.push(satu);
      T.bersihkanCacheTeks();
      if (melayang) T.gambarSplashM(ctx, S.now, 3);
      else T.gambarSplash(ctx, S.now);
      T.gambarKotakHud(ctx, S.now);
      T.gambarPitaArus(ctx);
      T.gambarBarAdu(ctx, S.now);
      T.gambarBanner(ctx);
      if (melayang) {
        T.gambarBarKuasai(ctx, S.now);
        T.gambarKabarGabung(ctx, S.now);
        T.gambarPodiumM(ctx, S.now, (satu) => cue.push(satu));
      }
      // Each widget has to undo its own transform and alpha, or it would shift or fade whatever is
      // drawn after it. The throw makes the calling test fail.
      if (ctx.globalAlpha !== 1 || !ctx.getTransform().isIdentity) throw new Error('the context was left changed');
      return [...new Set(teks)];
    }

    return { ...T, S, konteksTangga, inti, ctx, cue, maju, bingkai };
  }, melayang);
}

it('tells a duel of five lanes against one, and publishes the chips only while they show', async () => {
  const hasil = await (await bukaPentas(false)).evaluate(({ S, konteksTangga, inti, maju, bingkai }) => {
    // The name `constructor` is also a property that plain objects inherit, so a lookup by sender
    // must not mistake that for an entry. These four kinds and the `naik4` below make the five
    // lanes; '+2 arus lagi' leaves three of them with a chip.
    for (const kind of ['naik1', 'naik2', 'naik3', 'likeNaik']) inti.terimaGift({ kind, by: 'constructor' });
    inti.terimaGift({ kind: 'naik4', by: 'Muhammad Abdurrahman', av: 'https://foto.example/m' });
    inti.terimaGift({ kind: 'turun4', by: 'Joko' });
    maju(1.5);
    // The second `turun4` has to wait behind Joko's: only his chip is expected, beside the mark
    // 'antre', and the count 1234 is cut to '×999+'.
    inti.terimaGift({ kind: 'turun4', by: 'Dewi', n: 1234 });
    Object.assign(S, { win: -3, pos: -12.4, meterA: 1 });
    S.kt.Joko = 5;
    // `bingkai()` must come first in this literal, because the frame fills `chipPos` and
    // `fotoChip`, which the next two fields read.
    const tampil = { teks: bingkai(), chip: Object.keys(S.chipPos.turun), foto: S.fotoChip.map(({ url }) => url) };
    // With the ribbon switched off, the next frame has to empty both lists; otherwise photos would
    // stay on the page over chips that are gone.
    konteksTangga.ov.pita = false;
    bingkai();
    return { ...tampil, tanpaPita: [S.fotoChip, Object.keys(S.chipPos.turun)] };
  });
  // biome-ignore format: a line for each widget
  expect(hasil.teks).toEqual(expect.arrayContaining([
    '−3', '−12', '/ 1000', 'Lv3 ', 'Joko 100', 'Muhammad Ab… 100',
    'Muhammad…', '+2 arus lagi', 'antre', '×999+', 'ADU KUAT! ',
    'Roket Langit · +2.000 tangga', 'Naga Merah · −2.000 tangga', 'AKSI MEGA · ADU KUAT!', 'VS',
  ]));
  expect(hasil).toMatchObject({ chip: ['Joko|turun4'], foto: ['https://foto.example/m'], tanpaPita: [[], []] });
});

it('shows who pulls and the summit’s count, but not over a cutscene, nor the pull over the result', async () => {
  const hasil = await (await bukaPentas(false)).evaluate(async ({ S, inti, maju, bingkai }) => {
    const { gambarHitung } = await import('/game/tangga/hud/kanvas/hitung.ts');
    const { buatPermukaan } = await import('/game/runtime/kanvas/permukaan.ts');
    inti.terimaGift({ kind: 'naik1', by: 'Sari' });
    inti.terimaGift({ kind: 'turun1', by: 'Joko' });
    maju(4);
    Object.assign(S, { meterA: 1 });
    Object.assign(S.hitung, { aktif: true, angka: 7, pulsa: 0 });
    // A plain frame, one in a cutscene and one during the result. The cutscene hides both
    // displays, while the result hides only the pull.
    return [
      { bar: 0, rayakan: 0 },
      { bar: 1, rayakan: 0 },
      { bar: 0, rayakan: 1 },
    ].map(({ bar, rayakan }) => {
      S.sinemaV.bar = bar;
      S.rayakan = rayakan;
      // A canvas of its own, since `bingkai` puts its recorder on the shared one. If the count
      // draws nothing, `hitung` stays empty.
      const ctx = buatPermukaan(8, 8);
      let hitung = '';
      ctx.fillText = (teks) => {
        hitung = teks;
      };
      gambarHitung(ctx);
      // The trailing space matters: it belongs to the title of the bar, while the cards write 'ADU
      // KUAT!' without one.
      return [bingkai().includes('ADU KUAT! '), hitung];
    });
  });
  expect(hasil).toEqual([
    [true, '7'],
    [false, ''],
    [false, '7'],
  ]);
});

it("writes neither a new round nor a hit's steps over the senders' cards", async () => {
  const hasil = await (await bukaPentas(false)).evaluate(({ S, inti, ctx, maju, bingkai, ...tangga }) => {
    for (const kind of ['naik1', 'naik2', 'naik3']) inti.terimaGift({ kind, by: 'Sari', n: 9 });
    maju(1);
    // Draws once so that `chipPos` holds the places of the three chips.
    bingkai();
    const y: Record<string, number> = {};
    // Notes the vertical shift of the transform for each text. A small banner without a second
    // line and a floating number are both written at 0, so this shift is the height of their
    // middle.
    ctx.fillText = (teks) => {
      y[teks] = ctx.getTransform().f;
    };
    S.banner = [{ teks: 'RONDE BARU', sub: '', w: '#fff', t: 0.5, dur: 1.6, jenis: 'kecil' }];
    tangga.gambarBanner(ctx);
    // Keeps only the newest number, and sets its age past the opening pop.
    S.angka = S.angka.slice(-1);
    S.angka[0].t = 0.7;
    // The host's body stands beside the lowest card, as in play.
    S.fokus = 0.5;
    S.cam.y = S.vis.y - 20;
    tangga.gambarLapisHud(ctx);
    const chip = Object.values(S.chipPos.naik).map((satu) => satu.y);
    return {
      banyak: chip.length,
      banner: Math.min(...chip) - y['RONDE BARU'],
      angka: y[S.angka[0].teks] - Math.max(...chip),
    };
  });
  // Half a card with half of the banner, and half a card's waiting mark with half of the number.
  expect(hasil.banyak).toBe(3);
  expect(hasil.banner).toBeGreaterThan(28 + 46);
  expect(hasil.angka).toBeGreaterThan(20 + 12);
});

it.each([
  [0, 1],
  [46083, 0.5],
])('stamps the running number %i in %d of its width as it would be written', async (n, porsi) => {
  const hal = await bukaHalaman();
  const beda = await hal.evaluate(
    async ([n, porsi]) => {
      const { buatPermukaan } = await import('/game/runtime/kanvas/permukaan.ts');
      const { angkaHias } = await import('/game/tangga/seni/angka.ts');
      const { teksHias, ukurTeksTangga } = await import('/game/tangga/seni/teks.ts');
      // The same text is drawn twice, once put together by `angkaHias` and once written whole by
      // `teksHias`, and the pixels are compared.
      const [dicap, ditulis] = [buatPermukaan(220, 50), buatPermukaan(220, 50)];
      // The share of the natural width sets the limit: 1 lets the text keep its size, 0.5 forces
      // it to shrink to half.
      const opsi = { align: 'right', maksW: porsi * ukurTeksTangga(`+${n} lagi`, 30) } as const;
      angkaHias(dicap, n, 210, 25, { awalan: '+', akhiran: ' lagi', px: 30, warna: '#fff' }, opsi);
      teksHias(ditulis, `+${n} lagi`, 210, 25, 30, '#fff', opsi);
      const [a, b] = [dicap, ditulis].map((ctx) => ctx.getImageData(0, 0, 220, 50).data);
      // Counts the colour bytes that differ by more than 140, against the bytes that are not zero
      // in the written picture. Dividing by all bytes would let the empty canvas hide a
      // difference.
      return a.filter((nilai, i) => Math.abs(nilai - b[i]) > 140).length / b.filter(Boolean).length;
    },
    [n, porsi],
  );
  expect(beda).toBeLessThan(0.05);
});

it('plays every card without and with its hero, throwing from on the screen and missing no frame or point', async () => {
  const hasil = await (await bukaPentas(false)).evaluate(async ({ S, inti, ctx, maju, bingkai, ...tangga }) => {
    // Starts watching before anything is drawn, so that missing assets from both passes end up in
    // the list.
    const hilang = tangga.pantauAsetHilang();
    const keliru: string[] = [];
    // The pass without pictures must come first, since loading them lasts for the rest of the
    // page's life.
    for (const seni of [false, true]) {
      if (seni) await tangga.muatAsetTangga();
      tangga.splashDemo(ctx);
      for (const kind of ['naik1', 'naik2', 'naik3', 'naik4', 'turun1', 'turun2', 'turun3', 'turun4']) {
        // Clears the previous card, so that `S.splash[0]` belongs to the gift given here.
        inti.resetPenuh();
        inti.ke(500);
        inti.terimaGift({ kind, by: 'Sari', n: 7 });
        maju(0.6);
        bingkai();
        const [kartu] = S.splash;
        const { x, y } = tangga.titikLempar(kartu);
        // The throw has to start within the width of 720 and between the heights 560 and 1280.
        const diLayar = x > 0 && x < 720 && y > 560 && y < 1280;
        // `besarA` must have reached exactly 1 for a card of tier 3 or more, and be 0 for a
        // smaller one.
        if (!diLayar || kartu.seni !== seni || S.besarA !== Number(kartu.tier >= 3)) keliru.push(`${kind} ${seni}`);
        // Together with the 0.6 before, this brings the card to 0.2 seconds before its end, so the
        // way out is drawn as well. A card of 3 seconds gets 2.2 more and stands at 2.8.
        maju(kartu.dur - 0.8);
        bingkai();
      }
    }
    return [...keliru, ...hilang];
  });
  expect(hasil).toEqual([]);
});

it('tells who dominates, who joins and who stands on the podium', async () => {
  const hasil = await (await bukaPentas(true)).evaluate(async ({ S, inti, cue, maju, bingkai, ...tangga }) => {
    await tangga.muatAsetTangga();
    const beri = (km: string, by: string) => inti.terimaGift({ km, by, kg: tangga.KATALOG_M[km].koin });
    // Joko's gift dominates and three wait behind it. Bayu's two count separately, hence ×3 and
    // not ×2.
    for (const nama of ['Joko', 'Agus', 'Bayu', 'Bayu']) beri('butoIjo', nama);
    tangga.catatGabung({ nama: 'Sari', tim: 'maju', cara: 'gift' });
    tangga.catatGabung({ nama: 'Dewi', tim: 'mundur', cara: 'komentar' }, '', 'bawah');
    beri(tangga.URUT_PANDUAN_M.bantuan[0], 'Sari');
    maju(1.2);
    const sendiri = bingkai();
    // A second giant turns this into a duel of giants, whose frame may contain neither the line
    // about an opponent nor the news of who joined.
    beri('becakTerbang', 'Wulandari Putri');
    maju(1.5);
    const raksasa = bingkai();

    inti.resetPenuh();
    // Starts ten steps below the summit, so that one gift is enough to win the round.
    inti.ke(990);
    beri('becakTerbang', 'Wulandari Putri');
    // Steps singly to stop right where the result begins. The limit of 3000 steps, 50 seconds,
    // ends the loop if it never does.
    for (let i = 0; i < 3000 && S.rayakan <= 0; i++) maju(1 / 60);
    bingkai();
    // A copy, because `cue` goes on growing in the frames below.
    const selamaBanner = [...cue];
    // The podium waits until no banner is left. Its cue must then come once, although two more
    // frames are drawn.
    S.banner = [];
    bingkai();
    maju(1);
    return { sendiri, raksasa, podium: bingkai(), selamaBanner, cue };
  });
  // biome-ignore format: a line for each display
  expect(hasil.sendiri).toEqual(expect.arrayContaining([
    expect.stringMatching(/^MENGUASAI \d+:\d\d · Buto Ijo Raksasa · Joko {2}antre ×3$/),
    // The chip counts the same queue.
    'antre', '×3',
    'Balon Peri · melawan Buto Ijo · +10 tangga',
    'Sari gabung Tim NAIK', '· Balon Peri +10', '· komen "bawah"',
  ]));
  expect(hasil.raksasa).toContain('ADU KUAT RAKSASA');
  expect(hasil.raksasa.join()).not.toMatch(/melawan|gabung/);
  expect(hasil.podium).toEqual(
    expect.arrayContaining(['MENANG · WIN +1', '#1', 'Wulandar…', '199 koin', 'belum ada pemberi gift']),
  );
  expect(hasil).toMatchObject({ selamaBanner: [], cue: ['tgPodium'] });
});

it('writes nothing over the texts of a duel, nor the summit’s count over the bar of who dominates', async () => {
  const hasil = await (await bukaPentas(true)).evaluate(async ({ S, inti, ctx, maju, bingkai, ...tangga }) => {
    const { gambarHitung } = await import('/game/tangga/hud/kanvas/hitung.ts');
    const { yBarisKoin, BARIS_KOIN } = await import('/game/tangga/hud/tata.ts');
    const beri = (km: string, by: string) => inti.terimaGift({ km, by, kg: tangga.KATALOG_M[km].koin });
    beri('roketLangit', 'Sari');
    beri('kulitPisang', 'Joko');
    maju(1.2);
    // Where each text of the cards ends, and where the "VS" begins.
    const [kanan, kiri]: Record<string, number>[] = [{}, {}];
    // Takes x as the left end of the text, turns it into canvas pixels with the scale and shift of
    // the transform, and adds the measured width for the right end.
    ctx.fillText = (teks, x) => {
      const { a, e } = ctx.getTransform();
      kiri[teks] = e + a * x;
      kanan[teks] = kiri[teks] + a * ctx.measureText(teks).width;
    };
    tangga.gambarSplashM(ctx, S.now, 3);
    const baris = Object.keys(kanan).find((teks) => teks.startsWith('Roket Langit')) ?? '';
    // If one of the two texts is missing, the gap is NaN and `celahVs > 0` is false, so the test
    // fails instead of passing unnoticed.
    const celahVs = kiri.VS - kanan[baris];

    // A cutscene set up by hand, with its bars fully closed. The pattern catches the cards' lines,
    // the 'VS' and the duel's title, and none may appear.
    const info = { sisi: 'naik', akey: 'naik4', nama: 'Sari', per: new Map(), kali: new Map() };
    Object.assign(S.sinemaV, { info, t: 4, bar: 1 });
    const selamaSinema = bingkai().filter((teks) => /· .* tangga|^VS|ADU KUAT!/.test(teks));

    // Ends the cutscene again, as its bars would also hide the count that is measured below.
    Object.assign(S.sinemaV, { info: null, bar: 0 });
    inti.resetPenuh();
    inti.ke(1000);
    beri('becakTerbang', 'Wulandari');
    maju(2);
    bingkai();
    Object.assign(S.hitung, { aktif: true, angka: 7, pulsa: 0 });
    // The host stands high on the screen, so that the count has little room below the bar.
    Object.assign(S, { fokus: 0.53, zoom: 1 });
    S.vis.by = S.cam.y = S.vis.y;
    let atas = 0;
    ctx.fillText = (teks) => {
      const { d, f } = ctx.getTransform();
      // The baseline less the ascent of the glyphs gives the upper edge of the count, which has to
      // lie below the lower edge of the coin row.
      atas = f - d * ctx.measureText(teks).actualBoundingBoxAscent;
    };
    gambarHitung(ctx);
    return { vsLepas: celahVs > 0, selamaSinema, hitungLepas: atas > yBarisKoin() + BARIS_KOIN.tinggi };
  });
  expect(hasil).toEqual({ vsLepas: true, selamaSinema: [], hitungLepas: true });
});
