/*
 * Draws the duel of the two teams around the car, frame by frame, from the shared state `st`.
 * `update` reads the heat `st.I`: below 0.01 the stage goes dark, otherwise the clash point is
 * placed first, and glows, lights, cracks, sign, particles and rings follow from it. The hooks in
 * `kait` add the single effects of a start, a burst, a bonus or a new level. Both paths share the
 * scratch vector `titik` and the particle records, which are refilled before each use.
 */
import type { PointLight, Sprite } from 'three';
import { Vector3 } from 'three';
import type { Partikel, Warna3 } from '../../runtime/tiga-d/partikel';
import { acakAntara, acakSekitar } from '../../shared/acak';
import { fmtAngka } from '../../shared/angka';
import { jepit } from '../../shared/bersih/saring';
import { LABEL_ADU, WAKTU_ADU } from '../inti/adu';
import type { AduKuat, Golongan, KaitAdu, MomenAdu, PemenangMomen } from '../tipe';
import { buatPentasAdu } from './adu/pentas';
import { Z_MUKA } from './dunia/jalan';
import { jatah } from './pancar';
import type { AktorPendorong3d } from './pendorong';
import { keLayar, lajuMobil, type Ruang3d } from './ruang';

/**
 * Direction along the road in which the winner pushes. A draw, or no winner yet, leaves the clash
 * where it is.
 */
const ARAH: Readonly<Record<PemenangMomen, number>> = { maju: 1, mundur: -1, seri: 0, '': 0 };
const TERANG_DUEL: Warna3 = [4, 2.9, 1.2];
const REDUP_DUEL: Warna3 = [2, 0.5, 0.1];

/**
 * One record for all sparks. `percikkan` and `ledak` both set its place, speed and life in full
 * before each `emit`, so nothing is left over from the other; a field that only one of them set
 * would leak.
 */
const percik: Partikel = { c0: TERANG_DUEL, c1: REDUP_DUEL, s0: 0.26, s1: 0.06, drag: 0.6, grav: 14 };
/**
 * Green light for the helpers, red for the opponents. Each colour fades to 0.4 of its start, such
 * as 3.2 to 1.28. Life is fixed here, while `alirkan` fills in place and speed.
 */
const arus: Record<Golongan, Partikel> = {
  bantuan: { c0: [0.6, 3.2, 1.3], c1: [0.24, 1.28, 0.52], life: 0.5, s0: 0.3, s1: 0.12, drag: 0.4 },
  musuh: { c0: [3.4, 0.7, 0.45], c1: [1.36, 0.28, 0.18], life: 0.5, s0: 0.3, s1: 0.12, drag: 0.4 },
};
/**
 * The gravity has the opposite sign to that of the sparks, so embers drift up instead of falling.
 */
const bara: Partikel = { c0: [3.6, 1.5, 0.4], c1: [1.6, 0.3, 0.05], s0: 0.2, s1: 0.05, drag: 0.3, grav: -0.6 };

/** How far `nilai` has come from `dari` over the next `lebar`, 0 to 1. */
const tahap = (nilai: number, dari: number, lebar: number) => jepit((nilai - dari) / lebar, 0, 1);

/**
 * Takes only x and y from the point: the depth is given apart, so that several sprites can be
 * layered on one clash point. It always shows the sprite, so a caller that wants it hidden must do
 * that afterwards.
 */
function nyalakan(sprite: Sprite, { x, y }: Vector3, z: number, lebar: number, tinggi: number, opasitas: number) {
  sprite.visible = true;
  sprite.position.set(x, y, z);
  sprite.scale.set(lebar, tinggi, 1);
  sprite.material.opacity = opasitas;
}

export interface AduKuat3d {
  kait: KaitAdu;
  update(dt: number): void;
  /** Keeps the name tags off the sign; after the camera has moved. */
  label(): void;
}

/** Draws the duel: a clash that grows hotter the harder both teams push. */
export function buatAduKuat3d(
  G: Ruang3d,
  { st }: AduKuat,
  pendorong: Pick<AktorPendorong3d, 'barisan' | 'redam'>,
): AduKuat3d {
  const { fx, rig, rend, model } = G;
  const pentas = buatPentasAdu(G.scene);
  // The sign's first size. Each frame scales from this copy, as scaling the current size would
  // compound.
  const ukuranPapan = pentas.papan.scale.clone();
  // The clash point in the world. `letakBentrok` writes it once a frame, and the drawing steps
  // after it read it.
  const bentrok = new Vector3();
  // Scratch for `model.world`, which fills it; the content holds only until the next call.
  const titik = new Vector3();
  /** The bumper that sparked last. It outlasts the frame, as most frames owe a single spark. */
  let sisi = 1;

  /** Where the fronts meet: on the side of the weaker team, and pushed over to the loser in the end. */
  function letakBentrok() {
    const { momen, fmHalus } = st;
    // The push takes a third of a unit of `momen.t`. With `fmHalus` 0.6, `maju` winning and `t`
    // 0.2, it is 0.6, and the clash stands at -1.25 + 1.5 + 1.44 = 1.69 from the car's middle.
    const pindah = momen?.fase === 'hasil' ? ARAH[momen.menang] * Math.min(1, 3 * momen.t) : 0;
    model.world(-1.25 + 2.5 * fmHalus + 2.4 * pindah, 0.55, 0, bentrok);
  }

  function gambarPanas(I: number, dt: number) {
    const denyut = 1 + 0.06 * Math.sin(G.t * (6 + 10 * I));
    // The size grows with the square of the heat, 2.2 at 0, 4.2 at 0.5 and 10.2 at 1, and the beat
    // moves it by 6 percent either way.
    const h = (2.2 + 8 * I * I) * denyut;
    nyalakan(pentas.panas, bentrok, -2.6, 1.25 * h, 1.1 * h, jepit(0.2 + 0.4 * I, 0, 0.55));
    nyalakan(pentas.inti, bentrok, -2.2, h, h, jepit(0.3 + 0.5 * I, 0, 0.7));

    // The rays come in at heat 0.45 and are full at 0.9; at 0.6 they have a third of their
    // strength.
    const R = tahap(I, 0.45, 0.45);
    nyalakan(pentas.sinarA, bentrok, -2.4, 1.9 * h, 1.9 * h, 0.55 * R);
    nyalakan(pentas.sinarB, bentrok, -2.4, 1.4 * h, 1.4 * h, 0.45 * R);
    // The two wheels of rays turn against each other. Their angle is kept in the material from
    // frame to frame.
    pentas.sinarA.material.rotation += 0.12 * dt;
    pentas.sinarB.material.rotation -= 0.18 * dt;
    // After `nyalakan`, which has just switched both on.
    pentas.sinarA.visible = pentas.sinarB.visible = R > 0;

    const U = tahap(I, 0.25, 0.5);
    const panjang = (3 + 12 * I) * (0.92 + 0.08 * denyut);
    nyalakan(pentas.garis, bentrok, 2.2, panjang, 0.5 + 0.4 * I, 0.75 * U);
    nyalakan(pentas.bintang, bentrok, 2.3, 1.2 + 2.6 * I, 1.2 + 2.6 * I, 0.65 * U);
    pentas.bintang.material.rotation += 0.6 * dt;
    pentas.garis.visible = pentas.bintang.visible = U > 0;

    pentas.lampuTengah.position.set(bentrok.x, bentrok.y + 0.4, -1.4);
    pentas.lampuTengah.intensity = 30 + 150 * I * denyut;
  }

  function gambarTim(pendar: Sprite, lampu: PointLight, arah: 1 | -1, I: number) {
    const b = 2.6 + 3.4 * I;
    // This also fills `titik`, which the lamp's place below is taken from.
    nyalakan(pendar, model.world(3.2 * arah, 0.4, 0, titik), -1.8, 1.4 * b, b, jepit(0.25 + 0.6 * I, 0, 0.8));
    lampu.position.set(titik.x + arah, titik.y + 1.2, -2);
    lampu.intensity = 20 + 60 * I;
  }

  function gambarRetak(I: number) {
    const { retak } = pentas;
    const v = tahap(I, 0.5, 0.3);
    retak.visible = v > 0 && G.track !== undefined;
    if (!retak.visible || !G.track) return;
    // The plane is 4 high and placed by its middle, so its upper edge lies 0.3 above the road
    // line. It stands just before `Z_MUKA`, and is tilted by the slope below.
    retak.position.set(bentrok.x, G.track.h(bentrok.x) - 1.7, Z_MUKA + 0.06);
    retak.rotation.z = Math.atan(G.track.dh(bentrok.x));
    retak.scale.x = 0.6 + 0.6 * I;
    retak.material.opacity = v * (0.7 + 0.3 * Math.sin(9 * G.t));
  }

  function gambarPapan() {
    const { papan } = pentas;
    papan.visible = st.aktif || st.momen !== null;
    if (!papan.visible) return;
    papan.set(st.momen ? 'ADU KUAT!' : `Adu kuat · Lv ${Math.max(1, st.lv)}`, '#ffe9b8', '#2a1206');
    // Beside a long train the camera is further away: the sign stays as large on the screen, and clear of the roof.
    papan.scale.copy(ukuranPapan).multiplyScalar(rig.muat);
    // The sign grows about its middle, so it is raised by half of the growth to keep its lower
    // edge in place: a sign 1 high at `rig.muat` 1.5 goes up by 0.25.
    const naik = 3.3 + (papan.scale.y - ukuranPapan.y) / 2;
    papan.position.set(model.root.position.x, model.root.position.y + naik, 1.5);
  }

  function percikkan(I: number, c: number, dt: number) {
    const laju = lajuMobil(G);
    for (let n = jatah(st.acc, 'percik', (10 + 70 * I) * c, dt); n > 0; n--) {
      // Front and rear bumper take turns, also across frames.
      sisi = -sisi;
      model.world(sisi > 0 ? 2.35 : -2.3, 0.2, 0, titik);
      percik.x = titik.x;
      percik.y = titik.y;
      percik.z = acakAntara(-0.6, 1.2);
      // The car's own speed is added, so that the sparks fly outwards from the moving car and are
      // not left behind at once.
      percik.vx = laju + sisi * acakAntara(1, 4 + 6 * I);
      percik.vy = acakAntara(3, 6 + 7 * I);
      percik.vz = acakSekitar(2);
      percik.life = acakAntara(0.3, 0.8);
      fx.sparks.emit(percik);
    }
  }

  /** Light runs from the pushing vehicles into the car. */
  function alirkan(tim: Golongan, I: number, c: number, dt: number) {
    const barisan = pendorong.barisan(tim);
    // Nothing flows up to heat 0.2, and the full rate is reached at 0.5. At 0.35 and `c` 1 that is
    // (14 + 17.5) * 0.5 = 15.75 a second.
    const n = jatah(st.acc, tim, (14 + 50 * I) * c * tahap(I, 0.2, 0.3), dt);
    if (barisan.length === 0) return;
    const arah = tim === 'bantuan' ? 1 : -1;
    const isi = arus[tim];
    for (let i = 0; i < n; i++) {
      const { slot } = barisan[Math.floor(Math.random() * barisan.length)];
      const di = Math.random();
      // A random place on the line from the vehicle's tail to its tip.
      isi.x = slot.ekorX + (slot.ujungX - slot.ekorX) * di;
      isi.y = slot.ekorY + (slot.ujungY - slot.ekorY) * di + acakAntara(0.1, 1.2);
      isi.z = acakAntara(0.6, 1.3);
      isi.vx = lajuMobil(G) + arah * acakAntara(5, 10);
      fx.sparks.emit(isi);
    }
  }

  function membara(I: number, c: number, dt: number) {
    // Embers and the steady shaking belong to the last stretch: they start at heat 0.7 and are
    // full at 0.9.
    const e = tahap(I, 0.7, 0.2);
    if (e === 0) return;
    for (let n = jatah(st.acc, 'bara', 26 * e * c, dt); n > 0; n--) {
      bara.x = bentrok.x + acakSekitar(6);
      bara.y = bentrok.y + acakSekitar(0.8);
      bara.z = acakAntara(-1.5, 2);
      bara.vx = lajuMobil(G) + acakSekitar(0.8);
      bara.vy = acakAntara(2, 5);
      bara.life = acakAntara(1, 1.8);
      fx.sparks.emit(bara);
    }
    // Scaled by `dt` because it is asked for in every frame, unlike the single shakes of the
    // hooks.
    rig.shake(0.5 * e * dt);
  }

  function cincinkan(I: number, dt: number) {
    // Counts down in cool moments too, so a ring can come as soon as the heat passes 0.25. The
    // wait is then set anew, not added to, so missed rings don't pile up. It is 0.96 s at heat 0.4
    // and 0.45 s at 1.
    st.ringT = (st.ringT || 0) - dt;
    if (I <= 0.25 || st.ringT > 0) return;
    st.ringT = 1.3 - 0.85 * I;
    fx.ring(bentrok.x, bentrok.y, 0.3, 2.2 + 6 * I, 0.55, 0xffd8a0);
  }

  /** The winner's bonus and the heat level call out over the car. */
  function serukan(teks: string, lx: number, naik: number, ukuran: number, kelas = '') {
    const { x, y } = model.world(lx, 2.6, 0, titik);
    const layar = keLayar(G.camera, x, y);
    G.hud.pop?.(teks, layar.x, layar.y - naik, ukuran, kelas);
  }

  function ledak({ menang }: MomenAdu) {
    const arah = ARAH[menang];
    const { x, y } = model.world(0, 0.6, 0, titik);
    // The same 2.4 by which `letakBentrok` pushes the clash towards the loser; a draw bursts at
    // the car's middle.
    const pusat = x + 2.4 * arah;
    const [kilat, cincin] = arah > 0 ? [0x8dffb0, 0x8dffb0] : arah < 0 ? [0xff8a70, 0xff9a80] : [0xffd080, 0xffe2a0];
    fx.flash(pusat, y, 2.5, 140, 0.55, kilat);
    fx.ring(pusat, y, 1.2, 11, 0.7, cincin);
    fx.ring(pusat, y, 1.2, 7, 0.5, 0xffffff);
    for (let i = 0; i < 70; i++) {
      // Half a turn only, so that no spark starts downwards.
      const sudut = Math.PI * Math.random();
      const laju = acakAntara(6, 20);
      percik.x = pusat;
      percik.y = y;
      percik.z = 1;
      // With just half of the car's speed, the burst falls back as the car drives on.
      percik.vx = 0.5 * lajuMobil(G) + laju * Math.cos(sudut);
      percik.vy = laju * Math.sin(sudut);
      percik.vz = acakSekitar(3);
      percik.life = acakAntara(0.5, 1.1);
      fx.sparks.emit(percik);
    }
    rig.shake(0.95);
    rend.pulseBloom(0.9);
    rig.dekatkan(0.84, 0.9, G.t);
    G.gerakLambat?.(0.35, 0.5);
  }

  return {
    update(dt) {
      const { I } = st;
      const menyala = I >= 0.01;
      // Before the early return, so that the rumble is told 0 when the duel dies down.
      G.suara?.gemuruh(menyala ? I : 0);
      if (!menyala) {
        pentas.padamkan();
        return;
      }
      // Thins out the particles but never below 0.35 of their number, as long as `redam` is not
      // negative; at 0.5 it gives 0.675.
      const c = Math.min(1, 0.35 + 0.65 * pendorong.redam());
      // Must come before the drawing steps, which would otherwise use the clash point of the frame
      // before.
      letakBentrok();
      gambarPanas(I, dt);
      gambarTim(pentas.pendarMaju, pentas.lampuMaju, -1, I);
      gambarTim(pentas.pendarMundur, pentas.lampuMundur, 1, I);
      gambarRetak(I);
      gambarPapan();
      percikkan(I, c, dt);
      alirkan('bantuan', I, c, dt);
      alirkan('musuh', I, c, dt);
      membara(I, c, dt);
      cincinkan(I, dt);
    },
    label() {
      const { visible, position, scale } = pentas.papan;
      if (!visible) return;
      const { x, y, z } = position;
      // Above and below its letters the sign is empty.
      G.bebas.tambah(x - scale.x / 2, y - scale.y / 4, x + scale.x / 2, y + scale.y / 4, z);
    },
    kait: {
      mulai() {
        const { x, y } = model.world(0, 0.6, 0, titik);
        // The close-up outlasts the intro by 0.6 s.
        rig.dekatkan(0.88, WAKTU_ADU.intro + 0.6, G.t);
        rig.shake(0.45);
        rend.pulseBloom(0.55);
        fx.ring(x, y, 1.2, 7, 0.6, 0xffe2a0);
        fx.flash(x, y, 2.5, 90, 0.4, 0xffc070);
      },
      ledak,
      bonus({ menang }, meter) {
        const maju = menang === 'maju';
        const teks = `BONUS ${maju ? '+' : '−'}${fmtAngka(meter)} m`;
        serukan(teks, maju ? 2 : -2, 0, 1.25, maju ? 'bantuan' : 'musuh');
      },
      lvNaik(lv) {
        serukan(LABEL_ADU[lv] ?? '', 0, 0.04, 0.95 + 0.12 * lv);
        rig.shake(0.12 + 0.06 * lv);
      },
      reset: pentas.padamkan,
    },
  };
}
