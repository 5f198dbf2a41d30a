/*
 * Plays the kit's scenes in a browser page and checks what the widgets report, what they show and
 * where the focus goes. Each test starts with `buka`, which fills the store, mounts one scene and
 * returns handles on the page and on the scene module. Reading `catatan` also empties it, so every
 * expectation covers one stretch of the test and the reads can't be reordered freely.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../uji/peramban';

/**
 * Only the type is used on this side; the module itself runs in the page.
 */
type Contoh = typeof import('./kit.contoh');

async function buka(adegan: string, keadaan: object = {}) {
  const hal = await bukaHalaman('/kosong', { reducedMotion: 'reduce' });
  const contoh = await hal.evaluateHandle((): Promise<Contoh> => {
    // With the path in a variable TypeScript does not try to resolve the import; the browser does
    // it when this function runs in the page.
    const jalur = '/kit/kit.contoh.tsx';
    return import(jalur);
  });
  await contoh.evaluate(
    (isi, [nama, ubahan]) => {
      // The store is filled before the mount, so the first render already sees this state.
      isi.ubahKeadaan(ubahan);
      isi.mainkan(nama);
    },
    [adegan, keadaan] as const,
  );
  /** What the widgets have reported since the last call. */
  const catatan = () => contoh.evaluate((isi) => isi.catatan.splice(0));
  return { hal, contoh, catatan };
}

it('commits a number once, when the edit is finished', async () => {
  const { hal, catatan } = await buka('isian');
  const bulat = hal.getByLabel('bulat');
  // The rows build on one another: 500 is held to the maximum of 100, so typing 100 next changes
  // nothing and reports nothing, and an emptied field falls back to that same 100.
  for (const [teks, hasil, tampil] of [
    ['2,4', [2], '2'],
    ['-2,5', [-2], '-2'],
    ['500', [100], '100'],
    ['100', [], '100'],
    ['', [], '100'],
  ] as const) {
    await bulat.fill(teks);
    expect(await catatan()).toEqual([]);
    // Enter commits; the blur that follows must not report the same edit again.
    await bulat.press('Enter');
    await bulat.blur();
    expect([await catatan(), await bulat.inputValue()]).toEqual([hasil, tampil]);
  }
  const pecahan = hal.getByLabel('pecahan');
  // A comma is the decimal mark and a dot groups thousands: 1,5 steps up to 2.5 and back to 1.5,
  // 1.000 steps up to 1001, and 1.250,5 is committed by the blur as 1250.5.
  await pecahan.fill('');
  await pecahan.pressSequentially('1,5');
  await pecahan.press('ArrowUp');
  await pecahan.press('ArrowDown');
  await pecahan.fill('1.000');
  await pecahan.press('ArrowUp');
  await pecahan.fill('1.250,5');
  await pecahan.blur();
  expect([await catatan(), await pecahan.inputValue()]).toEqual([[2.5, 1.5, 1001, 1250.5], '1250,5']);
});

it('groups the digits of a number with a unit and keeps the caret among them', async () => {
  const { hal, catatan } = await buka('isian');
  const harga = hal.getByLabel('harga (koin)');
  await harga.focus();
  await harga.press('End');
  // The caret now stands before the 4 of 1.234, so 5 and 6 make 123564. The 7 must land before
  // that 4 as well, although the dots have moved, which gives 1235674.
  await harga.press('ArrowLeft');
  await hal.keyboard.type('56');
  expect(await harga.inputValue()).toBe('123.564');
  await hal.keyboard.type('7');
  expect(await harga.inputValue()).toBe('1.235.674');
  await harga.press('Enter');
  await harga.fill('');
  await harga.blur();
  expect([await catatan(), await harga.inputValue()]).toEqual([[1235674], '1.235.674']);
  // A dot before three digits groups them, so 1.000 is 1000, while 2.6 is read as a fraction and
  // becomes 3.
  for (const ketikan of ['2,4', '2.6', '1.000']) {
    await harga.selectText();
    await hal.keyboard.type(ketikan);
    await harga.blur();
  }
  expect(await catatan()).toEqual([2, 3, 1000]);
});

it('trims and cuts a text; Enter belongs to the text in a longer one', async () => {
  const { hal, catatan } = await buka('isian');
  await hal.getByLabel('nama').pressSequentially(' baru ');
  // Replaces the text typed just before, which was not committed and so is never reported.
  await hal.getByLabel('nama').fill('  abc  ');
  await hal.getByLabel('nama').press('Enter');
  const cerita = hal.getByLabel('cerita');
  await cerita.pressSequentially('a\nb');
  expect(await catatan()).toEqual(['abc']);
  await cerita.blur();
  expect(await catatan()).toEqual(['a\nb']);
});

it('acts on the second click only, not on a double click, and forgets the first one', async () => {
  const { hal, catatan } = await buka('yakin');
  const tombol = hal.getByRole('button');
  await tombol.dblclick();
  expect(await catatan()).toEqual([true]);
  // A separate click confirms, and the end of the armed state is reported before the action.
  await tombol.click();
  expect(await catatan()).toEqual([false, 'hapus']);
  await tombol.click();
  expect(await tombol.textContent()).toBe('Klik lagi untuk yakin');
  // The button disarms without acting in two ways: here by its timeout of 3000 ms, below by losing
  // the focus. Each adds a true and a false to the list, and no 'hapus'.
  await hal.getByText('Hapus').waitFor();
  await tombol.click();
  await tombol.blur();
  expect(await catatan()).toEqual([true, false, true, false]);
});

it('keeps the keyboard in the newest dialog and gives the focus back', async () => {
  const { hal, contoh } = await buka('dialog');
  const fokus = () => hal.evaluate(() => document.activeElement?.ariaLabel || document.activeElement?.textContent);
  const tekan = async (...tombol: string[]) => {
    for (const satu of tombol) await hal.keyboard.press(satu);
    return fokus();
  };
  await hal.getByText('buka').focus();
  await hal.keyboard.press('Enter');
  await hal.getByRole('dialog').waitFor();
  expect(await fokus()).toBe('satu');
  // The order is Tutup, satu, dua: two steps back from satu pass Tutup and wrap round to dua, and
  // one step on wraps to Tutup.
  expect(await tekan('Shift+Tab', 'Shift+Tab')).toBe('dua');
  expect(await tekan('Tab')).toBe('Tutup');

  await hal.getByText('dua').click();
  await hal.getByRole('dialog', { name: 'Dalam' }).waitFor();
  expect(await tekan('Tab', 'Tab')).toBe('Tutup');
  // Escape closes the newest dialog alone, and the focus returns to the button that opened it.
  await tekan('Escape');
  await hal.getByRole('dialog', { name: 'Dalam' }).waitFor({ state: 'detached' });
  expect(await fokus()).toBe('dua');

  await hal.getByText('dua').click();
  await hal.getByRole('dialog', { name: 'Dalam' }).waitFor();
  // The answer true means that something was closed, here the inner dialog; with none open it is
  // false, as checked further down.
  expect(await contoh.evaluate((isi) => isi.jalankanKembali())).toBe(true);
  await hal.getByRole('dialog', { name: 'Dalam' }).waitFor({ state: 'detached' });
  // A press that begins on the heading and ends outside, as when text is selected, must leave the
  // dialog open.
  await hal.getByRole('heading', { name: 'Luar' }).hover();
  await hal.mouse.down();
  await hal.mouse.move(5, 5);
  await hal.mouse.up();
  await hal.getByRole('dialog').waitFor();
  // Such a click counts once the dialog has been open for longer than a double click takes.
  const klikDiLuar = () => hal.mouse.click(5, 5).then(() => hal.getByRole('dialog').count());
  await expect.poll(klikDiLuar).toBe(0);
  expect(await fokus()).toBe('buka');
  expect(await contoh.evaluate((isi) => isi.jalankanKembali())).toBe(false);

  // The second click of the pair must not close the dialog that the first one has just opened.
  await hal.getByText('buka').dblclick();
  await hal.getByRole('dialog', { name: 'Luar' }).waitFor({ timeout: 3000 });
});

it('offers the way back to a live and explains the tabs that it locks', async () => {
  const { hal, contoh } = await buka('bilah');
  const tengah = () => hal.locator('.hp-tab-tengah').evaluate((tab) => [tab.textContent, tab.getAttribute('href')]);
  expect(await tengah()).toEqual(['Mulai Live', '#/hp/beranda/mulai']);

  // A live begun on the phone turns the middle tab into the way back to it; one begun on the PC is
  // only named, and the link stays on the home page.
  for (const [session, hasil] of [
    [{ id: 's1', asal: 'hp' }, ['Kembali ke live', '#/hp/live']],
    [{ id: 's2', asal: 'pc' }, ['Live di PC', '#/hp/beranda']],
  ] as const) {
    await contoh.evaluate((isi, sesi) => isi.ubahKeadaan({ session: sesi }), session);
    await expect.poll(tengah).toEqual(hasil);
  }
  const pesan = hal.getByRole('status');
  // `force` skips Playwright's wait for an enabled button: the locked tab has to take the click to
  // explain itself.
  await hal.getByRole('button', { name: 'Riwayat, dikunci selama live' }).click({ force: true });
  expect(await pesan.textContent()).toContain('dikunci selama live');
  await contoh.evaluate((isi) => isi.ubahKeadaan({ session: null }));
  await pesan.waitFor({ state: 'detached' });
});

it('moves a choice by the arrow keys', async () => {
  const { hal, catatan } = await buka('segmen');
  await hal.getByRole('radio', { checked: true }).focus();
  await hal.keyboard.press('ArrowRight');
  // The scene keeps its value at "7", so this step must start from the focused button; it wraps
  // from the last choice to the first.
  await hal.keyboard.press('ArrowRight');
  expect(await catatan()).toEqual(['30', '7']);
});

it('remembers an address for the sign-in only after the service took it', async () => {
  const { hal, contoh } = await buka('segmen');
  let status = 400;
  // Reads `status` at each request, so changing the variable below turns the refusal into a
  // success.
  await hal.route('**/v1/auth/email/start', (jalur) => jalur.fulfill({ status, json: { error: 'tunggu_sebentar' } }));
  const kirim = (email: string) =>
    contoh.evaluate(async (isi, alamat) => {
      await isi.kirimKodeMasuk(alamat).catch(() => {});
      return isi.penyimpananSesi.get('sv_hp_email');
    }, email);
  expect(await kirim('a@b.id')).toBe('');
  status = 200;
  expect(await kirim('a@b.id')).toBe('a@b.id');
});

it('adds a TikTok channel, says why it could not, and stands still during a live', async () => {
  const { hal, contoh, catatan } = await buka('channel', {
    auth: 'in',
    me: { channelBatas: { sisa: 0, bolehLagi: null } },
  });
  const channels = [{ id: '7', handle: 'warung', aktif: true }];
  let jawaban: object = { status: 400, json: { error: 'x', pesan: 'Username tidak ditemukan.' } };
  const dikirim: unknown[] = [];
  await hal.route('**/v1/auth/refresh', (jalur) => jalur.fulfill({ json: { access: 'a', refresh: 'r' } }));
  await hal.route('**/v1/me*', (jalur) => jalur.fulfill({ json: { tiktok: { handle: 'warung', id: '7' }, channels } }));
  await hal.route('**/v1/links/tiktok', (jalur) => {
    dikirim.push(jalur.request().postDataJSON());
    return jalur.fulfill(jawaban);
  });
  await hal.evaluate(async () => {
    const jalur = '/inti/api/token.ts';
    (await import(jalur)).simpanToken({ access: 'a', refresh: 'r' });
  });

  const isian = hal.getByLabel('Username TikTok');
  const galat = hal.getByRole('alert');
  const simpan = async (teks: string) => {
    await isian.fill(teks);
    await isian.press('Enter');
  };
  // Refused for its form before any request: `dikirim` ends up with the two tries for warung
  // alone.
  await simpan('a-b');
  expect(await galat.textContent()).toContain('hanya boleh huruf');
  await simpan(' @warung ');
  await hal.getByText('Username tidak ditemukan.').waitFor();
  // After a failure the field keeps the text as typed, so Enter alone can try again; the space and
  // the @ are removed only from what is sent.
  expect(await isian.inputValue()).toBe(' @warung ');

  jawaban = { json: { channel: channels[0] } };
  await isian.press('Enter');
  await hal.getByText('Channel dipakai: @warung').waitFor();
  expect([dikirim, await catatan()]).toEqual([
    [{ handle: 'warung' }, { handle: 'warung' }],
    [{ channel: channels[0] }],
  ]);
  expect(await contoh.evaluate((isi) => isi.ambilKeadaan().toasts.map(({ text }) => text))).toEqual([
    'Channel @warung tersimpan dan dipakai',
  ]);

  await contoh.evaluate((isi) => isi.ubahKeadaan({ session: { id: 's' } }));
  await hal.getByText('Sedang live: akhiri live dulu untuk mengubah channel.').waitFor();
  expect(await hal.locator('.kelola-channel button:enabled').count()).toBe(0);
});
