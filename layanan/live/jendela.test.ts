import { expect, test } from 'vitest';
import { buatKlien, type Pesan } from '../../uji/klien';
import { layananSementara } from '../../uji/layanan-sementara';

async function siapkan(game = 'tanjakan') {
  const klien = await buatKlien((await layananSementara()).asal);
  const { tokenJendela } = (await klien.panggil('GET', '/v1/me')).isi;
  const buka = async (token = tokenJendela, query = '') => {
    const jendela = klien.game(token, query, game);
    await jendela.tunggu((p) => p.t === 'tn_hud_minta');
    return jendela;
  };
  return { klien, buka, akhiri: (sesi: string) => klien.panggil('POST', `/v1/sessions/${sesi}/end`) };
}

test('a window without a live knows how viewers join, and its tests bear the mark that the games leave out', async () => {
  const { klien, buka } = await siapkan('pacu');
  const jendela = await buka();
  const alamat = '/v1/games/pacu/settings';
  const { settings } = (await klien.panggil('GET', alamat)).isi;
  settings.join.kataMaju = 'gas';
  await klien.panggil('PUT', alamat, { settings });
  const kata = { komentar: true, kataMaju: 'gas' };
  for (const satu of [jendela, await buka()]) {
    await satu.tunggu((p) => p.t === 'tn_tim' && (p.cara as typeof kata).kataMaju === 'gas');
  }
  await klien.panggil('POST', '/v1/games/pacu/uji', { kind: 'sorak' });
  expect(await jendela.tunggu((p) => p.t === 'tn_aksi')).toMatchObject({ by: 'UJI · Coba' });
  await klien.panggil('POST', '/v1/games/pacu/uji-join', { tim: 'maju' });
  expect(await jendela.tunggu((p) => p.t === 'tn_tim' && !!p.baru)).toMatchObject({
    cara: kata,
    maju: { n: 0 },
    mundur: { n: 0 },
    baru: { nama: 'Coba', tim: 'maju' },
  });
});

test('a window that stays open from live to live hears of each beginning and end, and of the vote that ends with it', async () => {
  const { klien, buka, akhiri } = await siapkan();
  const jendela = await buka();
  const { sesi } = await klien.mulaiLive();
  await jendela.tunggu((p) => p.t === 'tn_host' && p.nama === 'uji.live');
  await klien.panggil('POST', '/v1/games/tanjakan/go', { aksi: 'mulai' });
  await akhiri(sesi);
  const { sesi: kedua } = await klien.mulaiLive();
  const dunia = await jendela.tunggu((p) => p.sesi === kedua);
  await jendela.tunggu((p) => p.t === 'tn_go' && jendela.pesan.indexOf(p) > jendela.pesan.indexOf(dunia));
  const cerita = (p: Pesan) => (p.t === 'tn_dunia' ? p.sesi : p.t === 'tn_go' ? p.fase : []);
  expect(jendela.pesan.flatMap(cerita)).toEqual(['', sesi, 'tidak', 'hitung', 'batal', '', kedua, 'tidak']);
});
