/*
 * Runs the whole service with imitated games in place of Roblox and checks what viewers' events
 * become: actions that reach the game, messages on the overlay and totals in the session. Events
 * go in through a test client, pass through the live's log and come out in one list per live,
 * which a wrapper around the imitated game fills. Nothing reaches that list until a test links the
 * server, so the moment of linking is part of what is tested. The list travels inside the game's
 * own snapshot, which lets the later tests count gifts over a new server, a restart and a crash.
 */
import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { describe, expect, it, onTestFinished, vi } from 'vitest';
import type { Rekam } from '../../sv-game/shared/bersih/saring';
import { buatKlien } from '../../uji/klien';
import { layananSementara } from '../../uji/layanan-sementara';
import { ACARA } from '../../uji/live-game';
import { jalankanLayanan } from '..';
import { buatRamai } from '../simulator/ramai';
import { TIRUAN } from '../simulator/roblox';
import type { AksiRoblox } from './tipe';

const { gift, chat, like, donasi, follow, share } = ACARA;

/** A streamer with a live of that game, its overlay, and the actions that reach the game. */
async function bukaLive(game: keyof typeof TIRUAN, settings: Rekam = {}) {
  // One array serves the whole live. It is only ever changed in place, because the tests take it
  // out of the result once and go on reading it after the game has been opened anew.
  const diterima: AksiRoblox[] = [];
  // Taken before the spy is set: read afterwards, the entry would be the wrapper, which would then
  // call itself.
  const asli = TIRUAN[game];
  const sadap = vi.spyOn(TIRUAN, game).mockImplementation((opsi) => {
    // What it has been given belongs to the game's own memory.
    const { isi, dapat = [] } = (opsi.potret ?? {}) as { isi?: unknown; dapat?: AksiRoblox[] };
    // Each opening sets the list back to what the snapshot held. Actions newer than the snapshot
    // vanish here and are handed over again from the log, so a sum over the list shows a lost gift
    // as well as a doubled one. Without a snapshot the list starts empty.
    diterima.splice(0, diterima.length, ...dapat);
    const tiruan = asli({ ...opsi, potret: isi });
    return {
      ...tiruan,
      // push returns the new length, which is at least 1, so the imitated game gets the action
      // too.
      aksi: (aksi) => diterima.push(aksi) && tiruan.aksi(aksi),
      // Wraps the game's own snapshot together with the list; the opening above takes the two
      // apart again.
      potret: () => ({ isi: tiruan.potret(), dapat: diterima }),
    };
  });
  // TIRUAN is shared by all tests, so a wrapper left in place would be taken for the original by
  // the next one.
  onTestFinished(() => sadap.mockRestore());
  const layanan = await layananSementara();
  const klien = await buatKlien(layanan.asal);
  await klien.panggil('PUT', `/v1/games/${game}/settings`, { settings });
  const { sesi } = await klien.mulaiLive(game);
  const { tokenJendela } = (await klien.panggil('GET', '/v1/me')).isi;
  // The server is open but not linked yet. The test chooses when to call sambung with its code,
  // and may send events before that.
  const server = (await klien.panggil('POST', '/sim/roblox/buka', { game })).isi;
  let nomor = 0;
  return {
    ...{ layanan, klien, sesi, server, diterima },
    bukaOverlay: () => klien.game(tokenJendela, '&peran=hud'),
    sambung: () => klien.panggil('POST', '/v1/roblox/sambung', { kode: server.kode }),
    // Numbers the events on their way out, so that each has a msgId of its own even where a row
    // lists the same follow object twice.
    acara: (...events: Rekam[]) => klien.acara(...events.map((e) => ({ ...e, msgId: `m${++nomor}` }))),
  };
}

/** An action in one line: "roket ×2 dorong=600". */
function ringkas({ kind, n, mn, ...lain }: AksiRoblox) {
  // The fields of mn are spread beside the others, so that one list of names below finds both
  // kinds.
  const isi: Rekam = { ...lain, ...(mn as Rekam), roblox: lain.siapa.roblox };
  // Fields that are 0, empty or absent are left out, and the order is fixed by this list and not
  // by the action.
  const medan = ['dorong', 'tahan', 'tangga', 'tp', 'roblox'].filter((nama) => isi[nama]);
  return [kind, `×${n}`, ...medan.map((nama) => `${nama}=${isi[nama]}`)].join(' ');
}

describe('what viewers do', () => {
  it.each<[keyof typeof TIRUAN, string, Rekam[], string[], Rekam?]>([
    ['lari', 'a streak, by the coins of one gift', [gift('Rose', { repeat: 200 })], ['semangat ×200 dorong=600']],
    ['lari', 'a hindering gift', [gift('Capybara')], ['topan ×1 tahan=120']],
    ['lari', 'a donation with the word', [donasi(25_000, 'ayo GANGGU!')], ['meteor ×1 tahan=375']],
    [
      'lari',
      'a donation with the words',
      [donasi(10_000, 'awas, tahan dia!'), donasi(10_000, 'tahan diam')],
      ['meteor ×1 tahan=150', 'roket ×1 dorong=300'],
      { donasi: { kata: 'tahan dia' } },
    ],
    ['lari', 'free actions of a stranger', [like(50), follow, share], []],
    [
      'lari',
      'free actions of a runner',
      [chat('#ikut @Sari_99'), like(25), follow, follow, share, share],
      ['like ×2 dorong=0.8 roblox=Sari_99', 'follow ×1 dorong=8 roblox=Sari_99', 'share ×1 dorong=6 roblox=Sari_99'],
    ],
    ['lari', 'a plain word, which is no name', [chat('semangat'), follow], []],
    ['lari', 'a name alone', [chat('Sari_99'), follow], ['follow ×1 dorong=8 roblox=Sari_99']],
    [
      'lari',
      'chat after a name',
      [chat('ikut Nama_99'), chat('ikut kak'), chat('hati2'), chat('gas Lain_1'), follow],
      ['follow ×1 dorong=8 roblox=Nama_99'],
    ],
    ['lari', 'a new name', [chat('ikut Nama_99'), chat('@baruku'), follow], ['follow ×1 dorong=8 roblox=baruku']],
    ['lari', 'a name behind a join word', [chat('ikut budi2008'), follow], ['follow ×1 dorong=8 roblox=budi2008']],
    [
      'lari',
      'chat that is no wish to join',
      [chat('gas bang'), chat('ikut kak dong'), chat('wkwk2'), chat('jam8'), follow],
      [],
    ],
    ['lari', 'a join word with what is no word', [chat('Ikut ikut !! 🔥'), follow], ['follow ×1 dorong=8']],
    ['lari', 'a join word in full-width letters', [chat('ｉｋｕｔ'), follow], ['follow ×1 dorong=8']],
    ['lari', 'a name that may not be shown', [chat('ikut anjing_1'), follow], ['follow ×1 dorong=8']],
    [
      'lari',
      'switches that are off',
      [chat('Sari_99'), follow, chat('gas'), like(50)],
      [],
      { gratis: { ikutNama: false, like: false } },
    ],
    [
      'jelajah',
      'likes, up to the cap',
      [chat('gas'), like(500)],
      ['like ×4 dorong=42'],
      { aturan: { likeMaksDtk: 4 } },
    ],
    [
      'jelajah',
      'a gift at the streamer’s rate',
      [gift('Doughnut')],
      ['kilat ×1 dorong=1800'],
      { aturan: { studKoin: 60 } },
    ],
    ['sultanbola', 'coins short of a kick', [gift('Corgi'), gift('Rose')], ['hujan ×2', 'biasa ×100']],
    ['sultanbola', 'a follow', [chat('join'), follow], ['keras ×3'], { gratis: { followN: 3 } }],
    [
      'gerobak',
      'a gift and a GO',
      [gift('Doughnut', { repeat: 2 }), chat('gooo')],
      ['t30 ×2 dorong=360 tahan=180', 'go ×1'],
    ],
    ['gerobak', 'a stranger’s follow', [follow], ['follow ×1 dorong=4']],
    [
      'menara',
      'a board gift of the other side',
      [chat('turun'), gift('Rose', { repeat: 3 })],
      ['balonPeri ×3 tangga=10 tp=naik'],
    ],
    [
      'menara',
      'a gift off a board with changed prices',
      [chat('turun'), gift('Capybara')],
      ['pinisiLangit ×1 tangga=500 tp=turun'],
      { lain: 'naik', papan: { koin: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] } },
    ],
    [
      'menara',
      'a donation with the word',
      [chat('naik'), donasi(1000, 'turun dong')],
      ['serudukBadak ×1 tangga=140 tp=turun'],
    ],
    [
      'menara',
      'a donation with the other team’s word',
      [chat('turun'), donasi(1000, 'Ayo naik, semangat')],
      ['sepatuPegas ×1 tangga=140 tp=naik'],
    ],
    [
      'menara',
      'a gift at the saved steps per coin',
      [gift('Rose')],
      ['balonPeri ×1 tangga=25 tp=naik'],
      { aturan: { tanggaKoin: 25 } },
    ],
    [
      'menara',
      'team words that look like names',
      [chat('Tim_1'), like(10)],
      ['balonPeri ×1 tangga=10 tp=naik'],
      { gratis: { kataNaik: 'tim_1', kataTurun: 'tim_2' } },
    ],
    [
      'menara',
      'team words of several words',
      [chat('Tim Langit!'), like(10), donasi(1000, 'ayo tim bumi')],
      ['balonPeri ×1 tangga=10 tp=naik', 'serudukBadak ×1 tangga=140 tp=turun'],
      { gratis: { kataNaik: 'tim langit', kataTurun: 'tim bumi' } },
    ],
    ['menara', 'likes of a viewer without a team', [like(20)], ['kulitPisang ×2 tangga=10 tp=turun']],
  ])('%s: %s', async (game, _, events, aksi, setelan) => {
    const live = await bukaLive(game, setelan);
    // Linked before the events: without a running game, putuskan drops free actions, and the rows
    // with likes and follows would come out empty.
    await live.sambung();
    await live.acara(...events);
    // Compares the full list in order, so an empty list in a row states that nothing at all got
    // through.
    expect(live.diterima.map(ringkas)).toEqual(aksi);
  });
});

describe('the link', () => {
  it('uses a code up, and stops a guesser', async () => {
    const { klien, sambung } = await bukaLive('lari');
    expect((await sambung()).isi).toEqual({ live: true });
    expect((await klien.panggil('GET', '/v1/roblox/sambung')).isi).toEqual({ server: [{ game: 'lari', live: true }] });
    // Nine tries with the used code and one with an empty code make ten failures.
    for (let i = 0; i < 9; i++) expect((await sambung()).status).toBe(404);
    expect((await klien.panggil('POST', '/v1/roblox/sambung', { kode: '' })).status).toBe(404);
    // This code is fresh and valid, so the refusal below can only come from the failures before
    // it.
    const { kode } = (await klien.panggil('POST', '/sim/roblox/buka', { game: 'menara' })).isi;
    expect((await klien.panggil('POST', '/v1/roblox/sambung', { kode })).isi).toMatchObject({
      error: 'terlalu_banyak_percobaan',
      pesan: expect.stringContaining('Tunggu 10 menit'),
    });
  });

  it('lets the gifts of a live that has none yet wait for it, and tests only with one', async () => {
    const { klien, acara, sambung, diterima, bukaOverlay } = await bukaLive('jelajah');
    const uji = (kind: string) => klien.panggil('POST', '/v1/games/jelajah/uji', { kind, n: 2 });
    const [kontrol, overlay] = [klien.kontrol(), bukaOverlay()];
    await kontrol.tunggu(({ t }) => t === 'hello');
    // Without a running game the board comes from papanKosong, hence the empty lists.
    expect(await overlay.tunggu(({ t }) => t === 'lr_papan')).toMatchObject({ urut: [], streak: { top: [] } });
    await acara(gift('Rosa'));
    expect(await kontrol.tunggu(({ t }) => t === 'feed')).toMatchObject({
      row: { koin: 10, fx: 'Terbang (menunggu Roblox)' },
    });
    // uji checks the kind before it looks for a game. "kilat" is known here, so the error is about
    // the missing link.
    expect((await uji('kilat')).isi.error).toBe('roblox_belum_live');

    await sambung();
    // Linking hands over the join and the gift that waited; this board shows that the game has
    // taken them in.
    await overlay.tunggu(({ peserta }) => peserta === 2);
    // "roket" is an action of lari, so jelajah refuses it even with a game running.
    expect([(await uji('roket')).isi.error, (await uji('kilat')).status]).toEqual(['aksi_tidak_dikenal', 200]);
    expect(diterima.map(ringkas)).toEqual(['terbang ×1 dorong=300', 'kilat ×2 dorong=1800']);
    // The gift's pop is sent when the game receives the action, so it appears only after the link.
    // The test's pop carries no gift.
    expect(overlay.pesan.filter(({ t }) => t === 'lr_efek')).toMatchObject([{ gift: { name: 'Rosa' } }, {}]);
    // Still the 10 coins of the one gift: the test has added nothing to the live.
    expect((await klien.panggil('GET', '/v1/me')).isi).toMatchObject({
      overlays: 1,
      session: { asal: 'pc', stats: { koin: 10 }, links: { roblox: { connected: true } } },
    });
  });

  it('lasts over a restart, with the rounds, the kickers’ left-over coins and their Roblox names', async () => {
    const { layanan, klien, sesi, server, acara, sambung, diterima, bukaOverlay } = await bukaLive('sultanbola');
    await sambung();
    await acara(
      chat('ikut Sari_99'),
      gift('Corgi'),
      gift('Finger Heart', { repeat: 40, user: { id: 'budi', name: 'Budi' } }),
    );
    // Ends the round, which gives the live the one result that the summary counts below.
    await klien.panggil('POST', '/sim/roblox/akhiri', { server: server.id });
    const { port } = new URL(layanan.asal);
    await layanan.tutup();
    // The same port and data folder, so the client and the address of the overlay stay valid for
    // the new service.
    layanan.tutup = (await jalankanLayanan({ port: Number(port), data: layanan.data, diam: true })).tutup;

    // Two joined with a kick each.
    await bukaOverlay().tunggu(({ t, tunda }) => t === 'lr_papan' && tunda === 2 + 2 + 40);
    // Tries again until the call succeeds, as the service has only just come back.
    await vi.waitFor(() => acara(gift('Rose')));
    await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
    expect((await klien.panggil('GET', `/v1/sessions/${sesi}`)).isi.session.summary).toMatchObject({
      rounds: 1,
      stats: { koin: 500 },
      aksiSering: [
        { kind: 'biasa', n: 100 },
        { kind: 'keras', n: 40 },
        { kind: 'hujan', n: 2 },
      ],
    });
    // The first two actions came before the restart and were restored with the snapshot. The Rose
    // yields the same ×100 as in the table's row without a restart, and the name is still known.
    expect(diterima.slice(2).map(ringkas)).toEqual(['biasa ×100 roblox=Sari_99']);
    // No second sambung is needed, as the link outlives the live. The old snapshot belongs to
    // another session, so the list starts empty.
    await klien.mulaiLive('sultanbola');
    // Any comment of his joins him again.
    await acara(chat('halo'), follow);
    expect(diterima.map(ringkas)).toEqual(['keras ×1 roblox=Sari_99']);
  });
});

it.each(['lari', 'jelajah', 'sultanbola', 'menara', 'gerobak'] as const)(
  'gives %s each paid gift of a random evening once, over a late link, a new server and a crash',
  async (game) => {
    const { layanan, klien, server, sambung, diterima } = await bukaLive(game);
    const berikut = buatRamai(7, 40, () => ['ikut', 'naik', 'Budi_Kecil', 'tim1']);
    let dibayar = 0;
    // The sender is a parameter because the last evening goes to a second service through another
    // client.
    async function malam(kirim: typeof klien.acara) {
      const events = Array.from({ length: 400 }, berikut);
      // Counts what must arrive, in coins: a gift as unit times repeat, a donation as a hundredth
      // of its rupiah, so 1000 gives 10. Other events add 0.
      for (const { unit = 0, repeat = 0, rp = 0 } of events) dibayar += unit * repeat + rp / 100;
      await kirim(...events.map((e) => ({ ...e })));
    }
    // Free actions carry 0 coins, so the sum holds paid ones alone.
    const diterimaGame = () => diterima.reduce((jumlah, { koin }) => jumlah + koin, 0);

    await malam(klien.acara);
    // Nothing has arrived before the link, and the second value makes sure that the evening had
    // enough gifts for the later equality to mean something.
    expect([diterimaGame(), dibayar > 1000]).toEqual([0, true]);
    await sambung();
    await malam(klien.acara);
    expect(diterimaGame()).toBe(dibayar);
    await klien.panggil('POST', '/sim/roblox/tutup', { server: server.id });
    // This evening falls between two servers: its gifts wait in the log until the next link.
    await malam(klien.acara);
    const { kode } = (await klien.panggil('POST', '/sim/roblox/buka', { game })).isi;
    await klien.panggil('POST', '/v1/roblox/sambung', { kode });
    await malam(klien.acara);

    // A killed service leaves its files as they are at any moment.
    const data = mkdtempSync(join(tmpdir(), 'sorvani-'));
    // Copied while the service runs, so the snapshot may be older than the log. What follows its
    // last message number is then handed over again.
    cpSync(layanan.data, data, { recursive: true });
    // Both services run in this process and share the wrapper, so the new one's opening resets the
    // same list to the copied snapshot. From here on, events must go to the new service only.
    const baru = await jalankanLayanan({ port: 0, data, diam: true });
    onTestFinished(async () => {
      await baru.tutup();
      rmSync(data, { recursive: true });
    });
    await malam((await buatKlien(baru.asal)).acara);
    // Covers all five evenings: a gift lost or given twice at any of the changes would shift the
    // sum.
    expect(diterimaGame()).toBe(dibayar);
  },
);

it('tells an overlay the live, the ladder and the board, each gift, each save and the end', async () => {
  const { klien, sesi, acara, sambung, bukaOverlay } = await bukaLive('gerobak');
  await sambung();
  const overlay = bukaOverlay();
  // The board closes the opening messages, so the first three are complete once it is there.
  await overlay.tunggu(({ t }) => t === 'lr_papan');
  expect(overlay.pesan.slice(0, 3)).toMatchObject([
    { t: 'lr_live', live: true },
    {
      t: 'lr_tangga',
      maju: expect.arrayContaining([
        expect.objectContaining({ gifts: [expect.objectContaining({ img: '/game/hadiah/5655.webp' })] }),
      ]),
    },
    { t: 'lr_papan', fase: 'lobi', urut: [{ host: true }] },
  ]);
  await acara(gift('Hand Heart'));
  await klien.panggil('PUT', '/v1/games/gerobak/settings', { settings: { gratis: { kataIkut: ['ayo'] } } });
  await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
  await overlay.tunggu(({ live }) => live === false);
  // Boards also come from a timer at moments that the test can't foresee, so they are left out of
  // the comparison.
  expect(overlay.pesan.slice(3).filter(({ t }) => t !== 'lr_papan')).toMatchObject([
    { t: 'lr_efek', by: { name: 'Sari' }, pecah: [{ id: 't100', n: 1 }], gift: { name: 'Hand Heart' } },
    { t: 'lr_efek', sin: true, penerima: { nama: 'Sari' } },
    { t: 'lr_tangga', kataIkut: ['ayo'] },
    { t: 'lr_live', live: false },
  ]);
  // Looks from the last ladder, the one that the save sent, and not from that of the opening.
  expect(overlay.pesan[overlay.pesan.findLastIndex(({ t }) => t === 'lr_tangga') + 1].t).toBe('lr_papan');
});

// Each check gets the new board and the one from before the save. A lobby of 60 is tested as more
// than 50, since it may have run down a little by then; the track of jelajah is measured against
// its old length, as three laps must be three times as long.
it.each<[keyof typeof TIRUAN, Rekam, (papan: Rekam, lama: Rekam) => boolean]>([
  ['lari', { lobi: 60 }, ({ lobi }) => Number(lobi) > 50],
  ['jelajah', { lap: 3 }, ({ panjang }, lama) => panjang === 3 * Number(lama.panjang)],
  ['sultanbola', { perBabak: 37 }, ({ per }) => per === 37],
  ['gerobak', { mode: 'waktu', waktu: 60 }, ({ lobi }) => Number(lobi) > 50],
])('hands a rule saved in mid-live to the running game: %s %j', async (game, aturan, berlaku) => {
  const { klien, sambung, bukaOverlay } = await bukaLive(game);
  await sambung();
  const overlay = bukaOverlay();
  const lama = await overlay.tunggu(({ t }) => t === 'lr_papan');
  // The check must fail on the old board, or the wait below would prove nothing about the save.
  expect(berlaku(lama, lama)).toBe(false);
  await klien.panggil('PUT', `/v1/games/${game}/settings`, { settings: { aturan } });
  await overlay.tunggu((pesan) => pesan.t === 'lr_papan' && berlaku(pesan, lama));
});
