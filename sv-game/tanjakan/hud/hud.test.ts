/*
 * Checks the HUD's helpers without a running game: markup and text builders are compared by the
 * strings they return, layout helpers by plain boxes. Boxes in the layout editor are shares of the
 * screen, those of the name labels are pixels. The skin tests go through shared state:
 * pasangGayaHud picks the skin that the painters then read, so it has to run before them and be
 * reset afterwards. Painting is judged by the calls recorded on a Proxy, not by pixels.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { pasangGayaHud } from '../../shared/tanjakan/tabel';
import type { KeadaanAdu, KeadaanMomen } from '../tipe';
import { ajakanAdu } from './adu';
import { ikonAksi3d, ikonAksi25, ikonBesar25, pisahSatuanM, potongNama, urlGambarAman, ZONA_AMAN_LIVE } from './ikon';
import { sebutPengirim } from './kartu-aksi';
import { ambilGayaTeks, gambarPanelGaya } from './kulit';
import { lampuStart } from './lampu-start';
import { tempelkan } from './magnet';
import { buatGaugeLaju } from './pengukur';
import { susunUlang } from './rapikan';
import { buatTempatLabel } from './tempat-label';

describe('speed gauge', () => {
  it('labels its scale for the top speed it is built for', () => {
    // Takes only text elements whose whole content is digits, so a unit or other wording in the
    // gauge doesn't count as a scale label.
    const label = (markup: string) => [...markup.matchAll(/<text[^>]*>(\d+)</g)].map((cocok) => Number(cocok[1]));
    expect(label(buatGaugeLaju('led', 400))).toEqual([80, 160, 240, 320]);
    expect(label(buatGaugeLaju('hitam'))).toHaveLength(11);
    // 'constructor' is a property that plain objects inherit: a design lookup that didn't stick to
    // own keys would find a function there instead of giving ''.
    expect(['bawaan', 'constructor', ''].map((desain) => buatGaugeLaju(desain))).toEqual(['', '', '']);
  });

  it('lights the start lamps', () => {
    // The count runs down while lamps add up: 3 lights one, 2 two, 1 all three, and 0 keeps the
    // three on and brings 'hijau'. With no lamp on, match gives null and the entry would be
    // undefined, not 0.
    const nyala = [3, 2, 1, 0].map((n) => lampuStart(n).match(/class="on"/g)?.length);
    expect(nyala).toEqual([1, 2, 3, 3]);
    expect(lampuStart(0)).toContain('hijau');
  });
});

describe('pictures and texts', () => {
  it.each([
    ['ojol', 'tanjakan25/poles/ikon/maju-1.webp', 'tanjakan25/poles/ikon/maju-1.webp'],
    ['likeMundur', 'aksi/like.webp', 'tanjakan25/ikon/like.webp'],
    ['nitro', 'aksi/nitro.webp', 'tanjakan25/ikon/sapi.webp'],
    ['constructor', 'aksi/sapi.webp', 'tanjakan25/ikon/sapi.webp'],
  ])('finds the picture of %s', (kind, tiga, duaLima) => {
    // Unknown kinds end at the sapi picture, and 'constructor' proves that inherited keys count as
    // unknown. Nitro differs between the looks: it is a known action in 3D, but has no icon of its
    // own in the 2.5D set.
    expect([ikonAksi3d(kind), ikonAksi25(kind)]).toEqual([tiga, duaLima]);
  });

  it('has a large picture for tiered vehicles only', () => {
    // The large picture's name is cut from the path of the small icon, so the two folders have to
    // use the same file names.
    expect(ikonBesar25('banjirRob')).toEqual({ src: 'tanjakan25/poles/ikon-besar/mundur-99.webp', cermin: false });
    expect(ikonBesar25('jet')).toBeNull();
  });

  it('lets only safe addresses and escaped texts through', () => {
    const alamat = ['https://a/b', './a', '/a', 'aksi/a.webp', 'javascript:alert(1)', 'data:image/png;base64,x', 7];
    expect(alamat.map(urlGambarAman)).toEqual(['https://a/b', './a', '/a', 'aksi/a.webp', '', '', '']);
    // The unit keeps the space before it inside the small element. The number part is escaped on
    // its own, so '<b>m' can't open a tag, and a text without a final m passes whole.
    expect(['1.200 m', '<b>m', 'WIN'].map(pisahSatuanM)).toEqual([
      '1.200<small> m</small>',
      '&lt;b&gt;<small>m</small>',
      'WIN',
    ]);
    // Length counts UTF-16 units: the flower takes two, so 'Ani🌸' is 5 long, over 4, and is cut to
    // 3 units plus the ellipsis. 'Ani' at a limit of 3 just fits and stays whole.
    expect([potongNama('Ani🌸', 4), potongNama('Ani', 3), potongNama(undefined, 4)]).toEqual(['Ani…', 'Ani', '']);
  });
});

it.each([
  ['the latest of equals', { Ani: 1, Budi: 1 }, 'Budi'],
  ['who has given most of it', { Ani: 30, Budi: 1 }, 'Ani'],
  ['who has a name', { '': 5, Ani: 1 }, 'Ani'],
])('names on a shared card %s', (_, pengirim, by) => {
  const kartu = { by: '', per: new Map<string, number>() };
  // Entries come in the order they are written, which makes Budi the later giver. Amounts add up
  // per name, a tie goes to the newcomer, and a gift without a name never takes the card, even
  // with 5 against 1.
  for (const [nama, n] of Object.entries(pengirim)) sebutPengirim(kartu, { by: nama, n });
  expect(kartu.by).toBe(by);
});

it('calls out how the duel stands', () => {
  // Starts from an even duel and changes one thing per case. A clear lead on either side (0.63 or
  // 0.37) outranks the gift count, the count is named at 4 but not at 12, level 5 outranks a lead,
  // and a running moment outranks level 5.
  const adu = (isi: Partial<KeadaanAdu>) => ajakanAdu({ fm: 0.5, lv: 2, butuh: 4, ...isi } as KeadaanAdu, null);
  expect(adu({ fm: 0.63 })).toBe('Tim mundur, kejar!');
  expect(adu({ fm: 0.37 })).toBe('Tim maju, kejar!');
  expect(adu({})).toBe('4 gift lagi ke Lv 3!');
  expect(adu({ butuh: 12 })).toBe('Menuju Lv 3');
  expect(adu({ lv: 5, fm: 0.9 })).toBe('PUNCAK! Tahan terus!');
  expect(ajakanAdu({ lv: 5 } as KeadaanAdu, { fase: 'duel', sisa: 7 } as KeadaanMomen)).toBe('7 detik lagi');
});

describe('layout editor', () => {
  it('snaps the nearest of start, middle and end to a line', () => {
    // The middle lies at 0.395 + 0.1 = 0.495, 5 px from the centre line on a 1000 px screen, so x
    // moves by 0.005 to 0.4. Vertically no line is near: y stays and garisY is null.
    const kotak = { x: 0.395, y: 0.3, w: 0.2, h: 0.1 };
    expect(tempelkan(kotak, [], 1000, 1000)).toMatchObject({ x: 0.4, garisX: 0.5, y: 0.3, garisY: null });
    // Its top edge at 0.304 is 4 px from the box's top at 0.3, so a neighbour's edge serves as a
    // line just as the screen's centre does.
    const tetangga = { x: 0.1, y: 0.304, w: 0.2, h: 0.2 };
    expect(tempelkan(kotak, [tetangga], 1000, 1000)).toMatchObject({ y: 0.304, garisY: 0.304 });
  });

  it('moves covered widgets to the nearest free place', () => {
    // The comment zone covers the left 75% from 76% down. Only laju lies in it: ronde ends at
    // 0.73, above it, and win starts at 0.8, to its right.
    const kotak = new Map([
      ['laju', { x: 0.1, y: 0.8, w: 0.2, h: 0.1 }],
      ['ronde', { x: 0.1, y: 0.63, w: 0.2, h: 0.1 }],
      ['win', { x: 0.8, y: 0.5, w: 0.1, h: 0.1 }],
    ]);
    const pindah = susunUlang(kotak, ZONA_AMAN_LIVE.tegak);
    expect([...pindah.keys()]).toEqual(['laju']);
    const { x, y } = pindah.get('laju')!;
    // Above the zone a box 0.1 high can start at 0.66 at most. Ronde already fills x 0.1 to 0.3
    // there, so the nearest free place is right beside it.
    expect(y).toBeLessThan(0.67);
    expect(x).toBeCloseTo(0.3, 1);
    // A box as large as the screen fits nowhere free. It is then missing from the result, which
    // means it stays where it is.
    expect(susunUlang(new Map([['tim', { x: 0, y: 0, w: 1, h: 1 }]]), ZONA_AMAN_LIVE.tegak).size).toBe(0);
  });
});

describe('names over the pushers', () => {
  /** Where names of 50 x 16 px get their places on a phone, between two gift lists and around the car. */
  function tempatkan(ingin: readonly (readonly [number, number])[]) {
    // The order matters: mulai sets the screen and the lists, halangi adds the car, and tata then
    // places labels around both. Here x is a label's centre and y its bottom edge.
    const tempat = buatTempatLabel();
    const daftar = [0, 276].map((x) => ({ x, y: 260, w: 114, h: 360 }));
    tempat.mulai(390, 844, [], daftar);
    tempat.halangi(175, 530, 40, 30);
    const label = ingin.map(([x, y]) => ({ w: 50, h: 16, x, y, laluX: x, muat: true, giliran: 0 }));
    // tata gets a copy of the array but the same objects: the places it writes show up in label,
    // whose order still matches the input.
    tempat.tata([...label]);
    // A label that found no room gives false instead of a place, so a dropped name can't pass for
    // a placed one.
    return label.map(({ x, y, muat }) => muat && [x, y]);
  }

  it.each([
    [
      'stand over their vehicles',
      [
        [144, 525],
        [246, 528],
      ],
      [
        [144, 525],
        [246, 528],
      ],
    ],
    [
      'rise over each other, in a stack',
      [
        [144, 525],
        [150, 530],
      ],
      [
        [144, 525],
        [150, 505],
      ],
    ],
    ['leave the car free', [[195, 545]], [[195, 526]]],
    [
      'stand at the edge of the middle for vehicles behind a list',
      [
        [80, 525],
        [320, 525],
      ],
      [
        [143, 525],
        [247, 525],
      ],
    ],
    [
      'fill the sky before one is left out',
      Array(9).fill([195, 560]),
      [526, 506, 486, 466, 446, 426, 406, 386, 366].map((y) => [195, y]),
    ],
  ] as const)('%s', (_, ingin, letak) => {
    // Labels keep 4 px apart: a second one over 525 goes to 525 - 16 - 4 = 505, and one over the
    // car, whose top is 530, to 526. Beside the left list, which ends at 114, the centre can't be
    // below 114 + 4 + 25 = 143.
    expect(tempatkan(ingin)).toEqual(letak);
  });
});

describe('skins on a canvas', () => {
  // The skin is module state and would otherwise carry over into the next test, where the first
  // case expects none.
  afterEach(() => pasangGayaHud(''));

  /** Notes which calls a painter makes on a 2D context. */
  function catatan() {
    const panggilan: string[] = [];
    const g = new Proxy({} as Record<string, unknown>, {
      // Properties a painter has set read back as set; any other name reads as a method that logs
      // its call. The returned object has addColorStop because gradients are made through such
      // calls too.
      get: (isi, nama: string) =>
        isi[nama] ??
        ((...argumen: unknown[]) => {
          panggilan.push(`${nama} ${argumen.join()}`);
          return { addColorStop() {} };
        }),
      // A set trap has to return true, or the assignment throws in strict mode.
      set: (isi, nama: string, nilai) => Boolean(Object.assign(isi, { [nama]: nilai })),
    });
    const lukis = (h: number, isi = '#ff0000', x = 0) =>
      gambarPanelGaya(g as unknown as CanvasRenderingContext2D, x, 0, 100, h, 6, isi, 1, '#fff', () => {});
    return { panggilan, lukis, banyak: (nama: string) => panggilan.filter((p) => p.startsWith(nama)).length };
  }

  it('leaves the canvas alone without a skin, and tiny boxes in every skin', () => {
    // Both paint attempts write to the same list, so the final empty check covers the one without
    // a skin and the one only 1 px high.
    const { panggilan, lukis } = catatan();
    expect(lukis(30)).toBe(false);
    expect(ambilGayaTeks(20, '#fff', '')).toBeNull();
    pasangGayaHud('balap');
    expect(lukis(1)).toBe(false);
    expect(panggilan).toEqual([]);
  });

  it('drives rivets into metal plates that have room for them', () => {
    pasangGayaHud('papan');
    // The && also checks the return value: a panel that wasn't painted would give false, not 0. A
    // height of 18 is too low for rivets, 19 gets four, and without a fill colour even 30 gets
    // none.
    expect(
      [catatan(), catatan(), catatan()].map((c, i) => c.lukis([18, 19, 30][i], i < 2 ? '#f00' : '') && c.banyak('arc')),
    ).toEqual([0, 4, 0]);
  });

  it('keeps pixel panels on whole pixels', () => {
    pasangGayaHud('arcade');
    const { panggilan, lukis } = catatan();
    // x is 10.4 on purpose: the path must still start at a whole pixel.
    lukis(20, '', 10.4);
    expect(panggilan).toContain('moveTo 12,0');
  });

  it('sizes the lettering of each skin', () => {
    pasangGayaHud('stiker');
    // The outline doesn't grow in step with the size: three times the lettering gets twice the
    // outline, 3 to 6.
    expect([10, 30].map((px) => ambilGayaTeks(px, '#fff', '#123456')?.tebal)).toEqual([3, 6]);
    pasangGayaHud('balap');
    // White lettering glows light blue, while coloured lettering glows in its own colour.
    expect(ambilGayaTeks(10, '#ffffff', '')?.glow).toBe('rgba(127,233,255,0.9)');
    expect(ambilGayaTeks(10, '#ff0000', '')?.glow).toBe('rgba(255,0,0,0.9)');
  });
});
