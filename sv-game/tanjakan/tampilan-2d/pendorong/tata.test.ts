/*
 * Checks the places that the layout gives to ground vehicles and flyers, and the poses that the
 * bumper chain then makes of them. Each case builds a small world through `susun`, lays it out
 * once and compares metres from the host at 100 m, or pixels at 50 to the metre.
 */
import { afterEach, expect, it } from 'vitest';
import type { AktorPendorong } from '../../tipe';
import { buatKeadaanTampilan2d, buatProyeksi2d, type Pentas2d } from '../keadaan';
import { buatSuspensi, poseHost, titikPoseArah } from '../kendaraan';
import { GUDANG_2D } from '../kuas';
import { rantaiPose, titikDorong } from './rantai';
import { buatTataAktor } from './tata';

afterEach(() => {
  // The store is shared by the whole module, so one case's rig would change the next one's poses.
  GUDANG_2D.rig = undefined;
});

/** A host of 4.7 m at 100 m, on an even slope. */
function susun(daftar: Partial<AktorPendorong>[], lereng = 0) {
  // `urut` follows the list, so it settles the turn within a phase.
  const aktor = daftar.map((isi, i) => ({ tim: 'bantuan', fase: 'dorong', urut: i, t: 0, tunda: 2, ...isi }));
  const G = { track: { h: (x: number) => lereng * (x - 100) } } as Pentas2d['G'];
  const V = { ...buatKeadaanTampilan2d(), xt: 100 };
  const P = buatProyeksi2d(G, V, { x: 100, y: 0, zoom: 1 });
  const pentas = { G, V, P, antre: { aktor } } as unknown as Pentas2d;
  return { pentas, tata: buatTataAktor(pentas)() };
}

const kira = (...angka: number[]) => angka.map((satu) => expect.closeTo(satu, 2));

it('lines the teams up bumper to bumper, those who push first', () => {
  const { tata } = susun([
    { kind: 'bajaj', fase: 'datang', t: 1 },
    { kind: 'pikapSayur' },
    { kind: 'wilayahMaju' },
    { kind: 'busTelolet' },
    { kind: 'angkotNgetem', tim: 'musuh' },
  ]);
  expect(tata.darat.map(({ jenis }) => jenis)).toEqual(['kopdes', 'bus', 'bajaj', 'angkot']);
  // The host's half of 2.35 and a gap of 0.1 put the first at 2.45 + 5 / 2 = 4.95. The bajaj has
  // half of its run-up left, which adds 28 * 0.5 ** 2 = 7.
  expect(tata.darat.map(({ x }) => x - 100)).toEqual(kira(-4.95, -12.13, -18.16 - 7, 4.7));
  // The bus ends there: 2.45 + 5 + 0.18 + 9. The bajaj does not count, as it is still arriving.
  expect(tata.span).toBeCloseTo(16.63);
});

it('keeps the gap on screen on a steep road', () => {
  const { pentas, tata } = susun([{ kind: 'pikapSayur' }], 0.6);
  const { P } = pentas;
  const [{ x }] = tata.darat;
  expect(Math.hypot(P.sx(x) - P.sx(100), P.syH(x, 0) - P.syH(100, 0))).toBeCloseTo(4.95 * 50);
});

it('keeps flyers in view, and stacks no more than four', () => {
  const { tata } = susun(Array.from({ length: 5 }, () => ({ kind: 'heliDerek' })));
  expect(tata.udara.map(({ angkat }) => angkat)).toEqual(kira(0, 1.6, 3.2, 4.8, 4.8));
  // Half the canvas is 7.2 m wide; half the flyer's length and a margin of 0.5 go off.
  expect(tata.udara[0].x - 100).toBeCloseTo(7.2 - 3.1 - 0.5);
});

it('makes one level train in the fast mode, lifted clear of the road ahead', () => {
  const rodaPos = [
    [100, 160],
    [350, 160],
  ] as const;
  // 450 units for 4.5 m make the wheels' radius 0.4 m. The ekskavator has no rig here, so both
  // ways to a pose are run.
  GUDANG_2D.rig = { angkot: { bodi: '', w: 450, h: 200, rodaR: 40, rodaPos } };
  const lawan = ['angkotNgetem', 'ekskavator'].map((kind) => ({ kind, tim: 'musuh' as const }));
  const { pentas, tata } = susun(lawan, 0.2);
  const { V, P } = pentas;
  V.diam = 1;
  V.pose = poseHost(P, 100, { wb: 3, rM: 0.4 }, buatSuspensi(), 1, 50, 0);
  rantaiPose(pentas, tata);
  const [angkot, ekskavator] = tata.darat.flatMap(({ pose }) => pose ?? []);
  const bemper = titikPoseArah(angkot, -1, 1, 2.25 * 50, 0.25 * 50);
  const host = titikDorong(pentas, 'mundur');
  // 5 pixels are the gap of 0.1 m. The host's point is taken after the chain, which may have
  // lifted it.
  expect([bemper.x - host.x, bemper.y - host.y]).toEqual(kira(5, 0));
  // The sine is zero for a level body whichever way it faces.
  expect([ekskavator.pm.y, Math.sin(ekskavator.sudut)]).toEqual(kira(V.pose.pm.y, 0));
  expect(angkot.pr.y).toBeLessThanOrEqual(P.syH(angkot.xr, 0.4) + 0.5);
});
