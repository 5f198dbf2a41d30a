/*
 * Films the race from a set of shots, each a function that writes the wanted position and look-at
 * point for the current moment. Every update advances the shot's clock, changes the shot when its
 * time is up, aims, and then eases the camera towards the aim or jumps to it after a cut.
 */
import { type Camera, Vector3 } from 'three';
import { PANJANG_PERAHU_PACU } from '../pacu/tetapan';
import { type KeadaanLombaPacu6, LAJUR_PACU6 } from './balap';

export const NAMA_SUDUT = {
  drone: 'Drone',
  samping: 'Samping',
  haluan: 'Haluan pemimpin',
  depan: 'Depan',
  atas: 'Dari atas',
  kejar: 'Kejar-kejaran',
  penari: 'Penari haluan',
};
export type Sudut = keyof typeof NAMA_SUDUT;

const SEPARUH = PANJANG_PERAHU_PACU / 2;
const pilih = <T>(daftar: readonly T[]) => daftar[Math.floor(Math.random() * daftar.length)];

/** Cuts between seven shots, every five to eight seconds. */
export function buatKameraPacu6(camera: Camera, S: KeadaanLombaPacu6, onSudut: (sudut: Sudut) => void) {
  // Held by reference for the whole show, so the race must refill and sort these arrays in place
  // and never replace them.
  const { pos, urut } = S;
  const [tujuan, arah, pandang] = [new Vector3(), new Vector3(), new Vector3()];
  let sudut: Sudut = 'drone';
  let t = 0;
  let lama = 6;
  let sasaran = 0;
  let potong = true;

  function bidik(x: number, y: number, z: number, sx: number, sy: number, sz: number) {
    tujuan.set(x, y, z);
    arah.set(sx, sy, sz);
  }

  /** `y` is the part of the shot that is over, `Z` the middle of the fleet. */
  const BIDIKAN: Record<Sudut, (y: number, Z: number) => void> = {
    drone: (y, Z) => bidik(0, 34 - 4 * y, Z + 44 - 6 * y, 0, 0, Z - 22),
    samping: (y, Z) => bidik(-15.5 + 2 * y, 3.6, Z - 10 + 18 * y, 2, 0.8, Z - 6),
    haluan: (y) =>
      bidik(LAJUR_PACU6[urut[0]] + 3.2, 2.8, -pos[urut[0]] - 9 + 2 * y, LAJUR_PACU6[urut[0]], 1.6, 7 - pos[urut[0]]),
    depan: (y) => bidik(-4 + 8 * y, 3.4, -pos[urut[0]] - 34, 0, 1.2, -pos[urut[0]] - 4),
    // The centimetre offsets keep the line of sight from being exactly vertical, where lookAt has
    // no defined roll.
    atas: (_y, Z) => bidik(0.01, 72, Z + 4, 0, 0, Z + 3.99),
    penari: () =>
      bidik(LAJUR_PACU6[sasaran] + 2.2, 2.7, -pos[sasaran] - 4.6, LAJUR_PACU6[sasaran], 2.3, 0.6 - pos[sasaran]),
    // Aims at the closest pair, since each closer one overwrites the aim: of 90, 100, 103 and 104
    // m the last two win. Ties keep the earlier pair, so a start line of zeros shows boats 0 and
    // 1.
    kejar(y) {
      let terdekat = Number.POSITIVE_INFINITY;
      for (let a = 0; a < pos.length; a++) {
        for (let b = a + 1; b < pos.length; b++) {
          if (Math.abs(pos[a] - pos[b]) >= terdekat) continue;
          terdekat = Math.abs(pos[a] - pos[b]);
          const x = (LAJUR_PACU6[a] + LAJUR_PACU6[b]) / 2;
          const z = SEPARUH - (pos[a] + pos[b]) / 2;
          bidik(x, 4.5, z + 26 - 6 * y, x, 1, z - 10);
        }
      }
    },
  };

  // The default is worked out at each call and leaves out the current shot; a shot passed in may
  // repeat it.
  function gantiSudut(baru = pilih((Object.keys(BIDIKAN) as Sudut[]).filter((lain) => lain !== sudut))) {
    sudut = baru;
    t = 0;
    lama = 5 + 3 * Math.random();
    // Drawn once per shot, so the dancer's view stays with one boat even when the ranking changes.
    sasaran = pilih(urut);
    potong = true;
    onSudut(sudut);
  }

  function update(dt: number) {
    t += dt;
    if (t > lama) gantiSudut();
    // The boats' middle lies 15 m behind the bow: a mean of 100 m gives Z = -85.
    let Z = SEPARUH;
    for (const jarak of pos) Z -= jarak / pos.length;
    BIDIKAN[sudut](t / lama, Z);
    // A new race is cut to as well: gliding would fly back along the whole course.
    const bagian = potong || Math.abs(arah.z - pandang.z) > 150 ? 1 : 1 - Math.exp(-6 * dt);
    potong = false;
    // The exponential share makes the glide independent of the frame rate: about 9.5% of the way
    // in 1/60 s, and two such steps equal one of 1/30 s. A share of 1 is the cut.
    camera.position.lerp(tujuan, bagian);
    camera.lookAt(pandang.lerp(arah, bagian));
  }

  return { gantiSudut, update, pandang };
}
