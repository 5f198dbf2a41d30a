import { ambilMilik } from '../../bersih/saring';
import type { KategoriSuara, OpsiResep } from '../katalog';
import { mainkan, type Panggung } from './suara';
import { PROFIL_BUNYI } from './tabel';

export * from './irama';
export { buatDerau, mainkan, type Panggung, type Suara } from './suara';
export * from './tabel';

/** Where the voices of a play go, by category. */
export type BusSet = Readonly<Record<KategoriSuara, AudioNode>>;

/** Schedules a recipe on the audio clock; an unknown name plays nothing. */
export function resepBunyi(panggung: Panggung, nama: string, opsi: OpsiResep, mulai: number, bus: BusSet): void {
  const resep = ambilMilik(PROFIL_BUNYI, nama);
  if (resep) mainkan(panggung, resep.isi(opsi), mulai, (suara) => bus[suara.bus ?? resep.bus]);
}
