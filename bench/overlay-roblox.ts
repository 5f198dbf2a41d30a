/*
 * Floods the overlay page of each Roblox game with boards and gifts in a real browser, and
 * compares handling time, elements, timers and script size with their bounds. satuDetik runs
 * inside the page and plays one second on the hand clock; ukurOverlay opens the page, calls it
 * once per second of the flood and reduces the results to figures. The games take turns in one
 * browser.
 */
import { gzipSync } from 'node:zlib';
import type { Browser } from 'playwright-core';
import { papanDemo as papanMenara } from '../sv-game/roblox/menara/demo';
import { pilihDemo } from '../sv-game/roblox/umum/demo';
import { GAME_ROBLOX, type ModulRoblox } from '../sv-game/shared/roblox';
import { pasangSoketTangan } from '../uji/soket-tangan';
import { pasangJam } from './bantu/jam';
import { denganHalamanGame } from './bantu/ukur-game';
import { median, palingBanyak, type Ukuran } from './ukuran';

const GIFT_SEDETIK = 200;
const DETIK = 60;

declare global {
  /** The real clock, kept from before the hand clock took its place. */
  var jamAsli: () => number;
}

/** One second of the flood, in the page: a board, then gifts that each come from another viewer. */
function satuDetik({ papan, aksi, detik, jumlah }: { papan: object; aksi: string[]; detik: number; jumlah: number }) {
  // Reads the real clock, since the hand clock does not follow the time that the work takes. Only
  // what dariLayanan does before it returns is counted, not what it leaves to timers.
  function lama(pesan: object) {
    const mulai = jamAsli();
    dariLayanan(pesan);
    return jamAsli() - mulai;
  }
  const hasil = { papan: lama({ t: 'lr_papan', ...papan }), pop: [] as number[], elemen: 0, timer: 0 };
  for (let i = 0; i < jumlah; i++) {
    const id = aksi[i % aksi.length];
    const by = { name: `penonton_${detik}_${i}`, avatar: './hadiah/5487.webp' };
    const gift = { name: 'Rose', img: './hadiah/5655.webp' };
    // With 200 gifts this holds for i = 0, 50, 100 and 150, so four a second carry the extra
    // fields. For the others sorot is false, and spreading false adds nothing.
    const sorot = i % 50 === 0 && { sin: true, penerima: { nama: 'Host' }, dtk: 3 };
    hasil.pop.push(lama({ t: 'lr_efek', by, gift, km: id, pecah: [{ id, n: 1 }], repeat: 1, ...sorot }));
    // Steps of 1000 / 200 = 5 ms make the loop cover one second of page time. Counting after every
    // gift catches peaks that a single count at the end would miss.
    jamTangan.majuSekaligus(1000 / jumlah);
    hasil.elemen = Math.max(hasil.elemen, document.querySelectorAll('#hud *').length);
    hasil.timer = Math.max(hasil.timer, jamTangan.banyak);
  }
  return hasil;
}

async function ukurOverlay(peramban: Browser, alamat: string, K: ModulRoblox): Promise<Ukuran[]> {
  const hal = await peramban.newPage({ viewport: { width: 1920, height: 1080 } });
  const skrip: Promise<Buffer>[] = [];
  const galat: string[] = [];
  hal.on('pageerror', (satu) => galat.push(String(satu.stack)));
  hal.on('response', (jawab) => jawab.request().resourceType() === 'script' && skrip.push(jawab.body()));
  await hal.addInitScript('globalThis.__name = (f) => f; globalThis.jamAsli = performance.now.bind(performance)');
  await hal.addInitScript(pasangJam, Date.now());
  await hal.addInitScript(pasangSoketTangan);
  await hal.goto(`${alamat}?game=${K.GAME}&mode=hud&t=ukur`);
  await hal.locator('.w').first().waitFor({ state: 'attached' });
  // Drawn in software, the animations would take the cores from what is measured.
  await hal.addStyleTag({ content: 'html { opacity: 0 }' });
  await hal.evaluate(() => dariLayanan({ t: 'lr_live', live: true }));

  const papanDemo = K.GAME === 'menara' ? papanMenara : pilihDemo(K.GAME, false).papanDemo;
  const semua: ReturnType<typeof satuDetik>[] = [];
  for (let detik = 0; detik < DETIK; detik++) {
    // The argument runs from 15 to 34 and then starts over.
    const papan = papanDemo(15 + (detik % 20));
    // The function is sent to the page as source, so it can use its argument and the page's
    // globals, but no import or constant of this module. The gift count is therefore passed along.
    semua.push(await hal.evaluate(satuDetik, { papan, aksi: Object.keys(K.AKSI), detik, jumlah: GIFT_SEDETIK }));
  }
  // The bodies have to be read before the page closes.
  const isi = await Promise.all(skrip);
  await hal.close();
  if (galat.length > 0) throw new Error(galat.join('\n'));

  const terbanyak = (apa: 'elemen' | 'timer') => Math.max(...semua.map((satu) => satu[apa]));
  const banjir = `under ${GIFT_SEDETIK} gifts a second for ${DETIK} s`;
  return [
    palingBanyak('a board, median', median(semua.map(({ papan }) => papan)), 2, 'ms'),
    palingBanyak('a pop, median', median(semua.flatMap(({ pop }) => pop)), 2, 'ms'),
    palingBanyak(`most elements ${banjir}`, terbanyak('elemen'), 350, ''),
    palingBanyak(`most timers ${banjir}`, terbanyak('timer'), 40, ''),
    palingBanyak('compressed script', isi.reduce((jumlah, satu) => jumlah + gzipSync(satu).length, 0) / 1000, 60, 'KB'),
    palingBanyak('scripts of the 3D library', isi.filter((satu) => satu.includes('WebGLRenderer')).length, 0, ''),
  ].map((satu) => ({ ...satu, nama: `Overlay of ${K.GAME}, ${satu.nama}` }));
}

/** What the overlays of the Roblox games cost the streamer's computer, measured on the built page. */
export const ukur = () =>
  denganHalamanGame(async (peramban, alamat) => {
    const hasil: Ukuran[] = [];
    for (const K of Object.values(GAME_ROBLOX)) hasil.push(...(await ukurOverlay(peramban, alamat, K)));
    return hasil;
  });
