import { GUDANG_2D, muatGambar2d } from '../kuas';
import { berkasRig } from './tabel';

/** Loads a rig's pictures; the painters never ask for them. Does nothing for a rig that is not known. */
export async function muatRig2d(nama: string): Promise<void> {
  const rig = GUDANG_2D.rig?.[nama];
  if (rig) await Promise.all(berkasRig(rig).map(muatGambar2d));
}
