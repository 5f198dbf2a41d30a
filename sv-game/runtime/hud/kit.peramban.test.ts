/*
 * Checks in a real browser page how the gift guide's panels, and a name in a narrow tag, look once
 * laid out. Callbacks given to `evaluate` run inside the page, so they import the runtime modules
 * there and hand back only plain values to compare. The tests that use `tampil` share one page and
 * one panel, whose rows and settings carry over from call to call. Tests that press the streamer's
 * key or need a stopped clock open a page of their own.
 */
import { beforeAll, expect, it } from 'vitest';
import { bukaHalaman, type HalamanUji } from '../../../uji/peramban';
import type { BarisPanduan } from '../../shared/aturan/event';
import type { PanelPanduan } from './panduan';

declare global {
  interface Window {
    panel: PanelPanduan;
  }
}

/**
 * Every row belongs to team `maju`, which the left panel shows by default, so the right one stays
 * empty unless `lain` names another team.
 */
const baris = (id: string, lain: Partial<BarisPanduan> = {}): BarisPanduan => ({
  ...{ id, tim: 'maju', kind: 'm', nama: id, ket: '<b>+10 m</b>', img: '', gift: '', ikon: '', koin: 5 },
  ...lain,
});

let hal: HalamanUji;
beforeAll(async () => {
  hal = await bukaHalaman('/kosong', { viewport: { width: 540, height: 960 } });
  await hal.evaluate(async () => {
    const { buatPanduan, pasangUnitU } = await import('/game/runtime/hud/kit.ts');
    document.body.innerHTML = '<div id="hud" style="position:fixed;inset:0"></div>';
    const hud = document.querySelector<HTMLElement>('#hud')!;
    // The unit's resize listener has to be registered before the panel's, so that after a resize
    // the panel measures with the new `--u`.
    pasangUnitU(hud);
    window.panel = buatPanduan(hud, { judul: { kiri: 'Tim <A>' } });
  });
});

/**
 * Without `daftar` the panel keeps its earlier rows, and settings are merged into the earlier
 * ones, so a switch stays as it was until a later call sets it again.
 */
const tampil = (daftar?: BarisPanduan[], setelan = {}) =>
  hal.evaluate(
    ([setelan, daftar]) => {
      window.panel.setOverlay(setelan, daftar);
      const hud = document.querySelector<HTMLElement>('#hud')!;
      const panel = [...hud.querySelectorAll<HTMLElement>('.kit-pg')];
      return {
        terlihat: panel.map((p) => p.checkVisibility()),
        isi: panel.map((p) => [...p.querySelectorAll('.kit-pg-i')].map((e) => e.textContent)),
        tinggi: Number.parseFloat(panel[0].style.getPropertyValue('--t')),
        ada: hud.classList.contains('ada-pg'),
      };
    },
    [setelan, daftar] as const,
  );

it('shows each team on its side and fits the entries', async () => {
  const satu = await tampil([baris('a'), baris('b', { ikon: 'like', koin: 0 })]);
  // The caption's tags come back as text, which shows that they were escaped. The second row has
  // no coins and its name holds no digit, so only its caption is left.
  expect(satu).toMatchObject({ terlihat: [true, false], ada: true, isi: [['5<b>+10 m</b>', '<b>+10 m</b>'], []] });
  // A 540 by 960 box gives a unit of 5.4 px, and an entry with enough room is 9 units high: 48.6
  // px.
  expect(satu.tinggi).toBeCloseTo(48.6, 1);
  const banyak = await tampil(Array.from({ length: 20 }, (_, i) => baris(`r${i}`)));
  expect(banyak.tinggi).toBeLessThan(satu.tinggi);
  // With 90 rows the share of each falls below the lower limit, so the height stops at 14 px.
  expect((await tampil(Array(90).fill(baris('x')))).tinggi).toBe(14);
  expect(await tampil(undefined, { panduan: false })).toMatchObject({ terlihat: [false, false], ada: false });
});

it.each([false, true])(
  'lets the streamer’s key change panels that begin with panduan = %s, whatever settings come later',
  async (panduan) => {
    // `alih` makes a choice that outranks the setting for the rest of the panel's life, so the
    // shared panel must not be used here.
    const hal = await bukaHalaman('/kosong');
    const terlihat = await hal.evaluate(
      async ([panduan, daftar]) => {
        const { buatPanduan } = await import('/game/runtime/hud/kit.ts');
        const hud = document.body.appendChild(document.createElement('div'));
        const panel = buatPanduan(hud);
        const kini = () => hud.querySelector<HTMLElement>('.kit-pg.kiri')?.hidden === false;
        panel.setOverlay({ panduan }, daftar);
        const hasil = [kini()];
        for (let i = 0; i < 2; i++) {
          panel.alih();
          panel.setOverlay({ panduan });
          hasil.push(kini());
        }
        return hasil;
      },
      [panduan, [baris('a')]] as const,
    );
    expect(terlihat).toEqual([panduan, !panduan, panduan]);
  },
);

it('lights an entry up until 1.8 s after its last gift', async () => {
  const id = 'x"] y';
  // The first id would break a selector that was built from it. The second row's icon names
  // something every object inherits, so only an own-property lookup finds no picture. `panduan` is
  // switched on again because closed panels have no entries to light.
  await tampil([baris(id), baris('constructor', { ikon: 'constructor' as 'like' })], { panduan: true });
  const nyala = () =>
    hal.evaluate(() => [...document.querySelectorAll('.nyala')].map((e) => e.querySelector('.kit-pg-n')?.textContent));
  const sorot = (kali: number) => hal.evaluate(([id, kali]) => window.panel.sorot(id, kali), [id, kali] as const);
  await hal.clock.install();
  await sorot(1200);
  expect(await nyala()).toEqual(['×1.200']);
  await hal.clock.runFor(1000);
  await sorot(1);
  await hal.clock.runFor(1700);
  // 2.7 s after the first gift but 1.7 s after the second: the entry is still lit because the
  // second gift replaced the timer. A single gift also clears the multiplier.
  expect(await nyala()).toEqual(['']);
  await hal.clock.runFor(200);
  expect(await nyala()).toEqual([]);
  expect(hal.galat).toEqual([]);
});

it('lets entries that would be too small to read take turns, and turns to the one of a gift', async () => {
  const hal = await bukaHalaman('/kosong', { viewport: { width: 540, height: 960 } });
  const { clock } = hal;
  await clock.install({ time: 0 });
  // The clock must be under control before the panel is built, because the panel starts its turn
  // interval then and compares times from `performance.now()`.
  await clock.pauseAt(1000);
  const lihat = await hal.evaluateHandle(
    async (daftar) => {
      const { buatPanduan } = await import('/game/runtime/hud/kit.ts');
      const hud = document.body.appendChild(document.createElement('div'));
      hud.style.cssText = 'position:fixed;inset:0;--pg-atas:0px;--pg-bawah:560px;--u:5.4px';
      // 20 units of 5.4 px make 108 px per entry. Three fit, so seven rows are spread over turns
      // of 3, 3 and 1.
      const panel = buatPanduan(hud, { tinggiBaca: () => 20 });
      panel.setOverlay({}, daftar);
      const tampak = () =>
        [...hud.querySelectorAll<HTMLElement>('.kit-pg-i')].filter((e) => e.checkVisibility()).map((e) => e.dataset.id);
      // A handle keeps these functions alive in the page, since they could not be passed back as
      // values.
      return { tampak, sorot: panel.sorot };
    },
    Array.from({ length: 7 }, (_, i) => baris(`r${i}`)),
  );
  const tampak = () => lihat.evaluate(({ tampak }) => tampak());
  expect(await tampak()).toEqual(['r0', 'r1', 'r2']);
  await clock.runFor(5100);
  expect(await tampak()).toEqual(['r3', 'r4', 'r5']);
  // Lighting a hidden entry turns its panel to that entry's turn at once, without waiting for the
  // interval.
  await lihat.evaluate(({ sorot }) => sorot('r0'));
  expect(await tampak()).toEqual(['r0', 'r1', 'r2']);
  await lihat.evaluate(({ sorot }) => sorot('r6'));
  expect(await tampak()).toEqual(['r6']);
});

it.each([
  ['Siti Nurhaliza binti Tarudin', ''],
  ['محمد عبد الرحمن السعيد', ''],
  ['محمد عبد الرحمن السعيد', 'Terkuat: '],
])('keeps the beginning of %s in a narrow tag, after "%s"', async (nama, kalimat) => {
  const [awal, akhir] = await hal.evaluate(
    async ([teks, kalimat]) => {
      const { tulisAkhirNama } = await import('/game/runtime/hud/penulis.ts');
      const baris = document.body.appendChild(document.createElement('div'));
      baris.className = 'akhir-nama';
      baris.style.cssText = 'position:fixed;width:120px';
      tulisAkhirNama(baris, kalimat, teks);
      const el = baris.lastElementChild!;
      const kotak = el.getBoundingClientRect();
      // Measures one character by its place in the string, not on the screen, so the same check
      // serves names written from right to left. A pixel of tolerance absorbs rounding.
      const tampak = (i: number) => {
        const huruf = document.createRange();
        huruf.setStart(el.firstChild!, i);
        huruf.setEnd(el.firstChild!, i + 1);
        const { left, right } = huruf.getBoundingClientRect();
        return left > kotak.left - 1 && right < kotak.right + 1;
      };
      return [tampak(0), tampak(teks.length - 1)];
    },
    [nama, kalimat],
  );
  expect([awal, akhir]).toEqual([true, false]);
});
