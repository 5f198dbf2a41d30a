/*
 * Sends one gift whose coins are the number of runs asked for, and times the page's tasks around
 * that sending. The `hp.nav` calls that come back are counted against the coins; the tasks give
 * the 99 % figure.
 */
import { chromium } from 'playwright-core';
import { AKSI_BERULANG, GIFT_BERULANG, kirimGiftAksi, nyalakanMesinAksi } from '../uji/mesin-aksi';
import { bukaSumber } from '../uji/sumber';
import { ukurTugas } from './bantu/tugas';
import { palingBanyak, palingSedikit, persentil } from './ukuran';

/** Whether the control app stays usable while one gift runs an action tens of thousands of times. */
export async function ukur() {
  const sumber = await bukaSumber();
  const peramban = await chromium.connect(sumber.peramban);
  const hal = await peramban.newPage();
  // Functions passed into the page may call `__name`, which a page lacks, so this one hands them
  // back unchanged. It must be added before `goto` to be there in the opened document.
  await hal.addInitScript('globalThis.__name = (fungsi) => fungsi');
  await hal.goto(`${sumber.alamat}/kosong`);
  await nyalakanMesinAksi(hal, [AKSI_BERULANG]);
  let jalan = 0;
  const tugas = await ukurTugas(hal, async () => {
    const { panggilan } = await kirimGiftAksi(hal, GIFT_BERULANG);
    jalan = panggilan.filter(({ apa }) => apa === 'hp.nav').length;
  });
  await sumber.tutup();
  const diminta = GIFT_BERULANG.koin;
  return [
    palingSedikit(`One gift for ${diminta.toLocaleString('en')} runs: runs carried out`, jalan, diminta, ''),
    palingBanyak('The same: 99 % of the page’s tasks are shorter than', persentil(tugas, 0.99), 50, 'ms'),
  ];
}
