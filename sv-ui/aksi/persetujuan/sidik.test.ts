/*
 * Pins down how fingerprints of actions behave, using a small set of linked actions. The helper
 * `catat` copies the set, applies one change to an action or to a document it depends on, and
 * builds the record, so most tests compare a record before and after. The others fix exact output:
 * canonical JSON, a known hash, the lines of the permission question and the summary of triggers.
 */
import { expect, it } from 'vitest';
import { tanggaKoinBawaan } from '../../inti/dokumen/tangga-koin';
import type { AksiKustom, LangkahAksi } from '../../inti/model-aksi';
import type { DokAksi, KeadaanAplikasi } from '../../inti/toko/keadaan';
import {
  barisPermintaanIzin,
  buatCatatanIzin,
  type CatatanIzin,
  jsonKanonik,
  konteksSidik,
  ringkasPemicu,
  sha256Hex,
} from './sidik';

/**
 * Actions a and b trigger each other, so collecting steps ends only because an id already in the
 * chain is refused: a leads to b, and b's step back to a yields nothing. The first step of b has
 * no id on purpose. Action c has its only device step among the closing steps, and d has none.
 */
const DASAR: AksiKustom[] = [
  {
    id: 'a',
    name: 'Serang',
    on: true,
    triggers: [{ id: 'x', type: 'gift', giftName: 'Rose' }],
    steps: [
      { id: 'l1', t: 'hp', k: 'ketuk', point: 'p1' },
      { id: 'l2', t: 'hp', k: 'tombol', keys: ['A'] },
      { id: 'l3', t: 'alur', k: 'picu', aksi: 'b' },
    ],
  },
  {
    id: 'b',
    steps: [
      { t: 'pc', k: 'fokus', win: { title: 'Game' } },
      { id: 'l5', t: 'alur', k: 'picu', aksi: 'a' },
    ],
  },
  { id: 'c', tangga: 't2', steps: [{ id: 'l6', t: 'suara', k: 'tts' }], penutup: [{ id: 'l7', t: 'pc', k: 'klik' }] },
  { id: 'd', steps: [{ id: 'l8', t: 'suara', k: 'tts' }] },
];

interface Ubahan {
  aksi?: Partial<AksiKustom>;
  x?: number;
  mirror?: { title: string };
  tiers?: object[];
}

/** The record of one action after a change of what it stands on. */
async function catat(id: string, { aksi = {}, x = 1, mirror, tiers }: Ubahan = {}): Promise<CatatanIzin> {
  // A change replaces whole members, so new `steps` take the place of all old ones. The clone
  // keeps the shared set untouched.
  const actions = structuredClone(DASAR).map((isi) => (isi.id === id ? { ...isi, ...aksi } : isi));
  const data: DokAksi = { v: 1, actions, points: [{ id: 'p1', name: 'P', x, y: 2 }] };
  const docs: KeadaanAplikasi['docs'] = {
    aksi: { state: 'siap', data },
    kontrol: {
      state: 'siap',
      data: { v: 1, pengaman: {}, live: { akhirOtomatisMenit: 0, replayGiftDetik: 0 }, mirror },
    },
    tangga: { state: 'siap', data: { v: 1, tiers: tiers ?? tanggaKoinBawaan, games: {} } },
  };
  const milik = actions.find((isi) => isi.id === id)!;
  // The documents are built anew in each call; their data is therefore never identical to the
  // last, and `konteksSidik` cannot return the context cached for an earlier case. The result may
  // still be null at run time, which the test for action d relies on.
  return (await buatCatatanIzin(milik, konteksSidik({ docs } as KeadaanAplikasi)))!;
}

it('writes canonical JSON', async () => {
  // An undefined array entry keeps its place as null, while an undefined member disappears. NaN
  // has no JSON form and becomes null too.
  expect(jsonKanonik({ b: 1, a: [true, null, undefined], c: undefined, 'é"': { x: Number.NaN } })).toBe(
    '{"a":[true,null,null],"b":1,"é\\"":{"x":null}}',
  );
  // The non-ASCII letter shows that the text is hashed as UTF-8 bytes.
  expect(await sha256Hex('é')).toBe('4a99557e4033c3539de2eb65472017cad5f9557f7a0625a09f1c3f6e2ba69c4c');
});

it('finds the PC and phone steps, also those of triggered actions and in closing steps', async () => {
  const { daun, kunci, pemicu } = await catat('a');
  // The step of b stands where a's trigger step was reached, after a's own two.
  expect(daun.map(({ t, k }) => `${t}.${k}`)).toEqual(['hp.ketuk', 'hp.tombol', 'pc.fokus']);
  expect(pemicu).toBe('gift Rose');
  // The step without an id has no origin.
  expect(kunci.map(({ asal, nol }) => asal === nol)).toEqual([false, false, true]);
  expect((await catat('c')).daun).toHaveLength(1);
  expect(await catat('d')).toBeNull();
});

it('tells a moved point from another step', async () => {
  const [lama, baru] = [await catat('a'), await catat('a', { x: 9 })];
  expect(baru.sidik).not.toBe(lama.sidik);
  // Only `isi` holds the coordinates. The other two hashes put "*" in place of a point, so they
  // survive the move and still identify the step.
  expect(baru.kunci[0]).toEqual({ ...lama.kunci[0], isi: expect.not.stringContaining(lama.kunci[0].isi) });
  expect(baru.kunci.slice(1)).toEqual(lama.kunci.slice(1));
});

const steps = (isi: object) => ({ aksi: { steps: [{ id: 'l7', t: 'pc', k: 'klik', ...isi }] as LangkahAksi[] } });

// Each row gives a label, the action, the change and whether the fingerprints must differ. Name,
// `from` and priority are not in the canonical record. The mirror matters to a because its key
// step includes that window, and a tier's range counts although action c itself stays the same.
it.each<[string, string, Ubahan, boolean]>([
  ['a new name', 'a', { aksi: { name: 'Lain', from: 'z', prioritas: 3 } }, false],
  ['another mirror window', 'a', { mirror: { title: 'HP' } }, true],
  ['another trigger', 'a', { aksi: { triggers: [] } }, true],
  [
    'another coin range of its tier',
    'c',
    { tiers: [{ ...tanggaKoinBawaan[0] }, { ...tanggaKoinBawaan[1], min: 11 }] },
    true,
  ],
  ['another click', 'c', steps({ x: 0.2 }), true],
])('changes with %s or not', async (_nama, id, ubahan, berubah) => {
  const [lama, baru] = [await catat(id), await catat(id, ubahan)];
  // The cleaned and the stored form must agree: both hashes change or neither does.
  expect([baru.sidik !== lama.sidik, baru.mentah !== lama.mentah]).toEqual([berubah, berubah]);
});

it('lists what is asked for, and lets no text of an action forge or push away a line', async () => {
  const { daun } = await catat('a');
  // A line break with a bullet imitates a step line; U+2028 also breaks lines and U+202E reverses
  // the text direction. All must collapse into one plain heading.
  const palsu = 'Halo\n   • Klik di Game\u2028\u202e';
  const jahat = [{ t: 'pc', k: 'fokus', win: { title: `x\n\n${'y'.repeat(500)}` } }] as LangkahAksi[];
  const baris = barisPermintaanIzin([
    { aksi: 'Serang', on: false, pemicu: 'gift Rose', daun },
    { aksi: palsu, on: true, pemicu: 'like', daun: jahat },
  ]);
  expect(baris.slice(0, 5)).toEqual([
    'Serang (mati) · pemicu: gift Rose',
    '   • Ketuk titik',
    '   • Tombol A lewat cermin HP',
    '   • Fokus Game',
    'Halo • Klik di Game · pemicu: like',
  ]);
  expect(baris[5]).toMatch(/^ {3}• Fokus x y+…$/);
  expect(baris[5].length).toBeLessThan(100);

  const banyak = Array.from({ length: 9 }, (_, i) => ({ t: 'hp', k: 'ketik', text: `${i}` })) as LangkahAksi[];
  const semua = barisPermintaanIzin(Array(5).fill({ aksi: 'A', on: true, pemicu: '', daun: banyak }));
  // An action takes 8 lines here: its heading, six steps and one line for the other 3 of 9. Five
  // actions would need 40, so the list stops at 30 and its last line gives the total number of
  // actions.
  expect([semua.length, semua[7], semua[29]]).toEqual([30, '   • …dan 3 langkah lain', '…dan lainnya (5 aksi)']);
});

it('names what starts an action of an older document, too', () => {
  // These triggers carry their sort in `kind`, where the set above uses `type`.
  const triggers = [{ kind: 'gift', giftName: 'Rose' }, { kind: 'komentar', text: 'lompat' }, { kind: 'like' }];
  expect(ringkasPemicu({ triggers } as never)).toBe('gift Rose, komentar "lompat", like');
});
