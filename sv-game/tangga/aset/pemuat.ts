import { buatPemuatAset } from '../../runtime/kanvas/sprite/pemuat';
import { AUDIO_ASET } from '../../shared/tangga/audio';
import { presetKualitas, keadaanTangga as S } from '../keadaan';
import { ATLAS_TANGGA, BERKAS_ASET, type EntriAtlasTangga, type SpriteTangga } from './atlas';
import { catatTanpaSprite } from './hilang';

const DASAR_ASET = './tangga/';
const VERSI_ASET_TANGGA = '2026-10-16a';
const TUNDA_MUAT_DUNIA_MS = 4000;

/** What the first frame needs is fetched first; a sheet that fits none of these comes last. */
const URUT_BERKAS = [/^img\/host\//, /^img\/dunia\//, /^img\/ui\//, /\/(aksi|properti)\.webp$/, /pahlawan/, /^/];

const pemuat = buatPemuatAset<string, EntriAtlasTangga>({
  folder: DASAR_ASET,
  versi: VERSI_ASET_TANGGA,
  atlas: ATLAS_TANGGA,
  berkas: BERKAS_ASET,
  audio: AUDIO_ASET,
  peringkat: ({ b }) => URUT_BERKAS.findIndex((pola) => pola.test(b)),
});

export const {
  muat: muatAsetTangga,
  muatSprite,
  status: statusAset,
  dengar: dengarAset,
  alamat: urlAsetTangga,
  /** The cues' loader and player. */
  audio: audioTangga,
} = pemuat;

/** The sprite when it is loaded; it starts no load. */
export function ambilSprite(id: string): SpriteTangga | null {
  const sprite = pemuat.ambil(id);
  if (!sprite) catatTanpaSprite(id);
  return sprite;
}

/** A frame's size, pivot and points, which are known before its picture is. */
export function spriteTanpaGambar(id: string): EntriAtlasTangga | null {
  const entri = ATLAS_TANGGA[id] ?? null;
  if (!entri) catatTanpaSprite(id);
  return entri;
}

let duniaDitunggu = false;

function muatDuniaBilaKosong() {
  const { sprite, siap } = statusAset();
  if (!sprite && !siap && !S.aset) void muatAsetTangga({ grup: ['dunia'], kualitas: presetKualitas().aset });
}

/** As `ambilSprite`. A page that draws the world without having started a load gets the world's pictures this way. */
export function spriteDunia(id: string): SpriteTangga | null {
  if (!duniaDitunggu) {
    duniaDitunggu = true;
    setTimeout(muatDuniaBilaKosong, TUNDA_MUAT_DUNIA_MS);
  }
  return ambilSprite(id);
}
