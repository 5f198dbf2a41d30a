// The first half of a frame: where the car is shown, how it moves on its springs, and where the camera looks.

import { acakSekitar } from '../../../shared/acak';
import { jepit } from '../../../shared/bersih/saring';
import { dekati } from '../../../shared/kurva';
import { hitungLajuMaksMs } from '../../../shared/tanjakan/setelan-aturan';
import {
  ADEGAN_25,
  adalahPerangBesar,
  haluskanPosisi,
  hitungBatasLaju,
  type MasukanGerak,
  perbaruiModeGerak,
  RENDER_25,
  TETAPAN_DIAM,
} from '../../kanvas';
import type { KeadaanMobil } from '../../tipe';
import { posisiHost } from '../keadaan';
import { kekuatanGerak, langkahPantul, type MasukanHost, type PoseHost, rigHost } from '../kendaraan';
import { pxPerMeter } from '../kuas';
import { angkatPose } from '../pendorong/rantai';
import type { Ruang2d } from '../ruang';

export function buatGerakBingkai(ruang: Ruang2d) {
  const { S, V, P, antre, inti, host, pemandangan, efek } = ruang;
  const perang = ruang.war.st;
  // These records are refilled in each frame instead of being created anew.
  const batas = { batas1: 0, batas2: 0 };
  const mode: MasukanGerak = { laju: 0 };
  const masukan: MasukanHost = {
    rig: '',
    x: 0,
    mobil: { x: 0, y: 0 },
    dt: 0,
    waktu: 0,
    diam: 0,
    kuat: 1,
    aspal: false,
  };

  /** `alfa` is the loop's fraction between the core's last two steps. */
  function tempatkanHost(car: KeadaanMobil, alfa: number, dt: number) {
    // Between steps at 10 and 10.4 m, a fraction of 0.25 shows the car at 10.1 m. A fraction that
    // is not finite counts as 1, the newest step, and missing positions fall back to the car's
    // own.
    const { xa = car.x, xb = car.x } = V;
    const x = xa + (xb - xa) * (Number.isFinite(alfa) ? jepit(alfa, 0, 1) : 1);
    const { momen } = inti.adu.st;
    hitungBatasLaju(V.batas1, V.batas2, hitungLajuMaksMs(S.aturan), batas);
    mode.laju = S.vGeser || 0;
    // A duel counts from the raw war flag or from a moment that has not yet reached its result.
    mode.adu = perang.mentah || (momen !== null && momen.fase !== 'hasil');
    mode.warBesar = perang.mentah && adalahPerangBesar(perang.m, perang.k);
    mode.aktif = S.fase === 'main';
    mode.batas1 = batas.batas1;
    mode.batas2 = batas.batas2;
    // Eases towards 1 in mode B and towards 0 in the other, so what is weighted by V.diam blends
    // over instead of switching. The shake, the lift and the road height below read this frame's
    // value.
    V.diam = dekati(V.diam, perbaruiModeGerak(V.kead, mode, dt) === 'B' ? 1 : 0, 1 / TETAPAN_DIAM, dt);
    haluskanPosisi(V, x, dt, S.fase === 'hasil', batas.batas1);
    // The kit's tow rope reads it there.
    ADEGAN_25.vT = V.vT;
  }

  function getarkanHost(dt: number) {
    // One unfinished pusher of this kind in its push phase is enough; more of them do not shake
    // harder.
    let horeg = 0;
    for (const { kind, fase, selesai } of antre.aktor) {
      if (kind === 'soundHajatan' && fase === 'dorong' && !selesai) horeg = 1;
    }
    V.horeg = dekati(V.horeg, horeg, 4, dt);
    // At full V.horeg the last term swings between 0.8 and 1.6, with the negative half of the sine
    // cut off so that it comes in beats. Mode B adds up to 1.5, and vertical shake gets 70 percent
    // of the total.
    const kuat = 1.5 * V.diam + 1.1 * perang.a + V.horeg * (0.8 + 0.8 * Math.max(0, Math.sin(13 * RENDER_25.waktu)));
    V.shake.x = acakSekitar(kuat);
    V.shake.y = acakSekitar(0.7 * kuat);
  }

  // Fills the shared input, steps the springs once and returns the pose. It must run once per
  // frame, since a second call would advance the springs again.
  function ayunHost(car: KeadaanMobil, dt: number): PoseHost {
    masukan.rig = rigHost(V.mobil);
    masukan.x = posisiHost(ruang);
    masukan.mobil = car;
    masukan.dt = dt;
    masukan.waktu = RENDER_25.waktu;
    masukan.diam = V.diam;
    masukan.kuat = kekuatanGerak(V.gerak);
    masukan.aspal = V.aspal;
    const pose = host.langkah(P, masukan);
    // The springs let go of the lift in the fast mode, in which the car hovers.
    angkatPose(pose, host.angkat * V.diam * pxPerMeter(P));
    // The bounce gets the same shown position as the springs, so both follow the smoothed car and
    // not the core's.
    langkahPantul(ruang.pantulHost, masukan.x, dt);
    return pose;
  }

  /** Gives the pushers' layout; the host's pose is then in the view state. */
  return (car: KeadaanMobil, alfa: number, dt: number) => {
    // The order matters: the shown position and V.diam come first, because the shake, the layout,
    // the camera and the springs build on them.
    tempatkanHost(car, alfa, dt);
    getarkanHost(dt);
    const tata = ruang.tataAktor();
    // Reads the host's lift before ayunHost steps the springs, so the camera works with the lift
    // left by the previous frame.
    pemandangan.ikuti(posisiHost(ruang), tata.span, host.angkat, dt);
    const turun = ruang.momen2d.aktif() || ruang.elemen.aktifTengah() ? 0.04 : 0;
    // The road's height as a share of the screen. Upright, with a moment showing and V.diam at 1,
    // it heads for 0.6 + 0.04 - 0.06 = 0.58, and easing makes the road slide there.
    V.ty = dekati(V.ty, (RENDER_25.arah === 'tegak' ? 0.6 : 0.64) + turun - 0.06 * V.diam, 5, dt);
    V.pose = ayunHost(car, dt);
    ruang.guncang(pemandangan.perbarui(dt));
    efek.perbarui(dt);
    // The effects are advanced first, so their shake and flash belong to this frame.
    ruang.guncang(efek.keadaan().getar);
    ruang.kilat(0.6 * efek.keadaan().kilat);
    return tata;
  };
}
