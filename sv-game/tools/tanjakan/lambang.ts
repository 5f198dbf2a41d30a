// The actions that have no pusher: a WIN more or less, fuel given or drained.
import {
  BoxGeometry,
  DoubleSide,
  Group,
  LatheGeometry,
  Mesh,
  MeshStandardMaterial,
  type Object3D,
  TorusGeometry,
  Vector2,
} from 'three';
import { berkilau } from '../../runtime/tiga-d/pantulan';
import { buatJeriken3d } from '../../tanjakan/tampilan-3d/benda/jeriken';
import { muatHuruf, tulisDiTengah } from '../bersama/huruf';
import { berurutan, garisiJalur, isiJalur, type Kuas, lonjong } from '../bersama/kanvas';
import { buatKamera, buatPanggung, diStudio, type Titik } from '../bersama/studio';
import { simpanTerpangkas } from './panggung';

/** Two pictures of one thing, the gain first. What is painted over them is measured in shares of their side. */
interface Pasangan {
  /**
   * The order matters: fotoPasangan takes index 0 as the gain and the other as the loss.
   */
  nama: readonly [untung: string, rugi: string];
  benda(untung: boolean): Object3D;
  kamera: readonly [dari: Titik, ke: Titik];
  /**
   * Called for the loss alone, on a context scaled so that 1 is the picture's side. The caller
   * restores the context afterwards, so a blend mode set here does not reach the label.
   */
  tandaRugi(ctx: Kuas): void;
  label: { teks: string; px: number; tebal: number; x: number; y: number };
}

// biome-ignore format: a table
const PROFIL_PIALA = [
  [0, 0], [0.62, 0], [0.62, 0.14], [0.24, 0.26], [0.13, 0.55], [0.16, 0.68],
  [0.66, 0.95], [0.74, 1.7], [0.63, 1.72], [0.53, 1.05], [0, 1.03],
];
const EMAS = { color: 0xffc928, roughness: 0.25, metalness: 0.55, emissive: 0x4a3000 };
const KUSAM = { color: 0x6b6f78, roughness: 0.55, metalness: 0.4, emissive: 0x111111 };

/**
 * The profile is turned around the upright axis to make the cup. Cup and handles share a group of
 * their own, so that they can lean together while the base stays level.
 */
function buatPiala(untung: boolean) {
  const bahan = berkilau(new MeshStandardMaterial({ ...(untung ? EMAS : KUSAM), side: DoubleSide }));
  const profil = PROFIL_PIALA.map(([jari, y]) => new Vector2(jari, y));
  const piala = new Group().add(new Mesh(new LatheGeometry(profil, 40), bahan));
  for (const sisi of [-1, 1]) {
    // The half ring arches upwards at first. A quarter turn, clockwise for the right side and the
    // other way for the left, makes it bulge outwards, and its ends at heights 1.02 and 1.62 then
    // meet the cup's wall.
    const gagang = new TorusGeometry(0.3, 0.07, 10, 20, Math.PI).rotateZ((-sisi * Math.PI) / 2);
    piala.add(new Mesh(gagang.translate(0.72 * sisi, 1.32, 0), bahan));
  }
  if (!untung) piala.rotation.z = -0.22;
  // Moved down by half its height, the base has its top at 0, where the cup's profile begins.
  const alas = new BoxGeometry(1.5, 0.32, 1.1).translate(0, -0.16, 0);
  return new Group().add(piala, new Mesh(alas, new MeshStandardMaterial({ color: 0x2a2018, roughness: 0.6 })));
}

const PIALA: Pasangan = {
  nama: ['winTambah', 'winKurang'],
  benda: buatPiala,
  kamera: [
    [1.2, 1.6, 5.4],
    [0, 0.8, 0],
  ],
  tandaRugi(ctx) {
    // The crack stays on the cup.
    ctx.globalCompositeOperation = 'source-atop';
    garisiJalur(ctx, '#1a1a1a', 0.012, 'M.5 .2L.46 .3L.53 .36L.47 .47');
  },
  label: { teks: '1', px: 0.3, tebal: 0.05, x: 0.7, y: 0.74 },
};

/**
 * Centre and half height of each drop, in shares of the side. At 600 pixels the first sits at 216,
 * 420 and is 18 high from its centre; the half width is three quarters of that.
 */
const TETES = [
  [0.36, 0.7, 0.03],
  [0.4, 0.8, 0.024],
  [0.33, 0.88, 0.02],
];

const JERIKEN: Pasangan = {
  nama: ['bensin', 'kuras'],
  benda(untung) {
    const jeriken = buatJeriken3d(2.2);
    // Only the last angle differs: the can leans a little one way when fuel is given and further
    // the other way when it is drained.
    jeriken.rotation.set(0.12, -0.55, untung ? 0.08 : -0.25);
    return jeriken;
  },
  kamera: [
    [0.6, 0.9, 5.2],
    [0, 0.1, 0],
  ],
  tandaRugi(ctx) {
    for (const [x, y, jari] of TETES) isiJalur(ctx, '#ffcc33', lonjong(x, y, 0.75 * jari, jari));
  },
  label: { teks: '', px: 0.34, tebal: 0.055, x: 0.74, y: 0.72 },
};

async function fotoPasangan(pasangan: Pasangan, { ukuran = 600, folder = 'tanjakan-aksi' } = {}) {
  const { teks, px, tebal, x, y } = pasangan.label;
  // Canvas text falls back to another typeface when its font is not loaded yet, so this has to
  // come before the first label.
  await muatHuruf();
  return diStudio({ lebar: ukuran }, (studio) =>
    berurutan(pasangan.nama.entries(), ([i, nama]) => {
      const untung = i === 0;
      const scene = buatPanggung([0xfff4d8, 0x4a4036, 1.5], [0xffffff, 3, [3, 6, 5]]).add(pasangan.benda(untung));
      const kanvas = studio.potret(scene, buatKamera([30, 1, 0.1, 50], ...pasangan.kamera));
      const ctx = kanvas.getContext('2d')!;
      ctx.save();
      // From here to the restore, 1 stands for the whole side, which lets the marks keep their
      // place at any picture size.
      ctx.scale(ukuran, ukuran);
      if (!untung) pasangan.tandaRugi(ctx);
      ctx.restore();
      // The label is laid out in pixels again, hence the products with `ukuran`. The trophy's
      // lands at 420, 444 with a size of 180 when the side is 600. It is turned about its own
      // centre, rising to the right for a gain and falling for a loss.
      ctx.translate(x * ukuran, y * ukuran);
      ctx.rotate(untung ? -0.12 : 0.12);
      tulisDiTengah(ctx, (untung ? '+' : '−') + teks, 0, 0, {
        px: px * ukuran,
        tebal: tebal * ukuran,
        garis: untung ? '#0d4a26' : '#5a120c',
        isi: untung ? '#7dff8a' : '#ff6b5a',
      });
      // Trimming comes after the label, so the label counts towards the edges. A blank picture
      // throws instead of being written.
      return simpanTerpangkas(folder, nama, kanvas);
    }),
  );
}

type OpsiLambang = Parameters<typeof fotoPasangan>[1];

export const fotoWin = (opsi?: OpsiLambang) => fotoPasangan(PIALA, opsi);
export const fotoBensin = (opsi?: OpsiLambang) => fotoPasangan(JERIKEN, opsi);
