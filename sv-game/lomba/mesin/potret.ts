import type { PotretGame } from '../../runtime/halaman';
import { buatGudangRonde, type GudangRonde } from '../../runtime/keadaan';
import type { Penyimpanan } from '../../runtime/penyimpanan';
import type { ModeMain } from '../../shared/dua-kubu';
import type { IntiLomba } from './inti';
import { kartuBelumDibaca, pulihkanKartu } from './kartu/potret';
import type { PentasLomba } from './pentas';

/** A game's two snapshots: each play mode has its own, since neither core can take the other's state. */
export interface GudangLomba extends Record<ModeMain, GudangRonde> {
  /** What a change of play mode leaves for the next page, and for the mode's return. */
  titipan: GudangRonde;
  /** For a change of play mode, after which no round may go on. */
  hapusSemuaPotret(penyimpanan: Penyimpanan | null): void;
}

/** `singkatan` stands for the game in the storage keys, where that is not its id. */
export function buatGudangLomba(game: string, singkatan = game): GudangLomba {
  const gudang = (nama: string) => buatGudangRonde({ game, kunci: `sv.${singkatan}.${nama}` });
  const [lama, duakubu] = [gudang('lomba'), gudang('duakubu')];
  return {
    lama,
    duakubu,
    titipan: gudang('titipan'),
    hapusSemuaPotret(penyimpanan) {
      duakubu.hapus(penyimpanan);
      lama.hapus(penyimpanan);
    },
  };
}

/** How the page keeps a classic race over a reload: the `potret` of `jalankanHalaman`, but for the cards. */
export const potretLomba = (inti: IntiLomba) => ({
  ambil: inti.potret,
  pakai: inti.dariPotret,
  saatSesi: inti.setSesi,
  pesanGagal: 'potret lomba gagal disimpan',
});

/** Adds who waits for his card. */
export const denganKartu = (pentas: PentasLomba, potret: PotretGame): PotretGame => ({
  ...potret,
  ambil: () => ({ ...potret.ambil(), kartu: kartuBelumDibaca(pentas) }),
  pakai(data) {
    const pulih = potret.pakai(data) !== false;
    if (pulih) pulihkanKartu(pentas, data.kartu);
    return pulih;
  },
});
