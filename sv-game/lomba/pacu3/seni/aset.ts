import type { OpsiMuat } from '../../../runtime/kanvas/sprite/pemuat';
import type { EntriAtlas } from '../../../runtime/kanvas/sprite/tipe';
import { AUDIO_PACU3 } from '../../../shared/pacu3/audio';
import { buatAsetLomba } from '../../mesin/seni';
import { BERKAS, BINGKAI } from './bingkai.buatan';
import { BERKAS as BERKAS_AKSI, BINGKAI as BINGKAI_AKSI } from './bingkai-aksi.buatan';

export const ATLAS_PACU3 = { ...BINGKAI, ...BINGKAI_AKSI } satisfies Record<string, EntriAtlas>;
export const BERKAS_ATLAS_PACU3 = { ...BERKAS, ...BERKAS_AKSI };
export type IdBingkai = keyof typeof ATLAS_PACU3;
const VERSI_ASET_PACU3 = '2026-10-17-e4fc62';

const aset = buatAsetLomba<IdBingkai, EntriAtlas>({
  folder: './pacu3/',
  versi: VERSI_ASET_PACU3,
  atlas: ATLAS_PACU3,
  berkas: BERKAS_ATLAS_PACU3,
  audio: AUDIO_PACU3,
  urutan: [/^jalur\//, /^penari\//, /^dunia\//, /^ui\//, /^aksi\//, /^splash\//],
});

export const {
  ambil: ambilSpriteLomba,
  alamat: alamatAsetLomba,
  idAtlas: idAtlasLomba,
  /** The sound files, for the sound engine. */
  audio: audioAsetLomba,
  termuat: spriteTermuat,
  keluargaTermuat,
  gambarBagian,
  warnai: warnaiSpriteLomba,
  memoriTint: memoriTurunanLomba,
  kosongkanTint: kosongkanTurunanLomba,
  panaskan: panaskanSpriteLomba,
} = aset;

const MIB = 2 ** 20;
/** What a phone can spare for decoded pictures. */
const BATAS_MB = 64;
let lamaMuat = 0;

/** Loads what is missing at a quality; it never rejects. */
export async function muatAsetLomba(opsi?: OpsiMuat) {
  const laporan = await aset.muat(opsi);
  const mb = laporan.memoriGambar / MIB;
  if (mb > BATAS_MB) console.warn('[aset] memori gambar terdekode lewat batas', Math.round(mb));
  lamaMuat = laporan.ms;
  return laporan;
}

/** The loader's state, with the memory that the pictures take and that their files would take undivided. */
export function statusAsetPacu3() {
  const status = aset.status();
  const seluruhnya = Object.values(BERKAS_ATLAS_PACU3).reduce((byte, { w, h }) => byte + 4 * w * h, 0);
  return {
    ...status,
    ok: status.sprite,
    ms: lamaMuat,
    total: idAtlasLomba().length,
    mb: Math.round((10 * status.memoriGambar) / MIB) / 10,
    batasMb: BATAS_MB,
    laporanMb: Math.round((100 * seluruhnya) / MIB) / 100,
    lewatBatas: status.memoriGambar > BATAS_MB * MIB,
  };
}
