/*
 * Plays gifts through the game state and checks which frames the cinematics draw and where the
 * camera ends up. `panggung` joins state, slope, camera and giants, with spies for the dust and
 * the sparkles. Its `setelah` moves the clock on, then aims, draws the giants and draws the
 * overlay, in the order that a real frame needs. Times add up from call to call, so each
 * expectation depends on the ones before it.
 */
import { expect, it, vi } from 'vitest';
import type { Ctx } from '../../runtime/kanvas/jalur';
import type { KindPentoldaki } from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';
import { siapkan } from '../inti/bantu-uji';
import { buatKameraPentoldaki } from '../kamera';
import { buatLerengPentoldaki } from '../lereng';
import { buatRaksasaPentoldaki } from './raksasa';

// Every frame counts as loaded, with its id for a picture.
vi.mock('../seni/pemuat', async () => {
  // The atlas is imported inside the factory because vitest lifts `vi.mock` above the file's
  // imports. The real frame sizes and pivots matter, as the drawing code divides by them.
  const { ATLAS_PENTOLDAKI } = await import('../seni/atlas');
  return {
    adaSpritePentoldaki: () => true,
    ambilSpritePentoldaki: (id: string) => ({ ...ATLAS_PENTOLDAKI[id], bmp: id }),
  };
});

function panggung(pos: number, w = 390, h = 844) {
  const uji = siapkan();
  const dunia = buatLerengPentoldaki();
  const kamera = buatKameraPentoldaki(dunia);
  const efek = { debu: vi.fn(), kilauan: vi.fn() };
  const raksasa = buatRaksasaPentoldaki({ dunia, efek, kamera });
  kamera.ukur(w, h);
  uji.inti.setel({ pos });

  function hadiah(tim: Tim, kind: KindPentoldaki) {
    uji.inti.besar({ tim, kind, koin: 500, by: tim });
    uji.kirim(kind, 1, tim);
  }

  /** The frames that are drawn after so many seconds more. */
  function setelah(detik: number): string[] {
    const tampil: string[] = [];
    const kanvas = {
      // The picture is the sprite's id, so 'raja-raksasa.raja-raksasa-dorong' is noted as
      // 'raja-raksasa-dorong'.
      drawImage: (id: string) => tampil.push(id.split('.')[1]),
      createRadialGradient: () => ({ addColorStop() {} }),
    };
    // Any canvas member that isn't in `kanvas` reads as a function that does nothing, so drawing
    // code can call whatever it likes.
    const ctx = new Proxy({} as Ctx, { get: (_, nama) => Reflect.get(kanvas, nama) ?? (() => {}) });
    uji.jalan(detik);
    raksasa.bidik(uji.S);
    raksasa.gambar(ctx, uji.S);
    raksasa.gambarLayar(ctx, uji.S);
    // A Set keeps the order of first insertion, so the expected lists also check what is drawn
    // beneath what.
    return [...new Set(tampil)];
  }

  return { ...uji, kamera, efek, hadiah, setelah };
}

it('drops the meatball once in each cinematic', () => {
  const { hadiah, setelah, efek, inti } = panggung(100);
  // The second round reuses the same objects, so it fails if anything from the first cinematic is
  // left over. The spy is never reset, which is why the count expected is `ke`.
  for (const ke of [1, 2]) {
    inti.setel({ pos: 100 });
    hadiah('maju', 'baksoRaksasa');
    expect(setelah(1)).toEqual([]);
    expect(setelah(1)).toEqual(['bakso-raksasa']);
    expect(setelah(0.6)).toEqual(['retak-jalan', 'bakso-raksasa', 'cipratan-kuah-1']);
    expect(setelah(1.2)).toEqual(['retak-jalan', 'bakso-raksasa', 'mang-takjub']);
    expect(setelah(1.2)).toEqual(['retak-jalan', 'bakso-raksasa', 'raja-kaget']);
    expect(efek.kilauan).toHaveBeenCalledTimes(ke);
    expect(setelah(14)).toEqual([]);
  }
});

it('keeps both giants of a duel out of its opening', () => {
  const { hadiah, setelah, efek, kamera, S } = panggung(150);
  hadiah('mundur', 'rajaRaksasa');
  setelah(0.3);
  // The second gift arrives 0.3 seconds into the king's cinematic and turns it into a duel.
  hadiah('maju', 'baksoRaksasa');
  expect(setelah(0.5)).toEqual([]);
  expect(efek.debu).not.toHaveBeenCalled();
  const raksasa = ['retak-jalan', 'bakso-raksasa', 'raja-raksasa-dorong'];
  expect(setelah(4)).toEqual([...raksasa, 'mang-tekad', 'raja-sombong']);
  expect(setelah(1.5)).toEqual(raksasa);
  expect(kamera.sin?.x).toBeCloseTo(S.pos - 1.2);
});

// On a portrait screen the layout factor is 1, so the zooms are the plain ones. The first two rows
// end at the ends of the course, such as -5.9 + 0.5 = -5.4; the others stay near the cart.
it.each([
  ['maju', 'turbo', 250, 298.8, 1.1, []],
  ['mundur', 'rebahan', 50, -5.4, 0.9, []],
  ['maju', 'turbo', 170, 169, 1, ['mang-girang']],
  ['mundur', 'rebahan', 170, 167.85, 1.2, ['mang-takjub']],
] as const)('ends a lesser gift of %s (%s) at %i m looking at %f', (tim, kind, pos, x, zoom, wajah) => {
  const { hadiah, setelah, kamera } = panggung(pos);
  hadiah(tim, kind);
  expect(setelah(5)).toEqual(wajah);
  // Zero digits accept anything less than half a metre off.
  expect(kamera.sin?.x).toBeCloseTo(x, 0);
  expect(kamera.sin?.z).toBeCloseTo(zoom);
});
