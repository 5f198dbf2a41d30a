/*
 * Supplies the sandbag's shape and the materials for sackcloth and steel. Each material is made
 * once and then shared, so changing it changes everything that wears it.
 */
import { CapsuleGeometry, ConeGeometry } from 'three';
import { mergeGeometries } from 'three/addons/utils/BufferGeometryUtils.js';
import { bahanStandar, buatTeksturKanvas } from '../../../runtime/tiga-d/kit';
import { sekali } from '../../bersama/dunia/alat';

export const bahanBaja = sekali(() => bahanStandar('#4A4F55', { roughness: 0.45, metalness: 0.85 }));

export const bahanKarung = sekali(() => {
  function tenun(ctx: CanvasRenderingContext2D) {
    Object.assign(ctx, { fillStyle: '#F0DDA8' }).fillRect(0, 0, 128, 128);
    for (let i = 0; i < 128; i += 4) {
      // The strengths run 0.15, 0.23, 0.31, 0.19, 0.27 and then repeat, so neighbouring threads
      // differ without a random source.
      ctx.fillStyle = `rgba(90,70,35,${0.15 + ((7 * i) % 20) / 100})`;
      ctx.fillRect(i, 0, 1.5, 128);
      ctx.fillRect(0, i, 128, 1.5);
    }
  }
  return bahanStandar('#fff', { roughness: 1, map: buatTeksturKanvas(128, 128, tenun, { repeat: [1, 1] }) });
});

/** A sandbag that lies along x, with a tied neck; `tebal` flattens it. */
export const bentukKarung = (tebal: number) =>
  mergeGeometries([new CapsuleGeometry(0.55, 0.7, 6, 12), new ConeGeometry(0.3, 0.45, 7).translate(0, -0.92, 0)])
    .scale(tebal, 1, 0.85)
    .rotateZ(Math.PI / 2);
