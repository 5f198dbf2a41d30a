/*
 * Checks at which volumes the browser voice speaks after two taps and one text, with page events
 * and speech replaced by stubs.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { buatBicaraPeramban } from './bicara-peramban';

afterEach(() => vi.unstubAllGlobals());

// The mere presence of `standalone` marks an iPhone, even when false. The 0 is the unheard
// utterance, sent once despite two clicks.
it.each([
  ['an iPhone speaks once, unheard, within the first tap', { standalone: false }, [0, 1]],
  ['another browser says only what is read aloud', {}, [1]],
])('%s', (_, navigator, keras) => {
  const halaman = new EventTarget();
  vi.stubGlobal('addEventListener', halaman.addEventListener.bind(halaman));
  vi.stubGlobal('SpeechSynthesisUtterance', class {});
  const speak = vi.fn();
  const bicara = buatBicaraPeramban({ speechSynthesis: { speak }, navigator } as never);
  for (let i = 0; i < 2; i++) halaman.dispatchEvent(new Event('click'));
  bicara.bacakan({ teks: 'Halo' });
  expect(speak.mock.calls.map(([{ volume }]) => volume)).toEqual(keras);
});
