/*
 * Runs the pushers' drawing and labels on a test stage and checks paint order, the limit on
 * arrivals, the drawing of each kind and the text of the labels. The helper `buat` builds the
 * stage, adds pushers to the live queue and paints whole frames in the order the code needs:
 * standing pushers, the air, then labels. The tests change the queue or the state between frames,
 * and read the sort keys or the labels that the HUD received.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ADEGAN_25, daftarkanAsetPoles, PERAN_25 } from '../../../kanvas';
import type { LabelOrang } from '../../../tipe';
import { buatPanggungUji, kumpulkanUji, lukisUji } from '../bantu-uji';
import { buatAksiGratis } from '../gratis';
import { buatGambarPendorong } from '.';
import type { AktorGambar } from './aktor';
import { jenisBaris, kaitPendorong25 } from './jenis';

afterEach(() => {
  vi.unstubAllGlobals();
  // The hook belongs to the module, so a value left set would silence the vehicle labels in later
  // tests.
  kaitPendorong25.konvoi = undefined;
});

async function buat(seni = true) {
  const label = new Map<string | number, LabelOrang>();
  // Cloned, because the label code refills one record for every call; without a copy all entries
  // would show the last label.
  const k = await buatPanggungUji({ seni, hud: { orang: (id, isi) => label.set(id, structuredClone(isi)) } });
  const gambar = buatGambarPendorong(k.inti, k.host);
  Object.assign(gambar.gambarAktor, buatAksiGratis(k).gambarAktor);
  const aktor = k.inti.antre.aktor as AktorGambar[];

  function tambah(kind: string, lain: Partial<AktorGambar> = {}) {
    const maju = PERAN_25[kind].tim === 'maju';
    const dasar = { kind, n: 1, dorong: 1, nama: '', av: '', t: 1, tunda: 1, anon: 0, lamaPergi: 1, pushes: [] };
    const tim = maju
      ? ({ tim: 'bantuan', hadap: 1, u25: 98 } as const)
      : ({ tim: 'musuh', hadap: -1, u25: 102 } as const);
    // `lain` is spread last, so a test can override any field, even set `u25` to undefined.
    aktor.push({ ...dasar, ...tim, fase: 'dorong', urut: aktor.length, siapa: new Map(), ...lain });
  }
  function bingkai() {
    label.clear();
    const kanvas = lukisUji((ctx) => {
      for (const satu of kumpulkanUji(gambar.kumpulTegak)) satu.gambar(ctx);
      gambar.gambarUdara(ctx);
    });
    // Only now do the pushers have the points that the labels ask for.
    gambar.label();
    return kanvas;
  }
  return {
    ...k,
    aktor,
    label,
    tambah,
    bingkai,
    kunci: () => kumpulkanUji(gambar.kumpulTegak).map(({ kunci }) => kunci),
  };
}

const pengirim = (nama: string) => new Map([...nama].map((satu) => [satu, { n: 1, av: '' }]));

test('a motorbike is drawn over the truck behind it, until it leaves', async () => {
  const { tambah, kunci, aktor } = await buat();
  tambah('gokartKawan', { slotIdx: 0 });
  tambah('trukKawan', { slotIdx: 1, u25: 95.8 });
  expect(kunci()[0]).toBeGreaterThan(kunci()[1]);
  // A leaving pusher no longer counts as in its slot, so the motorbike falls back to its own
  // depth.
  aktor[0].fase = 'pergi';
  expect(kunci()[0]).toBeLessThan(kunci()[1]);
});

test('ten of a kind are seen arriving, and none that is held or has no place yet', async () => {
  const { tambah, kunci, aktor } = await buat();
  tambah('sapi', { tahan: true });
  tambah('mobil', { u25: undefined });
  for (let i = 0; i < 11; i++) tambah('trukLawan', { fase: 'datang' });
  // Gathered twice, to show that the count starts again with each frame.
  expect([kunci().length, kunci().length]).toEqual([10, 10]);
  // Index 2 is the first truck, after the cow and the car. Once it pushes, the ten others still
  // arriving all fit, which makes 11.
  aktor[2].fase = 'dorong';
  expect(kunci()).toHaveLength(11);
});

test.each([true, false])('every kind is drawn in each phase and gets a place for its label (art: %s)', async (seni) => {
  daftarkanAsetPoles();
  const { tambah, bingkai, aktor, label } = await buat(seni);
  // The three added kinds stand in no row and are drawn by the air pass.
  for (const kind of [...Object.keys(PERAN_25).filter(jenisBaris), 'jetKawan', 'likeMaju', 'likeMundur']) {
    for (const fase of ['datang', 'dorong', 'pergi'] as const) {
      // Emptied in place, since the drawing holds this same array.
      aktor.length = 0;
      tambah(kind, { fase });
      // The kind is part of the compared value, so that a failure names it.
      expect([kind, bingkai().bersih(), label.size]).toEqual([kind, true, fase === 'dorong' ? 1 : 0]);
    }
  }
});

test('labels name the last senders, fewer below the finish title; fitted rows leave only those of the likes', async () => {
  const { tambah, bingkai, label, S } = await buat();
  tambah('trukKawan', { siapa: pengirim('abcdefghijkl'), n: 12 });
  tambah('likeMaju', { siapa: pengirim('pq'), n: 30 });
  tambah('likeMaju', { siapa: pengirim('rs'), n: 5 });
  bingkai();
  const ringkas = [...label].map(([id, { baris, lain, n }]) => [id, baris.map(({ nama }) => nama).join(''), lain, n]);
  expect(ringkas).toEqual([
    [0, 'hijkl', 7, 12],
    ['like-bantuan', 'qrs', 1, 35],
  ]);
  const sebelum = label.get('like-bantuan')?.y ?? 0;
  S.finishT = 1;
  bingkai();
  // The finish hold names 2 of the 12 senders, which leaves 10.
  expect(label.get(0)).toMatchObject({ baris: [{ nama: 'k' }, { nama: 'l' }], lain: 10 });
  kaitPendorong25.konvoi = () => ({ maju: [], mundur: [] });
  bingkai();
  expect([label.size, ADEGAN_25.labelN]).toEqual([1, 1]);
  // The label rises from 4 to 150 above its anchor, 146 px at zoom 1 on a canvas 1280 high.
  expect(label.get('like-bantuan')?.y).toBeCloseTo(sebelum - 146 / 1280);
});
