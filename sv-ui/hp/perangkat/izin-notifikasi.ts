import { tampilkanToast } from '../../inti/toko';
import { TEKS_HP } from '../../teks/teks-hp';
import { cobaPanggilPonsel } from '../host/jembatan-ponsel';

/** Asks for the phone's notices. A phone that was refused them once does not ask its owner again: that has to be told. */
export async function mintaIzinNotifikasi(): Promise<void> {
  const jawaban = await cobaPanggilPonsel('izin', { jenis: 'notifikasi' });
  if (jawaban?.status !== 'diizinkan') tampilkanToast(TEKS_HP.kabarHpIzinDitolak);
}
