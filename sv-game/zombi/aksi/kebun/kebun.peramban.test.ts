import { expect, test } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';

/** A manager on a bare scene. Idle moments come only when the test gives them. */
async function bangun() {
  const three: typeof import('three') = await import('/game/@id/three' as string);
  const { buatAksiKebun } = await import('/game/zombi/aksi/kebun/index.ts');
  const { AKTOR_KEBUN } = await import('/game/zombi/aksi/kebun/daftar.ts');
  const { buatTokohZombi } = await import('/game/zombi/dunia/index.ts');
  const { buatIntiZombi } = await import('/game/zombi/inti/index.ts');
  const { buatEfekPartikel } = await import('/game/runtime/tiga-d/partikel.ts');
  const { buatPengolah3d } = await import('/game/runtime/tiga-d/penggambar.ts');
  const senggang = new Map<number, IdleRequestCallback>();
  let nomor = 0;
  window.requestIdleCallback = (kerja) => senggang.set(++nomor, kerja) && nomor;
  window.cancelIdleCallback = (batal) => senggang.delete(batal);

  const scene = new three.Scene().add(Object.assign(new three.DirectionalLight(), { castShadow: true }));
  const camera = new three.PerspectiveCamera(90, 1, 0.1, 400).translateZ(20);
  const rend = buatPengolah3d(document.createElement('canvas'), 'rendah');
  const fx = buatEfekPartikel(scene, 0.4);
  rend.setup(scene, camera);
  const { S } = buatIntiZombi();
  const bunyi: string[] = [];
  const suara = { aksi: (kind: string) => bunyi.push(kind) };
  const ctx = { scene, fx, camera, rend, zombi: buatTokohZombi(), dunia: null, S, kualitas: 'rendah' as const, suara };
  let jam = 0;

  function buat(pemanasan = false) {
    const aksi = buatAksiKebun({ ...ctx, pemanasan });
    function maju(detik: number, tiapFrame?: () => void) {
      for (let i = 0; i < Math.round(detik * 30); i++) {
        jam += 1 / 30;
        aksi.update(1 / 30, jam);
        tiapFrame?.();
      }
    }
    return { ...aksi, maju };
  }
  function habiskanSenggang() {
    for (const [kunci, kerja] of senggang) {
      senggang.delete(kunci);
      kerja({ didTimeout: false, timeRemaining: () => 50 });
    }
  }
  /** The matrices of all that a scene draws. */
  function tergambar(kind: string) {
    const semua: import('three').Matrix4[] = [];
    scene.getObjectByName(kind)?.traverseVisible((benda) => {
      benda.updateWorldMatrix(true, false);
      if (benda instanceof three.InstancedMesh) {
        for (let i = 0; i < benda.count; i++) {
          semua.push(new three.Matrix4().fromArray(benda.instanceMatrix.array, 16 * i).premultiply(benda.matrixWorld));
        }
      } else if (benda instanceof three.Mesh) semua.push(benda.matrixWorld);
    });
    return semua.filter((matriks) => matriks.determinant() !== 0);
  }
  return { KIND: Object.keys(AKTOR_KEBUN), scene, rend, S, bunyi, senggang, buat, habiskanSenggang, tergambar };
}

const buka = async () => (await bukaHalaman('/kosong')).evaluateHandle(bangun);

test('every scene plays for its length, and a peak has a ride as long as its pause', async () => {
  const hasil = await (await buka()).evaluate(({ KIND, buat, tergambar }) => {
    const aksi = buat();
    return KIND.map((kind) => {
      const { lama, kamera } = aksi.mulai(kind);
      let utuh = true;
      aksi.maju(lama - 0.1, () => {
        const semua = tergambar(kind);
        utuh &&= semua.every(({ elements }) => elements.every(Number.isFinite));
      });
      const tampak = tergambar(kind).length > 0;
      aksi.maju(0.2);
      let jeda = 0;
      while (kamera?.(jeda)) jeda += 0.25;
      return `${kind} ${lama} ${jeda} ${utuh && tampak && aksi.jumlah() === 0 && tergambar(kind).length === 0}`;
    });
  });
  expect(hasil).toEqual([
    ...['cabai 3.2 0 true', 'pisang 3.4 0 true', 'durian 3.8 0 true', 'mertua 4.2 0 true', 'sapu 4.6 0 true'],
    ...['jengkol 8 5 true', 'orangan 9 6 true', 'putrimalu 10 7 true', 'padi 11 8 true', 'bangkai 13 10 true'],
    ...['kerupukKebun 3 0 true', 'bakiakKebun 3.5 0 true'],
  ]);
});

test('joins and refused gifts sound but bring no ride; deferred ones, likes and the other team are silent', async () => {
  const hasil = await (await buka()).evaluate(({ buat, bunyi }) => {
    const aksi = buat();
    const jalur = [
      aksi.mulai('bus'),
      aksi.mulai('bangkai', { ditunda: true }),
      ...['kerupukKebun', 'bangkai', 'jengkol', 'jengkol', 'padi', 'sapu', 'mertua', 'durian', 'cabai'].map((kind) =>
        aksi.mulai(kind),
      ),
    ].map(({ kamera }) => Number(kamera !== null));
    return { jalur: jalur.join(''), bunyi: bunyi.join(' '), jumlah: aksi.jumlah() };
  });
  expect(hasil).toEqual({
    jalur: '00011010000',
    bunyi: 'bangkai jengkol jengkol padi sapu mertua durian cabai',
    jumlah: 6,
  });
});

test('joins add figures up to a limit, and a flood of likes cannot keep the rack up', async () => {
  const hasil = await (await buka()).evaluate(({ buat, tergambar }) => {
    const tambahan = ['cabai', 'pisang', 'durian', 'mertua', 'orangan', 'putrimalu', 'bakiakKebun'].map((kind) => {
      const [sendiri, ramai] = [1, 20].map((gift) => {
        const aksi = buat();
        for (let i = 0; i < gift; i++) aksi.mulai(kind);
        aksi.maju(kind === 'mertua' || kind === 'durian' ? 0.5 : 2);
        const banyak = tergambar(kind).length;
        aksi.bersih();
        return banyak;
      });
      return ramai - sendiri;
    });
    const aksi = buat();
    let frame = 0;
    do {
      aksi.mulai('kerupukKebun');
      aksi.maju(1 / 30);
    } while (aksi.jumlah() > 0 && ++frame < 300);
    return { tambahan, lamaRak: frame / 30 };
  });
  expect(hasil.tambahan).toEqual([2, 3, 2, 2 + 14, 2 * 8, 9, 2]);
  expect(hasil.lamaRak).toBeCloseTo(5, 1);
});

test('no rice grows in the kitchen, and the corpse flower stays where it was planted, but for one without a pause', async () => {
  const hasil = await (await buka()).evaluate(({ buat, S, scene, tergambar }) => {
    const aksi = buat();
    S.pos = 880;
    S.jeda = 10;
    aksi.mulai('padi');
    aksi.mulai('bangkai');
    let terjauh = 0;
    aksi.maju(2.5, () => {
      for (const { elements } of tergambar('padi')) terjauh = Math.max(terjauh, -elements[14]);
    });
    S.pos = 700;
    S.jeda = 0;
    const bunga = () => [aksi.maju(1), scene.getObjectByName('bangkai')?.position.toArray()][1];
    const ditanam = bunga();
    aksi.mulai('bangkai');
    const ikut = bunga();
    aksi.bersih();
    // At the door it breaks through the porch, until he is swept away from there.
    S.pos = 899;
    aksi.mulai('bangkai');
    const diTeras = bunga();
    S.pos = 700;
    return { terjauh, bunga: [ditanam, ikut, diTeras, bunga()] };
  });
  expect(hasil.terjauh).toBeGreaterThan(886);
  expect(hasil.terjauh).toBeLessThanOrEqual(888);
  expect(hasil.bunga).toEqual([
    [-7.2, 0, -894],
    [-7.2, 0, -742],
    [1.6, 0.6, -900],
    [-7.2, 0, -742],
  ]);
});

test('after the idle steps no scene needs a new shader, and a cleared manager leaves nothing behind', async () => {
  const hasil = await (await buka()).evaluate(async ({ KIND, buat, habiskanSenggang, senggang, scene, rend }) => {
    const { info } = rend.renderer;
    const ukur = () => ({ ...info.memory, program: info.programs?.length, benda: scene.children.length });
    function mainkanSemua(aksi: ReturnType<typeof buat>) {
      for (const kind of KIND) for (const ditunda of [false, true, false]) aksi.mulai(kind, { ditunda });
      for (const detik of [1.3, 1.5, 1.3]) {
        aksi.maju(detik);
        // A long frame, so that no swell of the glow is left to draw.
        rend.render(99);
      }
      aksi.bersih();
      return ukur();
    }
    const kosong = ukur();
    const pertama = buat(true);
    const benda = scene.children.length;
    habiskanSenggang();
    while (scene.children.length === benda) await new Promise((lanjut) => setTimeout(lanjut, 10));
    rend.render(99);
    const siap = ukur();
    return { kosong, siap, sekali: mainkanSemua(pertama), duaKali: mainkanSemua(buat(true)), menunggu: senggang.size };
  });
  expect(hasil.sekali.program).toBe(hasil.siap.program);
  expect(hasil.sekali.benda).toBe(hasil.kosong.benda);
  expect(hasil.duaKali).toEqual(hasil.sekali);
  expect(hasil.menunggu).toBe(0);
});
