/*
 * Pins down how stored boat-race documents of any shape become valid settings. Each goes through
 * the real cleaner, which renames old kinds, migrates the first format, fills defaults and clamps.
 * The last case checks the metre texts and the guide built from the defaults.
 */
import { describe, expect, it } from 'vitest';
import {
  aturanEventPacu,
  bersihkanAturanPacu,
  bersihkanSetelanPacu,
  ketAksiPacu,
  panduanPacu,
  setelanBawaanPacu,
} from '.';

const kindDari = (dokumen: unknown) => bersihkanSetelanPacu(dokumen).events.map((e) => e.aksi.kind);

describe('the settings of the boat race', () => {
  it('makes the default document of anything', () => {
    const bawaan = setelanBawaanPacu();
    for (const masuk of [null, 'x', {}, bawaan]) expect(bersihkanSetelanPacu(masuk)).toEqual(bawaan);
    expect(aturanEventPacu.giftUtama(bawaan, 'mundur').gift).toBe('TikTok');
    expect(bawaan).toMatchObject({ join: { kataMaju: 'kawan' }, aturan: { suara: { musik: 2 } } });
  });

  // The first two rows count as old because they hold an events array under a format other than 2.
  // The third has no such array, so its 1000 m and its guide stay as stored.
  it.each([
    [{ format: 1, events: [] }, 1000, 2000, false],
    [{ format: 1, events: [] }, 1500, 1500, false],
    [{ format: 1 }, 1000, 1000, true],
  ])('moves %j with a course of %i m to the present format', (kepala, panjang, jadi, panduan) => {
    const dokumen = { ...kepala, aturan: { panjang }, overlay: { panduan: true } };
    expect(bersihkanSetelanPacu(dokumen)).toMatchObject({ aturan: { panjang: jadi }, overlay: { panduan } });
    expect(kindDari(dokumen)).toEqual(['sorak', 'sorakLawan']);
  });

  it('renames old kinds and refuses those that no rule may run', () => {
    const events = ['naga', 'likeKawan', 'constructor'].map((kind) => ({ aksi: { kind } }));
    expect(kindDari({ format: 2, events })).toEqual(['bono', 'sorakLawan', 'sorakLawan']);
    const { join } = bersihkanSetelanPacu({ join: { tanggaAksi: { maju: ['pesut', 'semangat'] } } });
    // Both old names are translated in place; the list names no third kind, so the default of tier
    // 3 fills it.
    expect(join.tanggaAksi.maju.slice(0, 3)).toEqual(['gajah', 'sorak', 'meriam']);
  });

  it('clamps and rounds the rules', () => {
    // The 0 is no boolean, so `aduKuat` keeps its default. A sound record, even a partial one,
    // bypasses the fallback that sets `musik` to 2.
    const masuk = { laju: 7.456, panjang: 150, bpm: 95.6, kesulitan: 'x', aduKuat: 0, suara: { utama: 3 } };
    const jadi = {
      laju: 7.46,
      panjang: 200,
      bpm: 96,
      kesulitan: 'sedang',
      aduKuat: true,
      suara: { utama: 3, musik: 1 },
    };
    expect(bersihkanAturanPacu(masuk)).toMatchObject(jadi);
  });

  it('tells the metres in the guide', () => {
    expect([ketAksiPacu('bono', 5), ketAksiPacu('likeLawan', 3), ketAksiPacu('x')]).toEqual([
      'Kawan +1.500 m',
      'Lawan +0,3 m',
      '',
    ]);
    expect(panduanPacu(null, (_, gift) => `${gift}.png`)[1]).toMatchObject({ ket: 'Lawan +3 m', img: 'TikTok.png' });
  });
});
