import { useEffect } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import type { Jawaban } from '../../../../sv-game/shared/live/jawaban';
import type { SuaraBawaan } from '../../../../sv-game/shared/suara/setelan';
import { alamatApi, panggilApi } from '../../../inti/api';
import { generasiAkun } from '../../../inti/api/token';
import {
  DURASI_MUSIK_MAKS,
  DURASI_SUARA_MAKS,
  kirimSuara,
  UKURAN_MUSIK_MAKS,
  UKURAN_SUARA_MAKS,
} from '../../../inti/dokumen/media';

// The sounds that the service gives every account in place of a game's own.

type IsiBawaan = Readonly<Record<string, SuaraBawaan>>;
export type CatatanBawaan = Jawaban['suaraBawaan'];

const TOLERANSI_DETIK = 0.05;
const catatan = createStore<Partial<Record<string, CatatanBawaan>>>(() => ({}));

/** An administrator's draft must not show to whoever signs in next. */
const kunciCatatan = (game: string) => `${generasiAkun()}/${game}`;
const jalurAdmin = (game: string, langkah: string) => `/v1/admin/suara-bawaan/${encodeURIComponent(game)}/${langkah}`;

async function muatSuaraBawaan(game: string) {
  const isi = await panggilApi<'suaraBawaan'>(`/v1/suara-bawaan/${encodeURIComponent(game)}`);
  catatan.setState({ [kunciCatatan(game)]: isi });
}

/** Nothing is asked for an empty id. Without an answer the page goes by the game's own sounds. */
export function pakaiSuaraBawaan(game: string): CatatanBawaan | undefined {
  useEffect(() => {
    if (game) muatSuaraBawaan(game).catch(() => {});
  }, [game]);
  return useStore(catatan, (semua) => semua[kunciCatatan(game)]);
}

/** What this account hears: an administrator the draft, all others the release. */
export const isiSuaraBawaan = (data?: CatatanBawaan): IsiBawaan => (data?.admin?.draf ?? data?.rilis)?.isi ?? {};

export const urlSuaraBawaan = (berkas: string): string => berkas && `${alamatApi}/suara-bawaan/${berkas}`;

export const bedaDrafBawaan = (rilis: IsiBawaan, draf: IsiBawaan): string[] =>
  Object.keys({ ...rilis, ...draf }).filter((kunci) => rilis[kunci]?.f !== draf[kunci]?.f);

export async function unggahSuaraBawaan(game: string, berkas: File, panjang: boolean): Promise<SuaraBawaan> {
  const batas = {
    bita: panjang ? UKURAN_MUSIK_MAKS : UKURAN_SUARA_MAKS,
    detik: (panjang ? DURASI_MUSIK_MAKS : DURASI_SUARA_MAKS) + TOLERANSI_DETIK,
    takTerbaca: 'Berkas suara tidak bisa diputar.',
    kepanjangan: () =>
      panjang ? 'Musik terlalu panjang (paling lama 5 menit).' : 'Suara terlalu panjang (paling lama 15 detik).',
  };
  return (await kirimSuara(jalurAdmin(game, 'berkas'), berkas, batas, panjang ? { panjang: '1' } : {}))
    .berkas as SuaraBawaan;
}

const panggilAdmin = <N extends keyof Jawaban = never>(game: string, langkah: string, body?: object, method = 'POST') =>
  panggilApi<N>(jalurAdmin(game, langkah), { method, body });

/** The change stands once it is answered, whether or not the record can be read anew. */
async function ubah<N extends keyof Jawaban = never>(...panggilan: Parameters<typeof panggilAdmin>) {
  const jawaban = await panggilAdmin<N>(...panggilan);
  await muatSuaraBawaan(panggilan[0]).catch(() => {});
  return jawaban;
}

export const salinMediaKeBawaan = async (game: string, media: string) =>
  (await panggilAdmin<'berkasBawaan'>(game, 'berkas-media', { media })).berkas;
export const cobaBawaanDiJendela = (game: string, f: string) => panggilAdmin<'cobaBawaan'>(game, 'coba', { f });
export const simpanDrafBawaan = (game: string, kunci: string, f: string | null) =>
  ubah(game, 'draf', { kunci, f }, 'PUT');
export const buangDrafBawaan = (game: string) => ubah(game, 'draf', undefined, 'DELETE');
export const rilisSuaraBawaan = (game: string) => ubah<'rilisBawaan'>(game, 'rilis', { catatan: '' });
export const tarikSuaraBawaan = (game: string) => ubah<'tarikBawaan'>(game, 'tarik', {});
