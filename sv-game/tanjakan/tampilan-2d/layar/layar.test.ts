/*
 * Checks what the stage and its boards show by running a game on fake canvases and reading back
 * the texts and calls they recorded. `buka` sets up the page, the picture canvas and a running
 * game; the tests then change the game's state, let time pass and compare. Texts drawn straight to
 * the screen and texts painted into cached pictures are recorded apart, so a test has to look in
 * the right one. Globals and the HUD skin are put back after each test, since they are shared.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { pasangGayaHud } from '../../../shared/tanjakan/gaya-hud';
import { ADEGAN_25, RENDER_25 } from '../../kanvas';
import { buatKanvasUji } from '../../kanvas/bantu-uji';
import { buatGameUji, pasangHalamanUji } from '../bantu-uji';
import { namaPendukung } from './nama-tribun';
import { buatPapanHud, type InfoPapan } from './papan-hud';

afterEach(() => {
  vi.unstubAllGlobals();
  pasangGayaHud('');
});

/** A running game; `dicetak` gives the texts that were painted into pictures of their own. */
async function buka(mati = '') {
  // Only an element whose selector holds the quoted name in `mati` claims to have whatever class
  // it is asked for; `tertulis` uses this for the widget 'wintarget'.
  await pasangHalamanUji((pemilih) => ({
    classList: { contains: () => pemilih.includes(`"${mati}"`) },
    style: { getPropertyValue: () => '' },
    // Every element reports this same box, so the boards lie on top of each other, which does not
    // matter to tests that read only texts.
    getBoundingClientRect: () => ({ left: 20, top: 120, width: 200, height: 90 }),
  }));
  const cetakan = buatKanvasUji();
  // Every canvas created from here on is the same fake one, so the texts of all cached pictures
  // end up in a single record.
  vi.spyOn(document, 'createElement').mockReturnValue(cetakan.ctx.canvas);
  const uji = buatGameUji();
  // Whatever an earlier test had painted or measured is stale now.
  RENDER_25.pxs += Math.random();
  // A random clock means that no test can lean on a certain phase of an animation.
  RENDER_25.waktu = 1e6 * Math.random();
  uji.main(3.1);
  uji.V.siapGambar = true;
  return { ...uji, dicetak: cetakan.teks };
}

describe('tribune', () => {
  it('seats those who gave, then those who joined last, each once', () => {
    const pendukung = { maju: { n: 12, top: [{ nama: '@Ani', av: 'a' }, { nama: ' ' }] } };
    const anggota = {
      maju: { n: 4, akhir: [{ nama: 'Dodi' }, ['Cici', 7], { nama: 'Budi' }, { nama: 'ANI' }] },
    } as const;
    const { tampil, lain } = namaPendukung(pendukung, anggota, 'maju');
    expect([tampil.map(({ nama, av }) => nama + av), lain]).toEqual([['Ania', 'Budi', 'Cici'], 9]);
  });

  it("shows the newest of the service's members, and asks for an empty team's word", async () => {
    const { game, teks, dicetak } = await buka();
    // The service lists its newest member first, the opposite of the `akhir` that `namaPendukung`
    // takes, so 'Satu' is the one left without a seat. The count of those without one would be
    // 1,497, but the text stops at +999.
    game.G.timJoin = { maju: { n: 1500, akhir: ['Empat', 'Tiga', 'Dua', 'Satu'].map((nama) => ({ nama })) } };
    expect(teks()).toEqual(expect.arrayContaining(['+999', 'ketik "mundur"']));
    expect(dicetak().filter((satu) => /^(Empat|Tiga|Dua|Satu)$/.test(`${satu}`))).toEqual(['Empat', 'Tiga', 'Dua']);
  });

  it.each([
    [{ komentar: true, kataMaju: 'gas', kataMundur: 'rem' }, ['ketik "gas"', 'ketik "rem"']],
    [{ komentar: false, kataMaju: 'gas', kataMundur: 'rem' }, []],
  ])("asks for the streamer's own words, and for none where comments don't join: %j", async (cara, ajakan) => {
    const { game, teks } = await buka();
    game.G.timJoin = { cara };
    expect(teks().filter((satu) => `${satu}`.startsWith('ketik'))).toEqual(ajakan);
  });
});

describe('boards', () => {
  // The speed is negative and beyond its limit, and 400 of 1,000 metres is short of the half from
  // which the finish wall takes over the wall board.
  const NILAI = { jarak: 400, panjang: 1000, hp: 30, hpMax: 1000, laju: -250, lajuMaks: 200, bensin: 19 };
  const INFO: InfoPapan = {
    win: 3,
    target: 10,
    menang: 'dinding',
    hitung: null,
    tahanDetik: 70,
    fw: { hp: 704, hpMax: 2000 },
    mobilKunci: 'van',
    hanyaWin: false,
    pengukur: true,
    redup: false,
  };

  async function tertulis(gaya: string, nilai = {}, info: Partial<InfoPapan> = {}) {
    const { dicetak } = await buka('wintarget');
    pasangGayaHud(gaya);
    const { ctx, teks, bersih } = buatKanvasUji();
    // The long step of 10 lets the eased values arrive: the fuel starts at full and has to be read
    // as 19%.
    buatPapanHud().gambar(ctx, { ...NILAI, ...nilai }, { ...INFO, ...info }, 10);
    expect(bersih()).toBe(true);
    // Both records are needed: the clock is a glowing text and lands in a picture, while plain
    // labels go straight to the canvas.
    return [...teks(), ...dicetak()];
  }

  // The rows cover the finish wall past halfway, a count below zero with a true minus sign, a
  // clock at rest showing the 70 seconds to hold, and a running one where 8.2 rounds up to 9.
  it.each<[object, Partial<InfoPapan>, string[]]>([
    [{}, {}, ['400 / 1.000 m', '3', '/10', 'HP TEMBOK', '30 / 1.000', '200', 'BENSIN 19%']],
    [{ jarak: 501 }, { win: -2 }, ['HP TEMBOK FINIS', '704 / 2.000', '−2']],
    [{}, { menang: 'timer' }, ['SISA WAKTU', '01:10']],
    [{}, { menang: 'timer', hitung: { sisa: 8.2 } }, ['00:09']],
  ])('writes %j and %j as %j', async (nilai, info, teks) => {
    expect(await tertulis('papan', nilai, info)).toEqual(expect.arrayContaining(teks));
  });

  it('gives way to any other skin', async () => {
    expect(await tertulis('tv')).toEqual([]);
  });
});

describe('stage', () => {
  it("adds a sender's giants up and shows them in turns, but none of a small vehicle or when switched off", async () => {
    const { game, main } = await buka();
    const { elemen } = game;
    const kirim = (km: string, nama: string) => elemen.raksasa(km, nama, '', 1, 100, 'bantuan');
    // B sends twice, and its two gifts have to become one giant of 200 metres.
    for (const nama of 'ABB') kirim('heliDerek', nama);
    elemen.raksasa('trukMolen', 'C', '', 1, 100, 'musuh');
    main(1);
    const jalan = () => elemen.st.raksasa.map(({ nama, meter, t }) => `${nama}${meter} ${t > 0}`);
    // A and B are on the same side, so B waits with its time at 0; C belongs to the other side and
    // shows alongside A.
    expect(jalan()).toEqual(['A100 true', 'B200 false', 'C100 true']);
    main(1.5);
    expect(jalan()).toEqual(['B200 true', 'C100 true']);
    // Leaving play for the result clears the giants, those still showing included.
    game.S.fase = 'hasil';
    main(0.1);
    expect(jalan()).toEqual([]);
    expect(kirim('trukTangki', 'A')).toBe(false);
    ADEGAN_25.ovl = { baru: { besar: { on: false } } } as typeof ADEGAN_25.ovl;
    expect(kirim('heliDerek', 'A')).toBe(false);
  });

  it('keeps speed and fuel in view while a dear gift flies in', async () => {
    const { game, main, teks } = await buka();
    pasangGayaHud('papan');
    game.elemen.raksasa('heliDerek', 'Ani', '', 1, 100, 'bantuan');
    main(1);
    expect([game.elemen.aktifTengah(), teks().includes('BENSIN 100%')]).toEqual([true, true]);
  });

  it("demonstrates the vote with the streamer's word", async () => {
    const { game, main, dicetak } = await buka();
    game.atur({ aturan: { go: { kata: 'ayo' } } });
    game.elemen.pesan({ t: 'tn_cmd', do: 'go_mulai' });
    main(0.05);
    expect([dicetak().includes('KETIK "AYO"'), game.elemen.aktifTengah()]).toEqual([true, true]);
  });

  it("lets the teams' podium take the result's place only while it shows", async () => {
    const { game, main, dicetak } = await buka();
    const bertanda = () => document.documentElement.classList.contains('tn-poles-podium');
    game.akhiri('kalah');
    // Only `mundur` has a giver, so the other side of the podium has to say 'belum ada gift'.
    game.elemen.pesan({ t: 'tn_podium', hasil: 'kalah', mundur: [{ nama: 'Dodi', koin: 1200 }] });
    game.render(0.6);
    // The mark must not be set too early: 0.6 after the end the result still has its place, and
    // one step of 1 later the podium has taken it.
    expect(bertanda()).toBe(false);
    game.render(1);
    expect(bertanda()).toBe(true);
    expect(dicetak()).toEqual(expect.arrayContaining(['TIM MUNDUR MENANG!', '1.200 koin', 'belum ada gift']));
    game.rondeBaru();
    main(0.05);
    expect(bertanda()).toBe(false);
  });

  it("shows a winners' podium at once when the pause is short, and a name whole that stands alone", async () => {
    const { game, dicetak } = await buka();
    game.atur({ aturan: { jedaHasil: 5 } });
    game.akhiri('menang');
    game.elemen.pesan({ t: 'tn_podium', hasil: 'menang', maju: [{ nama: 'Dedi Sultan Juragan', koin: 1300 }] });
    game.render(1.6);
    expect(dicetak()).toEqual(expect.arrayContaining(['1.300 koin', 'Dedi Sultan Juragan']));
  });

  it('lets the fireworks darken the sky behind them, but nothing that is to be read', async () => {
    const { game, main, layar } = await buka();
    const manifes = { file: 'a.webp', frameW: 100, frameH: 50, cols: 4, rows: 3 };
    vi.stubGlobal('fetch', async () => Response.json(manifes));
    game.akhiri('menang');
    function urutan() {
      // Forgetting the earlier calls makes each attempt judge the order within one frame.
      layar.lupakan();
      main(0.05);
      // The halo is recognised by its radius in the transform; it has to be painted before the
      // word 'FINISH!' to lie behind it.
      const halo = layar.urutan('transform', (r) => r === 0.6 * 0.9 * RENDER_25.W);
      return [halo >= 0, halo < layar.urutan('fillText', (teks) => teks === 'FINISH!')];
    }
    // The manifest arrives asynchronously, so the first frames may have no fireworks yet and the
    // check is repeated.
    await expect.poll(urutan).toEqual([true, true]);
  });
});
