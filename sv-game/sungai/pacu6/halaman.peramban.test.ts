/*
 * Steps the real page's race by hand inside a browser, reads the overlay at the finish and after
 * the restart, and collects failed requests and three.js console messages on the way.
 */
import { expect, test } from 'vitest';
import { bukaGame3d } from '../../../uji/halaman-3d';
import type { PeganganPacu6 } from './mulai';

test('loads whole, draws its crowds, names the winner and starts again', async () => {
  const galat: string[] = [];
  const hal = await bukaGame3d('pacu6', (baru) => {
    baru.on('response', (jawab) => jawab.status() >= 400 && galat.push(jawab.url()));
    baru.on('console', (pesan) => pesan.text().includes('THREE.') && galat.push(pesan.text()));
  });

  const hasil = await hal.evaluate(async () => {
    const { game, scene } = SV as unknown as PeganganPacu6;
    await game.siap;
    const teks = (pemilih: string) => [...document.querySelectorAll(pemilih)].map((el) => el.textContent);
    while (!game.S.hasil) game.step(1 / 120);
    game.render(0);
    const finis = { judul: teks('.p6-hasil h2'), klasemen: teks('.p6-klasemen span'), kamera: teks('.p6-kamera') };
    while (game.S.ronde === 1) game.step(1 / 120);
    game.render(0);
    // Only instanced crowds with their own depth material are counted; the 132 are six boats of 22
    // rowers.
    const kerumunan = scene.children.flatMap((anak) =>
      anak.customDepthMaterial && 'count' in anak ? [anak.count] : [],
    );
    // The first span holds the leader's name, so slice(1) leaves the gaps alone.
    return { ...finis, kerumunan, sesudah: teks('.p6-hasil h2'), sebaris: teks('.p6-klasemen span').slice(1) };
  });

  // The pattern refuses "-0 m": a gap that rounds to zero has to lose its sign.
  expect(hasil).toEqual({
    judul: [`${hasil.klasemen[0]?.toUpperCase()} MENANG!`],
    klasemen: [expect.any(String), ...Array(5).fill(expect.stringMatching(/^(-[1-9]\d*|0) m$/))],
    kamera: ['Kamera · Depan'],
    kerumunan: [132, 130, 130],
    sesudah: [],
    sebaris: Array(5).fill('0 m'),
  });
  expect(galat).toEqual([]);
});
