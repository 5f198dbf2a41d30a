/*
 * Checks that a live restored from a snapshot plus the rest of its log equals one read from the
 * log alone. Real events fill a log, a copy of it gets a snapshot and then grows, and one of the
 * two files may be cut short before both readings are compared.
 */
import { copyFileSync, renameSync, statSync, truncateSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { buatKlien } from '../../uji/klien';
import { layananSementara } from '../../uji/layanan-sementara';
import { buatRamai } from '../simulator/ramai';
import type { CatatanSesi } from '.';
import { siapkanPotret } from './potret';
import { bukaLive } from './sesi';

/** All that a live knows and tells, also what is added to it later. */
function baca(sesi: CatatanSesi, berkas: string) {
  const { keadaan, pelacak, catatan, dipotret } = bukaLive(sesi, berkas);
  catatan.tutup();
  // Left out because calling the first two would change the state. The other functions are
  // compared by their answers, since two lives never share a function.
  const { terapkan, pangkas, gratis, sebutan, ...isi } = keadaan;
  const jawaban = Object.entries(isi).map(([nama, satu]) => [
    nama,
    typeof satu === 'function' ? Reflect.apply(satu, keadaan, [0, 0]) : satu,
  ]);
  return { dipotret, tahu: { ...Object.fromEntries(jawaban), pelacak: pelacak.isi } };
}

test.each<[string, boolean, (berkas: string) => void]>([
  ['a snapshot', true, () => {}],
  ['half a snapshot', false, (berkas) => truncateSync(`${berkas}.potret`, 20_000)],
  ['a snapshot that knows more than the log', false, (berkas) => truncateSync(berkas, 100_000)],
])('a live that finds %s knows what its log tells, each gift once', async (_, dipakai, rusak) => {
  const { asal, data, layanan } = await layananSementara();
  const klien = await buatKlien(asal);
  const { sesi: id } = await klien.mulaiLive();
  const sesi = layanan.live.sesi(id) as CatatanSesi;
  const asli = join(data, 'live', `${id}.jsonl`);
  const salinan = join(data, 'salinan.jsonl');
  const ramai = buatRamai();
  const kirim = () => layanan.live.masuk(sesi.akun, Array.from({ length: 1000 }, ramai));

  kirim();
  copyFileSync(asli, salinan);
  siapkanPotret(salinan, statSync(salinan).size);
  renameSync(`${salinan}.potret.${process.pid}`, `${salinan}.potret`);
  kirim();
  // The copy now runs past the snapshot, so its later steps must be applied on top.
  copyFileSync(asli, salinan);
  rusak(salinan);
  const lanjutan = baca(sesi, salinan);
  expect(lanjutan.dipotret > 0).toBe(dipakai);
  // Under this name no snapshot lies beside the log, so it is read from its first byte.
  copyFileSync(salinan, join(data, 'utuh.jsonl'));
  expect(lanjutan.tahu).toEqual(baca(sesi, join(data, 'utuh.jsonl')).tahu);
});
