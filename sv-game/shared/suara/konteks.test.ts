/*
 * Checks how a window gets its audio context, with fake pages in place of the browser's globals:
 * by making one, by borrowing the opener's, or after one reload. Each fake page is an event
 * target, so the tests play the browser by dispatching page events and moving fake timers. The
 * module under test keeps its polling timer and its loan between calls, so the order of steps
 * within a test matters.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { buatKonteksAudio, muatUlangDemiSuara, SUARA_HILANG } from './konteks';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

/**
 * The count rises for subclasses too, so it shows whether a call has constructed a context at all,
 * even one that was closed at once.
 */
class Konteks extends EventTarget {
  static banyak = 0;
  constructor(readonly state = 'suspended') {
    super();
    Konteks.banyak++;
  }
  resume = vi.fn(async () => {});
  suspend = vi.fn(async () => {});
  close = vi.fn(async () => {});
}
const buatHalaman = (origin: string, state = 'suspended') =>
  Object.assign(new EventTarget(), {
    location: { origin },
    AudioContext: class extends Konteks {
      constructor() {
        super(state);
      }
    },
  });

// A loan needs all three: an opener of the same origin, a suspended context and no click so far.
// Each other row breaks one of them.
it.each([
  ['a window that our page has opened', 'https://kita.test', 'suspended', false, true],
  ['the same when it may sound by itself', 'https://kita.test', 'running', false, false],
  ['the same after a click', 'https://kita.test', 'suspended', true, false],
  ['a window that a stranger has opened', 'https://asing.test', 'suspended', false, false],
  ['a window of its own', '', 'suspended', false, false],
])('%s (%s, %s), clicked: %s, borrows the sound of the page that opened it: %s', (_, asal, state, diklik, pinjam) => {
  vi.useFakeTimers();
  const milik = new Konteks();
  let dipinjamkan: Konteks | null = null;
  // The stranger's page offers a loan as well, so only the check of its origin can keep the window
  // from taking it.
  const opener = asal ? Object.assign(buatHalaman(asal), { svPinjamSuara: () => dipinjamkan }) : null;
  const halaman = Object.assign(buatHalaman('https://kita.test', state), { opener });
  vi.stubGlobal('window', halaman);
  vi.stubGlobal('location', halaman.location);
  vi.stubGlobal('AudioContext', halaman.AudioContext);
  vi.stubGlobal('navigator', { userActivation: { hasBeenActive: diklik } });
  const hilang = vi.fn();
  // Only the bare global call is caught here, which carries the loss of sound. The forwarded click
  // goes through `window.dispatchEvent` and still reaches the listener below.
  vi.stubGlobal('dispatchEvent', ({ type }: Event) => hilang(type));
  let ctx = buatKonteksAudio();
  // Nobody has clicked that page yet: the game tries again, as after a click, when somebody has.
  halaman.addEventListener('click', () => (ctx = buatKonteksAudio()));
  expect(ctx === null).toBe(pinjam);
  // A game without sound asks in every frame.
  const { banyak } = Konteks;
  // While the timer is asking, a call must return null before it constructs anything, so the count
  // stays as it was.
  for (let i = 0; i < 100 && !ctx; i++) ctx = buatKonteksAudio();
  expect(Konteks.banyak).toBe(banyak);
  // The polls at 500 and 1000 ms find nothing lent. The one at 1500 ms takes the loan, stops the
  // timer and sends the click that makes the listener fetch it.
  vi.advanceTimersByTime(1000);
  dipinjamkan = milik;
  vi.advanceTimersByTime(1000);
  expect(ctx === (milik as unknown)).toBe(pinjam);
  expect(milik.resume).toHaveBeenCalledTimes(pinjam ? 1 : 0);
  opener?.dispatchEvent(new Event('pagehide'));
  // The opener's leaving is reported once; a window with a context of its own has no listener
  // there and hears nothing.
  expect(hilang.mock.calls).toEqual(pinjam ? [[SUARA_HILANG]] : []);
  // The other page would go on sounding.
  halaman.dispatchEvent(new Event('pagehide'));
  expect(milik.close).toHaveBeenCalledTimes(pinjam ? 1 : 0);
  // Brought back by the browser's "back", the window needs another.
  halaman.dispatchEvent(new Event('pageshow'));
  expect(hilang).toHaveBeenCalledTimes(pinjam ? 2 : 0);
});

it.each([
  ['that the browser keeps silent loads itself anew, once', 'suspended', [true, false]],
  ['that may sound begins at once', 'running', [false, false]],
])('a window of ours %s', (_, state, hasil) => {
  const reload = vi.fn();
  const simpanan = new Map<string, string>();
  const halaman = buatHalaman('https://kita.test', state);
  vi.stubGlobal('window', { opener: buatHalaman('https://kita.test') });
  vi.stubGlobal('location', { origin: 'https://kita.test', reload });
  vi.stubGlobal('AudioContext', halaman.AudioContext);
  vi.stubGlobal('navigator', { userActivation: { hasBeenActive: false } });
  vi.stubGlobal('sessionStorage', {
    getItem: (kunci: string) => simpanan.get(kunci) ?? null,
    setItem: (kunci: string, isi: string) => simpanan.set(kunci, isi),
    removeItem: (kunci: string) => simpanan.delete(kunci),
  });
  // The first call leaves a mark in the storage and reloads; the second stands for the page after
  // that reload, finds the mark, removes it and returns false.
  expect([muatUlangDemiSuara(), muatUlangDemiSuara()]).toEqual(hasil);
  expect(reload).toHaveBeenCalledTimes(hasil[0] ? 1 : 0);
});

it.each([
  ['sounds again', 'running', 1],
  ['stays muted', 'suspended', 0],
])('%s after its output has failed, though nobody clicks the window', (_, state, kali) => {
  vi.useFakeTimers();
  const halaman = Object.assign(buatHalaman('https://kita.test', 'running'), { opener: null });
  vi.stubGlobal('window', halaman);
  vi.stubGlobal('AudioContext', halaman.AudioContext);
  // The context is made as running, so it is the window's own, and only then gets the state that
  // the error handler will read.
  const ctx = Object.assign(buatKonteksAudio() ?? {}, { state }) as AudioContext;
  ctx.dispatchEvent(new Event('error'));
  expect(ctx.resume).not.toHaveBeenCalled();
  // The handler waits 1000 ms before it resumes, so 2000 ms leaves no doubt about the muted case,
  // in which no timer is set.
  vi.advanceTimersByTime(2000);
  expect(ctx.resume).toHaveBeenCalledTimes(kali);
});
