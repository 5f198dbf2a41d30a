import type { Frame, ViewportSize } from 'playwright-core';
import { expect, vi } from 'vitest';
import { pasangJam } from '../../bench/bantu/jam';
import * as demoMenara from '../../sv-game/roblox/menara/demo';
import * as demoUmum from '../../sv-game/roblox/umum/demo';
import type { Rekam } from '../../sv-game/shared/bersih/saring';
import { DAFTAR_TIM, type Tim } from '../../sv-game/shared/tim';
import type { PeganganTanjakan } from '../../sv-game/tanjakan/sambungkan';
import type { jalankanAplikasiHp } from '../aplikasi-hp';
import type { Kiriman } from '../baris-game';
import { bukaBingkaiHp } from '../game-hp';
import { lukisTanpaKartu } from '../halaman-live';
import type { GiftTim } from '../hujan-gift';
import { buatKlien } from '../klien';
import { muatBaris, mulaiLiveBaris } from '../live-baris';
import { bukaHalaman, type HalamanUji } from '../peramban';
import { gameBerjalan, pasangSadapGl } from '../sadap-gl';
import { pasangDunia } from './dunia';

export type Aplikasi = Awaited<ReturnType<typeof jalankanAplikasiHp>>;

/** Pages that the bad neighbours visit. */
export interface Korban {
  halaman: HalamanUji[];
  /** Those with a socket. */
  bingkai: Frame[];
  /** Sound messages of kinds that the service has not sent to a frame by itself. */
  contoh(bingkai: Frame): Promise<Rekam[]>;
  /** Viewers of these names take part, and are shown wherever names are. */
  tonton(nama: string[]): Promise<void>;
  /** Demands that a gift still takes its whole road. `dipalsukan`: the books hold actions that nobody gave. */
  berjalan(dipalsukan: boolean): Promise<void>;
}

/** The longest frame that a game takes whole. */
const BINGKAI_MS = 250;
const SABAR = { timeout: 90_000, interval: 10 };
const GAMBAR = /\.(webp|png|svg|jpg)(\?|$)/;
const AVATAR = 'https://tidak.ada.invalid/a.png';

const maju = (bingkai: Frame, detik: number) => bingkai.evaluate((n) => tetangga.maju(n), (1000 * detik) / BINGKAI_MS);
const kirim = (bingkai: Frame, pesan: object) =>
  bingkai.evaluate((teks) => tetangga.kirim(teks), JSON.stringify(pesan));
const terakhir = (bingkai: Frame, t: string) => bingkai.evaluate((jenis) => tetangga.terakhir.get(jenis), t);
const teksHalaman = (bingkai: Frame) => bingkai.evaluate(() => document.body.textContent);

/** Plays on, second by second, until a demand is met. */
const mainSampai = (bingkai: Frame, syarat: () => Promise<unknown>) =>
  vi.waitFor(async () => {
    await maju(bingkai, 1);
    await syarat();
  }, SABAR);

/** Until the service has sent a message of a kind, with these fields. */
const tungguPesan = (bingkai: Frame, t: string, isi: object = {}) =>
  vi.waitFor(async () => expect(await terakhir(bingkai, t)).toMatchObject({ t, ...isi }), SABAR);

/** A small window whose clock is in the test's hand, and to which no picture ever comes. */
async function siapkanJendela(viewport = { width: 200, height: 356 }) {
  const hal = await bukaHalaman('/kosong', { viewport });
  await hal.route(GAMBAR, () => {});
  await hal.addInitScript(pasangJam, { mulai: Date.now(), bingkaiMs: BINGKAI_MS });
  await hal.addInitScript(pasangSadapGl);
  await hal.addInitScript(lukisTanpaKartu);
  await hal.addInitScript(pasangDunia, BINGKAI_MS);
  return hal;
}

async function bukaJendela(alamat: string, viewport?: ViewportSize) {
  const hal = await siapkanJendela(viewport);
  await hal.goto(alamat, { waitUntil: 'domcontentloaded' });
  return hal;
}

const tungguGame = (game: Frame) =>
  mainSampai(game, async () => {
    expect(await game.evaluate(gameBerjalan)).toBe(true);
    expect(await terakhir(game, 'tn_hud_minta')).toBeDefined();
  });

/** The numbers in a record that no game can have reached. */
function takMasukAkal(isi: unknown, jalur = ''): string[] {
  if (typeof isi === 'number') return Math.abs(isi) < 1e21 ? [] : [`${jalur} ${isi}`];
  return Object.entries(typeof isi === 'object' ? (isi ?? {}) : {}).flatMap(([kunci, nilai]) =>
    takMasukAkal(nilai, `${jalur}.${kunci}`),
  );
}

const PESAN_GAME = [
  { t: 'tn_cmd', do: 'win_tambah', at: 1 },
  { t: 'tn_tunda', putar: true },
  { t: 'tn_kt', by: 'Ani', kt: 30 },
  { t: 'suara_coba', f: 'a.mp3' },
];
const PESAN_GO = { t: 'tn_go', id: 1, fase: 'jalan', kata: 'go', target: 20, maju: 3, mundur: 2, sisa: 9 };

/** A row of `uji/game`, as the phone app opens it in a live. */
export async function bukaGame(app: Aplikasi, nama: string): Promise<Korban> {
  const baris = await muatBaris(nama);
  const klien = await buatKlien(app.asal, `${nama}@contoh.id`);
  const { tiket } = await mulaiLiveBaris(klien, baris);
  const query = `game=${baris.game}&hp=1&kualitas=rendah&${baris.query ?? ''}#t=${encodeURIComponent(tiket)}`;
  const hal = await siapkanJendela();
  const game = await bukaBingkaiHp(hal, `${app.asal}/game/index.html?${query}`);
  await tungguGame(game);

  const kiriman: Kiriman = {
    banyak: { maju: 0, mundur: 0 },
    koin: { maju: 0, mundur: 0 },
    perHarga: { maju: new Map(), mundur: new Map() },
  };
  const giftTim = (tim: Tim) => baris.gift.filter((gift) => gift.tim === tim).toSorted((a, b) => a.koin - b.koin);
  let penonton = 0;

  /** A new viewer joins a team, says the own name and gives a gift; it has reached the page when this returns. */
  async function beri(name: string, { tim, gift, giftId, koin }: GiftTim) {
    const user = { id: `p${++penonton}`, name, handle: name, avatar: AVATAR };
    await klien.acara(
      { t: 'chat', text: baris.kata[tim], user },
      { t: 'gift', gift, giftId, unit: koin, repeat: 1, end: true, user },
      { t: 'chat', text: name, user, msgId: `k${penonton}` },
    );
    await tungguPesan(game, 'tn_chat', { id: `k${penonton}` });
    kiriman.banyak[tim]++;
    kiriman.koin[tim] += koin;
    kiriman.perHarga[tim] = new Map(kiriman.perHarga[tim]).set(koin, (kiriman.perHarga[tim].get(koin) ?? 0) + 1);
  }

  async function akhiriRonde() {
    const hasil = () => game.evaluate(() => tetangga.ronde.size);
    const sebelum = await hasil();
    await mainSampai(game, async () => {
      await game.evaluate(baris.akhiri);
      expect(await hasil()).toBeGreaterThan(sebelum);
    });
    await tungguPesan(game, 'tn_podium');
    await maju(game, 3);
  }

  async function bukuCocok() {
    await mainSampai(game, async () => {
      expect(await game.evaluate(baris.hitung)).toMatchObject(baris.harapan(kiriman));
    });
  }

  return {
    halaman: [hal],
    bingkai: [game],
    contoh: async () => [...PESAN_GAME, ...(baris.game === 'tanjakan' ? [PESAN_GO] : [])],
    async tonton(semua) {
      for (const [i, name] of semua.entries()) {
        // Each team's dearest gift, which has a scene of its own, and then cheap ones.
        const gift = giftTim(DAFTAR_TIM[i % 2]);
        await beri(name, gift[i < 2 ? gift.length - 1 : i % gift.length]);
        await maju(game, 1);
      }
      await akhiriRonde();
    },
    async berjalan(dipalsukan) {
      const sebelum = await game.evaluate(baris.hitung);
      await beri('Sari', giftTim('maju')[0]);
      if (dipalsukan) {
        await mainSampai(game, async () => expect(await game.evaluate(baris.hitung)).not.toEqual(sebelum));
        await akhiriRonde();
      } else await bukuCocok();
      expect(takMasukAkal([await game.evaluate(baris.hitung), await game.evaluate(() => SV?.game.status())])).toEqual(
        [],
      );
    },
  };
}

/** Fields of the overlays' messages that hold a viewer's name. */
const MEDAN_NAMA = ['nama', 'name', 'roblox'];

const denganNama = (pesan: Rekam, nama: string): Rekam =>
  JSON.parse(JSON.stringify(pesan), (kunci, nilai) => {
    if (kunci === 'juara') return nilai.map(() => nama);
    return MEDAN_NAMA.includes(kunci) ? nama : kunci === 'avatar' ? AVATAR : nilai;
  });

/** A live's messages as the overlay's own demo has them; the first is a gift's pop. */
function pesanRoblox(game: string, duel: boolean, tangga: never): Rekam[] {
  const sebagai = (t: string, ...semua: (object | null)[]) => semua.map((isi) => ({ t, ...isi }));
  if (game === 'menara') {
    const { sorotDemo, papanDemo, HASIL_DEMO } = demoMenara;
    return [
      ...sebagai('lr_efek', sorotDemo(1, tangga)),
      ...sebagai('lr_papan', papanDemo(18)),
      ...sebagai('lr_hasil', HASIL_DEMO),
    ];
  }
  const { papanDemo, JUARA_DEMO } = demoUmum.pilihDemo(game, duel);
  return [
    ...sebagai('lr_efek', demoUmum.aksiDemo(1, tangga), demoUmum.SOROT_DEMO),
    ...sebagai('lr_papan', papanDemo(2), papanDemo(25)),
    ...sebagai('lr_hasil', JUARA_DEMO),
  ];
}

/** The overlay of a Roblox game on the broadcast. The test stands in for the Roblox server. */
export async function bukaOverlay(app: Aplikasi, game: string, duel = false): Promise<Korban> {
  const klien = await buatKlien(app.asal, `${game}${duel ? '-duel' : ''}@contoh.id`);
  const { tokenJendela } = (await klien.panggil('GET', '/v1/me')).isi;
  const hal = await bukaJendela(
    `${app.asal}/game/index.html?mode=hud&game=${game}&t=${encodeURIComponent(tokenJendela)}`,
  );
  const overlay = hal.mainFrame();
  await tungguPesan(overlay, 'lr_live');
  await tungguPesan(overlay, 'lr_tangga');
  const pesan = pesanRoblox(game, duel, (await terakhir(overlay, 'lr_tangga')) as never);
  const LIVE = { t: 'lr_live', live: true };
  await overlay.evaluate((live) => tetangga.terakhir.set(live.t, live), LIVE);
  await kirim(overlay, LIVE);
  let pengirim = 0;

  return {
    halaman: [hal],
    bingkai: [overlay],
    contoh: async () => pesan,
    async tonton(semua) {
      for (const nama of semua) {
        for (const satu of pesan) await kirim(overlay, denganNama(satu, nama));
        await maju(overlay, 10);
      }
    },
    async berjalan() {
      for (const t of ['lr_efek', 'lr_papan', 'lr_hasil']) {
        const nama = `Sari${++pengirim}`;
        const contoh = t === 'lr_efek' ? pesan[0] : pesan.findLast((satu) => satu.t === t)!;
        await kirim(overlay, denganNama(contoh, nama));
        await mainSampai(overlay, async () => expect(await teksHalaman(overlay)).toContain(nama));
      }
    },
  };
}

/** What other services send to the app too. Without a live it shows their texts. */
const PESAN_APLIKASI = [
  { t: 'warn', text: 'Awas' },
  { t: 'cmd_ok', ok: false, pesan: 'Tidak bisa' },
  { t: 'feedAll', rows: [{ who: 'Ani', gift: 'Rose' }] },
  { t: 'logAll', lines: ['a'] },
  { t: 'ended', session: 's', reason: 'r', summary: {} },
];

/** A live from the PC: the game's window, the overlay that mirrors it, and the phone app that follows it. */
export async function bukaLivePc(app: Aplikasi, email: string) {
  const { klien, hal: hp } = await app.buka(email, '', async (hal) => {
    await hal.route(GAMBAR, (jalur) => jalur.abort());
    await hal.addInitScript(pasangDunia, BINGKAI_MS);
  });
  await klien.panggil('POST', '/v1/sessions', { game: 'tanjakan', gameId: 'tanjakan', asal: 'pc' });
  const { tokenJendela } = (await klien.panggil('GET', '/v1/me')).isi;

  // Side by side on an empty page of the service, where they share its clock.
  const siaran = await bukaJendela(`${app.asal}/overlay`, { width: 420, height: 320 });
  await siaran.evaluate((t) => {
    const bingkai = (query: string) =>
      `<iframe src="/game/index.html?${query}&t=${t}" style="width:200px;height:300px"></iframe>`;
    document.body.innerHTML = bingkai('suara=0&kualitas=rendah') + bingkai('mode=hud');
  }, encodeURIComponent(tokenJendela));
  await vi.waitUntil(() => siaran.frames().filter((satu) => satu.url().includes('/game/')).length === 2, SABAR);
  const [game, hud] = siaran.frames().slice(1);
  await tungguGame(game);
  const sedangLive = () => hp.getByText('Live sedang jalan dari PC.').waitFor();
  await sedangLive();

  const mawar = (user: Rekam) => ({ t: 'gift', gift: 'Rose', giftId: 5655, repeat: 3, end: true, user });
  let pengirim = 0;

  const korban: Korban = {
    halaman: [siaran, hp],
    bingkai: [game, hud, hp.mainFrame()],
    async contoh(bingkai) {
      const me = (await terakhir(bingkai, 'hello'))?.me;
      return me ? [{ t: 'me', me: { ...me, session: null } }, ...PESAN_APLIKASI] : [];
    },
    async tonton(semua) {
      const user = semua.map((name, i) => ({ id: `n${i}`, name, handle: name, avatar: AVATAR }));
      await klien.acara(...user.map(mawar), ...user.map((siapa) => ({ t: 'chat', text: siapa.name, user: siapa })));
      for (const by of semua)
        await kirim(game, { t: 'tn_aksi', kind: 'roket', n: 1, by, km: 'wilayahMaju', tp: 'maju' });
    },
    async berjalan() {
      const name = `Sari${++pengirim}`;
      expect((await klien.acara(mawar({ id: name, name }))).status).toBe(200);
      await tungguPesan(game, 'tn_aksi', { by: name });
      for (const bingkai of [game, hud]) {
        await mainSampai(bingkai, async () => expect(await teksHalaman(bingkai)).toContain(name));
      }
      await tungguPesan(hp.mainFrame(), 'ev', { e: { user: { name } } });
      await sedangLive();
      const keadaan = await game.evaluate(() => {
        const inti = (SV as PeganganTanjakan).game;
        return [inti.keadaanHud(), inti.car?.x];
      });
      expect(takMasukAkal(keadaan)).toEqual([]);
    },
  };
  return { ...korban, klien, hp };
}
