/*
 * Checks how the HUD reacts to the race: banners, floating numbers, the photo finish, the last
 * countdown, trophy ceremonies, parades, and the lines about givers and the host. Most cases set
 * the race up through inti or beri, let jalan run to a chosen moment and then read keadaan or ask
 * the drawing code for its text or position. Many expectations sit just before or after a time
 * limit, so changing a duration in the HUD can break them.
 */
import { expect, it } from 'vitest';
import { angkaBertabrakanLomba, tambahAngkaLomba, tinggiAngkaLomba } from '../../mesin/hud/angka';
import { letakHitungAkhir } from '../../mesin/hud/hitung-mundur';
import { pemberiTeratas } from '../../mesin/hud/panel-tim';
import { spandukTampil, tambahSpandukLomba } from '../../mesin/hud/spanduk';
import { upacaraPialaAktifLomba } from '../../mesin/kartu/upacara';
import { hudUji } from './bantu-uji';
import { antrekanPawai, pawaiTampil } from './pawai';
import { barisLaju, barisPetunjuk } from './status-loncat';

it('shows the banner of the highest priority, then the youngest, and lets hidden ones expire', () => {
  const { pentas, jalan } = hudUji();
  const tampil = () => spandukTampil(pentas)?.teks;
  tambahSpandukLomba(pentas, 'adu', { prio: 3 });
  jalan(0.1);
  tambahSpandukLomba(pentas, 'adu lagi', { prio: 3 });
  tambahSpandukLomba(pentas, 'kecil');
  expect(tampil()).toBe('adu lagi');
  tambahSpandukLomba(pentas, 'salip', { prio: 4, dur: 1.6 });
  expect(tampil()).toBe('salip');
  // This is just past the 1.6 s of the last banner. Nothing comes up from beneath it, so the
  // hidden ones aged as well.
  jalan(1.65);
  expect(tampil()).toBeUndefined();
});

it.each([
  [60, 10, ['SETENGAH JALAN', '10 DETIK TERAKHIR']],
  [200, 15, ['SETENGAH JALAN', 'SISA 100 M', '15 DETIK TERAKHIR']],
])('raises each distance banner of a race of %i s once', (durasi, hitungAkhir, harapan) => {
  const { keadaan, jalan } = hudUji({ durasi, hitungAkhir });
  // Banners are collected by identity, so the same text raised twice would appear twice in the
  // list.
  const semua = new Set<{ teks: string }>();
  jalan(durasi, () => keadaan.spanduk.forEach((spanduk) => void semua.add(spanduk)));
  expect([...semua].map(({ teks }) => teks)).toEqual(harapan);
});

it('gives floating numbers free rows, and drops only those that may be dropped', () => {
  const { pentas, keadaan } = hudUji();
  for (const lewati of [true, true, true, true, true, false])
    tambahAngkaLomba(pentas, '+3 m', '#fff', { y: 400, px: 32, lewati });
  // The rows are tried at 400, then below, above and further below. The fifth number finds none
  // and is dropped. The sixth may not be dropped, so it goes to 400 on top of the first.
  expect(keadaan.angka.map(({ y }) => Math.round(y))).toEqual([400, 443, 357, 485, 400]);
});

it('keeps the numbers of a flood apart, and finds the greatest gift a row', () => {
  const { pentas, keadaan, jalan, beri } = hudUji();
  const bertumpuk = () =>
    keadaan.angka.some((satu) => angkaBertabrakanLomba(pentas, satu.x, tinggiAngkaLomba(satu), satu.px - 1, satu));
  beri('mundur5', 'Raja');
  let urut = 0;
  jalan(1, () => {
    beri(`maju${1 + (++urut % 3)}`, `penonton${urut}`);
    expect(bertumpuk()).toBe(false);
  });
  expect(keadaan.angka.map(({ teks }) => teks)).toContain('−450 m');
});

it('shows the metres of every greater gift, however many hit together', () => {
  const { keadaan, jalan, beri } = hudUji();
  const semua = new Set<object>();
  for (let i = 0; i < 8; i++) beri(`maju${2 + (i % 2)}`, `penonton${i}`);
  jalan(2, () => keadaan.angka.forEach((satu) => void semua.add(satu)));
  // With six hits waiting, angkaKena would add further metres to a waiting number of the same
  // team. Eight separate objects show that no hit was merged that way.
  expect(semua.size).toBe(8);
});

// The sign of the gap decides the result, and its size the photo: 0 and 0.4 give the closest zoom
// with NYARIS!, 10 a wider one, and 60 the widest without a label.
it.each([
  [0.4, 2, 'NYARIS!', 'menang', 'kbMenang'],
  [-10, 1.6, 'FOTO FINIS!', 'kalah', 'kbKalah'],
  [60, 1.15, '', 'menang', 'kbMenang'],
  [0, 2, 'NYARIS!', 'seri', 'kbSeri'],
])('ends a race at %d m with its photo, and 0.6 s later its reaction', (gap, zoom, label, jenis, kunci) => {
  const { keadaan, inti, bunyi, jalan } = hudUji();
  inti.keSisa(0.1);
  inti.setGap(gap);
  // The race ends after 0.1 s, so this looks 0.4 s after the finish and the next check 0.7 s after
  // it, on either side of the 0.6 s delay.
  jalan(0.5);
  expect(keadaan).toMatchObject({ foto: { zoom, label }, reaksi: null });
  jalan(0.3);
  expect([keadaan.reaksi?.jenis, ...bunyi.slice(-2)]).toEqual([jenis, { kunci: 'kbCekrek' }, { kunci }]);
  jalan(6);
  expect(keadaan).toMatchObject({ fase: 'siap', foto: null, reaksi: null, spanduk: [{ teks: 'LOMBA 2' }] });
});

it('counts the last seconds beside a big splash and under the side cards’ stickers', () => {
  const { pentas, keadaan, inti, jalan, beri } = hudUji({ lambatAkhir: 0 });
  inti.keSisa(9.5);
  // Asking for the position also moves time on. The array below is evaluated from left to right,
  // so its order is the timeline: before the splash, during it and after it.
  const letakSetelah = (detik: number) => {
    jalan(detik);
    const { x, y } = letakHitungAkhir(pentas, keadaan.hitungV!);
    return [x, y];
  };
  const sebelum = letakSetelah(1);
  beri('maju5', 'Ani');
  expect([sebelum, letakSetelah(1), letakSetelah(4)]).toEqual([
    [360, 700],
    [620, 756],
    [360, 700],
  ]);
  beri('maju2', 'Budi');
  expect(letakSetelah(1)).toEqual([360, 1104]);
  // With a fifth of the stage kept free above the HUD, everything is drawn this much lower.
  keadaan.atas = 256;
  expect(letakHitungAkhir(pentas, keadaan.hitungV!).y + 256).toBeLessThan(1280 - 50);
  keadaan.atas = 0;
  beri('maju5', 'Budi');
  expect(letakSetelah(1)).toEqual([640, 738]);
});

it('does not carry a result’s reaction into a race that was started during the photo', () => {
  const { keadaan, inti, jalan } = hudUji();
  inti.keSisa(0.1);
  inti.setGap(30);
  jalan(0.2);
  // The new race starts 0.1 s after the finish, before the reaction is due. The second that
  // follows would bring it out if it were still pending.
  inti.rondeBaru();
  jalan(1);
  expect(keadaan).toMatchObject({ ronde: 2, reaksi: null });
});

it('holds a ceremony for three seconds of a trophy’s result phase, unless trophies are switched off', () => {
  const { pentas, inti, jalan } = hudUji({ seriPiala: 1 });
  inti.keSisa(0.1);
  inti.setGap(-30);
  jalan(3.5);
  expect(upacaraPialaAktifLomba(pentas)).toEqual({ tim: 'mundur', a: 1 });
  // Switching trophies off hides a ceremony that is under way at once, without waiting for a step.
  pentas.konteks.ov.piala = false;
  expect(upacaraPialaAktifLomba(pentas)).toBeNull();
  pentas.konteks.ov.piala = true;
  jalan(2);
  expect(upacaraPialaAktifLomba(pentas)).toBeNull();
});

it('lets a parade wait three seconds for a splash, shows each for four, and drops the sixth', () => {
  const { pentas, keadaan, jalan, beri } = hudUji({ pawaiKoin: 0 });
  for (let n = 1; n <= 6; n++) antrekanPawai(pentas, { e: 'pawai', sisi: 'maju', n, top: [] });
  beri('maju4', 'Ani');
  const mulai = new Map<number, number>();
  jalan(30, () => {
    // These gifts keep a big splash standing beyond the third second, so the first parade starts
    // because its wait has run out. Those after it come every 4 s, and the sixth has no entry.
    if (keadaan.now < 5) beri('maju4', 'Ani');
    const pawai = pawaiTampil(pentas);
    if (pawai) mulai.set(pawai.n, Math.round(pawai.t0));
  });
  expect(Object.fromEntries(mulai)).toEqual({ 1: 3, 2: 7, 3: 11, 4: 15, 5: 19 });
});

it('ranks a panel’s three givers by metres and name, without test viewers, anew after every gift', () => {
  const { pentas, beri } = hudUji();
  for (const [nama, n] of Object.entries({ Dodi: 1, Cici: 2, 'UJI · A': 9, Budi: 2, Ani: 3 })) beri('maju2', nama, n);
  // Budi and Cici tie at two gifts, so the name decides. UJI · A is left out in spite of nine.
  expect(pemberiTeratas(pentas, 'maju')).toEqual(['Ani', 'Budi', 'Cici']);
  beri('maju3', 'Dodi');
  // A single gift of tier 3 lifts Dodi from outside the list to above Ani's three of tier 2:
  // metres count, not the number of gifts.
  expect(pemberiTeratas(pentas, 'maju')).toEqual(['Dodi', 'Ani', 'Budi']);
});

it('tells the streamer that he stands, and warns before a held control runs out', () => {
  const { keadaan, inti, jalan } = hudUji({ durasi: 200, hostKuat: 100 });
  jalan(5);
  expect(barisLaju(keadaan)).toBe('NGOS-NGOSAN -30 %');
  inti.tekan();
  // No hint shows after 54 s of holding, and after 56 s it does, so the warning must begin between
  // the two.
  jalan(54);
  expect([barisLaju(keadaan), barisPetunjuk(keadaan)]).toEqual([expect.stringMatching(/^SANTAI · LAJU \+\d+ %$/), '']);
  jalan(2);
  expect(barisPetunjuk(keadaan)).toBe('LEPAS & TEKAN LAGI');
});
