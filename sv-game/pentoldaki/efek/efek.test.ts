/*
 * Drives the effects by hand in small steps and checks what can be read from outside: the strength
 * of a scene, the number of running scenes and of living particles, and the last place drawn.
 * Scenes age and counts change in `perbarui` alone, so a test has to let time run before it reads
 * them. The state `S` is changed directly to stage a cinematic or the end of a round.
 */
import { expect, test } from 'vitest';
import { buatPerekamKanvas } from '../dunia/bantu-uji';
import { siapkan } from '../inti/bantu-uji';
import { buatKameraPentoldaki } from '../kamera';
import { buatLerengPentoldaki } from '../lereng';
import { KUALITAS_PENTOLDAKI } from '../rupa';
import { buatEfekPentoldaki } from './efek';

/**
 * Both teams get the same tail, in metres from the cart.
 */
function pasang(ekor = 0) {
  const { S } = siapkan();
  const efek = buatEfekPentoldaki(buatLerengPentoldaki(), { ekor: () => ekor }, KUALITAS_PENTOLDAKI.rendah);
  // A single long step would be cut to 0.1 s by `perbarui`, so the time is split into hundredths.
  const jalan = (detik: number) => {
    for (let i = Math.round(detik * 100); i > 0; i--) efek.perbarui(0.01, S);
  };
  return { S, efek, jalan };
}

test.each([
  ['prolongs its scene without a new fade', 2, 1],
  ['begins anew when its scene is nearly over', 3.9, 0],
])('a second gift %s', (_, sesudah, kuat) => {
  const { efek, jalan } = pasang();
  efek.mulaiAksi('pentol');
  jalan(sesudah);
  efek.mulaiAksi('pentol');
  // A name that plain objects inherit: a careless lookup would find it and start a scene.
  efek.mulaiAksi('constructor');
  expect(efek.kuat('pentol')).toBe(kuat);
  // The scene lives between 4.05 and 4.15 s from its last gift, whether prolonged or begun anew.
  jalan(4.05);
  expect(efek.aktif()).toBe(1);
  jalan(0.1);
  expect(efek.aktif()).toBe(0);
});

test('a scene waits through a cinematic while particles go on, and fades when the round ends', () => {
  const { S, efek, jalan } = pasang();
  efek.mulaiAksi('baksoRaksasa', 1, { lanjut: true });
  efek.debu(0, 0);
  S.fase = 'sinema';
  jalan(20);
  expect([efek.kuat('baksoRaksasa'), efek.jumlah()]).toEqual([1, 0]);
  S.fase = 'akhir';
  efek.redam();
  jalan(0.35);
  // Damping leaves 0.6 s; after 0.35 of them 0.25 remain, half of the 0.5 s fade.
  expect(efek.kuat('baksoRaksasa')).toBeCloseTo(0.5);
  jalan(0.3);
  expect(efek.aktif()).toBe(0);
});

test('a giant whose own cinematic follows another is left to that cinematic, and is back after it', () => {
  const { S, efek, jalan } = pasang();
  // The cinematic is taken over in `perbarui`, so a short step must precede the reading.
  const kuat = () => {
    jalan(0.01);
    return [efek.kuat('baksoRaksasa'), efek.kuat('rajaRaksasa')];
  };
  for (const kind of ['baksoRaksasa', 'rajaRaksasa']) efek.mulaiAksi(kind, 1, { lanjut: true });
  const gift = { tim: 'mundur', kind: 'rajaRaksasa', n: 1, by: 'Budi', av: '', koin: 100 } as const;
  S.sinema = { ...gift, varian: 'unggul', duel: false, lawan: null, t0: 0, lama: 6.4, antre: null };
  expect(kuat()).toEqual([1, 0]);
  S.sinema = null;
  expect(kuat()).toEqual([1, 1]);
});

test('the quality sets how many particles come and how many can live', () => {
  const { efek, jalan } = pasang();
  const hidup = () => {
    jalan(0.01);
    return efek.jumlah();
  };
  efek.kilauan(0, 0, 20, '#fff');
  expect(hidup()).toBe(11);
  efek.konfeti({ W: 390, H: 844, atas: 0 }, ['#fff'], 5000);
  expect(hidup()).toBe(140);
  efek.setKualitas(KUALITAS_PENTOLDAKI.tinggi);
  efek.hati(0, 0, 300);
  expect(hidup()).toBe(300);
});

test.each([
  ['kentonganMaju', -12],
  ['kentonganMundur', 12],
])('the marchers of %s stay at the screen when their line-up runs far beyond it', (kind, ekor) => {
  const { S, efek } = pasang(ekor);
  const { ctx, terakhir } = buatPerekamKanvas();
  const kam = buatKameraPentoldaki(buatLerengPentoldaki());
  efek.mulaiAksi(kind);
  efek.gambar(ctx, kam, S, 0);
  // Without a recorded move this is NaN, which fails the comparison below.
  const paling = terakhir.get('translate')?.[0] ?? Number.NaN;
  expect(Math.abs(paling - kam.W / 2)).toBeLessThan(kam.W / 2 + kam.K);
});
