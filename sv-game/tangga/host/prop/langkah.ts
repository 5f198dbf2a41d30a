import { keadaanTangga as S } from '../../keadaan';
import { langkahBalon } from './balon';
import { kelompokProperti } from './kelompok';
import { langkahApiNaga } from './naga';
import { langkahLicin } from './pisang';
import { propertiAwal } from './tipe';

/** One tick of the props that have a life of their own: balloons, smears and fireballs. */
export function langkahProperti(dt: number) {
  const { vis } = S;
  if (!vis.titik) return;
  if (S.now < vis.tempelT - 1e-6) Object.assign(vis, propertiAwal());
  vis.tempelT = S.now;
  langkahBalon(kelompokProperti(), vis.titik, dt);
  langkahLicin();
  langkahApiNaga(vis.titik, dt);
}
