/*
 * Loads the race's pictures in a real browser page and checks what ends up on its canvases. The
 * tests import the served modules inside `evaluate`, load the atlases, and then draw through the
 * built sets or read single frames. Where sets are built, loading comes first, since a set whose
 * pictures are absent comes out empty. Only plain data such as counts, names and lists of faults
 * returns from the page, and the assertions run on that. The drawing tests gather faults in
 * `cacat`, so that one failure names them together.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';
import type { NamaSeniKualibelanga, PoseSeniKualibelanga } from '../tokoh/seni';

/** A page that finds the game's pictures, but for those that match `diblokir`. */
async function halaman(diblokir?: RegExp) {
  const hal = await bukaHalaman();
  // The reply counts as a success but holds no image, so the failure comes when the picture is
  // decoded and not when it is fetched.
  if (diblokir) await hal.route(diblokir, (rute) => rute.fulfill({ body: 'no picture' }));
  await hal.evaluate(() => {
    // Relative addresses resolve against the page's own, so it moves under /game/ without a
    // reload, before the modules are imported.
    history.replaceState(null, '', '/game/');
  });
  return hal;
}

// The three rounds share one page, yet `tintAwal` must be 0 in the later ones too, after the round
// before has warmed up. `tintBaru` is read after the sample drawings, so a tint that the warm-up
// missed shows as more than 0. The tiny surface will do, because only the calls' results count
// here.
it('has all eighteen sets at each quality, from at most 2 MB, and needs no tint that the warm-up left out', async () => {
  const hal = await halaman();
  const hasil = await hal.evaluate(async () => {
    const seni = await import('/game/lomba/kualibelanga/seni/index.ts');
    const { KEADAAN_KARUNG } = await import('/game/lomba/kualibelanga/seni/rig.ts');
    const { cobaSeniKualibelanga: coba } = await import('/game/lomba/kualibelanga/tokoh/seni.ts');
    const { buatPermukaan } = await import('/game/runtime/kanvas/permukaan.ts');
    const ctx = buatPermukaan(8, 8);
    const putaran = [];
    for (const kualitas of ['rendah', 'sedang', 'tinggi']) {
      const { ok, gagal } = await seni.muatAsetLomba({ kualitas });
      const set = Object.values(seni.rakitSeniKualibelanga()).filter(Boolean).length;
      const tintAwal = seni.memoriTintLomba();
      const tugas = seni.daftarPemanasanKualibelanga();
      for (const satu of tugas) satu();
      seni.panaskanSpriteLomba(ctx, seni.ID_ATLAS_KUALIBELANGA);
      const hangat = seni.memoriTintLomba();
      const tergambar = [
        ...KEADAAN_KARUNG.map(
          (keadaan) => coba('kuali-rig', ctx, { keadaan, merah: 1 }) && coba('belanga-rig', ctx, { keadaan }),
        ),
        ...[-3, 0, 6, 15].map((i) => coba('kerumunan', ctx, { i, pose: 'b', tim: 'mundur' })),
        ...(['medali', 'lampion', 'benderaTongkat', 'bingkai'] as const).map((kunci) => coba('ui', ctx, { kunci })),
        coba('kerumunan-depan', ctx, { gx: -5, baris: 'besar' }),
      ].every(Boolean);
      putaran.push({
        ok,
        gagal,
        set,
        tintAwal,
        tugas: tugas.length,
        tergambar,
        tintBaru: seni.memoriTintLomba() - hangat,
      });
    }
    const berkas = Object.keys(seni.BERKAS_ATLAS_KUALIBELANGA).map(async (jalur) =>
      (await fetch(seni.alamatAsetLomba(jalur))).blob(),
    );
    return { putaran, byte: (await Promise.all(berkas)).reduce((jumlah, { size }) => jumlah + size, 0) };
  });
  const utuh = { ok: 150, gagal: [], set: 18, tintAwal: 0, tugas: 46, tergambar: true, tintBaru: 0 };
  expect(hasil.putaran).toEqual([utuh, utuh, utuh]);
  expect(hasil.byte).toBeLessThan(2_000_000);
});

// The names are compared in order, so they must follow the keys of what `rakitSeniKualibelanga`
// returns. One absent file can cost several sets, as warung-b.webp does with both stalls.
it.each([
  [/karung\.webp/, ['kuali-rig', 'belanga-rig', 'karung']],
  [/(warung-b|gapura-depan|soang|ui)\.webp/, ['soang', 'warung-a', 'gapura', 'ui', 'warung-b']],
])('without %s lacks just the sets that need it, until a later load brings it', async (diblokir, hilang) => {
  const hal = await halaman(diblokir);
  const muat = () =>
    hal.evaluate(async () => {
      const seni = await import('/game/lomba/kualibelanga/seni/index.ts');
      await seni.muatAsetLomba();
      return Object.entries(seni.rakitSeniKualibelanga()).flatMap(([nama, ada]) => (ada ? [] : [nama]));
    });
  expect(await muat()).toEqual(hilang);
  // The second load runs in the same page, so it passes only if the failed one is not remembered.
  await hal.unroute(diblokir);
  expect(await muat()).toEqual([]);
});

it('draws every figure in one piece, with its feet on the ground', async () => {
  const hal = await halaman();
  const cacat = await hal.evaluate(async () => {
    const seni = await import('/game/lomba/kualibelanga/seni/index.ts');
    const { KEADAAN_KARUNG } = await import('/game/lomba/kualibelanga/seni/rig.ts');
    const { cobaSeniKualibelanga: coba } = await import('/game/lomba/kualibelanga/tokoh/seni.ts');
    await seni.muatAsetLomba();
    seni.rakitSeniKualibelanga();
    const [SISI, TANAH] = [420, 380];
    const kanvas = Object.assign(document.createElement('canvas'), { width: SISI, height: SISI });
    const ctx = kanvas.getContext('2d', { willReadFrequently: true })!;
    const cacat: string[] = [];

    function periksa<Nama extends NamaSeniKualibelanga>(nama: Nama, pose: PoseSeniKualibelanga[Nama]) {
      // Clears both the pixels and the shift of the pose before, which would otherwise add up.
      ctx.reset();
      ctx.translate(SISI / 2, TANAH);
      coba(nama, ctx, pose);
      const { data } = ctx.getImageData(0, 0, SISI, SISI);
      const sisa = new Uint8Array(SISI * SISI).map((_, i) => Number(data[4 * i + 3] > 128));
      // Pixels run row by row from the top, so the last solid one lies in the lowest painted row.
      const terbawah = sisa.lastIndexOf(1);
      // A flood fill from the feet wipes what is joined to them edge to edge. Indexes beyond the
      // array read as undefined and are skipped like empty pixels.
      for (const antre = [terbawah]; antre.length; ) {
        const i = antre.pop() ?? 0;
        if (!sisa[i]) continue;
        sisa[i] = 0;
        antre.push(i - 1, i + 1, i - SISI, i + SISI);
      }
      // Positive means above the ground line. With nothing drawn `terbawah` is -1, its row is -1,
      // and the result of 381 fails the check below.
      const melayang = TANAH - Math.floor(terbawah / SISI);
      const lepas = sisa.filter(Boolean).length;
      // Up to 12 stray pixels pass, and a lowest row from 371 to 389.
      if (lepas > 12 || Math.abs(melayang) > 9)
        cacat.push(`${nama} ${JSON.stringify(pose)}: ${lepas} loose, ${melayang} up`);
    }

    for (const keadaan of KEADAAN_KARUNG) {
      for (const tangan of ['pegang', 'angkat', 'jempol', 'pompa', 'peluk', 'buka'] as const) {
        periksa('kuali-rig', { keadaan, tangan, pegang: 'centong', t: 0.1 });
      }
      for (const ekspresi of ['sombong', 'kesal', 'kaget', 'pamer'] as const) {
        periksa('belanga-rig', { keadaan, ekspresi, lap: 1, t: 0.1 });
      }
    }
    for (const t of [0, 0.08, 0.2, 0.45]) {
      periksa('komodo', { t, buka: t > 0.1 });
      periksa('soang', { t, patuk: t * 3, sayap: t * 2 });
    }
    return cacat;
  });
  expect(cacat).toEqual([]);
});

it('has layers that join without a seam, and splashes that their crop does not cut', async () => {
  const hal = await halaman();
  const cacat = await hal.evaluate(async () => {
    const seni = await import('/game/lomba/kualibelanga/seni/index.ts');
    const { buatPermukaan } = await import('/game/runtime/kanvas/permukaan.ts');
    await seni.muatAsetLomba({ grup: ['dunia', 'splash'] });
    const cacat: string[] = [];

    function lukis(id: Parameters<typeof seni.ambilSpriteLomba>[0]) {
      const { bmp, w, h } = seni.ambilSpriteLomba(id)!;
      const ctx = buatPermukaan(w, h);
      ctx.drawImage(bmp, 0, 0);
      return ctx;
    }

    for (const [kiri, kanan] of [
      ['langit', 'langit'],
      ['warung-a', 'warung-b'],
      ['warung-b', 'warung-a'],
      ['kerumunan-depan', 'kerumunan-depan'],
    ] as const) {
      const lajur = (nama: typeof kiri, x: number) => lukis(`dunia.${nama}`).getImageData(x, 0, 1, 520).data;
      const beda = (a: Uint8ClampedArray, b: Uint8ClampedArray) =>
        a.reduce((jumlah, nilai, i) => jumlah + Math.abs(nilai - b[i]), 0);
      const [akhir, awal] = [lajur(kiri, 1439), lajur(kanan, 0)];
      // The step across the join is judged by the steps just inside the two edges. The columns
      // hold 520 * 4 = 2080 values, so two flat edges may still differ by 2080 in sum.
      const biasa = beda(lajur(kiri, 1438), akhir) + beda(awal, lajur(kanan, 1));
      // Compression alone makes the two edges differ by up to a level a value.
      if (beda(akhir, awal) > 2 * biasa + awal.length) cacat.push(`${kiri} to ${kanan}`);
    }
    for (const id of ['splash.maju4', 'splash.maju5', 'splash.mundur4', 'splash.mundur5'] as const) {
      const ctx = lukis(id);
      const [x0, y0, x1, y1] = seni.ATLAS_KUALIBELANGA[id].kotakIsi;
      // The cleared box is one pixel wider on each side than `kotakIsi`, so a rim just outside it
      // is let pass.
      ctx.clearRect(x0 - 1, y0 - 1, x1 - x0 + 2, y1 - y0 + 2);
      // The shift turns a byte's index into its pixel's, and leaves the -1 of a search without a
      // hit at -1.
      const titik = ctx.getImageData(0, 0, 720, 720).data.findIndex((nilai, i) => i % 4 === 3 && nilai > 128) >> 2;
      if (titik >= 0) cacat.push(`${id} at ${titik % 720}, ${Math.floor(titik / 720)}`);
    }
    return cacat;
  });
  expect(cacat).toEqual([]);
});
