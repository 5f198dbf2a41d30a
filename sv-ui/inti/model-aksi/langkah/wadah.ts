import { adalahRekam } from '../../../../sv-game/shared/bersih/saring';
import { angkaRentang } from '../../overlay/dasar';
import { type CabangAcak, kunciLangkah, type LangkahAksi, type LangkahDari } from './katalog-langkah';

// Steps that hold steps: their sections, and the branches of a random choice.

export type LangkahWadah = LangkahDari<'suara.selama' | 'alur.acak' | 'alur.bersamaan'>;

/** One step list of a container. */
export interface BagianWadah {
  kunci: string;
  judul: string;
  catatan: string;
  langkah: LangkahAksi[];
  cabang?: CabangAcak;
}

const SELAMA = [
  {
    kunci: 'sekali',
    judul: 'Sekali di awal',
    catatan:
      'Jalan sekali, BERSAMAAN dengan yang diulang di bawah. Tempat untuk ganti scene: kalau ikut diulang, scene berpindah ratusan kali.',
  },
  {
    kunci: 'ulang',
    judul: 'Diulang sampai suaranya habis',
    catatan:
      'Berurutan dari atas, lalu diulang dari awal sampai suaranya habis. Tombol yang sedang ditahan tetap dilepas.',
  },
];

const BERSAMAAN = [
  {
    kunci: 'langkah',
    judul: 'Mulai bersamaan',
    catatan: 'Semua langkah di sini mulai serentak; langkah berikutnya menunggu yang paling lama selesai.',
  },
];

const keDaftar = (nilai: unknown): LangkahAksi[] => (Array.isArray(nilai) ? nilai : []);

export function cekWadah(langkah: LangkahAksi): langkah is LangkahWadah {
  const kunci = kunciLangkah(langkah);
  return kunci === 'suara.selama' || kunci === 'alur.acak' || kunci === 'alur.bersamaan';
}

const cabangLangkah = ({ cabang }: LangkahDari<'alur.acak'>): CabangAcak[] =>
  Array.isArray(cabang) ? cabang.filter(adalahRekam) : [];

function bagianCabang(semua: CabangAcak[]): BagianWadah[] {
  const total = semua.reduce((jumlah, cabang) => jumlah + bobotCabang(cabang), 0) || 1;
  return semua.map((cabang, i) => {
    const nama = String(cabang.nama ?? '').trim() || (i < 26 ? String.fromCharCode(65 + i) : i + 1);
    const judul = `Cabang ${nama} · bobot ${Math.round((bobotCabang(cabang) / total) * 100)}%`;
    return { kunci: `cabang:${cabang.id}`, judul, catatan: '', langkah: keDaftar(cabang.langkah), cabang };
  });
}

/** The step lists of a container in order; none for other steps. */
export function bagianWadah(langkah: LangkahAksi): BagianWadah[] {
  if (!cekWadah(langkah)) return [];
  if (langkah.k === 'acak') return bagianCabang(cabangLangkah(langkah));
  const isi: Record<string, unknown> = langkah;
  return (langkah.k === 'selama' ? SELAMA : BERSAMAAN).map((bagian) => ({
    ...bagian,
    langkah: keDaftar(isi[bagian.kunci]),
  }));
}

/** A copy of a container with every step list replaced. Goes by place: two branches may carry the same id. */
export function petakanWadah(
  langkah: LangkahWadah,
  ubah: (daftar: LangkahAksi[], kunci: string) => LangkahAksi[],
): LangkahWadah {
  if (langkah.k === 'acak') {
    const cabang = cabangLangkah(langkah).map((isi) => ({
      ...isi,
      langkah: ubah(keDaftar(isi.langkah), `cabang:${isi.id}`),
    }));
    return { ...langkah, cabang };
  }
  const baru = bagianWadah(langkah).map(({ kunci, langkah: daftar }) => [kunci, ubah(daftar, kunci)]);
  return { ...langkah, ...Object.fromEntries(baru) };
}

/** The container with one of its step lists replaced. */
export function gantiBagianWadah(langkah: LangkahAksi, kunci: string, daftar: LangkahAksi[]): LangkahAksi {
  if (!cekWadah(langkah) || !bagianWadah(langkah).some((bagian) => bagian.kunci === kunci)) return langkah;
  let sudah = false;
  return petakanWadah(langkah, (lama, milik) => {
    if (sudah || milik !== kunci) return lama;
    sudah = true;
    return daftar;
  });
}

// ---------------------------------------------------------------- choosing a branch

/** How often a branch is drawn, in proportion to the others. */
const bobotCabang = ({ bobot }: Pick<CabangAcak, 'bobot'>): number => angkaRentang(bobot, 0, 1000, 1);

/** Draws a branch by weight; with no weight at all every branch has the same chance. */
export function pilihCabangAcak(semua: CabangAcak[] | undefined, acak = Math.random()): CabangAcak | null {
  const cabang = (semua ?? []).filter(adalahRekam);
  const total = cabang.reduce((jumlah, isi) => jumlah + bobotCabang(isi), 0);
  let sisa = Math.min(0.999999, Math.max(0, acak)) * (total || cabang.length);
  for (const isi of cabang) {
    sisa -= total ? bobotCabang(isi) : 1;
    if (sisa < 0) return isi;
  }
  return cabang.at(-1) ?? null;
}

/** The branch of a paid run: the heaviest one that has steps. */
export function pilihCabangTerberat(semua: CabangAcak[] | undefined): CabangAcak | null {
  const cabang = (semua ?? []).filter(adalahRekam);
  const berisi = cabang.filter((isi) => keDaftar(isi.langkah).some(adalahRekam));
  const calon = berisi.length ? berisi : cabang;
  return calon.reduce<CabangAcak | null>(
    (terberat, isi) => (!terberat || bobotCabang(isi) > bobotCabang(terberat) ? isi : terberat),
    null,
  );
}
