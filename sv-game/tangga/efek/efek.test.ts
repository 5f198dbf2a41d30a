/*
 * Runs the effects together with the engine, the cutscenes and the camera, and reads the outcome
 * from the shared state S and the particle pool. Tests give gifts to the engine or set fields of S
 * by hand, let time pass in fixed steps, and then look at props, cards, words and zoom. As S and
 * the pool outlive a test, rakit has to come first in each one.
 */
import { expect, it, vi } from 'vitest';
import { jalankanAcaraVisual } from '../efek-layar';
import { gerakHost } from '../host/gerak';
import { yBarisChip } from '../hud/kanvas/pita';
import { buatIntiTangga } from '../inti/klasik';
import { perbaruiKamera } from '../kamera/kamera';
import { titikBadanLayar } from '../kamera/layar';
import { konteksTangga, resetVisual, keadaanTangga as S } from '../keadaan';
import { hapusPartikel, KOLAM_PARTIKEL } from '../partikel';
import { pasangSinema, perbaruiSinema } from '../sinema';
import { LANGKAH_DT } from '../tetapan';
import { efekAdu, pasangEfek, perbaruiProyektil } from '.';
import { kataSisi } from './kata';

// Measuring a word takes a page.
vi.mock('../seni/teks', async (asli) => ({ ...(await asli<object>()), ukurLabel: () => 100 }));

/**
 * Wires a new engine to the shared state and clears what an earlier test left there. `maju` turns
 * seconds into whole ticks and, in each, moves the engine before the host, the props, the cutscene
 * and the camera, so that these see the state of the same tick.
 */
function rakit(aturan: object = {}) {
  const inti = buatIntiTangga({ aturan, S, jalur: konteksTangga.J });
  resetVisual();
  hapusPartikel();
  S.fotoNama.clear();
  pasangEfek(inti);
  pasangSinema(inti);
  inti.ke(500);
  function maju(detik: number) {
    for (let tick = Math.round(detik / LANGKAH_DT); tick > 0; tick--) {
      inti.langkah(LANGKAH_DT);
      for (const langkah of [gerakHost, perbaruiProyektil, perbaruiSinema, perbaruiKamera]) langkah(LANGKAH_DT);
    }
  }
  return { inti, maju };
}

const hidup = () => KOLAM_PARTIKEL.filter((butir) => butir.hidup);
/**
 * The words now on screen; particles without a text drop out, as flatMap flattens their empty list
 * away.
 */
const kata = () => hidup().flatMap(({ teks }) => teks || []);
const dari = (...nama: string[]) => Object.fromEntries(nama.map((satu) => [satu, { n: 1 }]));

it('keeps the avatars of the 300 latest senders, whatever they are called', () => {
  const { inti } = rakit();
  const kirim = (by: string) => {
    inti.terimaGift({ kind: 'naik4', by, av: `https://foto/${by}` });
  };
  expect(S.fotoNama.get('constructor')).toBeUndefined();
  // These names would go wrong as keys of a plain object: `constructor` is found there before
  // anyone sends, `__proto__` does not become an ordinary entry, and `7` is listed before the
  // others.
  for (const nama of ['Sari', 'constructor', '__proto__', 'Budi', '7', 'Sari']) kirim(nama);
  for (let i = 0; i < 297; i++) kirim(`penonton ${i}`);
  // Five different names and 297 viewers make 302, so the two oldest go: `constructor` and
  // `__proto__`. Sari was first but sent again, which moved her behind `7` and saved her.
  expect(S.fotoNama.size).toBe(300);
  expect([...S.fotoNama.keys()].slice(0, 3)).toEqual(['Budi', '7', 'Sari']);
});

it.each([
  ['naik2', 3],
  ['naik4', 5],
])('of five senders of %s at once %i get a request of their own; the others are counted on a card', (kind, sendiri) => {
  const { inti } = rakit({ sinematik: 'singkat' });
  // In a lane that is busy for long, gifts show when they come.
  inti.terimaGift({ kind, n: 20, by: 'Lama' });
  const terbuka: string[] = [];
  inti.on('gift', ({ vis = [] }) => terbuka.push(...vis.map(({ nama }) => nama)));
  const semua = ['Ani', 'Budi', 'Cici', 'Dodi', 'Eka'];
  inti.terimaGift({ kind, n: 5, per: dari(...semua) });
  expect(terbuka).toEqual(semua.slice(0, sendiri));
  const disebut = [...S.splash, ...S.splashAntre.naik].flatMap(({ per }) => [...per.keys()]);
  expect(disebut).toEqual(expect.arrayContaining(['Dodi', 'Eka']));
});

it('lands a thrown prop on the host as its push hits', () => {
  const { inti, maju } = rakit();
  inti.terimaGift({ kind: 'turun2', by: 'Sari' });
  maju(0.5);
  // The prop is kept by reference, since it leaves S.proyektil on landing and its last place is
  // measured afterwards.
  const [prop] = S.proyektil;
  expect(kata()).toEqual([]);
  maju(0.07);
  expect([S.proyektil, kata(), S.angka.length]).toEqual([[], ['DUAR!'], 1]);
  const { x, y } = titikBadanLayar();
  expect(Math.hypot(prop.x - x, prop.y - y)).toBeLessThan(15);
});

it('throws each prop from its card, also when the card had to wait for the next step', () => {
  const { inti, maju } = rakit();
  S.splashFrame = 0;
  for (const kind of ['naik1', 'naik2', 'naik3']) inti.terimaGift({ kind, by: kind });
  maju(LANGKAH_DT);
  // Stands for the start of another frame: with the count back at 0, a card that had to wait can
  // open when its event runs.
  S.splashFrame = 0;
  jalankanAcaraVisual();
  expect(S.splash).toHaveLength(3);
  maju(0.4);
  expect(S.proyektil).toHaveLength(3);
  // Without a card a prop comes from the edge of the screen.
  expect(S.proyektil.map(({ x0 }) => x0)).not.toContain(-40);
});

it('cheers a change of the lead, but not the first lead and not twice in a moment', () => {
  rakit();
  S.adu.on = true;
  // biome-ignore format: the time, and the two rates
  for (const [now, naik, turun] of [[10, 5, 1], [12, 5, 1], [13, 1, 5], [13.5, 5, 1], [14.5, 1, 5]]) {
    Object.assign(S, { now, lajuNow: { naik, turun } });
    efekAdu();
  }
  // The lead at 10 is the first and says nothing, and 12 changes nothing. The turn at 13 is
  // cheered, the one at 13.5 comes too soon but is noted, and the one at 14.5 is 1.5 seconds after
  // the last word, so it is cheered again. Both cheers are thus for `turun`.
  expect(kata()).toEqual(['▼ HUP!', '▼ HUP!']);
});

it("says a hit's word beside the host, above the senders' cards when there are some, and not over anything else", () => {
  rakit();
  // Gives 1 for a word below the row of chips, -1 for one above it, and an empty list when no word
  // was shown. Particles and S.kataT are cleared first, so that an earlier call has no say in the
  // next.
  const tinggiKata = () => {
    hapusPartikel();
    S.kataT = {};
    kataSisi('turun', 'SLIP!', '#FFE27A', 50);
    return hidup().map(({ y }) => Math.sign(y - yBarisChip(0)));
  };
  const tanpaKartu = tinggiKata();
  // The cases build on each other: this card stays for the later ones, while barisKoin is taken
  // back before the banner comes, so each of the two is shown to hold back the word alone.
  S.chipPos.naik.Sari = { x: 90, y: 520 };
  const berkartu = tinggiKata();
  S.barisKoin = true;
  const berbilah = tinggiKata();
  S.barisKoin = false;
  S.banner = [{ teks: 'RONDE BARU', sub: '', w: '', t: 0, dur: 1.6, jenis: 'kecil' }];
  expect([tanpaKartu, berkartu, berbilah, tinggiKata()]).toEqual([[1], [-1], [], []]);
});

it("names a cutscene's further senders of its own team, then on cards; strikes once, and gives the camera back", () => {
  const { inti, maju } = rakit();
  inti.terimaGift({ kind: 'turun4', n: 2, per: dari('Sari', 'Budi') });
  expect(S.splash).toMatchObject([{ nama: 'Sari', lain: 1 }]);
  maju(5);
  S.splash = [];
  inti.terimaGift({ kind: 'turun4', n: 2, per: dari('Sari', 'Dewi') });
  inti.terimaGift({ kind: 'naik4', by: 'Agus' });
  expect(S.sinemaV.info).toMatchObject({ nama: 'Sari' });
  // Sari gave twice but stands here once, at her first place. Agus gave to the other team and is
  // in neither this list nor the queue of `turun`.
  expect([...S.sinemaV.info!.per.keys()]).toEqual(['Sari', 'Budi', 'Dewi']);
  expect(S.splashAntre.turun.map(({ nama }) => nama)).toEqual(['Budi', 'Sari', 'Dewi']);
  // Empties the pool so that the one ring counted below can only come from the strike of this
  // cutscene.
  hapusPartikel();
  maju(2.1);
  expect(hidup().filter(({ jenis }) => jenis === 'cincin')).toHaveLength(1);
  expect(S.zoom).toBeCloseTo(1.55);
  expect(titikBadanLayar().x).toBeCloseTo(360, 0);
  // At 3.1 seconds the cutscene has let go of everything it held: its sender, the camera, the bars
  // and the darkening.
  maju(1);
  expect(S.sinemaV).toMatchObject({ info: null, kamA: 0, bar: 0, gelap: 0 });
});

it('only bumps the zoom for a short cutscene', () => {
  const { inti, maju } = rakit({ sinematik: 'singkat' });
  inti.terimaGift({ kind: 'naik4' });
  maju(0.36);
  expect([S.zoom, S.sinemaV.info]).toEqual([expect.closeTo(1.07), null]);
});

it('leaves an empty screen after a reset', () => {
  const { inti, maju } = rakit();
  for (const kind of ['naik1', 'turun3']) inti.terimaGift({ kind });
  maju(0.5);
  inti.terimaGift({ kind: 'naik4' });
  maju(0.1);
  // Tells for each of the four collections whether it holds something. The check before the reset
  // matters as much as the one after: without it, effects that never appeared would pass as
  // cleared.
  const isi = () => [hidup(), S.proyektil, S.splash, S.angka].map(({ length }) => length > 0);
  expect(isi()).toEqual([true, true, true, true]);
  inti.resetPenuh();
  expect([isi(), S.sinemaV.info]).toEqual([[false, false, false, false], null]);
});
