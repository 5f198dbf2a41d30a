import { jepit, tabelKunci } from '../shared/bersih/saring';
import {
  AKSI_TANGGA,
  type AksiTangga,
  KIND_TINGKAT_TANGGA,
  type KindTingkat,
  LIKE_TANGGA,
} from '../shared/tangga/aksi';
import type { IdMelayang } from '../shared/tangga/melayang';
import { type Sisi, sisiDariTim, timDariSisi } from '../shared/tangga/sisi';

export type Golongan = 'bantuan' | 'musuh';

/** What the engine shows of a lane's action. */
export interface GiftLajur {
  g: Golongan;
  sisi: Sisi;
  nama: string;
  pendek: string;
  tangga: number;
  koin: number;
  /** 1 to 4; 0 for likes. */
  tier: number;
  like: boolean;
  glyph: string;
  aksen: string | null;
  tint: string | null;
  /** Only in the melayang version. */
  km?: IdMelayang;
}

export function giftLajur(aksi: AksiTangga, tier = aksi.tingkat): GiftLajur {
  const { golongan, label, pendek, tangga, koin, khusus, glyph, aksen, tint } = aksi;
  return {
    ...{ g: golongan === 'maju' ? 'bantuan' : 'musuh', sisi: sisiDariTim(golongan), nama: label, pendek },
    ...{ tangga, koin, tier, like: khusus === true, glyph, aksen, tint: tint ?? null },
  };
}

/** By lane key. It holds the classic lanes; the melayang version adds its own when it starts. */
export const TABEL_GIFT: Record<string, GiftLajur> = tabelKunci(
  Object.fromEntries(Object.entries(AKSI_TANGGA).map(([kind, aksi]) => [kind, giftLajur(aksi)])),
);

export const kindDariTier = (sisi: Sisi, tier: number): KindTingkat =>
  KIND_TINGKAT_TANGGA[timDariSisi(sisi)][jepit(Math.floor(tier) || 1, 1, 4) - 1];

/** The classic lanes as the test panel lists them. */
export const URUT_PANDUAN: Readonly<Record<Golongan, readonly string[]>> = {
  bantuan: [...KIND_TINGKAT_TANGGA.maju, LIKE_TANGGA.maju],
  musuh: [...KIND_TINGKAT_TANGGA.mundur, LIKE_TANGGA.mundur],
};

export const JUDUL_TIM: Readonly<Record<Golongan, string>> = { bantuan: 'NAIK ▲', musuh: 'TURUN ▼' };
