import { formatAngka } from '../../inti/dasar/angka';
import type { AksiBersih } from '../../inti/model-aksi';
import type { PemicuDari } from '../../inti/model-aksi/pemicu';
import { angkaRentang } from '../../inti/overlay/dasar';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';
import { itemPemicu, type Pencocokan, periksaTarget } from './dasar';
import { pecahGiftKeTangga } from './tangga';

const RUPIAH_PER_KOIN = 1000;
/** The most coins that one donation counts for effects; the donation settings show it. */
export const koinDonasiMaks = 1000;

/** Most runs that one donation may give, by the donation settings. */
export const maksJalanDonasi = ({ docs }: Pick<KeadaanAplikasi, 'docs'>): number =>
  angkaRentang(docs.donasi?.data?.maksJalan || undefined, 1, 1000, 1000);

/** The rupiah from which a donation has effects, by the donation settings. */
export const minEfekDonasi = ({ docs }: Pick<KeadaanAplikasi, 'docs'>): number =>
  Number(docs.donasi?.data?.minEffectRp) || 0;

const bulatBawah = (nilai: unknown): number => Math.max(0, Math.floor(Number(nilai)) || 0);

/** The message holds the code as a word of its own. A trigger without a code takes every donation. */
export function cocokKodeDonasi(kode: string | undefined, pesan: string | undefined): boolean {
  const cari = String(kode ?? '').trim();
  if (!cari) return true;
  const harfiah = cari.replace(/[\\^$.*+?()[\]{}|/]/g, '\\$&');
  return new RegExp(`(?<![\\p{L}\\p{N}])${harfiah}(?![\\p{L}\\p{N}])`, 'iu').test(pesan ?? '');
}

interface Calon {
  aksi: AksiBersih;
  pemicu: PemicuDari<'donasi'>;
  minRp: number;
  berkode: boolean;
}

/** The first donation trigger of each action that takes the message: those with a code first, then the dearest. */
function cariCalon({ e, aksi: semua }: Pencocokan): Calon[] {
  const calon = semua.flatMap((aksi): Calon[] => {
    const pemicu = aksi.triggers.find(
      (isi): isi is PemicuDari<'donasi'> => isi?.type === 'donasi' && cocokKodeDonasi(isi.kode, e.text),
    );
    return pemicu
      ? [{ aksi, pemicu, minRp: bulatBawah(pemicu.minRp), berkode: String(pemicu.kode ?? '').trim() !== '' }]
      : [];
  });
  const tanpaKode = calon.filter(({ berkode }) => !berkode).sort((a, b) => b.minRp - a.minRp);
  return [...calon.filter(({ berkode }) => berkode), ...tanpaKode];
}

/** Runs the donation triggers; gives the rupiah that are left. */
function jalankanCalon(cocokan: Pencocokan, rupiah: number): number {
  const { hasil, konteks } = cocokan;
  const maks = Math.round(konteks.maksDonasi ?? 0);
  let jatah = maks > 0 ? maks : Number.POSITIVE_INFINITY;
  let sisa = rupiah;
  for (const { aksi, pemicu, minRp, berkode } of cariCalon(cocokan)) {
    const minta = minRp > 0 ? Math.floor(sisa / minRp) : 1;
    if (minta === 0) continue;
    const times = Math.min(minta, jatah);
    if (times > 0) {
      const sumber = berkode ? 'kode' : 'donasi';
      hasil.items.push(itemPemicu(aksi, pemicu, { times, harga: minRp / RUPIAH_PER_KOIN, sumber }));
    }
    if (minta > jatah) {
      hasil.catatan.push(`dibatasi ${formatAngka(maks)}× per donasi (atur di halaman Donasi)`);
      return 0;
    }
    jatah -= times;
    sisa -= times * minRp;
  }
  return sisa;
}

export function cocokkanDonasi(cocokan: Pencocokan): void {
  const { e, hitung, hasil, konteks } = cocokan;
  const rupiah = bulatBawah(e.rp);
  const uji = e.status === 'test';
  const hanyaPemicu = e.status === 'alert' || (uji && rupiah < (konteks.minDonasi ?? 0));
  Object.assign(hasil, { nilai: Math.floor(rupiah / RUPIAH_PER_KOIN), kali: 1 });
  if (!hanyaPemicu && !uji) hitung.tot.donasi += rupiah;

  const sisa = jalankanCalon(cocokan, rupiah);
  if (hanyaPemicu) {
    hasil.catatan.push('di bawah minimal efek: hanya aksi berpemicu donasi, tidak dihitung sebagai koin');
    return;
  }
  const koin = Math.floor(sisa / RUPIAH_PER_KOIN);
  if (koin > 0) {
    if (sisa < rupiah) {
      hasil.catatan.push(`sisa Rp${formatAngka(sisa)} = ${formatAngka(koin)} koin dipecah ke tangga`);
    }
    pecahGiftKeTangga(cocokan, koin, 1);
  }
  periksaTarget(cocokan, 'donasi');
}
