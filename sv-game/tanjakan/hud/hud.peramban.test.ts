/*
 * Checks the HUD inside a browser page: tests build one, feed it states and gifts, and compare the
 * texts, classes and boxes found there. Functions given to evaluate run in the page and cannot see
 * this module's variables, so bukaHud leaves the HUD and its helpers on the global ujiHud, and has
 * to run before they are used. The page's performance.now moves only through main, which makes
 * countdowns exact, while browser timers and animations keep real time and are waited for with
 * polls. The tests share one page.
 */
import { afterEach, beforeAll, describe, expect, it } from 'vitest';
import { bukaHalaman, type HalamanUji } from '../../../uji/peramban';
import type { KeadaanHud, OpsiHud } from '../tipe';
import type { HudBereditor } from './editor';

interface JendelaHud {
  hud: HudBereditor;
  /** Lets page time pass while the HUD is updated every 50 ms. */
  main(detik: number, isi?: Partial<KeadaanHud>): void;
  /**
   * Texts of the matching elements in document order; an empty list when there are none.
   */
  teks(pilih: string): string[];
  /**
   * Calls of onUbah and onPilih in the order they came, each led by 'ubah' or 'pilih'. The editor
   * test empties it between steps to look at one step at a time.
   */
  laporan: unknown[][];
}
/**
 * Declared with var, because let and const would not become properties of globalThis.
 */
declare global {
  var ujiHud: JendelaHud;
  var ujiJam: number;
}

const NYALA = { win: true, tarik: true, notif: true, papan: true, tim: true, ronde: true, efek: true };

let hal: HalamanUji;
beforeAll(async () => {
  hal = await bukaHalaman();
  await hal.evaluate(() => {
    // The replacement lasts as long as the page, so the clock runs on from one test to the next
    // and does not jump back.
    ujiJam = performance.now();
    performance.now = () => ujiJam;
  });
});
// splice empties the list while reading it, so an entry is charged to the test that caused it and
// not to the following ones as well.
afterEach(() => expect(hal.galat.splice(0)).toEqual([]));

/** A fresh HUD of which all widgets are on, on a page whose clock only `main` moves. */
async function bukaHud(opsi: OpsiHud = {}, overlay: object = {}, [width, height] = [1000, 1600]) {
  // Sized before the HUD is built, so that it starts in the wanted orientation; the default of
  // 1000 by 1600 is upright.
  await hal.setViewportSize({ width, height });
  await hal.evaluate(
    async ({ opsi, overlay, on }) => {
      const { buatHudBereditor } = await import('/game/tanjakan/hud/editor.ts');
      const { keadaanDemo } = await import('/game/tanjakan/hud/demo.ts');
      // Throws out the elements of the test before.
      document.body.innerHTML = '<div id="hud" style="position:fixed;inset:0"></div>';
      const laporan: unknown[][] = [];
      const hud = buatHudBereditor(document.querySelector<HTMLElement>('#hud')!, {
        ...opsi,
        // These stand after the spread, so they win over callbacks in opsi and the reports reach
        // laporan.
        onUbah: (...isi) => laporan.push(['ubah', ...isi]),
        onPilih: (id) => laporan.push(['pilih', id]),
      });
      const item = (id: string, tim: 'maju' | 'mundur', kind: string) =>
        ({
          id,
          tim,
          kind,
          nama: kind,
          ket: '+10 m',
          img: 'https://x.test/a.webp',
          gift: 'Rose',
          ikon: '',
          koin: 1,
        }) as const;
      hud.setOverlay({ on, ...overlay }, [item('a', 'maju', 'gokartKawan'), item('b', 'mundur', 'tnt')]);
      // A calm moment in the middle of a round, with the duel, the boards and the finish switched
      // off. Each main call starts from it again, so a field given to one call does not last into
      // the next.
      const diam = {
        ...keadaanDemo(0),
        fase: 'main',
        faseT: 5,
        finishT: 0,
        ditembok: false,
        adu: null,
        papan: null,
        tim: null,
      };
      globalThis.ujiHud = {
        hud,
        laporan,
        main(detik: number, isi = {}) {
          // 20 updates per second: 0.05 gives exactly one, 0.5 gives ten, and 0.02 rounds to none.
          for (let i = 0; i < Math.round(detik * 20); i++) {
            ujiJam += 50;
            hud.update({ ...diam, ...isi } as KeadaanHud);
          }
        },
        teks: (pilih: string) => [...document.querySelectorAll(pilih)].map((el) => el.textContent ?? ''),
      };
    },
    { opsi, overlay, on: NYALA },
  );
}

describe('meters', () => {
  it('shows WIN, target, wall and fuel', async () => {
    await bukaHud();
    const lihat = (isi: Partial<KeadaanHud>, detik = 0.05) =>
      hal.evaluate(
        ([isi, detik]) => {
          ujiHud.main(detik, isi);
          const kelas = (id: string) => [...document.querySelector(`.${id}`)!.classList];
          // These digits are read from data-n and not from their text.
          const digit = [...document.querySelectorAll<HTMLElement>('.h-win-7 .d7')].map((d) => d.dataset.n).join('');
          const [win, sisa, bensin] = ['.h-win-n', '.wt-sisa', '.h-bensin-n'].map((p) => ujiHud.teks(p)[0]);
          const warna = document.querySelector<HTMLElement>('.h-bensin-isi')!.style.background;
          return {
            win,
            digit,
            sisa,
            bensin,
            warna,
            wt: kelas('h-wt'),
            tembok: kelas('h-tembok'),
            tangki: kelas('h-bensin'),
          };
        },
        [isi, detik] as const,
      );
    // The digits have three places: -3 is padded with an underscore, and 1234 further down keeps
    // its last three figures while the plain text shows it whole. A target of 0 counts as no
    // target.
    expect(await lihat({ win: -3, targetWin: 0, bensin: 10, hp: 900, hpMax: 1000 })).toMatchObject({
      win: '-3',
      digit: '_-3',
      sisa: 'Tanpa target',
      bensin: '10%',
      wt: expect.arrayContaining(['tanpa']),
      tangki: expect.arrayContaining(['habis']),
    });
    // Half a point less than the 900 before is enough damage for the wall to be marked 'rusak'.
    const penuh = await lihat({ win: 1234, targetWin: 10, bensin: 90, hp: 899.5, hpMax: 1000 });
    expect(penuh).toMatchObject({ win: '1234', digit: '234', sisa: 'TARGET TERCAPAI!' });
    expect(penuh.tembok).toContain('rusak');
    expect(penuh.warna).not.toBe('');
    // Half a second on the mark has gone, and a loss of just 0.002 has not set it again. 10 - 7
    // leaves the 3 WIN in the text.
    const pulih = await lihat({ win: 7, targetWin: 10, hp: 899.498, hpMax: 1000 }, 0.5);
    expect(pulih.sisa).toBe('3 WIN lagi menuju target');
    expect(pulih.tembok).not.toContain('rusak');
  });

  it('counts down the start and the hold at the finish', async () => {
    await bukaHud();
    const tengah = (isi: Partial<KeadaanHud>) =>
      hal.evaluate((isi) => {
        ujiHud.main(0.05, isi);
        // During the start the middle holds a digit; the later stages have plain text, which the
        // fallback reads.
        const digit = document.querySelector<HTMLElement>('.h-tengah .d7');
        return digit?.dataset.n ?? ujiHud.teks('.h-tengah')[0];
      }, isi);
    expect(await tengah({ fase: 'siap', faseT: 0.2 })).toBe('3');
    expect(await tengah({ fase: 'siap', faseT: 3.5 })).toBe('1');
    expect(await tengah({ faseT: 0.5 })).toBe('GAS!');
    // What remains is tahan minus finishT. 10 - 6.5 shows with its decimal as 3.5, while the 2.8
    // and 0.5 of the next two cases are rounded up to 3 and 1, each with a more urgent text.
    expect(await tengah({ finishT: 6.5, tahan: 10 })).toBe('3.5Tahan di finish!');
    expect(await tengah({ finishT: 7.2, tahan: 10 })).toBe('3TAHAN! JANGAN DIDORONG!');
    expect(await tengah({ finishT: 9.5, tahan: 10 })).toBe('1SEDIKIT LAGI… TAHAN!');
    expect(await tengah({})).toBe('');
  });
});

describe('placement', () => {
  it('keeps widgets inside and follows the switches of each mode', async () => {
    // The stored position would leave nearly the whole widget outside the screen, so it has to be
    // pulled back in. The switch under game turns laju off for the default mode alone, as the
    // 'hud' cases show.
    const overlay = {
      game: { laju: false },
      letak: { tegak: { win: { x: 0.99, y: 0.995, s: 1 } } },
    };
    const tampil = async (opsi: OpsiHud) => {
      await bukaHud(opsi, overlay);
      return hal.evaluate(() => {
        const kotak = document.querySelector('.w-win')!.getBoundingClientRect();
        const ada = [...document.querySelectorAll<HTMLElement>('.w:not(.mati)')].map((el) => el.dataset.w);
        // One px of tolerance for fractions in the measured box.
        return { ada, dalam: kotak.right <= innerWidth + 1 && kotak.bottom <= innerHeight + 1 };
      });
    };
    const game = await tampil({});
    expect(game.dalam).toBe(true);
    expect(game.ada).not.toContain('laju');
    expect((await tampil({ mode: 'hud' })).ada).toContain('laju');
    // hanya narrows the HUD to the widgets listed, and 'x', which is no widget, is passed over.
    expect((await tampil({ mode: 'hud', hanya: ['laju', 'x'] })).ada).toEqual(['laju']);
  });

  it('counts the start down beside the gift guide on a wide 2.5D picture', async () => {
    await bukaHud({ tampilan: '2.5d' }, {}, [1280, 720]);
    const sela = await hal.evaluate(() => {
      ujiHud.main(0.05, { fase: 'siap', faseT: 0.2 });
      const kotak = (pilih: string) => document.querySelector(pilih)!.getBoundingClientRect();
      // Above 0 when the countdown begins to the right of where the left column of the guide ends.
      return kotak('.h-hitung').left - kotak('.ph.kiri .ph-item').right;
    });
    expect(sela).toBeGreaterThan(0);
  });

  it("makes room for a war's title where the gift guide stands, but not for the 2D view's lasting bar", async () => {
    await bukaHud({ tampilan: '2.5d' }, {}, [390, 844]);
    const terlihat = await hal.evaluate(async () => {
      // Gives the page's one instance of the module, the same object the HUD reads, so a title can
      // be announced by setting its fields.
      const { ADEGAN_25 } = await import('/game/shared/tanjakan/adegan-25d.ts');
      // Without this, the computed opacity would be read halfway through a fade.
      document.head.insertAdjacentHTML('beforeend', '<style>.ph { transition: none !important }</style>');
      const judul = { x: 0, y: 0.4, w: 1, h: 0.05 };
      const terlihat = (['2.5d', '2d'] as const).map((tampilan) => {
        // Clears the title and lets one update pass, so that the second case does not start from
        // the first one's hidden guide.
        Object.assign(ADEGAN_25, { judulWar: null, tampilanElem: '2.5d' });
        ujiHud.main(0.05);
        Object.assign(ADEGAN_25, { judulWar: judul, tampilanElem: tampilan });
        ujiHud.main(0.05);
        return ['kiri', 'kanan'].map((sisi) => getComputedStyle(document.querySelector(`.ph.${sisi}`)!).opacity);
      });
      // The module outlives the test, so its fields are put back for the tests that follow.
      Object.assign(ADEGAN_25, { judulWar: null, tampilanElem: '2.5d' });
      return terlihat;
    });
    // One row per view, left column then right. The title hides the left one in '2.5d', and the
    // same title leaves both visible in '2d'.
    expect(terlihat).toEqual([
      ['0', '1'],
      ['1', '1'],
    ]);
  });

  it('changes lettering, icons and gauge with the skin', async () => {
    await bukaHud();
    const kulit = (gaya: string) =>
      hal.evaluate((gaya) => {
        // The widgets' own theme is 'holo' in both calls; only the overall skin differs.
        ujiHud.hud.setOverlay({ gaya, tema: { laju: { gaya: 'holo' }, win: { gaya: 'holo' } } });
        const hud = document.querySelector<HTMLElement>('#hud')!;
        const ikon = hud.style.getPropertyValue('--gh-ik-piala');
        const huruf = getComputedStyle(document.querySelector('.h-win-l')!).fontFamily.split(',')[0];
        const win = document.querySelector('.w-win')!.classList.contains('gaya-holo');
        return [
          hud.dataset.gh,
          document.querySelector('.h-gauge .g')?.className,
          /tv\/ikon-piala/.test(ikon),
          win,
          huruf,
        ];
      }, gaya);
    // An overall skin goes before the themes of single widgets: the gauge is 'krom' and the 'holo'
    // class is absent. With the empty skin below, the themes count again and data-gh is gone.
    expect(await kulit('tv')).toEqual(['tv', 'g g-krom', true, false, '"Russo One"']);
    expect(await kulit('')).toEqual([undefined, 'g g-holo', false, true, 'Orbitron']);
  });
});

describe('gifts', () => {
  it('merges notices of one kind and counts what does not fit', async () => {
    await bukaHud();
    const teks = await hal.evaluate(() => {
      const { hud, main } = ujiHud;
      // Seven kinds, more than there are lines for. The unknown 'x' after them must not be
      // counted, and the four named rockets must join the line that is already there.
      for (const kind of ['roket', 'sapi', 'tnt', 'jet', 'nitro', 'mobil', 'badai']) hud.toast(kind, 2);
      hud.toast('x', 1);
      for (const nama of ['A', 'B', 'C', 'D']) hud.toast('roket', 1, [nama]);
      main(0.05);
      return ujiHud.teks('.h-toast .t');
    });
    // Five kinds plus a last line for the rest. Rockets add up to 2 + 4 = 6 with no more than
    // three names, and the two kinds left over make the +4; an 'x' that counted would make it 5.
    expect(teks).toHaveLength(6);
    expect(teks[0]).toBe('Roket ×6dari A, B, C');
    expect(teks[1]).toBe('Sapi ×2tim mundur datang!');
    expect(teks[5]).toBe('+4 gift lainnyaefek lain ikut bekerja');
    await hal.evaluate(() => ujiHud.main(2.7));
    // Polled, because the elements may need real time to go after the page clock has passed their
    // end.
    await expect.poll(() => hal.locator('.h-toast').count()).toBe(0);
  });

  it('stacks at most three cards without overlap, and lets ribbons of both sides take turns', async () => {
    await bukaHud({}, { letak: { tegak: { splash: { x: 0, y: 0.4, s: 0.8 } } } });
    const kartu = await hal.evaluate(() => {
      const { hud, main } = ujiHud;
      // Two gifts of the same kind and item share a card: 1 + 2 show as ×3, under the name of the
      // later sender.
      hud.splash('gokartKawan', 1, ['Ani'], '', 'a');
      hud.splash('gokartKawan', 2, ['Budi'], '', 'a');
      for (const kind of ['trukLawan', 'roket', 'buldoserKawan', 'likeMaju', 'nitro']) hud.splash(kind);
      // The two jetKawan merge into one ribbon of 2.000 m. The jet of the other side and the WIN
      // ribbon have to wait for their turn.
      for (const kind of ['jetKawan', 'jetKawan', 'jet']) hud.splash(kind);
      hud.winGift(1, 'Sari');
      main(0.1);
      for (const animasi of document.getAnimations())
        if (animasi.effect?.getComputedTiming().endTime !== Infinity) animasi.finish();
      const hidup = [...document.querySelectorAll('.sp-kartu:not(.keluar)')];
      const kotak = hidup.map((el) => el.getBoundingClientRect()).sort((a, b) => a.top - b.top);
      return {
        nama: hidup.map((el) => el.querySelector('.sp-nama')!.textContent),
        pertama: ujiHud.teks('.sp-kartu.keluar .sp-isi')[0],
        renggang: kotak.every((k, i) => i === 0 || k.top >= kotak[i - 1].bottom),
        pita: ujiHud.teks('.sp-pita-angka'),
      };
    });
    expect(kartu.nama.sort()).toEqual(['DAMKAR', 'MOBIL DEREK', 'ROKET!']);
    expect(kartu.pertama).toContain('Budi ×3 · Rose+30 m');
    expect(kartu.renggang).toBe(true);
    expect(kartu.pita).toEqual(['+2.000 m']);
    // 5.5 s are enough for a ribbon to leave, so each such step brings up the next one in the
    // queue.
    await hal.evaluate(() => ujiHud.main(5.5));
    await expect.poll(() => hal.evaluate(() => ujiHud.teks('.sp-pita-angka'))).toEqual(['−1.000 m']);
    await hal.evaluate(() => ujiHud.main(5.5));
    await expect.poll(() => hal.evaluate(() => ujiHud.teks('.sp-pita-teks'))).toEqual(['WIN +1!Sari']);
  });

  it('tells the metres of the track as it is, also for gifts that came before its length', async () => {
    await bukaHud();
    const meter = await hal.evaluate(() => {
      // Sent before the first update with the track's scale, with 30 as the last argument. Once
      // the state says skala 10, both the ribbon and the card have to read 300.
      for (const kind of ['jetKawan', 'roket']) ujiHud.hud.splash(kind, 1, ['Ani'], '', '', 30);
      ujiHud.main(0.5, { skala: 10 });
      return [ujiHud.teks('.sp-pita-angka'), ujiHud.teks('.sp-angka')].flat();
    });
    expect(meter).toEqual(['+300 m', '+300 m']);
  });

  it('names the gift of a ribbon that is older than the guide', async () => {
    await bukaHud();
    const teks = await hal.evaluate(() => {
      const { hud, main, teks } = ujiHud;
      // Its ev names an item that the guide does not have yet, so at first the ribbon can show no
      // more than the sender.
      hud.susulkan({ kind: 'keretaKelinci', n: 1, by: 'Ani', sisi: 'maju', meter: 990, ev: 'baru' });
      main(0.5);
      const sebelum = teks('.sp-pita-dari');
      const item = {
        id: 'baru',
        tim: 'maju',
        kind: 'keretaKelinci',
        nama: '',
        ket: '',
        img: '',
        gift: 'Donat',
      } as const;
      // Hands back the same overlay with a new list of items; the ribbon on screen has to pick up
      // the gift's name from it.
      hud.setOverlay(hud.overlay, [{ ...item, ikon: '', koin: 99 }]);
      main(0.1);
      return [sebelum, teks('.sp-pita-dari')];
    });
    expect(teks).toEqual([['Ani'], ['Ani · Donat']]);
  });

  it('tells the views while a ribbon has the middle of a wide picture', async () => {
    await bukaHud({}, {}, [1280, 720]);
    const adaPita = () =>
      hal.evaluate(async () => (await import('/game/shared/tanjakan/adegan-25d.ts')).ADEGAN_25.adaPitaGift);
    // void drops the return value, which evaluate would otherwise try to send out of the page. No
    // update follows, so the flag has to be set by splash itself.
    await hal.evaluate(() => void ujiHud.hud.splash('jetKawan'));
    expect(await adaPita()).toBe(true);
    await hal.evaluate(() => ujiHud.main(5));
    await expect.poll(adaPita).toBe(false);
  });

  it('lets only one card be on its way out in a flood of gifts', async () => {
    await bukaHud();
    const kartu = await hal.evaluate(() => {
      const jenis = ['gokartKawan', 'gokartLawan', 'trukKawan', 'trukLawan', 'roket'];
      // No page time passes in the loop, so cards can leave only by being pushed out, not by
      // running out. One may be leaving while three stand.
      for (let i = 0; i < 50; i++) ujiHud.hud.splash(jenis[i % jenis.length], 1, [`Penonton ${i}`]);
      return [ujiHud.teks('.sp-kartu.keluar').length, ujiHud.teks('.sp-kartu:not(.keluar) .sp-nama').sort()];
    });
    expect(kartu).toEqual([1, ['AMBULANS', 'MOBIL DEREK', 'ROKET!']]);
  });

  it('lights up the guide entry and adds up its senders', async () => {
    await bukaHud();
    const teks = await hal.evaluate(() => {
      const { hud, main } = ujiHud;
      // 1 + 1 + 3 make ×5, and the name from the middle call stays although the last one brings
      // none.
      for (const [n, by] of [[1], [1, 'Ani'], [3]] as [number, string?][]) hud.sorot('a', n, by);
      // An id the guide does not have, with characters that would end a quoted attribute selector;
      // it must neither throw nor light up an entry.
      hud.sorot('x"]', 1);
      const banyak = ujiHud.teks('.sorot .ph-sorot');
      // 3 s end the highlight, so the next gift starts from ×2 instead of adding to the 5.
      main(3);
      hud.sorot('a', 2);
      return [...banyak, ...ujiHud.teks('.sorot .ph-sorot')];
    });
    expect(teks).toEqual(['×5 · Ani', '×2']);
  });

  it('puts names side by side over the pushers', async () => {
    await bukaHud();
    const kotak = await hal.evaluate(() => {
      // The markup in the name has to come out as plain text.
      const baris = [{ nama: '<b>Ani</b>', av: '', n: 2 }];
      const label = { x: 0.5, y: 0.5, tim: 'bantuan', baris, lain: 0, aksi: '', n: 1 } as const;
      // Both labels want the same point, so one has to give way: the boxes end up one above the
      // other, about 4 px apart.
      for (const id of [1, 2]) ujiHud.hud.orang(id, label);
      ujiHud.hud.orangSelesai();
      const kotak = [...document.querySelectorAll('.h-orang')].map((el) => el.getBoundingClientRect());
      const [bawah, atas] = kotak.sort((a, b) => b.top - a.top);
      // Label 1 is not named in this second pass, so orangSelesai has to remove it and a single
      // name remains.
      ujiHud.hud.orang(2, label);
      ujiHud.hud.orangSelesai();
      return { sela: bawah.top - atas.bottom, nama: ujiHud.teks('.ho-nama') };
    });
    expect(kotak.sela).toBeCloseTo(4, 0);
    expect(kotak.nama).toEqual(['<b>Ani</b>']);
  });
});

it('shows the duel, its moment and its winner', async () => {
  await bukaHud();
  const hasil = await hal.evaluate(() => {
    const { main, teks } = ujiHud;
    const kartu = [{ tim: 'maju', ev: 'a', kind: 'gokartKawan', by: 'Ani', n: 2 }] as const;
    const momen = { fase: 'duel', t: 3, sisa: 7, p: 0.3, sJ: 50, sM: 20, kartu, menang: '', bonus: 0 } as const;
    const adu = { on: true, lv: 3, fm: 0.5, mJ: 9, mM: 9, kJ: 'roket', kM: 'x', nJ: 'Ani', nM: '', butuh: 2, momen };
    // With skala 10 the scores of 50 and 20 read as +500 m and −200 m, and the remaining time
    // appears both in words and as a bare number.
    main(0.05, { skala: 10, adu });
    const duel = [teks('.adu-m'), teks('.adu-ajak'), teks('.aj-sisa'), teks('.am-kartu.kiri .am-ket')].flat();
    // The same duel, decided: mundur wins, so its bonus of 12 is shown as −120 m, with that side's
    // sign.
    main(0.05, { adu: { ...adu, momen: { ...momen, fase: 'hasil', menang: 'mundur', bonus: 12 } } });
    return [...duel, ...teks('.am-hasil'), ...teks('.am-bonus')];
  });
  expect(hasil).toEqual([
    '+500 m',
    '−200 m',
    '7 detik lagi',
    '7',
    'Rose ×2 · memulai!',
    'TIM MUNDUR MENANG!',
    'BONUS −120 m',
  ]);
});

it('ranks the pushers and empties the board for a new round', async () => {
  await bukaHud();
  // Metres fall by 10 from name to name, so the order of the names is the ranking.
  const papan = (nama: string[]) => ({
    live: false,
    maju: nama.map((nama, i) => ({ nama, m: 100 - i * 10, av: '' })),
    mundur: [],
    tJ: 300,
    tM: 0,
  });
  const urutan = () =>
    hal.evaluate(() =>
      [...document.querySelectorAll<HTMLElement>('.pp-baris:not(.pergi)')]
        .sort((a, b) => Number(a.dataset.rank) - Number(b.dataset.rank))
        .map(
          (el) =>
            `${el.querySelector('.pp-nama')!.firstChild!.textContent}${el.classList.contains('salip') ? '!' : ''}`,
        ),
    );
  const main = (nama: string[]) => hal.evaluate((papan) => ujiHud.main(0.05, { papan }), papan(nama));
  await hal.evaluate(() => ujiHud.hud.ronde(1, 'Gurun'));
  await main(['A', 'B', 'C', 'D']);
  expect(await urutan()).toEqual(['A', 'B', 'C']);
  // C and D swap places. The board shows three rows, so D comes in from fourth place with the mark
  // and C drops out.
  await main(['A', 'B', 'D', 'C']);
  expect(await urutan()).toEqual(['A', 'B', 'D!']);
  // No update follows, so the board has to be emptied by the ronde call itself.
  await hal.evaluate(() => ujiHud.hud.ronde(2, 'Salju'));
  expect(await urutan()).toEqual([]);
});

it.each([false, true])(
  'celebrates a reached WIN target once its result is gone (hidden by the result: %s)',
  async (hud) => {
    await bukaHud();
    const lagi = await hal.evaluate((hud) => {
      const wt = document.querySelector('.h-wt')!;
      ujiHud.hud.targetCapai();
      ujiHud.main(0.1);
      if (hud) ujiHud.hud.hasil('menang', 10);
      // Taken off by hand, so that finding the class again proves a second celebration. That is
      // expected only if a result covered the first one.
      wt.classList.remove('capai');
      ujiHud.hud.hasil('', 10);
      ujiHud.main(0.1);
      return wt.classList.contains('capai');
    }, hud);
    expect(lagi).toBe(hud);
  },
);

it('shows the result with podium, further places and countdown', async () => {
  await bukaHud();
  const hasil = await hal.evaluate(() => {
    const orang = (nama: string, m: number) => ({ nama, m, av: '' });
    // B to E get 80, 70, 60 and 50: B and C join A on the podium, D and E go to the list below.
    const lain = ['B', 'C', 'D', 'E'].map((nama, i) => orang(nama, 80 - i * 10));
    const data = { ronde: 1, tJ: 300, tM: 90, aduJ: 1, aduM: 0, berikut: { ronde: 2, tema: 'Gurun' }, jeda: 9 };
    const maju = { ...orang('A', 4321), nGift: 3, ev: 'a', evN: 2, lain };
    // The side with the pushers loses here, and the other one has no MVP at all.
    ujiHud.hud.hasil('kalah', 2, { ...data, maju, mundur: null });
    // 4 s are past the wait of 1.7 s and the second of counting, so A's full metres show, and 9 -
    // 4 leaves 5 on the countdown.
    ujiHud.main(4);
    const { teks } = ujiHud;
    const isi = [
      teks('.mvp-judul'),
      teks('.mvp-sub'),
      teks('.kb-nama'),
      teks('.kb-nama-k'),
      teks('.mvp-m'),
      teks('.mvp-detik'),
    ];
    // The wall at the finish broke, or none: the title tells what happened.
    for (const alasan of ['tembokFinis', 'zonaStart'] as const) {
      // Each reason brings its own title in place of the general one for a win or a loss.
      ujiHud.hud.hasil(alasan === 'zonaStart' ? 'kalah' : 'menang', 2, { ...data, maju, mundur: null, alasan });
      isi.push(teks('.mvp-judul'));
    }
    isi.push(teks('.mvp-rekap span'));
    // With both duel totals at 0 the duel drops out of the summary.
    ujiHud.hud.hasil('menang', 2, { ...data, maju, mundur: null, aduJ: 0 });
    isi.push(teks('.mvp-rekap span'));
    ujiHud.hud.hasil('', 2);
    return [...isi, teks('.h-hasil')];
  });
  expect(hasil).toEqual([
    ['TEMBOK JEBOL!'],
    ['Tim mundur menjebol tembok · WIN −1 → 2'],
    ['B', 'A', 'C'],
    ['D', 'E'],
    ['+4.321 m'],
    ['5'],
    ['TEMBOK FINIS JEBOL!'],
    ['KALAH'],
    ['TIM MAJU', 'ADU KUAT', 'TIM MUNDUR'],
    ['TIM MAJU', 'TIM MUNDUR'],
    [''],
  ]);
});

describe('layout editor', () => {
  it('drags, scales from a corner, turns the wheel and nudges', async () => {
    const letak = { datar: { laju: { x: 0.3, y: 0.3, s: 1 } } };
    // 1000 by 700 is a wide picture, so entries are read and written under 'datar'. With laju as
    // the one widget, no other can be hit by the pointer.
    await bukaHud({ mode: 'atur', hanya: ['laju'] }, { letak }, [1000, 700]);
    const kotak = () => hal.evaluate(() => ujiHud.hud.kotakWidget().kotak.laju!);
    const laporan = () => hal.evaluate(() => ujiHud.laporan.splice(0));
    const tengah = async () => {
      const { x, y, w, h } = await kotak();
      // Boxes come as shares of the screen, the mouse wants px.
      return [(x + w / 2) * 1000, (y + h / 2) * 700] as const;
    };
    // The magnet could change the end position, and the drag is meant to land exactly 100 / 1000
    // further right.
    await hal.evaluate(() => ujiHud.hud.setMagnet(false));
    await hal.mouse.move(...(await tengah()));
    await hal.mouse.down();
    const [px, py] = await tengah();
    // Three moves on the way, yet the expected list holds a single 'ubah', sent at the release.
    await hal.mouse.move(px + 100, py, { steps: 3 });
    await hal.mouse.up();
    expect(await laporan()).toEqual([
      ['pilih', 'laju'],
      ['ubah', { laju: { x: 0.4, y: 0.3, s: 1 } }, 'datar', 'letak'],
    ]);

    const awal = await kotak();
    const sudut = await hal.locator('.w-laju .w-sudut.tl').boundingBox();
    const ujung = [sudut!.x + sudut!.width / 2, sudut!.y + sudut!.height / 2] as const;
    await hal.mouse.move(...ujung);
    await hal.mouse.down();
    // Pulls the top left corner outwards by half the width, so the widget becomes 1.5 times as
    // wide while its right and bottom edges stay.
    await hal.mouse.move(ujung[0] - (awal.w * 1000) / 2, ujung[1]);
    await hal.mouse.up();
    const besar = await kotak();
    expect(besar.w / awal.w).toBeCloseTo(1.5, 1);
    expect(besar.x + besar.w).toBeCloseTo(awal.x + awal.w, 2);
    expect(besar.y + besar.h).toBeCloseTo(awal.y + awal.h, 2);
    await laporan();

    await hal.evaluate(() => {
      const roda = { deltaY: 100, bubbles: true, cancelable: true };
      // From about 1.5 the three notches give 1.43, 1.36 and 1.3. They come faster than the pause
      // that ends a turn of the wheel, so one report follows.
      for (let i = 0; i < 3; i++)
        document.querySelector('.w-laju .h-gauge')!.dispatchEvent(new WheelEvent('wheel', roda));
    });
    await expect.poll(() => hal.evaluate(() => ujiHud.laporan.length)).toBe(1);
    expect(await laporan()).toMatchObject([['ubah', { laju: { s: 1.3 } }, 'datar', 'letak']]);

    const { x } = await kotak();
    await hal.keyboard.press('Shift+ArrowLeft');
    expect((await kotak()).x).toBeCloseTo(x - 0.01, 2);
    await hal.evaluate(() => ujiHud.hud.jangkar('br'));
    const pojok = await kotak();
    // Both far edges stop 0.02 before the end of the screen.
    expect([pojok.x + pojok.w, pojok.y + pojok.h].map((n) => n.toFixed(2))).toEqual(['0.98', '0.98']);
    // The widget is at the bottom right by now, so this corner is free and the click clears the
    // selection. The key and the anchor were reported before it, hence the look at the last entry.
    await hal.mouse.click(5, 5);
    expect((await laporan()).at(-1)).toEqual(['pilih', '']);
  });

  it('takes the arrow keys after a press on a widget in a frame', async () => {
    await hal.setViewportSize({ width: 1000, height: 700 });
    await hal.evaluate(() => {
      // The button holds the focus of the outer page, so the arrow key would stay there if a press
      // on the widget did not draw the focus into the frame.
      document.body.innerHTML = '<button autofocus>x</button><iframe src="/kosong" style="width:800px;height:600px">';
      document.querySelector('button')!.focus();
    });
    const bingkai = await (await hal.waitForSelector('iframe')).contentFrame();
    await bingkai!.waitForLoadState();
    // The frame has globals of its own, so the HUD is built there anew, and ujiHud gets just the
    // part this test uses.
    await bingkai!.evaluate(async () => {
      const { buatHudBereditor } = await import('/game/tanjakan/hud/editor.ts');
      document.body.innerHTML = '<div id="hud" style="position:fixed;inset:0"></div>';
      const hud = buatHudBereditor(document.querySelector<HTMLElement>('#hud')!, { mode: 'atur', hanya: ['laju'] });
      hud.setOverlay({ letak: { datar: { laju: { x: 0.3, y: 0.3, s: 1 } } } }, []);
      globalThis.ujiHud = { hud } as JendelaHud;
    });
    await bingkai!.locator('.w-laju').click();
    // Sent through the outer page, as the keyboard follows the focus. Arriving in the frame, it
    // moves x from 0.3 to 0.31.
    await hal.keyboard.press('Shift+ArrowRight');
    const laju = await bingkai!.evaluate(() => ujiHud.hud.kotakWidget().kotak.laju);
    expect(laju?.x).toBeCloseTo(0.31, 3);
  });
});
