/*
 * Drives the settings pages in a browser and reads the results back through the service's own
 * interface. One service runs for the whole file, while each test gets a new account, a client for
 * it and a page signed in to that account. The client reads what was stored and also plays the
 * second device that changes settings behind the page's back. Controls are found by their
 * accessible names, so a renamed label breaks a test even when the behaviour is the same.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { jalankanAplikasiHp } from '../../../uji/aplikasi-hp';
import { buatKlien } from '../../../uji/klien';
import { bukaHalaman, klikYakin } from '../../../uji/peramban';

// The games' pages on the desktop, against the real service: what a control does ends up in the stored document.

let layanan: Awaited<ReturnType<typeof jalankanAplikasiHp>>;
let klien: Awaited<ReturnType<typeof buatKlien>>;
let hal: Awaited<ReturnType<typeof bukaHalaman>>;
/**
 * Numbers the accounts. The service outlives each test, so a reused account would bring along the
 * settings of the test before it.
 */
let akun = 0;

beforeAll(async () => {
  layanan = await jalankanAplikasiHp();
});
beforeEach(async () => {
  klien = await buatKlien(layanan.asal, `setelan${++akun}@contoh.id`);
  await klien.panggil('POST', '/v1/links/tiktok', { handle: `uji.setelan${akun}` });
  hal = await bukaHalaman();
  // The init script runs before the page's own scripts, so it has to be registered before the
  // first visit. The token is passed as an argument because the function runs in the browser and
  // cannot see this file's variables.
  await hal.addInitScript((isi) => localStorage.setItem('sv_refresh', JSON.stringify(isi)), klien.masuk.refresh);
});
afterEach(() => hal.close());
afterAll(() => layanan.tutup());

const jalur = (id: string) => `/v1/games/${id}/settings`;
const baca = async (id: string) => (await klien.panggil('GET', jalur(id))).isi.settings;
/**
 * Saving follows a click at some later moment, so the document is read again until the matcher
 * holds. Only the fields named in the matcher are compared, but arrays must also agree in length.
 */
const tersimpan = (id: string) => expect.poll(() => baca(id));
/**
 * Routes differ only after the #, so a second visit within a test moves inside the loaded page and
 * keeps its memory; it is not a reload.
 */
const buka = (rute: string) => hal.goto(`${layanan.asal}/pc.html#/game/${rute}`);
/**
 * Without the exact match, "Tambah" would also find "Tambah gift ke jalur kawan" and similar
 * buttons.
 */
const tombol = (name: string) => hal.getByRole('button', { name, exact: true });

/**
 * Filling only types the text; Enter is what hands the value over to be saved.
 */
async function ketik(name: string, teks: string, peran: 'spinbutton' | 'textbox' = 'spinbutton') {
  const isian = hal.getByRole(peran, { name, exact: true });
  await isian.fill(teks);
  await isian.press('Enter');
}

const kembalikan = (nama: string) => klikYakin(tombol(nama));

test('a change is stored although the page closes at once', async () => {
  await buka('pacu/aturan');
  await ketik('Laju perahu', '10');
  // By default, closing skips the beforeunload handlers; with this option they run, as when a user
  // closes the tab. Nothing waits between Enter and the close, so the change may still be unsaved
  // here.
  await hal.close({ runBeforeUnload: true });
  await tersimpan('pacu').toMatchObject({ aturan: { laju: 10 } });
});

test('a change on another device stays when this page, open all the while, saves its own', async () => {
  await buka('pacu/aturan');
  const target = hal.getByRole('spinbutton', { name: 'Target WIN', exact: true });
  // The old value must be on screen first, otherwise the page might simply load the 33 and the
  // test would not show that an open page follows along.
  await expect.poll(() => target.inputValue()).toBe('10');
  await klien.panggil('PUT', jalur('pacu'), { settings: { aturan: { targetWin: 33 } } });
  await expect.poll(() => target.inputValue()).toBe('33');
  await ketik('Laju perahu', '10');
  // Saving the speed must not put back the target of 10 that the page had loaded first.
  await tersimpan('pacu').toMatchObject({ aturan: { laju: 10, targetWin: 33 } });
});

test('rules are stored in their own units, and the resets treat the sounds as each game does', async () => {
  for (const id of ['bendungan', 'pacu']) {
    // Both games start with a changed sound level. At the end the reset has put it back to 2 in
    // bendungan but left it at 1 in pacu.
    await klien.panggil('PUT', jalur(id), { settings: { aturan: { suara: { utama: 1 } } } });
  }
  await buka('bendungan/aturan');
  await tombol('Tambah Air naik sendiri').click();
  // A decimal comma is accepted and stored as the number 0.5; the sentence awaited below follows
  // from it, 10 coins giving 5 m.
  await ketik('Meter air tiap koin', '0,5');
  await ketik('Like per dorongan (like =)', '77', 'textbox');
  await hal.getByText('Lurus: 10 koin = 5 m air, 100 koin = 50 m air.').waitFor();
  await tersimpan('bendungan').toMatchObject({
    aturan: { naikAlami: 0.013, airKoin: 0.5, suara: { utama: 1 } },
    join: { likeTiap: 77 },
  });
  await kembalikan('Kembalikan ke bawaan');
  await tersimpan('bendungan').toMatchObject({
    aturan: { naikAlami: 0.012, airKoin: 0, suara: { utama: 2 } },
    join: { likeTiap: 1 },
  });

  await buka('pacu/aturan');
  // Counting does not wait, so the loaded page is awaited first; a count of 0 on an empty page
  // would prove nothing. Here it shows that the changed sound alone offers no reset.
  await hal.getByText('± 5 menit 8 detik').waitFor();
  expect(await tombol('Kembalikan ke bawaan').count()).toBe(0);
  await ketik('Laju perahu', '10');
  await tersimpan('pacu').toMatchObject({ aturan: { laju: 10 } });
  await kembalikan('Kembalikan ke bawaan');
  await tersimpan('pacu').toMatchObject({ aturan: { laju: 6.5, suara: { utama: 1 } } });
});

test("a board game's join words and free actions are set beside its board", async () => {
  await buka('zombi/aksigame/gratis');
  // The word clashes with the other team's, so it is held back and "kebun" stays in use. Once that
  // team changes to "makan", "lapar" becomes free and is stored in lower case without being typed
  // again.
  await ketik('Kata gabung Tim Kebun', 'LAPAR', 'textbox');
  await hal.getByText('Sama dengan kata tim lain, belum dipakai. Live tetap memakai "kebun".').waitFor();
  await ketik('Kata gabung Tim Lapar', 'makan', 'textbox');
  await hal.getByRole('switch', { name: 'Share menyala' }).click();
  await hal.getByText('Mati · nyalakan agar share memberi aksi').waitFor();
  await tersimpan('zombi').toMatchObject({ join: { kataMaju: 'makan', kataMundur: 'lapar', share: { on: false } } });
  // With its ten gifts gone, the team can still be joined by comment, which the page says;
  // switching comments off next closes that way too and changes the note.
  for (let i = 1; i <= 10; i++) await tombol(`Hapus gift Tim Lapar tingkat ${i}`).click();
  await hal.getByText('Penonton tetap bisa gabung lewat komentar').waitFor();
  await hal.getByRole('switch', { name: 'Komentar gabung menyala' }).click();
  await hal.getByText('Gabung lewat komentar juga mati.').waitFor();
  await buka('zombi/aturan');
  await hal.locator('.kt-kartu').getByText('Share sedang mati: nyalakan di Aksi game.').waitFor();
});

test('settings that could not be loaded are asked for again when the page next opens', async () => {
  const setelan = `**${jalur('zombi')}`;
  await hal.route(setelan, (rute) => rute.abort());
  await buka('zombi/aksigame');
  await hal.getByText(/^Setelan gagal dimuat/).waitFor();
  await hal.unroute(setelan);
  // Another game's page is opened in between so that the zombi page opens anew, without a reload
  // that would have cleared the failure anyway.
  await buka('bendungan/aksigame');
  await hal.getByRole('region', { name: 'Tangga gift' }).waitFor();
  await buka('zombi/aksigame');
  await tombol('Coba Tim Lapar tingkat 1').waitFor();
});

test("tanjakan's speeds are cleaned together, and its WIN tier takes a gift and advises", async () => {
  await buka('tanjakan/jendela');
  await ketik('Jarak like', '0,2');
  await ketik('Kecepatan maksimum', '90');
  // The typed 0.2 is raised to 0.5, and the other two speeds come down to the new maximum of 90.
  await tersimpan('tanjakan').toMatchObject({ aturan: { meterLike: 0.5, kmjMaks: 90, kmjNyaman: 90, kmjLurus: 90 } });

  await buka('tanjakan/aksigame');
  await ketik('Koin tingkat WIN (koin)', '999', 'textbox');
  // This is advice only: 999 equals tier 10, and it is stored all the same.
  await hal.getByText('Koin tingkat WIN sebaiknya di atas tingkat 10 (999 koin).').waitFor();
  await tombol('Pilih gift WIN +1').click();
  await hal.locator('.ubin-gift', { hasText: 'Rose' }).first().click();
  await hal.getByText('Rose juga ada di papan').waitFor();
  await tersimpan('tanjakan').toMatchObject({ aturan: { winGift: { koin: 999, maju: { gift: 'Rose' } } } });
  await tombol('Coba WIN +1').click();
  await hal.getByText('Buka jendela game dulu.').waitFor();
  // One gift cannot serve both directions, so choosing Rose for −1 empties the +1 side.
  await tombol('Pilih gift WIN −1').click();
  await hal.locator('.ubin-gift', { hasText: 'Rose' }).first().click();
  await tersimpan('tanjakan').toMatchObject({ aturan: { winGift: { maju: null, mundur: { gift: 'Rose' } } } });
  // The WIN gifts are not part of the board, so changing them offers no board reset.
  expect(await tombol('Kembalikan papan ke bawaan').count()).toBe(0);

  await ketik('Kata tantangan', 'gas', 'textbox');
  await tersimpan('tanjakan').toMatchObject({ aturan: { go: { kata: 'gas' } } });
  // Capitals and the exclamation mark do not hide the clash with a team word. In the opposite
  // order, below, the team wins: it takes "gas" and the challenge falls back to "go".
  await ketik('Kata tantangan', 'Mundur!', 'textbox');
  await hal.getByText('Itu kata gabung tim, belum dipakai. Tantangan tetap memakai "gas".').waitFor();
  await ketik('Kata gabung Tim maju', 'gas', 'textbox');
  await hal.getByText('"gas" sekarang kata tim. Kata tantangan GO jadi "go".').waitFor();

  await klien.panggil('PUT', jalur('tanjakan'), { settings: { aturan: { tampilan: '2.5d' } } });
  await hal.getByText('Buka dulu jendelanya di PC.').waitFor();
});

test('a gift row moves between the teams, takes a donation code and drags within its column', async () => {
  await buka('pacu/aksigame');
  const kolom = (name: string) => hal.getByRole('region', { name, exact: true }).locator('.br-baris');
  const urutan = (name: string) => kolom(name).locator('.br-sisi:not(.aksi) b').allTextContents();
  async function tambahRose(tim: string) {
    await tombol(`Tambah gift ke ${tim}`).click();
    await hal.locator('.ubin-gift', { hasText: 'Rose' }).first().click();
  }
  // Rose already stands in this column, so nothing is added; adding it to the other column moves
  // it there instead of making a second row.
  await tambahRose('jalur kawan');
  await hal.getByText('Rose sudah ada di Jalur Kawan.').waitFor();
  await tambahRose('jalur lawan');
  await hal.getByText('Rose dipindah dari Jalur Kawan.').waitFor();
  // The drop point near the top edge of the first row puts the dragged row before it.
  await kolom('Jalur Lawan')
    .last()
    .dragTo(kolom('Jalur Lawan').first(), { sourcePosition: { x: 10, y: 30 }, targetPosition: { x: 10, y: 5 } });
  expect(await urutan('Jalur Lawan')).toEqual(['Rose', 'TikTok']);

  await tombol('Edit aksi').first().click();
  // The code is stored as "gas10", without the capital, the space and the signs.
  await ketik('Kode donasi', '#Gas 10!', 'textbox');
  await tombol('Tambah').click();
  await hal.getByText('Harga per 2× aksi').waitFor();
  await hal.getByRole('radio', { name: /Jalur Kawan/ }).click();
  await tombol('Selesai').click();
  // Each column holds one row by now. Dragging across the columns must change nothing; a row
  // changes teams through its editor, as just done.
  await kolom('Jalur Lawan').dragTo(kolom('Jalur Kawan'), {
    sourcePosition: { x: 10, y: 30 },
    targetPosition: { x: 10, y: 5 },
  });
  expect(await urutan('Jalur Kawan')).toEqual(['Rose']);
  await tersimpan('pacu').toMatchObject({
    events: [
      { aksi: { kind: 'sorak', n: 2 }, donasi: { on: true, kode: 'gas10', harga: 1000 } },
      { pemicu: { gift: 'TikTok' } },
    ],
  });
  expect(hal.galat).toEqual([]);
});

test('the summaries of the ladder and of donations open their settings; the ladder keeps rising', async () => {
  await buka('pacu/aksigame');
  await tombol('Atur di Tangga gift ›').click();
  await ketik('Koin tingkat 5 (koin)', '250', 'textbox');
  // Tier 3 costs 10, so the 40 typed for tier 2 is cut to 9 to keep the ladder rising.
  await ketik('Koin tingkat 2 (koin)', '40', 'textbox');
  await tombol('Tutup').click();
  await tombol('Atur di Donasi ›').click();
  await ketik('Rupiah donasi per 1 koin (Rp)', '500', 'textbox');
  await tersimpan('pacu').toMatchObject({ join: { tangga: [1, 9, 10, 30, 250], rpKoin: 500 } });
});

/** Presses a test button and gives the body of its request. */
async function kirimUji(sasaran: ReturnType<typeof tombol>) {
  // The wait begins before the click, as a request sent earlier would be missed.
  const permintaan = hal.waitForRequest(/\/uji$/);
  await sasaran.click();
  return (await permintaan).postDataJSON();
}

test("tangga's rows and free actions are stored and tested as they read; the reset spares the rules", async () => {
  // A changed rule, there to show at the end that resetting the actions leaves it at 5.
  await klien.panggil('PUT', jalur('tangga'), { settings: { aturan: { hitung: 5 } } });
  // With this picture failing to load, the button shows an emoji in its place.
  await hal.route('**/tangga-aksi/naik2.webp', (rute) => rute.abort());
  await buka('tangga/aksigame');
  const coba = tombol('Coba di jendela game');
  expect(await kirimUji(coba.first())).toEqual({ kind: 'naik1', n: 1, name: 'Coba', koin: 1 });
  await hal.getByText('Buka jendela game Undakan Langit dulu untuk mencoba.').waitFor();
  await expect.poll(() => tombol('Pilih aksi untuk I love you').textContent()).toBe('👴');

  await tombol('Pilih aksi untuk Rose').click();
  await tombol('Ganti gift').click();
  await hal.locator('.ubin-gift', { hasText: 'Confetti' }).first().click();
  await hal.getByText('Confetti dipindah dari Tim TURUN.').waitFor();
  await hal.getByRole('radio', { name: /Roket Langit/ }).click();
  await hal.getByRole('radio', { name: /Tim TURUN/ }).click();
  await tombol('Tambah').click();
  expect(await kirimUji(coba.last())).toEqual({ kind: 'turun4', n: 2, name: 'Coba' });
  await tombol('Selesai').click();

  await hal.getByRole('button', { name: /^Follow penonton Tim TURUN/ }).click();
  await hal.getByRole('radio', { name: /Tidak ada/ }).click();
  await tombol('Selesai').click();
  expect(await tombol('Coba Follow TURUN').isDisabled()).toBe(true);
  expect(await kirimUji(tombol('Coba Follow NAIK'))).toEqual({ kind: 'naik1', n: 1, name: 'Coba', gratis: 'follow' });
  await tombol('Donasi: tampil di panel gift').click();
  // An empty object matches any row, so this checks the length: seven rows, because the gift taken
  // over from the other team no longer has its own. After the reset there are eight again.
  await tersimpan('tangga').toMatchObject({
    events: [{ pemicu: { gift: 'Confetti' }, aksi: { kind: 'turun4', n: 2 } }, ...Array(6).fill({})],
    join: { aksiGratis: { follow: { maju: 'naik1', mundur: '' } }, tampil: { donasiLayar: true } },
  });
  // Another game was chosen for the next live.
  await tombol('Kirim donasi uji').click();
  await hal.getByText(/^Di Undakan Langit: kata tim/).waitFor();
  await tombol('Tutup').last().click();
  // Without team words in messages the panel has no such row to show.
  await hal.getByRole('switch', { name: 'Kata tim di pesan donasi' }).click();
  // Waits for the row to leave the page; merely finding it absent could come too early or too
  // late.
  await tombol('Donasi: tampil di panel gift').waitFor({ state: 'detached' });

  await kembalikan('Kembalikan ke bawaan');
  await tersimpan('tangga').toMatchObject({
    events: [{ pemicu: { gift: 'Rose' } }, ...Array(7).fill({})],
    join: { aksiGratis: { follow: { mundur: 'turun1' } } },
    aturan: { hitung: 5 },
  });
  await hal.getByText('SUDAH DIUBAH').waitFor();
});

test('melayang is no changed rule, follows the rate while it is typed and tests its own actions', async () => {
  // Reused in the last check: the reset has to keep both the version and the sound level.
  const aturan = { versi: 'melayang', suara: { utama: 1 } };
  await klien.panggil('PUT', jalur('tangga'), { settings: { aturan } });
  await buka('tangga/jendela');
  const turun = hal.getByRole('region', { name: /Coba gift .*TURUN/ });
  expect(await kirimUji(turun.getByRole('button', { name: '199 koin' }))).toEqual({
    kind: 'turun4',
    n: 1,
    name: 'Coba',
    koin: 199,
    km: 'anginPuyuh',
  });

  const laju = hal.getByRole('spinbutton', { name: 'Laju maksimum' });
  // Not confirmed yet, but the preview already follows: at 50 the 199 coins take 1:20, twice the
  // 0:40 shown for 100. No reset is offered until Enter stores the rate.
  await laju.fill('50');
  await hal.getByText('199 koin · 1:20').waitFor();
  expect(await tombol('Kembalikan ke bawaan').count()).toBe(0);
  await laju.press('Enter');
  await tersimpan('tangga').toMatchObject({ aturan: { lajuMaks: 50 } });
  await kembalikan('Kembalikan ke bawaan');
  await tersimpan('tangga').toMatchObject({ aturan: { ...aturan, lajuMaks: 100 } });
  await hal.getByText('199 koin · 0:40').waitFor();
});
