/*
 * Plays tanjakan through a whole test service and compares the actions that come out with short
 * text lines. The first test runs a table of events against changed prices, the second prices a
 * follow by the length of the running round, and the third checks the order of givers with equal
 * totals.
 */
import { expect, it } from 'vitest';
import { keRekam, type Rekam } from '../../../sv-game/shared/bersih/saring';
import type { SetelanTanjakan } from '../../../sv-game/shared/tanjakan';
import { ACARA, bukaLiveGame } from '../../../uji/live-game';

const { gift, chat, donasi, follow } = ACARA;

function ubah({ papan, aturan }: SetelanTanjakan) {
  papan.koin = [2, 4, 6, 8, 50, 60, 70, 80, 90, 100];
  // Index 7 is the eighth tier, priced at 80 above. The Corgi that costs 1 therefore counts as
  // koin=80, while kg keeps the 1.
  papan.gift.maju[7] = [{ gift: 'Corgi', giftId: 0, img: '', koin: 0 }];
  aturan.wilayahGift.maju = { gift: 'Lion', giftId: 0, img: '', koin: 0 };
  aturan.winGift.maju = { gift: 'Dragon', giftId: 0, img: '', koin: 0 };
  // On 10,000 m of road the 1,000 m of a follow come to koin=10, as the last row of the table
  // expects.
  Object.assign(aturan, { meterFollow: 1000, panjangArena: 10_000 });
}

it.each<[string, Rekam[], string[]]>([
  ['a cheap gift in a dear cell', [gift('Corgi', { unit: 1 })], ['roket ×1 km=barongsai koin=80 kg=1 papan-maju-8']],
  ['a dear gift in a cheap cell', [gift('Rose', { unit: 70 })], ['roket ×1 km=ojol koin=70 kg=70 papan-maju-1']],
  ['another gift', [chat('maju'), gift('Galaxy', { unit: 55 })], ['roket ×1 km=trukTangki koin=55 kg=55 tangga-maju']],
  ['a donation', [donasi(9000, 'maju')], ['roket ×1 km=konvoiMudik koin=90 donasi-maju']],
  [
    'a cheap gift in the special cell',
    [gift('Lion', { unit: 5 })],
    ['jetKawan ×1 km=wilayahMaju koin=2999 kg=5 tangga-maju'],
  ],
  [
    'a gift in the WIN cell that is worth a special move',
    [gift('Dragon', { unit: 5000 })],
    ['winTambah ×1 koin=5000 kg=5000 tangga-maju'],
  ],
  [
    'a gift in no cell that is worth both',
    [chat('maju'), gift('Galaxy', { unit: 5000 })],
    ['jetKawan ×1 km=wilayahMaju koin=5000 kg=5000 tangga-maju'],
  ],
  ['a follow of 1,000 m', [chat('maju'), follow], ['buldoserKawan ×1 km=busTelolet koin=10 gratis-maju-follow']],
])('decides %s at the streamer’s prices', async (_, events, aksi) => {
  const live = await bukaLiveGame('tanjakan', ubah);
  expect(await live.aksi(...events)).toEqual(aksi);
});

it('gives a follow its metres on the road of the running round, which a changed length leaves alone', async () => {
  const live = await bukaLiveGame('tanjakan', ({ aturan }: SetelanTanjakan) =>
    Object.assign(aturan, { meterFollow: 1000 }),
  );
  live.jendela.kirim({ t: 'tn_status', panjang: 10_000 });
  // The follow must wait until the service has taken in the new length, or it could still be
  // priced on the old road.
  await expect.poll(async () => (await live.klien.panggil('GET', '/v1/me')).isi.session.game.panjang).toBe(10_000);
  // The space after 10 keeps koin=100 from passing as well.
  expect(await live.aksi(follow)).toEqual([expect.stringContaining('koin=10 ')]);
});

it('ranks equal givers by who gave first', async () => {
  const live = await bukaLiveGame('tanjakan');
  const dari = (name: string) => gift('Rose', { user: { id: name, name } });
  // Zaki gives first but comes last by name, so sorting by name would fail here.
  await live.kirim(dari('Zaki'), dari('Ani'));
  // An earlier list may hold only the first giver, hence the wait for n to reach 2.
  const urut = await live.jendela.tunggu(({ t, maju }) => t === 'tn_pendukung' && keRekam(maju).n === 2);
  expect(keRekam(urut.maju).top).toMatchObject([{ nama: 'Zaki' }, { nama: 'Ani' }]);
  await live.akhiriRonde({ hasil: 'menang', ronde: 1, win: 1 });
  const podium = await live.jendela.tunggu(({ t }) => t === 'tn_podium');
  expect(podium.maju).toMatchObject([{ nama: 'Zaki' }, { nama: 'Ani' }]);
});
