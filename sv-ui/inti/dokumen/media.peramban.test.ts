/*
 * Uploads real WAV data in a browser page, as measuring a sound needs an audio element that can
 * read it. The service is replaced by two routes, one that renews the token and one that records
 * each upload. The page's modules run the upload and the refusals, and what they return is
 * compared outside the page.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';
import { buatWav } from '../../../uji/wav';

it('measures a sound, sends it, and puts it first in the library', async () => {
  const hal = await bukaHalaman();
  const unggahan: { kueri: Record<string, string>; token?: string; bita?: number }[] = [];
  await hal.route('**/v1/auth/refresh', (jalur) => jalur.fulfill({ json: { access: 'baru', refresh: 'r2' } }));
  await hal.route('**/v1/media?*', async (jalur) => {
    const minta = jalur.request();
    const { authorization } = await minta.allHeaders();
    const kueri = Object.fromEntries(new URL(minta.url()).searchParams);
    // Recorded before the token is checked, so the refused attempt shows up too.
    unggahan.push({ kueri, token: authorization, bita: minta.postDataBuffer()?.length });
    // The page starts with the token `lama`, so its first upload gets 401 and must be repeated
    // with the renewed one.
    if (authorization !== 'Bearer baru') return jalur.fulfill({ status: 401, json: { error: 'perlu_masuk' } });
    return jalur.fulfill({ json: { media: { id: 'm2', file: 'b.wav', dur: 2, jenis: 'suara' } } });
  });

  const hasil = await hal.evaluate(
    async ([pendek, panjang]) => {
      // The addresses by which the modules import each other: by others the store would be a second store.
      const impor = (jalur: string) => import(jalur);
      const { cariMedia, unggahSuara, urlMedia } = await impor('/inti/dokumen/media.ts');
      const { ambilKeadaan, ubahKeadaan } = await impor('/inti/toko/index.ts');
      (await impor('/inti/api/token.ts')).simpanToken({ access: 'lama', refresh: 'r1' });
      ubahKeadaan({
        media: [
          { id: 'm1', file: 'a.wav' },
          { id: 'm2', file: 'lama.wav' },
        ],
      });
      const berkas = (isi: number[] | string, nama: string, type = '') =>
        new File([typeof isi === 'string' ? isi : new Uint8Array(isi)], nama, { type });
      // Gives the message of a refusal; an upload that wrongly succeeds would yield an item and
      // fail the comparison.
      const gagal = (file?: File) => unggahSuara(file).catch((galat: Error) => galat.message);

      // No type is given, so the type must come from the ending, whatever its case.
      const item = await unggahSuara(berkas(pendek, 'Tawa Seru.WAV'));
      return {
        item: item.id,
        media: ambilKeadaan().media.map(({ file }: { file: string }) => file),
        url: new URL(urlMedia(cariMedia('m2'))).pathname,
        gagal: [
          await gagal(),
          await gagal(berkas('x', 'catatan.txt')),
          await gagal(berkas('x'.repeat(3 * 1024 * 1024 + 1), 'lagu.mp3')),
          await gagal(berkas('x', 'rusak', 'audio/mp3')),
          await gagal(berkas(panjang, 'panjang.wav')),
        ],
      };
    },
    [[...buatWav(2)], [...buatWav(16)]],
  );

  // The answer reuses the id `m2`, so `b.wav` replaces `lama.wav` and moves to the front. Among
  // the refusals, `rusak` passes by its type and fails only when measured, and 16 seconds exceed
  // the limit of 15.5.
  expect(hasil).toEqual({
    item: 'm2',
    media: ['b.wav', 'a.wav'],
    url: '/media/b.wav',
    gagal: [
      'Pilih berkasnya dulu.',
      'Jenis berkas belum didukung. Pakai MP3, WAV, OGG, atau M4A.',
      'Berkas terlalu besar (paling besar 3 MB).',
      'Berkas suara tidak bisa diputar. Coba simpan ulang sebagai MP3.',
      'Suara terlalu panjang (16 detik). Paling lama 15 detik.',
    ],
  });
  const kueri = { nama: 'Tawa Seru.WAV', mime: 'audio/wav', dur: '2', w: '0', h: '0' };
  const bita = buatWav(2).length;
  // Just two requests: the five refused files never reached the service.
  expect(unggahan).toEqual([
    { kueri, token: 'Bearer lama', bita },
    { kueri, token: 'Bearer baru', bita },
  ]);
});
