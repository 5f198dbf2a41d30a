/*
 * Stores a page's snapshot while two givers still wait for their cards, then opens fresh pages
 * from it with the cards intact, absent or broken, and compares the names that each page gives
 * while it runs.
 */
import { expect, it } from 'vitest';
import { bukaBaris } from '../../../uji/momen/main';
import { keRekam } from '../../shared/bersih/saring';

const BARIS = ['kualibelanga', 'pacu3', 'kualibelanga-duakubu', 'pacu3-duakubu'];

/** Whom a page names that goes on from what another has stored, but for its cards. */
async function lanjut(baris: string, simpanan: unknown, kartu: unknown, detik = 3) {
  // `kartu` comes after the spread, so it replaces the snapshot's own cards even when it is
  // undefined.
  const { jalan } = await bukaBaris(baris, { ...keRekam(simpanan), kartu });
  const disebut = new Set<string>();
  jalan(detik, ({ sebutan }) => {
    // A count below 1, or one that is no number, joins the name, so that it fails the comparison.
    for (const { nama, n = 1 } of sebutan()) disebut.add(n >= 1 ? nama : `${nama} ×${n}`);
  });
  return [...disebut].sort();
}

it.each(BARIS)(
  '%s: a page that is loaded anew names who waits, and not who has been read',
  { timeout: 120_000 },
  async (baris) => {
    const { permainan, jalan, kirim } = await bukaBaris(baris);
    kirim({ by: 'Ani', tim: 'maju', koin: 199 });
    jalan(2.5);
    for (const by of ['Budi', '__proto__']) kirim({ by, tim: 'maju', koin: 199 });
    jalan(0.1);
    // The trip through JSON leaves plain data, as storage would, with no live Set or shared
    // object.
    const simpanan = JSON.parse(JSON.stringify(permainan.potret?.()));
    expect(await lanjut(baris, simpanan, simpanan.kartu, 10)).toEqual(['Budi', '__proto__']);
    // Records from before there were cards in them, and broken ones.
    const rusak = {
      tim: 'maju',
      akey: 'maju5',
      nama: 7,
      tingkat: 'x',
      n: null,
      meter: 'x',
      dur: null,
      t0: [],
      tAntre: {},
    };
    const isi = [null, 5, { tim: 'x', akey: 'constructor' }, { akey: 'likeMaju' }];
    for (const kartu of [undefined, 'x', isi, { splash: isi, kartu: isi, tunda: { baris: isi, lain: 'x' } }])
      expect(await lanjut(baris, simpanan, kartu)).toEqual([]);
    const ada = Array.from({ length: 99 }, () => rusak);
    const banyak = baris.endsWith('duakubu') ? { splash: ada, kartu: ada } : ada;
    expect(await lanjut(baris, simpanan, banyak)).toEqual(['penonton']);
  },
);
