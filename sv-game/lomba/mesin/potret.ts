import { buatGudangRonde, type GudangRonde } from '../../runtime/keadaan';
import type { Penyimpanan } from '../../runtime/penyimpanan';
import type { IntiLomba } from './inti';

/** A game's two snapshots: each play mode has its own, since neither core can take the other's state. */
export interface GudangLomba {
  lomba: GudangRonde;
  duaKubu: GudangRonde;
  /** For a change of play mode, after which no round may go on. */
  hapusSemuaPotret(penyimpanan: Penyimpanan | null): void;
}

/** `singkatan` stands for the game in the storage keys, where that is not its id. */
export function buatGudangLomba(game: string, singkatan = game): GudangLomba {
  const lomba = buatGudangRonde({ game, kunci: `sv.${singkatan}.lomba` });
  const duaKubu = buatGudangRonde({ game, kunci: `sv.${singkatan}.duakubu` });
  return {
    lomba,
    duaKubu,
    hapusSemuaPotret(penyimpanan) {
      duaKubu.hapus(penyimpanan);
      lomba.hapus(penyimpanan);
    },
  };
}

/** How the page keeps a classic race over a reload: the `potret` of `jalankanHalaman`. */
export const potretLomba = (inti: IntiLomba, gudang: GudangLomba) => ({
  gudang: gudang.lomba,
  ambil: inti.potret,
  pakai: inti.dariPotret,
  saatSesi: inti.setSesi,
  pesanGagal: 'potret lomba gagal disimpan',
});
