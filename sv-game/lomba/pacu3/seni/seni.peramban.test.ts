/*
 * Runs the sprite sets in a browser page and judges them by their pixels as well as by what the
 * calls return. The first test loads, assembles and warms up before it draws, because the tint
 * check compares memory before and after the drawing. The second paints the whole stage with all,
 * some or none of the pictures and looks for holes. Code inside `evaluate` runs in the page, so it
 * imports its modules there and hands back plain data for the assertions outside.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';
import { TITIK_JALUR } from '../jalur/titik';
import type { NamaSeniAksi, NamaSeniSplash } from './daftar';

/** A page that finds the game's pictures, but for those that match `diblokir`. */
async function halaman(diblokir?: RegExp) {
  const hal = await bukaHalaman();
  // The request still succeeds, but with text for a body, so it is the decoding of the picture
  // that fails and not the fetch.
  if (diblokir) await hal.route(diblokir, (rute) => rute.fulfill({ body: 'no picture' }));
  await hal.evaluate(() => {
    // Changes the page's address without a reload, so that relative addresses resolve from /game/.
    history.replaceState(null, '', '/game/');
  });
  return hal;
}

it('loads every frame within the budgets, with the anchors of the drawn boat and no tint that the warm-up left out', async () => {
  const hal = await halaman();
  const hasil = await hal.evaluate(async () => {
    const seni = await import('/game/lomba/pacu3/seni/index.ts');
    const { gambarSeniPacu3, seniTerpasangPacu3 } = await import('/game/lomba/pacu3/seni/daftar.ts');
    const { buatPermukaan } = await import('/game/runtime/kanvas/permukaan.ts');
    const ctx = buatPermukaan(8, 8);
    await seni.muatAsetLomba({ kualitas: 'sedang' });
    const set = seni.rakitSeniPacu3();
    for (const tugas of seni.daftarPemanasanPacu3(ctx)) tugas();
    // Taken after the warm-up and before the first drawing: a tint that a drawing still has to
    // make shows up as growth from here.
    const hangat = seni.memoriTurunanLomba();
    // The array is complete before `every` looks at it, so a picture that is declined early does
    // not keep the later ones from being drawn and counted.
    const tergambar = [
      ...(['kayuh', 'capek', 'sorak'] as const).flatMap((pose) =>
        [0, 2, 7].map((lv) =>
          gambarSeniPacu3('pendayung', ctx, { bagian: 'badan', pose, u: lv / 4, lv, tim: 'mundur' }),
        ),
      ),
      ...(['gendang', 'piala', 'medali', 'panji', 'bunting', 'bingkai', 'kepala', 'kompang'] as const).map((kunci) =>
        gambarSeniPacu3('ui', ctx, { kunci }),
      ),
      gambarSeniPacu3('penari', ctx, { pose: 'angkat', piala: true }),
    ].every(Boolean);
    const { BINGKAI_AKSI_PACU3 } = await import('/game/lomba/pacu3/aksi/bingkai/tabel.ts');
    const lembar = buatPermukaan(200, 200);
    /** Names a picture of the gifts that its set declines, or that leaves no paint. */
    function kosongDi(nama: NamaSeniAksi | NamaSeniSplash | 'stiker', kunci = '') {
      // The sheet is shared by all the pictures, so paint left from the one before would pass for
      // this one's.
      lembar.reset();
      // At a quarter of the size, with the origin at (100, 150), the sheet shows x from -400 to
      // 400 and y from -600 to 200 in the picture's units.
      lembar.setTransform(0.25, 0, 0, 0.25, 100, 150);
      const ada = gambarSeniPacu3(nama, lembar, { kunci, bingkai: kunci });
      return ada && lembar.getImageData(0, 0, 200, 200).data.some(Boolean) ? [] : [`${nama} ${kunci}`];
    }
    // A good picture gives an empty list, which `flatMap` drops, so a failure prints just the
    // names of the bad ones.
    const kosong = [
      ...Object.entries(BINGKAI_AKSI_PACU3).flatMap(([bingkai, { peran }]) => kosongDi(peran, bingkai)),
      ...(['maju', 'mundur'] as const).flatMap((tim) => [
        ...[1, 2, 3].flatMap((tier) => kosongDi('stiker', tim + tier)),
        ...([4, 5] as const).flatMap((tier) => kosongDi(`splash-${tim}${tier}`)),
      ]),
    ];
    const berkas = Object.keys(seni.BERKAS_ATLAS_PACU3).map(async (jalur) =>
      (await fetch(seni.alamatAsetLomba(jalur))).blob(),
    );
    const { ok, total, lewatBatas } = seni.statusAsetPacu3();
    return {
      set,
      kosong,
      status: { total, hilang: total - ok, lewatBatas, tergambar, tintBaru: seni.memoriTurunanLomba() - hangat },
      byte: (await Promise.all(berkas)).reduce((jumlah, { size }) => jumlah + size, 0),
      titik: [seniTerpasangPacu3['jalur-tuan']?.titik, seniTerpasangPacu3['jalur-saingan']?.titik],
    };
  });
  // Twenty is the number of builders in the assembler's table, so a set added there needs this
  // figure raised.
  expect(Object.values(hasil.set)).toEqual(Array(20).fill(true));
  expect(hasil.kosong).toEqual([]);
  expect(hasil.status).toEqual({ total: 141, hilang: 0, lewatBatas: false, tergambar: true, tintBaru: 0 });
  expect(hasil.byte).toBeLessThan(2.5e6);
  const { lebar: _, ...jangkar } = TITIK_JALUR;
  // The JSON round trip reaches numbers at any depth and swaps each for a matcher that accepts a
  // difference below 0.05.
  const sedekat = JSON.parse(JSON.stringify(jangkar), (_nama, nilai) =>
    typeof nilai === 'number' ? expect.closeTo(nilai, 1) : nilai,
  );
  // Points that the sprite sets have beyond those of the drawn boat are ignored by this kind of
  // match.
  expect(hasil.titik).toMatchObject([sedekat, sedekat]);
});

it.each([
  ['every picture', undefined],
  ['some pictures', /(momen|ui|tepian-b|saingan)\.webp/],
  ['no picture', /pacu3\/.*\.webp/],
])('draws river and boats through a race with %s: no hole, and the crew on board', async (_, diblokir) => {
  const hal = await halaman(diblokir);
  const bingkai = await hal.evaluate(async () => {
    const seni = await import('/game/lomba/pacu3/seni/index.ts');
    const dunia = await import('/game/lomba/pacu3/dunia/index.ts');
    const jalur = await import('/game/lomba/pacu3/jalur/index.ts');
    const { buatPentasPacu3 } = await import('/game/lomba/pacu3/pentas.ts');
    await seni.muatAsetLomba({ kualitas: 'rendah' });
    seni.rakitSeniPacu3();
    const kanvas = Object.assign(document.createElement('canvas'), { width: 720, height: 1280 });
    const pentas = buatPentasPacu3({ kanvas });
    const { keadaan } = pentas;
    const { ctx } = pentas.konteks;
    jalur.dudukkanPendayungPacu3(pentas, 'Budi', 'maju');
    pentas.konteks.tim.maju = 12;
    /** How many pixels of a box pass a test of their red, green and opacity. */
    function hitung(
      x: number,
      y: number,
      w: number,
      h: number,
      uji: (merah: number, hijau: number, pekat: number) => boolean,
    ) {
      const { data } = ctx.getImageData(x, y, w, h);
      // The data holds four bytes a pixel. Only the red byte, at every fourth index, can pass, so
      // the length of the result counts pixels and not bytes.
      return data.filter((merah, i) => i % 4 === 0 && uji(merah, data[i + 1], data[i + 3])).length;
    }
    // Paint with at least as much red as green is taken for boat or crew.
    const kayu = (merah: number, hijau: number) => merah >= hijau;
    return (['kayuh', 'kacau', 'capek', 'sorak'] as const).map((pose, i) => {
      Object.assign(keadaan, { fase: 'main', rata: (1000 * i) / 3, now: 1 + i });
      Object.assign(keadaan.vis, { pose, lentur: 0.3 * (i % 2), kompangT: 0 });
      // `now` runs from 1 to 4 over the four poses, which keeps it inside the span of 9 that
      // starts at 0.
      Object.assign(keadaan.penari, { pose: i ? 'angkat' : 'peluk', tanjakTerbang: { t0: 0, dur: 9 } });
      // Without this, opaque pixels of the pose before would hide a hole in the new picture.
      ctx.reset();
      dunia.gambarDuniaBelakangPacu3(pentas);
      jalur.gambarJalurSainganPacu3(pentas);
      jalur.gambarJalurTuanPacu3(pentas, () => {});
      dunia.gambarDuniaDepanPacu3(pentas);
      dunia.gambarTebingDekatPacu3(pentas);
      return {
        lubang: hitung(0, 0, 720, 1280, (_merah, _hijau, pekat) => pekat < 255),
        // A row through the hull, where a gap between its pieces would show the river.
        celah: 440 - hitung(140, 656, 440, 1, kayu),
        awak: hitung(190, 605, 350, 25, kayu) > 300,
        penari: hitung(565, 570, 50, 50, kayu) > 100,
        tertinggal: !ctx.getTransform().isIdentity || ctx.globalAlpha !== 1,
      };
    });
  });
  for (const satu of bingkai)
    expect(satu).toEqual({ lubang: 0, celah: 0, awak: true, penari: true, tertinggal: false });
});
