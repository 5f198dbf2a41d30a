/*
 * Sends events through `cocokkanEvent` and checks which actions run, how often, and what is
 * counted. `live` makes one context per test, and its counters carry over from one call to the
 * next, so the expectations of a test depend on their order. `jalan` shortens the result to texts
 * such as `a×3`, while `kirim` returns all of it; both advance the counters.
 */
import { describe, expect, it } from 'vitest';
import { tanggaKoinBawaan } from '../../inti/dokumen/tangga-koin';
import { type AksiKustom, bersihkanAksi, type PemicuAksi } from '../../inti/model-aksi';
import { ambilSetelanPerlawanan } from '../../inti/model-aksi/perlawanan';
import type { EventLive } from '../../inti/toko/keadaan';
import { cocokKodeDonasi, cocokkanEvent, type KonteksCocok, teksHasilCocok } from './pencocok';

type IsiAksi = Omit<Partial<AksiKustom>, 'triggers'> & { triggers?: object[] };

/**
 * The cast lets a test write just the trigger fields that matter to it; `live` has `bersihkanAksi`
 * clean the action before it is matched.
 */
const aksi = (id: string, triggers: object[] = [], isi: IsiAksi = {}): AksiKustom => ({
  id,
  name: id.toUpperCase(),
  ...isi,
  triggers: triggers as PemicuAksi[],
});

/**
 * `tangga(1, 10)` gives tiers with the ids `t1` and `t10`. Their other fields come from the
 * default tiers at the same positions, which is where names such as Kecil come from.
 */
const tangga = (...min: number[]) => min.map((koin, i) => ({ ...tanggaKoinBawaan[i], id: `t${koin}`, min: koin }));

/** One live: every event meets the counters that the ones before it left. */
function live(actions: AksiKustom[], lain: Partial<KonteksCocok> = {}) {
  // Without `counters` in `lain`, the first event creates them on this object, so a test can read
  // them from `konteks` afterwards.
  const konteks: KonteksCocok = { actions: actions.map((isi) => bersihkanAksi(isi)), tiers: [], ...lain };
  const kirim = (e: Partial<EventLive>) => cocokkanEvent({ t: 'gift', ...e } as EventLive, konteks);
  const jalan = (e: Partial<EventLive>) => kirim(e).items.map(({ actionId, times }) => `${actionId}×${times}`);
  return { konteks, kirim, jalan };
}

const rose = { t: 'gift', gift: 'Rose', unit: 1 } as const;
const budi = { id: 'b', name: 'Budi' } as EventLive['user'];
const sari = { id: 's', name: 'Sari' } as EventLive['user'];
/**
 * Lower case and the outer spaces are deliberate: this trigger still has to match a gift named
 * `Rose`.
 */
const giftRose = { type: 'gift', giftName: ' rose ' };

describe('gifts', () => {
  it('counts the new gifts of a combo in the way the trigger asks for', () => {
    const { jalan, konteks } = live([
      aksi('tiap', [giftRose]),
      aksi('sekali', [{ ...giftRose, hitung: 'sekali' }]),
      aksi('tiga', [{ ...giftRose, hitung: 'n', n: 3 }]),
      aksi('orang', [{ ...giftRose, hitung: 'penonton' }]),
    ]);
    // Ten new gifts: `tiap` runs for each, `sekali` once for the combo, `tiga` for 3, 6 and 9, and
    // `orang` once for Budi.
    expect(jalan({ ...rose, repeat: 10, user: budi })).toEqual(['tiap×10', 'sekali×1', 'tiga×3', 'orang×1']);
    // The combo stands at 12, but `run` says that 2 are new. `tiga` reaches its fourth multiple
    // with them, `sekali` waits for the first event of a combo, and `orang` has already had Budi.
    expect(jalan({ ...rose, repeat: 12, run: 2, first: false, user: budi })).toEqual(['tiap×2', 'tiga×1']);
    expect(jalan({ ...rose, user: sari })).toEqual(['tiap×1', 'sekali×1', 'orang×1']);
    // The total adds up the new gifts, 10 + 2 + 1, and not the combo sizes.
    expect(konteks.counters?.tot?.gift).toBe(13);
  });

  // In the second row `once` is an array that already holds Budi's key for `orang`, so just `tiga`
  // runs. The NaN coins start again from 0.
  it.each([
    [{}, ['orang×1', 'tiga×1']],
    [{ koin: Number.NaN, tot: { follow: 2 }, once: ['penonton:orang:t:b'] }, ['tiga×1']],
  ])('completes the counters %j where they lie', (counters, jadi) => {
    const orang = aksi('orang', [{ ...giftRose, id: 't', hitung: 'penonton' }]);
    const { jalan } = live([orang, aksi('tiga', [{ ...giftRose, hitung: 'n', n: 3 }])], { counters });
    expect(jalan({ ...rose, repeat: 4, user: budi })).toEqual(jadi);
    // 4 gifts gave one multiple of 3, and 2 more make 6, the second one.
    expect(jalan({ ...rose, repeat: 2, user: budi })).toEqual(['tiga×1']);
    // This looks at the very object that was passed in, which shows that the counters are
    // completed and advanced in place.
    expect(counters).toMatchObject({ likes: 0, koin: 6, tot: { gift: 6 } });
  });

  it('ignores an event that adds no gift', () => {
    const { kirim, konteks } = live([aksi('a', [giftRose])]);
    // `run: 0` says that nothing is new, whatever `repeat` holds, so the coins stay at 0 as well.
    expect(kirim({ ...rose, repeat: 5, run: 0 })).toMatchObject({
      items: [],
      catatan: ['tidak ada gift baru di event ini'],
    });
    expect(konteks.counters?.koin).toBe(0);
  });

  it('keeps the actions of one scope together', () => {
    const { jalan } = live([
      aksi('a', [giftRose], { scope: 'global' }),
      aksi('b', [giftRose], { scope: 'tanjakan' }),
      aksi('c', [giftRose]),
    ]);
    // `c` has no scope and is grouped with the global `a`, ahead of `b`, although `b` comes before
    // it in the list.
    expect(jalan(rose)).toEqual(['a×1', 'c×1', 'b×1']);
  });

  // 99 coins are 3 × 30 and 9 × 1, as 9 is too little for the tier of 10. 45 coins are 1 × 30 and
  // 1 × 10 with 5 left over, which add one more run of the cheapest tier.
  it.each([
    [[1, 10, 30], 99, 1, ['a30×3', 'a1×9'], ''],
    [[10, 30], 45, 1, ['a30×1', 'a10×2'], 'sisa 5 koin dibulatkan ke atas ke Kecil'],
    [[1], 1, 44_999, ['a1×44999'], ''],
    [[10, 30], 0, 1, [], 'gift tanpa nilai koin: tidak dipecah ke tangga'],
  ])('splits over tiers from %j a gift of %d coins, %d times', (min, unit, repeat, hasil, catatan) => {
    const { jalan, kirim } = live(
      min.map((koin) => aksi(`a${koin}`, [], { tangga: `t${koin}` })),
      { tiers: tangga(...min) },
    );
    expect(jalan({ gift: 'Lain', unit, repeat })).toEqual(hasil);
    expect(kirim({ gift: 'Lain', unit, repeat }).catatan.at(-1)).toContain(catatan);
  });

  it('hands a resistance gift over instead of running its actions, but counts its coins', () => {
    const gift = { id: '5655', name: 'Rose' };
    const dok = { perlawanan: { serius: { gift, batal: gift }, skip: { gift: { id: '9' } } } };
    const perlawanan = ambilSetelanPerlawanan({
      docs: { aksi: { state: 'siap', data: { v: 1, actions: [], points: [], ...dok } } },
    });
    const actions = [aksi('a', [giftRose]), aksi('koin', [{ type: 'target', what: 'koin', nilai: 2 }])];
    const { konteks, kirim } = live(actions, { perlawanan });
    // `serius` and `batal` share one gift, and `konteks.serius` decides which of them it means.
    // This first Rose brings the coins to 1, still short of the target of 2.
    expect(kirim(rose)).toMatchObject({ khusus: 'serius', items: [] });
    konteks.serius = true;
    // The second Rose reaches the target, so `koin` runs, while `a` stays out although its trigger
    // names this gift.
    expect(kirim(rose)).toMatchObject({ khusus: 'batal', items: [{ actionId: 'koin', times: 1, sumber: 'gratis' }] });
    // The event has the gift id as a number and the settings have it as text; they still have to
    // match.
    expect(kirim({ giftId: 9, unit: 5 }).khusus).toBe('skip');
    expect(kirim({ unit: 5 }).khusus).toBeNull();
  });
});

describe('donations', () => {
  const donasi = (rp: number, lain = {}) => ({ t: 'donasi', rp, ...lain }) as const;
  const pilihan = { tiers: tangga(1, 10), maksDonasi: 1000, minDonasi: 50_000 };
  const bertangga = aksi('a10', [], { tangga: 't10' });

  it('runs the triggers first and splits the rest over the ladder', () => {
    const { jalan, kirim, konteks } = live([aksi('d', [{ type: 'donasi', minRp: 20_000 }]), bertangga], pilihan);
    // 75,000 pays for 3 × 20,000 and leaves 15,000, which is 15 coins. Just the tier of 10 has an
    // action, so it runs once, and once more for the 5 coins left over.
    expect(jalan(donasi(75_000))).toEqual(['d×3', 'a10×2']);
    expect(kirim(donasi(75_000)).catatan[0]).toBe('sisa Rp15.000 = 15 koin dipecah ke tangga');
    expect(jalan(donasi(75_000, { status: 'alert' }))).toEqual(['d×3']);
    // A test runs like the real thing, and counts for nothing.
    expect(jalan(donasi(75_000, { status: 'test' }))).toEqual(['d×3', 'a10×2']);
    // 45,000 is below `minDonasi`: the trigger still runs twice, but the rest of 5,000 does not go
    // to the ladder.
    expect(jalan(donasi(45_000, { status: 'test' }))).toEqual(['d×2']);
    // Two donations of 75,000 count; the one with status `alert` and the tests add nothing.
    expect(konteks.counters?.tot?.donasi).toBe(150_000);
  });

  it('takes codes first, and gives no run beyond the cap', () => {
    const triggers = [{ type: 'donasi', minRp: 5000 }];
    const { kirim } = live([aksi('d', triggers), aksi('k', [{ type: 'donasi', kode: '#lagu' }]), bertangga], {
      ...pilihan,
      maksDonasi: 1,
    });
    // An older document may hold the code as a number.
    const angka = live([aksi('a', [{ type: 'donasi', kode: 77 as never }])], pilihan);
    expect(angka.jalan(donasi(5000, { text: 'kode 77' }))).toEqual(['a×1']);
    const hasil = kirim(donasi(50_000, { text: 'minta #lagu dong' }));
    // At 5,000 per run `d` could have had ten runs, but the code action takes the only one that
    // the cap allows.
    expect(hasil.items).toEqual([expect.objectContaining({ actionId: 'k', times: 1, sumber: 'kode' })]);
    expect(hasil.catatan).toEqual(['dibatasi 1× per donasi (atur di halaman Donasi)']);
  });

  // A code must stand alone: punctuation may touch it, but a letter may not, and `é` counts as a
  // letter. A blank code fits every message.
  it.each([
    ['#lagu', 'minta #LAGU!', true],
    ['#lagu', 'minta #laguku dong', false],
    ['c++', '(c++)', true],
    ['ku', 'éku', false],
    [' ', 'apa saja', true],
  ])('looks for the code %j in %j', (kode, pesan, ada) => {
    expect(cocokKodeDonasi(kode, pesan)).toBe(ada);
  });
});

describe('events that cost nothing', () => {
  it('gives one like event at most three runs, and does not make up for the rest', () => {
    const { jalan } = live([aksi('a', [{ type: 'like', every: 50 }])]);
    // 250 likes are 5 steps of 50, of which 3 run. All 5 are marked as fired, so the next run
    // comes at 300 likes, which the last event reaches.
    expect(jalan({ t: 'like', count: 250 })).toEqual(['a×3']);
    expect(jalan({ t: 'like', count: 1 })).toEqual([]);
    expect(jalan({ t: 'like', count: 49 })).toEqual(['a×1']);
  });

  it('greets each viewer once, or every time', () => {
    const { jalan } = live([aksi('sekali', [{ type: 'masuk' }]), aksi('selalu', [{ type: 'masuk', once: false }])]);
    expect(jalan({ t: 'join', user: budi })).toEqual(['sekali×1', 'selalu×1']);
    expect(jalan({ t: 'join', user: budi })).toEqual(['selalu×1']);
    expect(jalan({ t: 'join', user: sari })).toEqual(['sekali×1', 'selalu×1']);
  });

  it('reads comments for the viewers who may', () => {
    const { jalan } = live([
      aksi('sama', [{ type: 'komentar', text: 'Halo' }]),
      aksi('mod', [{ type: 'komentar', text: 'halo', match: 'mengandung', izin: 'moderator' }]),
      aksi('kosong', [{ type: 'komentar', text: ' ', match: 'mengandung' }]),
    ]);
    // `sama` has no `match` and needs the whole text, apart from case and outer spaces. `mod` fits
    // the text too, but this event has no user who could be a moderator. The blank text of
    // `kosong` matches nothing.
    expect(jalan({ t: 'chat', text: ' HALO ' })).toEqual(['sama×1']);
    expect(jalan({ t: 'chat', text: 'eh halo', user: { ...budi, mod: true } as EventLive['user'] })).toEqual(['mod×1']);
  });

  it('fires targets when a total is reached, and timers for their own action', () => {
    const { jalan } = live([
      aksi('sekali', [{ type: 'target', what: 'penonton', nilai: 10 }]),
      aksi('ulang', [{ type: 'target', what: 'penonton', nilai: 10, ulang: true }]),
      aksi('jam', [{ id: 'j', type: 'timer' }]),
    ]);
    // 55 viewers are 5 multiples of 10, of which `ulang` gets 3 runs. The later 30 does not lower
    // the highest count, and 60 adds just the sixth multiple.
    expect(jalan({ t: 'viewers', count: 55 })).toEqual(['sekali×1', 'ulang×3']);
    expect(jalan({ t: 'viewers', count: 30 })).toEqual([]);
    expect(jalan({ t: 'viewers', count: 60 })).toEqual(['ulang×1']);
    expect(jalan({ t: 'timer', actionId: 'jam', trId: 'j' })).toEqual(['jam×1']);
    expect(jalan({ t: 'timer', actionId: 'jam', trId: 'lain' })).toEqual([]);
  });
});

it('tells the result in one line', () => {
  const actions = [
    aksi('a', [], { tangga: 't1' }),
    aksi('b', [], { tangga: 't1' }),
    aksi('c', [], { tangga: 't30' }),
    aksi('d', [giftRose]),
  ];
  const { konteks, kirim } = live(actions, { tiers: tangga(1, 10, 30) });
  const teks = (e: Partial<EventLive>) => teksHasilCocok(kirim(e), konteks);
  // The tier of 10 has no action, so 32 coins are 1 × 30 and 2 × 1. A and B both run twice, and
  // the line gives that number once for their tier.
  expect(teks({ gift: 'Lain', unit: 32 })).toBe('Besar ×1 (C) + Kecil ×2 (A, B)');
  expect(teks({ ...rose, repeat: 1200 })).toBe('D ×1.200');
  expect(teks({ t: 'share' })).toBe('tidak ada aksi');
});
