/*
 * Plays a change of play mode as the page lives it: cores run for some seconds, the mode is
 * switched, and a fresh page opens on the same session storage. What crosses over goes through the
 * store alone, since no core object passes from one page to the next. Each test then asks the new
 * core for its pending pushes, supporters or result. The order matters: a page restores as it
 * opens, and only a successful save lets go of what was handed to it.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { buatPenyimpanan } from '../../../../uji/penyimpanan';
import type { Halaman, InfoHalaman } from '../../../runtime/halaman';
import { bacaUrutan, tulisUrutan } from '../../../runtime/sambungan/urutan';
import type { ModeMain } from '../../../shared/dua-kubu';
import { buatIntiDuaKubu } from '../../dua-kubu/inti';
import { buatIntiKualibelanga } from '../../kualibelanga/inti';
import { buatIntiPacu3 } from '../../pacu3/inti';
import { buatGudangLomba, potretLomba } from '../potret';
import { ikutiCara } from './cara';

const SESI = { sesi: 'live-1', wseq: 41 };

// A new storage for each test, already holding the live and message number that a page finds when
// it loads.
beforeEach(() => {
  vi.stubGlobal('sessionStorage', buatPenyimpanan());
  tulisUrutan(sessionStorage, 'uji', SESI);
});
afterEach(() => vi.unstubAllGlobals());

/** A page of that mode in the running live, which takes what it finds. */
function buka(kini: ModeMain, buatLama = buatIntiPacu3) {
  // Both cores are built, but only the one of the page's mode is saved, restored and stepped by
  // the helpers below.
  const [lama, duaKubu] = [buatLama({ aturan: { hostKuat: 0, seriPiala: 1 } }), buatIntiDuaKubu()];
  const inti = kini === 'lama' ? lama : duaKubu;
  const info = { id: 'uji', token: 'tiket', hp: false } as InfoHalaman;
  const potret = kini === 'lama' ? potretLomba(lama) : { ambil: duaKubu.potret, pakai: duaKubu.pulih };
  const cara = ikutiCara({ info, kini, gudang: buatGudangLomba('uji'), inti, potret });
  const { gudang } = cara.potret;
  const penyimpanan = sessionStorage;
  // Restoring tries the mode's own snapshot first and turns to the handed-over round only when
  // there is none.
  gudang?.pulihkan({ penyimpanan, pakai: cara.potret.pakai });
  return {
    ...{ lama, duaKubu },
    simpan: () => gudang?.simpan({ penyimpanan, S: inti.potret(), ...SESI }),
    main(detik: number) {
      for (let i = 0; i < 60 * detik; i++) inti.langkah(1 / 60);
    },
    pindah(ke: ModeMain) {
      // The link reports `SESI` whatever the storage says by then, so a hand-over is stamped with
      // live-1 and message 41.
      const link = { siram() {}, tutup() {}, keadaan: () => SESI };
      expect(cara.pindah?.({ cara: ke }, { link } as unknown as Halaman)).toBe(true);
      // The next page shares nothing but the storage, as after a reload.
      return buka(ke, buatLama);
    },
  };
}

it.each([
  ['the long-boat race', buatIntiPacu3],
  ['the sack race', buatIntiKualibelanga as unknown as typeof buatIntiPacu3],
])('%s: a change of mode in mid-push costs nobody a metre, a place on the podium or a trophy', (_nama, buatLama) => {
  // One race is won first, so that there is a trophy, a win and a streak to lose. The change then
  // comes in the second race, with a large push still running.
  let hal = buka('lama', buatLama);
  const { lama } = hal;
  lama.paksaFase('main');
  lama.terimaGift({ kind: 'maju1', by: 'Budi' });
  hal.main(20);
  lama.keSisa(0.1);
  hal.main(10);
  lama.paksaFase('main');
  lama.terimaGift({ kind: 'maju5', koin: 30, by: 'Budi' });
  hal.main(15);
  // `__proto__` as a viewer's name would vanish as a key of an ordinary object, so it shows that
  // the name survives each store and restore.
  lama.terimaGift({ kind: 'mundur5', koin: 500, by: '__proto__', av: 'https://a/b' });
  lama.terimaGift({ kind: 'likeMaju', n: 3, by: 'Dewi' });
  hal.main(8);
  const sisa = lama.tertunda().mundur;
  expect(sisa).toBeGreaterThan(500);

  hal = hal.pindah('duakubu');
  const { duaKubu } = hal;
  expect(duaKubu.tertunda()).toEqual({ maju: 0, mundur: expect.closeTo(sisa) });
  // Array lengths must match here too, so Dewi, who gave only likes, may not appear.
  expect(duaKubu.podium3()).toMatchObject([
    { nama: '__proto__', tim: 'mundur', koin: 500, foto: 'https://a/b' },
    { nama: 'Budi', tim: 'maju', koin: 30 },
  ]);
  // A page that is loaded anew before it has stored its round finds the same again, from the same message on.
  tulisUrutan(sessionStorage, 'uji', { ...SESI, wseq: 50 });
  hal = buka('duakubu', buatLama);
  expect(hal.duaKubu.tertunda().mundur).toBeCloseTo(sisa);
  expect(bacaUrutan(sessionStorage, 'uji')).toEqual(SESI);
  // This first save releases the hand-over; before it, the page could be opened again with the
  // same result.
  hal.simpan();

  hal.main(6);
  const tinggal = hal.duaKubu.tertunda().mundur;
  hal = hal.pindah('lama');
  const kembali = hal.lama;
  expect(kembali.tertunda().mundur).toBeCloseTo(tinggal);
  // The race itself starts over at gap 0, while round, win, streak and trophy come back from the
  // classic mode's own stored round.
  expect(kembali.S).toMatchObject({
    ...{ fase: 'siap', ronde: 2, win: 1, streak: 1, gap: 0, piala: { maju: 1 }, malam: lama.S.malam },
  });
  hal.main(4);
  expect(Object.entries(kembali.S.top.mundur)).toMatchObject([['__proto__', { koin: 500 }]]);
  kembali.keSisa(0.1);
  hal.main(1);
  // The whole carried push has to reach the final gap, rounded to a tenth.
  expect(kembali.S).toMatchObject({ galat: 0, hasil: { hasil: 'kalah', gap: -Math.round(10 * tinggal) / 10 } });
  expect(kembali.S.akun.alirMundur).toBeCloseTo(kembali.S.akun.terimaMundur);
  expect(kembali.selisihBuku()).toBeCloseTo(0);
});

// With 0 no step runs before the gifts arrive, with 5 the two-camp race is under way.
it.each([0, 5])(
  'names the best giver of joined pushes as MVP after a change from the two-camp mode at %i s',
  (detik) => {
    const hal = buka('duakubu');
    hal.main(detik);
    for (const [nama, n] of [
      ['Ani', 1],
      ['Budi', 200],
      ['Cici', 50],
    ] as const) {
      hal.duaKubu.terima({ jenis: 'gift', tim: 'maju', koin: 1, n, nama });
    }
    const { lama } = hal.pindah('lama');
    lama.paksaFase('main');
    lama.keSisa(0.1);
    for (let i = 0; i < 60; i++) lama.langkah(1 / 60);
    expect(lama.S.hasil?.top.maju).toMatchObject([
      { nama: 'Budi', koin: 200, meter: 600 },
      { nama: 'Cici', koin: 50, meter: 150 },
      { nama: 'Ani', koin: 1, meter: 3 },
    ]);
    // At three metres a coin the gifts make 600 + 150 + 3 = 753. Ani gave first, so going by
    // arrival would name the wrong MVP.
    expect(lama.S.hasil).toMatchObject({ gap: 753, mvp: { maju: { nama: 'Budi', m: 600 } } });
  },
);

it('leaves nothing of an earlier live to a later one', () => {
  const hal = buka('duakubu');
  hal.duaKubu.terima({ jenis: 'gift', tim: 'maju', koin: 999, nama: 'Ani' });
  // The storage now names another live than the hand-over's stamp, so the new page must take none
  // of the 999 coins.
  tulisUrutan(sessionStorage, 'uji', { sesi: 'live-2', wseq: 0 });
  expect(hal.pindah('lama').lama.tertunda().maju).toBe(0);
});
