import { adalahRekam, bulatkan, keRekam } from '../../../sv-game/shared/bersih/saring';
import { catatDurasiMedia } from '../../aksi/model/durasi';
import { alamatApi, GalatApi, galatDariJawaban, panggilApi } from '../api';
import { ambilTokenAkses, generasiAkun, segarkanToken } from '../api/token';
import { ambilKeadaan, ubahKeadaan } from '../toko';
import type { ItemMedia, KeadaanAplikasi } from '../toko/keadaan';
import { DURASI_SUARA_MAKS, UKURAN_SUARA_MAKS } from './suara-ganti';

export * from './suara-ganti';

// ---------------------------------------------------------------- the library

/** Loads the account's media and remembers how long they run, for the estimates of steps that play them. */
export async function muatPustakaMedia(): Promise<ItemMedia[]> {
  const jawaban = await panggilApi('/v1/media');
  const media: ItemMedia[] = Array.isArray(jawaban.media) ? jawaban.media : [];
  for (const { id, dur, jenis } of media) catatDurasiMedia(id, dur, jenis);
  ubahKeadaan({ media });
  return media;
}

export const cariMedia = (id: string, { media }: Pick<KeadaanAplikasi, 'media'> = ambilKeadaan()): ItemMedia | null =>
  media?.find((item) => item.id === id) ?? null;

export const urlMedia = (item: Pick<ItemMedia, 'file'> | null | undefined): string =>
  item?.file ? `${alamatApi}/media/${item.file}` : '';

// ---------------------------------------------------------------- uploading a sound

const JENIS_AKHIRAN = { mp3: 'audio/mpeg', wav: 'audio/wav', ogg: 'audio/ogg', m4a: 'audio/mp4' };

/** What browsers call the accepted types. */
const JENIS_SUARA = new Map<string, string>([
  ...Object.values(JENIS_AKHIRAN).map((jenis): [string, string] => [jenis, jenis]),
  ['audio/mp3', 'audio/mpeg'],
  ['audio/x-wav', 'audio/wav'],
  ['audio/wave', 'audio/wav'],
  ['audio/vnd.wave', 'audio/wav'],
  ['audio/x-m4a', 'audio/mp4'],
  ['audio/aac', 'audio/mp4'],
]);

const AKHIRAN = new Map(Object.entries(JENIS_AKHIRAN));

/** The type of a sound file, by what the browser says, else by its name; none for other files. */
export function jenisSuara({ type, name }: Pick<File, 'type' | 'name'>): string | undefined {
  const akhiran = /\.([a-z0-9]{2,4})$/i.exec(name)?.[1].toLowerCase() ?? '';
  return JENIS_SUARA.get(type.toLowerCase()) ?? AKHIRAN.get(akhiran);
}

/** Seconds; 0 when the file does not tell. Fails for a file that cannot be played. */
async function ukurDurasi(berkas: File): Promise<number> {
  const url = URL.createObjectURL(berkas);
  try {
    const suara = new Audio();
    suara.preload = 'metadata';
    await new Promise((siap, gagal) => {
      suara.onloadedmetadata = siap;
      suara.onerror = gagal;
      suara.src = url;
    });
    return Number.isFinite(suara.duration) ? suara.duration : 0;
  } finally {
    URL.revokeObjectURL(url);
  }
}

/** The file's type and length; fails with the text to show when it cannot be taken. */
async function periksaSuara(berkas: File | null | undefined): Promise<{ mime: string; dur: number }> {
  if (!berkas) throw new Error('Pilih berkasnya dulu.');
  const mime = jenisSuara(berkas);
  if (!mime) throw new Error('Jenis berkas belum didukung. Pakai MP3, WAV, OGG, atau M4A.');
  if (berkas.size > UKURAN_SUARA_MAKS) throw new Error('Berkas terlalu besar (paling besar 3 MB).');
  const dur = await ukurDurasi(berkas).catch(() => {
    throw new Error('Berkas suara tidak bisa diputar. Coba simpan ulang sebagai MP3.');
  });
  // Encoders add a little silence.
  if (dur > DURASI_SUARA_MAKS + 0.5) {
    throw new Error(`Suara terlalu panjang (${Math.round(dur)} detik). Paling lama 15 detik.`);
  }
  return { mime, dur };
}

async function kirimBerkas(jalur: string, berkas: File, token: string): Promise<Record<string, unknown>> {
  const headers = { 'content-type': 'application/octet-stream', authorization: `Bearer ${token}` };
  const jawaban = await fetch(alamatApi + jalur, { method: 'POST', headers, body: berkas }).catch(() => {
    throw new GalatApi('jaringan');
  });
  const isi = keRekam(await jawaban.json().catch(() => null));
  if (!jawaban.ok) throw galatDariJawaban(jawaban.status, isi);
  return isi;
}

/** Adds a sound to the media library. What it fails with has the text to show as its message. */
export async function unggahSuara(berkas: File | null | undefined): Promise<ItemMedia> {
  const generasi = generasiAkun();
  const { mime, dur } = await periksaSuara(berkas);
  const kueri = new URLSearchParams({ nama: berkas!.name, mime, dur: String(bulatkan(dur, 2)), w: '0', h: '0' });
  const kirim = (token: string) => kirimBerkas(`/v1/media?${kueri}`, berkas!, token);
  const { media: baru } = await kirim(await ambilTokenAkses()).catch(async (galat) => {
    if (!(galat instanceof GalatApi) || galat.status !== 401) throw galat;
    return kirim((await segarkanToken()).access);
  });
  if (generasi !== generasiAkun()) throw new GalatApi('perlu_masuk');
  if (!adalahRekam(baru)) throw new GalatApi('kesalahan_server');
  const item = baru as ItemMedia;
  catatDurasiMedia(item.id, item.dur, item.jenis);
  ubahKeadaan(({ media = [] }) => ({ media: [item, ...media.filter(({ id }) => id !== item.id)] }));
  return item;
}
