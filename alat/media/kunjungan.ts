// Visits to the game page, of which each game's media are made.
import { mkdir } from 'node:fs/promises';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { TEGAK } from './panggung';
import type { Kunjungan } from './sesi';
import { FOLDER_MEDIA } from './simpan';

export const TEGAK_BESAR = [720, 1280] as const;
export const SPANDUK = [1600, 900] as const;
/** For tools that do not photograph the page. */
export const KECIL = [360, 640] as const;
const DETIK_FILM = 12;

// Polled by a timer: a page that draws in software has few animation frames.
export const tunggu = async (hal: Page, syarat: string) =>
  (await hal.waitForFunction(syarat, null, { polling: 200 })).jsonValue();

/** A page that runs its tool by itself and leaves the result in a global. */
export const otomatis = (q: string, hasil = 'SV?.fotoHasil', layar: Kunjungan['layar'] = KECIL): Kunjungan => ({
  q,
  layar,
  kerja: (hal) => tunggu(hal, `globalThis.${hasil}`),
});

/** A page on whose test handle some calls are made once it has loaded; its `siap` is a flag or a promise. */
export const panggil = (q: string, layar: Kunjungan['layar'], ...panggilan: string[]): Kunjungan => ({
  q,
  layar,
  async kerja(hal) {
    await tunggu(hal, 'globalThis.SV?.siap && true');
    await hal.evaluate('SV.siap');
    for (const satu of panggilan) await hal.evaluate(satu);
  },
});

/** On a slow machine a race is ready before its pictures are. */
export const SENI_LOMBA = `new Promise(function coba(siap) { SV.game.S.asetLaporan ? siap() : setTimeout(coba, 200, siap); })`;

/** Wraps code that steps a 3D game through many frames, so that none is drawn; the next one catches up with their time. */
export const tanpaGambar = (rend: string, kode: string) => `((rend, { render } = rend, terlewat = 0) => {
  rend.render = (dt) => (terlewat += dt);
  const hasil = ${kode};
  rend.render = (dt) => (rend.render = render)(dt + terlewat);
  return hasil;
})(${rend})`;

/** After `ancang` seconds of the demo `kode` runs, and `detik` later the still is taken. */
type Poster = readonly [nama: string, ancang: number, kode: string, detik: number];

export const gift = (...kinds: string[]) => kinds.map((kind) => `SV.kirim('${kind}', 1, 'Sari')`).join(';');

/** Stills of a river game's demo, one after the other. */
export function poster(game: string, ...semua: Poster[]): Kunjungan {
  const maju = (detik: number) => `for (let i = 0; i < ${30 * detik}; i++) SV.loop.maju();`;
  const panggilan = semua.flatMap(([nama, ancang, kode, detik]) => [
    tanpaGambar('SV.rend', `(() => { ${maju(ancang)} ${kode}; ${maju(detik)} })()`),
    `Promise.all([SV.alat.poster('${nama}'), SV.loop.maju()])`,
  ]);
  return panggil(`game=${game}&demo=1&langkah=1&suara=0`, SPANDUK, ...panggilan);
}

export const filmSungai = (game: string) =>
  panggil(`game=${game}&demo=1&suara=0`, TEGAK, `SV.alat.rekam(${DETIK_FILM})`);

/** A game that is stepped through its hook and photographed from outside, with its HUD. */
export interface Berkait {
  game: string;
  kait: string;
  siap: string;
  /** Wraps code whose frames nobody sees. */
  lewati(kode: string): string;
  /** Plays one frame of the script; true while there are more. */
  bingkai: string;
}

export const berkait = ({ game, siap }: Berkait, kerja: Kunjungan['kerja'], q = ''): Kunjungan => ({
  q: `game=${game}&langkah=1&rekam=1${q}`,
  async kerja(hal) {
    await tunggu(hal, siap);
    // The loading screen leaves by a timer.
    await hal.waitForTimeout(1000);
    return kerja(hal);
  },
});

/** `tema` lets the page begin with the scene's theme, whose pictures it then has loaded. */
export const fotoLayar = (bahan: Berkait, nama: string, tema = 0) =>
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

export const filmLayar = (bahan: Berkait) =>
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
