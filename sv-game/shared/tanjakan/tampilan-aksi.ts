import { ambilMilik, tabelKunci } from '../bersih/saring';
import type { Tim } from '../tim';
import { type InfoAksi, KATALOG_AKSI } from './katalog-aksi';
import { type AturanMeter, fmtMeterTanjakan, meterDorongLike } from './meter';
import { AKSI_TIM_TANJAKAN, JENIS_LIKE, KIND_KOIN_TANJAKAN, METER_PER_KOIN } from './tangga';

export { fmtMeterTanjakan, meterLikeTanjakan, meterPerKoinTanjakan, skalaArenaTanjakan } from './meter';
export { KIND_KOIN_TANJAKAN } from './tangga';

const nama = (label: string, desk: string) => ({ label, desk });

/** Names and descriptions of the base actions in the 2.5D view; kinds without an entry keep the catalogue's. */
export const LABEL_AKSI_25D: Readonly<Record<string, Pick<InfoAksi, 'label' | 'desk'>>> = Object.freeze(
  tabelKunci({
    gokartKawan: nama('Ojol', 'Ojol menempel di bemper belakang dan mendorong maju.'),
    trukKawan: nama('Pikap Kopdes', 'Pikap Kopdes datang dan mendorong dari belakang.'),
    buldoserKawan: nama(
      'Bus Telolet',
      'Bus telolet membunyikan klakson lalu mendorong dari belakang dengan tenaga besar.',
    ),
    roket: nama('Truk Tangki', 'Truk tangki BBM menempel di belakang dan mendorong dengan tenaga besar.'),
    jetKawan: nama('Pesawat Merah-Putih', 'Pesawat merah-putih terbang rendah di depan dan menarik mobil dengan tali.'),
    gokartLawan: nama('Angkot Ngetem', 'Angkot ngetem menghadang dari depan dan mendorong mundur.'),
    trukLawan: nama('Truk Sawit', 'Truk sawit bermuatan tandan mendorong dari depan.'),
    buldoserLawan: nama('Ekskavator', 'Ekskavator proyek mendorong dengan punggung embernya dari depan.'),
    tnt: nama('Sound Horeg', 'Truk sound horeg berdentum dan mendorong dari depan.'),
    jet: nama(
      'Banjir Rob',
      'Banjir rob datang dari depan dan menyeret mobil mundur, lalu surut meninggalkan genangan.',
    ),
    sapi: nama('Sapi Lepas', 'Sapi lepas berlari dari depan dan menyeruduk mobil ke belakang.'),
    mobil: nama('Mobil Mogok', 'Mobil mogok berlampu hazard menghadang dan mendorong mundur.'),
    badai: nama('Hujan Badai', 'Awan badai, hujan dan angin kencang dari depan mendorong mobil mundur.'),
    kuras: nama('Tangki Bocor', 'Jeriken tumpah, bensin mobil Anda bocor 25%.'),
    bensin: nama('Jeriken Terjun', 'Jeriken berparasut mendarat di atap, bensin mobil Anda bertambah 30%.'),
    winTambah: nama('Piala', 'Piala emas: WIN host langsung bertambah 1.'),
    winKurang: nama('Piala Retak', 'Piala retak: WIN host langsung berkurang 1.'),
    like: nama('Like', 'Setiap like ikut mendorong untuk tim yang dipilih.'),
    likeMaju: nama('Tetes Bensin Hati', 'Like pemain Tim Maju: tetes bensin berbentuk hati.'),
    likeMundur: nama('Gumpal Lumpur Hati', 'Like pemain Tim Mundur: gumpal lumpur berbentuk hati.'),
  }),
);

const KATALOG_25D: Readonly<Record<string, InfoAksi>> = Object.freeze(
  tabelKunci(
    Object.fromEntries(
      Object.entries(KATALOG_AKSI).map(([kind, info]) => [kind, { ...info, ...LABEL_AKSI_25D[kind] }]),
    ),
  ),
);

/** The action catalogue under the names of a view. */
export const aksiTanjakanTampilan = (tampilan?: unknown): Readonly<Record<string, InfoAksi>> =>
  tampilan === '2.5d' ? KATALOG_25D : KATALOG_AKSI;

const BERGAMBAR = new Set<string>([...AKSI_TIM_TANJAKAN.maju, ...AKSI_TIM_TANJAKAN.mundur, 'like']);

/** File name of an action's picture. */
export function gambarAksiTanjakan(kind: string): string {
  if (JENIS_LIKE.has(kind)) return 'like.webp';
  return BERGAMBAR.has(kind) ? `${kind}.webp` : 'sapi.webp';
}

/** The team that a gift rule serves. */
export const timDariAksiBaris = ({ aksi }: { aksi: { kind: string } }): Tim =>
  ambilMilik(KATALOG_AKSI, aksi.kind)?.golongan === 'mundur' ? 'mundur' : 'maju';

/** A number of metres inside a text, with Indonesian thousands and decimals. */
const METER = /(\d[\d.]*(?:,\d+)?)(?= m\b)/;
const METER_SEMUA = new RegExp(METER, 'g');
export const bacaMeter = (teks: string) => Number(teks.replaceAll('.', '').replace(',', '.'));

/** The first metre figure of a text, 0 without one. */
export const meterDalamTeks = (teks: string): number => bacaMeter(METER.exec(teks)?.[1] ?? '0');

/** Every metre figure of a text multiplied. */
const kalikanMeter = (teks: string, kali: number): string =>
  kali === 1 ? teks : teks.replace(METER_SEMUA, (angka) => fmtMeterTanjakan(bacaMeter(angka) * kali));

const gantiMeter = (teks: string, meter: number) => teks.replace(METER, () => fmtMeterTanjakan(meter));
const efekAksi = (kind: string) => ambilMilik(KATALOG_AKSI, kind)?.efek ?? '';

/** Effect text of an action for a gift's coins; `kali` is the arena scale. */
export const efekKoinTanjakan = (kind: string, koin: number, kali = 1): string =>
  koin > 0 && KIND_KOIN_TANJAKAN.has(kind)
    ? gantiMeter(efekAksi(kind), koin * METER_PER_KOIN * kali)
    : kalikanMeter(efekAksi(kind), kali);

/** Effect text of an action run n times, or in an arena of that scale; a like's metres follow the rules. */
export const efekAksiTanjakan = (kind: string, n = 1, aturan?: AturanMeter | null): string =>
  aturan && JENIS_LIKE.has(kind)
    ? gantiMeter(efekAksi(kind), meterDorongLike(aturan))
    : kalikanMeter(efekAksi(kind), n > 0 ? n : 1);
