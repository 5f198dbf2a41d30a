/*
 * Runs the real core, motion and drawing code of the host inside a browser page. `bukaHost` leaves
 * a handle to a small kit in that page, and each test evaluates its steps there and sends back
 * only plain data to compare. Time passes only through `main`, in fixed steps of 1/60 second, so
 * the results do not hang on the speed of the machine.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

async function bukaHost() {
  const hal = await bukaHalaman();
  return hal.evaluateHandle(async () => {
    document.head.innerHTML = '<base href="/game/">';
    const { buatPermukaan } = await import('/game/runtime/kanvas/permukaan.ts');
    const { keadaanTangga: S, konteksTangga, resetVisual } = await import('/game/tangga/keadaan.ts');
    const { buatIntiTangga } = await import('/game/tangga/inti/klasik.ts');
    const { gerakHost } = await import('/game/tangga/host/gerak.ts');
    const { muatAsetTangga } = await import('/game/tangga/aset/pemuat.ts');
    let inti = buatIntiTangga({ S });

    function main(detik: number) {
      // A fraction rounds up to a whole tick: 0.07 seconds is 4.2 ticks, so five are run.
      for (let tick = 0; tick < 60 * detik; tick++) {
        inti.langkah(1 / 60);
        gerakHost(1 / 60);
      }
    }
    /** A new game in which each of these lanes runs three flows. */
    function mulai(lajur: string[]) {
      // `main` reads the variable `inti` at each tick, so it steps this new core from here on.
      inti = buatIntiTangga({ aturan: { sinematik: 'mati' }, S, jalur: konteksTangga.J });
      resetVisual();
      inti.ke(505);
      gerakHost(0);
      for (const kind of lajur) inti.terimaGift({ kind, by: 'Sari' });
      main(0.9);
      // The copies need ids of their own, since the balloons are kept by flow id; the first set
      // keeps the ids it had.
      S.arus = [0, 1, 2].flatMap((i) => S.arus.map((arus) => ({ ...arus, id: arus.id + 100 * i })));
    }
    return {
      ...{ S, main, mulai, ctx: buatPermukaan(240, 240) },
      muat: () => muatAsetTangga({ grup: ['host', 'naik', 'turun'] }),
      ...(await import('/game/tangga/aset/hilang.ts')),
      ...(await import('/game/tangga/host/gambar.ts')),
      ...(await import('/game/tangga/host/prop/gambar.ts')),
    };
  });
}

it('draws him and every prop without and with the pictures, missing none and leaving the context as it was', async () => {
  const hasil = await (await bukaHost()).evaluate(async ({ S, ctx, ...host }) => {
    const lajur = ['naik', 'turun'].flatMap((sisi) => [1, 2, 3, 4].map((tier) => sisi + tier));
    const hilang = host.pantauAsetHilang();
    const salah: string[] = [];
    function tampak(...pelukis: (typeof host.gambarHost)[]) {
      ctx.reset();
      ctx.translate(120 - S.vis.x, 180 - S.vis.y);
      // Taken after the shift that puts him in view, so the check finds just what the painters
      // themselves leave behind.
      const sebelum = ctx.getTransform().toString();
      for (const lukis of pelukis) lukis(ctx, S.now);
      const utuh = ctx.globalAlpha === 1 && ctx.globalCompositeOperation === 'source-over';
      // A frame passes only if at least one byte of the picture is not zero, so a painter that
      // draws nothing fails too.
      return utuh && ctx.getTransform().toString() === sebelum && ctx.getImageData(0, 0, 240, 240).data.some(Boolean);
    }
    function periksa(seni: string) {
      // Each of the eight lanes alone, then all together: nine games of six frames in each pass.
      for (const berjalan of [...lajur.map((satu) => [satu]), lajur]) {
        host.mulai(berjalan);
        for (let i = 0; i < 6; i++) {
          host.main(0.07);
          if (!tampak(host.gambarHost)) salah.push(`${seni} ${berjalan}`);
          if (!tampak(host.gambarPropertiBelakang, host.gambarPropertiDepan))
            salah.push(`${seni} props of ${berjalan}`);
        }
      }
    }
    // This pass must come before `muat`, as it is to show the drawing without pictures.
    periksa('without');
    const { gagal } = await host.muat();
    periksa('with');
    return { gagal, salah, hilang: [...hilang] };
  });
  expect(hasil).toEqual({ gagal: [], salah: [], hilang: [] });
});

it('lets the balloons of an ended flow float off, and gives the next flow its own', async () => {
  const hasil = await (await bukaHost()).evaluate(async ({ S, mulai, main, muat }) => {
    const jumlah = () => [...S.vis.balon.values()].map(({ balon }) => balon.length);
    await muat();
    mulai(['naik1']);
    main(0.5);
    const awal = jumlah();
    // Holds on to the balloon object itself, so its height can still be read once its flow is
    // gone. A smaller `y` is higher up.
    const [lepas] = S.vis.balon.get(S.arus[0].id)!.balon;
    const tinggi = lepas.y;
    S.arus.shift();
    main(1);
    const melayang = jumlah();
    main(0.4);
    return { awal, melayang, akhir: jumlah(), naik: lepas.y < tinggi - 60 };
  });
  // One second after the flow has ended its three balloons are still there, beside the two that
  // the next flow got; 0.4 seconds later they are gone.
  expect(hasil).toEqual({ awal: [3, 2], melayang: [3, 2, 2], akhir: [2, 2], naik: true });
});
