/*
 * Runs the scenes in a browser page and checks their lengths, cameras, sounds and positions.
 * `bangun` runs inside the page, so it can use only what it imports there, and what it returns
 * stays there behind a handle. Each test opens its own page, and its callback sends back plain
 * values for `expect`. Time is simulated in steps of 0.02 seconds, so the scenes do not wait for a
 * real clock.
 */
import { expect, test } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';

/** A manager beside the world, the zombie and a round; nothing is drawn. */
async function bangun() {
  const { buatDuniaZombi, buatTokohZombi } = await import('/game/zombi/dunia/index.ts');
  const { siapkan } = await import('/game/zombi/inti/bantu-uji.ts');
  const { buatAksiLapar } = await import('/game/zombi/aksi/lapar/index.ts');
  const { KIND_LAPAR_ZOMBI } = await import('/game/zombi/aksi/info.ts');
  const three: typeof import('three') = await import('/game/@id/three' as string);
  const { S, kirim } = siapkan();
  const scene = new three.Group();
  const camera = new three.PerspectiveCamera();
  const bunyi: string[] = [];
  const aksi = buatAksiLapar({
    ...{ S, scene, camera, fx: null, zombi: buatTokohZombi(), dunia: buatDuniaZombi(new three.Scene()) },
    kualitas: 'rendah',
    rend: { pulseBloom() {} },
    suara: { aksi: (kind: string) => bunyi.push(kind) },
  });

  /** Plays until no scene is left; gives the seconds, to a tenth. */
  function habiskan(tiapBingkai = (_t: number) => {}) {
    let t = 0;
    while (aksi.jumlah() > 0) {
      t += 0.02;
      aksi.update(0.02, t);
      tiapBingkai(t);
    }
    // The rounding removes the error of adding 0.02 many times.
    return Math.round(10 * t) / 10;
  }
  function semuaTerhingga() {
    let terhingga = true;
    scene.updateMatrixWorld();
    scene.traverseVisible((benda) => {
      // Copies keep their matrices in a buffer of their own, so `matrixWorld` would not show a NaN
      // in them.
      const salinan = benda instanceof three.InstancedMesh ? benda.instanceMatrix.array : [];
      terhingga &&= [...benda.matrixWorld.elements, ...salinan].every(Number.isFinite);
    });
    return terhingga;
  }
  return { three, S, kirim, scene, camera, aksi, bunyi, habiskan, semuaTerhingga, KIND_LAPAR_ZOMBI };
}

const buka = async () => (await bukaHalaman('/kosong')).evaluateHandle(bangun);

test('every scene plays for its time and leaves; a ride is as long as its pause and stays above the ground', async () => {
  const hasil = await (await buka()).evaluate(({ aksi, scene, habiskan, semuaTerhingga, KIND_LAPAR_ZOMBI }) => {
    const baris = KIND_LAPAR_ZOMBI.map((kind: string) => {
      const { kamera } = aksi.mulai(kind);
      const tunda = aksi.mulai(kind, { ditunda: true });
      let jalan = 0;
      let sehat = tunda.kamera === null;
      const lama = habiskan((t) => {
        const pose = kamera?.(t);
        // The last second with a pose remains, so `jalan` is the length of the ride, or 0 without
        // one.
        if (pose) jalan = Math.round(t);
        sehat &&= semuaTerhingga() && (!pose || pose.pos[1] >= 0.35);
      });
      // A failed check replaces the numbers, so `expect` names the kind that broke.
      return [kind, sehat && scene.children.every(({ visible }) => !visible) ? [lama, jalan] : 'broken'];
    });
    aksi.bersih();
    return { ...Object.fromEntries(baris), sisa: scene.children.length };
  });
  expect(hasil).toEqual({
    ...{ esteh: [3.2, 0], sandal: [3.4, 0], tahu: [3.8, 0], bakso: [4.2, 0], skuter: [4.6, 0] },
    ...{ layangan: [8, 5], odong: [9, 6], bus: [10, 7], meteor: [11, 8], nenek: [13, 10] },
    ...{ kerupukLapar: [3, 0], bakiakLapar: [3.5, 0], sisa: 0 },
  });
});

test('joins and a running push lengthen a scene up to its limit; likes, waiting gifts and the other team are silent', async () => {
  const hasil = await (await buka()).evaluate(({ S, kirim, aksi, bunyi, habiskan }) => {
    function gabungan(kind: string, banyak: number, ditunda = false) {
      const kamera = Array.from({ length: banyak }, () => aksi.mulai(kind, { ditunda }).kamera).filter(Boolean).length;
      // The count of actors is read first, since `habiskan` plays them all out.
      return { aktor: aksi.jumlah(), kamera, lama: habiskan() };
    }
    function didorong(detik: number) {
      kirim('sandal');
      aksi.mulai('sandal');
      return habiskan((t) => {
        if (t > detik) S.dorong.length = 0;
      });
    }
    const gabung = [
      gabungan('bus', 3),
      gabungan('kerupukLapar', 30),
      gabungan('tahu', 30, true),
      gabungan('durian', 1),
    ];
    // `bunyi` is copied before the pushes run, whose sandal starts would add their own sounds.
    return { gabung, bunyi: [...bunyi], dorong: [didorong(1), didorong(4.05), didorong(99)] };
  });
  // Two joins add 1 second each to the bus's 10. For the sandal's 3.4, a push until 4.05 plus its
  // tail of 0.85 gives 4.9, and an endless push stops at twice the length, 6.8.
  expect(hasil).toEqual({
    gabung: [
      { aktor: 1, kamera: 1, lama: 12 },
      { aktor: 1, kamera: 0, lama: 5 },
      { aktor: 1, kamera: 0, lama: 6 },
      { aktor: 0, kamera: 0, lama: 0 },
    ],
    bunyi: ['bus', 'bus', 'bus'],
    dorong: [3.4, 4.9, 6.8],
  });
});

test('the bus never runs through the camera, and is soon in sight when no pause shows it', async () => {
  const hasil = await (await buka()).evaluate(({ three, S, aksi, scene, camera, habiskan }) =>
    [0, 150].map((laju) => {
      const kotak = new three.Box3();
      const ikuti = () => camera.position.set(0.7 * S.x, 3.2, 7 - S.pos);
      let kena = 0;
      let diDepan = 0;
      S.jeda = laju > 0 ? 0 : 7;
      ikuti();
      aksi.mulai('bus');
      // The body is found by its place in the tree, so another order there would measure another
      // object.
      const [badan] = scene.children[0].children[0].children;
      habiskan((t) => {
        // As in the game, the camera moves after the scenes.
        scene.updateMatrixWorld();
        kena += Number(kotak.setFromObject(badan).containsPoint(ikuti()));
        // `||=` keeps the first second in which the whole body is ahead of the zombie.
        if (kotak.max.z < -S.pos) diDepan ||= Math.round(t);
        S.pos += 0.02 * laju;
      });
      return [kena, diDepan];
    }),
  );
  expect(hasil).toEqual([
    [0, 8],
    [0, 5],
  ]);
});
