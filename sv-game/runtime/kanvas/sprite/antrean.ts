import type { ProgresAset } from './kabar';

/** One file of a load. */
export interface TugasMuat {
  berkas: string;
  byte: number;
  /** True when it arrived; it never rejects. */
  jalan(): Promise<boolean>;
}

/** Works through the files, several at once, for as long as the load is `berlaku`. Returns the bytes done. */
export async function jalankanAntrean(
  tugas: readonly TugasMuat[],
  paralel: number,
  berlaku: () => boolean,
  lapor: (progres: ProgresAset) => void,
): Promise<number> {
  const byteTotal = tugas.reduce((jumlah, satu) => jumlah + satu.byte, 0);
  let berikut = 0;
  let selesai = 0;
  let byte = 0;

  async function kerja() {
    while (berikut < tugas.length && berlaku()) {
      const satu = tugas[berikut++];
      const ok = await satu.jalan();
      if (!berlaku()) return;
      selesai++;
      byte += satu.byte;
      const rasio = byteTotal ? byte / byteTotal : 1;
      lapor({ selesai, total: tugas.length, byte, byteTotal, rasio, berkas: satu.berkas, ok });
    }
  }

  await Promise.all(Array.from({ length: Math.max(1, Math.min(paralel, tugas.length)) }, kerja));
  return byte;
}
