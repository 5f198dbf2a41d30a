import { jepit } from '../../../sv-game/shared/bersih/saring';
import { type HostDesktop, type TargetJendela, wajibHost } from '../../host/desktop';
import { isiTemplatTeks } from '../../inti/dasar/angka';
import type { TabelLangkah } from '../../inti/model-aksi/langkah';
import { ambilKeadaan } from '../../inti/toko';
import type { TitikLayar } from '../../inti/toko/keadaan';
import type { KonteksLangkah, NilaiTemplat } from '../jalan/konteks';

// What the handlers share.

/** Handlers by step kind. Each ends with its step, or fails with what the streamer reads. */
export type TabelPenangan = TabelLangkah<unknown, [NilaiTemplat, AbortSignal, KonteksLangkah]>;

/** A number above 0 inside its limits, else the default. */
export function angkaLangkah(nilai: unknown, min: number, maks: number, bawaan: number): number {
  const angka = Number(nilai);
  return Number.isFinite(angka) && angka > 0 ? jepit(angka, min, maks) : bawaan;
}

export const isiTeks = (teks: unknown, nilai: NilaiTemplat): string => isiTemplatTeks(String(teks ?? ''), nilai);

export const tombolTerisi = (keys: string[] | undefined): string[] =>
  (Array.isArray(keys) ? keys : []).filter((tombol) => String(tombol ?? '').trim());

// ---------------------------------------------------------------- points and windows

const cariTitik = (id: string | undefined): TitikLayar | undefined =>
  id ? ambilKeadaan().docs.aksi?.data?.points?.find((titik) => titik?.id === id) : undefined;

/** A screen point by its id; fails with the text where it is missing. */
export function wajibTitik(id: string | undefined, gagal: string): TitikLayar {
  const titik = cariTitik(id);
  if (!titik) throw new Error(gagal);
  return titik;
}

export function titikAwalTujuan({ dari, ke }: { dari?: string; ke?: string }): [TitikLayar, TitikLayar] {
  const gagal = 'Titik awal dan titik tujuan belum dipilih';
  return [wajibTitik(dari, gagal), wajibTitik(ke, gagal)];
}

/** The window that shows the phone on this PC. */
export function jendelaCermin(): TargetJendela {
  const cermin = ambilKeadaan().docs.kontrol?.data?.mirror;
  return cermin?.title || cermin?.exe ? cermin : { exe: 'scrcpy' };
}

// ---------------------------------------------------------------- the phone part of the host

type HostHp = NonNullable<HostDesktop['hp']>;

export function butuhFungsiHp<K extends keyof HostHp>(nama: K, gagal: string): HostHp & Required<Pick<HostHp, K>> {
  const hp = wajibHost('hp');
  if (!hp[nama]) throw new Error(gagal);
  return hp as HostHp & Required<Pick<HostHp, K>>;
}

/** The phone part of a host that offers the operation. */
export const wajibFungsiHp = <K extends keyof HostHp>(nama: K) =>
  butuhFungsiHp(nama, 'Langkah ini butuh aplikasi desktop Sorvani terbaru. Perbarui aplikasinya.');

/** Runs a long operation; a cancel meanwhile calls `batalkan`, whose own failure doesn't matter. */
export async function bisaDibatalkan(
  signal: AbortSignal,
  kerja: () => Promise<unknown>,
  batalkan: () => Promise<unknown> | undefined,
): Promise<void> {
  const batal = () => void batalkan()?.catch(() => {});
  signal.addEventListener('abort', batal);
  try {
    await kerja();
  } finally {
    signal.removeEventListener('abort', batal);
  }
}
