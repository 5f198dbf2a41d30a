/*
 * Drives the settings pages of the races in a browser and compares both what is shown and what the
 * service has stored. One service runs for the whole file, while each test gets its own account,
 * client and page, so that no settings leak from one test to the next. The helpers read `klien`
 * and `hal` when they are called, which is why they work only once `beforeEach` has run. A test
 * usually stores rules, opens a page with `buka`, acts on it and then polls the service.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { jalankanAplikasiHp } from '../../../uji/aplikasi-hp';
import { buatKlien } from '../../../uji/klien';
import { bukaHalaman, klikYakin } from '../../../uji/peramban';

// The races' pages on the desktop, in both modes, against the real service.

let layanan: Awaited<ReturnType<typeof jalankanAplikasiHp>>;
let klien: Awaited<ReturnType<typeof buatKlien>>;
let hal: Awaited<ReturnType<typeof bukaHalaman>>;
/**
 * Never reset, so each test gets an address and a handle that no earlier one has used.
 */
let akun = 0;

beforeAll(async () => {
  layanan = await jalankanAplikasiHp();
});
// The order matters: the account has to exist before its refresh token can be planted. The init
// script runs ahead of the page's own scripts, so the app finds the session on its first load,
// provided that the script is added before `buka` navigates.
beforeEach(async () => {
  klien = await buatKlien(layanan.asal, `lomba${++akun}@contoh.id`);
  await klien.panggil('POST', '/v1/links/tiktok', { handle: `uji.lomba${akun}` });
  hal = await bukaHalaman();
  await hal.addInitScript((isi) => localStorage.setItem('sv_refresh', JSON.stringify(isi)), klien.masuk.refresh);
});
afterEach(() => hal.close());
afterAll(() => layanan.tutup());

const jalur = (id: string) => `/v1/games/${id}/settings`;
/**
 * Returns a polling assertion and not the rules, so it has to be awaited together with a matcher.
 * Polling is needed because the page saves some time after the input.
 */
const aturanTersimpan = (id: string) =>
  expect.poll(async () => (await klien.panggil('GET', jalur(id))).isi.settings.aturan);
/**
 * `exact` applies to string names only. A pattern may match a part of the name, which is how the
 * tests find the long info texts.
 */
const tombol = (name: string | RegExp) => hal.getByRole('button', { name, exact: true });

/**
 * The rules are stored before the page opens, so that it loads with them already in place.
 */
async function buka(id: string, halaman: string, aturan?: object) {
  if (aturan) await klien.panggil('PUT', jalur(id), { settings: { aturan } });
  await hal.goto(`${layanan.asal}/pc.html#/game/${id}/${halaman}`);
}

/**
 * Enter commits the value without the field having to lose focus.
 */
async function ketik(id: string, teks: string) {
  await hal.locator(`#${id}`).fill(teks);
  await hal.keyboard.press('Enter');
}

const yakin = (nama: string) => klikYakin(tombol(nama));

test("a live asks before the mode changes, and each mode's reset leaves the other's rules", async () => {
  await klien.mulaiLive('kualibelanga');
  // The two-camp rules are stored while the classic mode is in force. Their values differ from the
  // defaults, so the later checks can tell which reset touched them.
  await buka('kualibelanga', 'jendela', { duakubu: { durasi: 300, tangga: { tahan: Array(10).fill(1) } } });
  await tombol(/±16,9 lomba per jam/).waitFor();
  // `count` does not wait, so the line above must first have seen the page drawn. There is no
  // reset button as long as the classic rules are at their defaults.
  expect(await tombol('Kembalikan ke bawaan').count()).toBe(0);
  await tombol(/sampai \+6 % laju/).waitFor();
  await ketik('kbA_hostKuat', '0');
  await tombol(/Tanpa gift sama sekali, lomba seri\.$/).waitFor();
  await yakin('Kembalikan ke bawaan');
  // Entered after the reset, so that the two-camp reset further down has a changed classic rule to
  // leave alone.
  await ketik('kbA_targetWin', '7');
  await ketik('kbA_hitungAkhir', '15');
  await hal.getByText('SPRINT 15 detik akhir').waitFor();
  // Strength 100 proves the classic reset, and the duration of 300 proves that it spared the
  // two-camp rules.
  await aturanTersimpan('kualibelanga').toMatchObject({ hostKuat: 100, targetWin: 7, duakubu: { durasi: 300 } });

  const duaKubu = hal.getByRole('radio', { name: /Dua Kubu/ });
  await duaKubu.click();
  await tombol('Batal').click();
  expect(await duaKubu.getAttribute('aria-checked')).toBe('false');
  await duaKubu.click();
  await tombol('Ganti ke Dua Kubu').click();
  await tombol('Reset skor VS').waitFor();
  await yakin('Kembalikan ke bawaan');
  // Now the duration is back at 200, but the classic target and the ladder's holds are unchanged:
  // this reset covers neither of them.
  await aturanTersimpan('kualibelanga').toMatchObject({
    cara: 'duakubu',
    targetWin: 7,
    duakubu: { durasi: 200, tangga: { tahan: Array(10).fill(1) } },
  });
  await tombol('Combo ×10').first().click();
  await hal.getByText('Coba gift tidak bisa dipakai saat live sungguhan.').waitFor();
  expect(hal.galat).toEqual([]);
});

test("the ladder's prices and holds change apart, and its reset leaves the other rules", async () => {
  const dur = Array(10).fill(3);
  // All ten entries are the same empty array, which does no harm because `with` returns a copy and
  // leaves `kosong` as it was.
  const kosong: object[][] = Array(10).fill([]);
  const gift = { maju: kosong.with(0, [{ gift: 'Mahal', koin: 250 }]), mundur: kosong };
  await buka('pacu3', 'aksigame', { cara: 'duakubu', duakubu: { likeMeter: 4, tangga: { dur, gift } } });
  await hal.getByText('Gift ini 250 koin; aksinya Gajah Bersin').waitFor();
  // 15 coins lie between the prices of tier 3 (10) and tier 4 (20), so the lower tier counts.
  await hal.getByText('gift 15 koin = tingkat 3 (Bebek Konvoi) dengan dorongan +56 m.').waitFor();
  // The two field ids count differently: `dkTahan` from 0 and `ptKoin` from 1, so both lines
  // change the second tier. The hold of 99 is expected to be stored as 15.
  await ketik('dkTahan_pacu3_1', '99');
  await ketik('ptKoin_pacu3_2', '7');
  await aturanTersimpan('pacu3').toMatchObject({
    duakubu: {
      tangga: { dur, koin: [1, 7, 10, 20, 30, 99, 199, 299, 499, 999], tahan: [0, 15, 0, 0, 2, 3, 4, 5, 6, 8] },
    },
  });
  // Puts the hold of the second tier back to 0, while `likeMeter`, which is not part of the
  // ladder, keeps its 4.
  await yakin('Kembalikan tangga ke bawaan');
  await aturanTersimpan('pacu3').toMatchObject({
    duakubu: { likeMeter: 4, tangga: { tahan: [0, 0, 0, 0, 2, 3, 4, 5, 6, 8] } },
  });
});

test('the page of the gift board sets what a donation is worth, which the other mode does too', async () => {
  // `rpKoin` is stored in `join` and not in `aturan`, so `aturanTersimpan` cannot check it.
  await buka('pacu3', 'aksigame/donasi');
  await ketik('dnRpKoin', '1000');
  await expect.poll(async () => (await klien.panggil('GET', jalur('pacu3'))).isi.settings.join.rpKoin).toBe(1000);
});

test('each test button sends its own body', async () => {
  const kiriman: unknown[] = [];
  // Records the bodies of requests whose address ends in one of the three test paths; the page's
  // other traffic is ignored.
  hal.on('request', (minta) => /\/(uji|uji-join|win)$/.test(minta.url()) && kiriman.push(minta.postDataJSON()));
  const uji = (kind: string, n: number, isi: object) => ({ kind, n, name: 'Coba', ...isi });
  // Compares the whole list and then empties it, so each check sees just the requests sent since
  // the last one.
  async function terkirim(...isi: object[]) {
    await expect.poll(() => kiriman).toEqual(isi);
    kiriman.length = 0;
  }
  async function harap(nama: string, ...isi: object[]) {
    await tombol(nama).last().click();
    await terkirim(...isi);
  }

  // At 25 coins tier 5 no longer runs the elephant and the crocodiles that the two clashes are named after.
  const koin = [1, 5, 10, 20, 25, 99, 199, 299, 499, 999];
  await klien.panggil('PUT', jalur('pacu3'), { settings: { papan: { koin } } });
  await buka('pacu3', 'jendela');
  await tombol(/±18,6 lomba per jam/).waitFor();
  // Typed with a decimal comma and stored as the number 0.5.
  await ketik('p3Bk_mKoin', '0,5');
  await aturanTersimpan('pacu3').toMatchObject({ mKoin: 0.5 });
  await harap('Coba ADU KUAT', uji('maju4', 1, { koin: 30 }), uji('mundur4', 1, { koin: 30 }));
  await harap('Coba DUA RAJA SUMATRA', uji('maju4', 1, { koin: 30 }), uji('mundur5', 1, { koin: 199 }));
  await harap('Like ×10', uji('likeMundur', 10, { gratis: 'like' }));

  await hal.getByRole('radio', { name: /Dua Kubu/ }).click();
  await yakin('Reset skor VS');
  await terkirim({ aksi: 'reset' });
  await harap('199 koin', uji('mundur1', 1, { koin: 199 }));
  await hal.getByRole('link', { name: 'Atur tangga gift' }).last().click();
  // The option's value is a zero-based index, so '2' chooses the third tier and the test button
  // has to send `maju3`.
  await hal.getByRole('combobox', { name: 'Aksi share' }).selectOption('2');
  await harap('Coba share Tim KAWAN', uji('maju3', 1, { gratis: 'share' }));
  await harap('Coba gabung Tim LAWAN', { tim: 'mundur' });
  await hal.getByText('Buka jendela game dulu untuk mencoba.').last().waitFor();
});
