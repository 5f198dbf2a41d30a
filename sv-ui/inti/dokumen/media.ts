import { adalahRekam, bulatkan, keRekam } from '../../../sv-game/shared/bersih/saring';
import type { Jawaban } from '../../../sv-game/shared/live/jawaban';
import type { MasukMentah } from '../../../sv-game/shared/live/pesan';
import { alamatApi, GalatApi, galatDariJawaban, panggilApi } from '../api';
import { ambilTokenAkses, generasiAkun, segarkanToken } from '../api/token';
import { catatDurasiMedia } from '../model-aksi/durasi';
import { ambilKeadaan, ubahKeadaan } from '../toko';
import type { ItemMedia, KeadaanAplikasi } from '../toko/keadaan';
import { DURASI_SUARA_MAKS, UKURAN_SUARA_MAKS } from './suara-ganti';

export * from './suara-ganti';

// ---------------------------------------------------------------- the library

/** Loads the account's media and remembers how long they run, for the estimates of steps that play them. */
export async function muatPustakaMedia(): Promise<ItemMedia[]> {
  const jawaban = await panggilApi<'media'>('/v1/media');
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
function jenisSuara({ type, name }: Pick<File, 'type' | 'name'>): string | undefined {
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

interface BatasSuara {
  bita: number;
  detik: number;
  takTerbaca: string;
  kepanjangan(dur: number): string;
}

const BATAS_MEDIA: BatasSuara = {
  bita: UKURAN_SUARA_MAKS,
  // Encoders add a little silence.
  detik: DURASI_SUARA_MAKS + 0.5,
  takTerbaca: 'Berkas suara tidak bisa diputar. Coba simpan ulang sebagai MP3.',
  kepanjangan: (dur) => `Suara terlalu panjang (${Math.round(dur)} detik). Paling lama 15 detik.`,
};

/** A request with the account's token that is no JSON call; a refused token is renewed once. */
export async function mintaBertoken(jalur: string, berkas?: File): Promise<Response> {
  async function kirim(token: string) {
    const headers = { authorization: `Bearer ${token}`, ...(berkas && { 'content-type': 'application/octet-stream' }) };
    const jawaban = await fetch(alamatApi + jalur, { method: berkas ? 'POST' : 'GET', headers, body: berkas }).catch(
      () => {
        throw new GalatApi('jaringan');
      },
    );
    if (!jawaban.ok) throw galatDariJawaban(jawaban.status, await jawaban.json().catch(() => null));
    return jawaban;
  }
  return kirim(await ambilTokenAkses()).catch(async (galat) => {
    if (!(galat instanceof GalatApi) || galat.status !== 401) throw galat;
    return kirim((await segarkanToken()).access);
  });
}

/** Checks a sound and sends it; what it fails with has the text to show as its message. */
export async function kirimSuara(
  jalur: string,
  berkas: File | null | undefined,
  batas: BatasSuara,
  lain: Record<string, string>,
) {
  const generasi = generasiAkun();
  if (!berkas) throw new Error('Pilih berkasnya dulu.');
  const mime = jenisSuara(berkas);
  if (!mime) throw new Error('Jenis berkas belum didukung. Pakai MP3, WAV, OGG, atau M4A.');
  if (berkas.size > batas.bita) throw new Error(`Berkas terlalu besar (paling besar ${batas.bita / 1024 ** 2} MB).`);
  const dur = await ukurDurasi(berkas).catch(() => {
    throw new Error(batas.takTerbaca);
  });
  if (dur > batas.detik) throw new Error(batas.kepanjangan(dur));
  const kueri = new URLSearchParams({ nama: berkas.name, mime, dur: String(bulatkan(dur, 2)), ...lain });
  const isi = await (await mintaBertoken(`${jalur}?${kueri}`, berkas)).json().catch(() => null);
  if (generasi !== generasiAkun()) throw new GalatApi('perlu_masuk');
  return keRekam(isi);
}

/** Adds a sound to the media library. A full one drops an old sound for it that no settings name. */
export async function unggahSuara(berkas: File | null | undefined): Promise<ItemMedia> {
  const jawaban: MasukMentah<Jawaban['unggahMedia']> = await kirimSuara('/v1/media', berkas, BATAS_MEDIA, {
    w: '0',
    h: '0',
  });
  const { media: baru, dibuang } = jawaban;
  if (!adalahRekam(baru)) throw new GalatApi('kesalahan_server');
  const item = baru as ItemMedia;
  catatDurasiMedia(item.id, item.dur, item.jenis);
  const hilang = [item.id, ...(Array.isArray(dibuang) ? dibuang : [])];
  ubahKeadaan(({ media = [] }) => ({ media: [item, ...media.filter(({ id }) => !hilang.includes(id))] }));
  return item;
}
