/*
 * Plays the pretended games with time moved by hand: `buka` builds one from `TIRUAN`, `kirim`
 * sends it actions, and `jalan` steps it forward. Finished rounds collect in `hasil`, while
 * `papan` and `fase` show the present state. Many expected values rest on the race's phases: a
 * lobby as long as the rules say, 3 s of countdown, the race, then 15 s of results.
 */
import { expect, it } from 'vitest';
import { buatAcak } from '../../../sv-game/shared/acak';
import { pesanGiftM } from '../../../sv-game/shared/menara';
import type { HasilOverlay, PapanLombaRoblox } from '../../../sv-game/shared/roblox/pesan';
import type { AksiRoblox } from '../../roblox/tipe';
import { TIRUAN } from '.';
import type { Tiruan } from './tipe';

/**
 * Leader first and six rows at most, so a runner further down would be missing here.
 */
const pelari = ({ papan }: Pick<Tiruan, 'papan'>) => (papan() as PapanLombaRoblox).urut;
/**
 * The id is the name, so sending under the same name twice means the same person.
 */
const orang = (nama: string) => ({ id: nama, nama, avatar: '' });

function buka(game: keyof typeof TIRUAN, aturan: object = {}) {
  const hasil: (HasilOverlay & { bagiHost: string })[] = [];
  // The host's outcome is kept as `bagiHost` because the tower's result already has a `hasil` of
  // its own.
  const tiruan = TIRUAN[game]({
    ...{ host: orang('Host'), ronde: 1, aturan, acak: buatAcak(1) },
    pendengar: { efek() {}, hasil: (isi, catatan) => hasil.push({ ...isi, bagiHost: catatan.hasil }) },
  });
  return {
    ...tiruan,
    hasil,
    // `isi` comes last and overrides the defaults. Without `gratis` an action counts as paid,
    // which gets its sender a place even in a full race.
    kirim: (nama: string, isi: Partial<AksiRoblox>) =>
      tiruan.aksi({ siapa: orang(nama), kind: '', n: 1, koin: 1, ...isi }),
    jalan(detik: number) {
      // 0.25 adds up without rounding error, so `jalan(20)` is exactly 80 steps, the same step
      // length as the real timer's.
      for (let t = 0; t < detik; t += 0.25) tiruan.langkah(0.25);
    },
  };
}

it('runs a race in which pushes of the lobby count, the leader is set back and a test wins nothing', () => {
  const lari = buka('lari', { lamaLomba: 120, lobi: 5, tema: ['salju', 'kota'] });
  lari.kirim('Ani', { dorong: 300 });
  lari.kirim('Budi', { dorong: 200 });
  // 5 s of lobby and 3 s of countdown leave 12 s of race. At 5670 / 120 = 47.25 studs a second
  // that is 567 studs, so Ani stands at 867 and Budi at 767.
  lari.jalan(20);
  // Without a known `kind` the leader is hit: Ani falls to 717, behind Budi.
  lari.kirim('Cici', { tahan: 150 });
  lari.kirim('Coba', { dorong: 9999, uji: true });
  // After 112 s of race Budi has 200 + 5292 = 5492 studs, still short of 5670; he finishes at 116
  // s. Coba is far past the finish, but test runners neither end the race nor count among its 4
  // participants.
  lari.jalan(100);
  expect(lari.hasil).toEqual([]);
  lari.jalan(20);
  expect(lari.hasil).toMatchObject([{ juara: ['Budi', 'Ani', 'Host'], tema: 'salju', peserta: 4, bagiHost: 'kalah' }]);
  expect(lari.papan()).toMatchObject({ fase: 'lobi', ronde: 2, tema: 'kota', peserta: 4 });
});

// The host is not counted as a rider, so Ani alone fills a count of 1 but not of 2. Once it is
// filled, the lobby lasts 10 s more.
it.each([
  [{ mode: 'tombol' }, 'lobi'],
  [{ mode: 'waktu', waktu: 10 }, 'lari'],
  [{ mode: 'otomatis', otomatisJumlah: 2 }, 'lobi'],
  [{ mode: 'otomatis', otomatisJumlah: 1 }, 'lari'],
])('starts the carts by %j, and always by the button', (aturan, fase) => {
  const gerobak = buka('gerobak', aturan);
  gerobak.ikut(orang('Ani'));
  gerobak.jalan(20);
  expect(gerobak.fase()).toBe(fase);
  gerobak.mulai?.();
  gerobak.jalan(4);
  expect(gerobak.fase()).toBe('lari');
});

it('starts the second carts only once enough riders have boarded again', () => {
  const gerobak = buka('gerobak', { mode: 'otomatis', otomatisJumlah: 1 });
  gerobak.ikut(orang('Ani'));
  gerobak.akhiri();
  // 15 s of results, then 25 s of lobby. Ani is still on board but no longer `hadir`, since the
  // end of a race clears that mark, so she does not count until she writes.
  gerobak.jalan(40);
  expect(gerobak.fase()).toBe('lobi');
  gerobak.hadir?.(orang('Ani'), 'chat');
  gerobak.jalan(5);
  // Her comment is counted at 25.25 s, which sets the lobby's end at 35.25 s. At 30 s there are
  // 5.25 s left, shown as 6; with the countdown, the carts leave 8.25 s later.
  expect(gerobak.papan()).toMatchObject({ fase: 'lobi', lobi: 6 });
  gerobak.jalan(9);
  expect(gerobak.fase()).toBe('lari');
});

// Cici runs third, so `tomat` hits Ani just ahead of her, while kinds without a target of their
// own hit Budi, the leader. `meteor` takes the three foremost other than the sender, and so
// reaches Dedi behind her.
it.each([
  ['tomat', { henti: 2 }, ['Ani']],
  ['lem', { henti: 2 }, ['Budi']],
  ['topan', { tahan: 40 }, ['Budi']],
  ['meteor', { tahan: 40 }, ['Budi', 'Ani', 'Dedi']],
])('holds back whom %s names, in a race and from the lobby, but nobody for a test', (kind, hambatan, kena) => {
  for (const dari of ['lobi', 'lari', 'uji']) {
    const lari = buka('lari', { lobi: 5 });
    const jarak = () => Object.fromEntries(pelari(lari).map(({ nama, m }) => [nama, m]));
    for (const [i, nama] of ['Budi', 'Ani', 'Cici', 'Dedi'].entries()) lari.kirim(nama, { dorong: 800 - i * 200 });
    // Hindrances from the lobby wait until the start, when the stored pushes have put the runners
    // in order.
    if (dari === 'lobi') lari.kirim('Cici', { kind, ...hambatan });
    lari.jalan(8.5);
    if (dari !== 'lobi') lari.kirim(dari === 'uji' ? 'Coba' : 'Cici', { kind, ...hambatan, uji: dari === 'uji' });
    lari.jalan(4);
    const { Budi, Ani, Cici, Dedi, Host } = jarak();
    // Without their starting pushes all would be level with the host; whoever lies more than a
    // stud behind him was held back.
    const tertahan = Object.entries({ Budi: Budi - 800, Ani: Ani - 600, Cici: Cici - 400, Dedi: Dedi - 200 });
    expect(tertahan.flatMap(([nama, m]) => (m < Host - 1 ? [nama] : []))).toEqual(dari === 'uji' ? [] : kena);
  }
});

// The host takes one of the three places, so Dedi has to wait. Under `aktif` he goes before Ani
// and Budi, who stay but have paid nothing; under `semua` both keep their places; under `reset`
// only the host stays, and Ani's like does not bring her back.
it.each([
  ['aktif', ['Host', 'Dedi', 'Ani']],
  ['semua', ['Host', 'Ani', 'Budi']],
  ['reset', ['Host', 'Dedi']],
])('chooses the runners of the next race: %s', (peserta, urut) => {
  const lari = buka('lari', { lobi: 5, maksPelari: 3, peserta });
  for (const nama of ['Ani', 'Budi', 'Dedi']) lari.ikut(orang(nama));
  lari.akhiri();
  lari.jalan(15);
  lari.hadir?.(orang('Ani'), 'like');
  lari.akhiri();
  // One second short of the 15, so the board still shows the second race's runners.
  lari.jalan(14);
  expect(pelari(lari).map(({ nama }) => nama)).toEqual(urut);
});

it.each<[keyof typeof TIRUAN, object, (tiruan: ReturnType<typeof buka>) => void, object, object]>([
  ['lari', { tema: ['kota'] }, (lari) => lari.mulai?.(), { tema: ['salju'] }, { tema: 'kota' }],
  ['jelajah', { lap: 2 }, (jelajah) => jelajah.mulai?.(), { lap: 1 }, { lap: 2, panjang: 18_000 }],
  ['sultanbola', { perBabak: 20 }, (bola) => bola.kirim('Ani', { kind: 'hujan', n: 4 }), { perBabak: 5 }, { per: 20 }],
  [
    'menara',
    { hpTembok: 1000 },
    (menara) => menara.kirim('Ani', { mn: pesanGiftM({ nama: 'Ani', km: 'jimatBayang' }) }),
    { hpTembok: 100 },
    { jeda: false },
  ],
])('keeps the rules of a running round: %s %j', (game, aturan, mulai, baru, papan) => {
  const tiruan = buka(game, aturan);
  mulai(tiruan);
  tiruan.jalan(7);
  // New rules come in the middle of the round; a race takes over its track only in the lobby or at
  // the next round.
  tiruan.atur(baru);
  tiruan.jalan(6);
  expect(tiruan.papan()).toMatchObject(papan);
});

it('shows a winner who was pushed beyond the finish in the zone of the finish', () => {
  const jelajah = buka('jelajah');
  jelajah.mulai?.();
  jelajah.jalan(4);
  jelajah.kirim('Ani', { dorong: 15_000 });
  jelajah.jalan(1);
  // Both the row and the zone are capped at the track's 9000 studs, though Ani was pushed past
  // 15,000.
  expect(jelajah.papan()).toMatchObject({ fase: 'hasil', tema: 'stadion', urut: [{ nama: 'Ani', m: 9000 }, {}] });
});

// Each turn is a race ended from the lobby, where the push of 50 decides the winner. Budi's win
// starts a new run of 1, but Ani's best of 2 stays.
it('keeps the long run’s taps and streaks', () => {
  const jelajah = buka('jelajah');
  for (const nama of ['Ani', 'Ani', 'Budi']) {
    jelajah.kirim(nama, { dorong: 50, tap: 10 });
    jelajah.akhiri();
    jelajah.jalan(16);
  }
  expect(jelajah.papan()).toMatchObject({
    tap: [
      { nama: 'Ani', n: 20 },
      { nama: 'Budi', n: 10 },
    ],
    streak: {
      top: [
        { nama: 'Ani', v: 2 },
        { nama: 'Budi', v: 1 },
      ],
      bertahan: { nama: 'Budi', s: 1 },
    },
  });
});

it('lets every kick be taken, those of a finished babak in the next one', () => {
  const bola = buka('sultanbola', { perBabak: 5, likeMaksBabak: 2 });
  bola.kirim('Ani', { kind: 'hujan', n: 5 });
  bola.kirim('Budi', { kind: 'biasa', n: 9, gratis: 'like' });
  bola.jalan(16);
  expect(bola.papan()).toMatchObject({ fase: 'akhir', ke: 7, tunda: 4, giliran: null });
  expect(bola.hasil).toMatchObject([{ ronde: 1, juara: expect.arrayContaining(['Ani']) }]);
  bola.jalan(15);
  expect(bola.papan()).toMatchObject({ fase: 'main', ronde: 2, ke: 4, tunda: 1 });
});

it('lets a held summit win and two broken walls lose, and carries domination over', () => {
  const menara = buka('menara', { hpTembok: 100, hitung: 3 });
  const kirim = (nama: string, km: string) => menara.kirim(nama, { mn: pesanGiftM({ nama, km }) });
  kirim('Ani', 'becakTerbang');
  kirim('Budi', 'becakTerbang');
  kirim('Cici', 'kulitPisang');
  menara.jalan(1);
  expect(menara.papan()).toMatchObject({ kuasai: { naik: { nama: 'Ani', antre: 1 }, turun: null }, adu: 'kecil' });
  menara.jalan(14);
  // Only the first dominating push flows while the second waits. `kuasaiBawa` adds up the seconds
  // left in both, which the next round inherits; the supporters are cleared, hence the empty
  // `top`.
  expect(menara.hasil).toMatchObject([
    {
      bagiHost: 'menang',
      kuasaiBawa: { naik: expect.closeTo(64.6, 0) },
      podiumTim: { turun: [{ nama: 'Cici', tangga: 10 }] },
    },
  ]);
  expect(menara.papan()).toMatchObject({ jeda: true, top: { naik: [] } });

  // At the foot of the tower every net step down damages the wall, and two walls of 100 make 200
  // steps. The first push alone does not reach that; the second adds to the damage already done.
  const kalah = buka('menara', { hpTembok: 100 });
  kalah.kirim('Cici', { mn: pesanGiftM({ nama: 'Cici', km: 'serudukBadak' }) });
  kalah.jalan(20);
  expect(kalah.hasil).toEqual([]);
  kalah.kirim('Cici', { mn: pesanGiftM({ nama: 'Cici', km: 'emberTumpah' }) });
  kalah.jalan(7);
  expect(kalah.hasil).toMatchObject([{ bagiHost: 'kalah' }]);
});
