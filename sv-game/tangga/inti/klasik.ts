import { ambilMilik } from '../../shared/bersih/saring';
import { AKSI_TANGGA, kindTanggaDariKoin, tanggaDariKoin, tingkatTanggaDariKoin } from '../../shared/tangga/aksi';
import { koinSahM } from '../../shared/tangga/dorong';
import { sisiDariTim } from '../../shared/tangga/sisi';
import { KUNCI_POTRET_LAMA } from './potret';
import { rakitInti } from './rakit';
import type { AksiDikenal, BedaVersi } from './ruang';
import type { GiftMasuk, IntiTangga, KeadaanInti, OpsiInti } from './tipe';

const TIER_SINEMA = 4;

/** The kind only names the team: lane, tier and steps follow the coins that came with it. */
function kenali(S: KeadaanInti, { kind = '', koin: dikirim }: GiftMasuk): AksiDikenal | null {
  const aksi = ambilMilik(AKSI_TANGGA, kind);
  if (!aksi) return null;
  const like = aksi.khusus === true;
  const koin = like ? 0 : koinSahM(dikirim) || aksi.koin;
  const tier = tingkatTanggaDariKoin(koin);
  return {
    ...{ kind, kindAntre: kind, sisi: sisiDariTim(aksi.golongan), tier, like, koin, nilai: koin },
    akey: like ? kind : kindTanggaDariKoin(koin, aksi.golongan),
    unit: like ? S.A.likeTangga : tanggaDariKoin(koin),
    bersinema: tier === TIER_SINEMA,
  };
}

const KLASIK: BedaVersi = {
  versi: 'lama',
  kunciPotret: KUNCI_POTRET_LAMA,
  kenali,
  kenaliEntri: (_akey, { kind }) => ({ kind }),
  kindTersimpan: (akey, kind) => (akey in AKSI_TANGGA ? kind : ''),
};

/** The rules of the classic version: four tiers a team, and likes. */
export const buatIntiTangga = (opsi: OpsiInti = {}): IntiTangga => rakitInti(KLASIK, opsi).inti;
