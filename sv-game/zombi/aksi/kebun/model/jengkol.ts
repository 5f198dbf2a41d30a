/*
 * Builds the geometry of a cloud, a hanging bunch of beans, a spiral ribbon and a plain ball. The
 * bunch is one merged model whose order matters: its stalk, then each bean with its stem. The
 * stalk's share of the whole is found by building the stalk again and comparing point counts, so
 * it follows any change to the pieces. All dimensions are relative to each model's own origin,
 * which for the bunch is the top of the stalk.
 */
import { CatmullRomCurve3, IcosahedronGeometry, SphereGeometry, TubeGeometry, Vector3 } from 'three';
import { type Acak, buatAcak } from '../../../../runtime/tiga-d/kit';
import { deret, kepingWarna } from '../../../kit';
import { kurangLebih } from '../undi';
import { batang, bentuk, campurWarna, kepingGradasi, model } from './pahat';

const { PI, sin, cos } = Math;

/**
 * Centre x, y, z and radius of each puff, before the whole cloud is flattened.
 */
const GUMPALAN_AWAN = [
  [0, 0, 0, 1.25],
  [1.15, -0.15, 0.2, 0.95],
  [-1.2, -0.1, -0.1, 1],
  [0.5, 0.55, -0.3, 0.9],
  [-0.55, 0.5, 0.25, 0.85],
  [1.9, -0.35, -0.25, 0.65],
  [-1.95, -0.3, 0.2, 0.7],
  [0.1, -0.2, 0.8, 0.8],
] as const;

export const geometriAwan = model('awan', () =>
  GUMPALAN_AWAN.map(([x, y, z, jari]) =>
    kepingGradasi(new IcosahedronGeometry(jari, 2), (titik) =>
      campurWarna('#aeb7a2', '#e2e6da', 0.5 + titik.y / (2 * jari)),
    )
      .translate(x, y, z)
      .scale(1, 0.78, 0.9),
  ),
);

export const BIJI_MAKS = 20;
/**
 * Shares x and z with the stalk's lower end. The bean stems start there, at y = -1.25, so the two
 * must move together.
 */
const PUSAT_TANDAN = new Vector3(0.05, -1.35, -0.05);

function tangkaiTandan() {
  const jalur = new CatmullRomCurve3([new Vector3(), new Vector3(0.15, -0.6, 0.05), new Vector3(0.05, -1.25, -0.05)]);
  return kepingWarna(new TubeGeometry(jalur, 10, 0.06, 6), '#6b4a2a');
}

function biji(i: number, acak: Acak) {
  const lingkar = Math.floor(i / 5);
  // Five beans fill a ring, 1.256 being a fifth of a turn, and each ring is turned by half a step
  // to fall into the gaps. Bean 7 is in ring 1 at step 2: 2.512 + 0.63 = 3.142, plus up to 0.3.
  const arah = (i % 5) * 1.256 + 0.63 * lingkar + 0.3 * acak();
  const turun = 0.33 * lingkar + 0.08 * acak();
  const letak = new Vector3().setFromCylindricalCoords(0.42 - 0.06 * lingkar, arah, -turun).add(PUSAT_TANDAN);
  const pipih = new SphereGeometry(0.29, 12, 6).rotateX(PI / 2);
  // Clones keep `setY` from changing the shared centre and the bean's own place. The stem ends 0.2
  // above the bean's middle, inside its half height of 0.267.
  const gantungan = batang(PUSAT_TANDAN.clone().setY(-1.25), letak.clone().setY(letak.y + 0.2), 0.018, 0.018, 4);
  // Shaded while z still spans the full radius, then squashed along z. Cylindrical angles start at
  // +z, so the same angle in `rotateY` turns the flat side outward.
  return [
    kepingGradasi(pipih, ({ z }) => campurWarna('#4e3040', '#8c6078', Math.abs(z / 0.29) ** 1.5))
      .scale(1, 0.92, 0.46)
      .rotateZ(kurangLebih(0.3, acak))
      .rotateY(arah)
      .translate(letak.x, letak.y, letak.z),
    kepingWarna(gantungan, '#5a3c22'),
  ];
}

/**
 * Starts a new generator at the same number on each call, so both bunches come out alike.
 */
function kepingTandan() {
  const acak = buatAcak(31);
  return [tangkaiTandan(), ...deret(BIJI_MAKS, (i) => biji(i, acak))];
}

/** The stalk comes first and then bean after bean, so that a draw range shows the first few. */
export const geometriTandan = model('tandan', kepingTandan);

/** The same for the small prop, whose beans must not follow that range. */
export const geometriTandanKecil = model('tandanKecil', kepingTandan);

/** The part of the bunch's triangles that is its stalk. */
export const bagianTangkai = (): number =>
  tangkaiTandan().attributes.position.count / geometriTandan().attributes.position.count;

/** A loose spiral round the zombie. */
export const geometriPitaBau = bentuk('pitaBau', () => {
  // Makes 1.35 turns while climbing from 0.72 to 1.22, with the radius swaying between 0.64 and
  // 0.84.
  const titik = deret(45, (i) => {
    const u = i / 44;
    const sudut = 1.35 * 2 * PI * u;
    const jari = 0.74 + 0.1 * sin(4 * PI * u);
    return new Vector3(jari * cos(sudut), 0.72 + 0.5 * u + 0.09 * sin(6 * PI * u), jari * sin(sudut));
  });
  return new TubeGeometry(new CatmullRomCurve3(titik), 90, 0.05, 6);
});

export const geometriKabutBola = bentuk('kabutBola', () => new IcosahedronGeometry(1, 2));
