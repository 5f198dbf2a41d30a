/*
 * Runs the race page in a browser and checks its gift scenes, sender labels, dressed seats and
 * rebuilt course from inside the page. The tests share one page, opened before the first of them,
 * so what one test sets stays for the next. Time passes in the scenes only as the tests call
 * `update` or `render` with a step of their own.
 */
import type { Sprite } from 'three';
import { beforeAll, expect, test } from 'vitest';
import { bukaGame3d } from '../../../../uji/halaman-3d';
import type { DasarSungai } from '../../bersama/halaman';
import type { PeganganPacu } from '../mulai';

let hal: Awaited<ReturnType<typeof bukaGame3d>>;

beforeAll(async () => {
  hal = await bukaGame3d('pacu');
  // Waits for the game to be ready; `void` drops the result, so no value has to leave the page.
  await hal.evaluate(async () => void (await (SV as PeganganPacu).game.siap));
});

test('each scene rocks the boat that it is meant for, merges quick gifts and ends', async () => {
  const hasil = await hal.evaluate(() => {
    const { aksi } = (SV as PeganganPacu).game;
    // Plays the scenes in steps of 0.05 s and collects each axis that moved, with boat and sign.
    // An axis that swings both ways would appear twice, one that stays 0 not at all.
    function main(detik: number) {
      const gerak = new Set<string>();
      for (let t = 0; t < detik; t += 0.05) {
        const { goyang, goyangL } = aksi.update(0.05, t, { bowK: 0, xK: -3, bowL: 0, xL: 3 });
        for (const [sisi, sumbu] of [
          ['K', goyang],
          ['L', goyangL],
        ] as const) {
          for (const [nama, nilai] of Object.entries(sumbu))
            if (nilai) gerak.add(`${sisi} ${nilai > 0 ? '+' : '-'}${nama}`);
        }
      }
      return [...gerak].sort().join(', ');
    }
    const kirim = (kind: string, detik: number) => {
      aksi.mulai({ kind, n: 1, names: [], per: {} });
      return [main(detik), aksi.count()];
    };
    const sendiri = ['layang', 'meriam', 'jaring', 'gajah', 'buayaGigit', 'bono', 'nagaHadang', 'likeKawan'].map(
      (kind) => [kind, ...kirim(kind, 5.5)],
    );
    // The gifts come at about 0, 0.5, 1.25, 2.5 and 2.6 s, and the count is read just before the
    // next one. The second adds no scene, the third does, and after 4 s without a gift all have
    // ended.
    return { sendiri, beruntun: [0.5, 0.75, 1.25, 0.1, 4].map((detik) => kirim('jaring', detik)[1]) };
  });
  expect(hasil.sendiri).toEqual([
    ['layang', 'K +pitch', 0],
    ['meriam', 'L +roll', 0],
    ['jaring', 'K +pitch', 0],
    ['gajah', 'K +angkat, K +roll', 0],
    ['buayaGigit', 'K +yaw, K -pitch', 0],
    ['bono', 'K +angkat, K +roll, K -pitch', 0],
    ['nagaHadang', 'K +roll, K -pitch', 0],
    ['likeKawan', '', 0],
  ]);
  expect(hasil.beruntun).toEqual([1, 1, 2, 2, 0]);
});

test('a scene names its sender only while the shot shows it', async () => {
  const terlihat = await hal.evaluate(() => {
    const { aksi } = (SV as PeganganPacu).game;
    const { camera } = SV as unknown as Pick<DasarSungai, 'camera'>;
    aksi.mulai({ kind: 'jaring', n: 1, names: ['Rina'], per: {} });
    aksi.update(0.05, 0, { bowK: 0, xK: -3, bowL: 0, xL: 3 });
    camera.position.set(0, 12, 45);
    // From z = 45 the camera first looks back at the boats, then at z = 90, away from them.
    return [0, 90].map((z) => {
      camera.lookAt(0, 0, z);
      // `lookAt` changes only the rotation, and no frame is drawn here that would renew the
      // matrices.
      camera.updateMatrixWorld();
      return aksi.label(camera).map(({ teks }) => teks);
    });
  });
  expect(terlihat).toEqual([['Rina'], []]);
});

test('a supporter’s seat is dressed by level and given back plain', async () => {
  const hasil = await hal.evaluate(() => {
    const { game } = SV as PeganganPacu;
    const { pendayung, bilahM } = game.kawan;
    const kursi = pendayung[pendayung.length - 1];
    game.regu.tambah('kawan', 'Rina', 5000);
    return [true, false].map((namaPendayung) => {
      game.atur({ aturan: { namaPendayung } });
      game.render(0.3);
      // One visible sprite is not enough to count as a mark; `bertanda` asks for more than one.
      const sprite = kursi.g.children.filter((anak) => (anak as Sprite).isSprite && anak.visible).length;
      return { bertanda: sprite > 1, besar: kursi.g.scale.x, emas: kursi.bilah.material !== bilahM };
    });
  });
  expect(hasil).toEqual([
    { bertanda: true, besar: 1.12, emas: true },
    { bertanda: false, besar: 1, emas: false },
  ]);
});

test('another course length moves the gate and leaves nothing of the old world behind', async () => {
  const [awal, panjang, akhir] = await hal.evaluate(async () => {
    const { game } = SV as PeganganPacu;
    const { scene, rend } = SV as unknown as Pick<DasarSungai, 'scene' | 'rend'>;
    const hasil = [];
    // The first and third rounds have the same length, so any object, geometry or texture left
    // over from the 5000 course shows as a difference.
    for (const panjang of [200, 5000, 200]) {
      game.atur({ aturan: { panjang } });
      game.render(0);
      await game.dunia.siap;
      // Draws again after loading, as the renderer counts geometries and textures when it first
      // uses them.
      game.render(0);
      hasil.push({ finis: game.dunia.finis.position.z, benda: scene.children.length, ...rend.renderer.info.memory });
    }
    return hasil;
  });
  expect([awal.finis, panjang.finis]).toEqual([-200, -5000]);
  expect(akhir).toEqual(awal);
});
