/*
 * Checks that each kind with a way of leaving has a model, and that special kinds share the model
 * of a basic one.
 */
import { expect, it } from 'vitest';
import { GAYA_PERGI } from '../../shared/tanjakan/tabel';
import { jenisDasar, PENDORONG_3D } from './pendorong';

it('has a model for every kind that can push, the tiered vehicles and the special moves too', () => {
  expect(Object.keys(GAYA_PERGI).filter((kind) => !PENDORONG_3D[jenisDasar(kind)])).toEqual([]);
  expect(['busTelolet', 'wilayahMaju', 'wilayahMundur'].map(jenisDasar)).toEqual(['buldoserKawan', 'jetKawan', 'jet']);
});
