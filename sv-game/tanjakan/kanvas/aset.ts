// The pictures and sample sounds of both canvas views: one store for the page.
import { formatAudio } from '../../runtime/kanvas/audio';
import { buatPermukaan } from '../../runtime/kanvas/permukaan';
import { SKALA_BITMAP as SKALA_KUALITAS } from '../../runtime/kanvas/sprite/kualitas';
import { buatPemuatAset, type OpsiMuat } from '../../runtime/kanvas/sprite/pemuat';
import type { Sprite } from '../../runtime/kanvas/sprite/tipe';
import { bulatkan } from '../../shared/bersih/saring';
import { AUDIO, type Isyarat25 } from '../../shared/tanjakan/seni-25d';
import { ATLAS, LAPORAN_MB, VERSI_ASET } from '../../shared/tanjakan/tabel-25d';
import { RENDER_25 } from './render';
import { DUNIA } from './seni/dunia';
import { BERKAS, GAMBAR } from './seni/gambar';
import { METERAN_BBM, MOMEN, SPLASH } from './seni/kotak';
import type { EntriAtlas } from './seni/tipe';
import { UKURAN_M } from './seni/ukuran';

export { SKALA_KUALITAS };

/** A loaded sprite; its scale and its other fields are in `info`. */
export type SpriteAset = Sprite<EntriAtlas>;

/** What a view needs before play, and what it loads after play has begun. */
export const GRUP_INTI: readonly string[] = ['kendaraan', 'dunia', 'ui', 'aksi'];
export const GRUP_PERLU: readonly string[] = ['splash', 'momen'];
const URUT_GRUP_ASET = [...GRUP_INTI, ...GRUP_PERLU];

const MB = 2 ** 20;
/** Budget of decoded pictures; passing it only warns. */
const BATAS_MEMORI = 64 * MB;
const DASAR_BAWAAN = './tanjakan25/';

let dasar = DASAR_BAWAAN;
let msTerakhir = 0;
const cache = new Map<string, () => number>();

/** The art is made for twice a phone's canvas: on any phone the smaller cut shows all of it, for half of the memory. */
const PXS_KECIL = 0.95;
export const skalaLayar = (): number => (RENDER_25.pxs > PXS_KECIL ? 1 : SKALA_KUALITAS.rendah);

const pemuat = buatPemuatAset({
  folder: () => dasar,
  versi: VERSI_ASET,
  atlas: GAMBAR,
  berkas: BERKAS,
  audio: AUDIO,
  kabarKosong: true,
  skalaMaks: skalaLayar,
  peringkat: ({ grup }) => (URUT_GRUP_ASET.includes(grup) ? URUT_GRUP_ASET.indexOf(grup) : URUT_GRUP_ASET.length),
});
pemuat.dengar('selesai', ({ ms, memoriGambar: byte }) => {
  msTerakhir = ms;
  if (byte > BATAS_MEMORI) console.warn('[aset] memori gambar terdekode lewat batas', Math.round(byte / MB), 'MB');
});

/** No load ever rejects. One at another quality ends those before it; one at the same waits for them. */
export const { muat: muatAset, dengar, memoriGambar, lepasSemua, alamat: urlAset } = pemuat;
/** Null while it is not loaded; asking starts no load. */
export const sprite: (id: string) => SpriteAset | null = pemuat.ambil;
/** The sounds' loader and player. */
const audioAset = pemuat.audio;
export const { muatBufferAudio: bufferAudio, ambilBuffer: bufferSiap } = audioAset;

/** Further groups, at the present quality unless one is given. */
export const muatGrup = (grup: string | readonly string[], opsi: OpsiMuat = {}) =>
  pemuat.muat({ ...opsi, kualitas: opsi.kualitas ?? pemuat.status().kualitas, grup: [grup].flat() });

/** Cuts what is loaded anew, for a canvas that has grown. */
export function tajamkan(): void {
  const grup = new Set(Object.keys(GAMBAR).flatMap((id) => (ada(id) ? [GAMBAR[id].grup] : [])));
  if (grup.size) void muatGrup([...grup]);
}

export const ada = (id: string): boolean => sprite(id) !== null;
export const infoGambar = (id: string): EntriAtlas | null => GAMBAR[id] ?? null;
const infoAudio = (isyarat: string): Isyarat25 | null => AUDIO[isyarat] ?? null;
const daftarId = (awalan = ''): string[] => Object.keys(GAMBAR).filter((id) => id.startsWith(awalan));

function urlAudio(isyarat: string, format = formatAudio()): string {
  const info = infoAudio(isyarat);
  return info ? urlAset(info[format]) : '';
}

/** The folder of later fetches. */
export function aturDasar(folder = ''): void {
  dasar = (folder || DASAR_BAWAAN).replace(/\/?$/, '/');
}

/** Lets a cache of painted pictures count in `status`. */
export function catatCache(nama: string, byte: () => number): void {
  cache.set(nama, byte);
}

export interface OpsiHangatkan {
  grup?: readonly string[] | null;
  perLangkah?: number;
  batasMs?: number;
}

/** Draws every loaded sprite once, a few in each frame, so that none is uploaded at its first gift. Gives their number. */
export async function hangatkan({ grup, perLangkah = 16, batasMs = 2500 }: OpsiHangatkan = {}): Promise<number> {
  const daftar = daftarId().filter((id) => ada(id) && (!grup || grup.includes(GAMBAR[id].grup)));
  if (!daftar.length || typeof document === 'undefined') return 0;
  const ctx = buatPermukaan(8, 8);
  // A hidden page gets no frames, and must still come to play.
  const habis = new Promise<true>((jadi) => setTimeout(jadi, batasMs, true));
  let selesai = 0;
  while (selesai < daftar.length) {
    if ((await Promise.race([habis, new Promise(requestAnimationFrame)])) === true) break;
    for (const id of daftar.slice(selesai, selesai + Math.max(1, perLangkah))) {
      const bmp = sprite(id)?.bmp;
      if (bmp) ctx.drawImage(bmp, 0, 0, 8, 8);
      selesai++;
    }
  }
  return selesai;
}

const keMb = (byte: number) => bulatkan(byte / MB, 1);

function status() {
  const kini = pemuat.status();
  const isiCache = [...cache].map(([nama, byte]) => [nama, Math.max(0, Number(byte()) || 0)] as const);
  const semua = isiCache.reduce((jumlah, [, byte]) => jumlah + byte, kini.memoriGambar);
  return {
    ...kini,
    ok: kini.sprite,
    total: daftarId().length,
    memoriGambar: semua,
    mb: keMb(semua),
    spriteMb: keMb(kini.memoriGambar),
    cacheMb: Object.fromEntries(isiCache.map(([nama, byte]) => [nama, keMb(byte)])),
    batasMb: keMb(BATAS_MEMORI),
    laporanMb: LAPORAN_MB,
    lewatBatas: semua > BATAS_MEMORI,
    ms: msTerakhir,
  };
}

/** All of the store in one record, for the page's test handle. */
export const aset = Object.freeze({
  muatAset,
  muatGrup,
  hangatkan,
  sprite,
  ada,
  siap: () => pemuat.status().siap,
  gagal: pemuat.alasanGagal,
  daftarId,
  infoGambar,
  infoAudio,
  urlAset,
  urlAudio,
  formatAudio,
  aturDasar,
  bufferAudio,
  bufferSiap,
  dengar,
  catatCache,
  memoriGambar,
  status,
  lepasSemua,
  GRUP_INTI,
  GRUP_PERLU,
  SKALA_KUALITAS,
  BATAS_MEMORI,
  ATLAS,
  AUDIO,
  BERKAS,
  DUNIA,
  GAMBAR,
  METERAN_BBM,
  MOMEN,
  SPLASH,
  UKURAN_M,
  VERSI_ASET,
});
