import { expect, it } from 'vitest';
import { buatBusGift } from '../../runtime/bus-gift';
import { buatAcak } from '../../shared/acak';
import { AKSI_PENTOLDAKI, DAFTAR_KIND_PENTOLDAKI } from '../../shared/pentoldaki';
import { DAFTAR_TIM } from '../../shared/tim';
import { siapkan } from './bantu-uji';
import { buatIntiPentoldaki } from './inti';
import { LANGKAH_PENTOLDAKI } from './tetapan';

const NAMA = ['', '__proto__', 'constructor', '7', ...Array.from({ length: 40 }, (_, i) => `penonton ${i}`)];

/** Twenty minutes of viewers, a host and a streamer who changes rules; with `muatUlang` the page reloads all along. */
function mainkan(benih: number, muatUlang: boolean) {
  const acak = buatAcak(benih);
  const pilih = <T>(daftar: readonly T[]) => daftar[Math.floor(acak() * daftar.length)];
  const bus = buatBusGift();
  let inti = buatIntiPentoldaki({ aturan: { hp: 300 } });
  const buku = { koin: { maju: 0, mundur: 0 }, gratis: 0, masuk: 0, fase: new Set<string>() };

  function gift() {
    const kind = pilih(DAFTAR_KIND_PENTOLDAKI);
    const { tim, khusus, koin: harga } = AKSI_PENTOLDAKI[kind];
    const [by, n, koin] = [pilih(NAMA), pilih([1, 1, 1, 3]), pilih([1, 1, 1, 5, 5, 7, 0, 99])];
    if (!khusus && koin >= 99) inti.besar({ tim, by, koin, kind });
    bus.ingest(kind, n, by, '', '', koin);
    if (!khusus) buku.koin[tim] += n * (koin || harga);
  }

  for (let langkah = 0; langkah < 72_000; langkah++) {
    if (acak() < 0.06) gift();
    if (acak() < 0.03) {
      const jenis = pilih(['like', 'follow', 'share', 'komentar'] as const);
      buku.gratis += inti.interaksi({ jenis, nama: pilih(NAMA), n: 7, teks: pilih(['oyen', 'bakso']) })?.aksi ?? 0;
    }
    if (acak() < 0.01) inti.lompat();
    if (acak() < 0.0005) inti.atur({ mKoin: pilih([0, 0.5, 10]), sinematik: pilih(['penuh', 'penuh', 'mati']) });
    if (acak() < 0.0001) inti.rondeBaru();
    inti.terima(bus.drain());
    inti.langkah(LANGKAH_PENTOLDAKI);
    for (const kejadian of inti.kuras() ?? []) {
      if (kejadian.t === 'gift' && !kejadian.khusus) buku.masuk += kejadian.n * kejadian.koin;
    }
    if (muatUlang && langkah % 211 === 0) {
      const potret = JSON.stringify({ S: inti.S });
      inti = buatIntiPentoldaki();
      inti.dariPotret(JSON.parse(potret));
      buku.fase.add(inti.S.fase);
    }
  }
  return { inti, bus, buku };
}

it.each([1, 2])('accounts for every unit, and plays the same through reloads in every phase (seed %i)', (benih) => {
  const { inti, bus, buku } = mainkan(benih, true);
  const { S } = inti;
  const akun = inti.akun();
  expect(buku.fase.size).toBe(5);
  expect(bus.total).toBeGreaterThan(5000);
  expect(akun).toMatchObject({ gift: bus.total, gratis: buku.gratis });
  expect(buku.masuk).toBe(buku.koin.maju + buku.koin.mundur);
  for (const tim of DAFTAR_TIM) {
    const tertunda = DAFTAR_KIND_PENTOLDAKI.filter((kind) => AKSI_PENTOLDAKI[kind].tim === tim)
      .map((kind) => (S.tunda[kind]?.n ?? 0) * AKSI_PENTOLDAKI[kind].koin)
      .reduce((a, b) => a + b);
    expect(akun.koin[tim] + tertunda).toBe(buku.koin[tim]);
    expect(akun.mJalan[tim] + akun.sisa[tim] + akun.bawa[tim]).toBeCloseTo(akun.mMasuk[tim], 4);
    expect(Object.keys(S.anggota[tim])).toHaveLength(S.jumlah[tim]);
  }
  expect(S.jumlah.maju + S.jumlah.mundur).toBe(NAMA.length - 1);
  expect(JSON.stringify(S)).toBe(JSON.stringify(mainkan(benih, false).inti.S));
});

it('refuses a snapshot that is not complete, and takes a copy of one that is', () => {
  const { inti, S, kirim } = siapkan();
  kirim('meong');
  const potret = structuredClone(S);
  const baru = buatIntiPentoldaki();
  const rusak = [null, 'x', {}, { ...potret, host: null }, { ...potret, dorong: {} }, { ...potret, fase: 'lain' }];
  expect(rusak.filter(baru.dariPotret)).toEqual([]);
  expect(baru.S.fase).toBe('ayo');
  expect(baru.dariPotret({ ...potret, fase: 'sinema', A: { hp: 1 } })).toBe(true);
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
  expect(kejadian?.slice(0, 2)).toMatchObject([{ t: 'ronde', ronde: 2 }, { nama: 'p11' }]);
});
