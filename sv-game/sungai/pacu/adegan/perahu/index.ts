/*
 * Builds a long boat as one group and poses its crew from the phase of the stroke.
 * `buatPerahuPacu` returns the moving parts, and `gerakkanPerahuPacu` writes rotations straight
 * onto them, with one pose function for each kind of figure. No clock is kept here: the same
 * phase, power and style give the same stroke. The caller places and tilts the group itself, and
 * must do so before the pose, because the foam is levelled against the boat's current pitch.
 */
import { DoubleSide, Group, MeshBasicMaterial, PlaneGeometry, type Vector3 } from 'three';
import { bahanStandar, buatTeksturKanvas } from '../../../../runtime/tiga-d/kit';
import { buatAcakParkMiller } from '../../../../shared/acak';
import { pasangGrup, pasangMesh, sekali } from '../../../bersama/dunia/alat';
import type { WarnaPerahuPacu } from '../../tetapan';
import { buatLambung } from './lambung';
import { buatPendayungPacu, buatRombongan, type PendayungPacu, pasangDayung, type Rombongan } from './sosok';

const { PI, sin, cos, max } = Math;

/** A V of foam that opens at the bow and fades away behind the stern. */
const teksturJejak = sekali(() =>
  buatTeksturKanvas(256, 1024, (ctx, lebar, tinggi) => {
    // A fixed seed, so the foam looks the same in every run. The order of the `r()` calls is part
    // of the picture.
    const r = buatAcakParkMiller(3);
    ctx.fillStyle = '#fff';
    for (let i = 0; i < 1500; i++) {
      // The power crowds the flecks towards the bow end: a draw of 0.25 gives 0.125.
      const s = r() ** 1.5;
      // The arm's distance from the middle grows from 16 to 122 pixels of the 128 available. The
      // cubed draw is mostly small, so most flecks stay near the outer edge and a few spread
      // inwards.
      const x = lebar / 2 + (r() < 0.5 ? -1 : 1) * (16 + 106 * Math.sqrt(s)) * (1 - 0.8 * r() ** 3);
      ctx.globalAlpha = (1 - s) * (0.15 + 0.5 * r());
      ctx.beginPath();
      ctx.ellipse(x, 24 + s * (tinggi - 48), 1 + 3 * r(), 5 + 18 * r(), 0, 0, 2 * PI);
      ctx.fill();
    }
  }),
);

/**
 * A long boat with `n` rowers, a dancer and a helmsman. Its origin is its middle; the bow points to -z. It draws its own
 * figures unless `bersama` draws those of several boats.
 */
export function buatPerahuPacu(warna: WarnaPerahuPacu, n = 26, bersama?: Rombongan) {
  const g = new Group();
  g.add(buatLambung(warna));
  const kain = new PlaneGeometry(1.3, 0.8, 8, 1);
  const { position } = kain.attributes;
  // The ripple is zero at x = 0.65, the edge held towards the bow, and can reach about 0.1 at the
  // free edge. The normals are computed afterwards so that the light follows the folds.
  for (let i = 0; i < position.count; i++)
    position.setZ(i, 0.08 * (0.65 - position.getX(i)) * sin(7 * position.getX(i)));
  kain.computeVertexNormals();
  const bendera = pasangMesh(g, kain, bahanStandar(warna.aksen, { side: DoubleSide }), [0, 3.5, 14.46], [0, PI / 2, 0]);
  bendera.castShadow = true;

  const bajuM = bahanStandar(warna.baju);
  const ikatM = bahanStandar(warna.ikat, { roughness: 0.6 });
  const bilahM = bahanStandar(warna.bilah, { roughness: 0.5 });
  // Even rowers sit on the -x side and odd ones on +x. `n` must be at least 2, since the seats are
  // spaced by n - 1; 26 rowers sit 0.88 apart, from -10.8 to 11.2.
  const pendayung = Array.from({ length: n }, (_, i) => {
    const sisi = i % 2 ? 1 : -1;
    const sosok = buatPendayungPacu({ bajuM, ikatM, kulit: (7 * i) % 4 });
    sosok.g.position.set(0.14 * sisi, -0.12, -10.8 + (i * 22) / (n - 1));
    // The grip hangs on the hips, so a rower's lean carries the paddle with it.
    const pegangan = pasangGrup(sosok.pinggul, [0.32 * sisi, 0.42, -0.05]);
    // `geser` delays each rower by 0.05 radians more than the one ahead, so the stroke runs down
    // the boat; the last of 26 is 1.25 behind.
    return { ...sosok, sisi, pegangan, bilah: pasangDayung(pegangan, bilahM, sisi), geser: 0.05 * i };
  });

  const berdiri = {
    bajuM: bahanStandar(warna.aksen, { roughness: 0.7 }),
    ikatM: bahanStandar(warna.motif, { roughness: 0.6 }),
    duduk: false,
  };
  const penari = buatPendayungPacu({ ...berdiri, kulit: 1 });
  penari.g.position.set(0, 0.62, -12.8);
  penari.g.scale.setScalar(1.12);
  const kemudi = buatPendayungPacu({ ...berdiri, kulit: 2 });
  kemudi.g.position.set(0, 0.55, 12.6);

  const rombongan = bersama ?? buatRombongan(2 * (n + 2));
  for (const sosok of [...pendayung, penari, kemudi]) {
    g.add(sosok.g);
    rombongan.ikutkan(sosok.g);
  }
  // A group passed in serves several boats, so placing it in the scene is left to the caller.
  if (!bersama) g.add(rombongan.g);

  const busa = new MeshBasicMaterial({ map: teksturJejak(), transparent: true, depthWrite: false, opacity: 0 });
  // Laid flat, the plane reaches from z = -15 at the bow to z = 45, well behind the stern. It
  // stays invisible until a pose gives it a speed.
  const jejak = pasangMesh(g, new PlaneGeometry(6.4, 60).translate(0, -15, 0), busa, [0, 0.04, 0], [-PI / 2, 0, 0]);
  return { g, pendayung, penari, kemudi, jejak, busa, bendera, bilahM, bajuM, ikatM, ikutkan: rombongan.ikutkan };
}

export type PerahuPacu = ReturnType<typeof buatPerahuPacu>;
export type Pendayung = PerahuPacu['pendayung'][number];
/**
 * The styles differ by figure: under `diam` the rowers hold still and the helmsman stops swaying,
 * but the dancer moves as under `dayung`.
 */
export type GayaDayung = 'dayung' | 'menang' | 'lesu' | 'diam';

export interface GerakPerahu {
  /** Radians; one turn is one stroke. */
  fase: number;
  tenaga?: number;
  gaya?: GayaDayung;
  /**
   * Affects the foam alone.
   */
  laju?: number;
  /** How high the boat floats. */
  naik?: number;
}

/** A positive `x` brings a hanging arm forward. */
function aturLengan({ lengan }: PendayungPacu, xKiri: number, zKiri: number, xKanan: number, zKanan: number) {
  lengan[0].rotation.set(xKiri, 0, zKiri);
  lengan[1].rotation.set(xKanan, 0, zKanan);
}

function posePendayung(p: Pendayung, gaya: GayaDayung, fase: number, tenaga: number) {
  const { pinggul, kepala, pegangan, sisi, geser } = p;
  // Set in every style, because a victory pose or a cheer may have left the grip raised.
  pegangan.position.y = gaya === 'menang' ? 0.95 : 0.42;
  if (gaya === 'menang') {
    pinggul.rotation.set(0.15, 0, 0);
    pegangan.rotation.set(PI - 0.2 + 0.15 * sin(2 * fase + 9 * geser), 0, -0.25 * sisi);
    return aturLengan(p, PI - 0.3, 0.2, PI - 0.3, -0.2);
  }
  kepala.rotation.x = gaya === 'lesu' ? -0.4 : 0;
  if (gaya === 'lesu') {
    pinggul.rotation.set(-0.45, 0, 0);
    pegangan.rotation.set(-1.1, 0, 1.1 * sisi);
    return aturLengan(p, 0.9, 0, 0.9, 0);
  }
  if (gaya === 'diam') {
    pinggul.rotation.set(-0.1, 0, 0);
    pegangan.rotation.set(0.4, 0, 0.9 * sisi);
    return aturLengan(p, 1.1, 0, 1.1, 0);
  }
  // Even without power the swing keeps 0.45 of its width; full power gives 1. The same value
  // drives hips, paddle and arms, which keeps them in time.
  const ayun = (0.45 + 0.55 * tenaga) * cos(fase - geser);
  pinggul.rotation.set(-0.18 - 0.28 * ayun, 0, 0);
  // The extra 0.3 acts only in the half of the stroke where the sine is negative, swinging the
  // paddle out from 1.15 to at most 1.45 before it returns.
  pegangan.rotation.set(0.6 * ayun + 0.1, 0, sisi * (1.15 + 0.3 * max(0, -sin(fase - geser))));
  aturLengan(p, 0.9 + 0.5 * ayun, 0.3 * sisi, 0.9 + 0.5 * ayun, 0.3 * sisi);
}

function posePenari(p: PendayungPacu, gaya: GayaDayung, fase: number, tenaga: number) {
  // Half the phase, so one full sway takes two strokes. In the ordinary dance both arms shift by
  // the same amount, which raises one as the other drops: at s = 1 they stand at -2.4 and 1.4.
  const s = sin(fase / 2);
  p.pinggul.rotation.z = gaya === 'menang' ? 0.12 * sin(fase) : gaya === 'lesu' ? 0 : 0.18 * s * tenaga;
  if (gaya === 'menang') aturLengan(p, 0, -2.7, 0, 2.7);
  else if (gaya === 'lesu') aturLengan(p, 0, -0.2, 0, 0.2);
  else aturLengan(p, 0, -1.9 - 0.5 * s, 0, 1.9 - 0.5 * s);
}

function poseKemudi(p: PendayungPacu, gaya: GayaDayung, fase: number, tenaga: number) {
  if (gaya === 'menang') {
    p.pinggul.rotation.set(0, 0, 0.1 * sin(fase));
    return aturLengan(p, 0, -2.7, 0, 2.7);
  }
  // Outside `dayung` the strength is zero, which leaves the helmsman upright with both arms at
  // 0.6.
  const kuat = gaya === 'dayung' ? tenaga : 0;
  const s = sin(fase / 2) * kuat;
  p.pinggul.rotation.set(0.12 * sin(fase) * kuat, 0, 0.16 * s);
  // Only one arm reaches forward at a time: with s = 0.5 the first goes to 1.3 and the second
  // stays at 0.6.
  aturLengan(p, 0.6 + 1.4 * max(0, s), -0.4, 0.6 + 1.4 * max(0, -s), 0.4);
}

export function gerakkanPerahuPacu(
  perahu: PerahuPacu,
  { fase, tenaga = 1, gaya = 'dayung', laju = 0, naik = 0 }: GerakPerahu,
): void {
  for (const p of perahu.pendayung) posePendayung(p, gaya, fase, tenaga);
  posePenari(perahu.penari, gaya, fase, tenaga);
  poseKemudi(perahu.kemudi, gaya, fase, tenaga);
  // Opacity follows speed: 4.5 gives 0.5, and it stops at 0.95. Moving backwards leaves no foam.
  perahu.busa.opacity = max(0, Math.min(0.95, laju / 9));
  // The foam stays on the water when the boat pitches.
  perahu.jejak.position.y = 0.1 - naik;
  // Takes the boat's pitch back out: with a pitch of 0.05 the two turns add up to -π/2 again, so
  // the foam lies flat.
  perahu.jejak.rotation.x = -PI / 2 - perahu.g.rotation.x;
  // The flag follows the stroke and not the time, so it stops when the phase does.
  perahu.bendera.rotation.z = 0.08 * sin(1.7 * fase);
}

/**
 * Writes into `keluar` and returns it. Call it after the pose to get this frame's place.
 */
export const posisiUjungDayung = ({ bilah }: Pendayung, keluar: Vector3): Vector3 => bilah.getWorldPosition(keluar);
