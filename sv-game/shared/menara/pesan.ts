import { ambilMilik, bulatkan, keRekam, type Rekam } from '../bersih/saring';
import { cacah, namaPendek, USERNAME_ROBLOX } from '../roblox/medan';
import { tanggaDariKoin } from '../tangga/aksi';
import { durDorong, koinSahM } from '../tangga/dorong';
import { tingkatDariKoinM } from '../tangga/melayang';
import {
  AKSI_M,
  type AksiMenara,
  adalahSisi,
  aksiKoinM,
  aksiMSah,
  aksiTingkatM,
  type IdAksiMenara,
  LAMA_KE_M,
  type Sisi,
  sisiSah,
} from './aksi';
import { type AturanTangga, jumlahM, tanggaKoinMn } from './gift';
import {
  GRATIS_TANGGA_MAKS_M,
  JENIS_GRATIS_M,
  type JenisGratisM,
  type PemicuGratisM,
  TINGKAT_GRATIS_MAKS_M,
} from './setelan';

// The messages that take an action to the Roblox game. It moves the host by their `tangga` and `dur`, n times.

const TANGGA_MAKS = 20_000_000;
const DUR_MAKS = 200_000;

const namaM = (nama: unknown) => (typeof nama === 'string' ? namaPendek(nama) : '');
const namaRoblox = (nama: unknown) => (typeof nama === 'string' && USERNAME_ROBLOX.test(nama) ? nama : '');
const durPesan = (tangga: number) => bulatkan(durDorong(tangga), 6);
const tanggaSah = (tangga: unknown, maks: number): tangga is number =>
  typeof tangga === 'number' && Number.isInteger(tangga) && tangga >= 1 && tangga <= maks;
const jenisGratis = (jenis: unknown) => JENIS_GRATIS_M.find((satu) => satu === jenis);

/** A free push has the steps that the streamer set, else its action's. */
function dorongGratis({ tangga: bawaan }: AksiMenara, diminta: unknown) {
  const tangga = tanggaSah(diminta, GRATIS_TANGGA_MAKS_M) ? diminta : bawaan;
  return { tangga, dur: durPesan(tangga) };
}

/** What a free trigger runs for a viewer of that side. */
export function aksiGratisM(pemicu: Partial<PemicuGratisM> | null | undefined, sisiPenonton: unknown = 'naik') {
  const sisi = adalahSisi(pemicu?.sisi) ? pemicu.sisi : sisiSah(sisiPenonton);
  const km = aksiTingkatM(sisi, jumlahM(pemicu?.tingkat, TINGKAT_GRATIS_MAKS_M));
  return { sisi, km, ...dorongGratis(AKSI_M[km], pemicu?.tangga) };
}

interface IsiPesan {
  nama: unknown;
  roblox?: unknown;
  km: unknown;
  n?: unknown;
  /** The sender's side, which need not be the action's. */
  tp?: unknown;
}

const pengirim = ({ nama, roblox }: IsiPesan) => ({
  nama: namaM(nama),
  ...(namaRoblox(roblox) && { roblox: namaRoblox(roblox) }),
});

const sasaran = ({ id, sisi, tingkat }: AksiMenara, tp: unknown) => ({
  km: id,
  sisi,
  tp: adalahSisi(tp) ? tp : sisi,
  tingkat,
});

/** `koin` prices the run, `kg` is what the viewer paid for it, `kt` what he has paid in all. */
export function pesanGiftM(isi: IsiPesan & { koin?: unknown; kg?: unknown; kt?: unknown; aturan?: AturanTangga }) {
  if (!aksiMSah(isi.km) || !namaM(isi.nama)) return null;
  const aksi = AKSI_M[isi.km];
  const koin = koinSahM(isi.koin) || aksi.koin;
  const tangga = tanggaKoinMn(isi.aturan, koin);
  return {
    t: 'mn_gift' as const,
    ...pengirim(isi),
    ...sasaran(aksi, isi.tp),
    koin,
    kg: isi.kg === undefined ? koin : koinSahM(isi.kg),
    n: jumlahM(isi.n),
    tangga,
    dur: durPesan(tangga),
    kt: cacah(isi.kt),
  };
}

export function pesanGratisM(isi: IsiPesan & { jenis: unknown; tangga?: unknown }) {
  const jenis = jenisGratis(isi.jenis);
  if (!jenis || !aksiMSah(isi.km) || !namaM(isi.nama)) return null;
  const aksi = AKSI_M[isi.km];
  if (aksi.tingkat > TINGKAT_GRATIS_MAKS_M) return null;
  return {
    t: 'mn_gratis' as const,
    ...pengirim(isi),
    jenis,
    ...sasaran(aksi, isi.tp),
    n: jumlahM(isi.n),
    ...dorongGratis(aksi, isi.tangga),
  };
}

export interface AksiMasukMenara extends Pick<AksiMenara, 'sisi' | 'tingkat' | 'tangga' | 'dur' | 'sinema' | 'kuasai'> {
  nama: string;
  roblox: string;
  km: IdAksiMenara;
  tp: Sisi;
  koin: number;
  kg: number;
  n: number;
  /** "" for a gift. */
  gratis: JenisGratisM | '';
}

/** Older messages name an old kind, or only a side and coins. */
function aksiPesan({ km, aksi, sisi }: Rekam, koin: number): AksiMenara | null {
  const dariKoin = adalahSisi(sisi) && koin > 0 ? aksiKoinM(koin, sisi) : null;
  const id = aksiMSah(km) ? km : (ambilMilik(LAMA_KE_M, aksi) ?? dariKoin);
  return id && AKSI_M[id];
}

function bacaKoin(pesan: Rekam, aksi: AksiMenara) {
  const dikirim = koinSahM(pesan.koin);
  const cocok = dikirim > 0 && (pesan.km === aksi.id || tingkatDariKoinM(dikirim) === aksi.tingkat);
  const koin = cocok ? dikirim : aksi.koin;
  return { koin, kg: pesan.kg === 0 ? 0 : koinSahM(pesan.kg) || koin };
}

/** Reads either message, also of the older forms; null for one that names no action. */
export function bacaPesanAksiM(masuk: unknown): AksiMasukMenara | null {
  const pesan = keRekam(masuk);
  if (pesan.t !== 'mn_gift' && pesan.t !== 'mn_gratis') return null;
  const gratis = pesan.t === 'mn_gratis' ? (jenisGratis(pesan.jenis) ?? 'like') : '';
  const aksi = aksiPesan(pesan, gratis ? 0 : koinSahM(pesan.koin));
  if (!aksi || (gratis && aksi.tingkat > TINGKAT_GRATIS_MAKS_M)) return null;

  const { koin, kg } = gratis ? { koin: 0, kg: 0 } : bacaKoin(pesan, aksi);
  const tanggaBawaan = gratis ? aksi.tangga : tanggaDariKoin(koin);
  const tangga = tanggaSah(pesan.tangga, TANGGA_MAKS) ? pesan.tangga : tanggaBawaan;
  const { dur } = pesan;
  return {
    nama: namaM(pesan.nama),
    roblox: namaRoblox(pesan.roblox),
    ...sasaran(aksi, pesan.tp),
    ...{ koin, kg, tangga, gratis },
    n: jumlahM(pesan.km === aksi.id ? pesan.n : (pesan.na ?? pesan.n)),
    dur: typeof dur === 'number' && dur > 0 && dur <= DUR_MAKS ? dur : durPesan(tangga),
    sinema: !gratis && aksi.sinema,
    kuasai: !gratis && aksi.kuasai,
  };
}
