/*
 * Imitates a browser in which an audio element or context works only if it was loaded or resumed
 * during a gesture. The fakes replace the globals before the two openers run, a single click opens
 * what they prepared, and all later sounds must get by with that.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { bukaBunyiSaatGestur, mainkanBunyiBawaan } from './bunyi';
import { bukaElemenSaatGestur, mainkanElemen } from './elemen';

afterEach(() => vi.unstubAllGlobals());

it('a browser that opens each sound only within a gesture lets the sounds of a live be heard long after it', async () => {
  const halaman = new EventTarget();
  vi.stubGlobal('addEventListener', halaman.addEventListener.bind(halaman));
  let gestur = false;
  class Pengeras extends EventTarget {
    terbuka = false;
    load() {
      // Once open it stays open: `mainkanElemen` loads the element again when a sound ends, long
      // after the gesture.
      this.terbuka ||= gestur;
    }
    pause() {}
    removeAttribute() {}
    async play() {
      if (!this.terbuka) throw new Error('NotAllowedError');
      setTimeout(() => this.dispatchEvent(new Event('ended')));
    }
  }
  const keluaran: { state: string }[] = [];
  class Konteks {
    state = 'suspended';
    terbuka = false;
    constructor() {
      keluaran.push(this);
    }
    async resume() {
      this.terbuka ||= gestur;
      if (this.terbuka) this.state = 'running';
    }
    async suspend() {
      this.state = 'suspended';
    }
  }
  vi.stubGlobal('Audio', Pengeras);
  vi.stubGlobal('AudioContext', Konteks);
  bukaBunyiSaatGestur();
  bukaElemenSaatGestur();
  gestur = true;
  halaman.dispatchEvent(new Event('click'));
  gestur = false;
  await vi.waitFor(() => expect(keluaran).toMatchObject([{ state: 'suspended' }]));

  // Silent, so that no tone has to be built.
  mainkanBunyiBawaan('b:pop', 0);
  expect(keluaran).toMatchObject([{ state: 'running' }]);
  // Nine sounds share four opened elements. Each round borrows three and must give them back,
  // because a newly made element was never opened and its `play` would throw.
  for (let i = 0; i < 3; i++) {
    await Promise.all([1, 2, 3].map((n) => mainkanElemen(`${n}.wav`, { gagal: 'tidak terdengar' })));
  }
});
