import { hapusSimpanan, type Penyimpanan } from '../../runtime/penyimpanan';
import type { VersiTangga } from '../../shared/tangga/aturan';

/** Each version keeps its round under a key of its own, and never reads the other's. */
export const KUNCI_POTRET: Readonly<Record<VersiTangga, string>> = {
  lama: 'sv.tangga.ronde',
  melayang: 'sv.tangga.melayang.ronde',
};

export function hapusSemuaPotret(penyimpanan: Penyimpanan | null) {
  for (const kunci of Object.values(KUNCI_POTRET)) hapusSimpanan(penyimpanan, kunci);
}
