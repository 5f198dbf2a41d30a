/*
 * Pins down what callers of the kit rely on: shared materials, the order of transforms, the
 * particle budget, the reuse of debris slots and the shape of a rope. Stubs and bare groups stand
 * in for the scene, so no renderer is needed.
 */
import { BoxGeometry, Group, Matrix4, Texture, Vector3 } from 'three';
import { expect, test, vi } from 'vitest';
import type { EfekPartikel } from '../../runtime/tiga-d/partikel';
import { bahanTepi, bahanZombi, buatKolamSerpih, buatSemburan, buatTali, gabungKeping, kepingWarna } from '.';

test('equal parameters share a material; pictures and rim lights tell materials apart', () => {
  const map = new Texture();
  expect(bahanZombi('#f00', { map, opacity: 0.5 })).toBe(bahanZombi('#f00', { opacity: 0.5, map }));
  expect(bahanZombi('#f00', { map })).not.toBe(bahanZombi('#f00', { map: new Texture() }));
  expect(bahanTepi('#fff', '#0f0', 0.2)).not.toBe(bahanTepi('#fff', '#0f0', 0.4));
});

test('a piece is scaled, then turned, then moved', () => {
  // The unit box becomes 4 wide, the quarter turn about z makes it 4 high, and the move comes
  // last: 10 + 0.5, 4 / 2 and 0.5 give the corner. Moving before turning would swing the 10 onto
  // the y axis.
  const model = gabungKeping([kepingWarna(new BoxGeometry(), '#f00', 10, 0, 0, 0, 0, Math.PI / 2, 4, 1, 1)]);
  model.computeBoundingBox();
  expect(model.boundingBox?.max.distanceTo(new Vector3(10.5, 2, 0.5))).toBeCloseTo(0);
});

test('the emitters share one budget a frame, which the quality scales', () => {
  const emit = vi.fn();
  const ring = vi.fn();
  const fx = { dust: { emit }, sparks: { emit }, ring } as unknown as EfekPartikel;
  const sembur = buatSemburan({ fx, kualitas: 'rendah' });
  sembur.debu(0, 0, 0, 1);
  expect(emit).toHaveBeenCalledTimes(1);
  sembur.kilau(0, 0, 0, 500);
  sembur.tanah(0, 0, 5);
  sembur.cincin(0, 0, 0, 2);
  // Dust and sparks share one mock, so 21 is the whole frame's spending: 1 for the first call and
  // 20 for what follows. The ring comes too late and gets nothing.
  expect([emit.mock.calls.length, ring.mock.calls.length]).toEqual([21, 0]);
  sembur.awalFrame();
  expect(sembur.sisa()).toBe(21);
});

test('debris stays above the road, takes the place of the oldest piece, and is not drawn once gone', () => {
  const kolam = buatKolamSerpih({ scene: new Group(), geometri: new BoxGeometry(), bahan: bahanZombi('#fff'), cap: 2 });
  for (const x of [1, 2, 3]) kolam.emit(x, 1, 0, 0, -5, 0, 0.4, 1);
  for (let i = 0; i < 30; i++) kolam.update(1 / 60);
  // Elements 12 and 13 of the matrix are the x and y of the place. Slot 0 held the piece from x =
  // 1 until the third one took it.
  const [x, y] = kolam.mesh.getMatrixAt(0, new Matrix4()).elements.slice(12);
  expect([x, y >= 0.2, kolam.jumlah()]).toEqual([3, true, 2]);
  kolam.update(1);
  expect([kolam.jumlah(), kolam.mesh.count]).toEqual([0, 0]);
});

test('a rope sags in its middle and reaches its end', () => {
  const tali = buatTali(new Group(), 4, bahanZombi('#fff'));
  tali.atur(new Vector3(0, 2, 0), new Vector3(4, 2, 0), 1, 0.01);
  // The top of the unit pipe, taken through matrix i, is where segment i ends. Of four segments,
  // number 1 ends halfway and number 3 at the far end.
  const ujung = (i: number) => new Vector3(0, 1, 0).applyMatrix4(tali.mesh.getMatrixAt(i, new Matrix4()));
  expect(ujung(1).distanceTo(new Vector3(2, 1, 0))).toBeCloseTo(0);
  expect(ujung(3).distanceTo(new Vector3(4, 2, 0))).toBeCloseTo(0);
});
