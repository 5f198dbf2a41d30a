/*
 * Runs whole races through the `aksiUji` helper and checks what scenes leave behind: shouts,
 * sounds, targets for the boat and the camera, and the attached scenes. The floating-text function
 * is replaced by a mock, whose calls serve as the list of shouts. The second group calls the
 * number placement directly and checks places and waiting times.
 */
import { describe, expect, it, vi } from 'vitest';
import { KIND_TINGKAT, type KindLomba } from '../../../shared/lomba';
import { tinggiAngkaLomba } from '../../mesin/hud/angka';
import { halangiAngkaPacu3, munculAngkaPacu3, pulihkanAksiPacu3 } from '.';
import { ANIMASI_AKSI_PACU3 } from './adegan';
import { aksiUji } from './bantu-uji';

// Vitest lifts this call above the imports, so the scenes get the mock as well. The rest of the
// module stays real, and the import below fetches the same mock for reading.
vi.mock('../../mesin/efek/sembur', async (asli) => ({ ...(await asli<object>()), teksMelayangLomba: vi.fn() }));
const { teksMelayangLomba } = await import('../../mesin/efek/sembur');

/** A race, and the shouts from now on. */
function mulai() {
  // The mock is shared by all tests in the file, so its calls are cleared here; otherwise a test
  // would see the shouts of the one before.
  const melayang = vi.mocked(teksMelayangLomba).mockClear();
  return { ...aksiUji(), teriakan: () => melayang.mock.calls.map(([, , , teks]) => teks) };
}

describe('scenes', () => {
  // Each row holds a gift, its number, the shouts and the sounds expected. The two `mundur2` rows
  // mark a threshold: nine gifts bring no shout, ten bring one.
  it.each<[KindLomba, number, string[], string[]]>([
    ['maju1', 1, [], ['lpCuit']],
    ['maju2', 1, [], ['lpBoing', 'lpKompang']],
    ['maju3', 1, ['TE', 'LO', 'LET!'], ['lpTelolet', 'lpBlup']],
    ['maju4', 1, ['HAA…', 'HAAA…', 'HACHIII!'], ['lpBersin']],
    ['maju5', 1, ['BONO!', 'AYUH!'], ['lpBono', 'lpKompang', 'lpSorak']],
    ['mundur2', 9, [], ['lpWek']],
    ['mundur2', 10, ['MACET!'], ['lpWek']],
    ['mundur3', 1, [], ['lpSrak', 'lpBlup', 'lpPercik']],
    ['mundur4', 1, [], ['lpBuk', 'lpTok']],
    ['mundur5', 1, ['AUMM!', 'ZAPIN!'], ['lpAum']],
  ])('%s × %i plays through and leaves the boat at rest', (kind, n, teks, suara) => {
    const { keadaan, beri, jalan, bunyi, teriakan } = mulai();
    beri(kind, n);
    jalan(20);
    // Repeats of 'AYUH!' are dropped since its number is not under test; a repeat of any other
    // shout still fails.
    expect(teriakan().filter((satu, i, semua) => satu !== 'AYUH!' || semua.indexOf(satu) === i)).toEqual(teks);
    // A set keeps the order of insertion, so this also checks the order in which sounds are first
    // heard.
    expect([...new Set(bunyi)]).toEqual(suara);
    expect(keadaan).toMatchObject({ proyektil: [], vis: { dxSasaran: 0, anggukSasaran: 0, angkatSasaran: 0 } });
    expect(keadaan.tempel).toEqual({});
  });

  it('a second stream joins the run; one after its end restarts it and cuts the epilogue', () => {
    const { keadaan, beri, jalan, bunyi, teriakan } = mulai();
    beri('mundur5');
    jalan(2);
    beri('mundur5');
    jalan(1);
    // The joined stream raises the count and sounds again, but does not repeat the shout.
    expect([keadaan.tempel.mundur5?.n, teriakan(), bunyi]).toEqual([2, ['AUMM!'], ['lpAum', 'lpAum']]);
    // The epilogue is kept under the kind's name with a tilde in front; its appearance shows that
    // the run has ended.
    while (!keadaan.tempel['~mundur5']) jalan(0.1);
    expect(keadaan.vis.dxSasaran).toBeCloseTo(-150, 0);
    beri('mundur5');
    jalan(0.9);
    // The exact list of keys shows that the epilogue is gone, and the second 'AUMM!' that the
    // scene began anew.
    expect([Object.keys(keadaan.tempel), teriakan()]).toEqual([['mundur5'], ['AUMM!', 'ZAPIN!', 'AUMM!']]);
  });

  it.each<[KindLomba[], number, number]>([
    [['maju4'], 70, 0],
    [['maju4', 'maju5'], 80, 0],
    [['mundur2', 'mundur5'], -150, 0],
    [['maju4', 'mundur5'], -10, 1],
  ])('%j move the boat by %i, but not in the last seconds', (kinds, dxSasaran, gandaSasaran) => {
    const { keadaan, beri, jalan } = mulai();
    for (const kind of kinds) beri(kind);
    jalan(1);
    expect(keadaan.vis).toMatchObject({ dxSasaran, gandaSasaran });
    // The same gifts are given again with at most 4 seconds left. The scene must still be
    // attached, while the boat's target stays 0.
    while (keadaan.sisa > 4) jalan(0.1);
    for (const kind of kinds) beri(kind);
    jalan(1.2);
    expect([kinds[0] in keadaan.tempel, keadaan.vis.dxSasaran]).toEqual([true, 0]);
  });

  it('the camera steps back while both teams move the boat, and is home for the finish', () => {
    const { keadaan, inti, beri, jalan } = mulai();
    function zoomSetelahDuel(detik: number) {
      beri('maju5');
      beri('mundur5');
      jalan(detik);
      return keadaan.cam.zoom;
    }
    expect(zoomSetelahDuel(2.5)).toBeLessThan(0.87);
    // The duel is repeated near the end: from 5 seconds left, 4.5 pass, and the zoom must be above
    // 1 although both teams are pushing.
    inti.keSisa(5);
    expect(zoomSetelahDuel(4.5)).toBeGreaterThan(1);
  });

  it('a restored scene goes on without its beginning, and a reset ends it', () => {
    const { pentas, keadaan, inti, beri, jalan, teriakan } = mulai();
    beri('maju4');
    jalan(0.75);
    pulihkanAksiPacu3(pentas);
    jalan(0.5);
    // Nothing clears the list after `mulai`, so the two earlier shouts came neither before the
    // restore nor after it.
    expect(teriakan()).toEqual(['HACHIII!']);
    inti.reset();
    jalan(0.1);
    expect([keadaan.tempel, keadaan.vis.dxSasaran]).toEqual([{}, 0]);
  });

  it('a gift that was held for the start comes without shout or shake', () => {
    const { keadaan, inti, beri, jalan, teriakan } = mulai();
    inti.reset();
    // The gift arrives after the reset, so it has to wait. The loop stops at the first step in
    // which the scene is attached, when 'AUMM!' and the shake would show.
    beri('mundur5');
    while (!keadaan.tempel.mundur5) jalan(0.05);
    expect([teriakan(), keadaan.getar]).toEqual([[], 0]);
  });

  it('a scene that fails stops neither the step nor the others', () => {
    const { keadaan, beri, jalan, teriakan } = mulai();
    const galat = vi.spyOn(console, 'error').mockImplementation(() => {});
    const rusak = vi.spyOn(ANIMASI_AKSI_PACU3.maju2, 'perbarui').mockImplementation(() => {
      throw new Error('rusak');
    });
    for (const kind of KIND_TINGKAT.maju.slice(1, 3)) beri(kind);
    jalan(10);
    // Ten seconds hold many steps, yet one error is logged, so the failure is not reported anew in
    // each step. The shouts belong to the scene that works.
    expect([teriakan(), keadaan.tempel, galat.mock.calls.length]).toEqual([['TE', 'LO', 'LET!'], {}, 1]);
    // The spy sits on the shared scene table and would break later tests if it stayed.
    rusak.mockRestore();
    galat.mockRestore();
  });
});

describe('floating numbers', () => {
  it('a shout moves the number under it to a free spot', () => {
    const { pentas, keadaan } = mulai();
    munculAngkaPacu3(pentas, '+5 m', '#fff');
    const [angka] = keadaan.angka;
    angka.t = 0.22;
    halangiAngkaPacu3(pentas, 560, 400, 100, 40);
    expect(angka.dari).toMatchObject({ x: 560, y: 408 });
    // The box and a number 34 high collide within (40 + 34) / 2 = 37 of y 400. The new height of
    // about 451.7 is clear of that, while 408 was not.
    expect(tinggiAngkaLomba(angka)).toBeCloseTo(408 + 0.56 * 78);
  });

  it('without room a number fades, is dropped if it may be, or else shows after two waits', () => {
    const { pentas, keadaan, jalan } = mulai();
    munculAngkaPacu3(pentas, 'lama', '#fff');
    halangiAngkaPacu3(pentas, 480, 430, 400, 300, 5);
    // A number without a free spot jumps to three quarters of its life: 0.75 × 1.1 = 0.825.
    expect(keadaan.angka[0].t).toBeCloseTo(0.825);
    munculAngkaPacu3(pentas, 'kecil', '#fff', { lewati: true });
    munculAngkaPacu3(pentas, 'besar', '#fff', { nilai: 40 });
    // Two waits of 0.4 s end at 0.8 s, so nothing new shows at 0.7 s. By 0.9 s 'besar' has taken
    // the wanted place although the zone still holds, and 'kecil' was dropped at once.
    jalan(0.7);
    expect(keadaan.angka).toHaveLength(1);
    jalan(0.2);
    expect(keadaan.angka.slice(1)).toMatchObject([{ teks: 'besar', x: 560, y: 420, nilai: 40 }]);
  });
});
