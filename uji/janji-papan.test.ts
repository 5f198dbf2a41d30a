/*
 * Checks that a board's gift does what the streamer is told about it. The first test puts a cheap
 * and a dear gift on each side's board, reads the promised distance from the text of the settings
 * cell, and compares it with the guide, with the coins that the actions carry, and with the
 * distance and ranking after playing them on the game's core. The second compares the action names
 * in the settings page's notes with those that the service's rules choose, for a gift on the board
 * and for prices off it.
 */
import { expect, it } from 'vitest';
import { cariAturan } from '../layanan/live/daftar-game';
import { buatIntiDuaKubu } from '../sv-game/lomba/dua-kubu/inti';
import { buatIntiPacu3 } from '../sv-game/lomba/pacu3/inti';
import { siapkan as siapkanPentoldaki } from '../sv-game/pentoldaki/inti/bantu-uji';
import type { PapanGift } from '../sv-game/shared/aturan/papan-gift';
import { efekAksiBendungan, TANGGA_KIND_BENDUNGAN } from '../sv-game/shared/bendungan';
import { keRekam, type Rekam } from '../sv-game/shared/bersih/saring';
import { cleanPapanDuaKubu, masukanDariAksi } from '../sv-game/shared/dua-kubu';
import type { PesanAksi } from '../sv-game/shared/live/pesan';
import { efekGift, kindPapanHarga } from '../sv-game/shared/pacu3';
import { kindPapanPentoldaki } from '../sv-game/shared/pentoldaki';
import { KIND_MELAYANG, teksAksiM } from '../sv-game/shared/tangga';
import { teksMeterTanjakan } from '../sv-game/shared/tanjakan/meter';
import { DAFTAR_TIM, type Tim } from '../sv-game/shared/tim';
import { buatIntiMelayang } from '../sv-game/tangga/inti/melayang';
import { buatInti as buatIntiTanjakan } from '../sv-game/tanjakan/inti/bantu-uji';
import { siapkan as siapkanZombi } from '../sv-game/zombi/inti/bantu-uji';
import { ambilDefinisiGame } from '../sv-ui/inti/model-game/definisi';
import { teksMeterPentoldaki } from '../sv-ui/inti/model-game/pentoldaki';
import { teksMeterZombi } from '../sv-ui/inti/model-game/zombi';
import { barisTingkatDuaKubu, teksEfekTingkatDuaKubu } from '../sv-ui/setelan/dua-kubu/model';
import { catatanGiftSel, catatanMenurutKoin } from '../sv-ui/setelan/papan/logika';
import { bukaBendungan } from './inti-sungai';

/** Strictly rising, and none of them a default price. */
const HARGA = [2, 4, 6, 8, 45, 60, 70, 80, 90, 120];
/**
 * Costs less than its cell, whose price is HARGA[8], 90: the cell's effect is still promised in
 * full, but only 1 coin may be paid and ranked.
 */
const MURAH = { indeks: 8, gift: 'Murah', koin: 1 };
/**
 * Costs more than its cell, whose price is HARGA[1], 4: the promise is then that of 120 coins.
 */
const MAHAL = { indeks: 1, gift: 'Mahal', koin: 120 };

type Aksi = Pick<PesanAksi, 'kind' | 'koin' | 'km' | 'kg'> & { n: number; by: string };

/**
 * One game's way to state a promise and to carry it out. The test passes the same side and gift to
 * sel and mainkan, so their metres must be in the same unit, or both in steps.
 */
interface BarisGame {
  game: string;
  aturan?: object;
  /** Where the board is, when it is not the document's own: in the two-camp mode, whose page has no guide. */
  papan?(setelan: Rekam): unknown;
  /** The text of a tier's cell on the settings page, at a price. */
  sel(setelan: Rekam, tim: Tim, koin: number, indeks: number): string;
  /** Plays the actions; answers the metres that they move, and the coins with which the page ranks their giver. */
  mainkan(aksi: Aksi[], tim: Tim, atur: unknown): { meter: number; koin?: number };
}

const duaKubu = (game: 'pacu3' | 'kualibelanga'): BarisGame => ({
  game,
  aturan: { cara: 'duakubu' },
  // This must lead to the board inside the document itself, as the test writes its prices and
  // gifts through it.
  papan: ({ aturan }) => keRekam(keRekam(aturan).duakubu).tangga,
  // The text is made for a whole board, so one is built whose first tier has the wanted price and
  // whose others rise by one: 90 gives 90, 91 and so on up to 99. Only the first tier's text is
  // used.
  sel(_, __, koin) {
    const [baris] = barisTingkatDuaKubu(
      game,
      cleanPapanDuaKubu([koin, ...HARGA.slice(1).map((_, i) => koin + i + 1)]),
      0,
    );
    return teksEfekTingkatDuaKubu(baris);
  },
  mainkan(aksi, tim, atur) {
    const inti = buatIntiDuaKubu({ tangga: keRekam(keRekam(atur).duakubu).tangga });
    for (const satu of aksi) inti.terima(masukanDariAksi(satu));
    // The first place on the side's podium is the giver's, as nobody else gives in this core.
    return { meter: inti.S.akun.kirim[tim], koin: inti.podiumTim()[tim][0].koin };
  },
});

const GAME: BarisGame[] = [
  {
    game: 'tanjakan',
    sel: ({ aturan }, tim, koin) => teksMeterTanjakan(aturan as object, tim, koin),
    mainkan(aksi, _, aturan) {
      const { inti, bus, mulai, main, S } = buatIntiTanjakan();
      inti.atur({ aturan });
      mulai();
      for (const { kind, n, by, koin } of aksi) bus.ingest(kind, n, by, '', '', koin);
      main(20, () => S.pushes.length > 0);
      return { meter: S.pushes.reduce((jumlah, { m }) => jumlah + Math.abs(m), 0) };
    },
  },
  {
    game: 'tangga',
    aturan: { versi: 'melayang' },
    sel: (setelan, tim, koin, i) => teksAksiM(KIND_MELAYANG[tim][i], 1, koin, setelan as object),
    mainkan(aksi) {
      const inti = buatIntiMelayang();
      // An action for which the core answers nothing counts as zero steps.
      return { meter: aksi.reduce((jumlah, satu) => jumlah + (inti.terimaGift(satu)?.tangga ?? 0), 0) };
    },
  },
  {
    game: 'pacu3',
    sel: ({ aturan }, tim, koin) => efekGift(aturan as object, tim, koin),
    mainkan(aksi, tim) {
      const inti = buatIntiPacu3();
      inti.paksaFase('main');
      for (const satu of aksi) inti.terimaGift(satu);
      return inti.S.top[tim].Ani;
    },
  },
  duaKubu('pacu3'),
  duaKubu('kualibelanga'),
  {
    game: 'zombi',
    sel: ({ aturan }, tim, koin) => teksMeterZombi(aturan as object, tim, koin),
    mainkan(aksi, tim, aturan) {
      const { S, kirim } = siapkanZombi({ aturan });
      for (const { kind, n, by, koin, kg } of aksi) kirim(kind, n, by, koin, '', kg);
      // The zombie game keeps its rankings under its own side names: maju is lapar and mundur is
      // kebun. Metres are in mvpM, coins in mvp.
      const sisi = tim === 'maju' ? 'lapar' : 'kebun';
      return { meter: S.mvpM[sisi].get('Ani') ?? 0, koin: S.mvp[sisi].get('Ani') };
    },
  },
  {
    game: 'pentoldaki',
    sel: ({ aturan }, tim, koin) => teksMeterPentoldaki(aturan as object, tim, koin),
    mainkan(aksi, tim) {
      const { inti, bus, jalan } = siapkanPentoldaki({ sinematik: 'mati' });
      for (const { kind, n, by, koin, kg } of aksi) bus.ingest(kind, n, by, '', '', koin, kg);
      jalan(0.1);
      return { meter: inti.akun().mMasuk[tim], koin: inti.S.anggota[tim].Ani.koin };
    },
  },
  {
    game: 'bendungan',
    sel: ({ aturan }, tim, koin, i) => efekAksiBendungan(TANGGA_KIND_BENDUNGAN[tim][i], 1, aturan as object, koin),
    mainkan(aksi, tim) {
      const { bus, inti } = bukaBendungan();
      // Two seconds in steps of 1/120, once before the gift and once after it, so that its effect
      // is in the totals when they are read.
      const jalan = () => Array.from({ length: 240 }, () => inti.step(1 / 120));
      jalan();
      for (const { kind, n, by, koin, kg } of aksi) bus.ingest(kind, n, by, '', '', koin, kg);
      jalan();
      const sisi = tim === 'maju' ? 'jaga' : 'banjir';
      // Both rankings keep their amount in a field called m: in mvp it is metres, in koinTim it is
      // coins.
      return { meter: inti.S.mvp[sisi].Ani.m, koin: inti.S.koinTim[sisi].Ani.m };
    },
  },
];

/** The metres, or steps, that a text promises. */
function janji(teks: string): number {
  // "1.250,5 cm" becomes 1250.5 and then 12.505 metres; steps are taken as they are. A text
  // without a distance gives NaN, which is close to no number, so the expectation fails.
  const [, angka, satuan] = /([\d.]+(?:,\d+)?) (cm|m|tangga)/.exec(teks) ?? [];
  return Number(angka?.replaceAll('.', '').replace(',', '.')) / (satuan === 'cm' ? 100 : 1);
}

it.each(GAME)('$game $aturan moves what the cell and the guide promise, whatever a gift costs', (baris) => {
  const aturanGame = cariAturan(baris.game);
  const setelan = keRekam(structuredClone(aturanGame?.bawaan()));
  Object.assign(keRekam(setelan.aturan), baris.aturan);
  const papan = keRekam(baris.papan ? baris.papan(setelan) : setelan.papan);
  papan.koin = HARGA;
  for (const tim of DAFTAR_TIM) {
    for (const { indeks, gift, koin } of [MURAH, MAHAL]) {
      // The cell's list is replaced, not added to. With the side in its name, each gift can be
      // told apart in the guide and by the rules.
      (keRekam(papan.gift)[tim] as unknown[])[indeks] = [{ gift: `${gift} ${tim}`, giftId: 0, img: '', koin }];
    }
  }
  const main = aturanGame?.main(aturanGame.bersihkan(setelan));
  const pesan = main?.pesanSetelan() ?? [];
  const atur = pesan.flatMap((satu) => (satu.t === 'tn_atur' ? satu.aturan : []))[0];
  const panduan = pesan.flatMap((satu) => (satu.t === 'tn_set' ? (satu.items ?? []) : [])).map(keRekam);

  for (const tim of DAFTAR_TIM) {
    for (const { indeks, gift, koin } of [MURAH, MAHAL]) {
      const nama = `${gift} ${tim}`;
      // A gift that is worth more than its cell counts in full.
      const dijanjikan = janji(baris.sel(setelan, tim, Math.max(koin, HARGA[indeks]), indeks));
      const barisPanduan = panduan.find((satu) => satu.gift === nama);
      // Left out where the live sends no guide rows, and in the two-camp mode.
      if (panduan.length > 0 && !baris.papan)
        expect(janji(String(barisPanduan?.ket)), `guide of ${nama}`).toBeCloseTo(dijanjikan, 1);
      const aksi = main?.gift({ gift: nama, giftId: 0, koin }, tim) ?? [];
      // Where an action has kg, that is counted instead of koin, times its number: three at 40
      // coins are 120.
      const dibayar = aksi.reduce((jumlah, satu) => jumlah + (satu.kg ?? satu.koin ?? 0) * (satu.n ?? 1), 0);
      expect(dibayar, `paid for ${nama}`).toBeCloseTo(koin, 1);
      const hasil = baris.mainkan(
        aksi.map((satu) => ({ n: 1, by: 'Ani', ...satu })),
        tim,
        atur,
      );
      // With no decimals the two may differ by less than half a metre or step.
      expect(hasil.meter, `metres of ${nama}`).toBeCloseTo(dijanjikan, 0);
      // A game whose mainkan answers no coins is not checked for its ranking: the price is then
      // compared with itself.
      expect(hasil.koin ?? koin, `ranking of ${nama}`).toBeCloseTo(koin, 1);
    }
  }
});

it.each([
  ['pacu3', kindPapanHarga],
  ['pentoldaki', kindPapanPentoldaki],
] as const)('%s: the page names the action that a gift brings, on the board or not', (game, kindKoin) => {
  const aturanGame = cariAturan(game);
  const setelan = keRekam(structuredClone(aturanGame?.bawaan()));
  const papan = setelan.papan as PapanGift;
  papan.koin = [1, 5, 10, 20, 50, 300, 400, 500, 600, 700];
  const sel = { gift: 'Tiga Puluh', giftId: 0, img: '', koin: 30 };
  // The gift's 30 coins lie between its cell's price of 20 and the next cell's 50, so the note has
  // to tell its action by price.
  papan.gift.maju[3] = [sel];
  const main = aturanGame?.main(aturanGame.bersihkan(setelan));
  const sebut = (kind = '') => aturanGame?.aksi(kind)?.label ?? '';
  const aksi = (gift: string, koin: number) => sebut(main?.gift({ gift, giftId: 0, koin }, 'maju')[0].kind);

  // A board of the single price 30 is given to kindKoin, whose first kind for maju is the action
  // that the note should name.
  const catatan = catatanGiftSel(sel, 3, papan, undefined, (koin) => sebut(kindKoin([koin]).maju[0]));
  expect(catatan).toBe(`Gift ini 30 koin; aksinya ${aksi(sel.gift, 30)}`);
  const panduan = main?.pesanSetelan().flatMap((satu) => (satu.t === 'tn_set' ? (satu.items ?? []) : [])) ?? [];
  // Pentol Mendaki has no guide on the broadcast.
  for (const { gift, nama } of panduan.map(keRekam)) if (gift === sel.gift) expect(nama).toBe(aksi(sel.gift, 30));
  // The prices from 2 to 801 at which a gift that is not on the board brings another action than
  // one coin less would.
  const berganti = Array.from({ length: 800 }, (_, i) => i + 2).filter((n) => aksi('Lain', n) !== aksi('Lain', n - 1));
  // Every number in the note must be such a price, in rising order. A note without numbers gives
  // undefined, which does not equal even an empty list.
  expect(catatanMenurutKoin(ambilDefinisiGame(game)).match(/\d+/g)?.map(Number)).toEqual(berganti);
});
