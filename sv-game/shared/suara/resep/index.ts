import { ambilMilik } from '../../bersih/saring';
import type { OpsiResep } from '../katalog';
import { mainkan, type Panggung } from './suara';
import { PROFIL_BUNYI } from './tabel';

export * from './irama';
export { buatDerau, mainkan, type Panggung, type Suara } from './suara';
export * from './tabel';

/** Schedules a recipe on the audio clock; an unknown name plays nothing. */
export function resepBunyi(panggung: Panggung, nama: string, opsi: OpsiResep, mulai: number, bus: AudioNode): void {
  const resep = ambilMilik(PROFIL_BUNYI, nama);
  if (resep) mainkan(panggung, resep.isi(opsi), mulai, () => bus);
}
