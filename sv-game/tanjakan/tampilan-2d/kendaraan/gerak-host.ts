import { dekati } from '../../../shared/kurva';
import { TINGGI_DIAM_HOST } from '../../../shared/tanjakan/arena';
import { type Proyeksi2d, pxPerMeter } from '../kuas/tipe';
import { JARI_RODA_CADANGAN, ukurRig } from './pose';
import { buatSuspensi, langkahSuspensi, type PoseHost, poseHost } from './suspensi';
import { panjangKendaraan } from './tabel';

export interface MasukanHost {
  rig: string;
  /** The road position that is shown. */
  x: number;
  /** Where the core has the car. */
  mobil: { x: number; y: number };
  dt: number;
  waktu: number;
  diam: number;
  /** `kekuatanGerak` of the rules. */
  kuat: number;
  aspal: boolean;
}

/** The core's car swings this far above its rest without being in the air. */
const AMBANG_ANGKAT = 0.3;

/** A frame of the host car's motion: lift, springs, pose, climbing shake and wheelspin. */
export function buatGerakHost() {
  const suspensi = buatSuspensi();
  const geo = { wb: 0, rM: 0 };
  let lompat = 0;
  let angkat = 0;
  let putarEkstra = 0;

  function langkah(P: Proyeksi2d, { rig, x, mobil, dt, waktu, diam, kuat, aspal }: MasukanHost): PoseHost {
    const ukuran = ukurRig(rig);
    geo.wb = ukuran?.wb ?? (1.25 * panjangKendaraan(rig)) / 2;
    geo.rM = ukuran?.rM ?? JARI_RODA_CADANGAN;
    lompat = dekati(lompat, Math.max(0, mobil.y - P.h(mobil.x) - TINGGI_DIAM_HOST - AMBANG_ANGKAT), 8, dt);
    angkat = lompat + diam * (0.35 + 0.05 * Math.sin(5.3 * waktu));
    langkahSuspensi(suspensi, { x, h: P.h, wb: geo.wb, dt, diam, kuat, kasar: aspal ? 0.35 : 1, angkat });
    const pose = poseHost(P, x, geo, suspensi, diam, pxPerMeter(P), angkat * (1 - diam));
    pose.pm.y += Math.sin(92 * waktu) * suspensi.getar * 1.6 * Math.min(1, kuat);
    putarEkstra += (45 * diam + 38 * suspensi.selip) * dt;
    return pose;
  }

  return {
    suspensi,
    geo,
    langkah,
    /** Metres above the road, the fast mode's hover included. */
    get angkat() {
      return angkat;
    },
    get putarEkstra() {
      return putarEkstra;
    },
  };
}
