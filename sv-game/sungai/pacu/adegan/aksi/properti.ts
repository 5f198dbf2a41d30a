// The things that gifts put on the river. Each faces -z.
import {
  CircleGeometry,
  CylinderGeometry,
  DoubleSide,
  Group,
  PlaneGeometry,
  Shape,
  ShapeGeometry,
  SphereGeometry,
  TorusGeometry,
} from 'three';
import { bahanStandar, buatTeksturKanvas } from '../../../../runtime/tiga-d/kit';
import { pasangGrup, pasangMesh, satukan, type Tiga } from '../../../bersama/dunia/alat';
import { SISI } from '../../../bersama/dunia/medan';

const PI = Math.PI;
/**
 * A quarter turn about x. It points a cylinder's top towards -z and lays a ring, which is built
 * upright, flat on the ground.
 */
const REBAH: Tiga = [-PI / 2, 0, 0];

export function buatGendangPacu(): Group {
  const g = new Group();
  pasangMesh(
    g,
    new CylinderGeometry(0.62, 0.62, 1.1, 24, 1, true),
    bahanStandar('#2A5EA8', { roughness: 0.5, side: DoubleSide }),
  );
  const [kulit, putih] = [bahanStandar('#F3E3C2', { roughness: 0.8 }), bahanStandar('#fff')];
  for (const s of SISI) {
    // A circle faces +z when built; for s = 1 the turn of -90 degrees makes it face up, and for s
    // = -1 it faces down.
    pasangMesh(g, new CircleGeometry(0.62, 24), kulit, [0, 0.55 * s, 0], [(-s * PI) / 2, 0, 0]);
    pasangMesh(g, new TorusGeometry(0.63, 0.045, 6, 24), putih, [0, 0.55 * s, 0], REBAH);
  }
  return satukan(g);
}

/**
 * Applied to the whole kite, so a point read off the outline must be multiplied by it: the span of
 * 4.8 becomes 6 metres.
 */
export const SKALA_LAYANGAN = 1.25;

export function buatLayanganPacu(warna = '#ff7a1a'): Group {
  const garis = new Shape()
    .moveTo(0, 2.1)
    .quadraticCurveTo(0.45, 1.75, 0.3, 1.35)
    .bezierCurveTo(1.2, 1.55, 2.2, 1.25, 2.4, 0.55)
    .bezierCurveTo(1.6, 0.75, 0.7, 0.45, 0.42, -0.1)
    .bezierCurveTo(1, -0.35, 1.45, -0.75, 1.5, -1.25)
    .quadraticCurveTo(0.7, -0.75, 0, -0.95)
    .getPoints(24);
  // The first and last points lie on the axis and would double up in the mirror, so they are
  // dropped. Reversed, the left half runs from the tail back up to the top and closes the outline.
  const cermin = garis.slice(1, -1).map((titik) => titik.clone().setX(-titik.x));
  const layar = new ShapeGeometry(new Shape([...garis, ...cermin.reverse()]));
  const { position, uv } = layar.attributes;
  // ShapeGeometry uses the raw x and y as texture coordinates. This maps x from -2.4..2.4 and y
  // from -1.3..2.1 onto 0..1, so the picture covers the kite once.
  for (let i = 0; i < uv.count; i++) uv.setXY(i, (position.getX(i) + 2.4) / 4.8, (position.getY(i) + 1.3) / 3.4);
  // The colour is painted into the picture, and the material stays white so as not to tint it
  // twice.
  const map = buatTeksturKanvas(512, 512, (ctx, sisi) => {
    Object.assign(ctx, { fillStyle: warna, strokeStyle: '#ffd23f', lineWidth: 14 }).fillRect(0, 0, sisi, sisi);
    for (let k = 0; k < 5; k++) {
      ctx.beginPath();
      ctx.arc(sisi / 2, 0.62 * sisi, 60 + 52 * k, 1.05 * PI, 1.95 * PI);
      ctx.stroke();
    }
    // A new path, or the fill below would take in the last arc as well.
    ctx.beginPath();
    ctx.arc(sisi / 2, 0.42 * sisi, 46, 0, 2 * PI);
    Object.assign(ctx, { fillStyle: '#7a1d14' }).fill();
  });

  const g = new Group();
  // The sun shines through the paper.
  pasangMesh(
    g,
    layar,
    bahanStandar('#fff', { map, emissiveMap: map, emissive: '#999', roughness: 0.6, side: DoubleSide }),
  );
  pasangMesh(g, new CylinderGeometry(0.03, 0.03, 3.2, 5), bahanStandar('#6B4A2B'), [0, 0.55, 0]);
  const pita = bahanStandar('#FFD23F', { side: DoubleSide, emissive: '#6b5200' });
  for (const s of SISI) pasangMesh(g, new PlaneGeometry(0.22, 2.2, 1, 6), pita, [1.3 * s, -2.2, 0]);
  g.scale.setScalar(SKALA_LAYANGAN);
  return satukan(g);
}

export function buatMeriamBambuPacu(): Group {
  const g = new Group();
  const bambu = bahanStandar('#9AB24A', { roughness: 0.55 });
  const laras = pasangGrup(g, [0, 1.5, 0]);
  // Tips the -z end up by 20 degrees: the muzzle, 2.1 metres out, ends at height 1.5 + 0.72 =
  // 2.22.
  laras.rotation.x = 0.35;
  pasangMesh(laras, new CylinderGeometry(0.46, 0.42, 4.2, 18), bambu, [0, 0, 0], REBAH);
  const ruas = bahanStandar('#6F7F2A', { roughness: 0.6 });
  // These rings need no turn, as a torus is built round the z axis, along which the barrel lies.
  for (const z of [-1.3, 0, 1.3]) pasangMesh(laras, new TorusGeometry(0.46, 0.06, 6, 18), ruas, [0, 0, z]);
  pasangMesh(laras, new TorusGeometry(0.42, 0.08, 6, 18), bahanStandar('#C8242B', { roughness: 0.5 }), [0, 0, -2.1]);
  // The barrel is a group of its own, kept here so that a caller can reach it apart from the
  // stand.
  g.userData.laras = satukan(laras);

  const kayu = bahanStandar('#7A5232', { roughness: 0.9 });
  // Four legs, each leaning inwards at the top, so that the stand is wider at its foot.
  for (const a of SISI)
    for (const b of SISI)
      pasangMesh(g, new CylinderGeometry(0.07, 0.09, 1.9, 6), kayu, [0.55 * a, 0.8, 0.9 * b], [0, 0, 0.25 * a]);
  // Seven poles 0.34 apart and 0.34 thick touch each other and make a deck 2.38 metres wide.
  for (let k = -3; k <= 3; k++)
    pasangMesh(g, new CylinderGeometry(0.17, 0.17, 4.6, 8), bambu, [0.34 * k, 0.05, 0], REBAH);
  return satukan(g);
}

export function buatJaringPacu(): Group {
  function anyam(ctx: CanvasRenderingContext2D) {
    Object.assign(ctx, { strokeStyle: 'rgba(245,235,210,0.95)', lineWidth: 3 });
    for (let k = 0; k <= 256; k += 32) ctx.stroke(new Path2D(`M0 ${k}l256 10M${k} 0l-10 256`));
  }
  const map = buatTeksturKanvas(256, 256, anyam, { repeat: [4, 6] });
  const lembar = new PlaneGeometry(6.5, 11, 12, 20).rotateX(-PI / 2);
  const { position } = lembar.attributes;
  // Arches the sheet: 0 along the middle and -0.9 at x = ±3.25, the height of the floats on its
  // edges. It comes after the plane is laid flat, when y has become the height, and before the
  // normals are worked out.
  for (let i = 0; i < position.count; i++) position.setY(i, -0.9 * (position.getX(i) / 3.25) ** 2);
  lembar.computeVertexNormals();

  const g = new Group();
  const jingga = bahanStandar('#FF7A1A', { roughness: 0.4 });
  for (const s of SISI)
    for (let k = 0; k < 4; k++) pasangMesh(g, new SphereGeometry(0.16, 8, 6), jingga, [3.25 * s, -0.9, -5.5 + 3.6 * k]);
  // Called before the sheet joins the group, so that it deals with the floats alone.
  satukan(g);
  // Blended, not cut out: from the race camera a thread is thinner than a pixel, and a cut would leave nothing.
  pasangMesh(
    g,
    lembar,
    bahanStandar('#fff', {
      map,
      emissive: '#bbb4a0',
      transparent: true,
      opacity: 1.8,
      depthWrite: false,
      side: DoubleSide,
      forceSinglePass: true,
      roughness: 0.9,
    }),
  );
  return g;
}
