/*
 * Plays gifts and duels through the card logic in small time steps and compares the drawn texts,
 * the reported state and the calls for shakes and flashes. Each test builds its own cards, but the
 * render state, the scene and the switch for the box are shared. So the clock runs on from test to
 * test, a changed overlay has to be put back, and the test that takes the box away must stay last.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { bersihkanOverlayTanjakan } from '../../../shared/tanjakan/setelan-overlay';
import { ADEGAN_25, buatKartuSplash, daftarkanAsetPoles, RENDER_25 } from '..';
import { buatKanvasUji, pasangSeniUji } from '../bantu-uji';

/**
 * Once true, the element claims to have whatever class is asked for, and the cards find no box.
 */
let mati = false;
const elemen = (top: number, height: number) => ({
  getBoundingClientRect: () => ({ left: 0, top, width: 360, height }),
  classList: { contains: () => mati },
  style: { getPropertyValue: () => '' },
});

beforeAll(async () => {
  daftarkanAsetPoles();
  Object.assign(RENDER_25, { kanvas: elemen(0, 640) });
  await pasangSeniUji({ 'splash.maju4': {}, 'splash.maju5': {}, 'splash.mundur4': {} }, () => elemen(300, 166));
});
afterAll(() => vi.unstubAllGlobals());

function buat() {
  const [guncang, kilat] = [vi.fn(), vi.fn()];
  // A scale of 10 shows ten times the metres that a test passes in.
  const kartu = buatKartuSplash({ G: { skala: () => 10 }, guncang, kilat });
  /** Plays so long, and gives the texts of the last frame. */
  function lewat(detik: number) {
    let kanvas = buatKanvasUji();
    for (let i = 0; i < Math.round(detik * 20); i++) {
      kanvas = buatKanvasUji();
      // The cards do not move this clock themselves, and the motion in the pictures depends on it.
      RENDER_25.waktu += 0.05;
      kartu.perbarui(0.05);
      kartu.gambar(kanvas.ctx);
      expect(kanvas.bersih()).toBe(true);
    }
    return kanvas.teks();
  }
  return { ...kartu, guncang, kilat, lewat, jenis: () => kartu.keadaan().tampil.map(({ kind }) => kind) };
}

it('takes gifts of one kind into one card, with world metres, and shakes once', () => {
  const { besar, lewat, guncang, aktif, belumDibaca } = buat();
  for (const nama of ['Ani', 'Budi', 'Ani']) {
    expect(besar('soundHajatan', 1, [nama], 'musuh', '', 150)).toBe(true);
    lewat(0.3);
  }
  // Three gifts of 150 make 450, times the scale 4.500. Two are Ani's, and Budi is the one other.
  expect(lewat(0.05)).toEqual(['DUM DUM!', 'SOUND HOREG!', 'Ani ×2 +1', '−4.500 m']);
  // The card began with 2.5 s; the gifts at 0.3 s and 0.6 s moved its end to 2.8 and then 3.1. It
  // still stands at 3.05 and is gone at 3.15.
  lewat(2.1);
  expect([aktif(), guncang.mock.calls]).toEqual([true, [[0.28]]]);
  // On a new page he is named whom this card only counts.
  expect(belumDibaca()).toMatchObject([{ by: 'Budi', n: 1, sisi: 'mundur', meter: 150 }]);
  lewat(0.1);
  expect(aktif()).toBe(false);
});

it('names who gives more than all before him, on the card and while it waits', () => {
  const { besar, lewat } = buat();
  besar('roket', 1, 'Budi', '', '', 100);
  for (const kind of ['roket', 'jetKawan']) {
    besar(kind, 1, 'Ani', '', '', 100);
    besar(kind, 1, 'Sultan', '', '', 45_000);
    besar(kind, 1, 'Ani', '', '', 100);
  }
  // 100 + 100 + 45,000 + 100 make 45,300, times 10. Budi and Ani are the two others.
  expect(lewat(0.5)).toEqual(expect.arrayContaining(['Sultan +2', '+453.000 m']));
  expect(lewat(3)).toContain('Sultan +1');
});

it('lets another kind wait, and begin while the card before it leaves', () => {
  const { besar, lewat, jenis, kilat } = buat();
  besar('roket', 1, 'Ani');
  besar('jetKawan', 1, 'Budi', '', '', Number.NaN);
  besar('jetKawan', 2, 'Cici');
  // The waiting gift has cut the first card to 2.4 s. At 2 s it still holds the side; at 2.1 s it
  // is leaving, so both are listed.
  lewat(2);
  expect(jenis()).toEqual(['roket']);
  lewat(0.1);
  expect(jenis()).toEqual(['roket', 'jetKawan']);
  expect(lewat(0.5)).toEqual(expect.arrayContaining(['Budi +1', expect.stringMatching(/^\+[1-9][\d.]+ m$/)]));
  expect(kilat).toHaveBeenCalledOnce();
});

it('does not let a stream of one kind keep the queue waiting', () => {
  const { besar, lewat, jenis } = buat();
  besar('roket');
  besar('jetKawan');
  // Three seconds of gifts that each prolong the card, just past the 2.8 s a queue puts up with.
  for (let i = 0; i < 10; i++) {
    lewat(0.3);
    besar('roket');
  }
  expect(jenis()).toContain('jetKawan');
});

it('shows a waiting card once, whenever its sender gives again', () => {
  // Tries every frame from 2.5 s to 3.15 s, around the moment when the queue moves on. A second
  // card would show as a second id.
  for (let lagi = 50; lagi < 64; lagi++) {
    const { besar, lewat, keadaan } = buat();
    const kartu = new Set<number>();
    besar('roket', 1, 'Ani');
    besar('jetKawan', 1, 'Budi');
    for (let i = 0; i < 120; i++) {
      if (i % 6 === 0) besar('roket', 1, 'Ani');
      if (i === lagi) besar('jetKawan', 1, 'Budi');
      lewat(0.05);
      for (const { id, kind } of keadaan().tampil) if (kind === 'jetKawan') kartu.add(id);
    }
    expect([lagi, kartu.size]).toEqual([lagi, 1]);
  }
});

it('puts a duel’s cards in the place of those that show', () => {
  const { besar, aduVS, lewat } = buat();
  besar('roket', 1, 'Lama');
  lewat(0.5);
  const kartu = [
    { tim: 'maju', kind: 'jetKawan', n: 4, by: 'Ani' },
    { tim: 'mundur', kind: 'sapi', n: 1, by: 'Budi' },
  ];
  expect(aduVS({ kartu })).toBe(true);
  // A duel's plate has neither metres nor a count, so Ani's 4 does not appear, and the old card
  // has left.
  expect(lewat(0.5)).toEqual(['TIM MAJU', 'Ani', 'TIM MUNDUR', 'Budi', 'VS', 'ADU KUAT!']);
});

it('keeps picture and name plate on the canvas when the element is moved down', () => {
  const { besar, perbarui, gambar } = buat();
  const { ctx, isiDari } = buatKanvasUji();
  ADEGAN_25.ovl = bersihkanOverlayTanjakan({ baru: { kartu: { y: 0.3, atur: true } } });
  besar('roket');
  perbarui(1);
  gambar(ctx);
  const [, y, , h] = isiDari('roundRect')[0] as number[];
  // The plate keeps 4 pixels clear of the lower edge at 1280, counted after the shift.
  expect(y + h + 0.3 * 1280).toBeCloseTo(1276);
  const [, , atas, , tinggi] = isiDari('drawImage')[0] as number[];
  expect(atas + tinggi + 0.3 * 1280).toBeCloseTo(1280);
  ADEGAN_25.ovl = null;
});

it('leaves a gift to the HUD when it has no picture, none that is loaded, or no box', () => {
  const { besar, lewat } = buat();
  // 'constructor' is a name that plain objects inherit; it must not pass for a known kind.
  expect([besar('sapi'), besar('jet'), besar('constructor'), besar('roket')]).toEqual([false, false, false, true]);
  mati = true;
  expect([lewat(0.3), besar('roket')]).toEqual([[], false]);
});
