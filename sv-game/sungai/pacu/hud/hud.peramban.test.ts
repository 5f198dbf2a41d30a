/*
 * Mounts the HUD alone on an empty page and checks its layout and splash timing in a real browser.
 * Measurements are taken inside the page and sent back as plain values, which are compared
 * outside.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';

it("keeps notices, banner, gift cards and actors' names apart on a phone", async () => {
  const hal = await bukaHalaman('/kosong', { viewport: { width: 390, height: 844 } });
  const tertutup = await hal.evaluate(async () => {
    const { buatHudPacu } = await import('/game/sungai/pacu/hud/index.ts');
    document.body.innerHTML = '<div style="position:fixed;inset:0"></div>';
    const hud = buatHudPacu(document.querySelector('div')!);
    function kotak(pilih: string) {
      const semua = [...document.querySelectorAll(pilih)];
      // Without this, a selector that finds nothing would pass as having no overlap.
      if (semua.length === 0) throw new Error(`${pilih} does not show`);
      return semua.map((el) => el.getBoundingClientRect());
    }
    // Compares heights only: a notice or banner beside a card at the same height counts as a
    // clash.
    const periksa = () =>
      kotak('.lp-kartu > div').some((kartu) =>
        kotak('.lp-kabar > div, .lp-spanduk:not([hidden])').some((k) => k.bottom > kartu.top && k.top < kartu.bottom),
      );
    hud.toast({ tim: 'kawan', judul: 'Gajah Sumatera', nama: 'Sari', n: 3, ket: 'Kawan +270 m', tingkat: 4 });
    const hasil: boolean[] = [];
    // Level 10 also raises the banner, so the last round checks both kinds.
    for (const lv of [7, 8, 10]) {
      hud.naik({ tim: 'kawan', nama: 'Sari', lv });
      hasil.push(periksa());
    }
    hud.aduSelesai({ menang: 'kawan', bonus: 30, persen: 20 });
    hud.selamatkan('lawan', 7);
    const [usai] = kotak('.usai');
    for (const k of kotak('.lp-selamat, .lp-kabar > div')) hasil.push(k.top < usai.bottom);
    // Resize observers run after a frame's callbacks, so the second frame is the first that surely
    // follows the HUD's new measurement of its middle panels.
    for (let i = 0; i < 2; i++) await new Promise(requestAnimationFrame);
    // Room at the top shifts the panels without resizing them, so the name must clear them again
    // after `setOverlay`.
    for (const ruangAtas of [0, 20]) {
      hud.setOverlay({ ruangAtas }, null);
      hud.labelAksi([{ teks: 'Sari', tim: 'lawan', x: 0.5, y: 0.25 }]);
      const [nama] = kotak('.lp-label > div');
      hasil.push(kotak('.lp-selamat, .lp-kabar > div').some((k) => k.bottom > nama.top));
    }
    return hasil;
  });
  expect(new Set(tertutup)).toEqual(new Set([false]));
  expect(hal.galat).toEqual([]);
});

it('shows a splash until its end, also when gifts that join make it longer, and no face for a team', async () => {
  const hal = await bukaHalaman('/kosong');
  const terlihat = await hal.evaluate(async () => {
    const { buatHudPacu } = await import('/game/sungai/pacu/hud/index.ts');
    document.body.innerHTML = '<div style="position:fixed;inset:0"></div>';
    const { sinema } = buatHudPacu(document.querySelector('div')!);
    const antre = () => sinema.antre({ jenis: 'splash', kind: 'gajah', tim: 'kiri', per: { Ani: { n: 1, ev: '' } } });
    antre();
    sinema.update(0);
    sinema.update(2.2);
    // The same splash again at 2.2 s joins the running one and must lengthen it.
    antre();
    sinema.update(0.2);
    const teks = document.querySelector('.kit-sinema-teks')!;
    // `update` moves the splash's clock but not the browser's animations, so these are set to the
    // same 2.4 s by hand.
    for (const animasi of teks.getAnimations()) animasi.currentTime = 2400;
    const hasil = [sinema.sibuk, getComputedStyle(teks).opacity];
    // A team's call carries a ready text instead of givers, and the 9 s step ends the gift splash
    // before it.
    sinema.antre({ jenis: 'splash', kind: 'panggil-kawan', tim: 'kiri', nama: 'Tim Kawan memanggil' });
    sinema.update(9);
    return [...hasil, document.querySelector('.kit-sinema-teks p')?.textContent];
  });
  expect(terlihat).toEqual([true, '1', 'Tim Kawan memanggil']);
});
