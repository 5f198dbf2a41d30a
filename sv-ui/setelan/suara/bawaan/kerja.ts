import { useState } from 'react';
import { tampilkanToast } from '../../../inti/toko';
import { toastGalat } from '../teks';

/** The one action of an administrator that runs. What it resolves with, or fails with, is a toast. */
export function pakaiKerja<Nama extends string>() {
  const [kerja, aturKerja] = useState<Nama | ''>('');
  async function jalankan(nama: Nama, tugas: () => Promise<string>) {
    aturKerja(nama);
    await tugas().then((kabar) => kabar && tampilkanToast(kabar), toastGalat('Gagal.'));
    aturKerja('');
  }
  return [kerja, jalankan] as const;
}
