import { angkaKetat } from '../../../../sv-game/shared/angka';
import { adalahRekam, type Rekam } from '../../../../sv-game/shared/bersih/saring';
import { gabungBerbagi } from '../../dasar/banding';
import { angkaRentang } from '../../overlay/dasar';
import type { LangkahAksi } from './katalog-langkah';
import { cekWadah, petakanWadah } from './wadah';
import { cekLangkahBerulang } from './waktu-langkah';

// Documents carry steps of several older layouts. Whatever is up to date already comes back as the same object.

let urutan = 0;

function buatIdLangkah(awalan: string): string {
  const acak = Math.random().toString(36).slice(2, 6).padEnd(4, '0');
  return awalan + Date.now().toString(36) + (urutan++).toString(36) + acak;
}

function detikLama(nilai: unknown): number {
  const detik = angkaKetat(nilai);
  return Number.isNaN(detik) ? 1 : Math.min(120, detik);
}

/** Repeats and holds of an input step as they were stored before `ulang`, `jeda`, `terus` and `tahan`. */
function gantiUlangLama(lama: Rekam): Rekam {
  const ketuk = lama.t === 'hp' && lama.k === 'ketuk';
  const tombolPc = lama.t === 'pc' && lama.k === 'tombol';
  if (!('rep' in lama || 'rv' in lama || ('hold' in lama && (ketuk || tombolPc)))) return lama;
  const { rep, rv, hold, ...langkah } = lama;
  if (!cekLangkahBerulang(lama as LangkahAksi)) return langkah;

  if (rep === 'n') Object.assign(langkah, { ulang: angkaRentang(rv, 1, 50, 3), jeda: 80 });
  else if (rep === 'detik') Object.assign(langkah, { ulang: 1, terus: detikLama(rv), jeda: 60 });
  else langkah.ulang = 1;

  const tahan = angkaRentang(hold, 0, Number.POSITIVE_INFINITY, 0);
  // 40 ms was what every PC key press had.
  if (tahan > 0 && (ketuk || (tombolPc && tahan !== 40))) langkah.tahan = Math.max(25, tahan);
  return langkah;
}

/** Choices that older steps made by other fields, or not at all. */
function lengkapiPilihan(lama: Rekam): Rekam {
  switch (`${lama.t}.${lama.k}`) {
    case 'obs.scene': {
      if (!('back' in lama)) return lama;
      const { back, ...langkah } = lama;
      return Number(back) > 0 ? { ...langkah, k: 'sementara', sec: back } : langkah;
    }
    case 'obs.source':
      return lama.mode ? lama : { ...lama, mode: 'kedip' };
    case 'obs.media':
      return lama.perintah ? lama : { ...lama, perintah: 'ulang' };
    case 'hp.app': {
      if (lama.mode) return lama;
      const { wait, ...langkah } = lama;
      return { ...langkah, mode: 'buka', tunggu: wait === false ? 0 : 10 };
    }
    default:
      return lama;
  }
}

function bersihkanWadah(langkah: LangkahAksi): LangkahAksi {
  if (!cekWadah(langkah)) return langkah;
  const isi = petakanWadah(langkah, bersihkanDaftarLangkah);
  if (isi.k !== 'acak') return isi;
  return { ...isi, cabang: isi.cabang?.map((cabang) => (cabang.id ? cabang : { ...cabang, id: buatIdLangkah('cb') })) };
}

export function bersihkanLangkah(langkah: LangkahAksi): LangkahAksi {
  if (!adalahRekam(langkah)) return langkah;
  const berId = langkah.id ? langkah : { ...langkah, id: buatIdLangkah('st') };
  const terkini = lengkapiPilihan(gantiUlangLama(berId)) as LangkahAksi;
  return gabungBerbagi(langkah, bersihkanWadah(terkini));
}

const diulang = (langkah: Rekam) => langkah.rep === 'suara';
const adalahSuara = (langkah: LangkahAksi) => langkah.t === 'suara' && langkah.k === 'putar';

/** A sound, and steps marked to repeat while it plays, become one container. */
function lipatUlangSuara(daftar: LangkahAksi[]): LangkahAksi[] {
  const isi = daftar.filter(adalahRekam);
  const suara = isi.find(adalahSuara);
  const awal = isi.findIndex((langkah) => diulang(langkah) && !adalahSuara(langkah));
  if (suara?.k !== 'putar' || awal < 0) return daftar;
  // Cleaned here, so that the marks are gone and the container's own list is not folded again.
  const pilih = (dari: LangkahAksi[], ulang: boolean) =>
    dari.filter((langkah) => langkah !== suara && diulang(langkah) === ulang).map(bersihkanLangkah);
  const { id = buatIdLangkah('st'), sound, vol = 80 } = suara;
  const sekali = pilih(isi.slice(0, awal), false);
  return [
    { id, t: 'suara', k: 'selama', sound, vol, sekali, ulang: pilih(isi, true) },
    ...pilih(isi.slice(awal), false),
  ];
}

export function bersihkanDaftarLangkah(daftar: LangkahAksi[] | undefined): LangkahAksi[] {
  return Array.isArray(daftar) ? gabungBerbagi(daftar, lipatUlangSuara(daftar).map(bersihkanLangkah)) : [];
}

const bersih = new WeakMap<LangkahAksi[], LangkahAksi[]>();

/** The same for a list of a settings document: these are replaced, never changed in place, so one pass is enough. */
export function langkahTersimpan(daftar: LangkahAksi[] | undefined): LangkahAksi[] {
  if (!Array.isArray(daftar)) return [];
  const lama = bersih.get(daftar);
  if (lama) return lama;
  const hasil = bersihkanDaftarLangkah(daftar);
  bersih.set(daftar, hasil).set(hasil, hasil);
  return hasil;
}
