/*
 * Tests sounds through the HTTP routes and sockets of a service that is started for each test: the
 * default sounds that administrators give, an account's own library, the list of the games'
 * sounds, and what the control app hears of a donation. The tests of default sounds start from
 * `siapkan`, which brings an administrator, an ordinary account and one uploaded default sound,
 * and watch the effect through the windows of `bukaJendela`.
 */
import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it, onTestFinished, vi } from 'vitest';
import { buatKlien } from '../uji/klien';
import { layananSementara } from '../uji/layanan-sementara';
import { jalankanLayanan } from '.';

const ADMIN = 'admin@contoh.id';
const JALUR = '/v1/admin/suara-bawaan/tanjakan';

type Klien = Awaited<ReturnType<typeof buatKlien>>;

/**
 * Uploads zero bytes of the given length and gives back the parsed answer, also that of a refusal,
 * so that a test can read its `error`.
 */
async function unggah(asal: string, { masuk }: Klien, jalur: string, bita = 10) {
  const headers = { authorization: `Bearer ${masuk.access}` };
  const jawab = await fetch(asal + jalur, { method: 'POST', headers, body: new Uint8Array(bita) });
  return jawab.json();
}

async function siapkan() {
  const layanan = await layananSementara({ admin: [ADMIN] });
  const admin = await buatKlien(layanan.asal, ADMIN);
  const biasa = await buatKlien(layanan.asal);
  const { berkas } = await unggah(layanan.asal, admin, `${JALUR}/berkas?nama=Gong&mime=audio/mpeg&dur=2`);
  return { ...layanan, admin, biasa, berkas };
}

/** A window, and the keys of every set of default sounds that it has got. */
async function bukaJendela(klien: Klien) {
  const jendela = klien.game((await klien.mulaiLive()).tiket);
  // The first set comes with the opening. Waiting for it fixes the start of the recorded list
  // before a test changes anything.
  await jendela.tunggu(({ t }) => t === 'suara_bawaan');
  const kunci = () =>
    jendela.pesan.flatMap(({ t, isi }) => (t === 'suara_bawaan' ? Object.keys(isi as object).join() : []));
  return { jendela, kunci };
}

it('plays a draft to administrators, a release to all, and the one before after a withdrawal and a restart', async () => {
  const { asal, data, admin, biasa, berkas } = await siapkan();
  const [milikAdmin, milikBiasa] = [await bukaJendela(admin), await bukaJendela(biasa)];
  // The second draft starts from the first release, so it holds both keys although only `kalah` is
  // added.
  for (const kunci of ['menang', 'kalah']) {
    await admin.panggil('PUT', `${JALUR}/draf`, { kunci, f: berkas.f });
    expect((await admin.panggil('POST', `${JALUR}/rilis`)).isi).toEqual({ jendela: 2 });
  }
  expect((await admin.panggil('POST', `${JALUR}/tarik`)).isi.rilis.versi).toBe(1);
  // One set for the opening and one for each of the five changes. A draft makes this window get
  // its old set again: empty at the first, `menang` at the second.
  await expect.poll(milikBiasa.kunci).toEqual(['', '', 'menang', 'menang', 'menang,kalah', 'menang']);
  // The administrator's window is one step ahead, as the draft already brings the new key and its
  // release then repeats the same set.
  await expect.poll(milikAdmin.kunci).toEqual(['', 'menang', 'menang', 'menang,kalah', 'menang,kalah', 'menang']);

  expect((await admin.panggil('POST', `${JALUR}/coba`, { f: berkas.f })).isi).toEqual({ jendela: true });
  await milikAdmin.jendela.tunggu(({ t, f }) => t === 'suara_coba' && f === berkas.f);
  expect((await (await fetch(`${asal}/suara-bawaan/${berkas.f}`)).blob()).size).toBe(10);

  // A second service on a copy of the data plays the restart, so what it answers can only come
  // from what was stored.
  const salinan = mkdtempSync(join(tmpdir(), 'sorvani-'));
  cpSync(data, salinan, { recursive: true });
  const lagi = await jalankanLayanan({ port: 0, data: salinan, diam: true });
  const { isi } = await (await buatKlien(lagi.asal, 'baru@contoh.id')).panggil('GET', '/v1/suara-bawaan/tanjakan');
  await lagi.tutup();
  rmSync(salinan, { recursive: true });
  // The new account is no administrator here, so the answer has the release alone, without draft
  // or history.
  expect(isi).toEqual({ rilis: { versi: 1, pada: expect.any(Number), isi: { menang: berkas } } });
});

it('refuses strangers, files that it does not hold, and sounds over the limits', async () => {
  const { asal, admin, biasa, berkas } = await siapkan();
  // This sound belongs to the ordinary account. The administrator tries below to take it over by
  // its id, and is told that it does not exist.
  const { media } = await unggah(asal, biasa, '/v1/media?nama=Milikku&mime=audio/wav&dur=1');
  const kasus: [Klien, string, string, unknown, string][] = [
    [biasa, 'PUT', 'draf', { kunci: 'menang', f: berkas.f }, 'bukan_admin'],
    [biasa, 'POST', 'tarik', {}, 'bukan_admin'],
    [admin, 'PUT', 'draf', { kunci: 'menang', f: '../gudang.jsonl' }, 'media_tidak_ada'],
    [admin, 'PUT', 'draf', { kunci: '__proto__', f: berkas.f }, 'pilihan_tidak_dikenal'],
    [admin, 'POST', 'berkas-media', { media: media.id }, 'media_tidak_ada'],
    [admin, 'POST', 'rilis', {}, 'draf_tidak_ada'],
  ];
  // The order matters for the last case: that there is no draft to release also shows that none of
  // the refused changes before it left one behind.
  for (const [klien, metode, langkah, isi, error] of kasus) {
    expect((await klien.panggil(metode, `${JALUR}/${langkah}`, isi)).isi).toMatchObject({ error });
  }
  const coba = async (query: string, bita?: number) =>
    (await unggah(asal, admin, `${JALUR}/berkas?mime=audio/ogg&${query}`, bita)).error;
  expect(await coba('dur=15.06')).toBe('jenis_media');
  // With `panjang=1` a far longer and larger sound is accepted than the one refused above.
  expect(await coba('dur=200&panjang=1', 4_000_000)).toBeUndefined();
});

it('drops the oldest sound that no settings name for a new one when the library is full', async () => {
  const { asal, layanan, biasa } = await siapkan();
  const unggahSatu = () => unggah(asal, biasa, '/v1/media?nama=Gong&mime=audio/wav&dur=1');
  const { media: dipakai } = await unggahSatu();
  const { media: lama } = await unggahSatu();
  const { id } = (await biasa.panggil('GET', '/v1/me')).isi;
  // The two real uploads and these 298 records make 300, which fills the library. The records are
  // written straight to the store and have no files of their own.
  for (let i = 2; i < 300; i++)
    layanan.gudang.simpan(`media/${id}/isi${i}`, { ...lama, id: `isi${i}`, file: `isi${i}` });
  const suara = { menang: { s: 'file', f: dipakai.file } };
  await biasa.panggil('PUT', '/v1/docs/suara', { version: 0, data: suara });
  // The app may be about to name it in the settings.
  expect((await unggahSatu()).error).toBe('media_penuh');
  // Only the date is moved, so timers and the network go on as usual. Eleven seconds later the
  // unused upload is old enough to be dropped.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 11_000 });
  onTestFinished(() => void vi.useRealTimers());
  const { media: baru, dibuang } = await unggahSatu();
  // `dipakai` is older still, but it stays because the sound settings name its file.
  expect(dibuang).toEqual([lama.id]);
  const { media } = (await biasa.panggil('GET', '/v1/media')).isi;
  expect(media).toHaveLength(300);
  expect(media[0]).toEqual(dipakai);
  const status = async ({ file }: { file: string }) => (await fetch(`${asal}/media/${file}`)).status;
  expect(await Promise.all([dipakai, lama, baru].map(status))).toEqual([200, 404, 200]);

  const semua = media.map((satu: { id: string }) => satu.id);
  // Now a document names all 300 by their ids, so nothing is left that could make room.
  await biasa.panggil('PUT', '/v1/docs/aksi', { version: 0, data: semua });
  expect(await unggahSatu()).toMatchObject({ error: 'media_penuh', pesan: expect.stringContaining('masih dipakai') });
});

it("lists the games' sounds by readable names, and says that it has no online source", async () => {
  const klien = await buatKlien((await layananSementara()).asal);
  const { daftar } = (await klien.panggil('GET', '/v1/suara-game')).isi;
  const menang = { id: 'pacu3/audio/lpMenang.mp3', nama: 'Menang', game: 'Lomba Perahu', size: expect.any(Number) };
  expect(daftar).toContainEqual(menang);
  expect((await klien.panggil('GET', '/v1/suara-luar/cari?q=gong')).isi.pesan).toContain('sumber suara online');
});

// The same donation is sent twice: with the default settings the bad word is masked and the link
// replaced, and with everything switched off the text comes through unchanged.
it.each([
  [{}, { tts: true, alert: true, text: 'dasar b****** cek [tautan] ya' }],
  [
    { tts: false, alert: false, filter: false },
    { tts: false, alert: false, text: 'dasar bangsat cek toko.com/x ya' },
  ],
])('tells the control app how to show and read a donation: %o', async (data, harapan) => {
  const klien = await buatKlien((await layananSementara()).asal);
  await klien.panggil('PUT', '/v1/docs/donasi', { data, version: 0 });
  await klien.mulaiLive();
  const kontrol = klien.kontrol();
  await kontrol.tunggu(({ t }) => t === 'ev_mulai');
  await klien.panggil('POST', '/v1/donations/test', {
    rp: 5000,
    name: 'Ani',
    message: 'dasar bangsat cek toko.com/x ya',
  });
  expect((await kontrol.tunggu(({ t }) => t === 'ev')).e).toMatchObject(harapan);
});
