/*
 * Runs the scenes in a real browser page and judges them by what reaches the canvas. Each test
 * imports the modules inside the page, builds a race with the test helper, gives gifts and steps
 * the time by hand. The checks then read pixels or recorded boxes, so no stored picture is needed.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';

it.each([true, false])(
  'every scene shows in its run and in its leaving, and none fails (pictures: %s)',
  async (seni) => {
    const hal = await bukaHalaman();
    const galat: string[] = [];
    // Collects the console messages that carry the game's tag, so a reported failure fails the
    // test even when something was still drawn.
    hal.on('console', (pesan) => pesan.text().startsWith('[pacu3]') && galat.push(pesan.text()));
    const kosong = await hal.evaluate(async (denganSeni) => {
      history.replaceState(null, '', '/game/');
      const Aksi = await import('/game/lomba/pacu3/aksi/index.ts');
      const Seni = await import('/game/lomba/pacu3/seni/index.ts');
      const { aksiUji } = await import('/game/lomba/pacu3/aksi/bantu-uji.ts');
      const { KIND_TINGKAT } = await import('/game/shared/lomba/index.ts');
      if (denganSeni) {
        await Seni.muatAsetLomba({ kualitas: 'rendah' });
        Seni.rakitSeniPacu3();
      }
      // With the scale of 0.25 used below, these 180 by 200 pixels show 720 by 800 stage units.
      const kanvas = Object.assign(document.createElement('canvas'), { width: 180, height: 200 });
      return [...KIND_TINGKAT.maju, ...KIND_TINGKAT.mundur].flatMap((kind) => {
        const { pentas, keadaan, beri, jalan } = aksiUji(kanvas);
        const { ctx } = pentas.konteks;
        function terlihat() {
          ctx.reset();
          ctx.scale(0.25, 0.25);
          Aksi.gambarProyektilAksiPacu3(pentas);
          for (const lapis of ['belakang', 'depan', 'atas'] as const) Aksi.gambarLapisAksiPacu3(pentas, lapis);
          // Every fourth byte is a pixel's alpha. The frame counts as visible when more than 20
          // pixels have an alpha above 60, which leaves out very faint traces.
          return ctx.getImageData(0, 0, 180, 200).data.filter((nilai, i) => i % 4 === 3 && nilai > 60).length > 20;
        }
        beri(kind);
        // Steps until the gift has landed. The result of terlihat is dropped here; it is called so
        // that every moment of the flight gets drawn and a failing frame can report itself.
        for (; !keadaan.tempel[kind]; jalan(0.1)) terlihat();
        jalan(0.3);
        const berjalan = terlihat();
        // akhir stays null until the scene begins to leave. The loop also stops if the record is
        // already gone, since undefined is not null.
        for (; keadaan.tempel[kind]?.akhir === null; jalan(0.1)) terlihat();
        // Late in the swim of the uncle, who used to come down beyond the edge of the stage.
        jalan(kind === 'maju2' ? 0.7 : 0.05);
        // Returns the kind when either moment was blank, so the final list names the scenes at
        // fault.
        return berjalan && terlihat() ? [] : [kind];
      });
    }, seni);
    expect([kosong, galat]).toEqual([[], []]);
  },
);

it('a scene that fails still shows its gift, as a sticker in flight and on the boat', async () => {
  const hal = await bukaHalaman();
  const terlihat = await hal.evaluate(async () => {
    const Aksi = await import('/game/lomba/pacu3/aksi/index.ts');
    const { ANIMASI_AKSI_PACU3 } = await import('/game/lomba/pacu3/aksi/adegan/index.ts');
    const { aksiUji } = await import('/game/lomba/pacu3/aksi/bantu-uji.ts');
    const gagal = () => {
      throw new Error('broken scene');
    };
    // Breaks both the flight and the boat scene, and does so before the gift is given, so no
    // working frame comes first.
    Object.assign(ANIMASI_AKSI_PACU3.mundur3, { gambar: gagal, proyektil: gagal });
    const kanvas = Object.assign(document.createElement('canvas'), { width: 720, height: 720 });
    const { pentas, beri, jalan } = aksiUji(kanvas);
    const { ctx } = pentas.konteks;
    beri('mundur3');
    // The steps add up: the first look comes 0.55 seconds after the gift, the second at 1.15.
    return [0.55, 0.6].map((detik) => {
      jalan(detik);
      ctx.reset();
      Aksi.gambarProyektilAksiPacu3(pentas);
      Aksi.gambarLapisAksiPacu3(pentas, 'depan');
      // Counts nonzero bytes, not pixels, within a region of 160 by 220 at the right of the
      // canvas.
      return ctx.getImageData(560, 440, 160, 220).data.filter(Boolean).length > 5000;
    });
  });
  expect(terlihat).toEqual([true, true]);
});

it("the clash's plate covers no rower's name", async () => {
  const hal = await bukaHalaman();
  const [pelat, ...nama] = await hal.evaluate(async () => {
    const Aksi = await import('/game/lomba/pacu3/aksi/index.ts');
    const Jalur = await import('/game/lomba/pacu3/jalur/index.ts');
    const { aksiUji } = await import('/game/lomba/pacu3/aksi/bantu-uji.ts');
    const kanvas = Object.assign(document.createElement('canvas'), { width: 720, height: 1280 });
    const { pentas, keadaan, beri, jalan } = aksiUji(kanvas);
    const { ctx } = pentas.konteks;
    for (const kind of ['maju5', 'mundur5'] as const) beri(kind);
    // The two top gifts come from opposite sides, and the clash is awaited rather than timed.
    while (!keadaan.adu.on) jalan(0.1);
    jalan(0.6);
    const kotak: { kiri: number; kanan: number; h: number }[] = [];
    const asli = ctx.roundRect;
    // Notes each rounded box in canvas coordinates and still draws it. Only the scale a and the
    // shift e are used, which is enough while the boxes are not rotated.
    ctx.roundRect = (x: number, y: number, w: number, h: number, r?: number) => {
      const { a, e } = ctx.getTransform();
      kotak.push({ kiri: e + a * x, kanan: e + a * (x + w), h });
      asli.call(ctx, x, y, w, h, r);
    };
    // One by one, since a boat shows three tags at a time.
    for (let i = 0; i < 8; i++) {
      Jalur.dudukkanPendayungPacu3(pentas, `Lina${i}`, 'maju');
      Jalur.gambarJalurTuanPacu3(pentas, Aksi.gambarLapisAksiPacu3);
    }
    // Tells the boxes apart by height: the last one 44 high is the plate, and all those 24 high
    // are names. The plate comes first to match the destructuring above.
    return [44, 24].flatMap((tinggi) => kotak.filter(({ h }) => h === tinggi).slice(tinggi === 44 ? -1 : 0));
  });
  // Without this the next check would pass on an empty list.
  expect(nama.length).toBeGreaterThan(0);
  // Two spans overlap when each starts before the other ends. Only the horizontal extent is
  // compared, and spans that merely touch are accepted.
  expect(nama.filter(({ kiri, kanan }) => kiri < pelat.kanan && kanan > pelat.kiri)).toEqual([]);
});
