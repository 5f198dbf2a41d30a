import { type Camera, type DirectionalLight, Frustum, type Light, Matrix4, type Sphere, Vector3 } from 'three';

/** Where the sunlight comes from, seen from the car. */
export const DARI_SURYA = new Vector3(-40, 70, 55);
export const KOTAK_BAYANGAN = { left: -45, right: 45, top: 30, bottom: -25, near: 1, far: 200 };

const ARAH_SINAR = DARI_SURYA.clone().negate().normalize();
/** The soft edge of a shadow reaches this far beyond what casts it, m. */
const TEPI_LUNAK = 0.5;

/** What a camera sees. In a crowd most of the train of pushers is outside the picture. */
export function buatPandangan() {
  const ruang = new Frustum();
  const matriks = new Matrix4();
  return {
    atur({ projectionMatrix, matrixWorldInverse }: Camera) {
      ruang.setFromProjectionMatrix(matriks.multiplyMatrices(projectionMatrix, matrixWorldInverse));
    },
    /** False only when neither a ball nor its shadow can be in the picture. */
    kena({ center, radius }: Sphere): boolean {
      // The stretch of the ball's way along the sunlight that lies inside every side of the picture.
      let dari = 0;
      let sampai = KOTAK_BAYANGAN.far;
      for (const sisi of ruang.planes) {
        const dalam = sisi.distanceToPoint(center) + radius + TEPI_LUNAK;
        const masuk = sisi.normal.dot(ARAH_SINAR);
        if (masuk > 0) dari = Math.max(dari, -dalam / masuk);
        else if (dalam < 0) return false;
        else if (masuk < 0) sampai = Math.min(sampai, -dalam / masuk);
      }
      return dari <= sampai;
    },
  };
}

/** Leaves out of the sun's shadow map what casts its shadow outside the picture. */
export function hematBayangan({ shadow }: DirectionalLight): void {
  const pandangan = buatPandangan();
  const kotak = shadow.getFrustum();
  const diKotak = kotak.intersectsSphere.bind(kotak);
  const perbarui = shadow.updateMatrices.bind(shadow);
  shadow.updateMatrices = (lampu: Light, kamera?: Camera) => {
    perbarui(lampu);
    if (kamera) pandangan.atur(kamera);
  };
  kotak.intersectsSphere = (bola) => diKotak(bola) && pandangan.kena(bola);
}
