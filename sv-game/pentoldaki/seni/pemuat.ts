/*
 * Binds the shared asset loader to this game's atlas, picture files and recordings, and hands out
 * its methods under the game's own names. The exports share the one loader made here, so a sprite
 * that one caller loads is there for the others too. Loading and status go through small wrappers,
 * which settle the quality first and shape the numbers for display.
 */
import { buatPemuatAset, type OpsiMuat } from '../../runtime/kanvas/sprite/pemuat';
import { ambilMilik } from '../../shared/bersih/saring';
import { VERSI_ASET_PENTOLDAKI } from '../../shared/pentoldaki';
import { AUDIO_PENTOLDAKI } from '../../shared/pentoldaki/audio';
import { KUALITAS_PENTOLDAKI } from '../rupa';
import { ATLAS_PENTOLDAKI, BERKAS_GAMBAR_PENTOLDAKI } from './atlas';

const DASAR_ASET_PENTOLDAKI = './pentoldaki/';
const URUTAN_GRUP_PENTOLDAKI = ['tokoh', 'arena', 'tema', 'aksi', 'ui', 'besar', 'pose'];

/** A theme's group ranks as "tema", an unknown one last. */
function peringkatGrupPentoldaki(grup: string): number {
  // Only the part before a colon counts: "tema:pantai" becomes "tema" and ranks 2, while a name
  // outside the list ranks 7, behind the seven known ones.
  const urutan = URUTAN_GRUP_PENTOLDAKI.indexOf(grup.split(':')[0]);
  return urutan < 0 ? URUTAN_GRUP_PENTOLDAKI.length : urutan;
}

const pemuat = buatPemuatAset({
  folder: DASAR_ASET_PENTOLDAKI,
  versi: VERSI_ASET_PENTOLDAKI,
  atlas: ATLAS_PENTOLDAKI,
  berkas: BERKAS_GAMBAR_PENTOLDAKI,
  audio: AUDIO_PENTOLDAKI,
  peringkat: ({ grup }) => peringkatGrupPentoldaki(grup),
});

export const {
  ambil: ambilSpritePentoldaki,
  buangGrup: buangGrupPentoldaki,
  alamat: urlAsetPentoldaki,
  audio: audioAsetPentoldaki,
} = pemuat;

export const adaSpritePentoldaki = (id: string): boolean => pemuat.ambil(id) !== null;

/** Loads some groups, or all. Without a known quality it keeps the last one. It never rejects. */
export async function muatSeniPentoldaki(opsi: Pick<OpsiMuat, 'kualitas' | 'grup' | 'onProgres' | 'paralel'> = {}) {
  const diminta = ambilMilik(KUALITAS_PENTOLDAKI, opsi.kualitas) ? opsi.kualitas : pemuat.status().kualitas;
  // The checked quality comes after the spread, so that it replaces the caller's.
  const { ok, gagal, ms, kualitas, versi, memoriGambar } = await pemuat.muat({ ...opsi, kualitas: diminta });
  return { ok, gagal, ms, kualitas, versi, memori: memoriGambar };
}

export type StatusAsetPentoldaki = ReturnType<typeof statusAsetPentoldaki>;

export function statusAsetPentoldaki() {
  const { versi, sprite, gagal, memoriGambar, kualitas } = pemuat.status();
  // Rounds to a tenth of a megabyte: 12,340,000 bytes give 123.4, then 123, then 12.3.
  return { versi, sprite, gagal, memoriMB: Math.round(memoriGambar / 100_000) / 10, kualitas };
}
