/*
 * Plays the scenes of setelan.contoh in a real browser, at the size of a touch phone. Each test
 * opens a page of its own through `buka`, acts on it by role and label as a user would, and
 * compares what the widgets show with what they reported. Reports are read through a handle on the
 * scene module, so they come from the very instance that drew the scene.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../uji/peramban';

type Contoh = typeof import('./setelan.contoh');

async function buka(adegan: string) {
  const hal = await bukaHalaman('/kosong', {
    reducedMotion: 'reduce',
    viewport: { width: 360, height: 800 },
    hasTouch: true,
  });
  const contoh = await hal.evaluateHandle((): Promise<Contoh> => {
    // The path goes through a variable because a literal would make TypeScript resolve it from
    // this file, while it is an address for the browser.
    const jalur = '/setelan/setelan.contoh.tsx';
    return import(jalur);
  });
  await contoh.evaluate((isi, nama) => isi.mainkan(nama), adegan);
  return {
    hal,
    tombol: (name: string) => hal.getByRole('button', { name, exact: true }),
    // splice(0) empties the list as it reads, so each call gives only the reports since the last
    // one.
    catatan: () => contoh.evaluate((isi) => isi.catatan.splice(0)),
    toast: () => contoh.evaluate((isi) => isi.toast()),
  };
}

it('chooses, steps and explains on a phone', async () => {
  const { hal, tombol, catatan } = await buka('kartu');
  await hal.getByRole('radio', { name: 'Biasa', checked: true }).press('ArrowRight');
  // One step right of 1000 is 2000, whose card draws one picture for each of its four actions.
  expect([await catatan(), await hal.locator('[role=radio][aria-checked=true] img').count()]).toEqual([[[2000]], 4]);

  const nilai = [];
  for (const nama of ['Tambah Laju', 'Tambah Laju']) {
    await tombol(nama).click();
    nilai.push(await hal.getByRole('spinbutton').inputValue());
  }
  // From 1.4 a step of 0.2 gives 1.6; the next would give 1.8 and stops at the maximum of 1.7,
  // which also disables the button.
  expect([nilai, await tombol('Tambah Laju').isDisabled()]).toEqual([['1,6', '1,7'], true]);

  await hal.locator('.sk-info').click();
  const { x, width } = (await hal.getByText('Seberapa kuat pintu').boundingBox())!;
  expect([x >= 0, x + width <= 360]).toEqual([true, true]);
  // There is no tooltip to show it.
  expect((await hal.getByText('Label kecil di bawah').boundingBox())!.width).toBeGreaterThan(100);

  // Of the two items not ready only the window is `wajib`; the gift price is `saran` and stays out
  // of the count.
  expect(await hal.locator('.siap-live').getByRole('status').textContent()).toBe('1 hal wajib belum siap');
  await hal.locator('.siap-live').getByRole('button').click();
  expect([await catatan(), await hal.locator('.sk-balon').count(), hal.galat]).toEqual([
    [['jendela', 'pcJendela']],
    0,
    [],
  ]);
});

it('moves a gift out of its old cell, and refuses a price out of order', async () => {
  const { hal, tombol, toast } = await buka('papan');
  const sel = (name: string) => hal.getByRole('group', { name, exact: true });
  await tombol('Ganti gift Tim Kebun tingkat 3').click();
  await hal
    .getByRole('dialog')
    .getByRole('button', { name: /^Rose\b/ })
    .first()
    .click();
  await tombol('Pilih gift Tim Lapar tingkat 1').waitFor();
  expect(await toast()).toEqual(['Satu gift hanya di satu kotak: Rose dipindah dari tingkat 1.']);
  expect(await sel('Tim Kebun tingkat 3').textContent()).toContain('Gift ini 1 koin; jalan sebagai tingkat ini');

  const harga = hal.locator('#ptKoin_game_4');
  for (const [ketik, tampil, pesan] of [
    ['10', '20', 1],
    ['25', '25', 0],
  ] as const) {
    await harga.fill(ketik);
    await harga.blur();
    // A price of 10 is refused: the field returns to 20 and an alert shows. 25 is kept, and the
    // alert is gone.
    expect([await harga.inputValue(), await sel('Tingkat 4').getByRole('alert').count()]).toEqual([tampil, pesan]);
  }
  expect(
    await hal.evaluate(() => [document.documentElement.scrollWidth, document.querySelectorAll('#pt-gaya').length]),
  ).toEqual([360, 1]);

  // On a tablet's desktop page, beside the menu: a long word needs this much.
  await hal.setViewportSize({ width: 800, height: 800 });
  await hal.evaluate(() => {
    document.body.style.width = '480px';
  });
  await expect.poll(async () => (await hal.locator('.pt-teks').first().boundingBox())?.width).toBeGreaterThan(110);
});

it.each(['lompatHp', 'lompatPc'])('jumps to a section that comes late, below the jump bar: %s', async (adegan) => {
  const { hal } = await buka(adegan);
  // Polls because the section is not there at first and the jump can only follow it.
  await expect.poll(async () => Math.round((await hal.locator('#tujuan').boundingBox())!.y)).toBe(64);
});

it('drops a row within its group only', async () => {
  const { hal, catatan } = await buka('seret');
  const seret = (dari: string, ke: string, y: number) =>
    hal.getByText(dari).dragTo(hal.getByText(ke), { targetPosition: { x: 20, y } });
  // b1 is in another group, so this drop must leave no report below.
  await seret('a1', 'b1', 50);
  await seret('a1', 'a2', 50);
  await seret('a2', 'a1', 10);
  // The rows are 60 px high: a drop at 50 is in the lower half and reports true, one at 10 reports
  // false.
  expect(await catatan()).toEqual([
    ['a1', 'a2', true],
    ['a2', 'a1', false],
  ]);
});
