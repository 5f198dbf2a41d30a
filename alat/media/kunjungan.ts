// Which pages each game's media come from, and what is done there.
import { mkdir } from 'node:fs/promises';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { TEMA_ARENA } from '../../sv-game/shared/tanjakan/arena';
import { PANGGUNG_KARTU } from './adegan-kartu';
import { kunjunganKartu } from './kartu';
import type { Kunjungan } from './sesi';
import { FOLDER_MEDIA } from './simpan';

const TEGAK = [720, 1280] as const;
/** For films in real time, where every pixel costs frames. */
const TEGAK_KECIL = [540, 960] as const;
const SPANDUK = [1600, 900] as const;
/** For tools that do not photograph the page. */
const KECIL = [360, 640] as const;
const DETIK_FILM = 12;

// Polled by a timer: a page that draws in software has few animation frames.
const tunggu = async (hal: Page, syarat: string) =>
  (await hal.waitForFunction(syarat, null, { polling: 200 })).jsonValue();

/** A page that runs its tool by itself and leaves the result in a global. */
const otomatis = (q: string, hasil = 'SV?.fotoHasil', layar: Kunjungan['layar'] = KECIL): Kunjungan => ({
  q,
  layar,
  kerja: (hal) => tunggu(hal, `globalThis.${hasil}`),
});

/** A page on whose test handle some calls are made once it has loaded; its `siap` is a flag or a promise. */
const panggil = (q: string, layar: Kunjungan['layar'], ...panggilan: string[]): Kunjungan => ({
  q,
  layar,
  async kerja(hal) {
    await tunggu(hal, 'globalThis.SV?.siap && true');
    await hal.evaluate('SV.siap');
    for (const satu of panggilan) await hal.evaluate(satu);
  },
});

/** On a slow machine a race is ready before its pictures are. */
const SENI_LOMBA = `new Promise(function coba(siap) { SV.game.S.asetLaporan ? siap() : setTimeout(coba, 200, siap); })`;

/** Wraps code that steps a 3D game through many frames, so that none is drawn; the next one catches up with their time. */
const tanpaGambar = (rend: string, kode: string) => `((rend, { render } = rend, terlewat = 0) => {
  rend.render = (dt) => (terlewat += dt);
  const hasil = ${kode};
  rend.render = (dt) => (rend.render = render)(dt + terlewat);
  return hasil;
})(${rend})`;

/** The demo follows the page's clock, which here moves a thirtieth of a second a frame; only its stills are drawn. */
function jamDemo() {
  const minta = requestAnimationFrame;
  let kini = 0;
  let terpasang = false;
  performance.now = () => kini;
  globalThis.requestAnimationFrame = (kerja) => minta(() => kerja(kini));
  minta(function detak() {
    minta(detak);
    kini += 1000 / 30;
    const G = (globalThis.SV?.game as { G?: { rend: { render(dt: number): void }; setelahGambar: unknown[] } })?.G;
    if (!G || terpasang) return;
    terpasang = true;
    const { render } = G.rend;
    let terlewat = 0;
    G.rend.render = (dt) => {
      terlewat += dt;
      if (G.setelahGambar.length === 0) return;
      render(terlewat);
      terlewat = 0;
    };
  });
}

const demoTanjakan = (q: string): Kunjungan => ({
  ...otomatis(`tampilan=3d&rekam=1&video=0&suara=0&${q}`, '__demoSelesai', SPANDUK),
  awal: jamDemo,
});

/** After `ancang` seconds of the demo `kode` runs, and `detik` later the still is taken. */
type Poster = readonly [nama: string, ancang: number, kode: string, detik: number];

const gift = (...kinds: string[]) => kinds.map((kind) => `SV.kirim('${kind}', 1, 'Sari')`).join(';');

/** Stills of a river game's demo, one after the other. */
function poster(game: string, ...semua: Poster[]): Kunjungan {
  const maju = (detik: number) => `for (let i = 0; i < ${30 * detik}; i++) SV.loop.maju();`;
  const panggilan = semua.flatMap(([nama, ancang, kode, detik]) => [
    tanpaGambar('SV.rend', `(() => { ${maju(ancang)} ${kode}; ${maju(detik)} })()`),
    `Promise.all([SV.alat.poster('${nama}'), SV.loop.maju()])`,
  ]);
  return panggil(`game=${game}&demo=1&langkah=1&suara=0`, SPANDUK, ...panggilan);
}

const filmSungai = (game: string) =>
  panggil(`game=${game}&demo=1&suara=0`, TEGAK_KECIL, `SV.alat.rekam(${DETIK_FILM})`);

/** A game that is stepped through its hook and photographed from outside, with its HUD. */
interface Berkait {
  game: string;
  kait: string;
  siap: string;
  /** Wraps code whose frames nobody sees. */
  lewati(kode: string): string;
  /** Plays one frame of the script; true while there are more. */
  bingkai: string;
}

const ZOMBI: Berkait = {
  game: 'zombi',
  kait: 'ZB_REKAM',
  siap: 'globalThis.ZB_REKAM && true',
  lewati: (kode) => `[${tanpaGambar('SV.game.rend', kode)}, ZB_maju(0)][0]`,
  bingkai: '!ZB_REKAM.maju().selesai',
};
const PENTOLDAKI: Berkait = {
  game: 'pentoldaki',
  kait: 'PD_REKAM',
  siap: 'globalThis.PD_REKAM && globalThis.PD_ASET && true',
  lewati: (kode) => kode,
  bingkai: 'PD_REKAM.maju()',
};

const berkait = ({ game, siap }: Berkait, kerja: Kunjungan['kerja'], q = ''): Kunjungan => ({
  q: `game=${game}&langkah=1&rekam=1${q}`,
  async kerja(hal) {
    await tunggu(hal, siap);
    // The loading screen leaves by a timer.
    await hal.waitForTimeout(1000);
    return kerja(hal);
  },
});

/** `tema` lets the page begin with the scene's theme, whose pictures it then has loaded. */
const adegan = (bahan: Berkait, nama: string, tema = 0) =>
  berkait(
    bahan,
    async (hal) => {
      const hasil = await hal.evaluate(bahan.lewati(`${bahan.kait}.adegan('${nama}')`));
      await hal.waitForLoadState('networkidle');
      const folder = join(FOLDER_MEDIA, bahan.game);
      await mkdir(folder, { recursive: true });
      await sharp(await hal.screenshot())
        .webp({ quality: 92 })
        .toFile(join(folder, `${nama}.webp`));
      return hasil;
    },
    tema ? `&tema=${tema}` : '',
  );

const filmLayar = (bahan: Berkait) =>
  berkait(bahan, async (hal) => {
    const film = await hal.evaluateHandle(async () => {
      const { buatPerekamWebm } = await import('/game/tools/webm/perekam.ts');
      return buatPerekamWebm({ lebar: innerWidth, tinggi: innerHeight });
    });
    await hal.evaluate(`${bahan.kait}.video('pratinjau')`);
    for (let lanjut = true; lanjut; ) {
      lanjut = await hal.evaluate<boolean>(bahan.bingkai);
      const layar = (await hal.screenshot({ type: 'jpeg', quality: 92 })).toString('base64');
      await film.evaluate(async (webm, isi) => {
        const gambar = await createImageBitmap(await (await fetch(`data:image/jpeg;base64,${isi}`)).blob());
        await webm.tambah(gambar).finally(() => gambar.close());
      }, layar);
    }
    return film.evaluate(async (webm, jalur) => {
      const { simpanBerkas } = await import('/game/runtime/kanvas/simpan.ts');
      return simpanBerkas(jalur, await webm.selesai());
    }, `${bahan.game}/pratinjau-datar.webm`);
  });

export const KUNJUNGAN: Readonly<Record<string, { foto: readonly Kunjungan[]; video: readonly Kunjungan[] }>> = {
  kartu: { video: [], foto: PANGGUNG_KARTU.map(kunjunganKartu) },
  tanjakan: {
    // The film's run saves stills too, at whatever moment the machine has reached: `video` comes first.
    video: [otomatis('tampilan=3d&rekam=1&suara=0', '__demoSelesai', TEGAK_KECIL)],
    foto: [
      ...['mobil', 'finish', 'aksi', 'win', 'bensin', 'logo'].map((foto) =>
        otomatis(`tampilan=3d&langkah=1&foto=${foto}`, '__fotoSelesai'),
      ),
      ...TEMA_ARENA.map(({ kunci }, i) => demoTanjakan(`tema=${i + 1}&awalan=tanjakan${i ? `-${kunci}` : ''}`)),
    ],
  },
  tanjakan25: {
    video: [otomatis('tampilan=2.5d&rekam=1&foto=0&suara=0')],
    foto: [
      {
        q: 'tampilan=2.5d&uji=1&suara=0',
        async kerja(hal) {
          await tunggu(hal, 'globalThis.TN25_UJI && true');
          return hal.evaluate('TN25_UJI.tungguSiap().then(() => TN25_UJI.media())');
        },
      },
    ],
  },
  tangga: {
    video: [panggil('game=tangga&suara=0', TEGAK, 'SV.alat.rekam()')],
    foto: ['aksi', 'logo', 'media'].map((foto) => otomatis(`game=tangga&suara=0&foto=${foto}`, undefined, TEGAK)),
  },
  kualibelanga: {
    video: [panggil('game=kualibelanga&suara=0', TEGAK, SENI_LOMBA, 'SV.alat.rekam()')],
    foto: [
      panggil(
        'game=kualibelanga&suara=0',
        KECIL,
        SENI_LOMBA,
        'SV.alat.ikonAksi({ semua: true })',
        'SV.alat.logo({ emblemKode: true })',
      ),
      otomatis('game=kualibelanga&suara=0&foto=media', undefined, TEGAK),
    ],
  },
  pacu3: {
    video: [otomatis('game=pacu3&suara=0&rekam=1', undefined, TEGAK)],
    foto: [panggil('game=pacu3&suara=0', TEGAK, SENI_LOMBA, 'SV.alat.media()')],
  },
  zombi: {
    video: [filmLayar(ZOMBI)],
    foto: [
      otomatis('game=zombi&langkah=1&foto=aksi'),
      ...['main', 'jeda', 'jebol', 'menang'].map((nama) => adegan(ZOMBI, nama)),
    ],
  },
  pentoldaki: {
    video: [
      filmLayar(PENTOLDAKI),
      berkait(
        PENTOLDAKI,
        (hal) => hal.evaluate(`PD_REKAM.audio('pratinjau', '/__simpan/pentoldaki/pratinjau.wav')`),
        '&suara=rekam',
      ),
    ],
    foto: [
      ...['aksi', 'logo'].map((foto) => otomatis(`game=pentoldaki&foto=${foto}&paksa=1`)),
      ...Object.entries({ main: 0, adu: 1, bakso: 0, raja: 2, kartu: 0, menang: 3 }).map(([nama, tema]) =>
        adegan(PENTOLDAKI, nama, tema),
      ),
    ],
  },
  pacu: {
    video: [filmSungai('pacu')],
    foto: [
      panggil('game=pacu&langkah=1&suara=0', KECIL, 'SV.alat.ikonAksi()', 'SV.alat.logo()'),
      poster(
        'pacu',
        ['aksi', 9, gift('gajah', 'layang'), 2.5],
        ['naga', 6, gift('nagaHadang'), 2.5],
        ['ombak', 8, gift('bono'), 3],
      ),
    ],
  },
  bendungan: {
    video: [filmSungai('bendungan')],
    foto: [
      panggil('game=bendungan&langkah=1&suara=0', KECIL, 'SV.alat.logo()'),
      poster(
        'bendungan',
        ['aksi', 12, gift('heli', 'tukang'), 2.5],
        ['adu-kuat', 4, gift('kapalSedot', 'tsunami'), 2.5],
        ['jebol', 1, 'SV.game.S.hp = 0', 4],
        ['selamat', 18, 'Object.assign(SV.game.S, { sisa: 0, air: 6 })', 4],
      ),
    ],
  },
};
