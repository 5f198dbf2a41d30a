/*
 * Covers the life of a stored game state: writing it, deciding whether it may be restored, and
 * sifting what it holds. The tests share one store over a plain map, so that they can set or
 * inspect raw entries; it is emptied and given a fresh snapshot before each test. A restore is
 * judged by the data it returns and also by the link position and the record that it leaves in the
 * store.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { buatPenyimpanan } from '../../../uji/penyimpanan';
import { buatIdJendela, KUNCI_JENDELA } from '../sambungan';
import {
  bacaKeadaan,
  buatPenulisKeadaan,
  cleanAntreanAksi,
  gabungSejenis,
  isiDari,
  pulihkanKeadaan,
  ringkasPeringkat,
  tulisKeadaan,
  UMUR_MAKS_HP,
} from '.';

const isi = new Map<string, string>();
const penyimpanan = buatPenyimpanan(isi);
const game = 'tangga';
const urutan = (sesi: string, wseq: number) => isi.set('sv.wseq.tangga', JSON.stringify({ sesi, wseq }));

beforeEach(() => {
  isi.clear();
  // The link stands at 57 and the snapshot at 40, so a restore shows as a step back from 57 to 40.
  urutan('A', 57);
  tulisKeadaan({ penyimpanan, game, sesi: 'A', wseq: 40, data: { ronde: 3 }, at: 1e9 });
});

describe('restoring a snapshot', () => {
  const pulihkan = (opsi: object = {}) => pulihkanKeadaan({ penyimpanan, game, token: 't', kini: 1e9, ...opsi });

  it('rewinds the link to it, unless the game refuses it', () => {
    expect(pulihkan()?.data).toEqual({ ronde: 3 });
    expect(isi.get('sv.wseq.tangga')).toBe('{"sesi":"A","wseq":40}');
    // The restore above has moved the position to 40; back at 57, a refusal that wrongly rewinds
    // the link would show.
    urutan('A', 57);
    for (const pakai of [() => false, () => JSON.parse('')]) {
      // A refusal removes the record, so each round needs a new one.
      tulisKeadaan({ penyimpanan, game, sesi: 'A', wseq: 40, data: {}, at: 1e9 });
      expect(pulihkan({ pakai })).toBeNull();
      expect(isi.get('sv.wseq.tangga')).toBe('{"sesi":"A","wseq":57}');
      expect(isi.has('sv.keadaan.tangga')).toBe(false);
    }
  });

  it('goes on under a new ticket of the same live', () => {
    // The two tickets differ in one part only, and the window's id is made from the old one.
    const tiket = (acak: string) => `g1.akun.0b6f8a1e-7c1d-4a8e-9f57-2f7a0a4c5b11.x.${acak}.tanda`;
    isi.set(KUNCI_JENDELA, buatIdJendela(game, tiket('lama')));
    expect(pulihkan({ token: tiket('baru') })?.data).toEqual({ ronde: 3 });
  });

  it('goes on after the window has shown another game', () => {
    isi.set(KUNCI_JENDELA, buatIdJendela('tanjakan', 't'));
    expect(pulihkan()?.data).toEqual({ ronde: 3 });
  });

  // Each row spoils one condition of a restore that otherwise succeeds. The record must then be
  // gone, not merely passed over.
  it.each([
    ['another session', () => urutan('B', 57)],
    ['another ticket', () => isi.set(KUNCI_JENDELA, buatIdJendela(game, 'lain'))],
    ['no known session', () => isi.delete('sv.wseq.tangga')],
  ])('drops one of %s', (_nama, ubah) => {
    ubah();
    expect(pulihkan()).toBeNull();
    expect(isi.has('sv.keadaan.tangga')).toBe(false);
  });

  // A negative age is a snapshot from ahead of the clock: 4 s are tolerated, 6 s are not.
  it.each([
    [11 * 60_000, undefined, false],
    [11 * 60_000, UMUR_MAKS_HP, true],
    [-4_000, undefined, true],
    [-6_000, undefined, false],
  ])('reads one that is %d ms old with the limit %s: %s', (umur, umurMaks, ada) => {
    expect(bacaKeadaan({ penyimpanan, game, kini: 1e9 + umur, umurMaks }) !== null).toBe(ada);
  });
});

it('writes when the page goes away, and leaves no old snapshot behind', () => {
  const jendela = new EventTarget() as Window;
  let keadaan = { sesi: '', wseq: 0 };
  let data: object | null = { ronde: 4 };
  const penulis = buatPenulisKeadaan({
    game,
    penyimpanan,
    jendela,
    dokumen: new EventTarget() as Document,
    // Read anew at each write, so the later assignments to `data` count.
    ambil: () => data,
    // A late action that the link holds belongs into the snapshot.
    link: { siram: () => Object.assign(data ?? {}, { gift: 1 }), keadaan: () => keadaan as never },
  });
  // With the link's first state nothing is written, and that is not counted as a failure.
  expect(penulis.tulis()).toBe(false);
  expect(penulis.st.gagal).toBe(0);
  keadaan = { sesi: 'A', wseq: 60 };
  jendela.dispatchEvent(new Event('pagehide'));
  // `gift` is there only if the link was flushed before the data was stored, and 60 tells this
  // record from the one at 40 written before the test.
  expect(bacaKeadaan({ penyimpanan, game })).toMatchObject({ wseq: 60, data: { ronde: 4, gift: 1 } });
  // Without data the write fails and also removes the earlier snapshot, which would otherwise
  // bring back an outdated state.
  data = null;
  expect(penulis.tulis()).toBe(false);
  expect(penulis.st).toMatchObject({ ditulis: 1, gagal: 1 });
  expect(isi.has('sv.keadaan.tangga')).toBe(false);
});

describe('stored records', () => {
  it('are read by the state that the game begins with, and lose nothing of a huge total', () => {
    // The initial state serves as the pattern: `fase` 3 is no text and stays "main", the absent
    // `mundur` stays 7, and the null `hasil` takes a record.
    const awal = { meter: 0, fase: 'main', buku: { maju: 0, mundur: 7 }, top: Object.create(null), hasil: null };
    // `JSON.parse` makes "__proto__" an ordinary key, whereas an object literal would set the
    // prototype. The totals lie above the 1e9 at which `jepitNilai` clamps by default.
    const lama = '{"meter":2.5e9,"fase":3,"buku":{"maju":1e13},"top":{"__proto__":{"m":4}},"hasil":{"n":1},"asing":1}';
    const isi = isiDari(awal, JSON.parse(lama));
    expect(isi).toMatchObject({ meter: 2.5e9, fase: 'main', buku: { maju: 1e13, mundur: 7 }, hasil: { n: 1 } });
    expect(isi).not.toHaveProperty('asing');
    expect(Object.entries(isi.top)).toEqual([['__proto__', { m: 4 }]]);
  });

  it('keep the plain values that the game knows', () => {
    // Only `a` survives: `b` has another type, `c` is an object, `d` is unknown to the game and
    // `e` is not finite.
    expect(gabungSejenis({ a: 1, b: 'x', c: {}, d: 'y', e: Number.NaN }, { a: 0, b: 2, c: {}, e: 1 })).toEqual({
      a: 1,
    });
  });

  it('keep the usable entries of the gift bus', () => {
    const per = JSON.parse('{"Ani":{"n":2,"ev":"e","av":"http://x"},"__proto__":{"n":1},"":{"n":1},"Budi":{"n":0}}');
    const hasil = cleanAntreanAksi(
      [{ kind: 'truk', n: 2.4, names: ['Ani', 7], per, koin: 5 }, { kind: 'lain', n: 1 }, { kind: 'truk', n: 0 }, null],
      (kind) => kind === 'truk',
    );
    expect(hasil).toEqual([
      { kind: 'truk', n: 2, names: ['Ani'], ev: '', koin: 5, per: expect.objectContaining({ Ani: { n: 2, ev: 'e' } }) },
    ]);
    // The match above asks only for Ani, so the exact names are compared here: the nameless entry
    // and Budi, with `n` 0, are dropped.
    expect(Object.keys(hasil[0].per)).toEqual(['Ani', '__proto__']);
  });

  it('keep the top of a ranking', () => {
    const peta = Object.fromEntries(Array.from({ length: 200 }, (_, i) => [`p${i}`, { m: i, av: 'https://a' }]));
    const hasil = ringkasPeringkat(peta);
    // The 150 highest stay, p199 down to p50.
    expect(Object.keys(hasil)).toHaveLength(150);
    expect(hasil.p199).toEqual({ m: 199, av: 'https://a' });
    // In 21st place the score is kept but the avatar is not.
    expect(hasil.p179).toEqual({ m: 179 });
  });
});
