import { samaGift } from '../../../sv-game/shared/aturan/gift';
import { ambilMilik, keRekam } from '../../../sv-game/shared/bersih/saring';
import { ikutKoin, meterKolom, NILAI_AKSI, teksMeter } from '../../../sv-game/shared/lomba/aksi';
import {
  AKSI_TANGGA,
  aksiTanggaSesuaiKoin,
  tanggaAksiGratis,
  tanggaDariKoin,
  teksEfekTangga,
} from '../../../sv-game/shared/tangga/aksi';
import type { Tim } from '../../../sv-game/shared/tim';
import { cariGift, cariGiftNama } from '../katalog/gift';
import type { Gift } from '../toko/keadaan';
import type { BarisEvent } from './tipe';

// The gift rules of a settings document, one row each: what they do, and their order.

type Pemicu = NonNullable<BarisEvent['pemicu']>;
type DenganEvents = { readonly events: readonly BarisEvent[] };

/** The gift of a trigger in the gift list. */
export const giftDariPemicu = ({ giftId, gift }: Pemicu): Gift | null =>
  (giftId ? cariGift(giftId) : null) ?? cariGiftNama(gift);

export { giftDariPemicu as cariGiftPemicu };

/** The coins of a row's gift, by the gift list, else as the row says. */
export const koinBarisGift = (pemicu: Pemicu): number =>
  Math.max(0, giftDariPemicu(pemicu)?.coin || Number(pemicu.koin) || 0);
export { koinBarisGift as koinBarisKualibelanga, koinBarisGift as koinBarisPacu3, koinBarisGift as koinBarisTangga };

// ---------------------------------------------------------------- what a row does

/** What one gift of a row moves; `ikut` = as far as the gift's own coins reach. */
export interface EfekBaris {
  ikut: boolean;
  teks: string;
}

const jumlahBaris = ({ aksi }: Pick<BarisEvent, 'aksi'>): number => Math.max(1, Math.floor(Number(aksi.n)) || 1);

const KOSONG = { ikut: false, teks: '' };

export function efekBarisTangga(baris: Pick<BarisEvent, 'aksi'>, koin: number): EfekBaris & { tangga: number } {
  const aksi = ambilMilik(AKSI_TANGGA, baris.aksi.kind);
  if (!aksi) return { ...KOSONG, tangga: 0 };
  const n = jumlahBaris(baris);
  const ikut = aksiTanggaSesuaiKoin(baris.aksi.kind, n, koin);
  const tangga = ikut ? tanggaDariKoin(koin) : aksi.tangga * n;
  const tambahan = ikut ? ' · sesuai koin' : n > 1 ? ` (${aksi.tangga} ×${n})` : '';
  return { tangga, ikut, teks: teksEfekTangga(aksi.golongan, tangga) + tambahan };
}

function efekBarisLomba(baris: Pick<BarisEvent, 'aksi'>, koin: number): EfekBaris & { meter: number } {
  const { kind } = baris.aksi;
  const aksi = ambilMilik(NILAI_AKSI, kind);
  if (!aksi) return { ...KOSONG, meter: 0 };
  const n = jumlahBaris(baris);
  const ikut = ikutKoin(kind, n, koin);
  const meter = meterKolom(kind, n, koin);
  const tambahan = ikut ? ' · sesuai koin' : n > 1 ? ` (${aksi.meter} m ×${n})` : '';
  return { meter, ikut, teks: teksMeter(aksi.golongan, meter) + tambahan };
}

export { efekBarisLomba as efekBarisKualibelanga, efekBarisLomba as efekBarisPacu3 };

// ---------------------------------------------------------------- free actions of the stairs

export function namaAksiTangga(kind: string): string {
  const aksi = ambilMilik(AKSI_TANGGA, kind);
  return aksi?.khusus ? 'Dorongan like' : (aksi?.label ?? 'Tidak ada');
}

/** What a free trigger does for a team: "+10 tangga tiap follow". */
export function teksAksiGratisTangga(dokumen: unknown, pemicu: string, tim: Tim, kind: string): string {
  if (!Object.hasOwn(AKSI_TANGGA, kind)) return 'Tidak menjalankan aksi';
  const { join, aturan } = keRekam(dokumen);
  const tiap: Readonly<Record<string, string>> = {
    like: `tiap ${Number(keRekam(join).likeTiap) || 1} like`,
    follow: keRekam(aturan).followSekali === true ? 'sekali per penonton' : 'tiap follow',
    share: 'tiap share',
  };
  return `${teksEfekTangga(tim, tanggaAksiGratis(kind, dokumen))} ${tiap[pemicu] ?? ''}`.trim();
}

// ---------------------------------------------------------------- one gift, one row

const tandaGift = ({ gift, giftId }: Pemicu) => ({ gift, giftId: Number(giftId) });

const samaGiftPemicu = (a: Pemicu | undefined, b: Pemicu | undefined): boolean =>
  a?.jenis === 'hadiah' && b?.jenis === 'hadiah' && samaGift(tandaGift(a), tandaGift(b));

/** The rows that have the trigger's gift, but for the one named. */
export const barisGiftSama = <B extends BarisEvent>(
  events: readonly B[] | undefined,
  pemicu: Pemicu,
  kecuali = '',
): B[] => (events ?? []).filter((baris) => baris.id !== kecuali && samaGiftPemicu(baris.pemicu, pemicu));

/** Gives the gift to a row, or to a new one when none is named. Every other row that had it goes. */
export function pasangGiftBaris<D extends DenganEvents>(
  dokumen: D,
  pemicu: NonNullable<D['events'][number]['pemicu']>,
  id: string,
  buatBaris?: () => D['events'][number],
): D {
  const lepas = barisGiftSama(dokumen.events, pemicu, id);
  const events = dokumen.events
    .filter((baris) => !lepas.includes(baris))
    .map((baris) => (baris.id === id ? { ...baris, pemicu } : baris));
  return { ...dokumen, events: !id && buatBaris ? [...events, buatBaris()] : events };
}

export function teksGiftDipindah<B>(
  gift: string,
  dipindah: readonly B[],
  timBaris: (baris: B) => Tim,
  TIM: Readonly<Record<Tim, { readonly judul: string }>>,
): string {
  const asal = new Set(dipindah.map((baris) => TIM[timBaris(baris)].judul));
  return `Satu gift hanya untuk satu baris: ${gift} dipindah dari ${[...asal].join(' & ') || 'baris lain'}.`;
}

// ---------------------------------------------------------------- order

/** Moves a row in front of another one, or behind it; to the end when that one is not there. */
export function pindahBaris<D extends DenganEvents>(dokumen: D, id: string, tujuan: string, sesudah = false): D {
  const baris = dokumen.events.find((satu) => satu.id === id);
  if (!baris || id === tujuan) return dokumen;
  const events = dokumen.events.filter((satu) => satu !== baris);
  const tempat = events.findIndex((satu) => satu.id === tujuan);
  events.splice(tempat < 0 ? events.length : tempat + Number(sesudah), 0, baris);
  return { ...dokumen, events };
}
