/*
 * Plays long random games and checks that no coin, metre or member gets lost, and that a core
 * restored from a snapshot goes on exactly like one never interrupted. `harusLanjutUtuh` calls
 * `main` again and again with a core and the chooser `pilih`. The big case keeps its own ledger,
 * `buku`, beside the core's `akun` and compares the two at the end. Smaller cases cover incomplete
 * snapshots and the limit on waiting events.
 */
import { expect, it } from 'vitest';
import { buatBusGift } from '../../runtime/bus-gift';
import { harusLanjutUtuh } from '../../runtime/keadaan/bantu-uji';
import { AKSI_PENTOLDAKI, DAFTAR_KIND_PENTOLDAKI } from '../../shared/pentoldaki';
import { DAFTAR_TIM } from '../../shared/tim';
import { bukaKeadaan, potretData } from '../game/potret';
import { siapkan } from './bantu-uji';
import { buatIntiPentoldaki } from './inti';
import { LANGKAH_PENTOLDAKI } from './tetapan';
import type { OpsiIntiPentoldaki } from './tipe';

/**
 * One `true` in ten, for things that should happen rarely; two draws in a row make it one in a
 * hundred.
 */
const JARANG = [true, ...Array(9).fill(false)];
/**
 * `__proto__` and `constructor` exist on ordinary objects, and `7` is an integer-like key that
 * changes the listing order. Records keyed by viewers' names must treat them all like any other
 * name.
 */
const NAMA = ['', '__proto__', 'constructor', '7', ...Array.from({ length: 40 }, (_, i) => `penonton ${i}`)];

/** Its snapshots go through their stored rows. */
function buat(opsi?: OpsiIntiPentoldaki) {
  const inti = buatIntiPentoldaki(opsi);
  return { ...inti, potret: () => potretData(inti.S).S, dariPotret: (S: unknown) => inti.dariPotret(bukaKeadaan(S)) };
}

it.each([1, 2])('accounts for every unit, and plays the same through reloads in every phase (seed %i)', (benih) => {
  const bus = buatBusGift();
  const buku = { koin: { maju: 0, mundur: 0 }, gratis: 0, masuk: 0, gift: 0, fase: new Set<string>() };

  // Twenty minutes of viewers, a host and a streamer who changes rules.
  const inti = harusLanjutUtuh({
    ...{ benih, saat: 8000, tiap: 23 },
    mulai: () => buat({ aturan: { hp: 300, jedaHasil: 7 } }),
    buat,
    main(inti, pilih, asli) {
      const [by, nama, kind] = [pilih(NAMA), pilih(NAMA), pilih(DAFTAR_KIND_PENTOLDAKI)];
      // In the first 12 seconds of every minute `n` is 0 and no gift goes out.
      const [n, koin] = [inti.S.now % 60 < 12 ? 0 : pilih([1, 1, 1, 3]), pilih([1, 1, 1, 5, 5, 7, 0, 99])];
      const { tim, khusus, koin: harga } = AKSI_PENTOLDAKI[kind];
      // Without a push for a while, the host runs into obstacles.
      if (n > 0 && !khusus && koin >= 99) inti.besar({ tim, by, koin, kind });
      // A price of 0 stands for the kind's own price, which the ledger below mirrors with `koin ||
      // harga`.
      if (n > 0) bus.ingest(kind, n, by, 'e', by.length > 11 ? `https://contoh.id/${by}` : '', koin);
      const jenis = pilih(['like', 'follow', 'share', 'komentar', 'gabung'] as const);
      const jawab = pilih([true, false, false, false])
        ? inti.interaksi({ jenis, nama, n: 7, tim: pilih(DAFTAR_TIM), teks: pilih(['oyen', 'bakso']) })
        : null;
      // In every third round the host is left to his pilot.
      if (inti.S.ronde % 3 > 0 && pilih(JARANG)) inti.lompat();
      if (pilih(JARANG) && pilih(JARANG)) {
        inti.tahan(pilih(JARANG));
        inti.atur({ hp: pilih([300, 400]), mKoin: pilih([0, 0.5, 10]), sinematik: pilih(['penuh', 'penuh', 'mati']) });
        if (pilih(JARANG)) inti.rondeBaru();
      }
      // The bus is emptied before the steps, so the gifts of this turn already act in them.
      inti.terima(bus.drain());
      for (let i = 0; i < 9; i++) inti.langkah(LANGKAH_PENTOLDAKI);
      const kejadian = inti.kuras() ?? [];
      // Every draw and every call that changes the core stands above this line, so the run without
      // a ledger plays the same game.
      if (!asli) return;
      buku.gift += n;
      buku.gratis += jawab?.aksi ?? 0;
      if (!khusus) buku.koin[tim] += n * (koin || harga);
      for (const satu of kejadian) if (satu.t === 'gift' && !satu.khusus) buku.masuk += satu.n * satu.koin;
      buku.fase.add(inti.S.fase);
    },
  });
  const { S } = inti;
  const akun = inti.akun();
  // All five phases must have been seen, otherwise the run would prove nothing about reloads in
  // them.
  expect(buku.fase.size).toBe(5);
  expect(buku.gift).toBeGreaterThan(5000);
  expect(akun).toMatchObject({ gift: buku.gift, gratis: buku.gratis });
  // The gift events must add up to the coins sent, although one gift may be split into several
  // kinds.
  expect(buku.masuk).toBe(buku.koin.maju + buku.koin.mundur);
  for (const tim of DAFTAR_TIM) {
    // Gifts still held back are not yet in `akun.koin`. They are added at their kinds' own prices,
    // since splitting has already turned any other price into units of these kinds.
    const tertunda = DAFTAR_KIND_PENTOLDAKI.filter((kind) => AKSI_PENTOLDAKI[kind].tim === tim)
      .map((kind) => (S.tunda[kind]?.n ?? 0) * AKSI_PENTOLDAKI[kind].koin)
      .reduce((a, b) => a + b);
    expect(akun.koin[tim] + tertunda).toBe(buku.koin[tim]);
    // Metres that came in have been run, are left in a push or are carried to the next round;
    // there is no fourth place for them.
    expect(akun.mJalan[tim] + akun.sisa[tim] + akun.bawa[tim]).toBeCloseTo(akun.mMasuk[tim], 4);
    expect(Object.keys(S.anggota[tim])).toHaveLength(S.jumlah[tim]);
  }
  expect(S.jumlah.maju + S.jumlah.mundur).toBe(NAMA.length - 1);
});

it('plays the same through reloads while nobody pushes and the host meets every obstacle', () => {
  harusLanjutUtuh({
    ...{ buat, saat: 400, tiap: 3 },
    main(inti, pilih) {
      if (pilih([true, false])) inti.lompat();
      for (let i = 0; i < 40; i++) inti.langkah(LANGKAH_PENTOLDAKI);
    },
  });
});

it('refuses a snapshot that is not complete, and takes a copy of one that is', () => {
  const { inti, S, kirim } = siapkan();
  kirim('meong');
  const potret = structuredClone(S);
  const baru = buatIntiPentoldaki();
  // Each entry breaks one demand of the completeness check: a record at all, the needed parts,
  // `host` as a record, `dorong` as an array, a known phase.
  const rusak = [null, 'x', {}, { ...potret, host: null }, { ...potret, dorong: {} }, { ...potret, fase: 'lain' }];
  expect(rusak.filter(baru.dariPotret)).toEqual([]);
  expect(baru.S.fase).toBe('ayo');
  // The phase says cinematic but no cinematic is stored, so the restored core is back in `main`.
  // The rule `hp: 1` does not survive the cleaning and becomes 1000.
  expect(baru.dariPotret({ ...potret, fase: 'sinema', A: { hp: 1 } })).toBe(true);
  // Changing the source after the restore shows that the core holds no reference into it.
  potret.dorong[0].m = 0;
  expect(baru.akun()).toEqual(inti.akun());
  expect(baru.S).toMatchObject({ fase: 'main', A: { hp: 1000 } });
});

it('keeps the newest 5000 events for a hidden page, and the new round that the streamer ordered before them', () => {
  const { inti } = siapkan();
  inti.rondeBaru();
  for (let i = 0; i < 5010; i++) inti.interaksi({ jenis: 'gabung', nama: `p${i}`, tim: 'maju' });
  const kejadian = inti.kuras();
  expect(kejadian).toHaveLength(5000);
  // One round event and 5010 joins are 11 too many. The round event is protected, so `p0` to `p10`
  // go and `p11` is the oldest join left.
  expect(kejadian?.slice(0, 2)).toMatchObject([{ t: 'ronde', ronde: 2 }, { nama: 'p11' }]);
});
