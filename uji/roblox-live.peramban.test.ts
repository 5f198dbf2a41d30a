import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it, onTestFinished } from 'vitest';
import { NAMA_DEMO } from '../sv-game/roblox/bersama/nama-demo';
import { jalankanAplikasiHp } from './aplikasi-hp';
import { bukaHalaman, type HalamanUji } from './peramban';

// The whole road of a game that is played in Roblox, by the three pages that a streamer has open: the simulator with its
// pretended game, the phone, and the overlay on the broadcast.

let app: Awaited<ReturnType<typeof jalankanAplikasiHp>>;
beforeAll(async () => {
  app = await jalankanAplikasiHp();
});
afterAll(() => app.tutup());

const ADA_DEMO = new RegExp([...NAMA_DEMO, 'kak_sinta'].join('|'));

/** A slot of the overlay, and what it must say. */
type Bacaan = [slot: string, teks: RegExp];

interface Baris {
  game: string;
  nama: string;
  /** Rules under which no round begins or ends before the test says so. */
  aturan?: object;
  /** A round begins with the start button. */
  lomba?: boolean;
  /** What Sari sends, and how often. */
  gift: [nama: string, banyak: number];
  /** Her gift, her place during the round, and the round's winners. */
  pop: Bacaan;
  papan: Bacaan;
  juara: Bacaan;
  /** The round's score, her coins and her gift's action in the report. */
  laporan: RegExp;
}

const LOMBA: Pick<Baris, 'lomba' | 'gift' | 'papan'> = {
  lomba: true,
  gift: ['Doughnut', 2],
  papan: ['peringkat', /LANGSUNG.* #?1 S Sari/],
};

const BARIS: Baris[] = [
  {
    ...{ ...LOMBA, game: 'lari', nama: 'Adu Sprint', aturan: { lobi: 120 } },
    pop: ['aksi', /Sari ▲ 🎒 Jet Pack ×2/],
    juara: ['juara', /JUARA LOMBA 1 Pantai Tropis · 2 pelari .*🥇 Sari/],
    laporan: /Penonton menang 0–1 .*Sari 60 .*Jet Pack ×2/,
  },
  {
    ...{ ...LOMBA, game: 'jelajah', nama: 'Jelajah Jauh', aturan: { lobi: 120 } },
    pop: ['aksi', /Sari ▲ .* Kilat Kuning ×2/],
    juara: ['juara', /JUARA LOMBA 1 Jelajah Jauh · 2 pelari .*🥇 Sari/],
    laporan: /Penonton menang 0–1 .*Sari 60 .*Kilat Kuning ×2/,
  },
  {
    ...{ ...LOMBA, game: 'gerobak', nama: 'Pedati Ngebut' },
    pop: ['aksi', /Sari ▲ 🪢 Tarik Tambang ×2/],
    juara: ['juara', /JUARA LOMBA 1 Pedati Ngebut · 2 penumpang .*🥇 Sari/],
    laporan: /Penonton menang 0–1 .*Sari 60 .*Tarik Tambang ×2/,
  },
  {
    ...{ game: 'sultanbola', nama: 'Sultan Bola', aturan: { perBabak: 50 }, gift: ['Hand Heart', 25] },
    pop: ['aksi', /Sari ▲ .* Hujan Bola ×25/],
    papan: ['raja', /1 S Sari \d+ gol/],
    juara: ['juara', /Babak 1 .*🥇 Sari/],
    // Chance decides the kicks, and a drawn round has no score.
    laporan: /Sari 2.500 .*Hujan Bola ×25/,
  },
  {
    ...{ game: 'menara', nama: 'Candi Awan', gift: ['TikTok', 60] },
    pop: ['sorot', /Sari TikTok ×60 Kulit Pisang −600 tangga/],
    papan: ['top', /TOP TURUN 1 S Sari 60/],
    juara: ['podium', /Tembok jebol · Ronde 1 .*TIM TURUN S Sari 60 koin/],
    laporan: /Tim TURUN menang 0–1 .*Sari Tim TURUN 60 .*Kulit Pisang ×60/,
  },
];

const tombol = (hal: Page, name: string) => hal.getByRole('button', { name, exact: true });

/** What can be read in an element, on one line, without what only joins its words; nothing while it is hidden. */
const baca = (isi: HTMLElement | null) =>
  // biome-ignore lint/performance/useDomNodeTextContent: hidden text must not count
  isi?.checkVisibility({ visibilityProperty: true }) ? isi.innerText.replace(/\u2060/g, '').replace(/\s+/g, ' ') : '';
const terbaca = (hal: Page, pilih: string) => hal.$eval<string, HTMLElement>(pilih, baca);

/** The page itself looks out for it: a gift's card shows for some seconds only. */
const tunggu = (overlay: Page, [slot, teks]: Bacaan) =>
  overlay.waitForFunction(`${teks}.test((${baca})(document.querySelector('[data-w="${slot}"]')))`);

/** A page that is closed with its test: an open one would go on asking the service, and drawing. */
function selamaUji(hal: HalamanUji) {
  onTestFinished(() => hal.context().close());
  return hal;
}

/** Opens a game on the simulator's page, and gives its row there and the code that it shows. */
async function bukaDiSimulator(sim: Page, game: string) {
  await sim.getByRole('combobox', { name: 'Game' }).selectOption(game);
  const jawaban = sim.waitForResponse('**/roblox/buka');
  await tombol(sim, 'Open').click();
  const server = sim.locator(`[data-server="${(await (await jawaban).json()).id}"]`);
  return { server, kode: (await server.getByText(/^Code/).innerText()).replace('Code ', '') };
}

it.each(BARIS)(
  '$game leads from the code of a pretended game over gifts and winners to the report',
  async ({ game, nama, aturan, lomba, gift, pop, papan, juara, laporan }) => {
    const sim = selamaUji(await bukaHalaman(`${app.asal}/sim`));
    const { server, kode } = await bukaDiSimulator(sim, game);

    // A second try must be a new streamer again.
    const host = `host${Date.now()}`;
    const { hal, klien } = await app.buka(`${host}@contoh.id`, '#/hp/game');
    const hp = selamaUji(hal);
    await klien.panggil('PUT', `/v1/games/${game}/settings`, { settings: { aturan } });
    await tombol(hp, `Pilih ${nama}`).click();
    await hp.getByRole('link', { name: 'Beranda' }).click();
    await hp.getByLabel('Kode sambung 6 angka').fill(kode);
    await tombol(hp, 'Sambungkan').click();
    await hp.getByText('Game Roblox tersambung').waitFor();

    const alamat = await server.getByRole('link', { name: 'Overlay' }).getAttribute('href');
    const overlay = selamaUji(await bukaHalaman(`${app.asal}${alamat}`, { viewport: { width: 360, height: 640 } }));
    const semua = () => expect.poll(() => terbaca(overlay, '#hud'));
    await semua().toMatch(ADA_DEMO);
    await tombol(hp, 'Mulai Live').click();
    await tombol(hp, 'Ya, mulai live').click();
    await hp.getByText(`${nama} di Roblox`).waitFor();
    await semua().not.toMatch(ADA_DEMO);

    await sim.getByRole('combobox', { name: 'Live' }).selectOption({ label: `@${host} · ${game}` });
    await sim.getByLabel('Count').fill(String(gift[1]));
    await Promise.all([tunggu(overlay, pop), sim.locator(`#gift [data-nama="${gift[0]}"]`).click()]);
    if (lomba) await server.getByRole('button', { name: 'Start the race' }).click();
    await tunggu(overlay, papan);

    // The broadcast program loads its page anew in mid-round.
    await overlay.reload();
    await overlay.locator('.w').first().waitFor({ state: 'attached' });
    await tunggu(overlay, papan);
    expect(await terbaca(overlay, '#hud')).not.toMatch(ADA_DEMO);

    await Promise.all([tunggu(overlay, juara), server.getByRole('button', { name: 'End the round now' }).click()]);

    await tombol(hp, 'Akhiri live').click();
    await tombol(hp, 'Ya, akhiri').click();
    await semua().toMatch(ADA_DEMO);
    await hp.getByText('Pengendali Roblox').waitFor();
    await hp.getByRole('navigation').getByRole('link', { name: 'Riwayat' }).click();
    await hp.getByRole('link', { name: new RegExp(`${nama}.*${gift[1]} gift`) }).click();
    await expect.poll(() => terbaca(hp, 'main')).toMatch(laporan);
    const { session } = (await klien.panggil('GET', `/v1/sessions/${hp.url().split('/').at(-1)}`)).isi;
    expect(session.summary.rounds).toBe(1);
    expect([...sim.galat, ...hp.galat, ...overlay.galat]).toEqual([]);
  },
  180_000,
);
