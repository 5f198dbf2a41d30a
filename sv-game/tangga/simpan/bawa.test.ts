/*
 * Plays rounds in one version's core, carries them through a test storage into the other version,
 * and checks that they go on as they would have without the switch. One helper packs a core's
 * state into a new storage, and the other restores a fresh core from a storage, as a page does at
 * its start. A test chains the two and then runs the cores on or compares their state. Restored
 * cards land in the module-wide `keadaanTangga`, not in the core that is returned. The later tests
 * cover the cap on pushes, refused records and the melayang snapshot.
 */
import { describe, expect, it } from 'vitest';
import { buatPenyimpanan } from '../../../uji/penyimpanan';
import { bacaUrutan } from '../../runtime/sambungan/urutan';
import type { Rekam } from '../../shared/bersih/saring';
import type { VersiTangga } from '../../shared/tangga/aturan';
import { jalankan } from '../inti/bantu-uji';
import { buatIntiTangga } from '../inti/klasik';
import { buatIntiMelayang } from '../inti/melayang';
import type { IntiTangga } from '../inti/tipe';
import { keadaanTangga } from '../keadaan';
import { simpananLama } from '../klasik/bawa';
import { simpananMelayang } from '../melayang/simpan';
import { pulihkanKartu } from '../splash';
import { type OpsiSimpanBawa, simpanBawa } from './bawa';
import { kemasBawa, rapikanSisa, type SisaBawa } from './kemas';

const AV = 'https://foto.example/sari.webp';
type Penyimpanan = ReturnType<typeof buatPenyimpanan>;

/** A page of that version starts with the built-in rules, and takes what it finds. */
function buka(versi: VersiTangga, penyimpanan: Penyimpanan, syarat: { sesi?: string } = {}) {
  // The melayang core is built for either version, but serves as `inti` only when `versi` is not
  // "lama".
  const melayang = buatIntiMelayang();
  const inti = versi === 'lama' ? buatIntiTangga() : melayang;
  const { gudang, catatan } = versi === 'lama' ? simpananLama({ inti }) : simpananMelayang({ inti: melayang });
  function pakai(isi: Rekam) {
    pulihkanKartu(isi.kartu);
    return inti.dariPotret(isi);
  }
  // `syarat` can add a session to the restore; without one, a record of any session is accepted.
  gudang.pulihkan({ penyimpanan, pakai, ...syarat });
  return { inti, S: inti.S, catatan, simpan: () => gudang.simpan({ penyimpanan, S: inti.potret() }) };
}

/**
 * Leaves a round for the other version under session "abc". `lain` is spread last, so a test can
 * replace any field, for example to age the record or to send it to the wrong version.
 */
function tinggalkan({ S }: IntiTangga, lain: Partial<OpsiSimpanBawa> = {}) {
  const penyimpanan = buatPenyimpanan();
  const ke = S.versi === 'lama' ? 'melayang' : 'lama';
  simpanBawa({ penyimpanan, dari: S.versi, ke, sesi: 'abc', wseq: 41, data: kemasBawa(S), aturan: S.A, ...lain });
  return penyimpanan;
}

describe.each([
  ['lama', 'melayang', buatIntiTangga],
  ['melayang', 'lama', buatIntiMelayang],
] as const)('from %s to %s', (_dari, ke, buat) => {
  // The name "constructor" is among the senders because a plain object would find an inherited
  // function under that key instead of the sender's tally.
  it("goes on in mid-push under the streamer's rules, not the built-in ones", () => {
    const lama = buat({ aturan: { puncak: 3000, hpTembok: 5000, sinematik: 'mati' } });
    lama.ke(2400);
    lama.setTembok(1, 1200);
    lama.setWin(-3);
    // Flows, a push that is about to hit, and queues.
    for (const by of ['Sari', 'constructor', 'Budi']) lama.terimaGift({ kind: 'naik2', km: 'sepatuPegas', by });
    lama.terimaGift({ kind: 'likeTurun', km: 'likeTurun', n: 30, by: 'Dewi' });
    jalankan(lama, 2);
    lama.terimaGift({ kind: 'turun3', km: 'jimatBayang', by: 'Joko' });

    const penyimpanan = tinggalkan(lama);
    const { inti, S } = buka(ke, penyimpanan);
    // The restore has already happened by now, so the position and walls must have survived it
    // under the carried rules; setting the rules afterwards could not bring back what was cut.
    inti.atur(lama.S.A);
    expect(inti.status()).toMatchObject({ win: -3, ronde: 1, t1: 1200, t2: 5000 });
    expect([S.pos, S.koin, S.top.naik.constructor]).toMatchObject([lama.S.pos, { naik: 30, turun: 30 }, { koin: 10 }]);
    expect(bacaUrutan(penyimpanan, 'tangga')).toEqual({ sesi: 'abc', wseq: 41 });
    for (const satu of [lama, inti]) jalankan(satu, 90);
    // The three up pushes add 420, which is 140 each, and the down pushes take 30 and 500, so both
    // cores must end at 2400 + 420 - 530 = 2290.
    expect(S.pos).toBeCloseTo(2400 + 420 - 30 - 500);
    expect(S.pos).toBeCloseTo(lama.S.pos);
  });

  it('names who still has to be read, with an action that this version has', () => {
    const { S } = buat();
    const akey = S.versi === 'lama' ? 'naik4' : 'naik.pinisiLangit';
    const kartu = [{ sisi: 'naik' as const, akey, tier: 4, nama: 'Sari', n: 2, tangga: 7, emas: true, tunggu: 20 }];
    buka(ke, tinggalkan(buat(), { data: { ...kemasBawa(S), kartu } }));
    const { naik, turun } = keadaanTangga.splashAntre;
    // Two pushes of 7 steps give the total of 14. The lane id "naik.pinisiLangit" has to come out
    // as "naik4", while a "naik4" from the classic version stays as it is.
    expect([naik, turun]).toMatchObject([[{ nama: 'Sari', akey: 'naik4', tanggaTotal: 14, emas: true }], []]);
  });

  it('neither wins a round twice nor loses who gives while its result shows, nor lets its countdown start anew', () => {
    const lama = buat();
    lama.ke(1000);
    jalankan(lama, 4.5);
    // The carry-over holds the countdown's number and the time within it, so 4.5 seconds in, the
    // new core must have as much left as the old one.
    expect(buka(ke, tinggalkan(lama)).inti.sisaHitung()).toBeCloseTo(lama.sisaHitung());
    jalankan(lama, lama.sisaHitung() + 1);
    // This gift comes while the result shows, so it belongs to the next round: Joko must lead the
    // down side in round 2 with his 1 coin.
    lama.terimaGift({ kind: 'turun1', km: 'kulitPisang', by: 'Joko' });
    const { inti } = buka(ke, tinggalkan(lama));
    expect(inti.status()).toMatchObject({ fase: 'menang', win: 1, ronde: 1 });
    jalankan(inti, 30);
    expect(inti.status()).toMatchObject({ fase: 'main', win: 1, ronde: 2, pos: 1 });
    expect(inti.teratas('turun')).toMatchObject([{ nama: 'Joko', koin: 1 }]);
  });
});

/**
 * Has neither `kind` nor `km` by default, so that each case names its push the way the version it
 * comes from does.
 */
const sisa = (lain: Partial<SisaBawa>): SisaBawa => ({
  ...{ sisi: 'naik', nama: 'Sari', av: '', koin: 0, tangga: 7, dur: 2, gratis: false, like: false },
  ...lain,
});

// Coins can decide the lane: at 299 a "naik4" goes to "naik.jembatanPelangi", while at 0 it keeps
// its own key. Whatever the lane, the 7 steps and 2 seconds must stay.
it.each<[VersiTangga, Partial<SisaBawa>, string]>([
  ['melayang', { kind: 'naik4', koin: 299 }, 'naik.jembatanPelangi'],
  ['melayang', { kind: 'naik4' }, 'naik4'],
  ['melayang', { kind: 'likeTurun', sisi: 'turun', like: true }, 'likeTurun'],
  ['lama', { km: 'keretaAwan', koin: 499 }, 'naik4'],
  ['lama', { km: 'guritaAwan', sisi: 'turun' }, 'turun4'],
  ['lama', { km: 'nagaMerah', koin: 12 }, 'naik2'],
])('in %s a carried %o flows in the lane %s with exactly its steps', (ke, dorong, akey) => {
  const asal = ke === 'lama' ? buatIntiMelayang() : buatIntiTangga();
  const { inti, S } = buka(ke, tinggalkan(asal, { data: { ...kemasBawa(asal.S), sisa: [sisa(dorong)] } }));
  jalankan(inti, 1);
  expect(S.arus).toMatchObject([{ akey, delta: 7, dur: 2, nama: 'Sari' }]);
});

// The cap is 200, and each group sets one place aside for its merged push. One group of 250 keeps
// 199 and merges 51; five groups of 50 keep 39 each and merge 11. With 3 and 300, the small group
// is kept whole and the large one keeps 195, which makes 199 in all because the small group's
// reserved place stays empty.
it.each([
  [[250], [199]],
  [
    [50, 50, 50, 50, 50],
    [39, 39, 39, 39, 39],
  ],
  [
    [3, 300],
    [3, 195],
  ],
])('keeps of %j pushes %j as they are, and all their steps and seconds', (banyak, utuh) => {
  const rapi = rapikanSisa(banyak.flatMap((n, i) => Array.from({ length: n }, () => sisa({ kind: `k${i}` }))));
  for (const [i, n] of banyak.entries()) {
    const milik = rapi.filter(({ kind }) => kind === `k${i}`);
    expect(milik.filter(({ nama }) => nama !== 'penonton dkk')).toHaveLength(utuh[i]);
    expect(milik.reduce(([a, b], { tangga, dur }) => [a + tangga, b + dur], [0, 0])).toEqual([7 * n, 2 * n]);
  }
});

// The first three records are removed once refused. The last is meant for the other version, so it
// stays in storage and gives no reason.
it.each([
  ['kedaluwarsa', { at: Date.now() - 121_000 }, null, false],
  ['sesi lain', { sesi: 'xyz' }, null, false],
  ['rusak', {}, '{"v":1', false],
  ['', { ke: 'lama' }, null, true],
] as const)('melayang starts afresh with the reason "%s"', (alasan, lain, teks, tetap) => {
  const lama = buatIntiTangga();
  lama.ke(300);
  const penyimpanan = tinggalkan(lama, lain);
  if (teks) penyimpanan.setItem('sv.tangga.bawa', teks);
  // "ABC" matches the stored "abc" because case is ignored, so only the row with "xyz" fails on
  // its session.
  const { S, catatan } = buka('melayang', penyimpanan, { sesi: 'ABC' });
  expect([S.pos, catatan]).toEqual([1, { bawa: null, galatBawa: alasan }]);
  expect(penyimpanan.getItem('sv.tangga.bawa') !== null).toBe(tetap);
});

it('keeps a carry-over until a melayang snapshot holds it, and seats the most generous of many senders', () => {
  const lama = buatIntiTangga({ aturan: { sinematik: 'mati' } });
  for (let i = 0; i < 300; i++) lama.terimaGift({ kind: 'naik1', by: `P${i}` });
  lama.terimaGift({ kind: 'turun4', by: 'Sultan' });
  const penyimpanan = tinggalkan(lama);
  buka('melayang', penyimpanan);
  // The first opening never saved, so the second must find the record again; only the save below
  // may remove it.
  const kedua = buka('melayang', penyimpanan);
  expect(kedua.S.roster.Sultan).toMatchObject({ tim: 'mundur', koin: 100 });
  expect(kedua.inti.tertunda()).toBe(5000);
  kedua.simpan();
  expect(penyimpanan.getItem('sv.tangga.bawa')).toBeNull();
});

it('stores each avatar of a melayang round once, and reads the same round back', () => {
  const penyimpanan = buatPenyimpanan();
  const { inti, simpan } = buka('melayang', penyimpanan);
  // On a plain object, assigning to "__proto__" sets the prototype instead of adding an entry, so
  // this sender would be lost.
  for (const nama of ['Sari', '__proto__', 'Budi']) inti.terimaGift({ km: 'balonPeri', by: nama, av: AV });
  inti.terimaGift({ km: 'likeNaik', n: 2 });
  simpan();
  const teks = penyimpanan.getItem('sv.tangga.melayang.ronde') ?? '';
  expect([teks.split(AV).length - 1, teks.includes('ekstraN')]).toEqual([1, false]);
  expect(buka('melayang', penyimpanan).inti.potret()).toEqual(inti.potret());
  expect(buka('lama', penyimpanan).inti.tertunda()).toBe(0);
});
