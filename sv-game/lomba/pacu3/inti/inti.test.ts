/*
 * Runs the race core without a screen and checks what it reports. `mulai` builds a core, collects
 * the named events and forces the main phase; `jalan` then moves race time on in fixed steps. Taps
 * and gifts go in through the public calls, and the tests compare the events, the state and the
 * final result. Many expected numbers follow from the beat period, the grace times and the speeds
 * in `kayuh.ts`, so a change there shows up here.
 */
import { describe, expect, it } from 'vitest';
import { harusLanjutUtuh, PENONTON_UJI } from '../../../runtime/keadaan/bantu-uji';
import { AKSI } from '../../../shared/pacu3';
import { DETIK_LANGKAH_LOMBA } from '../../mesin/tetapan';
import { buatIntiPacu3, type IntiPacu3, type PeristiwaPacu3 } from '.';
import { bacaanKetukanBaru, bacaKetukanPacu3 } from './kayuh';

/**
 * Rounds the step count, since a floating-point quotient just below a whole number would otherwise
 * lose a step.
 */
function jalan(inti: IntiPacu3, detik: number) {
  for (let i = Math.round(detik / DETIK_LANGKAH_LOMBA); i > 0; i--) inti.langkah(DETIK_LANGKAH_LOMBA);
}

/** A race that has just started at race time 0, and the named events from now on. */
function mulai(aturan: object = {}, ...nama: PeristiwaPacu3['e'][]) {
  const inti = buatIntiPacu3({ aturan });
  const terjadi: PeristiwaPacu3[] = [];
  for (const e of nama) inti.on(e, (peristiwa) => terjadi.push(peristiwa));
  // The listeners are added before this, so events from the start itself are caught too.
  inti.paksaFase('main');
  return { inti, terjadi };
}

describe('paddling', () => {
  // Beats fall at 0, 0.6, 1.2 and so on. At 0.3 both neighbours are equally far, and the tie goes
  // to the earlier beat, hence 'telat'. In the last row the tap at 0.6 is on the beat but yields
  // nothing: eight taps have already passed within that second.
  it.each<[string, number[], string[]]>([
    ['sedang', [0.05, 0.08, 0.3, 0.55], ['1', 'ganda', 'telat', '1']],
    ['sulit', [0.52], ['awal']],
    ['mudah', [0.52, 1.33, 1.66], ['1', '2', '3']],
    ['sedang', [0, 0.11, 0.12, 0.13, 0.14, 0.15, 0.16, 0.17, 0.6], ['1', ...Array(7).fill('telat')]],
  ])('on %s judges taps at %j', (kesulitan, ketukan, nilai) => {
    const { inti, terjadi } = mulai({ kesulitan }, 'serentak', 'kacau');
    // Taps go in latest first, while the judge takes the head of the queue, so this also checks
    // that the queue is sorted by time.
    for (const t of ketukan.toReversed()) inti.tekan(t);
    jalan(inti, 2);
    expect(terjadi.map((p) => (p.e === 'kacau' ? p.alasan : p.e === 'serentak' && String(p.rantai)))).toEqual(nilai);
  });

  it('lets a crew slow down, tire and lose its chain, and come back with the next good tap', () => {
    const { inti, terjadi } = mulai({}, 'capek');
    for (const t of [0, 0.6, 3]) inti.tekan(t);
    // The clock stands at 1.55, 2.05, 2.2 and 3.1. The good tap at 0.6 carries for 1 s and is
    // forgiven until 1.5 s, so 0.95, 1.45 and 1.6 s after it give the first three states.
    const keadaan = [1.55, 0.5, 0.15, 0.9].map((detik) => {
      jalan(inti, detik);
      return `${inti.S.host.keadaan} ${inti.status().rantai}`;
    });
    expect(keadaan).toEqual(['KAYUH 2', 'PELAN 2', 'CAPEK 0', 'KAYUH 1']);
    expect(terjadi).toMatchObject([{ on: true }, { on: false }]);
  });

  it('keeps one chain through a race and its sprint for a player who taps when the ring is gold', () => {
    const { inti, terjadi } = mulai({ kesulitan: 'sulit' }, 'gelar', 'rekor', 'kacau', 'pacu');
    const bacaan = bacaanKetukanBaru();
    while (!inti.S.hasil) {
      // Taps when the ring turns gold, not while it stays so: a second tap on the same beat would
      // be 'ganda' and break the chain.
      const tadi = bacaan.emas;
      if (bacaKetukanPacu3(inti.S.host, inti.S.now, 0.065, bacaan).emas && !tadi) inti.tekan();
      inti.langkah(DETIK_LANGKAH_LOMBA);
    }
    expect(terjadi.map(({ e }) => e)).toEqual(['gelar', 'rekor', 'gelar', 'gelar', 'gelar', 'pacu']);
    // 170 s at 100 beats a minute, and 10 s at 140.
    expect(inti.S.hasil.rantaiMaks).toBe(307);
    expect(inti.S.hasil.gap).toBeCloseTo(60, -0.5);
  });

  it.each([
    [100, -267.7],
    [200, -535.5],
    [0, 0],
  ])('with strength %i leaves an idle boat at %f m', (hostKuat, gap) => {
    // The crew tires after 1.5 s and then loses 1.5 m/s: 178.5 × 1.5 = 267.75 m, scaled by the
    // strength.
    const { inti } = mulai({ hostKuat });
    jalan(inti, 180);
    expect(inti.S.hasil?.gap).toBeCloseTo(gap, 0);
  });
});

describe('gifts', () => {
  it.each([
    ['paid gifts', { kind: 'maju4' }, { kind: 'mundur4' }, 1],
    ['likes', { kind: 'likeMaju', n: 100 }, { kind: 'mundur4' }, 0],
    ['free pushes', { kind: 'maju4', ev: 'gratis-maju-follow' }, { kind: 'mundur4' }, 0],
  ])('counts %s towards a clash, or not', (_, kawan, lawan, adu) => {
    const { inti, terjadi } = mulai({}, 'aduMulai');
    for (let i = 0; i < 10; i++) {
      inti.terimaGift(kawan);
      inti.terimaGift(lawan);
      jalan(inti, 0.2);
    }
    expect(terjadi).toHaveLength(adu);
  });

  it('calls the drum troupe by the likes behind the pushes, and keeps the rest', () => {
    const { inti, terjadi } = mulai({}, 'kompang');
    inti.terimaGift({ kind: 'likeMaju', n: 24 });
    inti.terimaGift({ kind: 'maju5' });
    // 50.9 is floored to 50, and 'x' leaves the number in force. The eleven pushes then add 550
    // likes to what the first push left.
    expect([inti.setLikeTiap(50.9), inti.setLikeTiap('x')]).toEqual([50, 50]);
    inti.terimaGift({ kind: 'likeMundur', n: 11 });
    expect(terjadi).toEqual([{ e: 'kompang', n: 2 }]);
    expect(inti.S.kompang).toEqual({ n: 30, kali: 2 });
  });

  it('puts those who paid on the podium, the earlier of equals first', () => {
    const { inti } = mulai({ durasi: 60 });
    // `constructor` checks that a name found on every plain object is counted like another; the
    // test name stays off the podium despite its 999 coins.
    const pemberi = { Zul: 5, Ani: 5, constructor: 30, 'UJI · Tes': 999 };
    for (const [by, koin] of Object.entries(pemberi)) inti.terimaGift({ kind: 'maju1', koin, by });
    inti.terimaGift({ kind: 'likeMundur', n: 50, by: 'Budi' });
    jalan(inti, 60);
    expect(inti.S.hasil?.podium.maju.map(({ nama }) => nama)).toEqual(['constructor', 'Zul', 'Ani']);
    expect(inti.S.hasil?.podium.mundur).toEqual([]);
  });

  it('loses nothing of 5,000 gifts and taps over 20 reloads', { timeout: 120_000 }, () => {
    const inti = harusLanjutUtuh({
      ...{ saat: 5000, tiap: 250 },
      mulai: () => buatIntiPacu3({ aturan: { durasi: 60, mKoin: 1.5, karet: 'kuat', kompangLike: 90 } }),
      buat: buatIntiPacu3,
      main(inti, pilih) {
        inti.terimaGift({ kind: pilih(Object.keys(AKSI)), n: pilih([1, 2, 3]), ...pilih(PENONTON_UJI) });
        // The tap lies 0.1 s ahead but the round runs 0.05 s, so some taps are still queued when
        // the state is reloaded.
        if (pilih([true, false, false, false])) inti.tekan(inti.S.now + 0.1);
        jalan(inti, 0.05);
      },
    });
    const { terimaMaju, alirMaju, tertunda } = inti.akun();
    expect(Math.abs(inti.selisihBuku())).toBeLessThan(1e-6);
    expect(alirMaju + tertunda.maju).toBeCloseTo(terimaMaju, 5);
    expect([inti.S.lombaN, inti.S.galat]).toEqual([3, 0]);
  });
});
