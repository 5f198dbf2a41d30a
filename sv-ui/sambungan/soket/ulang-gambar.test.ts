/*
 * Checks that only a picture that finished loading without a width is requested again, and only
 * when the connection returns.
 */
import { expect, it, vi } from 'vitest';
import { ambilKeadaan, ubahKeadaan } from '../../inti/toko';
import { ulangGambarGagal } from './ulang-gambar';

it('asks again for the pictures that failed, once the service is back', () => {
  const diminta: string[] = [];
  const gambar = (nama: string, complete: boolean, naturalWidth: number) => ({
    complete,
    naturalWidth,
    get src() {
      return nama;
    },
    set src(alamat) {
      diminta.push(alamat);
    },
  });
  vi.stubGlobal('document', { images: [gambar('ada', true, 9), gambar('gagal', true, 0), gambar('dimuat', false, 0)] });
  ulangGambarGagal();
  for (const ws of ['on', 'off', 'off'] as const) ubahKeadaan({ net: { ...ambilKeadaan().net, ws } });
  // Forgets requests made by the earlier changes, so that just the return to 'on' is measured.
  diminta.length = 0;
  ubahKeadaan({ net: { ...ambilKeadaan().net, ws: 'on' } });
  // A change that leaves ws alone must not ask a second time.
  ubahKeadaan({ net: { ...ambilKeadaan().net, ping: 5 } });
  expect(diminta).toEqual(['gagal']);
  vi.unstubAllGlobals();
});
