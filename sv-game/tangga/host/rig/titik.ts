/*
 * Gives the named points of a whole-picture pose, read from the atlas or, failing that, from the
 * rig standing at rest. Each name is worked out once and then kept, so later calls return the same
 * object and nobody may write to it.
 */
import type { EntriAtlasTangga } from '../../aset/atlas';
import { spriteTanpaGambar } from '../../aset/pemuat';
import type { TitikGambar } from '../../jalur';
import { titikSpriteTangga } from '../../seni/sprite';
import { poseIstirahat } from './pose-rig';
import { tataBaru, tataRig } from './tata';
import type { TitikHost } from './tipe';
import { idPose } from './ukuran';

const hafalan = new Map<string, Readonly<TitikHost>>();

function bacaTitik(entri: EntriAtlasTangga): TitikHost {
  const ambil = (nama: string, indeksTitik = 0): TitikGambar => {
    // Asking for the point with the pose placed at 0, 0 makes the result an offset from the feet.
    const [x, y] = titikSpriteTangga(entri, nama, 0, 0, { indeksTitik });
    return { x, y };
  };
  return {
    ...{ kaki0: ambil('kaki'), kaki1: ambil('kaki', 1), tangan0: ambil('tangan'), tangan1: ambil('tangan', 1) },
    ...{ badan: ambil('badan'), dada: ambil('dada'), perut: ambil('perut'), pinggang: ambil('pinggang') },
    ...{ punggung: ambil('punggung'), label: ambil('label'), kenop: ambil('kenop') },
    tabuh: entri.titik?.kepala_tabuh ? ambil('kepala_tabuh') : null,
  };
}

/** A pose's points, measured from his feet; those of the rig at rest for a pose that the atlas lacks. */
export function titikPoseHost(nama: string): Readonly<TitikHost> {
  let titik = hafalan.get(nama);
  if (!titik) {
    const entri = spriteTanpaGambar(idPose(nama));
    // A fresh layout is needed since its points stay in the cache; a shared one would be
    // overwritten. The rest pose's common record is only read here.
    titik = entri ? bacaTitik(entri) : tataRig(tataBaru(), poseIstirahat(0), 0).titik;
    hafalan.set(nama, titik);
  }
  return titik;
}
