/*
 * Shapes the plants and houses of the landscape. Small builders bend or assemble plain geometries,
 * `gabungKeping` merges them, and the exported getters keep the results under `dunia:` keys;
 * `prismaAtap` alone is not cached, as its size is the caller's. Trunk and crown are separate
 * geometries that meet because both are built around PUCUK.
 */
import {
  BoxGeometry,
  BufferGeometry,
  CatmullRomCurve3,
  Float32BufferAttribute,
  PlaneGeometry,
  SphereGeometry,
  TubeGeometry,
  Vector3,
} from 'three';
import { buatAcak } from '../../runtime/tiga-d/kit';
import { cacheGeometri, DUA_SISI, deret, gabungKeping } from '../kit';

const { PI } = Math;

/** Loose triangles, each flat in the light. */
function segitiga(titik: number[], atribut: 'uv' | 'color', isi: number[]): BufferGeometry {
  const geometri = new BufferGeometry();
  geometri.setAttribute('position', new Float32BufferAttribute(titik, 3));
  geometri.setAttribute(atribut, new Float32BufferAttribute(isi, atribut === 'uv' ? 2 : 3));
  geometri.computeVertexNormals();
  return geometri;
}

/** A saddle roof whose ridge runs along x; each slope shows its picture once, upright. */
export function prismaAtap(panjang: number, lebar: number, tinggi: number): BufferGeometry {
  const [x, y, z] = [panjang / 2, tinggi, lebar / 2];
  // One slope, the gable at +x and half of the underside. The same piece turned half round about y
  // supplies the rest, which works because the roof is centred on the origin.
  const separuh = () =>
    segitiga(
      [
        [-x, 0, z, x, 0, z, x, y, 0],
        [-x, 0, z, x, y, 0, -x, y, 0],
        // The gable, and the underside.
        [x, 0, z, x, 0, -z, x, y, 0],
        [-x, 0, z, x, 0, -z, x, 0, z],
      ].flat(),
      'uv',
      [
        [0, 0, 1, 0, 1, 1],
        [0, 0, 1, 1, 0, 1],
        [0, 0, 1, 0, 0.5, 0.5],
        [0, 0, 1, 1, 1, 0],
      ].flat(),
    );
  return gabungKeping([separuh(), separuh().rotateY(PI)]);
}

/** Seven blades, dark at the foot and bright at the tip. */
export const geometriRumpunPadi = () =>
  cacheGeometri('dunia:padi', () => {
    // Drawn from five times a blade, in the order written. One draw more or less would change
    // every blade after it.
    const acak = buatAcak(77);
    const warna = [0.55, 0.75, 0.35, 0.55, 0.75, 0.35, 1.15, 1.25, 0.75];
    return gabungKeping(
      deret(7, (i) =>
        segitiga([-0.045, 0, 0, 0.045, 0, 0, 0, 0.5 + 0.28 * acak(), 0], 'color', warna)
          .rotateX(0.35 * acak())
          .rotateY((i * 2 * PI) / 7 + 0.5 * acak())
          .translate(0.12 * (acak() - 0.5), 0, 0.12 * (acak() - 0.5)),
      ),
    );
  });

const PUCUK = new Vector3(1.4, 7.2, 0);

function batangKelapa() {
  const lengkung = new CatmullRomCurve3([new Vector3(), new Vector3(0.25, 2.5, 0), new Vector3(0.75, 5, 0), PUCUK]);
  // Each nut is set off from the axis, turned by a third of a circle and only then lifted to the
  // top; lifted first, it would swing around the foot of the trunk.
  const buah = deret(3, (i) =>
    new SphereGeometry(0.17, 8, 6)
      .translate(0.2, -0.25, 0)
      .rotateY((i * 2 * PI) / 3)
      .translate(PUCUK.x, PUCUK.y, PUCUK.z),
  );
  return gabungKeping([new TubeGeometry(lengkung, 16, 0.2, 8), ...buah]);
}

/** One frond that lies along +z from the origin, folded upwards at its midline and drooping at its end. */
function pelepah() {
  const daun = new PlaneGeometry(1.1, 3.2, 2, 12);
  const { position } = daun.attributes;
  for (let i = 0; i < position.count; i++) {
    // Runs from 0 at the stem to 1 at the tip. Rounding may leave a hair below 0, and a negative
    // number to the power 1.8 is NaN, hence the `max`.
    const jauh = Math.max(0, position.getY(i) / 3.2 + 0.5);
    const x = position.getX(i) * (0.35 + 0.75 * Math.sin(PI * Math.min(1, 1.15 * jauh)));
    // The midline, at x = 0, gets no lift, and the edges rise with their distance from it, which
    // makes the fold. The droop grows towards the end: about -0.43 halfway, -1.5 at the tip.
    position.setXYZ(i, x, -1.5 * jauh ** 1.8 + 0.35 * Math.abs(x), 3.2 * jauh);
  }
  // The plane's own normals still point along +z and would light the bent frond as if it were
  // flat.
  daun.computeVertexNormals();
  return daun;
}

function daunKelapa() {
  const acak = buatAcak(9);
  // Every other frond is raised by 0.25 more, which gives the crown two layers. Tilt, then turn,
  // then the move to PUCUK: the first two must happen around the stem's end at the origin.
  return gabungKeping(
    deret(14, (i) =>
      pelepah()
        .rotateX(-(0.75 + 0.25 * (i % 2) + 0.2 * (acak() - 0.5)))
        .rotateY((i * 2 * PI) / 14 + 0.25 * acak())
        .translate(PUCUK.x, PUCUK.y, PUCUK.z),
    ),
  );
}

/** A palm that bows towards +x. */
export const geometriKelapa = () => ({
  batang: cacheGeometri('dunia:batang', batangKelapa),
  daun: cacheGeometri('dunia:daun', daunKelapa),
});

/** A village house that faces +z. */
export const geometriRumahKecil = () => ({
  badan: cacheGeometri('dunia:rumah', () => new BoxGeometry(4, 2.4, 3.4).translate(0, 1.2, 0)),
  atap: cacheGeometri('dunia:atap', () => prismaAtap(4.6, 4.2, 1.5).translate(0, 2.4, 0)),
  muka: cacheGeometri('dunia:muka', () =>
    gabungKeping([
      new BoxGeometry(0.9, 1.7, 0.08).translate(0, 0.85, 1.7),
      ...DUA_SISI.map((s) => new BoxGeometry(0.8, 0.7, 0.08).translate(1.3 * s, 1.4, 1.7)),
    ]),
  ),
});
