// The logo of Waduk Bocor: its beaver, in a hard hat, on the leaking dam.
import { CylinderGeometry, Group, Mesh, MeshStandardMaterial, type Object3D, SphereGeometry, Vector3 } from 'three';
import { muatModel } from '../sungai/aset/pemuat';
import { buatKuasJudul, lebarTeks, muatHuruf, tulisBergaris } from './bersama/huruf';
import {
  garisiJalur,
  gradasiTegak,
  isiJalur,
  isiKotak,
  type Kanvas,
  type Kuas,
  kotakBulat,
  lonjong,
} from './bersama/kanvas';
import { beriBayangan, simpanLogoPersegi } from './bersama/logo';
import { pangkasRender } from './bersama/pangkas';
import { buatKamera, buatPanggung, diStudio, kotakBenda } from './bersama/studio';

/** The model faces +x; this turns it nearly to the camera. */
const PUTAR = -Math.PI / 2 + 0.5;

/** One unit high, standing on the origin. */
async function muatBerang() {
  // A failed load is rethrown with a message that names the model; the first error stays in
  // `cause`.
  const { scene: model } = await muatModel('./bendungan/model/berang.glb').catch((cause) => {
    throw new Error('model berang belum termuat', { cause });
  });
  // Scaling comes before the second measurement, because the offset below must be that of the
  // one-unit model. A model 2.5 high has its scale divided by 2.5.
  model.scale.divideScalar(kotakBenda(model).getSize(new Vector3()).y);
  const kotak = kotakBenda(model);
  // The middle in x and z but the lowest y: subtracting this point sets the feet at height 0 and
  // the body over the origin.
  model.position.sub(kotak.getCenter(new Vector3()).setY(kotak.min.y));
  model.traverse((bagian) => {
    // Metal mostly shows what it reflects, and the stage has lights but no environment, so a
    // metallic coat would come out dark.
    if (bagian instanceof Mesh) Object.assign(bagian.material, { metalness: 0, metalnessMap: null, roughness: 0.85 });
  });
  // The turn sits on an outer group, so it goes about the origin and leaves the model's offset as
  // it was measured.
  return new Group().add(model).rotateY(PUTAR);
}

/** The top of the front third: the raised tail is higher than the head. */
function cariUbunUbun(berang: Object3D, hadap: Vector3) {
  // World positions of every third vertex, enough to find the head without going through the whole
  // mesh. The matrices are updated first because nothing has rendered the beaver yet.
  const titik: Vector3[] = [];
  berang.updateMatrixWorld(true);
  berang.traverse((bagian) => {
    if (!(bagian instanceof Mesh)) return;
    for (let i = 0; i < bagian.geometry.attributes.position.count; i += 3)
      titik.push(bagian.localToWorld(bagian.getVertexPosition(i, new Vector3())));
  });
  // Sorted along the facing direction, the first and last points give the extent from back to
  // front. If that runs from -0.5 to 0.5, points from 0.2 onwards count as the head.
  titik.sort((a, b) => a.dot(hadap) - b.dot(hadap));
  const [belakang, depan] = [titik[0].dot(hadap), titik[titik.length - 1].dot(hadap)];
  const kepala = titik.filter((p) => p.dot(hadap) >= depan - 0.3 * (depan - belakang));
  const tinggi = kepala.reduce((maks, { y }) => Math.max(maks, y), 0);
  // Averaging the points within 0.12 of the top centres the hat on the crown, where the single
  // highest vertex might be the tip of an ear. The sum starts from a fresh vector, so the sampled
  // points stay unchanged.
  const ubun = kepala.filter(({ y }) => y >= tinggi - 0.12);
  const jumlah = ubun.reduce((semua, p) => semua.add(p), new Vector3());
  return jumlah.divideScalar(ubun.length).setY(tinggi - 0.07);
}

/**
 * Expects the beaver before it has a parent with a transform of its own, since the hat is placed
 * in world coordinates beside it, not inside it.
 */
function buatHelm(berang: Object3D) {
  // Where the model's +x points after the turn by PUTAR about y: roughly (0.48, 0, 0.88), mostly
  // towards the camera.
  const hadap = new Vector3(Math.cos(PUTAR), 0, -Math.sin(PUTAR));
  const kuning = new MeshStandardMaterial({ color: 0xffb21a, roughness: 0.35, metalness: 0.1 });
  const helm = new Group().add(
    new Mesh(new SphereGeometry(0.15, 24, 12, 0, 2 * Math.PI, 0, Math.PI / 2), kuning),
    new Mesh(new CylinderGeometry(0.19, 0.19, 0.02, 24).translate(0, 0.005, 0), kuning),
  );
  helm.position.copy(cariUbunUbun(berang, hadap));
  // Tips the hat back by about 0.15 radians, so the front of the brim rises. The tilt is shared
  // between x and z because the beaver faces between those axes.
  helm.rotation.set(-0.15 * hadap.z, 0, 0.15 * hadap.x);
  return helm;
}

async function potretBerang() {
  const berang = await muatBerang();
  const scene = buatPanggung([0xeaf4ff, 0x4a4036, 1.5], [0xfff1dc, 2.8, [4, 8, 7]], [0xbcd8ff, 1.6, [-5, 4, -6]]);
  // The box is that of the whole scene, hat included, so the camera aims at the middle of both;
  // lights are no meshes and don't count.
  const pusat = kotakBenda(scene.add(berang, buatHelm(berang))).getCenter(new Vector3());
  const kamera = buatKamera([28, 1, 0.05, 50], new Vector3(0.35, 0.25, 2.6).add(pusat), pusat);
  return diStudio({ lebar: 700, pajanan: 1.1 }, (studio) => pangkasRender('berang', studio.potret(scene, kamera), 4));
}

function lukisBendungan(ctx: Kuas) {
  isiKotak(ctx, '#3d220f', -10, 118, 220, 90);
  for (let baris = 0; baris < 6; baris++) {
    const y = 120 + 16 * baris;
    // Odd rows begin 20 units further left, so the joints don't line up. A step of 74 leaves a gap
    // of 2 between logs 72 long.
    for (let x = baris % 2 ? -14 : 6; x < 210; x += 74) {
      isiJalur(ctx, gradasiTegak(ctx, y, y + 15, '#d39a5a', ['#a8692f', 0.45], '#6b3d18'), kotakBulat(x, y, 72, 15, 7));
      isiJalur(ctx, '#e8c08a', lonjong(x + 66, y + 7.5, 4.5, 7));
      garisiJalur(ctx, '#8a5527', 1, lonjong(x + 66, y + 7.5, 2, 3.5));
    }
  }
  const air = gradasiTegak(ctx, 120, 200, 'rgba(235,248,255,0.98)', 'rgba(160,215,255,0.35)');
  for (const [i, w] of [9, 12, 9].entries()) {
    const x = 34 + 66 * i;
    // Each jet widens as it falls: with w = 12 it is 12 across at the crest and 38.4 at the bottom
    // edge.
    const turun = `M${x - w / 2} 118Q${x - w} 150 ${x - 1.6 * w} 200`;
    isiJalur(ctx, air, `${turun}H${x + 1.6 * w}Q${x + w} 150 ${x + w / 2} 118Z`);
  }
  // The foam's radii run 5, 6, 7 and again, from the remainder of x by 3. Nothing is random, so
  // both icon sizes show the same picture.
  for (let x = -6; x < 210; x += 13)
    isiJalur(ctx, 'rgba(245,252,255,0.95)', lonjong(x, 119 + 1.5 * Math.sin(x), 5 + (Math.abs(x) % 3)));
}

function lukisIkon(ctx: Kuas, berang: Kanvas) {
  isiKotak(ctx, gradasiTegak(ctx, 0, 200, '#4f6f92', '#2b86d6', '#0b3a70'), 0, 0, 200, 200);
  ctx.lineCap = 'round';
  // Multiples with a remainder scatter the streaks and repeat exactly on each call: i = 5 lands on
  // x = 25, y = 45.
  for (let i = 0; i < 26; i++)
    garisiJalur(ctx, 'rgba(220,238,255,0.35)', 1.6, `M${((53 * i) % 230) - 10} ${(31 * i) % 110}l-5 14`);
  // The crest is a polyline with a point every 8 units, swinging 5 either side of y = 104. The
  // dam, painted next, covers the water below 118.
  const riak = Array.from({ length: 28 }, (_, i) => 8 * i - 10).map((x) => `L${x} ${104 + 5 * Math.sin(0.11 * x)}`);
  isiJalur(ctx, gradasiTegak(ctx, 96, 130, '#7fd0ff', '#1e78c8'), `M-10 130${riak.join('')}L210 130Z`);
  lukisBendungan(ctx);
  const lebar = (104 * berang.width) / berang.height;
  // Set after the dam is painted, so the beaver alone casts a shadow. The caller's restore ends it
  // before the border is drawn.
  beriBayangan(ctx, 0.5, 6);
  ctx.drawImage(berang, 100 - lebar / 2, 126 - 104, lebar, 104);
}

function tulisan() {
  // The second word is the wider one, and begins left of the origin.
  const ctx = buatKuasJudul(1500, 560, 260, 300);
  const atas = tulisBergaris(ctx, 'WADUK', 20, -40, { px: 150, tebal: 30, garis: '#3a1406', isi: '#ffd23f' });
  // Centres the second word under the first, taking `atas` as the first word's width: 600 against
  // 800 gives x = 20 - 100 = -80.
  const x = 20 + (atas - lebarTeks(ctx, 'BOCOR!', 200)) / 2;
  tulisBergaris(ctx, 'BOCOR!', x, 150, { px: 200, tebal: 34, garis: '#1f6fc9', isi: '#ffffff' });
  return pangkasRender('tulisan', ctx.canvas, 8);
}

/**
 * Fonts and portrait are awaited first, because the painter passed on is synchronous. It runs
 * twice, for 512 and 128 pixels, and both draw from the one portrait.
 */
export async function fotoLogo({ folder = 'bendungan-logo' } = {}) {
  await muatHuruf();
  const berang = await potretBerang();
  return simpanLogoPersegi(folder, (ctx) => lukisIkon(ctx, berang), 'rgba(5,30,60,0.4)', tulisan());
}
