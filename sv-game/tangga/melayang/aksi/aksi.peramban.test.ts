/*
 * Runs the new melayang actions in a real browser page, without the game's own loop, and checks
 * what they draw and what they do to the host. One stage is built before the tests and kept in the
 * page; each test starts a fresh core on it with `mulai` and steps time by hand with `jalan`.
 * Drawing is observed by replacing `drawImage` with a recorder of sprite names. The visual and
 * melayang states are shared by all runs, and the pictures are loaded only after the first pass,
 * whose result the first test judges.
 */
import { beforeAll, expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';

/** A page that runs the melayang core, the host and the actions by hand, and notes which sprites a frame draws. */
async function bukaPanggung() {
  const hal = await bukaHalaman();
  // A handle keeps the returned object inside the page. Its functions and live state could not be
  // copied out to the test process, but later `evaluate` calls can use them in place.
  return hal.evaluateHandle(async () => {
    // Relative addresses then resolve under `/game/`, whatever page was opened.
    document.head.innerHTML = '<base href="/game/">';
    const { buatPermukaan } = await import('/game/runtime/kanvas/permukaan.ts');
    const { keadaanTangga: S, konteksTangga, resetVisual } = await import('/game/tangga/keadaan.ts');
    const { ATLAS_TANGGA } = await import('/game/tangga/aset/atlas.ts');
    const { ambilSprite, muatAsetTangga } = await import('/game/tangga/aset/pemuat.ts');
    const { pantauAsetHilang } = await import('/game/tangga/aset/hilang.ts');
    const { gerakHost } = await import('/game/tangga/host/gerak.ts');
    const { buatIntiMelayang } = await import('/game/tangga/inti/melayang.ts');
    const { AKSI_BARU, KATALOG_M } = await import('/game/tangga/lajur.ts');
    const { PAHLAWAN } = await import('/game/tangga/splash/pahlawan.ts');
    const { gabungAsetMelayang } = await import('/game/tangga/melayang/aset.ts');
    const { keadaanMelayang: M } = await import('/game/tangga/melayang/keadaan.ts');
    const aksi = await import('/game/tangga/melayang/aksi/index.ts');

    S.aset = { ok: 0, gagal: [], gagalAudio: [] };
    gabungAsetMelayang();
    const hilang = pantauAsetHilang();
    aksi.daftarkanPahlawanBaru();
    const ctx = buatPermukaan(8, 8);
    const idBitmap = new Map<unknown, string>();
    let tergambar: string[] = [];
    // Notes the sprite's name instead of painting. A bitmap that isn't in the map is noted as an
    // empty string, so an unexpected draw still shows up in the list.
    ctx.drawImage = (gambar: CanvasImageSource) => void tergambar.push(idBitmap.get(gambar) ?? '');

    async function muat() {
      await muatAsetTangga();
      // Entries with `cadangan` are not entered in the map, so a bitmap is never named after one
      // of them.
      for (const [id, { cadangan }] of Object.entries(ATLAS_TANGGA))
        if (!cadangan) idBitmap.set(ambilSprite(id)?.bmp, id);
    }

    // Cutscenes are off unless the test's own rules, spread last, turn them on. The visuals are
    // reset before the new core is made, and the update of zero seconds lets the actions see the
    // new position before time runs.
    function mulai(pos: number, aturan: object = {}) {
      resetVisual();
      const inti = buatIntiMelayang({ aturan: { sinematik: 'mati', ...aturan }, S, jalur: konteksTangga.J });
      inti.on('kena', aksi.efekKenaAksiBaru);
      inti.ke(pos);
      aksi.perbaruiAksiBaru(0);
      /** Runs so many seconds, and tells what the last frame drew behind the host and before him. */
      function jalan(detik: number) {
        // Time moves in steps of 1/60 second: `jalan(1.5)` makes 90 steps and `jalan(1 / 60)`
        // exactly one. Within a step the core goes first, then the host, then the actions.
        for (let tick = Math.round(detik * 60); tick > 0; tick--) {
          inti.langkah(1 / 60);
          gerakHost(1 / 60);
          aksi.perbaruiAksiBaru(1 / 60);
          // Emptied at each step, so only the last frame's draws remain.
          tergambar = [];
          aksi.gambarAksiBelakang(ctx, S.now);
          // Stands for the host, who isn't drawn here. Names before it were drawn behind him,
          // names after it in front. A result of length 1 thus means that nothing was drawn.
          tergambar.push('host');
          aksi.gambarAksiDepan(ctx, S.now);
        }
        return tergambar.map((id) => id.split('.').at(-1));
      }
      return { inti, jalan };
    }

    return { S, M, ctx, hilang, aksi, AKSI_BARU, KATALOG_M, PAHLAWAN, muat, mulai };
  });
}

let panggung: Awaited<ReturnType<typeof bukaPanggung>>;
let tanpaGambar: unknown[];

beforeAll(async () => {
  panggung = await bukaPanggung();
  // Must run before `muat`: this pass over the new actions is the only one made without pictures.
  tanpaGambar = await panggung.evaluate(async ({ AKSI_BARU, mulai, muat }) => {
    const hasil = AKSI_BARU.flatMap((km) => {
      const { inti, jalan } = mulai(500);
      inti.terimaGift({ km });
      return jalan(1.5);
    });
    await muat();
    return hasil;
  });
});

it('draws nothing, and stops no frame, while the pictures are missing', () => {
  // An unnamed draw would add an empty string to the set, so this also rules out draws of unknown
  // bitmaps.
  expect(new Set(tanpaGambar)).toEqual(new Set(['host']));
});

it('plays every action from its cutscene on, on both tracks, asking for no sprite or point that is absent', async () => {
  const hasil = await panggung.evaluate(({ M, ctx, hilang, aksi, AKSI_BARU, KATALOG_M, PAHLAWAN, mulai }) => {
    M.penontonM.naik = [{ nama: 'Ani', koin: 9, av: '', mahkota: true }];
    const kurang: string[] = [];
    for (const km of AKSI_BARU) {
      for (const bentuk of ['zigzag', 'lurus']) {
        const { inti, jalan } = mulai(514, { bentuk, sinematik: 'penuh' });
        // Tries the projectile's drawing at the moment of release, with a minimal record at the
        // origin; a false result means that its icon is lacking.
        inti.on('lepas', (g) => {
          const prop = { g, akey: g.akey, x0: 0, y0: 0, x: 0, y: 0, t0: 0, t1: 1, rot: 0, vx: 0, vy: 0, u: 0 };
          if (!aksi.gambarProyektilBaru(ctx, prop)) kurang.push(`${km}: icon`);
        });
        inti.terimaGift({ km });
        // Only actions with a cutscene get these seven seconds. The 4.5 seconds after them apply
        // to all, and by then the action must also have hold of the host.
        if (KATALOG_M[km].sinema && jalan(7).length < 2) kurang.push(`${km}: arrival`);
        if (jalan(4.5).length < 2 || M.hostAksiM !== km) kurang.push(`${km}: flow`);
      }
      if (!PAHLAWAN[KATALOG_M[km].lajur]) kurang.push(`${km}: hero`);
    }
    // Alpha and transform must be back at their defaults after all those draws, or one action's
    // settings would leak into whatever is drawn next.
    return { kurang, hilang: [...hilang], utuh: ctx.globalAlpha === 1 && ctx.getTransform().isIdentity };
  });
  expect(hasil).toEqual({ kurang: [], hilang: [], utuh: true });
});

it('seats the supporters behind the rails of one train, and the host inside its cab once it has come', async () => {
  const { jauh, dekat, jalan } = await panggung.evaluate(({ S, M, aksi, mulai }) => {
    M.penontonM.naik = ['Ani', 'Budi', 'Cici', 'Dodi'].map((nama) => ({ nama, koin: 0, av: '', mahkota: false }));
    const { inti, jalan } = mulai(100, { sinematik: 'penuh' });
    // The lift is rounded to tens to absorb small sway. `|| 0` turns a rounded -0 into 0, which
    // `toEqual` would otherwise tell apart.
    const lihat = () => ({ naik: aksi.kendaraanNaik(), angkat: Math.round((S.vis.by - S.vis.y) / 10) * 10 || 0 });
    inti.terimaGift({ km: 'keretaAwan' });
    jalan(4);
    const jauh = lihat();
    inti.terimaGift({ km: 'keretaAwan' });
    jalan(3);
    return { jauh, dekat: lihat(), jalan: jalan(2).filter(Boolean) };
  });
  expect([jauh, dekat]).toEqual([
    { naik: false, angkat: 0 },
    { naik: true, angkat: 30 },
  ]);
  // biome-ignore format: a carriage a line
  expect(jalan).toEqual([
    'gerbong-toska', 'naik-duduk', 'naik-duduk', 'naik-duduk', 'gerbong-toska-depan',
    'gerbong-koral', 'naik-duduk', 'gerbong-koral-depan',
    'lokomotif', 'host', 'lokomotif-depan',
  ]);
});

it('hides ten stones under the slide and sinks one under the buffalo, for as long as they flow', async () => {
  const { selama, sesudah } = await panggung.evaluate(({ S, M, mulai }) => {
    const { inti, jalan } = mulai(900);
    inti.terimaGift({ km: 'perosotanLicin' });
    inti.terimaGift({ km: 'kerbauDuduk' });
    jalan(2);
    // Stones are counted from the host's own, his position rounded up: at 900.4 his stone is 901,
    // so 902 gives 1 and 893 gives -8.
    const dariHost = (n = 0) => n - Math.ceil(S.pos);
    const selama = [[...(M.batuSembunyi ?? [])].map((n) => dariHost(n)), dariHost(M.amblasM?.n), M.amblasM?.y];
    inti.resetPenuh();
    // The array is evaluated from left to right, so the short run comes first and the two fields
    // are read after it.
    return { selama, sesudah: [jalan(0.1), M.batuSembunyi, M.amblasM] };
  });
  expect(selama).toEqual([[1, 0, -1, -2, -3, -4, -5, -6, -7, -8], 0, 18]);
  expect(sesudah).toEqual([['host'], null, null]);
});

it('lays the rainbow under the host in the valley too, and keeps him steadily on its crown at speed', async () => {
  const { datang, melaju } = await panggung.evaluate(({ S, mulai }) => {
    const { inti, jalan } = mulai(1, { sinematik: 'penuh' });
    // `jalan` returns an array, which is always truthy; `&&` only makes the run happen before the
    // lift is measured.
    const angkat = (detik: number) => jalan(detik) && Math.round(S.vis.by - S.vis.y);
    inti.setTembok(1, 0);
    inti.ke(-895);
    inti.terimaGift({ km: 'jembatanPelangi' });
    const datang = { angkat: angkat(7), pos: S.pos };
    jalan(2);
    return { datang, melaju: Array.from({ length: 12 }, () => angkat(1 / 60)) };
  });
  // The arch is 41 high; he stands two of its six steps in.
  expect(datang).toEqual({ pos: -895, angkat: expect.closeTo(34, -0.5) });
  // Twelve frames in a row must give the same rounded lift, so any bobbing of a whole pixel would
  // add a second value to the set.
  expect(new Set(melaju)).toEqual(new Set([38]));
});

it("stops an animation's time in the result pause, and leaves the host his own pose", async () => {
  const hasil = await panggung.evaluate(({ S, M, mulai }) => {
    const { inti, jalan } = mulai(990);
    inti.terimaGift({ km: 'pinisiLangit' });
    // The limit on game time ends the loop should the celebration not begin.
    while (S.rayakan <= 0 && S.now < 120) jalan(0.1);
    const { tau } = M.aksiM.aktif[0];
    // `gambar` is evaluated first, so `maju` is the animation time gained over that second; 0
    // means it stood still while frames were still drawn.
    return { gambar: jalan(1), maju: M.aksiM.aktif[0].tau - tau, host: M.hostAksiM };
  });
  expect(hasil).toEqual({ gambar: expect.arrayContaining(['kapal-lambung']), maju: 0, host: null });
});
