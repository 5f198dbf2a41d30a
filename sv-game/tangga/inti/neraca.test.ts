/*
 * Plays seeded random gifts into both versions' cores and keeps its own tally of steps and coins,
 * with which the cores' books must agree. The wrapper from `buat` passes each snapshot through the
 * version's own packing and unpacking, so a reload exercises that path too. Once the gifts are
 * over, the core runs on until nothing is pending, since only then can the steps that flowed be
 * held against the tally.
 */
import { expect, it } from 'vitest';
import { harusLanjutUtuh, PENONTON_UJI } from '../../runtime/keadaan/bantu-uji';
import { keRekam } from '../../shared/bersih/saring';
import { AKSI_M, AKSI_TANGGA, DAFTAR_SISI, sisiDariTim, tanggaDariKoin } from '../../shared/tangga';
import { bukaAvatarPotret, kemasAvatarPotret } from '../melayang/simpan/kemas-potret';
import { ANTRE_MAKS } from './antrean';
import { jalankan } from './bantu-uji';
import { buatIntiTangga } from './klasik';
import { buatIntiMelayang } from './melayang';
import type { IntiTangga, OpsiInti } from './tipe';

/**
 * From step 1 a loss takes 301 steps down: 100 for wall 1, 101 to reach -100, and 100 for wall 2.
 */
const ATURAN = { puncak: 200, bawah: 100, hpTembok: 100, hitung: 3, lambatAkhir: 0, lajuMaks: 2000, targetWin: 3 };
const JARANG = [true, ...Array(9).fill(false)];
const PENONTON = [...PENONTON_UJI, ...Array.from({ length: 300 }, (_, i) => ({ by: `Penonton${i}`, av: '' }))];

function harusSeimbang(inti: Pick<IntiTangga, 'S' | 'tertunda'>) {
  const { akun, arus, antre, top, koin } = inti.S;
  for (const sisi of DAFTAR_SISI) {
    expect(Object.values(top[sisi]).reduce((jumlah, isi) => jumlah + isi.koin, 0)).toBe(koin[sisi]);
  }
  expect(akun.alirNaik + akun.alirTurun + inti.tertunda()).toBeCloseTo(akun.terimaNaik + akun.terimaTurun, 3);
  const diserap = akun.serapTembok + akun.serapBawah - akun.serapPuncak;
  // What the summit, the walls and the bottom swallow is pushed but not moved. At 198 a push of 5
  // moves the host by 2 and books 3 in `serapPuncak`: 5 - 3 = 2.
  expect(akun.alirNaik - akun.alirTurun + akun.host + diserap).toBeCloseTo(akun.geser, 2);
  const penuh = arus.filter(({ n, k }) => n - k > 1).map(({ akey }) => akey);
  expect(new Set(penuh).size).toBe(penuh.length);
  expect(Math.max(0, ...Object.values(antre).map(({ daftar }) => daftar.length))).toBeLessThanOrEqual(ANTRE_MAKS);
}

it.each([
  ['classic', buatIntiTangga, AKSI_TANGGA, keRekam, keRekam],
  ['melayang', buatIntiMelayang, AKSI_M, kemasAvatarPotret, bukaAvatarPotret],
])(
  'loses no step and no coin of 2,000 gifts in the %s version, however often it is reloaded',
  (_, buatInti, katalog, kemas, buka) => {
    const tangga = { naik: 0, turun: 0 };
    const koin = { naik: 0, turun: 0 };
    /** What came while a result showed. */
    const nanti = { naik: 0, turun: 0 };
    const hasil = new Set<string>();

    function buat(opsi?: OpsiInti) {
      const inti = buatInti(opsi);
      const dariPotret = (potret: unknown) => inti.dariPotret(buka(keRekam(potret)));
      return { ...inti, potret: () => kemas(inti.potret()), dariPotret };
    }

    const utuh = harusLanjutUtuh({
      ...{ benih: 17, saat: 2000, tiap: 37 },
      mulai: () => buat({ aturan: ATURAN }),
      buat,
      main(inti, pilih, asli) {
        const [id, aksi] = pilih(Object.entries(katalog));
        const sisi = sisiDariTim(aksi.golongan);
        const [harga, n, gratis] = [pilih([1, 1, 1, 1, 2, 5, 10, 30, 120]), pilih([1, 1, 1, 3]), pilih(JARANG)];
        const ev = gratis ? 'gratis-follow' : 'e';
        const gift = { kind: id, km: id, koin: harga, n, ev, ...pilih(PENONTON) };
        if (asli) {
          if (inti.S.seq === 0) {
            for (const jenis of ['menang', 'kalah'] as const) inti.on(jenis, () => hasil.add(jenis));
            inti.on('rondeBaru', () => {
              Object.assign(koin, nanti);
              Object.assign(nanti, { naik: 0, turun: 0 });
            });
          }
          tangga[sisi] += n * (aksi.khusus ? 1 : tanggaDariKoin(harga));
          // While a result shows, coins count for the next round, so they wait in `nanti` until
          // `rondeBaru`. Free and `khusus` gifts still bring steps, but no coins.
          (inti.S.rayakan > 0 ? nanti : koin)[sisi] += aksi.khusus || gratis ? 0 : n * harga;
        }
        inti.terimaGift({ ...gift, per: { [pilih(PENONTON).by]: { n: n - 1 } } });
        jalankan(inti, pilih([0, 0, 0.1, 0.6]), { auto: inti.S.ronde % 5 === 0 });
        if (asli) expect(inti.S.koin).toEqual(koin);
      },
      keadaan(inti) {
        harusSeimbang(inti);
        // The top lists are no part of `S`: a core updates its own gift by gift, while a reloaded
        // one builds them anew from the map.
        return { S: inti.S, teratas: DAFTAR_SISI.map(inti.teratas) };
      },
    });
    // Shows that the run was crowded enough to reach entries with `ekstraN`; without them the
    // balance would hold untested there.
    expect(Object.values(utuh.S.antre).some(({ daftar }) => daftar.some(({ ekstraN }) => ekstraN > 0))).toBe(true);

    // Bounded, so that a core which never empties fails the checks below and does not hang.
    for (let menit = 0; menit < 600 && utuh.tertunda() > 0; menit++) jalankan(utuh, 60);
    harusSeimbang(utuh);
    expect(utuh.S.akun).toMatchObject({
      alirNaik: expect.closeTo(tangga.naik),
      alirTurun: expect.closeTo(tangga.turun),
    });
    expect([...hasil].sort()).toEqual(['kalah', 'menang']);
  },
  60_000,
);
