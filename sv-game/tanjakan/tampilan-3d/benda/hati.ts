/*
 * Draws a heart outline from Bézier curves and extrudes it with a rounded bevel into one geometry.
 */
import { ExtrudeGeometry, Shape } from 'three';

/** A plump heart about its own centre, point up. */
export function buatGeometriHati(): ExtrudeGeometry {
  const garis = new Shape();
  garis.moveTo(0.25, 0.25);
  garis.bezierCurveTo(0.25, 0.25, 0.2, 0, 0, 0);
  garis.bezierCurveTo(-0.3, 0, -0.3, 0.35, -0.3, 0.35);
  garis.bezierCurveTo(-0.3, 0.55, -0.1, 0.77, 0.25, 0.95);
  garis.bezierCurveTo(0.6, 0.77, 0.8, 0.55, 0.8, 0.35);
  garis.bezierCurveTo(0.8, 0.35, 0.8, 0, 0.5, 0);
  garis.bezierCurveTo(0.35, 0, 0.25, 0.25, 0.25, 0.25);
  const bulat = { bevelThickness: 0.12, bevelSize: 0.1, bevelSegments: 4 };
  // The outline lies around x = 0.25 and the extrusion grows along z from its plane, so center is
  // what brings the middle to the origin.
  return new ExtrudeGeometry(garis, { depth: 0.3, curveSegments: 16, ...bulat }).center();
}
